/*
 * Keeps a slot for each event map and works out which of them the player may enter. Opening and
 * closing change a slot and then call Refresh, which recounts everything and updates the menu and
 * the window. Refresh depends on the player's level, so it has to run again when that changes.
 */
#include "game/event/cltEventMapManagerClient.h"

#include "dialogs/event/CFEventMapDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/event/EventRates.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"

#include <algorithm>

const char16_t* cltEventMapManagerClient::GetEventMapName(int32_t index) const
{
    const EventMapState* const state = GetState(index);
    return state ? GetText_Map(state->map) : u"";
}

void cltEventMapManagerClient::Reset()
{
    states = {};
    openCount = 0;
}

void cltEventMapManagerClient::OpenEventMap(int32_t index, int32_t map, int32_t minLevel, bool isListed)
{
    // GetState gives null for an index without a slot, which guards the direct access below.
    if (!GetState(index))
        return;
    // A slot already open keeps its map and level. Whether it can be entered starts as false and
    // is decided by Refresh.
    if (!states[index].IsOpen())
        states[index] = { index, map, minLevel, false, isListed };
    Refresh();
}

void cltEventMapManagerClient::CloseEventMap(int32_t index)
{
    if (!GetState(index))
        return;
    if (states[index].IsOpen())
        states[index] = {};
    Refresh();
}

void cltEventMapManagerClient::Refresh()
{
    const cltCharClient* const own = FindOwnChar();
    if (!own)
        return;
    const int32_t before = openCount;
    openCount = 0;
    for (EventMapState& state : states)
    {
        // A reserved slot doesn't count, even when it is open and the level suffices.
        state.isEnterable = !IsReservedEventMapSlot(state.index) && state.IsOpen() && own->GetLevel() >= state.minLevel;
        openCount += state.isEnterable;
    }
    // Going from 0 to 1 switches the button on and from 1 to 0 off; from 1 to 2 it is left alone.
    if (openCount == 0 || before == 0)
        if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
            menu->SetMenuNotify(kLeftEventMapButton, openCount > 0);
    if (auto* const dialog = pclClient->GetDialog<CFEventMapDlg>())
        dialog->Refresh(); // also when the last one has closed
}

void cltEventMapManagerClient::RequestWarp(int32_t index) const
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_EVENTMAP_WARPEVENTMAPGATE, sizeof index, &index));
}
