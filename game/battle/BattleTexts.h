#pragma once

#include <cstddef>
#include <cstdint>

int32_t MakeBattleSequenceId(int32_t a); // numbers the actions of a side
bool FormatRemainTime(int64_t start, int32_t hours, int64_t now, char16_t* text, size_t size); // false: it is over
