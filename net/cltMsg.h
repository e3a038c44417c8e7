// One message of the game connection: built by a dialog or handler and given to cltClient::SendMsg, or received and
// given to its handler. Bytes 0 u16 size, 2 u8 check, 3 u16 type (bit 15: compressed), 5 u32 0, then the body.
//
// Body<T> and Records<T> are the only ways to read a message. They copy, since a body starts at an odd byte, and never
// hand out more than arrived:
//
//     const auto body = msg.Body<PrivateTradeCancel>();
//     if (!body)
//         return; // too short: dropped
//     for (const GuildRow row : msg.Records<GuildRow>(4, body->count))
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <optional>
#include <span>
#include <string>
#include <type_traits>
#include <vector>

// A run of records in a message, copied out one by one. It borrows the message.
template <class T>
class MsgRecords
{
public:
    class Iterator
    {
    public:
        using difference_type = ptrdiff_t;
        using value_type = T;
        Iterator() = default;
        explicit Iterator(const std::byte* at) : at(at) {}
        T operator*() const
        {
            T record;
            std::memcpy(&record, at, sizeof(T));
            return record;
        }
        Iterator& operator++()
        {
            at += sizeof(T);
            return *this;
        }
        Iterator operator++(int)
        {
            const Iterator old = *this;
            ++*this;
            return old;
        }
        bool operator==(const Iterator&) const = default;

    private:
        const std::byte* at = nullptr;
    };

    MsgRecords() = default;
    MsgRecords(const std::byte* first, size_t count) : first(first), count(count) {}

    size_t size() const { return count; }
    bool empty() const { return count == 0; }
    T operator[](size_t index) const { return index < count ? *Iterator(first + index * sizeof(T)) : T{}; }
    Iterator begin() const { return Iterator(first); }
    Iterator end() const { return Iterator(first + count * sizeof(T)); }

private:
    const std::byte* first = nullptr;
    size_t count = 0;
};

class cltMsg
{
public:
    static constexpr int32_t kHeaderSize = 9;
    static constexpr int32_t kMaxBody = 29'999;

    // A body above kMaxBody is reported and leaves a message of size 0, which is never sent. Without a body the given
    // length is filled with zeros. `check` is always true today.
    explicit cltMsg(uint16_t type, int32_t length = 0, const void* body = nullptr, bool check = true);

    // Builds a request from its record: cltMsg(4601, record)
    template <class T>
    requires(std::is_class_v<T>&& std::is_trivially_copyable_v<T>) cltMsg(uint16_t type, const T& record)
        : cltMsg(type, int32_t(sizeof(T)), &record)
    {
    }

    // A received frame, borrowed for as long as its handler runs. A copy of the message owns its bytes.
    static cltMsg Received(std::span<const std::byte> frame);

    cltMsg(const cltMsg& other);
    cltMsg& operator=(const cltMsg& other);
    cltMsg(cltMsg&& other) noexcept;
    cltMsg& operator=(cltMsg&& other) noexcept;
    ~cltMsg() = default;

    void SetMsg(uint16_t type, int32_t length, const void* body);

    uint16_t GetType() const;
    uint16_t GetSize() const { return uint16_t(bytes.size()); } // header included; 0: not a message
    size_t BodySize() const { return bytes.empty() ? 0 : bytes.size() - kHeaderSize; }

    // The record at the body's start, or nothing when the message is too short for it.
    template <class T>
    std::optional<T> Body() const
    {
        static_assert(std::is_trivially_copyable_v<T>);
        if (BodySize() < sizeof(T))
            return std::nullopt;
        T record;
        std::memcpy(&record, bytes.data() + kHeaderSize, sizeof(T));
        return record;
    }

    // The records from this byte of the body on: at most `count`, and only those that arrived whole.
    template <class T>
    MsgRecords<T> Records(size_t offset, int64_t count = INT64_MAX) const
    {
        static_assert(std::is_trivially_copyable_v<T>);
        if (offset >= BodySize() || count <= 0)
            return {};
        const size_t arrived = (BodySize() - offset) / sizeof(T);
        return { bytes.data() + kHeaderSize + offset, size_t(std::min<int64_t>(count, int64_t(arrived))) };
    }

    std::span<const std::byte> GetBytes() const { return bytes; } // as it goes onto the wire; for the send path

private:
    cltMsg() = default;

    std::vector<std::byte> own; // empty when received
    std::span<const std::byte> bytes;
};

// A text field of a message: up to its zero, or all of it when it is full.
template <size_t N>
std::u16string_view FieldText(const char16_t (&field)[N])
{
    return { field, size_t(std::find(field, field + N, u'\0') - field) };
}

std::u16string FieldText(const MsgRecords<char16_t>& characters);
