// Somebody has reached the highest level.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFCongratulationMaxLevelDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 510 };

    const DialogLayout& Layout() const override;
    void Action() override;

    using CDialogInterface::Show;
    // The id is not used. The name is copied, so the caller's string need not outlive the call.
    void Show(CharId charId, const char16_t* name, int32_t level);

private:
    void OnCreate() override;
    void Talk();

    CDUIColorStatic* text;
    CDUIButton* talk;
    // Empty until the first Show, and Talk does nothing while it is.
    std::u16string player;
    int32_t seconds = 0; // that it was shown
};
