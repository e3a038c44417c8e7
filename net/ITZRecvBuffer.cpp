/*
 * Cuts a byte stream into whole frames inside a ring of fixed size. The receiving side fills
 * GetWriteSpace and reports to Append, which walks the lengths and publishes newly whole frames;
 * the handling side alternates Peek and Pop. Each side keeps its own positions and learns of the
 * other's progress through two atomic counters, without a lock.
 */
#include "net/ITZRecvBuffer.h"

#include <algorithm>
#include <cstring>

// A ring smaller than kMaxFrame could fill up before the longest frame is whole.
ITZRecvBuffer::ITZRecvBuffer(size_t capacity, FrameMode mode)
    : capacity(std::max<size_t>(capacity, kMaxFrame)), mode(mode),
      block(std::make_unique_for_overwrite<std::byte[]>(kMaxFrame + this->capacity)), ring(block.get() + kMaxFrame)
{
}

void ITZRecvBuffer::Reset()
{
    writeAt = scanAt = unscanned = readAt = peeked = framesTaken = bytesWritten = 0;
    framesArrived = 0;
    bytesTaken = 0;
}

std::span<std::byte> ITZRecvBuffer::GetWriteSpace()
{
    const size_t free = capacity - (bytesWritten - bytesTaken.load(std::memory_order_acquire));
    return { ring + writeAt, std::min(free, capacity - writeAt) };
}

bool ITZRecvBuffer::Append(size_t received)
{
    bytesWritten += received;
    unscanned += received;
    writeAt += received;
    if (writeAt == capacity)
        writeAt = 0;

    size_t frames = 0;
    bool good = true;
    while (unscanned >= FrameFieldEnd(mode))
    {
        const size_t length = FrameLength(mode, [this](size_t i) { return At(scanAt, i); });
        good = length >= kMinFrame && length <= kMaxFrame;
        if (!good || length > unscanned)
            break;
        unscanned -= length;
        scanAt += length;
        if (scanAt >= capacity)
            scanAt -= capacity;
        ++frames;
    }
    // Whole frames ahead of an impossible length still count.
    if (frames)
        framesArrived.store(framesArrived.load(std::memory_order_relaxed) + frames, std::memory_order_release);
    return good;
}

size_t ITZRecvBuffer::CountFrames() const { return framesArrived.load(std::memory_order_acquire) - framesTaken; }

std::span<const std::byte> ITZRecvBuffer::Peek()
{
    if (CountFrames() == 0)
        return {};
    peeked = FrameLength(mode, [this](size_t i) { return At(readAt, i); });
    const size_t untilEnd = capacity - readAt;
    if (peeked <= untilEnd)
        return { ring + readAt, peeked };
    // Only the head is copied, to just below the ring: of 10 bytes with 4 before the end, those 4
    // land at ring - 4 and the other 6 already follow.
    std::memcpy(ring - untilEnd, ring + readAt, untilEnd);
    return { ring - untilEnd, peeked };
}

void ITZRecvBuffer::Pop()
{
    if (!peeked)
        return;
    readAt += peeked;
    if (readAt >= capacity)
        readAt -= capacity;
    ++framesTaken;
    // Giving the bytes back comes last, since the receiver may overwrite them at once.
    bytesTaken.store(bytesTaken.load(std::memory_order_relaxed) + peeked, std::memory_order_release);
    peeked = 0;
}
