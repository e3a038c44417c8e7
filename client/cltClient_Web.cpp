// Pages of the publisher, in the player's browser or in the shop's own window.
#include "dialogs/trade/CFItemShopDlg.h"
#include "dialogs/trade/CFWebInGameShopDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltUrlManager.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/Window.h"
#include "ui/CDialogInterface.h"
#include "ui/MsgBoxInfo.h"

// Three portals have pages of their own.
static int32_t LinkOfPortal(const int32_t (&links)[4])
{
    const uint8_t portal = pclClient->GetLoginMgr().GetProviderCode();
    // Codes 0 to 3 pick their own entry and higher ones fall back to entry 0. With { 1, 24, 29, 31
    // }, code 2 gives 29 and code 7 gives 1.
    return links[portal <= 3 ? portal : 0];
}

void cltClient::OpenWebPageById(int32_t page) { GetUrlManager().OpenUrl(page); }

void cltClient::OpenItemMallPage()
{
    if (IsSwitchedOff(LIMIT_CASHSHOP))
        return;
    const int32_t page = LinkOfPortal({ 3, 23, 28, 30 });
    // Without a link for this portal the client's own shop dialog opens instead.
    if (GetUrlManager().HasLink(page))
        OpenWebPageById(page);
    else
        ShowDialog(CFItemShopDlg::kId);
}

void cltClient::OpenMainPage() { OpenWebPageById(LinkOfPortal({ 1, 24, 29, 31 })); }

bool cltClient::CanOpenWebShop()
{
    const cltCharClient* const self = FindOwnChar();
    // With no character of his own there is no battle to hold him back.
    return !self || !self->IsInBattle();
}

void cltClient::OpenWebShop(const char16_t* address)
{
    // The battle test comes before the window is fetched, so that a refusal does not open it. An
    // address is navigated to, while null or an empty one just calls Show.
    if (!CanOpenWebShop())
        ShowBox(texts::Notice, NotifyText(1941));
    else if (auto* const shop = GetOrOpenDialog<CFWebInGameShopDlg>())
        address&&* address ? shop->NavigateAndShow(address) : shop->Show();
    else
        GetUrlManager().ShellOpen(address, 1, true); // it may name the player
}
