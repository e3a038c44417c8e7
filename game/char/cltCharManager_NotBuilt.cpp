#include "game/char/cltCharManager.h"

#include "core/NotBuilt.h"

void cltCharManager::OnSolDeath(int32_t, int32_t) { NOT_BUILT("on sol death"); }
void cltCharManager::LeaveBattleMode() { NOT_BUILT("leave battle mode"); }
void cltCharManager::SetWorldScale(int32_t, float) { NOT_BUILT("set world scale"); }
