// The battle gauge and its skills.
#include "demo/interface/BattleArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/battle/CFBattleGageSkillDlg.h"
#include "dialogs/battle/CFBattleGageSkillNotifyDlg.h"

using namespace demo;

// Lays out the battle gauge, the window where its skills are chosen and the notice about a skill,
// as tables bound to their dialog classes. Skill icons in the first two are 40 by 40 pieces of
// kSkillIconArt, and the notice reuses two text numbers of the skill window. The fill picture
// below is 168 by 28, the exact size of the bar it is drawn in.
static constexpr Art kFillArt{ u"DUI/Demo/GaugeFill.tga", 168, 28, false };

// The field is one pixel larger than the bar on all four sides. The two digits meet at 91, the
// middle of the bar, and start 7 above the window's top edge.
static constexpr ControlPlace kGauge[] = {
    { .name = u"imagestatic_eventdummy", .place = { 6, 3, 176, 33 }, .art = &kFieldArt },
    { .name = u"statictext_gagebar", .place = { 7, 4, 175, 32 }, .art = &kFillArt, .part = { 0, 0, 168, 28 } },
    { .name = u"statictext_number", .place = { 57, -7, 91, 35 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_number1", .place = { 91, -7, 125, 35 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"button_skill1", .place = { 180, 1, 220, 41 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } },
};
DRAWN_LAYOUT(CFBattleGageDlg, { { 224, 42 }, {}, &kShadeArt }, kGauge);

// Two sets of controls share the space under the tabs: the slot with its combo box, and the rows
// of skills. Rows step by 46 from 66, so the fourth ends at 244 and a fifth would cover the page
// buttons at 252. Tabs step by 100, so two fit in 280, with texts 31114 and 31124.
static constexpr ControlPlace kSkills[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 24 }, .color = kGold, .text = 31104 },
    { .name = u"button_tab_%s",
        .place = { 12, 34, 108, 56 },
        .step = { 100, 0 },
        .art = &kTabArt,
        .text = 31114,
        .textStep = 10 },
    { .name = u"statictext_slot1", .place = { 20, 70, 260, 90 } },
    { .name = u"button_activeskill1", .place = { 20, 96, 60, 136 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } },
    { .name = u"combobox_activeskill1", .place = { 74, 104, 260, 126 } },
    { .name = u"button_learnskill%d",
        .place = { 20, 66, 60, 106 },
        .step = { 0, 46 },
        .art = &kSkillIconArt,
        .part = { 0, 0, 40, 40 } },
    { .name = u"statictext_skillname%d", .place = { 68, 66, 190, 106 }, .step = { 0, 46 }, .format = kLineLeft },
    { .name = u"button_skillcancel%d", .place = { 194, 74, 264, 96 }, .step = { 0, 46 }, .text = 31154 },
    { .name = u"button_prevpage", .place = { 20, 252, 50, 274 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 52, 252, 100, 274 } },
    { .name = u"button_nextpage", .place = { 102, 252, 132, 274 }, .text = 9804 },
    { .name = u"button_ok", .place = { 64, 284, 136, 308 }, .text = 31134 },
    { .name = u"button_cancel", .place = { 144, 284, 216, 308 }, .text = 31144 },
};
DRAWN_LAYOUT(CFBattleGageSkillDlg, { { 280, 320 }, { 372, 200 } }, kSkills);

static constexpr ControlPlace kLearned[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold, .text = 31104 },
    { .name = u"colorstatic_notice", .place = { 12, 34, 308, 56 }, .art = &kNoArt },
    { .name = u"colorstatic_explain", .place = { 12, 60, 308, 110 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_Close", .place = { 124, 118, 196, 142 }, .text = 31134 },
};
DRAWN_LAYOUT(CFBattleGageSkillNotifyDlg, { { 320, 154 }, { 352, 300 } }, kLearned);
