/*
 * Keeps the fixed table of what each family of books collects and answers questions about it.
 * Eight constants hold the differences between the families. FindDictionaryFamily leads from a
 * book number to one of them, and the family then tells through Has whether it takes an item class
 * and through Collect which items its books want. Nothing here changes after the start, so the
 * pointers handed out stay good.
 */
#include "dialogs/item/DictionaryFamily.h"

#include "core/WindowIds.h"
#include "game/char/cltPersonInfoChild.h"

#include <algorithm>

using enum ItemClass;

// The families hold only spans over these arrays, so the arrays need static storage and must not
// become locals.
static constexpr ItemClass kMounts[] = { Ride }, kDecorations[] = { Decoration }, kCaps[] = { Cap },
                           kDresses[] = { Dress }, kKeys[] = { Key },
                           kWeapons[] = { Sword, Spear, Axe, Bow, Gun, Cannon, Staff, Guitar, Saw, Whip, Knuckle },
                           kArmour[] = { Armor, Pants, Helmet, Glove, Boots, Orb, Shield },
                           kJewellery[] = { Earring, Ring, Bracelet, Necklace };

constexpr DictionaryFamily kMountFamily{ .classes = kMounts,
    .books = { 0, 1, 9, 13 },
    .dictionaryDialog = kRideDictionaryWindow,
    .registerDialog = kRideRegisterWindow,
    .giveQuestion = 818,
    .takeOutQuestion = 817,
    .nothingToGive = 1151,
    .gone = 1119,
    .look = 14,
    .bestFirst = { 3, 2, 1 } };
constexpr DictionaryFamily kDecorationFamily{ .classes = kDecorations,
    .books = { 4, 5, 12, 16 },
    .dictionaryDialog = kDecorateDictionaryWindow,
    .registerDialog = kDecorateRegisterWindow,
    .giveQuestion = 1103,
    .takeOutQuestion = 1104,
    .gone = 1119,
    .look = 8,
    .bestFirst = { 3, 2, 1 } };
constexpr DictionaryFamily kCapFamily{ .classes = kCaps,
    .books = { 2, 7, 10, 14 },
    .dictionaryDialog = kClothesDictionaryWindow,
    .registerDialog = kClothesRegisterWindow,
    .giveQuestion = 989,
    .takeOutQuestion = 990,
    .fee = 20'000,
    .nothingToGive = 1432,
    .nothingChosen = 1424,
    .gone = 1409,
    .tooPoor = 1411,
    .look = 7,
    .bestFirst = { 1, 2, 3 } };
constexpr DictionaryFamily kDressFamily{ .classes = kDresses,
    .books = { 3, 8, 11, 15 },
    .dictionaryDialog = kClothesDictionaryWindow,
    .registerDialog = kClothesRegisterWindow,
    .giveQuestion = 989,
    .takeOutQuestion = 990,
    .fee = 20'000,
    .nothingToGive = 1432,
    .nothingChosen = 1424,
    .gone = 1409,
    .tooPoor = 1411,
    .look = 9,
    .bestFirst = { 1, 2, 3 } };
// There is only one tier, so the other three places are -1. The questions are left out and thus 0,
// which means that nobody asks, while the fee must be written as 0 because its default is 100'000.
constexpr DictionaryFamily kKeyFamily{ .classes = kKeys,
    .books = { 6, -1, -1, -1 },
    .dictionaryDialog = kKeyDictionaryWindow,
    .registerDialog = kKeyRegisterWindow,
    .fee = 0,
    .nothingToGive = 1432,
    .gone = 1409,
    .counts = true };
// Without bestFirst its three entries are 0, so each tier stands by itself. The fee and the
// notices are the defaults from the header.
constexpr DictionaryFamily kWeaponFamily{ .classes = kWeapons,
    .books = { 21, 24, 27, 30 },
    .dictionaryDialog = kWeaponDictionaryWindow,
    .registerDialog = kWeaponRegisterWindow,
    .giveQuestion = 1103,
    .takeOutQuestion = 1563 };
constexpr DictionaryFamily kDefenceFamily{ .classes = kArmour,
    .books = { 22, 25, 28, 31 },
    .dictionaryDialog = kDefenceDictionaryWindow,
    .registerDialog = kDefenceRegisterWindow,
    .giveQuestion = 1103,
    .takeOutQuestion = 1564 };
constexpr DictionaryFamily kAccessoriesFamily{ .classes = kJewellery,
    .books = { 23, 26, 29, 32 },
    .dictionaryDialog = kAccessoriesDictionaryWindow,
    .registerDialog = kAccessoriesRegisterWindow,
    .giveQuestion = 1103,
    .takeOutQuestion = 1565 };

const DictionaryFamily* FindDictionaryFamily(int32_t book)
{
    // No number stands in two families, so the order of the search does not matter: 28 gives
    // kDefenceFamily, 18 gives null. The test for book >= 0 is needed because -1 marks an empty
    // tier and would otherwise find kKeyFamily.
    for (const DictionaryFamily* const family : { &kMountFamily, &kDecorationFamily, &kCapFamily, &kDressFamily,
             &kKeyFamily, &kWeaponFamily, &kDefenceFamily, &kAccessoriesFamily })
        if (book >= 0 && std::ranges::find(family->books, book) != family->books.end())
            return family;
    return nullptr;
}

bool DictionaryFamily::Has(ItemClass itemClass) const { return std::ranges::find(classes, itemClass) != classes.end(); }

bool DictionaryFamily::Collect(Uniques& uniques) const
{
    uniques = {};
    bool any = false;
    // The |= has no short circuit, so every class is collected even after one has given something.
    // A family that counts fills only the first tier, with grade 0.
    for (const ItemClass each : classes)
        any |= counts ? cltPersonInfoChild::CollectItemKindsOfGrade(each, uniques[0], 0)
                      : cltPersonInfoChild::CollectItemKinds(each, uniques);
    return any;
}
