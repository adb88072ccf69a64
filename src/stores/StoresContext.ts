import { createContext } from 'react';
import { stores } from './index';

/** The store registry as the root hands it to every screen; a test or the gallery may hand on another. */
export const StoresContext = createContext(stores);
