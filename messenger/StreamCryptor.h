// How the messenger's frames are scrambled: it keeps casual eyes out, and says whether a frame arrived whole.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

struct StreamCryptor
{
    uint8_t version;
    uint32_t headTag, trailerTag;
    void (*scramble)(std::vector<std::byte>& payload);
    bool (*unscramble)(std::vector<std::byte>& payload); // false: damaged, and left as it is
};

const StreamCryptor* FindStreamCryptor(uint8_t version); // null: unknown
const StreamCryptor* FindStreamCryptorByTag(uint32_t headTag);
