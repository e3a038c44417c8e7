// Mercenaries of the corps rise: an equal leaves for one who has learned all, or gives him his grade.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/GradeArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/corps/CFCorpsSolComposeGradeMove.h"
#include "dialogs/corps/CFCorpsSolComposeUpgrade.h"
#include "dialogs/corps/CFCorpsSolDirectingGradeMove.h"
#include "dialogs/corps/CFCorpsSolDirectingUpgrade.h"
#include "dialogs/mercenary/CFSolSelectMarble.h"

using namespace demo;

// Sets out five windows from four tables: two pages where one mercenary is matched with another
// from a list, the question and outcome that follow, and the choice from a marble. Short helpers
// build most entries, and Many turns one of them into a row, a column or a grid by adding a step.
// The two pages repeat the same list on the right, row for row, and the two outcome windows share
// a single table. The constants here hold the row step, the left edge of that list and the size of
// the star strip.
static constexpr Point kNextRow = { 0, 48 };
// The left edge of the list side, not a width: the window height is also 310 but has nothing to do
// with it. Several edges in the rows are plain numbers, such as 490, 494, 570 and 600, so raising
// this to 320 would narrow the rows from 290 to 280 while the stars and check boxes stayed where
// they are.
static constexpr int32_t kList = 310;
// This piece of the star art is as large as the place Stars gives it, 69 by 13, so the stars keep
// their scale. Change the size in both.
static constexpr Rect kStars = { 0, 0, 69, 13 };

// Takes just a corner and adds the fixed size, so a row of stars cannot be given the wrong
// proportions. Stars at 494, 50 reach to 563, 63, which leaves 7 before the check box at 570.
// Callers wrap the result in Many to repeat it beside each face or down the list.
static constexpr ControlPlace Stars(std::u16string_view name, int32_t x, int32_t y)
{
    return { .name = name, .place = { x, y, x + 69, y + 13 }, .art = &kGradeRowArt, .part = kStars };
}

// --- The pages: who it is on the left, the corps on the right ---

static constexpr ControlPlace kRising[] = {
    Picture(u"imagestatic_LeftMainBg", { 0, 0, 296, 310 }),
    Heading(u"statictext_Text", { 10, 8, 286, 26 }, 40138),
    Picture(u"imagestatic_TargetSolBg", { 58, 46, 118, 106 }, kShadeArt),
    Picture(u"img_SolMtrlBg", { 178, 46, 238, 106 }, kShadeArt),
    Many(Picture(u"imagestatic_%sSol", { 62, 50, 114, 102 }, kNoArt), { 120, 0 }),
    Many(Line(u"statictext_%sSolLevel", { 48, 108, 128, 126 }), { 120, 0 }),
    Many(Stars(u"imagestatic_solGradeL%d", 54, 130), { 120, 0 }),
    Lines(u"colorstatic_Comment", { 16, 160, 280, 250 }, 40139),
    Line(u"statictext_UseGold", { 24, 272, 104, 290 }, 14366),
    Line(u"statictext_gold", { 110, 272, 280, 290 }),
    Field(u"combobox_Sort", { kList, 4, kList + 180, 26 }),
    Many(Picture(u"imagestatic_SolListBg%d", { kList, 34, 600, 80 }), kNextRow),
    Many(Picture(u"imagestatic_SolR%d", { kList + 4, 37, kList + 44, 77 }, kNoArt), kNextRow),
    Many(Line(u"statictext_SolName%d", { kList + 52, 38, 490, 56 }), kNextRow),
    Many(Line(u"statictext_SolLevel%d", { kList + 52, 58, 490, 76 }), kNextRow),
    Many(Stars(u"imagestatic_SolGrade%d", 494, 50), kNextRow),
    Many(Picture(u"imagestatic_SolListCover%d", { kList, 34, 600, 80 }, kShadeArt), kNextRow),
    Many(Field(u"checkbox_Check%d", { 570, 47, 590, 67 }), kNextRow),
    Push(u"button_prev", { kList + 90, 280, kList + 124, 302 }, 9542),
    Line(u"colorstatic_pageInfo", { kList + 134, 282, kList + 170, 302 }),
    Push(u"button_next", { kList + 176, 280, kList + 210, 302 }, 9543),
    Line(u"statictext_ListEmpty", { kList, 130, 600, 150 }, 29168),
};
// The list has room for five rows. They are 46 high and 48 apart, so the fifth runs from 34 + 4 *
// 48 = 226 to 272, and a sixth would run from 274 into the page buttons at 280. On the left the
// pair stands 120 apart: faces at 62 and 182, each 4 inside its back at 58 and 178.
DRAWN_LAYOUT(CFCorpsSolComposeUpgrade, { { 600, 310 }, {}, &kNoArt }, kRising);

static constexpr ControlPlace kTakingOver[] = {
    Picture(u"imagestatic_LeftMainBg", { 0, 0, 296, 310 }),
    { .name = u"imagestatic_TextBg%d", .art = &kNoArt },
    { .name = u"imagestatic_TextBg", .art = &kNoArt },
    Line(u"statictext_Text1", { 10, 16, 98, 34 }, 40140, kGold),
    Line(u"statictext_Text2", { 104, 16, 192, 34 }, 40141, kGold),
    Line(u"statictext_Text3", { 198, 16, 286, 34 }, 40142, kGold),
    Picture(u"imagestatic_TargetSolBg", { 24, 46, 84, 106 }, kShadeArt),
    Picture(u"img_SolMtrlBg", { 118, 46, 178, 106 }, kShadeArt),
    Picture(u"imagestatic_ResultSolBg", { 212, 46, 272, 106 }, kShadeArt),
    Many(Picture(u"imagestatic_%sSol", { 28, 50, 80, 102 }, kNoArt), { 94, 0 }),
    Many(Line(u"statictext_%sSolLevel", { 14, 108, 94, 126 }), { 94, 0 }),
    Many(Stars(u"imagestatic_solGradeL%d", 20, 130), { 94, 0 }),
    Lines(u"colorstatic_Comment", { 16, 160, 280, 250 }, 40143),
    Field(u"combobox_Sort", { kList, 4, kList + 180, 26 }),
    Many(Picture(u"imagestatic_SolListBg%d", { kList, 34, 600, 80 }), kNextRow),
    Many(Picture(u"imagestatic_SolR%d", { kList + 4, 37, kList + 44, 77 }, kNoArt), kNextRow),
    Many(Line(u"statictext_SolName%d", { kList + 52, 38, 490, 56 }), kNextRow),
    Many(Line(u"statictext_SolLevel%d", { kList + 52, 58, 490, 76 }), kNextRow),
    Many(Stars(u"imagestatic_SolGrade%d", 494, 50), kNextRow),
    Many(Picture(u"imagestatic_SolListCover%d", { kList, 34, 600, 80 }, kShadeArt), kNextRow),
    Many(Field(u"checkbox_Check%d", { 570, 47, 590, 67 }), kNextRow),
    Push(u"button_prev", { kList + 90, 280, kList + 124, 302 }, 9542),
    Line(u"colorstatic_pageInfo", { kList + 134, 282, kList + 170, 302 }),
    Push(u"button_next", { kList + 176, 280, kList + 210, 302 }, 9543),
    Line(u"statictext_ListEmpty", { kList, 130, 600, 150 }, 29168),
};
// Here three mercenaries share the left side, so the step shrinks from 120 to 94: backs at 24, 118
// and 212, faces 4 further in. From combobox_Sort down, the entries equal those of the page above
// number for number, so a change to the list belongs in both tables. The imagestatic_TextBg
// entries give no rectangle and keep the default one.
DRAWN_LAYOUT(CFCorpsSolComposeGradeMove, { { 600, 310 }, {}, &kNoArt }, kTakingOver);

// --- The last question, and how it went: the outcome stands in the middle ---

static constexpr ControlPlace kScene[] = {
    Heading(u"statictext_title", { 40, 4, 440, 26 }, 40101, 16),
    Picture(u"imagestatic_GradeBg1", { 40, 46, 200, 276 }),
    Picture(u"imagestatic_GradeBg2", { 280, 46, 440, 276 }),
    Picture(u"static_GradeResultBg", { 160, 86, 320, 276 }),
    Picture(u"imagestatic_TargetSol", { 60, 60, 180, 180 }, kNoArt),
    Picture(u"imagestatic_MtrlSol", { 300, 60, 420, 180 }, kNoArt),
    Picture(u"imagestatic_ResultSol", { 180, 90, 300, 210 }, kNoArt),
    Heading(u"text_TargetSolName", { 44, 184, 196, 202 }),
    Heading(u"text_MtrlSolName", { 284, 184, 436, 202 }),
    Heading(u"text_ResultSolName", { 164, 212, 316, 230 }),
    Line(u"text_TargetSolLevel", { 44, 204, 196, 222 }),
    Line(u"text_MtrlSolLevel", { 284, 204, 436, 222 }),
    Line(u"text_ResultSolLevel", { 164, 230, 316, 246 }),
    Line(u"text_TargetSolAbil", { 44, 222, 196, 240 }),
    Line(u"text_MtrlSolAbil", { 284, 222, 436, 240 }),
    Line(u"text_ResultSolAbil", { 164, 290, 316, 308 }),
    { .name = u"imagestatic_GradeSymbol", .place = { 40, 246, 68, 273 }, .art = &kGradeStarArt },
    Heading(u"text_ResultMainText", { 60, 48, 420, 78 }, 0, 22),
    Push(u"button_OK", { 100, 320, 230, 346 }, 29128),
    Push(u"button_Cancel", { 250, 320, 380, 346 }, 8934),
    Push(u"button_ResultClose", { 175, 320, 305, 346 }, 29458),
};
// One table serves both windows, so both must have every name it places and the same size. The
// result back, 160 to 320, is centred on 240 and covers 40 of each side's back. The close button,
// 175 to 305, overlaps the OK and Cancel pair as well: the question and its outcome use the same
// ground at different moments, and showing both sets together would pile them up.
DRAWN_LAYOUT(CFCorpsSolDirectingUpgrade, { { 480, 360 } }, kScene);
DRAWN_LAYOUT(CFCorpsSolDirectingGradeMove, { { 480, 360 } }, kScene);

// --- Whoever has a marble chooses a mercenary from those inside ---

static constexpr Point kNextFace = { 70, 0 }, kNextStat = { 0, 24 };

// Four rows of five faces fit the left panel: the fifth face ends at 24 + 4 * 70 + 60 = 364, the
// fourth row at 46 + 3 * 70 + 60 = 316, and the panel at 376 and 326. The name and the line below
// it stop at 696 to leave room for the weapon at 700; the info text may run to 740 because it
// starts at 88, below the weapon's end at 83.
static constexpr ControlPlace kMarble[] = {
    Heading(u"statictext_title", { 40, 4, 700, 26 }, 40144, 16),
    Picture(u"imagestatic_solList", { 14, 36, 376, 326 }),
    Many(Picture(u"imagestatic_sol%d", { 24, 46, 84, 106 }, kNoArt), kNextFace, 5, { 0, 70 }),
    Picture(u"imagestatic_selectedSolBorder", { 0, 0, 68, 68 }, kChosenArt),
    Push(u"button_left", { 150, 334, 190, 356 }, 9542),
    Push(u"button_right", { 200, 334, 240, 356 }, 9543),
    Picture(u"imagestatic_selectedSolBG", { 386, 36, 746, 326 }),
    Picture(u"imagestatic_selectedSol", { 396, 46, 516, 166 }, kNoArt),
    Picture(u"imagestatic_selectedSolWeapon", { 700, 44, 739, 83 }, kNoArt),
    Heading(u"statictext_selectedSolName", { 526, 46, 696, 68 }, 0, 16),
    Lines(u"colorstatic_selectedSolInfo", { 526, 88, 740, 166 }, 0, 13),
    Heading(u"colorstatic_questemploy", { 526, 70, 696, 88 }, 0, 12),
    Many(Line(u"statictext_statValue%d", { 660, 172, 730, 190 }), kNextStat),
    { .name = u"imagestatic_statGauge%d",
        .place = { 512, 177, 649, 185 },
        .step = kNextStat,
        .art = &kGaugeArt,
        .part = { 0, 0, 60, 5 } },
    Line(u"statictext_statText0", { 396, 172, 500, 190 }, 28758),
    Line(u"statictext_statText1", { 396, 196, 500, 214 }, 28768),
    Line(u"statictext_statText2", { 396, 220, 500, 238 }, 28778),
    Line(u"statictext_statText3", { 396, 244, 500, 262 }, 28788),
    Line(u"statictext_statText4", { 396, 268, 500, 286 }, 28798),
    Line(u"statictext_statText5", { 396, 292, 500, 310 }, 28808),
    Many(Picture(u"button_skill%d", { 390, 334, 430, 374 }, kPlaceArt), { 44, 0 }, 8, { 0, 44 }),
    Push(u"button_accept", { 250, 430, 376, 454 }, 28738),
    Push(u"button_close", { 386, 430, 512, 454 }, 8934),
    Picture(u"imagestatic_SkillInfoBox", { 0, 0, 286, 200 }, kFieldArt), // at the mouse
    { .name = u"colorstatic_SkillInfo", .place = { 0, 0, 256, 84 }, .art = &kNoArt, .fontSize = 13 },
    Picture(u"imagestatic_SkillInfo", { 0, 0, 256, 86 }, kNoArt),
};
// Eight skills to a row end at 390 + 7 * 44 + 40 = 738, inside the right panel's edge at 746. Two
// rows end at 418, clear of the buttons at 430; a third would start at 422 and run into them. The
// stat labels are again written singly, 24 apart, and have to match kNextStat.
DRAWN_LAYOUT(CFSolSelectMarble, { { 760, 466 } }, kMarble);
