/*
 * Pairs a person's id with a fixed name buffer of 24 characters; until set, it has an empty id and
 * a placeholder name.
 */
#pragma once

#include "core/Format.h"
#include "core/WhoIds.h"

#include <cstdint>
#include <string_view>

struct cltPersonName
{
    cltPersonName() { Init(); }
    void Init() { Set({}, u"NOPERSONNAME"); }
    void Set(PersonId newId, std::u16string_view newName)
    {
        id = newId;
        CopyText(name, 24, newName);
    }
    void Copy(const cltPersonName& other) { *this = other; }

    PersonId id;
    char16_t name[24] = {};
};
static_assert(sizeof(cltPersonName) == 52);
