// The training hall: its shop, the missions, a round's result, the run's, and the ranks.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/dungeon/TrainingBoards.h"
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"
#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/event/cltMaxLevIndun_BestRankChangeDlg.h"
#include "platform/File.h"

using namespace demo;

// Places the controls of the training hall's windows and paints the picture for the missions'
// button. DrawMissionsButton puts eight looks side by side into one image and saves it under the
// name in kMissionsArt; kMissions then shows a part of that image, so the painted grid and that
// part must agree. The other tables are fixed data, which DRAWN_LAYOUT joins to a dialog class and
// a window size. In the shop, a name with %d stands for a column of like controls that repeat by a
// step.
static constexpr Size kCell = { 44, 44 };

// Ware i starts at 132 + 56 * i. Six fit: the sixth panel runs from 412 to 465, above the buttons
// at 476, while a seventh would end at 521, below the window's 512.
static constexpr int32_t kWare = 56, kFirstWare = 132;
static constexpr ControlPlace OfWare(std::u16string_view name, Rect place, const Art* art = nullptr, int32_t size = 13)
{
    // The given top counts from the ware's own upper edge, so 27 becomes 159 in the first ware and
    // 215 in the second.
    return { .name = name,
        .place = { place.left, kFirstWare + place.top, place.right, kFirstWare + place.bottom },
        .step = { 0, kWare },
        .art = art,
        .fontSize = size };
}

// editbox_itemprice%d and statictext_needitem%d have the same rectangle, 27 to 47 in the ware, so
// words in both at once would lie on top of each other.
static constexpr ControlPlace kShop[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 71003 },
    { .name = u"editbox_npcinfo", .place = { 14, 36, 366, 76 }, .art = &kNoArt },
    { .name = u"editbox_fee", .place = { 14, 82, 366, 102 }, .art = &kNoArt, .color = kGrey, .fontSize = 13 },
    { .name = u"statictext_itemname", .place = { 70, 108, 200, 126 }, .color = kGold, .fontSize = 12, .text = 4 },
    { .name = u"statictext_itemprice", .place = { 220, 108, 360, 126 }, .color = kGold, .fontSize = 12, .text = 9802 },
    OfWare(u"imagestatic_iteminfo%d", { 14, 0, 366, kWare - 3 }, &kPanelArt),
    { .name = u"listview_iteminfo%d",
        .place = { 20, kFirstWare + 4, 64, kFirstWare + 48 },
        .step = { 0, kWare },
        .art = &kNoArt,
        .cell = kCell },
    Shown(OfWare(u"editbox_itemname%d", { 70, 6, 360, 26 }, nullptr, 15)),
    Shown(OfWare(u"editbox_itemprice%d", { 70, 27, 360, 47 })),
    OfWare(u"statictext_needitem%d", { 70, 27, 360, 47 }),
    { .name = u"button_prevpage", .place = { 14, 476, 44, 500 }, .text = 9803 },
    { .name = u"statictext_pageinfo", .place = { 46, 476, 92, 500 } },
    { .name = u"button_nextpage", .place = { 94, 476, 124, 500 }, .text = 9804 },
    { .name = u"statictext_buynum", .place = { 140, 476, 200, 500 }, .text = 9805 },
    { .name = u"editbox_buynum", .place = { 204, 476, 254, 500 } },
    { .name = u"button_buy", .place = { 264, 476, 366, 500 }, .text = 135 },
};
DRAWN_LAYOUT(CFMaxlevIndunShop, { { 380, 512 } }, kShop);

// The missions' button, unfolded and folded, with four looks each. It is shown wider than it is drawn.
static constexpr Art kMissionsArt{ u"DUI/Demo/TrainingMissions.tga", 408, 51, false };

static bool DrawMissionsButton()
{
    // Two states of four looks, 51 wide, make 2 * 4 * 51 = 408, the width in kMissionsArt; a
    // change here has to be made there and in the part used by kMissions.
    constexpr int32_t kSide = 51, kLooks = 4, kPointedAt = 2;
    platform::Image picture(kMissionsArt.width, kMissionsArt.height);
    for (int32_t i = 0; i < 2 * kLooks; i++)
    {
        const int32_t left = i * kSide;
        // The remainder starts again in the second half, so looks 2 and 6 are the lit ones.
        const bool isLit = i % kLooks == kPointedAt;
        // The brass square comes first, because the next box covers all but its rim; in the other
        // order the face would be lost.
        DrawBox(picture, { left, 0, left + kSide, kSide }, { 0, kBrass, kBrass });
        // The rim is 1 at the sides and 2 above and below. On the button a look goes from 51 to
        // 124 in width and from 51 to 28 in height, so the rim comes out at about 2.4 and 1.1.
        DrawBox(picture, { left + 1, 2, left + kSide - 1, kSide - 2 },
            { 0, isLit ? 0xFF5A6C94 : 0xFF3C4860, isLit ? 0xFF3C4A6C : kSteel });
        // The arrow is 5 wide and 14 high here and comes out near 12 by 8 on the button, at its
        // right end. Looks 0 to 3 point up and 4 to 7 down.
        DrawArrow(picture, { left + 42, 19, left + 47, 33 }, i < kLooks ? Direction::Up : Direction::Down, kGold);
    }
    // If the folder cannot be made, the picture is not saved and the result is false. The folder
    // is spelled out apart from the path in kMissionsArt, so both must be changed together.
    return platform::MakeFolders(u"DUI\\Demo") && SaveTga(kMissionsArt.file, picture);
}
DEMO_PART(MissionsButton, DrawMissionsButton);

// The part 204 by 51 is the first half of the picture, the four unfolded looks; the folded ones
// start at 204.
static constexpr ControlPlace kMissions[] = {
    { .name = u"imagestatic_bgbar1", .place = { 48, 30, 300, 34 }, .art = &kPanelArt },
    { .name = u"imagestatic_bgbar2", .place = { 48, 60, 300, 64 }, .art = &kPanelArt },
    { .name = u"imagestatic_missionbg", .place = { 48, 36, 300, 60 }, .art = &kShadeArt },
    { .name = u"statictext_mission", .place = { 56, 39, 296, 59 }, .fontSize = 13 },
    { .name = u"button_mission",
        .place = { 48, 0, 172, 28 },
        .art = &kMissionsArt,
        .color = kGold,
        .part = { 0, 0, 204, 51 } },
    { .name = u"button_giveup", .place = { 176, 0, 300, 28 }, .text = 1534 },
};
// The controls end at 64, but the window is 580 high and has no art, so the rest of it shows no
// background.
DRAWN_LAYOUT(CFMaxLevelIndunMissionLineDlg, { { 300, 580 }, { 0, 95 }, &kNoArt }, kMissions);

static constexpr ControlPlace kRound[] = {
    // it opens where the news of the prize appears, which covers its first line
    { .name = u"colorstatic_StageOver", .place = { 20, 30, 330, 52 }, .art = &kNoArt, .color = kGold, .fontSize = 16 },
    { .name = u"statictext_stagepoint", .place = { 20, 58, 330, 128 }, .format = 0 },
    { .name = u"colorstatic_Point", .place = { 20, 132, 330, 154 }, .art = &kNoArt, .color = kGold, .fontSize = 17 },
    { .name = u"colorstatic_GetItem", .place = { 20, 164, 80, 184 }, .art = &kNoArt, .color = kGrey, .text = 71063 },
    { .name = u"listview_RewardItem", .place = { 20, 186, 64, 230 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_GetRewardItem", .place = { 76, 198, 330, 218 }, .art = &kNoArt },
    { .name = u"button_Ok", .place = { 120, 244, 230, 268 }, .text = 22 },
};
// 337 + 350 / 2 = 512, and the windows for the run and the ranks give 512 in the same way. A new
// width therefore needs a new left offset to keep their common middle.
DRAWN_LAYOUT(cltMaxLevIndunDlg, { { 350, 280 }, { 337, 170 } }, kRound);

static constexpr ControlPlace kRun[] = {
    { .name = u"colorstatic_Title", .place = { 12, 5, 320, 25 }, .art = &kNoArt, .color = kGold, .text = 71003 },
    { .name = u"statictext_NewRank", .place = { 20, 38, 550, 66 }, .color = kGold, .fontSize = 20 },
    { .name = u"colorstatic_ClearStage", .place = { 20, 74, 280, 94 }, .art = &kNoArt },
    { .name = u"colorstatic_GetPoint", .place = { 290, 74, 550, 94 }, .art = &kNoArt },
    { .name = u"colorstatic_MyBestRanking", .place = { 20, 98, 280, 118 }, .art = &kNoArt },
    { .name = u"colorstatic_MyBestRank", .place = { 290, 98, 550, 118 }, .art = &kNoArt },
    { .name = u"listbox_list", .place = { 16, 128, 554, 378 } },
    { .name = u"button_OK", .place = { 230, 388, 340, 412 }, .text = 22 },
};
DRAWN_LAYOUT(cltMaxLevIndun_MyRankingDlg, { { 570, 424 }, { 227, 130 } }, kRun);

// The list is 250 high, as in kRun, but starts at 104 instead of 128, since three facts share one
// line here where kRun needs two lines for four.
static constexpr ControlPlace kRanks[] = {
    { .name = u"colorstatic_Title", .place = { 12, 5, 320, 25 }, .art = &kNoArt, .color = kGold, .text = 71003 },
    { .name = u"statictext_NewRank", .place = { 20, 38, 570, 66 }, .color = kGold, .fontSize = 20 },
    { .name = u"colorstatic_ClearStage", .place = { 20, 74, 200, 94 }, .art = &kNoArt },
    { .name = u"colorstatic_MyBestRank", .place = { 206, 74, 420, 94 }, .art = &kNoArt },
    { .name = u"colorstatic_MyBestRanking", .place = { 426, 74, 570, 94 }, .art = &kNoArt },
    { .name = u"listbox_list", .place = { 16, 104, 574, 354 } },
    { .name = u"button_Pre", .place = { 16, 364, 46, 388 }, .text = 9803 },
    { .name = u"colorstatic_Page", .place = { 50, 366, 110, 386 }, .art = &kNoArt },
    { .name = u"button_Next", .place = { 114, 364, 144, 388 }, .text = 9804 },
    { .name = u"button_OK", .place = { 464, 364, 574, 388 }, .text = 22 },
};
DRAWN_LAYOUT(cltMaxLevIndun_RankingDlg, { { 590, 400 }, { 217, 130 } }, kRanks);

static constexpr ControlPlace kChampion[] = {
    { .name = u"statictext_title", .place = { 12, 5, 280, 25 }, .color = kGold, .text = 71013 },
    { .name = u"colorstatic_main2", .place = { 16, 38, 284, 58 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"statictext_main3", .place = { 16, 62, 284, 82 }, .color = kGold },
    { .name = u"button_ok", .place = { 100, 90, 200, 112 }, .text = 22 },
};
// The button from 100 to 200 is centred in the width of 300 and ends at 112, 10 above the lower
// edge.
DRAWN_LAYOUT(cltMaxLevIndun_BestRankChangeDlg, { { 300, 122 } }, kChampion);
