// What a squad member wears.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolEquipInven : public CDialogInterface
{
public:
    static constexpr int32_t kId = 274;

    void SetSquad(const void* record, const char16_t* title);
    void SelectMember(int32_t place);
    void SetMode(int32_t mode);
    void ShowHallSol(int32_t index);
    void ShowHallSolSecond(int32_t index);
    void ShowHallSolRecord(const void* record);
    void UpdateModel(int32_t member);
    void PreviewSkin(const void* record);
};
