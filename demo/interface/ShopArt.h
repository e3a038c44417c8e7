// Pictures of trade: the item shop's goods, and who has agreed.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kShopNewsArt{ u"DUI/Demo/ShopNews.tga", 24, 24 };
    inline constexpr Art kNumberPadArt{ u"DUI/Interface/ItemShopNumPad_235X365.tga", 235, 365, false };
    inline constexpr Art kAgreedArt{ u"DUI/Demo/Agreed.tga", 110, 18, false }; // in a trade between players

    enum ShopPicture : int32_t // cells of the mall's sheet
    {
        kShowPotions,
        kShowSalve,
        kShowBread,
        kShowSword,
        kShowMusket,
        kShowJerkin,
        kShowStone,
        kShowKit,
        kShowLuckyBag,
        kShowBox,
        kShowBed,
        kShowLantern,
        kShowPlant,
        kShowTicket,
        kShowTools,
        kShopPictures,
    };
}
