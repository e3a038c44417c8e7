// The troops that wait in instance dungeons.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

struct IndunLocation;
struct IndunMonster;

struct TroopInfo
{
    static constexpr int32_t kNoLimit = 20;

    struct Member
    {
        int32_t eventChar = -1, value1 = -1, value2 = -1;
    };
    struct Pair
    {
        int32_t first = -1, second = -1;
    };
    struct Timed
    {
        Pair from, to;
        int32_t milliseconds = -1;
    };

    int32_t map = 0;
    std::u16string name;
    std::vector<Member> ordinary, special, groups;
    std::vector<Pair> pairs;
    int32_t limit = kNoLimit;
    int32_t limitTime = 300'000; // milliseconds
    std::vector<Timed> timed;
};

class cltStrategyManager
{
public:
    static constexpr int32_t kMaxTroops = 200;

    void LoadTroopInfoData();

    int32_t FindTroopIndex(const char16_t* name) const; // -1 when unknown
    const TroopInfo* GetTroop(int32_t index) const;     // null when there is none

    // Adds each kind once that the troop fields, as long as the list is shorter than `max`.
    void AppendMonsterKinds(int32_t troop, std::vector<IndunMonster>& kinds, size_t max) const;
    // How many places with that kind came.
    int32_t AppendKindPositions(int32_t troop, int32_t kind, TroopInfo::Pair* out, int32_t capacity) const;
    // Where in that dungeon the troop fields the kind, as long as the list is shorter than `max`.
    void AppendKindLocations(
        int32_t troop, int32_t kind, int32_t dungeon, std::vector<IndunLocation>& locations, size_t max) const;

private:
    bool LoadTroopInfoDataUnit(const std::u16string& file, TroopInfo& troop);

    std::vector<TroopInfo> troops;
};
