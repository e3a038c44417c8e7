#include "game/KeptMsg.h"

#include "core/Lifetime.h"

#include <map>

static std::map<uint16_t, cltMsg> kept;
static const Lives keptOfHero{ LivesFor::Hero, kept };

void KeepMsg(const cltMsg& msg) { kept.insert_or_assign(msg.GetType(), msg); }

const cltMsg* FindKeptMsg(uint16_t type)
{
    const auto found = kept.find(type);
    return found == kept.end() ? nullptr : &found->second;
}
