// What a click on a button of the menu does. Most open and close a window, when nothing speaks against it; some ask the
// server first, which answers with one.
#include "core/Random.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"
#include "dialogs/community/CFMentorDlg.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardGachaMsgBoxDlg.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFGfPlayDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/trade/CFAuctionNoticeDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/common/cltUrlManager.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltVoteManager.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    constexpr int16_t kOpenSound = 35, kCloseSound = 36;

    // What the player is already in, and cannot have both of.
    enum Claim : uint8_t
    {
        // The values are single bits, so that a condition can join several of them.
        kWaitsForBattleground = 1,
        kOnStage = 2,
        kNoTrade = 4, // a match of an event
        kNoWarp = 8,
    };

    struct Condition
    {
        // Level is the lowest one admitted, and 0 admits everyone. Claims may be 0, which asks for
        // nothing and tells nothing.
        MenuButton slot;
        int32_t level;
        bool inPeace; // not while a battle has the player
        uint8_t claims;
    };
    // Holds for opening only and for the slots listed; MayOpen has further rules for some of the
    // others.
    constexpr Condition kConditions[] = {
        { kLeagueButton, 20, true, kWaitsForBattleground | kOnStage | kNoTrade },
        { kWarpButton, 0, false, kNoWarp },
        { kVillageButton, 0, true, 0 },
        { kColosseumButton, 0, true, 0 },
        { kServerFightButton, 20, false, kWaitsForBattleground | kOnStage },
        { kWeekendButton, 20, false, kWaitsForBattleground | kOnStage | kNoTrade },
        { kFlowerEventButton, 0, true, 0 },
        { kFishingEventButton, 0, true, 0 },
        { kQuizEventButton, 0, true, 0 },
        { kRelayButton, 20, false, kWaitsForBattleground | kOnStage },
        { kChampionsButton, 20, false, 0 },
        { kBattlegroundButton, 0, true, 0 },
        { kServerBattlegroundButton, 0, true, 0 },
        { kStageButton, 30, true, 0 },
        { kTournamentButton, 20, false, 0 },
        { kGuildWarButton, 20, false, 0 },
    };

    // These stand in one place: one at a time.
    constexpr MenuButton kPopUps[] = { kMallButton, kWarpButton, kFanPageButton, kRotationButton };

    // Not a plain question: it also tells the player the reason. Call it last, when nothing else
    // can refuse any more.
    bool IsClaimed(const cltCharClient& self, uint8_t claims)
    {
        const auto forbids = [](int32_t flag) { return pclClient->GetEventTournaments().AnyEventHasFlag(flag); };
        // The first claim that applies gives the text, and the order sets which one that is:
        // someone who waits for a battleground and is on stage reads 3142, not 3234. Zero stands
        // for no claim.
        const int32_t text = claims & kWaitsForBattleground && self.GetStatus().Test(cltCharStatus::BattlegroundApplied)
                                 ? 3142
                             : claims & kOnStage && self.GetStatus().Test(cltCharStatus::PopStage) ? 3234
                             : (claims & kNoTrade && forbids(cltEventTournamentManager::kNoTrade)) ||
                                     (claims & kNoWarp && forbids(cltEventTournamentManager::kNoWarpOrParty))
                                 ? 3249
                                 : 0;
        if (text)
            CDialogInterface::Tell(NotifyText(text));
        return text != 0;
    }

    // The message takes its bytes from the address of a four-byte number, so size must not exceed
    // 4. With size 1 only the first byte goes out, enough for the small values used here.
    void AskServer(uint16_t request, int32_t value, size_t size) { pclClient->SendMsg(cltMsg(request, size, &value)); }

    // It shows itself when the server has told how often the player has come.
    void ToggleAttendance()
    {
        // One of two windows serves the event, depending on whether it has cards, and the same
        // choice is made for closing.
        const WindowId dialog =
            pclClient->GetAttendEvent().HasCards() ? CFAttendEventType2Dlg::kId : CFAttendEventDlg::kId;
        if (!pclClient->CloseDialog(dialog))
            pclClient->OpenDialog(dialog);
    }

    void ToggleEventAlarm()
    {
        // Closing reports whether there was a window to close. If so, the click is done; if not,
        // it was meant to open one.
        if (pclClient->CloseDialog(CFEventAlarm2Dlg::kId))
            return;
        auto* const notice = pclClient->GetOrOpenDialog<CFEventAlarm2Dlg>();
        // A tab is picked at random, which needs at least one of them, so the count is tested
        // first.
        if (notice && notice->GetTabCount())
            notice->SelectTab(RandomBelow(notice->GetTabCount()));
        else
            pclClient->CloseDialog(CFEventAlarm2Dlg::kId); // they are over by now
    }

    // Closes bags and storage if they exist; neither is made just to be closed.
    void CloseBags()
    {
        if (auto* const bags = pclClient->GetDialog<CFSolInvenAllDlg>())
            bags->CloseAll();
        if (auto* const storage = pclClient->GetDialog<CFRepositoryDlg>())
            storage->Close();
    }

    // The players' own. True: there are two, and the window beside the button has both.
    bool OpenFanPage(bool on)
    {
        // Opens the second page if there is one, else the first. The result doesn't depend on the
        // switch: with both links it is true and the caller goes on to the window, with one link
        // the browser is all there is.
        const cltUrlManager& pages = pclClient->GetUrlManager();
        const bool hasSecond = pages.HasLink(kLinkSecondFanPage);
        if (on)
            pclClient->OpenWebPageById(hasSecond ? kLinkSecondFanPage : kLinkFanPage);
        return hasSecond && pages.HasLink(kLinkFanPage);
    }

    // Combat on a map of fights, and where the map has its own: neither can be entered from there.
    bool MayCombat(const cltCharClient& self)
    {
        return !IsSwitchedOff(LIMIT_COMBAT) && !pclClient->GetBattleManager().IsRunning() &&
               !self.GetStatus().Test(cltCharStatus::BattlefieldWorld) &&
               !pclClient->GetMapManager().IsRestrictedMap(self.GetMapIndex());
    }
}

// Asked before opening, not before closing. Some refusals tell the player why, others are silent,
// so calling it just to find out may put a text on the screen.
bool CFShortCutMenuDlg::MayOpen(MenuButton slot) const
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return false;
    // A slot without a row skips these conditions and goes straight to the switch.
    const auto* const condition = std::ranges::find(kConditions, slot, &Condition::slot);
    // Level and battle refuse without a word. The claims come last, since their check speaks to
    // the player and should not do so when another reason has already decided.
    if (condition != std::end(kConditions) &&
        (self->GetLevel() < condition->level || (condition->inPeace && self->IsInBattle()) ||
            IsClaimed(*self, condition->claims)))
        return false;
    // Rules that don't fit the table, mostly about the server or the map. A slot not named here
    // may open.
    switch (slot)
    {
        case kBootyButton:
            if (!pclClient->HasServerAttribute(kServerSeveralServers))
                return true;
            Tell(NotifyText(1131));
            return false;
        case kStarStoneButton:
            return pclClient->GetStarStoneManager().IsActive() &&
                   !pclClient->GetMapManager().IsRestrictedMap(self->GetMapIndex());
        case kCombatButton: return MayCombat(*self);
        case kFightGameButton:
            if (!self->IsOnMapWithFlag())
                return true;
            Tell(texts::NotFromHere);
            return false;
        case kGuildBoardButton: return !pclClient->HasServerAttribute(kServerSeveralServers);
        default: return true;
    }
}

// Some stand beside the menu.
void CFShortCutMenuDlg::PlaceOpened(MenuButton slot, CDialogInterface& dialog) const
{
    // Distances to the left of the menu: the first for the letters, the second for the buffs.
    constexpr int32_t gap = 51, wideGap = 110;
    const CDUIButton* const button = Button(slot);
    if (!button)
        return;
    if (slot == kHuntRewardButton)
        return PlaceBesideMenuButton(dialog, kHuntRewardButton);
    // Centred by height and left of the menu: on a screen 768 high, a window of 400 gets its top
    // at 184.
    if (slot == kLettersButton)
        dialog.SetPosition(GetX() - gap - dialog.GetWidth(), (ui::ScreenSize().height - dialog.GetHeight()) / 2);
    else if (slot == kBuffsButton)
        dialog.SetPosition(GetX() - button->GetX() - dialog.GetWidth() - wideGap, GetY() + button->GetY());
    else
        return;
    // The places above are worked out without regard to the screen's edges, so a large window may
    // need to be moved back in.
    dialog.KeepOnScreen();
}

// Opens or closes the one window of a button, with its mark, place and sound. The caller has
// already chosen the window; this method decides whether it may open now.
void CFShortCutMenuDlg::ToggleFeature(MenuButton slot, WindowId dialogId, bool on)
{
    constexpr struct
    {
        MenuButton slot;
        int16_t opens, closes; // 0: silently
    } sounds[] = { { kColosseumButton, kOpenSound, kCloseSound }, { kGuildBoardButton, kOpenSound, kOpenSound },
        { kMissionBoardButton, kOpenSound, 0 } };
    // Only opening can be refused, so a window never stays stuck because the conditions have
    // changed since.
    if (on && !MayOpen(slot))
        return;
    // Opening makes the window if need be. Closing merely looks for it, so that none is created
    // only to be hidden.
    CDialogInterface* const dialog = on ? pclClient->GetOrOpenDialog(dialogId) : pclClient->GetDialog(dialogId);
    if (!dialog)
        return;
    // The cast gives null for any other window, and the test then falls through. It guards closing
    // alone; opening the cards again is not held up.
    if (const auto* const cards = dynamic_cast<const CFCardGachaDlg*>(dialog);
        cards && !on && (cards->IsDrawing() || IsDialogShown(CFCardGachaMsgBoxDlg::kId)))
        return; // what was paid for is seen to its end
    // The others of the group are hidden before this one appears, since they share its place.
    if (on && std::ranges::find(kPopUps, slot) != std::end(kPopUps))
        for (const MenuButton other : kPopUps)
            if (other != slot)
                pclClient->SetDialogVisible(GetDialogOf(other), false);
    // Blinking and news end with the click, whether the window opens or closes.
    SetButtonBlink(slot, false);
    news.reset(size_t(slot));
    constexpr MenuButton closing[] = { kFurnitureButton, kBuffsButton, kDailyBingoButton, kServerMissionButton,
        kTowerButton, kInvasionButton, kLeagueOfAllButton }; // they fill themselves when they are made
    // The listed windows are closed for good and made again at the next click, while the rest are
    // hidden and keep their state.
    if (!on && std::ranges::find(closing, slot) != std::end(closing))
        dialog->CloseDialog();
    else
        on ? dialog->Show() : dialog->Hide();
    // Placed after it has been made and shown, as the position is worked out from the window's own
    // size.
    if (on)
        PlaceOpened(slot, *dialog);
    // Closing plays a sound only where the row has one: the mission board opens with a sound and
    // closes silently, and the guild board has the same one both ways.
    for (const auto& sound : sounds)
        if (sound.slot == slot && (on || sound.closes))
            pclClient->QueueEffectSound(on ? sound.opens : sound.closes);
}

// Some show one of two windows.
WindowId CFShortCutMenuDlg::GetDialogOf(MenuButton slot) const
{
    // The choice depends on the present state and is made at each call, so an id should not be
    // kept for later.
    if (slot == kServerFightButton)
        return ServerFights::Get().AreOn() ? CFServerFightRoomInfoDlg::kId : kServerFightScheduleWindow;
    if (slot == kGuildWarButton)
        return pclClient->GetGuildWar() ? CFGfPlayDlg::kId : CFGfApplyDlg::kId;
    return GetListedDialog(slot);
}

static bool CloseShown(WindowId id)
{
    // Visibility has to be read before the window is closed. A hidden one is closed too but gives
    // false, so the caller goes on to open it afresh.
    const CDialogInterface* const dialog = pclClient->GetDialog(id);
    const bool shown = dialog && dialog->IsVisible();
    pclClient->CloseDialog(id);
    return shown;
}

// Who has a partner sees what they have earned; the others get the lists by the server's answer.
static void ToggleMentors()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !self->GetMentor().partner)
    {
        // The lists are asked for only if no visible window was closed by this click.
        if (!CloseShown(CFMentorDlg::kId))
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSON_MENTOR_INFO_ALL));
    }
    else if (!CloseShown(CFMentorRewardDlg::kId))
        pclClient->GetOrOpenDialog<CFMentorRewardDlg>();
}

// The entry point for a click, and for OnButtonShown when a button comes or goes. Cases that
// return have done all their work themselves; those that break go on to the common part, which
// toggles the window and then does what has to follow it.
void CFShortCutMenuDlg::RunButtonStep(MenuButton slot, bool on)
{
    constexpr int32_t homePage = 19;
    // A slot without a button does nothing. Being off only prevents switching on, so windows can
    // still be closed.
    if (!Button(slot) || (on && IsOff(slot)))
        return;
    // During this hunt the village button is inert in both directions.
    if (slot == kVillageButton && pclClient->GetGMEvents().IsKillCountHuntRunning())
        return;
    switch (slot)
    {
        case kMenuOpenButton: return ToggleMenu();
        case kRepositoryButton: return ToggleStorage(on);
        case kHousingButton: return ToggleHousing(on);
        case kToGameServerButton: return AskToChangeServer();
        case kEventAlarmButton: return ToggleEventAlarm();
        case kTiredButton:
            // A click on an open window closes it; otherwise the status is asked for and nothing
            // opens here.
            if (!pclClient->CloseDialog(kTiredInfoWindow))
                AskServer(GAMEMSG_REQUEST_TIREDSTATUS, 0, 4);
            return;
        case kMentorButton: return ToggleMentors();
        case kVoteButton:
            if (!pclClient->CloseDialog(CFKOWCVotingSystemBaseDlg::kId))
                pclClient->GetVoteManager().RequestVoteInfo(); // the answer opens it
            return;
        case kJarButton:
            // The window is fetched only to have it ask about the way to the portal; the common
            // part is skipped.
            if (auto* const jar = pclClient->GetOrOpenDialog<FJarApplyDlg>())
                jar->AskWarpToJarPortal();
            return;
        case kAttendanceButton: ToggleAttendance(); return SetButtonBlink(slot, false);
        case kWebPageButton:
            if (on)
                pclClient->OpenWebPageById(homePage);
            return;
        // With a single page the browser has done the job. Only with two does the click go on to
        // the window that has both.
        case kFanPageButton:
            if (!OpenFanPage(on))
                return;
            break;
        case kAuctionButton:
            // Opening goes through the window's own Open and ends here. Switching off leaves the
            // pointer null and takes the common way.
            if (auto* const lots = on ? pclClient->GetOrOpenDialog<CFAuctionNoticeDlg>() : nullptr)
                return lots->Open();
            break;
        // Asked at each click, and the common part below always treats this button as switched on,
        // so a second click does not hide the window.
        case kPandoraButton: AskServer(GAMEMSG_REQUEST_PANDORABOX_OPEN, 0, 1); break;
        default: break;
    }
    // Zero means that the button has no window in the list.
    if (const WindowId dialog = GetDialogOf(slot)) // the others only show something
        ToggleFeature(slot, dialog, on || slot == kPandoraButton);
    if (slot == kMissionBoardButton && on)
        AskForMissionBoard();
    else if (slot == kMiniGameButton)
    {
        // The window was told to show itself just before. If it isn't meant to be visible now, it
        // has declined, and the button is withdrawn with it.
        const CDialogInterface* const entry = on ? pclClient->GetDialog(GetDialogOf(slot)) : nullptr;
        if (entry && !entry->IsMeantVisible()) // the event is over
            SetMenuNotify(slot, false);
        // Sent for switching on and off alike.
        AskServer(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLYINFO, 0, 1);
    }
    else if (slot == kCardGameButton && on)
        CloseBags(); // the cards take things out of them
}

// From the servers' common place back to the own one; it costs will.
void CFShortCutMenuDlg::AskToChangeServer()
{
    // The two warp values are kinds for GetTypeValue, not shares themselves; the buff decides
    // which kind is looked up.
    constexpr int32_t minLevel = 20, usualWarp = 1, lightWarp = 9, lightBuff = 81;
    constexpr int16_t scold = 4731;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person || !pclClient->HasServerAttribute(kServerSeveralServers))
        return;
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere);
    // A hero of level 19 is turned away with a sound and a text, one of level 20 goes on.
    if (self->GetLevel() < minLevel)
    {
        pclClient->QueueEffectSound(scold);
        return Tell(texts::FromLevel20);
    }
    // The same share serves for the test and for the text, so the player reads exactly the amount
    // that was missing.
    const int32_t share = self->GetTypeValue(person->HasBuff(lightBuff) ? lightWarp : usualWarp);
    if (!self->HasElapsedPercent(share))
        return Tell(texts::TakesStrength.WithValues(share).c_str(), kLineRed);
    // Without this place in the position table the question is not even put.
    if (!pclLogic->GetMapPosInfo().GetMapPosByKey(u"MAP_POS_GOTOTITAN"))
        return;
    // Nothing is sent until the player agrees. The lambda captures nothing, so it can run long
    // after this method has returned.
    Ask(InterfaceText(5125), MessageBoxText(1235),
        []
        {
            constexpr std::byte request[72] = {};
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_WARPTOTITAN, sizeof request, request));
        });
}

void CFShortCutMenuDlg::ToggleStorage(bool on)
{
    constexpr int32_t firstLevel = 20, firstPage = 0;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // Tested before the switch, so below level 20 the text comes whether the click would open or
    // close.
    if (self->GetLevel() < firstLevel)
        return Tell(NotifyText(3166), kLineRed);
    // No text here: in a battle, or while the card window is shown, the click has no effect in
    // either direction.
    if (self->IsInBattle() || IsDialogShown(CFCardGachaDlg::kId))
        return;
    cltPersonRepositoryManager& store = cltPersonRepositoryManager::Get();
    if (!on)
    {
        // Closing goes through the bags, and without them there is nothing to do.
        if (auto* const bags = pclClient->GetDialog<CFSolInvenAllDlg>())
            bags->CloseAll();
    }
    else if (store.Find(firstPage))
    {
        // If the first page is already here, the window can show it at once, and the page is
        // chosen before the window appears. Otherwise the server is asked for that page.
        store.SetCurrentPage(firstPage);
        ShowDialog<CFRepositoryDlg>();
    }
    else
        AskServer(GAMEMSG_REQUEST_PERSONREPOSITORY, firstPage, 1); // which opens the window
}

// Home, at once.
void CFShortCutMenuDlg::ToggleHousing(bool on)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    constexpr int32_t inBattleground = 3114, notFromHere = 3678;
    // The first reason that holds is the one told. A hero in a battleground reads 3114 even if the
    // map would not allow the house either; 0 means that the way is free.
    const int32_t refusal = self->GetStatus().Test(cltCharStatus::Battleground)              ? inBattleground
                            : !pclClient->GetMapManager().CanEnterHouse(self->GetMapIndex()) ? notFromHere
                            : self->GetStatus().Test(cltCharStatus::BattlegroundApplied)     ? 3142
                            : self->GetStatus().Test(cltCharStatus::PopStage)                ? 3241
                            : pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoHouse)
                                ? 3249
                                : 0;
    // Switching off does nothing, as there is no window to close: the button is a way to go.
    if (!on)
        return;
    // The two reasons that lie in the hero's present place are told in white, the others in red.
    if (refusal)
        return Tell(NotifyText(refusal), refusal == inBattleground || refusal == notFromHere ? kLineWhite : kLineRed);
    GoToOwnHouse();
    // The storage window is closed on leaving, if there is one.
    if (auto* const storage = pclClient->GetDialog<CFRepositoryDlg>())
        storage->Close();
}
