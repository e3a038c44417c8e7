// What people of the villages do for a player: healing, teaching, finding somebody, travel, first mercenaries.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Places.h"
#include "demo/interface/SquadArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/login/CFChangeServerListDlg.h"
#include "dialogs/login/CFKZMServerMoveDlg.h"
#include "dialogs/map/CFFindNpcPosDlg.h"
#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"
#include "dialogs/mercenary/CFLearnSkillDlg.h"
#include "dialogs/mercenary/CFSolHeroInfoDlg.h"
#include "dialogs/mercenary/CFSolRentalDlg.h"
#include "dialogs/mercenary/CFSolRentalTimeExtensionDlg.h"
#include "dialogs/mercenary/CFSolTalk.h"
#include "dialogs/quest/CFChatHeroNPCDlg.h"
#include "dialogs/quest/CFTutorialSolDlg.h"

using namespace demo;

// The figure's box is 140 x 220. Its lower edge, 256, is also that of the list beside it in the
// finder's window, so the two should be changed together. The windows here are built from small
// helpers, chosen by how a control should look and not by the prefix of its name: an editbox may
// be made by Lines or even by Picture.
static constexpr Rect kFigure = { 14, 36, 154, 256 };

// --- The healer ---

static constexpr ControlPlace kHealer[] = {
    Heading(u"statictext_title", { 12, 7, 340, 27 }),
    Picture(u"imagestatic_bg", { 14, 34, 376, 74 }),
    Lines(u"colorstatic_explain", { 20, 38, 370, 70 }),
    { .name = u"button_revive", .place = { 14, 80, 134, 100 }, .art = &kTabArt, .fontSize = 13, .text = 105 },
    { .name = u"button_heal", .place = { 136, 80, 256, 100 }, .art = &kTabArt, .fontSize = 13, .text = 106 },
    Heading(u"statictext_subtitle", { 16, 104, 300, 122 }),
    { .name = u"listbox_sol", .place = { 14, 124, 376, 244 } },
    Picture(u"imagestatic_portrait", { 20, 254, 68, 302 }, kNoArt),
    Heading(u"statictext_name", { 14, 306, 104, 324 }, 0, 12),
    Line(u"statictext_level", { 14, 324, 104, 342 }),
    Lines(u"colorstatic_solinfo", { 112, 252, 376, 342 }, 0, 13),
    Push(u"button_allsol", { 92, 350, 192, 374 }),
    Push(u"button_sol", { 198, 350, 298, 374 }),
};
// DRAWN_LAYOUT_OF ties a table to a window's number where DRAWN_LAYOUT takes its class, so such a
// window needs no dialog header here. The number must be the window's own, for nothing in the
// table would show a wrong one. The two lower buttons, from 92 to 298, stand centred in 390.
DRAWN_LAYOUT_OF(287, { { 390, 386 }, { 60, 0 } }, kHealer);

// --- Who teaches crafts ---

static constexpr ControlPlace kTeacher[] = {
    Heading(u"statictext_title", { 40, 7, 420, 27 }, 40049),
    Heading(u"statictext_titleinfo", { 16, 34, 440, 52 }, 0, 15),
    Picture(u"imagestatic_chatBack", { 14, 56, 446, 156 }, kRimArt),
    Lines(u"statictext_explain", { 20, 60, 440, 152 }),
    Line(u"statictext_myinfo", { 14, 162, 220, 180 }, 40050, kGold),
    Line(u"statictext_leveltext", { 14, 184, 100, 202 }, 1270),
    Line(u"statictext_skilllevel", { 104, 184, 224, 202 }),
    Line(u"statictext_exptext", { 14, 206, 100, 224 }),
    Line(u"statictext_curSkillexp", { 104, 206, 224, 224 }),
    Line(u"statictext_curexptext", { 14, 228, 100, 246 }),
    Line(u"statictext_skillexp", { 104, 228, 224, 246 }),
    Picture(u"imagestatic_skillBack", { 230, 162, 332, 326 }, kRimArt),
    { .name = u"listbox_makeskill", .place = { 232, 164, 330, 326 } },
    { .name = u"listbox_newitem", .place = { 14, 250, 224, 326 } },
    Push(u"button_getskill", { 340, 302, 446, 326 }),
};
// Labels end at 100 and their values begin at 104, in rows 22 apart. The list of crafts lies 2
// inside its rim at the left, top and right. A 0 for the text only fills that argument so that the
// one after it can be given.
DRAWN_LAYOUT(CFChatHeroNPCDlg, { { 460, 338 }, { 60, 90 } }, kTeacher);

// --- Who knows where people are ---

static constexpr ControlPlace kFinder[] = {
    Heading(u"statictext_title", { 12, 7, 340, 27 }, 40051),
    Field(u"statictext_npcimage", kFigure),
    Lines(u"editbox_npcname", { 164, 32, 400, 58 }, 0, 15),
    Lines(u"editbox_explain", { 164, 58, 400, 112 }),
    { .name = u"listbox_npc", .place = { 164, 118, 284, 256 } },
    Lines(u"editbox_npcpos", { 292, 118, 404, 222 }, 0, 13),
    Push(u"button_findpos", { 164, 264, 284, 288 }, 14682),
    Push(u"button_tourdest", { 292, 264, 404, 288 }, 9955),
};
// The two buttons stand under the columns they share edges with: 164 to 284 below the list, 292 to
// 404 below the position. Changing a column's width means changing its button too.
DRAWN_LAYOUT(CFFindNpcPosDlg, { { 418, 300 }, { 60, 0 } }, kFinder);

// --- Quests to do once more ---

static constexpr ControlPlace kAgain[] = {
    Heading(u"statictext_title", { 30, 4, 380, 24 }, 40052),
    Heading(u"statictext_npcname", { 16, 34, 390, 52 }, 40053),
    Picture(u"imagestatic_chatBack", { 14, 56, 398, 116 }),
    Lines(u"editbox_explain", { 20, 60, 392, 112 }),
    Line(u"statictext_questtypetitle", { 14, 122, 300, 140 }, 40054, kGold),
    Picture(u"imagestatic_listBack", { 14, 142, 398, 262 }),
    { .name = u"listbox_questinit", .place = { 14, 142, 398, 262 } },
    Line(u"statictext_itemtitle", { 14, 270, 90, 288 }, 40013),
    Line(u"statictext_item", { 94, 270, 398, 288 }),
    Lines(u"statictext_targetnpc", { 14, 292, 398, 328 }, 0, 13),
    Push(u"button_questinit", { 146, 336, 266, 360 }, 9525),
};
// The list and the picture behind it have the same rectangle, and the picture comes first in the
// table. They must be moved together, or the list slides off its ground. With no point given, the
// window's position is left at its default.
DRAWN_LAYOUT_OF(432, { { 412, 372 } }, kAgain);

// --- A beginner's first mercenaries ---

static constexpr ControlPlace kFirstMercenary[] = {
    Heading(u"statictext_Title", { 12, 7, 340, 27 }, 40055),
    { .name = u"button_NPCName", .place = { 14, 34, 154, 56 }, .art = &kTabArt, .fontSize = 13 },
    Field(u"statictext_AniBG", { 14, 60, 154, 280 }),
    Lines(u"editbox_Title", { 164, 34, 420, 56 }, 40056, 15),
    Picture(u"imagestatic_bg1", { 164, 62, 298, 240 }),
    { .name = u"listbox_SelectSol", .place = { 164, 62, 298, 240 } },
    Picture(u"imagestatic_bg2", { 304, 62, 426, 240 }),
    Lines(u"editbox_Explain", { 308, 66, 424, 236 }, 0, 13),
    Push(u"button_Detail", { 164, 256, 290, 280 }, 9628),
    Push(u"button_Employ", { 300, 256, 426, 280 }, 40057),
};
// The name is a button drawn as a tab, with no text number in the table. The figure and the two
// buttons all end at 280, 12 above the window's edge. Names keep each window's own capitals:
// statictext_Title here, statictext_title elsewhere.
DRAWN_LAYOUT_OF(277, { { 440, 292 } }, kFirstMercenary);

// The text column and the pair of buttons both span 164 to 380, the buttons with a gap of 8
// between them. The figure's box is 180 high, shorter than in the window before, and ends level
// with the buttons at 216.
static constexpr ControlPlace kKeptMercenary[] = {
    Heading(u"statictext_Title", { 12, 4, 340, 24 }, 40058),
    Heading(u"statictext_NPCName", { 164, 36, 380, 54 }, 40059),
    Field(u"statictext_AniBG", { 14, 36, 154, 216 }),
    Lines(u"editbox_Title", { 164, 54, 380, 80 }, 40218),
    Lines(u"editbox_Explain", { 164, 102, 380, 182 }, 40060),
    Push(u"button_Detail", { 164, 192, 268, 216 }, 9628),
    Push(u"button_Reserve", { 276, 192, 380, 216 }, 40061),
};
DRAWN_LAYOUT_OF(278, { { 394, 228 }, { 60, 0 } }, kKeptMercenary);

// The title is named by the shared kCaption and not by a string of its own. The single button,
// from 120 to 240, is centred in 360.
static constexpr ControlPlace kWanderer[] = {
    Heading(kCaption, { 12, 4, 300, 24 }, 40229),
    Lines(u"colorstatic_main", { 16, 36, 344, 140 }, 0, 15),
    Push(u"button_ok", { 120, 150, 240, 174 }, 40062),
};
DRAWN_LAYOUT(CFTutorialSolDlg, { { 360, 186 } }, kWanderer);

// colorstatic_hot covers exactly the label and value of the displeasure, 14 to 190, and
// colorstatic_cold those of the favour, 200 to 386. Text in a wide line and in the pair beneath it
// would be printed one over the other, so only one of the two can be filled at a time. The entry
// for money is 2 taller than its label at top and bottom, to leave room for a frame.
static constexpr ControlPlace kPersuading[] = {
    Heading(u"statictext_title", { 12, 4, 340, 24 }, 40063),
    Heading(u"statictext_solname", { 16, 34, 380, 52 }, 0, 15),
    Picture(u"editbox_explain", { 14, 56, 386, 146 }, kNoArt),
    Line(u"statictext_unpleasantlabel", { 14, 154, 100, 172 }, 40064),
    Line(u"statictext_unpleasant", { 104, 154, 190, 172 }, 0, 0xFFE8705C),
    Line(u"statictext_favorlabel", { 200, 154, 290, 172 }, 40065),
    Line(u"statictext_pleasure", { 294, 154, 386, 172 }, 0, 0xFFBEFB48),
    Line(u"colorstatic_hot", { 14, 154, 190, 172 }),
    Line(u"colorstatic_cold", { 200, 154, 386, 172 }),
    Lines(u"editbox_solstate", { 14, 176, 386, 212 }, 0, 13),
    Line(u"statictext_info", { 14, 216, 386, 234 }, 40066),
    Line(u"statictext_labelgift", { 14, 242, 90, 262 }, 13216),
    { .name = u"editbox_money", .place = { 94, 240, 214, 264 } },
    Line(u"statictext_money", { 220, 242, 270, 262 }, 229),
    Push(u"button_givegift", { 280, 240, 386, 264 }, 14046),
    Push(u"button_hello", { 94, 272, 194, 296 }, 10555),
    Push(u"button_solinfo", { 204, 272, 304, 296 }, 9628),
};
DRAWN_LAYOUT(CFSolTalk, { { 400, 308 }, { 60, 0 } }, kPersuading);

// Many repeats a control by a step, here five to a row, then goes down by the second step. Images
// start at x 20, 96, 172, 248 and 324; the sixth is back at 20, with y 110 in place of 36. Image
// and name must keep the same steps, or the names drift away from their faces. Four rows fit: the
// last names end at 326 of 340.
static constexpr ControlPlace kHeroes[] = {
    Heading(u"statictext_title", { 12, 4, 340, 24 }, 40067),
    Many(Picture(u"imagestatic_heroimage%d", { 20, 36, 68, 84 }, kNoArt), { 76, 0 }, 5, { 0, 74 }),
    Many(Line(u"statictext_heroname%d", { 8, 86, 82, 104 }), { 76, 0 }, 5, { 0, 74 }),
};
DRAWN_LAYOUT(CFSolHeroInfoDlg, { { 394, 340 } }, kHeroes);

// This window holds only its title, two tabs and the help button. The large space below the tabs,
// which end at 48, is for the pages that are windows of their own.
static constexpr ControlPlace kLeagueMercenaries[] = {
    Heading(u"statictext_title", { 12, 4, 340, 24 }, 40068),
    { .name = u"button_solrental", .place = { 14, 30, 154, 48 }, .art = &kTabArt, .fontSize = 13, .text = 9629 },
    { .name = u"button_learnskill", .place = { 156, 30, 296, 48 }, .art = &kTabArt, .fontSize = 13, .text = 9904 },
    Push(u"button_help", { 416, 30, 466, 48 }, 9960),
};
DRAWN_LAYOUT(CFLeagueSolRentalDlg, { { 480, 440 } }, kLeagueMercenaries);

// The two choices are separate names and not numbered ones, so each has its own row, 24 below the
// last. The buttons span 76 to 284 and are centred in 360.
static constexpr ControlPlace kLonger[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }),
    Lines(u"colorstatic_explane", { 16, 36, 344, 76 }),
    Field(u"radiobutton_threeday", { 24, 84, 344, 104 }),
    Field(u"radiobutton_sevenday", { 24, 108, 344, 128 }),
    Push(u"button_OK", { 76, 140, 176, 164 }, 31134),
    Push(u"button_Cancel", { 184, 140, 284, 164 }, 9607),
};
DRAWN_LAYOUT(CFSolRentalTimeExtensionDlg, { { 360, 176 } }, kLonger);

// --- Sweets for a present ---

static constexpr ControlPlace kSweets[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40069),
    Heading(u"editbox_npcname", { 16, 34, 344, 52 }, 40070),
    Lines(u"editbox_explain", { 16, 56, 344, 112 }),
    Things(u"listview_inven", { 16, 120 }),
    Line(u"statictext_item_name_title", { 72, 120, 140, 138 }, 4),
    Line(u"statictext_item_name", { 144, 120, 344, 138 }),
    Line(u"statictext_item_num_title", { 72, 144, 140, 162 }, 70877),
    Line(u"editbox_item_num", { 144, 144, 204, 162 }),
    Push(u"button_exchange", { 130, 176, 230, 200 }, 1379),
};
// The slot for the item is given by its corner alone, and the helper sets its size; the texts
// beside it start 56 further right, at 72, to clear it.
DRAWN_LAYOUT_OF(604, { { 360, 212 }, { 60, 0 } }, kSweets);

// --- Other servers ---

static constexpr ControlPlace kOtherServer[] = {
    Heading(u"statictext_title", { 40, 4, 540, 24 }),
    Lines(u"colorstatic_message1", { 16, 34, 568, 70 }, 0, 15),
    Lines(u"colorstatic_message2", { 16, 74, 568, 110 }),
    Picture(u"imagestatic_back1", { 14, 116, 570, 296 }),
    { .name = u"listbox_selectCity", .place = { 14, 116, 570, 296 } },
    Lines(u"colorstatic_message3", { 16, 302, 568, 322 }, 40071),
    Push(u"button_oK", { 182, 330, 288, 354 }),
    Push(u"button_cancel", { 296, 330, 402, 354 }),
};
DRAWN_LAYOUT(CFKZMServerMoveDlg, { { 584, 366 } }, kOtherServer);

// This is the window above with a shorter list, 60 high and not 180. All that lies under the list
// is 120 higher: the message moves from 302 to 182, the buttons from 330 to 210 and the window's
// height from 366 to 246. A change above y 116 belongs in both tables.
static constexpr ControlPlace kStay[] = {
    Heading(u"statictext_title", { 40, 4, 540, 24 }),
    Lines(u"colorstatic_message1", { 16, 34, 568, 70 }, 0, 15),
    Lines(u"colorstatic_message2", { 16, 74, 568, 110 }),
    Picture(u"imagestatic_back1", { 14, 116, 570, 176 }),
    { .name = u"listbox_currentCity", .place = { 14, 116, 570, 176 } },
    Lines(u"colorstatic_message3", { 16, 182, 568, 202 }, 40072),
    Push(u"button_oK", { 182, 210, 288, 234 }),
    Push(u"button_cancel", { 296, 210, 402, 234 }),
};
DRAWN_LAYOUT_OF(315, { { 584, 246 } }, kStay);

static constexpr ControlPlace kServerChoice[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40073),
    Lines(u"colorstatic_info", { 16, 36, 344, 92 }),
    Line(u"statictext_textserver", { 16, 100, 90, 120 }, 4415),
    { .name = u"combobox_serverlist", .place = { 94, 99, 344, 121 } },
    Push(u"button_changeserver", { 130, 132, 230, 156 }, 31134),
};
DRAWN_LAYOUT(CFChangeServerListDlg, { { 360, 168 } }, kServerChoice);

// Pages of the league's window.
static constexpr WindowPlace kLeaguePage{ { 452, 370 }, { 44, 81 }, &kNoArt };

static constexpr ControlPlace kHiring[] = {
    Lines(u"colorstatic_explain", { 4, 4, 448, 44 }, 40145),
    Picture(u"imagestatic_bg1", { 4, 50, 272, 330 }),
    { .name = u"listbox_sollist", .place = { 4, 50, 272, 330 } },
    Picture(u"imagestatic_solview", { 280, 50, 448, 250 }, kNoArt),
    Lines(u"colorstatic_solinfo", { 280, 256, 448, 330 }, 0, 13),
    Push(u"button_solrental", { 174, 340, 278, 364 }, 9629),
};
DRAWN_LAYOUT(CFSolRentalDlg, kLeaguePage, kHiring);

// One step serves all the columns of a skill's row, which keeps them level with each other.
static constexpr Point kNextSkill = { 0, 32 };

// The controls of a row differ in height but share a middle near y 62: the icon runs from 48 to
// 76, the choice from 51 to 73, the level from 50 to 74. An icon 28 high leaves 4 before the next
// row. The third row's icon ends at 140, above the field that starts at 166.
static constexpr ControlPlace kTraining[] = {
    Line(u"statictext_title", { 4, 4, 200, 22 }, 40146, kGold),
    Heading(u"statictext_useskillbonus", { 204, 4, 448, 22 }),
    Line(u"statictext_skillname", { 60, 26, 240, 44 }, 79204, kGold),
    Line(u"statictext_skillpoint", { 286, 26, 448, 44 }, 40147, kGold),
    Many(Picture(u"imagestatic_usekey_%d", { 4, 53, 21, 70 }, kKeyArt), kNextSkill),
    Many(Picture(u"imagestatic_skillicon_%d", { 26, 48, 54, 76 }, kNoArt), kNextSkill),
    Many(Field(u"combobox_skill_%d", { 60, 51, 276, 73 }), kNextSkill),
    Many(Line(u"statictext_curskilllevel_%d", { 286, 53, 366, 71 }), kNextSkill),
    Many(Field(u"editbox_skilllevel_%d", { 372, 50, 432, 74 }), kNextSkill),
    Push(u"button_learnskills", { 326, 216, 446, 240 }, 10275),
    Field(u"statictext_sollevel", { 4, 166, 250, 298 }),
};
DRAWN_LAYOUT(CFLearnSkillDlg, kLeaguePage, kTraining);
