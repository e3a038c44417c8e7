/*
 * Gives the LiteCutSceneManager members and the two free play functions bodies that pass a label
 * to NOT_BUILT. Only GetScriptRows returns its result, as a bool; the others discard it.
 */
#include "client/managers/LiteCutSceneManager.h"

#include "core/NotBuilt.h"

// Runs after the member initializers, so rows is empty and retry is false by the time the label is
// passed.
LiteCutSceneManager::LiteCutSceneManager() { NOT_BUILT("making lite cut scene manager"); }

// Defaulted, as the vector of rows frees itself.
LiteCutSceneManager::~LiteCutSceneManager() = default;

void LiteCutSceneManager::OnQuestGreeting(int32_t) { NOT_BUILT("on quest greeting"); }

void LiteCutSceneManager::OnQuestAccept(int32_t) { NOT_BUILT("on quest accept"); }

void LiteCutSceneManager::OnQuestClear(int32_t) { NOT_BUILT("on quest clear"); }

void LiteCutSceneManager::OnQuestEnd(int32_t) { NOT_BUILT("on quest end"); }

void LiteCutSceneManager::OnNpcClick(int32_t) { NOT_BUILT("on npc click"); }

void LiteCutSceneManager::OnEnterMap(int32_t) { NOT_BUILT("on enter map"); }

void LiteCutSceneManager::OnPosition(int32_t, int32_t, int32_t) { NOT_BUILT("on position"); }

void LiteCutSceneManager::OnUseItem(int32_t) { NOT_BUILT("on use item"); }

void LiteCutSceneManager::OnNewMercenary(int64_t, int32_t) { NOT_BUILT("on new mercenary"); }

// The caller's vector is not touched, so rows already in it stay.
bool LiteCutSceneManager::GetScriptRows(int32_t, std::vector<LiteCutSceneRow>&) const
{
    return NOT_BUILT("get script rows");
}

void LiteCutSceneManager::ResetTriggers() { NOT_BUILT("reset triggers"); }

void LiteCutSceneManager::Update() { NOT_BUILT("update"); }

void PlayLiteCutScene(const char16_t*) { NOT_BUILT("play lite cut scene"); }

void PlaySmallLiteCutScene(const char16_t*) { NOT_BUILT("play small lite cut scene"); }
