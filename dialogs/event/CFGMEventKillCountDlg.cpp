/*
 * Shows a hunt as digits made of pictures: the total of all, the goal, the player's own kills and
 * the time left. The setters mostly just store numbers; Action draws them while the dialog is
 * visible and an event is set, and asks for new totals every five seconds. GM events, the highest
 * dungeon and stage battles share the same fields, told apart by mode, and a switch goes through
 * ResetEvent first. For the dungeon the dialog also offers the start and shop buttons in place of
 * the counters.
 */
#include "dialogs/event/CFGMEventKillCountDlg.h"

#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/event/DigitRow.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBattleRoomInfo.h"
#include "game/cltClient.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "game/event/cltGMEventClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

static constexpr int32_t kThousand = 1000;

// Works from the last digit to the first. 305 on five pictures sets 5, 0 and 3 and hides the two
// in front; a plain 0 still shows one digit. Places beyond the row are lost, so 12345 on four
// pictures reads 2345. The span must not be empty, because the first picture gives the size of one
// digit in the texture.
void ShowDigits(std::span<CDUIImageStatic* const> digits, int32_t value, bool leadingZeros)
{
    const int32_t width = digits[0]->GetWidth(), height = digits[0]->GetHeight();
    for (size_t i = digits.size(); i-- > 0; value /= 10)
    {
        const bool isShown = value > 0 || leadingZeros || i + 1 == digits.size();
        digits[i]->SetVisible(isShown);
        digits[i]->SetTextureRect({ value % 10 * width, 0, (value % 10 + 1) * width, height });
    }
}

void HideDigits(std::span<CDUIImageStatic* const> digits)
{
    for (CDUIImageStatic* const digit : digits)
        digit->SetVisible(false);
}

const DialogLayout& CFGMEventKillCountDlg::Layout() const
{
    using D = CFGMEventKillCountDlg;
    static constexpr const char16_t *totals[] = { u"killBGbar", u"killimage" },
                                    *times[] = { u"timeBGBar", u"timeimage", u"timesep0", u"timesep1", u"timesep2" },
                                    *owns[] = { u"mykillBGBar", u"mykillimage" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13339, u"imagestatic_%s", Each{ totals }, kNoMouse),
        Bind<&D::totalDigits>(13341, u"imagestatic_killnum%d", From(1), kNoMouse),
        Bind<&D::totalComma>(13346, u"imagestatic_killcomma", kHidden | kNoMouse),
        Bind<&D::slash>(13348, u"imagestatic_killslash", kNoMouse),
        Bind<&D::goalDigits>(13349, u"imagestatic_killsmallnum%d", From(1), kNoMouse),
        Bind<&D::goalComma>(13354, u"imagestatic_killsmallcomma", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(13376, u"imagestatic_%s", Each{ times }, kNoMouse),
        Bind<&D::clock>(13356, u"imagestatic_timenum%d", From(1), kNoMouse),
        Bind<&D::ownBars>(13381, u"imagestatic_%s", Each{ owns }, kNoMouse),
        Bind<&D::ownDigits>(13365, u"imagestatic_mykillnum%d", From(1), kNoMouse),
        Bind<&D::ownComma>(13369, u"imagestatic_mykillcomma", kHidden | kNoMouse),
        Bind<&D::dungeonLabel>(13375, u"imagestatic_maxlevindunimage", kHidden | kNoMouse),
        Bind<&D::start>(13371, u"button_start", kHidden, Click<&D::BeginRun>),
        Bind<&D::shop>(13372, u"button_shop", kHidden, Click<&D::OpenShop>),
        Bind<&D::shopBar>(13373, u"imagestatic_shopbar", kHidden | kNoMouse),
        Bind<&D::shopText>(13374, u"statictext_shop", kHidden, kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GMEvent/DLG_KillCount.ddf",
        .dialog = u"dialog_monsterkillcount",
        .controls = controls,
        .actionMs = 50,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGMEventKillCountDlg, CFGMEventKillCountDlg::kId, CFGMEventKillCountDlg::kInvasionId);

// Ids of the two unbound pictures in the first Layout entry, in the order of the names in totals;
// they are reached through FindControl.
static constexpr int32_t kTotalBar = 13339, kTotalLabel = 13340;

// One for each of the player's own, and larger ones for all: from where on they play, how often, and up to where.
static constexpr int32_t kOwnEffect = 4;
static constexpr struct
{
    const char16_t* model;
    // ShowTotal plays an effect from first on, then at multiples of step. last silences the small
    // one from 1000 on, where the next two begin.
    int32_t first, step, last;
} kMilestones[] = { { u"NGimg\\Mon_Invasion_Count_S.nif", 100, 100, 999 },
    { u"NGimg\\Mon_Invasion_Count_M.nif", 1000, 100, 99'999 },
    { u"NGimg\\Mon_Invasion_Count_L.nif", 1000, 1000, 99'999 },
    { u"NGimg\\Mon_Invasion_Count_XL.nif", 10'000, 10'000, 99'999 } };

static void PlaceOn(DialogModelSet& effects, int32_t effect, const CDUIControl& bar, Point aside)
{
    effects.PlaceModel(effect, bar.GetX() + bar.GetWidth() / 2 + aside.x, bar.GetY() + bar.GetHeight() / 2 + aside.y);
}

void CFGMEventKillCountDlg::OnCreate()
{
    constexpr float large = 3, small = 2.5f;
    // Reposition counts from this place, so calling it again does not push the dialog further
    // down.
    place = { GetX(), GetY() };
    effects.SetOwner(this);
    effects.LoadModel(kOwnEffect, u"NGimg\\MON_INVASION_DEFENCE.nif", small);
    PlaceOn(effects, kOwnEffect, *ownBars[0], { 0, 2 });
    for (int32_t i = 0; i < int32_t(std::size(kMilestones)); ++i)
    {
        effects.LoadModel(i, kMilestones[i].model, large);
        PlaceOn(effects, i, *FindControl(kTotalBar), { 5, 10 });
    }
    const int32_t right = (pclClient->GetScreenWidth() - GetWidth()) / 2, height = start->GetHeight();
    start->MoveBy(right, -height); // they stand in the middle of the screen
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ shop, shopBar, shopText })
        control->MoveBy(right, -height / 2);
    SetOptionFlag(DLG_OPTION_MSG_OFF, true); // the game goes on below it
    ResetEvent();
}

void CFGMEventKillCountDlg::ResetEvent()
{
    // Stands for no event and keeps Action idle. 0 is a real number here, used by the dungeon and
    // the battle.
    event = -1;
    goal = total = own = shownOwn = limit = 0;
    startTime = lastRequest = 0;
    // A caller that wants another mode must set it after this call.
    mode = kGmEvent;
    // Lets the effects play again from their first thresholds in the next event.
    for (size_t i = 0; i < milestones.size(); ++i)
        milestones[i] = kMilestones[i].first;
    for (CDUIImageStatic* const picture : { slash, totalComma, goalComma, ownComma })
        picture->SetVisible(false);
    for (const std::span<CDUIImageStatic* const> digits :
        std::initializer_list<std::span<CDUIImageStatic* const>>{ totalDigits, goalDigits, ownDigits, clock })
        HideDigits(digits);
}

void CFGMEventKillCountDlg::SetEvent(
    int32_t newGoal, int32_t newLimit, int32_t newEvent, uint32_t start, int32_t newMode)
{
    // A repeated message for the same event must not clear the counts or restart the clock; a
    // changed goal comes through SetGoal.
    if (newEvent == event)
        return;
    const int32_t kills = own;
    ResetEvent();
    own = kills; // told before the event, it may be
    goal = newGoal;
    limit = newLimit;
    event = newEvent;
    startTime = start;
    mode = newMode;
    for (CDUIImageStatic* const bar : ownBars)
        bar->SetVisible(mode == kGmEvent);
    ShowGoal();
}

void CFGMEventKillCountDlg::ShowGoal()
{
    // Dungeon and battle show no goal, even if one is stored, as the battle's is.
    const bool isShown = mode == kGmEvent && goal > 0;
    slash->SetVisible(isShown);
    goalComma->SetVisible(isShown && goal >= kThousand);
    if (isShown)
        ShowDigits(goalDigits, goal);
}

void CFGMEventKillCountDlg::SetGoal(int32_t ofEvent, int32_t newGoal)
{
    if (ofEvent != event)
        return;
    goal = newGoal;
    ShowGoal();
}

void CFGMEventKillCountDlg::SetTotalKillCount(int32_t count)
{
    // With goal 500 a count of 620 is kept as 500; with goal 0 there is no upper limit. Negative
    // counts become 0.
    total = std::max(count, 0);
    if (goal > 0)
        total = std::min(total, goal);
}

// The player's own count runs up to what it is, one in a tenth of a second.
void CFGMEventKillCountDlg::ShowOwn()
{
    constexpr int32_t max = 9999;
    constexpr uint32_t aKill = 100;
    const uint32_t now = pclClient->GetClock();
    // Holds back only while the display is catching up; the unsigned difference stays right when
    // the clock wraps.
    if (shownOwn > 0 && shownOwn < own && now - lastOwn < aKill)
        return;
    lastOwn = now;
    // The first value appears at once, and so does a lower one: from 0 to 7 in one go, but from 7
    // to 9 by way of 8.
    const int32_t before = std::exchange(shownOwn, shownOwn == 0 || shownOwn > own ? own : std::min(shownOwn + 1, own));
    // Four pictures hold no more than 9999; beyond that the count goes on but the digits stay as
    // they are.
    if (mode != kGmEvent || shownOwn <= 0 || shownOwn > max)
        return;
    ShowDigits(ownDigits, shownOwn);
    ownComma->SetVisible(shownOwn >= kThousand);
    // Plays only on a rise, not each time the same count is redrawn.
    if (shownOwn > before)
        effects.PlayModel(kOwnEffect);
}

void CFGMEventKillCountDlg::ShowTotal()
{
    if (total < 1)
        return; // nobody has beaten one yet
    ShowDigits(totalDigits, total);
    totalComma->SetVisible(total >= kThousand);
    for (size_t i = 0; i < milestones.size(); ++i)
    {
        const auto& effect = kMilestones[i];
        // Skips effects whose threshold is not reached yet or whose range is over.
        if (total < milestones[i] || total > effect.last)
            continue;
        effects.PlayModel(int32_t(i));
        // Moves to the next multiple above the total: 1234 with step 100 gives (12 + 1) * 100 =
        // 1300. A leap over several thresholds therefore plays the effect once.
        milestones[i] = (total / effect.step + 1) * effect.step;
    }
}

// Lower, where a fight leaves room.
void CFGMEventKillCountDlg::Reposition()
{
    constexpr int32_t down = 30;
    SetPosition(place.x, place.y + down);
    if (mode != kHighestDungeon)
        return;
    FindControl(kTotalLabel)->SetVisible(false);
    // The label's visibility also tells that the effects have been moved already;
    // ShowCounters(false) hides it again.
    if (dungeonLabel->GetVisible())
        return;
    dungeonLabel->SetVisible(true);
    for (int32_t i = 0; i < int32_t(std::size(kMilestones)); ++i)
        PlaceOn(effects, i, *FindControl(kTotalBar), { 5, 40 });
}

void CFGMEventKillCountDlg::ShowClock()
{
    constexpr int32_t dungeonLimit = cltMaxlev_IndunManagerClient::kRunMs / 1000, maxMinutes = 99;
    // Without a start time a GM event shows a clock at zero, while the other modes leave it
    // undrawn.
    if (!startTime && mode != kGmEvent)
        return;
    const int32_t allowed = mode == kHighestDungeon ? dungeonLimit : limit;
    const auto gone = int32_t((pclClient->GetClock() - startTime) / 1000);
    const int32_t left = startTime ? std::max(allowed - gone, 0) : 0;
    // Minutes and seconds go out as one number: 754 seconds are 12:34 and become 1234. Minutes
    // stop at 99, so 6100 seconds read 99:40.
    ShowDigits(clock, std::min(left / 60, maxMinutes) * 100 + left % 60, true);
    // Must follow ShowDigits, which has just made every digit visible; below ten minutes the first
    // one is hidden.
    clock[0]->SetVisible(left >= 600);
}

// On a stage the fallen of all who fight there count.
static void RequestStageKills()
{
    // Without a room nothing is sent, and since Action has already noted the time, the next try
    // comes five seconds later.
    const cltBattleRoomInfo* const room = pclClient->GetBattleManager().GetRoom(0);
    if (!room)
        return;
    struct
    {
        int32_t zero = 0, fighters[6] = {};
    } request;
    for (int32_t i = 0; i < int32_t(std::size(request.fighters)); i++)
        request.fighters[i] = room->GetParticipantId(i).value;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_POPSTAGEMONKILLCOUNT, request));
}

void CFGMEventKillCountDlg::Action()
{
    constexpr uint32_t pause = 5000;
    if (!IsVisible() || event < 0)
        return;
    ShowOwn();
    ShowTotal();
    ShowClock();
    const uint32_t now = pclClient->GetClock();
    // lastRequest 0 means none was sent since the reset, so the first request goes out at once.
    // The dungeon mode does not ask here at all.
    if (mode == kHighestDungeon || (lastRequest && now - lastRequest < pause))
        return;
    lastRequest = now;
    if (mode == kBattle)
        RequestStageKills();
    else
        pclClient->GetGMEvents().RequestKillCount(event);
}

// --- The highest dungeon ---------------------------------------------------------------------------------------------

void CFGMEventKillCountDlg::ShowApplyControls(bool on)
{
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ start, shop, shopBar, shopText })
        control->SetVisible(on);
    // The dialog must take messages while its buttons are shown, and lets them through to the game
    // otherwise.
    SetOptionFlag(DLG_OPTION_MSG_OFF, !on);
}

// The bars and signs; the digits show themselves.
void CFGMEventKillCountDlg::ShowCounters(bool on)
{
    // Switching off hides all pictures in the layout but shopBar, which belongs to
    // ShowApplyControls. Switching on shows only those without a store, since the bound ones
    // depend on the mode and the counts.
    for (const ControlBinding& line : Layout().controls)
        for (int32_t i = 0; i < line.count; ++i)
            if (auto* const picture = dynamic_cast<CDUIImageStatic*>(FindControl(line.id + i)))
                if (picture != shopBar && (!on || !line.store))
                    picture->SetVisible(on);
}

void CFGMEventKillCountDlg::OfferTraining(bool hasShop)
{
    // First, because it sets mode back to kGmEvent. It also leaves event at -1, so Action draws no
    // counters while the offer stands.
    ResetEvent();
    mode = kHighestDungeon;
    ShowCounters(false);
    ShowApplyControls(true);
    shop->SetEnabled(hasShop);
    Show();
}

void CFGMEventKillCountDlg::CloseOffer()
{
    ShowApplyControls(false);
    Hide();
}

void CFGMEventKillCountDlg::ShowTraining(uint32_t runStart)
{
    ShowApplyControls(false);
    ShowCounters(true);
    // Takes effect only if the current event is not 0, as after OfferTraining, which leaves -1. It
    // must come before Reposition, which looks at the mode.
    SetEvent(0, 0, 0, runStart, kHighestDungeon);
    Show();
    Reposition();
}

void CFGMEventKillCountDlg::ShowBattle()
{
    constexpr int32_t goals = 99'999, seconds = 1800;
    // Repeated calls during a battle must not restart the 30 minutes. ResetEvent is needed because
    // a dungeon run also uses event 0, and SetEvent would ignore the same number.
    if (mode != kBattle)
    {
        ResetEvent();
        SetEvent(goals, seconds, 0, pclClient->GetClock(), kBattle);
    }
    if (!IsVisible())
        Show();
    Reposition();
}

void CFGMEventKillCountDlg::BeginRun()
{
    SetOptionFlag(DLG_OPTION_MSG_OFF, true); // once is enough
    Send(GAMEMSG_REQUEST_MAXLEV_INDUN_APPLYEND, uint8_t(0));
}

void CFGMEventKillCountDlg::OpenShop()
{
    CloseOffer();
    pclClient->GetOrOpenDialog<CFMaxlevIndunShop>();
}
