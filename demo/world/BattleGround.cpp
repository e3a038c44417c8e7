// The battleground lies in the village itself: two flags, two goals, and things that help for a while.
#include "core/Geometry.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Planter.h"

namespace demo
{
    namespace
    {
        struct FieldThing
        {
            int32_t id;
            const char16_t *name, *use, *kind;
            int32_t doodad, team;
            int32_t seconds; // until it is there again
            int32_t text;
            Point tile;
        };
        constexpr int32_t kPost = int32_t(kFirstThing) + kSignpost, kStone = int32_t(kFirstThing) + kStandingStone,
                          kLight = int32_t(kFirstThing) + kTorch;
        constexpr FieldThing kThings[] = { { 1, u"Red flag", u"ACQUIRE", u"FLAG", kPost, 0, 0, 3140, { 252, 258 } },
            { 2, u"Blue flag", u"ACQUIRE", u"FLAG", kPost, 1, 0, 3140, { 262, 266 } },
            { 3, u"Red goal", u"ZONE", u"FLAG_GOAL", kStone, 0, 0, 3144, { 250, 260 } },
            { 4, u"Blue goal", u"ZONE", u"FLAG_GOAL", kStone, 1, 0, 3144, { 264, 268 } },
            { 5, u"Wind", u"ZONE", u"SPEEDUP", kLight, -1, 20, 3154, { 256, 266 } } };

        bool WriteBattleGround()
        {
            std::u16string kinds, places;
            for (const FieldThing& thing : kThings)
            {
                kinds += Format(u"%d\t%s\t%s\t%s\t%d\t%d\t%d\t2\t20\t10\t%d\tNULL\t0\r\n", thing.id, thing.name,
                    thing.use, thing.kind, thing.doodad, thing.team, thing.seconds, thing.text);
                places += Format(u"%d\t%d\t%d\r\n", thing.id, thing.tile.x, thing.tile.y);
            }
            return SaveRows(u"NBattleGround\\BG_Object_Info.ndt",
                       u"id\tname\tuse\tkind\tmodel\tteam\trespawn\tacquire\tvalue\ttime\ttext\tnif\tx", kinds) &&
                   SaveRows(u"NBattleGround\\MapData\\Sample1.ndt", u"id\tx\ty", places) &&
                   SaveRows(u"LANG\\eng\\BattleGround\\BattleGroundSetting.ndt", u"map\tx\ty\twarp\tlevel",
                       u"1\t258\t262\tFALSE\t20\r\n");
        }
        DEMO_PART(BattleGround, WriteBattleGround);
    }
}
