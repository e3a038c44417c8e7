// Buttons of the menu that do more than show a dialog: most ask the server first, which answers with one.
#include "client/cltClient.h"
#include "client/managers/cltAttendEventInfo.h"
#include "client/present/cltTextMotion.h"
#include "core/NotBuilt.h"
#include "core/Random.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/world/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameMsg.h"

#include <algorithm>

// The message is built from the address of one int32_t, so size must not exceed 4. The calls here
// use 4 or 1.
static void AskServer(uint16_t request, int32_t value, size_t size)
{
    pclClient->SendMsg(cltMsg(request, size, &value));
}

// It shows itself when the server has told how often the player has come.
static void ToggleAttendance()
{
    // Without event data, or when the event has no cards, the choice falls on CFAttendEventDlg. A
    // CloseDialog that reports false means there was nothing to close, so the window is opened
    // instead.
    const cltAttendEventInfo* const event = pclClient->GetAttendEvent();
    const int32_t dialog = event && event->HasCards() ? CFAttendEventType2Dlg::kId : CFAttendEventDlg::kId;
    if (!pclClient->CloseDialog(dialog))
        pclClient->OpenDialog(dialog);
}

// A second press closes the notice. Each opening picks one of its tabs at random.
static void ToggleEventNotice()
{
    if (pclClient->CloseDialog(CFEventAlarm2Dlg::kId))
        return;
    if (auto* const notice = pclClient->GetOrOpenDialog<CFEventAlarm2Dlg>())
        notice->SelectTab(RandomBelow(notice->GetTabCount()));
}

// For most windows the caller's on says whether to open or close. The attendance, notice and tired
// buttons ignore it and go by whether CloseDialog found something to close.
void CFShortCutMenuDlg::RunSpecialStep(int32_t slot, bool on)
{
    enum Slot : int32_t
    {
        kTired = 3,
        kVillage = 7,
        kStorage = 8,
        kHousing = 12,
        kMentor = 14,
        kAttendance = 35,
        kEventNotice = 42,
        kBonus = 20,
        kAuction = 29,
        kToGameServer = 34,
        kPointEvent = 37,
        kBingo = 38,
        kPandora = 46,
        kMiniGame = 47,
        kCorps = 48,
        kProTournament = 60,
    };
    constexpr int32_t tiredDlg = 485, villageDlg = 167, auctionDlg = 187, housingDlg = 321, bingoDlg = 677,
                      pandoraDlg = 877, miniGameDlg = 881;
    switch (slot)
    {
        case kAttendance: ToggleAttendance(); break;
        case kEventNotice: ToggleEventNotice(); break;
        case kTired:
            // Closing needs no request; only a window that was not open makes the client ask.
            if (!pclClient->CloseDialog(tiredDlg))
                AskServer(GAMEMSG_REQUEST_TIREDSTATUS, 0, 4);
            break;
        case kVillage:
            // In battle, or without a character, the press has no effect in either direction.
            if (const cltCharClient* const self = FindCharacter(1); self && !self->IsInBattle())
                ToggleFeature(slot, villageDlg, on);
            break;
        case kStorage: ToggleStorage(on); break;
        case kHousing: ToggleFeature(slot, housingDlg, on); break;
        case kMentor: pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSON_MENTOR_INFO_ALL)); break;
        case kAuction: ToggleFeature(slot, auctionDlg, on); break;
        case kToGameServer: AskToChangeServer(); break;
        case kBonus:
        case kPointEvent:
        case kCorps:
        case kProTournament: break; // these only show something
        case kBingo:
            ToggleFeature(slot, bingoDlg, on);
            // The board is requested on opening only, after the window has been switched.
            if (on)
                AskServer(GAMEMSG_REQUEST_BINGOSYSTEM_BINGOBOARD_OPEN, 0, 1);
            break;
        case kPandora:
            // Here on is ignored: every press sends the request and passes true to ToggleFeature.
            AskServer(GAMEMSG_REQUEST_PANDORABOX_OPEN, 0, 1);
            ToggleFeature(slot, pandoraDlg, true);
            break;
        case kMiniGame:
            ToggleFeature(slot, miniGameDlg, on);
            // Sent on every press, also on the one that switches the window off.
            AskServer(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLYINFO, 0, 1);
            break;
        default: NOT_BUILT("this button of the menu");
    }
}

// From the servers' common place back to the own one; it costs will.
void CFShortCutMenuDlg::AskToChangeServer()
{
    // The tests run in order and the first that fails ends the attempt: player data and server,
    // then map, level and will. Only the last three give the player a message.
    constexpr int32_t leastLevel = 20, usualWarp = 1, lightWarp = 9, lightBuff = 81;
    constexpr int16_t scold = 4731;
    const cltCharClient* const self = FindCharacter(1);
    const cltPersonInfoChild* const person = FindPerson(1);
    if (!self || !person || !pclClient->HasServerAttribute(kServerSeveralServers))
        return;
    if (self->IsOnMapWithFlag())
        return Tell(NotifyText(12));
    if (self->GetLevel() < leastLevel)
    {
        pclClient->QueueEffectSound(scold);
        return Tell(NotifyText(521));
    }
    // With buff 81 the share is read from type value 9 instead of 1. The same number is tested and
    // named in the refusal, so the two cannot differ.
    const int32_t share = self->GetTypeValue(person->HasBuff(lightBuff) ? lightWarp : usualWarp);
    if (!self->HasElapsedPercent(share))
        return Tell(NotifyText(43).WithValues(share).c_str(), kLineRed);
    // The request is sent from the function handed to Ask, not directly from here.
    Ask(InterfaceText(5125), MessageBoxText(1235),
        []
        {
            constexpr std::byte request[72] = {};
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_WARPTOTITAN, sizeof request, request));
        });
}

void CFShortCutMenuDlg::ToggleStorage(bool on)
{
    constexpr int32_t storage = 8, firstLevel = 20, cardGame = 794;
    const cltCharClient* const self = FindCharacter(1);
    // An open window 794 blocks the storage in both directions, as does a battle.
    if (!self || self->IsInBattle() || pclClient->GetDialog(cardGame))
        return;
    if (self->GetLevel() < firstLevel)
        return Tell(NotifyText(3166), kLineRed);
    // Set only after the tests, so a refused press leaves the button's state as it was.
    pressed[storage] = on;
    // Opening waits for the server's answer, while closing is done at once through the bags'
    // window, if there is one.
    if (on)
        AskServer(GAMEMSG_REQUEST_PERSONREPOSITORY, 0, 1); // its first page opens the window
    else if (auto* const bags = pclClient->GetDialog<CFSolInvenAllDlg>())
        bags->CloseAll();
}
