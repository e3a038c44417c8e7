// What the demo world's characters wear, use and sell.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ClothesIcons.h"
#include "demo/interface/ItemArt.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Collections.h"
#include "demo/world/Fishing.h"
#include "demo/world/Home.h"
#include "demo/world/Props.h"
#include "demo/world/SmithThings.h"
#include "demo/world/TableRows.h"
#include "demo/world/TradeGoods.h"
#include "demo/world/Wardrobe.h"
#include "demo/world/Wonders.h"

#include <array>

namespace demo
{
    // The columns that say how something is made.
    static void SetRecipe(TableRow& row, int32_t product, int32_t canBeMade, int32_t level, int32_t materials)
    {
        // The recipe is looked up by the product's own number. Without one, the flag and the level
        // are 0, but NeedsOf is asked all the same, so the materials column is written either way.
        // The caller names the three columns because the tables keep them in different places: 9,
        // 37 and 48 for weapons, 11, 32 and 42 for armour.
        const Recipe* const recipe = FindRecipe(product);
        row.Set(canBeMade, recipe ? 1 : 0)
            .Set(level, recipe ? recipe->level : 0)
            .Set(materials, NeedsOf(product).c_str());
    }

    // Fills two neighbouring columns, firstColumn and the one after it. A thing that the book does
    // not want gets -1 in both, because 0 is a real answer: the second number is the position in
    // kCollected, counted from 0. Reordering kCollected therefore changes what is written for
    // weapons and armour.
    static void SetPlaceInBook(TableRow& row, int32_t unique, int32_t firstColumn)
    {
        const auto found = std::ranges::find(kCollected, unique, &Collected::unique);
        const bool isWanted = found != std::end(kCollected); // its place, then its row in the book's list
        row.Set(firstColumn, isWanted ? found->place : -1)
            .Set(firstColumn + 1, isWanted ? int32_t(found - std::begin(kCollected)) : -1);
    }

    std::u16string WeaponRow(const Weapon& weapon)
    {
        // Columns count from 1, so the last one, 56, equals the width given here. A column that is
        // neither filled nor set keeps what TableRow starts it with.
        TableRow row(56);
        row.Fill({ 2, 50 }, u"")
            .Fill({ 13, 26, 52, 53 }, u"NULL")
            .Set(1, weapon.unique)
            .Set(3, weapon.nameText)
            .Set(4, weapon.itemClass)
            .Set(5, weapon.model)
            .Set(6, kItemSheet)
            .Set(7, weapon.icon)
            .Set(8, weapon.quality)
            .Set(30, 1)
            .Set(34, weapon.price)
            .Set(35, weapon.level)
            .Set(36, kSmithRule)
            .Set(39, 100)
            .Set(40, weapon.min)
            .Set(41, weapon.max)
            .Set(42, weapon.attack)
            .Set(43, weapon.range)
            .Set(56, kEnchantGroup);
        // The bonuses go side by side from column 14 on: { 3, 1, 0, 2 } puts 3 into column 14, 1
        // into 15, 0 into 16 and 2 into 17. A longer list would run on into the columns behind
        // them.
        for (size_t i = 0; i < weapon.bonus.size(); i++)
            row.Set(14 + int32_t(i), weapon.bonus[i]);
        SetRecipe(row, weapon.unique, 9, 37, 48);
        SetPlaceInBook(row, weapon.unique, 10);
        // The view makes this a comparison of the text; two bare pointers would be compared by
        // address. Swords alone get a socket group, and for other classes column 54 is left as it
        // was.
        if (std::u16string_view(weapon.itemClass) == u"SWORD")
            row.Set(54, kSocketGroup);
        return row.Text();
    }

    // Ore, tickets, coins, oats and props all pass through this row, as they differ in no more
    // than number, name, price and icon. The quality is fixed as NORMAL, and neither the recipe
    // nor the book columns are set, so a thing that is made or collected needs more than this.
    std::u16string MineralRow(int32_t unique, int32_t nameText, int32_t price, int32_t icon)
    {
        return TableRow(17)
            .Fill({ 2, 4, 16, 17 }, u"")
            .Set(1, unique)
            .Set(3, nameText)
            .Set(5, kItemSheet)
            .Set(6, icon)
            .Set(7, u"NORMAL")
            .Set(9, 1)
            .Set(12, u"NULL")
            .Set(14, price)
            .Text();
    }

    namespace
    {
        bool WriteWeapons()
        {
            // After the quality come level, price, least and greatest damage: weapon 101 is of
            // level 1, costs 500 and hits for 8 to 12. The number before the model is the range, 3
            // for swords, 5 for the spear, 28 for the bow and 33 for the gun. The item's number
            // and the number of its name are separate fields, though they are equal here.
            constexpr Weapon kWeapons[] = {
                { 101, 101, u"SWORD", u"AT_SWORD", u"NORMAL", 1, 500, 8, 12, kIconSword, { 3, 1, 0, 2 }, 3,
                    u"SHORTSWORD" },
                { 102, 102, u"SWORD", u"AT_SWORD", u"RARE", 5, 4'000, 18, 27, kIconKnightSword, { 8, 3, 1, 5 }, 3,
                    u"KNIGHTSWORD" },
                { 103, 103, u"SPEAR", u"AT_SPEAR", u"NORMAL", 1, 550, 9, 14, kIconSpear, { 4, 2, 0, 3 }, 5, u"SPEAR" },
                { 104, 104, u"BOW", u"AT_BOW", u"NORMAL", 1, 600, 7, 13, kIconBow, { 1, 6, 0, 2 }, 28, u"BOW" },
                { 105, 105, u"GUN", u"AT_GUN", u"NORMAL", 10, 9'000, 25, 34, kIconMusket, { 2, 9, 1, 4 }, 33,
                    u"MUSKET" },
                { kKingsSword, kKingsSword, u"SWORD", u"AT_SWORD", u"RARE", 72, 70'000, 61, 84, kIconKnightSword,
                    { 21, 8, 4, 13 }, 3, u"KNIGHTSWORD" },
                { kRiverBlade, kRiverBlade, u"SWORD", u"AT_SWORD", u"LUXURY", 85, 95'000, 74, 99, kIconKnightSword,
                    { 26, 12, 5, 17 }, 3, u"KNIGHTSWORD" },
                { 106, 106, u"STAFF", u"AT_STAFF", u"NORMAL", 10, 8'500, 22, 30, kIconStaff, { 1, 2, 9, 3 }, 24,
                    u"STAFF" },
            };
            std::u16string rows;
            for (const Weapon& weapon : kWeapons)
                rows += WeaponRow(weapon);
            return SaveRows(u"Item\\Data\\ItemTypeWeapon.ndt", u"56 columns", rows);
        }
        DEMO_PART(Weapons, WriteWeapons);

        bool WriteArmour()
        {
            struct Armour
            {
                // Serves as the number of the name's text as well, so a new piece needs a text
                // under the same number.
                int32_t unique;
                const char16_t* itemClass;
                int32_t price, defence, icon;
                // Pieces that give no model write an empty column 5; of those below, only the cap
                // has one.
                const char16_t* model = u"";
                int32_t sort = 2; // of armour: leather
            };
            constexpr int32_t kRobe = 3; // it covers the legs, too
            // The values are matched by position, so the cloak has to spell out an empty model to
            // reach the sort behind it. The other pieces stop earlier and stay leather.
            constexpr Armour kPieces[] = { { 151, u"HELMET", 120, 6, kIconCap, u"LEATHERCAP" },
                { 152, u"ARMOR", 260, 14, kIconJerkin }, { 153, u"GLOVE", 80, 4, kIconGloves },
                { 154, u"PANTS", 180, 9, kIconTrousers }, { 155, u"BOOTS", 90, 5, kIconBoots },
                { 156, u"ARMOR", 340, 17, kIconCloak, u"", kRobe } };
            std::u16string rows;
            for (const Armour& piece : kPieces)
            {
                // A row must start afresh for each piece, or values of the piece before could
                // remain in it.
                TableRow row(46);
                row.Fill({ 2, 44, 45 }, u"")
                    .Fill({ 10, 15, 16, 35 }, u"NULL")
                    .Set(1, piece.unique)
                    .Set(3, piece.unique)
                    .Set(4, piece.itemClass)
                    .Set(5, piece.model)
                    .Set(6, kItemSheet)
                    .Set(7, piece.icon)
                    .Set(8, u"NORMAL")
                    .Set(27, 1)
                    .Set(29, piece.price)
                    .Set(30, 1)
                    .Set(31, 1)
                    .Set(34, piece.defence)
                    .Set(38, 80)
                    .Set(41, piece.sort);
                // The same helpers as for weapons, with this table's own columns; the place in the
                // book takes 12 and 13.
                SetRecipe(row, piece.unique, 11, 32, 42);
                SetPlaceInBook(row, piece.unique, 12);
                rows += row.Text();
            }
            return SaveRows(u"Item\\Data\\ItemTypeDefence.ndt", u"46 columns", rows);
        }
        DEMO_PART(Armour, WriteArmour);

        bool WriteGoods()
        {
            std::u16string potions, minerals;
            // Only the first entry names its type, and the braced ones after it take theirs from
            // it. Whoever puts another entry in front must move the type along. A new potion also
            // needs an entry in kRemedies, because its life is read from there, and a text under
            // its own number.
            for (const auto& [unique, price, icon] : { std::array<int32_t, 3>{ 201, 50, kIconPotion },
                     { 202, 180, kIconLargePotion }, { 2040, 100, kIconPotion }, { 2070, 100, kIconPotion },
                     { 2000, 300, kIconSalve }, // the last ones are the hospital's
                     { kHealersFlask, 240, kIconLargePotion } })
            {
                TableRow row(42);
                row.Fill({ 2, 4, 30, 33, 41, 42 }, u"")
                    .Fill({ 9, 10, 11 }, u"NULL")
                    .Fill({ 23, 24, 25, 26, 27 }, u"1") // may be used everywhere
                    .Set(1, unique)
                    .Set(3, unique)
                    .Set(5, kItemSheet)
                    .Set(6, icon)
                    .Set(7, u"NORMAL")
                    .Set(19, 1)
                    .Set(21, price)
                    .Set(28, std::ranges::find(kRemedies, unique, &Remedy::unique)->life);
                // Potions may or may not have a recipe. SetRecipe copes with both, but the unit
                // has no value to fall back on, so column 37 is written only when a recipe is
                // found.
                SetRecipe(row, unique, 8, 22, 38);
                if (const Recipe* const recipe = FindRecipe(unique))
                    row.Set(37, recipe->unit);
                potions += row.Text();
            }
            // Here number and name can differ: 21574 is called by text 311 and 21564 by text 312.
            // The mending materials 21564 and 21293 are the ones that WriteRepairs refers to, so
            // their numbers must stay the same in both places.
            minerals += MineralRow(301, 301, 20, kIconIron) + MineralRow(302, 302, 90, kIconSilver) +
                        MineralRow(21574, 311, 150, kIconWhetstone) + MineralRow(21564, 312, 60, kIconMendingKit) +
                        MineralRow(28000, 313, 80, kIconChisel) + MineralRow(21293, 314, 40, kIconMendingKit) +
                        MineralRow(331, 331, 5, kIconChisel) + MineralRow(kBallot, kBallot, 1, kIconTicket) +
                        MineralRow(kNetThing, kNetThing, 30, kIconMendingKit) +
                        MineralRow(kEmbersThing, kEmbersThing, 40, kIconAmber);
            constexpr int32_t wonMoney = 7907; // nobody has it: its icon rises over whoever wins some
            minerals += MineralRow(wonMoney, wonMoney, 1, kIconCoins);
            // From here on the number is also the number of the name, which is why these lists
            // hold three values instead of four.
            for (const auto& [unique, price, icon] :
                { std::array<int32_t, 3>{ kEnchantersDust, 70, kIconHerbs }, { kBrightStone, 200, kIconAmber },
                    { kCalmStone, 400, kIconSilver }, { kPolish, 30, kIconFlour }, { kOats, 6, kIconFlour } })
                minerals += MineralRow(unique, unique, price, icon);
            for (const auto& [unique, price, icon] : { std::array<int32_t, 3>{ kLeather, 25, kIconHide },
                     { kAshWood, 10, kIconWood }, { kHerbs, 8, kIconHerbs }, { kFlour, 4, kIconFlour } })
                minerals += MineralRow(unique, unique, price, icon);
            // Props are numbered without gaps, from kFirstProp up to but not including kFirstProp
            // + kProps. They share price and icon, and differ by name alone.
            for (int32_t prop = kFirstProp; prop < kFirstProp + kProps; prop++)
                minerals += MineralRow(prop, prop, 100, kIconPlant);
            // There is one kind of food, so its row is built directly, without a list. It counts
            // on a recipe for 221: the unit in column 25 is taken straight from it.
            TableRow bread(30);
            bread.Fill({ 2, 5, 28 }, u"")
                .Fill({ 11, 12, 13 }, u"NULL")
                .Set(1, 221)
                .Set(3, 221)
                .Set(4, u"ALL")
                .Set(6, kItemSheet)
                .Set(7, kIconBread)
                .Set(8, u"NORMAL")
                .Set(9, 1)
                .Set(17, 1)
                .Set(19, 12)
                .Set(25, FindRecipe(221)->unit);
            SetRecipe(bread, 221, 10, 20, 26);
            std::u16string pack;
            // The third value is a number, not a bool, because the array holds one type and the
            // columns want 0 or 1. It goes into two columns at once, so only kSmallBox has 1 in
            // both 26 and 32.
            for (const auto& [unique, icon, isBox] :
                { std::array<int32_t, 3>{ 321, kIconPack, 0 }, { kSmallBox, kIconKit, 1 }, { kLuckyBag, kIconPack, 0 },
                    { kChoiceBox, kIconKit, 0 }, { kFeast, kIconBread, 0 } })
                pack += TableRow(32)
                            .Fill({ 2, 5, 27 }, u"")
                            .Set(1, unique)
                            .Set(3, unique)
                            .Set(4, u"ALL")
                            .Set(6, kItemSheet)
                            .Set(7, icon)
                            .Set(8, u"NORMAL")
                            .Set(11, 1)
                            .Set(26, isBox) // many are opened at once
                            .Set(32, isBox) // or broken up
                            .Text();
            std::u16string titles;
            // A title is an item that is used up for a name: column 10 says what using it does,
            // and 11 and 12 carry the title's number and its text. The item's own number is a
            // different one and goes into columns 1 and 3.
            for (const auto& [unique, number, text] :
                { std::array{ kFoxTitle, kFoxTitleNumber, 14114 }, { kLanternTitle, kLanternTitleNumber, 14115 } })
                titles += TableRow(20)
                              .Fill({ 2, 5, 20 }, u"")
                              .Set(1, unique)
                              .Set(3, unique)
                              .Set(4, u"ALL")
                              .Set(6, kItemSheet)
                              .Set(7, kIconTicket)
                              .Set(8, u"RARE")
                              .Set(10, u"USE_CHARTITLE")
                              .Set(11, number)
                              .Set(12, text)
                              .Set(17, 500)
                              .Text();
            // The chain stops at the first file that fails, so those after it are not written and
            // the part reports failure. The colour table is keyed by the quality words; NORMAL,
            // RARE and LUXURY, which the rows above use, each have a line in it.
            return WriteFishing() && SaveRows(u"Item\\Data\\ItemTypePack.ndt", u"32 columns", pack) &&
                   SaveRows(u"Item\\Data\\ItemTypeTitle.ndt", u"20 columns", titles) &&
                   SaveRows(u"Item\\Data\\ItemTypeFood.ndt", u"30 columns", bread.Text()) &&
                   SaveRows(u"Item\\Data\\ItemTypeHeal.ndt", u"42 columns", potions) &&
                   SaveRows(u"Item\\Data\\ItemTypeMineral.ndt", u"17 columns", minerals) &&
                   SaveRows(u"Item\\Help\\ColorGrade.ndt", u"quality\tremark\tred\tgreen\tblue",
                       u"NORMAL\tx\t240\t240\t240\r\nHIGH\tx\t110\t190\t255\r\nRARE\tx\t250\t215\t90\r\n"
                       u"LUXURY\tx\t255\t140\t60\r\nLEGEND\tx\t255\t90\t90\r\n");
        }
        DEMO_PART(Goods, WriteGoods);

        // One mending kit for ten points; of furniture, one pot of wax for ten days.
        bool WriteRepairs()
        {
            // The second column must name minerals that WriteGoods writes. The divisor turns lost
            // points into pieces: 30 points at 10 a piece take 3 kits.
            return SaveRows(u"LANG\\ALL\\RepairItemData.ndt", u"kind\tmaterial\tdivisor\tfactor",
                u"1\t21564\t10\t100\r\n2\t21293\t10\t100\r\n");
        }
        DEMO_PART(Repairs, WriteRepairs);
    }
}
