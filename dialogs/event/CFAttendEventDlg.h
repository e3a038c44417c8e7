// Twenty days of attendance on a board, and four rewards for coming often.
#pragma once

#include "ui/CDialogInterface.h"

#include <optional>

class CDUIListView;
class CDUIStatic;
struct AttendState;

class CFAttendEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 788 };
    static constexpr int32_t kDays = 20, kRewards = 4;

    const DialogLayout& Layout() const override;
    void SetState(const AttendState& state); // the server's answer to opening: shows the board
    void DayClear(bool rewarded);
    void SetPendingMessage(bool rewarded) { pending = rewarded; } // told with the state

private:
    void OnCreate() override;
    void Attend();
    void ShowRewards(int32_t paid);
    void MarkDay(int32_t day);

    CDUIButton* attend;
    CDUIStatic* period;
    std::array<CDUIImageStatic*, kDays> clearedDays, openDays;
    std::array<CDUIImageStatic*, kRewards> icons, backs, checks;
    std::array<CDUIListView*, kRewards> items;
    std::array<CDUIStatic*, kRewards> counts;
    int32_t attended = 0;
    std::optional<bool> pending;
};
