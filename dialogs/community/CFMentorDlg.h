// Those who offer to guide others, and those who look for somebody: a player picks one of the other kind.
#pragma once

#include "game/event/cltMentorManager.h"
#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;

bool IsPupilLevel(int32_t level);

class CFMentorDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 933 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void UpdateButtons();
    void AskOne();
    void OfferSelf();
    void Whisper();

    CDUIComboBox* kinds;
    CDUIListBox* list;
    CDUIButton *ask, *offer;
};

// What a pair has earned together.
class CFMentorRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 934 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void Part();
    void Whisper();
    void Invite();

    CDUIStatic* partner;
    CDUIListBox* rewards;
};
