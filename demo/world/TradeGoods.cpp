/*
 * Writes the goods of the trading post, the pictures and the two lists of the barter post from the
 * arrays in the header. Goods and pictures share one form of row and differ in icon and file. The
 * barter lists are saved by a common helper, which takes them as spans because their lengths
 * differ.
 */
#include "demo/world/TradeGoods.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"

#include <span>

namespace demo
{
    namespace
    {
        std::u16string GoodsRow(int32_t unique, int32_t icon, int32_t worth)
        {
            return TableRow(13)
                .Fill({ 2, 4, 12, 13 }, u"")
                .Set(1, unique)
                .Set(3, unique)
                .Set(5, kItemSheet)
                .Set(6, icon)
                .Set(7, u"NORMAL")
                .Set(9, worth)
                .Text();
        }

        bool WriteTradeGoods()
        {
            // Icons are handed out by counting up from amber, so the order of kTradeGoods has to
            // follow the order of the icons: the fourth good gets kIconAmber + 3. Pictures all
            // share one icon.
            int32_t icon = kIconAmber;
            std::u16string goods, pictures;
            for (const TradeGood& good : kTradeGoods)
                goods += GoodsRow(good.unique, icon++, good.worth);
            for (const Picture& picture : kPictures)
                pictures += GoodsRow(picture.unique, kIconPicture, picture.worth);
            return SaveRows(u"Item\\Data\\ItemTypeSpecial.ndt", u"13 columns", goods) &&
                   SaveRows(u"Item\\Data\\ItemTypeArt.ndt", u"13 columns", pictures);
        }
        DEMO_PART(TradeGoods, WriteTradeGoods);

        bool WriteBarters()
        {
            const auto save = [](const char16_t* path, std::span<const Barter> barters)
            {
                std::u16string rows;
                for (const Barter& barter : barters)
                    rows += Format(u"%d\tx\t%lld\r\n", barter.unique, barter.value);
                return SaveRows(path, u"unique\tx\tvalue", rows);
            };
            // The files are named from the player's side: what the post takes is what he sells.
            return save(u"LANG\\eng\\BaterPostInfo\\BaterPostSellInfo.ndt", kBarterTakes) &&
                   save(u"LANG\\eng\\BaterPostInfo\\BaterPostBuyInfo.ndt", kBarterGives);
        }
        DEMO_PART(Barters, WriteBarters);
    }
}
