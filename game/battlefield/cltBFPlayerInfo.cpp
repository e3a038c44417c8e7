/*
 * Keeps a list of teams, each with a fixed row of fighter slots, the ids of its players and its
 * own things. SetTeamCount has to come first, since with no teams the lookups find nothing and the
 * setters do nothing. A player may own several slots but is listed once: AssignSlot enters him
 * with his first fighter, and QuitPlayer strikes him out with his last. Team and slot numbers are
 * checked in IsTeam and GetSlot, on which the other methods rely.
 */
#include "game/battlefield/cltBFPlayerInfo.h"

#include "base/NProfiler.h"
#include "game/battlefield/cltBFOBJUnit.h"

#include <algorithm>

// Both are defined here because the header only declares cltBFOBJUnit, and destroying the
// unique_ptrs needs the whole type.
cltBFPlayerInfo::cltBFPlayerInfo() = default;
cltBFPlayerInfo::~cltBFPlayerInfo() = default;

// The caller's makeObject decides which class the things are. The old teams are destroyed, so
// pointers from GetObject or GetSlot do not outlive this call.
void cltBFPlayerInfo::SetTeamCount(int32_t count, const MakeObject& makeObject)
{
    teams = std::vector<Team>(size_t(std::clamp(count, 0, bf::kTeams)));
    for (Team& team : teams)
        for (int32_t i = 0; i < bf::kObjects; i++)
            team.objects.push_back(makeObject());
}

void cltBFPlayerInfo::Reset()
{
    for (Team& team : teams)
    {
        // Slots and things are cleared in place and not made anew, so their number stays as it was
        // and pointers to them remain valid.
        std::ranges::fill(team.slots, Slot());
        team.members.clear();
        for (const auto& object : team.objects)
            object->Reset();
        team.rebirth = 0;
        team.commander = Commander();
    }
}

cltBFOBJUnit* cltBFPlayerInfo::GetObject(int32_t team, int32_t number) const
{
    return IsTeam(team) && number >= 0 && number < bf::kObjects ? teams[size_t(team)].objects[size_t(number)].get()
                                                                : nullptr;
}

const cltBFPlayerInfo::Slot* cltBFPlayerInfo::GetSlot(int32_t team, int32_t slot) const
{
    return IsTeam(team) && slot >= 0 && slot < bf::kMembers ? &teams[size_t(team)].slots[size_t(slot)] : nullptr;
}

// --- Fighters --------------------------------------------------------------------------------------------------------

bool cltBFPlayerInfo::AssignSlot(int32_t team, int32_t slot, int32_t id)
{
    Slot* const place = GetSlot(team, slot);
    if (!place || place->owner > 0 || !bf::IsBattleFieldId(id))
        return false;
    place->owner = id;
    // The result is ignored on purpose: a player who already has a fighter in this team is a
    // member, and AddMember then answers false.
    AddMember(team, id);
    return true;
}

// The list of members is left alone; QuitPlayer is the one that also looks after the player.
void cltBFPlayerInfo::ClearSlot(int32_t team, int32_t slot)
{
    if (Slot* const place = GetSlot(team, slot))
        *place = {};
}

bool cltBFPlayerInfo::SetCharIndex(int32_t team, int32_t slot, int32_t index)
{
    Slot* const place = GetSlot(team, slot);
    if (place)
        place->charIndex = index;
    return place;
}

bool cltBFPlayerInfo::SetSquadPos(int32_t team, int32_t slot, int32_t pos)
{
    // A position outside the squad gives null here, so it fails the same way as a wrong team or
    // slot.
    Slot* const place = pos >= 0 && pos < bf::kSquad ? GetSlot(team, slot) : nullptr;
    if (place)
        place->squadPos = pos;
    return place;
}

int32_t cltBFPlayerInfo::FindSlot(int32_t team, int32_t id, int32_t squadPos) const
{
    // The team is tested in the loop condition, so an unknown one ends in -1 and GetSlot cannot
    // return null inside. A free slot has -1 for both owner and squadPos, so asking for -1 and -1
    // finds the first free one.
    for (int32_t slot = 0; IsTeam(team) && slot < bf::kMembers; slot++)
        if (const Slot& place = *GetSlot(team, slot); place.owner == id && place.squadPos == squadPos)
            return slot;
    return -1;
}

int32_t cltBFPlayerInfo::GetCharIndexBySquadPos(int32_t team, int32_t id, int32_t squadPos) const
{
    const int32_t slot = FindSlot(team, id, squadPos);
    // -1 means either that no slot matches or that the slot has no character yet.
    return slot >= 0 ? GetSlot(team, slot)->charIndex : -1;
}

std::vector<int32_t> cltBFPlayerInfo::GetCharIndicesOfOwner(int32_t team, int32_t id) const
{
    std::vector<int32_t> found;
    // Slots that are owned but have no character index yet are left out, so the result may be
    // shorter than the number of his slots.
    for (int32_t slot = 0; IsTeam(team) && slot < bf::kMembers; slot++)
        if (const Slot& place = *GetSlot(team, slot); place.owner == id && place.charIndex >= 0)
            found.push_back(place.charIndex);
    return found;
}

// The last of his fighters takes the player along.
bool cltBFPlayerInfo::QuitPlayer(int32_t team, int32_t slot, int32_t id)
{
    PROFILE("cltBFPlayerInfo::QuitPlayer");
    const Slot* const place = GetSlot(team, slot);
    if (!place || place->owner != id)
        return false;
    // The slot has to be cleared before the count, or the leaving fighter would still be found and
    // the player would never be removed. With three fighters, the first two calls keep him as a
    // member and the third removes him.
    ClearSlot(team, slot);
    if (!std::ranges::count(teams[size_t(team)].slots, id, &Slot::owner))
        RemoveMember(team, id);
    return true;
}

// --- Players ---------------------------------------------------------------------------------------------------------

bool cltBFPlayerInfo::AddMember(int32_t team, int32_t id)
{
    // Duplicates are looked for in this team only; the same id in another team does not stop it.
    if (!IsTeam(team) || !bf::IsBattleFieldId(id) || HasMember(team, id) || CountMembers(team) >= bf::kMembers)
        return false;
    teams[size_t(team)].members.push_back(id);
    return true;
}

bool cltBFPlayerInfo::RemoveMember(int32_t team, int32_t id)
{
    return IsTeam(team) && std::erase(teams[size_t(team)].members, id) > 0;
}

bool cltBFPlayerInfo::HasMember(int32_t team, int32_t id) const
{
    return IsTeam(team) && std::ranges::count(teams[size_t(team)].members, id) > 0;
}

int32_t cltBFPlayerInfo::CountMembers(int32_t team) const
{
    return IsTeam(team) ? int32_t(teams[size_t(team)].members.size()) : 0;
}

int32_t cltBFPlayerInfo::FindTeamOfMember(int32_t id) const
{
    // Teams are searched from 0 upwards, so an id entered in two teams is reported for the lower
    // one.
    for (int32_t team = 0; team < GetTeamCount(); team++)
        if (HasMember(team, id))
            return team;
    return -1;
}

// --- The team --------------------------------------------------------------------------------------------------------

void cltBFPlayerInfo::SetRebirth(int32_t team, int16_t count)
{
    if (IsTeam(team))
        teams[size_t(team)].rebirth = count;
}

int16_t cltBFPlayerInfo::GetRebirth(int32_t team) const
{
    return IsTeam(team) ? teams[size_t(team)].rebirth : int16_t(0);
}

void cltBFPlayerInfo::SetCommander(int32_t team, const Commander& commander)
{
    if (IsTeam(team))
        teams[size_t(team)].commander = commander;
}
