#include "messenger/CQYStreamBuffer.h"

#include "messenger/StreamCryptor.h"

#include <algorithm>
#include <cstring>

// u32 head tag, u32 length of the payload, payload, u32 trailer tag
static constexpr size_t kHead = 8, kTrailer = 4;

static uint32_t NumberAt(std::span<const std::byte> bytes, size_t position)
{
    uint32_t number;
    std::memcpy(&number, bytes.data() + position, sizeof number);
    return number;
}

bool CQYStreamBuffer::ScrambleFrame(uint8_t version)
{
    const StreamCryptor* const used = FindStreamCryptor(version);
    if (!used)
        return false;
    cryptor = version;
    used->scramble(payload);
    cursor = payload.size();
    return true;
}

std::vector<std::byte> CQYStreamBuffer::StampFrame() const
{
    const StreamCryptor* const used = FindStreamCryptor(cryptor);
    if (!used)
        return {};
    const uint32_t head[] = { used->headTag, uint32_t(payload.size()) };
    std::vector<std::byte> frame(kHead + payload.size() + kTrailer);
    std::memcpy(frame.data(), head, sizeof head);
    std::ranges::copy(payload, frame.begin() + kHead);
    std::memcpy(frame.data() + kHead + payload.size(), &used->trailerTag, kTrailer);
    return frame;
}

// One that cannot be unscrambled stays as it came: no record will be found in it.
bool CQYStreamBuffer::AttachFrame(std::span<const std::byte> frame)
{
    *this = {};
    if (frame.size() < kHead + kTrailer)
        return false;
    const StreamCryptor* const used = FindStreamCryptorByTag(NumberAt(frame, 0));
    const size_t length = NumberAt(frame, 4);
    if (!used || length > frame.size() - kHead - kTrailer || NumberAt(frame, kHead + length) != used->trailerTag)
        return false;
    payload.assign(frame.begin() + kHead, frame.begin() + ptrdiff_t(kHead + length));
    cryptor = used->version;
    used->unscramble(payload);
    return true;
}

void CQYStreamBuffer::Write(const void* data, size_t size)
{
    const auto* const bytes = static_cast<const std::byte*>(data);
    payload.resize(cursor);
    payload.insert(payload.end(), bytes, bytes + size);
    cursor = payload.size();
}

void CQYStreamBuffer::Overwrite(size_t position, uint32_t value)
{
    std::memcpy(payload.data() + position, &value, sizeof value);
}

bool CQYStreamBuffer::Read(void* data, size_t size, size_t end)
{
    end = std::min(end, payload.size());
    if (cursor > end || size > end - cursor)
        return false;
    if (data && size)
        std::memcpy(data, payload.data() + cursor, size);
    cursor += size;
    return true;
}
