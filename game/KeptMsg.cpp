/*
 * Keeps the latest message for each pair of type and part, in an ordered map tied to the hero's
 * lifetime by Lives.
 */
#include "game/KeptMsg.h"

#include "core/Lifetime.h"

#include <map>

static std::map<std::pair<uint16_t, int32_t>, cltMsg> kept;
static const Lives keptOfHero{ LivesFor::Hero, kept };

void KeepMsg(const cltMsg& msg, int32_t part) { kept.insert_or_assign({ msg.GetType(), part }, msg); }

const cltMsg* FindKeptMsg(uint16_t type)
{
    // Finds part 0 only. A later KeepMsg for the same key changes the message behind the returned
    // pointer.
    const auto found = kept.find({ type, 0 });
    return found == kept.end() ? nullptr : &found->second;
}

std::vector<cltMsg> CopyKeptParts(uint16_t type)
{
    std::vector<cltMsg> parts;
    // Keys sort by type first, so the parts of one type lie together, in ascending order from 0.
    for (auto part = kept.lower_bound({ type, 0 }); part != kept.end() && part->first.first == type; ++part)
        parts.push_back(part->second);
    return parts;
}
