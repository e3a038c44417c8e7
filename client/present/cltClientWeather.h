// Rain, snow and the like, by area and by map.
#pragma once

#include <cstddef>
#include <cstdint>
#include <span>

class cltClientWeather
{
public:
    static constexpr size_t kAreaStateSize = 800;

    void SetAreaState(std::span<const std::byte, kAreaStateSize> state);
    void Update();
    void ApplyMapPreset(int32_t mapId);
    void Action();
};
