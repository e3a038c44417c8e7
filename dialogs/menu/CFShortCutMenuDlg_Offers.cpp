/*
 * Decides which buttons of the menu are on offer, lays them out in columns and keeps them current
 * frame by frame. A single change runs through SetMenuNotify, which checks and remembers it,
 * Offer, which updates the shown set, and OnButtonShown, which arranges the menu anew and opens or
 * closes windows. Three sets must be kept apart: shown is what is offered now, laidOut the part of
 * it that hero, map and server admit, and saved what returns after a special mode. While such a
 * mode runs, Action makes no offers of its own.
 */
#include "base/NDate.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/notice/CFEventViewDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/CommonTexts.h"
#include "game/common/ServerSeconds.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltUrlManager.h"
#include "game/community/LetterBox.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/event/cltEventAlarmManagerClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltPointEventInfo.h"
#include "game/league/cltDAVClient.h"
#include "game/quest/ServerMission.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltTowerInfo.h"
#include "net/records/ServerInfo.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <utility>

namespace
{
    bool IsOneOf(MenuButton slot, std::initializer_list<MenuButton> slots)
    {
        return std::ranges::find(slots, slot) != slots.end();
    }

    bool IsEventOn(int32_t event, int32_t level) { return pclClient->GetEventSwitches().IsEventOn(event, level); }

    bool IsForbiddenByTournament(int32_t flag) { return pclClient->GetEventTournaments().AnyEventHasFlag(flag); }

    bool HasFanPage()
    {
        const cltUrlManager& pages = pclClient->GetUrlManager();
        return pages.HasLink(kLinkFanPage) || pages.HasLink(kLinkSecondFanPage);
    }

    // Counted from the server's time and not the player's clock, so the attendance period begins
    // and ends by the server's calendar.
    int64_t Now() { return CalendarSeconds(pclClient->GetServerTime()); }

    bool IsAttendanceCounted() { return pclClient->GetAttendEvent().IsInPeriod(Now()); }

    const cltCharClient* FindSelf() { return FindOwnChar(); }
}

// Beginners see what the village has; others when they want to, and when no event has the place.
static bool OpensVillageByItself()
{
    // Level 20 still counts as a beginner; from level 21 on the setting decides. A negative event
    // id leaves the place free, and without a hero the answer is no.
    constexpr int32_t lastBeginnerLevel = 20;
    const cltCharClient* const self = FindSelf();
    const cltGMEventClient& events = pclClient->GetGMEvents();
    return self && events.GetEventId(events.GetCurrentType()) < 0 &&
           (self->GetLevel() <= lastBeginnerLevel || GetClientConfig().showVillageInfo);
}

// --- Offering a button ---

bool CFShortCutMenuDlg::IsRefused(MenuButton slot) const
{
    // Pairs a button with the system it depends on. A slot without a row passes this check and is
    // judged by the return at the end alone.
    constexpr struct
    {
        MenuButton slot;
        SystemLimit limit;
    } limits[] = { { kBootyButton, LIMIT_BOOTY_MODE }, { kLeagueButton, LIMIT_LEAGUE3 },
        { kWeekendButton, LIMIT_WEEKEND }, { kFightGameButton, LIMIT_FIGHTGAME },
        { kTournamentButton, LIMIT_TOURNAMENT }, { kProTournamentButton, LIMIT_PROTOURNAMENT },
        { kGuildWarButton, LIMIT_GUILDFIGHT } };
    constexpr int32_t serverFightLevel = 21;
    for (const auto& entry : limits)
        if (entry.slot == slot && IsSwitchedOff(entry.limit))
            return true;
    // Either pointer may be null: without a hero the server fight is refused, while missing person
    // data just counts as having no guild.
    const cltCharClient* const self = FindSelf();
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    const bool severalServers = pclClient->HasServerAttribute(kServerSeveralServers);
    // Level 20 is refused the server fight, level 21 is not. The guild board is for those without
    // a guild, and where the server has the attribute for several servers neither it nor the warp
    // is given.
    return (slot == kServerFightButton && (!self || self->GetLevel() < serverFightLevel)) ||
           (slot == kGuildBoardButton && (severalServers || (person && person->HasGuild()))) ||
           (slot == kWarpButton && severalServers);
}

// The way in for a lasting change of one button. Refusal is checked only when switching on, so a
// button can be taken away even after its system was switched off.
void CFShortCutMenuDlg::SetMenuNotify(MenuButton slot, bool on)
{
    if (!IsSlot(slot) || (on && IsRefused(slot)))
        return;
    // Both records are kept besides the visible change: saved is what RestoreButtons goes back to,
    // and the staying set is what ShowStaying reads while a mode runs. Without them the change
    // would be lost when a mode begins or ends.
    saved[size_t(slot)] = on;
    modes.SetStaying(size_t(slot), on);
    Offer(slot, on, true);
}

// Changes the shown set without touching saved, which is why the special modes use it directly.
// With isNews false no window opens by itself.
void CFShortCutMenuDlg::Offer(MenuButton slot, bool on, bool isNews)
{
    // Hiding what is hidden must end here, or OnButtonShown would run its closing steps again for
    // windows that were opened in another way.
    if (!on && !shown[size_t(slot)])
        return;
    // Has to be worked out before the next line overwrites the old state. Offering a button that
    // is already shown gives false: the menu is arranged again, but nothing opens.
    const bool isNew = on && !shown[size_t(slot)];
    shown[size_t(slot)] = on;
    OnButtonShown(slot, isNew, isNews);
}

// Carries out what follows from a button's appearing or vanishing. It reads the shown set, so
// Offer must have updated that first.
void CFShortCutMenuDlg::OnButtonShown(MenuButton slot, bool isNew, bool isNews)
{
    Relayout();
    if (isNew && slot == kServerMissionButton)
        SetServerMissionPercent(GetServerMission().GetPercent());
    // When the storage button comes back, bags left open outside a battle are closed.
    if (isNew && slot == kRepositoryButton)
    {
        auto* const bags = pclClient->GetDialog<CFSolInvenAllDlg>();
        if (bags && bags->IsVisible() && FindSelf() && !FindSelf()->IsInBattle())
            bags->CloseAll();
    }
    else if (isNew && isNews && IsOneOf(slot, { kLeagueButton, kServerFightButton, kTeamLeagueButton }))
    {
        // In a battleground the player is told that the league or server fight can't be entered
        // from here, instead of getting its window; the team league opens even there.
        const bool inBattleground = FindSelf() && FindSelf()->GetStatus().Test(cltCharStatus::Battleground);
        inBattleground&& slot != kTeamLeagueButton ? Tell(texts::NotInHere) : RunButtonStep(slot, true);
    }
    else if (isNew && isNews && slot == kVillageButton && OpensVillageByItself())
        RunButtonStep(slot, true);
    // From here on the button is gone, and the rest closes what belonged to it.
    if (shown[size_t(slot)])
        return;
    if (slot == kBonusButton)
        CFEventViewDlg::HidePanels();
    // The windows of these must not outlive their buttons. RunButtonStep with false closes or
    // hides them; buttons missing from this list leave their window as it is.
    if (IsOneOf(
            slot, { kCombatButton, kColosseumButton, kMallButton, kLeagueButton, kWarpButton, kStarStoneButton,
                      kServerFightButton, kLevelPassButton, kAuctionButton, kBattlegroundButton,
                      kServerBattlegroundButton, kStageButton, kTournamentButton, kGuildWarButton, kHuntRewardButton }))
        RunButtonStep(slot, false);
}

// --- Columns of buttons, from the screen's edge to the left ---

bool CFShortCutMenuDlg::IsLaidOut(MenuButton slot) const
{
    // The tests below depend on the hero's place and level, which change without any new offer.
    // They therefore leave the shown set alone, and a button returns by itself once the hero has
    // moved on or risen in level.
    const cltCharClient* const self = FindSelf();
    if (!shown[size_t(slot)] || !Button(slot) || !self || slot == kBonusButton)
        return false;
    if (pclClient->HasRoomValue(pclClient->GetOwnServer()) && // these servers have nothing in common with others
        IsOneOf(slot, { kServerFightButton, kRelayButton, kBattlegroundButton, kServerBattlegroundButton }))
        return false;
    if (slot == kFightGameButton && pclClient->GetSessionRecord().IsTooYoungForBets())
        return false;
    const int32_t level = self->GetLevel();
    if (self->GetInHouse() && IsOneOf(slot, { kWarpButton, kColosseumButton }))
        return false;
    // The league shares this level with the warp: 4 where the server has the attribute for several
    // servers, 20 elsewhere. So at level 10 both appear on the former and stay away on the latter.
    const int32_t warpLevel = pclClient->HasServerAttribute(kServerSeveralServers) ? 4 : 20;
    constexpr int32_t fightLevel = 20, stageLevel = 30;
    if ((IsOneOf(slot, { kLeagueButton, kWarpButton }) && level < warpLevel) ||
        (IsOneOf(slot, { kServerFightButton, kWeekendButton, kCombatButton, kAuctionButton }) && level < fightLevel) ||
        (slot == kStageButton && level < stageLevel))
        return false;
    // On restricted maps the ways to other places, to trade and to the storage are left out
    // together.
    if (pclClient->GetMapManager().IsRestrictedMap(self->GetMapIndex()) &&
        IsOneOf(slot,
            { kMallButton, kLeagueButton, kWarpButton, kVillageButton, kRepositoryButton, kHousingButton, kCafeButton,
                kGoldCafeButton, kServerFightButton, kWeekendButton, kAuctionButton, kFightGameButton }))
        return false;
    if (slot == kHousingButton && (self->IsInEvent() || IsForbiddenByTournament(cltEventTournamentManager::kNoHouse)))
        return false;
    // Four buttons also give way while a tournament event forbids trade; the others have passed by
    // now.
    return !IsOneOf(slot, { kLeagueButton, kWarpButton, kServerFightButton, kWeekendButton }) ||
           !IsForbiddenByTournament(cltEventTournamentManager::kNoTrade);
}

// Asks for each slot anew and stores nothing, so Action can compare the result with the laidOut
// set of the last arrangement.
CFShortCutMenuDlg::Slots CFShortCutMenuDlg::LaidOut() const
{
    Slots slots;
    for (int32_t slot = 0; slot < kSlots; slot++)
        slots.set(size_t(slot), IsLaidOut(MenuButton(slot)));
    return slots;
}

// Places the buttons from the top down and from right to left, with x falling below zero as
// columns are added. It also decides whether the menu as a whole is visible.
void CFShortCutMenuDlg::Relayout()
{
    // Before the window is made there are no buttons to place; the shown set is kept all the same
    // and used by a later call.
    if (!Created())
        return;
    // Kept for Action, which arranges the menu again as soon as a fresh LaidOut differs from it.
    laidOut = LaidOut();
    bool any = false;
    int32_t x = 0;
    // The height from the menu's top to the lower edge of the screen, which limits a column.
    const int32_t room = ui::ScreenSize().height - GetY();
    // Takes a run of neighbouring slots, so the order of the MenuButton values decides both the
    // column and the place within it.
    const auto column = [&](MenuButton first, MenuButton last)
    {
        int32_t y = 0;
        for (int32_t slot = first; slot <= last; slot++)
        {
            CDUIButton* const button = Button(MenuButton(slot));
            const bool isIn = laidOut[size_t(slot)];
            if (!button)
                continue;
            // In a folded menu the buttons are hidden but still get a place and count for any, so
            // the menu itself stays up.
            button->SetVisible(isIn && expanded);
            if (!isIn)
                continue;
            // With room for 120 and buttons 50 high, the first two stand at 0 and 50; the third
            // would end at 150 and starts the next column at 0. The test for y above 0 keeps a
            // button taller than the room from leaving an empty column behind.
            if (y > 0 && y + button->GetHeight() > room) // on a low screen it goes on in a column of its own
            {
                x -= GetButtonWidth();
                y = 0;
            }
            button->SetLocation(x, y);
            y += button->GetHeight();
            any = true;
        }
        // A column without buttons takes no width, so the next one moves up to its place.
        if (y > 0)
            x -= GetButtonWidth();
    };
    column(kMallButton, kMentorButton);
    column(kHuntRewardButton, kVoteButton);
    if (!IsSwitchedOff(LIMIT_PASS_SYSTEM))
        column(kLevelPassButton, kLevelPassButton);
    if (CDUIButton* const open = Button(kMenuOpenButton))
    {
        // After the columns x is the first free place to their left. Folded, the button stands at
        // the edge, where the columns would begin.
        open->SetLocation(expanded ? x : 0, 0);
        open->SetVisible(shown[kMenuOpenButton]);
        any |= shown[kMenuOpenButton];
    }
    // Comes after the columns, because the digits are placed by the hunt reward button's new
    // position.
    UpdateBattleCount();
    any &= pclClient->IsInGame();
    // Show and Hide are called only when the state really changes, as this runs often.
    if (any != IsMeantVisible())
        any ? Show() : Hide();
}

// --- Each frame ---

void CFShortCutMenuDlg::Action()
{
    // The steps below use the hero and the person data without asking again, so both must be
    // there.
    if (!IsVisible() || !FindSelf() || !FindSelf()->GetPersonInfo())
        return;
    // In a special mode the offers rest; otherwise the next frame would bring back the buttons
    // that the mode has taken away.
    if (!modes.AreOn())
        OfferButtons();
    if (laidOut != LaidOut()) // the hero has another map or level
        Relayout();
    ShowStamina();
    MarkBuffs();
    MarkAttendance();
    MarkLetters();
    MarkEvents();
    MarkNews();
    // Runs after the marks, so that a blink set in this frame is already taken into account.
    BlinkStep();
    if (itemMessageAlpha > 0)
        ItemMessageStep();
}

// Works out anew in each frame which of the listed buttons the hero should have, and passes on the
// differences.
void CFShortCutMenuDlg::OfferButtons()
{
    const cltCharClient& self = *FindSelf();
    const int32_t level = self.GetLevel(), map = self.GetMapIndex();
    const bool busy = self.IsInBattle(), timed = self.GetStatus().Test(cltCharStatus::Battleground);
    const bool severalServers = pclClient->HasServerAttribute(kServerSeveralServers);
    // A hero is free when neither a battle nor a battleground holds them; most games and events
    // ask for that.
    const bool free = !busy && !timed, atHome = self.GetInHouse();
    // Both ends belong to the range: on maps 2347 and 2377 the way to the game server is missing,
    // on 2346 and 2378 it is offered.
    constexpr int32_t firstTransit = 2347, lastTransit = 2377;
    const struct
    {
        MenuButton slot;
        bool offered;
    } offers[] = {
        { kHousingButton, !busy && !timed && !severalServers && !self.AreBothHouseFlagsSet() &&
                              pclClient->GetMapManager().HasHousingButton(map) && !IsSwitchedOff(LIMIT_HOUSING) &&
                              !OwnsNoHouse() },
        { kHuntRewardButton, !busy },
        { kFurnitureButton, self.AreBothHouseFlagsSet() && !timed },
        { kMentorButton, !severalServers && !IsSwitchedOff(LIMIT_MENTOR) },
        { kToGameServerButton, severalServers && (!busy || timed) && (map < firstTransit || map > lastTransit) },
        { kMissionBoardButton, IsEventOn(10, level) },
        { kWebPageButton, IsEventOn(4, level) && !timed },
        { kCardGameButton, IsEventOn(3, level) && free },
        { kDailyBingoButton, IsEventOn(14, level) && free },
        { kAttendanceButton, IsEventOn(21, level) && IsAttendanceCounted() && !timed },
        { kPointEventButton, pclClient->GetPointEvents().AnyContains(GetServerSeconds()) && !timed },
        { kEventAlarmButton, !pclClient->GetEventAlarms().NoneActive() && free },
        { kServerMissionButton, IsEventOn(13, level) && free && !severalServers },
        { kPandoraButton, IsEventOn(18, level) && free },
        { kRepositoryButton, !busy && !atHome },
        { kInvasionButton, IsEventOn(33, level) && !IsSwitchedOff(LIMIT_HISTORYINVASION) },
        { kFanPageButton, HasFanPage() },
        { kJarButton, pclClient->GetServerKind() == ServerInfo::kWithJar && !pclClient->GetJar().IsInBattleRoom() &&
                          !pclClient->GetJar().CollectAreas(cltJarManagerClient::kTraining).empty() },
        { kLeagueOfAllButton,
            !IsSwitchedOff(LIMIT_LQX) && free && !atHome && !severalServers && !self.IsOnMapWithFlag() },
        { kRotationButton, !IsSwitchedOff(LIMIT_ITEMROTATION) && !busy },
        { kVoteButton, !IsSwitchedOff(LIMIT_DEZE_VOTE) && !busy },
        { kStarStoneButton, pclClient->GetStarStoneManager().IsActive() && !busy && !atHome &&
                                !pclClient->GetMapManager().IsRestrictedMap(map) },
        { kTowerButton, GetTowerInfo().IsOpen() && !IsSwitchedOff(LIMIT_TOWER) && free && !atHome },
    };
    // Only differences go on. Offer arranges the whole menu for each button that is on, so passing
    // all rows would do that many times a frame.
    for (const auto& offer : offers)
        if (offer.offered != shown[size_t(offer.slot)])
            SetMenuNotify(offer.slot, offer.offered);
    // These are only taken away here, when their system is switched off during play. Apart from
    // the tower, which has a row above as well, nothing in this method brings them in.
    constexpr struct
    {
        MenuButton slot;
        SystemLimit limit;
    } withdrawn[] = { { kEventNoticeButton, LIMIT_UI_EVENT_ALARM }, { kBootyButton, LIMIT_BOOTY_MODE },
        { kFightGameButton, LIMIT_FIGHTGAME }, { kGuildWarButton, LIMIT_GUILDFIGHT }, { kLeagueButton, LIMIT_LEAGUE3 },
        { kProTournamentButton, LIMIT_PROTOURNAMENT }, { kTournamentButton, LIMIT_TOURNAMENT },
        { kWeekendButton, LIMIT_WEEKEND }, { kTowerButton, LIMIT_TOWER } };
    for (const auto& row : withdrawn)
        if (shown[size_t(row.slot)] && IsSwitchedOff(row.limit))
            SetMenuNotify(row.slot, false);
    if (severalServers)
        pclClient->SetDialogVisible(CFBootyItemDlg::kId, false);
}

void CFShortCutMenuDlg::ShowStamina()
{
    // The three pictures lie below each other, 51 high each: 307 for low, 358 for spent, 409 for
    // fresh. A stamina of 11 shows the last, 1 to 10 the first, and 0 or less the middle one.
    constexpr int32_t height = 51, column = 204, fresh = 409, spent = 358, low = 307, enough = 11;
    const int32_t now = FindSelf()->GetPersonInfo()->GetStamina();
    CDUIButton* const button = Button(kStaminaButton);
    // The last value is remembered, so text and picture are set only when the number has changed.
    if (!button || !pclClient->HasServerAttribute(kServerStamina) || now == shownStamina)
        return;
    shownStamina = now;
    const int32_t top = now >= enough ? fresh : now <= 0 ? spent : low;
    button->SetText(Format(u"%d", now));
    button->SetTextureRect({ 0, top, column, top + height });
}

void CFShortCutMenuDlg::MarkBuffs()
{
    auto* const buffs = OpenHidden<CFMyBuffInfoDlg>(); // it alone notices new ones
    if (!buffs || !buffs->TakeNewBuffFlag())
        return;
    news.set(kBuffsButton);
    SetButtonBlink(kBuffsButton, true);
}

// Each day counts: the button asks for a click once after the entry, and again at midnight.
void CFShortCutMenuDlg::MarkAttendance()
{
    if (!shown[kAttendanceButton])
        return;
    const SysTime now = pclClient->GetServerTime();
    // Month and day make one number, so 3 July becomes 703 and differs from any other day of the
    // year.
    const int32_t today = now.month * 100 + now.day;
    // The exchange stores today and yields the day noted before. Equal days end the method, so the
    // click is asked for once a day and not in each frame.
    if (std::exchange(attendanceDay, today) == today)
        return;
    SetButtonBlink(kAttendanceButton, true);
    if (IsDialogShown(CFAttendEventDlg::kId) || IsDialogShown(CFAttendEventType2Dlg::kId))
        Send(GAMEMSG_REQUEST_ATTENDEVENTSTATE, uint8_t(0)); // the board still shows yesterday
}

// New ones are news until the player has opened the window.
void CFShortCutMenuDlg::MarkLetters()
{
    const int32_t unread = pclClient->GetLetters().CountUnread();
    // Compared with the last frame's count, not with zero: old unread letters don't set the mark
    // again once the window has cleared it.
    if (unread > unreadLetters)
    {
        news.set(kLettersButton);
        // MarkNews strikes out whatever is in the seen set, so a new letter must leave it or its
        // mark would vanish in the same frame.
        seen.reset(kLettersButton);
    }
    else if (!unread || IsDialogShown(CFLetterDlg::kId))
        news.reset(kLettersButton);
    // Follows the count down as well: after 3 unread letters one is read, 2 is stored, and the
    // next arrival counts as news again.
    unreadLetters = unread;
    if (CDUIButton* const button = Button(kLettersButton))
        button->SetAlpha(unread ? 1 : 0.5f);
    SetButtonBlink(kLettersButton, news[kLettersButton]);
}

// The timetable watches, shown or not.
void CFShortCutMenuDlg::MarkEvents()
{
    auto* const events = shown[size_t(kEventNoticeButton)] ? OpenHidden<CFEventNoticeDlg>() : nullptr;
    if (events && events->TakeNewEventFlag())
        SetButtonBlink(kEventNoticeButton, true);
}

// While the menu is folded, its own button blinks for the others.
void CFShortCutMenuDlg::MarkNews()
{
    // This mark follows the open state in each frame, while the others are set once and stay until
    // something clears them.
    news.set(kLeagueOfAllButton, pclClient->GetDAV().IsOpen());
    news &= ~seen;
    // What an unfolded menu displays counts as seen and loses its mark in the next frame. The
    // three named here are left out and keep theirs until their own condition or a click ends it.
    if (expanded)
        seen |= news & ~(Slots().set(kBuffsButton).set(kLeagueOfAllButton).set(kLettersButton));
    SetButtonBlink(kMenuOpenButton, !expanded && (news & shown).any());
}

// --- The item that was gained ---

void CFShortCutMenuDlg::ShowItemMessage(int32_t unique, int32_t count)
{
    const CDUIButton* const booty = Button(kBootyButton);
    // Without the button there is no place for the message, and without a name nothing to say.
    const std::u16string& itemName = ItemName({ unique });
    if (!booty || itemName.empty())
        return;
    constexpr size_t max = 10;
    std::u16string name = itemName;
    // Ten characters stay whole; of eleven the first ten are kept and three dots follow.
    if (name.size() > max)
        name = name.substr(0, max) + u"...";
    itemMessage->SetLocation(booty->GetX() - itemMessage->GetWidth(), booty->GetY() + itemMessage->GetHeight() / 2);
    itemMessage->SetText(InterfaceText(2960).With(u"itemname", name, u"$num", count));
    itemMessage->SetVisible(true);
    // A value above zero is what makes Action call ItemMessageStep. The clock is noted with it, so
    // that the first step doesn't count the time before the message.
    itemMessageAlpha = 1;
    lastFloat = ui::Clock();
}

void CFShortCutMenuDlg::ItemMessageStep()
{
    // Added at each call, while the fading goes by elapsed time.
    constexpr int32_t rise = 2;
    constexpr float fade = 0.7f; // a second
    itemMessage->MoveBy(0, -rise);
    // The clock counts milliseconds: 100 of them take 0.07 away, and the message is gone after
    // about 1.4 seconds.
    itemMessageAlpha -= fade * float(ui::Clock() - lastFloat) / 1000;
    lastFloat = ui::Clock();
    // The last step usually goes below zero, which is no valid alpha. The value itself stays there
    // and ends the calls from Action.
    itemMessage->SetFontAlpha(std::max(itemMessageAlpha, 0.0f));
    itemMessage->SetVisible(itemMessageAlpha > 0);
}

// How many of ten battles are left until the reward.
void CFShortCutMenuDlg::UpdateBattleCount()
{
    const CDUIButton* const button = Button(kHuntRewardButton);
    // Both digits are hidden first, so that neither a return below nor the change from 10 to 9
    // leaves an old one standing.
    for (CDUIImageStatic* const digit : { battleTens, battleCount })
        digit->SetVisible(false);
    if (!IsButtonVisible(kHuntRewardButton) || !FindSelf())
        return;
    // The result runs from 1 to 10 and is never 0: a counter of 13 leaves 7, 19 leaves 1, and 20
    // starts over with 10.
    const int32_t left = 10 - FindSelf()->GetBattleCounter() % 10, width = battleTens->GetWidth();
    const auto show = [&](CDUIImageStatic& image, int32_t x, int32_t digit)
    {
        image.SetLocation(button->GetX() + x, button->GetY() + 11);
        // The digits stand side by side in one strip, so 7 is cut from seven widths to eight.
        image.SetTextureRect({ digit * width, 0, (digit + 1) * width, image.GetHeight() });
        image.SetVisible(true);
    };
    const bool two = left == 10;
    // A single digit stands at 15, midway between the places 6 and 24 of the two digits of 10.
    show(*battleTens, two ? 6 : 15, two ? 1 : left);
    if (two)
        show(*battleCount, 24, 0);
}

// --- Special modes ---

void CFShortCutMenuDlg::ShowOnly(MenuMode mode, const Slots& wanted)
{
    // Only the first mode saves the offer. A second one on top would find the reduced set and lose
    // the real one.
    if (!modes.AreOn())
        saved = shown;
    modes.Begin(mode, wanted);
    ShowStaying();
}

// Brings the buttons in line with the staying set of the modes. It serves both the start of a mode
// and the return to one that is still running.
void CFShortCutMenuDlg::ShowStaying()
{
    const Slots wanted = modes.GetStaying();
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        const bool unfolds =
            slot == kMenuOpenButton && !expanded && saved[kMenuOpenButton]; // else none is within reach
        // Refusal is checked again, since a mode may ask for a button whose system is switched
        // off. Passing false for news keeps windows from springing open.
        Offer(MenuButton(slot), (wanted[size_t(slot)] && !IsRefused(MenuButton(slot))) || unfolds, false);
    }
}

void CFShortCutMenuDlg::ShowBasicButtons(MenuMode mode)
{
    ShowOnly(mode, Slots().set(kFriendsButton).set(kLettersButton).set(kBuffsButton));
}

void CFShortCutMenuDlg::ShowBasicButtonsWithStage(MenuMode mode)
{
    // The booty button stays if it was there, but the mode doesn't bring it in.
    ShowOnly(mode, Slots()
                       .set(kFriendsButton)
                       .set(kLettersButton)
                       .set(kBuffsButton)
                       .set(kStageButton)
                       .set(kBootyButton, shown[kBootyButton]));
}

void CFShortCutMenuDlg::ShowFriendButtonOnly(MenuMode mode) { ShowOnly(mode, Slots().set(kFriendsButton)); }

void CFShortCutMenuDlg::ShowOfferedOnly(MenuMode mode, std::initializer_list<MenuButton> slots)
{
    // During a mode the shown set is already reduced, so the real offer has to be read from saved.
    const Slots& offered = modes.AreOn() ? saved : shown;
    Slots wanted;
    for (const MenuButton slot : slots)
        wanted.set(size_t(slot), offered[size_t(slot)]);
    ShowOnly(mode, wanted);
}

void CFShortCutMenuDlg::RestoreButtons(MenuMode mode)
{
    // Nothing is restored for a mode that could not be ended.
    if (!modes.End(mode))
        return;
    // Another mode still holds the menu, so its buttons are shown and saved waits for the last one
    // to end.
    if (modes.AreOn())
        return ShowStaying();
    // A booty button that is shown now stays, even if it was not there when the first mode began.
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (slot != kBootyButton || !shown[kBootyButton])
            Offer(MenuButton(slot), saved[size_t(slot)], false);
}
