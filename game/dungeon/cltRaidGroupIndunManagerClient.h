// The dungeons that a raid group enters, and the one the player is in.
#pragma once

#include "core/Lifetime.h"
#include "game/dungeon/IndunTypes.h"

#include <array>
#include <span>

using RaidGroupIndunTypeInfo = IndunTypeInfo;

// Keeps what the client knows of the raid group dungeons: their types, the player's stay, the time
// records and a page of ranks. Callers change the stay through the reference from GetStay and
// replace the page with SetRanks. LeaveDungeon is tied to LivesFor::RaidGroup, the records and
// ranks to LivesFor::Hero.
class cltRaidGroupIndunManagerClient
{
public:
    static constexpr int32_t kTypes = 4, kTimes = 10;

    void LoadRaidGroupIndunInfo(); // once the troops are known

    const IndunTypeInfo* GetTypeInfo(int32_t type) const // 1..3; null when there is none
    {
        // Slot 0 is never handed out, so the 0 that FindTypeInfoByName gives for an unknown name
        // leads to null here.
        return type > 0 && type < kTypes ? types[size_t(type)].get() : nullptr;
    }
    static int32_t FindTypeInfoByName(const char16_t* name); // 0 when unknown
    IndunTypeInfo* FindTypeInfoByDungeon(int32_t dungeon);
    const IndunTypeInfo* FindTypeInfoByDungeon(int32_t dungeon) const
    {
        return const_cast<cltRaidGroupIndunManagerClient*>(this)->FindTypeInfoByDungeon(dungeon);
    }

    IndunStay& GetStay() { return stay; }
    bool IsInDungeon() const { return stay.IsInDungeon(); }
    void SetTimeRecords(std::span<const IndunTimeRecord> told);
    std::span<const IndunTimeRecord> GetTimeRecords() const { return times; } // by type

    void SetRanks(const IndunRankPage& page) { ranks = page; }
    const IndunRankPage& GetRanks() const { return ranks; }

    void RequestWarp() const;
    void RequestGiveUp() const;
    void RequestRankInfo(int32_t key, int32_t page, int32_t current);
    void OnRaidGroupIndunEvent(int32_t event);

private:
    void LeaveDungeon();

    std::array<std::unique_ptr<IndunTypeInfo>, kTypes> types;
    IndunStay stay;
    std::array<IndunTimeRecord, kTimes> times;
    IndunRankPause rankPause;
    IndunRankPage ranks;
    // Both Lives stand behind the members they use, since members are constructed in the order of
    // declaration.
    Lives ofRaidGroup{ LivesFor::RaidGroup, [this] { LeaveDungeon(); } };
    Lives ofHero{ LivesFor::Hero, times, rankPause, ranks };
};
