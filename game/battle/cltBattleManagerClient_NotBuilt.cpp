/*
 * Routes both gauge skill methods of the client manager to NOT_BUILT.
 */
#include "game/battle/cltBattleManagerClient.h"

#include "core/NotBuilt.h"

bool cltBattleManagerClient::CanUseGaugeSkill() const { return NOT_BUILT("battle gauge"); }
void cltBattleManagerClient::UseGaugeSkill(int32_t) { NOT_BUILT("battle gauge"); }
