/*
 * Shows a recipe that joins up to five materials into one item, looks for them in the player's bag
 * and asks the server to make the item. OpenFor finds the recipe by one material, and OpenRecipe
 * fills the window: ShowGroup picks the set of slots, ShowMaterial finds and marks the materials,
 * ShowResult shows what comes out. Found stacks go into materials, where an empty entry means
 * missing, and AskToRun sends them. ShowGroup must set count before ShowMaterial, View and Explain
 * rely on it.
 */
#include "dialogs/item/CFItemcombinationDlg.h"

#include "dialogs/item/CFItemcombinationSubDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/ItemCombinationRecipe.h"
#include "game/item/cltItemCombinationList.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemCombination.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <span>

const DialogLayout& CFItemcombinationDlg::Layout() const
{
    using D = CFItemcombinationDlg;
    // These stand in for %s in the same order as groups, so index 0 is the picture for two
    // materials.
    static constexpr const char16_t* groupNames[] = { u"two", u"three", u"four", u"five" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13593, u"statictext_title"),
        Unnamed<CDUIStatic>(13617, u"statictext_subtitle1"),
        Unnamed<CDUIStatic>(13618, u"statictext_subtitle2"),
        Bind<&D::modelPlace>(13594, u"statictext_modelpos", kNoMouse),
        Bind<&D::explanation>(13595, u"colorstatic_explain"),
        Bind<&D::resultText>(13596, u"colorstatic_makeexplain"),
        Unnamed<CDUIButton>(13597, u"button_runitemcombination", Click<&D::AskToRun>),
        Bind<&D::result>(13598, u"listview_makeitem"),
        Bind<&D::groups>(13630, u"imagestatic_%smode", Each{ groupNames }, kNoMouse | kHidden),
        Bind<&D::two>(
            13600, u"listview_materialtem%d", From(11), kHidden, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Explain<2>>),
        Bind<&D::three>(
            13603, u"listview_materialtem%d", From(21), kHidden, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Explain<3>>),
        Bind<&D::four>(
            13607, u"listview_materialtem%d", From(31), kHidden, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Explain<4>>),
        Bind<&D::five>(
            13612, u"listview_materialtem%d", From(41), kHidden, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Explain<5>>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemCombination/DLG_Itemcombination.ddf",
        .dialog = u"dialog_itemcombination",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemcombinationDlg, CFItemcombinationDlg::kId);

void CFItemcombinationDlg::OnCreate()
{
    marks.SetOwner(this);
    CentreOnScreen();
    preview = CreateChild<CFItemcombinationSubDlg>();
    preview->SetPosition(modelPlace->GetX(), modelPlace->GetY());
}

void CFItemcombinationDlg::Hide()
{
    // The preview's own Hide also clears its 3D view, which hiding this window would not do.
    preview->Hide();
    SetVisible(false);
}

bool CFItemcombinationDlg::OpenFor(const PickedItem& first)
{
    const cltItem material = first.GetEntry().item;
    const cltItemCombinationList& recipes = pclClient->GetItemCombinations();
    // Recipes count grades from 0 and items from kPlainGrade, so it is subtracted here and added
    // back in ShowMaterial and ShowResult.
    const int32_t grade = material.grade - cltItem::kPlainGrade;
    const int32_t unique = recipes.FindRecipeByIngredient(material.unique, grade);
    // Without a recipe the window is not even opened, and the caller gets false.
    auto* const dialog = unique > 0 ? pclClient->GetOrOpenDialog<CFItemcombinationDlg>() : nullptr;
    if (dialog)
        dialog->OpenRecipe(unique, recipes.FindRecipeSecondKeyByIngredient(material.unique, grade), first);
    return dialog;
}

// Looks the recipe up anew on each call, so no pointer into the list has to be kept; the result
// can be null.
const ItemCombinationRecipe* CFItemcombinationDlg::FindShown() const
{
    return pclClient->GetItemCombinations().FindRecipe(shown, int8_t(shownGrade));
}

// --- A recipe --------------------------------------------------------------------------------------------------------

void CFItemcombinationDlg::OpenRecipe(int32_t unique, int32_t grade, const PickedItem& first)
{
    const cltItemCombinationList& recipes = pclClient->GetItemCombinations();
    const ItemCombinationRecipe* const recipe = recipes.FindRecipe(unique, int8_t(grade));
    // A recipe that is not found counts as having no ingredients, so the check below returns
    // before recipe is dereferenced.
    const int32_t ingredients = recipe ? recipes.CountIngredients(unique, int8_t(grade)) : 0;
    // ShowMaterial uses the own person and its item info without asking for null, so both are
    // checked here, before anything in the window changes.
    if (ingredients < 1 || !FindOwnPerson() || !FindOwnPerson()->GetMaster().GetItemInfo())
        return;
    marks.HideAll();
    shown = unique;
    shownGrade = grade;
    explanation->SetText(InterfaceText(recipe->nameId).Get());
    // ShowMaterial writes an entry only when it finds a stack, so those of the recipe shown before
    // have to go first.
    materials.fill({});
    // materials and the largest group hold five, so a longer recipe is cut to that.
    ShowGroup(std::min(ingredients, kMax));
    for (int32_t i = 0; i < count; i++)
        ShowMaterial(*recipe, i, first);
    SetVisible(true);
    ShowResult(*recipe);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

// Gives arrays of different lengths one common type, so that ShowGroup can loop over them.
static std::span<CDUIListView* const> ViewsOf(const auto& group) { return group; }

// Shows the group whose size equals newCount and hides the rest. With 3, groups[1] and the three
// views of three are visible; with 1, no size matches and all groups stay hidden.
void CFItemcombinationDlg::ShowGroup(int32_t newCount)
{
    count = newCount;
    int32_t size = 2;
    for (const auto views : { ViewsOf(two), ViewsOf(three), ViewsOf(four), ViewsOf(five) })
    {
        groups[size_t(size - 2)]->SetVisible(size == count);
        for (CDUIListView* const view : views)
            view->SetVisible(size == count);
        size++;
    }
}

CDUIListView& CFItemcombinationDlg::View(int32_t index) const
{
    const std::span<CDUIListView* const> groupViews[] = { two, three, four, five };
    // Four materials lead to groupViews[2]. The clamp keeps the group within 0 to 3, but index is
    // not checked and must be below the size of that group.
    return *groupViews[std::clamp(count, 2, kMax) - 2][size_t(index)];
}

void CFItemcombinationDlg::Mark(int32_t id, const CDUIListView& view, const char16_t* model)
{
    constexpr int32_t middle = 20;
    constexpr float size = 3;
    // A model is loaded once for an id and then reused, so an id has to stay with one file: 0 is
    // the result, 1 to 5 a missing material, 6 to 10 a found one. A failed load shows no mark and
    // is tried again next time.
    if (!marks.HasModel(id) && !marks.LoadModel(id, model, size))
        return;
    marks.PlaceModel(id, view.GetX() + middle, view.GetY() + middle);
    marks.ShowModel(id);
}

// When the player began with this kind of thing, only that very stack counts.
void CFItemcombinationDlg::ShowMaterial(const ItemCombinationRecipe& recipe, int32_t index, const PickedItem& first)
{
    const ItemCombinationRecipe::Ingredient& need = recipe.ingredients[index];
    const cltPItemInfo& bag = *FindOwnPerson()->GetMaster().GetItemInfo();
    if (need.item < 1 || need.count < 1)
        return;
    const int32_t firstSlot = first.GetSlot();
    cltItem wanted;
    wanted.SetNew(need.item);
    ClampToTenThousand(wanted, need.count);
    wanted.grade = uint8_t(need.grade + cltItem::kPlainGrade);
    int32_t found = -1;
    // The search starts behind the worn slots, so worn things are not offered as material, and it
    // stops at the first stack that fits.
    for (int32_t i = cltPItemInfo::kWornSlots; i < bag.GetCount() && found < 0; i++)
    {
        const cltItem& item = *bag.GetRecord(i);
        // If the first stack is of item 7 in slot 30, other stacks of item 7 are passed over and
        // only slot 30 can match; other kinds may lie anywhere in the bag.
        const bool isFree = i == firstSlot || first.GetUnique() != item.unique;
        // One stack has to hold the whole amount: two stacks of 5 do not meet a need of 10. The
        // grade must be equal, so a higher one does not match either.
        if (item.unique == wanted.unique && item.count >= wanted.count && item.grade == wanted.grade && isFree)
            found = i;
    }
    if (found >= 0)
    {
        ItemEntry entry;
        entry.slot = int16_t(found);
        entry.item = *bag.GetRecord(found);
        materials[size_t(index)] = PickedItem(entry).Take(wanted.count);
    }
    // Returns only after the search, so that a single material is still recorded for AskToRun
    // although it is not drawn.
    if (count < 2)
        return; // the window has no place for a single one
    CDUIListView& view = View(index);
    view.RemoveAllItems();
    SetItemInfoToListView(&view, &wanted);
    if (found < 0)
        view.SetItemState(0, itemstate::kShaded);
    // OpenRecipe has hidden all marks before, so of the slot's two marks only the one chosen here
    // shows.
    if (found < 0)
        Mark(1 + index, view, u"NGimg\\partsunactive.nif");
    else
        Mark(1 + kMax + index, view, u"NGimg\\partsactive.nif");
}

void CFItemcombinationDlg::ShowResult(const ItemCombinationRecipe& recipe)
{
    char16_t text[512] = {};
    cltItem made;
    made.SetNew(recipe.key);
    made.count = 1;
    made.grade = uint8_t(recipe.key2 + cltItem::kPlainGrade);
    result->RemoveAllItems();
    if (SetItemInfoToListView(result, &made) != 1)
        return;
    pclClient->GetItemManager().MakeItemExplanation(&made, text, int32_t(std::size(text)), 0, 0);
    resultText->SetText(text);
    Mark(0, *result, u"NGimg\\partsfinishitem.nif");
    preview->SetVisible(true);
    preview->ShowResultModel(made.unique);
}

// size is the group that the clicked slot belongs to. The click counts only while that group is
// the shown one, which keeps index among the recipe's ingredients. An ingredient whose value is
// not above 0 has no text and leaves the old explanation in place.
template <int32_t size>
void CFItemcombinationDlg::Explain(int32_t index)
{
    const ItemCombinationRecipe* const recipe = size == count ? FindShown() : nullptr;
    if (recipe && recipe->ingredients[index].value > 0)
        explanation->SetText(InterfaceText(recipe->ingredients[index].value).Get());
}

// --- The work --------------------------------------------------------------------------------------------------------

void CFItemcombinationDlg::AskToRun()
{
    constexpr int32_t missing = 2988;
    constexpr int16_t failed = 3;
    // Counts the stacks that are still there: with a recipe of three and two stacks found, 2 >= 3
    // fails and the player is told that something is missing.
    const auto areThere = [](std::span<const PickedItem> used, int32_t wanted)
    { return std::ranges::count_if(used, &PickedItem::IsThere) >= wanted; };
    if (!areThere(materials, count))
    {
        Tell(NotifyText(missing));
        pclClient->QueueEffectSound(failed);
    }
    else if (shown > 0)
    {
        const std::u16string& name = ItemName({ shown });
        const std::u16string question = (name.empty() ? u"" : name + u"\r\n") + InterfaceText(5395).Get();
        // The question keeps copies, because OpenRecipe can load another recipe before the answer
        // comes; reading the members then would order that one instead.
        Ask(InterfaceText(5393), question.c_str(),
            [this, areThere, used = materials, wanted = count, what = shown, grade = shownGrade]
            {
                // Asked a second time, since a stack can leave the bag while the question is open.
                if (!areThere(used, wanted))
                    return Tell(NotifyText(missing));
                CombinationRequest request{ .result = what, .grade = grade };
                // Each stack keeps the index of its ingredient in the request; places without a
                // stack are left as the request starts them.
                for (size_t i = 0; i < used.size(); i++)
                    if (used[i])
                        request.materials[i] = used[i].GetBareEntry();
                Send(GAMEMSG_REQUEST_ITEMCOMBINATION_RUN, request);
                CloseDialog();
            });
    }
}
