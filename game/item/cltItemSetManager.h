// The first generation of item sets: up to six parts that belong together.
#pragma once

#include "core/WhoIds.h"
#include "game/item/cltNewItemSetManager.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

struct ItemSet
{
    static constexpr int32_t kParts = 6;
    struct Row
    {
        std::u16string names[3], text;
        int32_t values[6] = {}; // of the first row: the text of the set's name
        int32_t more[13] = {};
    };

    std::array<int32_t, kParts> parts{}; // uniques; 0 none
    std::vector<Row> rows;
};

class cltItemSetManager
{
public:
    cltItemSetManager() { Reload(); }
    void Reload();

    const ItemSet* FindSet(const std::u16string& key) const; // null when there is none
    // What the tool tip says of the item's set, with the parts that the player wears; false when it has none.
    bool MakeSetItemExplanation(int32_t unique, std::u16string& out) const;

    // The same of a set of either generation; the newer one counts.
    std::u16string DescribeSetOf(int32_t unique) const;

    const cltNewItemSetManager& GetNewSets() const { return newSets; }

private:
    std::map<std::u16string, ItemSet> sets;
    cltNewItemSetManager newSets;
};

std::vector<int32_t> CollectWornKinds(CharSlot person); // uniques
