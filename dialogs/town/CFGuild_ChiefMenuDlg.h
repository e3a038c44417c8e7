// Where the master of a guild and his deputies lead it: members, applicants, money, what is posted, and its level.
#pragma once

#include "core/Lifetime.h"
#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "game/community/GuildMessages.h"
#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFGuild_ChiefMenuDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 92 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override; // the guild has changed
    void SetApplicants(const GuildApplicants& told);
    void OnBoardRegistered(int32_t place); // of the guild's posted texts
    void InsertEmoticon(const char16_t* code) override;
    void OnGuildBuffInfo(int32_t attack, int32_t work, int32_t defence); // of the next level

private:
    enum Menu : int32_t
    {
        kMembers = 0,
        kApplicants = 1,
        kDisband = 2,
        kGiveUpVillage = 3,
        kMoney = 4,
        kVacancies = 5,
        kNotice = 7,
        kPolicies = 8,
        kLevel = 9,
    };
    enum BoardState : int32_t // which of its three buttons it shows
    {
        kEmpty,
        kWriting,
        kPosted,
    };
    struct Board;
    static const Board kBoards[];

    void OnCreate() override;
    void ShowMenu(Menu menu);
    template <Menu menu>
    void Open()
    {
        ShowMenu(menu);
    }
    void ShowAgain() { ShowMenu(open); }
    void OpenHelp();

    void ShowFirstMenu();
    bool ShowRights();
    void FillShownRanks();
    void ListMembers();
    const GuildMember* GetChosenMember() const;
    void PickMember();
    void Appoint();
    void Expel();
    void AnswerApplicant(CDUIControl* button);
    void Confirm();
    void ShowMoney();
    void ShowAmount();
    void TakeMoney();
    void ShowBoard(const Board& board, BoardState state);
    void ShowBoards(bool all);
    void ToggleEmoticons();
    void UseBoard(CDUIControl* button);
    void RaiseLevel();

    CDUIStatic* subtitle;
    CDUIListBox *members, *applicants;
    CDUIComboBox *shownRanks, *rank;
    CDUIButton *appoint, *expel, *levelUp, *emoticons;
    CDUIEditBox *explanation, *levelText, *money, *moneyWords, *allMoney, *allMoneyWords;
    Menu open = kMembers;
    int32_t knownRank = -1;
    int32_t sentTo = -1; // the board for which he has sent something
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
