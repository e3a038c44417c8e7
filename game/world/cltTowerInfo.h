// The towers: message 4963 tells of one, 4965 whether they stand open.
#pragma once

#include "core/Lasting.h"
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
    const std::map<int32_t, TowerRecord>& GetAll() const { return towers; }
    void SetOpen(bool on) { isOpen = on; }
    bool IsOpen() const { return isOpen && !towers.empty(); }

private:
    OfConnection<std::map<int32_t, TowerRecord>> towers;
    OfConnection<bool> isOpen = true; // until the server closes them
};

cltTowerInfo& GetTowerInfo();
