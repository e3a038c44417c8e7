// The battleground's map.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleGroundMiniMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 837;

    // The record is untyped, so the compiler cannot check its layout.
    void Load(const char16_t* image, const void* record);
};
