// Towers, invasions, and what a place gives today.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"

using namespace demo;

// Sets out five event windows: a list of towers, the invasion page, a banner, a message log and a
// small sheet of text. Each table pairs a control's name with a rectangle, written left, top,
// right, bottom and measured inside the window, plus whatever colour, font size, text number, row
// height or art it needs. The DRAWN_LAYOUT line after a table ties it to one dialog class and
// gives the window's size. It is constant data with no order of calls, so a table and the size
// below it have to be kept in agreement by hand.
static constexpr ControlPlace kTowers[] = {
    { .name = u"statictext_title", .place = { 40, 4, 360, 26 }, .color = kGold, .fontSize = 16, .text = 6606 },
    { .name = u"listbox_towerlist", .place = { 14, 36, 386, 206 }, .fontSize = 15, .rowHeight = 43 },
    { .name = u"statictext_explanation", .place = { 18, 216, 382, 300 } },
    { .name = u"button_move", .place = { 130, 308, 270, 334 }, .text = 28938 },
};
DRAWN_LAYOUT(CFTowerDlg, { { 400, 346 } }, kTowers);

// Five whole rows fit the list: it is 130 high, five rows of 24 take 120, and 10 are left over.
// The two headers meet at x 255, so that edge has to move in both entries at once.
static constexpr ControlPlace kInvasions[] = {
    { .name = u"statictext_title", .place = { 40, 4, 490, 26 }, .color = kGold, .fontSize = 16, .text = 29008 },
    { .name = u"statictext_explain", .place = { 18, 34, 512, 56 }, .fontSize = 15 },
    { .name = u"statictext_listHeader1", .place = { 40, 62, 255, 82 }, .color = kGold, .text = 29018 },
    { .name = u"statictext_listHeader2", .place = { 255, 62, 470, 82 }, .color = kGold, .text = 29028 },
    { .name = u"listbox_defenceList", .place = { 40, 84, 490, 214 }, .fontSize = 15, .rowHeight = 24 },
    { .name = u"button_move", .place = { 190, 222, 340, 250 }, .text = 29038 },
    { .name = u"button_help", .place = { 470, 222, 510, 250 }, .text = 9541 },
    { .name = u"imagestatic_theme", .place = { 15, 260, 515, 435 }, .art = &kNoArt }, // what is called out lies over it
};
DRAWN_LAYOUT(CFHistoryInvasionEventMainDlg, { { 530, 448 } }, kInvasions);

static constexpr ControlPlace kBanner[] = {
    { .name = u"colorstatic_msg", .place = { 0, 62, 800, 98 }, .art = &kShadeArt, .color = kGold, .fontSize = 24 },
};
// In the middle of its height: below the menu and the quests.
DRAWN_LAYOUT(CFHistoryInvasionEventMsgDlg, { { 1024, 200 }, {}, &kNoArt, DLG_OPTION_MSG_OFF }, kBanner);

// Title strip and message back meet at y 26; a taller title means moving that edge in both. The
// text keeps 8 free at the sides and 4 above and below, inside its back.
static constexpr ControlPlace kLog[] = {
    { .name = u"imagestatic_titleBack", .place = { 0, 0, 280, 26 }, .art = &kPanelArt },
    { .name = u"imagestatic_msgBack", .place = { 0, 26, 280, 116 }, .art = &kShadeArt },
    { .name = u"statictext_title", .place = { 10, 3, 240, 23 }, .color = kGold, .text = 29048 },
    { .name = u"button_min", .place = { 250, 3, 274, 23 }, .text = 9542 },
    { .name = u"colorstatic_msg", .place = { 8, 30, 272, 112 } },
};
// Higher than what it shows: below it stand the hints for newcomers.
DRAWN_LAYOUT(CFHistoryInvasionEventMsgLogDlg, { { 280, 190 }, { 60, 410 }, &kNoArt }, kLog);

static constexpr ControlPlace kGifts[] = { { .name = u"colorstatic_BufList", .place = { 12, 8, 248, 62 } } };
DRAWN_LAYOUT(FMapBuffEventDlg, { { 260, 70 }, {}, &kSheetArt }, kGifts); // its button says what it is
