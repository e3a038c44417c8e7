/*
 * Queues outgoing frames in a ring and lends them out in contiguous chunks. Write appends whole
 * frames behind the pending bytes; GetChunk clears ready, so no second chunk goes out until
 * Consume or Reset sets it again. Lent bytes are read outside the lock, and Write stays clear of
 * them because they count as pending until Consume.
 */
#include "net/ITZSendBuffer.h"

#include "core/Log.h"

#include <algorithm>
#include <cstring>

ITZSendBuffer::ITZSendBuffer(size_t capacity, FrameMode mode)
    : capacity(capacity), mode(mode), block(std::make_unique_for_overwrite<std::byte[]>(capacity))
{
}

void ITZSendBuffer::Reset()
{
    const std::lock_guard lock(mutex);
    readAt = pending = 0;
    ready = true;
}

bool ITZSendBuffer::Write(const std::byte* frame)
{
    const size_t length = FrameLength(mode, [frame](size_t i) { return frame[i]; });
    const std::lock_guard lock(mutex);
    if (capacity - pending < length)
    {
        LogWarning("ITZSendBuffer::Write insufficent memory...");
        return false;
    }
    const size_t writeAt = (readAt + pending) % capacity;
    const size_t untilEnd = std::min(length, capacity - writeAt);
    std::memcpy(block.get() + writeAt, frame, untilEnd);
    // With a capacity of 100, writeAt 95 and 8 bytes, 5 go to the end and 3 to the start; without
    // a wrap this copies nothing.
    std::memcpy(block.get(), frame + untilEnd, length - untilEnd);
    pending += length;
    return true;
}

bool ITZSendBuffer::HasRoom(size_t length) const
{
    const std::lock_guard lock(mutex);
    return capacity - pending >= length;
}

bool ITZSendBuffer::HasData() const
{
    const std::lock_guard lock(mutex);
    return ready && pending > 0;
}

std::span<const std::byte> ITZSendBuffer::GetChunk()
{
    const std::lock_guard lock(mutex);
    if (!ready || pending == 0)
        return {};
    ready = false;
    return { block.get() + readAt, std::min(pending, capacity - readAt) };
}

void ITZSendBuffer::Consume(size_t sent)
{
    const std::lock_guard lock(mutex);
    if (ready)
        return; // reset meanwhile
    // A partial send leaves the rest pending, to lead the next chunk.
    readAt = (readAt + sent) % capacity;
    pending -= sent;
    ready = true;
}
