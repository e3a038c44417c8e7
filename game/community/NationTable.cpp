/*
 * Answers who is at war with whom and when, from a fixed array of records in which an id of none
 * marks an empty slot. SetNation and SetWarHours fill the data; the queries go through Find, so an
 * unknown nation yields an empty name or false. The times are judged by the server's clock.
 */
#include "game/community/NationTable.h"

#include "core/Format.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>
#include <string_view>

NationRecord* NationTable::Find(NationId id)
{
    // The id is tested too, because a search for none would otherwise hit the first empty slot.
    const auto nation = std::ranges::find(nations, id, &NationRecord::id);
    return id && nation != nations.end() ? &*nation : nullptr;
}

std::u16string_view NationTable::GetName(NationId id) const
{
    const NationRecord* const nation = Find(id);
    return nation ? std::u16string_view(nation->name) : std::u16string_view();
}

NationId NationTable::FindIdByName(std::u16string_view name) const
{
    const auto nation =
        std::ranges::find_if(nations, [&](const NationRecord& each) { return each.id && each.name == name; });
    return nation != nations.end() ? nation->id : NationId();
}

bool NationTable::IsAtWar(NationId id) const
{
    const NationRecord* const nation = Find(id);
    return nation && nation->atWarWith;
}

bool NationTable::IsAtWar(NationId first, NationId second) const
{
    // Without the test of second, none would match any free place among the enemies. Only the
    // record of first is read.
    const NationRecord* const nation = first != second && second ? Find(first) : nullptr;
    return nation &&
           (nation->atWarWith == second || std::ranges::find(nation->enemies, second) != std::end(nation->enemies));
}

enum Weekday
{
    kThursday = 4,
    kFriday = 5,
    kSaturday = 6, // of war
};

bool NationTable::IsWarTime() const
{
    const SysTime& now = pclLogic->GetServerTime();
    // The closing hour counts: start 20 and length 2 cover 20:00 to 22:59. While both are still
    // -1, no hour fits.
    return now.weekday == kSaturday && now.hour >= warStart && now.hour <= warStart + warLength;
}

bool NationTable::IsBeforeWar() const
{
    const SysTime& now = pclLogic->GetServerTime();
    // On Saturday this ends an hour ahead: with start 20, the last moment is 18:59.
    return now.weekday == kThursday || now.weekday == kFriday || (now.weekday == kSaturday && now.hour < warStart - 1);
}

void NationTable::SetNation(const NationRecord& record, int32_t slot)
{
    if (slot >= 0 && slot < kMaxNations)
        nations[size_t(slot)] = record;
}

void NationTable::SetWarHours(int16_t start, int16_t length)
{
    warStart = start;
    warLength = length;
}

void NationTable::ChangeRelation(NationId id, NationId other, bool atWar)
{
    NationRecord* const nation = Find(id);
    if (!nation || !other)
        return;
    // War takes the first free place, peace frees the one that holds other; when no place is
    // found, the list stays as it is. Only the record of id changes.
    const auto place = std::ranges::find(nation->enemies, atWar ? NationId() : other);
    if (place != std::end(nation->enemies))
        *place = atWar ? other : NationId();
    if (!atWar && nation->atWarWith == other)
        nation->atWarWith = {};
}

void NationTable::EndWarOf(NationId id)
{
    if (NationRecord* const nation = Find(id))
        nation->atWarWith = {};
}

void NationTable::ClearRelations()
{
    for (NationRecord& nation : nations)
    {
        nation.atWarWith = {};
        std::ranges::fill(nation.enemies, NationId());
    }
}

int64_t GetNationFee()
{
    constexpr int64_t kFirst = 3'000'000, kHighest = 100'000'000;
    constexpr int32_t kFirstYear = 50;
    const PackedTime* const now = pclLogic->GetCurDateTime();
    int64_t fee = kFirst;
    // Each year past 50 adds a tenth, rounded down: year 50 costs 3,000,000, year 51 3,300,000,
    // year 52 3,630,000. Without a date the first fee holds.
    for (int32_t year = now ? int32_t(now->Year()) : 0; year > kFirstYear && fee < kHighest; year--)
        fee = std::min(fee + fee / 10, kHighest);
    return fee;
}
