#include "dialogs/item/ItemDictionaryDlg.h"

#include "client/cltClient.h"
#include "dialogs/world/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameMsg.h"
#include "net/records/Dictionary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static constexpr int64_t kTakeOutCost = 100'000;

void ItemDictionaryDlg::OnCreate()
{
    rows = { row1, row2, row3 };
    if (FindItemManager() && FindPerson(1))
        FillPage();
    SetVisible(false); // until the book turns to it
}

void ItemDictionaryDlg::Hide()
{
    view.Clear();
    SetVisible(false);
}

void ItemDictionaryDlg::ShowHelp() { ShowGameHelper(403); }

// --- The pages -------------------------------------------------------------------------------------------------------

std::vector<ItemDictionaryDlg::Wanted> ItemDictionaryDlg::CollectWanted() const
{
    std::vector<Wanted> all;
    DictionaryFamily::Uniques uniques;
    cltPersonInfoChild* const self = FindPerson(1);
    if (!self || !family.Collect(uniques))
        return all;
    const auto isHere = [&](int32_t tier, int32_t place)
    { return self->GetDictionary().IsRegistered(family.BookOf(tier), place); };
    cltItemManagerClient& items = *pclLogic->GetItemManager();
    for (int32_t row = cltItemManagerCommon::kDictionarySlots - 1; row >= 0; row--)
    {
        const DictionaryEntry* const entry = items.GetDictionaryEntry(family.classes[0], row);
        const cltItemInfo* const info = entry && family.Has(entry->itemClass) ? FindItemInfo(entry->unique) : nullptr;
        const int32_t place = info ? entry->GetLowValue() : -1, tier = info ? TierOf(*info) : 0;
        if (place < 0 || place >= int32_t(uniques[0].size()) || uniques[size_t(tier)][size_t(place)] != entry->unique)
            continue;
        const bool isReplaced = tier == 0 && (isHere(1, place) || isHere(2, place) || isHere(3, place));
        all.push_back({ entry->unique, place, tier, isHere(tier, place), isReplaced });
    }
    return all;
}

Rect ItemDictionaryDlg::CellRect(int32_t cell) const
{
    const Rect rect = rows[size_t(cell / kColumns)]->GetCellRect(cell % kColumns);
    return { rect.left - 2, rect.top - 3, rect.right, rect.bottom };
}

void ItemDictionaryDlg::FillPage()
{
    constexpr int32_t shaded = 1;
    if (!FindPerson(1))
        return;
    wanted = CollectWanted();
    pager.SetCount(int32_t(wanted.size()), kCells);
    frame->SetVisible(false);
    wornMark->SetVisible(false);
    for (CDUIListView* const row : rows)
        row->RemoveAllItems();
    for (int32_t cell = 0; cell < kCells; cell++)
    {
        const size_t index = size_t(pager.First() + cell);
        marks[size_t(cell)]->SetVisible(false);
        if (index >= wanted.size())
            continue;
        const Wanted& each = wanted[index];
        cltItem item;
        item.SetNew(each.unique);
        item.count = 1;
        CDUIListView& row = *rows[size_t(cell / kColumns)];
        SetItemAt(row, cell % kColumns, item);
        if (!each.isHere || each.isReplaced)
        {
            row.SetItemState(cell % kColumns, shaded);
            continue;
        }
        const Rect place = CellRect(cell);
        marks[size_t(cell)]->SetLocation(place.left, place.top);
        marks[size_t(cell)]->SetVisible(true);
    }
    if (chosen >= pager.First() && chosen < pager.End())
        SelectCell(chosen - pager.First());
    else
        takeOut->SetEnabled(false);
}

template <int32_t row>
void ItemDictionaryDlg::Pick()
{
    const int32_t column = rows[size_t(row)]->GetSelectedIndex();
    if (column >= 0 && column < kColumns)
        SelectCell(row * kColumns + column);
}

void ItemDictionaryDlg::SelectCell(int32_t cell)
{
    const int32_t index = pager.First() + cell;
    if (index < 0 || index >= int32_t(wanted.size()))
        return;
    const Wanted& each = wanted[size_t(index)];
    const Rect place = CellRect(cell);
    char16_t text[1024] = {};
    cltItem item;
    item.SetNew(each.unique);
    item.count = 1;
    chosen = index;
    frame->SetLocation(place.left, place.top);
    frame->SetVisible(true);
    large->RemoveAllItems();
    SetItemInfoToListView(large, &item);
    FindItemManager()->MakeItemExplanation(&item, text, int32_t(std::size(text)), 0, 0);
    facts->SetText(text);
    takeOut->SetEnabled(each.isHere);
    if (family.isShown && IsVisible())
        view.ShowItem(each.unique,
            { viewPlace->GetX(), viewPlace->GetY(), viewPlace->GetX() + viewPlace->GetWidth(),
                viewPlace->GetY() + viewPlace->GetHeight() },
            { .tilt = -10, .turn = -30 });
}

void ItemDictionaryDlg::ShowItem(int32_t unique)
{
    const auto list = CollectWanted();
    const auto found = std::ranges::find(list, unique, &Wanted::unique);
    if (found == list.end())
        return FillPage();
    chosen = int32_t(found - list.begin());
    pager.SetCount(int32_t(list.size()), kCells);
    pager.SetPage(chosen / kCells);
    FillPage();
}

// --- In and out ------------------------------------------------------------------------------------------------------

void ItemDictionaryDlg::OpenRegister()
{
    constexpr int32_t nothing = 1759;
    if (wanted.empty())
        return Tell(NotifyText(nothing));
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(family.registerDialog))
        dialog->Show();
}

void ItemDictionaryDlg::OpenBonuses()
{
    constexpr int32_t bonuses = 936;
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(bonuses))
        dialog->Show();
}

void ItemDictionaryDlg::AskToTakeOut()
{
    Ask(InterfaceText(2839), MessageBoxText(family.takeOutQuestion).With(u"money", GroupedNumber(kTakeOutCost)).c_str(),
        [this] { TakeOut(); });
}

void ItemDictionaryDlg::TakeOut()
{
    constexpr int32_t tooPoor = 1071;
    constexpr int16_t refused = 169;
    const cltCharClient* const self = FindCharacter(1);
    if (!self || chosen < 0 || chosen >= int32_t(wanted.size()))
        return;
    if (self->GetMoney() < kTakeOutCost)
    {
        Tell(NotifyText(tooPoor));
        pclClient->QueueEffectSound(refused);
        return;
    }
    const Wanted& each = wanted[size_t(chosen)];
    Send(GAMEMSG_REQUEST_SETDICTIONARYINFO,
        DictionaryRequest{ .book = uint8_t(family.BookOf(each.tier)), .entry = each.place });
    takeOut->SetEnabled(false);
}

// --- The three books -------------------------------------------------------------------------------------------------

namespace
{
    // Their controls differ in names and numbers only.
    struct BookNames
    {
        const DictionaryFamily& family;
        int32_t first;
        const char16_t* word[1];
        const char16_t *file, *dialog, *mark;
    };
    constexpr BookNames kWeaponBook{ kWeaponFamily, 17654, { u"weapon" },
        u"DUI/Data/FWeaponDictionaryDlg/DLG_WeaponDictionary.ddf", u"dialog_WeaponDictionary",
        u"imagestatic_Registerweapon_%s" };
    constexpr BookNames kDefenceBook{ kDefenceFamily, 17737, { u"Defence" },
        u"DUI/Data/FDefenceDictionaryDlg/DLG_DefenceDictionary.ddf", u"dialog_DefenceDictionary",
        u"imagestatic_Register_%s" };
    constexpr BookNames kAccessoriesBook{ kAccessoriesFamily, 17820, { u"Accessories" },
        u"DUI/Data/FAccessoriesDictionaryDlg/DLG_AccessoriesDictionary.ddf", u"dialog_AccessoriesDictionary",
        u"imagestatic_Register_%s" };

    constexpr const char16_t* kCellNames[] = { u"11", u"12", u"13", u"14", u"15", u"16", u"17", u"21", u"22", u"23",
        u"24", u"25", u"26", u"27", u"31", u"32", u"33", u"34", u"35", u"36", u"37" };

    template <const BookNames& names>
    class DictionaryBook : public ItemDictionaryDlg
    {
    public:
        DictionaryBook() : ItemDictionaryDlg(names.family) {}
        const DialogLayout& Layout() const override
        {
            using D = DictionaryBook;
            constexpr int32_t first = names.first;
            constexpr Each word{ names.word };
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIImageStatic>(first, u"imagestatic_leftbg", kNoMouse),
                Unnamed<CDUIImageStatic>(first + 4, u"imagestatic_rightbg", kNoMouse),
                Unnamed<CDUIStatic>(first + 1, u"statictext_title", kLineCentre),
                Unnamed<CDUIStatic>(first + 2, u"statictext_view"),
                Bind<&D::viewPlace>(first + 3, u"imagestatic_view", kNoMouse),
                Unnamed<CDUIStatic>(first + 5, u"statictext_have%s", word),
                Unnamed<CDUIButton>(first + 6, u"button_help", Click<&D::ShowHelp>),
                Unnamed<CDUIButton>(first + 7, u"button_%sregister", word, Click<&D::OpenRegister>),
                Bind<&D::row1>(first + 8, u"listview_%s1", word, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick<0>>),
                Bind<&D::row2>(first + 9, u"listview_%s2", word, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick<1>>),
                Bind<&D::row3>(first + 10, u"listview_%s3", word, When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick<2>>),
                PageButton<&D::pager, -1, &D::FillPage>(first + 11, u"button_prev"),
                PageText<&D::pager>(first + 12, u"statictext_pagenumber"),
                PageButton<&D::pager, +1, &D::FillPage>(first + 13, u"button_next"),
                Bind<&D::takeOut>(first + 14, u"button_out%s", word, kDisabled, Click<&D::AskToTakeOut>),
                Unnamed<CDUIStatic>(first + 15, u"statictext_%sinfo", word),
                Bind<&D::large>(first + 16, u"listview_%s", word),
                Bind<&D::facts>(first + 17, u"colorstatic_%sinfo", word),
                Bind<&D::frame>(first + 18, u"imagestatic_select%s", word, kNoMouse | kHidden),
                Bind<&D::marks>(first + 19, names.mark, Each{ kCellNames }, kNoMouse | kHidden),
                Bind<&D::wornMark>(first + 41, u"imagestatic_CS", kNoMouse | kHidden),
                Unnamed<CDUIButton>(first + 42, u"button_opencollectionInfo", Click<&D::OpenBonuses>),
            };
            static constexpr DialogLayout layout = {
                .file = names.file, .dialog = names.dialog, .controls = controls, .reopen = Reopen::Closes
            };
            return layout;
        }
    };
    using CFWeaponDictionaryDlg = DictionaryBook<kWeaponBook>;
    using CFDefenceDictionaryDlg = DictionaryBook<kDefenceBook>;
    using CFAccessoriesDictionaryDlg = DictionaryBook<kAccessoriesBook>;
}
REGISTER_DIALOG(CFWeaponDictionaryDlg, 1015);
REGISTER_DIALOG(CFDefenceDictionaryDlg, 1017);
REGISTER_DIALOG(CFAccessoriesDictionaryDlg, 1019);
