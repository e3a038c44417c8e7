// Mercenaries go from one character of the account to another: who is sent, who waits, and who went before.
#pragma once

#include "net/records/AccountSols.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;
class cltMsg;

class CFAccountSolTransDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 850 };

    const DialogLayout& Layout() const override;
    void Action() override { ShowSquad(); }

    void OnAnswer(); // the server has done what it was asked for
    void SetReceiveList(const cltMsg& msg);
    void SetRecordList(const cltMsg& msg);

private:
    static constexpr int32_t kPlaces = 8;
    enum Tab : int32_t
    {
        kSend,
        kReceive,
        kRecords,
        kTabs,
    };

    void OnCreate() override;
    void SelectTab(int32_t newTab);
    void ShowSquad();
    void SelectPlace(int32_t place);
    void AskForList();
    void ChooseWaiting();
    void Do(); // what the large button says
    void AskToGive();
    void AskToTake();
    void OpenHelp();

    CDUIButton* tabs[kTabs];
    CDUIStatic* tabTitle;
    CDUIImageStatic *squadBack, *line, *optionBack, *worldBack, *characterBack;
    CDUIButton *places[kPlaces], *act, *refresh;
    CDUIImageStatic *frames[kPlaces], *portraits[kPlaces];
    CDUIColorStatic *names[kPlaces], *choiceText, *waitingText;
    CDUIComboBox *option, *world, *character;
    CDUIStatic *fee, *waitingFrom, *waitingSol, *recordTexts[2];
    CDUIImageStatic *waitingBack, *waitingFrames[2], *waitingPicture, *recordBack;
    CDUIListBox *waitingList, *recordList;

    std::vector<WaitingAccountSol> waiting;
    int32_t tab = kSend;
    int32_t chosen = -1; // of the eight places
};
