// The matches of the team league that go on; one can be watched.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIListBox;
class CDUIRadioButton;

class CFBFTeamLeagueMatchListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 700;

    const DialogLayout& Layout() const override;
    void FillList(); // from what the client keeps

private:
    void RequestPage(int32_t wanted);
    void Renew();
    void Filter(int32_t newFilter);
    void Back() { RequestPage(page - 1); }
    void Next() { RequestPage(page + 1); }
    void Observe();

    CDUIListBox* matches = nullptr;
    CDUIStatic* pageText = nullptr;
    CDUIButton *back = nullptr, *next = nullptr;
    std::array<CDUIRadioButton*, 3> filters{};
    uint8_t filter = 0;
    int32_t page = 1;
};
