// The notices of groups that look for members.
#pragma once

#include <cstdint>

class PartyNoticeList
{
public:
    bool Contains(int32_t id) const;
    int32_t GetCount() const;
};

const char16_t* GetKindTitleText(int32_t kind);
const char16_t* GetKindDescriptionText(int32_t kind);
