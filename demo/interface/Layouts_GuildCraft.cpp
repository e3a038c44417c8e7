// The guild's workshop.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/town/CFCSGuildCraft.h"
#include "dialogs/town/CFCSGuildCraft_Reservation.h"
#include "dialogs/town/CFCSGuildCraft_Work.h"

using namespace demo;

// Gives four guild craft dialogs their sizes and the places of their controls, as constant tables
// that DRAWN_LAYOUT ties to the dialog classes. An entry goes by the control's name, and its
// rectangle is left, top, right and bottom inside the window. The page for work and the one for
// reservations share kPage, so a change of its size touches both; it has to stay small enough for
// the 400 by 536 frame that carries the tabs.
static constexpr WindowPlace kPage{ { 392, 480 }, {}, &kPanelArt };

// One entry stands for the whole row of tabs: each next one lies 122 further right and takes the
// next text number. The first is at 8 to 128 with text 12841, the second at 130 to 250 with 12842.
// The same two texts head the work page and the reserved items.
static constexpr ControlPlace kFrame[] = {
    { .name = u"statictext_title", .place = { 10, 4, 300, 24 }, .color = kGold, .text = 12840 },
    { .name = u"button_%s",
        .place = { 8, 30, 128, 48 },
        .step = { 122, 0 },
        .art = &kTabArt,
        .fontSize = 12,
        .text = 12841,
        .textStep = 1 },
};
DRAWN_LAYOUT(CFCSGuildCraft, { { 400, 536 } }, kFrame);

static constexpr ControlPlace kWork[] = {
    { .name = u"statictext_regist", .place = { 12, 8, 380, 26 }, .color = kGold, .text = 12841 },
    { .name = u"colorstatic_info1", .place = { 12, 30, 380, 116 }, .fontSize = 13 },
    { .name = u"colorstatic_info2", .place = { 12, 120, 380, 170 }, .fontSize = 13 },
    { .name = u"statictext_contribution", .place = { 12, 178, 380, 196 }, .color = kGold, .text = 12843 },
    { .name = u"listbox_contribution", .place = { 8, 200, 384, 440 }, .fontSize = 13 },
    { .name = u"button_cancel", .place = { 264, 448, 384, 472 }, .text = 12844 },
};
DRAWN_LAYOUT(CFCSGuildCraft_Work, kPage, kWork);

// Slots and shades have the same place and the same step of 50, so a shade covers the slot of its
// number; move both together. Seven fit: the seventh ends at 12 + 6 * 50 + 44 = 356, while an
// eighth would end at 406, beyond the page's 392.
static constexpr ControlPlace kReservations[] = {
    { .name = u"statictext_setting", .place = { 12, 6, 380, 24 }, .color = kGold, .text = 12845 },
    { .name = u"combobox_category", .place = { 8, 28, 128, 50 }, .fontSize = 13 },
    { .name = u"combobox_item", .place = { 132, 28, 384, 50 }, .fontSize = 13 },
    { .name = u"editbox_search", .place = { 8, 56, 180, 78 } },
    { .name = u"button_search", .place = { 184, 55, 260, 79 }, .fontSize = 13, .text = 9281 },
    { .name = u"statictext_numtext", .place = { 276, 57, 324, 77 }, .color = kGrey, .fontSize = 12, .text = 9321 },
    { .name = u"editbox_itemnum", .place = { 326, 56, 384, 78 } },
    { .name = u"colorstatic_iteminfo1", .place = { 12, 84, 380, 132 }, .fontSize = 12 },
    { .name = u"colorstatic_iteminfo2", .place = { 12, 134, 380, 152 }, .fontSize = 12 },
    { .name = u"listbox_material", .place = { 8, 156, 384, 262 }, .fontSize = 13 },
    { .name = u"button_reservation", .place = { 264, 266, 384, 290 }, .text = 12846 },
    { .name = u"statictext_reservation", .place = { 12, 296, 380, 314 }, .color = kGold, .text = 12842 },
    { .name = u"listview_item%d",
        .place = { 12, 318, 56, 362 },
        .step = { 50, 0 },
        .art = &kPlaceArt,
        .cell = { 44, 44 } },
    { .name = u"imagestatic_disable%d", .place = { 12, 318, 56, 362 }, .step = { 50, 0 }, .art = &kShadeArt },
    { .name = u"colorstatic_reserveinfo1", .place = { 12, 368, 380, 418 }, .fontSize = 12 },
    { .name = u"colorstatic_reserveinfo2", .place = { 12, 420, 380, 440 }, .fontSize = 12 },
    { .name = u"button_start", .place = { 140, 448, 260, 472 }, .text = 12847 },
    { .name = u"button_cancel", .place = { 264, 448, 384, 472 }, .text = 12848 },
};
DRAWN_LAYOUT(CFCSGuildCraft_Reservation, kPage, kReservations);

// Above the chat.
static constexpr ControlPlace kNews[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 400, 96 }, .art = &kPanelArt },
    { .name = u"imagestatic_smallbg", .place = { 0, 74, 400, 96 }, .art = &kNoArt },
    { .name = u"statictext_title", .place = { 8, 3, 392, 19 }, .color = kGold, .fontSize = 12, .text = 14302 },
    { .name = u"imeedit_chat", .place = { 4, 20, 396, 74 }, .fontSize = 12 },
    { .name = u"button_craftrate", .place = { 4, 76, 396, 94 }, .art = &kNoArt, .color = kGold, .fontSize = 12 },
};
// The window has no art because imagestatic_bg draws the panel over the same 400 by 96. Resize
// both together.
DRAWN_LAYOUT(CFGuildCraftChat, { { 400, 96 }, {}, &kNoArt }, kNews);
