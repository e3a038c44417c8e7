/*
 * Keeps a list of rows found by kind and code together. SetAll replaces it with a message's
 * records, but an empty body leaves the old rows standing. Add refuses kinds below 1 and pairs
 * already present, so the first of two equal records stays.
 */
#include "game/char/cltKindCodeTable.h"

#include "net/UnpackedBody.h"

#include <algorithm>

void cltKindCodeTable::SetAll(const cltMsg& msg)
{
    const UnpackedBody body(msg);
    if (body.BodySize() == 0)
        return;
    Clear();
    for (const Row row : body.Records<Row>(0))
        Add(row);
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
