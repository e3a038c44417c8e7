/*
 * Defines the methods of the manager with bodies that only hand NOT_BUILT a label for the call; no
 * table is read and no scene is chosen here. CutSceneManager.cpp defines the same methods, so a
 * program can link only one of the two.
 */
#include "client/managers/CutSceneManager.h"

#include "core/NotBuilt.h"

CutSceneManager::CutSceneManager() { NOT_BUILT("making cut scene manager"); }

CutSceneManager::~CutSceneManager() = default;

void CutSceneManager::OnQuestGreeting(int32_t) { NOT_BUILT("on quest greeting"); }

void CutSceneManager::OnQuestAccept(int32_t) { NOT_BUILT("on quest accept"); }

void CutSceneManager::OnQuestClear(int32_t) { NOT_BUILT("on quest clear"); }

void CutSceneManager::OnQuestEnd(int32_t) { NOT_BUILT("on quest end"); }

void CutSceneManager::OnEnterMap(int32_t) { NOT_BUILT("on enter map"); }

void CutSceneManager::OnPosition(int32_t, int32_t, int32_t) { NOT_BUILT("on position"); }

void CutSceneManager::OnUseItem(int32_t) { NOT_BUILT("on use item"); }

// The value returned here and in Play is whatever NOT_BUILT yields as a bool.
bool CutSceneManager::PlayById(int32_t) { return NOT_BUILT("play by id"); }

bool CutSceneManager::Play(CutScene*, bool) { return NOT_BUILT("play"); }

void CutSceneManager::ProcessPending() { NOT_BUILT("process pending"); }

void CutSceneManager::StopCurrent() { NOT_BUILT("stop current"); }

void CutSceneManager::PlayTestCutScene() { NOT_BUILT("play test cut scene"); }
