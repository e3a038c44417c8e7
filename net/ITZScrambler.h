// What the client sends is scrambled with two keys that the server gave it; both ends move them on by one for each
// message, so a message that is lost after scrambling puts them out of step for good.
#pragma once

#include <cstddef>
#include <cstdint>

class ITZScrambler
{
public:
    void SetKeys(uint8_t a, uint8_t b);

    // Both take a whole message with its length in the first two bytes, and write as many bytes to `out`.
    void Scramble(const std::byte* clear, std::byte* out);
    bool Descramble(std::byte* in, std::byte* out); // the server's side; false: damaged or out of step

private:
    uint8_t keyA = 0;
    uint8_t keyB = 0;
};
