// How mercenaries of the corps learn from each other.
#include "demo/interface/ContentsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/corps/CFCorpsSolComposeBase.h"
#include "dialogs/corps/CFCorpsSolComposeCompose.h"
#include "dialogs/corps/CFCorpsSolDirectingCompose.h"

using namespace demo;

// Fixed tables place the controls of three dialogs: an outer window, a page that fits inside its
// frame, and a scene that shows a lesson and then its result. Each table pairs a control's name
// with its rectangle and look, and the DRAWN_LAYOUT line after it ties the table to a dialog class
// and a window size. Texts are given by number. The tables are tied together only by equal
// figures: the frame here, 10 to 610 by 34 to 344, is 600 by 310, just the size of the page below.
static constexpr ControlPlace kWindow[] = {
    { .name = u"colorstatic_TitleText", .place = { 40, 5, 580, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_frame", .place = { 10, 34, 610, 344 }, .art = &kNoArt },
    { .name = u"button_run", .place = { 170, 352, 300, 378 }, .text = 29108 },
    { .name = u"button_reset", .place = { 320, 352, 450, 378 }, .text = 29118 },
    { .name = u"button_help", .place = { 570, 352, 610, 378 }, .text = 9541 },
};
// The frame and the help button both end at 610, so 620 leaves the same margin of 10 on the right
// as on the left.
DRAWN_LAYOUT(CFCorpsSolComposeBase, { { 620, 390 } }, kWindow);

// Rows of the list are 46 high, so a step of 48 leaves 2 between them. The 54 must equal the
// distance between the five frames img_SolLBg1 to img_SolLBg5, or the pictures drift out of them.
static constexpr Point kNextRow = { 0, 48 }, kNextTeacher = { 54, 0 };
// The left panel ends at 296, which leaves a gutter of 14. Right edges and the checkboxes are
// written as plain numbers, so a larger kList makes the rows narrower and does not shift them.
static constexpr int32_t kList = 310;

// The frames on the left are written out one by one, while their pictures use a step: 18, 72, 126,
// 180, 234, each 2 inside its frame. On the right there is room for five rows: the fifth covers
// 226 to 272, just above the page buttons at 280, and a sixth would run past the page's bottom at
// 310.
static constexpr ControlPlace kPage[] = {
    { .name = u"imagestatic_LeftMainBg", .place = { 0, 0, 296, 310 }, .art = &kPanelArt },
    { .name = u"imagestatic_TextBg%d", .art = &kNoArt },
    { .name = u"statictext_Text6", .art = &kNoArt },
    { .name = u"statictext_Text1", .place = { 10, 8, 286, 26 }, .color = kGold, .text = 29188 },
    { .name = u"imagestatic_TargetSolBg", .place = { 118, 32, 178, 92 }, .art = &kShadeArt },
    { .name = u"imagestatic_TargetSol", .place = { 122, 36, 174, 88 }, .art = &kNoArt },
    { .name = u"statictext_TargetSolLevel", .place = { 98, 94, 198, 112 } },
    { .name = u"statictext_Text2", .place = { 10, 122, 286, 140 }, .color = kGold, .text = 29068 },
    { .name = u"img_SolLBg1", .place = { 16, 148, 64, 196 }, .art = &kShadeArt },
    { .name = u"img_SolLBg2", .place = { 70, 148, 118, 196 }, .art = &kShadeArt },
    { .name = u"img_SolLBg3", .place = { 124, 148, 172, 196 }, .art = &kShadeArt },
    { .name = u"img_SolLBg4", .place = { 178, 148, 226, 196 }, .art = &kShadeArt },
    { .name = u"img_SolLBg5", .place = { 232, 148, 280, 196 }, .art = &kShadeArt },
    { .name = u"imagestatic_SolL%d", .place = { 18, 150, 62, 194 }, .step = kNextTeacher, .art = &kNoArt },
    { .name = u"statictext_Text3", .place = { 24, 220, 124, 240 }, .text = 29078 },
    { .name = u"statictext_Text4", .place = { 24, 246, 124, 266 }, .text = 29088 },
    { .name = u"statictext_Text5", .place = { 24, 272, 124, 292 }, .text = 29098 },
    { .name = u"colorstatic_Result1", .place = { 130, 220, 280, 240 } },
    { .name = u"colorstatic_Result2", .place = { 130, 246, 280, 266 } },
    { .name = u"colorstatic_Result3", .place = { 130, 272, 280, 292 } },
    { .name = u"combobox_Sort", .place = { kList, 4, kList + 180, 26 } },
    { .name = u"imagestatic_SolListBg%d", .place = { kList, 34, 600, 80 }, .step = kNextRow, .art = &kPanelArt },
    { .name = u"imagestatic_SolR%d", .place = { kList + 4, 37, kList + 44, 77 }, .step = kNextRow, .art = &kNoArt },
    { .name = u"statictext_SolName%d", .place = { kList + 52, 38, 560, 56 }, .step = kNextRow },
    { .name = u"statictext_SolLevel%d", .place = { kList + 52, 58, 560, 76 }, .step = kNextRow, .fontSize = 12 },
    { .name = u"imagestatic_SolListCover%d", .place = { kList, 34, 600, 80 }, .step = kNextRow, .art = &kShadeArt },
    { .name = u"checkbox_Check%d", .place = { 570, 47, 590, 67 }, .step = kNextRow },
    { .name = u"button_prev", .place = { kList + 90, 280, kList + 124, 302 }, .text = 9542 },
    { .name = u"colorstatic_pageInfo", .place = { kList + 134, 282, kList + 170, 302 } },
    { .name = u"button_next", .place = { kList + 176, 280, kList + 210, 302 }, .text = 9543 },
    { .name = u"statictext_ListEmpty", .place = { kList, 130, 600, 150 }, .text = 29168 },
};
// Keep this size equal to imagestatic_frame in kWindow. The page has no art of its own.
DRAWN_LAYOUT(CFCorpsSolComposeCompose, { { 600, 310 }, {}, &kNoArt }, kPage);

// Two scenes share this space, so their controls overlap: the two large pictures both cover 108 to
// 180, and the result's name lies across the row of small pictures. button_ResultClose likewise
// covers parts of button_OK and button_Cancel. Only one set can be readable at a time. Five small
// frames fill 78 to 342, which is centred in a width of 420.
static constexpr ControlPlace kScene[] = {
    { .name = u"statictext_title", .place = { 40, 4, 380, 26 }, .color = kGold, .fontSize = 16, .text = 29158 },
    { .name = u"static_GradeExpBg", .place = { 82, 40, 338, 296 }, .art = &kGloryArt },
    { .name = u"imagestatic_GradeBg2", .art = &kNoArt },
    { .name = u"static_GradeResultBg", .art = &kNoArt },
    { .name = u"imagestatic_TargetSol", .place = { 150, 60, 270, 180 }, .art = &kNoArt },
    { .name = u"imagestatic_ResultSol", .place = { 150, 108, 270, 228 }, .art = &kNoArt },
    { .name = u"text_TargetSolName", .place = { 60, 188, 360, 210 }, .color = kGold, .fontSize = 18 },
    { .name = u"text_TargetSolLevel", .place = { 60, 212, 360, 230 } },
    { .name = u"imagestatic_SolBg%d", .place = { 78, 244, 126, 292 }, .step = kNextTeacher, .art = &kShadeArt },
    { .name = u"imagestatic_Sol%d", .place = { 80, 246, 124, 290 }, .step = kNextTeacher, .art = &kNoArt },
    { .name = u"text_ResultMainText", .place = { 40, 52, 380, 78 }, .color = kGold, .fontSize = 22 },
    { .name = u"text_ResultSolName", .place = { 60, 240, 360, 262 }, .color = kGold, .fontSize = 18 },
    { .name = u"text_ResultSolLevel", .place = { 60, 264, 360, 284 }, .fontSize = 16 },
    { .name = u"text_ResultSolAbil", .place = { 60, 288, 360, 306 } },
    { .name = u"button_OK", .place = { 70, 320, 200, 346 }, .text = 29128 },
    { .name = u"button_Cancel", .place = { 220, 320, 350, 346 }, .text = 29138 },
    { .name = u"button_ResultClose", .place = { 145, 320, 275, 346 }, .text = 29148 },
};
DRAWN_LAYOUT(CFCorpsSolDirectingCompose, { { 420, 360 } }, kScene);
