// Who is in the player's raid group, and in which role: ten parties of three.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

struct RaidGroupMember
{
    enum Role : int32_t
    {
        kNone = -1,
        kLeader = 2,
    };

    uint8_t isThere = 0, flag = 0;
    int32_t id = 0;
    char16_t name[12] = {};
    int32_t values[3] = {};
    int32_t role = kNone;
    int32_t value = -1;
};

class RaidGroupMemberTable
{
public:
    static constexpr size_t kMembers = 30;

    RaidGroupMember* GetMember(int32_t place) { return uint32_t(place) < kMembers ? &members[size_t(place)] : nullptr; }
    const char16_t* FindLeaderName() const;            // null without one
    int32_t GetRoleByName(const char16_t* name) const; // -1
    int32_t GetValueById(int32_t id) const;            // -1
    int32_t CountFlagged() const;                      // who is there
    bool IsOwnCharLeader() const;
    void Reset() { members = {}; }

private:
    std::array<RaidGroupMember, kMembers> members;
};
