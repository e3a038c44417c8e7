// The ruler's trees and houses, the ways to event maps, and who has done most against an invasion.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFEventMapDlg.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"
#include "dialogs/town/CFCityhallDesignDlg.h"

using namespace demo;

// Fixes where the controls of three small windows stand, each table being followed by the
// registration that gives its dialog a size and, for two of them, a position. Rows are written out
// singly, as no control here comes in a series. Rectangles count from the window's own corner, so
// a window and its table have to be resized together.
static constexpr ControlPlace kDesign[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold, .text = 72003 },
    { .name = u"combobox_objtype", .place = { 14, 36, 164, 58 } },
    { .name = u"listbox_object", .place = { 14, 66, 164, 226 } },
    { .name = u"imagestatic_struture", .place = { 174, 36, 366, 180 }, .art = &kShadeArt },
    { .name = u"editbox_explain", .place = { 174, 186, 366, 226 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_select", .place = { 14, 234, 164, 258 }, .text = 72013 },
    { .name = u"statictext_subtitle2", .place = { 14, 268, 300, 288 }, .color = kGold, .text = 72023 },
    { .name = u"listbox_sofum", .place = { 14, 290, 366, 420 } },
    { .name = u"button_delete", .place = { 216, 428, 366, 452 }, .text = 72033 },
};
// The kinds and objects on the left and the picture with its explanation on the right both end at
// 226; the list below uses the full width, 14 to 366.
DRAWN_LAYOUT(CFCityhallDesignDlg, { { 380, 464 }, { 70, 120 } }, kDesign);

static constexpr ControlPlace kEventMaps[] = { { .name = u"button_event1", .place = { 0, 0, 190, 26 } } };
// The window is exactly as large as its one button, 190 by 26, and has no art, so change both
// sizes together.
DRAWN_LAYOUT(CFEventMapDlg, { { 190, 26 }, {}, &kNoArt }, kEventMaps);

// The three headings lie over the width of the lists, 10 to 250, and should follow any change to
// the columns there.
static constexpr ControlPlace kDefenders[] = {
    { .name = u"statictext_title", .place = { 12, 5, 220, 25 }, .color = kGold },
    { .name = u"statictext_rank", .place = { 12, 32, 52, 50 }, .color = kGold, .fontSize = 12 },
    { .name = u"statictext_charname", .place = { 54, 32, 176, 50 }, .color = kGold, .fontSize = 12 },
    { .name = u"statictext_point", .place = { 178, 32, 248, 50 }, .color = kGold, .fontSize = 12 },
    { .name = u"listbox_dashboard", .place = { 10, 52, 250, 118 } },
    { .name = u"listbox_myrank", .place = { 10, 124, 250, 170 } },
};
DRAWN_LAYOUT(CFHistoryInvasionEventRankDlg, { { 260, 180 }, { 60, 300 } }, kDefenders);
