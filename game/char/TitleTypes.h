// Who is given a title, by its number.
#pragma once

#include <cstdint>

enum class TitleType
{
    None,
    Always,
    Room, // players in a registered shop
    Rank,
    Ranking,
    Item,
};

TitleType GetTitleType(int32_t title);
bool IsLowestRankTitle(int32_t title); // everybody has it
