// Puts together up to nine monsters, what they drop and who leads them, and asks the server to make them. Sets can be
// kept under a name.
#pragma once

#include "net/records/GameMaster.h"
#include "tools/cltDevTool.h"

#include <string>
#include <vector>

class CDUICheckBox;
class CDUIIMEEditBox;

class cltDevGM_cmext : public cltDevTool
{
public:
    static constexpr WindowId kId{ 949 };

    const PlannedLayout& Layout() const override;

private:
    struct SavedSet
    {
        std::u16string name; // at most 19 characters
        MonsterSet set;
    };

    void OnOpen() override;
    int32_t GetSlot() const; // that is chosen

    void ChooseMonster();
    void ChooseType();
    void ChooseItem();
    void ShowSlot();
    void AddMonster();
    void RemoveMonster();
    void Clear();
    void SetCaptain();
    void SwitchItems();
    void SwitchPlace();
    void ReadPlace();
    void MakeMonsters();
    void ShowSet();
    void ShowPlace();

    void AddSet();
    void RemoveSet();
    void UseSet();
    void ListSets();
    void LoadSets();
    void SaveSets();

    MonsterSet set;
    std::vector<SavedSet> saved;
    CDUIComboBox *monsters, *types, *items, *maps;
    CDUIEditBox *level, *itemCount, *explanation, *captain, *number, *x, *y;
    CDUIListBox *slots, *sets;
    CDUICheckBox *withoutItems, *atPlace;
    CDUIIMEEditBox* name;
};
