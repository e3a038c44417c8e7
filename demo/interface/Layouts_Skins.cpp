// What mercenaries wear over their own look.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/StageArt.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"

using namespace demo;

// Places the parts of one dialog: a grid of skins on the left, the chosen item's details on the
// right and a list of stats below. Each entry ties a control's name to a rectangle of left, top,
// right and bottom; a name with %d stands for a numbered row of controls. The skin cells stand 76
// apart, two to a row, with rows 60 apart, so the fourth starts at 106, 108. A third row would
// start at 168 and run into button_left at 166. imagestatic_select and imagestatic_set are placed
// on the first cell.
static constexpr ControlPlace kSkinSet[] = {
    { .name = u"statictext_title", .place = { 12, 4, 130, 26 }, .color = kGold, .fontSize = 16, .text = 31001 },
    { .name = u"statictext_solName", .place = { 132, 4, 300, 26 }, .color = kDimText },
    { .name = u"imagestatic_border", .place = { 8, 34, 172, 256 }, .art = &kPanelArt },
    { .name = u"imagestatic_skinBG%d", .art = &kNoArt },
    { .name = u"listview_skin%d",
        .place = { 30, 48, 74, 92 },
        .step = { 76, 0 },
        .art = &kPlaceArt,
        .cell = { 44, 44 },
        .perRow = 2,
        .rowStep = { 0, 60 } },
    { .name = u"imagestatic_select", .place = { 30, 48, 80, 98 }, .art = &kChosenArt },
    { .name = u"imagestatic_set", .place = { 30, 48, 43, 61 }, .art = &kChoiceArt, .part = { 31, 5, 44, 18 } },
    { .name = u"button_left", .place = { 44, 166, 84, 188 }, .text = 9542 },
    { .name = u"button_right", .place = { 96, 166, 136, 188 }, .text = 9543 },
    { .name = u"button_apply", .place = { 16, 198, 164, 222 }, .text = 31011 },
    { .name = u"button_reset", .place = { 16, 226, 164, 250 }, .text = 31021 },
    { .name = u"imagestatic_textBorder", .place = { 176, 34, 492, 256 }, .art = &kPanelArt },
    { .name = u"listview_targetitem", .place = { 184, 42, 228, 86 }, .art = &kPlaceArt, .cell = { 44, 44 } },
    { .name = u"listview_material", .place = { 440, 42, 484, 86 }, .art = &kPlaceArt, .cell = { 44, 44 } },
    { .name = u"colorstatic_itemtext1", .place = { 234, 42, 436, 88 }, .fontSize = 13 },
    { .name = u"colorstatic_itemtext2", .place = { 184, 94, 486, 174 }, .fontSize = 13 },
    { .name = u"checkbox_socketlock_%d",
        .place = { 184, 180, 264, 198 },
        .step = { 100, 0 },
        .fontSize = 13,
        .text = 31081 },
    { .name = u"imagestatic_parameter", .place = { 184, 206, 484, 216 }, .art = &kOrangeArt },
    { .name = u"button_start", .place = { 184, 226, 332, 250 }, .text = 31061 },
    { .name = u"button_change", .place = { 336, 226, 484, 250 }, .text = 31071 },
    { .name = u"imagestatic_textBorder3", .place = { 8, 260, 492, 466 }, .art = &kPanelArt },
    { .name = u"statictext_StatsListTitle", .place = { 16, 264, 484, 282 }, .color = kGold, .text = 31051 },
    // Below its title: news of filled sockets opens over the left side.
    { .name = u"colorstatic_StatsList", .place = { 206, 286, 486, 460 }, .fontSize = 13 },
    { .name = u"button_help", .place = { 396, 4, 456, 24 }, .fontSize = 12, .text = 9255 },
};
// The size follows from the panels: they end at 492 and 466, which leaves 8 pixels at the right
// and the bottom. Widen a panel and the window has to grow with it.
DRAWN_LAYOUT(CFSolSkinSetDlg, { { 500, 474 } }, kSkinSet);
