/*
 * Keeps a grid of commands, ten slots for each of nine squad members, and turns clicks and keys
 * into orders for the battle manager. Records come in through AddCommand and leave through the two
 * clearing methods. SelectSquadSlot picks whose row is current and has the derived menu redraw it.
 * ClickCommand and OnKey read that same row through GetCommand, so a click finds nothing while
 * current is still -1.
 */
#include "dialogs/battle/BattleCommandMenu.h"

#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFLOABattleCharMenu.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/ControlFillers.h"

BattleCommandMenu* FindBattleMenu(bool opens)
{
    const WindowId id = IsInDAVBattle() ? CFLOABattleCharMenu::kId : CFBattleCharMenu::kId;
    // The cast gives null when there is no such dialog, so callers must check.
    return dynamic_cast<BattleCommandMenu*>(opens ? pclClient->GetOrOpenDialog(id) : pclClient->GetDialog(id));
}

bool BattleCommandMenu::IsObserving() { return pclClient->GetBattleManager().IsObserver(); }

bool BattleCommandMenu::FitsIn(const cltBattleMsgRecord& record)
{
    return record.squadSlot < kSquad && record.order >= 0 && record.order < cltOrderManager::kOrders &&
           record.slot >= 0 && record.slot < kSlots;
}

bool BattleCommandMenu::AddCommand(const cltBattleMsgRecord& record)
{
    if (!FitsIn(record) || commands[record.squadSlot][record.slot].used)
        return false;
    cltBattleMsgRecord& command = commands[record.squadSlot][record.slot];
    command = record;
    // used is forced to 1 whatever the record says, since GetCommand and the check above go by it.
    command.used = 1;
    command.position = 0;
    return true;
}

bool BattleCommandMenu::ClearCommand(const cltBattleMsgRecord& record)
{
    if (!FitsIn(record))
        return false;
    commands[record.squadSlot][record.slot] = {};
    return true;
}

void BattleCommandMenu::ClearCommands(int32_t squadSlot)
{
    if (squadSlot >= 0 && squadSlot < kSquad)
        for (cltBattleMsgRecord& command : commands[squadSlot])
            command = {};
}

const cltBattleMsgRecord* BattleCommandMenu::GetCommand(int32_t squadSlot, int32_t slot) const
{
    const bool inside = squadSlot >= 0 && squadSlot < kSquad && slot >= 0 && slot < kSlots;
    return inside && commands[squadSlot][slot].used ? &commands[squadSlot][slot] : nullptr;
}

void BattleCommandMenu::SelectSquadSlot(int32_t squadSlot)
{
    const cltCharClient* const own = FindOwnChar();
    // The two checks end differently: a slot outside 0 to 8 changes nothing, while having no
    // battle room hides the menu and keeps the old choice.
    if (squadSlot < 0 || squadSlot >= kSquad)
        return;
    if (!own || own->GetBattleRoomIndex() < 0)
        return Hide();
    current = squadSlot;
    RefreshCommands();
}

void BattleCommandMenu::ShowIcon(CDUIButton& button, cltBattleMsgRecord& command, int32_t slot)
{
    command.position = slot;
    int32_t sheet = 0, icon = 0;
    if (pclClient->GetOrderManager().GetOrderParams(command.order, sheet, icon))
        SetSkillIconWithText(&button, sheet, icon, command.explanation);
}

void BattleCommandMenu::ClickCommand(int32_t slot)
{
    if (const cltBattleMsgRecord* const command = GetCommand(current, slot))
        pclClient->GetBattleManager().SelectOrder(*command);
}

bool BattleCommandMenu::OnKey(int32_t key)
{
    constexpr std::string_view kSkillKeys = "QWERT";
    if (!IsVisible() || IsObserving())
        return false;
    int32_t slot = -1;
    // Q to T give slots 5 to 9: W is at 1, so 5 + 1 = 6. Without the limit of 128 the cast to char
    // would cut 0x157 down to 0x57, which is W.
    if (const size_t skill = kSkillKeys.find(char(key)); key < 128 && skill != std::string_view::npos)
        slot = kFirstSkill + int32_t(skill);
    // The letters of the basic slots come from the interface texts and are looked at second, so
    // one that equals a skill key wins over it. Slot 1 has no key.
    for (const BasicKey& basic : kBasicKeys)
        if (const std::u16string_view letter = GetText_Interface(basic.text); letter.size() == 1 && letter[0] == key)
            slot = basic.slot;
    if (slot < 0)
        return false;
    // An empty slot is ignored by ClickCommand, but the key still counts as used.
    ClickCommand(slot);
    return true;
}

void BattleCommandMenu::SkipTurn() { pclClient->SendGiveUpTurn(); }

void BattleCommandMenu::AskToLeave(const std::u16string& text)
{
    constexpr int32_t title = 373;
    Ask(MessageBoxText(title), text.c_str(), [] { pclClient->GetBattleManager().RequestQuitBattle(); });
}
