/*
 * Turns words from tables into numbers: flag names into bits of a 64-bit mask, difficulty names
 * into their place in a list. The flag list is built from the same .inc as the enum KindFlag, so a
 * flag added there is known here as well.
 */
#include "game/char/KindFlag.h"

#include "base/Strings.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <iterator>

struct FlagName
{
    std::u16string_view name;
    uint64_t mask;
};

static constexpr FlagName kFlags[] = {
#define KIND_FLAG(name, bit) { u"" #name, uint64_t(1) << bit },
#include "game/char/KindFlags.inc"
#undef KIND_FLAG
    { u"NULL", 0 },
};

static constexpr std::u16string_view kDifficulties[] = { u"VERYEASY", u"EASY", u"MEDIUM", u"HARD", u"VERYHARD" };

static uint64_t FindFlag(std::u16string_view name)
{
    const auto found = std::ranges::find(kFlags, name, &FlagName::name);
    if (found != std::end(kFlags))
        return found->mask;
    // A name not in the list is shown and adds no bit, while the other names still count. NULL is
    // listed so that it gives 0 without the prompt.
    platform::ShowPrompt(u"fdf3df", name);
    return 0;
}

uint64_t FindAtbFlag(const char16_t* name) { return FindFlag(name ? name : u""); }

uint64_t ParseAtbFlags(const char16_t* names)
{
    if (!names)
        return 0;
    std::u16string packed(names);
    // Names are compared whole, so "HERO + SOL" has to become "HERO+SOL" before the split.
    std::erase(packed, u' ');
    uint64_t flags = 0;
    for (const std::u16string_view name : Split(packed, u"+"))
        flags |= FindFlag(name);
    return flags;
}

int32_t FindDifficulty(const char16_t* name)
{
    const auto found = std::ranges::find(kDifficulties, std::u16string_view(name ? name : u""));
    return found == std::end(kDifficulties) ? 0 : int32_t(found - std::begin(kDifficulties));
}
