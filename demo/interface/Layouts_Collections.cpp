// The collection books, which are pages of the book of facts, and what collections earn.
#include "demo/interface/BookArt.h"
#include "demo/interface/ClothesIcons.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/LightCells.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/mercenary/CFBookMarkDlg.h"

using namespace demo;

// Describes the two-page collection books, the windows for giving things to them and the window of
// what they earn as constant tables of controls. An entry holds a control's name, its rectangle
// within the window and, where wanted, art, colour, font size and the number of a text. Constexpr
// functions build single entries that recur, macros build runs of entries and whole books, and
// DRAWN_LAYOUT_OF or DRAWN_LAYOUT ties a finished table to a number or a dialog class. The
// measures declared first are shared, so changing one moves controls in several windows.
static constexpr Color kRed = 0xFF8A2A18, kInk = 0xFF4A2E14;
// One icon cell. The large thing on a left page has a literal place of the same size, 26 to 70 by
// 312 to 356, so the two must be changed together.
static constexpr Size kCell = { 44, 44 };
static constexpr int32_t kStep = 46;
// 44 - 31 and 18 - 5 make a cut of 13 by 13, equal to the places of the marks that use it.
static constexpr Rect kTick = { 31, 5, 44, 18 }; // of the mark for a choice

// --- A book: how a thing looks and what it is on the left, what is wanted on the right -------------------------------

static constexpr int32_t kPageWidth = 373, kRight = kPageWidth + 20, kRightEnd = 2 * kPageWidth - 20;
// The width is 2 * 373 = 746. Contents of the right page run from kRight = 393 to kRightEnd = 726,
// a margin of 20 on both sides. The window itself gets kNoArt because the page backgrounds are
// entries of the tables.
static constexpr WindowPlace kPage{ { 2 * kPageWidth, 510 }, {}, &kNoArt, DLG_OPTION_LASTDRAW };

// The box is fixed at 320 by 22. With the corners used here it ends at 340 on the left page and
// 713 on the right, short of the page edges at 373 and 746.
static constexpr ControlPlace Heading(std::u16string_view name, Point corner, int32_t text)
{
    // C++20 wants designated initialisers in the order in which ControlPlace declares its members,
    // so a new field must go in at its proper place; members left out keep their defaults.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + 320, corner.y + 22 },
        .color = kRed,
        .fontSize = 16,
        .text = text };
}

// Builds a row of seven cells on the right page, counted from 0. The height is the distance from
// one row's top to the next, not the size of a row, which is kStep; below 46, neighbouring rows
// would overlap.
static constexpr ControlPlace Row(std::u16string_view name, int32_t row, int32_t height = 60)
{
    const int32_t top = kVillageList.top + 16 + row * height;
    // The row is 7 * 46 = 322 wide, from 399 to 721, and so stays left of kRightEnd. cellGap comes
    // to 46 - 44 = 2, which makes the list's cells advance by kStep.
    return { .name = name,
        .place = { kRight + 6, top, kRight + 6 + 7 * kStep, top + kStep },
        .art = &kLightCellsArt,
        .part = { 0, 0, 7 * kStep, kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// At the default width a button that starts at 20 ends at 180, so a second one on the left page
// can begin at 188. A wider one needs its neighbour moved.
static constexpr ControlPlace Button(std::u16string_view name, Point corner, int32_t text, int32_t width = 160)
{
    return { .name = name, .place = { corner.x, corner.y, corner.x + width, corner.y + 26 }, .text = text };
}

// A macro, since it stands for two entries and the functions here return one. It ends without a
// comma, so a table writes one after it as after a single entry. The two backgrounds meet at x =
// 373.
#define BOOK_PAGES                                                                                                     \
    { .name = u"imagestatic_leftbg", .place = { 0, 0, kPageWidth, 510 }, .art = &kVillagesLeftArt },                   \
    {                                                                                                                  \
        .name = u"imagestatic_rightbg", .place = { kPageWidth, 0, 2 * kPageWidth, 510 }, .art = &kVillagesRightArt     \
    }

// What all books of one shelf have in common; a thing lies large in `large`.
#define SHELF_CONTROLS(title, word, large, mark)                                                                       \
    BOOK_PAGES, Heading(u"statictext_title", { 20, 14 }, title),                                                       \
        { .name = u"imagestatic_view", .place = kVillageTopics, .art = &kNoArt },                                      \
        Heading(u"statictext_" word u"info", { 20, 278 }, 12877),                                                      \
        { .name = large, .place = { 26, 312, 70, 356 }, .cell = kCell },                                               \
        { .name = u"colorstatic_" word u"info", .place = { 78, 310, 348, 420 }, .fontSize = 12 },                      \
        Button(u"button_out" word, { 20, 440 }, 12875), Heading(u"statictext_have" word, { kRight, 14 }, 12873),       \
        Row(u"listview_" word u"1", 0), Row(u"listview_" word u"2", 1), Row(u"listview_" word u"3", 2),                \
        { .name = mark, .place = { 0, 0, 13, 13 }, .art = &kChoiceArt, .part = kTick },                                \
        { .name = u"imagestatic_select" word, .place = { 0, 0, 48, 48 }, .art = &kChosenArt },                         \
        { .name = u"button_prev", .place = { kRight + 110, 250, kRight + 140, 272 }, .text = 9542 },                   \
        { .name = u"statictext_pagenumber", .place = { kRight + 144, 250, kRight + 190, 272 } },                       \
        { .name = u"button_next", .place = { kRight + 194, 250, kRight + 224, 272 }, .text = 9543 },                   \
        Button(u"button_" word u"register", { kRight, 440 }, 12874),                                                   \
    {                                                                                                                  \
        .name = u"button_opencollectionInfo", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 12876            \
    }

// Adjacent string literals are joined, so word must itself be a literal: u"weapon" gives
// listview_weapon1 and button_outweapon. The id is pasted into the table's name, as in kBook1015,
// and must be a plain number that is used once. Here imagestatic_CS is 1 by 1 without art, while
// SHAPE_BOOK gives the same name 16 by 16 and kShownArt.
#define COLLECTION_BOOK(id, title, word, mark)                                                                         \
    static constexpr ControlPlace kBook##id[] = { SHELF_CONTROLS(title, word, u"listview_" word, mark),                \
        { .name = u"imagestatic_CS", .place = { 0, 0, 1, 1 }, .art = &kNoArt } };                                      \
    DRAWN_LAYOUT_OF(id, kPage, kBook##id)

// The mark's name is passed whole because it does not follow from word: this one contains weapon,
// while the next two books share imagestatic_Register_%s.
COLLECTION_BOOK(1015, 12870, u"weapon", u"imagestatic_Registerweapon_%s");
COLLECTION_BOOK(1017, 12871, u"Defence", u"imagestatic_Register_%s");
COLLECTION_BOOK(1019, 12872, u"Accessories", u"imagestatic_Register_%s");

// --- What the hero can show: marked by a star instead of the tick ----------------------------------------------------

#define SHAPE_BOOK(id, title, word, mark, ...)                                                                         \
    static constexpr ControlPlace kBook##id[] = { SHELF_CONTROLS(title, word, u"listview_" word u"icon", mark),        \
        { .name = u"imagestatic_CS", .place = { 0, 0, 16, 16 }, .art = &kShownArt },                                   \
        Button(u"button_setcustomshape", { 188, 440 }, 12906),                                                         \
        { .name = u"combobox_Filter", .place = { kRight + 6, 286, kRight + 166, 308 }, .fontSize = 13 },               \
        { .name = u"button_NpcWarp%d",                                                                                 \
            .place = { kRight + 6, 322, kRight + 162, 346 },                                                           \
            .step = { 162, 0 },                                                                                        \
            .fontSize = 13,                                                                                            \
            .text = 12916,                                                                                             \
            .textStep = 10 },                                                                                          \
        __VA_ARGS__ };                                                                                                 \
    DRAWN_LAYOUT_OF(id, kPage, kBook##id)

// The last argument adds an entry for this book alone, a button at 472 below the one that ends at
// 466. In both shape books button_NpcWarp%d advances by 162 and its text by 10: the first lies at
// 399 to 555 with text 12916, the second at 561 to 717 with 12926.
SHAPE_BOOK(525, 12936, u"ride", u"imagestatic_Registerride_%s", Button(u"button_ToMyhomeStable", { 20, 472 }, 12946));
// The comma before the parenthesis passes an empty __VA_ARGS__. That leaves a comma before the
// table's closing brace, which an initialiser list allows.
SHAPE_BOOK(527, 12956, u"decorate", u"imagestatic_Registerdecorate_%s", );

static constexpr ControlPlace Small(
    std::u16string_view name, int32_t left, int32_t right, int32_t top, int32_t text = 0)
{
    return { .name = name, .place = { kRight + left, top, kRight + right, top + 22 }, .fontSize = 12, .text = text };
}

// Two rows, 50 apart, and a line of small controls. The line's top, pages, is not worked out from
// firstRow, so both have to be moved together. The offsets end at 328, that is x = 721, flush with
// the rows.
#define CLOTHES_SHELF(word, firstRow, pages, showText)                                                                 \
    Row(u"listview_" word u"1", firstRow, 50), Row(u"listview_" word u"2", firstRow + 1, 50),                          \
        { .name = u"imagestatic_" word u"register_%d", .place = { 0, 0, 13, 13 }, .art = &kChoiceArt, .part = kTick }, \
        { .name = u"imagestatic_select" word, .place = { 0, 0, 48, 48 }, .art = &kChosenArt },                         \
        Small(u"button_" word u"out", 6, 104, pages, 12875), Small(u"button_" word u"prev", 112, 136, pages, 9542),    \
        Small(u"statictext_" word u"pagenumber", 138, 178, pages),                                                     \
        Small(u"button_" word u"next", 180, 204, pages, 9543),                                                         \
        Small(u"button_setcustomshape" word, 212, 328, pages, showText)

// Two shelves share the right page, so SHELF_CONTROLS with its single set of controls does not
// fit. Caps take rows 0 and 1 and dresses rows 3 and 4, which lie 150 lower. Each shelf brings its
// own out button, and button_NpcWarp takes the spot at 20, 440 where the other books have theirs.
static constexpr ControlPlace kClothes[] = {
    BOOK_PAGES,
    Heading(u"statictext_title", { 20, 14 }, 12966),
    { .name = u"statictext_view", .place = kVillageTopics },
    Heading(u"statictext_clothesinfo", { 20, 278 }, 12877),
    { .name = u"listview_clothesicon", .place = { 26, 312, 70, 356 }, .cell = kCell },
    { .name = u"colorstatic_clothesinfo", .place = { 78, 310, 348, 420 }, .fontSize = 12 },
    Heading(u"statictext_haveclothes", { kRight, 14 }, 12873),
    CLOTHES_SHELF(u"cap", 0, 164, 12906),
    CLOTHES_SHELF(u"dress", 3, 316, 12906),
    { .name = u"imagestatic_CS_Cap", .place = { 0, 0, 16, 16 }, .art = &kShownArt },
    { .name = u"imagestatic_CS_Dress", .place = { 0, 0, 16, 16 }, .art = &kShownArt },
    Button(u"button_clothesregister", { kRight, 440 }, 12874),
    { .name = u"button_opencollectionInfo", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 12876 },
    Button(u"button_NpcWarp", { 20, 440 }, 12926),
};
DRAWN_LAYOUT_OF(659, kPage, kClothes);

// --- The keys, beside the hunting grounds that they open -------------------------------------------------------------

static constexpr ControlPlace kKeys[] = {
    { .name = u"imagestatic_leftbg", .place = { 0, 0, kPageWidth, 510 }, .art = &kLeftPageArt },
    { .name = u"imagestatic_rightbg", .place = { kPageWidth, 0, 2 * kPageWidth, 510 }, .art = &kVillagesRightArt },
    Heading(u"statictext_label_huntmap", { 20, 14 }, 9942),
    { .name = u"combobox_huntmap_mode", .place = { 26, 52, 180, 74 }, .fontSize = 13 },
    { .name = u"combobox_huntmap_position", .place = { 188, 52, 346, 74 }, .fontSize = 13 },
    { .name = u"combobox_huntmap_title", .place = { 26, 80, 346, 102 }, .fontSize = 13 },
    { .name = u"imeedit_search", .place = { 26, 108, 236, 130 } },
    { .name = u"button_search", .place = { 244, 107, 346, 131 }, .text = 9952 },
    { .name = u"statictext_huntmap_info",
        .place = { 28, 138, 346, 262 },
        .color = kInk,
        .fontSize = 13,
        .format = DT_WORDBREAK },
    Heading(u"statictext_label_monster", { 20, 278 }, 9956),
    { .name = u"listbox_monster_regeninfo", .place = { 22, 306, 351, 422 }, .art = &kNoArt },
    Button(u"button_huntmap_move", { 20, 440 }, 9957),
    Button(u"button_automove", { 188, 440 }, 9955),
    Heading(u"statictext_havekey", { kRight, 14 }, 12976),
    Row(u"listview_key1", 0),
    Row(u"listview_key2", 1),
    Row(u"listview_key3", 2),
    { .name = u"imagestatic_RegisterKey_%s", .place = { 0, 0, 13, 13 }, .art = &kChoiceArt, .part = kTick },
    { .name = u"imagestatic_SelectKey", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { kRight + 110, 250, kRight + 140, 272 }, .text = 9542 },
    { .name = u"statictext_pagenumber", .place = { kRight + 144, 250, kRight + 190, 272 } },
    { .name = u"button_next", .place = { kRight + 194, 250, kRight + 224, 272 }, .text = 9543 },
    Button(u"button_keyregister", { kRight, 440 }, 12874),
    { .name = u"button_outkey", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 12875 },
};
// The right page keeps the shelf's measures for rows, page buttons and the register button. Two
// buttons fill the foot of the left page, from 20 to 180 and 188 to 348, so button_outkey lies at
// 565 to 726 on the right.
DRAWN_LAYOUT_OF(727, kPage, kKeys);

// --- The marks at the book's edge, one a collection ------------------------------------------------------------------

// The open page's tab lies where the book leaves its own out.
static constexpr Rect kOpenTab{ 16, 9, 130, 29 };
// Bookmarks are 29 apart: the sixth ends at 54 + 5 * 29 + 26 = 225, and a seventh would pass the
// window's height of 242. Places may lie outside the window, as the marks begin at -8 and the open
// tab reaches 130 in a width of 53. Tab and tab text share place and step, which keeps each text
// on its tab.
static constexpr ControlPlace kMarks[] = {
    { .name = u"button_bookmarkhave%d",
        .place = { -8, 54, 43, 80 },
        .step = { 0, 29 },
        .art = &kBookmarkArt,
        .fontSize = 11,
        .part = { 0, 0, 404, 32 } },
    { .name = u"button_page%d", .place = kOpenTab, .step = { 118, 0 }, .art = &kOpenTabArt },
    { .name = u"statictext_buttonpage%d", .place = kOpenTab, .step = { 118, 0 }, .text = 9940, .textStep = 1 },
};
DRAWN_LAYOUT(CFBookMarkDlg, { { 53, 242 }, {}, &kNoArt }, kMarks);

// --- What could be given to it ---------------------------------------------------------------------------------------

static constexpr ControlPlace kGiving[] = {
    { .name = u"imagestatic_head", .place = { 0, 0, 248, 62 }, .art = &kNoArt }, // the window has its frame
    { .name = u"imagestatic_body", .place = { 0, 62, 248, 584 }, .art = &kNoArt },
    { .name = u"imagestatic_tail", .place = { 0, 584, 248, 617 }, .art = &kNoArt },
    { .name = u"statictext_itemname", .place = { 10, 5, 210, 25 }, .color = kGold, .text = 12874 },
    { .name = u"statictext_recvitem", .place = { 14, 36, 234, 56 }, .color = kGrey, .fontSize = 12, .text = 12879 },
    { .name = u"imagestatic_destselect%d",
        .place = { 14, 62, 234, 112 },
        .step = { 0, 50 },
        .art = &kPackRowArt,
        .part = { 0, 0, 220, 50 } },
    { .name = u"listview_destselect%d", .place = { 17, 65, 61, 109 }, .step = { 0, 50 }, .cell = kCell },
    { .name = u"statictext_destname%d", .place = { 70, 77, 230, 97 }, .step = { 0, 50 } },
    { .name = u"button_request", .place = { 54, 588, 194, 612 }, .text = 12874 },
    { .name = u"button_prev", .place = { 70, 564, 100, 584 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 104, 564, 144, 584 } },
    { .name = u"button_next", .place = { 148, 564, 178, 584 }, .text = 9543 },
};
// One table serves seven windows, each numbered one above its book: 526 goes with 525, 1020 with
// 1019. An edit to kGiving therefore shows in all seven. Rows are 50 apart from 62 on, so ten of
// them end at 562, just above the page buttons at 564. Row art, icon and name are separate
// patterns and need the same step, or the parts of a row drift apart.
DRAWN_LAYOUT_OF(526, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(528, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(660, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(728, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(1016, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(1018, { { 248, 617 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(1020, { { 248, 617 }, { 388, 49 } }, kGiving);

// --- What collections earn -------------------------------------------------------------------------------------------

static constexpr ControlPlace kEarnings[] = {
    { .name = u"statictext_MainTitle", .place = { 10, 4, 400, 24 }, .color = kGold, .text = 12880 },
    { .name = u"button_%s",
        .place = { 10, 30, 130, 48 },
        .step = { 122, 0 },
        .art = &kTabArt,
        .fontSize = 12,
        .text = 12881,
        .textStep = 1 },
    { .name = u"imagestatic_pos", .place = { 8, 52, 9, 53 }, .art = &kNoArt },
};
// A page of kEarningsPage's size set at imagestatic_pos, 8 and 52, ends at 608 and 596 and leaves
// 8 on the right and below. The first two tabs take texts 12881 and 12882; a third would get
// 12883, which kSets uses for a label.
DRAWN_LAYOUT_OF(936, { { 616, 604 }, { 204, 60 } }, kEarnings);

static constexpr WindowPlace kEarningsPage{ { 600, 544 }, {}, &kPanelArt };

static constexpr ControlPlace kSums[] = { { .name = u"listbox_buffInfo", .place = { 10, 10, 590, 530 } } };
DRAWN_LAYOUT_OF(937, kEarningsPage, kSums);

// A set's background is 154 high and 4 remain between sets. Three sets end at 38 + 2 * 158 + 154 =
// 508, above the page buttons at 516.
static constexpr Point kNextSet = { 0, 158 };
// The icons of all sets form one numbered run: after 15 across, rowStep moves on to the next set.
// The eighteenth is the third of the second set, at x = 14 + 2 * 38 = 90 and y = 110 + 158 = 268.
// The ticks repeat step, perRow and rowStep, which keeps each in the lower right of its icon.
static constexpr ControlPlace kSets[] = {
    { .name = u"combobox_buff", .place = { 8, 8, 208, 30 }, .fontSize = 13 },
    { .name = u"statictext_Achievement", .place = { 222, 10, 290, 28 }, .color = kGrey, .fontSize = 13, .text = 12883 },
    { .name = u"imagestatic_AchievementGaugeBg", .place = { 294, 14, 474, 24 }, .art = &kFieldArt },
    { .name = u"imagestatic_AchievementGauge",
        .place = { 296, 16, 472, 22 },
        .art = &kGaugeArt,
        .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_AchievementRate", .place = { 480, 10, 530, 28 }, .fontSize = 13 },
    { .name = u"statictext_AchievementNum", .place = { 534, 10, 592, 28 }, .fontSize = 13 },
    { .name = u"imagestatic_collectionlistBg%d",
        .place = { 5, 38, 595, 192 },
        .step = kNextSet,
        .art = &kSetRowArt,
        .part = { 2, 2, 592, 181 } },
    { .name = u"listview_CollectionIcon%d", .place = { 16, 48, 60, 92 }, .step = kNextSet, .cell = kCell },
    { .name = u"statictext_destname%d",
        .place = { 70, 45, 440, 70 },
        .step = kNextSet,
        .fontSize = 14,
        .isBold = true },
    { .name = u"statictext_collectionItemNum%d", .place = { 480, 46, 584, 72 }, .step = kNextSet, .fontSize = 18 },
    { .name = u"statictext_destexplain%d",
        .place = { 70, 71, 584, 93 },
        .step = kNextSet,
        .fontSize = 14,
        .isBold = true },
    { .name = u"listview_desticon%d",
        .place = { 14, 110, 52, 150 },
        .step = { 38, 0 },
        .cell = { 36, 36 },
        .perRow = 15,
        .rowStep = kNextSet },
    { .name = u"imagestatic_RegisterItem%d",
        .place = { 38, 134, 51, 147 },
        .step = { 38, 0 },
        .art = &kChoiceArt,
        .part = kTick,
        .perRow = 15,
        .rowStep = kNextSet },
    { .name = u"button_prev", .place = { 246, 516, 276, 538 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 280, 516, 320, 538 } },
    { .name = u"button_next", .place = { 324, 516, 354, 538 }, .text = 9543 },
};
DRAWN_LAYOUT_OF(938, kEarningsPage, kSets);
