// The item classes: number, flags (ItemTypeFlag), group, the keyword by which tables name them, text of the
// name.
#pragma once

#include <cstdint>
#include <string_view>

// Lists the item classes as constant data, one row for each number from 1 to 72. The rows do not
// stand in order of number, so a class has to be searched for and not taken by index: index 8
// holds KNU, number 71, while MECH, number 8, stands at index 9. ItemClass.h declares an enum of
// the same name, so one source cannot include both headers.
struct ItemClass
{
    // Rows are filled in by position. Number, group and text share a type, so exchanging two of
    // these fields would still compile and silently mix up the rows.
    int32_t number;
    // Views a literal, which lives as long as the program. It has to match the spelling in the
    // tables, as with JEM.
    std::u16string_view code;
    // A set of bits, so test it with a mask and not for equality. Rows 1 to 7, 26 to 28 and 71
    // share one value.
    uint32_t flags;
    // Ranges from 0 to 7 and is shared by many rows, so it does not identify a class.
    int32_t group;
    // The number of a text and not a position: neighbours such as 68 and 355 can lie far apart.
    int32_t text;
};

inline constexpr ItemClass kItemClasses[] = {
    { 1, u"SWORD", 0x6D419, 1, 50 },
    { 2, u"SPEAR", 0x6D419, 1, 51 },
    { 3, u"AXE", 0x6D419, 1, 52 },
    { 4, u"BOW", 0x6D419, 1, 53 },
    { 5, u"GUN", 0x6D419, 1, 54 },
    { 6, u"STAFF", 0x6D419, 1, 55 },
    { 7, u"CANNON", 0x6D419, 1, 56 },
    { 28, u"WHIP", 0x6D419, 1, 129 },
    { 71, u"KNU", 0x6D419, 1, 6750 },
    { 8, u"MECH", 0x1A8088, 2, 57 },
    { 9, u"HELMET", 0x6D629, 1, 58 },
    { 10, u"ARMOR", 0x6D229, 1, 59 },
    { 11, u"GLOVE", 0x6D229, 1, 60 },
    { 12, u"PANTS", 0x6D229, 1, 61 },
    { 13, u"BOOTS", 0x6D229, 1, 62 },
    { 14, u"SHIELD", 0xED449, 1, 63 },
    { 15, u"ORB", 0x1ED049, 1, 64 },
    { 16, u"ARROW", 0x1A8088, 2, 65 },
    { 17, u"BULLET", 0x1A8088, 2, 66 },
    { 18, u"BALL", 0x1A8088, 2, 67 },
    { 19, u"SUMMON", 0x1A8080, 2, 68 },
    { 20, u"MUSIC", 0x1A8088, 2, 355 },
    { 21, u"CAP", 0x29601, 1, 69 },
    { 22, u"DECORATION", 0x29401, 1, 8 },
    { 23, u"DRESS", 0x29201, 1, 71 },
    { 24, u"NECK", 0x16D109, 1, 75 },
    { 25, u"RING", 0x16D109, 1, 76 },
    { 26, u"GUITAR", 0x6D419, 1, 5 },
    { 27, u"SAW", 0x6D419, 1, 4 },
    { 29, u"FOOD", 0x800C, 5, 77 },
    { 30, u"HEAL", 0x800C, 5, 78 },
    { 31, u"MINERAL", 0x9008, 0, 79 },
    { 32, u"TREE", 0x9000, 0, 80 },
    { 33, u"CLOTH", 0x9008, 0, 81 },
    { 34, u"BOOK", 0x8008, 4, 82 },
    { 35, u"SCROLL", 0x800C, 4, 83 },
    { 36, u"ACTIVESCROLL", 0x800C, 4, 114 },
    { 37, u"TREASUREMAP", 0x8004, 0, 106 },
    { 38, u"CRYSTAL", 0x800C, 0, 84 },
    { 39, u"JEM", 0x8008, 0, 85 },
    { 40, u"STONE", 0x8008, 0, 86 },
    { 41, u"GUARDSTONE", 0x1A8008, 2, 3 },
    { 42, u"ELEMENT", 0x9000, 0, 87 },
    { 43, u"STAMP", 0x1800, 0, 88 },
    { 44, u"PACK", 0x8004, 3, 89 },
    { 45, u"KIT", 0x801, 0, 90 },
    { 46, u"KEY", 0x8004, 0, 91 },
    { 47, u"EMOTION", 0x8008, 0, 93 },
    { 48, u"BUILDING", 0xA008, 0, 94 },
    { 49, u"SOUL", 0x1804, 0, 95 },
    { 50, u"CHARM", 0x128008, 2, 109 },
    { 51, u"RIDE", 0x2C001, 1, 110 },
    { 52, u"METAL", 0x8008, 0, 111 },
    { 53, u"FISH", 0x18008, 0, 112 },
    { 54, u"TOOL", 0x8008, 0, 113 },
    { 55, u"TITLE", 0x8004, 0, 115 },
    { 56, u"ETC", 0x8008, 0, 92 },
    { 57, u"QUEST", 0x80E, 6, 96 },
    { 58, u"ART", 0x1003, 0, 107 },
    { 59, u"SPECIAL", 0x1002, 0, 116 },
    { 60, u"EXTRA", 0x8800, 0, 108 },
    { 61, u"ENERGY", 0x8000, 0, 118 },
    { 62, u"HOUSEFURNITURE", 0x20C009, 0, 6277 },
    { 63, u"HOUSESOFUM", 0x20C009, 0, 6297 },
    { 64, u"HOUSEWALLPAPER", 0x20C009, 0, 6283 },
    { 66, u"HOUSEMYHOME", 0x20C009, 0, 6378 },
    { 65, u"HOUSETOOL", 0x204809, 0, 6294 },
    { 67, u"EARRING", 0x129109, 1, 6376 },
    { 68, u"BRACELET", 0x129109, 1, 6377 },
    { 69, u"SOLSKIN", 0x108004, 0, 6673 },
    { 70, u"STARSTONE", 0x108000, 0, 6705 },
    { 72, u"TALISMAN", 0x908001, 7, 6759 },
};
