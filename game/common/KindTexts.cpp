// What players read of kinds: their tooltip, what they drop and who drops a thing.
#include "base/NamedText.h"
#include "core/Random.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/SolSkillSlot.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolInfo.h"
#include "game/common/AttackWords.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

// Rates count hundredths of a percent: 10'000 is 100%, and 250 is shown as 2.50%.
static constexpr int32_t kWholeRate = 10'000;

// --- Values that grow with the player --------------------------------------------------------------------------------

struct LevelFactor
{
    // Inclusive. Rows must ascend and end with INT32_MAX, because the searches take the first row
    // that fits and dereference it without a check for the end.
    int32_t upTo;
    float factor;
};

static constexpr LevelFactor kExpGrowth[] = { { 39, 1 }, { 59, 2 }, { 74, 3 }, { 94, 4 }, { 109, 5 }, { 119, 6 },
    { 124, 8 }, { 134, 10 }, { 139, 15 }, { INT32_MAX, 20 } };
static constexpr LevelFactor kDamageGrowth[] = { { 94, 0.2f }, { 112, 0.25f }, { 120, 1 / 3.5f }, { 129, 0.5f },
    { 139, 0.66f }, { INT32_MAX, 1 } };

// Level squared times base, divided by 100, times the factor of the level's row, with the fraction
// cut off. With kExpGrowth, level 50 and base 10 give 250 times 2, so 500.
static int32_t Grow(std::span<const LevelFactor> factors, int32_t level, int32_t base)
{
    if (level < 1)
        return 0;
    const float value = float(level) * float(level) * float(base) * 0.01f;
    const auto row = std::ranges::find_if(factors, [&](const LevelFactor& f) { return level <= f.upTo; });
    return int32_t(value * row->factor);
}

// Shifts a level down in the low bands and up in the high ones: 39 becomes 36, 40 becomes 38 and
// 100 becomes 101. Levels 1 to 3 come out at zero or below, so the caller has to clamp.
static int32_t AdjustLevel(int32_t level)
{
    static constexpr struct
    {
        int32_t upTo, change;
    } kChanges[] = { { 39, -3 }, { 49, -2 }, { 79, -1 }, { 99, 0 }, { 120, 1 }, { 139, 2 }, { INT32_MAX, 3 } };
    if (level < 1)
        return 0;
    return level + std::ranges::find_if(kChanges, [&](const auto& c) { return level <= c.upTo; })->change;
}

// Leaves its results in the three scaled fields rather than returning them; BuildKindTooltip reads
// them right after the call. The next call for another kind or level overwrites them.
void cltKindInfoSet::ComputeLevelScaledStats(int32_t level, int32_t kind)
{
    const cltKindInfo* const info = GetKindInfo(kind);
    if (!info || !info->HasAtbFlag(KindFlag::AUTOLEVELING) || level < 1 || level > 200)
        return;
    // Level 50 shifts to 49 and scales as 48; level 1 would give -3 and is raised to 1, which
    // keeps Grow from returning 0.
    const int32_t scaled = std::max(1, AdjustLevel(level) - 1);
    const auto grown = [&](std::span<const LevelFactor> factors, int32_t base)
    {
        // The result is the growth beyond the base, not the grown value. Base damage 100 at scaled
        // level 48 grows to 460 and yields 360; at scaled level 10 it grows to only 20, so the
        // base 100 stands.
        const int32_t more = Grow(factors, scaled, base) - base;
        return more > 0 ? more : base;
    };
    scaledMinDamage = grown(kDamageGrowth, info->GetMinDamage());
    scaledMaxDamage = grown(kDamageGrowth, info->GetMaxDamage());
    scaledDefExp = grown(kExpGrowth, info->GetDefExp());
}

// --- Texts -----------------------------------------------------------------------------------------------------------

void cltKindInfoSet::BuildKindTooltip(int32_t kind, char16_t* out, size_t capacity)
{
    // The order of the rows is the order in which remarks appear, since a kind with several flags
    // gets one text after another.
    static constexpr struct
    {
        KindFlag flag;
        int32_t text;
    } kRemarks[] = {
        { KindFlag::BOSS, 1142 },
        { KindFlag::NOSTERN, 1141 },
        { KindFlag::CALLGHOST, 1561 },
        { KindFlag::CURSEAZTEK, 1819 },
        { KindFlag::CURSESNAKE, 2977 },
        { KindFlag::CURSENATURE, 2649 },
        { KindFlag::CURSEGHOST, 2703 },
        { KindFlag::WILLPOWER, 2834 },
    };
    constexpr int32_t kNoMagic = 1287, kValues = 731, kMagicLine = 432;
    const cltKindInfo* const info = GetKindInfo(kind);
    // The output buffer stays untouched for an unknown kind.
    if (!out || !info)
        return;

    // Only the magic in place 0 is named; an empty name selects the kNoMagic text further down.
    const std::u16string skill = pclLogic->GetSkillManager().GetSkillName(FindSkillOfMagic(info->GetMagic(0)));

    int32_t level = info->GetLevel(), minDamage = info->GetMinDamage(), maxDamage = info->GetMaxDamage(),
            exp = info->GetDefExp();
    // Kinds that level with the player are described at the player's own level; the rest, or all
    // kinds while there is no own person, keep their table values.
    if (const auto* const own = FindOwnPerson(); own && info->HasAtbFlag(KindFlag::AUTOLEVELING))
    {
        level = own->GetLevel();
        ComputeLevelScaledStats(level, kind);
        minDamage = scaledMinDamage;
        maxDamage = scaledMaxDamage;
        exp = scaledDefExp;
    }

    char16_t text[1024];
    FormatNamedText(text, GetText_Interface(kValues), u"$level", level, u"$mindamage", minDamage, u"$maxdamage",
        maxDamage, u"$defexp", exp, u"synname", GetSynTypeName(info->GetSynType()));
    std::u16string all(text);
    for (const auto& remark : kRemarks)
        if (info->HasAtbFlag(remark.flag))
            all += GetText_Interface(remark.text);
    // The cut to 127 characters applies to the magic line alone, not to the text gathered before
    // it.
    all +=
        Format(GetText_Interface(kMagicLine), skill.empty() ? GetText_TextMgr(kNoMagic) : skill.c_str()).substr(0, 127);
    CopyText(out, std::min<size_t>(capacity, 1024), all);
}

const char16_t* cltKindInfoSet::GetRandomExplain(int32_t kind) const
{
    // An index below the list's size is drawn, so the list must not be empty; no kind or no
    // explanations gives null.
    const cltKindInfo* const info = GetKindInfo(kind);
    return info && !info->explains.empty() ? info->explains[size_t(RandomBelow(int32_t(info->explains.size())))]
                                           : nullptr;
}

const char16_t* cltKindInfoSet::GetUniqueExplain(int32_t kind) const
{
    const cltKindInfo* const info = GetKindInfo(kind);
    // Zero or a negative text number means that the kind has no text of its own.
    return info && info->uniqueExplain > 0 ? GetText_TextmgrNPC(info->uniqueExplain) : nullptr;
}

// --- Drops -----------------------------------------------------------------------------------------------------------

static int32_t ScaleRate(int32_t rate, int32_t total)
{
    // Shrinks rates only when together they exceed 100%: with a total of 20'000 a rate of 500
    // becomes 250. The product is formed in 64 bits because it can exceed 32.
    return total > kWholeRate ? int32_t(int64_t(rate) * kWholeRate / total) : rate;
}

bool cltKindInfoSet::FindDropRate(int32_t kind, int32_t unique, DropEntry& out)
{
    const cltCharItemInfo* const drops = GetItemProbabilitySet(kind);
    if (!drops)
        return false;
    // FindDropEntry sets both: where tells the kind of place it found the thing in, and for 2,
    // pair is the position in drops->groups. A find with where 1 counts as no drop here.
    int32_t where = 0, pair = 0;
    const DropEntry* const entry = drops->FindDropEntry(unique, GetKindInfo(kind)->GetLevel(), where, pair);
    if (!entry || where == 1)
        return false;
    const int32_t total = drops->SumGroupRates() + drops->SumItemRates();
    out = *entry;
    if (where == 2)
        out.rate = int32_t(int64_t(drops->groups[pair].rate) * entry->rate / std::max(total, kWholeRate));
    out.rate = ScaleRate(out.rate, total);
    return true;
}

// Players read a word, game masters the number.
static std::u16string RateText(int32_t rate)
{
    static constexpr struct
    {
        // Thresholds descend and the first one reached wins, so 1500 takes the row of 1000.
        // INT32_MIN catches whatever is left.
        int32_t from, text;
    } kWords[] = { { 5000, 433 }, { 3000, 434 }, { 2000, 425 }, { 1000, 436 }, { INT32_MIN, 437 } };
    if (IsGameMaster(FindOwnChar()))
        return Format(u"%6.2f%%", float(rate) / 100);
    return GetText_Interface(std::ranges::find_if(kWords, [&](const auto& word) { return rate >= word.from; })->text);
}

// Lists the drops of the groups first, then the single items. Without an own person or a
// probability set the list is empty.
std::vector<DropRow> cltKindInfoSet::BuildDropList(int32_t kind)
{
    constexpr int32_t kCountText = 735;
    const cltPersonInfoChild* const own = FindOwnPerson();
    const cltCharItemInfo* const drops = own ? GetItemProbabilitySet(kind) : nullptr;
    if (!drops)
        return {};
    const cltKindInfo& info = *GetKindInfo(kind);
    // Decides which level band of each group applies, so the same kind can list other things as
    // the player rises.
    const int32_t level = info.HasAtbFlag(KindFlag::AUTOLEVELING) ? own->GetLevel() : info.GetLevel();
    const int32_t total = drops->SumGroupRates() + drops->SumItemRates();

    std::vector<DropRow> rows;
    const auto add = [&](const DropEntry& drop, int32_t rate)
    {
        const std::u16string& name = ItemName({ drop.unique });
        // Things without a name are left out, and rows past the limit are dropped silently.
        if (!name.empty() && rows.size() < kMaxDropRows)
            rows.push_back({ drop.unique, name, Format(GetText_Interface(kCountText), drop.min, drop.max),
                RateText(ScaleRate(rate, total)) });
    };
    for (const auto& pair : drops->groups)
    {
        // A negative group number marks an unused pair; a group without a band for this level is
        // skipped too.
        const auto* const band =
            pair.group >= 0 ? FindDropBand(pclLogic->GetItemManager().GetGroupItemProbability(pair.group), level)
                            : nullptr;
        if (!band)
            continue;
        int32_t sum = 0;
        for (const auto& drop : band->drops)
            sum += drop.rate;
        // A thing's share of its group: rate 2000 in a band summing to 20'000, with a pair rate of
        // 5000, gives 500. A band summing to less than 10'000 is not stretched, so the remainder
        // stays a chance of nothing.
        for (const auto& drop : band->drops)
            add(drop, int32_t(int64_t(drop.rate) * pair.rate / std::max(sum, kWholeRate)));
    }
    for (const DropEntry& drop : drops->items)
        add(drop, drop.rate);
    return rows;
}

std::vector<DropRow> cltKindInfoSet::BuildDropperList(int32_t unique, size_t max)
{
    constexpr int32_t kRateText = 737;
    const bool showsNumbers = IsGameMaster(FindOwnChar());
    std::vector<DropRow> rows;
    DropEntry drop;
    // Goes through the kinds in rising number, so when max is reached the higher numbers are the
    // ones missing. The drop variable is reused safely because it is read only after FindDropRate
    // succeeded and filled it.
    for (int32_t kind = 1; kind <= kMaxKind && rows.size() < max; kind++)
        if (GetKindInfo(kind) && FindDropRate(kind, unique, drop))
            rows.push_back({ .number = kind,
                .name = GetKindName(kind),
                .rate = showsNumbers ? Format(GetText_Interface(kRateText), drop.min, drop.max, float(drop.rate) / 100)
                                     : RateText(drop.rate) });
    return rows;
}

// Returns false only for an unknown kind; a kind without equipment is still a complete preview.
bool cltKindInfoSet::FillKindPreview(int32_t kind, cltSolInfo& view, bool equipment)
{
    constexpr int32_t kWornSlots = 15;
    const cltKindInfo* const info = GetKindInfo(kind);
    if (!info)
        return false;
    view.SetKind(kind);
    view.SetLevel(info->GetLevel());
    // Places whose magic has no skill are passed over, and the view keeps what it held there.
    for (int32_t place = 0; place < 5; place++)
        if (const SkillId skill = FindSkillOfMagic(info->GetMagic(place)))
            *view.GetSkill(place) = { skill, uint8_t(info->GetMagicValue(place)), 1 };
    const cltCharItemInfo* const drops = equipment ? GetItemProbabilitySet(kind) : nullptr;
    if (!drops)
        return true;
    // Has to come before the loop, which writes through GetItemInfo.
    view.CreateSolItemInfo();
    // Slots outside 0 to 14 and items that MakeItem refuses are skipped, leaving the other pieces
    // in place.
    for (const auto& worn : drops->equipments)
        if (cltItem item; worn.unique > 0 && worn.slot >= 0 && worn.slot < kWornSlots &&
                          pclLogic->GetItemManager().MakeItem({ worn.unique }, worn.rank, 0, &item))
            *view.GetItemInfo()->GetRecord(worn.slot) = item;
    return true;
}
