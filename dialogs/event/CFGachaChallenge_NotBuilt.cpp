/*
 * Holds four methods, some with other parameter lists than the ones in use, whose bodies just run
 * NOT_BUILT with their name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGachaChallenge.h"

void CFGachaChallenge::SetSourceItem(int32_t) { NOT_BUILT("CFGachaChallenge::SetSourceItem"); }
void CFGachaChallenge::ResetChallenge() { NOT_BUILT("CFGachaChallenge::ResetChallenge"); }
void CFGachaChallenge::StartRoulette(int32_t) { NOT_BUILT("CFGachaChallenge::StartRoulette"); }
void CFGachaChallenge::RestoreChallenge(const cltMsg&) { NOT_BUILT("CFGachaChallenge::RestoreChallenge"); }
