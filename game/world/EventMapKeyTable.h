// Which buff an event map's use key stands for.
#pragma once

#include <cstdint>

int32_t GetBuffKindByUseKind(int32_t useKind);
int32_t FindUseKindByUseKey(const char16_t* key);
void SetValueByUseKey(const char16_t* key, int32_t value);
