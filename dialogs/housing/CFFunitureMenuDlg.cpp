/*
 * Offers the furniture menu, whose buttons open and close other windows. OnCreate sets it beside
 * its button in the shortcut menu and shows two services. Toggle then looks up a service's window
 * and place in a table, and Action closes the menu when a battle begins.
 */
#include "dialogs/housing/CFFunitureMenuDlg.h"

#include "core/WindowIds.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFunitureMenuDlg::Layout() const
{
    using D = CFFunitureMenuDlg;
    // All service buttons start hidden, and OnCreate shows those in use. Left and right clicks
    // both lead to Toggle.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12784, u"statictext_colosseumname", InterfaceText(4670)),
        Bind<&D::services>(12785, u"button_str%d", From(0), kHidden, Click<&D::Toggle>,
            When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::Toggle>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Colosseum/ColStrMenu/DLG_ColStrMenu.ddf",
        .dialog = u"dialog_ColStrMenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500 };
    return layout;
}
REGISTER_DIALOG(CFFunitureMenuDlg, CFFunitureMenuDlg::kId);

void CFFunitureMenuDlg::OnCreate()
{
    constexpr int32_t kRow = 53, kWidth = 296;
    int32_t x, y;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // x and y are used only if GetButtonPos succeeds, as they have no value before that.
    if (menu && menu->GetButtonPos(kFurnitureButton, x, y))
        SetPosition(x - GetWidth(), y);
    for (int32_t i = 0; i < 2; i++)
    {
        // Row 0 of the texture is skipped: button 0 shows 53 to 106 and button 1 shows 106 to 159.
        services[size_t(i)]->SetTextureRect({ 0, kRow * (i + 1), kWidth, kRow * (i + 2) });
        services[size_t(i)]->SetVisible(true);
    }
}

void CFFunitureMenuDlg::Action()
{
    if (const cltCharClient* const self = FindOwnChar(); self && self->IsInBattle())
        CloseDialog();
}

void CFFunitureMenuDlg::Toggle(int32_t service)
{
    static constexpr struct
    {
        WindowId dialog;
        Point place;
    } windows[] = { { kBankWindow, { 325, 60 } }, { CFMarketDlg::kId, { 345, 80 } },
        { kWareHouseWindow, { 365, 100 } } };
    // The cast turns a negative service into a huge number, so one test covers both ends.
    if (size_t(service) >= std::size(windows))
        return;
    const auto [dialog, place] = windows[service];
    // If the window was open, this closes it and the click is done.
    if (pclClient->CloseDialog(dialog))
        return;
    // Tested only on opening, so an open market can still be closed by a hero who is not admitted.
    if (dialog == CFMarketDlg::kId && !CFMarketDlg::AdmitsHero())
        return;
    if (CDialogInterface* const window = pclClient->GetOrOpenDialog(dialog))
    {
        window->SetPosition(place.x, place.y);
        window->Show();
    }
}
