// The town hall as its ruler sees it, and the buildings where one learns to fight. Pages stand in the buildings' common
// window.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

// Constant tables give named controls a rectangle and, for many, a text number or art, and the
// macro after a table ties it to a window number, with a second number for a page of that window.
// Rectangles are left, top, right, bottom inside the window or page. Small functions work out the
// repeated rectangles from a top or a row, so columns stay in line when entries are added. The
// pages share kPage, so their controls have to fit 384 by 366; the separate windows carry their
// own size beside their table.
static constexpr WindowPlace kPage{ { 384, 366 }, {}, &kPanelArt };

static constexpr ControlPlace Strip(std::u16string_view name, int32_t top)
{
    // The strip runs from 4 to 380, which leaves 4 free on both sides of the 384 wide page; a
    // wider kPage needs a new right edge here too.
    return { .name = name, .place = { 4, top, 380, top + 20 }, .art = &kTitleArt };
}
static constexpr ControlPlace StripTitle(std::u16string_view name, int32_t top, int32_t text)
{
    // Same top and height as Strip, so giving one top to both lays the words on the strip, 6
    // inside its left edge.
    return Heading(name, { 10, top, 370, top + 20 }, text);
}

// --- Where one learns to fight ---

static constexpr ControlPlace kSchool[] = {
    Strip(u"imagestatic_title", 4),
    StripTitle(u"statictext_title", 4, 40028),
    { .name = u"listbox_enemy", .place = { 8, 30, 376, 322 } },
    Push(u"button_lgtrain", { 92, 332, 188, 356 }),
    Push(u"button_mttrain", { 196, 332, 292, 356 }),
};
// The buttons take 92 to 188 and 196 to 292, so the pair is centred on 192, half the page's width.
DRAWN_PAGE_LAYOUT(101, 0, kPage, kSchool);

static constexpr ControlPlace kCentre[] = {
    Strip(u"imagestatic_title", 4),
    StripTitle(u"statictext_title", 4, 40029),
    Lines(u"colorstatic_notice", { 14, 34, 370, 300 }),
    Push(u"button_warp", { 132, 326, 252, 350 }, 4497),
};
DRAWN_PAGE_LAYOUT(87, 0, kPage, kCentre);

static constexpr ControlPlace kCentreRanks[] = {
    Strip(u"imagestatic_title", 4),
    StripTitle(u"statictext_title", 4, 40030),
    { .name = u"listbox_fightrank", .place = { 8, 30, 376, 326 } },
    Heading(u"statictext_myrankinfo", { 14, 336, 370, 356 }),
};
// Window 87 has two tables, told apart by this second number: 0 goes with kCentre and 1 with
// kCentreRanks.
DRAWN_PAGE_LAYOUT(87, 1, kPage, kCentreRanks);

// --- What the ruler does ---

static constexpr ControlPlace Task(std::u16string_view name, int32_t row, int32_t text)
{
    // Rows are 58 apart: row 4 starts at 10 + 4 * 58 = 242 and ends at 282, well inside the page's
    // 366.
    return Line(name, { 14, 10 + row * 58, 250, 50 + row * 58 }, text);
}
static constexpr ControlPlace Do(std::u16string_view name, int32_t row, int32_t text)
{
    // The step of 58 must equal the one in Task, or buttons drift away from their words; row 4
    // gives 246 to 270.
    return Push(name, { 262, 14 + row * 58, 372, 38 + row * 58 }, text);
}

// Row 1 also holds a box, placed by hand at 98 to 120: below its button, which ends at 96, and
// above row 2, which starts at 126. It does not follow the row formula, so a new step means moving
// it as well.
static constexpr ControlPlace kRuler[] = {
    Task(u"statictext_text1", 0, 40031),
    Do(u"button_construct", 0, 40032),
    Task(u"statictext_text2", 1, 40033),
    { .name = u"combobox_struct", .place = { 14, 98, 250, 120 } },
    Do(u"button_berank", 1, 40034),
    Task(u"statictext_text3", 2, 40035),
    Do(u"button_setnotice", 2, 31361),
    Task(u"statictext_text4", 3, 40036),
    Do(u"button_inputmoneytoguild", 3, 28228),
    Task(u"statictext_text5", 4, 40037),
    Do(u"button_design", 4, 40038),
};
DRAWN_OWNERS_PAGE_LAYOUT(78, kPage, kRuler);

// Two columns, 14 to 264 and 276 to 526, are both 250 wide, and the lower buttons are centred
// under them at 139 and 401. A list has the same rectangle as the picture behind it, so the two
// must be moved together.
static constexpr ControlPlace kBuilding[] = {
    Heading(u"statictext_construction", { 12, 4, 500, 24 }, 40039),
    Heading(u"statictext_structure", { 14, 34, 260, 52 }, 72023),
    Picture(u"imagestatic_listback1", { 14, 54, 264, 254 }),
    Picture(u"magestatic_listback2", { 276, 54, 526, 254 }),
    { .name = u"listbox_structure", .place = { 14, 54, 264, 254 } },
    Heading(u"statictext_able_structure", { 276, 34, 520, 52 }, 40040),
    { .name = u"listbox_able_structure", .place = { 276, 54, 526, 254 } },
    Heading(u"statictext_position", { 14, 262, 264, 280 }, 40041),
    Many(Push(u"button_position%s", { 14, 284, 38, 308 }, 40129), { 28, 0 }, 1),
    Line(u"statictext_smalltitle1", { 14, 318, 100, 336 }, 9746),
    Line(u"statictext_destruction", { 104, 318, 264, 336 }),
    Line(u"statictext_smalltitle2", { 276, 318, 362, 336 }, 9746),
    Line(u"statictext_construction1", { 366, 318, 526, 336 }),
    Push(u"button_destruction", { 84, 346, 194, 370 }, 40042),
    Push(u"button_construction", { 346, 346, 456, 370 }, 40043),
};
DRAWN_LAYOUT_OF(79, { { 540, 382 } }, kBuilding);

static constexpr ControlPlace kOwner[] = {
    Heading(u"statictext_title", { 12, 4, 360, 24 }, 40044),
    Heading(u"statictext_title2", { 14, 34, 370, 52 }),
    Picture(u"imagestatic_listBack", { 14, 56, 374, 276 }),
    { .name = u"listbox_candidate", .place = { 14, 56, 374, 276 } },
    Push(u"button_appointment", { 134, 286, 254, 310 }, 40045),
};
DRAWN_LAYOUT_OF(80, { { 388, 322 } }, kOwner);

static constexpr ControlPlace kMessage[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40035),
    Picture(u"imagestatic_explainbg1", { 14, 34, 346, 104 }),
    Lines(u"editbox_oldmessage", { 18, 38, 342, 100 }),
    { .name = u"editbox_message", .place = { 14, 112, 346, 136 } },
    Push(u"button_set", { 130, 146, 230, 170 }, 9272),
};
DRAWN_LAYOUT_OF(81, { { 360, 182 } }, kMessage);

// Some names here occur again in kMoney with other places and texts; the window number keeps the
// two tables apart.
static constexpr ControlPlace kApplication[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40046),
    Picture(u"imagestatic_explainbg", { 14, 34, 346, 124 }),
    Lines(u"editbox_explain", { 20, 38, 340, 120 }),
    Line(u"statictext_makeguild", { 14, 134, 130, 154 }, 967),
    { .name = u"editbox_guildpoint", .place = { 134, 132, 254, 156 } },
    Line(u"statictext_point", { 262, 134, 346, 154 }, 6787),
    Push(u"button_apply", { 130, 166, 230, 190 }, 31101),
};
DRAWN_LAYOUT_OF(97, { { 360, 202 } }, kApplication);

static constexpr ControlPlace kMoney[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40047),
    Picture(u"imagestatic_explainbg", { 14, 34, 346, 104 }),
    Lines(u"editbox_explain", { 20, 38, 340, 100 }),
    Line(u"statictext_makeguild", { 14, 114, 130, 134 }, 9313),
    { .name = u"editbox_guildpoint", .place = { 134, 112, 284, 136 } },
    Line(u"statictext_gold1", { 290, 114, 346, 134 }, 229),
    Lines(u"editbox_inputmoney", { 134, 140, 346, 160 }, 0, 13),
    Push(u"button_input", { 130, 170, 230, 194 }, 40048),
};
// The height is the last button's end plus 12, 194 + 12 = 206, as in the other windows of this
// file that have their own size.
DRAWN_LAYOUT_OF(98, { { 360, 206 } }, kMoney);
