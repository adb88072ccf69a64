/*
 * Serves two jobs on one route: viewing an existing order, for the shop or the customer, and
 * setting up a new project. Viewing loads the order and draws the form without onChange. A new
 * project is filled in, checked, confirmed, created on the server and then shared as a card. Once
 * it is created, the kept project locks the form, lets the user leave without a question and turns
 * the button into sending the card again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenBoundary } from '~/component/CatchError';
import { FormPage } from '~/component/forms/FormPage';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { usePrompt } from '~/component/forms/usePrompt';
import { ShopHeader } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { ProjectForm } from './ProjectForm';
import { draftOf, faultOf, newDraft, requestOf } from './projectDraft';
import { projectOrderApi, type SharedProject } from './projectOrderApi';
import { shareProjectCard } from './shareProjectCard';

interface Params {
  /** The shop or the customer looks at an order; anything else sets up a new one. */
  pageType?: 'edit' | 'shopView' | 'userView';
  /**
   * Needed for a new project and for the shop's view; the customer's view doesn't use it.
   */
  shop_id?: number | string;
  /**
   * Used by the two views alone, since a new project has no order yet.
   */
  order_id?: number | string;
}

/** A project for one customer: to fill in and share, or to look at. */
export default function ProjectPushPage({ route }: ScreenProps<{ ProjectPushPage: Params | undefined }, 'ProjectPushPage'>) {
  const { pageType, shop_id, order_id } = route.params ?? {};
  // Nothing is requested here: the function that matches pageType is handed to Project, which
  // loads with it.
  const read = {
    shopView: () => projectOrderApi.getProjectdetail({ id: order_id, shop_id }),
    userView: () => projectOrderApi.GetUserprojectDetail({ order_id }),
  };
  return (
    <ScreenBoundary name="ProjecrPush">
      {pageType === 'shopView' || pageType === 'userView' ? <Project load={read[pageType]} /> : <NewProject shop_id={shop_id} />}
    </ScreenBoundary>
  );
}

const viewTitle = '查看项目';

/**
 * Takes either side's request, so both must answer with the same order type. The order goes to the
 * form twice: as a draft for the rows, and as itself for the final price and the warranty days.
 */
function Project({ load }: { load: typeof projectOrderApi.GetUserprojectDetail }) {
  return (
    <Loaded
      tellsFailure
      load={load}
      frame={content => (
        <SafeAreaView>
          <ShopHeader title={viewTitle} containerStyle={styles.white} />
          {content}
        </SafeAreaView>
      )}
    >
      {order => (
        <FormPage title={viewTitle}>
          <ProjectForm draft={draftOf(order)} order={order} />
        </FormPage>
      )}
    </Loaded>
  );
}

function NewProject({ shop_id }: Pick<Params, 'shop_id'>) {
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  const [draft, setDraft] = useState(newDraft);
  /** The order exists from here on: what is left is to send its card. */
  const [project, setProject] = useState<SharedProject>();

  // Before the order exists, leaving would lose what was typed, so it asks first. Afterwards there
  // is nothing to lose and the screen closes at once.
  const leave = useLeaveQuestion(() => {
    if (project) return screen.close();
    ask({ title: '确认退出', text: '是否确认退出，退出后将需要重\n新填写项目工单。', onSure: () => screen.close() });
  });

  // The screen closes whether or not a fault is reported; a fault is shown as a toast first.
  const sendCard = (shared: SharedProject) =>
    shareProjectCard(shared, fault => {
      if (fault) Toast.show(fault);
      screen.close();
    });
  // The order of steps matters: project is set before the card is sent, so if sending rejects, the
  // next press sends the card again and doesn't create a second order. If creating rejects,
  // project stays unset and the form can still be edited.
  const create = async () => {
    const request = projectOrderApi.pushproject(requestOf(draft, shop_id ?? ''));
    const shared = await tellOfChange(request, () => appEvents.emit('updateShareList'));
    setProject(shared);
    await sendCard(shared);
  };
  // An order that exists skips both the check and the question. Otherwise the first fault found is
  // shown and stops the press, and create runs only after the user agrees.
  const share = () => {
    if (project) return void answer(() => sendCard(project));
    const fault = faultOf(draft, shop_id);
    if (fault) Toast.show(fault);
    else ask({ text: '是否分享项目？', onSure: () => void answer(create) });
  };
  return (
    <FormPage title="分享项目" onBack={leave} button={{ text: '分享项目', onPress: share }} foot={prompt}>
      <ProjectForm draft={draft} onChange={project ? undefined : setDraft} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg } });
