// The furniture shop: a house to walk through, in which each piece can be bought.
#pragma once

#include "game/housing/HouseMessages.h"

#include <span>
#include <vector>

namespace DECSYS
{
    class NDecoration;
}

class cltHousingShopManager
{
public:
    enum Mode : int32_t
    {
        kCustomer = 0,
        kDecorator = 1, // of the game's makers: he arranges it
    };

    bool EnterShop(Mode mode); // false: not now
    void ResetShop();
    std::vector<SofumRecord> LoadShopTable() const;                 // what stands there
    bool WriteShopFile(std::span<const SofumRecord> records) const; // appends what a decorator has arranged
    void BuyShowFurniture(const DECSYS::NDecoration& piece) const;
    bool PreviewTilePanel(const DECSYS::NDecoration& sample) const; // a cover: it is laid out where one can see it
};
