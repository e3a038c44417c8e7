// What the player carries and a collection book still wants.
#include "client/cltClient.h"
#include "client/cltItemSlotController.h"
#include "dialogs/item/DictionaryFamily.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "net/GameMsg.h"
#include "net/records/Dictionary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/Pager.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <vector>

class ItemRegisterDlg : public CDialogInterface
{
public:
    explicit ItemRegisterDlg(const DictionaryFamily& family) : family(family) {}
    void Show() override;

protected:
    static constexpr int32_t kRows = 10;

    void OnCreate() override { KeepOnScreen(); }
    void FillPage();
    void FitWindow(int32_t rows);
    void Choose(int32_t row);
    void ChooseAndAsk(int32_t row);
    void AskToRegister();
    void Register();

    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic *head, *body, *tail;
    CDUIButton* give;
    Pager pager;

private:
    struct Candidate
    {
        ItemEntry entry;
        int32_t place, tier;
    };
    std::vector<Candidate> FindCandidates() const;

    const DictionaryFamily& family;
    std::vector<Candidate> candidates;
    int32_t chosen = -1;
};

std::vector<ItemRegisterDlg::Candidate> ItemRegisterDlg::FindCandidates() const
{
    std::vector<Candidate> found;
    DictionaryFamily::Uniques uniques;
    cltPersonInfoChild* const self = FindPerson(1);
    cltCharClient* const character = FindCharacter(1);
    if (!self || !character || !family.Collect(uniques))
        return found;
    for (int32_t tier = 0; tier < DictionaryFamily::kTiers; tier++)
        for (size_t place = 0; place < uniques[0].size(); place++)
        {
            const int32_t wanted = uniques[size_t(tier)][place];
            if (!wanted ||
                !self->GetDictionary().CanRegister(family.BookOf(tier), int32_t(place), int16_t(wanted), 0, false))
                continue;
            const int32_t list[] = { wanted };
            if (const ItemEntry entry = FindStack(list, 1); entry.item.unique > 0)
            {
                character->GetItemCollection().SetRememberedGrade(wanted, entry.item.grade);
                found.push_back({ entry, int32_t(place), tier });
            }
        }
    return found;
}

void ItemRegisterDlg::Show()
{
    constexpr int32_t nothing = 1759;
    constexpr int16_t opens = 233;
    chosen = -1;
    candidates = FindCandidates();
    if (candidates.empty())
    {
        Tell(NotifyText(nothing));
        return CloseDialog();
    }
    pager.SetCount(int32_t(candidates.size()), kRows);
    pager.SetPage(0);
    FillPage();
    SetVisible(true);
    pclClient->GetDUIManager()->ActivateDialog(this, false);
    pclClient->QueueEffectSound(opens);
}

void ItemRegisterDlg::FillPage()
{
    constexpr Rect plain{ 0, 0, 220, 50 }, lit{ 0, 50, 220, 100 };
    const int32_t filled = pager.End() - pager.First();
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ names[at], backs[at], icons[at] })
            control->SetVisible(row < filled);
        backs[at]->SetTextureRect(pager.First() + row == chosen ? lit : plain);
        if (row >= filled)
            continue;
        const cltItem& item = candidates[size_t(pager.First() + row)].entry.item;
        const char16_t* const name = item.GetName(FindItemManager());
        names[at]->SetText(Format(u"%s x 1", name ? name : u""));
        SetItemInfoToListView(icons[at], &item);
    }
    give->SetEnabled(chosen >= 0);
    FitWindow(filled);
}

// The window is as long as its list.
void ItemRegisterDlg::FitWindow(int32_t rows)
{
    constexpr int32_t pageRow = 22, border = 5;
    if (rows < 1)
        return;
    int32_t end = backs[size_t(rows - 1)]->GetY() + backs[size_t(rows - 1)]->GetHeight();
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ pager.back, pager.on, pager.label })
        control->SetLocation(control->GetX(), end + 2);
    end += pageRow;
    body->SetLocationAndSize(body->GetX(), body->GetY(), body->GetWidth(), end - body->GetY());
    tail->SetLocation(tail->GetX(), end);
    give->SetLocation(give->GetX(), end + border);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), end + tail->GetHeight());
    KeepOnScreen();
}

void ItemRegisterDlg::Choose(int32_t row)
{
    if (pager.First() + row >= int32_t(candidates.size()))
        return;
    chosen = pager.First() + row;
    FillPage();
}

void ItemRegisterDlg::ChooseAndAsk(int32_t row)
{
    Choose(row);
    AskToRegister();
}

void ItemRegisterDlg::AskToRegister()
{
    constexpr int32_t nothingChosen = 1386;
    constexpr int64_t cost = 100'000;
    if (chosen < 0)
        return Tell(NotifyText(nothingChosen));
    const char16_t* const name = candidates[size_t(chosen)].entry.item.GetName(FindItemManager());
    Ask(InterfaceText(1913),
        MessageBoxText(1103).With(u"itemname", name ? name : u"", u"money", GroupedNumber(cost)).c_str(),
        [this] { Register(); });
}

void ItemRegisterDlg::Register()
{
    constexpr int32_t gone = 1246, changed = 3101, onSale = 1439;
    const Candidate& each = candidates[size_t(chosen)];
    const auto where = ItemLocation::Make(0, each.entry.member, each.entry.slot, 0);
    const cltItem* const item = cltItemSlotController::FindItem(where);
    if (!item || item->unique != each.entry.item.unique)
        return Tell(NotifyText(gone));
    if (item->grade != each.entry.item.grade)
        return Tell(NotifyText(changed));
    if (IsItemHeld(where))
        return Tell(NotifyText(onSale));
    Send(GAMEMSG_REQUEST_SETDICTIONARYINFO,
        DictionaryRequest{ .registers = 1, .book = uint8_t(family.BookOf(each.tier)), .entry = each.place });
    CloseDialog();
}

namespace
{
    struct RegisterNames
    {
        const DictionaryFamily& family;
        int32_t first;
        const char16_t *file, *dialog;
    };
    constexpr RegisterNames kWeapons{ kWeaponFamily, 17697, u"DUI/Data/FWeaponDictionaryDlg/DLG_WeaponRegister.ddf",
        u"dialog_WeaponRegister" };
    constexpr RegisterNames kArmour{ kDefenceFamily, 17780, u"DUI/Data/FDefenceDictionaryDlg/DLG_DefenceRegister.ddf",
        u"dialog_DefenceRegister" };
    constexpr RegisterNames kJewellery{ kAccessoriesFamily, 17863,
        u"DUI/Data/FAccessoriesDictionaryDlg/DLG_AccessoriesRegister.ddf", u"dialog_AccessoriesRegister" };

    template <const RegisterNames& who>
    class RegisterOf : public ItemRegisterDlg
    {
    public:
        RegisterOf() : ItemRegisterDlg(who.family) {}
        const DialogLayout& Layout() const override
        {
            using D = RegisterOf;
            constexpr int32_t first = who.first;
            static constexpr ControlBinding controls[] = {
                Bind<&D::head>(first + 34, u"imagestatic_head", kNoMouse),
                Bind<&D::body>(first + 35, u"imagestatic_body", kNoMouse),
                Bind<&D::tail>(first + 36, u"imagestatic_tail", kNoMouse),
                Unnamed<CDUIStatic>(first, u"statictext_itemname", kLineCentre),
                Bind<&D::backs>(first + 11, u"imagestatic_destselect%d", From(1),
                    When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>, DoubleClick<&D::ChooseAndAsk>),
                Bind<&D::names>(first + 1, u"statictext_destname%d", From(1), kLineLeft, kNoMouse),
                Bind<&D::icons>(first + 21, u"listview_destselect%d", From(1), kHidden),
                Bind<&D::give>(first + 32, u"button_request", kDisabled, Click<&D::AskToRegister>),
                Unnamed<CDUIStatic>(first + 33, u"statictext_recvitem"),
                PageButton<&D::pager, -1, &D::FillPage>(first + 37, u"button_prev"),
                PageText<&D::pager>(first + 38, u"statictext_pagenum"),
                PageButton<&D::pager, +1, &D::FillPage>(first + 39, u"button_next"),
            };
            static constexpr DialogLayout layout = {
                .file = who.file, .dialog = who.dialog, .controls = controls, .hidden = true
            };
            return layout;
        }
    };
    using CFWeaponRegisterDlg = RegisterOf<kWeapons>;
    using CFDefenceRegisterDlg = RegisterOf<kArmour>;
    using CFAccessoriesRegisterDlg = RegisterOf<kJewellery>;
}
REGISTER_DIALOG(CFWeaponRegisterDlg, 1016);
REGISTER_DIALOG(CFDefenceRegisterDlg, 1018);
REGISTER_DIALOG(CFAccessoriesRegisterDlg, 1020);
