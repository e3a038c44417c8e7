/*
 * Turns a keyword into a clearing condition and fills in its numbers, either from lines of a table
 * through Load or from a row already read through Set.
 */
#include "game/dungeon/cltIndunSuccess.h"

#include "base/NDataLoader.h"

std::unique_ptr<cltIndunSuccess> cltIndunSuccess::Create(const char16_t* keyword)
{
    static constexpr struct
    {
        std::u16string_view keyword;
        Kind kind;
    } kinds[] = { { u"KILLCOUNT", kKillCount }, { u"ALLKILL", kAllKill }, { u"BOSSKILL", kBossKill },
        { u"CLEARMONHUNT", kClearMonsterHunt }, { u"RESET", kReset } };
    for (const auto& known : kinds)
        if (keyword && known.keyword == keyword)
            return std::make_unique<cltIndunSuccess>(known.kind);
    return nullptr;
}

bool cltIndunSuccess::Load(NDataLoader& table)
{
    constexpr int32_t headings = 2;
    switch (kind)
    {
        case kBossKill: return true;
        case kAllKill: table.SkipLines(headings); return table.ReadRow(values[0], values[1]);
        case kKillCount:
            table.SkipLines(headings);
            // Set refuses a row with numbers out of range. The list then does not grow, which ends
            // the reading; the targets before it stay.
            for (Target target; targets.size() < kTargets && table.ReadRow(target.a, target.b, target.c, target.d);)
            {
                const size_t before = targets.size();
                Set(target);
                if (targets.size() == before)
                    break;
            }
            return true;
        // The remaining kinds have no lines to read here, so a caller of Load must reject them.
        default: return false;
    }
}

void cltIndunSuccess::Set(const Target& target)
{
    if (kind == kKillCount)
    {
        if (target.a >= 0 && target.b >= 0 && target.c > 0 && target.d > 0 && targets.size() < kTargets)
            targets.push_back(target);
    }
    else if (kind != kClearMonsterHunt && target.c > 0 && target.d > 0)
        values = { target.c, target.d };
}
