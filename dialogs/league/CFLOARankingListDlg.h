// The lobby's ranking of all players, fifty a page, with a search by name; its other side explains the tiers.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <span>

class CDUIIMEEditBox;
class CDUIListBox;

class CFLOARankingListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 917 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    // The place of who was searched for in the whole ranking; -1: nobody was.
    void SetRankingPage(int32_t newPage, int32_t newPages, std::span<const DAVRankEntry> entries, int32_t place);

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted);
    void Search();
    void SwitchSide(int32_t side);

    CDUIListBox* list = nullptr;
    std::array<CDUIButton*, 2> sides{};
    CDUIButton* search = nullptr;
    CDUIIMEEditBox* name = nullptr;
    ServedPager pager{ 1'000 };
};
