// The towers: message 4963 tells of one.
#pragma once

#include "net/records/Contests.h"

#include <map>

class cltMsg;

class cltTowerInfo
{
public:
    void SetAll(const cltMsg& msg);
    const TowerRecord* Find(int32_t key) const;
    bool HasValue(int32_t value) const;
    bool ContainsFloor(int32_t floor) const;
    // Hands out the map itself, not a copy: what the caller sees through it changes with the
    // table, in ascending order of key.
    const std::map<int32_t, TowerRecord>& GetAll() const { return towers; }

private:
    std::map<int32_t, TowerRecord> towers;
};

cltTowerInfo& GetTowerInfo();
