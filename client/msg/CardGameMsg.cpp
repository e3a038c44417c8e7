// The fair's games of chance: cards, the slot machine, and the boards of packages.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFSlotMachineDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/event/cltEventSwitchTable.h"

// Answers of the games of chance are read into fixed records and passed to the window of the game
// they belong to. A body that can't be read gives an empty result, and the handler then does
// nothing. The card draw opens its window itself when needed; retries, prizes, resets and the
// steps of the slot machine go only to a window that already exists. The two bingo handlers first
// ask whether the bingo event is on.
ON_GAMEMSG(GAMEMSG_RESPONSE_CARDGACHA_PROCESS)
{
    const auto answer = msg.Body<CardGameRound>();
    auto* const dialog = answer ? GetOrOpenDialog<CFCardGachaDlg>() : nullptr;
    // A record with some other step still brings up the window, which is then left as it is.
    if (dialog && answer->step == CardGameRound::kResult)
        dialog->SetDrawResult(*answer);
    else if (dialog && answer->step == CardGameRound::kGo)
        dialog->StartReveal();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CARDGACHA_RETRY)
{
    const auto answer = msg.Body<int32_t>();
    if (auto* const dialog = answer ? GetDialog<CFCardGachaDlg>() : nullptr)
        dialog->OnRoundEnd(*answer);
}

// --- Cards for a full bingo card -------------------------------------------------------------------------------------

static bool IsBingoOn()
{
    constexpr int32_t bingo = 10;
    const cltCharClient* const self = FindOwnChar();
    // The switch is asked with the player's level, so as long as he has no character the event
    // counts as off.
    return self && pclClient->GetEventSwitches().IsEventOn(bingo, self->GetLevel());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_SHOW_BONUS_EXP)
{
    const auto isOn = msg.Body<uint8_t>();
    // A missing byte ends here without a word, while a byte of 0 gets the red line below and
    // leaves the board open.
    if (!isOn || !IsBingoOn())
        return;
    if (!*isOn)
        return ShowLine(Words(u"빙고판 더이상 초기화 안됌"), kLineRed);
    // The board makes room before the cards come; without a board they are dealt all the same.
    if (auto* const board = GetDialog<CFDiaryMissionBoardDlg>())
        board->Hide();
    CFCardRouletteDlg::Deal(CFCardRouletteDlg::kBingo);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_COMPLETE_REWARD_EXP)
{
    if (auto* const dialog = IsBingoOn() ? GetDialog<CFCardRouletteDlg>() : nullptr)
        dialog->ShowCloseButton();
}

// --- Packages --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKAGECASHPACK_GETITEM)
{
    const auto prize = msg.Body<PackagePrize>();
    if (auto* const dialog = prize ? GetDialog<CFPackageCashPackDlg>() : nullptr)
        dialog->OnGetItem(prize->unique, prize->cell);
}
DIALOG_READS(GAMEMSG_RESPONSE_PACKAGECASHPACK_OPENBOARD, CFPackageCashPackDlg, OnOpenBoard);

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKAGECASHPACK_RESETBOARD)
{
    // No body is read: the message itself is the order.
    if (auto* const dialog = GetDialog<CFPackageCashPackDlg>())
        dialog->OnReset();
}

// --- The slot machine ------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_INFO) { CFSlotMachineDlg::Open(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_START)
{
    const auto result = msg.Body<int32_t>();
    if (auto* const dialog = result ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnStart(*result);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_STOP)
{
    const auto stop = msg.Body<SlotMachineStop>();
    if (auto* const dialog = stop ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnStop(*stop);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SLOTMACHINE_RESULT)
{
    const auto result = msg.Body<SlotMachineResult>();
    if (auto* const dialog = result ? GetDialog<CFSlotMachineDlg>() : nullptr)
        dialog->OnResult(result->isJackpot);
}
