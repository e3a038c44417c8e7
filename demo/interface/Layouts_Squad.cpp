// The squad's members: what they can do, where they stand in battle, their names, who is hired, promoted and let go.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/SquadArt.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/mercenary/CFMagicSkillInitDlg.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/mercenary/CFSelectSol.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolEmployDlg.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/mercenary/CFSolInfoState.h"

using namespace demo;

// Places the controls of eleven dialogs, each in a table that the macro under it binds to a dialog
// class and a window size. Most entries are written out; where several controls repeat in the same
// rhythm, a small builder holds the shared steps, so that a button and the picture on it cannot
// drift apart. Some tables put two controls on one spot on purpose, for states of the dialog that
// exclude each other. This first builder makes a gold heading, with text number 0 when none is
// given.
static constexpr ControlPlace Heading(std::u16string_view name, Rect place, int32_t text = 0)
{
    return { .name = name, .place = place, .color = kGold, .text = text };
}

// listbox_magicselect and listbox_makeselect share one rectangle, as do the background and the box
// of each skillchange row, and those rows in turn lie over listbox_skillselect. The dialog has to
// show one list or the other, and the rows only in place of the list beneath. Rows are 23 apart
// and 21 tall, so six fit: the sixth ends at 89 + 5 * 23 + 21 = 225, just inside the list's 227.
static constexpr ControlPlace kSkills[] = {
    { .name = u"statictext_title", .place = { 40, 4, 300, 26 }, .color = kGold, .fontSize = 16, .text = 9600 },
    { .name = u"button_magictab", .place = { 12, 34, 122, 58 }, .art = &kTabArt, .text = 9601 },
    { .name = u"button_lifeskilltab", .place = { 126, 34, 236, 58 }, .art = &kTabArt, .text = 9602 },
    Heading(u"statictext_mainmenu", { 14, 66, 180, 84 }),
    { .name = u"listbox_magicselect", .place = { 12, 86, 190, 232 } },
    { .name = u"listbox_makeselect", .place = { 12, 86, 190, 232 } },
    Heading(u"statictext_submenu", { 200, 66, 340, 84 }),
    { .name = u"button_skillchange", .place = { 356, 61, 476, 83 }, .fontSize = 13 },
    { .name = u"listbox_skillselect", .place = { 198, 86, 476, 227 } },
    { .name = u"imagestatic_skillchange%d", .place = { 224, 89, 410, 110 }, .step = { 0, 23 }, .art = &kFieldArt },
    { .name = u"combobox_skillchange%d", .place = { 224, 89, 410, 110 }, .step = { 0, 23 } },
    { .name = u"checkbox_usebattle", .place = { 200, 228, 476, 246 }, .text = 9603 },
    { .name = u"statictext_skillicon", .place = { 14, 250, 54, 290 } },
    Heading(u"statictext_skilldesc", { 62, 246, 300, 264 }, 9604),
    { .name = u"editbox_skilldesc", .place = { 60, 265, 476, 353 }, .fontSize = 13 },
    { .name = u"button_initskill", .place = { 60, 360, 196, 386 }, .text = 9605 },
    { .name = u"button_runmagic", .place = { 202, 360, 338, 386 }, .text = 9606 },
    { .name = u"button_warp", .place = { 340, 360, 476, 386 } },
};
// The right edge of the lists and the last button, 476, leaves 12 pixels in a width of 488, the
// same as on the left.
DRAWN_LAYOUT(CFSkillInfoDlg, { { 488, 396 } }, kSkills);

// The three amounts at the bottom stand 26 apart, at 222, 248 and 274, with their boxes in one
// column from 226 to 306. A further amount would start at 300 and meet the buttons at 306, so they
// and the window's height would have to move down. Entries without a text number have to get their
// words from elsewhere.
static constexpr ControlPlace kRaise[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 26 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 14, 36, 306, 70 }, .color = kDimText, .fontSize = 13 },
    { .name = u"statictext_magicselect", .place = { 14, 78, 150, 96 }, .color = kGold },
    { .name = u"imagestatic_skillImage", .place = { 14, 100, 54, 140 }, .art = &kPlaceArt },
    { .name = u"combobox_skillList", .place = { 62, 100, 306, 120 } },
    { .name = u"statictext_skillLevel", .place = { 62, 122, 306, 140 } },
    { .name = u"colorstatic_skillexplain", .place = { 14, 148, 306, 214 }, .fontSize = 13 },
    { .name = u"statictext_skillnum", .place = { 14, 222, 200, 242 }, .color = kDimText },
    { .name = u"editbox_skillnum", .place = { 226, 222, 306, 242 } },
    { .name = u"statictext_stone", .place = { 14, 248, 216, 268 }, .color = kDimText },
    { .name = u"editbox_stone", .place = { 226, 248, 306, 268 } },
    { .name = u"statictext_piece", .place = { 14, 274, 216, 294 }, .color = kDimText },
    { .name = u"editbox_piece", .place = { 226, 274, 306, 294 } },
    { .name = u"button_ok", .place = { 54, 306, 154, 332 }, .text = 9606 },
    { .name = u"button_cancel", .place = { 166, 306, 266, 332 }, .text = 9607 },
};
// The two buttons span 54 to 266, whose middle, 160, is half the window's width.
DRAWN_LAYOUT(CFMagicSkillUpDlg, { { 320, 342 } }, kRaise);

// The highest number and the box for the new one share the column from 186 to 266, one under the
// other, so that they can be compared at a glance.
static constexpr ControlPlace kReset[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 26 }, .color = kGold, .text = 9605 },
    { .name = u"imagestatic_skillimage", .place = { 14, 38, 54, 78 }, .art = &kPlaceArt },
    { .name = u"colorstatic_skillname", .place = { 62, 38, 266, 58 } },
    { .name = u"statictext_fromskillnum", .place = { 62, 60, 176, 80 }, .color = kDimText, .text = 9608 },
    { .name = u"statictext_maxskillnum", .place = { 186, 60, 266, 80 } },
    { .name = u"statictext_toskillnum", .place = { 14, 88, 176, 108 }, .color = kDimText, .text = 9609 },
    { .name = u"editbox_skillnum", .place = { 186, 88, 266, 108 } },
    { .name = u"button_ok", .place = { 34, 120, 134, 146 }, .text = 9610 },
    { .name = u"button_cancel", .place = { 146, 120, 246, 146 }, .text = 9607 },
};
// As in the dialog above, the buttons are centred: 34 to 246 has its middle at 140, half of 280.
DRAWN_LAYOUT(CFMagicSkillInitDlg, { { 280, 156 } }, kReset);

// Nine places in three rows; the first faces the enemy.
static constexpr ControlPlace Place(std::u16string_view name, Rect place, const Art* art)
{
    // The rectangle given is that of the first place; the others follow from the steps. The fifth
    // is the second in the second row, so a button that starts at 14, 74 comes to 118, 204. One
    // place with its switches is 123 pixels tall, from 74 to 197, which leaves 7 pixels before the
    // next row at 130.
    return { .name = name, .place = place, .step = { 104, 0 }, .art = art, .perRow = 3, .rowStep = { 0, 130 } };
}

// Four controls make up each place: the button, the picture 16 pixels in from its sides, and two
// switches centred below it. They all go through Place and so keep step. The third row's switches
// end at 197 + 2 * 130 = 457, above the checkbox at 466. DT_WORDBREAK lets the explanation wrap
// between words rather than run out of its rectangle.
static constexpr ControlPlace kFormation[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 26 }, .color = kGold, .fontSize = 16, .text = 9611 },
    { .name = u"statictext_explain",
        .place = { 14, 34, 326, 68 },
        .color = kDimText,
        .fontSize = 13,
        .format = DT_WORDBREAK },
    Place(u"button_sol_%d", { 14, 74, 114, 168 }, &kButtonArt),
    Place(u"imagestatic_sol_%d", { 30, 77, 98, 165 }, &kPlaceArt),
    Place(u"button_enable%d", { 34, 171, 62, 197 }, &kSwitchArt),
    Place(u"button_semiauto%d", { 66, 171, 94, 197 }, &kSwitchArt),
    { .name = u"checkbox_autobattle", .place = { 14, 466, 190, 486 }, .text = 9612 },
    { .name = u"statictext_autobattlecount", .place = { 194, 466, 326, 486 }, .color = kDimText },
};
// The third column ends at 14 + 2 * 104 + 100 = 322 of 340. A fourth column would need a wider
// window as well as a new perRow.
DRAWN_LAYOUT(CFBattleArrayChangeDlg, { { 340, 496 } }, kFormation);

// Old and new name stand 28 apart with the same two columns, so the new one can be checked against
// the old.
static constexpr ControlPlace kRename[] = {
    { .name = u"statictext_title", .place = { 12, 4, 220, 26 }, .color = kGold, .text = 9613 },
    { .name = u"statictext_oldname", .place = { 14, 40, 100, 60 }, .color = kDimText, .text = 9614 },
    { .name = u"editbox_oldname", .place = { 104, 40, 246, 60 } },
    { .name = u"statictext_newname", .place = { 14, 68, 100, 88 }, .color = kDimText, .text = 9615 },
    { .name = u"editbox_newname", .place = { 104, 68, 246, 88 } },
    { .name = u"button_confirm", .place = { 80, 100, 180, 126 }, .text = 9616 },
};
// Centred on x 512, as 382 + 260 / 2 shows; the width cannot change without the position.
DRAWN_LAYOUT(CFSolChangeNameDlg, { { 260, 136 }, { 382, 300 } }, kRename);

// The revive buttons stand beside the list, not in it, 20 apart and 19 tall. Nine fit along it:
// the ninth ends at 80 + 8 * 20 + 19 = 259, and the list at 260. They line up with the list's
// lines only while those are 20 tall too.
static constexpr ControlPlace kChoice[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 26 }, .color = kGold },
    { .name = u"statictext_selectsol", .place = { 14, 34, 312, 54 }, .color = kDimText, .text = 9617 },
    { .name = u"listbox_sol", .place = { 12, 58, 238, 260 } },
    { .name = u"button_revive%d", .place = { 244, 80, 314, 99 }, .step = { 0, 20 }, .fontSize = 12 },
    { .name = u"button_cmd", .place = { 84, 268, 244, 294 } },
};
DRAWN_LAYOUT(CFSelectSol, { { 326, 304 } }, kChoice);

// button_herospecialization runs from 12 to 172 and covers both button_fire and button_grade, so
// it may be shown only when those two are hidden. The other two buttons begin at 182 and are free
// of it.
static constexpr ControlPlace kState[] = {
    { .name = u"editbox_name", .place = { 12, 5, 300, 25 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_explain", .place = { 12, 34, 328, 300 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"editbox_skillinfo", .place = { 12, 304, 328, 392 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_changename", .place = { 182, 397, 252, 421 }, .fontSize = 13, .text = 9616 },
    { .name = u"button_fire", .place = { 47, 397, 107, 421 }, .fontSize = 13, .text = 79096 },
    { .name = u"button_grade", .place = { 112, 397, 172, 421 }, .fontSize = 13, .text = 79106 },
    { .name = u"button_solrentaltimeextension", .place = { 256, 397, 328, 421 }, .fontSize = 13, .text = 79056 },
    { .name = u"button_herospecialization", .place = { 12, 397, 172, 421 }, .fontSize = 13, .text = 5110 },
};
// The lowest buttons end at 421, which leaves 11 pixels under them.
DRAWN_LAYOUT(CFSolInfoState, { { 340, 432 } }, kState);

// The tabs' pages all lie in one panel: imagestatic_child%d has no step, so its copies share one
// rectangle, and the list, the explanation and the pcroom lines overlap in it. Only one page's
// controls may be visible at a time. The buff buttons step 78 pixels and one text number each, so
// the third stands at 174 with text 9622. Four fit; a fifth would start at 330, past the panel's
// useful width, and would take 9624, which is the title of the next dialog.
static constexpr ControlPlace kBuffs[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"button_showbuff", .place = { 12, 34, 112, 58 }, .art = &kTabArt },
    { .name = u"button_showitem", .place = { 116, 34, 216, 58 }, .art = &kTabArt },
    { .name = u"button_showpcroom", .place = { 220, 34, 320, 58 }, .art = &kTabArt },
    { .name = u"imagestatic_child%d", .place = { 10, 60, 332, 370 }, .art = &kPanelArt },
    { .name = u"button_buff%s",
        .place = { 18, 70, 94, 94 },
        .step = { 78, 0 },
        .fontSize = 12,
        .text = 9620,
        .textStep = 1 },
    { .name = u"statictext_buff%svalue",
        .place = { 18, 96, 94, 116 },
        .step = { 78, 0 },
        .color = kGold,
        .format = kLineCentre },
    { .name = u"statictext_buffexplan", .place = { 18, 124, 324, 362 }, .fontSize = 13 },
    { .name = u"listbox_uselist", .place = { 16, 68, 326, 328 } },
    { .name = u"button_renewals", .place = { 116, 336, 226, 362 } },
    { .name = u"colorstatic_pcroom%d", .place = { 20, 74, 322, 94 }, .step = { 0, 24 } },
    { .name = u"statictext_pcroom%d", .place = { 20, 150, 322, 170 }, .step = { 0, 24 } },
    { .name = u"colorstatic_pcroomable", .place = { 20, 320, 322, 340 }, .color = kDimText },
};
// The panel for the pages ends at 332 and 370, so the window leaves 10 pixels beside it and 12
// below.
DRAWN_LAYOUT(CFMyBuffInfoDlg, { { 342, 382 } }, kBuffs);

// One window serves both promotion and dismissal: button_grade and button_fire share a rectangle,
// and the error message covers the upper 60 pixels of the explanation. The dialog has to hide one
// of each pair, or their words run into each other.
static constexpr ControlPlace kGrade[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 26 }, .color = kGold, .text = 9624 },
    { .name = u"imagestatic_solback", .place = { 12, 36, 142, 216 }, .art = &kPanelArt },
    { .name = u"editbox_explain", .place = { 150, 40, 318, 176 }, .fontSize = 13 },
    { .name = u"editbox_errmsg",
        .place = { 150, 40, 318, 100 },
        .color = 0xFFE88A7A,
        .fontSize = 13,
        .format = DT_WORDBREAK },
    { .name = u"button_grade", .place = { 174, 188, 294, 214 }, .text = 9625 },
    { .name = u"button_fire", .place = { 174, 188, 294, 214 }, .text = 9626 },
};
// The left edge keeps the window centred on x 512: 347 + 330 / 2.
DRAWN_LAYOUT(CFSolGradeFireDlg, { { 330, 228 }, { 347, 250 } }, kGrade);

// Three columns carry the choice from left to right: the jobs, the portrait and the details with
// their buttons. They run from 12 to 152, 160 to 290 and 298 to 428, 8 pixels apart, and a wider
// one pushes the rest along.
static constexpr ControlPlace kOffice[] = {
    { .name = u"statictext_Title", .place = { 12, 4, 280, 26 }, .color = kGold, .fontSize = 16, .text = 9627 },
    { .name = u"statictext_NPCName", .place = { 14, 36, 300, 54 }, .color = kGold },
    { .name = u"editbox_Explain", .place = { 12, 56, 428, 112 }, .fontSize = 13 },
    { .name = u"listbox_SolJob", .place = { 12, 120, 152, 300 } },
    { .name = u"imagestatic_Portrait", .place = { 160, 120, 290, 300 }, .art = &kPanelArt },
    { .name = u"editbox_info", .place = { 298, 120, 428, 262 }, .fontSize = 12 },
    { .name = u"button_Detail", .place = { 298, 270, 360, 296 }, .fontSize = 12, .text = 9628 },
    { .name = u"button_Buy", .place = { 364, 270, 428, 296 }, .fontSize = 12, .text = 9629 },
};
DRAWN_LAYOUT(CFSolEmployDlg, { { 440, 312 }, { 40, 200 } }, kOffice);

// Builds one part of a place in the hall, repeated five to a row. The art may be left out, as it
// is for the names, and the pointer is then null.
static constexpr ControlPlace Stall(std::u16string_view name, Rect place, const Art* art = nullptr)
{
    // The place is 71 wide and 180 tall, so steps of 76 and 186 leave gaps of 5 and 6. The sixth
    // opens the second row at 14, 222, and that row ends at 402, above the page buttons at 410.
    // That makes ten places to a page.
    return {
        .name = name, .place = place, .step = { 76, 0 }, .art = art, .fontSize = 11, .perRow = 5, .rowStep = { 0, 186 }
    };
}

// statictext_sol%d is written out because Stall takes no part of a picture; its steps repeat those
// of Stall and have to be changed along with them. The part, 142 to 213 by 0 to 180, is 71 by 180,
// exactly the size of the place, so the picture needs no stretching.
static constexpr ControlPlace kHall[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 26 }, .color = kGold, .fontSize = 16, .text = 9630 },
    Stall(u"button_sol%d", { 14, 36, 85, 216 }, &kPanelArt),
    { .name = u"statictext_sol%d",
        .place = { 14, 36, 85, 216 },
        .step = { 76, 0 },
        .art = &kHallPlaceArt,
        .part = { 142, 0, 213, 180 },
        .perRow = 5,
        .rowStep = { 0, 186 } },
    Stall(u"imagestatic_sol%d", { 17, 42, 82, 122 }, &kPlaceArt),
    Stall(u"colorstatic_solname%d", { 17, 126, 82, 212 }),
    { .name = u"button_prev", .place = { 140, 410, 170, 432 }, .text = 9631 },
    { .name = u"statictext_pagenum", .place = { 174, 410, 224, 432 } },
    { .name = u"button_next", .place = { 228, 410, 258, 432 }, .text = 9632 },
    { .name = u"button_addsol", .place = { 14, 442, 88, 468 }, .fontSize = 12 },
    { .name = u"button_pullsol", .place = { 90, 442, 164, 468 }, .fontSize = 12, .text = 9633 },
    { .name = u"button_addtime", .place = { 166, 442, 240, 468 }, .fontSize = 12 },
    { .name = u"button_solinfo", .place = { 242, 442, 316, 468 }, .fontSize = 12, .text = 9628 },
    { .name = u"button_gomyhome", .place = { 318, 442, 392, 468 }, .fontSize = 12, .text = 9634 },
};
// The five buttons at the bottom set the width: 5 * 74 + 4 * 2 = 378, from 14 to 392, with 12
// pixels left of 404.
DRAWN_LAYOUT(CFSolHallDlg, { { 404, 478 }, { 40, 120 } }, kHall);
