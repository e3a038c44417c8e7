// Members who come into a running battle, and the magics that last on those who are in it.
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/item/cltPItemInfo.h"
#include "game/item/cltPItemInfo_Client_Master.h"
#include "net/GameMsg.h"
#include "net/cltMsg.h"
#include "net/records/Battle.h"

#include <algorithm>
#include <span>

// Tests whether a set of items fits into the bag, brings members into a battle that is under way,
// and applies the lasting magics to squad members. SummonFromItem and CallStoredMember each find a
// free squad place and fill it, and then hand it to BringIntoBattle, which prepares the member and
// tells the room. The magics are kept in a list for each place; ApplyMemberEffects turns a list
// into status flags and stat changes, and CloseLastingStatuses empties the lists and flags. The
// person's squad is the shared state, and the battle room has to be refreshed after a change to
// it.
bool cltCharCommon::CanStoreItems(cltItem* const* items, int32_t count)
{
    const cltPItemInfo* const bag = person ? person->GetMaster().GetItemInfo() : nullptr;
    if (!bag)
        return false;
    // The items are placed in a copy, so that each one takes room from those after it while the
    // real bag stays as it is. With one free slot and two items that do not stack, the first takes
    // the slot and the second makes the answer false.
    cltPItemInfo_Client_Master trial;
    trial.CopyFrom(bag);
    // A negative count is treated as 0, and an empty set always fits.
    for (const cltItem* const item : std::span(items, size_t(std::max(count, 0))))
    {
        if (!item)
            continue;
        int16_t place;
        if (trial.FindStackSlot(item->IsWithoutGrade(), item, &place))
        {
            trial.GetRecord(place)->AddCount(item->count);
            continue;
        }
        // The search starts behind the worn slots, which are no place for stored items.
        int32_t free = cltPItemInfo::kWornSlots;
        while (free < trial.GetCount() && !trial.GetRecord(free)->IsEmpty())
            free++;
        if (free == trial.GetCount())
            return false;
        *trial.GetRecord(free) = *item;
    }
    return true;
}

// --- New members -----------------------------------------------------------------------------------------------------

static cltBattleRoomInfo* RoomOf(const cltCharCommon& character)
{
    return pclLogic->GetBattleManager().GetRoom(character.GetBattleRoomIndex());
}

// Needs a person and a place that is already filled, as neither is checked. The status byte and
// the gauge are set even when there is no room; only the refresh and the message depend on it.
void cltCharCommon::BringIntoBattle(int32_t place)
{
    cltSolInfo& member = *person->GetSol(place);
    person->SetSolStatusByte(place, 1); // his first turn is the next
    cltParametaBox box;
    box.Set(&member);
    box.Action();
    person->AddMagicGauge(place, box.RollActivePower(0));
    cltBattleRoomInfo* const room = RoomOf(*this);
    if (!room)
        return;
    BattleSolChange news{ .charId = GetCharUnique(), .slot = place, .sol = {} };
    member.FillSummary(news.sol);
    // The room is brought up to date before the message about the member goes out.
    room->RefreshBattleSol(GetCharUnique(), place);
    room->FlushAndSend(cltMsg(GAMEMSG_RESPONSE_BATTLEONESOLINFO, news));
}

bool cltCharCommon::SummonFromItem(int32_t place)
{
    const cltSolInfo* const caster = person ? person->GetSol(place) : nullptr;
    int32_t kind;
    uint8_t free;
    cltServerResponseValue result;
    // The order matters: CheckMagicItem supplies the kind that FindHelperPlace searches with, and
    // that in turn supplies the free place.
    if (!caster || !CanActInBattle(*caster, 0) || !CheckMagicItem(place, kind, result) ||
        !person->FindHelperPlace(place, kind, free, result))
        return false;
    cltSolInfo& helper = *person->GetSol(free);
    // Clears whatever the place held before. Kind and level are set before Heal, so that it works
    // on the finished member.
    helper.Reset();
    helper.SetKind(kind);
    helper.SetLevel(caster->GetLevel());
    helper.SetMemberType(caster->GetMemberType());
    helper.SetOwnerUnique(GetCharUnique());
    helper.Heal();
    person->SetFormation(free, int16_t(place));
    BringIntoBattle(free);
    return true;
}

bool cltCharCommon::CallStoredMember(int32_t row, uint8_t tablePlace, cltServerResponseValue& result)
{
    const auto& persons = pclLogic->GetPersonInfoManager();
    const cltStoredSolInfo* const stored = row == 0   ? persons.GetTableEntry(slot, tablePlace)
                                           : row == 1 ? persons.GetSecondTableEntry(slot, tablePlace)
                                                      : nullptr;
    result = {};
    // A place is looked for only when there is a room and a stored member; otherwise -1 leads to
    // the refusal below.
    const int32_t place = RoomOf(*this) && stored ? persons.FindFreeSquadPlace(slot) : -1;
    if (place < 0 || !person->TakeStoredMember(place, *stored))
        return false;
    BringIntoBattle(place);
    return true;
}

bool cltCharCommon::CallStoredMemberByKey(int32_t key, cltServerResponseValue& result)
{
    for (uint8_t place = 0; place < cltPersonInfoManager::kHallPlaces; place++)
        if (const auto* const stored = pclLogic->GetPersonInfoManager().GetTableEntry(slot, place);
            stored && stored->GetKind() == key)
            return key > 0 && CallStoredMember(0, place, result);
    return false;
}

// --- Magics that last ------------------------------------------------------------------------------------------------

bool cltCharCommon::ApplyMemberEffects(int32_t place, int32_t skipped, cltServerResponseValue& result)
{
    result = {};
    cltSolMagicList* const effects = person ? person->GetAppliedMagic(place) : nullptr;
    if (!effects)
        return place >= cltPersonInfo::kPlaces;
    cltBattleRoomInfo* const room = RoomOf(*this);
    if (!room)
        return false;

    cltSolInfo& member = *person->GetSol(place);
    const auto& magics = pclLogic->GetMagicManager().GetStore();
    for (const AppliedMagic& effect : effects->GetEntries())
    {
        const int32_t magic = effect.magic.magic;
        // With magics 7 and 9 in the list and 7 skipped, only 9 is applied and siPara1 ends at 1.
        if (magic == skipped || !member.IsUsed())
            continue;
        if (const MagicEntry* const entry = magics.GetMagicEntry(magic))
            person->SetSolStatus(place, entry->status, true);
        for (int32_t pair = 0; pair < MagicAttribute::kPairs; pair++)
            *member.GetRecord().GetBattleStat(pair) += effect.changes[pair];
        result.siPara1++;
    }
    room->RefreshBattleSol(GetCharUnique(), place);
    return result.siPara1 > 0;
}

void cltCharCommon::ApplyAllMemberEffects()
{
    cltServerResponseValue result;
    // A skipped number of 0 leaves out no magic with a real number. The count of fails starts
    // afresh only where an effect was applied.
    for (int32_t place = 0; person && place < cltPersonInfo::kPlaces; place++)
        if (ApplyMemberEffects(place, 0, result))
            person->GetSolStatus(place)->fails = 0;
}

// Only the lists and the flags are emptied; the battle stats are not touched here.
void cltCharCommon::CloseLastingStatuses()
{
    for (int32_t place = 0; person && place < cltPersonInfo::kPlaces; place++)
    {
        person->GetAppliedMagic(place)->Clear();
        person->GetSolStatus(place)->flags = {};
    }
}
