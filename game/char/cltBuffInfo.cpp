/*
 * Decides whether a buff works for a person and keeps what that answer needs: an entry with an end
 * date for each kind, premium flags, and the active kind of each exclusive group. Entries come in
 * through LoadEntries or SetBuffEntry and are then compared with a date. IsBuffActive tries the
 * grants that do not depend on that end date first and falls back to IsActiveAt. Setters ignore a
 * kind out of range.
 */
#include "game/char/cltBuffInfo.h"

#include "game/battle/cltBuffPeriodTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/common/DateTexts.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/item/ItemCollectState.h"
#include "game/world/cltMapManager.h"
#include "net/records/ServerInfo.h"

#include <algorithm>

void cltBuffInfo::Reset()
{
    for (int32_t kind = 0; kind < kKinds; kind++)
        entries[size_t(kind)] = { .kind = kind };
    premiumFlags = {};
    groupSlots.fill(BuffEntry::kNone);
}

const BuffEntry* cltBuffInfo::GetBuffEntry(int32_t kind) const
{
    return cltBuffKindTable::IsKindValid(kind) ? &entries[size_t(kind)] : nullptr;
}

void cltBuffInfo::SetBuffEntry(int32_t kind, const BuffEntry& entry)
{
    if (cltBuffKindTable::IsKindValid(kind))
        entries[size_t(kind)] = entry;
}

void cltBuffInfo::LoadEntries(std::span<const BuffEntry> records)
{
    // A record without an end date clears its place; kinds that the message leaves out keep their
    // entries.
    for (const BuffEntry& record : records)
        if (cltBuffKindTable::IsKindValid(record.kind))
            SetBuffEntry(record.kind, record.end == PackedTime() ? BuffEntry() : record);
}

bool cltBuffInfo::IsActiveAt(PackedTime date, int32_t kind, bool checkSuspended) const
{
    const BuffEntry* const entry = GetBuffEntry(kind);
    // The end must be later than the date: a buff that ends in this very minute is already over.
    return entry && entry->kind != BuffEntry::kNone && entry->end != PackedTime() &&
           PackedDateToMinutes(entry->end) > PackedDateToMinutes(date) &&
           !(checkSuspended && (entry->flags & BuffEntry::Suspended));
}

// Grants are tried in order: automove needs nothing more, stamina is refused outright without the
// server's attribute, then come premium service, level period and the entry's own end date. The
// level period counts only with checkSuspended set.
bool cltBuffInfo::IsBuffActive(PackedTime date, int32_t kind, int32_t subKind, int32_t level, bool checkSuspended) const
{
    const BuffEntry* const entry = GetBuffEntry(kind);
    if (!entry)
        return false;
    if (kind == BUFF_AUTOMOVE)
        return true;
    if (kind == BUFF_STAMINA && !pclClient->HasServerAttribute(kServerStamina))
        return false;

    const int32_t place = pclLogic->GetBuffSubRecords().GetType(subKind, kind);
    if (place >= 0 && !(checkSuspended && TestPremiumFlags(place, BuffEntry::Suspended)))
        return true;

    if (checkSuspended && entry->kind != BuffEntry::kNone && !(entry->flags & BuffEntry::Suspended) &&
        pclLogic->GetBuffPeriodTable().IsInPeriod(kind, level))
        return true;
    return IsActiveAt(date, kind, checkSuspended);
}

bool cltBuffInfo::IsBuffActiveNow(int32_t kind, int32_t subKind, int32_t level) const
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    return IsBuffActive(now ? *now : PackedTime(), kind, subKind, level, true);
}

// Suspension is not looked at here, so a suspended buff still has time left; one that has run out
// gives 0, never less.
GameMinutes cltBuffInfo::GetRemaining(PackedTime date, int32_t kind) const
{
    const BuffEntry* const entry = GetBuffEntry(kind);
    return entry && entry->end != PackedTime()
               ? std::max(PackedDateToMinutes(entry->end) - PackedDateToMinutes(date), GameMinutes(0))
               : GameMinutes(0);
}

// Groups 4 and 6 exclude nothing, and 6 is also the answer for an ungrouped kind. The group is
// checked before the map, so reason 2 wins when both apply. Without a person the result is false
// with reason 0.
bool cltBuffInfo::CanUseBuff(int32_t kind, const cltPersonInfoChild* person, int32_t& reason)
{
    reason = 0;
    if (!person)
        return false;
    const cltBuffKindTable& kinds = pclLogic->GetCharManager().GetBuffKinds();
    if (const int32_t group = kinds.GetGroup(kind); group != 6 && group != 4)
        for (int32_t other = 0; other < kKinds; other++)
            if (other != kind && kinds.GetGroup(other) == group && person->HasBuff(other))
            {
                reason = 2;
                return false;
            }
    if (kinds.HasFlag(kind, BuffKind::MapBound) &&
        !pclLogic->GetMapManager().GetEventMapManager().IsEventMapOpen(kinds.GetEntry(kind)->eventArea))
    {
        reason = 1;
        return false;
    }
    return true;
}

int32_t cltBuffInfo::GetAutoPlusPercent(cltCharCommon& character)
{
    const cltPersonInfoChild* const person = character.GetPersonInfo();
    if (!person)
        return 0;
    int32_t percent = 0;
    // The kinds must lie in a row in steps of ten: the first gives 10, the third 30, and both
    // together 40.
    for (int32_t kind = BUFF_USE_AUTOPLUS_10; kind <= BUFF_USE_AUTOPLUS_100; kind++)
        if (person->HasBuff(kind))
            percent += (kind - BUFF_USE_AUTOPLUS_10 + 1) * 10;
    return percent + character.GetItemCollection().GetBonusForAll(17) +
           int32_t(person->GetMaster().GetEquipEffectSum(23));
}

// A kind of another group is ignored. So is 215, whose group is 6; a filled slot returns to none
// through Reset alone.
void cltBuffInfo::SetGroupSlot(int32_t group, int32_t kind)
{
    if (group >= 0 && group < int32_t(groupSlots.size()) &&
        pclLogic->GetCharManager().GetBuffKinds().GetGroup(kind) == group)
        groupSlots[size_t(group)] = kind;
}

int32_t cltBuffInfo::GetGroupSlot(int32_t group) const
{
    return group >= 1 && group <= 5 ? groupSlots[size_t(group)] : BuffEntry::kNone;
}

void cltBuffInfo::SetPremiumFlags(int32_t kind, uint32_t flags)
{
    if (cltBuffKindTable::IsKindValid(kind))
        premiumFlags[size_t(kind)] = flags;
}

uint32_t cltBuffInfo::GetPremiumFlags(int32_t kind) const
{
    return cltBuffKindTable::IsKindValid(kind) ? premiumFlags[size_t(kind)] : 0;
}
