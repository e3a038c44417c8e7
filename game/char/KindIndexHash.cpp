/*
 * Translates table keys to numbers through four name tables, and tells which family or fixed
 * number range a kind belongs to. LoadKindIndexes fills the name tables first; FindFamilies then
 * looks up the keys of kFamilies and keeps their bits per kind in familiesOf, so that a family
 * test is one array read and a mask. Until that load familiesOf is all zero and the family tests
 * answer false. The tests on number ranges and on key texts need no load.
 */
#include "game/char/KindIndexHash.h"

#include "core/Format.h"
#include "game/common/cltNameIndexTable.h"

#include <algorithm>
#include <array>
#include <string>
#include <string_view>

static constexpr int32_t kKinds = 8000;

static cltNameIndexTable kinds, rideTypes, rideKinds, makeSkills;

// The families that rules ask for in every frame: the keys are looked up once, when the kinds are loaded.
enum Family : uint32_t
{
    HeroSword = 1 << 0,
    HeroSpear = 1 << 1,
    HeroAxe = 1 << 2,
    HeroBow = 1 << 3,
    HeroStaff = 1 << 4,
    HeroSaw = 1 << 5,
    HeroCannon = 1 << 6,
    HeroGun = 1 << 7,
    HeroGuitar = 1 << 8,
    // The nine bits from 1 << 0 to 1 << 8, so a kind with any hero weapon passes. A hero bit
    // placed above them would not be counted.
    PromotedHero = (1 << 9) - 1,
    KestroMaleSword = 1 << 9,
    KestroFemaleSword = 1 << 10,
    // Shared by all Kestro swords; the male and female bits come on top for the numbered keys
    // only, so an LQX or LOA kind has this bit alone.
    KestroSword = 1 << 11,
    KestroStaff = 1 << 12,
    KestroWhip = 1 << 13,
    Kestro = KestroSword | KestroStaff | KestroWhip,
    SuperHeroBow = 1 << 14,
    HippolyteFamily = 1 << 15,
    Defence = 1 << 16,
};

// { "HEROMSWD", 2, 4 } stands for KIND_HEROMSWD2, 3 and 4. With 0..0 the loop of FindFamilies
// still runs once, and number 0 makes it leave the digit out.
struct KeyRange // "KIND_" + stem + number; 0..0: no number
{
    uint32_t families;
    const char* stem;
    int32_t first, last;
};

static constexpr KeyRange kFamilies[] = {
    { HeroSword, "HEROMSWD", 2, 4 },
    { HeroSword, "HEROFSWD", 2, 4 },
    { HeroSpear, "HEROMSPR", 2, 4 },
    { HeroSpear, "HEROFSPR", 2, 4 },
    { HeroAxe, "HEROMAXE", 2, 4 },
    { HeroAxe, "HEROFAXE", 2, 4 },
    { HeroBow, "HEROMBOW", 2, 4 },
    { HeroBow, "HEROFBOW", 2, 4 },
    { HeroStaff, "HEROMSTF", 2, 4 },
    { HeroStaff, "HEROFSTF", 2, 4 },
    { HeroSaw, "HEROMSAW", 2, 4 },
    { HeroSaw, "HEROFSAW", 2, 4 },
    { HeroCannon, "HEROMCAN", 2, 4 },
    { HeroCannon, "HEROFCAN", 2, 4 },
    { HeroGun, "HEROMGUN", 2, 4 },
    { HeroGun, "HEROFGUN", 2, 4 },
    { HeroGuitar, "HEROMGTR", 2, 4 },
    { HeroGuitar, "HEROFGTR", 2, 4 },
    { KestroSword | KestroMaleSword, "KESTROSWD", 2, 4 },
    { KestroSword | KestroFemaleSword, "KESTROFSWD", 2, 4 },
    { KestroSword, "LQXKESTROSWD", 0, 0 },
    { KestroSword, "LOAKESTROSWD", 0, 0 },
    { KestroStaff, "KESTROSTF", 2, 4 },
    { KestroStaff, "LQXKESTROSTF", 0, 0 },
    { KestroStaff, "LOAKESTROSTF", 0, 0 },
    { KestroWhip, "KESTROWHIP", 2, 4 },
    { KestroWhip, "LQXKESTROWHIP", 0, 0 },
    { KestroWhip, "LOAKESTROWHIP", 0, 0 },
    { SuperHeroBow | HippolyteFamily, "SUPERHEROFBOW", 2, 4 },
    { SuperHeroBow | HippolyteFamily, "LQXSUPERHEROFBOW", 0, 0 },
    { SuperHeroBow | HippolyteFamily, "LOASUPERHEROFBOW", 0, 0 },
    { HippolyteFamily, "HIPPOLYTE", 1, 10 },
    { HippolyteFamily, "PERESEPE", 1, 10 },
    { Defence, "DEFENCEFBOW", 1, 2 },
    { Defence, "DEFENCEMSWD", 1, 3 },
    { Defence, "DEFENCEFSTF", 1, 3 },
};

static std::array<uint32_t, kKinds> familiesOf;

static void FindFamilies()
{
    // Bits are only ever added below, so a repeated load has to start from zero or a kind would
    // keep the families of the earlier table.
    familiesOf = {};
    const auto add = [](const std::u16string& key, uint32_t families)
    {
        // A key that the table lacks gives -1 and is passed over silently. The bits are ORed in,
        // so a kind reached through several keys keeps the families of each.
        if (const int32_t kind = kinds.FindIndex(key); kind > 0 && kind < kKinds)
            familiesOf[size_t(kind)] |= families;
    };
    for (const KeyRange& range : kFamilies)
        for (int32_t number = range.first; number <= range.last; number++)
        {
            const std::u16string key =
                number ? Format(u"KIND_%s%d", range.stem, number) : Format(u"KIND_%s", range.stem);
            add(key, range.families);
            // DEFENCEFBOW with 1 gives KIND_DEFENCEFBOW1, KIND_DEFENCEFBOW1R and
            // KIND_DEFENCEFBOW1B. The test is for equality: a row that joined Defence with another
            // family would get no R and B keys.
            if (range.families == Defence) // both sides have their own
            {
                add(key + u"R", Defence);
                add(key + u"B", Defence);
            }
        }
}

static bool IsOf(int32_t kind, uint32_t families)
{
    // One common bit is enough: a whip kind passes for Kestro, which is sword, staff and whip
    // together. The bounds come first because callers may hand in -1 or 0.
    return kind > 0 && kind < kKinds && (familiesOf[size_t(kind)] & families);
}

void LoadKindIndexes()
{
    kinds.LoadSection(u"CharInfo\\CharKindInfo.ndt", u"CHARKIND_INFO");
    rideTypes.LoadSection(u"CharInfo\\RideKindInfo.ndt", u"RIDETYPE_INFO");
    rideKinds.LoadSection(u"CharInfo\\RideKindInfo.ndt", u"RIDEKIND_INFO");
    makeSkills.LoadSection(u"CharInfo\\MakeSkillInfo.ndt", u"MAKESKILL_INFO");
    // Has to follow the loading of kinds, whose numbers it looks up.
    FindFamilies();
}

int32_t KindIndexHash::FindIndex(const char16_t* key) { return key ? kinds.FindIndex(key) : -1; }

int32_t KindIndexHash::FindIndex(const char* key)
{
    const std::string_view text(key ? key : "");
    // Widens byte by byte, which is right for ASCII keys; it does not convert from a code page.
    return kinds.FindIndex(std::u16string(text.begin(), text.end()));
}

int32_t FindRideTypeIndex(const char16_t* key) { return key ? rideTypes.FindIndex(key) : -1; }

int32_t FindRideKindIndex(const char16_t* key) { return key ? rideKinds.FindIndex(key) : -1; }

int32_t FindMakeSkillIndex(const char16_t* key) { return key ? makeSkills.FindIndex(key) : -1; }

struct KindRange
{
    int32_t first, last;
};

template <size_t N>
static bool IsIn(int32_t kind, const KindRange (&ranges)[N])
{
    // Both ends belong to the range, so { 5246, 5246 } is a single kind.
    return std::ranges::any_of(ranges, [&](KindRange range) { return kind >= range.first && kind <= range.last; });
}

bool IsHeroKindIndex(int32_t kind) { return IsIn(kind, { { 1, 50 }, { 2301, 2340 }, { 5246, 5246 }, { 6001, 6022 } }); }

bool IsLeagueHeroKind(int32_t kind) { return kind >= 6001 && kind <= 6022; }

bool IsSolKindIndex(int32_t kind)
{
    // The last two ranges join up to 5500..6200. Kind 6010 is in 6001..6022 too, so it passes as
    // hero, league hero and mercenary at once, and code that branches on these tests depends on
    // which it asks first.
    return IsIn(kind, { { 51, 200 }, { 1901, 2000 }, { 3001, 3100 }, { 3501, 3800 }, { 4800, 4850 }, { 5500, 6000 },
                          { 6001, 6200 } });
}

bool IsKind3660Range(int32_t kind) { return kind >= 3660 && kind <= 3669; }

// Each use defines one public function that the header declares by hand, so a new family test
// needs a line in both places.
#define FAMILY_TEST(name, families)                                                                                    \
    bool name(int32_t kind) { return IsOf(kind, families); }

FAMILY_TEST(IsPromotedHeroKind, PromotedHero)
FAMILY_TEST(IsHeroSwordKind, HeroSword)
FAMILY_TEST(IsHeroSpearKind, HeroSpear)
FAMILY_TEST(IsHeroAxeKind, HeroAxe)
FAMILY_TEST(IsHeroBowKind, HeroBow)
FAMILY_TEST(IsHeroStaffKind, HeroStaff)
FAMILY_TEST(IsHeroSawKind, HeroSaw)
FAMILY_TEST(IsHeroCannonKind, HeroCannon)
FAMILY_TEST(IsHeroGunKind, HeroGun)
FAMILY_TEST(IsHeroGuitarKind, HeroGuitar)
FAMILY_TEST(IsKestroKind, Kestro)
FAMILY_TEST(IsKestroSwordKind, KestroSword)
FAMILY_TEST(IsKestroStaffKind, KestroStaff)
FAMILY_TEST(IsKestroWhipKind, KestroWhip)
FAMILY_TEST(IsKestroMaleSwordKind, KestroMaleSword)
FAMILY_TEST(IsKestroFemaleSwordKind, KestroFemaleSword)
FAMILY_TEST(IsSuperHeroBowKind, SuperHeroBow)
FAMILY_TEST(IsHippolyteFamilyKind, HippolyteFamily)
FAMILY_TEST(IsDefenceKind, Defence)

// "KIND_KESTROSWD2" … 4
static bool IsNumberedKey(const char* key, std::string_view stem)
{
    const std::string_view text(key ? key : "");
    // The exact length allows one digit only: with the 14 letters of KIND_KESTROSWD,
    // "KIND_KESTROSWD3" has 15 and passes, "KIND_KESTROSWD10" has 16 and fails. It also keeps
    // back() off an empty text. Keys such as KIND_LQXKESTROSWD fail here although
    // IsKestroSwordKind accepts their kind.
    return text.size() == stem.size() + 1 && text.starts_with(stem) && text.back() >= '2' && text.back() <= '4';
}

bool IsKestroSwordKey(const char* key)
{
    return IsNumberedKey(key, "KIND_KESTROSWD") || IsNumberedKey(key, "KIND_KESTROFSWD");
}

bool IsKestroStaffKey(const char* key) { return IsNumberedKey(key, "KIND_KESTROSTF"); }

bool IsKestroWhipKey(const char* key) { return IsNumberedKey(key, "KIND_KESTROWHIP"); }

bool IsKestroKey(const char* key) { return IsKestroSwordKey(key) || IsKestroStaffKey(key) || IsKestroWhipKey(key); }
