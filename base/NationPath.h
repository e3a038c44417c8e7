// Tables in a language's folder have an extension of the edition: "LANG/KOR/Item.ndt" lies on the disk as
// "LANG/KOR/ITEM.VKR". The answer is the format code with which DataFile.h reads it; 1 for an ordinary table.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

void SetNationPathArea(int32_t serviceArea); // once, at start-up; until then nothing is mapped

int32_t MapNationPathW(std::u16string_view path, std::u16string& out);
int32_t MapNationPathForLanguageW(std::u16string_view path, std::u16string& out, std::u16string_view language);
