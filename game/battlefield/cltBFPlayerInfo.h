// Who takes part in a battlefield: of each team the places of its fighters with their owners, the players themselves,
// and the things that belong to the team.
#pragma once

#include "core/Idle.h"
#include "game/battlefield/BFTypes.h"

#include <functional>
#include <memory>
#include <utility>
#include <vector>

class cltBFOBJUnit;

class cltBFPlayerInfo
{
public:
    struct Slot // of one fighter
    {
        int32_t owner = -1; // battlefield id; -1: free
        int32_t charIndex = -1;
        int32_t squadPos = -1;
        Idle<uint8_t> deathMark;
        int32_t quitReason = 0; // 0: he stays
    };
    struct Commander
    {
        int32_t values[4] = { -1, 0, -1, 0 };
    };

    using MakeObject = std::function<std::unique_ptr<cltBFOBJUnit>()>;
    cltBFPlayerInfo();
    ~cltBFPlayerInfo();
    void SetTeamCount(int32_t count, const MakeObject& makeObject);
    void Reset();

    int32_t GetTeamCount() const { return int32_t(teams.size()); }
    cltBFOBJUnit* GetObject(int32_t team, int32_t number) const; // also an empty place; null outside
    const Slot* GetSlot(int32_t team, int32_t slot) const;       // null outside
    Slot* GetSlot(int32_t team, int32_t slot) { return const_cast<Slot*>(std::as_const(*this).GetSlot(team, slot)); }

    // --- Fighters ---
    bool AssignSlot(int32_t team, int32_t slot, int32_t id); // only a free one
    void ClearSlot(int32_t team, int32_t slot);
    bool SetCharIndex(int32_t team, int32_t slot, int32_t index);
    bool SetSquadPos(int32_t team, int32_t slot, int32_t pos);
    int32_t FindSlot(int32_t team, int32_t id, int32_t squadPos) const;               // -1
    int32_t GetCharIndexBySquadPos(int32_t team, int32_t id, int32_t squadPos) const; // -1
    std::vector<int32_t> GetCharIndicesOfOwner(int32_t team, int32_t id) const;
    bool QuitPlayer(int32_t team, int32_t slot, int32_t id);

    // --- Players ---
    bool AddMember(int32_t team, int32_t id); // false: he is there, or there is no room
    bool RemoveMember(int32_t team, int32_t id);
    bool HasMember(int32_t team, int32_t id) const;
    int32_t CountMembers(int32_t team) const;
    int32_t FindTeamOfMember(int32_t id) const; // -1

    // --- The team ---
    void SetRebirth(int32_t team, int16_t count);
    int16_t GetRebirth(int32_t team) const; // how often its fallen may come back; 7777: without end
    void SetCommander(int32_t team, const Commander& commander);

private:
    struct Team
    {
        std::vector<Slot> slots = std::vector<Slot>(bf::kMembers);
        std::vector<int32_t> members; // battlefield ids
        std::vector<std::unique_ptr<cltBFOBJUnit>> objects;
        int16_t rebirth = 0;
        Idle<Commander> commander;
    };
    bool IsTeam(int32_t team) const { return team >= 0 && team < GetTeamCount(); }

    std::vector<Team> teams;
};
