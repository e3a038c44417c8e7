/*
 * Answers camera work calls through NOT_BUILT. SetFlags and ClearFlags leave the flags field
 * alone, so GetFlags stays 0, while the inline SetState and SetHoldFrames do store their values.
 */
#include "client/present/NCameraworkManager.h"

#include "core/NotBuilt.h"

void NCameraworkManager::Start(int32_t, int32_t, int32_t) { NOT_BUILT("start"); }

void NCameraworkManager::Stop() { NOT_BUILT("stop"); }

// Returns NOT_BUILT's result, not the state field that GetState reads.
int32_t NCameraworkManager::Action() { return NOT_BUILT("action"); }

void NCameraworkManager::Reset(int32_t) { NOT_BUILT("reset"); }

bool NCameraworkManager::CanUseHeroView() { return NOT_BUILT("can use hero view"); }

void NCameraworkManager::SetFlags(int32_t) { NOT_BUILT("set flags"); }

void NCameraworkManager::ClearFlags(int32_t) { NOT_BUILT("clear flags"); }

bool NCameraworkManager::FaceTarget() { return NOT_BUILT("face target"); }

bool NCameraworkManager::TurnOwnCharacterToTarget() { return NOT_BUILT("turn own character to target"); }

int32_t NCameraworkManager::DrainMessages() { return NOT_BUILT("drain messages"); }
