/*
 * Sets up the common battle manager with a single room.
 */
#include "game/battle/cltBattleManagerClient.h"

cltBattleManagerClient::cltBattleManagerClient() : cltBattleManagerCommon(1) {}
