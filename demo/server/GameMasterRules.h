#pragma once

#include <string_view>

class GamePeer;

bool ServeCommand(GamePeer& player, std::u16string_view words); // false: it is none, or not for him
