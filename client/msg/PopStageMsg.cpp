// A party climbs the stages.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "dialogs/event/FPopStageClearAlarmDlg.h"
#include "dialogs/event/FPopStageDashBoardDlg.h"
#include "dialogs/event/FPopStageEndAlarmDlg.h"
#include "dialogs/event/FPopStagePartyAlarmDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "net/records/PopStage.h"
#include "present/ScreenAnimation.h"

#include <algorithm>

// Without an own character the answer is no, so callers need not check for him first.
static bool IsOnStage() { return FindOwnChar() && FindOwnChar()->GetStatus().Test(cltCharStatus::PopStage); }

static void OfferStages(bool on)
{
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(kStageButton, on);
}

static void OfferBoard(bool on) { MarkLeftMenu({ kLeftStageButton }, on); }

static void ClosePartyAlarm()
{
    // The effect is stopped while the dialog can still be reached, before it is closed below.
    if (auto* const alarm = pclClient->GetDialog<FPopStagePartyAlarmDlg>())
        alarm->StopEffect();
    pclClient->CloseDialog(FPopStagePartyAlarmDlg::kId);
}

// Undoes what the earlier news has put up: windows, menu marks and the flag on the own character.
// It can be called in any state, since each step copes with a window or character that isn't
// there.
static void EndStages(int32_t reason)
{
    constexpr int32_t nobodyCame = 2;
    pclClient->CloseDialog(CFPSApplyDlg::kId);
    OfferStages(false);
    OfferBoard(false);
    ClosePartyAlarm();
    pclClient->CloseDialog(FPopStageDashBoardDlg::kId);
    // From here on IsOnStage says no, so later news can open the apply window again.
    if (FindOwnChar())
        FindOwnChar()->GetStatus().ClearFlags(cltCharStatus::PopStage);
    if (auto* const party = pclClient->GetDialog<CFPartyDlg>())
        party->OnStagesOver();
    // The refresh follows OnStagesOver, so that the party window is drawn from its new state.
    RefreshDialog<CFPartyDlg>();
    // For other reasons the windows close without a notice.
    if (reason == nobodyCame)
        ShowNotice(MessageBoxText(1439), MessageBoxText(1438));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PSSTATUS)
{
    using News = PopStageNews;
    const auto news = msg.Body<News>();
    if (!news)
        return;
    // A negative time counts as no wait. Without the limit, -1 would turn into 4294967295
    // milliseconds, about 49 days.
    const auto wait = uint32_t(std::max(news->milliseconds, 0));
    switch (news->status)
    {
        case News::kApplied:
        case News::kWaits:
            // Someone who is already on a stage doesn't get the apply window, but his menu button
            // is marked all the same.
            if (auto* const dialog = IsOnStage() ? nullptr : GetOrOpenDialog<CFPSApplyDlg>())
            {
                dialog->SetApplyWait(wait);
                dialog->Show();
            }
            OfferStages(true);
            break;
        case News::kBegins:
            CloseDialog(FPopStageEndAlarmDlg::kId); // the former challenge's
            if (auto* const dialog = GetOrOpenDialog<CFPSApplyDlg>())
            {
                // One of the three waits runs at a time, so the other two are set to 0 when the
                // start is being counted down. The window is not shown here if it was hidden.
                dialog->SetApplyWait(0);
                dialog->SetStageStartWait(wait);
                dialog->SetStageExitWait(0);
            }
            OfferStages(true);
            break;
        case News::kLeaves:
        case News::kLeavesToo:
            if (auto* const dialog = GetOrOpenDialog<CFPSApplyDlg>())
            {
                // Now the way out is counted down, and the start wait must no longer run beside
                // it.
                dialog->SetStageStartWait(0);
                dialog->SetStageExitWait(wait);
            }
            // The news may reach a player who isn't on the stage himself; the board is offered
            // only to one who has the flag.
            if (IsOnStage())
                OfferBoard(true);
            ClosePartyAlarm();
            break;
        case News::kEnded:
        case News::kEndedToo: EndStages(news->reason); break;
        // A status not named above still means that stages can be entered, unless it is kClosed,
        // which takes the mark back.
        default: OfferStages(news->status != News::kClosed);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PSALARM)
{
    const auto alarm = msg.Body<PopStageAlarm>();
    if (!alarm)
        return;
    // Kinds other than these three are ignored. Both kinds of cleared stage share one window and
    // differ here only by the stage number they bring.
    if (alarm->kind == PopStageAlarm::kPartyFound)
    {
        if (auto* const dialog = GetOrOpenDialog<FPopStagePartyAlarmDlg>())
        {
            dialog->SetPartyAlarm();
            dialog->Show();
        }
    }
    else if (alarm->kind == PopStageAlarm::kStageCleared || alarm->kind == PopStageAlarm::kLastStageCleared)
        if (auto* const dialog = GetOrOpenDialog<FPopStageClearAlarmDlg>())
        {
            dialog->SetStageClear(alarm->stage);
            dialog->Show();
        }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PSDASHBOARD)
{
    const auto board = msg.Body<PopStageBoard>();
    // Without a readable board no window is opened. The dialog is filled but not shown explicitly.
    if (auto* const dialog = board ? GetOrOpenDialog<FPopStageDashBoardDlg>() : nullptr)
        dialog->SetDashBoard(*board);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PSBATTLERESULT)
{
    const auto result = msg.Body<PopStageResult>();
    if (!result)
        return;
    // These two windows follow a running challenge and would be out of date beside the result.
    CloseDialog(CFTrainingLevelDlg::kId);
    CloseDialog(CFGMEventKillCountDlg::kId);
    if (auto* const dialog = GetOrOpenDialog<FPopStageEndAlarmDlg>())
    {
        // The alarm is set up and shown first, and the result goes in last. Once it is visible,
        // IsOver keeps the later status animations back.
        dialog->SetEndAlarm();
        dialog->Show();
        dialog->SetResult(*result);
    }
}

// --- Stage by stage --------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_POPSTAGESTEP)
{
    const auto stage = msg.Body<int16_t>();
    // What is tested is whether a number arrived, not its value, so a stage of 0 is passed on too.
    if (auto* const dialog = stage ? ShowDialog<CFTrainingLevelDlg>() : nullptr)
        dialog->SetLevel(*stage);
}

static bool IsOver() { return IsDialogShown(FPopStageEndAlarmDlg::kId); } // the player has been told how it went

ON_GAMEMSG(GAMEMSG_RESPONSE_PSBATTLESTATUS)
{
    constexpr int16_t cleared = 2;
    // A message without a number equals no status, so it needs no check of its own. Once the end
    // window is up, the animation would come too late.
    if (msg.Body<int16_t>() == cleared && !IsOver())
        PlayOnScreen(u"POPSTAGE_STAGECLEAR");
}

ON_GAMEMSG(GAMEMSG_RESPONSE_POPSTAGEPERSONSTATUS)
{
    constexpr int16_t defeated = 4;
    // The same rule as for a cleared stage, but in this message the status that counts is 4, not
    // 2.
    if (msg.Body<int16_t>() == defeated && !IsOver())
        PlayOnScreen(u"POPSTAGE_DEFEAT");
}
