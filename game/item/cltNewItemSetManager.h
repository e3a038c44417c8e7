// Item sets whose bonuses grow with the number of parts worn.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <span>
#include <string>
#include <vector>

struct ItemSetBonus
{
    enum Target : int32_t
    {
        kHero = 1,
        kAll = 2,
        kMercenaries = 4,
    };
    struct Effect
    {
        int32_t kind = 0, value = 0; // an ability of items
        int32_t target = 0;
    };

    int32_t parts = 0; // that it takes
    std::array<int32_t, 13> stats{};
    std::array<Effect, 3> effects;
    std::u16string description;
};

struct NewItemSet
{
    static constexpr int32_t kParts = 5;

    int32_t CountWorn(std::span<const int32_t> worn) const;

    std::u16string key;
    int32_t nameText = 0; // of the Interface table; 0: not in use
    std::array<int32_t, kParts> parts{};
    std::vector<ItemSetBonus> bonuses;
};

class cltNewItemSetManager
{
public:
    cltNewItemSetManager(); // reads the table

    const NewItemSet* FindSetOfItem(int32_t unique) const; // null when it belongs to none
    const char16_t* GetActiveDescription(std::span<const int32_t> worn) const;
    // Without worn items every bonus stands there as not yet reached.
    bool MakeSetItemExplanation(int32_t unique, std::u16string& out, std::span<const int32_t> worn = {}) const;

    static bool ParseEffect(std::u16string_view text, int32_t& kind, int32_t& value); // "SPEEDUP_15"
    static int32_t ParseTarget(std::u16string_view text);

private:
    std::vector<NewItemSet> sets;
    std::map<int32_t, size_t> setOfItem;
};
