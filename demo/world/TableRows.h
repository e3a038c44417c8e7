// Rows of the wide tables, for the demo world and for the large tables that measure the start-up.
#pragma once

#include "demo/TableText.h"

#include <array>
#include <cstdint>
#include <string>

namespace demo
{
    struct Kind
    {
        int32_t number; // up to 50 a hero, 51 to 200 a mercenary
        const char16_t* code;
        int32_t nameText; // in the CharInfo table
        int32_t level;
        const char16_t *attack, *weapon;
        const char16_t* flags;
        int32_t gender = 0;                  // 1 man, 2 woman
        std::array<int32_t, 3> talents = {}; // of heroes: strength, dexterity, defence
        int32_t grade = 0;
        int32_t portraitGroup = 0, portraitCell = 0;
        bool isOfLeague = false; // of duels: a class of his own, too
        int32_t cells = 1;       // a side, on battlefields
    };
    std::u16string KindRow(const Kind& kind);

    struct Weapon
    {
        int32_t unique, nameText; // in the Item table
        const char16_t *itemClass, *attack, *quality;
        int32_t level, price, min, max;
        int32_t icon = 0;
        std::array<int32_t, 4> bonus = {}; // strength, dexterity, intelligence, vitality
        int32_t range = 0;
        const char16_t* model = u"";
    };
    std::u16string WeaponRow(const Weapon& weapon);
    std::u16string MineralRow(int32_t unique, int32_t nameText, int32_t price, int32_t icon = 0);

    struct Magic
    {
        const char16_t* key;
        int32_t nameText; // in the Magic table
        const char16_t *category, *target, *grid;
        int32_t mana, power;
        std::array<int32_t, 4> raises = {}; // of whom it meets: strength, dexterity, vitality, intelligence
    };
    struct FieldReach // of a magic on a battlefield, in cells
    {
        int32_t area = 0, range = 0;
    };
    std::u16string MagicRow(const Magic& magic, int32_t grade, FieldReach reach = {});
    std::u16string MagicLookRow(const char16_t* key, const char16_t* object = u"OBJ_FIREBALL",
        const char16_t* state = u"NULL", const char16_t* effect = u"NULL"); // on who casts it

    TableRow MapRow(int32_t map, int32_t nameText, const char16_t* remark, const char16_t* type, int32_t village);

    // Tables as large as those of a game that has grown for years: 8,000 kinds, 30,000 items, 5,000 magics by grade,
    // 4,200 maps, 60,000 texts.
    bool WriteLargeTables();
}
