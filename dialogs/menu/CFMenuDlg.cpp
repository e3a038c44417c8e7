/*
 * Builds one menu of the status bar out of the common list of entries and runs the entry that is
 * clicked. The value given at creation tells which menu it is; OnCreate collects its entries once,
 * and an entry's index there is also that of its button and key text. Action renews which entries
 * can be used, DrawHookBefore lays the highlight under the mouse, and a choice or a press
 * elsewhere closes the dialog.
 */
#include "dialogs/menu/CFMenuDlg.h"

#include "dialogs/menu/CFStatusBarDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFMenuDlg::Layout() const
{
    using D = CFMenuDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(1607, u"imagestatic_buttonbg", kNoMouse),
        Bind<&D::highlight>(1608, u"imagestatic_selectbutton", kHidden | kNoMouse),
        Bind<&D::buttons>(1565, u"button_menu%d", From(0), kLineLeft, kHidden, Click<&D::ChooseEntry>),
        Bind<&D::keys>(1586, u"statictext_fasekey_%d", From(0), kLineRight, kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Menu/DLG_Menu.ddf",
        .dialog = u"dialog_Menu",
        .controls = controls,
        .actionMs = 100,
        .away = Away::InLeagueMatches };
    return layout;
}
REGISTER_DIALOG(CFMenuDlg, CFMenuDlg::kId);

void CFMenuDlg::OnCreate()
{
    constexpr Color heading = 0xFFE4B200, plain = 0xFFE3E3E3;
    // Entries beyond kEntries are left out, because the arrays of buttons and key texts end there.
    for (const MenuEntry& entry : GetMenuEntries())
        if (entry.menu == GetMenu() && entry.IsOffered() && entries.size() < size_t(kEntries))
            entries.push_back(&entry);
    for (size_t i = 0; i < entries.size(); i++)
    {
        const MenuEntry& entry = *entries[i];
        buttons[i]->SetText(entry.label.Get());
        // A negative code marks a heading: it has its own colour, and its button takes no
        // messages.
        buttons[i]->SetTextColor(entry.code < 0 ? heading : plain);
        buttons[i]->SetOptionFlag(OBJ_OPTION_MSG_OFF, entry.code < 0);
        buttons[i]->SetVisible(true);
        keys[i]->SetText(entry.key.Get());
        keys[i]->SetVisible(!entry.key.IsNone());
    }
    // Place needs the final number of entries for the height. Action follows at once so that the
    // menu does not first appear with unusable entries enabled.
    Place();
    Action();
}

void CFMenuDlg::Place()
{
    constexpr int32_t border = 4;
    // Five entries with buttons 20 high give 5 * 20 + 2 * 4 = 108.
    const int32_t height = buttons[0]->GetHeight() * int32_t(entries.size()) + 2 * border;
    back->SetLocationAndSize(0, 0, GetWidth(), height);
    const auto* const bar = pclClient->GetDialog<CFStatusBarDlg>();
    const Point corner =
        bar ? Point{ bar->GetX() + bar->GetMenuX(GetMenu()), bar->GetY() + bar->GetMenuY(GetMenu()) } : Point();
    SetLocationAndSize(corner.x, corner.y, GetWidth(), height);
}

void CFMenuDlg::Action()
{
    for (size_t i = 0; i < entries.size(); i++)
    {
        // Headings count as usable, so they are not greyed out.
        const bool usable = entries[i]->code < 0 || entries[i]->IsUsable();
        buttons[i]->SetEnabled(usable);
        keys[i]->SetTextColor(usable ? 0xFFE3E3E3 : 0xFF6A6E78);
    }
}

void CFMenuDlg::DrawHookBefore(int32_t, int32_t)
{
    highlight->SetVisible(false);
    // Action leaves headings enabled, so the code has to be tested here as well to keep the
    // highlight off them.
    for (size_t i = 0; i < entries.size(); i++)
        if (buttons[i]->IsMouseOver() && buttons[i]->GetEnabled() && entries[i]->code >= 0)
        {
            highlight->SetLocation(buttons[i]->GetX() - 4, buttons[i]->GetY());
            highlight->SetVisible(true);
        }
}

void CFMenuDlg::ChooseEntry(int32_t index)
{
    const int32_t code = entries[size_t(index)]->code;
    CloseDialog();
    if (code >= 0)
        RunMenuEntry(GetMenu(), code);
}

// A click beside it ends it; the bar's buttons see to theirs.
bool CFMenuDlg::MsgProc(const UiMessage& message, WindowId id)
{
    const auto* const bar = pclClient->GetDialog<CFStatusBarDlg>();
    const auto isOn = [&](const CDialogInterface& dialog)
    {
        const Rect rect = dialog.GetRect();
        // Right and bottom edges lie outside: a rectangle from 10 to 20 contains 10 but not 20.
        return message.point.x >= rect.left && message.point.x < rect.right && message.point.y >= rect.top &&
               message.point.y < rect.bottom;
    };
    if (ui::IsLeftPress(message) && !isOn(*this) && !(bar && isOn(*bar)))
    {
        // After closing, the message is not passed to the base class.
        CloseDialog();
        return false;
    }
    return CDialogInterface::MsgProc(message, id);
}
