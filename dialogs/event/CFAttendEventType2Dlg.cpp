/*
 * Shows attendance as a week of cards, with the opened ones face up. OnCreate asks for the state,
 * and the window stays hidden until SetState fills it; opened is both the count of open cards and
 * the index of the next one. Attend just sends a request, while DayClear opens the card and starts
 * a model over it, which Action then keeps moving. turnStart is 0 until the first such turn and so
 * also tells whether the model is loaded.
 */
#include "dialogs/event/CFAttendEventType2Dlg.h"

#include "dialogs/event/AttendRewards.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltAttendEventInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFAttendEventType2Dlg::Layout() const
{
    using D = CFAttendEventType2Dlg;
    static constexpr const char16_t* numbers[] = { u"0", u"1", u"2", u"3", u"4", u"5", u"6" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13784, u"imagestatic_back", kNoMouse),
        Unnamed<CDUIStatic>(13782, u"statictext_title", kAttendTitle, kLineCentre),
        Bind<&D::page>(13783, u"statictext_page", kLineCentre),
        Bind<&D::period>(13786, u"statictext_eventPeriod"),
        Bind<&D::backs>(13787, u"imagestatic_cardBack_%d", From(0)),
        Bind<&D::fronts>(13796, u"imagestatic_cardFront_%d", From(0), kHidden),
        Bind<&D::checks>(13805, u"imagestatic_check_%d", From(0), kHidden),
        Bind<&D::items>(13815, u"listview_rewardItem%d", From(0)),
        Unnamed<CDUIImageStatic>(13824, u"imagestatic_num_%s", Each{ numbers }, kNoMouse),
        Bind<&D::attend>(13833, u"button_Attend", kAttendTitle, kDisabled, Click<&D::Attend>),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AttendEventDlg/DLG_AttendEventType2.ddf",
        .dialog = u"dialog_attendEventDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFAttendEventType2Dlg, CFAttendEventType2Dlg::kId);

void CFAttendEventType2Dlg::OnCreate() { Send(GAMEMSG_REQUEST_ATTENDEVENTSTATE, uint8_t(0)); }

void CFAttendEventType2Dlg::Attend() { Send(GAMEMSG_REQUEST_ATTENDDAYCLEAR, uint8_t(0)); }

// Closing a card does not bring its reward view back; SetState leaves that to ShowReward.
void CFAttendEventType2Dlg::Turn(int32_t card, bool open)
{
    const auto at = size_t(card);
    fronts[at]->SetVisible(open);
    checks[at]->SetVisible(open);
    backs[at]->SetVisible(!open);
    if (open)
        items[at]->SetVisible(false);
}

void CFAttendEventType2Dlg::SetState(const AttendState& state)
{
    constexpr int32_t itemReward = 1;
    const cltAttendEventInfo& event = pclClient->GetAttendEvent();
    // A number outside 1 to kCards is passed over and ofWeek keeps its value, since it limits the
    // index into the card arrays.
    if (const int32_t cards = event.GetEvent().cards; cards > 0 && cards <= kCards)
        ofWeek = cards;
    // The remainder runs from 0 to ofWeek, so a full week can still be told from an empty one:
    // with ofWeek 7, 3 days give 3 and 7 give 7.
    opened = std::max(state.days, 0) % (ofWeek + 1);
    if (state.canAttend && opened == ofWeek) // a new week
        opened = 0;
    const auto rewards = event.GetRewards();
    size_t next = 0;
    for (int32_t card = 0; card < kCards; ++card)
    {
        // Rewards of other kinds are skipped and take up no card.
        while (next < rewards.size() && rewards[next].kind != itemReward)
            ++next;
        ShowReward(*items[size_t(card)], next < rewards.size() ? rewards[next++].item : AttendItem());
        // Comes after ShowReward, which may have made the reward visible, to hide it again on an
        // open card.
        Turn(card, card < opened);
    }
    // With state.week 2, a full week shows 2 and a week still under way shows 3.
    page->SetText(InterfaceText(5588).WithValues(opened == ofWeek ? state.week : state.week + 1));
    period->SetText(event.GetPeriodText());
    attend->SetEnabled(state.canAttend && opened < ofWeek);
    attend->SetVisible(!event.GetEvent().buttonHidden);
    Show();
    if (pending)
        TellAttendance(opened, *pending);
    pending.reset();
    if (state.notice)
        ShowAttendBox(InterfaceText(5557).Get());
}

void CFAttendEventType2Dlg::Action()
{
    constexpr uint32_t turns = 700;
    const cltCharClient* const self = FindOwnChar();
    if (self && (self->IsInBattle() || self->GetBattlefieldIndex() >= 0))
        return CloseDialog();
    if (!turnStart)
        return;
    // Once for each turn, more than 700 ms after its start, the model goes over to kChosen;
    // isTurned keeps that from starting again on each call.
    if (!isTurned && pclClient->GetClock() - turnStart > turns)
    {
        isTurned = true;
        card.Play(0, CardModels::kChosen);
    }
    card.Update();
}

void CFAttendEventType2Dlg::DayClear(bool rewarded)
{
    constexpr int16_t cardSound = 66;
    attend->SetEnabled(false);
    if (opened >= ofWeek)
        return;
    if (!turnStart)
        card.Load(*this, 1, "NGimg\\ATTENDCARD.kfm");
    card.Place(0, *backs[size_t(opened)]);
    card.SetFace(0, Format(u"NGimg\\AttendDaily_0%d.tga", opened).c_str());
    card.Play(0, CardModels::kTurnedLast);
    // At least 1, because 0 means that no card has been turned yet.
    turnStart = std::max(pclClient->GetClock(), 1u);
    isTurned = false;
    SetAction(true, 0);
    // Opens the card at the old index and raises the count, so with 3 open cards index 3 is turned
    // and 4 is told.
    Turn(opened++, true);
    pclClient->QueueEffectSound(cardSound);
    TellAttendance(opened, rewarded);
}
