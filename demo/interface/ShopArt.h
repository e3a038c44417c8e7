// Pictures of the item shop's goods.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kShopNewsArt{ u"DUI/Demo/ShopNews.tga", 24, 24 };
    inline constexpr Art kNumberPadArt{ u"DUI/Interface/ItemShopNumPad_235X365.tga", 235, 365, false };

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
