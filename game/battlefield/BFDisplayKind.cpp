/*
 * Chooses the kind whose looks a fighter borrows. Those who are not heroes get their base kind, or
 * their own if they have none. For a hero, weapon, sex and promotion make up the key of a kind,
 * which is then looked up in the index.
 */
#include "game/battlefield/BFDisplayKind.h"

#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltKindInfo.h"
#include "game/common/AttackWords.h"

int32_t GetBFDisplayKind(const cltKindInfo& kind, WeaponType weapon, bool promoted)
{
    struct Look
    {
        WeaponType weapon;
        const char16_t *male, *female, *kestro;
        bool (*isKestro)(int32_t);
    };
    // One row for each weapon. The kestro name and its test are either both set or both null; the
    // whip has the same name for men and women.
    constexpr Look kLooks[] = {
        { WeaponType::Sword, u"MSWD", u"FSWD", u"KZMSWD", IsKestroSwordKind },
        { WeaponType::Staff, u"MSTF", u"FSTF", u"KZFSTF", IsKestroStaffKind },
        { WeaponType::Axe, u"MAXE", u"FAXE", nullptr, nullptr },
        { WeaponType::Spear, u"MSPR", u"FSPR", nullptr, nullptr },
        { WeaponType::Gun, u"MGUN", u"FGUN", nullptr, nullptr },
        { WeaponType::Bow, u"MBOW", u"FBOW", nullptr, nullptr },
        { WeaponType::Cannon, u"MCAN", u"FCAN", nullptr, nullptr },
        { WeaponType::Guitar, u"MGTR", u"FGTR", nullptr, nullptr },
        { WeaponType::Saw, u"MSAW", u"FSAW", nullptr, nullptr },
        { WeaponType::Whip, u"MWHIP", u"MWHIP", u"KZFWHIP", IsKestroWhipKind },
    };
    if (!kind.HasAtbFlag(KindFlag::HERO)) // as the first of his kind
        return kind.GetBaseKind() > 0 ? kind.GetBaseKind() : kind.GetKind();
    const int32_t number = kind.GetKind();
    // The first two tests overrule the gender. A kestro look is given only to those who count as
    // male here.
    const bool male = IsKestroKind(number) || IsSuperHeroBowKind(number) || kind.GetGender() == 1;
    for (const Look& look : kLooks)
        if (look.weapon == weapon)
        {
            const bool kestro = male && look.isKestro && look.isKestro(number);
            const char16_t* const name = kestro ? look.kestro : male ? look.male : look.female;
            // A male hero with a sword, promoted and not kestro, becomes KIND_TBSHEROMSWD2.
            return KindIndexHash::FindIndex(Format(u"KIND_TBSHERO%s%d", name, promoted ? 2 : 1).c_str());
        }
    // Any weapon without a row ends here, whatever the hero's sex.
    return KindIndexHash::FindIndex(u"KIND_HEROMSWD4");
}
