// Coupons that players type in.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct EventCouponNumber // GAMEMSG_REQUEST_SETEVENTCOUPONINFO
{
    TextField<20> number;
};

struct CouponName // GAMEMSG_REQUEST_COUPONADD
{
    TextField<24> name;
};
