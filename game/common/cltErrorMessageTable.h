// Texts for the server's error codes, in up to sixteen languages.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>

class cltErrorMessageTable
{
public:
    static constexpr int32_t kLanguages = 16;

    bool Load(const char16_t* path);
    const char16_t* Find(int32_t slot, int32_t code) const; // null: none

private:
    std::array<std::map<int32_t, std::u16string>, kLanguages> languages;
};
