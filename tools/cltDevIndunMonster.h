// Puts monsters together for dungeons: sets that are kept in a pool, and where they stand in each dungeon.
#pragma once

#include "tools/IndunMonsterFiles.h"
#include "tools/cltDevTool.h"

class CDUICheckBox;
class CDUIIMEEditBox;

class cltDevIndunMonster : public cltDevTool
{
public:
    static constexpr WindowId kId{ 952 };

    const PlannedLayout& Layout() const override;

private:
    void OnOpen() override;

    // Lists
    void ListPool();
    void ListSets();
    void ListPlaces();
    void ListSlots();
    void ChooseDungeon();
    void ChoosePoolSet();
    void ChooseDungeonSet();
    void ChoosePlace();
    void TakeSet(const IndunMonsterSet& set, const IndunMonsterPlace& place);
    IndunDungeon* GetDungeon();
    int32_t GetSlot() const { return int32_t(ChosenValue(*slots)); }

    // The set that is edited
    void ChooseType();
    IndunItemSlot ReadItem();
    void AddMonster();
    void SetItem();
    void RemoveMonster();
    void ClearSet();
    void SetMajor();

    // Keeping and placing it
    bool MayStore(const std::vector<IndunMonsterSet>& sets, size_t max, const char16_t* operation) const;
    void Store(std::vector<IndunMonsterSet>& sets, CDUIListBox& list, const char16_t* question);
    void StoreInPool();
    void StoreInDungeon();
    void PutIntoDungeon();
    void DeletePoolSet();
    void DeleteDungeonSet();
    void DeletePlace();
    void SaveFile();
    void GoTo(const IndunMonsterPlace& place) const;

    IndunMonsterPool pool;
    std::vector<IndunDungeon> dungeons;
    IndunMonsterSet edited, taken; // the second as it was chosen or stored last: that is placed
    bool isOfPlace = false;        // it was taken from the list of places

    CDUIListBox *poolList, *dungeonList, *setList, *slots, *placeList;
    CDUIEditBox *poolCount, *setCount, *placeCount, *level, *count, *major, *details, *unique, *x, *y, *radius;
    CDUIIMEEditBox* fileName;
    CDUIComboBox *kinds, *types, *items, *ranks, *positions;
    CDUICheckBox *turnBased, *boss, *goes;
};
