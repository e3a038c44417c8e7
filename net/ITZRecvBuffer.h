// A ring between the thread that receives and the one that handles messages. Neither waits for the other: the first
// moves the write end and counts whole frames, the second takes them off, each as one piece.
#pragma once

#include "net/FrameMode.h"

#include <atomic>
#include <memory>
#include <span>

class ITZRecvBuffer
{
public:
    ITZRecvBuffer(size_t capacity, FrameMode mode);

    // The receiving thread: fills the space, then tells how much. False: no frame has such a length; the connection
    // makes no sense from here on.
    std::span<std::byte> GetWriteSpace();
    bool Append(size_t received);

    // The handling thread. A peeked frame stays valid until Pop.
    size_t CountFrames() const;
    std::span<const std::byte> Peek(); // empty when there is none
    void Pop();                        // only after Peek

    void Reset(); // while neither thread is at work

private:
    std::byte At(size_t position, size_t offset) const
    {
        position += offset;
        return ring[position < capacity ? position : position - capacity];
    }

    size_t capacity;
    FrameMode mode;
    std::unique_ptr<std::byte[]> block; // room for the head of a frame that passes the end, then the ring
    std::byte* ring;

    // Receiving thread; both read what stands above, so its writing keeps off that cache line
    alignas(64) size_t writeAt = 0;
    size_t scanAt = 0;    // start of the first frame that is not whole
    size_t unscanned = 0; // bytes from there on

    // Handling thread
    alignas(64) size_t readAt = 0;
    size_t peeked = 0; // length of the frame handed out
    size_t framesTaken = 0;

    // Between them, counting on and on. Each has one thread that writes it, and a cache line that the other one's
    // writing does not take away.
    alignas(64) std::atomic<size_t> framesArrived = 0;
    size_t bytesWritten = 0; // receiving thread
    alignas(64) std::atomic<size_t> bytesTaken = 0;
};
