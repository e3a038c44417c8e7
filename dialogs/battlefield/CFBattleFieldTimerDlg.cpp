/*
 * Shows the times of a battlefield: a text countdown ahead of the battle, and a gauge with two
 * digits for the running turn. The names of the sides and the experience won have their places
 * here too. Action renews the start button and the text every 200 ms, while DrawHookBefore takes
 * the turn's time from the room and hides the dialog as soon as the phase is not kInBattle. The
 * room's state decides almost everything, so it is asked anew in each method instead of being
 * stored.
 */
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"

#include "dialogs/battle/CFBattleTimer.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFBattleFieldTimerDlg::Layout() const
{
    using D = CFBattleFieldTimerDlg;
    static constexpr const char16_t* kSides[] = { u"name0", u"name1" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::gauge>(7998, u"imagestatic_gagebar", kNoMouse),
        Bind<&D::tens>(7999, u"imagestatic_num1", kNoMouse),
        Bind<&D::ones>(8000, u"imagestatic_num2", kNoMouse),
        Bind<&D::expDigits>(8002, u"statictext_expnum%d", From(1), kHidden),
        Bind<&D::start>(8010, u"button_start", kHidden, Click<&D::StartBattle>),
        Bind<&D::timer>(8011, u"statictext_timer", kLineCentre, kNoMouse),
        Bind<&D::expLabel>(8012, u"statictext_exptext", kHidden),
        Bind<&D::expLabelTwice>(8013, u"statictext_exptextX2", kHidden),
        Bind<&D::expLabelThrice>(8014, u"statictext_exptextX3", kHidden),
        Bind<&D::names>(8015, u"statictext_%s", Each{ kSides }, kHidden),
        Bind<&D::versus>(8017, u"statictext_vs", kLineCentre, kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/FBattleFieldTimerDlg/DLG_BattleFieldTimer.ddf",
        .dialog = u"dialog_battlefieldtimer",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTimerDlg, CFBattleFieldTimerDlg::kId);

void CFBattleFieldTimerDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    // Read before DrawHookBefore scales the gauge for the first time; later it would be a
    // shortened width.
    fullWidth = gauge->GetWidth();
    SetPosition((screen.width - GetWidth()) / 2, GetY());
    // The dialog lies at the screen's top; these two belong into its middle.
    constexpr int32_t kAbove = 40;
    // A control's place counts from the dialog and not from the screen, hence the dialog's own y
    // is taken off.
    const int32_t middle = (screen.height - start->GetHeight()) / 2 - GetHeight() - GetY();
    start->SetLocation((GetWidth() - start->GetWidth()) / 2, middle);
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // For observers, and in rooms without a map window, the text stays where the layout put it.
    if (room.HasMapWindow() && !pclClient->IsObserver())
        timer->SetLocation((GetWidth() - timer->GetWidth()) / 2,
            (screen.height - timer->GetHeight()) / 2 - start->GetHeight() / 2 - GetHeight() - GetY() - kAbove);
    constexpr int32_t kOutlined = 2; // it stands over the field itself
    timer->SetTextEffect(kOutlined);
    // Picks up a status the room already holds when the dialog is created.
    if (const auto status = room.GetStatusNow(room.GetOwnTeam()))
        SetApplyCountdown(*status);
    constexpr Point kRates{ -53, 6 };
    constexpr int32_t kFirstName = -183;
    for (CDUIStatic* const label : { expLabelTwice, expLabelThrice })
        label->MoveBy(kRates.x, kRates.y);
    // A negative x puts the first name to the left of the dialog's own edge.
    names[0]->SetLocation(kFirstName, names[0]->GetY());
}

void CFBattleFieldTimerDlg::Show()
{
    SetVisible(true);
    // Brings the button up to date at once instead of with the next Action.
    UpdateStartButton();
}

void CFBattleFieldTimerDlg::Hide()
{
    SetVisible(false);
    // Hidden one by one as well, so that a later Show does not bring back the experience of an
    // earlier ShowExp.
    for (CDUIStatic* const label : { expLabel, expLabelTwice, expLabelThrice })
        label->SetVisible(false);
    for (CDUIStatic* const digit : expDigits)
        digit->SetVisible(false);
}

// --- Turns -----------------------------------------------------------------------------------------------------------

void CFBattleFieldTimerDlg::ShowDigit(CDUIImageStatic& digit, uint32_t number, bool mine) const
{
    // Takes the last decimal digit of number: 37 gives 7, cut from x 288 to 328. The upper row of
    // the picture is for the own turn, the row 34 pixels below for the other side's.
    constexpr int32_t kWidth = 41, kHeight = 34;
    const int32_t left = kWidth * int32_t(number % 10), top = mine ? 0 : kHeight;
    digit.SetTextureRect({ left + 1, top + 1, left + kWidth, top + kHeight });
}

void CFBattleFieldTimerDlg::DrawHookBefore(int32_t, int32_t)
{
    constexpr int32_t kGaugeWidth = 274, kGaugeHeight = 9, kSound = 109;
    constexpr uint32_t kSecond = 1000, kLastSeconds = 5;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    if (room.GetPhase() != cltBattleFieldRoomInfoClient::kInBattle)
        return Hide();
    const uint32_t left = room.GetRemainingTurnTime(), whole = room.GetTurnLimit(), seconds = left / kSecond;
    // Without a turn limit there is no share to show, and the division below would be by zero.
    if (whole == 0)
        return;
    const bool mine = pclClient->GetBattleField().IsOwnTeamActive();
    gauge->SetTextureRect({ 0, mine ? 0 : kGaugeHeight, kGaugeWidth, mine ? kGaugeHeight : 2 * kGaugeHeight });
    // Multiplied in 64 bits before the division: 15000 of 60000 ms at a full width of 274 gives
    // 68.
    gauge->SetWidth(int32_t(uint64_t(left) * uint64_t(fullWidth) / whole));
    tens->SetVisible(seconds >= 10);
    // ShowDigit keeps the last digit alone, so without the cap 105 seconds would read 05; with it
    // they read 95.
    ShowDigit(*tens, std::min(seconds / 10, 9u), mine);
    ShowDigit(*ones, seconds, mine);
    // Below ten seconds the tens are hidden, and the ones move half a digit to the left into the
    // middle of the pair.
    ones->SetLocation(tens->GetX() + tens->GetWidth() / (seconds >= 10 ? 1 : 2), ones->GetY());
    // This runs with every drawing, so announced remembers the second last sounded and limits the
    // sound to one per second. The exchange stands last in the condition: it must not store a
    // second for which no sound is due.
    if (mine && seconds <= kLastSeconds && std::exchange(announced, seconds) != seconds)
        pclClient->QueueEffectSound(kSound);
}

// --- Before the battle -----------------------------------------------------------------------------------------------

// Some fields begin when the server says so, and who watches has nothing to prepare.
void CFBattleFieldTimerDlg::SetApplyCountdown(const BFApplyInfo& info)
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const bool ofServers = room.GetRoomKind() == bf::All && room.GetMode() == 1;
    const bool tells = room.HasMapWindow() && !room.IsHousingSolHunt() && !ofServers && !pclClient->IsObserver();
    // 0 means that there is no countdown to tell, and Action then leaves the text empty.
    countdown.Start(tells ? info.applyTime : 0);
}

// Who has opened the battlefield may begin before the time is over.
void CFBattleFieldTimerDlg::UpdateStartButton()
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const BFApplyInfo* const status = room.GetStatus(room.GetOwnTeam());
    // status is tested first, as the terms after it read from it. Without a status the button is
    // hidden, yet the timer below stays visible.
    start->SetVisible(status && !room.IsRunning() && status->entry == 0 && !status->hidesTimer && room.GetMode() == 2 &&
                      room.IsLeader());
    timer->SetVisible(!status || !status->hidesTimer);
}

void CFBattleFieldTimerDlg::StartBattle()
{
    constexpr int32_t kSound = 119;
    // Merely asks the server. The button is not hidden here; that follows in UpdateStartButton
    // once the room's state has changed.
    Send(kRequestBFApplyEnd, FieldRoom().GetRoomId());
    pclClient->QueueEffectSound(kSound);
}

void CFBattleFieldTimerDlg::Action()
{
    constexpr int32_t kText = 4246;
    UpdateStartButton(); // the guild may have another master by now, or the raid group another leader
    timer->SetText(countdown.GetLeft() > 0 ? countdown.GetText(InterfaceText(kText), false) : std::u16string());
}

// --- Experience and sides --------------------------------------------------------------------------------------------

void CFBattleFieldTimerDlg::ShowExp(int32_t value)
{
    constexpr int32_t kWidth = 27, kHeight = 33;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    if (room.GetRoomKind() == bf::All || room.GetRoomDef().flags & BFRoomDef::kNoExperience)
        return;
    const std::u16string text = Format(u"%d", value);
    const int32_t rate = GetSharedExpRate();
    // All three are hidden first, so that the label of an earlier rate does not stay beside the
    // new one. A rate other than 200 or 300 gets the plain label.
    for (CDUIStatic* const label : { expLabel, expLabelTwice, expLabelThrice })
        label->SetVisible(false);
    (rate == 300 ? expLabelThrice : rate == 200 ? expLabelTwice : expLabel)->SetVisible(true);
    // Filled from the left: 125 uses the first three places and hides the rest, and the 2 is cut
    // from x 54 to 81. value must not be negative, because a minus sign has no picture.
    for (size_t i = 0; i < kDigits; i++)
    {
        expDigits[i]->SetVisible(i < text.size());
        if (i < text.size())
            expDigits[i]->SetTextureRect({ kWidth * (text[i] - u'0'), 0, kWidth * (text[i] - u'0' + 1), kHeight });
    }
}

void CFBattleFieldTimerDlg::SetSideInfo(const BFCharCount& side)
{
    constexpr int32_t kFirst = 4863, kSecond = 4862, kVersus = 864;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    if (room.GetRoomKind() != bf::All && room.GetRoomKind() != bf::HousingGuildHunter)
        return;
    versus->SetText(InterfaceText(kVersus).Get());
    versus->SetVisible(true);
    // The side number comes with the record and is used as an index into names. The versus text
    // has been set by then, whatever the number is.
    if (side.side >= std::size(names))
        return;
    const bool known = side.count > 0 && !side.name.empty();
    // Side 0 is aligned to the right and side 1 to the left, so the two texts face each other.
    names[side.side]->SetTextAndFormat(
        InterfaceText(side.side ? kSecond : kFirst).With(u"$num", int32_t(side.count)).c_str(),
        side.side ? kLineLeft : kLineRight);
    // In a room of kind bf::All the text appears even with a count of 0; in the other kind it
    // needs both a count and a name.
    names[side.side]->SetVisible(room.GetRoomKind() == bf::All || known);
}
