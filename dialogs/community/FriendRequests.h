// Asks somebody to be a friend, wherever he plays.
#pragma once

#include <cstdint>
#include <string_view>

class CDUIEditBox;

void AskToBeFriend(std::u16string_view name, int32_t server);
void AskToBeFriend(const CDUIEditBox& name); // who is typed there
