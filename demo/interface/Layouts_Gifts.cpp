// Gifts for those who stay or come back, the challenge of three draws, and what the event's smith offers.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFEventAlarmCongratulationDlg.h"
#include "dialogs/event/CFEventAlarmDlg.h"
#include "dialogs/event/CFEverdayGiveResultDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFReturnUserSelectDlg.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/event/CFTimeGiftListDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"

using namespace demo;

// Lays out the event windows: gifts, the three draws, the smith's work and the seamstress' work.
// Small constexpr helpers build the rows that recur, so titles, buttons and 44-pixel icons stay
// alike from window to window, and the tables are then bound to a dialog class or a number. Rows
// whose names end in %d describe a series: step moves from one control to the next, and perRow
// with rowStep breaks the series into lines. The gauge picture below is 60 by 10, and both bars
// that use it take a 60 by 5 part.
static constexpr Art kGaugeArt{ u"DUI/Demo/Gauge.tga", 60, 10, false };

// For a control that gets a name and kNoArt but no rectangle, so the table still has an entry for
// it. The name is kept as a view, which is fine for the string literals passed here; a temporary
// string would not live long enough.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }
// Fixes the rectangle at 248 by 20, so it suits windows at least 260 wide. Wider or narrower
// titles are written out in full in their tables.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text)
{
    return { .name = name, .place = { 12, 5, 260, 25 }, .color = kGold, .text = text };
}
// Sets only the smaller font, the place and the text. Rows that need other art, such as the tabs
// and the close cross, or a step are written out instead. Some callers pass 0 where the others
// pass a text number.
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}
// Takes only the top left corner and adds 44 both ways: { 20, 44 } becomes { 20, 44, 64, 88 }. The
// step is left out for a single icon and given for a series.
static constexpr ControlPlace Icon(std::u16string_view name, Point at, Point step = {})
{
    return { .name = name, .place = { at.x, at.y, at.x + 44, at.y + 44 }, .step = step, .art = &kPlaceArt };
}

// --- For those who stay ----------------------------------------------------------------------------------------------

DRAWN_LAYOUT(CFEventAlarmDlg, { { 212, 27 }, {}, &kNoArt }, {});

// The two buttons run from 60 to 160 and from 180 to 280, a pair centred on 170, the middle of the
// 340-wide window. Change the width and they must move with it.
static constexpr ControlPlace kEarned[] = {
    { .name = u"colorstatic_title", .place = { 14, 5, 300, 25 }, .color = kGold, .text = 70937 },
    Icon(u"listview_item", { 20, 44 }),
    { .name = u"colorstatic_note", .place = { 78, 44, 324, 92 } },
    Button(u"button_ok", { 60, 104, 160, 128 }, 0),
    Button(u"button_cancel", { 180, 104, 280, 128 }, 70947),
};
DRAWN_LAYOUT(CFEventAlarmCongratulationDlg, { 340, 140 }, kEarned);

static constexpr ControlPlace kWinners[] = {
    Title(u"statictext_title", 0),
    Icon(u"listview_item", { 16, 36 }),
    { .name = u"colorstatic_item", .place = { 72, 40, 270, 80 }, .fontSize = 13 },
    { .name = u"listbox_userlist", .place = { 14, 90, 270, 320 }, .fontSize = 13 },
};
// 370 is (1024 - 284) / 2, so the window stands in the middle across the screen. The list ends at
// 270, leaving the same 14 on both sides.
DRAWN_LAYOUT(CFTimeGiftListDlg, { { 284, 332 }, { 370, 170 } }, kWinners);

static constexpr ControlPlace kToday[] = {
    { .name = u"statictext_title", .place = { 14, 5, 300, 25 }, .color = kGold, .text = 32007 },
    Icon(u"listview_result", { 20, 44 }),
    { .name = u"colorstatic_explain", .place = { 78, 36, 324, 100 }, .fontSize = 13 },
    Button(u"button_close", { 120, 108, 220, 132 }, 22),
};
DRAWN_LAYOUT(CFEverdayGiveResultDlg, { 340, 144 }, kToday);

static constexpr ControlPlace kBirthday[] = {
    { .name = u"statictext_title", .place = { 14, 5, 200, 25 }, .color = kGold, .text = 70957 },
    { .name = u"name_explain", .place = { 12, 38, 210, 58 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_explain", .place = { 12, 64, 210, 120 }, .fontSize = 13 },
};
DRAWN_LAYOUT_OF(529, { 220, 130 }, kBirthday);

static constexpr ControlPlace kReturned[] = {
    { .name = u"statictext_title", .place = { 14, 5, 300, 25 }, .color = kGold, .text = 70967 },
    { .name = u"statictext_explain1", .place = { 20, 38, 340, 74 }, .text = 70977 },
    { .name = u"statictext_explain2", .place = { 20, 78, 340, 98 }, .color = kGold, .text = 70987 },
    Button(u"button_ok", { 70, 108, 170, 132 }, 22),
    Button(u"button_no", { 190, 108, 290, 132 }, 24),
};
DRAWN_LAYOUT(CFReturnUserSelectDlg, { 360, 144 }, kReturned);

// The step is negative, so the digits run from right to left: the first stands at 62, the next at
// 40, the third at 18. A fourth would start at -4, outside the window. Digits are 30 wide but only
// 22 apart, so neighbours overlap by 8.
static constexpr ControlPlace kTraining[] = {
    { .name = u"imagestatic_bar", .place = { 0, 0, 128, 58 }, .art = &kPanelArt },
    { .name = u"colorstatic_txtlevel", .place = { 10, 4, 118, 22 }, .color = kGold, .text = 70997 },
    { .name = u"imagestatic_num%d",
        .place = { 62, 17, 92, 57 },
        .step = { -22, 0 },
        .art = &kClockArt,
        .part = { 0, 0, 30, 40 } },
};
DRAWN_LAYOUT(CFTrainingLevelDlg, { { 128, 58 }, { 724, 28 }, &kNoArt }, kTraining); // beside the clock

static constexpr ControlPlace kWelcome[] = {
    { .name = u"statictext_eventscroll_title", .place = { 14, 5, 460, 25 }, .color = kGold },
    { .name = u"editbox_eventscroll_explain", .place = { 14, -18, 452, 74 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_itemslot%d",
        .place = { 34, 84, 74, 124 },
        .step = { 116, 0 },
        .art = &kNoArt,
        .perRow = 4,
        .rowStep = { 0, 76 } },
    { .name = u"statictext_event%d",
        .place = { 78, 84, 120, 102 },
        .step = { 116, 0 },
        .color = kGold,
        .fontSize = 12,
        .text = 71147,
        .perRow = 4,
        .rowStep = { 0, 76 } },
    { .name = u"statictext_itemname%d",
        .place = { 4, 128, 118, 146 },
        .step = { 116, 0 },
        .fontSize = 12,
        .perRow = 4,
        .rowStep = { 0, 76 } },
    Button(u"button_eventscroll_exit", { 190, 236, 290, 260 }, 22),
};
DRAWN_LAYOUT_OF(781, { 480, 272 }, kWelcome);

static constexpr ControlPlace kServicesEnd[] = {
    { .name = u"colorstatic_title", .place = { 14, 5, 300, 25 }, .color = kGold },
    { .name = u"colorstatic_description", .place = { 20, 36, 340, 96 }, .fontSize = 13 },
    Button(u"button_itemmall", { 20, 104, 120, 128 }, 0),
    Button(u"button_mybuff", { 130, 104, 230, 128 }, 0),
    Button(u"button_close", { 240, 104, 340, 128 }, 22),
};
// The three buttons are 100 wide with gaps of 10 and fill 20 to 340, which leaves 20 at both sides
// of the 360-wide window. A fourth would need a wider window.
DRAWN_LAYOUT_OF(782, { { 360, 140 }, { 330, 200 } }, kServicesEnd);

// button_ride and button_deco are named in kSeams too, but without a place; here they get one. The
// window is just large enough for both, with a margin of 6 around them.
static constexpr ControlPlace kTurners[] = {
    Button(u"button_ride", { 6, 6, 134, 30 }, 71157),
    Button(u"button_deco", { 6, 34, 134, 58 }, 71167),
};
DRAWN_LAYOUT_OF(1001, { { 140, 64 }, {}, &kFieldArt }, kTurners);

static constexpr ControlPlace kNewHeroes[] = {
    Button(u"button_createchar", { 14, 14, 226, 42 }, 71177),
    Button(u"button_creatediffchar", { 14, 50, 226, 78 }, 71187),
};
DRAWN_LAYOUT_OF(36, { { 240, 92 }, {}, &kFieldArt }, kNewHeroes);

// --- The challenge ---------------------------------------------------------------------------------------------------

static constexpr Point kNextDraw{ 144, 0 };
// The three back panels are written one by one, while icons, texts and buttons are series moved by
// kNextDraw. The panels' lefts, 14, 158 and 302, are 144 apart like that step, so the two must
// change together. Icon and button are centred in their panel: 60 to 104 and 32 to 132 both have
// their middle at 82, as 14 to 150 has.
static constexpr ControlPlace kChallenge[] = {
    Nowhere(u"imagestatic_backbar"),
    Nowhere(u"imagestatic_titlebar"),
    { .name = u"colorstatic_title", .place = { 14, 5, 300, 25 }, .color = kGold, .text = 71007 },
    Icon(u"listview_sourceitem", { 20, 38 }),
    { .name = u"colorstatic_itemexplain", .place = { 76, 40, 430, 82 }, .fontSize = 13, .text = 71017 },
    { .name = u"imagestatic_itemback0", .place = { 14, 94, 150, 228 }, .art = &kRimArt },
    { .name = u"imagestatic_itemback1", .place = { 158, 94, 294, 228 }, .art = &kRimArt },
    { .name = u"imagestatic_itemback2", .place = { 302, 94, 438, 228 }, .art = &kRimArt },
    Icon(u"listview_item%d", { 60, 104 }, kNextDraw),
    { .name = u"colorstatic_item%d", .place = { 22, 154, 144, 192 }, .step = kNextDraw, .fontSize = 13 },
    { .name = u"button_Item%d", .place = { 32, 198, 132, 220 }, .step = kNextDraw, .fontSize = 13, .text = 71027 },
    { .name = u"colorstatic_backbar", .place = { 20, 242, 220, 262 }, .color = kGold },
    Button(u"button_ItemGet", { 318, 238, 438, 262 }, 71037),
    { .name = u"button_exit", .place = { 426, 4, 447, 25 }, .art = &kCloseArt },
};
DRAWN_LAYOUT(CFGachaChallenge, { 452, 274 }, kChallenge);

// --- The smith's and the seamstress' ---------------------------------------------------------------------------------

static constexpr ControlPlace kSureHand[] = {
    Title(u"statictext_title", 71047),
    { .name = u"statictext_subtitle1", .place = { 16, 28, 262, 46 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_explain", .place = { 16, 48, 262, 82 }, .fontSize = 12 },
    Nowhere(u"statictext_subtitle2"),
    Icon(u"listview_targetitem", { 62, 86 }),
    Icon(u"listview_material", { 170, 86 }),
    { .name = u"statictext_text1", .place = { 40, 132, 130, 150 }, .color = kGold, .fontSize = 12, .text = 9251 },
    { .name = u"statictext_text2", .place = { 148, 132, 238, 150 }, .color = kGold, .fontSize = 12, .text = 12826 },
    { .name = kCaption, .place = { 16, 156, 262, 228 }, .art = &kRimArt },
    { .name = u"statictext_itemtext", .place = { 24, 162, 254, 224 }, .fontSize = 12 },
    { .name = u"imagestatic_parameter", .place = { 16, 234, 262, 242 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    Button(u"button_autoinsert", { 16, 248, 96, 272 }, 9254),
    Button(u"button_start", { 98, 248, 180, 272 }, 12828),
    Button(u"button_help", { 182, 248, 262, 272 }, 9255),
    { .name = u"statictext_solinven", .place = { 16, 278, 262, 410 } },
};
DRAWN_LAYOUT_OF(800, { { 278, 422 }, { 60, 0 } }, kSureHand);

// Four columns of 48 start at x 308, so the grid ends at 500, within the window's 504. Four lines
// end at 70 + 4 * 48 = 262, just above the page buttons at 266, which makes room for 16 cells.
static constexpr CellGrid kWardrobe{ { 308, 70 }, { 48, 48 }, kSlot, 4, 16 };
static constexpr ControlPlace InWardrobe(std::u16string_view name, const Art& art)
{
    return { .name = name,
        .place = kWardrobe.Place(0),
        .step = { kWardrobe.step.width, 0 },
        .art = &art,
        .perRow = kWardrobe.columns,
        .rowStep = { 0, kWardrobe.step.height } };
}
// The left part has two faces in one space: the source and result texts with their rims, and the
// running text with the gauge below it. Their rectangles overlap, so a change to one must be
// checked against the other. Icons are 98 apart and so are their captions, which keeps them
// centred: 32 to 76 and 10 to 98 share the middle 54. Wardrobe backs and lists come from the same
// helper, so a list lies exactly on its back.
static constexpr ControlPlace kSeams[] = {
    Title(u"statictext_title", 71057),
    Nowhere(u"imagestatic_title"),
    Nowhere(u"imagestatic_subtitle1"),
    Nowhere(u"statictext_subtitle1"),
    Nowhere(u"imagestatic_explain"),
    Nowhere(u"imagestatic_%s"),
    { .name = u"statictext_explain", .place = { 16, 30, 290, 66 }, .fontSize = 12, .text = 71067 },
    Icon(u"listview_sourceitem", { 32, 74 }),
    Icon(u"listview_destitem", { 130, 74 }),
    Icon(u"listview_material", { 228, 74 }),
    { .name = u"statictext_text1", .place = { 10, 122, 98, 140 }, .color = kGold, .fontSize = 12, .text = 71077 },
    { .name = u"statictext_text2", .place = { 108, 122, 196, 140 }, .color = kGold, .fontSize = 12, .text = 71087 },
    { .name = u"statictext_text3", .place = { 206, 122, 294, 140 }, .color = kGold, .fontSize = 12, .text = 71097 },
    { .name = u"imagestatic_sourceitemtext", .place = { 14, 146, 148, 246 }, .art = &kRimArt },
    { .name = u"imagestatic_destitemtext", .place = { 154, 146, 288, 246 }, .art = &kRimArt },
    { .name = u"statictext_sourceitemtext", .place = { 20, 150, 144, 242 }, .fontSize = 12 },
    { .name = u"statictext_destitemtext", .place = { 160, 150, 284, 242 }, .fontSize = 12 },
    { .name = u"imagestatic_runningtext", .place = { 14, 146, 288, 226 }, .art = &kRimArt },
    { .name = u"statictext_runningtext", .place = { 20, 150, 284, 222 }, .fontSize = 12 },
    { .name = u"imagestatic_gaugebarbg", .place = { 14, 232, 288, 244 }, .art = &kFieldArt },
    { .name = u"imagestatic_gaugebar", .place = { 16, 234, 286, 242 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    Button(u"button_start", { 14, 254, 100, 278 }, 71107),
    Button(u"button_reset", { 108, 254, 194, 278 }, 71117),
    Button(u"button_close", { 202, 254, 288, 278 }, 24),
    { .name = u"button_dress", .place = { 308, 34, 400, 56 }, .art = &kTabArt, .fontSize = 13, .text = 71127 },
    { .name = u"button_cap", .place = { 404, 34, 496, 56 }, .art = &kTabArt, .fontSize = 13, .text = 71137 },
    Nowhere(u"button_ride"),
    Nowhere(u"button_deco"),
    InWardrobe(u"imagestatic_solInvenbg%d", kPlaceArt),
    InWardrobe(u"listview_solInven%d", kNoArt),
    Button(u"button_prev", { 368, 266, 394, 288 }, 9803),
    Button(u"button_next", { 410, 266, 436, 288 }, 9804),
};
DRAWN_LAYOUT(CFSocketExtractDlg, { 504, 300 }, kSeams); // in the middle, with room for its question on the left
