/*
 * Fills the page of the player's own record once, on creation, from the league data the client
 * already holds. It sends no request and does not follow later changes.
 */
#include "dialogs/league/CFLOAMyInfoDlg.h"

#include "game/cltClient.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFLOAMyInfoDlg::Layout() const
{
    using D = CFLOAMyInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16674, u"imagestatic_bg", kNoMouse),
        Bind<&D::medal>(16675, u"imagestatic_rank", kNoMouse),
        Bind<&D::games>(16676, u"statictext_gamecount", kLineCentre),
        Bind<&D::tier>(16677, u"statictext_tier", kLineCentre),
        Bind<&D::wins>(16678, u"statictext_win", kLineCentre),
        Bind<&D::rating>(16679, u"statictext_rating", kLineCentre),
        Unnamed<CDUIButton>(16680, u"button_info", kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DavMyInfo.ddf", .dialog = u"dialog_myinfo", .controls = controls
    };
    return layout;
}

// Tells whether there is a medal to show, and leaves the picture untouched if not. Tiers count
// from 0 but the files from 1, so tier 0 loads 1_Lank_256x256.tga. kDAVNoTier and anything outside
// the range have no picture.
static bool SetDAVTierImage(CDUIControl& picture, int32_t tier)
{
    constexpr int32_t kSize = 256;
    if (tier < 0 || tier >= kDAVNoTier)
        return false;
    picture.SetTexture(Format(u"NGImg/DAVTier/%d_Lank_256x256.tga", tier + 1).c_str());
    picture.SetTextureRect({ 0, 0, kSize, kSize });
    return true;
}

void CFLOAMyInfoDlg::OnCreate()
{
    const DAVInfo& info = pclClient->GetDAV().GetInfo();
    // A player without a tier gets no medal, but the name and the numbers below are still filled
    // in.
    medal->SetVisible(SetDAVTierImage(*medal, info.tier));
    tier->SetText(GetDAVTierName(info.tier));
    games->SetText(InterfaceText(6472).WithValues(info.wins + info.losses));
    rating->SetText(InterfaceText(6471).WithValues(info.rating));
    wins->SetText(InterfaceText(6473).WithValues(info.wins));
}
