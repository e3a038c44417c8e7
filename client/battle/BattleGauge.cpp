/*
 * Raises and clears the own character's battle gauge, and plays the words and sounds of the skill
 * that used it.
 */
#include "client/battle/BattleGauge.h"

#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "present/cltTextAniManager.h"

void FillBattleGauge(int32_t points)
{
    if (cltCharClient* const hero = FindOwnChar())
    {
        hero->GetBattleGage().current += points;
        // EmptyBattleGauge leaves the total alone: 30 points, a use and 20 more make current 20
        // and total 50.
        hero->GetBattleGage().total += points;
    }
}

void EmptyBattleGauge(int32_t skill)
{
    cltCharClient* const hero = FindOwnChar();
    const BattleGageSkill* const entry = pclLogic->GetBattleGageSkillManager().FindEntry(skill);
    if (hero)
        hero->GetBattleGage().current = 0;
    // An unknown skill still empties the gauge, but stays without words and sounds.
    const int32_t words = entry ? cltTextAniManager::GetAniIndex(entry->animation.c_str()) : -1;
    if (words < 0)
        return;
    pclClient->GetTextAni().PlayAni(words, true);
    for (const int16_t sound : { 4750, 4753 })
        pclClient->QueueEffectSound(sound);
}
