/*
 * Builds, as one string, an HTML page whose inline script turns a div into a text editor, and
 * which talks with its host through JSON messages. A message of type init starts the height
 * reports; one of type content is looked up by its name, and one named result by its type. The
 * result commands run in a fixed order: focus() restores the saved selection, the command works on
 * it, then the new selection is saved and the format states are reported. Answers leave through
 * post(), which sends nothing while the area isn't editable.
 */
import { actions, messages } from './richEditorMessages';

/**
 * The values are written into the page's style sheet just as they come, so each must be valid CSS.
 * A field left out gets its default, and createHTML() without an argument works too. A changed
 * style takes effect only in a newly built page, since no message sets colors later.
 */
export interface EditorStyle {
  /**
   * Painted on the body. The editing area sets no background itself, so this shows through unless
   * contentCSSText gives it one.
   */
  backgroundColor?: string;
  /**
   * Color of the text that has none of its own. It stands before contentCSSText in the same rule,
   * so a color given there wins: with '#000033' here and 'color: red' there, the text is red.
   */
  color?: string;
  /**
   * Used while the editing area has the class blank, which markBlank() sets again after input,
   * after a command and after new text. An empty list item takes the class away, so the
   * placeholder doesn't lie over its bullet, although html() still reports such text as ''.
   */
  placeholderColor?: string;
  /** Added to the style of the editing area. */
  contentCSSText?: string;
}

/**
 * The page in which a text is edited. The text comes from the server, some of it from others, so only the page's own script
 * runs: the policy leaves everything else dead, event handlers in the text included.
 */
export function createHTML({
  backgroundColor = '#FFF',
  color = '#000033',
  placeholderColor = '#a9a9a9',
  contentCSSText = '',
}: EditorStyle = {}) {
  // Made anew on every call, so that a text written earlier can't carry the right value in a
  // script element of its own. The slice drops the leading '0.': 0.5 is '0.i' in base 36 and gives
  // 'i'. What remains are digits and lower-case letters, which need no escaping in the attribute
  // or in the policy. It also means that two calls with the same style return different strings,
  // so keep the result instead of building it again where an unchanged page is wanted.
  const nonce = Array.from({ length: 3 }, () => Math.random().toString(36).slice(2)).join('');
  // The nonce must be the same here and on the script element, or the editor itself won't start.
  // Adding 'unsafe-inline' wouldn't help, as browsers ignore it beside a nonce. Frames, plugins
  // and form targets are shut off, and a base element can't redirect relative addresses. There is
  // no default-src, so images, media and styles stay free to load: the page's own style element,
  // the style attributes in a text and its pictures depend on that. The keywords stand in single
  // quotes because the whole policy goes into a double-quoted attribute.
  const policy = `script-src 'nonce-${nonce}'; frame-src 'none'; object-src 'none'; base-uri 'none'; form-action 'none'`;
  // The policy stands ahead of the styles and the script because a policy in a meta element
  // doesn't cover what was parsed before it. The script comes after the editor div, which it looks
  // up as soon as it runs. It is put in unescaped, so its source must not contain a closing script
  // tag, even in a string or comment. The constant is declared below this function, which works
  // because it is read when the function is called, after the module has loaded. The full heights
  // let the editing area fill the view even when it holds no text.
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no">
<style>
* { outline: 0; -webkit-tap-highlight-color: transparent; -webkit-touch-callout: none; box-sizing: border-box; }
html, body { margin: 0; padding: 0; height: 100%; font-family: Arial, Helvetica, sans-serif; }
body { overflow-y: hidden; background-color: ${backgroundColor}; }
img, video { display: block; max-width: 98%; height: auto; margin: 0 auto; }
#editor { height: 100%; }
#content { min-height: 100%; padding: 10px; overflow-y: auto; overflow-wrap: break-word; color: ${color}; ${contentCSSText} }
#content.blank::before { content: attr(placeholder); float: left; height: 0; color: ${placeholderColor}; pointer-events: none; }
table { width: 100% !important; }
table td { width: inherit; }
table span { font-size: 12px !important; }
</style>
</head>
<body>
<div id="editor"></div>
<script nonce="${nonce}">${script}</script>
</body>
</html>`;
}

/** Runs in the page, so it is plain script for the web views of old phones. */
const script = `(function () {
  var states = { bold: 'bold', italic: 'italic', underline: 'underline', strikeThrough: 'strikeThrough',
    orderedList: 'insertOrderedList', unorderedList: 'insertUnorderedList', fontSize: 'fontSize' };
  var content = document.createElement('div');
  var saved = null;
  var sentHeight = 0;
  var touchEnd = 0;

  function post(type, data) {
    if (content.contentEditable !== 'true') return;
    var message = JSON.stringify({ type: type, data: data });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else if (window.parent !== window) window.parent.postMessage(message, '*');
  }
  ${
    __DEV__
      ? `['log', 'warn', 'error'].forEach(function (level) {
    var own = console[level];
    console[level] = function () {
      own.apply(console, arguments);
      post('${messages.LOG}', [].slice.call(arguments).map(String));
    };
  });`
      : ''
  }

  function exec(command, value) { return document.execCommand(command, false, value); }

  // What is left when all was deleted is a line break or an empty block.
  function isBlank() {
    return !/[^\\s\\u200b\\ufeff]/.test(content.textContent) &&
      !content.querySelector('img, video, audio, iframe, embed, object, svg > *, table, hr');
  }
  function html() { return isBlank() ? '' : content.innerHTML; }
  function markBlank() { content.className = isBlank() && !content.querySelector('li') ? 'blank' : ''; }

  function reportHeight() {
    var height = Math.max(document.documentElement.scrollHeight, document.body.scrollHeight);
    if (height === sentHeight) return;
    sentHeight = height;
    post('${messages.OFFSET_HEIGHT}', height);
  }
  function reportCaret() {
    var selection = window.getSelection();
    if (!selection.focusNode || !content.contains(selection.focusNode)) return;
    var range = document.createRange();
    range.setStart(selection.focusNode, selection.focusOffset);
    var box = range.getClientRects()[0];
    if (!box) {
      // An empty line has no text to measure.
      var line = selection.focusNode.nodeType === 1 ? selection.focusNode : selection.focusNode.parentNode;
      line = line.childNodes[selection.focusOffset] || line;
      box = (line.getBoundingClientRect ? line : line.parentNode).getBoundingClientRect();
    }
    post('${messages.CARET}', Math.ceil(box.bottom + window.pageYOffset));
  }
  function reportStates() {
    post('${messages.SELECTION_CHANGE}', Object.keys(states).filter(function (name) {
      return document.queryCommandState(states[name]);
    }));
  }

  function save() {
    var selection = window.getSelection();
    if (!selection.anchorNode || !content.contains(selection.anchorNode)) return;
    saved = [selection.anchorNode, selection.anchorOffset, selection.focusNode, selection.focusOffset];
  }
  function focus() {
    content.focus();
    var selection = window.getSelection();
    try {
      if (saved && content.contains(saved[0]) && content.contains(saved[2])) {
        var now = [selection.anchorNode, selection.anchorOffset, selection.focusNode, selection.focusOffset];
        // Setting the caret, even where it stands, forgets the format chosen for what is typed next.
        var moved = saved.some(function (value, index) { return value !== now[index]; });
        if (moved) selection.setBaseAndExtent(saved[0], saved[1], saved[2], saved[3]);
      } else {
        selection.selectAllChildren(content);
        selection.collapseToEnd();
      }
    } catch (error) {
      console.log(error);
    }
  }

  function textBefore(node, offset) {
    var range = document.createRange();
    range.setStart(content, 0);
    range.setEnd(node, offset);
    return range.toString().length;
  }
  // Browsers write the lines anew and leave the caret at the start of the first.
  function toggleList(command) {
    var selection = window.getSelection();
    var isInText = selection.isCollapsed && selection.anchorOffset > 0 && selection.anchorNode.nodeType === 3;
    var left = isInText ? textBefore(selection.anchorNode, selection.anchorOffset) : 0;
    exec(command);
    if (!isInText) return;
    var texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      if (left <= texts.currentNode.length) return selection.collapse(texts.currentNode, left);
      left -= texts.currentNode.length;
    }
  }

  function insertImage(address) {
    if (!address) return;
    var holder = document.createElement('div');
    var block = document.createElement('div');
    var image = document.createElement('img');
    image.setAttribute('src', address);
    block.appendChild(image);
    holder.appendChild(document.createElement('br'));
    holder.appendChild(block);
    holder.appendChild(document.createElement('br'));
    // Written out from elements, and as a command, which can be undone.
    exec('insertHTML', holder.innerHTML);
    reportHeight();
  }

  function setHtml(text) {
    var template = document.createElement('template');
    template.innerHTML = text || '';
    // These would act on the whole page.
    [].forEach.call(template.content.querySelectorAll('meta, base, link, script'), function (element) { element.remove(); });
    content.textContent = '';
    content.appendChild(template.content);
    saved = null;
    markBlank();
  }

  var results = {
    ${actions.setBold}: function () { exec('bold'); },
    ${actions.setItalic}: function () { exec('italic'); },
    ${actions.setUnderline}: function () { exec('underline'); },
    ${actions.setStrikethrough}: function () { exec('strikeThrough'); },
    ${actions.insertBulletsList}: function () { toggleList('insertUnorderedList'); },
    ${actions.insertOrderedList}: function () { toggleList('insertOrderedList'); },
    ${actions.setUndo}: function () { exec('undo'); },
    ${actions.fontSize}: function (size) { exec('fontSize', size); },
    ${actions.insertImage}: insertImage
  };
  var contents = {
    setHtml: setHtml,
    setPlaceholder: function (text) { content.setAttribute('placeholder', text || ''); },
    setDisable: function (flag) { content.blur(); content.contentEditable = String(!flag); },
    blur: function () { content.blur(); },
    focus: focus,
    postHtml: function () { post('${messages.CONTENT_HTML_RESPONSE}', html()); }
  };
  function own(table, name) { return Object.prototype.hasOwnProperty.call(table, name) ? table[name] : undefined; }

  function receive(event) {
    // From the app alone: phones give its messages no source.
    if (event.source && event.source !== window.parent) return;
    event.stopPropagation();
    var message;
    try { message = JSON.parse(event.data); } catch (error) { return; }
    if (!message) return;
    if (message.type === '${actions.init}') {
      setInterval(reportHeight, 150);
      reportHeight();
    } else if (message.type === '${actions.content}') {
      var change = own(contents, message.name);
      if (change) change(message.data);
    } else if (message.name === 'result') {
      var run = own(results, message.type);
      if (!run) return;
      focus();
      run(message.data);
      save();
      markBlank();
      reportStates();
    }
  }
  document.addEventListener('message', receive);
  window.addEventListener('message', receive);

  content.id = 'content';
  content.contentEditable = 'true';
  content.spellcheck = false;
  content.setAttribute('autocapitalize', 'off');
  content.setAttribute('autocorrect', 'off');
  content.setAttribute('autocomplete', 'off');
  document.getElementById('editor').appendChild(content);
  exec('defaultParagraphSeparator', 'div');
  markBlank();

  content.addEventListener('input', function () {
    save();
    markBlank();
    setTimeout(function () { post('${messages.CONTENT_CHANGE}', html()); reportCaret(); }, 10);
  });
  content.addEventListener('keydown', function (event) {
    if (event.key === 'Enter' && document.queryCommandValue('formatBlock') === 'blockquote') {
      setTimeout(function () { exec('formatBlock', '<div>'); });
    }
  });
  content.addEventListener('focus', function () { post('${messages.CONTENT_FOCUSED}'); });
  content.addEventListener('blur', function () {
    save();
    post('${messages.SELECTION_CHANGE}', []);
  });
  ['touchend', 'touchcancel', 'mouseup'].forEach(function (name) {
    content.addEventListener(name, function () {
      clearTimeout(touchEnd);
      touchEnd = setTimeout(function () { save(); reportStates(); reportCaret(); }, 50);
    });
  });
  document.addEventListener('click', function (event) {
    event.preventDefault(); // the page opens no links
    if (!content.contains(event.target)) focus();
  });
})();`;
