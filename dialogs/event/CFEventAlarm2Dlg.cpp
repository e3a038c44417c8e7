/*
 * Shows the active entries of the event calendar, one tab for each, and offers the web page and
 * the map of the chosen one. OnCreate gathers the entries and labels their tabs; SelectTab makes
 * one current and fills the window from it. The two buttons work on the current entry and ask the
 * player first, and what was chosen is fixed at the moment of asking. The entries stay in the
 * calendar and are only pointed to, so they must not move or go while the window lives.
 */
#include "dialogs/event/CFEventAlarm2Dlg.h"

#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltUrlManager.h"
#include "game/event/cltEventAlarmManagerClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/records/WorldMapWarp.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFEventAlarm2Dlg::Layout() const
{
    using D = CFEventAlarm2Dlg;
    static constexpr const char16_t* pictures[] = { u"background", u"deco01", u"detailsilver" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(13842, u"colorstatic_title", texts::Events, kLineCentre),
        Bind<&D::picture>(13843, u"imagestatic_image1"),
        Bind<&D::tabs>(13844, u"button_tab%d", From(0), kHidden, Click<&D::SelectTab>),
        Unnamed<CDUIButton>(13850, u"button_url", InterfaceText(5760), Click<&D::AskForPage>),
        Bind<&D::warp>(13851, u"button_warp", InterfaceText(5800), kHidden, Click<&D::AskToWarp>),
        Unnamed<CDUIImageStatic>(13852, u"imagestatic_%s", Each{ pictures }, kNoMouse),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventAlarm/DLG_EventAlarmDlg.ddf",
        .dialog = u"dialog_EventAlarm",
        .controls = controls,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFEventAlarm2Dlg, CFEventAlarm2Dlg::kId);

// What the columns of the calendar hold.
static const std::u16string& PictureOf(const EventAlarm& event) { return event.paths[0]; }
// Providers 1 and 2 have addresses of their own, in texts[0] and texts[1]; with neither of them
// the common text is used.
static const std::u16string& AddressOf(const EventAlarm& event)
{
    for (const uint8_t provider : { uint8_t(1), uint8_t(2) })
        if (pclClient->GetLoginMgr().IsProvider(provider))
            return event.texts[provider - 1];
    return event.text;
}

void CFEventAlarm2Dlg::OnCreate()
{
    CentreOnScreen();
    const cltEventAlarmManagerClient& calendar = pclClient->GetEventAlarms();
    for (int32_t i = 0; i < cltEventAlarmManagerClient::kSize; ++i)
        if (calendar.IsActive(i))
        {
            // Taken before the event is added, so the size is still the index of the new one. With
            // calendar entries 0 and 2 active, they get tabs 0 and 1, without a gap.
            CDUIButton& tab = *tabs[events.size()];
            events.push_back(&calendar.GetEntry(i));
            tab.SetText(InterfaceText(events.back()->label).Get());
            tab.SetVisible(true);
        }
}

// Windows that open together with it do not cover it.
void CFEventAlarm2Dlg::Action()
{
    // Only the first two passes bring the window forward; later ones leave the player's choice of
    // window alone. A pass without a resource manager counts as well.
    if (fronts++ < 2 && GetResourceManager())
        GetResourceManager()->SetFocusDialog(this);
}

void CFEventAlarm2Dlg::SelectTab(int32_t tab)
{
    // A tab without an event changes nothing, and the earlier choice stays current.
    if (tab < 0 || size_t(tab) >= events.size())
        return;
    current = tab;
    const EventAlarm& event = *events[size_t(tab)];
    const cltPersonInfoChild* const self = FindOwnPerson();
    ChooseTab(tabs, tab);
    picture->SetTexture(PictureOf(event).c_str());
    picture->SetTextureRect({ 0, 0, 680, 368 });
    // A negative map means there is nowhere to go. The level is compared only here, so a level
    // gained while the window is open counts from the next choice of a tab.
    warp->SetVisible(event.map >= 0 && self && self->GetLevel() >= event.minLevel);
}

void CFEventAlarm2Dlg::AskForPage()
{
    // Before any tab is chosen, current is 0 and so means the first event. The address is copied
    // into the answer's function, so choosing another tab meanwhile does not change which page
    // opens.
    if (!events.empty())
        Ask(MessageBoxText(1314), MessageBoxText(1315),
            [address = std::u16string(AddressOf(*events[size_t(current)]))]
            { pclClient->GetUrlManager().ShellOpen(address.c_str(), 1); });
}

void CFEventAlarm2Dlg::AskToWarp()
{
    if (events.empty())
        return;
    const EventAlarm& event = *events[size_t(current)];
    // A place needs both coordinates. If either is negative both are sent as 0: x 120 with y -1
    // becomes 0, 0.
    const bool hasPlace = event.x >= 0 && event.y >= 0;
    Ask(MessageBoxText(458), MessageBoxText(1384),
        [request =
                SystemWarpRequest{
                    .map = event.map, .x = hasPlace ? event.x : 0, .y = hasPlace ? event.y : 0, .value12 = 0 }]
        {
            // Looked up when the player answers, not when asked, since a fight may have begun in
            // between.
            const cltCharClient* const self = FindOwnChar();
            if (!self || self->IsInBattle())
                return Tell(texts::NotWhileFighting);
            AskForWarp(request);
        });
}
