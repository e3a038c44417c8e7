// News of great battles: bosses and what they gave, duels between members of a guild.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_BOSSKILLRATE(const cltMsg& msg)
{
    struct Rates
    {
        int32_t boss;
        struct
        {
            uint8_t rank;
            int8_t rate; // below 0: unknown
        } places[5];
        uint8_t unused14[2];
    };
    constexpr size_t kLongest = 512;
    const auto rates = msg.Body<Rates>();
    const std::u16string boss = rates ? KindName(rates->boss) : u"";
    if (boss.empty())
        return;
    std::u16string text;
    bool first = true;
    for (const auto& place : rates->places)
    {
        const int32_t rank = place.rank, rate = place.rate;
        const std::u16string line = rank == 0  ? u""
                                    : first    ? NotifyText(613).WithValues(rank, boss, std::max(rate, 0))
                                    : rate < 0 ? NotifyText(612).WithValues(rank)
                                               : NotifyText(611).WithValues(rank, rate);
        first = false;
        if (text.size() + line.size() < kLongest)
            text += line;
    }
    ShowNotice(NotifyText(610), text);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_BOSSKILLRATE);

void cltClient::DoMsg_GAMEMSG_RESPONSE_WORLDBOSS_DEATH(const cltMsg& msg)
{
    struct Death
    {
        char16_t killer[260];
        int32_t boss;
    };
    if (const auto death = msg.Body<Death>())
        ShowLine(NotifyText(3648).WithValues(FieldText(death->killer), KindName(death->boss)), LineColour(3));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_WORLDBOSS_DEATH);

void cltClient::DoMsg_GAMEMSG_RESPONSE_SPECIALDROPBUFFINFO(const cltMsg& msg)
{
    struct Buff
    {
        int32_t first, second;
    };
    if (const auto buff = msg.Body<Buff>())
        ShowLine(NotifyText(3373).WithValues(buff->second, buff->first));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALDROPBUFFINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GUILDMEMBERPK(const cltMsg& msg)
{
    struct Duel
    {
        int32_t unused, person;
        char16_t to[24], from[24];
    };
    const auto duel = msg.Body<Duel>();
    const cltPersonInfoChild* const own = FindOwnPerson();
    if (duel && own && duel->person != own->GetPersonId())
        AddNews(NotifyText(775).With(u"tochar", FieldText(duel->to), u"fromchar", FieldText(duel->from)));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDMEMBERPK);
