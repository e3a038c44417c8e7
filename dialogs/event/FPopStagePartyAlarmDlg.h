// A party has come together for the stages.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIColorStatic;

class FPopStagePartyAlarmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 856 };

    const DialogLayout& Layout() const override;
    void SetPartyAlarm();
    // Hides the model only; the words and the window stay.
    void StopEffect() { effect.HideAll(); }

private:
    void OnCreate() override;

    CDUIColorStatic* words;
    // Holds one model, number 0, loaded and placed in OnCreate.
    DialogModelSet effect;
};
