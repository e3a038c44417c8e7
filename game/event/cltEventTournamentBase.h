// One kind of event with matches. Kinds without a class of their own share this one, which does nothing.
#pragma once

#include "net/records/EventTournament.h"

#include <cstdint>
#include <span>
#include <string>

class cltMsg;
namespace platform
{
    struct WindowMessage;
}

struct EventApplyTexts
{
    std::u16string title, subtitle, explanation, waiting;
};

class cltEventTournamentBase
{
public:
    virtual ~cltEventTournamentBase() = default;
    virtual bool OnMessage(uint16_t /*type*/, const cltMsg&) { return false; }
    virtual bool OnInput(const platform::WindowMessage&) { return false; } // true: taken
    virtual void Open() {}
    virtual void Close() {}
    virtual bool IsFinished() const { return false; }
    virtual void Apply(bool /*on*/) {}
    virtual bool IsApplied() const { return false; }
    virtual void Action() {}
    virtual bool HasFlag(int32_t /*bit*/) const { return false; }
    virtual std::span<const EventEntrant> GetUserInfo() const { return {}; }
    virtual EventApplyTexts FillApplyTexts() const { return {}; }
    virtual bool IsInMatch() const { return false; }
    virtual void LeaveMatch() {} // the player is called elsewhere
};
