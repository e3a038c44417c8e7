// What the menu of the magic stones offers, and how often an enchantment works.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"
#include "demo/world/SmithThings.h"

namespace demo
{
    // The charms differ only in number, quality and icon. Row, stone and count of stones come from
    // shared constants, so a change to those affects both charms.
    static std::u16string CharmRow(int32_t unique, const char16_t* quality, int32_t icon)
    {
        // These are column numbers, not values.
        constexpr int32_t row = 33, stone = 34, stones = 35, canBeSold = 36;
        return TableRow(39)
            .Fill({ 2, 4, 5, 37 }, u"")
            .Set(1, unique)
            .Set(3, unique)
            .Set(6, kItemSheet)
            .Set(7, icon)
            .Set(8, quality)
            .Set(row, kCharmRow)
            .Set(stone, kCalmStone)
            .Set(stones, kCharmStones)
            .Set(canBeSold, 1)
            .Text();
    }

    static bool WriteCharms()
    {
        return SaveRows(u"Item\\Data\\ItemTypeTalisman.ndt", u"39 columns",
            CharmRow(kFoxCharm, u"NORMAL", kIconFoxCharm) + CharmRow(kWolfCharm, u"RARE", kIconWolfCharm));
    }
    DEMO_PART(Charms, WriteCharms);

    // Writes the menu and then, if that was saved, the rates of success.
    static bool WriteStrengthening()
    {
        // These numbers tie the sections together: [Link] gives each a target, and [UseMenu] lists
        // them behind an item. The magic stone offers 1 and 4, the stone piece 6 and 4, and six
        // zeros fill up the rest of each row. A number used below without a line in [Link] would
        // lead nowhere.
        constexpr int32_t strengthen = 1, help = 4, combine = 6;
        return SaveTable(u"LANG\\eng\\Menu\\MenuSpecialItem.ndt",
                   u"// the menu of things that are good for several works\r\n[Info]\r\n"
                   u"0\t0\t12\t12\t130\t19\t10\tDUI/Button/buttonmenu_12X12_3X3.TGA\r\n"
                   u"[Link]\r\n" +
                       Format(u"%d\t40004\r\n%d\t9255\r\n%d\t4097\r\n[UseMenu]\r\n", strengthen, help, combine) +
                       Format(u"%d\t%d\t%d\t0\t0\t0\t0\t0\t0\r\n%d\t%d\t%d\t0\t0\t0\t0\t0\t0\r\n", kMagicStone,
                           strengthen, help, kStonePiece, combine, help)) &&
               SaveTable(u"Item\\EnchantRateInfo.ndt",
                   Format(u"// group, stone, and how many in a hundred succeed\r\n[EnchantRateInfo]\r\n"
                          u"%d\t%d\t100\t90\t80\t70\t60\t50\t40\t30\t20\t10\t-1\r\n",
                       kEnchantGroup, kEnchantersDust));
    }
    DEMO_PART(Strengthening, WriteStrengthening);
}
