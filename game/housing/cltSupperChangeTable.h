// What a supper in a house does to its guests: an animation, and a beast that each may turn into.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

struct SupperChange
{
    int32_t number = 0;
    std::u16string animation;
    std::array<int32_t, 7> kinds{}; // -1: none
};

class cltSupperChangeTable
{
public:
    cltSupperChangeTable(); // reads the table
    const SupperChange* FindSupperChange(int32_t number) const;

private:
    std::vector<SupperChange> changes;
};
