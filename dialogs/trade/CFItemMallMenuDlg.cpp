// Beside the menu's button for the item mall: the shop, what waits there, and the cash exchange where there is one.
#include "core/WindowIds.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/trade/CFCashExchangeDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"

namespace
{
    // A pop-up of two or three buttons. Its three click handlers first open their target and then
    // end with Close, so the pop-up does not stay beside what it opened.
    class CFItemMallMenuDlg : public CDialogInterface
    {
    public:
        static constexpr WindowId kId = kItemMallMenuWindow;

        const DialogLayout& Layout() const override;
        void Show() override;

    private:
        void OpenShop();
        void OpenParcels();
        void OpenExchange();
        void Close(); // and the menu's button is free again

        CDUIButton *exchange, *shop;
    };
}

const DialogLayout& CFItemMallMenuDlg::Layout() const
{
    using D = CFItemMallMenuDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::shop>(12327, u"button_gotoitemmall", Click<&D::OpenShop>),
        Unnamed<CDUIButton>(12328, u"button_receiveitem", Click<&D::OpenParcels>),
        Bind<&D::exchange>(12329, u"button_cashexchange", Click<&D::OpenExchange>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemMallMenu/DLG_ItemMallMenu.ddf",
        .dialog = u"dialog_itemmallmenu",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemMallMenuDlg, CFItemMallMenuDlg::kId);

void CFItemMallMenuDlg::Show()
{
    constexpr int32_t row = 22, aside = 51, below = 15;
    const bool hasExchange = pclClient->IsExchangeOffered();
    exchange->SetVisible(hasExchange);
    // A switched-off cash shop only disables its button and keeps the row, unlike the exchange,
    // which disappears.
    shop->SetEnabled(!IsSwitchedOff(LIMIT_CASHSHOP));
    // The height follows the visible rows: 3 * 22 = 66 with the exchange and 2 * 22 = 44 without
    // it, so no blank row is left at the bottom.
    SetLocationAndSize(GetX(), GetY(), GetWidth(), hasExchange ? 3 * row : 2 * row);
    PlaceBesideMenuButton(*this, kMallButton, { aside, below });
    SetVisible(true);
}

void CFItemMallMenuDlg::Close()
{
    // The menu may not exist, hence the check; this window is hidden either way.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kMallButton, false);
    SetVisible(false);
}

void CFItemMallMenuDlg::OpenShop()
{
    pclClient->OpenItemMallPage();
    Close();
}

void CFItemMallMenuDlg::OpenParcels()
{
    constexpr int16_t opened = 35;
    // The dialog must exist before its list is asked for. Its OnCreate sends no request, so
    // without the Send below it would open with no page to show.
    pclClient->GetOrOpenDialog<CFItemMallReceiveItemDlg>();
    pclClient->QueueEffectSound(opened);
    Send(GAMEMSG_REQUEST_ITEMMALLITEMLIST, MallPageRequest());
    Close();
}

void CFItemMallMenuDlg::OpenExchange()
{
    ShowDialog<CFCashExchangeDlg>();
    Close();
}
