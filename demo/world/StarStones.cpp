/*
 * Writes the items of the star stones, what each stone does in a fusion, and what new sockets
 * cost. All of it comes from a stone's place, 0 to 14: divided by the five ranks it gives the
 * kind, and the remainder plus one gives the rank. The item table and the stone table are filled
 * in the same loop, so their numbers agree. The tables are saved one after the other, and a
 * failure leaves out those that follow.
 */
#include "demo/world/StarStones.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"

namespace demo
{
    namespace
    {
        // The kind is both a number in the [EFFECT] list and a distance from column 13 in the
        // stone's row; 0 marks an unused place. The amount is multiplied by the rank.
        struct Bonus
        {
            int32_t kind, amount; // a step of the rank
        };
        struct StoneKind
        {
            int32_t icon, fits; // weapons, armour, anything
            Bonus bonuses[2];
        };
        // The order fixes the item numbers, as a stone's place is its kind's index times five plus
        // its rank less one. A kind with a single bonus leaves the second zero.
        constexpr StoneKind kKinds[kStoneKinds] = { { kIconEmber, 1, { { 11, 2 }, { 12, 3 } } },
            { kIconFrost, 2, { { 1, 3 } } }, { kIconDawn, 0, { { 2, 2 }, { 20, 1 } } } };

        // Place 7, for example, is the frost stone of rank 3: 7 / 5 is 1 and 7 % 5 + 1 is 3. Its
        // item is 3078, its fusing cost 20 * 3 * 3 = 180, and its bonus of kind 1 puts 3 * 3 = 9
        // into column 14.
        std::u16string StoneRow(int32_t place)
        {
            constexpr int32_t columns = 38, firstBonus = 13;
            const int32_t rank = RankOf(place);
            const StoneKind& kind = kKinds[place / kStoneRanks];
            TableRow row(columns);
            row.Set(1, place)
                .Set(2, StoneOf(place))
                .Set(3, u"stone")
                .Set(4, rank)
                .Fill({ 6, 7, 9 }, u"false")
                .Set(8, FusingCost(rank))
                .Set(13, kind.fits);
            // An unused bonus has to be skipped, because kind 0 would write its zero over column
            // 13, which holds what the stone fits. With 38 columns, a kind can be 25 at most.
            for (const Bonus& bonus : kind.bonuses)
                if (bonus.kind)
                    row.Set(firstBonus + bonus.kind, bonus.amount * rank);
            return row.Text();
        }

        bool WriteStarStones()
        {
            std::u16string items = u"// stones\r\n[DATA]\r\n", stones = u"// stones\r\n[DATA]\r\n";
            for (int32_t place = 0; place < kStoneKinds * kStoneRanks; place++)
            {
                items += Format(u"%d\tx\t%d\t%d\t%d\t1\t0\r\n", StoneOf(place), StoneOf(place), kItemSheet,
                    kKinds[place / kStoneRanks].icon);
                stones += StoneRow(place);
            }
            // Each kind of bonus used in kKinds needs its line here.
            stones += u"[EFFECT]\r\n0\tx\t28108\r\n1\tx\t28118\r\n2\tx\t28128\r\n11\tx\t28138\r\n12\tx\t28148\r\n"
                      u"20\tx\t28158\r\n[RANK]\r\n";
            constexpr int32_t colours[kStoneRanks] = { 2, 3, 4, 7, 6 };
            for (int32_t rank = 1; rank <= kStoneRanks; rank++)
                stones += Format(u"%d\tx\tx\t%d\r\n", rank, colours[rank - 1]);
            // The row stays open while the prices are added in pairs of item and count, and gets
            // its line end with a last pair of zeros.
            std::u16string resets = u"// what new sockets take\r\n[Data]\r\n1\t200";
            for (const ResetPrice& price : kResetPrices)
                resets += Format(u"\t%d\t%d", price.item, price.count);
            return SaveTable(u"Item\\Data\\ItemTypeStarStone.ndt", items) &&
                   SaveTable(u"Item\\StarStoneData.ndt", stones) &&
                   SaveTable(u"Item\\StarStoneInitItemTable.ndt", resets + u"\t0\t0\r\n");
        }
        DEMO_PART(StarStones, WriteStarStones);
    }
}
