// What the own character has just done: his quests and the help want to know it.
#pragma once

#include <cstdint>

void NoteOwnDoing(int8_t type, uint8_t subtype = 0, int32_t value = 0); // types as of CharCommand
