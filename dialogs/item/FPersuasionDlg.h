// Wins someone over.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog that callers fill piece by piece, with separate calls for layout, character,
// text and missions.
class FPersuasionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 989;

    void SetLayout(int32_t state);
    void SetNpc(int32_t kind, int32_t pleasure, int32_t displeasure);
    void SetText(const char16_t* text);
    void SetMission(const char16_t* first, const char16_t* second, const char16_t* third);
    void SetCleared();
    void ResetLayout();
};
