// A run of records in a message, copied out one by one since they lie at odd places. It borrows the message.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>
#include <type_traits>

template <class T>
class MsgRecords
{
    static_assert(std::is_trivially_copyable_v<T>);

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

// A text at the end of a message, up to its zero: FieldText(msg.Records<char16_t>(4))
std::u16string FieldText(const MsgRecords<char16_t>& characters);
