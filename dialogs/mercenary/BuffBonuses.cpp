/*
 * Adds up the player's buffs for one category into a percentage and a text that explains it line
 * by line. SumBuffs makes a BuffSummer, whose Run writes a heading, lets the category's method add
 * its share and puts the guild's buff last. The methods share one running sum: Add raises the
 * percentage and writes a line together, while Show writes a line alone, for groups whose share is
 * worked out separately. GetBuffsInForce uses the same checks to pack running buffs into bits. The
 * last two functions deal with the bought service's experience rate.
 */
#include "dialogs/mercenary/BuffBonuses.h"

#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "present/cltClientBonusTimeManager.h"

#include <algorithm>

TextId GetBuffSourceName(int32_t source)
{
    // Both ends of a range belong to it, and the whole range shares one text. The ranges don't
    // overlap, so their order is free.
    static constexpr struct
    {
        int16_t first, last;
        TextId text;
    } names[] = { { 0, 0, InterfaceText(1270) }, { 1, 1, InterfaceText(1889) }, { 2, 2, InterfaceText(2004) },
        { 3, 3, InterfaceText(2686) }, { 4, 4, InterfaceText(1229) }, { 5, 5, ToolTipText(265) },
        { 6, 8, { .table = 4, .id = 790 } }, { 9, 9, InterfaceText(4335) }, { 10, 12, InterfaceText(1229) },
        { 13, 14, InterfaceText(2717) }, { 15, 15, InterfaceText(5106) }, { 16, 20, InterfaceText(2718) },
        { 21, 23, InterfaceText(1229) }, { 24, 24, InterfaceText(2092) }, { 25, 25, InterfaceText(5657) },
        { 26, 26, InterfaceText(5658) }, { 27, 27, InterfaceText(5659) }, { 28, 28, InterfaceText(5975) },
        { 32, 32, InterfaceText(5975) }, { 36, 37, InterfaceText(5975) }, { 38, 41, InterfaceText(1229) },
        { 42, 42, InterfaceText(6084) }, { 43, 47, InterfaceText(6091) }, { 48, 59, InterfaceText(6090) },
        { 60, 60, InterfaceText(6261) }, { 67, 67, InterfaceText(6544) }, { 68, 71, InterfaceText(6450) },
        { 72, 82, InterfaceText(6504) }, { 89, 89, InterfaceText(6544) }, { 90, 90, InterfaceText(6602) },
        { 91, 92, InterfaceText(6640) }, { 93, 97, InterfaceText(6673) }, { 98, 101, InterfaceText(6797) } };
    constexpr int32_t itemTable = 6, firstItem = 106, lastItem = 111, itemText = 42'235;
    // These sources take their text from another table, at an id that moves with the source: 106
    // gives 106 + 42'235 = 42'341.
    if (source >= firstItem && source <= lastItem)
        return { .table = itemTable, .id = source + itemText };
    constexpr struct
    {
        int32_t first, last, text; // one text each
    } runs[] = { { 61, 66, 6485 }, { 83, 88, 6485 }, { 102, 105, 7037 } };
    // Sources here have consecutive texts: 63 gives 6485 + 63 - 61 = 6487. The first two runs
    // share their texts, so 83 reads like 61.
    for (const auto& run : runs)
        if (source >= run.first && source <= run.last)
            return InterfaceText(run.text + source - run.first);
    const auto found =
        std::ranges::find_if(names, [&](const auto& name) { return source >= name.first && source <= name.last; });
    // Sources in none of the tables, such as 29, get an empty TextId.
    return found == std::end(names) ? TextId() : found->text;
}

std::u16string DescribeBuffRate(const TimedBuff& buff)
{
    static constexpr int16_t texts[] = { 5977, 5978, 5979, 5980, 5981, 5982, 7094, 7106, 7107, 7108, 7109, 7110 };
    constexpr int32_t firstKind = 14;
    // The texts stand in order of kind, from 14 to 25: kind 16 has index 2 and so text 5979. A new
    // kind must go at the end or the others shift.
    const int32_t index = buff.kind - firstKind, rate = buff.value1, second = buff.value2;
    if (index < 0 || index >= int32_t(std::size(texts)))
        return {};
    // The texts call the first value either way.
    return InterfaceText(texts[index]).With(u"$bufrate", rate, u"$bufrate1", rate, u"$bufrate2", second);
}

// Buffs of which one is in force; the player sees which by its line's colour.
enum Slot : int32_t
{
    kCafe,
    kPower,
    kPower3,
    kPower4,
    kPower2,
    kDouble,
    kHalfMore,
    kNoSlot,
};

class BuffSummer
{
public:
    // The lookups may come back null. Run checks for that, but the public questions below do not
    // and need at least a person.
    explicit BuffSummer(BuffCategory category)
        : category(category), self(FindOwnChar()), person(FindOwnPerson()), now(pclClient->GetCurDateTime())
    {
    }

    // Good for one call, since the sum is moved out at the end. Without character, person or date
    // the result stays at 100 percent with no text.
    BuffSum Run()
    {
        constexpr int32_t headers[] = { 4845, 4846, 4847, 4848 };
        if (!self || !person || !now)
            return {};
        // Picked by the category's number, so the headers must keep the order of BuffCategory.
        sum.explanation = std::u16string(InterfaceText(headers[int32_t(category)]).Get()) + u"\r\n";
        switch (category)
        {
            case BuffCategory::Exp: AddExp(); break;
            case BuffCategory::Work: AddWork(); break;
            case BuffCategory::Attack: AddAttack(); break;
            case BuffCategory::MagicDefence: AddMagicDefence(); break;
        }
        AddGuild();
        return std::move(sum);
    }

    bool Has(int32_t buff) const { return person->HasBuff(buff); }
    // The buff alone is not enough; there must be points left on its counter too.
    bool HasPower() const { return Has(BUFF_POWERBATTLE) && person->GetPointCounter(cltPersonInfo::PowerBattle) > 0; }
    bool HasPower2() const
    {
        return Has(BUFF_POWERBATTLE2) && person->GetPointCounter(cltPersonInfo::PowerBattle2) > 0;
    }

private:
    // --- Lines ---

    using Minutes = std::chrono::minutes; // the player's
    // Negative, so that DescribeRest writes no time for it.
    static constexpr Minutes kForEver{ -1 };

    // Also empty when less than a minute is left, as the callers round down to whole minutes.
    std::u16string DescribeRest(Minutes left, bool always) const
    {
        const int32_t minutes = int32_t(left.count());
        if (minutes <= 0)
            return {};
        // 1505 minutes make 1 day, 1 hour and 5 minutes.
        const int32_t days = minutes / (24 * 60), hours = minutes / 60 % 24, rest = minutes % 60;
        std::u16string text = u"(";
        if (days)
            text += InterfaceText(1224).With(u"$day", days);
        if (hours)
            text += InterfaceText(1616).With(u"$hour", hours);
        // Without always, minutes appear only when there are neither days nor hours: those 1505
        // minutes then read as 1 day and 1 hour.
        if (rest && (always || (!days && !hours)))
            text += texts::Minutes.With(u"$minute", rest);
        return text + u")";
    }

    void Line(int32_t form, TextId name, int32_t value, Minutes left = kForEver, bool always = true)
    {
        sum.explanation += InterfaceText(form).With(u"buffname", name.Get(), u"$buffnum", value);
        sum.explanation += DescribeRest(left, always) + u"\r\n";
    }

    void Add(TextId name, int32_t value, Minutes left = kForEver, bool always = true)
    {
        constexpr int32_t kForm = 4870;
        // Nothing to give means no line either, so callers can pass a zero without checking.
        if (value <= 0)
            return;
        sum.percent += value;
        Line(kForm, name, value, left, always);
    }

    // Leaves the percentage alone. The slot in counted must be set before, because it chooses the
    // form of the line.
    void Show(Slot slot, int32_t name, int32_t value)
    {
        constexpr int32_t kPlain = 4924, kCounts = 4869;
        Line(slot == counted ? kCounts : kPlain, InterfaceText(name), value);
    }

    Minutes Rest(int32_t buff) const
    {
        return std::chrono::floor<Minutes>(person->GetBuffs().GetRemaining(*now, buff));
    }
    Minutes Rest(const TimedBuff& buff) const
    {
        return buff.endless ? kForEver
                            : std::chrono::floor<Minutes>(PackedDateToMinutes(buff.end) - PackedDateToMinutes(*now));
    }

    // --- What several categories have ---

    void AddTimed(int32_t kind, bool counts = true)
    {
        constexpr int32_t kForm = 4870;
        // The list ends at the first null.
        for (int32_t i = 0; const TimedBuff* const buff = self->GetTimedBuff(i); i++)
        {
            if (buff->kind != kind || buff->value1 == 0 || !IsRunning(*buff))
                continue;
            // With counts false the buff is listed but the percentage stays. A negative value
            // lowers the percentage and gets no line.
            sum.percent += counts ? buff->value1 : 0;
            if (buff->value1 > 0)
                Line(kForm, GetBuffSourceName(buff->source), buff->value1, Rest(*buff));
        }
    }

    void AddRates(int32_t firstKind)
    {
        constexpr int32_t kForm = 5985;
        // Three kinds in a row belong to a category. Going through the list once per kind keeps
        // the lines of a kind together.
        for (int32_t kind = firstKind; kind < firstKind + 3; kind++)
            for (int32_t i = 0; const TimedBuff* const buff = self->GetTimedBuff(i); i++)
                if (buff->kind == kind && IsRunning(*buff))
                {
                    // Counted before the check below, so a buff without two positive values still
                    // changes the sum, though it gets no line.
                    sum.percent += buff->value1;
                    if (buff->value1 <= 0 || buff->value2 <= 0)
                        continue;
                    sum.explanation += InterfaceText(kForm).With(u"buffname", GetBuffSourceName(buff->source).Get(),
                        u"bufrate", DescribeBuffRate(*buff).c_str());
                    sum.explanation += DescribeRest(Rest(*buff), true) + u"\r\n";
                }
    }

    // Sweets: two that work together give more than each.
    void AddSweets(int32_t first, int32_t second)
    {
        static constexpr int32_t names[] = { 5627, 5628, 5629, 5630 }; // of the buffs 73 to 76
        constexpr int32_t kOne = 30, kPair = 20, kFirst = 73, kPairName = 5631;
        for (const int32_t buff : { first, second })
            if (Has(buff))
                Add(InterfaceText(names[buff - kFirst]), kOne, Has(second) ? Rest(second) : Rest(first));
        // The pairs are 75 with 76 and 73 with 74, whichever category asks, and one pair at most
        // is counted. It lasts as long as the shorter of the two. With 73 and 74 running,
        // experience gets 30 for 73 and 20 for the pair, 50 in all.
        for (const int32_t pair : { kFirst + 2, kFirst })
            if (Has(pair) && Has(pair + 1))
                return Add(InterfaceText(kPairName), kPair, std::min(Rest(pair), Rest(pair + 1)));
    }

    // What the server gives to all players, by the hour and for an event.
    void AddForAll()
    {
        constexpr int32_t byHour = 4875, forEvent = 4876;
        // The event's values are stored in another order than the categories: Work reads place 3,
        // Attack 1 and MagicDefence 2.
        constexpr size_t places[] = { 0, 3, 1, 2 }; // by category
        const cltClientBonusTimeManager& bonuses = pclClient->GetBonusTime();
        // The rate may come as a whole or as the extra alone: 150 and 50 both add 50. Exactly 100
        // leaves 0, which Add drops.
        if (const BonusTimeEntry& hourly = bonuses.GetHourly(); hourly.running && category == BuffCategory::Exp)
            Add(InterfaceText(byHour), hourly.percent > 99 ? hourly.percent - 100 : hourly.percent);
        if (bonuses.GetSpecial().on == 1)
            Add(InterfaceText(forEvent), bonuses.GetSpecial().values[places[size_t(category)]],
                std::chrono::floor<Minutes>(std::chrono::milliseconds(bonuses.GetSpecialRemaining())), false);
    }

    void AddGuild()
    {
        constexpr int32_t kName = 2172;
        if (const GuildBuffState guild = GetCharGuildBuff(kOwnSlot); guild.level > 0)
            Add(InterfaceText(kName), guild.value, guild.left);
    }

    void AddSpace() { sum.explanation += u"\r\n"; }

    // --- Each category ---

    // Bonuses of which only the best counts.
    void AddExp()
    {
        constexpr int32_t kAny = 50;
        const SysTime clock = pclClient->GetServerTime();
        const BuffTable& services = pclClient->GetBuffSubRecords();
        // The service's rate includes the normal 100 percent, so 130 leaves 30 here, and a rate
        // below 100 counts as nothing.
        const int32_t cafe =
            Has(BUFF_BONUSEXP) ? std::max(services.FormatEntry(person->GetBuffSubKind(), clock) - 100, 0) : 0;
        const bool power3 = Has(BUFF_POWERBATTLE3), power4 = Has(BUFF_POWERBATTLE4), power2 = HasPower2();
        const bool any = power3 || power4 || power2, more = Has(95);
        const bool full = Has(BUFF_BONUSEXP_PLUS100) || Has(62), half = Has(BUFF_BONUSEXP_PLUS50) || Has(61);
        const int32_t power = any ? kAny : 0, best = std::max(cafe, power + (more ? kAny : 0));
        // These two boosts add to a power buff, where 62 and 61 merely compete with it. With power
        // 3 and a service of 30, the boost of 100 gives max(30, 50 + 100) = 150, but buff 62 in
        // its place gives max(100, 50) = 100.
        if (Has(BUFF_BONUSEXP_PLUS100) || Has(BUFF_BONUSEXP_PLUS50))
        {
            const int32_t boost = Has(BUFF_BONUSEXP_PLUS100) ? 100 : 50;
            sum.percent += any ? std::max(cafe, power + boost) : std::max(boost, best);
        }
        else
            sum.percent += std::max(full ? 100 : half ? 50 : 0, best);

        // The marked line follows this fixed order and is not derived from the sum above, so a new
        // bonus has to be entered in both places.
        counted = cafe     ? kCafe
                  : full   ? kDouble
                  : half   ? kHalfMore
                  : power2 ? kPower2
                  : power4 ? kPower4
                  : power3 ? kPower3
                           : kNoSlot;
        const struct
        {
            bool on;
            Slot slot;
            // Buff 95 borrows the slot of power 2 and is marked together with it.
            int32_t name, value;
        } lines[] = { { cafe > 0, kCafe, 4871, cafe }, { power3, kPower3, 4872, kAny }, { power4, kPower4, 4882, kAny },
            { power2, kPower2, 4873, kAny }, { more, kPower2, 5868, kAny }, { full, kDouble, 2095, 100 },
            { half, kHalfMore, 2095, 50 } };
        bool space = false;
        for (const auto& line : lines)
            if (line.on)
            {
                Show(line.slot, line.name, line.value);
                // The line of buff 95 alone does not call for a blank line after the group.
                space |= line.name != 5868;
            }
        if (space)
            AddSpace();
        AddForAll();
        AddSweets(73, 75);
        // Buff 168 goes before 90; they don't add up.
        if (Has(168) || Has(90))
            Add(InterfaceText(Has(168) ? 7193 : 5716), Has(168) ? 200 : 100);
        AddTimed(3);
        // Kind 12 is listed for the player without changing the percentage.
        AddTimed(12, false);
        AddSpace();
    }

    void AddWork()
    {
        static constexpr struct
        {
            int32_t buff, value;
        } fruits[] = { { 55, 30 }, { 56, 50 }, { 57, 100 } };
        // Fruits do add up, into a single line: 55 and 57 together give 30 + 100 = 130.
        int32_t fruit = 0;
        for (const auto& one : fruits)
            fruit += Has(one.buff) ? one.value : 0;
        AddForAll();
        Add(InterfaceText(5267), fruit);
        AddSweets(74, 76);
        AddTimed(2);
        AddSpace();
    }

    // Attack passes 50 and lets the first power buff count; magic defence passes 10 and leaves it
    // out.
    void AddPowers(bool withFirst, int32_t value)
    {
        const struct
        {
            bool on;
            Slot slot;
            int32_t name;
        } lines[] = { { withFirst && HasPower(), kPower, 4883 }, { Has(BUFF_POWERBATTLE3), kPower3, 4872 },
            { Has(BUFF_POWERBATTLE4), kPower4, 4882 }, { HasPower2(), kPower2, 4873 } };
        // Falls back to power 3 even when none is on, which does no harm because no line is shown
        // then.
        counted = lines[0].on ? kPower : lines[3].on ? kPower2 : lines[2].on ? kPower4 : kPower3;
        bool any = false;
        for (const auto& line : lines)
            if (line.on)
            {
                Show(line.slot, line.name, value);
                any = true;
            }
        if (!any)
            return;
        sum.percent += value; // once, however many there are
        AddSpace();
    }

    void AddAttack()
    {
        AddPowers(true, 50);
        AddForAll();
        AddSweets(74, 76);
        // Covers kinds 14 to 16; magic defence takes 17 to 19.
        AddRates(14);
        AddTimed(0);
        AddSpace();
    }

    void AddMagicDefence()
    {
        AddPowers(false, 10);
        AddForAll();
        AddSweets(73, 75);
        AddRates(17);
        AddTimed(1);
        AddSpace();
    }

    const BuffCategory category;
    cltCharClient* const self;
    const cltPersonInfoChild* const person;
    const PackedTime* const now;
    Slot counted = kNoSlot;
    BuffSum sum;
};

BuffSum SumBuffs(BuffCategory category) { return BuffSummer(category).Run(); }

uint32_t GetBuffsInForce()
{
    // Has and the two power checks read the person without a check of their own, so this must come
    // first.
    if (!FindOwnPerson())
        return 0;
    const BuffSummer buffs(BuffCategory::Exp);
    const cltClientBonusTimeManager& forAll = pclClient->GetBonusTime();
    // The order of the list fixes the bits: the service is bit 0, the hourly bonus bit 7, the
    // event bit 8. Whoever reads the result depends on it, so new entries belong at the end.
    uint32_t states = 0, bit = 1;
    for (const bool on : { buffs.Has(BUFF_BONUSEXP), buffs.HasPower(), buffs.Has(BUFF_POWERBATTLE3),
             buffs.Has(BUFF_POWERBATTLE4), buffs.HasPower2(), buffs.Has(BUFF_BONUSEXP_PLUS100),
             buffs.Has(BUFF_BONUSEXP_PLUS50), bool(forAll.GetHourly().running), forAll.GetSpecial().on == 1 })
    {
        states |= on ? bit : 0;
        bit <<= 1;
    }
    return states;
}

int32_t GetServiceExpRate()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    return person && person->GetBuffSubKind() > 0
               ? pclClient->GetBuffSubRecords().FormatEntry(person->GetBuffSubKind(), pclClient->GetServerTime())
               : 0;
}

int64_t BonusPartOf(int64_t experience, int32_t rate)
{
    constexpr int32_t kWhole = 100;
    // The experience already includes the bonus: 300 at a rate of 150 is 300 / 150 * 50 = 100
    // extra. The check on the rate also keeps a rate of 0 from dividing.
    return rate > kWhole ? int64_t(double(experience) / rate * (rate - kWhole)) : 0;
}
