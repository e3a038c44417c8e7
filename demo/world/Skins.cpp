/*
 * Turns the constant lists of skins, socket options and socket gifts into four tables. One pass
 * over the skins fills two of them, who can wear what and the item rows, so that both agree on
 * item and kind; the options and the gifts give the other two. Everything is built in memory first
 * and then saved, and the first failed save ends the work.
 */
#include "demo/world/Skins.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ClothesIcons.h"
#include "demo/interface/ItemArt.h"

#include <iterator>

namespace demo
{
    static bool WriteSkins()
    {
        // Ends each skin's row and begins each bonus row, which ties the skins to the gifts; the
        // two must stay the same number.
        constexpr int32_t gifts = 1;
        std::u16string skins = u"// who can wear what\r\n[SolSkinInfo]\r\n",
                       prices = u"// what new gifts cost, by the sockets that stay\r\n[SolSkinSocketItem]\r\n",
                       bonuses = u"// what a socket can give\r\n[SolSkinSocketBonus]\r\n", items;
        constexpr int32_t kIcons[] = { kIconFestiveCoat, kIconHide, kIconJerkin, kIconFoxMask, kIconCloak };
        // The loop below steps through the icons without a check of its own, so a skin without an
        // icon would read past the end. The order must match kSkins too, and that is not checked
        // here.
        static_assert(std::size(kIcons) == std::size(kSkins));
        for (const int32_t* icon = kIcons; const Skin& skin : kSkins)
        {
            skins += Format(u"KIND_%s\tKIND_%s\t%d\tKIND_SWORDMAN1+KIND_SPEARMAN1+KIND_ARCHER1+KIND_MONK1\t%d\t%d\r\n",
                skin.code, skin.base, skin.item, skin.sockets, gifts);
            items += TableRow(18)
                         .Fill({ 2, 5, 18 }, u"")
                         .Set(1, skin.item)
                         .Set(3, skin.item)
                         .Set(4, u"ALL")
                         .Set(6, kItemSheet)
                         .Set(7, *icon++)
                         .Set(8, u"NORMAL")
                         .Set(13, 1)
                         .Set(14, (u"KIND_" + std::u16string(skin.code)).c_str())
                         .Set(15, u"ALL")
                         .Text();
        }
        // Options are numbered from 0 in the order of kSkinOptions; the first row reads 0, 302, x,
        // 1, 2, 4.
        for (int32_t option = 0; const auto& [item, counts] : kSkinOptions)
            prices += Format(u"%d\t%d\tx\t%d\t%d\t%d\r\n", option++, item, counts[0], counts[1], counts[2]);
        // Grades start again at 1 for each gift: kind 6 gives the rows 1 6 1 2, 1 6 2 4 and 1 6 3
        // 8.
        for (const SkinGift& gift : kSkinGifts)
            for (int32_t grade = 1; const int32_t value : gift.values)
                bonuses += Format(u"%d\t%d\t%d\t%d\r\n", gifts, gift.kind, grade++, value);
        return SaveTable(u"LANG\\eng\\SolSkinInfo.ndt", skins) &&
               SaveTable(u"LANG\\eng\\Item\\SolSkinSocketItem.ndt", prices) &&
               SaveTable(u"LANG\\eng\\Item\\SolSkinSocketBonus.ndt", bonuses) &&
               SaveRows(u"Item\\Data\\ItemTypeSolSkin.ndt", u"18 columns", items);
    }
    DEMO_PART(Skins, WriteSkins);
}
