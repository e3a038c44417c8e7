// What the collection books collect. Each family of things has its books, a window that shows them and one that gives
// things to them; the windows differ in little more than this.
#pragma once

#include "core/WindowId.h"
#include "game/char/cltDictionaryBook.h"
#include "game/item/ItemClass.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>

struct DictionaryFamily
{
    static constexpr int32_t kTiers = cltDictionaryBook::kTiers;

    std::span<const ItemClass> classes; // of items
    std::array<int32_t, kTiers> books;  // of plain items, then of better and better ones; -1: none
    WindowId dictionaryDialog, registerDialog;
    int32_t giveQuestion, takeOutQuestion; // message box texts; 0: nobody asks
    int32_t fee = 100'000;                 // to have something back
    int32_t nothingToGive = 1759, nothingChosen = 1386, gone = 1246, tooPoor = 1071; // notices
    int32_t look = 0; // where the hero can show it instead of what he wears; 0: nowhere
    // The tiers in the order in which one that is there stands for all others of its place; none: each by itself.
    std::array<int32_t, 3> bestFirst{};
    bool counts = false; // it takes as many as there are

    bool Has(ItemClass itemClass) const;
    int32_t BookOf(int32_t tier) const { return books[size_t(tier)]; }

    using Uniques = cltDictionaryBook::Wanted;
    bool Collect(Uniques& uniques) const; // false: there is nothing to collect
};

extern const DictionaryFamily kMountFamily, kDecorationFamily, kCapFamily, kDressFamily, kKeyFamily, kWeaponFamily,
    kDefenceFamily, kAccessoriesFamily;

const DictionaryFamily* FindDictionaryFamily(int32_t book); // null: the book collects something else
