// Edits the squads that events bring: who is in them, what they wear and can do, and for which events they are.
#pragma once

#include "game/event/cltEventCharManager.h"
#include "tools/cltDevTool.h"

#include <array>
#include <optional>

class CDUICheckBox;
class CDUIIMEEditBox;

class cltDevEventCharInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 955 };

    const PlannedLayout& Layout() const override;

private:
    static constexpr int32_t kPlaces = 17; // of a member's things

    void OnOpen() override;
    void Load();
    void Save();

    // Squads
    EventCharRecord* GetSquad() { return table->GetEventChar(int32_t(ChosenValue(*squads))); }
    void ListSquads();
    void ChooseSquad();
    void ShowSquad();
    void AddSquad();
    void RenameSquad();
    void DeleteSquad();
    void SetCaptain();
    void SetEnemies();
    void SetMixed();
    void AddUse();
    void DeleteUse();

    // Members
    EventCharSlot* GetMember();
    void ListMembers();
    void ShowMember();
    EventCharSlot ReadMember() const;
    void AddMember();
    void SetMember();
    void DeleteMember();
    void ChooseType();
    void LimitCount();

    // What they carry
    EventCharItem ReadItem(int32_t minCount) const;
    EventCharItem* GetPlace();
    void ListItems();
    void DeleteDropItem();
    void SetItem();
    void DeleteItem();
    void CopyAll();
    void CopyItem();
    void Paste();
    void ClearCopies();

    // What they can do
    void ListSkills();
    void ShowSkill();
    void AddSkill();
    void DeleteSkill();

    std::optional<cltEventCharManager> table; // read when the window opens
    std::array<EventCharItem, kPlaces> copies;
    bool copiedAll = false;

    CDUIListBox *squads, *members, *uses, *items, *skills;
    CDUIIMEEditBox* name;
    CDUIEditBox *level, *count, *rank, *captain, *skillLevel;
    CDUIComboBox *kinds, *types, *itemNames, *enemies, *useNames, *skillNames;
    CDUICheckBox *kindItem, *kindSkill, *mixed;
};
