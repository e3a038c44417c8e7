// The fight mini-game's bets, fighters and results on the client's side.
#pragma once

#include "game/world/cltFightGameManagerCommon.h"

#include <cstdint>

struct FightGameMapEntry;
struct FightGameResult;

class cltFightGameManagerClient : public cltFightGameManagerCommon
{
public:
    void RequestBet(
        int32_t stage, int32_t fighter1, int32_t fighter2, int64_t amount, int32_t filter, int32_t page, bool remote);
    void RequestInfo(int32_t stage, int32_t page, int32_t filter);
    void RequestFighters();
    void RequestMyInfo();
    int32_t GetTimeLeft() const; // ms
    void SetTimer(int32_t ms);
    void OnUpdate(int32_t kind); // after a server message: refreshes the open dialogs
    void AnnounceResult(const FightGameResult& result);
    void ShowNotice(int32_t code, int64_t value, int32_t kind1, int32_t kind2);
    FightGameMapEntry* GetMapEntry(uint32_t index); // 0 … 4
    void Reset();
};

bool ShortCutMenuHasVisibleButton();
