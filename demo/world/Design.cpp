// What the ruler may put up in his village.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Planter.h"
#include "demo/world/Props.h"

namespace demo
{
    static bool WriteProps()
    {
        // The list must have kProps entries: more would not compile, but fewer would leave empty
        // ones, and the loop writes them too.
        constexpr struct
        {
            const char16_t* kind;
            Thing thing;
            int32_t cost;
        } props[kProps] = { { u"TREE", kOak, 400 }, { u"TREE", kBirch, 300 }, { u"TREE", kPine, 300 },
            { u"FARM", kHaystack, 150 }, { u"FARM", kWell, 900 }, { u"MARKET", kStall, 700 },
            { u"MARKET", kBench, 120 }, { u"WAREHOUSE", kCart, 350 }, { u"POLICE", kSignpost, 80 },
            { u"POLICE", kLamp, 200 } };
        std::u16string rows;
        for (int32_t number = 1; const auto& prop : props)
        {
            // Worked out before the call below, because number is raised among its arguments and
            // these have no fixed order. The third prop gets number 3 and item kFirstProp + 2.
            const int32_t item = kFirstProp + number - 1; // it is called like this
            rows += Format(u"%d\t%s\t%d\t-\t%d\t%d\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\r\n", number++, prop.kind,
                int32_t(kFirstThing + prop.thing), item, prop.cost);
        }
        return SaveRows(u"NModel\\SofumInfo.ndt", u"number\tkind\tmodel\tremark\titem\tcost\tvalues", rows);
    }
    DEMO_PART(Props, WriteProps);
}
