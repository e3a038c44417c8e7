// What lucky packages hold, how the lights run over their board, and the notices of who won something rare.
#pragma once

#include "core/DueTime.h"
#include "core/Lifetime.h"
#include "game/item/cltItem.h"

#include <cstdint>
#include <deque>
#include <map>
#include <string>
#include <vector>

class cltPackageSetManager
{
public:
    struct Prize
    {
        int32_t cell = 0, unique = 0, count = 0;
    };

    cltPackageSetManager(); // reads its tables
    bool LoadAniInfo();

    int32_t GetCellCount(int32_t package) const;                 // 0: an unknown package
    const Prize* FindPrize(int32_t package, int32_t cell) const; // null: none
    int32_t GetMaxLights() const { return maxLights; }
    float GetSlowing() const { return slowing; } // seconds that each light stays longer than the last

    void QueueNotice(const cltItem* item, const char16_t* name, int32_t value);
    void ShowDueNotice(); // one a frame, six seconds after it was queued

private:
    struct Package
    {
        int32_t cells = 0;
        std::vector<Prize> prizes;
    };
    struct Notice
    {
        cltItem item;
        std::u16string name;
        int32_t value = 0;
        DueTime due;
    };
    const Package* Find(int32_t package) const;
    void LoadPackages();

    std::map<int32_t, Package> packages;
    std::deque<Notice> notices;
    int32_t maxLights = 0;
    float slowing = 0;
    Lives ofHero{ LivesFor::Hero, notices };
};
