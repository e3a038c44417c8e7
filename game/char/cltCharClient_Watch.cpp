// What the client looks after by itself while the player plays: hours in which he may not, a shop that he cannot pay
// for, and the server's doubts about his clock.
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"

static void Warn(const char16_t* text, bool inChat)
{
    ShowLine(text, kLineRed);
    if (inChat)
        pclClient->AddChatMessage(texts::Notice.Get(), text, 0);
}

void cltCharClient::WarnOfShutdown()
{
    constexpr int32_t lastStage = 4, goodbye = 3055;
    constexpr struct
    {
        uint32_t after; // milliseconds since the server announced it
        int32_t text;
    } warnings[lastStage] = { { 1'800'000, 3727 }, { 3'000'000, 3728 }, { 3'300'000, 3729 }, { 3'540'000, goodbye } };
    static constexpr const char16_t* compulsory[lastStage - 1] = {
        u"30분 후 셧다운제에 의해 게임이용이 불가능합니다.",
        u"10분 후 셧다운제에 의해 게임이용이 불가능합니다.",
        u"5분 후 셧다운제에 의해 게임이용이 불가능합니다.",
    };
    ShutdownAlarm& alarm = hero.shutdownAlarm;
    const int32_t stage = alarm.state;
    if (stage < 1 || stage > lastStage)
        return;
    if (alarm.compulsion)
    {
        Warn(stage < lastStage ? compulsory[stage - 1] : GetText_Notify(goodbye), true);
        alarm = {};
    }
    else if (alarm.warning && pclLogic->GetClock() - alarm.arrival > warnings[stage - 1].after)
    {
        Warn(GetText_Notify(warnings[stage - 1].text), stage == lastStage);
        if (stage < lastStage)
            alarm.state++;
        else
            alarm = {};
    }
}

// Who buys from others has to have the money for all of it.
void cltCharClient::WatchPurchase()
{
    if (!GetShopOpen() || shop.mode != PersonalShopInfo::Buys)
        return;
    int64_t total = 0;
    for (int32_t i = 0; i < PersonalShopInfo::kGoods; i++)
        if (shop.IsSlotValid(i))
            total += shop.goods[i].count * shop.prices[i];
    if (total < GetMoney())
        return;
    const ShortCharId unique = GetCharUnique();
    SendMsg(cltMsg(GAMEMSG_REQUEST_STOPPERSONALSHOP, sizeof unique, &unique));
    SetShopOpen(0);
}

void cltCharClient::AnswerClockCheck()
{
    constexpr uint32_t delay = 10'000;
    const uint32_t now = pclLogic->GetClock();
    if (!clockCheck || now - clockCheck <= delay)
        return;
    SendMsg(cltMsg(GAMEMSG_REQUEST_CHECK_CLIENTCLOCK, sizeof now, &now));
    clockCheck = 0;
}

void cltCharClient::StartClockCheck() { clockCheck = std::max(pclLogic->GetClock(), 1u); }
