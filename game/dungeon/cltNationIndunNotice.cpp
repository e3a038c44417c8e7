#include "game/dungeon/cltNationIndunNotice.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"

void cltNationIndunNotice::Load()
{
    rows.clear();
    std::u16string first; // a word in the line of headings, which some write as a remark
    int32_t rest[3];
    const auto add = [&]
    {
        if (first.find_first_of(u"-0123456789") == 0)
            rows.push_back({ ParseInt(first), rest[0], rest[1], rest[2] });
    };
    ReadSection(LanguagePath(u"Indun/NationIndunNotice.ndt"), nullptr, u"Notice", add, first, rest);
}
