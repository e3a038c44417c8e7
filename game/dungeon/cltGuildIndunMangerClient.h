// The dungeons of guilds and nations: groups of up to ten that are fought through one after the other.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/dungeon/IndunTypes.h"

#include <array>
#include <memory>
#include <span>
#include <vector>

struct GuildIndunEntry
{
    struct Reward // for a range of levels
    {
        Idle<int32_t> shared;
        int32_t from = 0, to = 0, item = 0, itemCount = 0;
    };
    const Reward* FindReward(int32_t level) const; // null when none fits

    int32_t dungeon = -1, troop = -1;
    bool isSelected = false;
    int32_t values[2] = {};
    std::array<Reward, 3> rewards;
};

struct GuildIndunGroup
{
    static constexpr int32_t kEntries = 10, kSteps = 10;

    struct RankStep
    {
        int32_t item = 0, itemCount = 0;
        int64_t money = 0;
        int32_t points = 0, nationPoints = 0;
        int32_t time = 0; // milliseconds
    };
    int32_t GetRankStep(int32_t milliseconds) const; // -1: none
    const GuildIndunEntry* FindDungeon(int32_t dungeon) const;

    int32_t timeLimit = 0; // milliseconds
    int32_t nameText = 0;  // of the Map table
    bool isOfNation = false, isOpen = true;
    int32_t value4 = 0;
    std::u16string picture; // its file
    IndunEntrance entrance;
    std::vector<GuildIndunEntry> entries;
    std::array<RankStep, kSteps> steps;
    IndunResetInfo reset;
    bool growsHarder = false; // each time the guild has cleared it
    int32_t step = 0;         // how often the player's guild has
};

using GuildIndunReservation = IndunStay;

// Beside the events of IndunTypes.h.
enum GuildIndunEvent : int32_t
{
    kGuildIndunRanks = 3,
    kGuildIndunRecords = 4,
    kGuildIndunOwnRank = 5,
};

class cltGuildIndunMangerClient
{
public:
    static constexpr int32_t kGroups = 14; // 0 is never used
    static constexpr int32_t kAvalon = 12, kTest = 13;
    enum Side : int32_t
    {
        OfGuild,
        OfNation,
    };

    void LoadIndunGroupData();

    GuildIndunGroup* GetIndunGroup(int32_t group) const
    {
        return group > 0 && group < kGroups ? groups[size_t(group)].get() : nullptr;
    }
    const char16_t* GetIndunGroupName(int32_t group) const;    // null when there is none
    static int32_t FindIndunGroupByName(const char16_t* name); // 0 when unknown
    int32_t FindGroupOfDungeon(int32_t dungeon) const;         // 0
    int32_t FindGroup(int32_t key) const; // of a reservation: the group itself, else one of its dungeons
    const GuildIndunEntry* FindDungeonEntry(int32_t dungeon) const; // null
    int32_t GetAvalonDungeon() const;                               // -1 while unknown
    bool IsCharInAvalonDungeon(CharSlot slot) const;

    GuildIndunReservation* GetReservation(int32_t side)
    {
        return uint32_t(side) < reservations.size() ? &reservations[size_t(side)] : nullptr;
    }
    void SetTimeRecords(std::span<const IndunTimeRecord> told);
    std::span<const IndunTimeRecord> GetTimeRecords() const { return times; } // by group

    void Keep(const GuildIndunRankPage& page) { ranks = page; }
    void Keep(const GuildIndunRecords& told) { records = told; }
    void Keep(const GuildIndunOwnRank& rank) { ownRank = rank; }
    const GuildIndunRankPage& GetRanks() const { return ranks; }
    const GuildIndunRecords& GetRecords() const { return records; }
    const GuildIndunOwnRank& GetOwnRank() const { return ownRank; }

    void RequestWarp(int32_t side);
    void RequestGiveUp(int32_t side);
    void RequestRankList(int32_t side, int32_t group, int32_t page, int32_t current) const;
    void RequestRecord(int32_t side) const;
    void RequestMyRank(int32_t side, int32_t dungeon) const;
    void OnGuildIndunEvent(int32_t event, int32_t side);
    int32_t GetNewestSide() const { return newestSide; } // whose dungeon was opened last

private:
    void Forget(Side side);

    std::array<std::unique_ptr<GuildIndunGroup>, kGroups> groups;
    std::array<GuildIndunReservation, 2> reservations;
    int32_t newestSide = OfNation;
    std::array<IndunTimeRecord, kGroups> times;
    GuildIndunRankPage ranks;
    GuildIndunRecords records;
    GuildIndunOwnRank ownRank;
    Lives ofGuild{ LivesFor::Guild, [this] { Forget(OfGuild); } };
    Lives ofNation{ LivesFor::Nation, [this] { Forget(OfNation); } };
    Lives ofConnection{ LivesFor::Connection, [this]
        {
            for (const auto& group : groups)
                if (group)
                    group->growsHarder = false;
        } };
};
