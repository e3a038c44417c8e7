// Nations at war, their dungeons, and the election of the emperor.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/NationArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFCandidateDlg.h"
#include "dialogs/community/CFEmperorVoteDlg.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/community/NationWar.h"

using namespace demo;

// Lays out the windows of a war between nations, the ranking of a nation dungeon and the emperor's
// election. Four helpers give labels, tabs, values and titles a common look, and two more place
// the repeated rows and buttons of the election. Values are gold and carry no text number, so a
// label and its value are told apart at sight. Texts are numbers, and several are shared between
// tables, so a changed wording can show in more than one window.
static constexpr ControlPlace Label(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}
static constexpr ControlPlace Tab(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .art = &kTabArt, .fontSize = 13, .text = text };
}
// There is no text argument: a value has no fixed wording in the table.
static constexpr ControlPlace Value(std::u16string_view name, Rect place)
{
    return { .name = name, .place = place, .color = kGold, .fontSize = 13 };
}
// The place is fixed and ends at 200; titles that need more room are written out in full, as in
// kRanking and kElection.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text)
{
    return { .name = name, .place = { 12, 4, 200, 24 }, .color = kGold, .text = text };
}

// Labels run from kLeft to kMiddle and values from kMiddle to kRight. With the window 264 wide,
// kRight leaves the same 14 at the right as kLeft does at the left.
static constexpr int32_t kLeft = 14, kMiddle = 96, kRight = 250;

// The enemy's half repeats one's own 122 lower: capital 74 becomes 196, the button 138 becomes
// 260. Only the nation's label is 118 lower, because the combo box beside it is 22 high instead of
// 18 and needs the extra room. The two nation buttons use the same texts as the titles of
// kOwnGuilds and kEnemyGuilds.
static constexpr ControlPlace kBoard[] = {
    Title(u"statictext_title", 14732),
    { .name = u"imagestatic_bg", .art = &kNoArt },
    { .name = u"statictext_lefttime", .place = { kLeft, 30, kRight, 50 }, .fontSize = 13 },
    Label(u"statictext_mynation", { kLeft, 54, kMiddle, 72 }, 14742),
    Value(u"statictext_mynationname", { kMiddle, 54, kRight, 72 }),
    Label(u"statictext_mycapitalcity", { kLeft, 74, kMiddle, 92 }, 1274),
    Value(u"statictext_mycapitalcityname", { kMiddle, 74, kRight, 92 }),
    Label(u"statictext_mysoldier", { kLeft, 94, kMiddle, 112 }, 14752),
    Value(u"statictext_mysoldiernum", { kMiddle, 94, kRight, 112 }),
    Label(u"statictext_mygeneral", { kLeft, 114, kMiddle, 132 }, 14762),
    Value(u"statictext_mygeneralnuum", { kMiddle, 114, kRight, 132 }),
    Label(u"button_mynation", { kLeft, 138, 130, 160 }, 14772),
    Label(u"button_warpmycapitalcity", { 134, 138, kRight, 160 }, 14782),
    Label(u"statictext_enemynation", { kLeft, 172, kMiddle, 190 }, 14792),
    { .name = u"combobox_enemynationname", .place = { kMiddle, 170, kRight, 192 }, .fontSize = 13 },
    Label(u"statictext_enemycapital", { kLeft, 196, kMiddle, 214 }, 1274),
    Value(u"statictext_enemycapitalcityname", { kMiddle, 196, kRight, 214 }),
    Label(u"statictext_enemysoldier", { kLeft, 216, kMiddle, 234 }, 14752),
    Value(u"statictext_enemysoldiernum", { kMiddle, 216, kRight, 234 }),
    Label(u"statictext_enemygeneral", { kLeft, 236, kMiddle, 254 }, 14762),
    Value(u"statictext_enemygeneralnuum", { kMiddle, 236, kRight, 254 }),
    Label(u"button_enemynation", { kLeft, 260, 130, 282 }, 14792),
    Label(u"button_help", { 134, 260, kRight, 282 }, 9541),
};
DRAWN_LAYOUT(CFNationWarStatusBaseDlg, { { 264, 292 } }, kBoard);

// The button keeps 4 free on each side and carries the same text as the board's title.
static constexpr ControlPlace kToggle[] = { Label(u"button_showlist", { 4, 4, 104, 26 }, 14732) };
DRAWN_LAYOUT(CFNationWarStatusDlg, { { 108, 30 }, {}, &kDropArt }, kToggle);

// Apart from the title's text, this differs from kEnemyGuilds in one name, statictext_totallkill
// against statictext_totalkill. Keep both spellings when copying rows between the tables.
static constexpr ControlPlace kOwnGuilds[] = {
    Title(u"statictext_title", 14772),
    { .name = u"imagestatic_bg", .art = &kNoArt },
    Label(u"statictext_nation", { 14, 32, 80, 50 }, 1273),
    Value(u"statictext_nationname", { 80, 32, 316, 50 }),
    { .name = u"listbox_list", .place = { 8, 54, 318, 250 }, .fontSize = 13 },
    Label(u"statictext_totallkill", { 14, 256, 70, 274 }, 1503),
    Value(u"statictext_totalkillnum", { 74, 256, 150, 274 }),
    Label(u"statictext_totaldie", { 164, 256, 220, 274 }, 1505),
    Value(u"statictext_totaldienum", { 224, 256, 310, 274 }),
};
DRAWN_LAYOUT(CFNationWarStatusMyNationDlg, { { 326, 292 } }, kOwnGuilds);

// Same places as in kOwnGuilds; change both to keep the two windows alike.
static constexpr ControlPlace kEnemyGuilds[] = {
    Title(u"statictext_title", 14792),
    { .name = u"imagestatic_bg", .art = &kNoArt },
    Label(u"statictext_nation", { 14, 32, 80, 50 }, 1273),
    Value(u"statictext_nationname", { 80, 32, 316, 50 }),
    { .name = u"listbox_list", .place = { 8, 54, 318, 250 }, .fontSize = 13 },
    Label(u"statictext_totalkill", { 14, 256, 70, 274 }, 1503),
    Value(u"statictext_totalkillnum", { 74, 256, 150, 274 }),
    Label(u"statictext_totaldie", { 164, 256, 220, 274 }, 1505),
    Value(u"statictext_totaldienum", { 224, 256, 310, 274 }),
};
DRAWN_LAYOUT(CFNationWarStatusEnemyNationDlg, { { 326, 292 } }, kEnemyGuilds);

// The figures are 19 wide and 21 apart: 236, 257 and 278. The third ends at 297, and the window at
// 306 has no room for another.
static constexpr ControlPlace kTime[] = {
    { .name = u"statictext_title", .place = { 10, 5, 230, 25 }, .color = kGold },
    { .name = u"statictext_num%d", .place = { 236, 4, 255, 27 }, .step = { 21, 0 }, .art = &kWarMarkArt },
};
DRAWN_LAYOUT(CFNationWarTimeTitleDlg, { { 306, 31 }, { 359, 92 }, &kDropArt }, kTime);

// The title goes by kCaption here, while other tables in this group name it statictext_title. The
// label and value rows are 22 apart, and the close button is centred: 130 on either side of its
// 100.
static constexpr ControlPlace kVictory[] = {
    Title(kCaption, 14732),
    { .name = u"editbox_explain", .place = { 16, 38, 344, 96 }, .art = &kNoArt, .fontSize = 16 },
    Label(u"statictext_goldtitle", { 16, 104, 130, 124 }, 14802),
    Value(u"statictext_gold", { 136, 104, 344, 124 }),
    Label(u"statictext_populationtitle", { 16, 126, 130, 146 }, 14812),
    Value(u"statictext_population", { 136, 126, 344, 146 }),
    Label(u"statictext_exptitle", { 16, 148, 130, 168 }, 14822),
    Value(u"statictext_exp", { 136, 148, 344, 168 }),
    { .name = u"statictext_explain1", .art = &kNoArt },
    { .name = u"button_close", .place = { 130, 180, 230, 206 }, .text = 3182 },
};
DRAWN_LAYOUT(CFNationWarWinDlg, { { 360, 216 }, { 332, 240 } }, kVictory);

// Window size, position and close button match kVictory, so both outcomes appear in the same spot.
// Two texts take the place of the gains, the first in larger type.
static constexpr ControlPlace kDefeat[] = {
    Title(kCaption, 14732),
    { .name = u"editbox_explain1", .place = { 16, 38, 344, 96 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"editbox_explain2", .place = { 16, 100, 344, 170 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_close", .place = { 130, 180, 230, 206 }, .text = 3182 },
};
DRAWN_LAYOUT(CFNationWarLoseDlg, { { 360, 216 }, { 332, 240 } }, kDefeat);

// --- Who did what in a dungeon ---

static constexpr ControlPlace kRanking[] = {
    { .name = u"statictext_title", .place = { 12, 4, 460, 24 }, .color = kGold },
    Tab(u"button_guild", { 8, 32, 128, 54 }, 666),
    Tab(u"button_person", { 132, 32, 252, 54 }, 14832),
    { .name = u"listbox_nationdungeoncontri", .place = { 8, 58, 512, 288 }, .fontSize = 13 },
    Value(u"statictext_myrank", { 14, 292, 52, 312 }),
    Value(u"statictext_myname", { 56, 292, 212, 312 }),
    Value(u"statictext_myguildname", { 216, 292, 372, 312 }),
    Value(u"statictext_mypoint", { 376, 292, 500, 312 }),
    Label(u"button_prev", { 200, 318, 224, 340 }, 9542),
    { .name = u"statictext_page", .place = { 228, 318, 292, 340 } },
    Label(u"button_next", { 296, 318, 320, 340 }, 9543),
};
// The four values under the list show one's own line in columns. The page number and its two
// buttons span 200 to 320, centred on 260, half the window's width.
DRAWN_LAYOUT(CFNationDungeonContributionDlg, { { 520, 348 }, { 250, 150 } }, kRanking);

// --- The election ---

static constexpr ControlPlace Row(std::u16string_view name, int32_t left, int32_t right)
{
    return { .name = name, .place = { left, 118, right, 136 }, .step = { 0, 37 }, .fontSize = 12 };
}

// Rows of 36 stand 37 apart, which leaves a line of 1 between them, and the notes use the same
// step so that they stay on their row. Starting at 114, the tenth row ends at 483, just above the
// page buttons at 490. The art part is 363 by 36, the size of the place, so it is shown unscaled;
// it starts 36 down in the art.
static constexpr ControlPlace kElection[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"statictext_note0%d", .place = { 12, 30, 372, 48 }, .step = { 0, 19 }, .fontSize = 13 },
    { .name = u"button_add_candidate", .place = { 250, 84, 376, 106 }, .fontSize = 12 },
    { .name = u"imagestatic_page_0%d",
        .place = { 8, 114, 371, 150 },
        .step = { 0, 37 },
        .art = &kElectionRowArt,
        .part = { 0, 36, 363, 72 } },
    Row(u"statictext_candidate_note1_0%d", 16, 190),
    Row(u"statictext_candidate_note2_0%d", 194, 368),
    { .name = u"statictext_candidate_note3_0%d",
        .place = { 16, 132, 368, 149 },
        .step = { 0, 37 },
        .color = kGold,
        .fontSize = 12 },
    Label(u"button_pageprev", { 130, 490, 154, 512 }, 9542),
    { .name = u"statictext_page", .place = { 158, 490, 222, 512 } },
    Label(u"button_pagenext", { 226, 490, 250, 512 }, 9543),
};
DRAWN_LAYOUT(CFEmperorVoteDlg, { { 380, 520 }, { 60, 170 } }, kElection);

// Place 0 spans 12 to 130, place 1 spans 136 to 254 and place 2 spans 260 to 378, near the right
// edge at 384. A further place would fall outside the window.
static constexpr ControlPlace Choice(std::u16string_view name, int32_t place)
{
    return { .name = name, .place = { 12 + 124 * place, 300, 130 + 124 * place, 324 }, .fontSize = 13 };
}

// Six buttons share three places: create, hideword and changeok lie on place 0, add and
// changecancel on place 1. Buttons on one place cover each other, so no two of them may be shown
// together. They have no text number here.
static constexpr ControlPlace kCandidate[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"statictext_note01", .place = { 12, 32, 370, 50 }, .color = kGold },
    { .name = u"statictext_note02", .place = { 12, 54, 370, 72 } },
    { .name = u"statictext_note03", .place = { 12, 74, 370, 92 } },
    { .name = u"statictext_note04", .place = { 12, 98, 370, 116 }, .color = kGold },
    { .name = u"statictext_note05", .place = { 12, 122, 70, 142 } },
    { .name = u"editbox_name", .place = { 72, 120, 370, 144 } },
    { .name = u"statictext_note06", .place = { 12, 150, 70, 170 } },
    { .name = u"editbox_explan", .place = { 72, 150, 370, 292 }, .fontSize = 13 },
    Choice(u"button_create", 0),
    Choice(u"button_hideword", 0),
    Choice(u"button_add", 1),
    Choice(u"button_change", 2),
    Choice(u"button_changeok", 0),
    Choice(u"button_changecancel", 1),
};
DRAWN_LAYOUT(CFCandidateDlg, { { 384, 334 }, { 500, 200 } }, kCandidate);
