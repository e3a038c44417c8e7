// What the defenders of a battle wear: they own no things, so their way of fighting decides, and the family of the
// hero whom they defend.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <map>

struct DefenceOutfit
{
    int32_t helmet = 0, armour = 0, trousers = 0, gloves = 0, boots = 0;
    int32_t unused = 0;
};

class DefenceGroupItemList
{
public:
    static constexpr size_t kAttackClasses = 5;
    using Group = std::array<DefenceOutfit, kAttackClasses>; // by cltKindInfo::GetAttackClass

    DefenceGroupItemList(); // reads the table

    const Group& GetForKind(int32_t heroKind) const;

private:
    std::map<int32_t, Group> groups;
};
