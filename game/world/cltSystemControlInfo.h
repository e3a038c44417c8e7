// What the server has switched off for a time: items, contents, events.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <string>
#include <vector>

class cltMsg;

class cltSystemControlInfo
{
public:
    bool IsItemControlled(int32_t item) const;
    bool IsContentControlled(const char16_t* content) const;
    void OnItemInfo(const cltMsg& msg); // ten at a time, as the others
    void OnContentInfo(const cltMsg& msg);
    void OnEventInfo(const cltMsg& msg);

private:
    struct Period
    {
        bool IsNow() const;

        int64_t start = 0, end = 0; // calendar seconds
    };
    struct Item
    {
        int32_t item = 0;
        Period period;
    };
    struct Content
    {
        std::u16string name;
        uint8_t value = 0;
        Period period;
    };

    static void AddPage(std::vector<Content>& list, const cltMsg& msg, int32_t values);

    std::vector<Item> items;
    std::vector<Content> contents, events;
    Lives ofConnection{ LivesFor::Connection, *this };
};
