// The matches of the team league that go on; one can be watched.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIListBox;
class CDUIRadioButton;

class CFBFTeamLeagueMatchListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 700 };

    const DialogLayout& Layout() const override;
    void FillList(); // from what the client keeps

private:
    void AskForPage(int32_t wanted);
    void Renew() { pager.Ask(0, 0); }
    void Filter(int32_t filter) { pager.Ask(0, filter); }
    void Observe();

    CDUIListBox* matches = nullptr;
    std::array<CDUIRadioButton*, 3> filters{};
    ServedPager pager;
};
