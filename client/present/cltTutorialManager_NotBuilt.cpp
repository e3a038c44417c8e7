/*
 * Gives the tutorial manager's methods and the two creating functions bodies that only pass a
 * label to NOT_BUILT. Triggers, steps, events and keywords are not read, and the manager's flags
 * and frame time stay as they were.
 */
#include "client/present/cltTutorialManager.h"

#include "core/NotBuilt.h"

int32_t cltTutorialManager::CheckTrigger(int32_t) { return NOT_BUILT("check trigger"); }

void cltTutorialManager::StartForUserChar() { NOT_BUILT("start for user char"); }

void cltTutorialManager::Start(int32_t, int32_t) { NOT_BUILT("start"); }

void cltTutorialManager::Stop() { NOT_BUILT("stop"); }

void cltTutorialManager::StopRunningAction(int32_t) { NOT_BUILT("stop running action"); }

void cltTutorialManager::Action() { NOT_BUILT("action"); }

void cltTutorialManager::Draw() { NOT_BUILT("draw"); }

// The macro's result must also convert to a shared_ptr.
std::shared_ptr<cltTutorialTrigger> CreateTutorialTrigger(const char16_t*)
{
    return NOT_BUILT("create tutorial trigger");
}

std::shared_ptr<cltTutorialAction> CreateTutorialAction(const char16_t*) { return NOT_BUILT("create tutorial action"); }
