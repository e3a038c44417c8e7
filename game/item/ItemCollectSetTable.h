// Sets of items that earn a bonus once the player has given all of them to the collection.
#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <vector>

struct ItemCollectSet
{
    static constexpr int32_t kSlots = 15, kBonuses = 3, kAnyGrade = 99;

    struct Slot
    {
        int32_t unique = 0;
        int32_t grade = 0;
    };
    struct Bonus
    {
        int32_t target = 4; // attack class, 0 all; 4 none
        int32_t value = 0;
        int32_t option = 18; // 18 none
        int32_t parameter = 0;
        int32_t amount = 0;
    };

    int32_t id = 0;
    int32_t value = 0;
    int32_t active = 0; // only those of 1 can be completed
    int32_t slotCount = 0;
    std::array<Slot, kSlots> slots;
    std::array<Bonus, kBonuses> bonuses;
};

class ItemCollectSetTable
{
public:
    ItemCollectSetTable(); // reads the table

    // Whether some set wants the item at that grade; `any` becomes true when any grade will do.
    bool FindSlot(int32_t unique, int32_t grade, bool* any) const;
    std::span<const ItemCollectSet> GetSets() const { return sets; }

private:
    std::vector<ItemCollectSet> sets;
};
