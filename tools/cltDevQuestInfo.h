// The developers' window on quests.
#pragma once

#include <cstdint>

class cltMsg;

class cltDevQuestInfo
{
public:
    void ApplyQuestInfo(const cltMsg& msg);
    void ApplyQuestTypeInfo(const cltMsg& msg);
};
