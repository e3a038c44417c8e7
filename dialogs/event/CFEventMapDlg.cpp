/*
 * Lists the event maps that can be entered now, one button for each, and warps the player after he
 * has agreed. Refresh packs the open maps into the first buttons and notes in maps which map each
 * button stands for; ConfirmWarp reads that note when a button is pressed. The window grows and
 * shrinks with the number of buttons shown.
 */
#include "dialogs/event/CFEventMapDlg.h"

#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/world/cltMapManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"

const DialogLayout& CFEventMapDlg::Layout() const
{
    using D = CFEventMapDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(1609, u"button_event1", kHidden, kLineCentre, Click<&D::ConfirmWarp>), // all made from one
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventMap/DLG_EventMap.ddf",
        .dialog = u"dialog_EventMap",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventMapDlg, CFEventMapDlg::kId);

static const cltEventMapManagerClient& EventMaps() { return pclClient->GetMapManager().GetEventMapManager(); }

void CFEventMapDlg::Show()
{
    PlaceBesideLeftMenuButton(*this, kLeftEventMapButton);
    SetVisible(true);
    Refresh();
}

// Buttons are handed out without gaps: if only maps 3 and 7 qualify, buttons 0 and 1 show them,
// and maps begins with 3, 7. Entries after the shown ones are stale, but their buttons are hidden.
void CFEventMapDlg::Refresh()
{
    size_t shown = 0;
    int32_t height = 0;
    for (int32_t map = 0; map < cltEventMapManagerClient::kMaps; map++)
    {
        const EventMapState& state = *EventMaps().GetState(map);
        if (!state.IsOpen() || !state.isEnterable || !state.isListed)
            continue;
        CDUIButton& button = *buttons[shown];
        button.SetText(EventMaps().GetEventMapName(map));
        button.SetLocation(button.GetX(), height);
        height += button.GetHeight();
        // The button's place and the map's number part ways here, so a click has to be translated
        // back through maps.
        maps[shown++] = map;
    }
    for (size_t i = 0; i < buttons.size(); i++)
        buttons[i]->SetVisible(i < shown);
    // With no map open the height is 0.
    SetLocationAndSize(GetX(), GetY(), GetWidth(), height);
}

// The checks run from the general to the personal, and the first that fails tells its reason and
// ends the attempt.
void CFEventMapDlg::ConfirmWarp(int32_t place)
{
    constexpr int32_t byWarping = 1, tournamentForbids = 1;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    if (pclClient->GetEventTournaments().AnyEventHasFlag(tournamentForbids))
        return Tell(texts::NotDuringEvent);
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere);
    // The same percentage is tested here and named in the refusal.
    const int32_t will = self->GetTypeValue(byWarping);
    if (!self->HasElapsedPercent(will))
        return Tell(texts::TakesStrength.WithValues(will));
    // The map is looked up before the question and captured by value, so a Refresh while the
    // question is open can't change the destination.
    const int32_t map = maps[size_t(place)];
    Ask(MessageBoxText(838), texts::GoToQuestion.WithValues(EventMaps().GetEventMapName(map)).c_str(),
        [this, map]
        {
            EventMaps().RequestWarp(map);
            CloseDialog();
        });
}
