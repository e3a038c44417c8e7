#include "game/battlefield/BFDisplayKind.h"

#include "core/Format.h"
#include "game/common/KindIndexHash.h"
#include "game/common/cltKindInfo.h"

int32_t GetBFDisplayKind(const cltKindInfo& kind, int32_t weaponType, bool promoted)
{
    struct Look
    {
        int32_t weapon;
        const char16_t *male, *female, *kestro;
        bool (*isKestro)(int32_t);
    };
    constexpr Look kLooks[] = {
        { 1, u"MSWD", u"FSWD", u"KZMSWD", IsKestroSwordKind },
        { 2, u"MSTF", u"FSTF", u"KZFSTF", IsKestroStaffKind },
        { 3, u"MAXE", u"FAXE", nullptr, nullptr },
        { 4, u"MSPR", u"FSPR", nullptr, nullptr },
        { 5, u"MGUN", u"FGUN", nullptr, nullptr },
        { 6, u"MBOW", u"FBOW", nullptr, nullptr },
        { 7, u"MCAN", u"FCAN", nullptr, nullptr },
        { 8, u"MGTR", u"FGTR", nullptr, nullptr },
        { 9, u"MSAW", u"FSAW", nullptr, nullptr },
        { 12, u"MWHIP", u"MWHIP", u"KZFWHIP", IsKestroWhipKind },
    };
    if (!kind.HasAtbFlag(KindFlag::HERO)) // as the first of his kind
        return kind.GetBaseKind() > 0 ? kind.GetBaseKind() : kind.GetKind();
    const int32_t number = kind.GetKind();
    const bool male = IsKestroKind(number) || IsSuperHeroBowKind(number) || kind.GetGender() == 1;
    for (const Look& look : kLooks)
        if (look.weapon == weaponType)
        {
            const bool kestro = male && look.isKestro && look.isKestro(number);
            const char16_t* const name = kestro ? look.kestro : male ? look.male : look.female;
            return KindIndexHash::FindIndex(Format(u"KIND_TBSHERO%s%d", name, promoted ? 2 : 1).c_str());
        }
    return KindIndexHash::FindIndex(u"KIND_HEROMSWD4");
}
