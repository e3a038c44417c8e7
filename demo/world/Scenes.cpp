// What villagers say among themselves when the player has done something: lines, and what each scene waits for.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        // Scene, who speaks, where he stands, his size, his words.
        constexpr std::u16string_view kLines = u"[LITE_CUT_SCENE_SCRIPT]\r\n"
                                               u"8\tKIND_WOMAN\t30\t6\t0\t100\t8\r\n"
                                               u"8\tKIND_WOMAN2\t70\t6\t0\t100\t18\r\n"
                                               u"8\tKIND_WOMAN\t30\t6\t0\t100\t28\r\n"
                                               u"18\tKIND_WOMAN2\t50\t0\t0\t100\t38\r\n"
                                               u"18\tKIND_WOMAN\t50\t0\t0\t100\t48\r\n"
                                               u"28\tKIND_WOMAN\t50\t0\t0\t100\t58\r\n";

        // Scene, how it shows, what it waits for; the step of a quest, a map and its kind, a place and its reach, whom
        // one clicks at, an item, a kind of mercenary; how long it takes.
        constexpr std::u16string_view kScenes = u"[LITE_CUT_SCENE_TRIGGER]\r\n"
                                                u"8\t0\tQUEST_ACCEPT\t2041\t-1\t-1\t-1\t-1\t0\tNULL\t-1\tNull\t0\r\n"
                                                u"18\t1\tQUEST_END\t2041\t-1\t-1\t-1\t-1\t0\tNULL\t-1\tNull\t0\r\n"
                                                u"28\t2\tUSE_ITEM\t-1\t1\t-1\t-1\t-1\t0\tNULL\t221\tNull\t5000\r\n"
                                                u"18\t1\tNEW_SOL\t-1\t-1\t-1\t-1\t-1\t0\tNULL\t-1\tCLS_LOAMSWD\t0\r\n";

        bool WriteScenes()
        {
            return SaveTable(u"LANG\\ALL\\LiteCutSceneScript.ndt", kLines) &&
                   SaveTable(u"LANG\\ALL\\LiteCutSceneTrigger.ndt", kScenes);
        }
        DEMO_PART(Scenes, WriteScenes);
    }
}
