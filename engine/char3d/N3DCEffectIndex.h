// Names the item effects by number.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class N3DCEffectIndex
{
public:
    void SetEntry(int32_t index, const char* effect);
    const std::string& GetEntry(int32_t index) const; // "": there is none

    int32_t GetCount() const { return int32_t(names.size()); }

private:
    std::vector<std::string> names;
};
