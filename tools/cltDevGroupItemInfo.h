// Edits the named groups of items that monsters drop, by levels.
#pragma once

#include "tools/GroupItemTable.h"
#include "tools/cltDevTool.h"

class CDUIIMEEditBox;

// Keeps the whole table while the window works on it; the handlers act on whatever is chosen and
// typed at that moment.
class cltDevGroupItemInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 954 };

    const PlannedLayout& Layout() const override;

private:
    void OnOpen() override;
    // Null when no group is chosen.
    MonsterItemGroup* GetGroup();
    // Null when no level is chosen; not to be kept across inserting or deleting levels.
    MonsterItemGroup::Band* GetBand();
    void ChooseGroup();
    void ChooseBand();
    void ListGroups();
    void ListBands();
    void ListItems();

    void AddGroup();
    void RenameGroup();
    void DeleteGroup();
    MonsterItemGroup::Band* InsertBand(); // of the level that is typed; null: refused
    void AddBand();
    void CopyBand();
    void DeleteBand();
    void AddItem();
    void DeleteItem();
    void ShowItem();
    void ChooseType();
    void Explain();
    void Save();
    void Write(GroupItemTable::Form form);

    // Holds all edits until Save.
    GroupItemTable table;
    // Bound to their controls by id in Layout.
    CDUIListBox *groups, *bands, *drops;
    CDUIIMEEditBox* name;
    CDUIEditBox *level, *rate, *min, *max, *explanation;
    CDUIComboBox *types, *items;
};
