// How a hunt that game masters have called stands, beside the left menu.
#include "core/WindowIds.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltGMEventClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

// Shows the hunt's name, map, kill count and remaining time. Show writes the parts that stay fixed
// and calls Action, which rewrites the counters each time and now and then asks the server for a
// new kill count. The rank window belongs with this one and is hidden along with it.
class CFRideranEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kRideranEventWindow;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;

private:
    void OnCreate() override;
    void ToggleRanks();
    void Leave();

    CDUIStatic *title, *place, *state;
    // Clock value of the last kill count request; 0 means none has been sent.
    uint32_t lastRequest = 0;
};

const DialogLayout& CFRideranEventDlg::Layout() const
{
    using D = CFRideranEventDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13317, u"statictext_title", kLineLeft),
        Bind<&D::place>(13318, u"statictext_eventexplain", kLineLeft),
        Bind<&D::state>(13319, u"statictext_subexplainleft", kLineLeft),
        Unnamed<CDUIStatic>(13320, u"statictext_subexplainright", kLineLeft),
        Unnamed<CDUIButton>(13321, u"button_viewranking", Click<&D::ToggleRanks>),
        Unnamed<CDUIButton>(13322, u"button_exit", Click<&D::Leave>),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GMEvent/DLG_RideranEvent.ddf",
        .dialog = u"dialog_RideranEvent",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFRideranEventDlg, CFRideranEventDlg::kId);

void CFRideranEventDlg::OnCreate() { PlaceBesideLeftMenuButton(*this, kLeftRiderButton); }

void CFRideranEventDlg::Show()
{
    const cltGMEventClient& events = pclClient->GetGMEvents();
    // Must precede Action below, which sends no request while the window is invisible.
    CDialogInterface::Show();
    char16_t where[100] = {};
    pclClient->GetMapManager().MakeMapTitle(events.GetHunt().map, where, false, false);
    title->SetText(texts::EventName.With(u"eventname", events.GetHunt().name));
    place->SetText(InterfaceText(4926).With(u"mapname", where));
    // Fills in the counters at once instead of a second later.
    Action();
}

void CFRideranEventDlg::Action()
{
    constexpr uint32_t pause = 3000;
    cltGMEventClient& events = pclClient->GetGMEvents();
    const cltGMEventClient::Running& hunt = events.GetHunt();
    const uint32_t now = pclClient->GetClock();
    // Milliseconds become whole seconds before they are taken off the limit, and the result stops
    // at 0. With a limit of 600 and 125000 ms gone, 475 is left, shown as 7 and 55. A startTime of
    // 0 gives 0 without any sum.
    const int32_t left = hunt.startTime ? std::max(hunt.timeLimit - int32_t(now - hunt.startTime) / 1000, 0) : 0;
    state->SetText(InterfaceText(4927).With(
        u"$achievenum", int32_t(hunt.goal), u"$killnum", hunt.kills, u"$min", left / 60 % 60, u"$sec", left % 60));
    // The text above is renewed at each call, while requests keep at least 3000 ms apart. The
    // unsigned difference stays right when the clock wraps.
    if (!IsVisible() || (lastRequest && now - lastRequest < pause))
        return;
    lastRequest = now;
    events.RequestKillCount(hunt.event);
}

void CFRideranEventDlg::Hide()
{
    CDialogInterface::Hide();
    pclClient->SetDialogVisible(CFGMEventRankInfoDlg::kId, false);
}

void CFRideranEventDlg::ToggleRanks()
{
    auto* const ranks = pclClient->GetOrOpenDialog<CFGMEventRankInfoDlg>();
    if (ranks)
        ranks->IsVisible() ? ranks->Hide() : ranks->Show();
}

void CFRideranEventDlg::Leave()
{
    // Without the left menu there is no button to update, and the window still hides.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftRiderButton, false);
    Hide();
}
