/*
 * Manages the groups in fixed slots, addressed by side and place, and answers which kinds stand
 * where. A slot owns its group, so a place stays valid while other groups come and go, and an
 * empty slot is simply passed over. The queries walk one side through ForEachGroup in order of
 * place, which decides who comes first when a list is cut at its maximum. A group of an event
 * character takes its kinds from the event table instead of its own members.
 */
#include "game/world/cltNPCManagerCommon.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/event/cltEventCharManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

static const EventCharRecord* FindEventChar(const NPCGroup& group)
{
    // Null has two meanings here: an ordinary group, or an event character that the table does not
    // know. Callers that must tell them apart ask IsOfEventChar as well.
    return group.IsOfEventChar() ? pclLogic->GetEventCharTable().GetEventChar(group.eventChar) : nullptr;
}

bool NPCGroup::HasKind(int32_t kind) const
{
    if (IsOfEventChar())
    {
        const EventCharRecord* const record = FindEventChar(*this);
        return record && record->HasSlotKind(kind);
    }
    return std::ranges::count(members, kind, &Member::kind) > 0;
}

bool NPCGroup::AddMember(const Member& member)
{
    // A kind occurs once in a group at most; a second entry is refused, not added to the count of
    // the first.
    if (members.size() >= kMembers || std::ranges::count(members, member.kind, &Member::kind) > 0)
        return false;
    members.push_back(member);
    return true;
}

// --- One group -------------------------------------------------------------------------------------------------------

int32_t cltNPCManagerCommon::NewGroup(int32_t side, int32_t map)
{
    // The lowest free place is taken, so a deleted one is used again: with 1 to 20 filled and 7
    // deleted, the next group gets 7. A wrong side skips the loop and ends in -1.
    for (int32_t place = 1; IsSide(side) && place < kGroups; place++)
        if (std::unique_ptr<NPCGroup>& group = groups[side][place]; !group)
        {
            group = std::make_unique<NPCGroup>();
            group->map = map;
            return place;
        }
    return -1;
}

int32_t cltNPCManagerCommon::CopyGroup(int32_t from, int32_t to, int32_t place)
{
    const NPCGroup* const source = GetGroup(from, place);
    const int32_t copy = source ? NewGroup(to, source->map) : -1;
    if (copy > 0)
        *groups[to][copy] = *source;
    return copy;
}

bool cltNPCManagerCommon::DeleteGroup(int32_t side, int32_t place)
{
    if (!IsSide(side) || place < 0 || place >= kGroups)
        return false;
    // An empty slot counts as deleted as well. Pointers to the group are dangling from here on.
    groups[side][place].reset();
    return true;
}

bool cltNPCManagerCommon::RemoveCountry(NPCGroup& group, int32_t bits)
{
    const bool matched = group.IsInCountry(bits);
    if (matched)
        group.country &= ~bits;
    return matched;
}

// --- All groups ------------------------------------------------------------------------------------------------------

void cltNPCManagerCommon::ReplaceMapOfGroups(int32_t side, int32_t oldMap, int32_t newMap)
{
    ForEachGroup(side,
        [&](NPCGroup& group)
        {
            if (group.map == oldMap)
                group.map = newMap;
            return true;
        });
}

void cltNPCManagerCommon::PurgeUnknownKinds()
{
    for (int32_t side = 0; side < kSides; side++)
        ForEachGroup(side,
            [&](NPCGroup& group)
            {
                // Only members go; a group that loses all of them keeps its slot.
                std::erase_if(group.members, [](const NPCGroup::Member& member) { return !FindKindInfo(member.kind); });
                return true;
            });
}

std::vector<NPCGroupCell> cltNPCManagerCommon::ListGroupPositionsWithKind(
    int32_t side, int32_t kind, int32_t map, size_t max) const
{
    std::vector<NPCGroupCell> cells;
    ForEachGroup(side,
        [&](const NPCGroup& group)
        {
            if (cells.size() < max && group.map == map && group.HasKind(kind))
                cells.push_back({ group.x, group.y });
            return cells.size() < max;
        });
    return cells;
}

std::vector<NPCGroupKind> cltNPCManagerCommon::ListKindsOnMap(int32_t side, int32_t map, size_t max) const
{
    std::vector<NPCGroupKind> kinds;
    const auto add = [&](int32_t kind, int32_t level)
    {
        // The first level met for a kind stays: found at level 5 and later at 8, it is listed with
        // 5.
        if (kind > 0 && kinds.size() < max && std::ranges::count(kinds, kind, &NPCGroupKind::kind) == 0)
            kinds.push_back({ kind, level });
    };
    ForEachGroup(side,
        [&](const NPCGroup& group)
        {
            if (group.map != map)
                return true;
            // Event characters bring the level of their slot, ordinary members that of their kind
            // and not the one stored in the group. An unknown event character adds nothing.
            if (const EventCharRecord* const brought = FindEventChar(group))
                for (const EventCharSlot& slot : brought->slots)
                    add(slot.kind, slot.level);
            else if (!group.IsOfEventChar())
                for (const NPCGroup::Member& member : group.members)
                    if (const cltKindInfo* const info = FindKindInfo(member.kind))
                        add(member.kind, info->GetLevel());
            return kinds.size() < max;
        });
    return kinds;
}

std::vector<NPCGroupPlace> cltNPCManagerCommon::ListMapsWithKind(int32_t side, int32_t kind, size_t max) const
{
    std::vector<NPCGroupPlace> places;
    ForEachGroup(side,
        [&](const NPCGroup& group)
        {
            char16_t title[100] = {}, position[128] = {};
            // Maps are told apart by title, not by number, so two maps with the same title give
            // one entry, placed at the first group found. A map without a title is left out.
            if (!group.HasKind(kind) || !pclLogic->GetMapManager().MakeMapTitle(group.map, title, false, false) ||
                std::ranges::count(places, title, &NPCGroupPlace::title) > 0)
                return true;
            pclClient->GetMapPositionText(group.map, group.x, group.y, position);
            places.push_back({ group.map, group.x, group.y, title, Format(u"(%4d, %4d)", group.x, group.y), position });
            return places.size() < max;
        });
    return places;
}
