// The places of the demo's items on their sheet of icons.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr int32_t kItemSheet = 1;

    // WriteLine takes the width and height as the piece to cut when a place names no part, so they
    // must be the picture's own size. The last value, false, says that the picture is no frame: it
    // is written with a skin flag of 0.
    inline constexpr Art kPlaceArt{ u"DUI/Image/image_44X44_Item_00.tga", 44, 44, false };
    inline constexpr Art kChosenArt{ u"DUI/Image/image_inven_slot_select.TGA", 44, 44, false }; // over an icon
    // WriteLine picks this for a list of 44-wide cells that brings no art, and cuts it to the
    // list's own size: a list of 92 x 46 shows two cells, as 92 = 2 x 46.
    inline constexpr Art kCellsArt{ u"DUI/Demo/Cells.tga", 460, 414, false }; // ten across, nine down, 46 apart
    inline constexpr Art kQuickBarArt{ u"DUI/Demo/QuickBar.tga", 308, 36, false };
    inline constexpr Art kSheetArt{ u"DUI/Demo/Sheet.tga", 24, 24 };
    inline constexpr Art kCloseArt{ u"DUI/Common/new_close_button_21x21.tga", 84, 21, false };
    inline constexpr Art kChoiceArt{ u"DUI/Demo/Choice.tga", 45, 23, false };
    inline constexpr Art kPackRowArt{ u"DUI/Demo/PackRow.tga", 220, 100, false };
    inline constexpr Art kRewardRowArt{ u"DUI/Demo/RewardRow.tga", 230, 100, false }; // chosen, another

    inline constexpr Art kSetRowArt{ u"DUI/Demo/SetRow.tga", 594, 368, false }; // on its way, complete

    // The value is the icon's place on the sheet, counted from 0 in rows of ten: kIconPotion is
    // 11, so Icon puts it in column 1, row 1, at 40, 40. An entry put in the middle moves all
    // later ones to other pictures; append at the end.
    enum ItemIcon : int32_t
    {
        kIconSword,
        kIconKnightSword,
        kIconSpear,
        kIconBow,
        kIconMusket,
        kIconStaff,
        kIconCap,
        kIconJerkin,
        kIconGloves,
        kIconTrousers,
        kIconBoots,
        kIconPotion,
        kIconLargePotion,
        kIconIron,
        kIconSilver,
        kIconBread,
        kIconPack,
        kIconWhetstone,
        kIconMendingKit,
        kIconChisel,
        kIconBed,
        kIconChair,
        kIconSettle,
        kIconTable,
        kIconChest,
        kIconBookcase,
        kIconLantern,
        kIconVase,
        kIconPlant,
        kIconPainting,
        kIconRug,
        kIconPostBox,
        kIconPaper,
        kIconTiles,
        kIconHide,
        kIconWood,
        kIconHerbs,
        kIconFlour,
        kIconTools,
        kIconKit,
        kIconAwl,
        kIconCube,
        kIconAmber,
        kIconSalt,
        kIconSilk,
        kIconPepper,
        kIconPicture,
        kIconTicket,
        kIconEmber,
        kIconFrost,
        kIconDawn,
        kIconRod,
        kIconWorms,
        kIconRoach,
        kIconTrout,
        kIconPike,
        kIconOldBoot,
        kIconCottage,
        kIconManor,
        kIconSalve,
        kIconCoins,
        kIconBook,
        kIconFoxCharm,
        kIconWolfCharm,
    };
}
