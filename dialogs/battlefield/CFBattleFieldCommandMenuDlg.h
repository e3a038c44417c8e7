// The command bar of the battlefield: three rows of five buttons. What they do depends on who or what is selected.
#pragma once

#include "dialogs/battlefield/MarkerModel.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class cltBFCharClient;
class cltBFCharManagerClient;

class CFBattleFieldCommandMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 628 };

    void ShowCharacter(int32_t character);
    void ShowObject(int32_t team, int32_t number); // one of the player's buildings
    void ShowObserver();                           // he can only leave
    void Refresh() override;
    void Hide() override;
    void Action() override;

    void OpenSummonList();
    void ConfirmPlacement(int32_t character); // the trap lies where the mouse points
    void EndPlacement();
    void ConfirmRevive(int32_t character);
    void ShowAutoMove(int32_t character, int32_t x, int32_t y);
    void ShowAutoMoveCancel(int32_t character); // whether he shall go on
    void ShowAutoMoveStop(int32_t character);
    int32_t RunAttackKey(); // answers the order whose words fit the menu

    bool ShowsBuilding() const { return menu >= Menu::MainBuilding && menu <= Menu::MakeBuilding; }
    bool ShowsShip() const { return menu == Menu::Ship; }
    void OnBuildingsChanged(); // one of them has fallen, gone or been built

private:
    static constexpr int32_t kRows = 3, kColumns = 5, kSlots = kRows * kColumns, kFirstSkill = 10, kSkills = 5;
    enum class Menu
    {
        None,
        Member,
        Acted,
        Ship,
        MainBuilding,
        UpgradeBuilding,
        MakeBuilding,
        Summon,
        Target,
        Observer,
    };
    struct Command;
    using Run = void (CFBattleFieldCommandMenuDlg::*)();
    struct Slot
    {
        Run run = nullptr;
        int32_t value = -1;  // magic, passenger, product, object
        int32_t banner = -1; // order whose words come with a click
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Open(Menu newMenu);
    void ClearSlots();
    void SelectObject(int32_t team, int32_t number); // -1: none
    void SetTitle();
    void ShowShortcuts();
    void AddCommands();
    void AddAutoBattle(); // in normal battles
    void AddWinBonus();
    void ShowAutoBattle();
    void AddSkills();
    void ShowAutoCasts();
    void AddPassengers();
    void AddProducts();
    void AddUpgrades();
    bool AddTraps();
    void SetSlotsEnabled(bool on);
    void AskFirst(TextId title, TextId text, Answer yes);

    void ClickSlot(int32_t slot);
    void ToggleAutoCast(int32_t slot);
    void ToggleMini();
    void Cycle(int32_t shortcut);

    void FinishTurn();
    void SkipTurn();
    void Quit();
    void AutoMove();
    void ToggleSemiAuto();
    void ToggleAutoBattle();
    void Move();
    void Guard();
    void GiveUpMechanic();
    void UnloadAll();
    void Unload();
    void UseSkill();
    void BuildingAction();
    void Make();
    void StopMaking();
    void Upgrade();
    void StopUpgrade();
    void PlaceTrap();
    void TakeTrapBack();
    void Back();

    cltBFCharClient* Character() const;

    CDUIImageStatic* background = nullptr;
    CDUIStatic *title = nullptr, *autoBattles = nullptr, *maxAutoBattles = nullptr;
    CDUIButton *mini = nullptr, *buttons[kSlots] = {}, *shortcuts[4] = {};
    CDUIImageStatic *keys[kSlots] = {}, *covers[kSlots] = {}, *autoCasts[kSkills] = {};

    Menu menu = Menu::None;
    std::array<Slot, kSlots> slots;
    int32_t character = -1, clicked = -1;
    int32_t objectTeam = -1, objectNumber = -1;
    std::array<int32_t, 4> cursors{};
    MarkerModel actsSign; // somebody of the squad is still busy
    int32_t fullHeight = 0;
    bool minimised = false, awaitsCell = false;
};

void ToggleFieldAutoBattle(const CDialogInterface& menu); // or why not
