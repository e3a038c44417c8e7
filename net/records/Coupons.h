// Coupons that players type in.
#pragma once

#include <cstdint>

struct EventCouponNumber // GAMEMSG_REQUEST_SETEVENTCOUPONINFO
{
    char16_t number[20] = {};
};

struct CouponName // GAMEMSG_REQUEST_COUPONADD
{
    char16_t name[24] = {};
};
