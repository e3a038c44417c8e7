// How mounts are strengthened and avatars taken apart: the server's tables.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>
#include <map>
#include <span>
#include <vector>

class RideTable
{
public:
    static constexpr int32_t kModes = 6;
    struct Pair
    {
        int32_t first = 0, second = 0;
    };
    struct StrengthenRow
    {
        int32_t key = 0;
        int32_t table = 0;
        int32_t values[kModes] = {};
        Pair pairs[kModes];
        int32_t rest[6] = {};
    };
    static_assert(sizeof(StrengthenRow) == 104);
    struct BreakRecord
    {
        int32_t key = 0;
        int32_t values[3] = {};
    };

    void SetTableNumbers(std::span<const int32_t> numbers);
    void SetStrengthenRows(std::span<const StrengthenRow> rows); // at most 200
    void SetBreakRecords(std::span<const BreakRecord> records);

    // What the mode needs in each of the tables; false when one of them is unknown.
    bool FindStrengthen(int32_t mode, int32_t rowKey, std::span<const int32_t> numbers, int32_t* values, Pair* pairs);
    int32_t GetRideValues(int32_t rowKey, std::vector<int32_t>& numbers) const;
    const BreakRecord* FindBreakRecord(int32_t key) const;
    int32_t GetLastFoundKey() const { return lastFoundKey; } // -1 none
    int32_t GetRowMark(int32_t rowKey) const;                // 10 or 11; 0 unknown

    bool IsLoaded() const { return strengthenLoaded; }
    void SetLoaded() { strengthenLoaded = true; }
    bool IsBreakLoaded() const { return breakLoaded; }

private:
    std::map<int32_t, std::vector<StrengthenRow>> tables;
    std::array<int32_t, 10> tableNumbers = { -1, -1, -1, -1, -1, -1, -1, -1, -1, -1 };
    std::map<int32_t, int32_t> rowMarks;
    std::array<BreakRecord, 200> breakRecords;
    int32_t lastFoundKey = -1;
    bool strengthenLoaded = false, breakLoaded = false;
    Lives ofConnection{ LivesFor::Connection, *this };
};
