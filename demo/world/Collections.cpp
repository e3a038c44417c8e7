/*
 * Turns a short constant list of sets into rows of 64 columns and saves them as one table. Each
 * set gets its number and name first, then three bonuses of five columns each, then fifteen places
 * for things of three columns each.
 */
#include "demo/world/Collections.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        struct Set
        {
            int32_t name;
            struct Bonus
            {
                const char16_t* option;
                int32_t name, amount;
            } bonuses[3]; // the line that tells them has room for three
            // Places left out are 0, which the row tells as -1; the first set names three of five.
            int32_t things[5];
        };
        constexpr Set::Bonus life{ u"HP", 7327, 40 }, strength{ u"STR", 7329, 5 }, vitality{ u"VIT", 7332, 8 },
            dexterity{ u"DEX", 7331, 3 };
        constexpr Set kSets[] = { { 12860, { strength, dexterity, life }, { 101, 103, 104 } },
            { 12861, { vitality, life, dexterity }, { 151, 152, 153, 154, 155 } },
            { 12862, { life, strength, vitality }, { 102, 152 } } };

        bool WriteSets()
        {
            // The groups fit exactly: bonuses take columns 5 to 19, things 20 to 64. A fourth
            // bonus would run into the things.
            constexpr int32_t columns = 64, firstBonus = 5, bonusStep = 5, firstThing = 20, thingStep = 3,
                              anyGrade = 99;
            constexpr int32_t forAll = 12863;
            std::u16string rows;
            int32_t id = 0;
            for (const Set& set : kSets)
            {
                TableRow row(columns);
                row.Set(1, ++id).Set(2, set.name).Set(4, 1);
                int32_t column = firstBonus;
                for (const Set::Bonus& bonus : set.bonuses)
                {
                    row.Set(column, u"ALL").Set(column + 1, column == firstBonus ? forAll : 0); // said once
                    row.Set(column + 2, bonus.option).Set(column + 3, bonus.name).Set(column + 4, bonus.amount);
                    column += bonusStep;
                }
                for (int32_t i = 0; i < 15; i++)
                {
                    // The row has more places than a set has things, so i is tested before the
                    // array is read. Thing 104 of the first set, at i = 2, goes to column 26 and
                    // its grade to 28.
                    const int32_t thing = i < 5 ? set.things[i] : 0;
                    row.Set(firstThing + i * thingStep, thing ? thing : -1)
                        .Set(firstThing + 2 + i * thingStep, anyGrade);
                }
                rows += row.Text();
            }
            return SaveTable(u"Item\\ItemCollectSetInfo.ndt", u"// sets\r\n[ItemCollectSetInfo]\r\n" + rows);
        }
        DEMO_PART(CollectionSets, WriteSets);
    }
}
