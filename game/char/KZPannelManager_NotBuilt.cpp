#include "game/char/KZPannelManager.h"

#include "core/NotBuilt.h"

void KZPannelManager::Action() { NOT_BUILT("action"); }
bool KZPannelManager::Select(uint8_t) { return NOT_BUILT("select"); }
void KZPannelManager::RefreshDialogs(int32_t) { NOT_BUILT("refresh dialogs"); }
void KZPannelManager::PlaceFrame(uint32_t, int32_t, int32_t) { NOT_BUILT("place frame"); }
void KZPannelManager::RecordPanel(int32_t) { NOT_BUILT("record panel"); }
void KZPannelManager::UpdatePanel(uint8_t) { NOT_BUILT("update panel"); }
bool KZPannelManager::RequestRefreshAll() { return NOT_BUILT("request refresh all"); }
void KZPannelManager::CloseAll() { NOT_BUILT("close all"); }
int32_t KZPannelManager::GetSelectedPanelValue() const { return NOT_BUILT("get selected panel value"); }
void KZPannelManager::LayOut() { NOT_BUILT("lay out"); }
