// Who is best in the hunt that goes on, fifty in five pages.
#pragma once

#include "net/records/GmEvents.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;
class CDUIStatic;

class CFGMEventRankInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 755 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetEvent(int32_t newMap, std::u16string newName, int32_t newSerial);
    void SetRankList(const GmEventRanks& ranks);

private:
    void OnCreate() override;
    void ShowPage();
    void Leave();
    void ShowOnWorldMap();
    void TalkToRanked();

    CDUIStatic *title, *explanation, *myRank, *myName, *myGuild, *myPoints;
    CDUIListBox* list;
    Pager pager;
    // Kept for all pages at once; SetRankList replaces it as a whole.
    GmEventRanks ranks;
    std::u16string name;
    // Both are -1 until SetEvent; a negative serial keeps Action from asking.
    int32_t map = -1, serial = -1;
    // Clock of the latest request; 0 counts as none, and Action then asks without waiting.
    uint32_t lastRequest = 0;
};
