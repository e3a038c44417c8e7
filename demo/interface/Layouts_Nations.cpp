// The nations and their chief's table.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFNatioalWareHouseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "dialogs/community/NationPages.h"

using namespace demo;

// Lays out the nations window with its three pages, the view of one nation, the chief's table and
// the nation's store. The three pages share this size and panel, so they can be exchanged without
// the frame changing, and a new size here has to suit the three tables. Pictures that are not
// wanted stay listed by name with kNoArt.
static constexpr WindowPlace kPage{ { 600, 330 }, {}, &kPanelArt };

// Static, as are the other helpers, so that a helper of the same name and signature elsewhere does
// not clash at link time.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

static constexpr ControlPlace Title(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGold, .text = text };
}

static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}

// The tabs are 140 wide and 144 apart: 10, 154 and 298. A fourth would start at 442 and run into
// the store's button at 458. Their texts 14172, 14182 and 14192 are also the titles of the three
// pages in the same order, so the order of both must stay in step.
static constexpr ControlPlace kNations[] = {
    Title(u"statictext_title", { 12, 4, 300, 24 }, 14212),
    { .name = u"imagestatic_nationbase0%s", .art = &kNoArt },
    { .name = u"editbox_explain", .place = { 10, 34, 560, 84 }, .art = &kNoArt, .fontSize = 13, .text = 14222 },
    Button(u"button_help", { 570, 34, 598, 58 }, 9541),
    { .name = u"button_%s",
        .place = { 10, 118, 150, 142 },
        .step = { 144, 0 },
        .fontSize = 13,
        .text = 14172,
        .textStep = 10 },
    Button(u"button_nationwarehouse", { 458, 118, 598, 142 }, 14202),
};
DRAWN_LAYOUT(CFNationBaseDlg, { { 608, 488 }, { 50, 150 } }, kNations);

static constexpr ControlPlace kMyNation[] = {
    Nowhere(u"imagestatic_mynation01"),
    Nowhere(u"imagestatic_mynation02"),
    Title(u"statictext_title", { 10, 4, 580, 24 }, 14172),
    { .name = u"editbox_nationinfo", .place = { 8, 26, 592, 134 }, .fontSize = 13 },
    { .name = u"listbox_nationmember", .place = { 8, 140, 592, 294 }, .fontSize = 13 },
    Button(u"button_use", { 239, 300, 369, 324 }, 14172),
    Button(u"button_nationmember", { 373, 300, 592, 324 }, 14172),
};
DRAWN_LAYOUT(CFMyNationDlg, kPage, kMyNation);

// The page number and its buttons span 220 to 380, centred on 300 in a page 600 wide.
static constexpr ControlPlace kAllNations[] = {
    Nowhere(u"imagestatic_nationlist01"),
    Nowhere(u"imagestatic_nationlist02"),
    Title(u"statictext_title", { 10, 4, 580, 24 }, 14182),
    { .name = u"listbox_nationlist", .place = { 8, 26, 592, 294 }, .fontSize = 13 },
    Button(u"button_forward", { 220, 300, 252, 324 }, 9542),
    { .name = u"statictext_pagenum", .place = { 258, 300, 342, 324 } },
    Button(u"button_next", { 348, 300, 380, 324 }, 9543),
};
DRAWN_LAYOUT(CFNationListDlg, kPage, kAllNations);

// Three blocks stand one below the other, with each title 22 above its box: 4 and 26, 72 and 94,
// 198 and 220. Making one box taller means moving the blocks below it.
static constexpr ControlPlace kRelations[] = {
    Nowhere(u"imagestatic_nationrelation01"),
    Nowhere(u"imagestatic_nationrelation02"),
    Title(u"statictext_title1", { 10, 4, 580, 24 }, 14192),
    Title(u"statictext_title2", { 10, 72, 580, 92 }, 14232),
    Title(u"statictext_title3", { 10, 198, 580, 218 }, 14242),
    { .name = u"editbox_nationrelationship", .place = { 8, 26, 592, 70 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"listbox_enemy", .place = { 8, 94, 592, 194 }, .fontSize = 13 },
    { .name = u"listbox_hostle", .place = { 8, 220, 592, 322 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFNationRelationshipDlg, kPage, kRelations);

// The store button uses text 14202, the same as in kNations and the title of kStore.
static constexpr ControlPlace kOneNation[] = {
    Title(u"statictext_static1", { 12, 4, 300, 24 }, 14132),
    Nowhere(u"imagestatic_subback1"),
    Nowhere(u"imagestatic_subback2"),
    { .name = u"editbox_guildinfo", .place = { 8, 32, 432, 140 }, .fontSize = 13 },
    { .name = u"listbox_guildInfo", .place = { 8, 146, 432, 330 }, .fontSize = 13 },
    Button(u"button_shownationwarehouse", { 8, 338, 140, 362 }, 14202),
    Button(u"button_applyguild", { 300, 338, 432, 362 }, 9364),
};
DRAWN_LAYOUT(CFNationOneNationInfoDlg, { { 440, 372 }, { 424, 150 } }, kOneNation);

// The notice's edit box repeats the left, top and right of this rectangle as literals, so move
// both together.
static constexpr Rect kWords{ 124, 60, 646, 316 };

// The orders at the left are 24 high and 28 apart, from 34 down to 230; a new one would go at 258.
// The list and the notice box overlap, and so do button_changenotice and button_option, which even
// share a text: only one of each pair can be used at a time.
static constexpr ControlPlace kChief[] = {
    Title(u"statictext_title", { 12, 4, 300, 24 }, 14252),
    { .name = u"imagestatic_nation%s", .art = &kNoArt },
    { .name = u"statictext_middletitle", .place = { 128, 34, 646, 56 }, .color = kGold },
    { .name = u"listbox_nationmemberlist", .place = kWords, .fontSize = 13 },
    { .name = u"editbox_noticetext", .place = { 124, 60, 646, 84 } },
    Button(u"button_changeemperorguild", { 8, 34, 118, 58 }, 14262),
    Button(u"button_removeguild", { 8, 62, 118, 86 }, 14272),
    Button(u"button_destroynation", { 8, 90, 118, 114 }, 14282),
    Button(u"button_leavenation", { 8, 118, 118, 142 }, 14292),
    Button(u"button_impeachemperorguild", { 8, 146, 118, 170 }, 14322),
    Button(u"button_changecapitalcity", { 8, 174, 118, 198 }, 14332),
    Button(u"button_nationnotice", { 8, 202, 118, 226 }, 14342),
    Button(u"button_indun", { 8, 230, 118, 254 }, 9373),
    Button(u"button_help", { 8, 320, 36, 344 }, 9541),
    { .name = u"button_aniemoticon", .place = { 474, 320, 502, 344 }, .text = 9865 },
    Button(u"button_changenotice", { 508, 320, 646, 344 }, 9391),
    Button(u"button_option", { 508, 320, 646, 344 }, 9391),
};
DRAWN_LAYOUT(CFNationChiefBaseDlg, { { 654, 354 }, { 300, 150 } }, kChief);

// A cell of 40 with a gap of 5 makes a pitch of 45, so 450 by 270 holds 10 columns and 6 rows, 60
// cells. The art part of 460 by 276 has 46 for each cell and is shrunk to fit that pitch; change
// cell, gap, place and part together. statictext_solinven is a single point, 6 to the right of the
// list and level with its top.
static constexpr ControlPlace kStore[] = {
    Title(u"statictext_title", { 12, 4, 300, 24 }, 14202),
    Nowhere(u"imagestatic_bg"),
    Nowhere(u"statictext_date"),
    { .name = u"statictext_explain", .place = { 10, 34, 460, 54 }, .fontSize = 13, .text = 14352 },
    { .name = u"listview_ware",
        .place = { 10, 60, 460, 330 },
        .art = &kCellsArt,
        .part = { 0, 0, 460, 276 },
        .cell = { 40, 40 },
        .cellGap = 5 },
    { .name = u"imagestatic_highlight", .place = { 0, 0, 46, 46 }, .art = &kChosenArt },
    Button(u"button_pre", { 180, 338, 212, 362 }, 9542),
    { .name = u"editbox_page", .place = { 216, 338, 256, 362 }, .art = &kNoArt },
    Button(u"button_next", { 260, 338, 292, 362 }, 9543),
    Button(u"button_restore", { 340, 338, 460, 362 }, 14362),
    { .name = u"statictext_solinven", .place = { 466, 60, 467, 61 } },
};
DRAWN_LAYOUT(CFNatioalWareHouseDlg, { { 720, 372 }, { 150, 150 } }, kStore);
