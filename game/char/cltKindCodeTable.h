// Marks that the server gives to kinds of characters, such as monsters that no list may name.
#pragma once

#include "core/Lasting.h"

#include <cstdint>
#include <vector>

class cltMsg;

class cltKindCodeTable
{
public:
    struct Row
    {
        int32_t kind = 0, code = 0;
        int32_t values[3] = {};
    };

    void SetAll(const cltMsg& msg); // in place of what was there
    bool Add(const Row& row);       // false for no kind, and for a mark that the kind has already
    bool Find(int32_t kind, int32_t code, Row& out) const;
    void Clear() { rows.clear(); }

private:
    OfConnection<std::vector<Row>> rows;
};
