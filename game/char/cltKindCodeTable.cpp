#include "game/char/cltKindCodeTable.h"

#include "base/Lzf.h"
#include "net/MsgBody.h"
#include "net/cltMsg.h"

#include <algorithm>
#include <cstring>

void cltKindCodeTable::SetAll(const cltMsg& msg)
{
    constexpr size_t kLongest = 2010;
    std::vector<std::byte> plain(kLongest);
    const size_t length = LzfExpand(BodyOf(msg), plain);
    if (length == 0)
        return;
    Clear();
    for (size_t at = 0; at + sizeof(Row) <= length; at += sizeof(Row))
    {
        Row row;
        std::memcpy(&row, plain.data() + at, sizeof row);
        Add(row);
    }
}

bool cltKindCodeTable::Add(const Row& row)
{
    Row known;
    if (row.kind < 1 || Find(row.kind, row.code, known))
        return false;
    rows.push_back(row);
    return true;
}

bool cltKindCodeTable::Find(int32_t kind, int32_t code, Row& out) const
{
    const auto found = std::ranges::find_if(rows, [&](const Row& row) { return row.kind == kind && row.code == code; });
    if (found == rows.end())
        return false;
    out = *found;
    return true;
}
