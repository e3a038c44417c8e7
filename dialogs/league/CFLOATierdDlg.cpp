// The player has another tier: for some seconds its badge shines over everything.
#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <algorithm>

// Announces a change of tier and closes itself. OnCreate reads the tier and its change once from
// the league's data, writes the texts and places the badge model; Action then counts the time on
// screen.
class CFLOATierdDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;

    CDUIStatic *title = nullptr, *description = nullptr;
    DialogModelSet badge;
    // Time the window was really visible, not the time since it was created.
    int32_t seenMs = 0;
};

const DialogLayout& CFLOATierdDlg::Layout() const
{
    using D = CFLOATierdDlg;
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
        Bind<&D::title>(16747, u"statictext_title", kLineCentre),
        Bind<&D::description>(16748, u"statictext_desc", kLineCentre),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DAVTier.ddf", .dialog = u"dialog_loatier", .controls = controls, .actionMs = 200
    };
    return layout;
}
REGISTER_DIALOG(CFLOATierdDlg, kLOATierdWindow);

void CFLOATierdDlg::OnCreate()
{
    constexpr int32_t up = 1, down = 2, lowestBadge = 6;
    constexpr int16_t sound = 4766;
    constexpr float scale = 2.9f, height = 0.7f;
    const DAVInfo& info = pclClient->GetDAV().GetInfo();
    SetStaysActive(true);
    CentreOnScreen();
    // Set before the description, which reads the tier's name back from this control.
    title->SetText(GetDAVTierName(info.tier));
    // Only a rise or a fall writes a description, and only the text for a rise names the tier.
    if (info.tierChange == up)
        description->SetText(InterfaceText(6498).WithValues(title->GetText()));
    else if (info.tierChange == down)
        description->SetText(InterfaceText(6499).Get());
    // A tier above kDAVNoTier gets neither badge nor sound; the texts stay and the window still
    // closes by time.
    if (info.tier > kDAVNoTier)
        return;
    badge.SetOwner(this);
    // File numbers begin at 1: tier 0 loads DAV_Rank_01, tier 6 loads DAV_Rank_07, and higher ones
    // share that last badge.
    badge.LoadModel(
        0, Format(u"NGimg/DAVTier/DAV_Rank_0%d.nif", std::min<int32_t>(info.tier, lowestBadge) + 1).c_str(), scale);
    // Centred across, and seven tenths of the way down.
    badge.PlaceModel(0, GetWidth() / 2, int32_t(float(GetHeight()) * height));
    badge.ShowModel(0);
    pclClient->QueueEffectSound(sound);
}

void CFLOATierdDlg::Action()
{
    constexpr int32_t shownMs = 5000;
    // Adds 200 ms for each visible action, so the window goes after 25 of them. The step comes
    // from the layout, which keeps the count right if actionMs changes.
    if (IsVisible()) // the battle's result may have the screen
        seenMs += Layout().actionMs;
    if (seenMs >= shownMs)
        CloseDialog();
}
