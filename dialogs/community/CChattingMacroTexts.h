// The player's eight lines that Shift+F1 to Shift+F8 write into the box he types in.
#pragma once

#include <array>
#include <cstdint>
#include <string>

class CChattingMacroTexts
{
public:
    static constexpr size_t kSlots = 12, kUsed = 8, kLongest = 127;

    static CChattingMacroTexts& Get(); // as the file has them

    const std::u16string& GetText(size_t slot) const { return texts[slot]; }
    void SetText(size_t slot, std::u16string_view text) { texts[slot] = text.substr(0, kLongest); }
    bool Save() const;
    bool Insert(size_t slot) const; // false: nobody types, or there is no such line

private:
    CChattingMacroTexts();

    std::array<std::u16string, kSlots> texts;
};
