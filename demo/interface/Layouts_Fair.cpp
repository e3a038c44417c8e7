// The fair: what it sells, its timetable, and the task of all.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardGachaMsgBoxDlg.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFDonationEventBaseDlg.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/event/CFGMEventIntroRideranDlg.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFPointRewardDlg.h"
#include "dialogs/event/CFSellExpBaseDlg.h"
#include "dialogs/event/CFServerMissionDlg.h"
#include "dialogs/event/CFServerMissionEndDlg.h"
#include "dialogs/event/CFSlotMachineDlg.h"

using namespace demo;

// The picture is 10 high and the bar fills its upper half, which is why kMission cuts out 0, 0,
// 60, 5.
static constexpr Art kGaugeArt{ u"DUI/Demo/Gauge.tga", 60, 10, false }; // the bar, its frame below

// For a control that a dialog has but that should not show: it gets an entry with no place and
// with kNoArt. The name may be a pattern, as in imagestatic_%s, which then stands for the pictures
// that have no entry of their own.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }
// In spite of its name, width is the right edge: the title runs from 12 to width, so the default
// makes it 288 wide. A text of 0 is passed where the table has no words to give.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text, int32_t width = 300)
{
    return { .name = name, .place = { 12, 5, width, 25 }, .color = kGold, .text = text };
}
// Small gold words with a fixed text, used for what names a value; the values beside them are
// written out without a text.
static constexpr ControlPlace Label(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGold, .fontSize = 13, .text = text };
}
// Leaves art and color at their defaults, so a button that needs its own picture, such as
// button_close with kCloseArt, is written out instead.
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}
// place counts the tabs from 0 and is no coordinate. Tabs are 120 wide and 4 apart, so 0 gives 10
// to 130, 1 gives 134 to 254 and 2 gives 258 to 378. In a window 400 wide, three are the limit.
static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t text)
{
    return { .name = name,
        .place = { 10 + 124 * place, 30, 130 + 124 * place, 50 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = text };
}

// --- Sales -----------------------------------------------------------------------------------------------------------

static constexpr WindowPlace kSaleWindow{ { 400, 462 } }, kSalePage{ { 400, 412 }, {}, &kNoArt };

// The frame round the pages. Its tabs end at 50, and kSalePage is just 50 lower than kSaleWindow,
// 412 against 462, so a page fits exactly below the tabs. Change one of these heights and the
// others must follow.
static constexpr ControlPlace kDonation[] = {
    Title(u"statictext_title", 70307),
    Button(u"button_help", { 350, 4, 372, 25 }, 70087),
    Tab(u"button_tab_chipin", 0, 70317),
    Tab(u"button_tab_curstate", 1, 70327),
};
DRAWN_LAYOUT(CFDonationEventBaseDlg, kSaleWindow, kDonation);

// As kDonation, but with a third tab, which ends at 378. The middle tab has the same text as
// there, 70327.
static constexpr ControlPlace kSale[] = {
    Title(u"statictext_title", 70487),
    Button(u"button_help", { 350, 4, 372, 25 }, 70087),
    Tab(u"button_tab_chipin", 0, 135),
    Tab(u"button_tab_curstate", 1, 70327),
    Tab(u"button_tab_oldstate", 2, 70337),
};
DRAWN_LAYOUT(CFSellExpBaseDlg, kSaleWindow, kSale);

// Offers are 56 high, so 60 leaves 4 between them. Two fit, at 92 and 152: the second ends at 208,
// and the page buttons start at 214.
static constexpr Point kNextSlot{ 0, 60 };
// Frame, icon, name and explanation of an offer take the same step and so move down as one. Below
// them, three columns: what a value is called from 14, the value from 140, and its unit from 244.
// statictext_titlechipin gets no place, since statictext_title heads the page already.
static constexpr ControlPlace kOffers[] = {
    { .name = u"statictext_title", .place = { 14, 8, 386, 26 }, .color = kGold, .fontSize = 15 },
    { .name = u"colorstatic_explain", .place = { 14, 30, 386, 84 }, .fontSize = 13 },
    { .name = u"imagestatic_selectitem%d", .place = { 10, 92, 390, 148 }, .step = kNextSlot, .art = &kPanelArt },
    { .name = u"listview_item%d", .place = { 18, 98, 62, 142 }, .step = kNextSlot, .art = &kPlaceArt },
    { .name = u"statictext_item%dname", .place = { 74, 98, 380, 118 }, .step = kNextSlot, .color = kGold },
    { .name = u"colorstatic_item%dexplain", .place = { 74, 120, 380, 142 }, .step = kNextSlot, .fontSize = 13 },
    Button(u"button_prev", { 130, 214, 156, 236 }, 9803),
    { .name = u"statictext_page", .place = { 160, 214, 240, 236 }, .fontSize = 13 },
    Button(u"button_next", { 244, 214, 270, 236 }, 9804),
    Nowhere(u"statictext_titlechipin"),
    Label(u"statictext_itemnametext", { 14, 246, 130, 266 }, 70347),
    { .name = u"statictext_itemname", .place = { 140, 246, 386, 266 } },
    Label(u"statictext_itempricetext", { 14, 272, 130, 292 }, 70357),
    { .name = u"statictext_itemprice", .place = { 140, 272, 236, 292 } },
    Label(u"statictext_itempricegold", { 244, 272, 300, 292 }, 229),
    Label(u"statictext_itemnumea", { 14, 298, 130, 320 }, 70367),
    { .name = u"editbox_itemnum", .place = { 140, 298, 230, 320 } },
    Label(u"statictext_totalpricetext", { 14, 328, 130, 348 }, 70377),
    { .name = u"statictext_totalprice", .place = { 140, 328, 236, 348 } },
    Label(u"statictext_totalpricegold", { 244, 328, 300, 348 }, 229),
    Button(u"button_chipin", { 140, 366, 260, 390 }, 135),
};
// The donation and the sale share this table and the page's size, so a change for one shows in the
// other.
DRAWN_LAYOUT(CFDonationEventChipInDlg, kSalePage, kOffers);
DRAWN_LAYOUT(CFSellExpChipInDlg, kSalePage, kOffers);

// Four controls are put away with Nowhere, which leaves the top of the page to the own rank and
// sum. The columns at 14, 140 and 244 are those of kOffers, so the values keep their place when
// the tab changes.
static constexpr ControlPlace kRanks[] = {
    Nowhere(u"statictext_title"),
    Nowhere(u"colorstatic_explain"),
    Nowhere(u"statictext_mystate"),
    Nowhere(u"statictext_myranktext2"),
    Label(u"statictext_myranktext", { 14, 10, 130, 30 }, 70387),
    { .name = u"statictext_myrank", .place = { 140, 10, 236, 30 } },
    Label(u"statictext_mytotalpricetext", { 14, 34, 130, 54 }, 70397),
    { .name = u"statictext_mytotalprice", .place = { 140, 34, 236, 54 } },
    Label(u"statictext_mytotalpricegold", { 244, 34, 300, 54 }, 229),
    Label(u"statictext_currank", { 14, 66, 300, 86 }, 70327),
    { .name = u"listbox_currank", .place = { 10, 90, 390, 340 }, .fontSize = 13 },
    Button(u"button_prev", { 130, 352, 156, 374 }, 9803),
    { .name = u"statictext_page", .place = { 160, 352, 240, 374 }, .fontSize = 13 },
    Button(u"button_next", { 244, 352, 270, 374 }, 9804),
};
// Shared like kOffers: here the two pages with the current state use one table.
DRAWN_LAYOUT(CFDonationEventCurStateDlg, kSalePage, kRanks);
DRAWN_LAYOUT(CFSellExpCurStateDlg, kSalePage, kRanks);

// With no own rank above it, the list begins at 34 instead of 90, but ends at 340 as in kRanks.
// There are no page buttons.
static constexpr ControlPlace kLastMonth[] = {
    Nowhere(u"statictext_title"),
    Nowhere(u"colorstatic_explain"),
    Label(u"statictext_lastrank", { 14, 10, 300, 30 }, 70337),
    { .name = u"listbox_lastrank", .place = { 10, 34, 390, 340 }, .fontSize = 13 },
};
// Only the sale has this page, matching the third tab in kSale.
DRAWN_LAYOUT(CFSellExpOldStateDlg, kSalePage, kLastMonth);

// --- Games of chance -------------------------------------------------------------------------------------------------

static constexpr CellGrid kChestCells{ { 20, 36 }, { 72, 60 }, kSlot, 3, 9 };
// Three by three on kChestCells: the lefts are 20, 92 and 164, the tops 36, 96 and 156. perRow is
// written as 3 and not read from the grid, so another number of columns must be entered twice. The
// close button keeps 5 to the right edge: 228 - 5 = 223.
static constexpr ControlPlace kChest[] = {
    Title(u"statictext_title", 70707),
    Nowhere(u"listview_HiddenItem"),
    { .name = u"listview_Item%d",
        .place = kChestCells.Place(0),
        .step = { kChestCells.step.width, 0 },
        .art = &kPlaceArt,
        .perRow = 3,
        .rowStep = { 0, kChestCells.step.height } },
    { .name = u"listview_SourceItem", .place = { 20, 222, 64, 266 }, .art = &kPlaceArt },
    Button(u"button_go", { 76, 220, 210, 242 }, 70717),
    Button(u"button_reset", { 76, 246, 210, 268 }, 70727),
    { .name = u"button_close", .place = { 202, 4, 223, 25 }, .art = &kCloseArt },
};
DRAWN_LAYOUT(CFPackageCashPackDlg, { 228, 280 }, kChest);

// What belongs to a card shares its step of 133, which leaves 9 between cards 124 wide. Six fill
// the window evenly: the sixth ends at 49 + 5 * 133 + 124 = 838, 50 before the edge. Item and
// explanation are centred on the card at 111, which is 49 + 62. The part takes in the whole
// picture, so the card is drawn complete at 124 by 178.
static constexpr ControlPlace kCards[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32010 },
    { .name = u"statictext_title", .place = { 200, 34, 688, 58 }, .color = kGold, .fontSize = 18 },
    { .name = u"imagestatic_Card%d",
        .place = { 49, 110, 173, 288 },
        .step = { 133, 0 },
        .art = &kPlayingCardArt,
        .part = { 0, 0, kPlayingCardArt.width, kPlayingCardArt.height } },
    { .name = u"imagestatic_SubCard%d", .place = { 49, 297, 173, 397 }, .step = { 133, 0 }, .art = &kPanelArt },
    { .name = u"imagestatic_Item%d", .place = { 91, 298, 131, 338 }, .step = { 133, 0 }, .art = &kNoArt },
    { .name = u"colorstatic_ItemNum%d", .place = { 91, 322, 131, 340 }, .step = { 133, 0 }, .fontSize = 12 },
    { .name = u"colorstatic_Item%dExplain", .place = { 56, 356, 166, 394 }, .step = { 133, 0 }, .fontSize = 12 },
    Label(u"statictext_subtitle", { 360, 440, 528, 460 }, 70777),
    { .name = u"imagestatic_Stamp", .place = { 424, 466, 464, 506 }, .art = &kNoArt },
    { .name = u"colorstatic_StampItemNum", .place = { 470, 478, 520, 498 }, .color = kGold, .fontSize = 16 },
    { .name = u"statictext_stampItemName", .place = { 344, 510, 544, 530 } },
    Button(u"button_left", { 380, 474, 406, 498 }, 9803),
    Button(u"button_right", { 534, 474, 560, 498 }, 9804),
    Nowhere(u"button_itemMall"),
    { .name = u"button_close", .place = { 862, 4, 883, 25 }, .art = &kCloseArt },
};
DRAWN_LAYOUT(CFCardGachaDlg, { 888, 558 }, kCards);

// Both buttons have the text 0, so their words do not come from this table. They are 110 wide and
// lie evenly about the middle, 170.
static constexpr ControlPlace kCardBox[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32010 },
    Nowhere(u"statictext_title"),
    { .name = u"editbox_message", .place = { 14, 34, 326, 90 }, .art = &kNoArt },
    Button(u"button_OK", { 50, 98, 160, 122 }, 0),
    Button(u"button_Cancel", { 180, 98, 290, 122 }, 0),
};
// The option stands fourth, so corner and art have to be written before it. nullptr names no art
// at all, which is not the same as &kNoArt, the address of an Art.
DRAWN_LAYOUT(CFCardGachaMsgBoxDlg, { { 340, 134 }, { 480, 150 }, nullptr, DLG_OPTION_LASTDRAW }, kCardBox);

// Five cards fit: 30 + 4 * 144 + 124 = 730, which is also the right edge of the explanation and
// leaves 30 on both sides. Card and lower card must keep the same step.
static constexpr ControlPlace kRoulette[] = {
    Nowhere(u"imagestatic_Bg1"),
    Nowhere(u"imagestatic_Bg2"),
    Nowhere(u"statictext_subtitle"),
    { .name = u"statictext_title", .place = { 100, 5, 660, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_Card%d",
        .place = { 30, 50, 154, 228 },
        .step = { 144, 0 },
        .art = &kPlayingCardArt,
        .part = { 0, 0, kPlayingCardArt.width, kPlayingCardArt.height } },
    { .name = u"imagestatic_SubCard%d", .place = { 30, 236, 154, 276 }, .step = { 144, 0 }, .art = &kPanelArt },
    { .name = u"statictext_explain", .place = { 30, 290, 730, 330 } },
    { .name = u"button_close", .place = { 734, 4, 755, 25 }, .art = &kCloseArt },
};
DRAWN_LAYOUT(CFCardRouletteDlg, { 760, 340 }, kRoulette);

// kCaption appears twice, with its own place and text each time, so the name alone does not tell
// the two apart. imagestatic_bg3 is as large as the window, 300 by 296, and has to change with it.
static constexpr ControlPlace kMachine[] = {
    // it darkens the world behind it, and its own window with that
    { .name = kCaption, .place = { 12, 4, 260, 24 }, .color = kGold, .text = 32011 },
    { .name = kCaption, .place = { 40, 40, 280, 60 }, .text = 32012 },
    { .name = kCross, .place = { 274, 4, 295, 25 }, .art = &kCloseArt },
    { .name = u"imagestatic_bg3", .place = { 0, 0, 300, 296 }, .art = &kWindowArt },
    { .name = u"imagestatic_slotbg", .place = { 30, 60, 270, 254 }, .art = &kPanelArt }, // as high as the reel turns
    Nowhere(u"imagestatic_%s"),
    { .name = u"imagestatic_eletronicdisplay1", .place = { 20, 34, 280, 70 }, .art = &kNoArt },
    { .name = u"listview_itemicon", .place = { 40, 140, 84, 184 }, .art = &kNoArt }, // the prize stops here
    { .name = u"statictext_itemname", .place = { 96, 152, 280, 172 } },
    Button(u"button_start", { 40, 260, 140, 284 }, 70747),
    Button(u"button_stop", { 160, 260, 260, 284 }, 70757),
};
DRAWN_LAYOUT(CFSlotMachineDlg, { 300, 296 }, kMachine);

// --- Points, and the hunt --------------------------------------------------------------------------------------------

static constexpr ControlPlace PointTab(std::u16string_view name, int32_t place, int32_t text)
{
    // Narrower than Tab, because there are four: with a step of 94 the last runs from 292 to 382,
    // inside the window's 390, while the fourth by Tab would end at 502.
    return { .name = name,
        .place = { 10 + 94 * place, 34, 100 + 94 * place, 56 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = text };
}
// Rows are 49 high, so 52 leaves 3 between them. Five fit: the last ends at 112 + 4 * 52 + 49 =
// 369, and the page buttons start at 376.
static constexpr Point kNextReward{ 0, 52 };
// Back, icon, name and points of a reward share kNextReward. The line at the bottom holds the own
// points, the number wanted and the button, side by side from 14 to 380.
static constexpr ControlPlace kPointShop[] = {
    Title(u"statictext_title", 70817),
    Nowhere(u"imagestatic_subback"),
    Nowhere(u"statictext_text2"),
    Nowhere(u"statictext_text3"),
    Nowhere(u"statictext_text4"),
    Nowhere(u"button_tbspoint"),
    PointTab(u"button_guildpoint", 0, 70827),
    PointTab(u"button_Battle", 1, 70837),
    PointTab(u"button_fish", 2, 70847),
    PointTab(u"button_deposit", 3, 70857),
    Button(u"button_help", { 332, 4, 354, 25 }, 70087),
    { .name = u"statictext_text1", .place = { 14, 64, 380, 84 }, .fontSize = 13 },
    { .name = u"editbox_explain", .place = { 10, 86, 380, 108 }, .art = &kNoArt, .color = kGold },
    { .name = u"imagestatic_selectback%d", .place = { 14, 112, 374, 161 }, .step = kNextReward, .art = &kRewardArt },
    { .name = u"listview_item%d", .place = { 16, 114, 60, 158 }, .step = kNextReward, .art = &kPlaceArt },
    { .name = u"statictext_itemname%d", .place = { 72, 126, 290, 146 }, .step = kNextReward },
    { .name = u"statictext_point%d", .place = { 300, 126, 372, 146 }, .step = kNextReward, .color = kGold },
    Button(u"button_left", { 130, 376, 156, 398 }, 9803),
    { .name = u"statictext_page", .place = { 160, 376, 230, 398 }, .fontSize = 13 },
    Button(u"button_rigth", { 234, 376, 260, 398 }, 9804),
    Label(u"statictext_text5", { 14, 406, 96, 428 }, 70867),
    { .name = u"editbox_mypoint", .place = { 98, 406, 170, 428 }, .art = &kNoArt },
    Label(u"statictext_text6", { 180, 406, 250, 428 }, 70877),
    { .name = u"imeedit_itemnum", .place = { 252, 406, 300, 428 } },
    Button(u"button_change", { 306, 405, 380, 429 }, 70887),
};
DRAWN_LAYOUT(CFPointRewardDlg, { { 390, 440 }, { 80, 160 } }, kPointShop);

// sign is the column in the digits' picture, and 0 by default. The separators follow the ten
// digits: 10 stands between the parts of a time, 11 is the slash, cut from 231 to 252.
static constexpr ControlPlace Digits(std::u16string_view name, int32_t x, int32_t sign = 0)
{
    constexpr int32_t width = 21, height = 28; // as in the picture: the client shows as much of it
    // The step of 16 is less than the width of 21, so neighbours overlap by 5 and the digits stand
    // close. A start of 606 puts the second digit at 622.
    return { .name = name,
        .place = { x, 4, x + width, 4 + height },
        .step = { 16, 0 },
        .art = &kHuntDigitsArt,
        .part = { sign * width, 0, (sign + 1) * width, height } };
}
// The words lie one below the other in their picture, 18 high each, and word counts them from 0: 3
// cuts out 54 to 72.
static constexpr ControlPlace HuntWord(std::u16string_view name, int32_t x, int32_t word)
{
    constexpr int32_t width = 100, height = 18;
    return { .name = name,
        .place = { x, 10, x + width, 10 + height }, // above what a fight gave
        .art = &kHuntWordsArt,
        .part = { 0, word * height, width, (word + 1) * height } };
}
// Three groups, for the kills, the time and the own kills, each on its own panel. The first two
// words, 0 and 3, lie almost on one another and are meant to take turns. The time is 606 and 622,
// the separator at 636, then 651 and 667; its third and fourth digits need their own entries,
// because an even step of 16 would leave no room for the separator.
static constexpr ControlPlace kKillCount[] = {
    // as wide as the screen: so the buttons stay where they are written; a fight's clock shows between the first two
    { .name = u"imagestatic_killBGbar", .place = { 296, 3, 486, 34 }, .art = &kPanelArt },
    HuntWord(u"imagestatic_killimage", 277, 0),
    HuntWord(u"imagestatic_maxlevindunimage", 272, 3),
    Digits(u"imagestatic_killnum%d", 350),
    Digits(u"imagestatic_killslash", 431, 11),
    Digits(u"imagestatic_killsmallnum%d", 400), // the last two, which every goal has, follow the slash
    { .name = u"imagestatic_timeBGBar", .place = { 538, 3, 700, 34 }, .art = &kPanelArt },
    HuntWord(u"imagestatic_timeimage", 526, 1),
    Digits(u"imagestatic_timenum%d", 606),
    Digits(u"imagestatic_timenum3", 651),
    Digits(u"imagestatic_timenum4", 667),
    Digits(u"imagestatic_timesep1", 636, 10),
    { .name = u"imagestatic_mykillBGBar", .place = { 706, 3, 852, 34 }, .art = &kPanelArt },
    HuntWord(u"imagestatic_mykillimage", 700, 2),
    Digits(u"imagestatic_mykillnum%d", 780),
    // Below the menu: the first button goes up by its height there, the others by half of it.
    { .name = u"imagestatic_shopbar", .place = { 700, 225, 940, 299 }, .art = &kRimArt },
    { .name = u"statictext_shop", .place = { 710, 230, 930, 250 }, .color = kGold, .text = 71043 },
    Button(u"button_start", { 710, 274, 816, 304 }, 71023),
    Button(u"button_shop", { 824, 259, 930, 289 }, 71033),
};
// As wide as a screen of 1024 and set at its left edge, so an x in kKillCount is also an x on the
// screen. Downwards the two differ by 28.
DRAWN_LAYOUT(CFGMEventKillCountDlg, { { 1024, 310 }, { 0, 28 }, &kNoArt }, kKillCount);

// The words fill the whole window, so kLineCentre puts them in its middle; both sizes, 360 by 46,
// have to be changed together.
static constexpr ControlPlace kHuntBegins[] = {
    { .name = u"statictext_introfx",
        .place = { 0, 0, 360, 46 },
        .color = kGold,
        .fontSize = 26,
        .text = 70799,
        .format = kLineCentre },
};
// (1024 - 360) / 2 = 332 centres it on a screen 1024 wide.
DRAWN_LAYOUT(CFGMEventIntroRideranDlg, { { 360, 46 }, { 332, 76 }, &kFieldArt }, kHuntBegins);

// The own line stands directly below the list, 296 against 290, with rank, name, guild and points
// as separate controls. The title has the text 0, so its words do not come from here.
static constexpr ControlPlace kHunters[] = {
    Title(u"statictext_title", 0),
    { .name = u"statictext_eventexplain", .place = { 14, 34, 400, 54 }, .fontSize = 13 },
    { .name = u"listbox_ranklist", .place = { 10, 60, 420, 290 }, .fontSize = 13 },
    { .name = u"statictext_myrank", .place = { 14, 296, 50, 316 }, .color = kGold },
    { .name = u"statictext_myname", .place = { 54, 296, 200, 316 }, .color = kGold },
    { .name = u"statictext_myguildname", .place = { 206, 296, 350, 316 }, .color = kGold },
    { .name = u"statictext_mypoint", .place = { 370, 296, 416, 316 }, .color = kGold },
    Button(u"button_prev", { 130, 324, 156, 346 }, 9803),
    { .name = u"statictext_page", .place = { 160, 324, 260, 346 }, .fontSize = 13 },
    Button(u"button_next", { 264, 324, 290, 346 }, 9804),
    Button(u"button_worldmap", { 10, 324, 120, 346 }, 70787),
    Button(u"button_ok", { 340, 324, 420, 346 }, 22),
};
DRAWN_LAYOUT(CFGMEventRankInfoDlg, { { 430, 356 }, { 80, 160 } }, kHunters);

// Icons go right by 54, but their texts go down by 18, so the text of a number does not stand
// under its icon. Seven of each fit: the icons end at 20 + 6 * 54 + 44 = 388, and the last text
// ends at 338, 6 above the button.
static constexpr ControlPlace kHuntEnd[] = {
    Nowhere(u"imagestatic_%s"),
    { .name = u"statictext_title", .place = { 60, 5, 360, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_explain", .place = { 20, 40, 400, 76 } },
    { .name = u"colorstatic_myrank", .place = { 20, 82, 400, 102 }, .color = kGold },
    { .name = u"colorstatic_point", .place = { 20, 106, 400, 126 } },
    { .name = u"statictext_exptext", .place = { 20, 130, 400, 150 } },
    { .name = u"listview_rewarditem%d", .place = { 20, 160, 64, 204 }, .step = { 54, 0 }, .art = &kPlaceArt },
    { .name = u"statictext_rewarditemtext%d", .place = { 20, 212, 400, 230 }, .step = { 0, 18 }, .fontSize = 13 },
    Button(u"button_close", { 160, 344, 260, 368 }, 22),
};
DRAWN_LAYOUT(CFGMEventRewardBoardDlg, { { 420, 378 }, { 60, 110 } }, kHuntEnd);

// --- The timetable ---------------------------------------------------------------------------------------------------

static constexpr ControlPlace EventPicture(std::u16string_view name, int32_t row)
{
    // The picture holds five rows of equal height, and row picks one, counted from 0. The division
    // drops a remainder, so a height that is no multiple of 5 would leave some lines at the bottom
    // unused. The place is the same for every row, since only one type is to show at a time.
    constexpr int32_t height = kEventsArt.height / 5;
    return { .name = name,
        .place = { 292, 90, 602, 258 },
        .art = &kEventsArt,
        .part = { 0, row * height, kEventsArt.width, (row + 1) * height } };
}
// Types 1 to 4 have their own rows; the numbered entry gives the last row, 4, to a type without
// one. button_event%d has no step here, so its buttons share one place as far as this table goes.
// The title's 500 is its right edge. Two lines of explanation end at 326, and a third, down to
// 344, would reach the button's top at 340.
static constexpr ControlPlace kTimetable[] = {
    Title(u"colorstatic_dlgtitle", 0, 500),
    Nowhere(u"imagestatic_%s"),
    Button(u"button_timetable", { 10, 34, 110, 56 }, 0),
    { .name = u"button_event%d", .place = { 120, 34, 200, 56 }, .fontSize = 13 },
    { .name = u"radiobutton_sorttime", .place = { 14, 66, 110, 84 }, .fontSize = 13 },
    { .name = u"radiobutton_sorttype", .place = { 120, 66, 220, 84 }, .fontSize = 13 },
    { .name = u"listbox_eventlist", .place = { 10, 90, 280, 362 }, .fontSize = 13 },
    EventPicture(u"imagestatic_type1", 0),
    EventPicture(u"imagestatic_type2", 1),
    EventPicture(u"imagestatic_type3", 2),
    EventPicture(u"imagestatic_type4", 3),
    EventPicture(u"imagestatic_type%d", 4),
    { .name = u"colorstatic_eventtitle", .place = { 292, 266, 602, 286 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_explantext%d", .place = { 296, 290, 598, 308 }, .step = { 0, 18 }, .fontSize = 13 },
    Button(u"button_eventaction", { 482, 340, 602, 362 }, 0),
};
DRAWN_LAYOUT(CFEventNoticeDlg, { 612, 374 }, kTimetable);

// --- The task of all -------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMission[] = {
    Nowhere(u"imagestatic_%s"),
    Title(u"statictext_title", 70657),
    Label(u"statictext_title_sub1", { 14, 34, 300, 52 }, 70667),
    { .name = u"colorstatic_missioninfo", .place = { 14, 56, 406, 76 } },
    { .name = u"imagestatic_gageback", .place = { 14, 82, 308, 98 }, .art = &kFieldArt },
    { .name = u"imagestatic_gage", .place = { 16, 84, 306, 96 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_count", .place = { 316, 80, 380, 100 }, .color = kGold },
    { .name = u"colorstatic_rewardinfo", .place = { 14, 104, 406, 140 }, .fontSize = 13 },
    Label(u"statictext_title_sub2", { 14, 146, 300, 164 }, 70677),
    { .name = u"listbox_userlist", .place = { 10, 166, 426, 408 }, .fontSize = 13 },
    Label(u"statictext_title_sub3", { 14, 408, 300, 426 }, 70687),
    { .name = u"listview_item%d", .place = { 14, 430, 58, 474 }, .step = { 200, 0 }, .art = &kPlaceArt },
    { .name = u"button_itemget%d", .place = { 70, 440, 170, 464 }, .step = { 200, 0 }, .fontSize = 13, .text = 70697 },
};
// The bar of kMission lies 2 inside its back on each side: 16 to 306 within 14 to 308. Reward and
// button both step by 200, so they stay paired, at 14 and 70, then at 214 and 270. There is room
// for two pairs; a third button would start at 470, beyond the window's 436.
DRAWN_LAYOUT(CFServerMissionDlg, { 436, 486 }, kMission);

// Only a title and one notice. The title's text is 0, so this table does not say how the task
// ended.
static constexpr ControlPlace kMissionEnd[] = {
    Title(u"statictext_title", 0),
    { .name = u"colorstatic_notice", .place = { 20, 44, 320, 90 } },
};
// The notice keeps 20 to both sides of the window's 340 and ends 14 above its lower edge.
DRAWN_LAYOUT(CFServerMissionEndDlg, { 340, 104 }, kMissionEnd);
