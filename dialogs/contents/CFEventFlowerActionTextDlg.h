// The text to type.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventFlowerActionTextDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 809;

    void AppendText(const char16_t* text);
    void ClearText();
    // Const, so it can be asked through a const dialog, unlike the two calls above.
    int32_t CountLetters() const;
};
