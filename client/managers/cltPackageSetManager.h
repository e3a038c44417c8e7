// What lucky packages hold, how their wheel turns, and who won.
#pragma once

#include <cstdint>

class cltItem;

class cltPackageSetManager
{
public:
    bool LoadAniInfo();
    const int32_t* GetFirstCell(int32_t package) const;     // begins with the number of cells
    int32_t GetValueA(int32_t package, int32_t cell) const; // the prize's count
    int32_t GetValueB(int32_t package, int32_t cell) const; // the prize
    void GetAniInfo(int32_t& maximum, float& step) const;
    void QueueNotice(const cltItem* item, const char16_t* name, int32_t value);
    void ShowDueNotice(); // one a frame, six seconds after it was queued
};
