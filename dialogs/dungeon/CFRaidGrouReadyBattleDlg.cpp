/*
 * Serves both sides of a readiness check: whoever asks gets a countdown and then the names of
 * those not ready, whoever is asked gets two buttons to answer. SetState decides by the state
 * which controls are visible and restarts the step clock. Action counts down in kAsks alone and
 * moves on to kShowsResult by itself. The time comes separately through SetTimeLeft, so a
 * countdown needs both calls.
 */
#include "dialogs/dungeon/CFRaidGrouReadyBattleDlg.h"

#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"

const DialogLayout& CFRaidGrouReadyBattleDlg::Layout() const
{
    using D = CFRaidGrouReadyBattleDlg;
    static constexpr ListColumn columns[] = { { 300, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11611, u"statictext_tiltle"),
        Bind<&D::notice>(11612, u"statictext_resdybattlenotify"),
        Bind<&D::time>(11613, u"statictext_remaintime"),
        Bind<&D::cancel>(11614, u"button_canclereadybattle", Click<&D::Cancel>),
        Bind<&D::accept>(11615, u"button_readyaccept", Click<&D::Accept>),
        Bind<&D::refuse>(11616, u"button_readyreject", Click<&D::Refuse>),
        Bind<&D::list>(11617, u"listbox_readybattlemember", Columns(columns)),
        Bind<&D::missing>(11618, u"colorstatic_readymemberlist"),
        On<&D::Cancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidgroupReadyBattle.ddf",
        .dialog = u"dialog_raidreadybattle",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFRaidGrouReadyBattleDlg, CFRaidGrouReadyBattleDlg::kId, SwitchedBy{ LIMIT_RAIDGROUP });

void CFRaidGrouReadyBattleDlg::ClearMemberList() { missing->ClearText(); }

void CFRaidGrouReadyBattleDlg::SetState(uint8_t newState)
{
    // The first text is fixed at 30, whatever SetTimeLeft was given. Action replaces it at its
    // first step: with 30000 left it then shows 29.
    constexpr int32_t shownSeconds = 30;
    state = newState;
    // Nothing is left to show in this state, so the controls stay untouched.
    if (state == kOver)
        return CloseDialog();
    notice->SetVisible(state != kShowsResult);
    notice->SetText(InterfaceText(state == kAsks ? 3231 : 3233).Get());
    time->SetVisible(state == kAsks);
    time->SetText(InterfaceText(3232).With(u"$num", shownSeconds));
    cancel->SetVisible(state == kAsks);
    accept->SetVisible(state == kIsAsked);
    refuse->SetVisible(state == kIsAsked);
    list->SetVisible(state == kShowsResult);
    list->ShowHeader(false);
    missing->SetVisible(state == kShowsResult);
    // Counting starts from here. Without this, the time spent in an earlier state would be taken
    // off at the first step.
    lastStep = pclClient->GetClock();
    SetVisible(true);
}

void CFRaidGrouReadyBattleDlg::Action()
{
    constexpr int32_t second = 1000;
    // Rounded down to whole seconds: after 2350 ms this is 2000. As lastStep moves on by the same
    // 2000 and not to the present clock, the other 350 count towards the next step and the
    // countdown doesn't drift.
    const int32_t passed = int32_t(pclClient->GetClock() - lastStep) / second * second;
    if (state != kAsks || left <= 0 || passed <= 0)
        return;
    lastStep += uint32_t(passed);
    left -= passed;
    time->SetText(InterfaceText(3232).With(u"$num", std::max(left, 0) / second));
    // Sent once for a step, even if the step covers several seconds.
    Send(RaidReadyQuestion{});
    if (left > 0)
        return;
    // The new state makes later calls of Action return early, so the closing request goes out once
    // for a countdown.
    SetState(kShowsResult);
    RefreshMemberList();
    Send(GAMEMSG_REQUEST_RAIDGROUPREADYBATTLECOMPLEATE, int32_t(0));
}

void CFRaidGrouReadyBattleDlg::RefreshMemberList()
{
    std::u16string names;
    int32_t count = 0;
    for (int32_t place = 0; place < RaidGroupMemberTable::kMembers; place++)
    {
        const RaidGroupMember& member = *pclClient->GetRaidGroup().GetMember(place);
        // Left out are empty places, those who are ready, and the leader, whose own readiness is
        // not asked for here.
        if (member.isThere != 1 || member.isReady || member.role == RaidGroupMember::kLeader)
            continue;
        names += std::u16string(member.name) + u"\n";
        count++;
    }
    const std::u16string title = InterfaceText(3234).With(u"$num", count);
    // With nobody missing the title stands alone, with 0 as its number.
    missing->SetText(count > 0 ? title + u"\n\n" + names : title);
}

// Ends the check with the same request as a countdown that has run out, but closes without showing
// who was missing.
void CFRaidGrouReadyBattleDlg::Cancel()
{
    Send(GAMEMSG_REQUEST_RAIDGROUPREADYBATTLECOMPLEATE, int32_t(0));
    CloseDialog();
}

// The two answers differ in the byte sent, 1 here and 0 in Refuse. Both hide the dialog, while
// Cancel closes it.
void CFRaidGrouReadyBattleDlg::Accept()
{
    Send(GAMEMSG_REQUEST_SELECTREADYBATTLESTATUS, uint8_t(1));
    Hide();
}

void CFRaidGrouReadyBattleDlg::Refuse()
{
    Send(GAMEMSG_REQUEST_SELECTREADYBATTLESTATUS, uint8_t(0));
    Hide();
}
