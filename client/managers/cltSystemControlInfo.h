// What the server has switched off for the moment: items, contents, events.
#pragma once

#include <cstdint>

class cltMsg;

class cltSystemControlInfo
{
public:
    bool IsItemControlled(int32_t item) const;
    bool IsContentControlled(const char16_t* content) const;
    void OnItemInfo(const cltMsg& msg);
    void OnContentInfo(const cltMsg& msg);
    void OnEventInfo(const cltMsg& msg);
};
