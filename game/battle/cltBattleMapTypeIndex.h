// The places where turn battles are fought: a folder of map files for each type.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class cltBattleMapTypeIndex
{
public:
    bool Load();
    const std::string& GetFolder(int32_t type) const; // empty when unknown
    int32_t PickRandom() const;                       // of those that are meant for it; 0 none

private:
    struct Row
    {
        int32_t type;
        std::string folder;
        bool forRandomPick, second;
    };
    std::vector<Row> rows;
};

cltBattleMapTypeIndex& GetBattleMapTypes(); // the one there is
