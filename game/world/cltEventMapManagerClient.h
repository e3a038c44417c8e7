// The 42 maps that open for events.
#pragma once

#include <cstdint>

// Maps are addressed by index. Refresh, Reset and GetOpenCount take none, so they are not about a
// single map.
class cltEventMapManagerClient
{
public:
    bool IsEventMapOpen(int32_t index) const;
    int32_t GetState(int32_t index) const;
    const char16_t* GetEventMapName(int32_t index) const;
    void OpenEventMap(int32_t index);
    void CloseEventMap(int32_t index);
    void Refresh();
    void Reset();
    void RequestWarp(int32_t index);
    int32_t GetOpenCount() const;
};
