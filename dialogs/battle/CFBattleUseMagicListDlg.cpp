/*
 * Lists the magics used in a watched battle, six to a page, with icon, name and the colour of the
 * side that used them. AddUsedMagic puts each new one at the front, goes back to the first page
 * and shows the dialog. It depends on CFBattleObserverDlg, which knows the sides: without that
 * dialog the list closes itself. Fold switches between the full window and a narrow strip, and
 * like every change of page it ends in ShowPage, which alone decides which rows are seen.
 */
#include "dialogs/battle/CFBattleUseMagicListDlg.h"

#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/community/CFChatDlg.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DefaultElements.h"

const DialogLayout& CFBattleUseMagicListDlg::Layout() const
{
    using D = CFBattleUseMagicListDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6411, u"imagestatic_baseback", kNoMouse),
        Bind<&D::back>(6412, u"imagestatic_back", kNoMouse),
        Unnamed<CDUIStatic>(6409, u"statictext_title"),
        Unnamed<CDUIButton>(6410, u"button_mini", Click<&D::ToggleFolded>),
        Bind<&D::icons>(6413, u"imagestatic_magicicon%d", From{ 1 }),
        Bind<&D::names>(6420, u"statictext_usemagicname%d", From{ 1 }, kLineLeft),
        Bind<&D::pageBack>(6427, u"imagestatic_pageback", kNoMouse),
        PageButton<&D::pager, -1, &D::ShowPage>(6428, u"button_prev"),
        PageText<&D::pager>(6429, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &D::ShowPage>(6430, u"button_next"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FBattleUseMagicListDlg/DLG_FBattleUseMagicList.ddf",
        .dialog = u"dialog_fbattleusemagiclist",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleUseMagicListDlg, CFBattleUseMagicListDlg::kId);

void CFBattleUseMagicListDlg::AddUsedMagic(CharId character, int32_t magic)
{
    // Nobody is watching a battle when that dialog does not exist, so nothing is added.
    if (!pclClient->GetDialog<CFBattleObserverDlg>())
        return CloseDialog();
    magics.push_front({ character, magic });
    pager.SetCount(int32_t(magics.size()), kRows);
    // The newest magic is at index 0, so the first page has to be shown for it to be seen. A
    // folded list stays folded.
    pager.SetPage(0);
    ShowPage();
    SetVisible(true);
}

void CFBattleUseMagicListDlg::Fold(bool on)
{
    constexpr int32_t height = 321, foldedHeight = 27;
    folded = on;
    const auto* const chat = pclClient->GetDialog<CFChatDlg>();
    const int32_t newHeight = on ? foldedHeight : height;
    // The bottom edge rests on the top of the chat: with the chat at y 500 the list starts at 179
    // when open and at 473 when folded. Without a chat it stays where it is.
    SetLocationAndSize(chat ? chat->GetX() : GetX(), chat ? chat->GetY() - newHeight : GetY(), GetWidth(), newHeight);
    // Must follow the change of size, since the skin is stretched over the new width and height.
    SetSkin(DUI_SKIN_NINE, kTextureFree, on ? Rect{ 78, 0, 102, 24 } : Rect{ 0, 0, 78, 78 }, // its own picture
        { 0, 0, GetWidth(), GetHeight() });
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ back, pageBack, pager.label, pager.back, pager.on })
        control->SetVisible(!on);
    // The rows are not in the loop above because their visibility also depends on how many magics
    // the page holds.
    ShowPage();
}

void CFBattleUseMagicListDlg::ShowPage()
{
    constexpr Color colours[] = { 0xFFD8CC6A, 0xFF8C8FFF };
    const auto* const sides = pclClient->GetDialog<CFBattleObserverDlg>();
    for (int32_t row = 0; row < kRows; row++)
    {
        // With First() at 6, row 2 shows the magic at index 8. Rows past the end of the list are
        // hidden.
        const int32_t place = pager.First() + row;
        const bool isShown = !folded && place < int32_t(magics.size());
        names[size_t(row)]->SetVisible(isShown);
        // Hidden until an icon is really found; otherwise the row could keep the picture of the
        // magic it showed before.
        icons[size_t(row)]->SetVisible(false);
        if (!isShown)
            continue;
        const UsedMagic& used = magics[size_t(place)];
        const cltSkillManager& skills = pclLogic->GetSkillManager();
        const std::u16string name = skills.GetSkillName(skills.FindSkillIndexByMagic(used.magic));
        const cltOrderManager& orders = pclLogic->GetOrderManager();
        // The icon comes from the order that belongs to the magic. It appears only if that order
        // exists, is of the magic type, and its picture could be set.
        if (const OrderRow* const order = orders.GetOrder(orders.FindOrderIndex(used.magic));
            order && order->type == OrderRow::MagicOrder)
            icons[size_t(row)]->SetVisible(
                SetSkillIconWithText(icons[size_t(row)], order->iconSheet, order->iconIndex, name.c_str()));
        names[size_t(row)]->SetText(name);
        // The side found, 0 or 1, is the index of the colour.
        if (const int32_t side = sides ? sides->FindSide(used.character) : -1; side >= 0)
            names[size_t(row)]->SetTextColor(colours[side]);
    }
}
