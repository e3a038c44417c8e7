#include "game/common/cltNameIndexTable.h"

#include "base/ReadTable.h"
#include "base/Strings.h"

void cltNameIndexTable::Init(size_t buckets, size_t)
{
    values.clear();
    values.reserve(buckets);
}

void cltNameIndexTable::SetValue(std::u16string_view key, int32_t value)
{
    values.insert_or_assign(std::u16string(key), value);
}

int32_t cltNameIndexTable::FindIndex(std::u16string_view key) const
{
    const auto found = values.find(key);
    return found == values.end() ? -1 : found->second;
}

bool cltNameIndexTable::LoadSection(const char16_t* path, const char16_t* section)
{
    Clear();
    std::u16string_view key;
    int32_t number = 0;
    return ReadSection(
        path, nullptr, section, [&] { SetValue(Left(key, 127), number); }, key, number);
}
