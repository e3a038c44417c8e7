// Recommendations: a player names once who brought him here, and both earn points that buy some help for a while.
#pragma once

#include "dialogs/menu/PopUpMenu.h"
#include "ui/Pager.h"

#include <string>
#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

bool HasRecommender(); // the player; he names one only once

class CFRecommendSystemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 541 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void GetPoints();
    void Register();
    void Withdraw();
    template <WindowId dialog>
    void Open()
    {
        OpenPage(dialog);
    }
    static void OpenPage(WindowId dialog);

    CDUIEditBox* name;
    CDUIButton *add, *remove;
    CDUIStatic* points;
};

// Asks a newcomer who brought him here.
class CFRecommendPersonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 38 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void Register();
    void AskToClose();
    void ShowHelp();

    CDUIEditBox *notice, *name;
};

class CFRecommendRMenu : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 544 };

    const DialogLayout& Layout() const override;
    void Open(int32_t newPerson, const std::u16string& newName, bool isOnline);

private:
    void OnCreate() override;
    void Write();
    void Whisper();

    CDUIButton *post, *whisper;
    int32_t person = 0;
    std::u16string name;
};

// Where the points came from.
class CFRecommendPointInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 542 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted);

    CDUIListBox* list;
    ServedPager pager;
};

// What they buy.
class CFRecommendPointUseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 543 };
    struct Buff
    {
        int32_t name, explanation; // interface texts
        int32_t type;
        int32_t rates[4]; // of types 3, 0, 1 and 2
        int32_t time, price;

        int32_t GetRate() const { return type >= 0 && type < 4 ? rates[(type + 1) % 4] : 0; }
    };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void LoadBuffs();
    void ShowPage();
    void Choose(int32_t place);
    void AskToBuy();
    const Buff* GetChosen() const;

    std::vector<Buff> buffs;
    CDUIButton* buttons[5];
    CDUIColorStatic* explanation;
    CDUIStatic *price, *points;
    Pager pager;
    int32_t chosen = 0; // on the page
};
