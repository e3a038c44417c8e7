/*
 * Gives Start, End and MsgCallback bodies that only call NOT_BUILT.
 */
#include "client/managers/CutScene.h"

#include "core/NotBuilt.h"

void CutScene::Start(CutSceneDlg*) { NOT_BUILT("start"); }

void CutScene::End() { NOT_BUILT("end"); }

void CutScene::MsgCallback(int32_t, int32_t) { NOT_BUILT("msg callback"); }
