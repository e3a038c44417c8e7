// The weekly tournament, its relay and the championship.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/pvp/CFGNGWCApplyDlg.h"
#include "dialogs/pvp/CFGNGWCMatchDlg.h"
#include "dialogs/pvp/CFGNGWCVsDlg.h"
#include "dialogs/pvp/CFGNGWCWinnerDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"

using namespace demo;

// Gives each tournament dialog a fixed table of control rectangles and binds it, with a window
// size and position, through DRAWN_LAYOUT. An entry names its control, and its place runs left,
// top, right, bottom in the window's own coordinates. The tables are constexpr data with no shared
// state, but a table and the size in its DRAWN_LAYOUT have to change together. The two match
// dialogs share one table.
static constexpr ControlPlace kWeekly[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 12, 34, 328, 112 }, .fontSize = 13 },
    { .name = u"listview_trophy", .place = { 16, 124, 56, 164 } },
    { .name = u"colorstatic_lgexplain", .place = { 66, 120, 328, 182 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_apply", .place = { 12, 190, 112, 214 } },
    { .name = u"button_detailview", .place = { 120, 190, 220, 214 }, .text = 8986 },
    { .name = u"button_solrental", .place = { 12, 222, 112, 246 }, .text = 3208 },
};
// The size follows from the list: the furthest right edge is 328 and the lowest bottom 246, so 340
// by 256 leaves 12 pixels at the side and 10 below. Another row of buttons needs a taller window.
DRAWN_LAYOUT(CFWeekTMApplyDlg, { { 340, 256 }, { 300, 160 } }, kWeekly);

// The first four entries repeat the rectangles of kWeekly, and button_move stands where
// button_detailview does there. To keep the two windows alike, change both lists.
static constexpr ControlPlace kRelay[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 12, 34, 328, 112 }, .fontSize = 13 },
    { .name = u"listview_trophy", .place = { 16, 124, 56, 164 } },
    { .name = u"colorstatic_lgexplain", .place = { 66, 120, 328, 182 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_move", .place = { 120, 190, 220, 214 }, .text = 8987 },
};
DRAWN_LAYOUT(CFWeekTMItsRelayDlg, { { 340, 224 }, { 300, 160 } }, kRelay);

// Without a trophy the lower text starts at 12 instead of 66. The two buttons and their gap of 8
// span 66 to 274, which centres them in a width of 340.
static constexpr ControlPlace kChampionship[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 12, 34, 328, 112 }, .fontSize = 13 },
    { .name = u"colorstatic_lgexplain", .place = { 12, 120, 328, 182 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_apply", .place = { 66, 190, 166, 214 } },
    { .name = u"button_detailview", .place = { 174, 190, 274, 214 }, .text = 8986 },
};
DRAWN_LAYOUT(CFGNGWCApplyDlg, { { 340, 224 }, { 300, 160 } }, kChampionship);

// Both list boxes run from 34 to 420 in the same font size, so they stand side by side as two
// columns, 4 pixels apart.
static constexpr ControlPlace kMatches[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold },
    { .name = u"listbox_fight", .place = { 12, 34, 372, 420 }, .fontSize = 12 },
    { .name = u"listbox_village", .place = { 376, 34, 496, 420 }, .fontSize = 12 },
    { .name = u"button_prev", .place = { 12, 428, 42, 450 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 44, 428, 104, 450 } },
    { .name = u"button_next", .place = { 106, 428, 136, 450 }, .text = 9804 },
    { .name = u"button_renew", .place = { 196, 428, 292, 452 }, .text = 9817 },
    { .name = u"button_move", .place = { 298, 428, 394, 452 }, .text = 8987 },
    { .name = u"button_observe", .place = { 400, 428, 496, 452 }, .text = 8947 },
};
DRAWN_LAYOUT(CFWeekTMMatchDlg, { { 508, 462 }, { 200, 120 } }, kMatches);
// A rectangle changed in kMatches moves in both dialogs, and the two sizes must stay equal for it
// to fit.
DRAWN_LAYOUT(CFGNGWCMatchDlg, { { 508, 462 }, { 200, 120 } }, kMatches);

// The halves mirror each other about x 200, the middle of the 400 wide window: 10 to 190 on the
// left, 210 to 390 on the right.
static constexpr ControlPlace kVersus[] = {
    { .name = u"statictext_rank1", .place = { 10, 18, 190, 42 } },
    { .name = u"statictext_rank2", .place = { 210, 18, 390, 42 } },
    { .name = u"statictext_name1", .place = { 10, 48, 190, 78 }, .color = kGold, .fontSize = 18 },
    { .name = u"statictext_name2", .place = { 210, 48, 390, 78 }, .color = kGold, .fontSize = 18 },
};
// For a moment over the form and the notice.
DRAWN_LAYOUT(
    CFGNGWCVsDlg, { { 400, 96 }, { 312, 100 }, &kFieldArt, DLG_OPTION_LASTDRAW | DLG_OPTION_TOPDRAW }, kVersus);

static constexpr ControlPlace kChampion[] = {
    { .name = u"colorstatic_winner", .place = { 14, 40, 386, 76 }, .art = &kNoArt, .color = kGold, .fontSize = 18 },
};
// The versus window has the same left edge and spans 100 to 196, so it reaches 24 pixels into this
// one, which starts at 172.
DRAWN_LAYOUT(CFGNGWCWinnerDlg, { { 400, 96 }, { 312, 172 } }, kChampion);

// The text starts at 68, clear of the 40 pixel icon that ends at 56, and it keeps that place when
// there is no icon to show.
static constexpr ControlPlace kGoodNews[] = {
    { .name = u"statictext_title", .place = { 12, 4, 360, 24 }, .color = kGold },
    { .name = u"listview_item", .place = { 16, 40, 56, 80 }, .art = &kNoArt }, // money has none
    { .name = u"statictext_explain", .place = { 68, 36, 388, 88 }, .art = &kNoArt },
    { .name = u"button_chat", .place = { 12, 96, 112, 120 }, .text = 9900 },
    { .name = u"button_prev", .place = { 282, 96, 312, 120 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 314, 96, 356, 120 } },
    { .name = u"button_next", .place = { 358, 96, 388, 120 }, .text = 9804 },
};
DRAWN_LAYOUT(CFCelebrateMsgDlg, { { 400, 130 }, { 604, 100 } }, kGoodNews);
