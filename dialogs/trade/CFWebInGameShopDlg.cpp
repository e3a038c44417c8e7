/*
 * Opens the web shop for the player and keeps a small window in the game from which the page can
 * be opened again. Show builds the address from the login data and hands it to NavigateAndShow,
 * which stores it in page, opens it and makes the window visible. The button bound to again calls
 * OpenPage with that stored address, so page must be set first.
 */
#include "dialogs/trade/CFWebInGameShopDlg.h"

#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/WebPage.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFWebInGameShopDlg::Layout() const
{
    using D = CFWebInGameShopDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11113, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(11114, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIImageStatic>(11115, u"imagestatic_bg3", kNoMouse),
        Unnamed<CDUIImageStatic>(11116, u"imagestatic_bg4", kNoMouse),
        Unnamed<CDUIStatic>(11117, u"statictext_title", kLineCentre),
        Unnamed<CDUIButton>(11118, u"button_back", kHidden), // the browser has its own
        Unnamed<CDUIButton>(11119, u"button_Front", kHidden),
        Bind<&D::again>(11120, u"button_Change", Click<&D::OpenPage>),
        CloseButton(u"button_Close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/WebDlg/DLG_WebInGameShop.ddf",
        .dialog = u"dialog_webingameshop",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFWebInGameShopDlg, CFWebInGameShopDlg::kId);

void CFWebInGameShopDlg::OpenPage() { pclClient->GetUrlManager().ShellOpen(page.c_str(), 1, true); }

void CFWebInGameShopDlg::NavigateAndShow(const char16_t* address)
{
    page = address ? address : u"";
    OpenPage();
    // Show is overridden to build the shop's address and ends in this method, so calling it here
    // would never come to an end; SetVisible only shows the window.
    SetVisible(true);
}

// The key that tells the shop who comes is good for one page.
void CFWebInGameShopDlg::Show()
{
    constexpr int32_t kKoreanPortal = 129;
    const int32_t portal = pclClient->GetLoginMgr().GetProviderCode();
    const cltUrlManager& pages = pclClient->GetUrlManager();
    const std::u16string_view format = pages.GetShopOfPlayer();
    const std::u16string account = EncodeForUrl(pclClient->GetSessionRecord().account);
    const char16_t* const channel = pages.FindChannelCode(portal);
    const bool isKorean = pclClient->GetLoginMgr().IsProvider(kKoreanPortal);
    // The key goes into the address only if the format is a secure web address. It has to be used
    // in Format before the stored key is replaced below.
    const char16_t* const key = platform::IsSecureWebAddress(format) ? pclClient->GetWebAuthString() : u"";
    // The format of the Korean portal takes the key alone; the others take account, key and
    // channel code, in that order.
    const std::u16string address =
        isKorean ? Format(format, key) : Format(format, account, key, channel ? channel : u"");
    pclClient->SetWebAuthString(u"");
    again->SetVisible(!isKorean);
    NavigateAndShow(address.c_str());
}
