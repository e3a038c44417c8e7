/*
 * Adds up socket options by kind and writes them out as coloured text. Both text makers look up a
 * name by kind and a look by grade in fixed tables, and a kind without a name gets no bonus or
 * option line. Nothing is kept between calls.
 */
#include "game/community/CorpsOptions.h"

#include "core/Format.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <iterator>

// Kinds count from 1, so kind 1 takes texts[0]. The numbers are not in order at the end: kind 18
// has text 7419, kind 20 has 7418.
static const char16_t* NameOf(int32_t kind)
{
    static constexpr int32_t texts[] = { 6801, 6802, 6803, 6804, 6805, 6806, 6807, 6808, 6809, 6810, 6811, 6812, 6813,
        6814, 6815, 6817, 7417, 7419, 7420, 7418, 7421 };
    return kind >= 1 && kind <= std::ssize(texts) ? GetText_Interface(texts[kind - 1]) : nullptr;
}

static bool IsPercent(int32_t kind) { return kind == 4 || kind == 7 || (kind >= 9 && kind <= 14); }

struct GradeLook
{
    const char16_t *colour, *numeral;
};
// A grade outside 1..7 falls back to entry 0, whose empty strings mean neither colour nor numeral.
static GradeLook LookOf(int32_t grade)
{
    static constexpr GradeLook looks[] = { { u"", u"" }, { u"<C06>", u"Ⅰ" }, { u"<C06>", u"Ⅱ" }, { u"<C13>", u"Ⅲ" },
        { u"<C04>", u"Ⅳ" }, { u"<C09>", u"Ⅴ" }, { u"<C08>", u"Ⅵ" }, { u"<C08>", u"Ⅶ" } };
    return looks[grade >= 1 && grade < std::ssize(looks) ? grade : 0];
}

int32_t CorpsOptions::CountFilled() const
{
    return int32_t(std::ranges::count_if(kinds, [](uint8_t kind) { return kind != 0; }));
}

int32_t CorpsOptions::Sum(int32_t kind) const
{
    // Summed in 64 bits, then clamped: 2,000,000,000 twice gives 2,147,483,647 instead of
    // overflowing.
    int64_t sum = 0;
    for (int32_t i = 0; i < kSockets; i++)
        sum += kinds[i] == kind ? values[i] : 0;
    return int32_t(std::clamp<int64_t>(sum, INT32_MIN, INT32_MAX));
}

std::u16string MakeCorpsOptionText(const CorpsOptions& options, int32_t openSockets)
{
    std::u16string text;
    for (int32_t i = 0; i < CorpsOptions::kSockets; i++)
    {
        const int32_t kind = options.kinds[i];
        const GradeLook look = LookOf(options.grades[i]);
        // A filled socket is shown whatever openSockets says; only empty ones depend on it. Kind 4
        // of grade 3 with value 5 gives "<C13>name(Ⅲ) : +5%</C>".
        if (const char16_t* const name = NameOf(kind))
            text += Format(u"%s%s%s : +%d%s%s \r\n", look.colour, name,
                *look.numeral ? u"(" + std::u16string(look.numeral) + u")" : std::u16string(), options.values[i],
                IsPercent(kind) ? u"%" : u"", *look.colour ? u"</C>" : u"");
        else if (kind == 0 && i < openSockets)
            text += GetText_Interface(6795) + std::u16string(u"\r\n");
    }
    return text;
}

// A new paragraph begins with each first grade.
std::u16string MakeCorpsBonusText(std::span<const CorpsBonus> bonuses)
{
    std::u16string text;
    for (const CorpsBonus& bonus : bonuses)
        if (const char16_t* const name = NameOf(bonus.kind))
        {
            // The break goes before an entry, so the text neither starts nor ends with one.
            if (!text.empty())
                text += bonus.grade == 1 ? u"\r\n\r\n" : u"\r\n";
            text += Format(u"<C27>%s %s</C>  <C04>%d</C>", name, LookOf(bonus.grade).numeral, bonus.value);
        }
    return text;
}
