// Words that the player types to do a quest's step. Data and messages name them by the hash of their text key.
#pragma once

#include <cstdint>
#include <string_view>

class NTextManager;

int32_t HashQuestText(std::u16string_view text);                               // stored and compared: never change it
int32_t RegisterQuestTextHash(const char16_t* key, const NTextManager& texts); // answers the key's hash, 0 for none
