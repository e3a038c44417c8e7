// The props that decorate structures.
#pragma once

#include <cstdint>

struct Sofum;

class cltSofumInfo
{
public:
    Sofum* GetSofum(int32_t index);
    int32_t GetFieldObjectKind(int32_t structureKind) const; // the model that shows it; 0: none
    int32_t GetSofumFee(int32_t index) const;
    const char16_t* GetSofumKindText(int32_t kind) const;
    const char16_t* FindSofumItemName(int32_t unique) const;
    bool MakeTooltip(int32_t index, char16_t* out, int32_t capacity) const;
};
