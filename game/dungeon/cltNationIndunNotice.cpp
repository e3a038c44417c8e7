#include "game/dungeon/cltNationIndunNotice.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"

#include <utility>

void cltNationIndunNotice::Load()
{
    rows.clear();
    int32_t row[4];
    bool headings = true;
    const auto add = [&]
    {
        if (!std::exchange(headings, false))
            rows.push_back({ row[0], row[1], row[2], row[3] });
    };
    ReadSection(LanguagePath(u"Indun/NationIndunNotice.ndt"), nullptr, u"Notice", add, row);
}
