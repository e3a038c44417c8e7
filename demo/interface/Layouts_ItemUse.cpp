// What fighters use in a battle, and the window of the web shop.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFBattleUseItemNew.h"
#include "dialogs/trade/CFWebInGameShopDlg.h"

using namespace demo;

// Gives the small window of an item used in battle, and the web shop window, their look from
// constant tables of control places. DRAWN_LAYOUT joins a table to a dialog class, together with
// the window's size and background art. One table serves both CFBattleUseItemNew and its subclass
// ItemOnField.
static constexpr ControlPlace kItemAtWork[] = {
    { .name = u"staticimg_icon", .place = { 4, 4, 44, 44 }, .art = &kPlaceArt },
    { .name = u"img_bluebar%d",
        .place = { 4, 46, 23, 50 },
        .step = { 21, 0 },
        .art = &kBarsArt,
        .part = { 0, 4, 84, 8 } },
    { .name = u"img_redbar%d",
        .place = { 4, 52, 23, 56 },
        .step = { 21, 0 },
        .art = &kBarsArt,
        .part = { 0, 0, 84, 4 } },
};
DRAWN_LAYOUT(CFBattleUseItemNew, { { 48, 60 }, {}, &kShadeArt }, kItemAtWork);

namespace
{
    struct ItemOnField : CFBattleUseItemNew
    {
        const DialogLayout& Layout() const override { return LayoutOf(true); }
    };
}
// Size and shade are written out again here, so a change to them must be made for the base class
// as well.
DRAWN_LAYOUT(ItemOnField, { { 48, 60 }, {}, &kShadeArt }, kItemAtWork);

static constexpr ControlPlace kWebShop[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32008 },
    { .name = u"imagestatic_bg1", .place = { 12, 36, 348, 92 }, .art = &kPanelArt },
    { .name = u"statictext_title", .place = { 16, 40, 344, 88 }, .text = 33026 },
    { .name = u"button_Change", .place = { 40, 102, 170, 126 }, .text = 33036 },
    { .name = u"button_Close", .place = { 190, 102, 320, 126 }, .text = 8906 },
};
// The buttons fill the width evenly: 40 + 130 + 20 + 130 + 40 = 360.
DRAWN_LAYOUT(CFWebInGameShopDlg, { { 360, 140 } }, kWebShop);
