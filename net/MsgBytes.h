// What the messages of both connections have in common: u16 size, u8 check, u16 type, more header, body. A built
// message owns its bytes; a received one borrows them from the ring for as long as its handler runs, and a copy of it
// owns them.
#pragma once

#include "net/MsgRecords.h"

#include <array>
#include <bit>
#include <optional>
#include <span>
#include <utility>
#include <vector>

namespace msg_bytes
{
    template <class T, size_t byte>
    concept HoldsValue = requires
    {
        typename std::bool_constant<(std::bit_cast<std::array<uint8_t, sizeof(T)>>(T{})[byte] <= 255)>;
    };

    // Where the record's last field ends: the filling behind it need not come along with the last one.
    template <class T, size_t end = sizeof(T)>
    consteval size_t EndOfFields()
    {
        if constexpr (!std::is_class_v<T> || end + alignof(T) <= sizeof(T))
            return sizeof(T);
        else if constexpr (HoldsValue<T, end - 1>)
            return end;
        else
            return EndOfFields<T, end - 1>();
    }
}

template <size_t kHeader>
class MsgBytes
{
public:
    static constexpr int32_t kHeaderSize = kHeader;

    uint16_t GetType() const
    {
        uint16_t type = 0;
        if (!bytes.empty())
            std::memcpy(&type, bytes.data() + 3, 2);
        return type;
    }
    uint16_t GetSize() const { return uint16_t(bytes.size()); } // header included; 0: not a message
    size_t BodySize() const { return bytes.empty() ? 0 : bytes.size() - kHeader; }

    // The record at the body's start. What did not come is 0: servers leave out the end that they have nothing to say
    // in. Nothing when there is no body at all.
    template <class T>
    std::optional<T> Body() const
    {
        if (BodySize() == 0)
            return std::nullopt;
        std::optional<T> record(std::in_place);
        const size_t arrived = std::min(sizeof(T), BodySize());
        std::byte* const to = reinterpret_cast<std::byte*>(&*record);
        std::fill(std::copy_n(bytes.data() + kHeader, arrived, to), to + sizeof(T), std::byte());
        return record;
    }

    // The records from this byte of the body on: at most `count`, and only those that arrived with all their fields.
    template <class T>
    MsgRecords<T> Records(size_t offset, int64_t count = INT64_MAX) const
    {
        if (offset >= BodySize() || count <= 0)
            return {};
        constexpr size_t filling = sizeof(T) - msg_bytes::EndOfFields<T>();
        const size_t there = BodySize() - offset;
        const size_t wanted = std::min(uint64_t(count), (there + filling) / sizeof(T)) * sizeof(T);
        return MsgRecords<T>({ bytes.data() + kHeader + offset, std::min(wanted, there) });
    }

    std::span<const std::byte> GetBytes() const { return bytes; } // as it goes onto the wire; for the send path

protected:
    MsgBytes() = default;
    explicit MsgBytes(std::span<const std::byte> frame)
    {
        if (frame.size() >= kHeader)
            bytes = frame;
    }
    MsgBytes(const MsgBytes& other) : own(other.bytes.begin(), other.bytes.end()), bytes(own) {}
    MsgBytes(MsgBytes&& other) noexcept : own(std::move(other.own)), bytes(std::exchange(other.bytes, {})) {}
    MsgBytes& operator=(const MsgBytes& other) { return *this = MsgBytes(other); }
    MsgBytes& operator=(MsgBytes&& other) noexcept
    {
        own = std::move(other.own); // the bytes keep their place
        bytes = std::exchange(other.bytes, {});
        return *this;
    }
    ~MsgBytes() = default;

    // Without a body, zeros.
    void Build(uint16_t type, size_t length, const void* body)
    {
        const uint16_t size = uint16_t(kHeader + length);
        own.assign(size, std::byte());
        std::memcpy(own.data(), &size, 2);
        std::memcpy(own.data() + 3, &type, 2);
        if (body && length)
            std::memcpy(own.data() + kHeader, body, length);
        bytes = own;
    }
    void Clear()
    {
        own.clear();
        bytes = {};
    }

private:
    std::vector<std::byte> own; // empty when received
    std::span<const std::byte> bytes;
};

template <class T>
concept MsgRecord = std::is_class_v<T> && std::is_trivially_copyable_v<T>;
