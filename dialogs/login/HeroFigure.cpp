/*
 * Turns the places a player picked in the lists of looks into the ids behind them. MakeAppearance
 * and WriteTo both go through Find: the first builds a look for a model and dresses one particular
 * body from a table, the second packs the ids into the numbers of a character entry.
 * CountHeroLooks limits the choice by kind, and DefaultFor gives the figure to start from.
 */
#include "dialogs/login/HeroFigure.h"

#include "base/ReadTable.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/Language.h"
#include "present/cltShapeManager.h"

#include <algorithm>

namespace
{
    struct Choice
    {
        int16_t id = 0;
        int16_t value = 100; // of a body: its size
    };
    Choice Find(ShapePartList list, int32_t place)
    {
        // A place without an entry gives id 0 and value 100, so a body that is not found still has
        // a size.
        const ShapePartEntry* const entry = pclClient->GetShapeManager().GetPartTables().GetEntry(list, place);
        return entry ? Choice{ entry->id, int16_t(entry->value) } : Choice{};
    }

    struct NewHeroDress // a row of the table
    {
        int16_t armour = 0, trousers = 0, gloves = 0, boots = 0, weapon = 0;
        int16_t weaponGrade = 0, secondWeapon = 0, secondGrade = 0;
    };
    NewHeroDress FindDress(int32_t kind)
    {
        constexpr int32_t maxRows = 22, shownBetter = 5; // the grades glow a little more
        int32_t rows = 0;
        char code[32];
        NewHeroDress row, found;
        ReadTable(
            Format(u"LANG/%s/CharInfo/CreateSetting.ndt", GetLanguageFolder()), nullptr,
            [&]
            {
                // Reading goes on after a match, so the last matching row wins. If none matches,
                // the dress stays all zeros, without the raised grades.
                if (pclClient->GetKindInfoSet().FindKindIndexByCode(code) == kind)
                {
                    found = row;
                    found.weaponGrade += shownBetter;
                    found.secondGrade += shownBetter;
                }
                return ++rows < maxRows;
            },
            code, row.armour, row.trousers, row.gloves, row.boots, row.weapon, row.weaponGrade, row.secondWeapon,
            row.secondGrade);
        return found;
    }
}

int32_t CountHeroLooks(int32_t list, int32_t kind)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // At least 1, even for an empty list.
    const int32_t all = std::max(pclClient->GetShapeManager().GetPartTables().CountEntries(list), 1);
    const bool isSpecial = IsKestroKind(kind);
    // The bow kinds are tested first and so get 7 even if they are special too. Of 20 heads they
    // may use 7, special kinds 6 and others 5; of 4 heads each may use 4.
    if (list == kHeads)
        return std::min(all, IsSuperHeroBowKind(kind) ? 7 : isSpecial ? 6 : 5);
    if (list == kHair && isSpecial)
        return std::min(all, info && info->GetWeaponType() == WeaponType::Whip ? 7 : 6);
    return all;
}

HeroFigure HeroFigure::DefaultFor(int32_t kind)
{
    constexpr int32_t ordinary = 2, withWhip = 3, withGreatBow = 4;
    // Place 6 is the last of the seven heads that CountHeroLooks allows these kinds.
    if (IsSuperHeroBowKind(kind))
        return { .face = 6, .hair = 7, .body = withGreatBow };
    const cltKindInfo* const info = FindKindInfo(kind);
    return { .body = info && info->GetWeaponType() == WeaponType::Whip ? withWhip : ordinary };
}

cltCharAppearance HeroFigure::MakeAppearance(int32_t kind) const
{
    constexpr int32_t dressed = 2;
    const Choice skin = Find(kSkins, body);
    cltCharAppearance look;
    look.head = Find(kHeads, face).id;
    look.hair = Find(kHair, hair).id;
    look.hairMap = Find(kHairColours, colour).id;
    look.skin = skin.id;
    look.size = skin.value;
    // This compares the id found in the list, not the place in it. With another body the clothes
    // and weapons keep the values a new cltCharAppearance has, and the table is not read.
    if (skin.id != dressed)
        return look;
    const NewHeroDress dress = FindDress(kind);
    look.armour = dress.armour;
    look.trousers = dress.trousers;
    look.gloves = dress.gloves;
    look.boots = dress.boots;
    look.weapon = dress.weapon;
    look.grades[0] = dress.weaponGrade;
    look.secondWeapon = dress.secondWeapon;
    look.grades[1] = dress.secondGrade;
    return look;
}

void HeroFigure::WriteTo(CharListEntry& entry) const
{
    // The casts to uint16_t keep a negative low half from filling the high one with ones: low -1
    // and high 2 give 0x0002FFFF.
    const auto join = [](int16_t low, int16_t high) { return int32_t(uint16_t(low) | uint32_t(uint16_t(high)) << 16); };
    const Choice skin = Find(kSkins, body);
    // The head goes into the low half and the hair into the high half: head 3 and hair 5 give 5 *
    // 65536 + 3 = 327683.
    entry.figure1 = join(Find(kHeads, face).id, Find(kHair, hair).id);
    entry.figure2 = join(Find(kHairColours, colour).id, skin.id);
    entry.figure3 = skin.value;
}
