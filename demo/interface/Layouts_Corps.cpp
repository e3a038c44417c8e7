// The corps: a choice among three, their people, and the hall where those wait.
#include "demo/interface/ContentsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/corps/CFCorpsInfo.h"
#include "dialogs/corps/CFCorpsSolHall.h"
#include "dialogs/corps/CFCorpsSolSelect.h"
#include "dialogs/corps/CFCorpsWaitDlg.h"
#include "dialogs/quest/CFQuestAlarmDlg.h"

using namespace demo;

// Sets out six windows from five tables: the choice among three corps, the pick of a mercenary,
// the corps page, two small call signs that share one table, and the hall. A name with %d or %s
// stands for a numbered family whose first member has the given rectangle; step leads to the next
// one, and where perRow is set, rowStep begins a new row after that many. The bar piece and the
// 24-pixel stat step serve both pages that show stats, so a change to either reaches both. The
// tables don't say how many members a family has; the panels around them set the room.
static constexpr Rect kBar = { 0, 0, 60, 5 };

// The sides mirror each other in a window 900 wide: the left picture runs from 20 to 252, the
// right one from 900 - 252 = 648 to 900 - 20 = 880. Whoever moves one side has to move picture,
// name and arrow button on the other by the same sum. The names and arrows lie inside the lower
// part of their pictures, not below them.
static constexpr ControlPlace kChoice[] = {
    { .name = u"imagestatic_bgImage2", .place = { 0, 0, 900, 660 }, .art = &kStageArt },
    { .name = u"imagestatic_left", .place = { 20, 200, 252, 533 }, .art = &kNoArt },
    { .name = u"imagestatic_right", .place = { 648, 200, 880, 533 }, .art = &kNoArt },
    { .name = u"imagestatic_center", .place = { 285, 150, 616, 626 }, .art = &kNoArt },
    { .name = u"statictext_title", .place = { 200, 20, 700, 50 }, .color = kGold, .fontSize = 24, .text = 28708 },
    { .name = u"statictext_leftName", .place = { 20, 470, 252, 492 }, .fontSize = 16 },
    { .name = u"statictext_rightName", .place = { 648, 470, 880, 492 }, .fontSize = 16 },
    { .name = u"statictext_centerName", .place = { 285, 552, 616, 578 }, .color = kGold, .fontSize = 20 },
    { .name = u"colorstatic_info", .place = { 227, 582, 727, 616 }, .fontSize = 15 },
    { .name = u"button_left", .place = { 20, 500, 120, 528 }, .text = 9542 },
    { .name = u"button_right", .place = { 780, 500, 880, 528 }, .text = 9543 },
    { .name = u"button_accept", .place = { 340, 622, 560, 652 }, .text = 28718 },
};
// The window itself gets kNoArt because imagestatic_bgImage2 already covers the full 900 by 660.
// Change the size and that entry has to follow, or the stage no longer fills the window.
DRAWN_LAYOUT(CFCorpsCreate, { { 900, 660 }, {}, &kNoArt }, kChoice);

// In the table below, the gauges and values follow this step but the six labels are written out
// one by one, at 240, 264, 288 and so on. The fourth label stands at 312, which is 240 + 3 * 24.
// Another step here would pull the bars away from their labels unless those six tops change too.
static constexpr Point kNextStat = { 0, 24 };

// Six faces of 60 with a step of 66 end at x 36 + 5 * 66 + 60 = 426, inside the panel that ends at
// 440. Two rows fit, 84 to 144 and 154 to 214, before the arrows at 228. The border is listed at
// 0, 0, away from the faces, so what the table settles for it is the size: 68 is a face with 4
// more on every side.
static constexpr ControlPlace kPeople[] = {
    { .name = u"imagestatic_bgImage2", .place = { 0, 0, 900, 600 }, .art = &kStageArt },
    { .name = u"imagestatic_solListBG", .place = { 20, 70, 440, 260 }, .art = &kPanelArt },
    { .name = u"imagestatic_selectedSolInfoBG", .place = { 460, 70, 880, 540 }, .art = &kPanelArt },
    { .name = u"imagestatic_skillBG", .place = { 20, 280, 440, 540 }, .art = &kPanelArt },
    { .name = u"statictext_title", .place = { 200, 20, 700, 50 }, .color = kGold, .fontSize = 24, .text = 28728 },
    { .name = u"imagestatic_sol%d",
        .place = { 36, 84, 96, 144 },
        .step = { 66, 0 },
        .art = &kNoArt,
        .perRow = 6,
        .rowStep = { 0, 70 } },
    { .name = u"imagestatic_selectedSolBorder", .place = { 0, 0, 68, 68 }, .art = &kChosenArt },
    { .name = u"button_left", .place = { 36, 228, 76, 250 }, .text = 9542 },
    { .name = u"button_right", .place = { 384, 228, 424, 250 }, .text = 9543 },
    { .name = u"imagestatic_selectedSol", .place = { 480, 90, 600, 210 }, .art = &kNoArt },
    { .name = u"statictext_selectedSolName", .place = { 620, 96, 860, 122 }, .color = kGold, .fontSize = 20 },
    { .name = u"colorstatic_selectedSolInfo", .place = { 620, 130, 860, 210 } },
    { .name = u"statictext_statText0", .place = { 490, 240, 590, 260 }, .text = 28758 },
    { .name = u"statictext_statText1", .place = { 490, 264, 590, 284 }, .text = 28768 },
    { .name = u"statictext_statText2", .place = { 490, 288, 590, 308 }, .text = 28778 },
    { .name = u"statictext_statText3", .place = { 490, 312, 590, 332 }, .text = 28788 },
    { .name = u"statictext_statText4", .place = { 490, 336, 590, 356 }, .text = 28798 },
    { .name = u"statictext_statText5", .place = { 490, 360, 590, 380 }, .text = 28808 },
    { .name = u"imagestatic_statGauge%d",
        .place = { 610, 246, 747, 254 },
        .step = kNextStat,
        .art = &kGaugeArt,
        .part = kBar },
    { .name = u"statictext_statValue%d", .place = { 770, 240, 850, 260 }, .step = kNextStat },
    { .name = u"statictext_baseStatText", .place = { 36, 288, 424, 310 }, .color = kGold, .text = 28818 },
    { .name = u"button_skill%d",
        .place = { 36, 320, 76, 360 },
        .step = { 46, 0 },
        .art = &kPlaceArt,
        .perRow = 8,
        .rowStep = { 0, 46 } },
    { .name = u"button_specialskill%d",
        .place = { 36, 430, 76, 470 },
        .step = { 46, 0 },
        .art = &kPlaceArt,
        .perRow = 8,
        .rowStep = { 0, 46 } },
    { .name = u"button_back", .place = { 240, 556, 440, 586 }, .text = 28748 },
    { .name = u"button_accept", .place = { 460, 556, 660, 586 }, .text = 28738 },
    { .name = u"imagestatic_SkillInfoBox", .place = { 0, 0, 286, 200 }, .art = &kFieldArt }, // at the mouse
    { .name = u"colorstatic_SkillInfo", .place = { 0, 0, 256, 84 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_SkillInfo", .place = { 0, 0, 256, 86 }, .art = &kNoArt },
};
// Both kinds of skill buttons take eight to a row, and the last ends at 36 + 7 * 46 + 40 = 398.
// The plain ones have room for two rows, at 320 and 366, since a third at 412 would reach into the
// special ones at 430. Those also have two rows, ending at 516, before the panel stops at 540.
DRAWN_LAYOUT(CFCorpsSolSelect, { { 900, 600 }, {}, &kNoArt }, kPeople);

// The stat names need one entry here because textStep raises the text number along with the place:
// 28758, 28768, up to 28808 for the sixth, the same numbers the table above writes out singly.
// Bars start 6 below the top of their name, and both take kNextStat, so a name and its bar stay on
// one line.
static constexpr ControlPlace kCorps[] = {
    { .name = u"statictext_Title", .place = { 40, 4, 720, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_SelectedCorps", .place = { 14, 38, 264, 316 }, .art = &kNoArt },
    { .name = u"imagestatic_CorpsMark", .place = { 80, 324, 198, 415 }, .art = &kNoArt },
    { .name = u"statictext_CorpsName", .place = { 60, 420, 218, 444 }, .color = kGold, .fontSize = 18 },
    { .name = u"button_Prev", .place = { 14, 420, 54, 444 }, .text = 9542 },
    { .name = u"button_Next", .place = { 224, 420, 264, 444 }, .text = 9543 },
    { .name = u"button_MyCorpsSelect", .place = { 44, 452, 234, 478 } },
    { .name = u"button_Help", .place = { 700, 38, 744, 60 }, .text = 9541 },
    { .name = u"colorstatic_CorpsInfo", .place = { 280, 42, 690, 92 }, .fontSize = 15 },
    { .name = u"imagestatic_SolList", .place = { 276, 118, 744, 258 }, .art = &kPanelArt },
    { .name = u"statictext_MycorpsSolInfo", .place = { 280, 96, 500, 116 }, .color = kGold, .text = 28828 },
    { .name = u"imagestatic_SolList%s",
        .place = { 290, 126, 350, 186 },
        .step = { 74, 0 },
        .art = &kNoArt,
        .perRow = 6,
        .rowStep = { 0, 66 } },
    { .name = u"imagestatic_SolSelectedBox", .place = { 0, 0, 68, 68 }, .art = &kChosenArt },
    { .name = u"colorstatic_SolExplain", .place = { 280, 266, 744, 306 }, .fontSize = 15 },
    { .name = u"statictext_Solstat%sName",
        .place = { 290, 316, 390, 336 },
        .step = kNextStat,
        .text = 28758,
        .textStep = 10 },
    { .name = u"imagestatic_SolStat%sGageBar",
        .place = { 400, 322, 479, 330 },
        .step = kNextStat,
        .art = &kGaugeArt,
        .part = kBar },
    { .name = u"statictext_SolSkillName", .place = { 500, 312, 740, 332 }, .color = kGold, .text = 28818 },
    { .name = u"button_Solskill%d",
        .place = { 500, 336, 540, 376 },
        .step = { 46, 0 },
        .art = &kPlaceArt,
        .perRow = 5,
        .rowStep = { 0, 46 } },
    { .name = u"imagestatic_SkillInfoBox", .place = { 0, 0, 286, 200 }, .art = &kFieldArt }, // at the mouse
    { .name = u"colorstatic_SkillInfo", .place = { 0, 0, 256, 84 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_SkillInfo", .place = { 0, 0, 256, 86 }, .art = &kNoArt },
};
// Twelve faces fit the panel: six to a row end at 290 + 5 * 74 + 60 = 720, and the second row ends
// at 252, while a third would begin at 258, where the panel stops. Skills run five to a row; three
// rows end at 468 and a fourth would pass the window's height of 492.
DRAWN_LAYOUT(CFCorpsInfo, { { 758, 492 } }, kCorps);

// Somebody calls: a portrait, and a sign to click at.
static constexpr int32_t kSign = 51;
// The sign is drawn at 51 by 51, from 62, 4 to 113, 55, beside the portrait. Its upper and lower
// edge in the menu art come from PictureOf(kSignFriends), so they follow that entry if it moves up
// or down; the columns 0 to 51 are fixed here and do not. Two dialogs use this table, so a change
// shows in both.
static constexpr ControlPlace kCalls[] = {
    { .name = u"imagestatic_BG", .place = { 0, 0, 120, 60 }, .art = &kPanelArt },
    { .name = u"imagestatic_portrait", .place = { 6, 6, 54, 54 }, .art = &kNoArt },
    { .name = u"imagestatic_text",
        .place = { 62, 4, 62 + kSign, 4 + kSign },
        .art = &kMenuArt,
        .part = { 0, PictureOf(kSignFriends).part.top, kSign, PictureOf(kSignFriends).part.bottom } },
};
DRAWN_LAYOUT(CFCorpsWaitDlg, { { 120, 60 }, {}, &kNoArt }, kCalls);
DRAWN_LAYOUT(CFQuestAlarmDlg, { { 120, 60 }, {}, &kNoArt }, kCalls); // the corps' invitation looks the same

// Back, face and name share one step and one rowStep, which keeps the three together in every
// cell; change them as a set. Ten to a row, the thirteenth cell is third in the second row: its
// back starts at 14 + 2 * 62 = 138 and 36 + 76 = 112. Three rows end at 258, above the page
// buttons at 268, so a page has room for thirty.
static constexpr ControlPlace kHall[] = {
    { .name = u"colorstatic_TitleText", .place = { 40, 5, 608, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_solbg%d",
        .place = { 14, 36, 72, 106 },
        .step = { 62, 0 },
        .art = &kNoArt,
        .perRow = 10,
        .rowStep = { 0, 76 } },
    { .name = u"imagestatic_sol%d",
        .place = { 18, 40, 68, 88 },
        .step = { 62, 0 },
        .art = &kNoArt,
        .perRow = 10,
        .rowStep = { 0, 76 } },
    { .name = u"colorstatic_Sol%d",
        .place = { 20, 88, 70, 104 },
        .step = { 62, 0 },
        .fontSize = 12,
        .perRow = 10,
        .rowStep = { 0, 76 } },
    { .name = u"imagestatic_solSelect", .place = { 0, 0, 60, 78 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 250, 268, 290, 290 }, .text = 9542 },
    { .name = u"colorstatic_pageInfo", .place = { 306, 270, 350, 290 } },
    { .name = u"button_next", .place = { 356, 268, 396, 290 }, .text = 9543 },
    { .name = u"button_addsol", .place = { 14, 300, 114, 326 } },
    { .name = u"button_pullsol", .place = { 118, 300, 218, 326 } },
    { .name = u"button_gomyhome", .place = { 222, 300, 322, 326 } },
    { .name = u"button_solinfo", .place = { 326, 300, 426, 326 } },
    { .name = u"button_upgradeslot", .place = { 430, 300, 530, 326 } },
    { .name = u"button_opengrowth", .place = { 534, 300, 634, 326 } },
    { .name = u"button_help", .place = { 594, 268, 634, 290 }, .text = 9541 },
};
// The lower buttons are 100 wide and start 104 apart, from 14 to 634, which leaves 14 free on
// either side of the 648. A further button there means narrowing the others. Those six have no
// text number in the table, unlike the arrows and the help button.
DRAWN_LAYOUT(CFCorpsSolHall, { { 648, 340 } }, kHall);
