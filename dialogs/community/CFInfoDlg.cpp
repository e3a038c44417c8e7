/*
 * Offers the player's saved chat lines in a small list beside the box he is typing in, and inserts
 * the one he clicks. FollowTyping drives it: it finds the focused box, shows or hides the dialog
 * when that changes, and places it near the caret. Show rebuilds the rows from the shared
 * CChattingMacroTexts and sizes the window to them, so it has to run before PlaceBesideCaret,
 * which needs the final height.
 */
#include "dialogs/community/CFInfoDlg.h"

#include "dialogs/community/CChattingMacroTexts.h"
#include "dialogs/community/CFChattingMacroDlg.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/quest/QuestTexts.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

const DialogLayout& CFInfoDlg::Layout() const
{
    using D = CFInfoDlg;
    static constexpr ListColumn columns[] = { { 70 }, { 150 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(272, u"listbox_texts", Columns(columns), Change<&D::Insert>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmoInfoDlg/DLG_ChattingMacroInfo.ddf",
        .dialog = u"dialog_chattingmacro_info",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFInfoDlg, CFInfoDlg::kId);

void CFInfoDlg::OnCreate()
{
    // The box keeps the focus, so that a click writes into it.
    SetOptionFlag(DLG_OPTION_HAVENOTFOCUS | DLG_OPTION_TOPDRAW, true);
    list->SetOptionFlag(OBJ_OPTION_FOCUS_OFF, true);
    list->ShowHeader(false);
}

// Null means that the lines are not wanted: no edit box has the focus, its mode excludes them, the
// option is off, or all slots are empty.
static const CDUIEditBox* FindBoxForLines()
{
    const auto* const box = dynamic_cast<const CDUIEditBox*>(CDUIDialog::GetFocusControl());
    constexpr uint32_t others = CDUIEditBox::kReadOnly | CDUIEditBox::kDigits | CDUIEditBox::kPassword;
    if (!box || (box->GetMode() & others) || !GetClientConfig().showChattingMacro)
        return nullptr;
    if (dynamic_cast<const CFChattingMacroDlg*>(box->GetDialog())) // there they are written
        return nullptr;
    for (size_t slot = 0; slot < CChattingMacroTexts::kUsed; slot++)
        if (!CChattingMacroTexts::Get().GetText(slot).empty())
            return box;
    return nullptr;
}

void CFInfoDlg::FollowTyping()
{
    const CDUIEditBox* const box = FindBoxForLines();
    // The dialog is opened only when a box wants it; without one, it is merely looked up, to be
    // hidden if it is there.
    auto* const dialog = box ? pclClient->GetOrOpenDialog<CFInfoDlg>() : pclClient->GetDialog<CFInfoDlg>();
    // Rows and position are renewed only on a change of box or visibility. Checking visibility too
    // brings the dialog back if something else hid it while the same box kept the focus.
    if (!dialog || (box == dialog->shownFor && dialog->IsVisible() == (box != nullptr)))
        return;
    dialog->shownFor = box;
    if (!box)
        return dialog->Hide();
    dialog->Show();
    dialog->PlaceBesideCaret(*box);
}

void CFInfoDlg::Show()
{
    constexpr int32_t border = 5;
    list->RemoveAllItems();
    for (size_t slot = 0; slot < CChattingMacroTexts::kUsed; slot++)
    {
        const std::u16string& text = CChattingMacroTexts::Get().GetText(slot);
        if (text.empty())
            continue;
        CDUIListBoxItem row;
        // Empty slots are skipped, so row and slot can differ: with slots 0 and 2 filled, row 1
        // reads Shift + F3 and carries the value 2 for Insert.
        row.SetColumnTextAndValue(0, Format(u"Shift + F%d", int32_t(slot) + 1), int32_t(slot));
        row.SetColumnText(1, FitTextToWidth(*list, list->GetColumnWidth(1), text, u""));
        list->AddItem(row);
    }
    // Three rows of 16 pixels give a list 48 high and a window of 58, with the border above and
    // below.
    const int32_t rows = list->GetItemHeight() * list->GetCount();
    list->SetLocationAndSize(list->GetX(), border, list->GetWidth(), rows);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), rows + 2 * border);
    CDialogInterface::Show();
}

// Below the box, or above it where the screen ends.
void CFInfoDlg::PlaceBesideCaret(const CDUIEditBox& box)
{
    constexpr int32_t right = 4, gap = 14;
    const CDUIDialog& window = *box.GetDialog();
    const int32_t top = window.GetY() + box.GetY();
    const int32_t left = window.GetX() + box.GetX() + box.GetCaretX() + right;
    const int32_t below = top + box.GetHeight() + gap;
    // On a screen 768 high, a box at 700 that is 20 high puts the dialog at 734; if it is 100 high
    // it would end at 834, so it goes to 700 - 14 - 100 = 586 instead.
    const bool fits = below + GetHeight() <= pclClient->GetScreenHeight();
    SetPosition(left, fits ? below : top - gap - GetHeight());
    KeepOnScreen();
}

void CFInfoDlg::Insert()
{
    if (const int32_t row = list->GetSelectedIndex(); row >= 0)
        CChattingMacroTexts::Get().Insert(size_t(list->GetItemUserValue(row, 0)));
    // No row stays selected, so the same line can be picked again.
    list->ClearSelection();
}
