/*
 * Answers the calls for dialog places with a labelled NOT_BUILT and stores nothing; Bind returns
 * its result as the value.
 */
#include "client/present/DlgPosStore.h"

#include "core/NotBuilt.h"

int32_t DlgPosStore::Bind(int32_t, const char*) { return NOT_BUILT("bind"); }

void DlgPosStore::SetValue(int32_t, int32_t) { NOT_BUILT("set value"); }

void DlgPosStore::StorePosition(int32_t, float, float, float, float) { NOT_BUILT("store position"); }

void DlgPosStore::Save() { NOT_BUILT("save"); }
