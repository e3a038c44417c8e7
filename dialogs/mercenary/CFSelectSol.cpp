/*
 * Lists the squad members on whom an item can be used and sends the request to use it. Open
 * accepts an item if its kind is one of four and somebody needs it, sets the texts and the size,
 * and shows the window. From then on Action keeps the list in step with the squad and closes the
 * window when no target is left. The button of a row leads to UseOnSlot and the one for everybody
 * to UseGroupItem; both send through Send.
 */
#include "dialogs/mercenary/CFSelectSol.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/item/BagSearch.h"
#include "net/GameRequest.h"
#include "platform/File.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"

#include <algorithm>

// Compared with cltItemInfo::GetKind, so the values must match the item data.
enum UseKind : int32_t
{
    kCure = 24,
    kRecover = 25,
    kRevive = 26,
    kReviveAll = 65,
};
static constexpr int32_t kUsed = 29; // sound

const DialogLayout& CFSelectSol::Layout() const
{
    using D = CFSelectSol;
    static constexpr ListColumn columns[] = { { 165, kLineLeft, texts::Name }, { 58, kLineLeft, texts::Level } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(2512, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(2513, u"statictext_selectsol"),
        Bind<&D::everybody>(2514, u"button_cmd", kHidden, Tip{ texts::RevivesAll }, Click<&D::UseGroupItem>),
        Bind<&D::members>(2516, u"listbox_sol", Columns(columns), HeaderColour{ 0xFFD8A9ED }, kBar275),
        Bind<&D::buttons>(2517, u"button_revive%d", From(1), kHidden, Click<&D::UseOnSlot>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SelectSol/DLG_SelectSol.ddf",
        .dialog = u"dialog_selectsol",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSelectSol, CFSelectSol::kId);

void CFSelectSol::OnCreate()
{
    members->ShowHeader(true);
    SetPosition(100, 100);
}

// Those for whom the item is. One item revives mercenaries, for money; the hero needs the other.
static std::vector<uint8_t> FindTargets(int32_t item, int32_t useKind)
{
    uint8_t places[cltPersonInfo::kPlaces];
    int32_t count = 0;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A failure gives an empty list, which callers treat like an item that nobody needs.
    if (!self || !self->CollectItemTargets(0, int16_t(item), places, count))
        return {};
    std::vector<uint8_t> targets(places, places + count);
    // Only kRevive is narrowed: place 0 and members whose revival costs less than 1 drop out,
    // while kReviveAll keeps every place collected.
    if (useKind == kRevive)
        std::erase_if(targets, [](uint8_t place)
            { return place == 0 || pclClient->GetPersonInfoManager().GetReviveCost(kOwnSlot, place) < 1; });
    return targets;
}

bool CFSelectSol::Open(const PickedItem& newItem)
{
    static constexpr struct
    {
        int32_t useKind, title, button;
    } forms[] = { { kCure, 872, 699 }, { kRecover, 1741, 3073 }, { kRevive, 875, 3059 }, { kReviveAll, 875, 3059 } };
    constexpr int32_t kEverybody = 3060;
    const cltItemInfo* const info = FindItemInfo({ newItem.GetUnique() });
    // An item without info is looked up as kind 0, which no form has, so it is refused.
    const auto form =
        std::ranges::find(forms, info ? info->GetKind() : 0, &std::remove_cvref_t<decltype(*forms)>::useKind);
    if (form == std::end(forms))
        return false;
    // Tested before any member is changed, so a refused item leaves a window that is already open
    // as it was.
    if (FindTargets(newItem.GetUnique(), form->useKind).empty())
        return false;
    const bool revives = form->useKind == kRevive || form->useKind == kReviveAll;
    const char16_t* const background =
        revives ? u"DUI/interface/SelectSolDlg_374X380_00_000_.tga" : u"DUI/interface/SelectSolDlg_328x254_00_000_.tga";
    if (platform::FileExists(background)) // else the layout's own
    {
        const Rect window = revives ? Rect{ 324, 198, 652, 452 } : Rect{ 73, 169, 401, 400 };
        SetBackgroundTexture(background);
        SetBackgroundTextureRect(0, 0, window.Width(), window.Height());
        SetLocationAndSize(window.left, window.top, window.Width(), window.Height());
    }
    item = newItem;
    useKind = form->useKind;
    // Emptied so that Action sees a difference and fills the list, even when the targets are the
    // same members as for the last item.
    listed.clear();
    members->RemoveAllItems();
    title->SetText(GetText_Interface(form->title));
    everybody->SetText(GetText_Interface(kEverybody));
    for (CDUIButton* const button : buttons)
        button->SetText(GetText_Interface(form->button));
    Show();
    return true;
}

void CFSelectSol::Show()
{
    SetVisible(true);
    // Must follow SetVisible, since Action does nothing while the window is hidden. It fills the
    // list now instead of at the next timed run.
    Action();
}

void CFSelectSol::EnableSquadButtons(bool on)
{
    for (CDUIButton* const button : buttons)
        button->SetEnabled(on);
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFSelectSol::Action()
{
    const cltCharClient* const self = FindOwnChar();
    const bool revives = useKind == kRevive || useKind == kReviveAll;
    if (!IsVisible() || !item)
        return;
    // A window for reviving closes once a battle starts; the two other kinds stay open.
    if (!self || (revives && self->IsInBattle()))
        return CloseDialog();
    everybody->SetVisible(revives);
    // Stands before the comparison with the old list, so that buttons switched off by UseOnSlot
    // work again even when the list is unchanged.
    EnableSquadButtons(true);
    const std::vector<uint8_t> targets = FindTargets(item.GetUnique(), useKind);
    if (targets.empty())
        return CloseDialog();
    // The same places in the same order: neither the lines are rebuilt nor the request at the end
    // sent.
    if (std::ranges::equal(targets, listed, {}, {}, &PickedMember::GetPlace))
        return;
    listed.clear();
    std::ranges::transform(targets, std::back_inserter(listed), PickedMember::InSquad);
    members->RemoveAllItems();
    for (size_t row = 0; row < kRows; row++)
    {
        // Button and line share their row number, which UseOnSlot uses as the index into listed.
        buttons[row]->SetVisible(row < listed.size());
        if (row >= listed.size())
            continue;
        CDUIListBoxItem line;
        line.SetColumnText(0, FindOwnPerson()->GetSolName(targets[row]));
        line.SetColumnText(1, Format(u"%d", FindOwnPerson()->GetSol(targets[row])->GetLevel()));
        members->AddItem(line);
    }
    CDialogInterface::Send(GAMEMSG_REQUEST_ACTIONUSERESERVEITEM, int32_t(0));
}

// --- Using it --------------------------------------------------------------------------------------------------------

bool CFSelectSol::Send(int32_t kind, const PickedMember& target)
{
    // What the player clicked, wherever it lies; another one of its kind only when that is gone.
    const PickedItem used = kind == useKind && item.IsThere() ? item : BagSearch::FindUsable(kind);
    // False when neither the clicked item nor another of the kind is found, or when the request
    // could not be sent.
    return used && CDialogInterface::Send(UseRequestOf(used), MakeUse(used, target));
}

static void TellWhyNot(int32_t first, int32_t second, int32_t other)
{
    // The first mark that is set decides: marks[0] gives the first text, else marks[1] the second,
    // else the third. Callers must have checked that there is an own person.
    const auto& marks = FindOwnPerson()->GetRefusalMarks();
    CDialogInterface::Tell(NotifyText(marks[0] ? first : marks[1] ? second : other), kLineGold);
}

void CFSelectSol::UseOnSlot(int32_t row)
{
    // The cast turns a negative row into a huge number, so one comparison catches both ends.
    if (size_t(row) >= listed.size() || !FindOwnPerson())
        return;
    const PickedMember target = listed[size_t(row)];
    // Worked out afresh, since the member may have stopped being a target after the list was last
    // filled.
    const std::vector<uint8_t> targets = FindTargets(item.GetUnique(), useKind);
    EnableSquadButtons(false); // until the list has been looked over again
    if (std::ranges::find(targets, target.GetPlace()) == targets.end())
        return;
    const cltSolInfo& sol = *FindOwnPerson()->GetSol(target.GetPlace());
    // In the window of an item that revives everybody, the button of a row revives one member, so
    // it looks for a kRevive item instead.
    if (!Send(useKind == kReviveAll ? kRevive : useKind, target))
    {
        if (useKind == kRevive || useKind == kReviveAll)
            TellWhyNot(1375, 1376, 1374);
        return;
    }
    pclClient->QueueEffectSound(kUsed);
    if (useKind == kRevive && sol.GetKindInfo())
        pclClient->QueueEffectSound(int16_t(sol.GetKindInfo()->GetSoundEvent(0)));
    // After a cure or a single revival the window stays for the next member, until Action finds no
    // target.
    if (useKind == kRecover || useKind == kReviveAll)
        CloseDialog();
}

void CFSelectSol::UseGroupItem()
{
    if (!FindOwnPerson())
        return;
    // Sent with place 0 as the target, though the use kind is the one for everybody.
    if (!Send(kReviveAll, PickedMember::InSquad(0)))
        return TellWhyNot(1378, 1377, 1377);
    pclClient->QueueEffectSound(kUsed);
    Hide();
}
