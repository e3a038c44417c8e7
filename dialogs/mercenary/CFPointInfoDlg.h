// The points that a person collects: a page of the personal information.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFPointInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 442 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void ShowHelp(int32_t row);

    static constexpr int32_t kRows = 12;
    CDUIStatic *captions[kRows], *names[kRows], *values[kRows];
    CDUIButton* help[kRows];
};
