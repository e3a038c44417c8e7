// One kind of event with matches. Kinds without a class of their own share this one, which does nothing.
#pragma once

#include <cstdint>

class cltMsg;

class cltEventTournamentBase
{
public:
    virtual ~cltEventTournamentBase() = default;
    virtual bool OnMessage(uint16_t /*type*/, const cltMsg&) { return false; }
    virtual bool OnInput(uint32_t /*message*/, uint32_t /*wParam*/, int32_t /*lParam*/) { return false; } // true: taken
    virtual bool Open() { return false; }
    virtual bool Close() { return false; }
    virtual bool IsFinished() { return false; }
    virtual void Apply(bool /*on*/) {}
    virtual void SetApplied(bool) {}
    virtual bool IsApplied() { return false; }
    virtual void Action() {}
    virtual bool HasFlag(int32_t /*bit*/) { return false; }
    virtual void GetUserInfo(void* /*entries*/, int32_t& /*count*/) {}
    virtual bool HasUserInfo() { return false; }
    virtual int32_t GetMinLevel() { return -1; }
    virtual void GetCounts(int32_t& /*waiting*/, int32_t& /*starting*/) {}
    virtual int32_t GetApplyLeftTime() { return 0; } // seconds
    virtual void FillApplyTexts(
        char16_t* /*title*/, char16_t* /*subtitle*/, char16_t* /*line1*/, int32_t /*capacity*/, char16_t* /*line2*/)
    {
    }
    virtual bool IsInMatch() { return false; }
};
