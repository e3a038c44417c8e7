// Frames on their way out. One thread writes; whoever gets the chunk sends it and says how much of it went.
#pragma once

#include "net/FrameMode.h"

#include <memory>
#include <mutex>
#include <span>

class ITZSendBuffer
{
public:
    ITZSendBuffer(size_t capacity, FrameMode mode);

    bool Write(const std::byte* frame); // false: no room, nothing written
    bool HasRoom(size_t length) const;
    bool HasData() const;

    std::span<const std::byte> GetChunk(); // empty when there is none, or one is being sent
    void Consume(size_t sent);

    void Reset();

private:
    size_t capacity;
    FrameMode mode;
    std::unique_ptr<std::byte[]> block;
    mutable std::mutex mutex;
    size_t readAt = 0;
    size_t pending = 0;
    bool ready = true; // no chunk is being sent
};
