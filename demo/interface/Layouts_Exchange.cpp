// Things go round: mounts and ornaments that one has too many of make a new one, better or worse.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/F3DModelViewDlg.h"
#include "dialogs/item/FItemRotationModelViewInfo.h"
#include "dialogs/item/FItemRotationSynthesize.h"
#include "dialogs/item/FItemRotationSynthesizeRegist.h"
#include "dialogs/item/FItemRotationSystemMain.h"
#include "dialogs/item/FItemSynthesizeConfirm.h"

using namespace demo;

// Three columns, 200 wide and 12 apart. Places that are the same belong to different moments: the
// two titles share one, and the two lines of Celebrate lie where HighestGrade and LowestGrade
// stand. statictext_SynthesizePos is 200 by 260 and statictext_ItemViewPos 200 by 200, the very
// sizes of the windows FItemRotationSynthesize and FItemRotationModelViewInfo below, so a change
// on one side needs the other.
static constexpr ControlPlace kMain[] = {
    Heading(u"colorstatic_TitleRide", { 40, 4, 520, 26 }, 71157, 16),
    Heading(u"colorstatic_TitleDeco", { 40, 4, 520, 26 }, 71167, 16),
    Picture(u"statictext_ViewPos", { 14, 36, 214, 296 }, kPanelArt),
    Heading(u"colorstatic_npcname", { 22, 300, 214, 320 }),
    Lines(u"colorstatic_text", { 22, 322, 214, 402 }, 0, 13),
    Field(u"statictext_SynthesizePos", { 226, 36, 426, 296 }),
    Picture(u"statictext_ItemViewPos", { 438, 36, 638, 236 }, kPanelArt),
    Heading(u"colorstatic_Celebrate1", { 438, 240, 638, 260 }, 12815),
    Line(u"colorstatic_Celebrate2", { 438, 262, 638, 280 }),
    Line(u"colorstatic_HighestGrade", { 438, 240, 638, 258 }),
    Line(u"colorstatic_LowestGrade", { 438, 262, 638, 280 }),
    Heading(u"colorstatic_chance", { 226, 300, 426, 320 }, 40154),
    { .name = u"button_Synthesize", .place = { 256, 326, 396, 362 }, .fontSize = 16, .text = 40155 },
    Push(u"button_Select", { 438, 290, 536, 314 }, 70887),
    Push(u"button_Cancle", { 540, 290, 638, 314 }, 9523),
    Push(u"button_Season", { 438, 378, 536, 402 }, 40156),
    Push(u"button_Help", { 540, 378, 638, 402 }, 9960),
};
DRAWN_LAYOUT(FItemRotationSystemMain, { { 652, 416 } }, kMain);

// How full it is: lamps from below.
static constexpr ControlPlace kFilling[] = {
    Picture(u"imagestatic_back", { 0, 0, 200, 260 }),
    Many({ .name = u"imagestatic_Grade%d", .place = { 40, 176, 160, 206 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
        { 0, -40 }),
    Push(u"button_Regist", { 50, 222, 150, 246 }, 40157),
};
// The lamps' step is negative, so they climb: the first is at 176, the next at 136. Their part, 60
// by 5, is drawn at 120 by 30.
DRAWN_LAYOUT(FItemRotationSynthesize, { { 200, 260 }, {}, &kNoArt }, kFilling);

// The name and its back have one rectangle, and the grade sits in the upper right corner, 2 from
// the edge.
static constexpr ControlPlace kResult[] = {
    Picture(u"listview_TooltipBG", { 1, 1, 199, 199 }, kNoArt),
    Picture(u"imagestatic_Grade", { 150, 1, 198, 49 }, kNoArt),
    Picture(u"imagestatic_NameBG", { 10, 170, 190, 192 }, kShadeArt),
    Line(u"colorstatic_ItemName", { 10, 170, 190, 192 }),
};
DRAWN_LAYOUT(FItemRotationModelViewInfo, { { 200, 200 }, {}, &kNoArt }, kResult);

// Rows are 50 high, so 51 leaves 1 between them. Five fit: 12 + 4 * 51 + 50 = 266, exactly where
// the page buttons begin.
static constexpr Point kNextRow = { 0, 51 };

// Body and tail overlap by 2, at 318 to 320, so no gap opens between them. The icon lies 3 inside
// its row, and frame, icon and words take the same step, which keeps a row together.
static constexpr ControlPlace kChoice[] = {
    { .name = u"imagestatic_body", .place = { 0, 0, 248, 320 }, .art = &kSheetArt },
    { .name = u"imagestatic_tail", .place = { 0, 318, 248, 348 }, .art = &kSheetArt },
    Many({ .name = u"imagestatic_Select%d",
             .place = { 14, 12, 234, 62 },
             .art = &kPackRowArt,
             .part = { 0, 0, 220, 50 } },
        kNextRow),
    Many({ .name = u"listview_View%d", .place = { 17, 15, 61, 59 }, .cell = { 44, 44 } }, kNextRow),
    Many(Line(u"colorstatic_Text%d", { 70, 28, 230, 46 }), kNextRow),
    Push(u"button_Ok", { 74, 290, 174, 314 }, 31134),
    Push(u"button_Prev", { 60, 266, 96, 286 }, 9542),
    Line(u"colorstatic_Page", { 104, 268, 144, 286 }),
    Push(u"button_Next", { 152, 266, 188, 286 }, 9543),
};
DRAWN_LAYOUT(FItemRotationSynthesizeRegist, { { 248, 340 }, {}, &kNoArt }, kChoice);

// Back and icon both step by 50, so they stay paired. The two buttons lie evenly about the middle,
// 180.
static constexpr ControlPlace kConfirm[] = {
    Heading(kCaption, { 12, 4, 300, 24 }, 40233),
    Many(Picture(u"imagestatic_item%d", { 20, 50, 68, 98 }, kPlaceArt), { 50, 0 }),
    Many(Picture(u"listview_item%d", { 22, 52, 68, 98 }, kNoArt), { 50, 0 }),
    Lines(u"colorstatic_ItemName", { 20, 115, 340, 153 }),
    Lines(u"colorstatic_Special", { 20, 136, 340, 160 }, 0, 13),
    Push(u"button_Ok", { 76, 166, 176, 190 }, 31134),
    Push(u"button_Cancle", { 184, 166, 284, 190 }, 9607),
};
DRAWN_LAYOUT(FItemSynthesizeConfirm, { { 360, 202 } }, kConfirm);

// The caption has the text of button_Season in kMain, 40156, so button and window carry the same
// words.
static constexpr ControlPlace kSeason[] = {
    Heading(kCaption, { 12, 4, 300, 24 }, 40156),
    Field(u"statictext_viewsize", { 20, 40, 180, 240 }),
    Push(u"button_Prev", { 20, 250, 60, 274 }, 9542),
    Push(u"button_Dictionary", { 290, 250, 430, 274 }, 12873),
    Push(u"button_Next", { 660, 250, 700, 274 }, 9543),
};
DRAWN_LAYOUT_OF(1002, { { 720, 286 } }, kSeason);

// It is as large as its parent says, and shows nothing else.
static constexpr std::span<const ControlPlace> kOnlyModel;
// A span made without arguments is empty, so there are no controls to go through. An array could
// not say this, since C++ has none of length zero.
DRAWN_LAYOUT(F3DModelViewDlg, { { 200, 200 }, {}, &kNoArt }, kOnlyModel);
