/*
 * Keeps the raid group as one flat array, party after party, and answers by searching it. SetParty
 * overwrites one party's stretch, and Join fills in the player's own party, kept from before, when
 * he is missing. Roles are looked up by id first, then by name.
 */
#include "game/dungeon/RaidGroupMemberTable.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

#include <algorithm>
#include <string_view>

void RaidGroupMemberTable::SetParty(int32_t party, const RaidParty& told)
{
    // Party 2 fills places 6 to 8; its old members are all replaced, free places included.
    if (party >= 0 && party < kParties)
        std::ranges::copy(told.members, members.begin() + party * RaidParty::kMembers);
}

// The group's parties may have been told without his own.
void RaidGroupMemberTable::Join()
{
    const int32_t self = pclClient->GetClientCharUnique().value;
    const auto isSelf = [self](const RaidGroupMember& member) { return member.isThere && member.id == self; };
    // Does nothing unless KeepOwnParty came before, or if he is already listed.
    if (ownParty && std::ranges::none_of(members, isSelf))
        SetParty(ownParty->party, ownParty->members);
}

std::u16string_view RaidGroupMemberTable::FindLeaderName() const
{
    // The role alone decides here; isThere is not asked. The view points into the table, so use it
    // before the members change.
    const auto leader = std::ranges::find(members, RaidGroupMember::kLeader, &RaidGroupMember::role);
    return leader == members.end() ? std::u16string_view() : std::u16string_view(leader->name);
}

int32_t RaidGroupMemberTable::GetRoleByName(const char16_t* name) const
{
    const auto found = std::ranges::find_if(
        members, [&](const RaidGroupMember& member) { return name && member.isThere && member.name == name; });
    return found == members.end() ? -1 : found->role;
}

int32_t RaidGroupMemberTable::GetRole(CharId who, const char16_t* name) const
{
    // An empty id matches nobody and leads straight to the name.
    const auto found = std::ranges::find_if(
        members, [&](const RaidGroupMember& member) { return who && member.isThere && member.id == who.value; });
    return found == members.end() ? GetRoleByName(name) : found->role;
}

int32_t RaidGroupMemberTable::GetValueById(int32_t id) const
{
    const auto found = std::ranges::find(members, id, &RaidGroupMember::id);
    return found == members.end() ? -1 : found->value;
}

int32_t RaidGroupMemberTable::CountFlagged() const
{
    return int32_t(std::ranges::count(members, 1, &RaidGroupMember::isThere));
}

bool RaidGroupMemberTable::IsOwnCharLeader() const { return GetOwnRole() == RaidGroupMember::kLeader; }

int32_t RaidGroupMemberTable::GetOwnRole() const
{
    // Without an own person the name is null, and only the id can match.
    const cltPersonInfoChild* const self = FindOwnPerson();
    return GetRole(pclClient->GetClientCharUnique(), self ? self->GetName() : nullptr);
}
