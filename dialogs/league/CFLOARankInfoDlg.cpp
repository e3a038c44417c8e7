/*
 * Fills the table of rating thresholds once and switches back to the ranking list through the
 * lobby, which owns both pages.
 */
#include "dialogs/league/CFLOARankInfoDlg.h"

#include "dialogs/league/CFLOAMainBGDlg.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFLOARankInfoDlg::Layout() const
{
    using D = CFLOARankInfoDlg;
    static constexpr const char16_t* sideNames[] = { u"rankinglist", u"rankinfo" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16730, u"imagestatic_bg", kNoMouse),
        Bind<&D::names>(16731, u"statictext_rankname%d", From(1), kLineCentre),
        Bind<&D::ratings>(16738, u"statictext_rating%d", From(1), kLineCentre),
        Bind<&D::sides>(16745, u"button_%s", Each{ sideNames }, Click<&D::SwitchSide>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DAVRankInfo.ddf", .dialog = u"dialog_rankinfo", .controls = controls
    };
    return layout;
}

// The highest tier goes by rank, the lowest has no threshold.
void CFLOARankInfoDlg::OnCreate()
{
    const DAVTierThresholds& thresholds = pclClient->GetDAV().GetTierThresholds();
    ratings.front()->SetText(InterfaceText(6738).Get());
    // Covers indexes 1 to 5 of the seven, with row and threshold sharing the index;
    // thresholds.ratings[0] is not read.
    for (size_t i = 1; i + 1 < ratings.size(); i++)
        ratings[i]->SetText(Format(u"%d", thresholds.ratings[i]));
    ratings.back()->SetText(u"");
}

void CFLOARankInfoDlg::SwitchSide(int32_t side)
{
    // Side 0 is the button named rankinglist, so it asks for the list and 1 for this table.
    if (auto* const board = pclClient->GetDialog<CFLOAMainBGDlg>())
        board->ShowRanking(side == 0);
}
