// The leader's view of the team of friends: its members, what one can do with each, and the experience they gather.
#pragma once

#include "dialogs/community/FriendTeamSteps.h"
#include "net/records/FriendTeam.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

// Holds the controls of the leader's dialog together with the data behind them. The members and
// the experience come in through SetMembers and SetExperience, and the menu's buttons act on
// `chosen`.
class CDUIColorStatic;
class CDUIImageStatic;

class CFFriendTeamLeaderDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 923 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override { AskServer(); }
    void ShowTeam(bool request);
    void SetMembers(const FriendTeamMember* records, int32_t count);
    void SetExperience(int64_t gathered, int64_t needed);

private:
    // Sizes of the control arrays. kActions must match the number of button names in Layout, and
    // Act relies on their order.
    static constexpr int32_t kRows = 10, kActions = 6;

    void OnCreate() override;
    void AskServer();
    void AskForExperience();
    void OpenMenu(int32_t row);
    void OpenMenuAtLevel(int32_t row);
    void OpenMenuAt(int32_t row, const CDUIControl& place);
    void CloseMenu() { ShowMenu(false); }
    void ShowMenu(bool on, Point corner = {});
    void Act(int32_t button);
    void Graduate(int32_t row);
    void AskToRelease(int32_t row);
    void AskToUseExperience();
    void OpenTicketWindow();

    std::array<CDUIColorStatic*, kRows> names, levels;
    std::array<CDUIButton*, kRows> graduations, releases;
    std::array<CDUIButton*, kActions> actions;
    CDUIColorStatic *gathered, *needed;
    CDUIImageStatic *bar, *menuBack;
    CDUIButton* use;
    // Row n shows entry n; there may be more entries than rows.
    std::vector<FriendTeamMember> members;
    TeamFriend chosen; // whose menu is open
    // Top of the full bar, from which SetExperience reckons each new position.
    int32_t barTop = 0;
    uint32_t asked = 0, menuOpened = 0; // client clock
};
