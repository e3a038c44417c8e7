// What each kind of monster drops and wears, as the tools read and write it: a binary file and a table for people.
#pragma once

#include "game/common/cltCharItemInfo.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class GroupItemTable;

struct MonsterDrops
{
    int32_t kind = 0;
    int32_t min = 1, max = 1; // things at a time
    cltCharItemInfo lists;
};
static_assert(sizeof(MonsterDrops) == 616);

class MonsterDropTable
{
public:
    static constexpr int32_t kKinds = 8000;
    enum List
    {
        kItems,
        kQuestItems,
        kGroups,
        kEquipment,
        kLists
    };

    MonsterDropTable() : records(kKinds), unused(kKinds) {}

    // The path without its end: ".dat", which goes before, or ".ndt". False, after a box, when neither can be read, and
    // what was there stays.
    bool Load(const std::u16string& path);
    bool Save(const std::u16string& path, const GroupItemTable& groups);

    MonsterDrops* Get(int32_t kind) { return kind > 0 && kind < kKinds ? &records[size_t(kind)] : nullptr; }
    const std::vector<int32_t>& GetMonsters() const { return monsters; } // kinds
    // A list that this kind does not use at all.
    bool IsUnused(int32_t kind, List list) const { return unused[size_t(kind)][list]; }
    void SetUnused(int32_t kind, List list, bool on) { unused[size_t(kind)][list] = on; }

private:
    using Records = std::vector<MonsterDrops>;

    static Records ReadBinary(const std::string& bytes);
    static bool ReadText(const std::u16string& path, Records& read);
    void Take(const Records& read);
    MonsterDrops Compact(const MonsterDrops& from) const; // without gaps
    void Check() const;
    bool WriteBinary(const std::u16string& path) const;
    bool WriteText(const std::u16string& path, const GroupItemTable& groups) const;

    Records records; // by kind
    std::vector<std::array<bool, kLists>> unused;
    std::vector<int32_t> monsters;
};
