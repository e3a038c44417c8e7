/*
 * Leads the player through two steps in one window: a message about a proposed server, then a list
 * to pick from. Open stores the proposal and shows the first step. GoOn, behind the single button,
 * moves to the list on the first press and sends the choice on the next. ShowStep switches the
 * shared controls by the choosing flag.
 */
#include "dialogs/login/CFChangeServerListDlg.h"

#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/records/PersonNews.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFChangeServerListDlg::Layout() const
{
    using D = CFChangeServerListDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12442, u"statictext_title"),
        Bind<&D::listLabel>(12443, u"statictext_textserver"),
        Bind<&D::info>(12444, u"colorstatic_info"),
        Unnamed<CDUIButton>(12445, u"button_changeserver", Click<&D::GoOn>),
        Bind<&D::servers>(12446, u"combobox_serverlist"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ChangeServerListDlg/DLG_ChangeServerList.ddf",
        .dialog = u"dialog_changeserverlist",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFChangeServerListDlg, CFChangeServerListDlg::kId);

void CFChangeServerListDlg::Open(int32_t newProposed, int32_t newOffered, const char16_t* name)
{
    proposed = newProposed;
    offered = newOffered;
    offeredName = name;
    // Show returns at once while the dialog is visible, so it is hidden first; otherwise a second
    // Open would leave the old proposal on the screen.
    SetVisible(false);
    Show();
}

void CFChangeServerListDlg::Show()
{
    if (IsVisible())
        return;
    choosing = false;
    ShowStep();
    SetVisible(true);
}

void CFChangeServerListDlg::ShowStep()
{
    listLabel->SetVisible(choosing);
    servers->SetVisible(choosing);
    // In the first step a proposed of 0 or less gives text 4626, a value equal to offered names
    // the server, and any other value clears the text.
    if (choosing)
    {
        info->SetText(InterfaceText(4627).Get());
        servers->RemoveAllItems();
        // An offered of 0 or less adds nothing, so the list stays empty.
        if (offered > 0)
            servers->AddTextItem(offeredName, offered);
    }
    else if (proposed <= 0)
        info->SetText(InterfaceText(4626).Get());
    else
        info->SetText(proposed == offered ? InterfaceText(4628).With(u"server", offeredName) : std::u16string());
}

void CFChangeServerListDlg::GoOn()
{
    if (!choosing)
    {
        choosing = true;
        return ShowStep();
    }
    // Without a selection the press does nothing and the dialog stays open.
    const CDUIComboBoxItem* const chosen = servers->GetSelectedItem();
    if (!chosen)
        return;
    ServerChoice request{ .server = int32_t(chosen->data) };
    request.account = pclClient->GetLoginMgr().GetAccount() + u"@plx";
    Send(request);
    CloseDialog();
}
