/*
 * Gives the talk screen's methods bodies that only pass a label to NOT_BUILT. None of them writes
 * talkMode, so IsNpcTalkMode keeps answering false, the value the field starts with.
 */
#include "client/present/cltScreenEffect.h"

#include "core/NotBuilt.h"

void cltScreenEffect::CloseNpcTalkDialogs(int32_t) { NOT_BUILT("close npc talk dialogs"); }

void cltScreenEffect::ShowNpcTalkText(int32_t, const char16_t*, int32_t, int32_t) { NOT_BUILT("show npc talk text"); }

void cltScreenEffect::SetCloseUpType(int32_t) { NOT_BUILT("set close up type"); }

void cltScreenEffect::ShowBars() { NOT_BUILT("show bars"); }

void cltScreenEffect::Action() { NOT_BUILT("action"); }

void cltScreenEffect::Action2() { NOT_BUILT("action2"); }
void cltScreenEffect::SetNpcTalkMode(bool, int32_t, int32_t, const NpcTalkRecord*) { NOT_BUILT("talks with townsmen"); }
