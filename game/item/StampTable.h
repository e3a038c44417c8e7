#pragma once

#include <cstdint>
#include <vector>

class cltItemInfo;

// What the stones of a socketed item can become.
class StampTable
{
public:
    struct Row
    {
        int32_t key;
        int32_t values[7];
    };

    StampTable() { Load(); }

    bool GetRowsOfItem(std::vector<Row>& out, const cltItemInfo* info) const;

private:
    void Load();

    std::vector<Row> rows;
};
