// What waits in the item mall.
#include "demo/texts/DemoText.h"

// 384 takes an item and a count, as in "Take Apple x 3 into your bag?", and 662 answers a count
// that is too high.
DEMO_TEXTS(Parcels, { 8, 12885, u"This waits for you:" }, { 8, 12886, u"Take it" },
    { 8, 12893, u"What stands on your coupon?" }, { 8, 12894, u"Send it" }, { 8, 1101, u"Take it" },
    { 8, 12887, u"The connoisseur" }, { 8, 12888, u"Exchange" }, { 7, 662, u"There are not so many." },
    { 21, 384, u"Take #item# x #num# into your bag?" });
