// The dungeons that one person enters alone, and the one he is in.
#pragma once

#include "core/Lifetime.h"
#include "game/dungeon/IndunTypes.h"
#include "game/dungeon/cltIndunRewardRateTable.h"

#include <array>
#include <span>

using PersonIndunTypeInfo = IndunTypeInfo;

// Holds two sorts of data: the types, read from files, and what the server tells about the
// player's stay, times, ranks and rates. The latter are tied to the hero or the connection by the
// Lives members at the end.
class cltPersonIndunManagerClient
{
public:
    // One more than the 46 names known to FindPersonIndunIndex, since a type is used directly as
    // an index.
    static constexpr int32_t kTypes = 47; // 0 is never used

    void LoadIndunInfo();

    // Null for 0, which is also the answer for an unknown name, so the result of a name search can
    // be passed in unchecked.
    IndunTypeInfo* GetTypeInfo(int32_t type) { return type > 0 && type < kTypes ? &types[type] : nullptr; }
    const IndunTypeInfo* GetTypeInfo(int32_t type) const { return type > 0 && type < kTypes ? &types[type] : nullptr; }
    int32_t FindTypeInfoByName(const char16_t* name) const; // 0 when unknown
    IndunTypeInfo* FindTypeInfoByDungeon(int32_t dungeon);  // null when there is none
    const IndunTypeInfo* FindTypeInfoByDungeon(int32_t dungeon) const
    {
        // The search itself changes nothing, and the caller gets the pointer back as const.
        return const_cast<cltPersonIndunManagerClient*>(this)->FindTypeInfoByDungeon(dungeon);
    }

    IndunStay& GetStay() { return stay; }
    bool IsInDungeon() const { return stay.IsInDungeon(); }
    void SetTimeRecords(std::span<const IndunTimeRecord> told);
    std::span<const IndunTimeRecord> GetTimeRecords() const { return times; } // by type

    cltIndunRewardRateTable& GetRewardRates() { return rewardRates; }

    void SetRanks(const IndunRankPage& page) { ranks = page; }
    const IndunRankPage& GetRanks() const { return ranks; }

    void RequestWarp() const;
    void RequestGiveUp() const;
    void RequestUseStone() const; // for more time
    void RequestRankInfo(int32_t key, int32_t page, int32_t current);
    void OnPersonIndunEvent(int32_t event);

private:
    std::array<IndunTypeInfo, kTypes> types;
    IndunStay stay;
    std::array<IndunTimeRecord, kTypes> times;
    IndunRankPause rankPause;
    IndunRankPage ranks;
    cltIndunRewardRateTable rewardRates;
    // The types are not listed, as they come from files and do not depend on the hero.
    Lives ofHero{ LivesFor::Hero, stay, times, rankPause, ranks };
    Lives ofConnection{ LivesFor::Connection, rewardRates };
};

int32_t FindPersonIndunIndex(const char16_t* key); // 1..46; 0 unknown
