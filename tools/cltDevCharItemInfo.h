// Edits what monsters drop, what they wear and how strong they are: of all editions, or of the own language alone. Many
// can be changed at once, and the lists of some copied to others.
#pragma once

#include "tools/GroupItemTable.h"
#include "tools/MonsterDropTable.h"
#include "tools/MonsterStatTable.h"
#include "tools/cltDevTool.h"

#include <set>

class CDUICheckBox;
class CDUIIMEEditBox;
class CDUIRadioButton;

class cltDevCharItemInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 951 }, kLanguageId{ 963 };

    const PlannedLayout& Layout() const override;

private:
    using List = MonsterDropTable::List;

    void OnOpen() override;
    std::u16string GetPath() const; // of the drops' files, without its end

    // --- Which monsters (cltDevCharItemInfo_Search.cpp) ---
    enum Root : int32_t
    {
        kMonsters,
        kMaps,
        kThings,
    };
    void ChooseRoot();
    void ListPlaces(std::u16string_view filter, int32_t number = -1); // maps or things
    void SearchByName();
    void SearchByNumber();
    void RefreshMonsters() { ListMonsters({}); }
    void ListMonsters(std::u16string_view filter, int32_t number = -1);
    void AddMonster(int32_t kind, std::u16string_view mark = {});
    bool IsOnMap(int32_t kind, int32_t map) const;
    std::vector<int32_t> GetChosenMonsters(); // kinds

    void AddTargets();
    void RemoveTargets();
    void ListTargets();
    void ShowTarget();
    void ClearTargets();
    void CopyToTargets();
    void ReplaceTargets();
    void CopyLists(bool clear);

    // --- Their lists ---
    void ShowMonster();
    void ShowLists(int32_t kind);
    void ShowEntry(int32_t list);
    bool AddEntry(int32_t kind, List list);
    void RemoveEntry(int32_t kind, List list, int32_t entry);
    void SetEntry(int32_t list);
    template <class Keep>
    void ReplaceEntry(int32_t list, Keep keep);
    void ChangeEntry(int32_t list);
    void DeleteEntry(int32_t list);
    void SetUnused(int32_t list);
    void SetCounts();
    void ChooseType();
    void ChoosePosition();
    void Explain();
    void SelectItem(int32_t unique);
    void LoadGroups();
    void OpenGroups();
    void SaveDrops();

    // --- Their strength (cltDevCharItemInfo_Stats.cpp) ---
    void ShowStats();
    int32_t Scale(int32_t value, int32_t stat) const; // as the percentage and the ticks say
    void TickAll();
    void TickNone();
    void ApplyStats();
    void SaveStats();
    MonsterStatTable::Set GetStatSet() const;

    MonsterDropTable drops;
    GroupItemTable groups;
    MonsterStatTable stats;
    std::set<int32_t> targets; // kinds
    int32_t shown = 0;         // the kind whose lists one sees
    int32_t shownStats = 0;    // … and whose values: never those of a target

    CDUIComboBox *roots, *types, *items, *groupNames, *positions;
    CDUIIMEEditBox* wantedName;
    CDUIEditBox *wantedNumber, *explanation, *rate, *minCount, *maxCount, *quest, *questMax, *groupRate, *rank;
    CDUIEditBox *kindMin, *kindMax, *percent, *attributes;
    CDUIEditBox* levels[2];
    CDUIEditBox* statBoxes[MonsterStatTable::kStats];
    CDUICheckBox* statTicks[MonsterStatTable::kStats];
    CDUICheckBox* unusedTicks[MonsterDropTable::kLists];
    CDUIRadioButton* orders[2]; // by name, by level
    CDUIRadioButton* statSets[MonsterStatTable::kSets];
    CDUIListBox *places, *monsters, *targetList;
    CDUIListBox* lists[MonsterDropTable::kLists];
};
