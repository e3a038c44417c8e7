// The battlefield that the player is on: its rules as the server described them, its teams and players, what stands on
// it, and whose turn it is. cltBattleFieldRoomInfoClient brings it to the screen.
#pragma once

#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFPlayerInfo.h"
#include "net/records/BattleField.h"

#include <array>
#include <memory>
#include <string>

class cltBFCharManagerCommon;
class cltBFMapIDManager;
class cltBFTriggerManager;

class cltBattleFieldRoomInfoCommon
{
public:
    cltBattleFieldRoomInfoCommon();
    virtual ~cltBattleFieldRoomInfoCommon();

    void Init(); // as before the first battle; the description stays
    bool SetRoomDef(const BFRoomDef& newDef);
    virtual bool SetTeamCount(int32_t count);
    virtual cltBFCharManagerCommon& GetChars() = 0;

    const BFRoomDef& GetRoomDef() const { return def; }
    int32_t GetRoomId() const { return roomId; } // -1 none
    int32_t GetRoomKind() const { return def.kind; }
    int32_t GetMode() const { return def.mode; }
    int32_t GetTeamCount() const { return players.GetTeamCount(); }
    int32_t GetOwnTeam() const { return ownTeam; } // bf::kNoTeam
    void GetRoomTitle(std::u16string& title) const;
    bool IsNormalBattle() const { return def.kind == bf::NormalBattle; }
    bool IsHousingSolHunt() const { return def.kind == bf::HousingSolHunter; }
    bool IsHousingGuildHunt() const { return def.mode == 3 && def.kind == bf::HousingGuildHunter; }
    bool IsTeamLeague() const { return def.kind == bf::TeamLeague; }
    bool HasMissions() const { return def.mode == 2 && !IsNormalBattle(); }
    bool HasMapWindow() const { return !IsNormalBattle() && !IsTeamLeague(); }
    // The fallen of a player stay where they lie, and may come back.
    bool KeepsBodies() const { return def.mode != 1 && !IsHousingGuildHunt(); }

    cltBFPlayerInfo& GetPlayers() { return players; }
    const cltBFPlayerInfo& GetPlayers() const { return players; }
    cltBFMapIDManager* GetCellMap() const { return cellMap.get(); }
    cltBFTriggerManager* GetTriggerManager() const { return triggers.get(); }
    cltBFOBJUnit* GetObject(int32_t team, int32_t number) const; // null while nothing stands there
    cltBFOBJUnit* TakeObjectPlace(int32_t team, int32_t number); // also an empty one; null outside
    template <class F>
    void ForEachObject(F visit) const // that stands
    {
        for (int32_t team = 0; team <= GetTeamCount(); team++)
            for (int32_t number = 0; number < bf::kObjects; number++)
                if (cltBFOBJUnit* const object = GetObject(team == GetTeamCount() ? bf::kNeutral : team, number))
                    visit(*object);
    }
    bool HasTeamWithSeveralListed() const; // main buildings: it may choose where it begins
    void UpdateAreaSight(bool add, int32_t team, int32_t radius, int32_t area, int32_t cellsX, int32_t cellsY);

    // --- Turns ---
    int32_t GetTurnTeam() const { return turnTeam; } // bf::kNoTeam: none
    int32_t GetTurnNumber() const { return turnNumber; }
    bool MayAct() const { return mayAct; }
    uint32_t GetRemainingTurnTime() const; // milliseconds
    uint32_t GetTurnLimit() const;

    bool IsWaterFlood() const { return flood; }
    void SetWaterFlood(bool on) { flood = on; }
    int32_t GetShipWait() const { return settings[0]; } // turns that who has come aboard stays there
    virtual void NotifyDeath(int32_t team, int32_t slot, int32_t owner, int32_t squadSlot, int32_t value);

protected:
    virtual std::unique_ptr<cltBFOBJUnit> MakeObject() const;

    BFRoomDef def;
    int32_t roomId = -1;
    int32_t ownTeam = bf::kNoTeam;
    std::array<int32_t, 3> settings{};
    cltBFPlayerInfo players;
    std::array<std::unique_ptr<cltBFOBJUnit>, bf::kObjects> neutralObjects;
    std::unique_ptr<cltBFMapIDManager> cellMap;
    std::unique_ptr<cltBFTriggerManager> triggers;
    int32_t turnTeam = bf::kNoTeam, turnNumber = 0;
    uint32_t turnStart = 0;
    std::array<int32_t, bf::kTeams> turnLimits;
    bool mayAct = false, flood = false;
};
