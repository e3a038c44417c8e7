// The book of facts: two pages of old paper side by side, and marks at its upper edge.
#include "demo/interface/BookArt.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/map/CFMonsterInfoPosDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/world/CFMonsterInfoDlg.h"
#include "dialogs/world/CFNPCInfoDlg.h"
#include "dialogs/world/CFVillageDetailInfo.h"

using namespace demo;

static constexpr Color kInk = 0xFF4A2E14, kRed = 0xFF8A2A18;
static constexpr int32_t kPageWidth = 373, kPageHeight = 510;
// These come to 393 and 726, which leaves 20 at the fold and 20 at the outer edge. The left page
// has the same margins as plain numbers, 20 and 353, so a new kPageWidth moves the right column
// but not those.
static constexpr int32_t kRight = kPageWidth + 20, kRightEnd = 2 * kPageWidth - 20; // of what stands on the right page

// One entry stands for a row of tabs. Each next tab lies 118 further right, 114 of tab and 4 of
// gap, and takes the next text: 9940, 9941, 9942 and so on. Pages below take headings from the
// same run, such as 9941 and 9944. Six tabs fit into the window's 766, the sixth ending at 720.
static constexpr ControlPlace kBook[] = {
    { .name = u"button_page%d",
        .place = { 16, 2, 130, 22 },
        .step = { 118, 0 },
        .art = &kTabArt,
        .text = 9940,
        .textStep = 1 },
};
// The frame is 20 wider and 30 taller than a page window. Braces do not shield commas from the
// preprocessor, so this call passes more than three macro arguments; keep the order of dialog,
// window and table.
DRAWN_LAYOUT(CFPGameInfoDlg, { { 2 * kPageWidth + 20, kPageHeight + 30 }, { 128, 100 } }, kBook);

// Shared by the five tables of two pages below. The window has no art of its own because the two
// page pictures cover its whole 746 by 510; a table without them would have no paper under its
// text.
static constexpr WindowPlace kPage{ { 2 * kPageWidth, kPageHeight }, {}, &kNoArt, DLG_OPTION_LASTDRAW };

static constexpr ControlPlace LeftPage(std::u16string_view name, const Art* art = &kLeftPageArt)
{
    return { .name = name, .place = { 0, 0, kPageWidth, kPageHeight }, .art = art };
}
// Starts at 373, the very edge where the left page ends, so the two meet at the fold.
static constexpr ControlPlace RightPage(std::u16string_view name, const Art* art = &kRightPageArt)
{
    return { .name = name, .place = { kPageWidth, 0, 2 * kPageWidth, kPageHeight }, .art = art };
}
// Makes a box of 320 by 22 from its corner alone. From 20 it reaches 340 and from kRight 713,
// inside the margins at 353 and 726; a corner further in could run past them.
static constexpr ControlPlace Heading(std::u16string_view name, int32_t x, int32_t y, int32_t text)
{
    return { .name = name, .place = { x, y, x + 320, y + 22 }, .color = kRed, .fontSize = 16, .text = text };
}
// Has no art, so that the paper shows behind lists and long texts, and sets the ink colour to be
// read on it.
static constexpr ControlPlace Writing(std::u16string_view name, Rect place)
{
    return { .name = name, .place = place, .art = &kNoArt, .color = kInk };
}

// colorstatic_NonePosInfo stands at 300 to 340, inside the 262 to 482 of listbox_regen_pos and
// with the same sides, so the two share one space and should be moved together. The gauge is a
// strip only 8 high, just under its line of text.
static constexpr ControlPlace kMonsters[] = {
    LeftPage(u"imagestatic_leftbg"),
    RightPage(u"imagestatic_rightbg"),
    Heading(u"statictext_title", 20, 14, 9941),
    { u"combobox_monster_select", { 20, 44, 240, 66 } },
    { .name = u"radiobutton_namesort", .place = { 250, 36, 350, 54 }, .color = kInk, .text = 9950 },
    { .name = u"radiobutton_levelsort", .place = { 250, 56, 350, 74 }, .color = kInk, .text = 9951 },
    { u"imeedit_searchinput", { 20, 74, 240, 96 } },
    { .name = u"button_search", .place = { 250, 78, 350, 100 }, .text = 9952 },
    { .name = u"imagestatic_monster_portrait", .place = { 60, 110, 310, 290 }, .art = &kNoArt },
    Writing(u"editbox_monster_info", { 20, 300, 353, 440 }),
    { .name = u"statictext_allinfo", .place = { 20, 452, 353, 470 }, .color = kInk, .fontSize = 13 },
    { .name = u"statictext_gage", .place = { 20, 474, 353, 482 }, .art = &kFilledArt },
    Heading(u"statictext_giveitem", kRight, 14, 9953),
    Writing(u"listbox_monster_item", { kRight, 38, kRightEnd, 222 }),
    Heading(u"statictext_position", kRight, 238, 9954),
    Writing(u"listbox_regen_pos", { kRight, 262, kRightEnd, 482 }),
    Writing(u"colorstatic_NonePosInfo", { kRight, 300, kRightEnd, 340 }),
};
DRAWN_LAYOUT(CFMonsterInfoDlg, kPage, kMonsters);

// A small window that is not part of the spread: it keeps the default window art, and its title is
// therefore pale instead of the red and brown meant for paper.
static constexpr ControlPlace kMonsterPlaces[] = {
    { .name = u"statictext_title", .place = { 12, 5, 220, 25 }, .color = 0xFFE6CC8A },
    { .name = u"listbox_pos", .place = { 10, 34, 310, 204 } },
    { .name = u"button_automove", .place = { 10, 214, 150, 240 }, .text = 9955 },
    { .name = u"button_close", .place = { 210, 214, 310, 240 }, .text = 3182 },
};
DRAWN_LAYOUT(CFMonsterInfoPosDlg, { { 320, 252 } }, kMonsterPlaces);

// The left page holds just the title and the figure; all choosing and reading is on the right.
// statictext_name looks like a Heading but is written out, because it uses the full 333 of the
// column and has no fixed text.
static constexpr ControlPlace kPeople[] = {
    LeftPage(u"imagestatic_leftbg"),
    RightPage(u"imagestatic_rightbg"),
    Heading(u"statictext_title", 20, 14, 9944),
    { .name = u"statictext_anibg", .place = { 60, 60, 310, 440 } },
    { u"combobox_NPCType", { kRight, 44, kRight + 160, 66 } },
    { u"combobox_NPCName", { kRight + 168, 44, kRightEnd, 66 } },
    { u"imeedit_npcsearch", { kRight, 74, kRight + 220, 96 } },
    { .name = u"button_npcsearch", .place = { kRight + 228, 74, kRightEnd, 98 }, .text = 9952 },
    { .name = u"statictext_name", .place = { kRight, 112, kRightEnd, 134 }, .color = kRed, .fontSize = 16 },
    Writing(u"editbox_explain", { kRight, 138, kRightEnd, 420 }),
    { .name = u"button_automove", .place = { kRight + 90, 440, kRight + 240, 466 }, .text = 9955 },
};
DRAWN_LAYOUT(CFNPCInfoDlg, kPage, kPeople);

// Labels, numbers and gauges of the abilities share a step of 32, which keeps each gauge 1 below
// its number; change all three steps together. Six labels use texts 79202 to 79207, and 79208 is
// already the skills heading. Skill buttons are 40 wide with a step of 41, so eight fit, the last
// ending at 720 of 726.
static constexpr ControlPlace kMercenaries[] = {
    LeftPage(u"imagestatic_leftbg"),
    RightPage(u"imagestatic_rightbg"),
    Heading(u"statictext_title", 20, 14, 9945),
    { .name = u"imagestatic_wpntypelistbg", .art = &kNoArt },
    { u"combobox_wpntypelist", { 20, 44, 180, 66 } },
    Writing(u"listbox_soltype", { 20, 76, 150, 300 }),
    Writing(u"listbox_sol", { 160, 76, 353, 300 }),
    { .name = u"statictext_solname", .place = { 20, 310, 353, 332 }, .color = kRed, .fontSize = 16 },
    { .name = u"statictext_grade",
        .place = { 20, 336, 353, 372 },
        .color = kInk,
        .fontSize = 13,
        .format = DT_WORDBREAK },
    Writing(u"editbox_solexplain", { 20, 378, 353, 482 }),
    { .name = u"statictext_anibg", .place = { kRight, 20, kRight + 170, 200 } },
    { .name = u"button_leftturn", .place = { kRight, 204, kRight + 80, 226 }, .text = 79200 },
    { .name = u"button_rightturn", .place = { kRight + 90, 204, kRight + 170, 226 }, .text = 79201 },
    { .name = u"statictext_ability%d",
        .place = { kRight + 176, 24, kRight + 256, 42 },
        .step = { 0, 32 },
        .color = kInk,
        .fontSize = 13,
        .text = 79202,
        .textStep = 1 },
    { .name = u"statictext_abilitynum%d",
        .place = { kRight + 266, 24, kRightEnd, 42 },
        .step = { 0, 32 },
        .color = kInk,
        .fontSize = 13 },
    { .name = u"statictext_gage%d",
        .place = { kRight + 266, 43, kRight + 330, 49 },
        .step = { 0, 32 },
        .art = &kFilledArt },
    Heading(u"statictext_skilltitle", kRight, 234, 79208),
    { .name = u"button_skill%d", .place = { kRight, 258, kRight + 40, 298 }, .step = { 41, 0 }, .art = &kNoArt },
    { .name = u"button_specialskill%d", .place = { kRight, 300, kRight + 40, 340 }, .step = { 41, 0 }, .art = &kNoArt },
    { u"editbox_explain", { kRight, 344, kRightEnd, 404 } },
    { .name = u"imagestatic_desc", .place = { kRight + 38, 408, kRight + 294, 494 }, .art = &kNoArt },
};
// Tied to its window by the number 228, where the other tables here name a dialog class.
DRAWN_LAYOUT_OF(228, kPage, kMercenaries);

// The portrait is a square of 256, from 72 to 328 and from 162 to 418. The description above it
// needs DT_WORDBREAK to be broken between words into several lines within its 326 of width.
static constexpr ControlPlace kHuntingGrounds[] = {
    LeftPage(u"imagestatic_leftbg"),
    RightPage(u"imagestatic_rightbg"),
    Heading(u"statictext_label_huntmap", 20, 14, 9942),
    { .name = u"statictext_huntmap_portrait", .place = { 72, 162, 328, 418 }, .art = &kPictureArt },
    { .name = u"listview_keyitem", .place = { 24, 420, 64, 460 } },
    { .name = u"imagestatic_nokeyitem", .art = &kNoArt },
    { .name = u"statictext_keyitemtext", .place = { 72, 430, 350, 450 }, .color = kInk, .fontSize = 15 },
    { .name = u"statictext_huntmap_info",
        .place = { 24, 50, 350, 154 },
        .color = kInk,
        .fontSize = 15,
        .format = DT_WORDBREAK },
    { u"combobox_huntmap_mode", { kRight, 20, kRightEnd, 42 } },
    { u"combobox_huntmap_position", { kRight, 48, kRightEnd, 70 } },
    { u"combobox_huntmap_title", { kRight, 76, kRightEnd, 98 } },
    { u"imeedit_search", { kRight, 106, kRight + 220, 128 } },
    { .name = u"button_search", .place = { kRight + 228, 105, kRightEnd, 129 }, .text = 9952 },
    Heading(u"statictext_label_monster", kRight, 146, 9956),
    Writing(u"listbox_monster_regeninfo", { kRight, 170, kRightEnd, 424 }),
    { .name = u"button_huntmap_move", .place = { kRight, 440, kRight + 160, 466 }, .text = 9957 },
    { .name = u"button_automove", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 9955 },
};
DRAWN_LAYOUT(CFHuntMapInfoDlg, kPage, kHuntingGrounds);

// Both pages have art of their own here, and the list rectangles come from shared constants. The
// neighbours are fixed numbers: the favourites heading at 278, the information at 372 and the
// buttons at 440. Check them whenever those constants change.
static constexpr ControlPlace kVillages[] = {
    LeftPage(u"imagestatic_leftbg", &kVillagesLeftArt),
    RightPage(u"imagestatic_rightbg", &kVillagesRightArt),
    Heading(u"statictext_title", 20, 14, 9210),
    { u"listbox_villagetitle", kVillageTopics },
    Heading(u"statictext_favoritetitle", 20, 278, 9211),
    { u"listbox_favorite", kVillageFavorites },
    { .name = u"button_favorite", .place = { 60, 440, 180, 466 }, .text = 9213 },
    { .name = u"button_ResistCancel", .place = { 192, 440, 312, 466 }, .text = 9214 },
    { .name = u"checkbox_sortvillage", .place = { kRight, 16, kRight + 200, 34 }, .color = kInk, .text = 9212 },
    { .name = u"listbox_villagedetail", .place = { kRight, kVillageList.top, kRightEnd, kVillageList.bottom } },
    { .name = u"colorstatic_villageinfo", .place = { kRight, 372, kRightEnd, 432 }, .color = kInk },
    { .name = u"button_warptovillage", .place = { kRight, 440, kRight + 160, 466 }, .text = 9203 },
    { .name = u"button_automove", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 9204 },
};
DRAWN_LAYOUT(CFVillageDetailInfo, kPage, kVillages);
