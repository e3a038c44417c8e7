// The diary's page on what happened on this day, long ago.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;

class CFDiaryHistoryDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 676 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;

private:
    static constexpr size_t kEvents = 4;

    void OnCreate() override;
    void Read();

    CDUIListBox* titles;
    CDUIColorStatic* story;
    std::vector<std::u16string> stories; // their texts' keys, row by row
    int32_t day = 0;                     // of the month, when they were read
};
