// The day's bingo: the record takes the news, then its window.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/FDailyBingoDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/event/DailyBingoRecord.h"
#include "game/item/cltPItemInfo.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOINFO)
{
    const auto card = msg.Body<BingoCard>();
    if (!card)
        return;
    GetDailyBingo().SetCard(*card);
    if (auto* const dialog = GetDialog<FDailyBingoDlg>())
        dialog->OnCard();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOREWARD)
{
    const auto cell = msg.Body<BingoCell>();
    if (!cell)
        return;
    GetDailyBingo().SetReward(*cell);
    if (auto* const dialog = GetDialog<FDailyBingoDlg>())
        dialog->OnCellReward(cell->cell);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOEXTRAREWARD)
{
    const auto extra = msg.Body<BingoExtra>();
    if (!extra)
        return;
    GetDailyBingo().SetExtraReward(extra->claimed);
    if (auto* const dialog = GetDialog<FDailyBingoDlg>())
        dialog->OnExtraReward();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOMITEMUSE)
{
    const auto mission = msg.Body<BingoNewMission>();
    // News with neither a type nor the on mark carries no mission; it is dropped before the record
    // changes or the window opens.
    if (!mission || (!mission->type && !mission->on))
        return;
    GetDailyBingo().SetMission(
        { .type = mission->type, .key = mission->key, .goal = mission->goal, .text = mission->text });
    if (auto* const dialog = GetOrOpenDialog<FDailyBingoDlg>())
        dialog->OnMission();
    ShowLine(NotifyText(3197), kLineGreen);
    QueueEffectSound(3);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOMISSIONCOUNT)
{
    const auto progress = msg.Body<BingoProgress>();
    const cltCharClient* const self = FindOwnChar();
    if (!progress || !progress->type)
        return;
    // The card held here is out of date then, so a whole new one is asked for. The progress is
    // still handed on below without waiting for it.
    if (progress->type != GetDailyBingo().GetCard().mission.type)
        GetDailyBingo().RequestInfo(); // it is of another day's card
    GetDailyBingo().UpdateMission(progress->type, progress->progress, progress->state);
    // In battle, or without an own character, the window is not opened over the game; one that
    // exists is still told.
    const bool mayOpen = self && !self->IsInBattle();
    if (auto* const dialog = mayOpen ? GetOrOpenDialog<FDailyBingoDlg>() : GetDialog<FDailyBingoDlg>())
        dialog->OnMission();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYBINGOMISSIONGIVEUP)
{
    constexpr int32_t givenUp = 1;
    struct Answer
    {
        // The second number is unused but keeps the voucher at offset 8.
        int32_t result, unused4;
        cltItem voucher; // what is left of it
    };
    const auto answer = msg.Body<Answer>();
    if (!answer || answer->result != givenUp)
        return;
    cltPItemInfo* const bag = FindOwnPerson() ? FindOwnPerson()->GetMaster().GetItemInfo() : nullptr;
    // Goes through the bag until GetRecord gives null. A voucher without a serial skips the
    // search, as its 0 would match any place whose serial is 0 and overwrite it.
    for (int32_t slot = 0; bag && answer->voucher.serial && bag->GetRecord(slot); slot++)
        if (cltItem& place = *bag->GetRecord(slot); place.serial == answer->voucher.serial)
            place = answer->voucher.count > 0 ? answer->voucher : cltItem();
    RefreshDialog<CFSolInvenAllDlg>();
    // An empty mission takes the place of the one given up, even when no voucher was found in the
    // bag.
    GetDailyBingo().SetMission({});
    if (auto* const dialog = GetDialog<FDailyBingoDlg>())
        dialog->OnMission();
}
