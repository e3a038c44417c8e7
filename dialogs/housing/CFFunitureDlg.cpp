/*
 * Greets the player at the furniture merchant and lets him into the show house. While the window
 * is shown, the screen is in talk mode with the merchant: Show switches that on and Hide switches
 * it off. Entering the shop and closing the window both end in Close, which goes through Hide.
 */
#include "dialogs/housing/CFFunitureDlg.h"

#include "game/char/GameMaster.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingShopManager.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFunitureDlg::Layout() const
{
    using D = CFFunitureDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12796, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12797, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIImageStatic>(12798, u"imagestatic_main1", kNoMouse),
        Unnamed<CDUIImageStatic>(12798, u"imagestatic_main2", kNoMouse),
        Unnamed<CDUIStatic>(12794, u"statictext_title", InterfaceText(4670), kNoMouse),
        Unnamed<CDUIStatic>(12795, u"statictext_explain", InterfaceText(4673), kNoMouse),
        Unnamed<CDUIButton>(12799, u"button_Entrance", InterfaceText(4497), Click<&D::EnterShop>),
        Unnamed<CDUIButton>(12800, u"button_close", Click<&D::Close>),
        On<&D::Close>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Funiture/FFunitureDlg.ddf",
        .dialog = u"dialog_funitureDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFunitureDlg, CFFunitureDlg::kId);

void CFFunitureDlg::OnCreate()
{
    constexpr int32_t kRight = 30, kBelow = 60;
    // Sets the window near the lower right corner. On a screen 1000 wide, a window of 300 starts
    // at 670, which leaves 30 free.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - kRight, pclClient->GetScreenHeight() - GetHeight() - kBelow);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
}

void CFFunitureDlg::Show()
{
    // Tested before the base class shows the window, so a second Show doesn't start the talk mode
    // again.
    if (!IsVisible())
        pclClient->GetScreenEffect().SetNpcTalkMode(true, KindIndexHash::FindIndex(u"KIND_FURNITURE"));
    CDialogInterface::Show();
}

void CFFunitureDlg::Hide()
{
    // Also tested before the base call. Hiding a window that is already hidden leaves the talk
    // mode alone.
    if (IsMeantVisible())
        pclClient->GetScreenEffect().SetNpcTalkMode(false, 0);
    CDialogInterface::Hide();
}

void CFFunitureDlg::EnterShop()
{
    // Game masters arrange the show house.
    pclClient->GetHousingSlots().EnterShop(
        IsGameMaster(FindOwnChar()) ? cltHousingShopManager::kDecorator : cltHousingShopManager::kCustomer);
    Close();
}

void CFFunitureDlg::Close()
{
    // Hide comes first so that the talk mode ends while the window still counts as visible.
    Hide();
    CloseDialog();
}
