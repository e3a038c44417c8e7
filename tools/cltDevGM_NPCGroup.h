// Edits the groups of monsters and townspeople on the maps: a set for this edition's servers and one for the joined
// ones. It has groups of its own, which come from the files and go there; the game's stay as they are.
#pragma once

#include "game/world/cltNPCManagerCommon.h"
#include "tools/cltDevTool.h"

#include <optional>

class CDUICheckBox;
class CDUIIMEEditBox;
class CDUIRadioButton;

class cltDevGM_NPCGroup : public cltDevTool
{
public:
    static constexpr WindowId kId{ 947 };

    const PlannedLayout& Layout() const override;

private:
    void OnOpen() override;

    // Lists
    int32_t CountGroups(int32_t side, int32_t map) const; // that the search lets through
    void ListMaps();
    void ListGroups(int32_t side);
    void ListAll();
    void ChooseMap();
    void ChooseGroup(int32_t side);
    void SelectGroup(int32_t side, int32_t place);
    NPCGroup* GetGroup(int32_t side) const; // that is chosen there
    void ShowStatus();

    // The form
    void ShowGroup(const NPCGroup& group);
    bool ReadGroup(NPCGroup& group); // false, after a box that names the field
    void ListMembers(const NPCGroup& group);
    void ListCountries(const NPCGroup& group);
    void ShowMember();

    // Buttons
    void AddGroup();
    void AddToBoth();
    void DeleteGroup();
    bool SetGroup(int32_t side);
    void SetChosen() { SetGroup(side); }
    void SetBoth();
    void ClearForm();
    void Copy();
    void Paste();
    void Erase();
    void CopyGroup();
    void AddMember();
    void DeleteMember();
    void SetMemberCount();
    void SetMemberCaptain();
    void AddCountry();
    void DeleteCountry();
    void Find();
    void ClearSearch();
    void MoveMap();
    void CopyMap();
    void SwitchMapButtons();
    void PurgeKinds();
    void Load();
    void Save();

    cltNPCManagerCommon groups;
    int32_t map = -1;
    int32_t side = 0; // whose list was used last
    int32_t kind = 0; // that is searched; 0: any
    std::optional<NPCGroup> copied;

    CDUIListBox *maps, *members, *countries;
    CDUIListBox* lists[2];
    CDUIEditBox* fields[8];
    CDUIEditBox *look, *eventChar, *lifeTime, *memberCount, *newMap, *status;
    CDUIEditBox* copyMaps[2];
    CDUIIMEEditBox* search;
    CDUIComboBox *minimapText, *kinds, *countryNames;
    CDUICheckBox *boss, *notCaptain, *showAll, *locked;
    CDUICheckBox *deleteList, *mixed, *special, *turnBased, *noGhost;
    CDUIRadioButton* copyTo[3];
};
