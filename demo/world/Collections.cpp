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
            const char16_t* bonus; // an item option
            int32_t bonusName, amount;
            int32_t things[5];
        };
        constexpr Set kSets[] = { { 12860, u"STR", 7329, 5, { 101, 103, 104 } },
            { 12861, u"VIT", 7332, 8, { 151, 152, 153, 154, 155 } }, { 12862, u"HP", 7327, 40, { 102, 152 } } };

        bool WriteSets()
        {
            constexpr int32_t columns = 64, firstBonus = 5, bonusStep = 5, firstThing = 20, thingStep = 3,
                              anyGrade = 99;
            constexpr int32_t forAll = 12863;
            std::u16string rows;
            int32_t id = 0;
            for (const Set& set : kSets)
            {
                TableRow row(columns);
                row.Set(1, ++id).Set(2, set.name).Set(4, 1);
                row.Set(firstBonus, u"ALL").Set(firstBonus + 1, forAll).Set(firstBonus + 2, set.bonus);
                row.Set(firstBonus + 3, set.bonusName).Set(firstBonus + 4, set.amount);
                for (const int32_t other : { 1, 2 })
                    row.Set(firstBonus + other * bonusStep, u"NULL").Set(firstBonus + other * bonusStep + 2, u"NULL");
                for (int32_t i = 0; i < 15; i++)
                {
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
