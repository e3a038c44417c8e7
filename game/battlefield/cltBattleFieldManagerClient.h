// The way to the battlefield: whoever handles a message or draws a window finds the room here, and what holds whether
// there is one or not.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "core/Lifetime.h"
#include "net/records/BattleField.h"

#include <array>
#include <memory>
#include <span>
#include <vector>

class cltBFCharManagerClient;
class cltBFTriggerManagerClient;
class cltBattleFieldRoomInfoClient;
struct MouseInputRecord;

// How a fighter's portrait is cut out of his model.
struct BFViewPosition
{
    std::array<int32_t, 10> kinds{};
    Rect view;
    int32_t x = 0, y = 0, grows = 0, column18 = 0;
};

class cltBattleFieldManagerClient
{
public:
    cltBattleFieldManagerClient();
    ~cltBattleFieldManagerClient();

    void Action(); // once a frame
    void MouseOperation(const MouseInputRecord& event);

    cltBattleFieldRoomInfoClient& GetRoom() const { return *room; }
    cltBFCharManagerClient& GetChars() const;
    cltBFTriggerManagerClient* GetTriggers() const; // null outside

    bool OnRoomOpen(const BFOpen& open); // false: there is no such room
    bool FocusCameraOnCell(int32_t x, int32_t y, bool onlyFree) const;
    bool IsOwnTeamActive() const;
    const BFViewPosition* FindViewPosition(int32_t kind) const;

    // --- Asking ---
    bool ApplyToRoom(std::span<const PickedMember> members, bool flag) const;
    bool ApplyTeamToRoom(int32_t team, std::span<const PickedMember> members) const;
    void RequestFireTest() const; // game masters set the selected one's cell on fire
    void RequestStrategicPosition(int32_t kind, bool on, int32_t team, int32_t slot) const;

    // --- A server's wins in a row: a bonus for all who fight for it ---
    void OnContinueWinInfo(const BFContinueWin& info);
    void ClearContinueWinInfo() { wins = {}; }
    bool IsContinueWinActive() const;
    int32_t GetContinueWins() const { return wins.count; }
    int32_t GetContinueWinBonus(int32_t type) const;
    float GetContinueWinRate(int32_t type) const;

    void SetBurningTime(bool on) { burningTime = on; }

private:
    void LoadViewPositions();

    std::unique_ptr<cltBattleFieldRoomInfoClient> room;
    std::vector<BFViewPosition> viewPositions;
    BFContinueWin wins;
    Idle<bool> burningTime;
    Lives ofHero{ LivesFor::Hero, wins, burningTime };
};
