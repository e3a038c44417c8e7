// Maps that strengthen whoever is on them: message 4961.
#pragma once

#include <cstdint>

class cltMsg;

class cltMapBufEventInfo
{
public:
    void SetAll(const cltMsg& msg);
    bool FindActive(int32_t map); // the values are those of the event found last
    int32_t GetValueA() const { return values[0]; }
    int32_t GetValueB() const { return values[1]; }
    int32_t GetValueC() const { return values[2]; }
    int32_t GetValueD() const { return values[3]; }
    int32_t GetSubValue(int32_t index) const { return index >= 0 && index < 4 ? subValues[index] : 0; }
    bool HasArea(int32_t area) const;

private:
    int32_t values[4] = {};
    int32_t subValues[4] = {};
};
