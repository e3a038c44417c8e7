// Guests and hosts: praise, suppers, thanks, the steward's notices, and which house one means.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/HouseArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/SquadArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"
#include "dialogs/housing/CFHouseSendHeartMsgDlg.h"
#include "dialogs/housing/CFHouseStewardDecoGoodEye.h"
#include "dialogs/housing/CFHouseStewardPopupDlg.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"
#include "dialogs/housing/CFHouseSupperSetDlg.h"
#include "dialogs/housing/CFVisualGoodEyeDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"

using namespace demo;

// Lays out the small windows around visiting a house: studying and praising furniture, the
// steward's notices, suppers, thanks, the choice of a house and the sale of wares for it. Constant
// tables give the controls their names and rectangles; most are tied to a dialog class by
// DRAWN_LAYOUT, one goes by number and one is registered by hand. Title, Tick and Row build
// entries that recur in one style. Where a name holds %d, one entry stands for a series set apart
// by its step, so the parts of one line need equal steps.
static constexpr Size kCell = { 44, 44 };

// The default right edge of 300 suits the wider windows. Those 256 or 258 wide pass 230, so that
// the title ends inside them.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text = 0, int32_t right = 300)
{
    return { .name = name, .place = { 12, 4, right, 26 }, .color = kGold, .fontSize = 16, .text = text };
}

// --- Praise ----------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kStudy[] = {
    Title(u"statictext_title", 10305, 230),
    { .name = u"listview_item", .place = { 12, 36, 56, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_itemname", .place = { 66, 48, 240, 68 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 14, 88, 242, 128 }, .fontSize = 13 },
    { .name = u"imagestatic_barback", .place = { 26, 136, 230, 148 }, .art = &kShadeArt },
    { .name = u"imagestatic_progressbar", .place = { 28, 139, 216, 145 }, .art = &kBarsArt, .part = { 0, 0, 84, 4 } },
    { .name = u"imagestatic_progressbarhead",
        .place = { 216, 139, 228, 145 },
        .art = &kBarsArt,
        .part = { 72, 0, 84, 4 } },
    { .name = u"colorstatic_nopoint", .place = { 14, 134, 242, 152 }, .color = kGrey, .fontSize = 13, .text = 10315 },
    { .name = u"button_ok", .place = { 70, 158, 186, 182 }, .text = 10325 },
    { .name = u"statictext_explain2", .place = { 14, 190, 242, 208 }, .color = kGrey, .fontSize = 13 },
    { .name = u"button_call", .place = { 70, 212, 186, 236 } },
};
// The bar has two pieces: the body from 28 to 216 and the head from 216 to 228, which shows the
// last 12 pixels of the same picture at their own width. Together they leave 2 pixels of the back
// free at either end, as it reaches from 26 to 230. colorstatic_nopoint lies across the same spot,
// so the note and the bar get in each other's way if both are shown.
DRAWN_LAYOUT(cltFHouseGoodEyeDlg, { { 256, 248 } }, kStudy);

static constexpr ControlPlace kGlass[] = {
    { .name = u"statictext_title", .place = { 12, 6, 240, 26 }, .color = kGold },
    { .name = u"colorstatic_explain1", .place = { 14, 28, 242, 46 }, .fontSize = 13 },
    { .name = u"colorstatic_explain2", .place = { 14, 46, 242, 64 }, .fontSize = 13 },
    { .name = u"button_Use", .place = { 40, 70, 120, 92 }, .fontSize = 13 },
    { .name = u"button_close", .place = { 136, 70, 216, 92 }, .fontSize = 13, .text = 24 },
};
// Makes a new dialog at each call and hands its ownership to the caller. drawnGlass is given this
// function, not a finished dialog.
static std::unique_ptr<CDialogInterface> MakeGlass() { return std::make_unique<CFVisualGoodEyeDlg>(); }
// Registers by hand, with the three parts spelled out: how to make the dialog, the window's size,
// place and art, and its controls. As a static object it has no fixed order of construction
// against the statics of other source files, so what is passed here should not depend on those.
static const Registered<DrawnLayout> drawnGlass({ MakeGlass, { { 256, 100 }, {}, &kPanelArt }, kGlass });

// The heads of the columns stand just above the list and end with it at 430. The third has no text
// number, unlike the first two, so its words are not fixed here.
static constexpr ControlPlace kBoard[] = {
    Title(u"statictext_title", 4112),
    { .name = u"colorstatic_explain1", .place = { 14, 32, 430, 50 }, .fontSize = 13 },
    { .name = u"button_popularity", .place = { 10, 54, 150, 76 }, .art = &kTabArt, .fontSize = 13, .text = 10335 },
    { .name = u"button_goodeye", .place = { 152, 54, 292, 76 }, .art = &kTabArt, .fontSize = 13, .text = 10345 },
    { .name = u"colorstatic_columtitle1", .place = { 14, 80, 200, 98 }, .color = kGrey, .fontSize = 13, .text = 10355 },
    { .name = u"colorstatic_columtitle2",
        .place = { 248, 80, 340, 98 },
        .color = kGrey,
        .fontSize = 13,
        .text = 10365 },
    { .name = u"colorstatic_columtitle3", .place = { 346, 80, 430, 98 }, .color = kGrey, .fontSize = 13 },
    { .name = u"listbox_list", .place = { 10, 100, 430, 388 } },
    { .name = u"button_prev10", .place = { 10, 396, 44, 418 }, .text = 10375 },
    { .name = u"button_prev", .place = { 48, 396, 78, 418 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 82, 396, 142, 418 } },
    { .name = u"button_next", .place = { 146, 396, 176, 418 }, .text = 9717 },
    { .name = u"button_next10", .place = { 180, 396, 214, 418 }, .text = 10385 },
    { .name = u"button_random", .place = { 226, 395, 326, 419 }, .text = 10395 },
    { .name = u"button_visit", .place = { 332, 395, 430, 419 }, .text = 10405 },
};
DRAWN_LAYOUT(cltFHouseGoodEyeBoardDlg, { { 440, 430 } }, kBoard);

// --- The steward -----------------------------------------------------------------------------------------------------

static constexpr int32_t kLine = 48;
// Ten rows fit: the tenth begins at 34 + 9 * 48 = 466 and ends at 516, just above the page buttons
// at 518. A row is 50 high but steps by 48, so neighbours overlap by 2 pixels. Back, picture and
// name step by kLine together, which keeps them in line.
static constexpr ControlPlace kPraised[] = {
    { .name = u"colorstatic_title", .place = { 12, 5, 290, 25 }, .color = kGold, .fontSize = 16, .text = 10415 },
    { .name = u"imagestatic_slot%d", .place = { 8, 34, 310, 84 }, .step = { 0, kLine }, .art = &kStewardRowArt },
    { .name = u"listview_deco%d", .place = { 12, 36, 56, 80 }, .step = { 0, kLine }, .art = &kNoArt, .cell = kCell },
    { .name = u"colorstatic_deconame%d", .place = { 66, 49, 300, 69 }, .step = { 0, kLine } },
    { .name = u"button_prev", .place = { 90, 518, 120, 540 }, .text = 9716 },
    { .name = u"static_page", .place = { 124, 518, 186, 540 } },
    { .name = u"button_next", .place = { 190, 518, 220, 540 }, .text = 9717 },
};
DRAWN_LAYOUT(CFHouseStewardDecoGoodEye, { { 318, 550 }, { 354, 50 } }, kPraised);

static constexpr ControlPlace kNotice[] = {
    { .name = u"imagestatic_char", .place = { 8, 8, 58, 70 }, .art = &kNoArt },
    { .name = u"colorstatic_text", .place = { 68, 12, 272, 68 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFHouseStewardPopupDlg, { { 280, 78 }, {}, &kFieldArt }, kNotice);

// The words end at 272 and the figure begins at 312, both on a sheet that ends at 420. The rest of
// the 730 wide window stays bare, as the window has no art.
static constexpr ControlPlace kGreeting[] = {
    { .name = u"imagestatic_textbg", .place = { 0, 38, 420, 134 }, .art = &kSheetArt },
    { .name = u"imagestatic_charview", .place = { 312, 40, 372, 132 }, .art = &kNoArt }, // beside his words
    { .name = u"statictext_name", .place = { 0, 46, 272, 66 }, .color = kGold },
    { .name = u"colorstatic_text", .place = { 0, 70, 272, 128 } },
};
DRAWN_LAYOUT_OF(590, { { 730, 140 }, { 0, 404 }, &kNoArt }, kGreeting); // where no heads are

// --- Supper and thanks -----------------------------------------------------------------------------------------------

static constexpr ControlPlace Tick(std::u16string_view name, int32_t row, int32_t text)
{
    // A box is 18 high and the next begins 22 lower, so row 3 reaches from 150 to 168.
    return { .name = name, .place = { 24, 84 + 22 * row, 230, 102 + 22 * row }, .text = text };
}
// The row number decides where a box stands, not its order in the table: the mercenaries are
// listed fifth but stand third, in row 2. Row 5 ends at 212 and the buttons begin at 222, so a
// seventh box needs a taller window.
static constexpr ControlPlace kAsked[] = {
    Title(u"statictext_title", 10425, 230),
    { .name = u"colorstatic_explain", .place = { 14, 34, 246, 72 }, .fontSize = 13, .text = 10435 },
    Tick(u"checkbox_friend", 0, 10445),
    Tick(u"checkbox_party", 1, 10455),
    Tick(u"checkbox_guild", 3, 10465), // who has none is not asked about it
    Tick(u"checkbox_nation", 4, 10475),
    Tick(u"checkbox_mercenary", 2, 10485),
    Tick(u"checkbox_master", 5, 10495),
    { .name = u"button_supperstart", .place = { 24, 222, 124, 246 }, .text = 10505 },
    { .name = u"button_suppercancle", .place = { 134, 222, 234, 246 }, .text = 24 },
};
DRAWN_LAYOUT(CFHouseSupperSetDlg, { { 258, 258 }, { 384, 200 } }, kAsked);

// The four digits of the timer are listed singly because a gap in the middle breaks the even step:
// they begin at 48, 62, 90 and 104. They start with the picture's upper strip, 0 to 21. The count
// uses the strip from 21 to 44 and is evenly spaced, so one entry with a step of 14 is enough. The
// bar takes the strip from 4 to 8 of the picture whose first strip serves the bar in kStudy.
static constexpr ControlPlace kTable[] = {
    { .name = u"statictext_suppername", .place = { 10, 6, 270, 26 }, .color = kGold },
    { .name = u"imagestatic_bar", .place = { 12, 30, 268, 36 }, .art = &kBarsArt, .part = { 0, 4, 84, 8 } },
    { .name = u"imagestatic_timer", .place = { 80, 41, 180, 65 }, .art = &kSupperSignArt },
    { .name = u"colorstatic_timer0", .place = { 48, 42, 62, 63 }, .art = &kSupperDigitArt, .part = { 0, 0, 20, 21 } },
    { .name = u"colorstatic_timer1", .place = { 62, 42, 76, 63 }, .art = &kSupperDigitArt, .part = { 0, 0, 20, 21 } },
    { .name = u"colorstatic_timer2", .place = { 90, 42, 104, 63 }, .art = &kSupperDigitArt, .part = { 0, 0, 20, 21 } },
    { .name = u"colorstatic_timer3", .place = { 104, 42, 118, 63 }, .art = &kSupperDigitArt, .part = { 0, 0, 20, 21 } },
    { .name = u"colorstatic_count%d",
        .place = { 216, 41, 230, 64 },
        .step = { 14, 0 },
        .art = &kSupperDigitArt,
        .part = { 0, 21, 22, 44 } },
    { .name = kCaption, .place = { 184, 43, 216, 63 }, .color = kGrey, .fontSize = 13, .text = 79253 },
};
DRAWN_LAYOUT(CFHouseSupperNoticeDlg, { { 280, 72 }, { 0, 40 }, &kSheetArt }, kTable);

// imagestatic_flim shades what lies below the title, from 30 down, and leaves a border of 2 pixels
// at the sides and the bottom. It lies over both buttons too.
static constexpr ControlPlace kThanks[] = {
    Title(u"statictext_title", 10515, 230),
    { .name = u"colorstatic_notice", .place = { 14, 36, 246, 76 } },
    { .name = u"colorstatic_information",
        .place = { 14, 80, 246, 120 },
        .color = kGrey,
        .fontSize = 13,
        .text = 10525 },
    { .name = u"button_send", .place = { 24, 130, 124, 154 }, .text = 10535 },
    { .name = u"button_cancle", .place = { 134, 130, 234, 154 }, .text = 10545 },
    { .name = u"imagestatic_flim", .place = { 2, 30, 256, 164 }, .art = &kShadeArt },
};
DRAWN_LAYOUT(CFHouseSendHeartDlg, { { 258, 166 } }, kThanks);

// The two buttons keep the columns they have in kAsked and kThanks, 24 to 124 and 134 to 234.
static constexpr ControlPlace kWords[] = {
    Title(u"statictext_title", 10555, 230),
    { .name = u"imeedit_message", .place = { 12, 36, 246, 126 }, .text = 10565 },
    { .name = u"button_send", .place = { 24, 134, 124, 158 }, .text = 9755 },
    { .name = u"button_cancle", .place = { 134, 134, 234, 158 }, .text = 24 },
};
DRAWN_LAYOUT(CFHouseSendHeartMsgDlg, { { 258, 170 } }, kWords);

// --- Which house -----------------------------------------------------------------------------------------------------

static constexpr ControlPlace Row(std::u16string_view name, Rect place, const Art* art)
{
    // Back, picture and name of a house go through here so that they share the step of 54. Two
    // rows end at 138. A third would begin at 142 and run into what stands below, the button at
    // 146 in kOthers or the explanation at 144 in kOwn.
    return { .name = name, .place = place, .step = { 0, 54 }, .art = art, .cell = kCell };
}
static constexpr ControlPlace kOthers[] = {
    { .name = u"statictext_itemname", .place = { 12, 5, 210, 25 }, .color = kGold, .fontSize = 16 },
    Row(u"imagestatic_destselect%d", { 8, 34, 228, 84 }, &kPackRowArt),
    Row(u"listview_destselect%d", { 11, 37, 55, 81 }, &kNoArt),
    Row(u"statictext_destname%d", { 64, 49, 222, 69 }, nullptr),
    { .name = u"button_request", .place = { 60, 146, 176, 170 }, .text = 10405 },
};
DRAWN_LAYOUT(CFHouseSelectDlg, { { 236, 182 }, { 390, 240 } }, kOthers);

// The rows are those of kOthers, and the window opens at the same spot. It is 38 higher, 220
// against 182, to make room for the explanation above the button.
static constexpr ControlPlace kOwn[] = {
    { .name = u"statictext_itemname", .place = { 12, 5, 210, 25 }, .color = kGold, .fontSize = 16 },
    Row(u"imagestatic_destselect%d", { 8, 34, 228, 84 }, &kPackRowArt),
    Row(u"listview_destselect%d", { 11, 37, 55, 81 }, &kNoArt),
    Row(u"statictext_destname%d", { 64, 49, 222, 69 }, nullptr),
    { .name = u"colorstatic_house_explain", .place = { 12, 144, 226, 180 }, .fontSize = 13, .text = 10575 },
    { .name = u"button_delete", .place = { 60, 184, 176, 208 }, .text = 10585 },
};
DRAWN_LAYOUT(CFHouseMyHouseInfoDlg, { { 236, 220 }, { 390, 240 } }, kOwn);

// A ware's back is 49 high, so this step leaves 3 pixels between two of them. Five fit: the fifth
// ends at 62 + 4 * 52 + 49 = 319, above the page buttons at 328.
static constexpr Point kNextWare = { 0, 52 };
// The five entries with %d share kNextWare, which keeps a ware's parts in one line.
// statictext_gold has a text but no textStep, so its number 10665 does not count up from row to
// row.
static constexpr ControlPlace kForSale[] = {
    Title(u"statictext_title", 10635),
    { .name = u"button_house", .place = { 10, 34, 110, 56 }, .art = &kTabArt, .fontSize = 13, .text = 10645 },
    { .name = u"statictext_text1", .place = { 120, 36, 370, 54 }, .color = kGrey, .fontSize = 13, .text = 10655 },
    { .name = u"imagestatic_selectback%d", .place = { 10, 62, 370, 111 }, .step = kNextWare, .art = &kHouseWareArt },
    { .name = u"listview_item%d", .place = { 14, 64, 58, 108 }, .step = kNextWare, .art = &kNoArt, .cell = kCell },
    { .name = u"statictext_itemname%d", .place = { 68, 77, 220, 97 }, .step = kNextWare },
    { .name = u"statictext_point%d", .place = { 220, 77, 320, 97 }, .step = kNextWare, .color = kGold },
    { .name = u"statictext_gold%d", .place = { 326, 77, 366, 97 }, .step = kNextWare, .fontSize = 13, .text = 10665 },
    { .name = u"button_left", .place = { 10, 328, 40, 350 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 44, 328, 104, 350 } },
    { .name = u"button_rigth", .place = { 108, 328, 138, 350 }, .text = 9717 },
    { .name = u"button_buy", .place = { 270, 327, 370, 351 }, .text = 10675 },
};
DRAWN_LAYOUT(CFHouseNPCSellItemDlg, { { 380, 362 }, { 60, 160 } }, kForSale);

// The window is 54 high and holds two buttons, the second from 28 to 50. A third would end at 74,
// so it needs a taller window.
static constexpr ControlPlace kHomes[] = {
    { .name = u"button_house%d", .place = { 4, 4, 176, 26 }, .step = { 0, 24 } },
};
DRAWN_LAYOUT(CFHouseWarpDlg, { { 180, 54 }, {}, &kFieldArt }, kHomes);
