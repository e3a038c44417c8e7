// What is made in the hero's house: by hand, and in its herb bed.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/SquadArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/CHouseFacilityDlg.h"
#include "dialogs/housing/CHouseFacility_RightclickDlg.h"

using namespace demo;

// Lays out the windows for crafting, for learning a craft and for the herb bed with its small
// menu. The two craft windows begin with the same three entries, a name, a gauge and the bar
// inside it, built by helpers without parameters so that they stand in the same spot in both. Each
// table is then bound to its dialog class by DRAWN_LAYOUT, together with the window's size and,
// where given, its position and background picture.
static constexpr ControlPlace Caption(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGrey, .fontSize = 13, .text = text };
}
static constexpr ControlPlace Who()
{
    return { .name = u"colorstatic_employeename", .place = { 12, 5, 290, 25 }, .color = kGold, .fontSize = 16 };
}
static constexpr ControlPlace Gauge()
{
    return { .name = u"imagestatic_StatLampSkin", .place = { 12, 32, 152, 42 }, .art = &kShadeArt };
}
static constexpr ControlPlace Energy()
{
    // The bar lies inside the gauge, 2 in from either end and 3 from top and bottom, so moving one
    // means moving the other. Its part takes the topmost strip, 84 by 4, of kBarsArt.
    return {
        .name = u"imagestatic_StatLampBar", .place = { 14, 35, 150, 39 }, .art = &kBarsArt, .part = { 0, 0, 84, 4 }
    };
}

// colorstatic_text1 and colorstatic_explain share one rectangle, so they serve by turns. The
// right-hand list runs from 68 to 240 to match the two stacked lists on its left.
static constexpr ControlPlace kCraft[] = {
    Who(),
    Gauge(),
    Energy(),
    Caption(u"statictext_subtitle1", { 12, 48, 160, 66 }, 10205),
    { .name = u"listbox_biglist", .place = { 10, 68, 172, 152 } },
    { .name = u"listbox_midlist", .place = { 10, 156, 172, 240 } },
    { .name = u"listbox_smalllist", .place = { 178, 68, 464, 240 } },
    { .name = u"listview_item", .place = { 12, 250, 56, 294 }, .art = &kPlaceArt, .cell = { 44, 44 } },
    { .name = u"colorstatic_text1", .place = { 68, 248, 462, 388 }, .fontSize = 13 },
    { .name = u"colorstatic_explain", .place = { 68, 248, 462, 388 }, .fontSize = 13 },
    Caption(u"statictext_text1", { 12, 400, 76, 418 }, 9742),
    { .name = u"editbox_count", .place = { 78, 398, 140, 420 } },
    { .name = u"button_start", .place = { 200, 397, 320, 421 }, .text = 10215 },
    { .name = u"button_return", .place = { 340, 397, 460, 421 }, .text = 10225 },
};
DRAWN_LAYOUT(CFHouseCraftDlg, { { 474, 432 } }, kCraft);

// Both pairs of lists use the same two columns, 10 to 168 and 174 to 332. The lower pair is only
// 60 high against 162 above.
static constexpr ControlPlace kLearn[] = {
    Who(),
    Gauge(),
    Energy(),
    Caption(u"statictext_subtitle1", { 12, 48, 200, 66 }, 10235),
    { .name = u"listbox_list01", .place = { 10, 68, 168, 230 } },
    { .name = u"listbox_list02", .place = { 174, 68, 332, 230 } },
    { .name = u"button_getskill", .place = { 174, 236, 250, 258 }, .fontSize = 13, .text = 10245 },
    { .name = u"button_cancel", .place = { 256, 236, 332, 258 }, .fontSize = 13, .text = 10255 },
    Caption(u"statictext_subtitle2", { 12, 262, 200, 280 }, 10265),
    { .name = u"listbox_list03", .place = { 10, 282, 168, 342 } },
    { .name = u"listbox_list04", .place = { 174, 282, 332, 342 } },
    { .name = u"colorstatic_explain", .place = { 14, 348, 330, 384 }, .fontSize = 13 },
    { .name = u"button_ok", .place = { 60, 390, 166, 414 }, .text = 10275 },
    { .name = u"button_back", .place = { 178, 390, 284, 414 }, .text = 10225 },
};
DRAWN_LAYOUT(CFHouseCraftSkillDlg, { { 342, 424 } }, kLearn);

// The start button begins at 366, 4 past the list's right edge, and ends 10 short of the window's
// width of 446.
static constexpr ControlPlace kGarden[] = {
    { .name = u"colorstatic_typetitle", .place = { 12, 5, 300, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_leveltext", .place = { 16, 60, 200, 80 } },
    { .name = u"colorstatic_exptext", .place = { 16, 100, 300, 120 } },
    { .name = u"colorstatic_facilitytext", .place = { 16, 140, 300, 160 } },
    Caption(u"colorstatic_managetitle", { 16, 214, 300, 234 }, 10285),
    { .name = u"listbox_managelist", .place = { 10, 245, 362, 331 } },
    { .name = u"button_start", .place = { 366, 267, 436, 287 }, .fontSize = 12, .text = 10295 },
};
DRAWN_LAYOUT(CHouseFacilityDlg, { { 446, 342 }, { 286, 160 } }, kGarden);

// The button keeps 6 free on both sides of a window 130 wide.
static constexpr ControlPlace kGardenMenu[] = {
    { .name = u"button_menu", .place = { 6, 12, 124, 31 }, .fontSize = 13 },
};
// The empty braces hold the position's place so that the background picture can follow as the
// third value.
DRAWN_LAYOUT(CHouseFacility_RightclickDlg, { { 130, 46 }, {}, &kFieldArt }, kGardenMenu);
