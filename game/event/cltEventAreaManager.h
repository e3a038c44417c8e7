// Named areas of maps, in groups: some items and quests work only there.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

struct EventArea
{
    int32_t group = -1; // of an unknown group: nothing is ever in it
    int32_t map = 0;
    std::u16string name;
    int32_t left = 0, right = 0, top = 0, bottom = 0;
    bool flag = false;
    int32_t event = -1;
    int32_t value = 0;
};

class cltEventAreaManager
{
public:
    cltEventAreaManager(); // reads the table

    bool IsInArea(int32_t group, int32_t map, int32_t x, int32_t y) const;
    int32_t GetGroupType(const char16_t* name) const; // -1
    int32_t GetEventType(const char16_t* name) const; // -1

private:
    std::map<std::u16string, int32_t> groups, events;
    std::vector<EventArea> areas;
};
