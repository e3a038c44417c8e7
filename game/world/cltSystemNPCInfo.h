// What a click on a system character offers: its menu lines and what they start.
#pragma once

#include <cstdint>

class CDUIListBox;

class cltSystemNPCInfo
{
public:
    void OnNPCClick(int32_t kind, int32_t value);
    bool FillMenu(int32_t kind, CDUIListBox* listBox);
    int32_t RunFunction(int32_t id, int32_t kind, int32_t parameter, int32_t value);
    const char16_t* GetKindText(int32_t kind) const;
    bool HasFunctions(int32_t kind) const;
    bool Load(bool check);
};

cltSystemNPCInfo& GetSystemNPCInfo(); // the one there is
