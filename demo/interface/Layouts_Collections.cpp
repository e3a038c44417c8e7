// The collection books, which are pages of the book of facts, and what collections earn.
#include "demo/interface/BookArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

static constexpr Color kGold = 0xFFE6CC8A, kGrey = 0xFFA8AEBA, kRed = 0xFF8A2A18;
static constexpr Size kCell = { 44, 44 };
static constexpr int32_t kStep = 46;
static constexpr Rect kTick = { 31, 5, 44, 18 }; // of the mark for a choice

// --- A book: how a thing looks and what it is on the left, what is wanted on the right -------------------------------

static constexpr int32_t kPageWidth = 373, kRight = kPageWidth + 20, kRightEnd = 2 * kPageWidth - 20;
static constexpr WindowPlace kPage{ { 2 * kPageWidth, 510 }, {}, &kNoArt };

static constexpr ControlPlace Heading(std::u16string_view name, Point corner, int32_t text)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + 320, corner.y + 22 },
        .color = kRed,
        .fontSize = 16,
        .text = text };
}

static constexpr ControlPlace Row(std::u16string_view name, int32_t row)
{
    const int32_t top = kVillageList.top + 16 + row * 60;
    return { .name = name,
        .place = { kRight + 6, top, kRight + 6 + 7 * kStep, top + kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

#define COLLECTION_BOOK(id, title, word, mark)                                                                         \
    static constexpr ControlPlace kBook##id[] = {                                                                      \
        { .name = u"imagestatic_leftbg", .place = { 0, 0, kPageWidth, 510 }, .art = &kVillagesLeftArt },               \
        { .name = u"imagestatic_rightbg",                                                                              \
            .place = { kPageWidth, 0, 2 * kPageWidth, 510 },                                                           \
            .art = &kVillagesRightArt },                                                                               \
        Heading(u"statictext_title", { 20, 14 }, title),                                                               \
        { .name = u"imagestatic_view", .place = kVillageTopics, .art = &kNoArt },                                      \
        Heading(u"statictext_" word u"info", { 20, 278 }, 12877),                                                      \
        { .name = u"listview_" word, .place = { 26, 312, 70, 356 }, .cell = kCell },                                   \
        { .name = u"colorstatic_" word u"info", .place = { 78, 310, 348, 420 }, .fontSize = 12 },                      \
        { .name = u"button_out" word, .place = { 20, 440, 180, 466 }, .text = 12875 },                                 \
        Heading(u"statictext_have" word, { kRight, 14 }, 12873),                                                       \
        Row(u"listview_" word u"1", 0),                                                                                \
        Row(u"listview_" word u"2", 1),                                                                                \
        Row(u"listview_" word u"3", 2),                                                                                \
        { .name = mark, .place = { 0, 0, 13, 13 }, .art = &kChoiceArt, .part = kTick },                                \
        { .name = u"imagestatic_select" word, .place = { 0, 0, 48, 48 }, .art = &kChosenArt },                         \
        { .name = u"imagestatic_CS", .place = { 0, 0, 1, 1 }, .art = &kNoArt },                                        \
        { .name = u"button_prev", .place = { kRight + 110, 250, kRight + 140, 272 }, .text = 9542 },                   \
        { .name = u"statictext_pagenumber", .place = { kRight + 144, 250, kRight + 190, 272 } },                       \
        { .name = u"button_next", .place = { kRight + 194, 250, kRight + 224, 272 }, .text = 9543 },                   \
        { .name = u"button_" word u"register", .place = { kRight, 440, kRight + 160, 466 }, .text = 12874 },           \
        { .name = u"button_opencollectionInfo", .place = { kRight + 172, 440, kRightEnd, 466 }, .text = 12876 },       \
    };                                                                                                                 \
    DRAWN_LAYOUT_OF(id, kPage, kBook##id)

COLLECTION_BOOK(1015, 12870, u"weapon", u"imagestatic_Registerweapon_%s");
COLLECTION_BOOK(1017, 12871, u"Defence", u"imagestatic_Register_%s");
COLLECTION_BOOK(1019, 12872, u"Accessories", u"imagestatic_Register_%s");

// --- What could be given to it ---------------------------------------------------------------------------------------

static constexpr ControlPlace kGiving[] = {
    { .name = u"imagestatic_head", .place = { 0, 0, 248, 62 }, .art = &kWindowArt },
    { .name = u"imagestatic_body", .place = { 0, 50, 248, 560 }, .art = &kPanelArt },
    { .name = u"imagestatic_tail", .place = { 0, 560, 248, 600 }, .art = &kPanelArt },
    { .name = u"statictext_itemname", .place = { 10, 5, 210, 25 }, .color = kGold, .text = 12874 },
    { .name = u"statictext_recvitem", .place = { 14, 36, 234, 56 }, .color = kGrey, .fontSize = 12, .text = 12879 },
    { .name = u"imagestatic_destselect%d",
        .place = { 14, 62, 234, 112 },
        .step = { 0, 50 },
        .art = &kPackRowArt,
        .part = { 0, 0, 220, 50 } },
    { .name = u"listview_destselect%d", .place = { 17, 65, 61, 109 }, .step = { 0, 50 }, .cell = kCell },
    { .name = u"statictext_destname%d", .place = { 70, 77, 230, 97 }, .step = { 0, 50 } },
    { .name = u"button_request", .place = { 79, 565, 169, 589 }, .text = 12874 },
    { .name = u"button_prev", .place = { 70, 540, 100, 560 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 104, 540, 144, 560 } },
    { .name = u"button_next", .place = { 148, 540, 178, 560 }, .text = 9543 },
};
DRAWN_LAYOUT_OF(1016, { { 248, 600 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(1018, { { 248, 600 }, { 388, 49 } }, kGiving);
DRAWN_LAYOUT_OF(1020, { { 248, 600 }, { 388, 49 } }, kGiving);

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
DRAWN_LAYOUT_OF(936, { { 616, 604 }, { 204, 60 } }, kEarnings);

static constexpr WindowPlace kEarningsPage{ { 600, 544 }, {}, &kPanelArt };

static constexpr ControlPlace kSums[] = { { .name = u"listbox_buffInfo", .place = { 10, 10, 590, 530 } } };
DRAWN_LAYOUT_OF(937, kEarningsPage, kSums);

static constexpr Point kNextSet = { 0, 158 };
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
    { .name = u"statictext_destname%d", .place = { 70, 48, 440, 68 }, .step = kNextSet },
    { .name = u"statictext_collectionItemNum%d", .place = { 480, 48, 584, 68 }, .step = kNextSet, .fontSize = 13 },
    { .name = u"statictext_destexplain%d", .place = { 70, 72, 584, 90 }, .step = kNextSet, .fontSize = 13 },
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
