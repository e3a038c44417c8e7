// The monsters of dungeons as their tool keeps them: sets of nine with all that they carry, and where each set stands.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct IndunItemSlot
{
    int16_t unique = 0, count = 0;
    uint16_t variant[2] = {};
    uint8_t serial[6] = {}, unused14 = 0;
    uint8_t grade = 5; // plain
    uint16_t words[2] = {};
    uint8_t state = 0, bytes[4] = {}, unused25 = 0;
};
static_assert(sizeof(IndunItemSlot) == 26);

struct IndunMonsterSet
{
    static constexpr int32_t kSlots = 9, kWorn = 15;

    bool operator==(const IndunMonsterSet& other) const;
    int32_t GetMajorKind() const { return major < kSlots ? kinds[major] : 0; }

    int32_t kinds[kSlots] = {}; // 0: free
    uint16_t levels[kSlots] = {};
    IndunItemSlot drops[kSlots];
    IndunItemSlot worn[kSlots][kWorn];
    uint8_t major = 0; // whose name stands for the set
    uint8_t count = 0;
};
static_assert(sizeof(IndunMonsterSet) == 3800);

struct IndunMonsterPlace
{
    int16_t set = -1;
    int16_t x = 0, y = 0, radius = 0;
    uint8_t isTurnBased = 0, isBoss = 0;
};
static_assert(sizeof(IndunMonsterPlace) == 10);

struct IndunDungeon
{
    static constexpr size_t kSets = 50, kPlaces = 200;

    bool Load(const std::u16string& name);
    bool Save(const std::u16string& name) const;

    std::vector<IndunMonsterSet> sets;
    std::vector<IndunMonsterPlace> places;
    int32_t unique = 0;
    int32_t kept = 0; // nobody knows what for
};

struct IndunMonsterPool // sets to be used again
{
    static constexpr size_t kSets = 300;

    bool Load(); // false, after a box: a newer form, which nobody overwrites
    bool Save() const;

    std::vector<IndunMonsterSet> sets;

private:
    bool isForeign = false;    // of a form that was not read
    uint8_t reserved[20] = {}; // as they were
};
