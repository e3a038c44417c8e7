// News of great battles: bosses and what they gave, duels between members of a guild.
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/records/SpecialDrop.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

// Reports the rare outcomes of great battles. The kill rates of a boss are put together into one
// notice, special drops and bonuses are handed to the figure of the fighter concerned, and buffs
// and guild duels become a line of text. A message whose boss, figure or own person cannot be
// found is dropped without a word.
ON_GAMEMSG(GAMEMSG_RESPONSE_BOSSKILLRATE)
{
    struct Rates
    {
        int32_t boss;
        struct
        {
            uint8_t rank;
            int8_t rate; // below 0: unknown
        } places[5];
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
        // Widened to int32_t because std::max needs two arguments of the same type.
        const int32_t rank = place.rank, rate = place.rate;
        // Ranks 1, 2 and 3 with rates 40, -1 and 10 give text 613 with the boss's name and 40,
        // text 612 with the rank alone, and text 611 with 3 and 10. An unknown rate in the first
        // entry is shown as 0, and rank 0 adds nothing.
        const std::u16string line = rank == 0  ? u""
                                    : first    ? NotifyText(613).WithValues(rank, boss, std::max(rate, 0))
                                    : rate < 0 ? NotifyText(612).WithValues(rank)
                                               : NotifyText(611).WithValues(rank, rate);
        first = false;
        // A line that does not fit is left out whole: at 500 characters one of 20 is dropped,
        // while a later one of 11 still goes in.
        if (text.size() + line.size() < kLongest)
            text += line;
    }
    ShowNotice(NotifyText(610), text);
}

// --- Luck ------------------------------------------------------------------------------------------------------------

static cltBattleChar* FindFighter(CharId charId, int32_t place)
{
    // Figures are found by the character's slot and not by his id, so the id is translated first.
    return pclClient->GetBattleChars().FindFigure(FindCharSlot(charId), place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALDROPEFFECT)
{
    const auto drop = msg.Body<SpecialDrop>();
    if (cltBattleChar* const fighter = drop ? FindFighter(drop->charId, drop->place) : nullptr)
        fighter->SetRareDrop(*drop);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALDROPBUFFEFFECT)
{
    struct Bonus
    {
        int32_t value;
        CharId charId;
        int32_t place;
    };
    const auto bonus = msg.Body<Bonus>();
    if (cltBattleChar* const fighter = bonus ? FindFighter(bonus->charId, bonus->place) : nullptr)
        fighter->SetExpBonus();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALDROPBUFFINFO)
{
    struct Buff
    {
        int32_t first, second;
    };
    if (const auto buff = msg.Body<Buff>())
        ShowLine(NotifyText(3373).WithValues(buff->second, buff->first));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDMEMBERPK)
{
    struct Duel
    {
        int32_t unused, person;
        TextField<24> to, from;
    };
    const auto duel = msg.Body<Duel>();
    const cltPersonInfoChild* const own = FindOwnPerson();
    // The player's own duel is no news to him, so it is told only when the person in it is
    // somebody else.
    if (duel && own && duel->person != own->GetPersonId().value)
        AddNews(NotifyText(775).With(u"tochar", duel->to, u"fromchar", duel->from));
}
