// A whole file in memory.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

class NFileBuffer
{
public:
    bool LoadA(std::string_view path); // false, and empty, for a file that is missing, unreadable or above 1 GiB
    bool LoadW(std::u16string_view path);
    void Free() { data = {}; }

    char* GetData() { return data.data(); }
    const char* GetData() const { return data.data(); }
    uint32_t GetSize() const { return uint32_t(data.size()); }

private:
    std::string data;
};
