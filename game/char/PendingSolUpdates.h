// Statistics of members whose person has not arrived yet; they get them as soon as it has: message 3163.
#pragma once

#include "core/Lifetime.h"
#include "net/records/Mercenaries.h"

#include <array>
#include <optional>

class PendingSolUpdates
{
public:
    void OnAutoLeveling(const MemberStats& stats);
    void Action();

private:
    std::array<std::optional<MemberStats>, 12> pending; // by place
    Lives ofHero{ LivesFor::Hero, *this };
};
