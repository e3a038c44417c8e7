// The windows of a war between nations: how it stands, who fights in it, the time that is left, and its end.
#pragma once

#include "core/Lifetime.h"
#include "net/records/NationWar.h"
#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;
class cltMsg;

class WarClock
{
public:
    void Set(int32_t milliseconds);
    void Tick(CDUIStatic& text); // about once a second

private:
    bool runs = false;
    uint32_t end = 0; // by the client's clock: it goes on while a map is loaded
};

void CloseNationWar(); // its windows and their buttons: it is over, or no longer the player's

class CFNationWarStatusBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 460 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override { clock.Tick(*timeLeft); }

    void SetWarState(const NationWarState& newState);
    void Apply(const NationWarChange& change);
    void SetTimeLeft(int32_t milliseconds) { clock.Set(milliseconds); }

private:
    struct NationTexts
    {
        CDUIStatic *capital, *soldiers, *generals;
    };

    void OnCreate() override;
    void ListEnemies();
    void ShowEnemy();
    void ShowOwnGuilds();
    void ShowEnemyGuilds();
    void GoToCapital();
    void ShowHelp();
    void CloseAll();
    NationId GetEnemy() const; // 0: none is chosen
    static void ShowNation(const NationTexts& texts, const WarringNation& nation);

    CDUIStatic *timeLeft, *ownName;
    CDUIStatic *ownCapital, *ownSoldiers, *ownGenerals, *enemyCapital, *enemySoldiers, *enemyGenerals;
    CDUIComboBox* enemies;
    NationWarState state;
    WarClock clock;
    Lives ofNation{ LivesFor::Nation, CloseNationWar };
};

// A small button that shows and hides all of it.
class CFNationWarStatusDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 459 };

    const DialogLayout& Layout() const override;
    void Action() override { PlaceUnderQuests(); }

private:
    void OnCreate() override { PlaceUnderQuests(); }
    void PlaceUnderQuests();
    void Toggle();
};

// The guilds of one side.
class NationWarGuildsDlg : public CDialogInterface
{
public:
    void Show() override;
    void SetGuilds(const NationWarGuilds& head, const cltMsg& msg);

protected:
    void OnCreate() override;
    virtual WindowId GetOtherSide() const = 0; // its window stands to the left of this one

    CDUIStatic *name, *allKills, *allDeaths;
    CDUIListBox* list;
};

class CFNationWarStatusMyNationDlg : public NationWarGuildsDlg
{
public:
    static constexpr WindowId kId{ 461 };

    const DialogLayout& Layout() const override;

private:
    WindowId GetOtherSide() const override;
};

class CFNationWarStatusEnemyNationDlg : public NationWarGuildsDlg
{
public:
    static constexpr WindowId kId{ 462 };

    const DialogLayout& Layout() const override;

private:
    WindowId GetOtherSide() const override { return CFNationWarStatusMyNationDlg::kId; }
};

class CFNationWarTimeTitleDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 465 };

    const DialogLayout& Layout() const override;
    void Action() override { clock.Tick(*timeLeft); }

    void SetTimeLeft(int32_t milliseconds) { clock.Set(milliseconds); }
    void SetRound(int32_t count); // of three

private:
    CDUIStatic *timeLeft, *marks[3];
    WarClock clock;
};

class CFNationWarWinDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 463 };

    const DialogLayout& Layout() const override;
    void SetResult(const NationWarResult& result);

private:
    CDUIEditBox* text;
    CDUIStatic *gold, *people, *experience;
};

class CFNationWarLoseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 464 };

    const DialogLayout& Layout() const override;
    void SetResult(const NationWarResult& result);

private:
    CDUIEditBox* texts[2];
};
