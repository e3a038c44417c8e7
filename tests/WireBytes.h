// A message's body, written byte by byte as it is described: a record that is wrong on both sides would agree with
// itself.
#pragma once

#include <gtest/gtest.h>

#include <cstddef>
#include <cstring>
#include <string_view>
#include <vector>

struct WireBytes
{
    explicit WireBytes(size_t size) : bytes(size) {}

    template <class T>
    WireBytes& Put(size_t offset, T value)
    {
        EXPECT_LE(offset + sizeof value, bytes.size());
        std::memcpy(bytes.data() + offset, static_cast<const void*>(&value), sizeof value);
        return *this;
    }
    WireBytes& Text(size_t offset, std::u16string_view text)
    {
        for (const char16_t letter : text)
        {
            Put(offset, letter);
            offset += sizeof letter;
        }
        return *this;
    }

    std::vector<std::byte> bytes;
};

// One value of a request that has been sent.
template <class T, class Message>
T ValueAt(const Message& msg, size_t offset)
{
    const auto values = msg.template Records<T>(offset, 1);
    return values.empty() ? T() : values[0];
}
