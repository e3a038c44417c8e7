// The team league: the way in, the own team, its matches.
#include "demo/interface/Art.h"
#include "demo/interface/BattleArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFBFTeamLeagueInviteSelectDlg.h"
#include "dialogs/league/CFBFTeamLeagueMatchListDlg.h"
#include "dialogs/league/CFBFTeamLeagueRewardBoardDlg.h"
#include "dialogs/league/CFBFTeamLeagueRoominfoBaseDlg.h"
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/league/CFBFTeamLeagueVsDlg.h"
#include "dialogs/league/CFBFTeamSelectUserMode.h"
#include "dialogs/league/TeamRoomPanel.h"

using namespace demo;

// Fixed tables lay out the windows of the team league: applying, inviting, choosing a mode and
// mercenaries, the room of the team, its matches and its reward. DRAWN_LAYOUT ties a table to a
// dialog class, and DRAWN_LAYOUT_OF does so by number. The room is made of two layers: a base
// window with a marked corner, and three panels of one size, kPanel, for one, two or three
// players. Controls with %d in their name repeat by .step, and where .perRow is given they go on
// in a new row by .rowStep.
static constexpr Art kModeArt{ u"DUI/Demo/TeamModes.tga", 420, 180, false };
// Two pictures of 83 by 99 side by side; kMercenaries takes the left one. The name stands outside
// namespace demo, so a header that brings another kPlaceArt into demo would make it ambiguous
// here.
static constexpr Art kPlaceArt{ u"DUI/Demo/TeamPlaces.tga", 166, 99, false };

// button_bfroominfo and button_warptitan have the same place, so one has to be hidden while the
// other shows. button_apply has no text number in the table.
static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_rewardexplain", .place = { 14, 34, 326, 74 }, .fontSize = 13, .text = 8244 },
    { .name = u"colorstatic_explain", .place = { 14, 80, 326, 104 }, .fontSize = 13 },
    { .name = u"button_apply", .place = { 12, 114, 112, 138 } },
    { .name = u"button_bfroominfo", .place = { 120, 114, 220, 138 }, .text = 8254 },
    { .name = u"button_ob", .place = { 228, 114, 328, 138 }, .text = 8986 },
    { .name = u"button_warptitan", .place = { 120, 114, 220, 138 }, .text = 8987 },
};
// Three buttons of 100 with 8 between them leave 12 free on both sides of 340.
DRAWN_LAYOUT(CFBFTeamLeagueApplyDlg, { { 340, 148 }, { 300, 160 } }, kApply);

// No title: the words begin at 10, right under the upper edge. The buttons leave 34 free on both
// sides.
static constexpr ControlPlace kInvited[] = {
    { .name = u"editbox_Party_Invite", .place = { 14, 10, 266, 50 }, .art = &kNoArt },
    { .name = u"button_Accept", .place = { 34, 56, 134, 80 }, .text = 8264 },
    { .name = u"button_Cancel", .place = { 146, 56, 246, 80 }, .text = 9852 },
};
// Stands far to the right and high up, from 720 to 1000. It takes the plain panel as its ground.
DRAWN_LAYOUT(CFBFTeamLeagueInviteSelectDlg, { { 280, 90 }, { 720, 66 }, &kPanelArt }, kInvited);

// The button begins at 35 and ends at 59, 1 more than the field on either side, so both share a
// middle line.
static constexpr ControlPlace kInvite[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 24 }, .color = kGold, .text = 8274 },
    { .name = u"statictext_charname", .place = { 12, 36, 60, 58 }, .color = kDimText, .text = 370 },
    { .name = u"editbox_charname", .place = { 62, 36, 188, 58 } },
    { .name = u"button_invate", .place = { 196, 35, 276, 59 }, .text = 8284 },
};
DRAWN_LAYOUT_OF(698, { { 288, 70 }, { 360, 200 } }, kInvite);

// Each mode is a picture and a button on the same place. The button has kNoArt and so leaves the
// picture visible, adding just the words and the click; whoever moves one must move the other.
// Both pictures take the upper half of kModeArt, 90 of its 180.
static constexpr ControlPlace kModes[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold, .text = 8294 },
    { .name = u"imagestatic_setusermode1vs1",
        .place = { 10, 34, 430, 124 },
        .art = &kModeArt,
        .part = { 0, 0, 420, 90 } },
    { .name = u"imagestatic_setusermode3vs3",
        .place = { 10, 130, 430, 220 },
        .art = &kModeArt,
        .part = { 0, 0, 420, 90 } },
    { .name = u"button_setusermode1vs1", .place = { 10, 34, 430, 124 }, .art = &kNoArt, .fontSize = 18, .text = 8304 },
    { .name = u"button_setusermode3vs3", .place = { 10, 130, 430, 220 }, .art = &kNoArt, .fontSize = 18, .text = 8314 },
    { .name = u"colorstatic_explain", .place = { 12, 228, 428, 268 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_apply", .place = { 116, 276, 216, 300 }, .text = 22 },
    { .name = u"button_cancle", .place = { 224, 276, 324, 300 }, .text = 24 },
};
// The cards reach from 10 to 430, which is the full width of kModeArt, so 440 cannot shrink
// without cutting into them.
DRAWN_LAYOUT(CFBFTeamSelectUserMode, { { 440, 310 }, { 300, 150 } }, kModes);

// The numbered controls have no .step, so the table gives all of one name the same place. What it
// settles is their size and how they lie to each other: the picture is 83 by 99 like its part of
// the art, and the button is as wide and begins 2 below it.
static constexpr ControlPlace kMercenaries[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 24 }, .color = kGold, .text = 8324 },
    { .name = u"colorstatic_explain", .place = { 12, 34, 266, 74 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_solbg_%d", .place = { 47, 82, 130, 181 }, .art = &kPlaceArt, .part = { 0, 0, 83, 99 } },
    { .name = u"imagestatic_sol_%d", .place = { 47, 82, 130, 181 }, .art = &kNoArt }, // its frame has the same corner
    { .name = u"button_sol_%d", .place = { 47, 183, 130, 207 }, .text = 8334 },
    { .name = u"button_ok", .place = { 89, 440, 189, 464 }, .text = 22 },
};
DRAWN_LAYOUT(CFBFTeamLeagueShowApplySolDlg, { { 278, 476 }, { 300, 100 } }, kMercenaries);

// Picture and name go with their button, so the three need the same .step, .perRow and .rowStep.
// The fourth mercenary stands in the right column of the second row: 10 + 184 = 194 and 34 + 75 =
// 109. Four rows end at 330, just above the choices at 338, which gives eight on a page.
static constexpr ControlPlace kChoice[] = {
    { .name = u"statictext_title", .place = { 12, 4, 350, 24 }, .color = kGold, .text = 8344 },
    { .name = u"button_sol%d", .place = { 10, 34, 190, 105 }, .step = { 184, 0 }, .perRow = 2, .rowStep = { 0, 75 } },
    { .name = u"imagestatic_sol%d",
        .place = { 16, 39, 66, 100 },
        .step = { 184, 0 },
        .art = &kNoArt,
        .perRow = 2,
        .rowStep = { 0, 75 } },
    { .name = u"colorstatic_solname%d",
        .place = { 72, 52, 184, 92 },
        .step = { 184, 0 },
        .art = &kOverlayArt, // red words need dark ground, and they begin at its edge
        .fontSize = 13,
        .part = { 5, 5, 35, 35 },
        .perRow = 2,
        .rowStep = { 0, 75 } },
    { .name = u"button_apply", .place = { 142, 340, 242, 364 }, .text = 22 },
    { .name = u"radiobutton_battlearray", .place = { 10, 338, 76, 356 }, .fontSize = 13, .text = 8345 },
    { .name = u"radiobutton_solhal", .place = { 78, 338, 138, 356 }, .fontSize = 13, .text = 8346 },
    { .name = u"button_prev", .place = { 258, 341, 288, 363 }, .text = 9803 },
    { .name = u"statictext_pagenum", .place = { 290, 341, 336, 363 } },
    { .name = u"button_next", .place = { 340, 341, 370, 363 }, .text = 9804 },
};
// The right column ends at 194 + 180 = 374, and 10 more make the width of 384.
DRAWN_LAYOUT(CFBFTeamLeagueSelectSolDlg, { { 384, 374 }, { 580, 100 } }, kChoice);

// statictext_childpos is one pixel large: its corner counts, not its size. A panel of 500 by 350
// put there reaches 513 and 410, which leaves 13 on both sides of the window and 10 below.
static constexpr ControlPlace kRoom[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold, .text = 8254 },
    { .name = u"statictext_bfteamratescore", .place = { 14, 34, 250, 54 }, .color = kDimText },
    { .name = u"statictext_explain", .place = { 256, 34, 512, 54 }, .fontSize = 13 },
    { .name = u"statictext_childpos", .place = { 13, 60, 14, 61 } },
};
// The middle is at 249 + 263 = 512. The size depends on kPanel, so both have to change together.
DRAWN_LAYOUT(CFBFTeamLeagueRoominfoBaseDlg, { { 526, 420 }, { 249, 60 } }, kRoom);

// Shared by the three panels for the room, so that one can take the place of another. The lowest
// buttons end at 342, which leaves 8.
static constexpr WindowPlace kPanel{ { 500, 350 }, {}, &kPanelArt };

// Hero and mercenaries are 73 by 89 here, larger than the mercenaries in the other two panels.
// With a step of 84 five of them end at 429; a sixth would reach 513, beyond the panel.
static constexpr ControlPlace kAlone[] = {
    { .name = u"imagestatic_myhero", .place = { 20, 20, 93, 109 }, .art = &kNoArt },
    { .name = u"colorstatic_myheroname", .place = { 106, 24, 480, 64 }, .art = &kNoArt },
    { .name = u"imagestatic_mysol%d", .place = { 20, 130, 93, 219 }, .step = { 84, 0 }, .art = &kNoArt },
    { .name = u"button_changeapply", .place = { 20, 310, 140, 334 }, .text = 8324 },
    { .name = u"button_changeusermode", .place = { 150, 310, 270, 334 }, .text = 8294 },
};
DRAWN_LAYOUT(CFBFTeamLeagueRoomInfoVSOneDlg, kPanel, kAlone);

// Own team above, the other player below, 106 lower. button_invitemember1 lies across the picture
// of that player and the first mercenary, so it suits an empty place and has to be hidden once
// someone stands there. Five mercenaries of 63 with a step of 72 end at 461.
static constexpr ControlPlace kTwo[] = {
    { .name = u"imagestatic_myhero", .place = { 20, 14, 93, 103 }, .art = &kNoArt },
    { .name = u"statictext_myheroname", .place = { 106, 6, 480, 24 } },
    { .name = u"imagestatic_mysol%d", .place = { 110, 26, 173, 103 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_memberhero1", .place = { 20, 120, 93, 209 }, .art = &kNoArt },
    { .name = u"statictext_membername", .place = { 106, 112, 480, 130 } },
    { .name = u"imagestatic_member1sol%d", .place = { 110, 132, 173, 209 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"button_invitemember1", .place = { 20, 150, 140, 174 }, .text = 8284 },
    { .name = u"button_changeapply", .place = { 20, 318, 140, 342 }, .text = 8324 },
    { .name = u"button_changeusermode", .place = { 150, 318, 270, 342 }, .text = 8294 },
    { .name = u"button_leaveparty", .place = { 360, 318, 480, 342 }, .text = 8354 },
};
// Uses the same kPanel although the rows would need less: the panels for one, two and three
// players must be interchangeable.
DRAWN_LAYOUT(CFBFTeamLeagueRoomInfoVSTwoDlg, kPanel, kTwo);

// For heroes, names and invitations the number counts players, 100 further down. For mercenaries
// it counts along the row, so each player needs an entry of his own, and the 226 in the second one
// is 126 + 100 by hand. The second player's pictures end at 303, above the buttons at 318; a third
// would not fit. To make room for two, the first begins at 114 instead of 120.
static constexpr ControlPlace kThree[] = {
    { .name = u"imagestatic_myhero", .place = { 20, 14, 93, 103 }, .art = &kNoArt },
    { .name = u"statictext_myheroname", .place = { 106, 6, 480, 24 } },
    { .name = u"imagestatic_mysol%d", .place = { 110, 26, 173, 103 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_memberhero%d", .place = { 20, 114, 93, 203 }, .step = { 0, 100 }, .art = &kNoArt },
    { .name = u"statictext_membername%d", .place = { 106, 106, 480, 124 }, .step = { 0, 100 } },
    { .name = u"imagestatic_member1sol%d", .place = { 110, 126, 173, 203 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_member2sol%d", .place = { 110, 226, 173, 303 }, .step = { 72, 0 }, .art = &kNoArt },
    { .name = u"button_invitemember%d", .place = { 20, 144, 140, 168 }, .step = { 0, 100 }, .text = 8284 },
    { .name = u"button_changeapply", .place = { 20, 318, 140, 342 }, .text = 8324 },
    { .name = u"button_changeusermode", .place = { 150, 318, 270, 342 }, .text = 8294 },
    { .name = u"button_leaveparty", .place = { 360, 318, 480, 342 }, .text = 8354 },
};
DRAWN_LAYOUT(CFBFTeamLeagueRoomInfoVSThreeDlg, kPanel, kThree);

// The three choices are 90 wide with 6 between them. Buttons for pages stand on the left and those
// for the matches on the right, both within the edges of the list, 12 to 492.
static constexpr ControlPlace kMatches[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold, .text = 8364 },
    { .name = u"radiobutton_all", .place = { 14, 34, 104, 54 }, .text = 8374 },
    { .name = u"radiobutton_one", .place = { 110, 34, 200, 54 }, .text = 8384 },
    { .name = u"radiobutton_three", .place = { 206, 34, 296, 54 }, .text = 8394 },
    { .name = u"listbox_fight", .place = { 12, 60, 492, 380 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 12, 388, 42, 410 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 44, 388, 104, 410 } },
    { .name = u"button_next", .place = { 106, 388, 136, 410 }, .text = 9804 },
    { .name = u"button_renew", .place = { 292, 387, 388, 411 }, .text = 9817 },
    { .name = u"button_observe", .place = { 396, 387, 492, 411 }, .text = 8947 },
};
// The list sets the width: 492 and 12 more make 504.
DRAWN_LAYOUT(CFBFTeamLeagueMatchListDlg, { { 504, 420 }, { 200, 120 } }, kMatches);

// The names on the left repeat by .step, at 34, 60 and 86. Those on the right are written out one
// by one at the same heights, so a change to the step has to be made there by hand. The words of
// statictext_left and statictext_rank1 share a strip, as do those on the right.
static constexpr ControlPlace kVersus[] = {
    { .name = u"statictext_left", .place = { 40, 6, 80, 30 }, .color = kDimText, .text = 815 },
    { .name = u"statictext_right", .place = { 240, 6, 280, 30 }, .color = kDimText, .text = 815 },
    { .name = u"statictext_rank1", .place = { 10, 6, 190, 30 }, .color = kDimText },
    { .name = u"statictext_rank2", .place = { 210, 6, 390, 30 }, .color = kDimText },
    { .name = u"statictext_name%d", .place = { 10, 34, 190, 60 }, .step = { 0, 26 }, .color = kGold, .fontSize = 18 },
    { .name = u"statictext_name20", .place = { 210, 34, 390, 60 }, .color = kGold, .fontSize = 18 },
    { .name = u"statictext_name21", .place = { 210, 60, 390, 86 }, .color = kGold, .fontSize = 18 },
    { .name = u"statictext_name22", .place = { 210, 86, 390, 112 }, .color = kGold, .fontSize = 18 },
};
// The third name ends at 112, so 120 is enough for three and not for a fourth. The middle is at
// 312 + 200 = 512.
DRAWN_LAYOUT(CFBFTeamLeagueVsDlg, { { 400, 120 }, { 312, 100 }, &kFieldArt }, kVersus);

// Things and their words go down by the same 46, so they stay in line: the second thing begins at
// 170 and its words at 180. Three things end at 256, above the button at 268; a fourth would lie
// over it.
static constexpr ControlPlace kReward[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold, .text = 8404 },
    { .name = u"statictext_pointname", .place = { 20, 40, 120, 60 }, .color = kDimText, .text = 8414 },
    { .name = u"colorstatic_point", .place = { 130, 40, 380, 60 }, .art = &kNoArt },
    { .name = u"statictext_recordname", .place = { 20, 66, 120, 86 }, .color = kDimText, .text = 8424 },
    { .name = u"colorstatic_record", .place = { 130, 66, 380, 86 }, .art = &kNoArt },
    { .name = u"statictext_subtitle", .place = { 20, 92, 120, 112 }, .color = kDimText, .text = 8434 },
    { .name = u"statictext_exptext", .place = { 130, 92, 380, 112 } },
    { .name = u"listview_rewarditem%d", .place = { 20, 124, 60, 164 }, .step = { 0, 46 } },
    { .name = u"statictext_rewarditemtext%d", .place = { 70, 134, 380, 154 }, .step = { 0, 46 } },
    { .name = u"button_close", .place = { 150, 268, 250, 292 }, .text = 8906 },
};
// The button from 150 to 250 stands in the middle of 400, and the window itself around 512, like
// the one for the two teams.
DRAWN_LAYOUT(CFBFTeamLeagueRewardBoardDlg, { { 400, 302 }, { 312, 180 } }, kReward);
