/*
 * Shows the outcome of a timed gift: a title, the item, a sentence about it and the winners'
 * names. SetList does all the filling and opens the window at its end, so its caller needs no
 * Show. TalkTo later takes the name from the selected row's own text, since the record is not
 * kept.
 */
#include "dialogs/event/CFTimeGiftListDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& CFTimeGiftListDlg::Layout() const
{
    using D = CFTimeGiftListDlg;
    static constexpr ListColumn columns[] = { { 236, kLineCentre, InterfaceText(2845) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(7978, u"statictext_title"),
        Bind<&D::names>(
            7979, u"listbox_userlist", Columns(columns), HeaderColour{ 0xFFFFFFFF }, DoubleClick<&D::TalkTo>),
        Bind<&D::text>(7980, u"colorstatic_item"),
        Bind<&D::item>(7981, u"listview_item"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/UserEvent/DLG_timegift.ddf",
        .dialog = u"dialog_timegift",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFTimeGiftListDlg, CFTimeGiftListDlg::kId);

void CFTimeGiftListDlg::SetList(const TimeGiftWinners& winners)
{
    // The entry with event -1 matches whatever the others did not, so the search below always
    // finds one. It must stay last: event 2 takes texts 5107 and 5108, while event 7 falls through
    // to 2828 and 2829.
    constexpr struct
    {
        int32_t event, title, text;
    } kinds[] = { { 1, 4828, 4829 }, { 2, 5107, 5108 }, { -1, 2828, 2829 } };
    const auto& kind =
        *std::ranges::find_if(kinds, [&](const auto& each) { return each.event == winners.event || each.event < 0; });
    const cltItemInfo* const info = FindItemInfo({ int16_t(winners.item) });
    // The record's grade counts from kPlainGrade, so a grade of 0 is shown as kPlainGrade itself.
    SetItemKindInfoToListView(item, { int16_t(winners.item) }, winners.grade + cltItem::kPlainGrade, winners.count);
    title->SetText(InterfaceText(kind.title).Get());
    // For an item that is not found the sentence stays empty, as there is no name to put in.
    text->SetText(info ? InterfaceText(kind.text).WithValues(info->GetName()) : std::u16string());
    names->RemoveAllItems();
    // Keeps the loop inside the names array whatever count the record claims; a negative count
    // gives an empty list.
    const int32_t count = std::clamp(winners.winners, 0, int32_t(std::size(winners.names)));
    for (int32_t i = 0; i < count; i++)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, winners.names[i]);
        names->AddItem(row);
    }
    Show();
}

void CFTimeGiftListDlg::TalkTo()
{
    const CDUIListBoxItem* const row = names->GetSelectedItem();
    // Nothing is asked for without a selected row, or where the server has the
    // kServerSeveralServers attribute.
    if (row && !pclClient->HasServerAttribute(kServerSeveralServers))
        pclClient->RequestSecretChatByName(row->columns[0].text.c_str());
}
