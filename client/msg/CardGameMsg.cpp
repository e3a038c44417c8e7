// The fair's games of chance: cards, the slot machine, and the boards of packages.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFSlotMachineDlg.h"
#include "dialogs/pvp/CFDiaryMissionBoardDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/world/cltEventSwitchTable.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_CARDGACHA_PROCESS(const cltMsg& msg)
{
    const auto answer = msg.Body<CardGameRound>();
    auto* const dialog = answer ? GetOrOpenDialog<CFCardGachaDlg>() : nullptr;
    if (dialog && answer->step == CardGameRound::kResult)
        dialog->SetDrawResult(*answer);
    else if (dialog && answer->step == CardGameRound::kGo)
        dialog->StartReveal();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CARDGACHA_PROCESS);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CARDGACHA_RETRY(const cltMsg& msg)
{
    const auto answer = msg.Body<int32_t>();
    if (auto* const dialog = answer ? GetDialog<CFCardGachaDlg>() : nullptr)
        dialog->OnRoundEnd(*answer);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CARDGACHA_RETRY);

// --- Cards for a full bingo card -------------------------------------------------------------------------------------

static bool IsBingoOn()
{
    constexpr int32_t bingo = 10;
    const cltCharClient* const self = FindOwnChar();
    const auto* const events = pclClient->GetEventSwitches();
    return self && events && events->IsEventOn(bingo, self->GetLevel());
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_BINGOSYSTEM_SHOW_BONUS_EXP(const cltMsg& msg)
{
    const auto isOn = msg.Body<uint8_t>();
    if (isOn && !*isOn)
        ShowLine(Words(u"빙고판 더이상 초기화 안됌"), kLineRed);
    auto* const dialog = isOn.value_or(0) && IsBingoOn() ? GetOrOpenDialog<CFCardRouletteDlg>() : nullptr;
    if (!dialog)
        return;
    if (auto* const board = GetDialog<CFDiaryMissionBoardDlg>())
        board->Hide();
    dialog->Show();
    dialog->SetMode(CFCardRouletteDlg::kBingo);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_SHOW_BONUS_EXP);

void cltClient::DoMsg_GAMEMSG_RESPONSE_BINGOSYSTEM_COMPLETE_REWARD_EXP(const cltMsg&)
{
    if (auto* const dialog = IsBingoOn() ? GetDialog<CFCardRouletteDlg>() : nullptr)
        dialog->ShowCloseButton();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_COMPLETE_REWARD_EXP);

// --- Packages --------------------------------------------------------------------------------------------------------

void cltClient::DoMsg_GAMEMSG_RESPONSE_PACKAGECASHPACK_GETITEM(const cltMsg& msg)
{
    const auto prize = msg.Body<PackagePrize>();
    if (auto* const dialog = prize ? GetDialog<CFPackageCashPackDlg>() : nullptr)
        dialog->OnGetItem(prize->unique, prize->cell);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PACKAGECASHPACK_GETITEM);
DIALOG_READS(GAMEMSG_RESPONSE_PACKAGECASHPACK_OPENBOARD, CFPackageCashPackDlg, OnOpenBoard);

void cltClient::DoMsg_GAMEMSG_RESPONSE_PACKAGECASHPACK_RESETBOARD(const cltMsg&)
{
    if (auto* const dialog = GetDialog<CFPackageCashPackDlg>())
        dialog->OnReset();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PACKAGECASHPACK_RESETBOARD);

// --- The slot machine ------------------------------------------------------------------------------------------------

void cltClient::DoMsg_GAMEMSG_RESPONSE_SLOTMACHINE_INFO(const cltMsg& msg) { CFSlotMachineDlg::Open(msg); }
ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_INFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_SLOTMACHINE_START(const cltMsg& msg)
{
    const auto result = msg.Body<int32_t>();
    if (auto* const dialog = result ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnStart(*result);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_START);

void cltClient::DoMsg_GAMEMSG_RESPONSE_SLOTMACHINE_STOP(const cltMsg& msg)
{
    const auto stop = msg.Body<SlotMachineStop>();
    if (auto* const dialog = stop ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnStop(*stop);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_STOP);

void cltClient::DoMsg_GAMEMSG_RESPONSE_SLOTMACHINE_RESULT(const cltMsg& msg)
{
    const auto result = msg.Body<SlotMachineResult>();
    if (auto* const dialog = result ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnResult(result->isJackpot);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_RESULT);
