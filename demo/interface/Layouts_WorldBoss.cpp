// The fight against the king below the hill.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "demo/interface/WorldBossArt.h"
#include "dialogs/dungeon/CFCommonIconDlg.h"
#include "dialogs/dungeon/CFWorldBossDamageMeter.h"
#include "dialogs/dungeon/CFWorldBossHP.h"

using namespace demo;

// It stands as the left edge of a control one unit wide and high, which carries the count in its
// position. The art depends on it too: ten strips of 16 fill rows 0 to 160 of the bars' picture,
// and the meter's gauges begin at 160.
static constexpr int32_t kBars = 10;

// The bars have a partStep but no step, so they all lie in one place and only the strip changes:
// the fourth is cut from rows 48 to 64.
static constexpr ControlPlace kLife[] = {
    { .name = u"statictext_hpbarcnt", .place = { kBars, 0, kBars + 1, 1 } }, // their number
    { .name = u"imagestatic_tooltip", .place = { 3, 2, 39, 38 }, .art = &kBossArt, .part = { 0, 0, 44, 44 } },
    { .name = u"imagestatic_bar%d",
        .place = { 46, 21, 366, 37 },
        .art = &kBossBarsArt,
        .part = { 0, 0, 320, 16 },
        .partStep = { 0, 16 } },
    { .name = u"colorstatic_hpbarcnttext", .place = { 46, 2, 366, 20 }, .art = &kNoArt, .color = kGold },
};
DRAWN_LAYOUT(CFWorldBossHP, { { 372, 40 }, { 326, 138 }, &kFieldArt }, kLife);

// A column of the list, one line every 22. Its top, 36, is 2 below the gauge's 34, and both use
// the same step, so the words stay on their gauge; change them together.
static constexpr ControlPlace Column(std::u16string_view name, int32_t left, int32_t right)
{
    return { .name = name, .place = { left, 36, right, 54 }, .step = { 0, 22 }, .art = &kNoArt, .fontSize = 13 };
}
// The player's own line has no step, as there is only one; 152 is again 2 below its gauge at 150.
static constexpr ControlPlace Own(std::u16string_view name, int32_t left, int32_t right)
{
    return { .name = name, .place = { left, 152, right, 170 }, .art = &kNoArt, .color = kGold, .fontSize = 13 };
}
// Five lines fit above the own gauge: the fifth ends at 54 + 4 * 22 = 142, a sixth would end at
// 164 and run into it.
static constexpr ControlPlace kMeter[] = {
    { .name = u"colorstatic_title", .place = { 36, 8, 230, 28 }, .art = &kNoArt, .color = kGold, .text = 33006 },
    { .name = u"colorstatic_title2", .place = { 36, 8, 230, 28 }, .art = &kNoArt, .color = kGold, .text = 33016 },
    { .name = u"button_left", .place = { 8, 6, 30, 28 }, .text = 9803 },
    { .name = u"button_right", .place = { 234, 6, 256, 28 }, .text = 9804 },
    { .name = u"imagestatic_gauge%d",
        .place = { 8, 34, 256, 54 },
        .step = { 0, 22 },
        .art = &kBossBarsArt,
        .part = { 0, 160, 320, 176 } },
    { .name = u"imagestatic_mygauge",
        .place = { 8, 150, 256, 170 },
        .art = &kBossBarsArt,
        .part = { 0, 176, 320, 192 } },
    Column(u"colorstatic_Rank%d", 14, 34),
    Column(u"colorstatic_charname%d", 38, 160),
    Column(u"colorstatic_gaugevalue%d", 164, 254),
    Own(u"colorstatic_myRank", 14, 34),
    Own(u"colorstatic_mychar", 38, 160),
    Own(u"colorstatic_mygaugevalue", 164, 254),
};
DRAWN_LAYOUT(CFWorldBossDamageMeter, { { 264, 178 }, { 60, 342 }, &kShadeArt }, kMeter);

static constexpr ControlPlace kEvents[] = {
    { .name = u"imagestatic_icon", .place = { 0, 2, 40, 42 }, .art = &kNoArt }, // its height and the gap
};
DRAWN_LAYOUT(CFCommonIconDlg, { { 252, 40 }, { 162, 31 }, &kNoArt }, kEvents);
