// One message to or from the messenger's library: a frame round a payload of records, which is scrambled on the way.
#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

class CQYStreamBuffer
{
public:
    static constexpr uint8_t kDefaultCryptor = 1;

    // --- Frames ---
    bool ScrambleFrame(uint8_t version = kDefaultCryptor);
    std::vector<std::byte> StampFrame() const;
    bool AttachFrame(std::span<const std::byte> frame); // false: it is none, or cut off

    // --- The payload ---
    const std::vector<std::byte>& GetPayload() const { return payload; }
    size_t GetCursor() const { return cursor; }
    void SetCursor(size_t position) { cursor = position; }
    void Write(const void* data, size_t size);
    void Overwrite(size_t position, uint32_t value);
    bool Read(void* data, size_t size, size_t end); // false, and the cursor stays, when that passes the end

private:
    std::vector<std::byte> payload;
    size_t cursor = 0;
    uint8_t cryptor = 0;
};
