/*
 * Draws the time left in a turn as a shrinking bar with up to two digits, and below that the
 * experience gained. Action redraws bar and digits from the battle's room while the dialog is
 * visible, and hides everything once no battle runs. The experience takes its own path: SetExpGain
 * stores it, then shows a label that depends on the party's shared rate, then the number. Hide
 * clears the experience, whereas Show brings back the label if it was on.
 */
#include "dialogs/battle/CFBattleTimer.h"

#include "dialogs/community/CFPartyDlg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/EventRates.h"
#include "game/event/cltEventSwitchTable.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFBattleTimer::Layout() const
{
    using D = CFBattleTimer;
    static constexpr ControlBinding controls[] = {
        Bind<&D::bar>(4467, u"statictext_gagebar", kNoMouse), Bind<&D::tens>(4468, u"statictext_number", kNoMouse),
        Bind<&D::ones>(4469, u"statictext_number1", kNoMouse),
        Bind<&D::label>(4470, u"statictext_exptext", kHidden | kNoMouse),
        Bind<&D::labelTwice>(4471, u"statictext_exptextX2", kHidden | kNoMouse),
        Bind<&D::labelThrice>(4472, u"statictext_exptextX3", kHidden | kNoMouse),
        Bind<&D::digits>(4473, u"statictext_expnum1", kHidden | kNoMouse), // all made from one
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/BattleTimer/DLG_BattleTimer.ddf",
        .dialog = u"dialog_BattleTimer",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::FightOver | Moment::Entry,
    };
    return layout;
}
REGISTER_DIALOG(CFBattleTimer, CFBattleTimer::kId);

void CFBattleTimer::OnCreate()
{
    constexpr int32_t kOverBar = -7;
    // Kept because Action narrows the bar itself; later widths must be reckoned from the full one.
    fullWidth = bar->GetWidth();
    tens->SetLocation(tens->GetX(), kOverBar);
    for (int32_t i = 0; i < kDigits; i++)
        digits[i]->MoveBy(i * digits[i]->GetWidth(), 0);
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY());
}

void CFBattleTimer::Show()
{
    SetVisible(true);
    ShowExpLabel(expShown);
}

void CFBattleTimer::Hide()
{
    SetVisible(false);
    exp = 0;
    ShowExpLabel(false);
}

void CFBattleTimer::Action()
{
    constexpr int32_t kBarWidth = 274, kBarHeight = 9, kDigitWidth = 41, kDigitHeight = 34, kSecond = 1000;
    if (!IsVisible())
        return;
    const cltBattleManagerClient& battle = pclClient->GetBattleManager();
    if (!battle.IsRunning())
        return Hide();
    const cltBattleRoomInfo& room = *battle.GetRoom(0);
    const int32_t left = room.GetTurnTimeLeft();
    // The limit is in seconds, the time left in milliseconds. At least 1, so that a limit of 0
    // does not lead to a division by zero.
    const int64_t whole = std::max<int64_t>(int64_t(room.GetTurnTimeLimit()) * kSecond, 1);
    const bool mine = battle.IsOwnTeamTurn();

    // With 12000 ms left of 30 s and a full width of 300, the bar is 120 wide. The product is
    // taken in 64 bits so that it cannot overflow.
    bar->SetWidth(int32_t(int64_t(left) * fullWidth / whole));
    bar->SetTextureRect({ 0, mine ? 0 : kBarHeight, kBarWidth, mine ? kBarHeight : 2 * kBarHeight });
    const auto show = [&](CDUIStatic* digit, int32_t value)
    {
        // Both the bar and the digits have two rows of pictures: the upper for the own team's
        // turn, the lower for the other's.
        const int32_t row = mine ? 0 : kDigitHeight;
        digit->SetTextureRect({ kDigitWidth * value + 1, row + 1, kDigitWidth * (value + 1), row + kDigitHeight });
    };
    // Capped at 9, since the sheet has one picture for each digit. With 12999 ms left the tens
    // show 1 and the ones 2.
    const int32_t ten = std::min(left / (10 * kSecond), 9);
    tens->SetVisible(ten > 0);
    show(tens, ten);
    show(ones, left / kSecond % 10);
    const int32_t step = tens->GetWidth();
    ones->SetLocation(tens->GetX() + (ten > 0 ? step : step / 2), tens->GetY()); // a lone digit: the middle
}

void CFBattleTimer::SetExpGain(uint32_t low, uint32_t high)
{
    const cltCharClient* const own = FindOwnChar();
    if (own && own->GetStatus().Test(cltCharStatus::Battleground))
        return;
    // The high half is widened before the shift, as a 32-bit value cannot be shifted by 32. High 1
    // and low 5 give 4294967301.
    exp = int64_t(uint64_t(high) << 32 | low);
    ShowExpLabel(true);
    ShowExpNumber();
}

int32_t GetSharedExpRate()
{
    constexpr int32_t kPartyEvent = 8, kFewest = 2; // who share
    const cltEventSwitchTable& events = pclClient->GetEventSwitches();
    const CFPartyDlg* const party = pclClient->GetDialog<CFPartyDlg>();
    const cltCharClient* const own = FindOwnChar();
    // The tests run from left to right: own and party must be known to exist before the later ones
    // use them.
    const bool shared = own && party && party->IsInParty() && events.IsEventOn(kPartyEvent, own->GetLevel());
    // The rates are counted from the smallest party that shares: two members ask for entry 0,
    // three for entry 1. Without a shared event the result is 0.
    return shared ? GetPartyExpRate(party->GetMemberCount() - kFewest) : 0;
}

void CFBattleTimer::ShowExpLabel(bool on)
{
    constexpr int32_t kTwice = 200, kThrice = 300;
    const int32_t rate = GetSharedExpRate();
    expShown = on;
    // All three are hidden first, because the rate may have changed since the last call and a
    // different label may still be on.
    for (CDUIStatic* const each : { label, labelTwice, labelThrice })
        each->SetVisible(false);
    (rate == kTwice ? labelTwice : rate == kThrice ? labelThrice : label)->SetVisible(on);
    // Switching on leaves the digits alone; ShowExpNumber decides how many of them are seen.
    if (!on)
        for (CDUIStatic* const digit : digits)
            digit->SetVisible(false);
}

void CFBattleTimer::ShowExpNumber()
{
    constexpr int32_t kWidth = 27, kHeight = 33;
    const std::u16string text = Format(u"%d", exp);
    for (size_t i = 0; i < kDigits; i++)
    {
        digits[i]->SetVisible(i < text.size());
        // The digit's value picks its picture: a 7 is cut from x 189 to 216. Places beyond the end
        // of the text stay hidden.
        if (i < text.size())
            digits[i]->SetTextureRect({ kWidth * (text[i] - u'0'), 0, kWidth * (text[i] - u'0' + 1), kHeight });
    }
}
