// Who is in the raid group, and in which role.
#pragma once

#include <cstdint>

class RaidGroupMemberTable
{
public:
    int32_t GetRoleByName(const char16_t* name) const;
    const char16_t* FindLeaderName() const;
    int32_t CountFlagged() const;
    bool IsOwnCharLeader() const;
    int32_t GetValueById(int32_t id) const;
    void Reset();
};
