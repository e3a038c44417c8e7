// A bar that fills while the character works at something.
#pragma once

#include "ui/CDialogInterface.h"

class cltFProgressBarDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 679;

    using Done = void (*)(int32_t target, int32_t result); // 1 done, 2 cancelled

    void Start(int32_t kind, float seconds, Done done, int32_t target);
    void SetText(const char16_t* text);
    void Begin();
    void CancelFor(int32_t charSlot);
};
