// What every member of a guild can do: give it money, leave it, see who worked for it, and vote about its master.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFGuild_MemberMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 93 };
    enum Page : int32_t
    {
        kNoPage = 0,
        kGiveMoney = 1,
        kLeave = 2,
        kQuest = 3,
        kContribution = 4,
        kCensure = 5,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowPage(int32_t page, bool canVote = false);

private:
    void OnCreate() override;
    template <int32_t page>
    void Open()
    {
        ShowPage(page);
    }
    void OpenQuest();
    void DoQuest();
    void AskForVote();
    void OpenCraft();
    void OpenDungeonTimes();
    void OpenHelp();
    void ShowAmount();
    void GiveMoney();
    void Leave();
    void Vote();
    void ListContributions();

    CDUIButton *dungeonTimes, *censure, *craft;
    CDUIEditBox* amount;
    CDUIStatic *amountWords, *allContributions;
    CDUIColorStatic *censureText, *questText;
    CDUIListBox* days[3];
    CDUIButton *quest, *doQuest, *noQuest;
    bool endsQuest = false; // what the page offers
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
