/*
 * Shows the gifts from the player's subscriptions one at a time from a queue. AddResult appends
 * and displays a gift only if nothing was waiting; the close button runs ShowNext, which drops the
 * shown gift and lets ShowFront fill the dialog again or close it when none is left.
 */
#include "dialogs/event/CFEverdayGiveResultDlg.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <cstring>

const DialogLayout& CFEverdayGiveResultDlg::Layout() const
{
    using D = CFEverdayGiveResultDlg;
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_close", Click<&D::ShowNext>),
        Bind<&D::item>(0, u"listview_result"),
        Bind<&D::title>(0, u"statictext_title"),
        Bind<&D::explanation>(0, u"colorstatic_explain"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EverydayGive/DLG_EverydayGiveResultDlg.ddf",
        .dialog = u"dialog_EverydayGiveResult",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(CFEverdayGiveResultDlg, CFEverdayGiveResultDlg::kId);

void CFEverdayGiveResultDlg::OnCreate()
{
    // Kept from the layout because ShowFront changes the explanation's height and position for
    // each gift.
    top = explanation->GetY();
    bottom = top + explanation->GetHeight();
    CentreOnScreen();
}

void CFEverdayGiveResultDlg::AddResult(const DailyGift& gift)
{
    gifts.push_back(gift);
    // With more than one in the queue a gift is already on show, and the new one waits for
    // ShowNext.
    if (gifts.size() == 1)
        ShowFront();
}

void CFEverdayGiveResultDlg::ShowNext()
{
    if (!gifts.empty())
        gifts.pop_front();
    ShowFront();
}

void CFEverdayGiveResultDlg::ShowFront()
{
    if (gifts.empty())
        return CloseDialog();
    cltItem given;
    // The record carries the item as raw bytes, so it must hold at least sizeof(cltItem) of them.
    std::memcpy(static_cast<void*>(&given), gifts.front().item.bytes, sizeof given);
    const cltItemInfo* const info = FindItemInfo({ gifts.front().subscription });
    const char16_t* const name = info ? info->GetName() : u"";
    const std::u16string text = InterfaceText(6966).With(
        u"itemname", name, u"$useday", gifts.front().days, u"itemname2", FullName(given), u"$itemnum", given.count);
    SetItemInfoToListView(item, &given);
    title->SetText(InterfaceText(6967).With(u"itemname", name));
    explanation->SetText(text);
    // The lines can be counted only after the text is set. Between 100 and 180, two lines of 16
    // give height 32 and y = (280 - 32) / 2 = 124.
    if (const int32_t height = explanation->GetLineCount() * explanation->GetLineHeight(); height > 0)
    {
        explanation->SetHeight(height);
        explanation->SetLocation(explanation->GetX(), (top + bottom - height) / 2);
        explanation->SetText(text);
    }
    Show();
}
