// A notice that the server sends to a player: a sale, an auction's end, a guild event … Its kind says how the rest is
// read.
#pragma once

#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>

class CDUIButton;

struct LetterAction // the button under a letter
{
    CDUIButton* button = nullptr;
    int32_t kind = 0;
    int32_t value = 0;
};

class cltLetterUnit
{
public:
    static constexpr int32_t kPayload = 200;

    bool Set(const void* bytes, int32_t length); // a whole record as it arrives, or its beginning
    void SetKind(int16_t newKind) { kind = newKind; }
    int16_t GetKind() const { return kind; }

    bool IsListed(uint8_t& mark) const; // does it go into the letter list?
    // Empty when there is nothing to say, as when the thing that it tells of is not known.
    std::u16string GetTitle() const;
    std::u16string GetText(LetterAction* action = nullptr) const; // sets the button up

    // A field at its byte in the record; 0 when it does not fit.
    template <class T>
    T Get(size_t offset) const
    {
        T value{};
        if (offset >= 4 && offset - 4 + sizeof(T) <= sizeof payload)
            std::memcpy(&value, payload + (offset - 4), sizeof value);
        return value;
    }
    template <class T>
    void Put(size_t offset, T value)
    {
        if (offset >= 4 && offset - 4 + sizeof(T) <= sizeof payload)
            std::memcpy(payload + (offset - 4), &value, sizeof value);
    }

    void PutText(size_t offset, std::u16string_view text) // what fits
    {
        for (size_t i = 0; i < text.size() && offset - 4 + (i + 2) * 2 <= sizeof payload; ++i)
            Put(offset + i * 2, text[i]);
    }

private:
    int16_t kind = 0;
    int16_t length = 0;
    std::byte payload[kPayload] = {};
};
static_assert(sizeof(cltLetterUnit) == 204);
