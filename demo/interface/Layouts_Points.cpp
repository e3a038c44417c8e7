// Those who pay with points.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

// Places the controls of three windows that deal in points, each joined to its table by a number
// and not by a class, which is why no dialog headers are included. Label makes the small grey
// captions of the first window, all with the same left edge, width and height, so only the top and
// the text differ. The captions end at 130 and the values beside them start at 134. Both last
// arguments are plain integers, so swapping top and text still compiles.
static constexpr ControlPlace Label(std::u16string_view name, int32_t top, int32_t text)
{
    return { .name = name, .place = { 14, top, 130, top + 18 }, .color = kGrey, .fontSize = 13, .text = text };
}

// The caption for the number starts at 176 and its edit box at 174, because the box is 22 high and
// the caption 18: both have their middle at 185. The single cell of listview_inven fills its
// rectangle exactly, 264 - 220 = 44.
static constexpr ControlPlace kExchange[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold },
    { .name = u"editbox_npcname", .place = { 14, 32, 264, 52 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_chat", .place = { 14, 54, 264, 118 } },
    { .name = u"listview_inven", .place = { 220, 126, 264, 170 }, .cell = { 44, 44 } },
    Label(u"statictext_Ridingnametitle", 126, 12986),
    { .name = u"statictext_Ridingname", .place = { 14, 146, 214, 166 } },
    Label(u"statictext_num", 176, 136),
    { .name = u"editbox_exchangenum", .place = { 134, 174, 264, 196 } },
    Label(u"statictext_pointtitle", 202, 12996),
    { .name = u"statictext_Ridingpoint", .place = { 134, 202, 264, 220 }, .color = kGold },
    Label(u"statictext_holdpointtitle", 224, 14026),
    { .name = u"statictext_holdRidingpoint", .place = { 134, 224, 264, 242 }, .color = kGold },
    { .name = u"button_autoinput", .place = { 14, 250, 134, 274 }, .text = 14036 },
    { .name = u"button_exchange", .place = { 144, 250, 264, 274 }, .text = 14046 },
    { .name = u"statictext_iteminven", .place = { 16, 282, 17, 283 } },
};
// Below the one-unit marker at 282 the window keeps 426 - 282 = 144 free of listed controls.
DRAWN_LAYOUT_OF(471, { { 278, 426 }, { 60, 0 } }, kExchange);

// --- The milestone ---------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMilestone[] = {
    { .name = u"statictext_maintitle", .place = { 10, 4, 290, 24 }, .color = kGold, .text = 14316 },
    { .name = u"statictext_description", .place = { 16, 36, 304, 78 }, .fontSize = 13, .format = DT_WORDBREAK },
    { .name = u"statictext_rewardpointcaption", .place = { 16, 88, 190, 106 }, .color = kGrey, .text = 14326 },
    { .name = u"editbox_rewardpoint", .place = { 200, 86, 304, 108 } },
    { .name = u"statictext_curpoint", .place = { 16, 116, 190, 134 }, .color = kGrey, .text = 14336 },
    { .name = u"editbox_curpoint", .place = { 200, 114, 304, 136 } },
    { .name = u"button_getpoint", .place = { 100, 148, 220, 172 }, .text = 14346 },
};
// Text 14336 is the caption of the current points here and appears again in the table below, so a
// new wording shows in both windows.
DRAWN_LAYOUT_OF(848, { { 320, 186 } }, kMilestone);

// The button_buff%d entry is a row of squares 40 wide and 62 apart. Five fit, the last at 268 to
// 308; a sixth would end at 370, past the window's 340. With a font size of 1 a caption on them is
// too small to read, so they depend on a picture. The first name comes from the constant kCaption,
// while the rest are literals.
static constexpr ControlPlace kMiles[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32006 },
    { .name = u"button_buff%d",
        .place = { 20, 36, 60, 76 },
        .step = { 62, 0 },
        .art = &kNoArt,
        .color = kNight,
        .fontSize = 1 },
    { .name = u"colorstatic_explan", .place = { 16, 86, 324, 126 } },
    { .name = u"button_prev", .place = { 118, 132, 148, 154 }, .text = 9542 },
    { .name = u"statictext_page", .place = { 150, 132, 190, 154 } },
    { .name = u"button_next", .place = { 192, 132, 222, 154 }, .text = 9543 },
    { .name = u"statictext_etc1", .place = { 16, 164, 180, 182 }, .color = kGrey, .text = 14366 },
    { .name = u"statictext_point1", .place = { 190, 164, 320, 182 }, .color = kGold },
    { .name = u"statictext_etc2", .place = { 16, 186, 180, 204 }, .color = kGrey, .text = 14336 },
    { .name = u"statictext_point2", .place = { 190, 186, 320, 204 }, .color = kGold },
    { .name = u"button_usepoint", .place = { 110, 214, 230, 238 }, .text = 14376 },
};
DRAWN_LAYOUT_OF(849, { { 340, 252 } }, kMiles);
