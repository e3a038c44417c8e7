// The book of star stones: on the left what can be done with them, and the bag; on the right the stones themselves.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/starstone/FStarStoneCelebrateMsg.h"
#include "dialogs/starstone/FStarStoneCompositionDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/starstone/FStarStoneInitSocket.h"
#include "dialogs/starstone/FStarStoneInsertDlg.h"
#include "dialogs/starstone/FStarStoneRegisterDlg.h"
#include "dialogs/starstone/FStarStoneSetSocket.h"

using namespace demo;

// Tables fixed at build time say where the controls of the star stone windows stand and which art,
// colour and text number they take. Places are left, top, right and bottom, counted from the
// corner of the window. DRAWN_LAYOUT then ties a table and the size of its window to a dialog
// class. A name with %d stands for several controls, each next one moved on by .step where one is
// given. The book keeps a field of 300 by 250 free, and four pages have just this size through
// kPage; the window for giving stones stands apart from them.
static constexpr Size kCell = { 44, 44 };
// A step is one cell of 44 and a gap of 2, so kStep has to grow with kCell. kPanelWidth sets both
// the left side of the book and the width of the pages, which keeps the two equal.
static constexpr int32_t kStep = 46, kPanelWidth = 300;
// This part is 13 by 13, as large as the place of imagestatic_RegisterKey_%s, so the mark keeps
// its own size.
static constexpr Rect kTick = { 31, 5, 44, 18 }; // of the mark for a choice
static constexpr Rect kBar = { 0, 0, 60, 5 };

// --- The book --------------------------------------------------------------------------------------------------------

static constexpr int32_t kLeft = 14;

// A row of stones holds ten cells: 332 + 10 * 46 = 792, the right edge shared with the buttons and
// the words below. Rows go down by 46, so five end at 298, above the page buttons at 308; a sixth
// would run over them. The titles have no .step and so share one place, while .textStep makes
// their text numbers 28508, 28518 and so on. The chosen mark is 48 wide, which lets it stand out
// by 2 on either side of a cell of 44.
static constexpr ControlPlace kBook[] = {
    { .name = u"statictext_title", .place = { 40, 4, 760, 26 }, .color = kGold, .fontSize = 16, .text = 28208 },
    { .name = u"statictext_view", .place = { 548, 40, 648, 58 }, .text = 28238 },
    { .name = u"combobox_Sort", .place = { 332, 38, 512, 60 } },
    { .name = u"checkbox_view", .place = { 524, 40, 542, 58 } },
    { .name = u"listview_key%d",
        .place = { 332, 68, 332 + 10 * kStep, 68 + kStep },
        .step = { 0, kStep },
        .art = &kPanelArt,
        .cell = kCell,
        .cellGap = kStep - kCell.width },
    { .name = u"imagestatic_RegisterKey_%s", .place = { 0, 0, 13, 13 }, .art = &kChoiceArt, .part = kTick },
    { .name = u"imagestatic_SelectKey", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 332, 308, 372, 330 }, .text = 9542 },
    { .name = u"statictext_pagenumber", .place = { 376, 308, 446, 330 } },
    { .name = u"button_next", .place = { 450, 308, 490, 330 }, .text = 9543 },
    { .name = u"button_keyregister", .place = { 580, 308, 684, 332 }, .text = 28218 },
    { .name = u"button_outkey", .place = { 688, 308, 792, 332 }, .text = 28228 },
    { .name = u"colorstatic_StarstoneInfo", .place = { 336, 344, 792, 364 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_StarstoneInfo2", .place = { 336, 368, 792, 482 } },
    { .name = u"button_StoneInsert", .place = { kLeft, 38, kLeft + 73, 62 }, .text = 28468 },
    { .name = u"button_Composition", .place = { kLeft + 75, 38, kLeft + 148, 62 }, .text = 28478 },
    { .name = u"button_SetSocket", .place = { kLeft + 150, 38, kLeft + 223, 62 }, .text = 28488 },
    { .name = u"button_InitSocket", .place = { kLeft + 225, 38, kLeft + kPanelWidth, 62 }, .text = 28498 },
    { .name = u"colorstatic_Title%d",
        .place = { kLeft + 4, 70, kLeft + kPanelWidth, 90 },
        .color = kGold,
        .fontSize = 16,
        .text = 28508,
        .textStep = 10 },
    { .name = u"statictext_standard", .place = { kLeft, 94, kLeft + kPanelWidth, 344 } },
    { .name = u"statictext_solinven", .place = { kLeft + 27, 352, kLeft + 273, 484 } },
    { .name = u"button_help", .place = { 752, 38, 792, 60 }, .text = 9541 },
};
// 806 leaves 14 free to the right of 792, the same margin as kLeft. The pages fit into
// statictext_standard, from 94 to 344, so its height and that of kPage must change together.
DRAWN_LAYOUT(FStarStoneDictionary, { { 806, 496 } }, kBook);

// --- Its pages -------------------------------------------------------------------------------------------------------

static constexpr WindowPlace kPage{ { kPanelWidth, 250 }, {}, &kPanelArt };

// Gives the pages one and the same gauge, with 20 free on both sides of a page 300 wide. The
// caller chooses the height, since the page with sockets needs it lower: 176 instead of 160.
static constexpr ControlPlace Gauge(int32_t top)
{
    return { .name = u"imagestatic_parameter", .place = { 20, top, 280, top + 8 }, .art = &kGaugeArt, .part = kBar };
}
// The caller gives the upper left corner alone; the size follows from the cell of 44. For a thing
// in the middle of a page, left is (300 - 44) / 2 = 128.
static constexpr ControlPlace Thing(std::u16string_view name, int32_t left, int32_t top)
{
    return { .name = name, .place = { left, top, left + 44, top + 44 }, .art = &kPlaceArt, .cell = kCell };
}

// The two buttons are 126 wide with 8 between them, from 20 to 280, the same edges as the gauge
// above.
static constexpr ControlPlace kOpen[] = {
    { .name = u"statictext_text1", .place = { 10, 10, 290, 50 }, .text = 28268 },
    Thing(u"listview_targetitem", 128, 80),
    Gauge(160),
    { .name = u"button_autoinsert", .place = { 20, 206, 146, 232 }, .text = 28258 },
    { .name = u"button_start", .place = { 154, 206, 280, 232 }, .text = 28248 },
};
DRAWN_LAYOUT(FStarStoneSetSocket, kPage, kOpen);

// Two things are needed here, so neither takes the middle at 128: they stand at 70 and 190, and
// the grey words fit between them, from 120 to 184.
static constexpr ControlPlace kReset[] = {
    { .name = u"statictext_text1", .place = { 10, 10, 290, 50 }, .text = 28278 },
    Thing(u"listview_targetitem", 70, 80),
    { .name = u"statictext_text2", .place = { 120, 92, 184, 112 }, .color = kGrey, .text = 28288 },
    Thing(u"listview_Material", 190, 80),
    Gauge(160),
    { .name = u"button_autoinsert", .place = { 20, 206, 146, 232 }, .text = 28258 },
    { .name = u"button_start", .place = { 154, 206, 280, 232 }, .text = 28248 },
};
DRAWN_LAYOUT(FStarStoneInitSocket, kPage, kReset);

// A socket of 44 and a gap of 14. Three of them reach from 70 to 230, which leaves 70 free on both
// sides of the page.
static constexpr Point kNextSocket = { 58, 0 };

// The closed picture, the open picture and the list of a socket lie on the same spot and must keep
// the same place and step. The list has kNoArt, so that the picture of its socket remains the
// ground. With kNextSocket the second socket begins at 128, right under the target.
static constexpr ControlPlace kInsert[] = {
    { .name = u"statictext_text1", .place = { 10, 8, 290, 44 }, .text = 28298 },
    Thing(u"listview_targetitem", 128, 50),
    { .name = u"imagestatic_MatialClose%d", .place = { 70, 110, 114, 154 }, .step = kNextSocket, .art = &kShadeArt },
    { .name = u"imagestatic_MatialOpen%d", .place = { 70, 110, 114, 154 }, .step = kNextSocket, .art = &kPlaceArt },
    { .name = u"listview_Socket%d",
        .place = { 70, 110, 114, 154 },
        .step = kNextSocket,
        .art = &kNoArt,
        .cell = kCell },
    { .name = u"imagestatic_SelectSlot", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    Gauge(176),
    { .name = u"button_Auto", .place = { 20, 206, 146, 232 }, .text = 28258 },
    { .name = u"button_Start", .place = { 154, 206, 280, 232 }, .text = 28248 },
};
DRAWN_LAYOUT(FStarStoneInsertDlg, kPage, kInsert);

// Five cells with a step of 54 reach from 20 to 280, which leaves 10 inside the frame on both
// sides. imagestatic_Tootip%d repeats place and step of the cells, so a change to one has to be
// made to the other. The single button keeps the width of 126 and stands in the middle: (300 -
// 126) / 2 = 87.
static constexpr ControlPlace kFuse[] = {
    { .name = u"imagestatic_frame", .place = { 10, 34, 290, 106 }, .art = &kPanelArt },
    { .name = u"listview_Matrial%d", .place = { 20, 48, 64, 92 }, .step = { 54, 0 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"imagestatic_Tootip%d", .place = { 20, 48, 64, 92 }, .step = { 54, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_SelectSlot", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"statictext_gold", .place = { 20, 118, 130, 138 }, .color = kGrey, .text = 28318 },
    { .name = u"statictext_most", .place = { 20, 142, 130, 162 }, .color = kGrey, .text = 28328 },
    { .name = u"statictext_least", .place = { 20, 166, 130, 186 }, .color = kGrey, .text = 28338 },
    { .name = u"colorstatic_Gold", .place = { 140, 118, 280, 138 } },
    { .name = u"colorstatic_MaxValue", .place = { 140, 142, 280, 162 } },
    { .name = u"colorstatic_MinValue", .place = { 140, 166, 280, 186 } },
    { .name = u"imagestatic_arrow", .place = { 142, 188, 158, 204 }, .art = &kNoArt },
    { .name = u"button_Start", .place = { 87, 206, 213, 232 }, .text = 28248 },
};
DRAWN_LAYOUT(FStarStoneCompositionDlg, kPage, kFuse);

// --- Stones to give --------------------------------------------------------------------------------------------------

static constexpr int32_t kRow = 50;

// Ten rows of kRow end at 34 + 500 = 534, just above the page buttons at 540. Picture, name and
// cell go down by the same kRow and so stay together: the third row begins at 134, its cell at 137
// and its name at 148. A cell of 44 leaves 3 above and below in a row of 50. Whoever changes kRow
// must also look at .part, where the height of 50 is written out.
static constexpr ControlPlace kGive[] = {
    { .name = u"imagestatic_body", .place = { 0, 30, 240, 560 }, .art = &kNoArt },
    { .name = u"imagestatic_tail", .place = { 0, 560, 240, 598 }, .art = &kNoArt },
    { .name = u"statictext_itemname", .place = { 10, 4, 210, 24 }, .color = kGold, .text = 28308 },
    { .name = u"button_Ok", .place = { 60, 564, 180, 590 }, .text = 28218 },
    { .name = u"button_Left", .place = { 70, 540, 102, 560 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 104, 540, 164, 560 } },
    { .name = u"button_Right", .place = { 166, 540, 198, 560 }, .text = 9543 },
    { .name = u"checkbox_AllSelect", .place = { 12, 540, 66, 558 }, .fontSize = 13, .text = 28368 },
    { .name = u"imagestatic_destselect%d",
        .place = { 10, 34, 230, 34 + kRow },
        .step = { 0, kRow },
        .art = &kPackRowArt,
        .part = { 0, 0, 220, 50 } },
    { .name = u"statictext_destname%d", .place = { 64, 48, 226, 68 }, .step = { 0, kRow } },
    { .name = u"listview_destselect%d",
        .place = { 14, 37, 58, 81 },
        .step = { 0, kRow },
        .art = &kNoArt,
        .cell = kCell },
};
// The height is where imagestatic_tail ends, 598. The second pair is the corner of the window on
// the screen.
DRAWN_LAYOUT(FStarStoneRegisterDlg, { { 240, 598 }, { 20, 60 } }, kGive);
