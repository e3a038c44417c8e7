// What players do is counted for their diary, by the names of its counters, and for their board of missions.
#pragma once

#include <string_view>

class GamePeer;

void CountToday(GamePeer& player, const char16_t* counter); // for both
void CountForBoard(GamePeer& player, std::u16string_view counter);
