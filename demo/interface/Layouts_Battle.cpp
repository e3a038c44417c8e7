// What the player sees and presses in a battle.
#include "demo/interface/BattleArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/CFBootyExpGoldDlg.h"
#include "dialogs/pvp/CFBattleCharMenu.h"
#include "dialogs/pvp/CFBattleTimer.h"

using namespace demo;

static constexpr Color kGold = 0xFFE6CC8A;
static constexpr int32_t kCommands = 46, kStep = 42; // the row of commands and skills

static constexpr ControlPlace Button(std::u16string_view name, int32_t left, const Art& art, int32_t row = 0)
{
    return {
        .name = name, .place = { left, 2, left + 43, 40 }, .art = &art, .part = { 0, 38 * row, 172, 38 * (row + 1) }
    };
}

static constexpr ControlPlace kMenu[] = {
    Button(u"button_skipturn", 2, kBattleButtonArt),
    Button(u"button_autobattle", 48, kAutoBattleArt),
    Button(u"button_semiautobattle", 94, kSemiAutoArt, 1),
    Button(u"button_cameraeffect", 140, kCameraArt),
    Button(u"button_exitbattle", 186, kLeaveArt, 3),
    Button(u"button_mini", 376, kBattleButtonArt, 1),
    { .name = u"statictext_autobattlecount", .place = { 48, 26, 70, 40 }, .color = kGold, .fontSize = 11 },
    { .name = u"statictext_maxautobattlecount", .place = { 70, 26, 92, 40 }, .color = kGold, .fontSize = 11 },
    { .name = u"button_solindx%d", .place = { 234, 4, 268, 38 }, .step = { 35, 0 } },
    { .name = u"imagestatic_solindx%d", .place = { 235, 5, 267, 37 }, .step = { 35, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_solshortkey%d", .place = { 235, 5, 247, 17 }, .step = { 35, 0 }, .art = &kNoArt },
    { .name = u"button_cmd%d",
        .place = { 2, kCommands, 42, kCommands + 40 },
        .step = { kStep, 0 },
        .art = &kSkillIconArt,
        .part = { 0, 0, 40, 40 } },
    { .name = u"imagestatic_cmd%d",
        .place = { 2 + 5 * kStep, kCommands, 42 + 5 * kStep, kCommands + 40 },
        .step = { kStep, 0 },
        .art = &kOverlayArt },
    { .name = u"imagestatic_autocast%d",
        .place = { 2 + 5 * kStep, kCommands, 42 + 5 * kStep, kCommands + 40 },
        .step = { kStep, 0 },
        .art = &kAutoCastArt,
        .part = { 0, 0, 40, 40 } },
    { .name = u"imagestatic_turn%d",
        .place = { 5 + 5 * kStep, kCommands - 2, 39 + 5 * kStep, kCommands + 43 },
        .step = { kStep, 0 },
        .art = &kTurnsLeftArt,
        .part = { 1, 1, 34, 45 } },
    { .name = u"imagestatic_key%d",
        .place = { 2, kCommands, 14, kCommands + 12 },
        .step = { kStep, 0 },
        .art = &kNoArt },
};
DRAWN_LAYOUT(CFBattleCharMenu, { { 2 + 10 * kStep, kCommands + 42 }, {}, &kShadeArt }, kMenu);

static constexpr ControlPlace kTimer[] = {
    { .name = u"statictext_gagebar", .place = { 13, 40, 287, 49 }, .art = &kTurnBarArt, .part = { 0, 0, 274, 9 } },
    { .name = u"statictext_number", .place = { 118, 4, 159, 38 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_number1", .place = { 140, 4, 181, 38 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_exptext", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_exptextX2", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_exptextX3", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_expnum1", .place = { 84, 52, 111, 85 }, .art = &kGainDigitsArt, .part = { 0, 0, 27, 33 } },
};
DRAWN_LAYOUT(CFBattleTimer, { { 300, 90 }, { 0, 56 }, &kNoArt }, kTimer);

static constexpr ControlPlace kGain[] = {
    { .name = u"statictext_exp", .place = { 10, 8, 90, 28 }, .color = kGold, .text = 9200 },
    { .name = u"statictext_gold", .place = { 10, 32, 90, 52 }, .color = kGold, .text = 9201 },
    { u"colorstatic_exp_2", { 92, 8, 210, 28 } },
    { u"statictext_gold_2", { 92, 32, 210, 52 } },
    { u"imagestatic_pcroom", { 212, 8, 232, 28 }, {}, &kNoArt },
};
DRAWN_LAYOUT(CFBootyExpGoldDlg, { { 240, 60 }, {}, &kShadeArt }, kGain);
