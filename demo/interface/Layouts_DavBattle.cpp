// The league of duels: what stands on the screen during a match, and its shop.
#include "demo/interface/BattleArt.h"
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battle/CFLOABattleCharMenu.h"
#include "dialogs/league/CFLOABattleMagicDlg.h"
#include "dialogs/league/CFLOABattleUseMagicListDlg.h"
#include "dialogs/league/CFLOABurningTimeDlg.h"
#include "dialogs/league/CFLOARewardDlg.h"

using namespace demo;

// Commands on the left, skills in the middle, the whole battle on the right.
static constexpr int32_t kFirstCommand = 132, kFirstSkill = 284, kStep = 46;
// The caller writes the rectangle as if the first skill stood at 0, which lets frames, icons,
// covers and keys share one origin. The before argument is for families whose first numbers are
// not skills: it moves the start that many steps to the left, so that later members land on the
// skills.
static constexpr ControlPlace OfSkill(std::u16string_view name, Rect place, const Art& art, int32_t before = 0)
{
    // With before = 5 an icon at 0 starts at 284 - 5 * 46 = 54, and five steps on it is back at
    // 284, the first skill. Both edges move by the same amount, so the width stays as given.
    place.left += kFirstSkill - before * kStep;
    place.right += kFirstSkill - before * kStep;
    // The address of the art goes into the entry, so the art must have static storage; a constexpr
    // table cannot hold a pointer to a temporary.
    return { .name = name, .place = place, .step = { kStep, 0 }, .art = &art };
}
// Places 0, 1 and 2 start at 132, 178 and 224, and the last ends at 264, 20 before the first
// skill. A fourth place would run from 270 to 310 and cover it.
static constexpr ControlPlace Command(std::u16string_view name, int32_t place)
{
    const int32_t left = kFirstCommand + kStep * place;
    return { .name = name, .place = { left, 8, left + 40, 48 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } };
}
// Starts 2 below the icons, which end at 48. Unlike Command it takes the left edge itself, so
// callers must add the same steps as the command above the key.
static constexpr ControlPlace Key(std::u16string_view name, int32_t left)
{
    return { .name = name, .place = { left, 50, left + 40, 66 }, .color = kDimText, .fontSize = 12 };
}

// Commands 1 to 3 share place 0, and keys 2 and 3 share the spot under it, so they are
// alternatives and showing more than one stacks them. Commands 1 to 5 and their keys are named
// singly, which is why the patterns for buttons and keys pass before = 5 to OfSkill, while the
// frames and covers start at the first skill without it. Five skills fit: the fifth ends at 284 +
// 4 * 46 + 40 = 508, and a sixth would reach 554, past the skip button at 536.
static constexpr ControlPlace kMenu[] = {
    { .name = u"imagestatic_frame", .place = { 0, 0, 640, 70 }, .art = &kShadeArt },
    // Who clicks an enemy strikes him, so there is no button for it: only its sign above its key.
    { .name = u"imagestatic_logo", .place = { 80, 8, 120, 48 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } },
    Command(u"button_cmd1", 0),
    Command(u"button_cmd2", 0),
    Command(u"button_cmd3", 0),
    Command(u"button_cmd4", 1),
    Command(u"button_cmd5", 2),
    Key(u"statictext_key1", 80),
    Key(u"statictext_key2", kFirstCommand),
    Key(u"statictext_key3", kFirstCommand),
    Key(u"statictext_key4", kFirstCommand + kStep),
    Key(u"statictext_key5", kFirstCommand + 2 * kStep),
    OfSkill(u"imagestatic_buttonFrame%d", { -2, 6, 42, 50 }, kNoArt),
    OfSkill(u"button_cmd%d", { 0, 8, 40, 48 }, kSkillIconArt, 5),
    OfSkill(u"imagestatic_cmd%d", { 0, 8, 40, 48 }, kOverlayArt),
    { .name = u"imagestatic_turn%d",
        .place = { kFirstSkill + 4, 6, kFirstSkill + 36, 50 },
        .step = { kStep, 0 },
        .art = &kTurnsLeftArt,
        .part = { 1, 1, 34, 45 } },
    OfSkill(u"imagestatic_keyBorderWide%d", { -2, 51, 42, 67 }, kDavPlaceArt),
    OfSkill(u"statictext_key%d", { -2, 50, 42, 66 }, kNoArt, 5),
    { .name = u"button_skipturn", .place = { 536, 10, 579, 48 }, .art = &kBattleButtonArt, .part = { 0, 0, 172, 38 } },
    { .name = u"button_exitbattle", .place = { 586, 10, 629, 48 }, .art = &kLeaveArt, .part = { 0, 114, 172, 152 } },
};
// The art pieces of the two right-hand buttons are 172 wide, exactly four times the button's 43,
// and equally high at 38. Keep that ratio when resizing them.
DRAWN_LAYOUT(CFLOABattleCharMenu, { { 640, 70 }, {}, &kNoArt }, kMenu);

static constexpr ControlPlace kCaster[] = {
    { .name = u"imagestatic_sol", .place = { 8, 8, 157, 200 }, .art = &kNoArt },
    { .name = u"imagestatic_bg", .place = { 0, 0, 165, 208 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFLOABattleMagicDlg, { { 165, 208 }, {}, &kNoArt }, kCaster);

// Icon, name and caster share this step, so a row stays level: the fourth row's icons start at 30
// + 3 * 43 = 159.
static constexpr Point kNextMagic{ 0, 43 };
// Six rows fit. The sixth name ends at 58 + 5 * 43 = 273; a seventh would start at 294 and run
// into the page buttons at 292.
static constexpr ControlPlace kMagics[] = {
    { .name = u"statictext_title", .place = { 10, 4, 200, 24 }, .color = kGold, .text = 78708 },
    { .name = u"button_mini", .place = { 212, 5, 239, 18 }, .art = &kFoldArt, .part = { 0, 0, 108, 13 } },
    { .name = u"imagestatic_magicicon%d", .place = { 8, 30, 38, 60 }, .step = kNextMagic, .art = &kNoArt },
    { .name = u"colorstatic_usemagicname%d",
        .place = { 80, 36, 240, 58 },
        .step = kNextMagic,
        .art = &kNoArt,
        .fontSize = 13 },
    { .name = u"imagestatic_solicon%d", .place = { 42, 30, 72, 60 }, .step = kNextMagic, .art = &kNoArt },
    { .name = u"button_prev", .place = { 80, 292, 106, 312 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 108, 292, 146, 312 }, .fontSize = 13 },
    { .name = u"button_next", .place = { 148, 292, 174, 312 }, .text = 9804 },
};
DRAWN_LAYOUT(CFLOABattleUseMagicListDlg, { { 248, 321 }, { 772, 34 }, &kDavLogArt }, kMagics);

static constexpr ControlPlace kBurning[] = {
    { .name = u"imagestatic_gage", .place = { 8, 26, 192, 34 }, .art = &kDavBarArt },
    { .name = u"colorstatic_time", .place = { 8, 5, 192, 24 }, .art = &kNoArt, .color = kGold, .fontSize = 13 },
};
DRAWN_LAYOUT(CFLOABurningTimeDlg, { { 200, 40 }, {}, &kShadeArt }, kBurning);

// --- The shop --------------------------------------------------------------------------------------------------------

static constexpr Point kNextReward{ 0, 52 };
// Three tabs fit, at 10, 134 and 258, with texts 78718, 78728 and 78738 through textStep; a fourth
// would start at 382 and leave the window. Below them five rewards fit: the fifth back runs from
// 112 + 4 * 52 = 320 to 369, just above the page buttons at 376. Item, name and price use the same
// kNextReward as the back, so they stay on it when the step changes.
static constexpr ControlPlace kShop[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold, .text = 78318 },
    { .name = u"button_mode%d",
        .place = { 10, 32, 130, 54 },
        .step = { 124, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 78718,
        .textStep = 10 },
    { .name = u"statictext_text1", .place = { 14, 60, 380, 80 }, .fontSize = 13 },
    { .name = u"editbox_explain", .place = { 10, 82, 380, 104 }, .art = &kNoArt, .color = kGold },
    { .name = u"imagestatic_selectback%d", .place = { 14, 112, 374, 161 }, .step = kNextReward, .art = &kRewardArt },
    { .name = u"listview_item%d", .place = { 16, 114, 60, 158 }, .step = kNextReward, .art = &kPlaceArt },
    { .name = u"statictext_itemname%d", .place = { 72, 126, 290, 146 }, .step = kNextReward },
    { .name = u"statictext_point%d", .place = { 300, 126, 372, 146 }, .step = kNextReward, .color = kGold },
    { .name = u"button_left", .place = { 130, 376, 156, 398 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 160, 376, 230, 398 }, .fontSize = 13 },
    { .name = u"button_rigth", .place = { 234, 376, 260, 398 }, .text = 9804 },
    { .name = u"statictext_text5", .place = { 14, 406, 96, 428 }, .color = kGold, .fontSize = 13, .text = 70867 },
    { .name = u"editbox_mypoint", .place = { 98, 406, 170, 428 }, .art = &kNoArt },
    { .name = u"statictext_text6", .place = { 180, 406, 250, 428 }, .color = kGold, .fontSize = 13, .text = 70877 },
    { .name = u"imeedit_itemnum", .place = { 252, 406, 300, 428 } },
    { .name = u"button_change", .place = { 306, 405, 380, 429 }, .fontSize = 13, .text = 70887 },
};
DRAWN_LAYOUT(CFLOARewardDlg, { { 390, 440 }, { 80, 160 } }, kShop);
