// The base of the tools of developers and game masters: windows of a plan of their own that are filled anew whenever
// somebody opens them. cltCommonLogic::OpenDevTool does, by their numbers. They write only to the player's folder.
#pragma once

#include "game/item/ItemClass.h"
#include "ui/PlannedDialog.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;

class cltDevTool : public PlannedDialog
{
public:
    void Show() final;
    void Hide() final;

protected:
    virtual void OnOpen() {}
    virtual void OnClose() {}

    static void Note(const char16_t* title, const std::u16string& text); // a box to be closed
    static void AddRow(CDUIListBox& list, const std::u16string& text, int64_t value = 0);
    static int64_t ChosenValue(CDUIListBox& list, int64_t none = -1);
    static int64_t ChosenValue(CDUIComboBox& combo, int64_t none = -1);

    // The game's things by name, as the lists to choose from show them.
    static void FillKinds(CDUIComboBox& combo, uint64_t flags = ~uint64_t(0)); // those that have one of the flags
    static void FillItemsOfType(CDUIComboBox& combo, ItemClass type);
    static void FillRanks(CDUIComboBox& combo); // -3..10; the value is the grade
    static void FillSkills(CDUIComboBox& combo);
    static void FillMaps(CDUIComboBox& combo);
    static void SelectByValue(CDUIComboBox& combo, int64_t value); // -1: none
};

int32_t NumberIn(const CDUIEditBox& box, size_t characters = 9); // 0 when there is none
void PutNumber(CDUIEditBox& box, int64_t number);
std::u16string PathIn(const CDUIEditBox& box, std::u16string_view ending); // which a name without one gets

constexpr TextId GameMasterText(int32_t id) { return { .table = 15, .id = id }; }

constexpr int32_t kMinRank = -3, kBestRank = 10, kPlainGrade = 5; // a grade is the rank and 5
