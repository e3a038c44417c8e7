// What the steward and the people who work in the hero's house have to say.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        bool WriteTalks()
        {
            // code, answer, rank, mood, extra, where it leads, text; 255: any
            constexpr std::u16string_view kCommon = u"0\t1\t255\t255\t0\t52\t5203\r\n0\t2\t255\t255\t0\t50\t5204\r\n"
                                                    u"50\t0\t255\t255\t0\t0\t5209\r\n50\t1\t255\t255\t0\t-2\t5210\r\n"
                                                    u"52\t0\t255\t255\t0\t0\t5207\r\n52\t1\t255\t255\t0\t2\t5208\r\n"
                                                    u"66\t0\t255\t255\t0\t0\t5205\r\n66\t1\t255\t255\t0\t2\t5206\r\n"
                                                    u"2\t1\t255\t255\t0\t-10\t5202\r\n2\t9\t255\t255\t0\t0\t-1\r\n";
            bool good = true;
            for (const auto& [group, greeting] :
                { std::pair(u"Chef01", 5211), { u"Chef02", 5211 }, { u"Artisan01", 5201 }, { u"Artisan02", 5201 } })
                good &= SaveRows(Format(u"Housing\\HousingTalk_%s.ndt", group),
                    u"code\tanswer\trank\tmood\textra\tnext\ttext",
                    Format(u"2\t0\t255\t255\t0\t0\t%d\r\n%s", greeting, kCommon));
            return good &&
                   SaveTable(u"housing\\Steward.ndt",
                       u"// texts\r\n[HelpList]\r\n5081\r\n5082\r\n5083\r\n[GreetingList]\r\n5071\r\n5072\r\n") &&
                   SaveTable(u"housing\\Necessity_decoration.ndt",
                       u"// kinds that a house should have\r\n[Data]\r\nDesk\t5\t5091\t1\t0\t0\t0\t0\r\n");
        }
        DEMO_PART(HouseTalks, WriteTalks);
    }
}
