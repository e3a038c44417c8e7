// Records of any length in a ring of fixed size, first in, first out.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

class NRecordQueue
{
public:
    void Create(int32_t bytes); // room for records of bytes - 2 in all, each with four bytes for its length
    int32_t Push(const void* data, int32_t size); // 0: no room
    void* Pop(int32_t* size = nullptr);           // null: empty. Valid until the next call
    void Clear();
    int32_t GetCount() const { return count; }

private:
    void Write(const void* data, size_t size);
    void Read(void* out, size_t size);

    std::vector<std::byte> ring, taken;
    size_t readAt = 0, stored = 0;
    int32_t count = 0;
};
