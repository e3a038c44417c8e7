#include "game/battle/cltBattleManagerClient.h"

#include "core/NotBuilt.h"

void cltBattleManagerClient::ShowMagicAnimation(int32_t, int32_t) { NOT_BUILT("magic of a league battle"); }
bool cltBattleManagerClient::CanUseGaugeSkill() const { return NOT_BUILT("battle gauge"); }
void cltBattleManagerClient::UseGaugeSkill(int32_t) { NOT_BUILT("battle gauge"); }
