// The text of an edit box, with the places of its characters and words. At most 65533 characters.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

class CDUITextBuffer
{
public:
    static constexpr int32_t kMaxLength = 65533;

    const std::u16string& GetText() const { return text; }
    int32_t GetLength() const { return int32_t(text.size()); }
    void Clear() { text.clear(); }
    bool SetText(std::u16string_view value);
    bool InsertChar(int32_t index, char16_t character);
    bool InsertString(int32_t index, std::u16string_view value);
    bool RemoveChar(int32_t index);
    bool Remove(int32_t index, int32_t count);
    char16_t& At(int32_t index) { return text[index]; }

    int32_t GetPriorItemPos(int32_t position) const; // the word start before it
    int32_t GetNextItemPos(int32_t position) const;

private:
    std::u16string text;
};
