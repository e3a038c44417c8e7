// The battleground, where two teams play for each other's flags: the player's application, the match he takes part in,
// and what he does there with the mouse.
#pragma once

#include "game/battlefield/cltBattleGroundObjectCommon.h"
#include "game/world/MapPosition.h"

#include <memory>

class cltBattleGroundIndunClient;
class cltMsg;

class cltBattleGroundManagerClient
{
public:
    cltBattleGroundManagerClient();
    ~cltBattleGroundManagerClient();

    void Action(); // once a frame
    void Reset();

    bool IsInBattleGround(int32_t state) const; // a state of cltBattleGroundIndunCommon
    int32_t GetTeam(int32_t character) const;   // -1: he does not take part
    bool IsHostile(int32_t character, int32_t other) const;
    const cltBattleGroundIndunClient* GetMatch() const { return match.get(); } // null: there is none
    int32_t GetMinLevel() const { return minLevel; }
    bool IsOpen() const { return status == kApplied; } // players may come
    MapPosition GetEntrance() const { return entrance; }
    bool AsksForWarp() const { return asksForWarp; } // before one applies

    void OnStatus(const cltMsg& msg);
    void OnMemberQuit(const cltMsg& msg);
    void OnObjectState(const cltMsg& msg);
    void OnInstanceInfo(const cltMsg& msg);
    void OnInstanceStatus(const cltMsg& msg);
    void OnResult(const cltMsg& msg);
    void OnUseItem(const cltMsg& msg);
    void OnScore(const cltMsg& msg);
    void RequestQuit() const;
    void RequestCancelApply() const;

    // What the own character takes from the map; a flag costs some seconds.
    bool CanPickObjectOnTile(Point tile) const;
    void BeginAcquire(Point tile);
    void FinishAcquire();
    void CancelSelection();

private:
    enum Status : int32_t
    {
        kNone,
        kApplied,
        kClosed,
    };

    void LoadSettings();
    void SetApplyNotify(bool on) const;
    void UpdateWaitTime() const;
    bool IsAcquiring() const;
    void UpdateAcquiring();
    void UseWhatLiesHere();

    cltBattleGroundObjectManagerCommon kinds;
    std::unique_ptr<cltBattleGroundIndunClient> match; // null: there is none
    MapPosition entrance;
    int32_t minLevel = 0;
    bool asksForWarp = false;

    int32_t status = kNone;
    uint32_t waitTime = 0, waitStart = 0; // milliseconds, and since when
    uint32_t lastAction = 0;
    bool forAllServers = false;
    int32_t selected = -1; // the object that is being taken
    uint32_t takeStart = 0;
    bool toldAcquiring = false;
    Point lastTile;
};
