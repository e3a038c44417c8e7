// Rewards for coming, the day's bingo, and what is on.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"
#include "dialogs/event/CFHotTimeEventDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "dialogs/event/FDailyBingoDlg.h"
#include "dialogs/event/PandoraBoxFrame.h"

using namespace demo;

// An array of controls that stand in a grid's cells.
static constexpr ControlPlace InCells(std::u16string_view name, const CellGrid& cells, const Art& art)
{
    // The entry describes the first cell and the way to the next: step goes right within a row,
    // and after cells.columns controls rowStep goes down. With a grid that starts at 40 and steps
    // by 80, the lefts are 40, 120, 200 and 280. The address of art is kept, so pass an object
    // that lives as long as the table, not a temporary.
    return { .name = name,
        .place = cells.Place(0),
        .step = { cells.step.width, 0 },
        .art = &art,
        .perRow = cells.columns,
        .rowStep = { 0, cells.step.height } };
}

// The button is 21 square, 4 from the top and 5 from the right edge of a window of this width. For
// 800 it would run from 774 to 795, the numbers that kLotteryPlaces writes out for its
// button_exit.
static constexpr ControlPlace Close(int32_t width)
{
    return { .name = u"button_close", .place = { width - 26, 4, width - 5, 25 }, .art = &kCloseArt };
}

// The item's back, the item and its check mark are laid on the same grid, kMonth, so they cover
// each other day by day. imagestatic_TodayReward and the state images stand at 0, 0 instead: the
// table gives them a size but no day's cell. Numbers 3, 4 and 5 of stateImage have entries of
// their own, which differ from the numbered one only in their art.
static constexpr ControlPlace kMonthPlaces[] = {
    Close(kMonthArt.width),
    { .name = u"statictext_eventPeriod", .place = { 14, 5, 390, 25 }, .color = kGold },
    { .name = u"statictext_eventCount", .place = { 22, 38, 400, 58 } },
    InCells(u"imagestatic_item_%d", kMonth, kPlaceArt),
    { .name = u"imagestatic_TodayReward", .place = { 0, 0, 58, 58 }, .art = &kTodayArt },
    InCells(u"listview_item_%d", kMonth, kNoArt),
    InCells(u"imagestatic_check_%d", kMonth, kDoneArt),
    { .name = u"stateImage_%d", .place = { 0, 0, 44, 44 }, .art = &kPlaceArt },
    { .name = u"stateImage_3", .place = { 0, 0, 44, 44 }, .art = &kNoGiftArt },
    { .name = u"stateImage_4", .place = { 0, 0, 44, 44 }, .art = &kGiftArt },
    { .name = u"stateImage_5", .place = { 0, 0, 44, 44 }, .art = &kNoDayArt },
};
// The size is read from the picture, as is the place of the close button, so a picture of another
// size takes both along.
DRAWN_LAYOUT(CFRAttendEventDlg, { { kMonthArt.width, kMonthArt.height }, { 298, 150 }, &kMonthArt }, kMonthPlaces);

// Icon and words are centred on one line: 44 to 88 and 56 to 76 both have their middle at 66.
static constexpr ControlPlace kTodayPlaces[] = {
    { .name = kCaption, .place = { 14, 5, 300, 25 }, .color = kGold, .text = 79255 },
    { .name = u"listview_item", .place = { 20, 44, 64, 88 }, .art = &kPlaceArt },
    { .name = u"statictext_explain", .place = { 76, 56, 330, 76 }, .color = kGold },
    { .name = u"button_close", .place = { 120, 104, 220, 130 }, .text = 22 },
};
// Without inner braces the two numbers fill the size, and the other members of the window's place
// keep their defaults. A corner would need the inner braces.
DRAWN_LAYOUT(CFRAttendCelebrateMsgDlg, { 340, 142 }, kTodayPlaces);

// The top of the reward row. The caption hangs above it, at 323 to 342, and the numbers below it,
// at 390 to 408. button_Attend stands at a fixed 416 and does not follow, so only 8 are left
// before the numbers reach it.
static constexpr int32_t kRewardTop = 344;
// One row of four, 80 apart. statictext_num%d below repeats the 40 and the 80 by hand, so change
// them there too.
static constexpr CellGrid kRewardPlaces{ { 40, kRewardTop }, { 80, 0 }, kSlot, 4, 4 };
// Two pairs share a grid: the open day and its mark on kTwentyDays, the reward and its mark on
// kRewardPlaces. Each mark therefore lies on what it marks, with no offsets of its own.
static constexpr ControlPlace kTwentyPlaces[] = {
    Close(kTwentyDaysArt.width),
    { .name = u"statictext_title", .place = { 30, 5, 330, 25 }, .color = kGold },
    { .name = u"statictext_eventPeriod", .place = { 20, 34, 344, 54 } },
    InCells(u"imagestatic_EnableAttend_%d", kTwentyDays, kOpenDayArt),
    InCells(u"imagestatic_AttendClear_%d", kTwentyDays, kDoneArt),
    InCells(u"listview_rewardItem%d", kRewardPlaces, kPlaceArt),
    InCells(u"imagestatic_rewardItemCheck%d", kRewardPlaces, kDoneArt),
    { .name = kCaption, .place = { 20, kRewardTop - 21, 344, kRewardTop - 2 }, .fontSize = 13, .text = 79212 },
    { .name = u"statictext_num%d",
        .place = { 40, kRewardTop + 46, 100, kRewardTop + 64 },
        .step = { 80, 0 },
        .color = kGold },
    { .name = u"button_Attend", .place = { 122, 416, 242, 442 } },
};
DRAWN_LAYOUT(CFAttendEventDlg, { { kTwentyDaysArt.width, kTwentyDaysArt.height }, { 330, 150 }, &kTwentyDaysArt },
    kTwentyPlaces);

// Seven cards in one row, 64 wide and 8 apart. The last ends at 18 + 6 * 72 + 64 = 514, inside the
// window's 524.
static constexpr CellGrid kCards{ { 18, 70 }, { 72, 0 }, { 64, 92 }, 7, 7 };
// The item is centred across its card: (64 - 40) / 2 = 12, and 18 + 12 = 30. Its step must stay
// that of kCards, or the items drift off their cards.
static constexpr CellGrid kCardItems{ { 30, 108 }, { 72, 0 }, { 40, 40 }, 7, 7 };
// For the day's number two steps run together: each next control stands 72 further right and shows
// the next 20 of the digits' picture. The third is at 184 and shows 40 to 60. Its middle, 50 in
// the first card, is also the card's middle, 18 + 32.
static constexpr ControlPlace kCardPlaces[] = {
    { .name = u"statictext_title", .place = { 14, 5, 490, 25 }, .color = kGold },
    { .name = u"statictext_page", .place = { 20, 38, 120, 58 }, .color = kGold },
    { .name = u"statictext_eventPeriod", .place = { 130, 38, 504, 58 } },
    InCells(u"imagestatic_cardBack_%d", kCards, kPlayingCardArt),
    InCells(u"imagestatic_cardFront_%d", kCards, kTurnedPlayingCardArt),
    { .name = u"imagestatic_num_%s",
        .place = { 40, 76, 60, 96 },
        .step = { 72, 0 },
        .art = &kDigitsArt,
        .part = { 0, 0, 20, 20 },
        .partStep = { 20, 0 } },
    InCells(u"listview_rewardItem%d", kCardItems, kNoArt),
    InCells(u"imagestatic_check_%d", kCardItems, kDoneArt),
    { .name = u"button_Attend", .place = { 202, 174, 322, 200 } },
};
DRAWN_LAYOUT(CFAttendEventType2Dlg, { { 524, 212 }, { 250, 250 } }, kCardPlaces);

// The slot lies 2 inside its back on each side, 40 square within 44, so a rim of the back remains
// visible round it.
static constexpr ControlPlace kGiftPlaces[] = {
    { .name = u"colorstatic_title", .place = { 14, 6, 300, 26 }, .color = kGold },
    { .name = u"imagestatic_itembg", .place = { 22, 52, 66, 96 }, .art = &kPlaceArt },
    { .name = u"imagestatic_itemslot", .place = { 24, 54, 64, 94 }, .art = &kNoArt },
    { .name = u"colorstatic_description", .place = { 82, 112, 320, 170 } },
    { .name = u"button_ok", .place = { 120, 182, 220, 208 }, .text = 22 },
};
DRAWN_LAYOUT(CFHotTimeEventDlg, { 340, 220 }, kGiftPlaces);

// The tabs are 120 wide and step by 124, which leaves 4 between them. They end at 58, just where
// the picture begins.
static constexpr ControlPlace kFairPlaces[] = {
    { .name = u"colorstatic_title", .place = { 40, 6, 664, 26 }, .color = kGold },
    { .name = u"button_tab%d", .place = { 12, 34, 132, 58 }, .step = { 124, 0 }, .art = &kTabArt },
    { .name = u"imagestatic_image1", .place = { 12, 58, 692, 426 }, .art = &kFairArt },
    { .name = u"button_url", .place = { 432, 436, 556, 462 } },
    { .name = u"button_warp", .place = { 568, 436, 692, 462 } },
};
DRAWN_LAYOUT(CFEventAlarm2Dlg, { 704, 474 }, kFairPlaces);

// Taken from the grid itself, so that the lines over the board follow when kBingo is moved.
static constexpr int32_t kBoard = kBingo.corner.x, kBoardTop = kBingo.corner.y, kRightSide = 290;
// Five buttons in one column, 28 high with 8 between them; the last ends at 86 + 4 * 36 + 28 =
// 258.
static constexpr CellGrid kExtras{ { kRightSide, 86 }, { 0, 36 }, { 140, 28 }, 1, 5 };
// The marks go with the buttons of kExtras: the same step down, 96 further right and starting 8
// higher. Move the two grids together.
static constexpr CellGrid kClaimed{ { kRightSide + 96, 78 }, { 0, 36 }, kSlot, 1, 5 };
// The size comes from the art, so the picture is placed without stretching, and x and y are its
// upper left corner.
static constexpr ControlPlace Line(std::u16string_view name, const Art& art, int32_t x, int32_t y)
{
    return { .name = name, .place = { x, y, x + art.width, y + art.height }, .art = &art };
}
// Twelve lines: 1 to 5 are the rows from above, 6 to 10 the columns from the left, 11 falls and 12
// rises. Rows and columns lie at 19 + 50 * n, and that 50 is written out here, so another step in
// kBingo has to be carried over by hand. The five extra buttons count their texts up from 9980 to
// 9984; 9985 and 9986 are already taken by the entries below.
static constexpr ControlPlace kBingoPlaces[] = {
    Close(kBingoArt.width),
    { .name = u"statictext_title", .place = { 14, 5, 400, 25 }, .color = kGold },
    InCells(u"itemBack_image%d", kBingo, kNoArt),
    InCells(u"listview_Item%d", kBingo, kPlaceArt),
    Line(u"clear_image1", kRowArt, kBoard, kBoardTop + 19),
    Line(u"clear_image2", kRowArt, kBoard, kBoardTop + 69),
    Line(u"clear_image3", kRowArt, kBoard, kBoardTop + 119),
    Line(u"clear_image4", kRowArt, kBoard, kBoardTop + 169),
    Line(u"clear_image5", kRowArt, kBoard, kBoardTop + 219),
    Line(u"clear_image6", kColumnArt, kBoard + 19, kBoardTop),
    Line(u"clear_image7", kColumnArt, kBoard + 69, kBoardTop),
    Line(u"clear_image8", kColumnArt, kBoard + 119, kBoardTop),
    Line(u"clear_image9", kColumnArt, kBoard + 169, kBoardTop),
    Line(u"clear_image10", kColumnArt, kBoard + 219, kBoardTop),
    Line(u"clear_image11", kFallingArt, kBoard, kBoardTop),
    Line(u"clear_image12", kRisingArt, kBoard, kBoardTop),
    { .name = u"button_Extra%d", .place = kExtras.Place(0), .step = { 0, 36 }, .text = 9980, .textStep = 1 },
    { .name = u"extraitem_image%d", .place = kClaimed.Place(0), .step = { 0, 36 }, .art = &kDoneArt },
    { .name = u"colorstatic_message1", .place = { 22, 302, 424, 346 } },
    { .name = u"colorstatic_bingocomplete", .place = { kRightSide, 46, 430, 66 }, .color = kGold, .text = 9985 },
    { .name = u"button_reward", .place = { 152, 354, 292, 380 }, .text = 9986 },
};
DRAWN_LAYOUT(FDailyBingoDlg, { { kBingoArt.width, kBingoArt.height }, { 290, 180 }, &kBingoArt }, kBingoPlaces);

// Three rows, 146 high with 8 between them. The last ends at 66 + 2 * 154 + 146 = 520, which is 20
// above kPayTop.
static constexpr CellGrid kPrizeRows{ { 20, 66 }, { 0, 154 }, { 760, 146 }, 1, 3 };
// Four boards in each of three rows; their lefts are 40, 230, 420 and 610. The step down, 154, is
// that of kPrizeRows and has to stay so, or the boards leave their rows.
static constexpr CellGrid kPrizeBoards{ { 40, 84 }, { 190, 154 }, { 150, 100 }, 4, 12 };
// kPayTop carries the whole lower part: things to pay with, their numbers and the buttons, down to
// 618. The buttons' lefts are written out, but follow kPayStep: 30, 284, 538.
static constexpr int32_t kPayTop = 540, kPayStep = 254;
// One sign of the clock, cut from a picture with a column of 30 for each sign. A sign of 10 gives
// the part from 300 to 330, which is the colon.
static constexpr ControlPlace ClockPart(std::u16string_view name, int32_t x, int32_t sign)
{
    return {
        .name = name, .place = { x, 27, x + 30, 67 }, .art = &kClockArt, .part = { sign * 30, 0, sign * 30 + 30, 40 }
    };
}
// The entries for boards and items repeat the steps of kPrizeBoards, 190 across and 154 down, so
// that grid cannot be changed alone. The clock's signs stand 30 apart, but the one after the colon
// follows after 22, at 700 instead of 708.
static constexpr ControlPlace kLotteryPlaces[] = {
    { .name = u"statictext_title", .place = { 14, 5, 500, 25 }, .color = kGold, .text = 6190 },
    ClockPart(u"imagestatic_time1", 618, 0),
    ClockPart(u"imagestatic_time2", 648, 0),
    ClockPart(u"imagestatic_colon", 678, 10),
    ClockPart(u"imagestatic_time3", 700, 0),
    ClockPart(u"imagestatic_time4", 730, 0),
    InCells(u"imagestatic_backeffect%d", kPrizeRows, kPrizeRowArt),
    { .name = u"imagestatic_board%d", // round its prize, and as high as the chest
        .place = kPrizeBoards.Place(0),
        .step = { 190, 0 },
        .art = &kPrizeArt,
        .part = { 0, 0, 150, 45 },
        .perRow = 4,
        .rowStep = { 0, 154 } },
    { .name = u"listview_itemviewpos%d", // the thing itself stands in the middle, beside its icon
        .place = { 48, 132, 182, 177 },
        .step = { 190, 0 },
        .art = &kNoArt,
        .cell = kSlot,
        .perRow = 4,
        .rowStep = { 0, 154 } },
    { .name = u"imagestatic_itemback%s", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"listview_sourceitem%d",
        .place = { 30, kPayTop, 74, kPayTop + 44 },
        .step = { kPayStep, 0 },
        .art = &kPlaceArt },
    { .name = u"statictext_sourceitemnum%d", .place = { 82, kPayTop + 2, 200, kPayTop + 20 }, .step = { kPayStep, 0 } },
    { .name = u"statictext_refreshcount%d",
        .place = { 82, kPayTop + 24, 200, kPayTop + 42 },
        .step = { kPayStep, 0 },
        .color = kGold },
    { .name = u"button_challenge", .place = { 30, kPayTop + 52, 230, kPayTop + 78 }, .text = 9964 },
    { .name = u"button_highchallenge", .place = { 284, kPayTop + 52, 484, kPayTop + 78 }, .text = 9965 },
    { .name = u"button_shuffle", .place = { 538, kPayTop + 52, 738, kPayTop + 78 }, .text = 9966 },
    { .name = u"button_exit", .place = { 774, 4, 795, 25 }, .art = &kCloseArt },
};
DRAWN_LAYOUT(CFPandoraBoxDlg, { 800, 632 }, kLotteryPlaces);

static constexpr ControlPlace kFramePlaces[] = { { .name = u"button_exit", .place = { 0, 0, 1, 1 }, .art = &kNoArt } };
// As large as a screen of 1024 by 768, and with kNoArt, so this window puts no picture of its own
// over what lies below.
DRAWN_LAYOUT_OF(877, { { 1024, 768 }, {}, &kNoArt }, kFramePlaces);

static constexpr ControlPlace kCurtainPlaces[] = {
    // Its cloth hangs round the window's corner: below the middle of the first, at one and a half times its height.
    { .name = u"imagestatic_curtain%d", .place = { -10, -12, 10, -4 }, .art = &kNoArt },
};
// The window, 2 by 22, is smaller than its control, which is 20 wide and starts at -10, -12,
// outside the window's corner.
DRAWN_LAYOUT_OF(880, { { 2, 22 }, {}, &kNoArt }, kCurtainPlaces);

static constexpr ControlPlace kWonPlaces[] = {
    { .name = u"statictext_title", .place = { 14, 5, 300, 25 }, .color = kGold, .text = 9967 },
    { .name = u"colorstatic_item", .place = { 20, 50, 340, 110 }, .fontSize = 18 },
};
DRAWN_LAYOUT_OF(879, { 360, 130 }, kWonPlaces);
