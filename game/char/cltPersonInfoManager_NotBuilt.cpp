/*
 * Answers calls to the person manager with placeholders: each body hands a short label to
 * NOT_BUILT and returns what that yields. Parameters are unnamed because no body reads them, and
 * neither the persons nor the halls or quests are touched. Calls therefore need no order and leave
 * no state behind in the manager. The result of NOT_BUILT must convert to each return type used
 * here, from pointers and numbers to ItemSearchResult. A non-inline member may have one definition
 * in a program, so a body here has to go when another with the same signature is linked.
 */
#include "game/char/cltPersonInfoManager.h"

#include "core/NotBuilt.h"

// No person is created here, although the manager's list is mutable so that a const getter could
// do so.
cltPersonInfoChild* cltPersonInfoManager::GetPersonInfo(int32_t) const { return NOT_BUILT("get person info"); }
cltSolInfo* cltPersonInfoManager::GetSolInfo(int32_t, int32_t) const { return NOT_BUILT("get sol info"); }
PersonQuestProgress* cltPersonInfoManager::GetQuestInfo(int32_t) const { return NOT_BUILT("get quest info"); }
int32_t cltPersonInfoManager::CountSquadMembers(int32_t) const { return NOT_BUILT("count squad members"); }
int32_t cltPersonInfoManager::GetSquadSize(int32_t) const { return NOT_BUILT("get squad size"); }
int32_t cltPersonInfoManager::FindFreeSquadPlace(int32_t) const { return NOT_BUILT("find free squad place"); }
cltStoredSolInfo* cltPersonInfoManager::GetTableEntry(int32_t, int32_t) const { return NOT_BUILT("get table entry"); }
cltStoredSolInfo* cltPersonInfoManager::GetSecondTableEntry(int32_t, int32_t) const
{
    return NOT_BUILT("get second table entry");
}
// The record is not read, so null, which the class uses to free a place, takes the same path as a
// real one.
bool cltPersonInfoManager::FillTableEntry(int32_t, int32_t, const cltStoredSolInfo*)
{
    return NOT_BUILT("fill table entry");
}
bool cltPersonInfoManager::IsTableEntryCurrent(int32_t, int32_t) const { return NOT_BUILT("is table entry current"); }
bool cltPersonInfoManager::IsSecondEntryBelowLimit(int32_t, int32_t) const
{
    return NOT_BUILT("is second entry below limit");
}
int32_t cltPersonInfoManager::GetMaxLevel(int32_t, bool) const { return NOT_BUILT("get max level"); }
int32_t cltPersonInfoManager::GetPersonId(int32_t) const { return NOT_BUILT("get person id"); }
const char16_t* cltPersonInfoManager::GetGradeName(uint8_t) const { return NOT_BUILT("get grade name"); }
// Nothing is taken over from the record, so its ownership does not change in this body.
cltPersonInfoChild* cltPersonInfoManager::StorePerson(int32_t, cltPersonInfoChild*, bool)
{
    return NOT_BUILT("store person");
}
// The three costs are 64 bits wide, so the result of NOT_BUILT has to convert to that width too.
int64_t cltPersonInfoManager::GetReviveCost(int32_t, int32_t) const { return NOT_BUILT("get revive cost"); }
int64_t cltPersonInfoManager::GetHealCost(int32_t, int32_t) const { return NOT_BUILT("get heal cost"); }
int64_t cltPersonInfoManager::GetGradeCost(int32_t, int32_t) const { return NOT_BUILT("get grade cost"); }
const void* cltPersonInfoManager::GetSolGradeRecord(int32_t, int32_t) const
{
    return NOT_BUILT("get sol grade record");
}
int32_t cltPersonInfoManager::GetKindGradeValue(int32_t) const { return NOT_BUILT("get kind grade value"); }
bool cltPersonInfoManager::IsMasterInventoryFull(int32_t) const { return NOT_BUILT("is master inventory full"); }
// From here on the searches return a struct by value, so a plain number or null from NOT_BUILT
// would not be enough unless the struct can be made from it.
ItemSearchResult cltPersonInfoManager::FindItemInMaster(int32_t, int16_t, int32_t) const
{
    return NOT_BUILT("find item in master");
}
ItemSearchResult cltPersonInfoManager::FindItemTypeInMaster(int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("find item type in master");
}
ItemSearchResult cltPersonInfoManager::FindItemForUse(
    int32_t, const ItemSearchResult*, uint32_t, uint32_t, int32_t, int32_t) const
{
    return NOT_BUILT("find item for use");
}
ItemSearchResult cltPersonInfoManager::FindItemInSquad(int32_t, int16_t) const
{
    return NOT_BUILT("find item in squad");
}
ItemSearchResult cltPersonInfoManager::FindItemKindInSquad(int32_t, int32_t) const
{
    return NOT_BUILT("find item kind in squad");
}
ItemSearchResult cltPersonInfoManager::FindItemTypeInSquadFrom(int32_t, int32_t, const ItemSearchResult*) const
{
    return NOT_BUILT("find item type in squad from");
}
ItemSearchResult cltPersonInfoManager::FindItemInSquadFrom(int32_t, int16_t, const ItemSearchResult*) const
{
    return NOT_BUILT("find item in squad from");
}
// The unnamed reference cannot be written to, so the caller's count keeps the value it had before
// the call.
ItemSearchResult cltPersonInfoManager::FindItemInSquadFromWithCount(
    int32_t, int16_t, const ItemSearchResult*, int32_t&) const
{
    return NOT_BUILT("find item in squad from with count");
}
ItemSearchResult cltPersonInfoManager::FindSameItemInMaster(int32_t, const cltItem&, bool) const
{
    return NOT_BUILT("find same item in master");
}
// The count stays as the caller set it here as well.
ItemSearchResult cltPersonInfoManager::FindSameItemInMasterWithCount(int32_t, const cltItem&, bool, int32_t&) const
{
    return NOT_BUILT("find same item in master with count");
}
ItemSearchResult cltPersonInfoManager::FindItemWithCountInSquad(int32_t, const cltItem&) const
{
    return NOT_BUILT("find item with count in squad");
}
ItemSearchResult cltPersonInfoManager::FindSameItemInSol(int32_t, int32_t, const cltItem&, bool, int32_t) const
{
    return NOT_BUILT("find same item in sol");
}
ItemSearchResult cltPersonInfoManager::PlaceItemInSquad(int32_t, const cltItem&, uint8_t) const
{
    return NOT_BUILT("place item in squad");
}
