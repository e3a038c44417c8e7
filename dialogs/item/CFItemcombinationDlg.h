// Joins two to five things into one by a recipe of the server.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CFItemcombinationSubDlg;
struct ItemCombinationRecipe;

class CFItemcombinationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 774 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void OpenRecipe(int32_t unique, int32_t grade, const PickedItem& first); // with that thing, if there is one
    static bool OpenFor(const PickedItem& material);                         // false: no recipe takes it

private:
    static constexpr int32_t kMax = 5;

    void OnCreate() override;
    const ItemCombinationRecipe* FindShown() const;
    void ShowMaterial(const ItemCombinationRecipe& recipe, int32_t index, const PickedItem& first);
    void ShowResult(const ItemCombinationRecipe& recipe);
    void ShowGroup(int32_t count);
    CDUIListView& View(int32_t index) const; // of the shown group
    void Mark(int32_t id, const CDUIListView& view, const char16_t* model);
    template <int32_t count>
    void Explain(int32_t index);
    void AskToRun();

    CDUIStatic* modelPlace;
    CDUIColorStatic *explanation, *resultText;
    CDUIListView* result;
    std::array<CDUIImageStatic*, 4> groups; // for two, three, four and five materials
    std::array<CDUIListView*, 2> two;
    std::array<CDUIListView*, 3> three;
    std::array<CDUIListView*, 4> four;
    std::array<CDUIListView*, 5> five;
    CFItemcombinationSubDlg* preview = nullptr;
    DialogModelSet marks;
    int32_t shown = 0, shownGrade = 0, count = 0;
    std::array<PickedItem, kMax> materials; // nothing: missing
};
