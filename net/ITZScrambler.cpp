/*
 * Scrambles a message byte by byte with two running keys, and reverses it. Both directions step
 * the stored keys first, then let copies drift with the clear bytes, so each byte depends on those
 * before it. Byte 2 carries the last clear byte plus a key, which Descramble compares at the end.
 */
#include "net/ITZScrambler.h"

#include <cstring>

static constexpr size_t kClearSize = 3; // length and check byte; a message of no more goes out as it is
static constexpr size_t kMaxSize = 65'000;

static uint16_t ReadLength(const std::byte* message)
{
    uint16_t length;
    std::memcpy(&length, message, sizeof(length));
    return length;
}

void ITZScrambler::SetKeys(uint8_t a, uint8_t b)
{
    keyA = a;
    keyB = b;
}

void ITZScrambler::Scramble(const std::byte* clear, std::byte* out)
{
    // Short messages step the keys too, or the two ends would part.
    ++keyA;
    ++keyB;
    const size_t length = ReadLength(clear);
    std::memcpy(out, clear, length < kClearSize ? length : kClearSize);
    if (length <= kClearSize)
        return;

    out[2] = std::byte(uint8_t(clear[length - 1]) + keyA);
    uint8_t a = keyA;
    uint8_t b = keyB;
    for (size_t i = kClearSize; i < length; ++i)
    {
        const uint8_t plain = uint8_t(clear[i]);
        // With a = 5 and b = 9, a clear 1 makes a = 4, goes out as 13 and leaves b = 10.
        a ^= plain;
        out[i] = std::byte(a + b);
        b += plain;
    }
}

bool ITZScrambler::Descramble(std::byte* in, std::byte* out)
{
    ++keyA;
    ++keyB;
    const size_t length = ReadLength(in);
    if (length > kMaxSize)
        return false;
    std::memcpy(out, in, length < 2 ? length : 2);
    if (length <= kClearSize)
    {
        std::memcpy(out, in, length);
        return true;
    }

    in[2] = std::byte(uint8_t(in[2]) - keyA);
    uint8_t a = keyA;
    uint8_t b = keyB;
    for (size_t i = kClearSize; i < length; ++i)
    {
        const uint8_t plain = uint8_t(uint8_t(in[i]) - b) ^ a;
        out[i] = std::byte(plain);
        a ^= plain;
        b += plain;
    }
    return in[2] == out[length - 1];
}
