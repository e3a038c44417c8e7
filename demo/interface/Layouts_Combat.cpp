// Duels and combat matches.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/battle/CFReviveRightClickDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFCombatInvitationDlg.h"
#include "dialogs/pvp/CFCombatRegisterDlg.h"
#include "dialogs/pvp/CFCombatSecretDlg.h"
#include "dialogs/pvp/CFKillerListDlg.h"
#include "dialogs/pvp/CFPKAcceptDlg.h"
#include "dialogs/pvp/CFReservationObserveDlg.h"

using namespace demo;

// Lays out the windows around duels and matches: the challenge, the list of rooms, the making of a
// room, invitation, password, reservation, the list of killers and a small menu. Each is a
// constant table of named controls with rectangles relative to the window, and DRAWN_LAYOUT ties
// it to its dialog class together with the window's size and, in some cases, position and art.
// Nothing here decides what is visible, so controls that share a rectangle depend on their dialog
// to show them in turn.
static constexpr ControlPlace kDuel[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 8940 },
    { .name = u"editbox_message", .place = { 14, 36, 266, 86 }, .art = &kNoArt },
    { .name = u"button_accept", .place = { 30, 94, 130, 118 }, .text = 9851 },
    { .name = u"button_cancel", .place = { 150, 94, 250, 118 }, .text = 9852 },
};
// The window's middle lies at x = 372 + 280 / 2 = 512, the same line as the reservation's 352 +
// 320 / 2. A new width needs a new left edge to stay on it.
DRAWN_LAYOUT(CFPKAcceptDlg, { { 280, 132 }, { 372, 200 } }, kDuel);

// Each tab has two entries in one rectangle, with kTabArt when closed and kOpenTabArt when open.
// The cancel, accept and observer buttons likewise share 276 to 396 at the foot, so at most one of
// them can be shown at a time without covering another.
static constexpr ControlPlace kRooms[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8941 },
    { .name = u"button_combatlist", .place = { 14, 34, 134, 54 }, .art = &kTabArt, .fontSize = 13, .text = 8942 },
    { .name = u"button_combatinglist", .place = { 138, 34, 258, 54 }, .art = &kTabArt, .fontSize = 13, .text = 8943 },
    { .name = u"button_combatlisttap",
        .place = { 14, 34, 134, 54 },
        .art = &kOpenTabArt,
        .fontSize = 13,
        .text = 8942 },
    { .name = u"button_combatinglisttap",
        .place = { 138, 34, 258, 54 },
        .art = &kOpenTabArt,
        .fontSize = 13,
        .text = 8943 },
    { .name = u"listbox_combatlist", .place = { 14, 58, 396, 262 }, .fontSize = 13 },
    { .name = u"button_combatlistprev", .place = { 14, 268, 44, 290 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 46, 268, 116, 290 } },
    { .name = u"button_combatlistnext", .place = { 118, 268, 148, 290 }, .text = 9804 },
    { .name = u"button_refresh", .place = { 300, 268, 396, 290 }, .fontSize = 13, .text = 9817 },
    { .name = u"colorstatic_roominfo", .place = { 14, 298, 396, 408 }, .fontSize = 13 },
    { .name = u"button_combatregister", .place = { 14, 416, 134, 440 }, .text = 8944 },
    { .name = u"button_combatcancel", .place = { 276, 416, 396, 440 }, .text = 8945 },
    { .name = u"button_combataccept", .place = { 276, 416, 396, 440 }, .text = 8946 },
    { .name = u"button_observer", .place = { 276, 416, 396, 440 }, .text = 8947 },
};
DRAWN_LAYOUT(CFCombatDlg, { { 410, 454 }, { 300, 120 } }, kRooms);

// Lines follow each other every 30. Labels are 20 high, edit fields 24 and begin 2 higher,
// comboboxes 22 and begin 1 higher, so that all share one middle: 36 to 56 and 34 to 58 both
// centre on 46. Text 1596 belongs to type 7 and 1595 to type 9, against the order of the names.
static constexpr ControlPlace kRoom[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8944 },
    { .name = u"statictext_combatname", .place = { 14, 36, 94, 56 }, .color = kGrey, .text = 8948 },
    { .name = u"imeedit_combatname", .place = { 98, 34, 326, 58 } },
    { .name = u"statictext_fighttype", .place = { 14, 66, 94, 86 }, .color = kGrey, .text = 8949 },
    { .name = u"radiobutton_fighttype_7", .place = { 98, 66, 118, 86 } },
    { .name = u"statictext_fighttype_7", .place = { 122, 66, 202, 86 }, .text = 1596 },
    { .name = u"radiobutton_fighttype_9", .place = { 212, 66, 232, 86 } },
    { .name = u"statictext_fighttype_9", .place = { 236, 66, 326, 86 }, .text = 1595 },
    { .name = u"checkbox_class", .place = { 14, 96, 134, 116 }, .text = 8950 },
    { .name = u"combobox_classmin", .place = { 138, 95, 228, 117 }, .fontSize = 13 },
    { .name = u"combobox_classmax", .place = { 236, 95, 326, 117 }, .fontSize = 13 },
    { .name = u"checkbox_level", .place = { 14, 126, 134, 146 }, .text = 8951 },
    { .name = u"combobox_levelmin", .place = { 138, 125, 228, 147 }, .fontSize = 13 },
    { .name = u"combobox_levelmax", .place = { 236, 125, 326, 147 }, .fontSize = 13 },
    { .name = u"checkbox_secret", .place = { 14, 156, 134, 176 }, .text = 8952 },
    { .name = u"editbox_secret", .place = { 138, 154, 228, 178 } },
    { .name = u"statictext_bettingmoney", .place = { 14, 186, 134, 206 }, .color = kGrey, .text = 8953 },
    { .name = u"editbox_bettingmoney", .place = { 138, 184, 276, 208 } },
    { .name = u"statictext_gold", .place = { 282, 186, 326, 206 }, .text = 229 },
    { .name = u"button_combatregister", .place = { 110, 220, 230, 244 }, .text = 8944 },
};
// Just the size is given; position, art and options keep the defaults of WindowPlace.
DRAWN_LAYOUT(CFCombatRegisterDlg, { { 340, 258 } }, kRoom);

// Places one half of a line: a label from 14 to 88 or its value from 90 to 306. Both halves get
// their height from row alone, so a pair must be given the same row.
static constexpr ControlPlace Line(std::u16string_view name, int32_t row, bool isLabel, int32_t text = 0)
{
    // Row 3, the last one used, spans 36 + 66 = 102 to 122 and clears statictext_explain at 128.
    return { .name = name,
        .place = { isLabel ? 14 : 90, 36 + 22 * row, isLabel ? 88 : 306, 56 + 22 * row },
        .fontSize = 13,
        .text = text };
}
// Values pass no text number and so keep 0. The table's name also occurs among the community
// layouts; static keeps the two apart as long as the files are compiled separately.
static constexpr ControlPlace kInvitation[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8941 },
    Line(u"statictext_sendname_t", 0, true, 8954),
    Line(u"statictext_sendname_e", 0, false),
    Line(u"statictext_combattitle_t", 1, true, 8948),
    Line(u"statictext_combattitle_e", 1, false),
    Line(u"statictext_type_t", 2, true, 8949),
    Line(u"statictext_type_e", 2, false),
    Line(u"statictext_bettingmoney_t", 3, true, 8953),
    Line(u"statictext_bettingmoney_e", 3, false),
    { .name = u"statictext_explain", .place = { 14, 128, 306, 148 }, .color = kGold },
    { .name = u"button_combataccept", .place = { 40, 156, 150, 180 }, .text = 9851 },
    { .name = u"button_combatcancel", .place = { 170, 156, 280, 180 }, .text = 9852 },
};
DRAWN_LAYOUT(CFCombatInvitationDlg, { { 320, 194 } }, kInvitation);

static constexpr ControlPlace kSecret[] = {
    { .name = u"statictext_title", .place = { 12, 4, 200, 24 }, .color = kGold, .text = 8952 },
    { .name = u"editbox_secret", .place = { 20, 40, 120, 64 } },
    { .name = u"button_ok", .place = { 130, 40, 200, 64 }, .text = 22 },
};
DRAWN_LAYOUT(CFCombatSecretDlg, { { 220, 80 } }, kSecret);

static constexpr ControlPlace kReservation[] = {
    { .name = u"editbox_context", .place = { 14, 10, 306, 50 }, .art = &kNoArt },
    { .name = u"button_cancel", .place = { 90, 54, 230, 78 }, .text = 79231 },
};
DRAWN_LAYOUT(CFReservationObserveDlg, { { 320, 84 }, { 352, 34 }, &kFieldArt }, kReservation);

// Four buttons of 66 with 4 between them run from 12 to 288, exactly the width of the list above.
// A fifth would need all of them narrowed.
static constexpr ControlPlace kKillers[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 1834 },
    { .name = u"listbox_killer", .place = { 12, 36, 288, 236 } },
    { .name = u"button_killerdel", .place = { 12, 244, 78, 268 }, .fontSize = 13, .text = 8955 },
    { .name = u"button_positionsearch", .place = { 82, 244, 148, 268 }, .fontSize = 13, .text = 8956 },
    { .name = u"button_automove", .place = { 152, 244, 218, 268 }, .fontSize = 13, .text = 8957 },
    { .name = u"button_refresh", .place = { 222, 244, 288, 268 }, .fontSize = 13, .text = 9817 },
};
DRAWN_LAYOUT(CFKillerListDlg, { { 300, 282 } }, kKillers);

// The selection has the same rectangle as the menu button, whose kNoArt leaves the highlight to
// kSelectArt. Changing one place means changing the other.
static constexpr ControlPlace kRevive[] = {
    { .name = u"button_menu", .place = { 8, 8, 136, 28 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_selmenu", .place = { 8, 8, 136, 28 }, .art = &kSelectArt },
};
DRAWN_LAYOUT(CFReviveRightClickDlg, PopUp({ 144, 64 }), kRevive);
