// What it takes to train the mercenaries of a party, and what they gain by it.
#pragma once

#include "core/DueTime.h"
#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>
#include <span>

class CDUIColorStatic;
class CDUIImageStatic;

class CFHouseSolTrainingDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 601 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;

    bool IsRunning() const { return state == State::Trains; }
    bool HasEnded() const { return state == State::Ended; }
    void SetNeeds(std::span<const TrainingNeed> needs);
    void ShowResult(const TrainingStart& result);

private:
    enum class State
    {
        Asks,
        Trains,
        Ended,
    };

    void OnCreate() override;
    void SetState(State newState);
    const SolRecord* ShowMember(int32_t place); // null: nobody stands there
    void EndScene();
    void End();
    void Commit();

    CDUIColorStatic* title;
    CDUIButton* start;
    std::array<CDUIImageStatic*, kHouseTrainees> faces, items;
    std::array<CDUIColorStatic*, kHouseTrainees> names, counts, itemNames, prices, gains;
    DialogModelSet scenes;
    State state = State::Asks;
    bool canTrain = false;
    int32_t scene = 0;
    DueTime end;
    Point home; // while the scene is seen, the window is elsewhere
};
