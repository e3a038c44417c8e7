/*
 * Decides which menu buttons are offered, stacks them in columns and keeps their marks current.
 * Slots are switched through SetMenuNotify, which refuses or records the change and lets
 * OnButtonShown lay the menu out again. Action compares the player's state with the shown set each
 * frame and passes on only the differences. The layout makes a further test, so a slot can be
 * shown and still have no place on the screen. The special modes save the shown set, cut it down
 * and put it back along the same path.
 */
#include "base/NDate.h"
#include "client/cltClient.h"
#include "client/managers/cltAttendEventInfo.h"
#include "client/managers/cltEventAlarmManagerClient.h"
#include "client/managers/cltEventSwitchTable.h"
#include "client/managers/cltEventTournamentManager.h"
#include "client/managers/cltPointEventInfo.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/world/CFShortCutMenuDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/cltLimitManager.h"
#include "game/item/cltItemManagerClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    enum Slot : int32_t
    {
        kMall = 0,
        kBooty = 1,
        kStamina = 2,
        kLeague = 4,
        kWarp = 5,
        kFriends = 6,
        kVillage = 7,
        kRepository = 8,
        kStarStone = 9,
        kLetters = 11,
        kHousing = 12,
        kFurniture = 13,
        kMentor = 14,
        // Shares 14 with kMentor on purpose of layout: the second column starts at the number
        // after it.
        kLastOfFirstColumn = 14,
        kHuntReward = 16,
        kBuffs = 17,
        kBonus = 20,
        kServerFight = 21,
        kWeekend = 22,
        kGuildBoard = 31,
        kToGameServer = 34,
        kStage = 45,
        kLastOfSecondColumn = 55,
        kLevelPass = 57,
        kMenuOpen = 62,
    };

    // Without a limit manager nothing counts as limited.
    bool IsLimited(SystemLimit limit)
    {
        const cltLimitManager* const limits = pclClient->GetLimitManager();
        return limits && limits->GetSystemLimit(limit);
    }

    bool IsOneOf(int32_t slot, std::initializer_list<int32_t> slots)
    {
        return std::ranges::find(slots, slot) != slots.end();
    }

    bool IsEventOn(int32_t event, int32_t level)
    {
        return pclClient->GetEventSwitches() && pclClient->GetEventSwitches()->IsEventOn(event, level);
    }

    bool IsForbiddenByTournament(int32_t flag)
    {
        return pclClient->GetEventTournaments() && pclClient->GetEventTournaments()->AnyEventHasFlag(flag);
    }

    int64_t Now() { return DateToTime(pclClient->GetServerTime()); }

    bool IsAttendanceCounted() { return pclClient->GetAttendEvent() && pclClient->GetAttendEvent()->IsInPeriod(Now()); }

    // Null while there is no character manager, so callers test the result unless Action has done
    // it for them.
    const cltCharClient* FindSelf()
    {
        return pclClient->GetCharManager() ? pclClient->GetCharManager()->GetChar(1) : nullptr;
    }
}

// --- Offering a button ---

bool CFShortCutMenuDlg::IsRefused(int32_t slot) const
{
    // A slot in this table is refused while its system limit holds. The remaining refusals depend
    // on the player and the server and follow below.
    constexpr struct
    {
        int32_t slot;
        SystemLimit limit;
    } limits[] = { { kBooty, LIMIT_BOOTY_MODE }, { kLeague, LIMIT_LEAGUE3 }, { kWeekend, LIMIT_WEEKEND },
        { 30, LIMIT_FIGHTGAME }, { 59, LIMIT_TOURNAMENT }, { 60, LIMIT_PROTOURNAMENT }, { 61, LIMIT_GUILDFIGHT } };
    constexpr int32_t serverFightLevel = 21;
    for (const auto& entry : limits)
        if (entry.slot == slot && IsLimited(entry.limit))
            return true;
    // A missing character refuses the server fight, but missing person data does not refuse the
    // guild board: only a known guild index of 0 or more does.
    const cltCharClient* const self = FindSelf();
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    const bool severalServers = pclClient->HasServerAttribute(kServerSeveralServers);
    return (slot == kServerFight && (!self || self->GetLevel() < serverFightLevel)) ||
           (slot == kGuildBoard && (severalServers || (person && person->GetGuildIndex() >= 0))) ||
           (slot == kWarp && severalServers);
}

// Refusal applies to switching on only, so a button whose limit sets in later can still be
// withdrawn. Withdrawing a slot that is not shown does nothing, while offering a shown one again
// still lays the menu out anew.
void CFShortCutMenuDlg::SetMenuNotify(int32_t slot, bool on)
{
    if (!IsSlot(slot) || (on && IsRefused(slot)) || (!on && !shown[size_t(slot)]))
        return;
    // Must be taken before the write below, or a fresh offer could not be told from a repeated
    // one.
    const bool isNew = on && !shown[size_t(slot)];
    shown[size_t(slot)] = on;
    OnButtonShown(slot, isNew);
}

void CFShortCutMenuDlg::OnButtonShown(int32_t slot, bool isNew)
{
    // Comes first because UpdateBattleCount places its digits by the position the button gets
    // here.
    Relayout();
    if (isNew && slot == kHuntReward)
        UpdateBattleCount();
    else if (isNew && IsOneOf(slot, { kLeague, 32 }))
        RunButtonStep(slot, true);
    if (shown[size_t(slot)])
        return;
    // When one of these slots is withdrawn, its step is also run with false.
    if (IsOneOf(slot, { 28, 10, kMall, kLeague, kWarp, kStarStone, kLevelPass, 40, 41, kStage, 59, 61, kHuntReward }))
        RunButtonStep(slot, false);
    // The digits are controls of their own and would stay on the screen without their button.
    if (slot == kHuntReward)
        for (CDUIImageStatic* const digit : { battleTens, battleCount })
            digit->SetVisible(false);
}

// --- Columns of buttons, from the screen's edge to the left ---

bool CFShortCutMenuDlg::IsLaidOut(int32_t slot) const
{
    // Shown means offered; laid out means that the button may also take up room now. Level, map
    // and tournament are read at each layout, so a change in them takes effect when Relayout runs
    // again. kBonus never gets a place in the columns.
    const cltCharClient* const self = FindSelf();
    if (!shown[size_t(slot)] || !Button(slot) || !self || slot == kBonus)
        return false;
    const int32_t level = self->GetLevel();
    // League and warp need level 4 where the server attribute for several servers is set, and
    // level 20 elsewhere.
    const int32_t warpLevel = pclClient->HasServerAttribute(kServerSeveralServers) ? 4 : 20;
    constexpr int32_t fightLevel = 20, stageLevel = 30;
    if ((IsOneOf(slot, { kLeague, kWarp }) && level < warpLevel) ||
        (IsOneOf(slot, { kServerFight, kWeekend, 28, 29 }) && level < fightLevel) ||
        (slot == kStage && level < stageLevel))
        return false;
    if (pclClient->GetMapManager()->IsRestrictedMap(self->GetMapIndex()) &&
        IsOneOf(
            slot, { kMall, kLeague, kWarp, kVillage, kRepository, kHousing, 18, 19, kServerFight, kWeekend, 29, 30 }))
        return false;
    if (slot == kHousing && IsForbiddenByTournament(cltEventTournamentManager::kNoHouse))
        return false;
    return !IsOneOf(slot, { kLeague, kWarp, kServerFight, kWeekend }) ||
           !IsForbiddenByTournament(cltEventTournamentManager::kNoTrade);
}

// Within a column each button sits below the one before it by that button's height. Only a column
// that received a button moves x on, so an empty one leaves no gap: with two filled columns they
// stand at 0 and minus one width, and the menu's own button at minus two.
void CFShortCutMenuDlg::Relayout()
{
    if (!Created())
        return;
    bool any = false;
    int32_t x = 0;
    const auto column = [&](int32_t first, int32_t last)
    {
        int32_t y = 0;
        for (int32_t slot = first; slot <= last; slot++)
        {
            CDUIButton* const button = Button(slot);
            const bool laidOut = IsLaidOut(slot);
            if (!button)
                continue;
            // A folded menu hides its buttons but still places and counts them, so the dialog
            // itself stays visible for the button that opens it.
            button->SetVisible(laidOut && expanded);
            if (!laidOut)
                continue;
            button->SetLocation(x, y);
            y += button->GetHeight();
            any = true;
        }
        if (y > 0)
            x -= GetButtonWidth();
    };
    column(0, kLastOfFirstColumn);
    column(kLastOfFirstColumn + 1, kLastOfSecondColumn);
    if (!IsLimited(LIMIT_PASS_SYSTEM))
        column(kLevelPass, kLevelPass);
    if (CDUIButton* const open = Button(kMenuOpen))
    {
        // Folded, the columns are hidden, so this button moves to the edge in their place.
        open->SetLocation(expanded ? x : 0, 0);
        open->SetVisible(shown[kMenuOpen]);
        any |= shown[kMenuOpen];
    }
    // Outside the game the dialog is hidden whatever is offered. Show and Hide are called only
    // when the state really changes.
    any &= pclClient->IsInGame();
    if (any != IsVisible())
        any ? Show() : Hide();
}

// --- Each frame ---

void CFShortCutMenuDlg::Action()
{
    // The steps below rely on this test: OfferButtons and ShowStamina use the character and its
    // person data without asking for null again.
    if (!IsVisible() || !FindSelf() || !FindSelf()->GetPersonInfo() || pclClient->GetDUIManager()->IsAllHidden())
        return;
    OfferButtons();
    ShowStamina();
    MarkLetters();
    MarkNews();
    BlinkStep();
    if (itemMessageAlpha > 0)
        ItemMessageStep();
}

void CFShortCutMenuDlg::OfferButtons()
{
    const cltCharClient& self = *FindSelf();
    const int32_t level = self.GetLevel(), map = self.GetMapIndex();
    const bool busy = self.IsInBattle(), timed = self.GetStatus().Test(cltCharStatus::Battleground);
    const bool severalServers = pclClient->HasServerAttribute(kServerSeveralServers);
    const bool free = !busy && !timed, atHome = self.GetInHouse();
    constexpr int32_t firstTransit = 2347, lastTransit = 2377;
    // Each row holds the whole condition for its slot, worked out anew every frame. For example,
    // kToGameServer stays offered in battle if the Battleground status is set, but is withdrawn on
    // maps 2347 to 2377, both included.
    const struct
    {
        int32_t slot;
        bool offered;
    } offers[] = {
        { kFurniture, self.AreBothHouseFlagsSet() && !timed },
        { kMentor, !severalServers && !IsLimited(LIMIT_MENTOR) },
        { kToGameServer, severalServers && (!busy || timed) && (map < firstTransit || map > lastTransit) },
        { 38, IsEventOn(10, level) },
        { 39, IsEventOn(4, level) && !timed },
        { 36, IsEventOn(3, level) && free },
        { 43, IsEventOn(14, level) && free },
        { 35, IsEventOn(21, level) && IsAttendanceCounted() && !timed },
        { 37, pclClient->GetPointEvents() && pclClient->GetPointEvents()->AnyContains(Now()) && !timed },
        { 42, pclClient->GetEventAlarms() && !pclClient->GetEventAlarms()->NoneActive() && free },
        { 44, IsEventOn(13, level) && free && !severalServers },
        { 46, IsEventOn(18, level) && free },
        { kRepository, !busy && !atHome },
        { 50, IsEventOn(33, level) && !IsLimited(LIMIT_HISTORYINVASION) },
        { 52, !IsLimited(LIMIT_LQX) && free && !atHome && !severalServers && !self.IsOnMapWithFlag() },
        { 54, !IsLimited(LIMIT_ITEMROTATION) && !busy },
        { 55, !IsLimited(LIMIT_DEZE_VOTE) && !busy },
    };
    // Only differences are passed on, since an accepted call lays out the whole menu. None of
    // these slots is one that IsRefused turns down, so an offer takes hold at once and is not
    // repeated every frame.
    for (const auto& offer : offers)
        if (offer.offered != shown[size_t(offer.slot)])
            SetMenuNotify(offer.slot, offer.offered);
    // Slot 33 has no row above: this place only withdraws it.
    if (IsLimited(LIMIT_UI_EVENT_ALARM))
        SetMenuNotify(33, false);
}

void CFShortCutMenuDlg::ShowStamina()
{
    constexpr uint32_t limitsPlay = 0x8; // of the server's attributes
    constexpr int32_t height = 51, column = 204, fresh = 409, spent = 358, low = 307, enough = 11;
    const int32_t now = FindSelf()->GetPersonInfo()->GetStamina();
    CDUIButton* const button = Button(kStamina);
    // Text and texture are set only when the value differs from the one last shown.
    if (!button || !pclClient->HasServerAttribute(limitsPlay) || now == shownStamina)
        return;
    shownStamina = now;
    // The texture row follows the value: 11 and more takes the row at 409, 1 to 10 the one at 307,
    // 0 and less the one at 358.
    const int32_t top = now >= enough ? fresh : now <= 0 ? spent : low;
    button->SetText(Format(u"%d", now));
    button->SetTextureRect({ 0, top, column, top + height });
}

// New ones are news until the player has opened the window.
void CFShortCutMenuDlg::MarkLetters()
{
    const CFLetterDlg* const letters = pclClient->GetDialog<CFLetterDlg>();
    const int32_t unread = letters ? letters->CountUnread() : 0;
    // Only a rising count makes news: going from 2 to 3 sets the mark, while going from 3 to 2
    // leaves it as it is. It goes when nothing is unread or the window is visible. A missing
    // window counts as 0 unread, so the test below never reaches its null pointer.
    if (unread > unreadLetters)
    {
        news.set(kLetters);
        // MarkNews runs next and drops the news of slots that are in seen.
        seen.reset(kLetters);
    }
    else if (!unread || letters->IsVisible())
        news.reset(kLetters);
    unreadLetters = unread;
    if (CDUIButton* const button = Button(kLetters))
        button->SetAlpha(unread ? 1 : 0.5f);
    SetButtonBlink(kLetters, news[kLetters]);
}

// While the menu is folded, its own button blinks for the others.
void CFShortCutMenuDlg::MarkNews()
{
    // Unfolding the menu counts as seeing its news: the slots enter seen here and lose their mark
    // on the next call. kBuffs, 52 and kLetters are left out and keep theirs.
    news &= ~seen;
    if (expanded)
        seen |= news & ~(Slots().set(kBuffs).set(52).set(kLetters));
    // News of a slot that is not shown must not make the button blink, as unfolding would reveal
    // nothing.
    SetButtonBlink(kMenuOpen, !expanded && (news & shown).any());
}

// --- The item that was gained ---

void CFShortCutMenuDlg::ShowItemMessage(int32_t unique, int32_t count)
{
    const CDUIButton* const booty = Button(kBooty);
    const char16_t* const itemName = pclClient->GetItemManager()->GetItemName(unique);
    if (!booty || !itemName)
        return;
    // A name of 12 characters keeps its first 10 and gets three dots; one of exactly 10 stays
    // whole.
    constexpr size_t most = 10;
    std::u16string name = itemName;
    if (name.size() > most)
        name = name.substr(0, most) + u"...";
    itemMessage->SetLocation(booty->GetX() - itemMessage->GetWidth(), booty->GetY() + itemMessage->GetHeight() / 2);
    itemMessage->SetText(InterfaceText(2960).With(u"itemname", name, u"$num", count));
    itemMessage->SetVisible(true);
    // An alpha above 0 is what makes Action run ItemMessageStep. A further gain starts the message
    // again from its full strength and place.
    itemMessageAlpha = 1;
    lastFloat = ui::Clock();
}

// The fade goes by the clock, the rise by calls. At 0.7 a second, 100 milliseconds take away 0.07,
// and the message is gone after about 1.4 seconds.
void CFShortCutMenuDlg::ItemMessageStep()
{
    constexpr int32_t rise = 2;
    constexpr float fade = 0.7f; // a second
    itemMessage->MoveBy(0, -rise);
    itemMessageAlpha -= fade * float(ui::Clock() - lastFloat) / 1000;
    lastFloat = ui::Clock();
    // The last step usually passes below 0, hence the clamp for drawing; the raw value ends the
    // steps.
    itemMessage->SetFontAlpha(std::max(itemMessageAlpha, 0.0f));
    itemMessage->SetVisible(itemMessageAlpha > 0);
}

// How many of ten battles are left until the reward.
void CFShortCutMenuDlg::UpdateBattleCount()
{
    const CDUIButton* const button = Button(kHuntReward);
    if (!button || !shown[kHuntReward] || !FindSelf())
        return;
    // Gives 10 to 1 and never 0: a counter of 13 leaves 7, and one of 20 leaves 10.
    const int32_t left = 10 - FindSelf()->GetBattleCounter() % 10, width = battleTens->GetWidth();
    const auto show = [&](CDUIImageStatic& image, int32_t x, int32_t digit)
    {
        image.SetLocation(button->GetX() + x, button->GetY() + 11);
        // The digits lie side by side in the texture, so digit 7 starts at seven widths.
        image.SetTextureRect({ digit * width, 0, (digit + 1) * width, image.GetHeight() });
        image.SetVisible(true);
    };
    const bool two = left == 10;
    // For 10 the first image shows the 1 at offset 6 and the second the 0 at 24. Any other number
    // needs just the first image, at 15.
    show(*battleTens, two ? 6 : 15, two ? 1 : left);
    battleCount->SetVisible(false);
    if (two)
        show(*battleCount, 24, 0);
}

// --- Special modes ---

void CFShortCutMenuDlg::ShowOnly(const Slots& wanted)
{
    // Must be taken before the loop changes shown. A second mode entered without RestoreButtons
    // would save the reduced set instead of the full one.
    saved = shown;
    for (int32_t slot = 0; slot < kSlots; slot++)
        SetMenuNotify(slot, wanted[size_t(slot)]);
}

void CFShortCutMenuDlg::ShowBasicButtons() { ShowOnly(Slots().set(kFriends).set(kLetters).set(kBuffs)); }

void CFShortCutMenuDlg::ShowBasicButtonsWithStage()
{
    // The booty button keeps the state it has, while slots not named here are withdrawn.
    ShowOnly(Slots().set(kFriends).set(kLetters).set(kBuffs).set(kStage).set(kBooty, shown[kBooty]));
}

void CFShortCutMenuDlg::ShowFriendButtonOnly() { ShowOnly(Slots().set(kFriends)); }

void CFShortCutMenuDlg::RestoreButtons()
{
    // A booty button that is shown by now stays, whatever was saved. The other slots pass through
    // SetMenuNotify, so one that is refused in the meantime does not come back.
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (slot != kBooty || !shown[kBooty])
            SetMenuNotify(slot, saved[size_t(slot)]);
}
