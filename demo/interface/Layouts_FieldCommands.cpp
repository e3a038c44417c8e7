// The battlefield's smaller windows: the hero and his will, what a building can do, the bar of the whole side, who
// goes.
#include "demo/interface/BattleArt.h"
#include "demo/interface/BattlefieldArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battlefield/CFBattleFieldAllCharInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldNormalScoreBoardDlg.h"

using namespace demo;

// --- The hero --------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kWill[] = {
    { .name = u"imagestatic_willbg", .place = { 0, 4, 140, 24 }, .art = &kShadeArt },
    { .name = u"imagestatic_will", .place = { 8, 10, 92, 19 }, .art = &kTurnBarArt, .part = { 0, 0, 84, 9 } },
    { .name = u"statictext_will", .place = { 94, 4, 138, 24 }, .fontSize = 12 },
};
// The bar's place (8 to 92, 10 to 19) and its part of the sheet are both 84 by 9, so resize them
// together. The window itself takes no art, because the shade is a control of its own that ends 4
// pixels short of the right and lower edges.
DRAWN_LAYOUT_OF(618, { { 144, 28 }, {}, &kNoArt }, kWill);

// The health bar uses the same sheet as the will bar, one strip lower: rows 9 to 18, where kWill
// takes 0 to 9. Place and part are both 126 by 9. The shade behind it reaches 2 pixels past the
// bar on each side, so move the two as a pair.
static constexpr ControlPlace kHero[] = {
    { .name = u"imagestatic_commander", .place = { 4, 4, 42, 42 }, .art = &kNoArt },
    { .name = u"statictext_commandername", .place = { 48, 4, 176, 22 }, .color = kGold },
    { .name = u"imagestatic_hpbarbg", .place = { 46, 26, 176, 39 }, .art = &kShadeArt },
    { .name = u"imagestatic_hpbar", .place = { 48, 28, 174, 37 }, .art = &kTurnBarArt, .part = { 0, 9, 126, 18 } },
};
DRAWN_LAYOUT_OF(613, { { 182, 46 }, { 4, 34 }, &kShadeArt }, kHero);

// --- Buildings -------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kBuilding[] = {
    { .name = u"statictext_title", .place = { 4, 4, 134, 22 }, .color = kGold },
    { .name = u"button_help", .place = { 136, 3, 156, 22 }, .text = 9772 },
    { .name = u"button_menu", .place = { 4, 26, 156, 50 }, .art = &kTabArt },
};
// The last control ends at 50 and the window at 102, so the lower 52 pixels belong to no control
// of this table. The title has no .text, so its words do not come from here.
DRAWN_LAYOUT_OF(624, { { 160, 102 }, {}, &kShadeArt }, kBuilding);

static constexpr ControlPlace kBetter[] = {
    { .name = u"button_upgrade", .place = { 8, 32, 292, 56 }, .art = &kTabArt },
};
// Only the size is given, which leaves the other window settings at their defaults. The layouts
// above name an art to replace the default one.
DRAWN_LAYOUT_OF(627, { { 300, 182 } }, kBetter);

// The text lies inside its shade, 18 to 270 within 10 to 277, on the same rows 34 to 58; shift one
// and the other must follow. Both buttons are 122 wide with 14 between them.
static constexpr ControlPlace kMake[] = {
    { .name = u"statictext_title", .place = { 10, 4, 260, 26 }, .color = kGold },
    { .name = u"imagestatic_siegeweaponbg", .place = { 10, 34, 277, 58 }, .art = &kShadeArt },
    { .name = u"statictext_siegeweapon", .place = { 18, 34, 270, 58 } },
    { .name = u"colorstatic_explain2", .place = { 14, 67, 274, 128 } },
    { .name = u"button_create", .place = { 14, 132, 136, 156 }, .text = 3143 },
    { .name = u"button_cancel", .place = { 150, 132, 272, 156 }, .text = 1534 },
};
DRAWN_LAYOUT_OF(625, { { 287, 166 } }, kMake); // for one row

// One entry stands for a row of buttons: left edge and caption both advance with the count.
// Counted from 0, number 3 lies at 4 + 3 * 21 = 67 to 87 with text 8603. The %s takes a word, not
// a number, so the order of those words decides which place and caption each one gets.
static constexpr ControlPlace kShortcuts[] = {
    { .name = u"button_%s", .place = { 4, 3, 24, 23 }, .step = { 21, 0 }, .text = 8600, .textStep = 1 },
};
// Four buttons end at 87, which leaves 5 pixels of the 92; a fifth would need a wider window.
DRAWN_LAYOUT_OF(642, { { 92, 26 }, {}, &kShadeArt }, kShortcuts);

static constexpr ControlPlace kCreate[] = {
    { .name = u"combobox_ObjectList", .place = { 14, 34, 214, 58 } },
    { .name = u"button_ObjectCreate", .place = { 64, 66, 164, 90 }, .text = 3143 },
};
// Text 3143 also labels button_create in kMake, so rewording that string changes both windows.
DRAWN_LAYOUT_OF(617, { { 228, 100 } }, kCreate);

// --- The whole side --------------------------------------------------------------------------------------------------

static constexpr ControlPlace kSide[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 224, 150 }, .art = &kShadeArt },
    { .name = u"statictext_title", .place = { 6, 4, 190, 22 }, .color = kGold, .fontSize = 13 },
    { .name = u"button_mini", .place = { 193, 6, 220, 19 }, .art = &kFoldArt, .part = { 0, 0, 108, 13 } },
    { .name = u"button_repair", .place = { 4, 26, 47, 64 }, .art = &kBattleButtonArt, .part = { 0, 0, 172, 38 } },
    { .name = u"button_skipturn", .place = { 48, 26, 91, 64 }, .art = &kBattleButtonArt, .part = { 0, 0, 172, 38 } },
    { .name = u"button_quitbattle", .place = { 92, 26, 135, 64 }, .art = &kLeaveArt, .part = { 0, 0, 172, 38 } },
    { .name = u"button_autobattle", .place = { 136, 26, 179, 64 }, .art = &kAutoBattleArt, .part = { 0, 0, 172, 38 } },
    { .name = u"button_action%d", .place = { 4, 66, 44, 106 }, .step = { 43, 0 }, .art = &kSkillIconArt },
    { .name = u"imagestatic_actionkey%d", .place = { 4, 66, 44, 106 }, .step = { 43, 0 }, .art = &kNoArt },
    { .name = u"button_magic%d", .place = { 4, 108, 44, 148 }, .step = { 43, 0 }, .art = &kSkillIconArt },
    { .name = u"imagestatic_magickey%d", .place = { 4, 108, 44, 148 }, .step = { 43, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_magicEnable%d", .place = { 4, 108, 44, 148 }, .step = { 43, 0 }, .art = &kOverlayArt },
};
// The four large buttons are 43 wide and their part is 172, which is four pictures side by side;
// button_mini does the same with 27 and 108. The numbered rows step by 43 for 40 pixel icons: the
// fifth runs from 4 + 4 * 43 = 176 to 216, and a sixth would cross the edge at 224. The key and
// enable images repeat the place and step of the buttons they cover, so change these together.
DRAWN_LAYOUT_OF(612, { { 224, 150 }, {}, &kNoArt }, kSide);

static constexpr ControlPlace kBeside[] = {
    { .name = u"button_menu", .place = { 3, 3, 117, 27 }, .art = &kTabArt },
};
// This layout and the next share one table and one size, so an edit to kBeside moves the button in
// both.
DRAWN_LAYOUT_OF(622, { { 120, 54 }, {}, &kShadeArt }, kBeside);
DRAWN_LAYOUT_OF(623, { { 120, 54 }, {}, &kShadeArt }, kBeside);

// --- Before and after ------------------------------------------------------------------------------------------------

static constexpr ControlPlace kWhoGoes[] = {
    { .name = u"statictext_title", .place = { 10, 4, 230, 26 }, .color = kGold, .text = 4570 },
    { .name = u"button_sol_%d",
        .place = { 23, 42, 66, 80 },
        .step = { 72, 0 },
        .art = &kBattleButtonArt,
        .part = { 0, 0, 172, 38 },
        .perRow = 3,
        .rowStep = { 0, 72 } },
    { .name = u"imagestatic_sol_%d",
        .place = { 26, 42, 64, 80 },
        .step = { 72, 0 },
        .art = &kNoArt,
        .perRow = 3,
        .rowStep = { 0, 72 } },
    { .name = u"checkboxbfapply%d", .place = { 18, 80, 34, 96 }, .step = { 72, 0 }, .perRow = 3, .rowStep = { 0, 72 } },
    { .name = u"button_ok", .place = { 70, 256, 170, 280 }, .text = 9778 },
};
// With perRow, the count n gives column n % 3 and row n / 3. Number 4 therefore has its button at
// 23 + 72 = 95 and 42 + 72 = 114. Button, portrait and checkbox must keep the same steps, or the
// marks drift away from their soldiers. Three rows end at 240 with the checkboxes; a fourth would
// start at 258 and run into button_ok, which begins at 256.
DRAWN_LAYOUT_OF(609, { { 240, 290 } }, kWhoGoes);

static constexpr ControlPlace kWhereTo[] = {
    { .name = u"statictext_title", .place = { 10, 4, 160, 26 }, .color = kGold, .text = 9770 },
    { .name = u"listbox_warplist", .place = { 10, 34, 170, 304 }, .rowHeight = 20 },
    { .name = u"button_warp", .place = { 40, 310, 140, 334 }, .text = 9774 },
};
// The list is 270 high with rows of 20, so at most 13 whole rows show at once.
DRAWN_LAYOUT_OF(643, { { 180, 342 } }, kWhereTo);

// Two result pictures of 171 stand edge to edge from 14 to 356, the same span as the lists below.
// The items run three to a row: number 4 has its icon at 134, 410 and its label at 176, 410. A
// third row would start at 454 and meet the page buttons at 458, so six fit. The page text names
// no members and so relies on name and place being the first two in ControlPlace.
static constexpr ControlPlace kGains[] = {
    { .name = u"statictext_title", .place = { 12, 4, 310, 26 }, .color = kGold },
    { .name = u"button_mini", .place = { 316, 7, 343, 20 }, .art = &kFoldArt, .part = { 0, 0, 108, 13 } },
    { .name = u"statictext_totalexp", .place = { 8, 4, 170, 24 }, .color = kGold },
    { .name = u"imagestatic_bg%d",
        .place = { 14, 34, 185, 82 },
        .step = { 171, 0 },
        .art = &kResultArt,
        .part = { 0, 0, 171, 48 } },
    { .name = u"listbox_exp", .place = { 14, 100, 356, 332 }, .rowHeight = 22 },
    { .name = u"listbox_totalexp", .place = { 14, 336, 356, 358 }, .rowHeight = 22 },
    { .name = u"listview_list_%d",
        .place = { 20, 366, 60, 406 },
        .step = { 114, 0 },
        .perRow = 3,
        .rowStep = { 0, 44 } },
    { .name = u"statictext_list_%d",
        .place = { 62, 366, 132, 406 },
        .step = { 114, 0 },
        .fontSize = 12,
        .perRow = 3,
        .rowStep = { 0, 44 } },
    { .name = u"button_prev", .place = { 130, 458, 160, 480 }, .text = 9785 },
    { u"statictext_page", { 162, 458, 208, 480 } },
    { .name = u"button_next", .place = { 210, 458, 240, 480 }, .text = 9786 },
};
// From here the macro takes a dialog class, declared in an included header, where those above take
// a number.
DRAWN_LAYOUT(CFBattleFieldNormalScoreBoardDlg, { { 370, 488 } }, kGains);

static constexpr ControlPlace kReports[] = {
    { .name = u"combobox_charlist", .place = { 12, 34, 212, 58 } },
    { .name = u"button_refresh", .place = { 218, 34, 308, 58 }, .text = 9789 },
    { .name = u"colorstatic_selectcharinfo", .place = { 12, 66, 212, 330 }, .fontSize = 12 },
    { .name = u"listbox_aggrolist", .place = { 218, 66, 372, 330 }, .rowHeight = 20 },
};
// Both columns end at 330, and the window adds the same 12 pixels to the right and below.
DRAWN_LAYOUT(CFBattleFieldAllCharInfoDlg, { { 384, 342 } }, kReports);
