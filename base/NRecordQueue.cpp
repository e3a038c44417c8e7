/*
 * Stores each record as its length followed by its bytes, wrapping round at the ring's end. Push
 * writes behind the stored bytes and Pop takes from `readAt`, copying the record out so that it is
 * in one piece.
 */
#include "base/NRecordQueue.h"

#include <algorithm>
#include <cstring>

void NRecordQueue::Create(int32_t bytes)
{
    ring.assign(size_t(std::max(bytes, 2) - 1), {});
    Clear();
}

void NRecordQueue::Clear()
{
    readAt = stored = 0;
    count = 0;
}

int32_t NRecordQueue::Push(const void* data, int32_t size)
{
    // One byte stays free. Create(100) makes a ring of 99, where an empty queue takes a record of
    // 94 bytes (98 with its length) but not 95.
    if (!data || size < 0 || stored + sizeof size + size_t(size) >= ring.size())
        return 0;
    Write(&size, sizeof size);
    Write(data, size_t(size));
    count++;
    const size_t position = (readAt + stored) % ring.size();
    return int32_t(position ? position : ring.size()); // the start and the end are one place, and 0 is taken
}

void* NRecordQueue::Pop(int32_t* size)
{
    if (!count)
        return nullptr;
    int32_t length = 0;
    Read(&length, sizeof length);
    // At least one byte, so that an empty record does not look like an empty queue.
    taken.resize(size_t(std::max(length, 1)));
    Read(taken.data(), size_t(length));
    count--;
    if (size)
        *size = length;
    return taken.data();
}

void NRecordQueue::Write(const void* data, size_t size)
{
    // In a ring of 10, four bytes written at 8 go to 8, 9, 0 and 1.
    const size_t at = (readAt + stored) % ring.size(), first = std::min(size, ring.size() - at);
    std::memcpy(ring.data() + at, data, first);
    std::memcpy(ring.data(), static_cast<const std::byte*>(data) + first, size - first);
    stored += size;
}

void NRecordQueue::Read(void* out, size_t size)
{
    const size_t first = std::min(size, ring.size() - readAt);
    std::memcpy(out, ring.data() + readAt, first);
    std::memcpy(static_cast<std::byte*>(out) + first, ring.data(), size - first);
    readAt = (readAt + size) % ring.size();
    stored -= size;
}
