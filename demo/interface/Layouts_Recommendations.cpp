// Who brought whom, and what it earns.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/community/CFRecommendListDlg.h"
#include "dialogs/community/Recommendations.h"

using namespace demo;

// Tables for the windows about recommended people and their points: an overview, a question, the
// list of people with its small menu, the point history and the page where points are spent.
// Helpers build the usual rows, and DRAWN_LAYOUT ties a table to its dialog class with a size and
// an opening point. Texts 14482, 14492 and 14502 each label a button of the overview and head the
// window of that name, so a changed text shows in both places.
static constexpr ControlPlace Label(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}
// Differs from Label by DT_WORDBREAK alone, which breaks a long text between words at the right
// edge of its place.
static constexpr ControlPlace Note(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text, .format = DT_WORDBREAK };
}
static constexpr ControlPlace Title(std::u16string_view name, int32_t text)
{
    return { .name = name, .place = { 12, 4, 300, 24 }, .color = kGold, .text = text };
}

// button_recommendregist and button_recommenddelete share one rectangle, so only one can be in
// view at a time. statictext_etc4 is written out because it needs kNoArt as well as the word
// break, and Note does not set that. The three rows after it are given no place.
static constexpr ControlPlace kOverview[] = {
    Title(u"statictext_etc1", 14402),
    Label(u"statictext_etc2", { 14, 36, 200, 56 }, 14412),
    { .name = u"editbox_recommendname", .place = { 14, 58, 216, 82 } },
    Label(u"button_recommendregist", { 224, 57, 306, 83 }, 14422),
    Label(u"button_recommenddelete", { 224, 57, 306, 83 }, 14432),
    Label(u"statictext_etc3", { 14, 98, 200, 118 }, 14442),
    { .name = u"statictext_currpoint", .place = { 200, 98, 306, 118 }, .color = kGold },
    { .name = u"statictext_etc4",
        .place = { 14, 124, 306, 164 },
        .art = &kNoArt,
        .fontSize = 13,
        .text = 14452,
        .format = DT_WORDBREAK },
    { .name = u"statictext_etc5", .art = &kNoArt },
    { .name = u"statictext_etc6", .art = &kNoArt },
    { .name = u"statictext_etc7", .art = &kNoArt },
    Label(u"button_getpoint", { 14, 176, 156, 200 }, 14472),
    Label(u"button_showlist", { 164, 176, 306, 200 }, 14482),
    Label(u"button_showpointinfo", { 14, 206, 156, 230 }, 14492),
    Label(u"button_showpointuse", { 164, 206, 306, 230 }, 14502),
};
// This window ends at 120 + 320 = 440. The list, the history and the spending page open at x 450,
// which leaves a gap of 10 beside it.
DRAWN_LAYOUT(CFRecommendSystemDlg, { { 320, 242 }, { 120, 150 } }, kOverview);

static constexpr ControlPlace kQuestion[] = {
    { .name = u"editbox_title", .place = { 10, 3, 260, 25 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_notice", .place = { 12, 34, 348, 104 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"editbox_NONAME1", .place = { 12, 112, 240, 136 } },
    Label(u"button_NONAME1", { 248, 111, 348, 137 }, 14422),
    { .name = u"button_NONAME2", .place = { 248, 146, 348, 170 }, .text = 24 },
    { .name = u"button_help", .place = { 12, 146, 112, 170 }, .text = 9541 },
};
DRAWN_LAYOUT(CFRecommendPersonDlg, { { 360, 180 }, { 332, 220 } }, kQuestion);

// The page controls run from 160 to 290, so their middle is 225, half of the window's 450.
// kHistory repeats these numbers and the list's rectangle; change both tables together to keep the
// two windows alike.
static constexpr ControlPlace kPeople[] = {
    Title(kCaption, 14482),
    { .name = u"colorstatic_recommendname", .place = { 14, 34, 220, 54 }, .color = kGold },
    Note(u"statictext_etc1", { 224, 34, 436, 54 }, 14512),
    { .name = u"listbox_recommendlist", .place = { 8, 58, 442, 290 }, .fontSize = 13 },
    Label(u"button_backrecommendinfo", { 8, 298, 118, 322 }, 14522),
    Label(u"button_prev", { 160, 298, 184, 322 }, 9542),
    { .name = u"statictext_page", .place = { 188, 298, 262, 322 } },
    Label(u"button_next", { 266, 298, 290, 322 }, 9543),
    Label(u"button_deeprecommendinfo", { 332, 298, 442, 322 }, 14532),
};
DRAWN_LAYOUT(CFRecommendListDlg, { { 450, 332 }, { 450, 150 } }, kPeople);

static constexpr ControlPlace Entry(std::u16string_view name, int32_t text)
{
    return { .name = name, .place = { 8, 8, 116, 28 }, .art = &kNoArt, .fontSize = 13, .text = text };
}
// imagestatic_selmenu has the rectangle that Entry gives, 108 by 20, so it covers an entry
// exactly. A change in Entry must be made here too.
static constexpr ControlPlace kMenu[] = {
    { .name = u"imagestatic_selmenu", .place = { 8, 8, 116, 28 }, .art = &kSelectArt },
    Entry(u"button_post", 9843),
    Entry(u"button_whisper", 9900),
};
DRAWN_LAYOUT(CFRecommendRMenu, PopUp({ 124, 60 }), kMenu);

static constexpr ControlPlace kHistory[] = {
    Title(u"statictext_etc1", 14492),
    Note(u"statictext_etc2", { 14, 34, 436, 54 }, 14542),
    { .name = u"listbox_point", .place = { 8, 58, 442, 290 }, .fontSize = 13 },
    Label(u"button_prev", { 160, 298, 184, 322 }, 9542),
    { .name = u"statictext_page", .place = { 188, 298, 262, 322 } },
    Label(u"button_next", { 266, 298, 290, 322 }, 9543),
};
DRAWN_LAYOUT(CFRecommendPointInfoDlg, { { 450, 332 }, { 450, 170 } }, kHistory);

// Five buff buttons fit: they are 44 high and 46 apart, so the fifth runs from 58 + 4 * 46 = 242
// to 286, above colorstatic_explan at 296. A sixth would cover the explanation.
static constexpr ControlPlace kShop[] = {
    Title(u"statictext_etc1", 14502),
    Note(u"statictext_etc5", { 14, 32, 336, 52 }, 14552),
    { .name = u"button_buff%d", .place = { 10, 58, 340, 102 }, .step = { 0, 46 }, .fontSize = 13 },
    { .name = u"colorstatic_explan", .place = { 12, 296, 340, 336 }, .fontSize = 13 },
    Label(u"statictext_etc2", { 14, 342, 120, 362 }, 14562),
    { .name = u"statictext_point1", .place = { 120, 342, 200, 362 }, .color = kGold },
    Label(u"statictext_etc3", { 14, 364, 120, 384 }, 14442),
    { .name = u"statictext_point2", .place = { 120, 364, 200, 384 } },
    { .name = u"statictext_etc4", .art = &kNoArt },
    Label(u"button_prev", { 100, 392, 124, 416 }, 9542),
    { .name = u"statictext_page", .place = { 128, 392, 202, 416 } },
    Label(u"button_next", { 206, 392, 230, 416 }, 9543),
    Label(u"button_usepoint", { 230, 350, 340, 376 }, 14572),
};
DRAWN_LAYOUT(CFRecommendPointUseDlg, { { 350, 426 }, { 450, 130 } }, kShop);
