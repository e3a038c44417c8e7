// Bets on the fight game: on who wins, on the first two in their order, on a pair in any order; and the player's own.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;
class cltFightGameManagerClient;
struct CDUIListBoxItem;
struct FightGameOdds;

class CFFightGameDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 466 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void FillFighterCombo();
    void FillList();
    void FillMyInfoList();
    void SetExplainText(const char16_t* text);
    void EnableControls();       // as far as one can bet now
    void RefreshGame();          // another one begins, with other fighters
    void SetRemoteMode(bool on); // he is not with the keeper of the bets

private:
    void OnCreate() override;
    void OnDestroy() override;
    void ShowTab(int32_t newTab);
    void AskForPage(int32_t wanted);
    void Search() { pager.Ask(0); }
    void Reload() { pager.AskAgain(); }
    void ShowPrograms();
    void ShowPayout();
    void Bet();
    void Help();
    void Explain();

    const cltFightGameManagerClient& Game() const;
    const FightGameOdds* GetSelected() const; // null
    int32_t GetFilter() const;

    CDUIStatic *title = nullptr, *fighter = nullptr, *payout = nullptr;
    CDUIImageStatic* background = nullptr;
    std::array<CDUIButton*, 4> tabs{};
    CDUIColorStatic* explanation = nullptr;
    CDUIButton *programs = nullptr, *search = nullptr, *reload = nullptr;
    CDUIButton *bet = nullptr, *reloadOwn = nullptr;
    CDUIStatic *fighterLabel = nullptr, *moneyLabel = nullptr, *moneyUnit = nullptr;
    CDUIStatic *payoutLabel = nullptr, *payoutUnit = nullptr;
    std::array<CDUIStatic*, 3> ownLabels{};
    CDUIComboBox* fighters = nullptr;
    CDUIListBox *odds = nullptr, *own = nullptr;
    CDUIEditBox* money = nullptr;

    ServedPager pager; // a list for each tab
    int32_t tab = -1;
    bool isRemote = false, isFilled = false;
    uint32_t lastRequest = 0;
};
