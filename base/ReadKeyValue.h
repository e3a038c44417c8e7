// Settings in a section of a table: lines of the form "key = value".
#pragma once

#include "base/NDataReader.h"

// What stands behind the key in the section, in any letter case; of several such lines the first counts. The text lies
// in the table. False: there is none.
bool ReadKeyValue(NDataReader& table, std::u16string_view section, std::u16string_view key, std::u16string_view& value);
