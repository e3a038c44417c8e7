// The furniture shop inside a house.
#pragma once

#include <cstdint>

class cltHousingShopManager
{
public:
    void EnterShop(int32_t mode);
    void ResetShop();
};
