#include "game/KeptMsg.h"

#include <map>

static std::map<uint16_t, cltMsg>& Kept()
{
    static std::map<uint16_t, cltMsg> kept;
    return kept;
}

void KeepMsg(const cltMsg& msg) { Kept().insert_or_assign(msg.GetType(), msg); }

const cltMsg* FindKeptMsg(uint16_t type)
{
    const auto found = Kept().find(type);
    return found == Kept().end() ? nullptr : &found->second;
}

void ForgetKeptMsgs() { Kept().clear(); }
