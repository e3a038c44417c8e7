// The named groups of items that monsters drop, as the tools read and write them: "Item/GroupItemInfo".
#pragma once

#include "game/item/MonsterItemGroup.h"

#include <cstdint>
#include <string>
#include <vector>

class GroupItemTable
{
public:
    static constexpr int32_t kGroups = 150, kBands = 15, kItems = 20;
    enum class Form
    {
        Text,   // .ndt
        Binary, // .dat
    };

    GroupItemTable() : groups(kGroups) {}

    bool Load(Form preferred); // that one if it is there, else the other; a box when neither is
    bool Save(Form form);

    MonsterItemGroup* Get(int32_t group) { return group >= 0 && group < kGroups ? &groups[size_t(group)] : nullptr; }
    const MonsterItemGroup* Get(int32_t group) const { return const_cast<GroupItemTable*>(this)->Get(group); }
    static std::u16string NameOf(const MonsterItemGroup& group);

private:
    void ReadText(const std::u16string& path);
    void ReadBinary(const std::string& bytes);
    std::u16string MakeText() const;

    std::vector<MonsterItemGroup> groups;
};

std::u16string DescribeDrop(const DropEntry& drop); // "Sword ([1.50]%, [1]~[2])"; empty without an item
