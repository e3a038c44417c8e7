// The forms of two quests have another name in some editions: their files, and whatever table names them.
#pragma once

#include <string_view>

constexpr std::u16string_view OtherFormName(std::u16string_view name) // empty: it has but one
{
    return name == u"KVRT1" ? u"KZLT1" : name == u"DAVEvt1" ? u"LQXEvt1" : u"";
}
