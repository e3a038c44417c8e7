// The diary: a page of old paper.
#include "demo/interface/BookArt.h"
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/MissionArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/quest/CFDiaryBellDlg.h"
#include "dialogs/quest/CFDiaryDungeonDlg.h"
#include "dialogs/quest/CFDiaryHistoryDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/quest/CFDiaryWorkDlg.h"

using namespace demo;

// Lays out the diary and the pages shown with it, then the mission board. The diary's pages share
// a size of 373 by 300 and take their line heights from kRow, so that lists and the things beside
// them stay level. The board is built from helpers instead: InCell repeats a control over a grid,
// while Prize and Mark put a reward and its marks on one corner. Both kinds end in registrations
// that tie a table to its dialog.
static constexpr Color kInk = 0xFF3F3526;
// The height of a line in the lists, and also the step of the buttons beside them. Ten lines end
// at 220 and the page buttons start at 262, so it can grow to 26 before they meet.
static constexpr int32_t kRow = 22;

// Tabs are 72 wide at a pitch of 74. Four fit in the width of 373, the last ending at 314; a fifth
// would reach 388.
static constexpr ControlPlace kBook[] = {
    { .name = u"statictext_title", .place = { 48, 22, 333, 48 }, .color = kInk, .fontSize = 20 },
    { .name = u"button_help", .place = { 290, 6, 346, 24 }, .fontSize = 12 },
    { .name = u"button_close", .place = { 20, 381, 108, 405 } },
    { .name = u"button_tab%d", .place = { 20, 76, 92, 100 }, .step = { 74, 0 }, .art = &kTabArt, .fontSize = 13 },
    { .name = u"imagestatic_new", .place = { 20, 22, 44, 46 }, .art = &kNoticeArt },
    { .name = u"imagestatic_event", .place = { 240, 52, 322, 72 }, .art = &kNoArt },
    { .name = u"statictext_BinggoTitle", .place = { 180, 52, 350, 72 }, .color = 0xFF8E342B, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryMainDlg, { { 373, 430 }, { 100, 100 }, &kDiaryArt }, kBook);

// The small buttons lie within the right end of the list, one to a line: the third spans 2 * 22 +
// 1 = 45 to 65. Their step must equal the list's rowHeight, or they drift away from their lines.
static constexpr ControlPlace kToday[] = {
    { .name = u"listbox_work", .place = { 20, 0, 353, 10 * kRow }, .art = &kNoArt, .color = kInk, .rowHeight = kRow },
    { .name = u"button_listC_%d", .place = { 330, 1, 351, kRow - 1 }, .step = { 0, kRow }, .text = 9398 },
    { .name = u"button_prev", .place = { 130, 262, 160, 284 }, .text = 9542 },
    { .name = u"statictext_page", .place = { 164, 262, 208, 284 }, .color = kInk },
    { .name = u"button_next", .place = { 212, 262, 242, 284 }, .text = 9543 },
    { .name = u"button_Binggo", .place = { 250, 261, 350, 285 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryWorkDlg, { { 373, 300 }, {}, &kNoArt }, kToday);
// Shares kToday with the page above, so a change to that table moves the controls of both.
DRAWN_LAYOUT(CFDiaryDungeonDlg, { { 373, 300 }, {}, &kNoArt }, kToday); // the places where one can fight

// The list has four lines, to 88; the fifth stays empty and the text begins at 110.
static constexpr ControlPlace kThisDay[] = {
    { .name = u"listbox_title", .place = { 20, 0, 353, 4 * kRow }, .art = &kNoArt, .color = kInk, .rowHeight = kRow },
    { .name = u"colorstatic_info", .place = { 24, 5 * kRow, 349, 250 }, .art = &kNoArt, .color = kInk },
};
DRAWN_LAYOUT(CFDiaryHistoryDlg, { { 373, 300 }, {}, &kNoArt }, kThisDay);

// As in kThisDay, but a title takes the line from 110 to 132 and pushes the text down by one. The
// text ends at 254, above the button at 261.
static constexpr ControlPlace kBell[] = {
    { .name = u"listbox_title", .place = { 20, 0, 353, 4 * kRow }, .art = &kNoArt, .color = kInk, .rowHeight = kRow },
    { .name = u"statictext_ball_title", .place = { 24, 5 * kRow, 349, 6 * kRow }, .color = 0xFF8E342B },
    { .name = u"colorstatic_info", .place = { 24, 6 * kRow, 349, 254 }, .art = &kNoArt, .color = kInk },
    { .name = u"button_url", .place = { 250, 261, 350, 285 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryBellDlg, { { 373, 300 }, {}, &kNoArt }, kBell);

// --- The mission board -----------------------------------------------------------------------------------------------

static constexpr int32_t kAcross = 84, kDown = 100;

// A control repeated in each cell of the board, four to a row. The default colour is read from a
// fresh ControlPlace, so cells that name none keep following the struct's own default.
static constexpr ControlPlace InCell(
    std::u16string_view name, Rect place, const Art* art = nullptr, Color color = ControlPlace().color)
{
    // With the first picture at 28, 38 the second stands at 112, 38 and the fifth, in a new row,
    // at 28, 138. Controls keep their place within the cell because they share these steps.
    return { .name = name,
        .place = place,
        .step = { kAcross, 0 },
        .art = art,
        .color = color,
        .fontSize = 12,
        .perRow = 4,
        .rowStep = { 0, kDown } };
}
// Room for a single item: a cell of 44 and its gap of 2 make the 46 of the rectangle.
static constexpr ControlPlace Prize(std::u16string_view name, Point corner)
{
    return {
        .name = name, .place = { corner.x, corner.y, corner.x + 46, corner.y + 46 }, .cell = { 44, 44 }, .cellGap = 2
    };
}
// Given the same corner as a Prize it covers just the item's cell of 44, without the gap.
static constexpr ControlPlace Mark(std::u16string_view name, Point corner, const Art* art)
{
    return { .name = name, .place = { corner.x, corner.y, corner.x + 44, corner.y + 44 }, .art = art };
}
// The first four stand to the right of the rows, 100 apart like kDown; the fifth is in the corner;
// the next four are under the columns, 84 apart like kAcross; the last stands apart. The order
// matters, since the index is also the number in the control's name.
static constexpr Point kPrizes[] = { { 364, 52 }, { 364, 152 }, { 364, 252 }, { 364, 352 }, { 364, 448 }, { 34, 448 },
    { 118, 448 }, { 202, 448 }, { 286, 448 }, { 418, 448 } };

// Makes three rows of the table for one prize, sharing a corner. The number is turned into text
// and joined to the names, so it must be a bare digit from 0 to 9; an index past kPrizes would not
// compile. The comma after the last row is left to the caller.
#define PRIZE(n)                                                                                                       \
    Prize(u"listview_RewardItem_" #n, kPrizes[n]), Mark(u"imagestatic_GetItem" #n, kPrizes[n], &kOpenDayArt),          \
        Mark(u"imagestatic_GetRewardCheck" #n, kPrizes[n], &kDoneArt)

// Lines through rows and columns use the same pitches as the cells: the first upright line is
// centred on 56, the middle of the first picture. Four rows of pictures end at 394, within the
// diagonals' 400.
static constexpr ControlPlace kBoard[] = {
    { .name = u"statictext_BinggoTitle", .place = { 40, 4, 440, 24 }, .color = kGold },
    { .name = u"button_exit", .place = { 0, 0, 1, 1 }, .art = &kNoArt }, // the window has its cross
    { .name = u"button_MissionReset", .place = { 418, 52, 510, 76 }, .fontSize = 13 },
    InCell(u"button_MissionIMG_%d", { 28, 38, 84, 94 }, &kMissionsArt),
    InCell(u"statictext_Count_%d", { 30, 96, 82, 110 }, &kDavPlateArt, 0xFF8E342B), // black: it changes
    InCell(u"button_Reset_%d", { 26, 112, 86, 130 }),
    InCell(u"imagestatic_MissionClear_%d", { 34, 44, 78, 88 }, &kDoneArt),
    { .name = u"imagestatic_MissionClear_Width%d",
        .place = { 24, 64, 348, 70 },
        .step = { 0, kDown },
        .art = &kRowArt },
    { .name = u"imagestatic_Mission_Height_%d",
        .place = { 53, 38, 59, 420 },
        .step = { kAcross, 0 },
        .art = &kColumnArt },
    { .name = u"imagestatic_MissionClearCross01", .place = { 24, 38, 348, 400 }, .art = &kRisingArt },
    { .name = u"imagestatic_MissionClearCross02", .place = { 24, 38, 348, 400 }, .art = &kFallingArt },
    PRIZE(0),
    PRIZE(1),
    PRIZE(2),
    PRIZE(3),
    PRIZE(4),
    PRIZE(5),
    PRIZE(6),
    PRIZE(7),
    PRIZE(8),
    PRIZE(9),
    { .name = u"imagestatic_BoardClear", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"statictext_ClearMsgTitle", .place = { 414, 100, 514, 120 }, .color = kGold, .fontSize = 13 },
    { .name = u"colorstatic_BoardClearMsg", .place = { 414, 124, 514, 200 }, .fontSize = 12 },
    { .name = u"button_BonusExp", .place = { 418, 206, 510, 230 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryMissionBoardDlg, { { 522, 506 }, { 280, 120 } }, kBoard);
