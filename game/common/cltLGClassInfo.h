// The 27 classes of league mercenaries.
#pragma once

#include <array>
#include <cstdint>

// An entry that no row has filled keeps these values, so its index is 0 and its name empty
// wherever it stands in the table.
struct LeagueClass
{
    uint8_t index = 0;
    char16_t name[24] = {};
    int32_t value1 = 0, value2 = 0;
    uint8_t value6 = 0, value7 = 0;
    bool isDefault = false, flag = false;
};

class cltLGClassInfo
{
public:
    static constexpr int32_t kClasses = 27;

    cltLGClassInfo(); // reads the table

    const char16_t* GetClassName(int32_t index) const // null outside
    {
        return index >= 0 && index < kClasses ? classes[index].name : nullptr;
    }
    // The pointer leads into this object's own array and ends with it. Indices 0 to 26 give an
    // entry, filled or not; -1 and 27 give null.
    const LeagueClass* GetClass(int32_t index) const
    {
        return index >= 0 && index < kClasses ? &classes[index] : nullptr;
    }
    uint8_t GetDefaultClass() const { return defaultClass; }

private:
    std::array<LeagueClass, kClasses> classes;
    uint8_t defaultClass = 0;
};
