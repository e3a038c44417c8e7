// The clock of a quest that has to be done in time.
#include "core/WindowIds.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

// A periodic Action reads the remaining time and refreshes the tooltip, the digits and the alarm.
// The pace is part of the state: Show starts it at 500 ms, ShowAlarm goes to 100 ms in the last
// minute and stops it at the end, after which the window stays still until Show is called again.
class CFQuestTimeAttackInfoDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

private:
    void ShowHint(const PersonQuestProgress& quests);
    void ShowAlarm(int32_t left);
    void ShowFrame(int32_t frame);

    CDUIStatic* time = nullptr;
    CDUIImageStatic* alarm = nullptr;
    CDUIImageStatic* hint = nullptr;
    // Clock value at which the alarm last went on or off.
    uint32_t alarmChanged = 0;
};

const DialogLayout& CFQuestTimeAttackInfoDlg::Layout() const
{
    using D = CFQuestTimeAttackInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::time>(5183, u"statictext_time", kLineCentre),
        Bind<&D::alarm>(5184, u"imagestatic_switch", kNoMouse | kHidden),
        Bind<&D::hint>(5185, u"imagestatic_tooltip"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestTimeAttackInfo/DLG_QuestTimeAttackInfo.ddf",
        .dialog = u"dialog_questtimeattackinfo",
        .controls = controls,
        .actionMs = kOnDemand,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFQuestTimeAttackInfoDlg, kQuestTimerWindow);

static constexpr int32_t kUsualPause = 500, kLastMinutePause = 100;

void CFQuestTimeAttackInfoDlg::Show()
{
    SetVisible(true);
    alarm->SetVisible(false);
    SetAction(true, kUsualPause);
    // Fills the window at once instead of after the first pause. It has to follow SetAction,
    // because ShowAlarm may choose another pace or stop the ticking.
    Action();
}

void CFQuestTimeAttackInfoDlg::Action()
{
    constexpr int32_t second = 1000;
    const PersonQuestProgress* const quests = FindOwnQuests();
    if (!quests)
        return;
    ShowHint(*quests);
    const int32_t left = quests->TimeAttackRemaining(pclClient->GetClock());
    // The parts are not padded with zeros: 3,725,000 ms gives "1 : 2 : 5".
    time->SetText(Format(u"%d : %d : %d", left / 3'600'000, left / second % 3600 / 60, left / second % 60));
    ShowAlarm(left);
}

void CFQuestTimeAttackInfoDlg::ShowHint(const PersonQuestProgress& quests)
{
    constexpr int32_t running = 128, met = 129, over = 131;
    int32_t quest, step;
    if (!quests.GetTimeAttack(quest, step))
        return;
    const char16_t* const title = Quests().GetQuestTitle(quest);
    cltCharClient* const self = FindOwnChar();
    const bool isMet = self && self->AreAllQuestConditionsMet(quest);
    // Being over comes before the conditions, so a late player sees that text even with all of
    // them met. If the own character is not found, the conditions count as not met.
    hint->SetToolTipText(quests.IsTimeAttackOver(pclClient->GetClock())
                             ? ToolTipText(over).With(u"quest", title)
                             : ToolTipText(isMet ? met : running)
                                   .With(u"quest", title, u"npcname", FindKindName(Quests().FindListedQuest(quest))));
}

void CFQuestTimeAttackInfoDlg::ShowFrame(int32_t frame)
{
    constexpr int32_t width = 149, height = 59;
    // The frames lie one below the other in the texture: frame 1 covers the rows from 59 to 118.
    alarm->SetTextureRect({ 0, frame * height, width, (frame + 1) * height });
}

// It blinks in the last minute, faster as the end comes near, and stays red when the time is over.
void CFQuestTimeAttackInfoDlg::ShowAlarm(int32_t left)
{
    constexpr int32_t lastMinute = 60'000;
    constexpr uint32_t lit = 200;
    if (left >= lastMinute)
        return;
    if (left <= 0)
    {
        ShowFrame(1);
        alarm->SetVisible(true);
        // Nothing changes any more, so this was the last tick; the alarm stays visible because no
        // later call can blink it off.
        SetAction(false);
        return;
    }
    // Blinking needs finer steps than the usual 500 ms, as the alarm is lit for about 200 ms.
    SetAction(true, kLastMinutePause);
    ShowFrame(0);
    const uint32_t now = pclClient->GetClock();
    const uint32_t dark = left < 10'000 ? 500 : left < 30'000 ? 900 : 2000;
    // With 25 seconds left it is dark for about 900 ms and lit for about 200. The exact change
    // waits for the next tick. The unsigned difference stays right when the clock wraps round.
    if (now - alarmChanged <= (alarm->GetVisible() ? lit : dark))
        return;
    alarm->SetVisible(!alarm->GetVisible());
    alarmChanged = now;
}
