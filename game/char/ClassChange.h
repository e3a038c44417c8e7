// Things that make another kind of mercenary from those of one class.
#pragma once

#include <cstdint>

class PickedMember;

struct ClassChange
{
    int32_t useKind; // of the thing
    const char16_t *from, *to;
    int32_t grade; // which he must have reached
};

const ClassChange* FindClassChange(int32_t useKind); // null: the thing does something else
void RequestClassChange(const ClassChange& change, const PickedMember& whom);
