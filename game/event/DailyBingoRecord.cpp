/*
 * Keeps the hero's bingo card in step with the server: requests go out as messages, and the
 * setters write the answers into the card. SetCard has to come first, since FollowDay does nothing
 * until a card is there.
 */
#include "game/event/DailyBingoRecord.h"

#include "game/cltClient.h"
#include "game/item/PickedItem.h"
#include "net/GameRequest.h"

#include <bit>

void DailyBingoRecord::RequestInfo() { pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_DAILYBINGOINFO, 1)); }

void DailyBingoRecord::RequestRewardBits() { pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_DAILYBINGOREWARDBITDATA, 1)); }

void DailyBingoRecord::RequestMissionGiveUp(const PickedItem& item)
{
    const cltItem* const thing = item.Find();
    // The message goes out even when the item isn't found, with serial 0.
    pclClient->SendMsg(
        cltMsg(GAMEMSG_REQUEST_DAILYBINGOMISSIONGIVEUP, item.GetLocation(thing ? int64_t(thing->serial) : 0)));
}

void DailyBingoRecord::SetCard(const BingoCard& newCard)
{
    card = newCard;
    loaded = true;
    day = pclLogic->GetServerTime().day;
}

void DailyBingoRecord::FollowDay(int32_t today)
{
    // The new day is stored at once, so a change from 14 to 15 sends one request, and later calls
    // with 15 send none.
    if (loaded && std::exchange(day, today) != today)
        RequestInfo();
}

// Bits above the twelve lines are masked off: 0x1003 counts as 2.
int32_t DailyBingoRecord::CountLines() const { return std::popcount(card.lines & ((1u << kLines) - 1)); }

void DailyBingoRecord::SetReward(const BingoCell& cell)
{
    card.opened = cell.opened;
    card.lines = cell.lines;
    card.mission.state = BingoMission::kClaimed;
    if (cell.lineCount >= kExtras)
        card.state = kFull;
}

void DailyBingoRecord::SetExtraReward(uint32_t claimed)
{
    card.extras = claimed;
    // All five bits, 31, finish the card; 15 leaves its state alone.
    if (claimed == kAllExtras)
        card.state = kFinished;
}

void DailyBingoRecord::UpdateMission(int32_t type, int32_t progress, int32_t state)
{
    if (card.mission.type != type)
        return;
    card.mission.progress = progress;
    card.mission.state = state;
}
