/*
 * TBalloonManager's members are all defined here with bodies that do one thing: hand NOT_BUILT a
 * short label naming the call. The parameters stay unnamed because no body reads them, so no text,
 * item or amount is kept for Action or Draw.
 */
#include "client/present/TBalloonManager.h"

#include "core/NotBuilt.h"

void TBalloonManager::Create() { NOT_BUILT("create"); }

void TBalloonManager::Destroy() { NOT_BUILT("destroy"); }

void TBalloonManager::ShowBalloon(int32_t, int32_t, const char16_t*) { NOT_BUILT("show balloon"); }

void TBalloonManager::ShowItemGain(int32_t, int32_t, const cltItem*, int32_t, bool) { NOT_BUILT("show item gain"); }

void TBalloonManager::ShowGoldGain(int32_t, int32_t, int32_t, bool) { NOT_BUILT("show gold gain"); }

void TBalloonManager::ShowItemUseDialog(int32_t, int32_t, bool) { NOT_BUILT("show item use dialog"); }

void TBalloonManager::CloseItemUseDialogs() { NOT_BUILT("close item use dialogs"); }

void TBalloonManager::ClearAll() { NOT_BUILT("clear all"); }

void TBalloonManager::Action() { NOT_BUILT("action"); }

void TBalloonManager::Draw() { NOT_BUILT("draw"); }
