/*
 * Writes small tables of texts, one village and three maps, loads the managers from them and asks
 * the client to put positions into words. On the village's own map and on land without a village
 * nearby, the text is a name with coordinates. On the map where the village lies, it is the
 * village's name with an arrow. The texts must be loaded first, and the village manager before the
 * map manager, which is given a pointer to it.
 */
#include "core/Utf.h"
#include "demo/TableText.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "platform/TextCoding.h"
#include "tests/TestClient.h"
#include "tests/game/world/MapRow.h"

#include <gtest/gtest.h>

namespace
{
    enum Maps : int32_t
    {
        kLand = 1,
        kAshgrove = 2,
        kFarLand = 3,
    };

    struct PlacesClient : TestClient
    {
        PlacesClient()
        {
            const std::u16string language = GetTextLanguage();
            folder.Install(Format(u"LANG/%s/TextMgr/TextMgr_Map_%s.ntx", language, language),
                platform::EncodeText(u"1\tThe land\r\n2\tAshgrove\r\n3\tFar land\r\n", platform::TextEncoding::Utf16));
            LoadTextTables();
            // Village 7 is named by text 2, and the second map's row refers to village 7; that is
            // how Ashgrove gets its name.
            demo::SaveRows(u"Village/VillageInfo.ndt", u"village\tremark\tname\tnation\tused\ta\tb\tc\td\te",
                u"7\t-\t2\tKOREA\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n");
            folder.InstallWide(u"NMap\\MapInfo.ndt",
                u"//\r\n<data>\r\nheadings\r\n" + MapRow(u"1\t1\tx\tNULL\t0\tNowhere\t0\t0\t0\t1") +
                    MapRow(u"2\t2\tx\tNULL\t7\tNowhere\t0\t0\t0\t1") +
                    MapRow(u"3\t3\tx\tNULL\t0\tNowhere\t0\t0\t0\t1") + u"<end>\r\n");
            pclVillageManager = MakeOwned<cltVillageManager>();
            pclVillageManager->LoadVillage();
            pclMapPosInfo = MakeOwned<cltMapPosInfoManager>();
            pclMapManager = MakeOwned<cltMapManager>(pclVillageManager.get());
            pclMapManager->Init();
            pclVillageManager->SetVillagePosition(7, kLand, kAshgrove, 100, 100);
        }
    };
}

TEST(Places, AreToldByTheVillageThatIsNear)
{
    PlacesClient client;
    // The arrow shows where the player is as seen from the village at 100, 100. At 150, 90 he is
    // 50 to the east and 10 to the north, which counts as east; at 150, 50 both are 50 and the
    // arrow is slanted.
    const struct
    {
        int32_t map, x, y;
        std::u16string_view text;
    } cases[] = {
        { kLand, 150, 90, u"Ashgrove →" },
        { kLand, 150, 50, u"Ashgrove ↗" }, // rows are counted from the north
        { kLand, 95, 200, u"Ashgrove ↓" },
        { kLand, 0, 0, u"Ashgrove" }, // nobody has said where
        { kAshgrove, 30, 40, u"Ashgrove (30, 40)" },
        { kFarLand, 30, 40, u"Far land (30, 40)" },
        { cltMapManager::kMaps, 30, 40, u"" },
    };
    for (const auto& c : cases)
    {
        // Cleared for each case, so that no text of the case before can pass for an answer.
        char16_t text[128] = {};
        client.GetMapPositionText(c.map, c.x, c.y, text);
        EXPECT_EQ(ToUtf8(text), ToUtf8(c.text));
    }
}
