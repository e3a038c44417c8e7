// Rewards for time spent in the game: a gauge each, at the lower right. One that is full blinks, and a click on it asks
// for its reward.
#pragma once

#include "game/common/PlayTimeEventManager.h"
#include "ui/CDialogInterface.h"

#include <array>

class CFEventAlarmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 719 };

    const DialogLayout& Layout() const override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    void Action() override;

    void SetEvents(const PlayTimeEventManager& events);
    void MarkComplete(int32_t event);
    void ShowReward(); // of the one that was clicked

private:
    struct Row
    {
        CDUIImageStatic *back = nullptr, *bar = nullptr;
        CDUIColorStatic* text = nullptr;
        PlayTimeEvent event;
        uint32_t start = 0;
        bool isComplete = false, isLit = false;
    };

    void OnCreate() override;
    void Complete(Row& row);
    void ShowProgress(Row& row);

    std::array<Row, PlayTimeEventManager::kSlots> rows;
    uint32_t lastUpdate = 0;
    int32_t clicked = PlayTimeEvent::kEmpty;
};
