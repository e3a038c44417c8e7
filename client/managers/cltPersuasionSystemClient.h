// Winning an NPC over with gifts and deeds.
#pragma once

#include <cstdint>

class cltMsg;

class cltPersuasionSystemClient
{
public:
    bool RequestOpen(int32_t charSlot, int32_t kind);
    bool IsNpcInPeriod(int32_t kind) const;
    bool CanAct(int32_t kind, int32_t value) const;
    void OnOpen(const cltMsg& msg);
    void OnInfo(const cltMsg& msg);
    void OnComplete(const cltMsg& msg);
    void OnNpcData(const cltMsg& msg);
};
