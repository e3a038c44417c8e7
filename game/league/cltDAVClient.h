// The league of duels with chosen mercenaries (DAV): the player's standing, the room that he is in, and what the client
// does otherwise while he fights there.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/records/DAVLeague.h"

#include <array>
#include <cstdint>

class cltDAVClient
{
public:
    static constexpr int32_t kBattleKind = 23;

    bool IsInDAVBattle() const;
    static bool IsAllowedInput(uint32_t key); // of a battle of the league; a virtual key
    void OpenMagicList();
    void CloseMagicList();
    void OnHover(FigureId figure);                    // every frame; 0: nobody
    void PlayResult(CharSlot charSlot, int32_t kind); // whose mercenary or hero has fallen
    void OnLeagueOpenTime(const DAVOpenTime& told);
    int32_t SecondsUntilLeagueTime() const;

    bool IsOpen() const { return openTime.isOpen; }
    const DAVInfo& GetInfo() const { return info; }
    void SetInfo(const DAVInfo& told) { info = told; }
    void SetTier(uint8_t tier) { info.tier = tier; }
    const DAVTierThresholds& GetTierThresholds() const { return thresholds; }
    void SetTierThresholds(const DAVTierThresholds& told) { thresholds = told; }

    const DAVRoomKeys& GetRoom() const { return room; }
    void EnterRoom(const DAVRoomKeys& keys);
    bool IsOwnSide(int32_t side) const { return side == (room.side == kDAVSpectator ? 0 : room.side); }
    bool IsFree() const { return isFree; } // neither in a room nor in a battle of the league
    void SetFree() { isFree = true; }

private:
    DAVInfo info;
    DAVTierThresholds thresholds;
    DAVRoomKeys room;
    DAVOpenTime openTime;
    bool isFree = true;

    FigureId hovered;
    uint32_t hoveredSince = 0;
    bool hasSpoken = false;
    Lives ofHero{ LivesFor::Hero, *this };
};

bool IsInDAVBattle(); // of the running client
