// What the player carries and a collection book still wants.
#include "core/WindowIds.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/item/DictionaryFamily.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/item/ItemCollectState.h"
#include "net/GameRequest.h"
#include "net/records/Dictionary.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/Pager.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <vector>

// The common part of the windows that give things to a collection book. FindCandidates gathers
// what the families still want, FillPage shows one page of it, and Choose marks a row there.
// AskToRegister asks first if the family has a question, and Register looks for the thing again
// before it sends the request. The chosen row counts from the top of the page, so a candidate is
// found at the pager's first index plus that row.
class ItemRegisterDlg : public CDialogInterface
{
public:
    using Families = std::span<const DictionaryFamily* const>;

    // At least one family is needed, because the first one supplies the window's messages. The
    // span owns nothing, so the array behind it must outlive the window.
    explicit ItemRegisterDlg(Families families) : families(families) {}
    void Show() override;
    void Refresh() override;

protected:
    static constexpr int32_t kRows = 10;

    void OnCreate() override { KeepOnScreen(); }
    void FillPage();
    void TurnPage();
    void FitWindow(int32_t rows);
    void Choose(int32_t row);
    void ChooseAndAsk(int32_t row);
    void AskToRegister();

    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic *head, *body, *tail;
    CDUIButton* give;
    Pager pager;

private:
    // The item is a copy from the time of the listing, while the picked thing can be looked up
    // again later. Register compares the two to see whether the thing has changed.
    struct Candidate
    {
        const DictionaryFamily* family;
        int32_t place, tier;
        PickedItem thing;
        cltItem item;
    };
    void Register(const Candidate& each);
    void FindCandidates(const DictionaryFamily& family);
    void FindCandidates();
    const DictionaryFamily& FirstFamily() const { return *families[0]; }

    Families families;
    std::vector<Candidate> candidates;
    int32_t chosen = -1;       // a row, on whichever page is shown
    // FitWindow works from the difference to this number, so it must match the length the window
    // has at the moment.
    int32_t shownRows = kRows; // for which the window is long enough
};

// In the order of the book's table. Of what is counted, each stack the player has, in his extra bags too.
void ItemRegisterDlg::FindCandidates(const DictionaryFamily& family)
{
    DictionaryFamily::Uniques uniques;
    cltPersonInfoChild* const self = FindOwnPerson();
    cltCharClient* const character = FindOwnChar();
    if (!self || !character || !family.Collect(uniques))
        return;
    for (int32_t tier = 0; tier < DictionaryFamily::kTiers; tier++)
        for (int32_t row = 0; row < cltItemManagerCommon::kDictionarySlots; row++)
        {
            // The rows of the first class give the order, and the entry's low value is its place
            // within a tier. The bound is that of tier 0, so the lists of the other tiers must be
            // at least as long.
            const DictionaryEntry* const entry = pclClient->GetItemManager().GetDictionaryEntry(family.classes[0], row);
            const int32_t place = entry ? entry->GetLowValue() : -1;
            if (place < 0 || place >= int32_t(uniques[0].size()))
                continue;
            const int32_t wanted = uniques[size_t(tier)][size_t(place)];
            // A place with 0 wants nothing. A row counts only in the tier whose list names the
            // same item as the row, and only if the player's dictionary would still take it.
            if (!wanted || wanted != entry->unique ||
                !self->GetDictionary().CanRegister(family.BookOf(tier), place, int16_t(wanted), {}, false))
                continue;
            if (family.counts)
            {
                // Three stacks of one item make three candidates, so that the player can decide
                // which of them to give.
                for (const PickedItem& stack : BagSearch::FindStacks(wanted))
                    candidates.push_back({ &family, place, tier, stack, *stack.Find() });
                continue;
            }
            const int32_t list[] = { wanted };
            // What is not counted is listed once, however many the player carries, with the stack
            // that the search returns.
            const ItemEntry stack = FindStack(list, 1);
            if (stack.item.unique <= 0)
                continue;
            // The grade is noted while the list is made, so each new listing notes it again.
            character->GetItemCollection().SetRememberedGrade(wanted, stack.item.grade);
            candidates.push_back({ &family, place, tier, PickedItem(stack), stack.item });
        }
}

void ItemRegisterDlg::FindCandidates()
{
    candidates.clear();
    // The candidates of one family stay together, in the order in which the window names its
    // families.
    for (const DictionaryFamily* const family : families)
        FindCandidates(*family);
    pager.SetCount(int32_t(candidates.size()), kRows);
}

void ItemRegisterDlg::Refresh()
{
    const std::vector<Candidate> before = std::move(candidates);
    // The choice points into the old list, which therefore has to live until the search below is
    // over. The index is worked out before FindCandidates gives the pager a new count.
    const Candidate* const choice = chosen >= 0 ? &before[size_t(pager.First() + chosen)] : nullptr;
    FindCandidates();
    if (candidates.empty())
        return CloseDialog();
    // What is counted must also lie in the same place, since several stacks can hold the same
    // item. For the rest the item's number is enough, and it may have moved in the bag.
    const auto same = std::ranges::find_if(candidates,
        [&](const Candidate& each)
        {
            return choice && each.item.unique == choice->item.unique &&
                   (!each.family->counts || each.thing.Where() == choice->thing.Where());
        });
    // With a page that begins at 10, a match at 13 becomes row 3. One at 4 would give -6 and is
    // raised to -1, which means no choice; one beyond the page's end is dropped by FillPage.
    chosen = same == candidates.end() ? -1 : std::max(int32_t(same - candidates.begin()) - pager.First(), -1);
    FillPage();
}

void ItemRegisterDlg::Show()
{
    chosen = -1;
    FindCandidates();
    // An empty list never opens the window: the player gets a message instead.
    if (candidates.empty())
    {
        Tell(NotifyText(FirstFamily().nothingToGive));
        return CloseDialog();
    }
    // The page is set after the count and before the rows are filled, as they are read from the
    // pager's first index.
    pager.SetPage(0);
    TurnPage();
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

void ItemRegisterDlg::TurnPage()
{
    constexpr int16_t turned = 233;
    FillPage();
    pclClient->QueueEffectSound(turned);
}

void ItemRegisterDlg::FillPage()
{
    constexpr Rect plain{ 0, 0, 220, 50 }, lit{ 0, 50, 220, 100 };
    const int32_t filled = pager.End() - pager.First();
    // A shorter page can lose the chosen row: from 20 to 23 there are 3 rows, so a choice of 5 is
    // given up and the button goes grey.
    if (chosen >= filled)
        chosen = -1;
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ names[at], backs[at], icons[at] })
            control->SetVisible(row < filled);
        backs[at]->SetTextureRect(row == chosen ? lit : plain);
        if (row >= filled)
            continue;
        const Candidate& each = candidates[size_t(pager.First() + row)];
        const cltItem& item = each.item;
        const std::u16string& name = ItemName(item);
        // Of what is not counted one piece is given, whatever the size of the stack.
        names[at]->SetText(Format(u"%s x %d", name, each.family->counts ? item.count : 1));
        SetItemInfoToListView(icons[at], &item);
    }
    give->SetEnabled(chosen >= 0);
    FitWindow(filled);
}

// The window is as long as its list, and what stands below it keeps its distance to the end.
void ItemRegisterDlg::FitWindow(int32_t rows)
{
    // Without rows the window keeps its length, and the next call starts from there.
    if (rows < 1)
        return;
    // The distance of the first two rows is the height of one. Going from ten rows to four at a
    // distance of 50 makes the change -300, and going back to ten makes it +300.
    const int32_t change = (rows - shownRows) * (backs[1]->GetY() - backs[0]->GetY());
    shownRows = rows;
    body->SetLocationAndSize(body->GetX(), body->GetY(), body->GetWidth(), body->GetHeight() + change);
    // These parts stand below the list and move by the same amount by which the body grows or
    // shrinks.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ tail, give, pager.back, pager.on, pager.label })
        part->SetLocation(part->GetX(), part->GetY() + change);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), GetHeight() + change);
    KeepOnScreen();
}

void ItemRegisterDlg::Choose(int32_t row)
{
    // A row below the end of the list leaves the choice as it was.
    if (pager.First() + row >= int32_t(candidates.size()))
        return;
    chosen = row;
    // The whole page is drawn again, which takes the light from the old row and turns on the
    // button.
    FillPage();
}

void ItemRegisterDlg::ChooseAndAsk(int32_t row)
{
    Choose(row);
    AskToRegister();
}

void ItemRegisterDlg::AskToRegister()
{
    if (chosen < 0)
        return Tell(NotifyText(FirstFamily().nothingChosen));
    const Candidate& each = candidates[size_t(pager.First() + chosen)];
    // A family without a question gives the thing at once.
    if (!each.family->giveQuestion)
        return Register(each);
    const std::u16string& name = ItemName(each.item);
    // The answer works on a copy of the candidate, because a refresh may replace the list while
    // the question is open.
    Ask(InterfaceText(1913),
        MessageBoxText(each.family->giveQuestion)
            .With(u"itemname", name, u"money", GroupedNumber(each.family->fee))
            .c_str(),
        [this, each] { Register(each); });
}

void ItemRegisterDlg::Register(const Candidate& chosenOne)
{
    constexpr int32_t changed = 3101, onSale = 1439, busy = 3079, carried = 2, inExtraBag = 3;
    // A copy is needed because the place of the thing may be replaced below, while the item from
    // the listing stays for comparison.
    Candidate each = chosenOne;
    if (!each.family->counts) // any like it will do, wherever it lies by now
    {
        const int32_t list[] = { each.item.unique };
        each.thing = PickedItem(FindStack(list, 1));
    }
    // The bag may have changed since the listing, so from here on the item that is found now is
    // what counts.
    const cltItem* const item = each.thing.Find();
    if (!item)
        return Tell(NotifyText(each.family->gone));
    // Another grade means that this is no longer the thing that the player saw in the list, so
    // nothing is sent.
    if (item->grade != each.item.grade)
        return Tell(NotifyText(changed));
    if (IsItemHeld(each.thing.Where()))
        return Tell(NotifyText(onSale));
    const auto* const sockets = pclClient->GetDialog<CFSocketExtractDlg>();
    // Caps and dresses cannot be given while the socket window is open. The families are compared
    // by address, so a candidate has to point to the shared family objects and not to copies.
    if (sockets && sockets->IsVisible() && (each.family == &kCapFamily || each.family == &kDressFamily))
    {
        Tell(NotifyText(busy));
        return CloseDialog();
    }
    DictionaryRequest request{ .registers = 1, .book = uint8_t(each.family->BookOf(each.tier)), .entry = each.place };
    // For the rest the book and the entry say enough. What is counted also needs its container,
    // owner and position, and the number that the stack holds now rather than when it was listed.
    if (each.family->counts)
    {
        request.container = each.thing.Where().IsIn(ItemLocation::ExtraBag) ? inExtraBag : carried;
        request.member = each.thing.GetOwner();
        request.position = each.thing;
        request.hasPosition = 1;
        request.count = item->count;
    }
    Send(GAMEMSG_REQUEST_SETDICTIONARYINFO, request);
    CloseDialog();
}

namespace
{
    // What sets one of these windows apart from another: its families, its control numbers and its
    // layout file.
    struct RegisterNames
    {
        ItemRegisterDlg::Families families;
        int32_t first;
        // Numbers of the controls, from the first one on.
        struct
        {
            // Each number is added to the first. The names always begin at 1, and from back on
            // there are three in a row: previous, page text and next. With 6882 and 37 these are
            // 6919, 6920 and 6921.
            int32_t backs, icons, head, body, tail, caption, give, back;
        } at;
        const char16_t *file, *dialog;
    };
    // The layouts number their controls in two ways, in the order of the fields above. Rows take
    // ten numbers each: in the first way the backs have 11 to 20 and the icons 21 to 30, in the
    // second 15 to 24 and 26 to 35.
    constexpr decltype(RegisterNames::at) kUsual{ 11, 21, 34, 35, 36, 33, 32, 37 },
        kLater{ 15, 26, 12, 14, 13, 37, 38, 39 };
    // The arrays are named constants because the windows keep only spans of them. Caps and dresses
    // share a window, and as caps come first, its general messages are theirs.
    constexpr const DictionaryFamily *kMountsOnly[] = { &kMountFamily }, *kDecorationsOnly[] = { &kDecorationFamily },
                                     *kClothes[] = { &kCapFamily, &kDressFamily }, *kKeysOnly[] = { &kKeyFamily },
                                     *kWeaponsOnly[] = { &kWeaponFamily }, *kArmourOnly[] = { &kDefenceFamily },
                                     *kJewelleryOnly[] = { &kAccessoriesFamily };

    constexpr RegisterNames kMountNames{ kMountsOnly, 6882, kUsual, u"DUI/Data/FRideDictionaryDlg/DLG_RideRegister.ddf",
        u"dialog_RideRegister" };
    constexpr RegisterNames kDecorationNames{ kDecorationsOnly, 6970, kUsual,
        u"DUI/Data/FDecorateDictionaryDlg/DLG_DecorateRegister.ddf", u"dialog_DecorateRegister" };
    constexpr RegisterNames kClothesNames{ kClothes, 11404, kLater,
        u"DUI/Data/ClothesDictionaryDlg//DLG_ClothesRegister.ddf", u"dialog_clothesregister" };
    constexpr RegisterNames kKeyNames{ kKeysOnly, 12377, kLater, u"DUI/Data/KeyDictionaryDlg/DLG_KeyRegister.ddf",
        u"dialog_keyregister" };
    constexpr RegisterNames kWeaponNames{ kWeaponsOnly, 17697, kUsual,
        u"DUI/Data/FWeaponDictionaryDlg/DLG_WeaponRegister.ddf", u"dialog_WeaponRegister" };
    constexpr RegisterNames kArmourNames{ kArmourOnly, 17780, kUsual,
        u"DUI/Data/FDefenceDictionaryDlg/DLG_DefenceRegister.ddf", u"dialog_DefenceRegister" };
    constexpr RegisterNames kJewelleryNames{ kJewelleryOnly, 17863, kUsual,
        u"DUI/Data/FAccessoriesDictionaryDlg/DLG_AccessoriesRegister.ddf", u"dialog_AccessoriesRegister" };

    // The record is a template argument, so its numbers are constants in Layout, and every window
    // has its own static table of controls.
    template <const RegisterNames& who>
    class RegisterOf : public ItemRegisterDlg
    {
    public:
        RegisterOf() : ItemRegisterDlg(who.families) {}
        const DialogLayout& Layout() const override
        {
            using D = RegisterOf;
            // The ids in the table are this number plus the record's offsets: for the clothes
            // 11404 and 38 make 11442 for the button that gives.
            constexpr int32_t first = who.first;
            static constexpr ControlBinding controls[] = {
                Bind<&D::head>(first + who.at.head, u"imagestatic_head", kNoMouse),
                Bind<&D::body>(first + who.at.body, u"imagestatic_body", kNoMouse),
                Bind<&D::tail>(first + who.at.tail, u"imagestatic_tail", kNoMouse),
                Unnamed<CDUIStatic>(first, u"statictext_itemname", kLineCentre),
                Bind<&D::backs>(first + who.at.backs, u"imagestatic_destselect%d", From(1),
                    When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>, DoubleClick<&D::ChooseAndAsk>),
                Bind<&D::names>(first + 1, u"statictext_destname%d", From(1), kLineLeft, kNoMouse),
                Bind<&D::icons>(first + who.at.icons, u"listview_destselect%d", From(1), kHidden,
                    When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Choose>),
                Bind<&D::give>(first + who.at.give, u"button_request", kDisabled, Click<&D::AskToRegister>),
                Unnamed<CDUIStatic>(first + who.at.caption, u"statictext_recvitem"),
                PageButton<&D::pager, -1, &D::TurnPage>(first + who.at.back, u"button_prev"),
                PageText<&D::pager>(first + who.at.back + 1, u"statictext_pagenum"),
                PageButton<&D::pager, +1, &D::TurnPage>(first + who.at.back + 2, u"button_next"),
            };
            static constexpr DialogLayout layout = {
                .file = who.file, .dialog = who.dialog, .controls = controls, .hidden = true, .follows = Follows::Things
            };
            return layout;
        }
    };
    using CFRideRegisterDlg = RegisterOf<kMountNames>;
    using CFDecorateRegisterDlg = RegisterOf<kDecorationNames>;
    using CFClothesRegisterDlg = RegisterOf<kClothesNames>;
    using CFKeyRegisterDlg = RegisterOf<kKeyNames>;
    using CFWeaponRegisterDlg = RegisterOf<kWeaponNames>;
    using CFDefenceRegisterDlg = RegisterOf<kArmourNames>;
    using CFAccessoriesRegisterDlg = RegisterOf<kJewelleryNames>;
}
// Each window number is tied to a class of its own, though all seven share the code of the base.
REGISTER_DIALOG(CFRideRegisterDlg, kRideRegisterWindow);
REGISTER_DIALOG(CFDecorateRegisterDlg, kDecorateRegisterWindow);
REGISTER_DIALOG(CFClothesRegisterDlg, kClothesRegisterWindow);
REGISTER_DIALOG(CFKeyRegisterDlg, kKeyRegisterWindow);
REGISTER_DIALOG(CFWeaponRegisterDlg, kWeaponRegisterWindow);
REGISTER_DIALOG(CFDefenceRegisterDlg, kDefenceRegisterWindow);
REGISTER_DIALOG(CFAccessoriesRegisterDlg, kAccessoriesRegisterWindow);
