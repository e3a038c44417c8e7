/*
 * Scrambles a frame's payload in place and restores it. A caller finds the entry by version or by
 * head tag and calls its functions on the payload: version 0 changes nothing, version 1 adds ten
 * bytes and takes them off again after checking them.
 */
#include "messenger/StreamCryptor.h"

#include "core/Random.h"

#include <algorithm>
#include <cstring>
#include <iterator>
#include <span>
#include <utility>

using Bytes = std::vector<std::byte>;

// Version 1: a head of eight bytes and the payload, each byte mixed with the one before, all of it backwards; then a
// checksum of two bytes. The head holds the key.
static constexpr size_t kHead = 8, kChecksum = 2, kVersionAt = 1, kKeyAt = 3;

static uint16_t ChecksumOf(std::span<const std::byte> bytes)
{
    // For the bytes 1 and 2, both become 3, and the result is 252 * 2 | 3 = 507.
    uint8_t sum = 0, mixed = 0;
    for (const std::byte byte : bytes)
    {
        sum = uint8_t(sum + uint8_t(byte));
        mixed ^= uint8_t(byte);
    }
    return uint16_t((255 - sum) * 2 | mixed);
}

static void Scramble(Bytes& payload)
{
    Bytes work(kHead);
    for (std::byte& byte : work)
        byte = std::byte(RandomBelow(256));
    // Must follow the random filling, which would overwrite it.
    work[kVersionAt] = std::byte(1);
    std::byte before{};
    // With the key 0x05, the bytes 0x10 0x20 become 0x15 0x30, since 0x20 ^ 0x05 ^ 0x15 is 0x30.
    for (const std::byte plain : payload)
        work.push_back(before = plain ^ work[kKeyAt] ^ before);
    std::ranges::reverse(work);
    const uint16_t checksum = ChecksumOf(work);
    work.resize(work.size() + kChecksum);
    std::memcpy(work.data() + work.size() - kChecksum, &checksum, kChecksum);
    payload = std::move(work);
}

static bool Unscramble(Bytes& payload)
{
    if (payload.size() < kHead + kChecksum)
        return false;
    const size_t length = payload.size() - kChecksum;
    uint16_t checksum;
    std::memcpy(&checksum, payload.data() + length, kChecksum);
    Bytes work(payload.begin(), payload.begin() + ptrdiff_t(length));
    if (ChecksumOf(work) != checksum)
        return false;
    std::ranges::reverse(work);
    if (work[kVersionAt] != std::byte(1))
        return false;
    // The payload is touched only after the last check, so a refused one keeps its bytes.
    payload.clear();
    std::byte before{};
    for (size_t i = kHead; i < work.size(); i++)
        payload.push_back(work[i] ^ work[kKeyAt] ^ std::exchange(before, work[i]));
    return true;
}

static constexpr StreamCryptor kCryptors[] = {
    { 0, 0x001FCA34, 0x008A119E, [](Bytes&) {}, [](Bytes&) { return true; } },
    { 1, 0x0A98C32A, 0x820A9E12, Scramble, Unscramble },
};

const StreamCryptor* FindStreamCryptor(uint8_t version)
{
    const auto* const found = std::ranges::find(kCryptors, version, &StreamCryptor::version);
    // The entry lives as long as the program; nobody releases it.
    return found == std::end(kCryptors) ? nullptr : found;
}

const StreamCryptor* FindStreamCryptorByTag(uint32_t headTag)
{
    const auto* const found = std::ranges::find(kCryptors, headTag, &StreamCryptor::headTag);
    return found == std::end(kCryptors) ? nullptr : found;
}
