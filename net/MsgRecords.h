// A run of records in a message, copied out one by one since they lie at odd places. It borrows the message.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <span>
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
        explicit Iterator(std::span<const std::byte> rest) : at(rest.data()), left(rest.size()) {}
        T operator*() const
        {
            T record{};
            std::memcpy(static_cast<void*>(&record), at, Step()); // the last one may lack its filling
            return record;
        }
        Iterator& operator++()
        {
            const size_t step = Step();
            at += step;
            left -= step;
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
        size_t Step() const { return std::min(left, sizeof(T)); }

        const std::byte* at = nullptr;
        size_t left = 0;
    };

    MsgRecords() = default;
    explicit MsgRecords(std::span<const std::byte> bytes) : bytes(bytes) {}

    size_t size() const { return (bytes.size() + sizeof(T) - 1) / sizeof(T); }
    bool empty() const { return bytes.empty(); }
    T operator[](size_t index) const { return index < size() ? *Iterator(bytes.subspan(index * sizeof(T))) : T{}; }
    Iterator begin() const { return Iterator(bytes); }
    Iterator end() const { return Iterator(bytes.last(0)); }

private:
    std::span<const std::byte> bytes;
};

// A text at the end of a message, up to its zero: FieldText(msg.Records<char16_t>(4))
std::u16string FieldText(const MsgRecords<char16_t>& characters);
