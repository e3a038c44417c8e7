/*
 * Answers the questions about passes, steps and tickets through one NOT_BUILT call each. No
 * argument is read and no table is consulted.
 */
#include "game/world/cltLevelPassSystemDataManager.h"

#include "core/NotBuilt.h"

const LevelPassStep* cltLevelPassSystemDataManager::GetStepRow(int32_t, int32_t) const
{
    return NOT_BUILT("get Step Row");
}
const LevelPass* cltLevelPassSystemDataManager::GetPassRecord(int32_t) const { return NOT_BUILT("get Pass Record"); }
bool cltLevelPassSystemDataManager::IsTicketOf(int32_t, int32_t) const { return NOT_BUILT("is Ticket Of"); }
std::vector<const LevelPass*> cltLevelPassSystemDataManager::GetPasses() const { return NOT_BUILT("get passes"); }
