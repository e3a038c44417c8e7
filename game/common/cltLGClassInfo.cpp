/*
 * Fills the class table from LGClassInfo.ndt while the object is constructed. ReadTable puts a
 * row's cells into the local variables, and the lambda copies them into the entry that the row's
 * index names.
 */
#include "game/common/cltLGClassInfo.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"

cltLGClassInfo::cltLGClassInfo()
{
    int32_t index, nameText, value1, value2, value6, value7, isDefault, flag;
    const auto add = [&]
    {
        // The index is checked before it is used as a place in the array; a row without a name
        // text is dropped too.
        if (index < 0 || index >= kClasses || nameText < 1)
            return;
        LeagueClass& entry = classes[size_t(index)];
        entry = { uint8_t(index), {}, value1, value2, uint8_t(value6), uint8_t(value7), isDefault > 0, flag > 0 };
        CopyText(entry.name, std::size(entry.name), GetText_TextMgr(nameText));
    };
    ReadTable(LanguagePath(u"CharInfo/LGClassInfo.ndt"), nullptr, add, index, kSkipCell, nameText, value1, value2,
        value6, value7, isDefault, flag);
    // With several defaults the highest index wins; with none, class 0 stays the default.
    for (const LeagueClass& each : classes)
        if (each.isDefault)
            defaultClass = each.index;
}
