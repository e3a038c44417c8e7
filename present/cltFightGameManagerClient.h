// The fight game on the client's side: who fights, what can be bet on whom, the player's own bets.
#pragma once

#include "core/Lifetime.h"
#include "game/dungeon/cltFightGameManagerCommon.h"

class cltMsg;

class cltFightGameManagerClient : public cltFightGameManagerCommon
{
public:
    static constexpr int64_t kMinBet = 10'000;

    // --- To the server ---
    void RequestBet(const FightGameBetRequest& bet) const; // nothing for fighters who do not take part
    void RequestInfo(int32_t type, int32_t page, int32_t filter) const;
    void RequestFighters() const;
    void RequestMyInfo() const;

    // --- From it; the open dialogs follow ---
    void SetFighters(const cltMsg& msg);
    void SetBets(const cltMsg& msg);
    void SetList(const cltMsg& msg);
    void SetNews(const cltMsg& msg);
    void AnnounceResult(const cltMsg& msg);
    void ShowNotice(const cltMsg& msg);
    void ShowNotice(int32_t code, int64_t value = 0, int32_t kind1 = 0, int32_t kind2 = 0);
    void Reset();

    const FightGameList& GetList() const { return list; }
    const FightGameBets& GetBets() const { return bets; }
    const FightGameMapEntry* GetMapEntry(uint32_t index) const; // null: nobody fights there
    int32_t GetRound() const { return news.round; }
    int32_t GetTimeLeft() const; // ms
    bool CanBet() const { return news.state == kBetting; }

    // In hundredths: what comes back for each coin, with so much more on them.
    double GetOdds(const FightGameOdds& row, int64_t added = 0) const;

private:
    enum State : int32_t
    {
        kNone = 0,
        kPrepares = 1,
        kBetting = 2,
        kFighting = 3,
        kEnds = 8,
        kLast = 10,
    };

    FightGameList list;
    FightGameBets bets;
    FightGameNews news;
    uint32_t since = 0; // the news
    Lives ofHero{ LivesFor::Hero, *this };
};
