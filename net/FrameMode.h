// How a frame tells its whole length. The game speaks the first of the four; the others belong to the library's peers.
#pragma once

#include <cstddef>
#include <cstdint>

enum class FrameMode : int32_t
{
    Total16,  // u16 little-endian: the length itself
    Body16,   // u16 big-endian, 8 less
    Tagged32, // one byte, then u32 big-endian, 5 less
    Tagged16, // one byte, then u16 big-endian, 3 less
};

inline constexpr uint16_t kMinFrame = 2;
inline constexpr uint16_t kMaxFrame = 64'992;

// Bytes that must have arrived before the length can be read.
constexpr size_t FrameFieldEnd(FrameMode mode)
{
    constexpr size_t ends[] = { 2, 2, 5, 3 };
    return ends[size_t(mode)];
}

// `at(i)` gives the frame's byte i.
template <class At>
uint16_t FrameLength(FrameMode mode, At at)
{
    const auto byte = [&](size_t i) { return uint32_t(uint8_t(at(i))); };
    switch (mode)
    {
        case FrameMode::Total16: return uint16_t(byte(0) | byte(1) << 8);
        case FrameMode::Body16: return uint16_t((byte(0) << 8 | byte(1)) + 8);
        case FrameMode::Tagged32: return uint16_t((byte(3) << 8 | byte(4)) + 5);
        case FrameMode::Tagged16: return uint16_t((byte(1) << 8 | byte(2)) + 3);
    }
    return 0;
}
