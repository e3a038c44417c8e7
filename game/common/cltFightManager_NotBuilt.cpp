/*
 * Constructs the base with STRUCTURE_FIGHT, then passes construction and server answers to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/cltFightManager.h"

cltFightManager::cltFightManager(cltCharManager* characters) : cltStructureMngBasic(characters, STRUCTURE_FIGHT)
{
    NOT_BUILT("fight arena");
}

bool cltFightManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("fight arena"); }
