// Remembers where the player put the dialogs.
#pragma once

#include <cstdint>

class DlgPosStore
{
public:
    int32_t Bind(int32_t dialogId, const char* name); // the stored value
    void SetValue(int32_t dialogId, int32_t value);
    void StorePosition(int32_t dialogId, float x, float y, float width, float height);
    void Save();
};
