// What the player sees and presses in a battle.
#include "demo/interface/Art.h"
#include "demo/interface/BattleArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFBattleTimer.h"
#include "dialogs/item/CFBootyExpGoldDlg.h"

using namespace demo;

// The menu fills the lower right corner, beside the quick bar. Folded up, only its upper half is left.
static constexpr int32_t kSkillRow = 46, kCommandRow = 112, kReserveRow = 164;
// Five columns of kStep and six skills of kSkillStep both fit the menu's width of 224: the last
// command ends at 5 + 43 * 4 + 40 = 217, the last skill at 4 + 36 * 5 + 35 = 219.
static constexpr int32_t kStep = 43, kSkillStep = 36, kSkillSize = 35;

// Takes one strip of the art, 172 wide, which is four times the button's own 43; row 3, for
// instance, cuts from 114 to 152. The address of art is kept, so it must be a static object and
// not a temporary.
static constexpr ControlPlace Button(std::u16string_view name, int32_t column, const Art& art, int32_t row = 0)
{
    const int32_t left = 4 + kStep * column;
    return {
        .name = name, .place = { left, 4, left + 43, 42 }, .art = &art, .part = { 0, 38 * row, 172, 38 * (row + 1) }
    };
}

// Commands are 40 square in columns 43 apart, which leaves 3 between neighbours. The part is the
// first 40 by 40 square of the icon art.
static constexpr ControlPlace Command(std::u16string_view name, int32_t column)
{
    const int32_t left = 5 + kStep * column;
    return { .name = name,
        .place = { left, kCommandRow, left + 40, kCommandRow + 40 },
        .art = &kSkillIconArt,
        .part = { 0, 0, 40, 40 } };
}

// Lies in the upper left corner of the command in the same column, so its left edge must follow
// the formula in Command.
static constexpr ControlPlace Key(std::u16string_view name, int32_t column)
{
    const int32_t left = 5 + kStep * column;
    return { .name = name, .place = { left, kCommandRow, left + 12, kCommandRow + 12 }, .art = &kNoArt };
}

// Places a numbered run of skills 36 apart. With before, the run starts that many steps to the
// left of the visible row, for names whose first numbers are placed elsewhere.
static constexpr ControlPlace Skill(std::u16string_view name, const Art& art, int32_t before = 0)
{
    // With before = 5 this is 4 - 36 * 5 = -176, outside the window; five steps further on the run
    // reaches 4, where the runs without before begin.
    const int32_t left = 4 - kSkillStep * before;
    return { .name = name,
        .place = { left, kSkillRow, left + kSkillSize, kSkillRow + kSkillSize },
        .step = { kSkillStep, 0 },
        .art = &art,
        .part = { 0, 0, 40, 40 } };
}

// The first five commands have entries of their own, which is why the numbered run of button_cmd
// and that of imagestatic_key both start five skill steps to the left. Change the two together, or
// the keys leave their skills. The two counts meet at 66 and read as one line.
static constexpr ControlPlace kMenu[] = {
    Button(u"button_skipturn", 0, kBattleButtonArt),
    Button(u"button_autobattle", 1, kAutoBattleArt),
    Button(u"button_semiautobattle", 2, kSemiAutoArt, 1),
    Button(u"button_cameraeffect", 3, kCameraArt),
    Button(u"button_exitbattle", 4, kLeaveArt, 3),
    { .name = u"button_mini", .place = { 192, 86, 219, 99 }, .art = &kFoldArt, .part = { 0, 0, 108, 13 } },
    // below "Auto": how many times it may still be used
    { .name = u"statictext_autobattlecount", .place = { 50, 85, 66, 103 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_maxautobattlecount", .place = { 66, 85, 88, 103 }, .color = kGold, .fontSize = 13 },
    Command(u"button_cmd1", 0),
    Command(u"button_cmd2", 1),
    Command(u"button_cmd3", 2),
    Command(u"button_cmd4", 3),
    Command(u"button_cmd5", 4),
    Key(u"imagestatic_key1", 0),
    Key(u"imagestatic_key2", 1),
    Key(u"imagestatic_key3", 2),
    Key(u"imagestatic_key4", 3),
    Key(u"imagestatic_key5", 4),
    Skill(u"button_cmd%d", kSkillIconArt, 5),
    Skill(u"imagestatic_cmd%d", kOverlayArt),
    Skill(u"imagestatic_autocast%d", kAutoCastArt),
    { .name = u"imagestatic_turn%d",
        .place = { 7, kSkillRow - 1, 36, kSkillRow + 37 },
        .step = { kSkillStep, 0 },
        .art = &kTurnsLeftArt,
        .part = { 1, 1, 34, 45 } },
    { .name = u"imagestatic_key%d",
        .place = { 4 - 5 * kSkillStep, kSkillRow, 16 - 5 * kSkillStep, kSkillRow + 12 },
        .step = { kSkillStep, 0 },
        .art = &kNoArt },
    { .name = u"button_solindx%d",
        .place = { 8, kReserveRow, 42, kReserveRow + 34 },
        .step = { kStep, 0 },
        .art = &kNoArt },
    { .name = u"imagestatic_solindx%d",
        .place = { 9, kReserveRow + 1, 41, kReserveRow + 33 },
        .step = { kStep, 0 },
        .art = &kNoArt },
    { .name = u"imagestatic_solshortkey%d",
        .place = { 9, kReserveRow + 1, 21, kReserveRow + 13 },
        .step = { kStep, 0 },
        .art = &kNoArt },
};
// The top buttons, the skills, the counts and the fold button end at 103 or higher, the commands
// start at 112; a control that must survive folding belongs above that gap.
DRAWN_LAYOUT(CFBattleCharMenu, { { 224, 216 }, {}, &kShadeArt }, kMenu);

// Negative tops reach above the window. The bar, 57 to 243, and the two digits, 126 to 174, are
// both centred on 150, half the window's width. The three exp texts share one place, so only one
// can be read at a time.
static constexpr ControlPlace kTimer[] = {
    // the bar runs above the number: right below that stands who fights whom
    { .name = u"statictext_gagebar", .place = { 57, -20, 243, -11 }, .art = &kTurnBarArt, .part = { 0, 0, 274, 9 } },
    { .name = u"statictext_number", .place = { 126, -7, 150, 22 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_number1", .place = { 150, -7, 174, 22 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_exptext", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_exptextX2", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_exptextX3", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_expnum1", .place = { 84, 52, 111, 85 }, .art = &kGainDigitsArt, .part = { 0, 0, 27, 33 } },
};
DRAWN_LAYOUT(CFBattleTimer, { { 300, 90 }, { 0, 56 }, &kNoArt }, kTimer);

// In the short form the values follow the order name, place, step, art; the empty braces stand for
// the step, so that the art can be given.
static constexpr ControlPlace kGain[] = {
    { .name = u"statictext_exp", .place = { 8, 4, 88, 22 }, .color = kGold, .text = 9958 },
    { .name = u"statictext_gold", .place = { 190, 4, 230, 22 }, .color = kGold, .text = 9959 },
    { u"colorstatic_exp_2", { 90, 4, 180, 22 } },
    { u"statictext_gold_2", { 232, 4, 312, 22 } },
    { u"imagestatic_pcroom", { 180, 2, 200, 22 }, {}, &kNoArt },
};
DRAWN_LAYOUT(CFBootyExpGoldDlg, { { 320, 24 }, {}, &kFieldArt }, kGain);
