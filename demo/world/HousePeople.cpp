// What the steward and the people who work in the hero's house have to say.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Home.h"

namespace demo
{
    namespace
    {
        struct Line
        {
            int32_t code, answer, next, text; // answer 0: what he says himself
        };
        constexpr int32_t kAsksForCraft = -3, kLearns = -4, kGives = -5, kSkills = -10, kOthers = -1;
        constexpr Line kLines[] = {
            // The common answers: how he is, a rest, a present.
            { 0, 1, 52, 5203 },
            { 0, 2, 50, 5204 },
            { 0, 3, 53, 5215 },
            { 50, 0, 0, 5209 },
            { 50, 1, -2, 5210 },
            { 52, 0, 0, 5207 },
            { 52, 1, 2, 5208 },
            { 53, 0, 0, 5225 },
            { 53, 1, kGives, 5235 },
            { 53, 2, 2, 5206 },
            { 54, 0, 0, 5245 },
            { 54, 1, 2, 5208 },
            { 55, 0, 0, 5255 },
            { 55, 1, 2, 5206 },
            { 66, 0, 0, 5205 },
            { 66, 1, 2, 5206 },
            { 61, 0, 0, 5205 },
            { 61, 1, 2, 5206 },
            // He has learned nothing yet.
            { 1, 0, 0, 5265 },
            { 1, 1, kLearns, 5275 },
            { 1, 9, 0, kOthers },
            // Nothing is in the making.
            { 2, 0, 0, 5201 },
            { 2, 1, kAsksForCraft, 5285 },
            { 2, 2, kSkills, 5202 },
            { 2, 9, 0, kOthers },
            // Something is, and he knows how; he works on it; he is too tired; it is done; he does not know how.
            { 3, 0, 0, 5295 },
            { 3, 1, 4, 5305 },
            { 3, 9, 0, kOthers },
            { 4, 0, 0, 5315 },
            { 4, 1, 3, 5325 },
            { 4, 9, 0, kOthers },
            { 5, 0, 0, 5335 },
            { 5, 9, 0, kOthers },
            { 6, 0, 0, 5345 },
            { 6, 9, 0, kOthers },
            { 7, 0, 0, 5355 },
            { 7, 9, 0, kOthers },
        };

        // code, answer, rank, mood, extra, where it leads, text; 255: any. Who knows one craft only says the same.
        std::u16string TalkRows()
        {
            constexpr int32_t kFirst = 2, kLast = 7, kOneSkill = 30;
            std::u16string rows;
            for (const Line& line : kLines)
                for (const int32_t shift : { 0, kOneSkill })
                    if (!shift || (line.code >= kFirst && line.code <= kLast && line.code != 4))
                        rows += Format(
                            u"%d\t%d\t255\t255\t0\t%d\t%d\r\n", line.code + shift, line.answer, line.next, line.text);
            return rows;
        }

        bool WriteTalks()
        {
            bool good = true;
            for (const char16_t* const group : { u"Chef01", u"Chef02", u"Artisan01", u"Artisan02" })
                good &= SaveRows(Format(u"Housing\\HousingTalk_%s.ndt", group),
                    u"code\tanswer\trank\tmood\textra\tnext\ttext", TalkRows());
            return good &&
                   SaveTable(u"housing\\Steward.ndt",
                       u"// texts\r\n[HelpList]\r\n5081\r\n5082\r\n5083\r\n[GreetingList]\r\n5071\r\n5072\r\n") &&
                   SaveTable(u"housing\\Necessity_decoration.ndt",
                       u"// kinds that a house should have\r\n[Data]\r\nDesk\t5\t5091\t1\t0\t0\t0\t0\r\n");
        }
        DEMO_PART(HouseTalks, WriteTalks);

        // Mounts stand before the house and look at its door.
        bool WriteStable()
        {
            constexpr const char16_t* kPlaces =
                u"// where mounts stand\r\n[NPC]\r\nRIDE_POS01\t94\t101\r\nRIDE_POS02\t97\t101\r\n"
                u"RIDE_POS03\t104\t103\r\nRIDE_POS04\t89\t103\r\nRIDE_POS05\t85\t103\r\n";
            return SaveTable(u"housing\\HousingMapIndex.ndt",
                       Format(u"// maps with houses\r\n[INDEX]\r\nhome\t%d\tHOUSE\t92\t98\r\n"
                              u"manor\t%d\tMANSION\t92\t98\r\n",
                           kHomeMap, kManorMap)) &&
                   SaveTable(u"nmap\\home\\home_Housing.ndt", kPlaces) &&
                   SaveTable(u"nmap\\manor\\manor_Housing.ndt", kPlaces);
        }
        DEMO_PART(Stable, WriteStable);
    }
}
