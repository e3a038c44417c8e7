// The diary's board: notices that stand for a time, some with a page of the web. The diary's mark says that there is
// a new one.
#pragma once

#include "net/records/Diary.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class CFDiaryBellDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 674 };

    const DialogLayout& Layout() const override;
    void Action() override;

    bool HasNotices() const; // that are up
    void SetNotices(std::vector<DiaryNotice> newNotices);

private:
    void OnCreate() override;
    void ListNotices();
    const DiaryNotice* GetChosen() const;
    void ShowChosen();
    void OpenLink();

    CDUIListBox* titles;
    CDUIStatic* title;
    CDUIColorStatic* text;
    CDUIButton* link;
    std::vector<DiaryNotice> notices;
};
