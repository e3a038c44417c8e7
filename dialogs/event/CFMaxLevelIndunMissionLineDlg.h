// The missions of a round in the training dungeon, with how far the player is; and the way to give up.
#pragma once

#include "game/event/TrainingMessages.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

class CFMaxLevelIndunMissionLineDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 833 };

    const DialogLayout& Layout() const override;
    void SetMissions(const TrainingMissions& missions); // and shows them

private:
    static constexpr size_t kLines = TrainingMissions::kMissions;

    void OnCreate() override;
    void AddLine(const TrainingMission& mission, int32_t target);
    void Fold();
    void ShowLines();
    void AskToGiveUp();

    CDUIImageStatic *head, *foot;
    std::array<CDUIImageStatic*, kLines> backs;
    std::array<CDUIColorStatic*, kLines> texts;
    CDUIButton *fold, *giveUp;

    size_t lines = 0; // that are filled
    bool isOpen = true;
};
