// The day's bingo card. Handlers fill it first, then the dialog.
#pragma once

#include "core/Lifetime.h"
#include "net/records/DailyBingo.h"

class PickedItem;

class DailyBingoRecord
{
public:
    static constexpr int32_t kLines = 12, kExtras = 5;
    static constexpr int32_t kAllExtras = (1 << kExtras) - 1;
    enum State : int32_t
    {
        kFull = 1, // five lines
        kFinished = 2,
    };

    void RequestInfo();
    void RequestRewardBits();
    void RequestMissionGiveUp(const PickedItem& item); // nothing: without an item

    void SetCard(const BingoCard& newCard);
    bool HasCard() const { return loaded; }
    const BingoCard& GetCard() const { return card; }
    int32_t CountLines() const; // that are complete
    void SetReward(const BingoCell& cell);
    void SetExtraReward(uint32_t claimed);
    void SetMission(const BingoMission& mission) { card.mission = mission; }
    void UpdateMission(int32_t type, int32_t progress, int32_t state); // of another type: ignored
    void FollowDay(int32_t today);                                     // each has a card of its own

private:
    BingoCard card;
    bool loaded = false;
    int32_t day = 0; // of the card
    Lives ofHero{ LivesFor::Hero, *this };
};
