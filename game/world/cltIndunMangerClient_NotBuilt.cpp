/*
 * Answers the dungeon search by name through NOT_BUILT, without reading the name.
 */
#include "game/world/cltIndunMangerClient.h"

#include "core/NotBuilt.h"

int32_t FindIndunIndexByName(const char16_t*) { return NOT_BUILT("numbers of dungeons by their names"); }
