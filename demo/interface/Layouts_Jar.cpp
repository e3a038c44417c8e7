// The great jar: its counter, what accompanies a fight in it, and the result.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/dungeon/FJarCloseRewardDlg.h"
#include "dialogs/dungeon/FJarRefreshRankdPopupDlg.h"

using namespace demo;

// --- The counter -----------------------------------------------------------------------------------------------------

static constexpr ControlPlace kCounter[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 29408 },
    { .name = u"statictext_AreaDlgPos", .place = { 10, 60, 290, 420 }, .art = &kNoArt },
    { .name = u"statictext_RewardDlgPos", .place = { 298, 60, 690, 420 }, .art = &kNoArt },
    { .name = u"button_Mode%d", .place = { 12, 34, 148, 58 }, .step = { 140, 0 }, .art = &kTabArt },
    { .name = u"button_Reward", .place = { 300, 34, 420, 58 }, .art = &kTabArt, .text = 29418 },
    { .name = u"button_Rank", .place = { 424, 34, 544, 58 }, .art = &kTabArt, .text = 29428 },
    { .name = u"button_Enter", .place = { 380, 428, 560, 454 } },
    { .name = u"button_Close", .place = { 570, 428, 688, 454 }, .text = 29438 },
};
// AreaDlgPos and RewardDlgPos have no art and only keep room. They measure 280 by 360 and 392 by
// 360, exactly the sizes of layouts 1010 and of 1008 and 1009, so the sizes have to change
// together. The window is centred across 1024: 162 + 700 + 162.
DRAWN_LAYOUT(FJarApplyDlg, { { 700, 464 }, { 162, 120 } }, kCounter);

// The step of 72 leaves 8 between buttons of 64. Three fit, at 12, 84 and 156; a fourth would end
// at 292, beyond the panel's width of 280.
static constexpr ControlPlace kAreas[] = {
    { .name = u"button_Area%d", .place = { 12, 12, 76, 76 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"colorstatic_AreaTitle", .place = { 14, 92, 266, 114 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_AreaLevel", .place = { 14, 118, 266, 136 }, .fontSize = 13 },
    { .name = u"colorstatic_AreaGold", .place = { 14, 138, 266, 156 }, .fontSize = 13 },
    { .name = u"colorstatic_AreaExplain", .place = { 14, 164, 266, 216 }, .color = kDimText, .fontSize = 13 },
};
// DRAWN_LAYOUT_OF joins the table to a number in place of a dialog class. No position is given
// here.
DRAWN_LAYOUT_OF(1010, { { 280, 360 }, {}, &kPanelArt }, kAreas);

// One cell of 44 with its place drawn by the list itself; only the height at which it stands
// differs between the prizes.
static constexpr ControlPlace Prize(std::u16string_view name, int32_t top)
{
    return { .name = name, .place = { 16, top, 60, top + 44 }, .art = &kPlaceArt, .cell = { 44, 44 } };
}

// The monthly block is the weekly one moved down by 110: 14 becomes 124, 40 becomes 150, 44
// becomes 154. Each prize starts 4 below the top of its list, so that the icon lies within the
// first row of 48.
static constexpr ControlPlace kPrizes[] = {
    { .name = u"colorstatic_WeeklyMission", .place = { 14, 14, 378, 34 }, .color = kGold },
    { .name = u"listbox_WeeklyItemName", .place = { 14, 40, 378, 92 }, .rowHeight = 48 },
    Prize(u"listview_WeeklyItem", 44),
    { .name = u"colorstatic_MonthlyMission", .place = { 14, 124, 378, 144 }, .color = kGold },
    { .name = u"listbox_MonthlyItemName", .place = { 14, 150, 378, 202 }, .rowHeight = 48 },
    Prize(u"listview_MonthlyItem", 154),
};
DRAWN_LAYOUT_OF(1008, { { 392, 360 }, {}, &kPanelArt }, kPrizes);

// The three lists share their left and right edges, which keeps title, ranks and the player's own
// rank in line. The middle one is 270 high and shows ten full rows of 26.
static constexpr ControlPlace kRanks[] = {
    { .name = u"listbox_Title", .place = { 8, 8, 384, 30 }, .art = &kNoArt, .color = kGold, .fontSize = 13 },
    { .name = u"listbox_Rank", .place = { 8, 32, 384, 302 }, .fontSize = 13, .rowHeight = 26 },
    { .name = u"listbox_MyRank", .place = { 8, 314, 384, 346 }, .fontSize = 13, .rowHeight = 26 },
};
// The same size as 1008, since both are made for the one space at the right of the counter.
DRAWN_LAYOUT_OF(1009, { { 392, 360 }, {}, &kPanelArt }, kRanks);

// --- The fight -------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kStage[] = {
    { .name = u"colorstatic_AreaTitle", .place = { 10, 6, 210, 26 }, .color = kGold, .fontSize = 15 },
    { .name = u"colorstatic_Stage", .place = { 10, 28, 210, 46 } },
    { .name = u"colorstatic_LimitTurn", .place = { 10, 48, 210, 64 }, .color = kDimText, .fontSize = 13 },
    { .name = u"colorstatic_PerfectTurn", .place = { 10, 66, 210, 82 }, .color = kDimText, .fontSize = 13 },
    { .name = u"colorstatic_Reward", .place = { 10, 88, 210, 106 }, .color = kGold, .fontSize = 13, .text = 29448 },
    { .name = u"colorstatic_RewardExp", .place = { 10, 106, 176, 124 }, .fontSize = 13 },
    { .name = u"colorstatic_PerfectTurnExp1", .place = { 180, 106, 192, 124 }, .color = kGold, .fontSize = 13 },
    { .name = u"colorstatic_PerfectTurnExp2", .place = { 192, 106, 206, 124 }, .color = kGold, .fontSize = 13 },
    { .name = u"listview_RewardItem", .place = { 10, 128, 54, 172 }, .art = &kPlaceArt, .cell = { 44, 44 } },
    { .name = u"colorstatic_RewardItem", .place = { 60, 140, 176, 160 }, .fontSize = 13 },
    { .name = u"colorstatic_PerfectTurnReward1", .place = { 180, 140, 192, 158 }, .color = kGold, .fontSize = 13 },
    { .name = u"colorstatic_PerfectTurnReward2", .place = { 192, 140, 206, 158 }, .color = kGold, .fontSize = 13 },
};
// The texts for experience and item stop at 176 to leave room for the two narrow PerfectTurn
// fields from 180 to 206. The item's text is centred on its icon: both have their middle at y =
// 150.
DRAWN_LAYOUT_OF(1011, { { 216, 180 }, { 56, 90 }, &kSheetArt }, kStage);

static constexpr ControlPlace kTurns[] = {
    { .name = u"colorstatic_UseTurn", .place = { 12, 6, 100, 26 } },
    { .name = u"colorstatic_RemainingTurn", .place = { 108, 6, 200, 26 }, .color = kGold },
};
// Centred across 1024: 408 + 208 + 408.
DRAWN_LAYOUT_OF(1012, { { 208, 32 }, { 408, 118 }, &kSheetArt }, kTurns);

static constexpr ControlPlace kLeader[] = {
    { .name = u"colorstatic_Area", .place = { 10, 6, 350, 26 }, .color = kGold, .fontSize = 15 },
    { .name = u"colorstatic_RemainingTurn", .place = { 10, 28, 350, 48 } },
};
// A wider strip than the one for the turns, so its position differs, but it is centred across 1024
// as well: 332 + 360 + 332.
DRAWN_LAYOUT(FJarRefreshRankdPopupDlg, { { 360, 54 }, { 332, 60 }, &kSheetArt }, kLeader);

// The icons are controls of their own laid over the list, so their step must equal its rowHeight
// of 46. Five rows fit in the 234 of the list; the fifth icon starts at 108 + 4 * 46 = 292 and
// ends at 336, just above the list's lower edge at 340.
static constexpr ControlPlace kResult[] = {
    { .name = u"colorstatic_Title", .place = { 12, 4, 270, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_Result", .place = { 14, 34, 286, 104 } },
    { .name = u"listbox_RewardItem", .place = { 12, 106, 288, 340 }, .rowHeight = 46 },
    { .name = u"listview_RewardItem%d",
        .place = { 16, 108, 60, 152 },
        .step = { 0, 46 },
        .art = &kNoArt,
        .cell = { 44, 44 } },
    { .name = u"button_Close", .place = { 100, 346, 200, 370 }, .text = 29458 },
};
DRAWN_LAYOUT(FJarCloseRewardDlg, { { 300, 376 } }, kResult);
