/*
 * Keeps names and their online bytes in step by index, in lists of fixed size.
 */
#pragma once

#include "game/char/cltPersonName.h"

#include <array>

template <size_t N>
struct PersonNameList
{
    void Reset() { *this = PersonNameList(); }

    std::array<cltPersonName, N> names;
    std::array<uint8_t, N> online{};
};
using FriendNames = PersonNameList<20>;
using RejectNames = PersonNameList<50>;
