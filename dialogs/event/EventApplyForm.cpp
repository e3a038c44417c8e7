/*
 * Runs the application window shared by three events, told apart by the content number that picks
 * a row of the event table and a layout. OnCreate writes the fixed texts, takes the phase over
 * from the event manager and shows the window. SetEventState stores a new phase with the time text
 * that belongs to it, then calls Action, which works out from the phase and the player's own event
 * record which button is seen, and writes the time. Apply and GiveUp send requests and change
 * nothing here; the buttons follow once the player's record does.
 */
#include "dialogs/event/EventApplyForm.h"

#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFlowerActionApplyDlg.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventContentsManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/EventContents.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <cstdlib>

static constexpr int32_t kOpen = 1; // one can apply

struct EventApplyForm::Event
{
    MenuButton button;
    int32_t lowestLevel;
    TextId title;
    const char16_t* place; // of the name in the title
    TextId name, about, untilStart;
    bool countsOn; // past the end of a phase
};

const EventApplyForm::Event& EventApplyForm::GetEvent() const
{
    // The rows stand in the order of the content numbers, as the layouts do: content 1 is flowers,
    // 2 fishing, 3 the quiz. Another number would read outside the table.
    static constexpr Event events[] = {
        { kFlowerEventButton, 20, InterfaceText(6044), u"OPENEVENTNAME01", InterfaceText(6058), InterfaceText(6045),
            InterfaceText(6046), false },
        { kFishingEventButton, 20, InterfaceText(2142), u"OPENEVENTNAME02", InterfaceText(2141), InterfaceText(2143),
            InterfaceText(6046), false },
        { kQuizEventButton, 60, InterfaceText(6044), u"OPENEVENTNAME01", InterfaceText(6069), InterfaceText(6068),
            texts::ApplyTimes, true },
    };
    return events[content - 1];
}

const DialogLayout& EventApplyForm::Layout() const
{
    using D = EventApplyForm;
    // The three dialogs number their controls alike, so one list serves them from its first id:
    // with 14931 the apply button is 14937 and the give-up button 14939. The name of the give-up
    // control is passed in because its spelling differs.
    static constexpr auto controls = [](int32_t first, const char16_t* giveUpName)
    {
        return std::to_array<ControlBinding>({
            Unnamed<CDUIImageStatic>(first, u"imagestatic_title", kNoMouse),
            Unnamed<CDUIImageStatic>(first + 1, u"imagestatic_explain", kNoMouse),
            Bind<&D::title>(first + 2, u"statictext_title", kLineCentre),
            Bind<&D::explanation>(first + 3, u"statictext_explain"),
            Bind<&D::about>(first + 4, u"statictext_eventexplain"),
            Unnamed<CDUIColorStatic>(first + 5, u"colorstatic_waitcount"),
            Bind<&D::apply>(first + 6, u"button_apply", kHidden, Click<&D::Apply>),
            Bind<&D::giveUp>(first + 8, giveUpName, kHidden, Click<&D::GiveUp>),
            Unnamed<CDUIButton>(first + 9, u"button_no", kHidden),
            CloseButton(u"button_exit", Click<&D::CloseWindow>),
        });
    };
    // Static, because the layouts hold a view of these arrays and are returned by reference.
    static constexpr auto flowers = controls(14931, u"button_GiveUp"), fishing = controls(14954, u"button_giveup"),
                          quiz = controls(14943, u"button_giveup");
    static constexpr auto form =
        [](const char16_t* file, const char16_t* dialog, std::span<const ControlBinding> bindings)
    {
        return DialogLayout{
            .file = file, .dialog = dialog, .controls = bindings, .reopen = Reopen::Closes, .actionMs = 200
        };
    };
    static constexpr DialogLayout layouts[] = {
        form(u"DUI/Data/EventContents/DLG_EventFlowerAction.ddf", u"dialog_EventFlowerActionApply", flowers),
        form(u"DUI/Data/EventContents/DLG_EventFish.ddf", u"dialog_eventfishapply", fishing),
        form(u"DUI/Data/EventContents/DLG_EventOXQuiz.ddf", u"dialog_eventoxquizApply", quiz),
    };
    return layouts[content - 1];
}
REGISTER_DIALOG(CFEventFlowerActionApplyDlg, CFEventFlowerActionApplyDlg::kId);
REGISTER_DIALOG(CFEventFishApplyDlg, CFEventFishApplyDlg::kId);
REGISTER_DIALOG(CFEventOXQuizApplyDlg, CFEventOXQuizApplyDlg::kId);

void EventApplyForm::OnCreate()
{
    constexpr int32_t gap = 4;
    const Event& event = GetEvent();
    title->SetText(event.title.With(event.place, event.name.Get()));
    for (CDUIColorStatic* const text : { explanation, about })
        text->SetLineSpacing(gap);
    about->SetText(event.about.Get());
    // Without a manager the phase stays 0, which is not kOpen, so the apply button remains hidden.
    if (const auto* const manager = cltEventContentsManagerClient::Find(content))
        SetEventState(manager->GetPhase());
    SetVisible(false);
    Show(); // to those who are old enough
}

void EventApplyForm::Appear() { PlaceBesideMenuButton(*this, GetEvent().button, kBelowMenuButton); }
int32_t EventApplyForm::GetLowestLevel() const { return GetEvent().lowestLevel; }

void EventApplyForm::SetEventState(int32_t state)
{
    constexpr int32_t prepares = 2, begins = 3, plays = 4;
    const TextId times[] = { GetEvent().untilStart, InterfaceText(6059), InterfaceText(6061), InterfaceText(2144),
        InterfaceText(2145), InterfaceText(2146) };
    phase = state;
    // Phase 1 takes times[0], phase 6 takes times[5]. Another number keeps the time text that was
    // there before.
    if (state >= kOpen && state <= std::ssize(times))
        time = times[state - kOpen];
    // Phases without a branch here, such as 5, leave the explanation as it is.
    if (state == prepares)
        about->SetText(InterfaceText(6080).Get());
    else if (state == begins || state == plays)
        about->SetText(InterfaceText(6081).Get());
    // Comes last, as it reads the phase and the time text set above.
    Action();
}

std::u16string EventApplyForm::GetTimeText() const
{
    const auto* const manager = cltEventContentsManagerClient::Find(content);
    const int32_t left = manager ? manager->GetTimeLeft() : 0;
    // Whole seconds from milliseconds: 125000 gives 125, told as 2 minutes and 5 seconds. At -3000
    // the quiz shows 3 seconds, the other two events 0.
    const int32_t seconds = (GetEvent().countsOn ? std::abs(left) : std::max(left, 0)) / 1000;
    return time.With(u"$level", std::max(GetLowestLevel(), 1), u"$min", seconds / 60, u"$second", seconds % 60);
}

void EventApplyForm::Action()
{
    cltCharClient* const self = FindOwnChar();
    const bool takesPart = self && self->GetEventContents().type == content;
    // The give-up button depends on taking part alone and so outlasts phase 1, whereas applying
    // ends with it.
    apply->SetVisible(phase == kOpen && !takesPart);
    giveUp->SetVisible(takesPart);
    explanation->SetText(GetTimeText());
}

void EventApplyForm::Apply()
{
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return;
    // The first reason that holds is the one told: a party member in battle hears 3105, not 1295.
    // 0 stands for no reason, and the request goes out.
    const int32_t refusal = self->GetPartyId() > 0 || self->GetRaidGroupId() > 0                   ? 3105
                            : self->IsInBattle() || person->GetMaster().GetLife() < 1              ? 1295
                            : self->GetLeagueEntry() || self->GetStatus().Test(entered::Elsewhere) ? 3149
                                                                                                   : 0;
    if (refusal)
        return Tell(NotifyText(refusal));
    Send(GAMEMSG_REQUEST_EVENTCONTENTS_APPLY, EventContentsApply{ .content = content });
}

void EventApplyForm::GiveUp()
{
    cltCharClient* const self = FindOwnChar();
    // Type 0 matches no content number, so there is nothing to give up and no question is asked.
    if (self && self->GetEventContents().type != 0)
        AskToSend(texts::GiveUp, MessageBoxText(1402).Get(), GAMEMSG_REQUEST_EVENTCONTENTS_GIVEUP,
            EventContentsGiveUp{ .content = content });
}

void EventApplyForm::CloseWindow()
{
    // The menu may be absent; the window hides either way.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(GetEvent().button, false);
    Hide();
}
