// What the special skills of a hero add to him and to his mercenaries.
#include "game/battle/MagicAttribute.h"
#include "game/char/Lookups.h"
#include "game/char/ParameterSteps.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltPersonInfoChild.h"

namespace
{
    // Skills count from a thousand for each kind of weapon; the first and some late ones are the same for all.
    enum CommonSkill
    {
        kAttack = 0,
        kLife = 1,
        kSquadLife = 15,
        kSquadDefence = 16,
        kSquadBonus = 17,
    };

    // Integer division leaves the thousands: 13008 / 1000 is 13 and passes, 10001 gives 10 and
    // does not, and ids below 1000 give 0.
    bool IsWeaponBase(int32_t id)
    {
        const int32_t base = id / 1000;
        return (base >= 1 && base <= 9) || base == 12 || base == 13;
    }

    // Scales a skill's table values by the points spent. With 3 of 5 points and a table value of
    // 20, Get gives 12, PerMille gives 120, and Raise turns 500 into 560.
    struct SkillEffect
    {
        // Multiplying before the division keeps the loss to one rounding at the end. maxPoints
        // must not be 0, which ApplySpecialization makes sure of.
        int32_t Get(int32_t i) const { return points * skill.effects[category][i] / skill.maxPoints; }
        // The factor 10 turns percent into thousandths and so saves a digit: 1 of 3 points at 10
        // percent is 33 per mille, not 3 percent.
        int32_t PerMille(int32_t i) const { return points * skill.effects[category][i] * 10 / skill.maxPoints; }
        // The product is taken in 64 bits, since a large value times the thousandths could
        // overflow 32.
        void Raise(int32_t& value, int32_t i) const { value = ToInt32(value + int64_t(PerMille(i)) * value / 1000); }
        void Raise(cltParametaBox::Range& range, int32_t i) const
        {
            Raise(range.low, i);
            Raise(range.high, i);
        }

        const HeroSpecialization& skill;
        int32_t category, points;
    };
}

// A skill with a case of its own returns from it and never reaches the common weapon rules at the
// end; the other ids fall through to those.
static void ApplyToHero(ParameterSteps& steps, int32_t id, const SkillEffect& effect)
{
    cltParametaBox& box = steps.box;
    cltParametaBox::Range& ranged = box.attack[1];
    switch (id)
    {
        case 1009:
        {
            // The life left in percent: 30 of 200 is 15. An unset maximum counts as 0 instead of
            // dividing by it.
            const int64_t life = box.maxLife > 0 ? int64_t(steps.record.life) * 100 / box.maxLife : 0;
            // The 20 is fixed; the effect is only the threshold. It has to be above 0, or a hero
            // at 0 percent would get the bonus from a skill without points.
            box.bonusB += effect.Get(0) > 0 && effect.Get(0) >= life ? 20 : 0;
            return;
        }
        case 3014: box.attack[0].high += effect.Get(0); return;
        case 4005:
            box.bonusA += effect.Get(0);
            box.bonusB += effect.Get(1);
            effect.Raise(box.hitCritical, 2);
            effect.Raise(box.critical, 2);
            return;
        case 4014:
        case 6012:
        case 12008:
        case 13008: box.bonusB += effect.Get(0); return;
        case 6003:
            effect.Raise(ranged.low, 0);
            // Only the low end was raised, so it may have passed the high one: 90 to 100 raised by
            // 20 percent would start at 108 and is held at 100.
            ranged.low = std::min(ranged.low, ranged.high);
            return;
        case 12006:
        case 13006:
            effect.Raise(box.hitCritical, 0);
            effect.Raise(box.critical, 0);
            return;
        case 12007:
            // Without a lightning magic of the recorded kind the skill adds nothing.
            if (const MagicAttribute* const magic = steps.FindLightning();
                magic && magic->kind == steps.record.lightningKind)
            {
                effect.Raise(box.maxLife, 0);
                effect.Raise(ranged, 2);
                effect.Raise(box.magicDefence, 3);
            }
            return;
        case 13002: box.magicDefence += effect.Get(0); return;
        default: break;
    }
    if (!IsWeaponBase(id))
        return;
    // When there is no own attack range, an attack skill drops to the next test, fails it and
    // changes nothing.
    if (cltParametaBox::Range* const attack = steps.OwnAttack(); attack && id % 1000 == kAttack)
    {
        attack->low += effect.Get(0);
        attack->high += effect.Get(0);
    }
    else if (id % 1000 == kLife)
        box.AddMaxLife(effect.Get(0));
}

// Squad life raises life and attack, squad defence raises both defences and attack, and squad
// bonus raises life and adds to bonusB.
static void ApplyToMercenary(ParameterSteps& steps, int32_t id, const SkillEffect& effect)
{
    cltParametaBox& box = steps.box;
    // Other ids become 0, which is none of the three squad skills, so they leave at the next test.
    const int32_t skill = IsWeaponBase(id) ? id % 1000 : 0;
    if (skill != kSquadLife && skill != kSquadDefence && skill != kSquadBonus)
        return;
    if (skill == kSquadDefence)
    {
        effect.Raise(box.attackDefence, 1);
        effect.Raise(box.defence, 1);
    }
    else
        effect.Raise(box.maxLife, 1);
    // For the squad bonus, effect 0 is the amount for bonusB below, so it must not raise the
    // attack as well.
    if (cltParametaBox::Range* const attack = steps.OwnAttack(); attack && skill != kSquadBonus)
        effect.Raise(*attack, 0);
    if (skill == kSquadBonus)
        box.bonusB += effect.Get(0);
}

// A hero takes the skills of his owner's person, a mercenary of a player those of FindOwnPerson.
// Without a person nothing changes.
void ParameterSteps::ApplySpecialization()
{
    const bool ofPlayer = record.id > 0 && cltCharManager::IsPlayer(record.ownerUnique);
    const cltHeroSpecializationTable& table = pclLogic->GetHeroSpecialization();
    cltPersonInfoChild* const person =
        isHero ? (owner ? owner->GetPersonInfo() : nullptr) : (ofPlayer ? FindOwnPerson() : nullptr);
    if (!person)
        return;
    for (const cltHeroSpecialization::Entry& entry : person->GetHeroSpecs().entries)
    {
        const HeroSpecialization* const skill = entry.id > 0 ? table.FindByCode(entry.id) : nullptr;
        if (!skill || skill->maxPoints <= 0)
            continue;
        // The clamp keeps the category inside the rows 0 to 5 that the effects are read from.
        const SkillEffect effect{ *skill, std::clamp(table.GetCategory(&sol), 0, 5), entry.level };
        isHero ? ApplyToHero(*this, entry.id, effect) : ApplyToMercenary(*this, entry.id, effect);
    }
}
