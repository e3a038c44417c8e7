// Who is in the player's raid group, and in which role: ten parties of three.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/records/RaidGroup.h"

#include <array>
#include <optional>
#include <string_view>

class RaidGroupMemberTable
{
public:
    static constexpr int32_t kParties = 10, kMembers = kParties * RaidParty::kMembers;

    RaidGroupMember* GetMember(int32_t place) { return uint32_t(place) < kMembers ? &members[size_t(place)] : nullptr; }
    RaidGroupMember* GetMember(RaidPlace place) // null outside
    {
        const bool isInside = uint32_t(place.party) < kParties && uint32_t(place.member) < RaidParty::kMembers;
        return isInside ? &members[size_t(place.party * RaidParty::kMembers + place.member)] : nullptr;
    }
    RaidGroupMember* FindThere(RaidPlace place) // null for a free place, too
    {
        RaidGroupMember* const member = GetMember(place);
        return member && member->isThere == 1 ? member : nullptr;
    }
    void SetParty(int32_t party, const RaidParty& told);
    void KeepOwnParty(int32_t party, const RaidParty& told) { ownParty = { party, told }; } // of who is in no group yet
    void Join();                                                                            // … and now he is

    std::u16string_view FindLeaderName() const;        // empty without one
    int32_t GetRoleByName(const char16_t* name) const; // -1
    // By his number, since one of another server may have his name; by that only when nobody has the number.
    int32_t GetRole(CharId who, const char16_t* name) const;
    int32_t GetValueById(int32_t id) const; // -1
    int32_t CountFlagged() const;           // who is there
    bool IsOwnCharLeader() const;
    int32_t GetOwnRole() const; // -1
    void Reset() { members = {}; }

private:
    std::array<RaidGroupMember, size_t(kMembers)> members;
    std::optional<RaidPartyOf> ownParty;
    Lives ofParty{ LivesFor::Party, ownParty };
    Lives ofRaidGroup{ LivesFor::RaidGroup, *this };
};
