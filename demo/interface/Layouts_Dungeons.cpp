// Dungeons: how it goes in them, how they end, when they open again.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"
#include "dialogs/dungeon/CFIndunNotifyDlg.h"
#include "dialogs/dungeon/FAvalonDungeonDlg.h"

using namespace demo;

// For a person or a raid group.
static constexpr ControlPlace kStay[] = {
    { .name = u"statictext_title", .place = { 10, 4, 180, 24 }, .color = kGold, .text = 8900 },
    { .name = u"imagestatic_induimg", .place = { 10, 38, 112, 86 }, .art = &kNoArt },
    { .name = u"statictext_indunname", .place = { 118, 34, 256, 52 }, .color = kGold, .fontSize = 12 },
    { .name = u"statictext_timelabel", .place = { 118, 54, 200, 72 }, .color = kGrey, .fontSize = 13, .text = 1530 },
    { .name = u"statictext_time", .place = { 118, 70, 256, 88 }, .fontSize = 14 },
    { .name = u"static_mapinfo", .place = { 10, 90, 256, 108 }, .fontSize = 13 },
    { .name = u"statictext_rewarditem", .place = { 10, 112, 66, 130 }, .color = kGrey, .fontSize = 13, .text = 8901 },
    { .name = u"colorstatic_rewarditem", .place = { 68, 113, 256, 131 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_warp", .place = { 10, 138, 88, 162 }, .text = 8902 },
    { .name = u"button_automove", .place = { 92, 138, 170, 162 }, .text = 8903 },
    { .name = u"button_addplaytime", .place = { 92, 138, 170, 162 }, .text = 8904 },
    { .name = u"button_giveup", .place = { 174, 138, 252, 162 }, .text = 8905 },
};
// The last button ends at 252 and 162, which leaves 10 to the window's right and lower edges.
// button_automove and button_addplaytime have the same rectangle, 92 to 170, so no more than one
// of them can be seen there at a time.
DRAWN_LAYOUT_OF(292, { { 262, 172 }, { 60, 320 } }, kStay);
// One table serves both windows: what is moved, renamed or given another text in kStay changes for
// 292 and 293 alike.
DRAWN_LAYOUT_OF(293, { { 262, 172 }, { 60, 320 } }, kStay);

// Two columns: the picture on the left ends at 160, and the words beside it start at 168. The
// three buttons are 102 wide with 8 between them: 10 to 112, 120 to 222, 230 to 332. The text
// numbers 8901, 8902, 8903 and 8905 are those of kStay, so a new wording shows in both kinds of
// window.
static constexpr ControlPlace kGroup[] = {
    { .name = u"statictext_guildindun", .place = { 10, 4, 220, 24 }, .color = kGold },
    { .name = u"imagestatic_indunmax", .place = { 10, 34, 160, 104 }, .art = &kNoArt },
    { .name = u"statictext_guildinduntile", .place = { 168, 34, 332, 52 }, .color = kGold },
    { .name = u"statictext_guildinduntime", .place = { 168, 56, 250, 74 }, .color = kGrey, .fontSize = 13 },
    { .name = u"statictext_time", .place = { 168, 72, 332, 90 }, .fontSize = 15 },
    { .name = u"static_mapinfo", .place = { 168, 90, 332, 108 }, .fontSize = 13 },
    { .name = u"statictext_indunleveltitle", .place = { 10, 108, 80, 126 }, .color = kGrey, .fontSize = 13 },
    { .name = u"statictext_indunlevel", .place = { 80, 108, 160, 126 }, .fontSize = 13 },
    { .name = u"statictext_rewarditem", .place = { 10, 128, 80, 146 }, .color = kGrey, .fontSize = 13, .text = 8901 },
    { .name = u"colorstatic_rewarditem", .place = { 80, 128, 332, 206 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_warp", .place = { 10, 212, 112, 236 }, .text = 8902 },
    { .name = u"button_automove", .place = { 120, 212, 222, 236 }, .text = 8903 },
    { .name = u"button_giveup", .place = { 230, 212, 332, 236 }, .text = 8905 },
};
DRAWN_LAYOUT_OF(288, { { 342, 246 }, { 60, 300 } }, kGroup);

// Some of these places overlap: statictext_time, at 117 to 137, lies across statictext_explain, at
// 84 to 150, and button_close begins at 206, before statictext_explain2 ends at 226. Before one is
// moved, look at what else may show in the same strip.
static constexpr ControlPlace kNotice[] = {
    { .name = u"statictext_explain", .place = { 20, 84, 438, 150 }, .art = &kNoArt, .fontSize = 17 },
    { .name = u"statictext_explain2", .place = { 19, 176, 441, 226 }, .art = &kNoArt, .color = kGold },
    { .name = u"statictext_explain3", .place = { 20, 240, 438, 258 }, .art = &kNoArt },
    { .name = u"statictext_time", .place = { 18, 117, 458, 137 } },
    { .name = u"button_close", .place = { 170, 206, 288, 230 }, .text = 8906 },
};
// The empty braces only keep the corner's place, so that kNoArt can stand third.
DRAWN_LAYOUT(CFIndunNotifyDlg, { { 458, 242 }, {}, &kNoArt }, kNotice);

// The list keeps 12 to both sides of a window 360 wide, and the button's middle, (120 + 240) / 2 =
// 180, is the window's middle.
static constexpr ControlPlace kLimits[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"listbox_limittimeinfo", .place = { 12, 36, 348, 220 } },
    { .name = u"button_IndunReset", .place = { 120, 228, 240, 252 }, .text = 8907 },
};
DRAWN_LAYOUT(CFGuildIndunLimitTime, { { 360, 264 }, { 100, 100 } }, kLimits);

// Both pictures are as large as the whole window, 149 by 59, so they must grow with it. The time
// keeps 8 to the left and to the right.
static constexpr ControlPlace kClock[] = {
    { .name = u"imagestatic_switch", .place = { 0, 0, 149, 59 }, .art = &kNoArt },
    { .name = u"statictext_time", .place = { 8, 18, 141, 42 }, .color = kGold, .fontSize = 20 },
    { .name = u"imagestatic_tooltip", .place = { 0, 0, 149, 59 }, .art = &kNoArt },
};
// The left edge is (1024 - 149) / 2, rounded down to 437: the middle of a screen 1024 wide.
DRAWN_LAYOUT_OF(282, { { 149, 59 }, { 437, 36 }, &kShadeArt }, kClock);

// The task of a whole nation hangs beside its button.
static constexpr ControlPlace kNationTask[] = {
    { .name = u"imagestatic_missionbg", .place = { 0, 0, 260, 80 }, .art = &kShadeArt },
    { .name = u"imagestatic_bgbar1", .place = { 0, 0, 260, 2 }, .art = &kPanelArt },
    { .name = u"imagestatic_bgbar2", .place = { 0, 86, 260, 88 }, .art = &kPanelArt },
    { .name = u"colorstatic_text", .place = { 10, 4, 250, 84 }, .art = &kNoArt, .fontSize = 13 },
};
// The window has kNoArt, so its look comes from its controls: a shade behind the words and two
// bars, 2 high, above and below them.
DRAWN_LAYOUT(FAvalonDungeonDlg, { { 260, 90 }, { 60, 300 }, &kNoArt }, kNationTask);
