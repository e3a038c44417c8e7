// The status bar with its menus, the menu at the left edge, and the ways out.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/menu/CFMenuDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFStatusBarDlg.h"

using namespace demo;

// Lays out the status bar, its drop-down menu, the menu at the left edge, the exit windows and two
// chat filter windows as tables built at compile time. Small helpers work out the places that
// follow a pattern, and a macro after each table joins it to a dialog class or, for some windows,
// to a number. The helpers keep only views of the names they are given, so callers pass string
// literals, which live as long as the program.
static constexpr ControlPlace BarButton(std::u16string_view name, int32_t place, int32_t text)
{
    // The pitch is 96: place 1 runs from 96 to 188 and place 4 from 384 to 476. Changing width or
    // gap means moving the prompt by hand, as it starts at the literal 484.
    constexpr int32_t width = 92, gap = 4;
    const int32_t x = place * (width + gap);
    return { .name = name, .place = { x, 0, x + width, 24 }, .text = text };
}

// In rows without field names the third value is the step, so it has to be written as an empty
// pair to reach the art behind it. The prompt's words lie inside its shade, 490 to 836 within 484
// to 840.
static constexpr ControlPlace kStatusBar[] = {
    BarButton(u"button_charinfo", 0, 9050),
    BarButton(u"button_gameinfo", 1, 9051),
    BarButton(u"button_community", 2, 9052),
    BarButton(u"button_itemmall", 3, 9053),
    BarButton(u"button_setting", 4, 9054),
    { u"imagestatic_prompt", { 484, 0, 840, 24 }, {}, &kShadeArt },
    { u"colorstatic_prompt", { 490, 3, 836, 22 }, {}, &kNoArt },
};
DRAWN_LAYOUT(CFStatusBarDlg, { { 760, 24 }, { 8, 6 }, &kNoArt }, kStatusBar);

// The button rows are 22 high and 22 apart, so they touch: 4 to 26, then 26 to 48. The selection
// mark is also 22 high and covers exactly one row. The key text uses the same step, which keeps it
// level with its button.
static constexpr ControlPlace kMenu[] = {
    { u"imagestatic_buttonbg", { 0, 0, 210, 30 }, {}, &kDropArt },
    { u"imagestatic_selectbutton", { 4, 4, 206, 26 }, {}, &kSelectArt },
    { u"button_menu%d", { 10, 4, 204, 26 }, { 0, 22 }, &kNoArt },
    { .name = u"statictext_fasekey_%d", .place = { 140, 4, 200, 26 }, .step = { 0, 22 }, .fontSize = 13 },
};
// A height of 30 holds one row of 22 with 4 above and below.
DRAWN_LAYOUT(CFMenuDlg, { { 210, 30 }, {}, &kNoArt }, kMenu);

// The buttons built here share one place, 4, 0 to 42, 38; their order down the edge is not set by
// these numbers.
static constexpr ControlPlace LeftButton(std::u16string_view name, MenuSign sign)
{
    constexpr int32_t shown = 38;
    // A structured binding cannot be constexpr in C++20; plain const still lets the table be
    // computed at compile time.
    const auto [art, part] = PictureOf(sign);
    return { .name = name, .place = { 4, 0, 4 + shown, shown }, .art = art, .part = part };
}

// Over the foot of the button above; the next one covers its lower half, which is clear.
static constexpr ControlPlace Badge(std::u16string_view name, int32_t row)
{
    // The art is cut into four columns and two rows. The control is one column wide, but its part
    // spans the four columns of the chosen row: row 1 takes the lower half, from height to twice
    // height.
    constexpr int32_t width = kBadgeArt.width / 4, height = kBadgeArt.height / 2;
    return { .name = name,
        .place = { 10, 0, 10 + width, height },
        .art = &kBadgeArt,
        .part = { 0, row * height, 4 * width, (row + 1) * height } };
}

// A badge follows the button it belongs to, so keep the pairs together when moving entries.
static constexpr ControlPlace kLeftMenu[] = {
    LeftButton(u"button_quiz", kSignQuestion),
    LeftButton(u"button_partyplay", kSignParty),
    Badge(u"button_raidstatus", 0),
    LeftButton(u"button_eventmap", kSignMap),
    LeftButton(u"button_guilddun", kSignGate),
    LeftButton(u"button_nationwar", kSignFlame),
    LeftButton(u"button_nationdun", kSignGate),
    LeftButton(u"button_nationdun_avalon", kSignGate),
    LeftButton(u"button_personindun", kSignGate),
    LeftButton(u"button_tbs", kSignCastle),
    LeftButton(u"button_raidindun", kSignGate),
    LeftButton(u"button_rideranevent", kSignHorns),
    LeftButton(u"button_historyinvasion", kSignPlaces),
    Badge(u"button_duncontribute", 1),
    LeftButton(u"button_battleground", kSignPennant),
    LeftButton(u"button_eventcontent", kSignTent),
    LeftButton(u"button_popstage", kSignLadder),
    LeftButton(u"button_mapbufevent", kSignFlash),
    LeftButton(u"button_dailymission", kSignList),
};
DRAWN_LAYOUT(CFShortCutLeftMenuDlg, { { 55, 60 }, { 0, 90 }, &kNoArt }, kLeftMenu);

// --- Out of the game ---

static constexpr ControlPlace kWaysOut[] = {
    { .name = u"colorstatic_Title", .place = { 12, 5, 220, 24 }, .color = kGold },
    { .name = u"button_menu%d", .place = { 14, 40, 184, 68 }, .step = { 0, 38 }, .text = 9060, .textStep = 1 },
    { .name = u"statictext_head", .place = { 200, 32, 440, 50 }, .color = kGold, .fontSize = 13 },
    { .name = u"imagestatic_event", .place = { 452, 30, 534, 50 }, .art = &kNoArt },
    { .name = u"listbox_Work", .place = { 198, 54, 534, 246 }, .fontSize = 13, .rowHeight = 19 },
    { .name = u"button_Prev", .place = { 318, 252, 342, 274 }, .text = 9542 },
    { .name = u"statictext_Page", .place = { 346, 252, 396, 274 }, .fontSize = 13 },
    { .name = u"button_Next", .place = { 400, 252, 424, 274 }, .text = 9543 },
};
// The menu buttons are 28 high and 38 apart, and their texts count up by one from 9060: the second
// stands at 78 and shows 9061.
DRAWN_LAYOUT(CFExitGameModeDlg, { { 542, 282 } }, kWaysOut);

// The two buttons are 100 wide with 16 between them, which leaves 52 on either side of the 320.
static constexpr ControlPlace kCountdown[] = {
    { .name = u"statictext_title", .place = { 16, 36, 304, 66 }, .color = kGold, .fontSize = 16 },
    { .name = u"button_Ok", .place = { 52, 80, 152, 106 }, .text = 9064 },
    { .name = u"button_Cancel", .place = { 168, 80, 268, 106 }, .text = 9065 },
};
DRAWN_LAYOUT(CFExitConfirmDlg, { { 320, 120 } }, kCountdown);

// Texts 9061 to 9064 also fall in the run that starts at 9060 in kWaysOut, so rewording one can
// change both windows.
static constexpr ControlPlace kFrontExit[] = {
    { .name = u"button_ReturnToGame", .place = { 30, 40, 230, 68 }, .text = 9066 },
    { .name = u"button_SelectServer", .place = { 30, 74, 230, 102 }, .text = 9061 },
    { .name = u"button_SelectCharacter", .place = { 30, 108, 230, 136 }, .text = 9062 },
    { .name = u"button_ReturnToLogin", .place = { 30, 142, 230, 170 }, .text = 9063 },
    { .name = u"button_Exit", .place = { 30, 176, 230, 204 }, .text = 9064 },
};
DRAWN_LAYOUT_OF(10, { { 260, 220 } }, kFrontExit);

// --- What the chat shows ---

static constexpr ControlPlace FilterBox(std::u16string_view name, int32_t row, int32_t text)
{
    // Rows are 18 high and 22 apart: row 0 spans 36 to 54 and row 9 spans 234 to 252.
    return { .name = name, .place = { 14, 36 + 22 * row, 180, 54 + 22 * row }, .text = text };
}

static constexpr ControlPlace kChannelFilters[] = {
    { .name = u"statictext_title", .place = { 10, 4, 150, 26 }, .color = kGold, .text = 9070 },
    FilterBox(u"checkbox_normal", 0, 9030),
    FilterBox(u"checkbox_area", 1, 9031),
    FilterBox(u"checkbox_party", 2, 9036),
    FilterBox(u"checkbox_guild", 3, 9033),
    FilterBox(u"checkbox_nation", 4, 9034),
    FilterBox(u"checkbox_classmate", 5, 9035),
    FilterBox(u"checkbox_raidgroup", 6, 9040),
    FilterBox(u"checkbox_seebattle", 7, 9039),
    FilterBox(u"checkbox_bfally", 8, 9041),
    FilterBox(u"checkbox_bgteam", 9, 9037),
    { u"checkbox_advertisement", { 14, 256, 180, 274 } },
};
DRAWN_LAYOUT_OF(690, { { 190, 264 } }, kChannelFilters);

// Guild, nation, raid group and bgteam boxes have the same names and texts as in kChannelFilters,
// though the first three stand on other rows.
static constexpr ControlPlace kSystemFilters[] = {
    { .name = u"statictext_title", .place = { 10, 4, 150, 26 }, .color = kGold, .text = 9071 },
    FilterBox(u"checkbox_notify", 0, 9072),
    FilterBox(u"checkbox_exp", 1, 9073),
    FilterBox(u"checkbox_rumor", 2, 9074),
    FilterBox(u"checkbox_item", 3, 9075),
    FilterBox(u"checkbox_fight", 4, 9076),
    FilterBox(u"checkbox_personmakeexp", 5, 9077),
    FilterBox(u"checkbox_guild", 6, 9033),
    FilterBox(u"checkbox_nation", 7, 9034),
    FilterBox(u"checkbox_raidgroup", 8, 9040),
    FilterBox(u"checkbox_bgteam", 9, 9037),
};
DRAWN_LAYOUT_OF(6, { { 190, 264 } }, kSystemFilters);
