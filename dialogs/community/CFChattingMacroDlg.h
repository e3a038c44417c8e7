// Writes the lines that Shift and a function key say; a page of CFEmoInfoDlg.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIEditBox;
class CDUIListBox;

class CFChattingMacroDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 268 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void GoOn(int32_t box);
    void Save();

    CDUIListBox* keys;
    std::array<CDUIEditBox*, 8> texts;
    CDUIButton* save;
};
