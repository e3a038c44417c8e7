// The stages are over; a click shows how they went.
#pragma once

#include "net/records/PopStage.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

class FPopStageEndAlarmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 858 };

    const DialogLayout& Layout() const override;
    // Copies the record, so the caller's own need not outlive the call; ShowResult reads the copy
    // when the player clicks.
    void SetResult(const PopStageResult& newResult) { result = newResult; }
    void SetEndAlarm();

private:
    void OnCreate() override;
    void ShowResult();

    CDUIStatic* title;
    CDUIColorStatic* words;
    PopStageResult result;
};
