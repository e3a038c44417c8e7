/*
 * Gives the barter post manager bodies that report "barter post" through NOT_BUILT. Entries handed
 * to the Set methods are not kept, so the Get methods have nothing to do with what was set before.
 */
#include "core/NotBuilt.h"
#include "game/common/cltBaterPostManager.h"

// The base class is still set up with the characters and the kind of structure before the report
// is made.
cltBaterPostManager::cltBaterPostManager(cltCharManager* characters)
    : cltStructureMngBasic(characters, STRUCTURE_BATERPOST)
{
    NOT_BUILT("barter post");
}

const BarterEntry* cltBaterPostManager::GetSellEntry(int32_t) const { return NOT_BUILT("barter post"); }

const BarterEntry* cltBaterPostManager::GetBuyEntry(int32_t) const { return NOT_BUILT("barter post"); }

void cltBaterPostManager::SetSellEntry(const BarterEntry&, int32_t) { NOT_BUILT("barter post"); }

void cltBaterPostManager::SetBuyEntry(const BarterEntry&, int32_t) { NOT_BUILT("barter post"); }

void cltBaterPostManager::SetServerEntries(const void*, int32_t) { NOT_BUILT("barter post"); }

int32_t cltBaterPostManager::CalcExchangeCount(int64_t, int64_t, int32_t) { return NOT_BUILT("barter post"); }

bool cltBaterPostManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("barter post"); }
