// The raid group's windows.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/HeroArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/dungeon/CFRaidGrouReadyBattleDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/dungeon/CFRaidGroupInviteSelectDlg.h"
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"
#include "dialogs/dungeon/CFRaidPopUpMenu.h"

using namespace demo;

// Tables for the raid group's windows: the list of parties, a member's menu, the status of the
// members, and smaller windows for inviting, money and getting ready. A name with %d or %s stands
// for a series of controls: step leads from one to the next, and perRow with rowStep begins a new
// line of the grid. Finished tables go to DRAWN_LAYOUT with a dialog class, or to DRAWN_LAYOUT_OF
// with a number instead.
static constexpr ControlPlace kList[] = {
    { .name = u"statictext_title", .place = { 12, 4, 160, 24 }, .color = kGold, .text = 3209 },
    { .name = u"button_raidstatus", .place = { 163, 6, 187, 22 }, .fontSize = 12, .text = 8919 },
    { .name = u"button_mini", .place = { 211, 6, 227, 22 }, .art = &kSmallButtonArt, .part = { 0, 16, 64, 32 } },
    { .name = u"buttonhelp_help", .place = { 191, 6, 207, 22 }, .art = &kSmallButtonArt, .part = { 0, 32, 64, 48 } },
    { .name = u"statictext_party%d",
        .place = { 2, 34, 16, 50 },
        .step = { 127, 0 },
        .color = kGold,
        .fontSize = 12,
        .perRow = 2,
        .rowStep = { 0, 54 } },
    { .name = u"listbox_partylist%d",
        .place = { 16, 34, 126, 85 },
        .step = { 127, 0 },
        .fontSize = 12,
        .rowHeight = 16,
        .perRow = 2,
        .rowStep = { 0, 54 } },
    { .name = u"button_invateraid", .place = { 8, 308, 86, 330 }, .fontSize = 13, .text = 8920 },
    { .name = u"button_readybattle", .place = { 91, 308, 169, 330 }, .fontSize = 13, .text = 8921 },
    { .name = u"button_warpmaster", .place = { 174, 308, 252, 330 }, .fontSize = 13, .text = 8922 },
    { .name = u"combobox_selectraidreward", .place = { 8, 336, 182, 358 }, .fontSize = 13 },
    { .name = u"button_postoffice", .place = { 8, 336, 182, 358 }, .fontSize = 13, .text = 9843 },
};
DRAWN_LAYOUT(CFRaidGroupInfoDlg, { { 260, 366 }, { 40, 82 } }, kList);
// The list opens at x 40 and is 260 wide, so 300 is its right edge; if the list moves or grows,
// this has to follow.
static constexpr Point kBesideList{ 300, 150 }; // where the program opens them

// The menu is 60 higher than its entries.
static constexpr Rect RowPlace(int32_t row) { return { 8, 30 + 20 * row, 136, 50 + 20 * row }; }
static constexpr ControlPlace Entry(std::u16string_view name, int32_t row, int32_t text)
{
    return { .name = name, .place = RowPlace(row), .art = &kNoArt, .fontSize = 13, .text = text };
}
// The icon lies over the right end of row 7, which RowPlace puts at 170 to 190, so its 172 to 188
// leaves 2 above and below. If button_settargeticon gets another row, the icon must be moved by
// hand.
static constexpr ControlPlace kMenu[] = {
    { .name = u"imagestatic_selmenu", .place = RowPlace(0), .art = &kSelectArt },
    { .name = u"imagestatic_targeticon",
        .place = { 124, 172, 140, 188 },
        .art = &kCardMarkArt,
        .part = { 0, 0, 13, 13 } },
    Entry(u"button_delmember", 0, 3222),
    Entry(u"button_makemaster", 1, 8923),
    Entry(u"button_memberpromotion", 2, 8924),
    Entry(u"button_makesubmaster", 3, 8925),
    Entry(u"button_cancle", 4, 8926),
    Entry(u"button_gooutmember", 5, 3213),
    Entry(u"button_setsearchmode", 6, 8927),
    Entry(u"button_settargeticon", 7, 8928),
};
// Eight entries of 20 make 160, and the extra 60 gives 220; a ninth entry would need 240.
DRAWN_LAYOUT(CFRaidPopUpMenu, PopUp({ 144, 220 }), kMenu);

// A member's life bar, mark and name step by the same amount, which keeps them together in one
// column. The name ends at 120 and the next mark begins at 122, so anything under 98 would make
// them overlap.
static constexpr int32_t kColumn = 100;
static constexpr ControlPlace kStatus[] = {
    { .name = u"statictext_partynum%d", .place = { 4, 4, 20, 18 }, .step = { 0, 26 }, .color = kGold, .fontSize = 12 },
    { .name = u"imagestatic_partyuserhp%s",
        .place = { 22, 20, 114, 24 },
        .step = { kColumn, 0 },
        .art = &kLifeArt,
        .perRow = 3,
        .rowStep = { 0, 26 } },
    { .name = u"imagestatic_partykind%s",
        .place = { 22, 4, 42, 19 },
        .step = { kColumn, 0 },
        .art = &kWeaponMarkArt,
        .part = { 0, 0, 20, 15 },
        .perRow = 3,
        .rowStep = { 0, 26 } },
    { .name = u"colorstatic_partyusername%s",
        .place = { 44, 3, 120, 19 },
        .step = { kColumn, 0 },
        .art = &kNoArt,
        .fontSize = 12,
        .perRow = 3,
        .rowStep = { 0, 26 } },
};
// Ten lines of 26 fit: the last life bar ends at 24 + 9 * 26 = 258 in a height of 268. In the
// third column the name ends at 320 of 324.
DRAWN_LAYOUT(CFRaidGroupMemberStatusDlg, { { 324, 268 }, { 80, 300 }, &kShadeArt }, kStatus);

static constexpr ControlPlace kInvite[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 8920 },
    { .name = u"statictext_charname", .place = { 14, 36, 80, 56 }, .color = kGrey, .text = 8929 },
    { .name = u"editbox_charname", .place = { 84, 34, 266, 58 } },
    { .name = u"button_invate", .place = { 90, 70, 190, 94 }, .text = 8920 },
};
DRAWN_LAYOUT_OF(668, { { 280, 108 }, kBesideList }, kInvite);

static constexpr ControlPlace kInvited[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 3209 },
    { .name = u"editbox_Party_Invite", .place = { 14, 36, 266, 86 }, .art = &kNoArt },
    { .name = u"button_Accept", .place = { 30, 94, 130, 118 }, .text = 9851 },
    { .name = u"button_Cancel", .place = { 150, 94, 250, 118 }, .text = 9852 },
};
DRAWN_LAYOUT(CFRaidGroupInviteSelectDlg, { { 280, 132 } }, kInvited);

static constexpr ControlPlace kMoney[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 8927 },
    { .name = u"statictext_money", .place = { 14, 36, 120, 56 }, .color = kGrey, .text = 8930 },
    { .name = u"editbox_money", .place = { 124, 34, 226, 58 } },
    { .name = u"statictext_gold1", .place = { 230, 36, 270, 56 }, .text = 229 },
    { .name = u"statictext_totalmoneyname", .place = { 14, 64, 120, 82 }, .color = kGrey, .text = 8931 },
    { .name = u"statictext_totalgold", .place = { 124, 64, 226, 82 } },
    { .name = u"statictext_totalgoildname", .place = { 230, 64, 270, 82 }, .text = 229 },
    { .name = u"statictext_feename", .place = { 14, 86, 120, 104 }, .color = kGrey, .text = 8932 },
    { .name = u"statictext_fee", .place = { 124, 86, 226, 104 } },
    { .name = u"statictext_feegoldname", .place = { 230, 86, 270, 104 }, .text = 229 },
    { .name = u"button_givemoney", .place = { 90, 114, 190, 138 }, .text = 8927 },
};
DRAWN_LAYOUT_OF(670, { { 280, 152 }, kBesideList }, kMoney);

// Some of these places overlap: the notice and the remaining time lie within
// colorstatic_readymemberlist, and button_canclereadybattle, from 110 to 210, reaches into both
// button_readyaccept and button_readyreject. They cannot all be shown at once, and the table does
// not say which are.
static constexpr ControlPlace kReady[] = {
    { .name = u"statictext_tiltle", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 8921 },
    { .name = u"statictext_resdybattlenotify", .place = { 14, 40, 306, 60 } },
    { .name = u"statictext_remaintime", .place = { 14, 66, 306, 86 }, .color = kGold },
    { .name = u"colorstatic_readymemberlist", .place = { 14, 36, 306, 130 }, .art = &kNoArt },
    { .name = u"button_canclereadybattle", .place = { 110, 136, 210, 160 }, .text = 24 },
    { .name = u"button_readyaccept", .place = { 40, 136, 150, 160 }, .text = 8933 },
    { .name = u"button_readyreject", .place = { 170, 136, 280, 160 }, .text = 8934 },
};
DRAWN_LAYOUT(CFRaidGrouReadyBattleDlg, { { 320, 174 }, kBesideList }, kReady);
