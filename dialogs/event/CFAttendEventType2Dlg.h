// Seven cards a week: each day of attendance turns one, and pays what it shows.
#pragma once

#include "dialogs/event/CardModels.h"
#include "ui/CDialogInterface.h"

#include <optional>

class CDUIListView;
class CDUIStatic;
struct AttendState;

class CFAttendEventType2Dlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 789 };
    static constexpr int32_t kCards = 7;

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetState(const AttendState& state); // the server's answer to opening: shows the cards
    void DayClear(bool rewarded);
    void SetPendingMessage(bool rewarded) { pending = rewarded; } // told with the state

private:
    void OnCreate() override;
    void Attend();
    void Turn(int32_t card, bool open);

    CDUIButton* attend;
    CDUIStatic *page, *period;
    std::array<CDUIImageStatic*, kCards> backs, fronts, checks;
    std::array<CDUIListView*, kCards> items;
    int32_t opened = 0, ofWeek = kCards;
    std::optional<bool> pending;
    CardModels card;        // the one that turns
    uint32_t turnStart = 0; // client clock; 0: none has turned yet
    bool isTurned = false;
};
