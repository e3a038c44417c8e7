// The connoisseur and his pictures.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(Art, { 16, 75, u"Connoisseur" }, { 1, 727, u"Silvan" }, { 6, 371, u"Old picture of a valley" },
    { 6, 372, u"Old picture of a lake" },
    { 8, 1177, u"Pictures? Let me see them. Most are worthless, but now and then ..." },
    { 8, 1174, u"That is no work of art." }, { 8, 1170, u"There is nothing left to see on it." },
    { 8, 1171, u"Hm. I would have to look at it more closely." },
    { 8, 1172, u"A treasure! I give you %d gold for it." }, { 8, 1173, u"A poor copy. Into the fire with it." },
    { 8, 4500, u"Look at it" }, { 8, 4501, u"A copy, and a bad one. It goes into the fire." },
    { 8, 4502, u"Wonderful! That is worth %d gold to me." }, { 7, 1952, u"The picture has earned you %d gold." });
