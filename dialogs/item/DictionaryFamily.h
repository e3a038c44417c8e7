// The three collection books for what is worn: weapons, armour and jewellery. Each has its own windows, which differ in
// little more than this.
#pragma once

#include <array>
#include <cstdint>
#include <span>

class cltItemInfo;

struct DictionaryFamily
{
    static constexpr int32_t kTiers = 4;

    std::span<const int32_t> classes; // of items
    int32_t firstBook;                // of plain items; better ones follow, each three further
    int32_t dictionaryDialog, registerDialog;
    int32_t takeOutQuestion; // message box text
    bool isShown;            // in 3D

    bool Has(int32_t itemClass) const;
    int32_t BookOf(int32_t tier) const { return firstBook + 3 * tier; }

    // What each place of the book wants, by tier; 0: nothing.
    using Uniques = std::array<std::array<int32_t, 320>, kTiers>;
    bool Collect(Uniques& uniques) const; // false: there is nothing to collect
};

extern const DictionaryFamily kWeaponFamily, kDefenceFamily, kAccessoriesFamily;

int32_t TierOf(const cltItemInfo& info); // 0 … 3
