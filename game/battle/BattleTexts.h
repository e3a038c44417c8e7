#pragma once

#include <cstddef>
#include <cstdint>

int32_t MakeBattleSequenceId(int32_t a);
bool FormatRemainTime(int32_t start, int32_t hours, int32_t now, char16_t* text, size_t size);
