// The lobby's ranking of all players, fifty a page, with a search by name; its other side explains the tiers.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <span>

class CDUIIMEEditBox;
class CDUIListBox;

class CFLOARankingListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 917;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    // The place of who was searched for in the whole ranking; -1: nobody was.
    void SetRankingPage(int32_t newPage, int32_t newPages, std::span<const DAVRankEntry> entries, int32_t place);

private:
    void OnCreate() override;
    void Ask(int32_t wanted);
    void Turn(int32_t button);
    void Search();
    void Wait();
    void SwitchSide(int32_t side);

    CDUIListBox* list = nullptr;
    CDUIStatic* pageText = nullptr;
    std::array<CDUIButton*, 2> turns{}, sides{};
    CDUIButton* search = nullptr;
    CDUIIMEEditBox* name = nullptr;
    int32_t page = 0, pages = 1;
    uint32_t asked = 0; // by the clock; 0: it is answered long since
};
