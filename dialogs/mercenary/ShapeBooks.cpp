// The collection books of what a hero shows: mounts, decorations, caps and dresses.
#include "core/WindowIds.h"
#include "dialogs/item/OneShelfBook.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemRotationInfo.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/Collection.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlTemplate.h"
#include "ui/ItemFillers.h"
#include "ui/PaperText.h"

// --- Who looks after collections -------------------------------------------------------------------------------------

namespace
{
    // Both are keys and not numbers: the first is looked up as a kind of character, the second as
    // a map position.
    struct Keeper
    {
        const char16_t *kind, *place;
    };
    constexpr Keeper kMarcus{ u"KIND_MARCUS", u"MAP_POS_MARCUS" };

    // Runs once the player has agreed. The position and the ban on travel are looked up at that
    // moment, so a ban that began while the question stood open still counts.
    void Warp(const char16_t* key)
    {
        const MapPosInfo* const place = pclClient->GetMapPosInfo().GetMapPosByKey(key);
        if (place && !IsTravelForbidden())
            AskForWarp({ .map = place->map, .x = place->x, .y = place->y, .value12 = 0, .value13 = 0 });
    }

    // Asks whether to go to the keeper and warps on a yes. The location found here only supplies
    // the place name in the question; the warp goes to the position stored under keeper.place. If
    // the keeper can't be found, no question appears.
    void AskToVisit(CDialogInterface& dialog, const Keeper& keeper)
    {
        // These three are filled by FindNPCLocation and read only when it succeeds.
        int32_t map, x, y;
        char16_t place[128] = {};
        const int32_t kind = KindIndexHash::FindIndex(keeper.kind);
        if (!pclClient->GetNPCManager().FindNPCLocation(kind, map, x, y))
            return;
        pclClient->GetMapPositionText(map, x, y, place);
        const char16_t* const name = FindKindName(kind);
        // The lambda copies the pointer and not the keeper, which is often a temporary from
        // GetKeeper and may be gone when the answer comes. The key is a string literal and
        // outlives both.
        dialog.Ask(texts::Battle,
            texts::WalkToQuestion.With(u"npcname", name, u"npcname2", name, u"mapname", place).c_str(),
            [key = keeper.place] { Warp(key); });
    }
}

// --- Mounts and decorations ------------------------------------------------------------------------------------------

class ShapeBookDlg : public OneShelfBook
{
protected:
    void OnCreate() override;
    void ChooseFilter();
    // 0 is the keeper who belongs to this book; in both books 1 is Marcus.
    virtual Keeper GetKeeper(int32_t which) const = 0;
    void AskToVisitKeeper(int32_t which) { AskToVisit(*this, GetKeeper(which)); }

    // The controls that both books have beyond the common ones. Their ids are counted from the
    // mark of the shown thing: the show button is one before it, the keepers are one and two after
    // it, and the filter's picture and list are three and four after it.
    template <const BookNames& names>
    static std::span<const ControlBinding> ShapeControls()
    {
        using D = ShapeBookDlg;
        constexpr int32_t first = names.shownMark - 1;
        // Static, since the returned span points into it. Each set of names instantiates the
        // template anew and so has its own table.
        static constexpr ControlBinding controls[] = {
            Bind<&D::show>(first, u"button_setcustomshape", kDisabled, Click<&D::AskServerToShow<0>>),
            Bind<&D::keepers>(first + 2, u"button_NpcWarp%d", From(0), Click<&D::AskToVisitKeeper>),
            Unnamed<CDUIImageStatic>(first + 4, u"imagestatic_Filter", kNoMouse),
            Bind<&D::filters>(first + 5, u"combobox_Filter", Change<&D::ChooseFilter>),
        };
        return controls;
    }

    std::array<CDUIButton*, 2> keepers;
    CDUIComboBox* filters;
};

namespace
{
    // The grade is read only for kGrade; the other kinds leave it 0.
    struct Filter
    {
        enum Kind
        {
            kAll,
            kGrade, // D to S
            kSeason,
        };
        Kind kind;
        int32_t grade;
        TextId text;
    };
    // The order is that of the lines in the combo box. OnCreate stores each index as the data of
    // its line and ChooseFilter uses it to find the filter again, so new filters may be added
    // freely, but the first must stay kAll: it also stands for no selection.
    constexpr Filter kFilters[] = { { Filter::kAll, 0, InterfaceText(1342) },
        { Filter::kGrade, 0, InterfaceText(7049) }, { Filter::kGrade, 1, InterfaceText(7048) },
        { Filter::kGrade, 2, InterfaceText(7047) }, { Filter::kGrade, 3, InterfaceText(7046) },
        { Filter::kGrade, 4, InterfaceText(7045) }, { Filter::kSeason, 0, ItemHelperText(5982) } };
}

void ShapeBookDlg::OnCreate()
{
    // Filled ahead of the base class, while there are no shelves yet, because ChooseFilter may
    // already be called here and leaves early only when shelves is empty. What reads shelves[0]
    // has to stay below the call to the base class.
    for (int64_t i = 0; const Filter& filter : kFilters)
        filters->AddTextItem(filter.text.Get(), i++);
    OneShelfBook::OnCreate();
    constexpr int32_t titleId = 1, pictureId = 2, factsTitleId = 15, factsId = 17;
    // The ids are relative to the block of this dialog, whose start is derived from facts. If
    // facts had id 117, the block would start at 100 and the outlined controls would be 101, 102,
    // 115 and 117.
    for (const int32_t id : { titleId, pictureId, factsTitleId, factsId })
        OutlineOnPaper(FindControl(facts->GetId() - factsId + id));
    show->SetVisible(pclClient->IsCustomShapeKindEnabled(shelves[0].GetFamily().look));
    // The second keeper and the bonuses concern item collections, so they disappear together when
    // that feature is switched off.
    const bool isForSets = !IsSwitchedOff(LIMIT_ITEM_COLLECTION);
    keepers[1]->SetVisible(isForSets);
    bonuses->SetVisible(isForSets);
}

void ShapeBookDlg::ChooseFilter()
{
    if (shelves.empty()) // the first line of the list is chosen while it is filled
        return;
    const CDUIComboBoxItem* const chosen = filters->GetSelectedItem();
    // Without a selection the index is 0, which is kAll.
    const Filter& filter = kFilters[chosen ? size_t(chosen->data) : 0];
    // The shelf may hold on to this after the function returns. The reference it captures is to an
    // element of kFilters, which lasts as long as the program.
    const auto isWanted = [&filter](const CollectionShelf::Thing& thing)
    {
        const cltItemInfo* const info = FindItemInfo({ thing.unique });
        // kAll never gets here, so what isn't a grade filter is the season filter. A thing without
        // item data fails every grade.
        return filter.kind == Filter::kGrade ? info && info->GetGradeKind() == filter.grade
                                             : pclClient->GetItemRotation().IsSeasonItem(thing.unique);
    };
    // kAll passes an empty function instead of one that accepts everything. The page has to be
    // filled again afterwards, since the filter changes which things are on it.
    shelves[0].SetFilter(
        filter.kind == Filter::kAll ? nullptr : std::function<bool(const CollectionShelf::Thing&)>(isWanted));
    FillPage<0>();
}

namespace
{
    constexpr BookNames kMounts{ kMountFamily, 6833, 6853, 6876, 6881, { u"ride" }, u"listview_ride%d",
        u"listview_rideicon", u"imagestatic_Registerride_%s", u"DUI/Data/FRideDictionaryDlg/DLG_RideDictionary.ddf",
        u"dialog_RideDictionary" };
    constexpr BookNames kDecorations{ kDecorationFamily, 6922, 6941, 6964, 6969, { u"decorate" },
        u"listview_decorate%d", u"listview_decorateicon", u"imagestatic_Registerdecorate_%s",
        u"DUI/Data/FDecorateDictionaryDlg/DLG_DecorateDictionary.ddf", u"dialog_DecorateDictionary" };

    bool IsAtHome() { return pclClient->GetHousingManager().IsOwnedByPlayer(); }
}

// Adds to the shared book a button that sends the chosen mount to the stable at home, and shows
// the mount itself as a turned model instead of the hero.
class CFRideDictionaryDlg : public ShapeBookDlg
{
public:
    const DialogLayout& Layout() const override;

private:
    const DictionaryFamily& GetFamily() const override { return kMountFamily; }
    Keeper GetKeeper(int32_t which) const override
    {
        return which ? kMarcus : Keeper{ u"KIND_TORVIMUSKE", u"MAP_POS_ZIZAZUVODE" };
    }
    void ShowModel(const CollectionShelf::Thing& thing) override;
    void SendTakeOut(const CollectionShelf& from, const CollectionShelf::Thing& thing) override;
    void AskToStable();

    CDUIButton* stable;
};

const DialogLayout& CFRideDictionaryDlg::Layout() const
{
    static constexpr ControlBinding own[] = {
        Bind<&CFRideDictionaryDlg::stable>(
            6852, u"button_ToMyhomeStable", kDisabled, Click<&CFRideDictionaryDlg::AskToStable>),
    };
    // Joined once, on the first call, and kept for good. It must be declared before layout, which
    // is built from it.
    static const auto controls = JoinControls({ CommonControls<kMounts>(), ShapeControls<kMounts>(), own });
    static const DialogLayout layout = {
        .file = kMounts.file, .dialog = kMounts.dialog, .controls = controls, .reopen = Reopen::Closes
    };
    return layout;
}
REGISTER_DIALOG(CFRideDictionaryDlg, kRideDictionaryWindow);

void CFRideDictionaryDlg::ShowModel(const CollectionShelf::Thing& thing)
{
    const cltItemInfo* const info = FindItemInfo({ thing.unique });
    const RideInfo* const mount = info ? info->GetKindInfo() : nullptr;
    // Set before the early return, so that the button is right even for a mount without kind data.
    // It needs both a mount that is here and a house that belongs to the player.
    stable->SetEnabled(thing.isHere && IsAtHome());
    if (!mount)
        return;
    // Its model says how far away it stands; one family of vehicles is seen a little from above.
    const bool isVehicle = std::string_view(mount->code).starts_with("R_ACACAR");
    // The clamp keeps the divisor of the zoom from being 0. A scale of 0.5 gives size 50 and zoom
    // 10000 / 50 - 100 = 100; a scale of 1 or more gives size 100 and zoom 0, which is raised to
    // 2; 0.01 or less gives size 1 and zoom 9900.
    const auto size = int32_t(std::clamp(mount->view.scale * 100, 1.0f, 100.0f));
    view.ShowItem(thing.unique,
        { viewPlace->GetX(), viewPlace->GetY(), viewPlace->GetX() + viewPlace->GetWidth(),
            viewPlace->GetY() + viewPlace->GetHeight() },
        { .x = 32,
            .y = 32,
            .tilt = isVehicle ? -15 : -10,
            .turn = isVehicle ? -45 : -40,
            .scale = 0.8f,
            .zoom = std::max(10'000 / float(size) - 100, 2.0f) });
}

void CFRideDictionaryDlg::SendTakeOut(const CollectionShelf& from, const CollectionShelf::Thing& thing)
{
    // Goes out ahead of the take-out itself. It leaves comes at its default, where AskToStable
    // sets it to 1 for the opposite direction.
    Send(HouseStableRequest{ .entry = thing.place }); // it may stand there
    ShapeBookDlg::SendTakeOut(from, thing);
}

void CFRideDictionaryDlg::AskToStable()
{
    const CollectionShelf::Thing* const thing = shelves[0].GetChosen();
    if (!thing)
        return;
    const char16_t* const name = FindItemInfo({ thing->unique })->GetName();
    // Nothing is sent until the player agrees. The request names the mount by its place in the
    // collection; the item number only serves to find the name for the question.
    AskToSend(InterfaceText(4469), MessageBoxText(1166).With(u"itemname", name),
        HouseStableRequest{ .comes = 1, .entry = thing->place });
}

// Shows a decoration on the hero instead of as a model of its own. It remembers the last one
// shown, so that his pose and sound start only when the decoration changes.
class CFDecorateDictionaryDlg : public ShapeBookDlg
{
public:
    const DialogLayout& Layout() const override;

private:
    void Hide() override
    {
        // Forgotten on hiding; otherwise ShowModel would return early when the book is opened
        // again on the same decoration, and the hero would not be shown.
        worn = 0;
        ShapeBookDlg::Hide();
    }
    const DictionaryFamily& GetFamily() const override { return kDecorationFamily; }
    Keeper GetKeeper(int32_t which) const override
    {
        return which ? kMarcus : Keeper{ u"KIND_VOSTRIK", u"MAP_POS_VIVIDIV" };
    }
    void ShowModel(const CollectionShelf::Thing& thing) override
    {
        constexpr int32_t stands = 1;
        // exchange stores the new number and returns the old one. From 0, choosing 70 shows the
        // hero, choosing 70 again returns here, and choosing 71 shows him anew.
        if (std::exchange(worn, thing.unique) == thing.unique)
            return;
        ShowHero(*viewPlace, true); // where most decorations are worn
        hero.Play(stands);
        // The sound belongs to the hero's kind and not to the decoration. Without a character or
        // its kind data he is shown silently.
        const cltCharClient* const self = FindOwnChar();
        if (const cltKindInfo* const kind = self ? FindKindInfo(self->GetKind()) : nullptr)
            pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
    }

    int32_t worn = 0; // by the hero who stands there
};

const DialogLayout& CFDecorateDictionaryDlg::Layout() const
{
    static const auto controls = JoinControls({ CommonControls<kDecorations>(), ShapeControls<kDecorations>() });
    static const DialogLayout layout = {
        .file = kDecorations.file, .dialog = kDecorations.dialog, .controls = controls, .reopen = Reopen::Closes
    };
    return layout;
}
REGISTER_DIALOG(CFDecorateDictionaryDlg, kDecorateDictionaryWindow);

// --- Caps and dresses ------------------------------------------------------------------------------------------------

class CFClothesDictionaryDlg : public ItemDictionaryDlg
{
public:
    const DialogLayout& Layout() const override;

private:
    // These index shelves and are the template arguments of the handlers in Layout, so MakeShelves
    // has to build the shelves in the same order.
    enum Shelf : size_t
    {
        kCaps,
        kDresses,
    };
    void OnCreate() override;
    std::vector<CollectionShelf> MakeShelves() override;
    // The thing is not passed on: ShowHero is given only the place where he stands.
    void ShowModel(const CollectionShelf::Thing&) override { ShowHero(*stage); }
    void AskToVisitMarcus() { AskToVisit(*this, kMarcus); }
    // Serves the page buttons of one shelf, and the other shelf keeps its page and choice. The
    // shelf forgets before its page is filled, so the new page is drawn from the cleared state.
    template <size_t shelf>
    void Turn()
    {
        shelves[shelf].Forget();
        FillPage<shelf>();
    }

    CDUIStatic* viewPlace;
    // Either viewPlace or the picture that OnCreate adds; null until then.
    const CDUIControl* stage = nullptr; // where the hero stands
    std::array<CDUIListView*, 2> capRows, dressRows;
    // One mark for each cell: two rows of kColumns, matching the two list views of each shelf.
    std::array<CDUIImageStatic*, 2 * size_t(CollectionShelf::kColumns)> capMarks, dressMarks;
    CDUIImageStatic *capFrame, *dressFrame, *shownCap, *shownDress;
    CDUIButton *takeCap, *takeDress, *showCap, *showDress;
    Pager caps{ { .format = u"%d/%d" } }, dresses{ { .format = u"%d/%d" } };
};

const DialogLayout& CFClothesDictionaryDlg::Layout() const
{
    using D = CFClothesDictionaryDlg;
    constexpr int32_t pressed = EVENT_DUI_LISTVIEW_LBUTTONDOWN;
    // From(1) starts the numbers in the control names at 1, so capRows[0] is listview_cap1. Both
    // shelves share the same handlers, and the template argument alone tells them apart; a control
    // bound with the wrong one would act on the other shelf.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11327, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(11337, u"imagestatic_rightbg", kNoMouse),
        Unnamed<CDUIStatic>(11328, u"statictext_title", kLineCentre),
        Bind<&D::viewPlace>(11329, u"statictext_view", kNoMouse),
        Unnamed<CDUIStatic>(11338, u"statictext_haveclothes"),
        Unnamed<CDUIButton>(11339, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIButton>(11340, u"button_clothesregister", Click<&D::OpenRegister>),
        Bind<&D::capRows>(11341, u"listview_cap%d", From(1), When<pressed, &D::Pick<kCaps>>),
        Bind<&D::capMarks>(11351, u"imagestatic_capregister_%d", From(1), kNoMouse | kHidden),
        PageButton<&D::caps, -1, &D::Turn<kCaps>>(11363, u"button_capprev"),
        PageText<&D::caps>(11364, u"statictext_cappagenumber"),
        PageButton<&D::caps, +1, &D::Turn<kCaps>>(11365, u"button_capnext"),
        Bind<&D::takeCap>(11366, u"button_capout", kDisabled, Click<&D::AskToTakeOut<kCaps>>),
        Bind<&D::capFrame>(11367, u"imagestatic_selectcap", kNoMouse | kHidden),
        Bind<&D::dressRows>(11368, u"listview_dress%d", From(1), When<pressed, &D::Pick<kDresses>>),
        Bind<&D::dressMarks>(11378, u"imagestatic_dressregister_%d", From(1), kNoMouse | kHidden),
        PageButton<&D::dresses, -1, &D::Turn<kDresses>>(11390, u"button_dressprev"),
        PageText<&D::dresses>(11391, u"statictext_dresspagenumber"),
        PageButton<&D::dresses, +1, &D::Turn<kDresses>>(11392, u"button_dressnext"),
        Bind<&D::takeDress>(11393, u"button_dressout", kDisabled, Click<&D::AskToTakeOut<kDresses>>),
        Bind<&D::dressFrame>(11394, u"imagestatic_selectdress", kNoMouse | kHidden),
        Unnamed<CDUIStatic>(11395, u"statictext_clothesinfo"),
        Bind<&D::large>(11396, u"listview_clothesicon"),
        Bind<&D::facts>(11397, u"colorstatic_clothesinfo"),
        Bind<&D::showCap>(11398, u"button_setcustomshapecap", kDisabled, Click<&D::AskServerToShow<kCaps>>),
        Bind<&D::showDress>(11399, u"button_setcustomshapedress", kDisabled, Click<&D::AskServerToShow<kDresses>>),
        Bind<&D::shownCap>(11400, u"imagestatic_CS_Cap", kNoMouse | kHidden),
        Bind<&D::shownDress>(11401, u"imagestatic_CS_Dress", kNoMouse | kHidden),
        Unnamed<CDUIButton>(11402, u"button_NpcWarp", Click<&D::AskToVisitMarcus>),
        Unnamed<CDUIButton>(11403, u"button_opencollectionInfo", Click<&D::OpenBonuses>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ClothesDictionaryDlg/DLG_ClothesDictionary.ddf",
        .dialog = u"dialog_closedictionary",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFClothesDictionaryDlg, kClothesDictionaryWindow);

void CFClothesDictionaryDlg::OnCreate()
{
    stage = viewPlace;
    // The height tells the two possible layouts apart. At 20 it can only hold words, so the hero
    // gets an area of his own, from 42, 84 to 360, 479; at 40 or more he stands in viewPlace
    // itself.
    if (constexpr int32_t lineOfWords = 40; viewPlace->GetHeight() < lineOfWords) // it is a heading: he stands below it
    {
        ControlTemplate below;
        // The next id after viewPlace, 11330, which no control in Layout uses.
        below.id = viewPlace->GetId() + 1;
        below.x = 42;
        below.y = 84;
        below.width = 318;
        below.height = 395;
        CDUIImageStatic* const place = AddImageStatic(below);
        // Only its rectangle is needed, so it is never drawn itself.
        place->SetVisible(false);
        stage = place;
    }
    // stage is settled before this call, because ShowModel dereferences it as soon as something is
    // shown.
    ItemDictionaryDlg::OnCreate();
    // Caps and dresses can be enabled separately, so each button follows its own family.
    showCap->SetVisible(pclClient->IsCustomShapeKindEnabled(kCapFamily.look));
    showDress->SetVisible(pclClient->IsCustomShapeKindEnabled(kDressFamily.look));
}

std::vector<CollectionShelf> CFClothesDictionaryDlg::MakeShelves()
{
    // The order follows the enum Shelf. The shelves are given the addresses of caps and dresses,
    // the same pagers that the page buttons turn, so they must not outlive this dialog.
    return { CollectionShelf(kCapFamily, { capRows, capMarks, capFrame, shownCap, takeCap, &caps, showCap }),
        CollectionShelf(
            kDressFamily, { dressRows, dressMarks, dressFrame, shownDress, takeDress, &dresses, showDress }) };
}
