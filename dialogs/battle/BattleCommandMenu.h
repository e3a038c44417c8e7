// What the members of the squad can do in a turn battle, and which of them the menu shows. The battle manager fills it
// and carries out what is chosen; how it looks is up to the kind of battle.
#pragma once

#include "game/battle/cltBattleMsgRecord.h"
#include "ui/CDialogInterface.h"

class BattleCommandMenu : public CDialogInterface
{
public:
    bool AddCommand(const cltBattleMsgRecord& record); // a place that is taken stays as it is
    bool ClearCommand(const cltBattleMsgRecord& record);
    void ClearCommands(int32_t squadSlot);
    const cltBattleMsgRecord* GetCommand(int32_t squadSlot, int32_t slot) const; // null when there is none
    void SelectSquadSlot(int32_t squadSlot);
    virtual void SetMenuEnabled(bool on) = 0; // by whose turn it is
    bool OnKey(int32_t key);                  // true: it stands beside a command

protected:
    static constexpr int32_t kSquad = 9, kSlots = 10, kSkills = 5, kFirstSkill = 5;
    struct BasicKey
    {
        int32_t slot, text; // of the interface: a letter
    };
    static constexpr BasicKey kBasicKeys[] = { { 0, 6588 }, { 2, 6585 }, { 3, 6586 }, { 4, 6587 } };

    static bool IsObserving();
    virtual void RefreshCommands() = 0;
    void ShowIcon(CDUIButton& button, cltBattleMsgRecord& command, int32_t slot);
    void ClickCommand(int32_t slot);
    void SkipTurn();
    void AskToLeave(const std::u16string& text);

    cltBattleMsgRecord commands[kSquad][kSlots];
    int32_t current = -1;

private:
    static bool FitsIn(const cltBattleMsgRecord& record);
};

BattleCommandMenu* FindBattleMenu(bool opens = false); // that of the battle that goes on
