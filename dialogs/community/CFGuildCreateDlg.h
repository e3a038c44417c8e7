// A notice about founding: of a guild, and of a nation.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

class CFGuildCreateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 83 };

    const DialogLayout& Layout() const override;
    void SetTexts(const char16_t* newTitle, const char16_t* newExplanation);
    void SetFee(int64_t fee); // explains how a guild is founded

private:
    void OnCreate() override { SetFee(GetCreateValue()); }

    CDUIStatic* title;
    CDUIColorStatic* explanation;
};
