/*
 * Builds a short menu for one piece of furniture and runs the entry the player picks. Open notes
 * the piece, has FindEntries decide what can be done with it and fits the window to the result;
 * Action closes the menu when it is left alone. Choose hides the menu and calls the entry's member
 * function, but only if the piece still exists. The piece belongs to the decoration system and can
 * vanish while the menu is open, so the handlers rely on that check.
 */
#include "dialogs/housing/CFHouseObjRClickDlg.h"

#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHousePreviewDlg.h"
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"
#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/NActor.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NDecoration.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingShopManager.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

using DECSYS::NDecoration;

const DialogLayout& CFHouseObjRClickDlg::Layout() const
{
    using D = CFHouseObjRClickDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::itemName>(7304, u"statictext_itemname", kLineCentre),
        Bind<&D::buttons>(7307, u"button_use%d", From(1), Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseObjRClickDlg/DLG_HouseObjRClickDlg.ddf",
        .dialog = u"dialog_House_ObjRClickDlg",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseObjRClickDlg, CFHouseObjRClickDlg::kId);

static const SofumKind* KindOf(const NDecoration& piece)
{
    return pclClient->GetHousingSofumInfo().FindByDecoration(piece.GetSpec().id);
}

static const cltItemInfo* ItemOf(const NDecoration& piece)
{
    // Null both for a piece without a kind and for a kind whose item is unknown; Open then shows
    // no menu.
    const SofumKind* const kind = KindOf(piece);
    return kind ? FindItemInfo(kind->item) : nullptr;
}

// What the piece offers first: a seat, a bed, its drawers. Then what can be done with any.
std::vector<CFHouseObjRClickDlg::Entry> CFHouseObjRClickDlg::FindEntries() const
{
    using D = CFHouseObjRClickDlg;
    // Open has set piece and found its item before calling this, so the result can be
    // dereferenced.
    const cltItemInfo& item = *ItemOf(*piece);
    if (item.GetClass() == ItemClass::HouseWallpaper && !House().IsShowHouse())
        return {}; // one covers a wall anew by laying something else
    // While editing, only moving and taking away are offered, and only to someone who may furnish.
    // A cover goes through Remove, other pieces through PutAway, which looks into the chest first.
    if (House().GetInfo().editMode)
    {
        if (!House().MayFurnish() || item.GetClass() == ItemClass::HouseMyHome)
            return {};
        if (House().GetEditKind() == HouseEditMode::kCovers)
            return { { 3339, &D::MoveCover }, { 4398, &D::Remove } };
        return { { 3339, &D::Move }, { 3340, &D::PutAway } };
    }
    std::vector<Entry> offered;
    const DECSYS::NEntity* const entity = piece->GetEntity();
    // Without an entity the name is empty and matches neither behavior below, so the menu simply
    // lacks that entry.
    const std::string_view does = entity ? entity->GetCurrentBehaviorName() : "";
    if (does == "MenuSeating")
        offered.push_back({ 3970, &D::Select<0> });
    else if (does == "MenuSleeping")
        offered.push_back({ 3971, &D::Select<1> });
    else if (entity && entity->FindBehavior("Dialog") && House().IsOwnedByPlayer())
        offered.push_back({ 3969, &D::OpenIt });
    // Removing and appraising exclude each other, while buying comes on top. In a show house
    // outside shop mode, a chair without an entity gets 3968 and 328, so two rows; in shop mode it
    // gets only 4398.
    if (House().IsShowHouse() && pclClient->IsFurnitureShopMode())
        offered.push_back({ 4398, &D::Remove });
    else if (item.GetClass() != ItemClass::HouseWallpaper)
        offered.push_back({ 3968, &D::Appraise });
    if (House().IsShowHouse() && !pclClient->IsFurnitureShopMode())
        offered.push_back({ 328, &D::Buy });
    if (entity && entity->FindBehavior("GiveItem") && House().IsOwnedByPlayer())
        offered.push_back({ 2083, &D::TakeGift });
    return offered;
}

void CFHouseObjRClickDlg::Open(NDecoration& newPiece, Point at)
{
    constexpr int32_t kRow = 20;
    // Set before FindEntries, which reads the piece from the member.
    piece = &newPiece;
    const cltItemInfo* const item = ItemOf(newPiece);
    entries = item ? FindEntries() : std::vector<Entry>();
    // Also closes a menu still open for another piece, whose entries have just been replaced.
    if (entries.empty())
        return Hide();
    itemName->SetText(item->GetName());
    for (size_t i = 0; i < buttons.size(); i++)
    {
        buttons[i]->SetVisible(i < entries.size());
        if (i < entries.size())
            buttons[i]->SetText(InterfaceText(entries[i].text).Get());
    }
    // The height is that of the name plus 20 for each entry, so three entries add 60. KeepOnScreen
    // comes after size and position because it needs both to be final.
    SetLocationAndSize(GetX(), GetY(), GetWidth(), itemName->GetHeight() + kRow * int32_t(entries.size()));
    SetPosition(at.x, at.y);
    KeepOnScreen();
    // Noted at each opening, so a menu moved to another piece gets its full time again.
    openedAt = pclClient->GetClock();
    Show();
}

void CFHouseObjRClickDlg::Action()
{
    constexpr uint32_t kPatience = 5000;
    if (IsVisible() && pclClient->GetClock() - openedAt > kPatience)
        Hide();
}

void CFHouseObjRClickDlg::Choose(int32_t index)
{
    // Hiding leaves entries and piece untouched, so both can still be used below, and the menu is
    // out of the way before the action opens another window.
    Hide();
    // As size_t a negative index becomes huge and fails the first test. The second asks the
    // decoration system about the pointer before anything reads through it.
    if (size_t(index) < entries.size() && House().GetDecorations().IsLiveDecoration(piece))
        (this->*entries[size_t(index)].run)();
}

void CFHouseObjRClickDlg::OpenIt()
{
    DECSYS::NDecorationSystem& system = House().GetDecorations();
    // Runs the behavior directly and leaves the entity's current one as it is, unlike Select.
    if (piece->GetEntity() && system.GetActor())
        piece->GetEntity()->RunBehavior("Dialog", *system.GetActor());
}

// The piece waits for the choice.
template <int32_t place>
void CFHouseObjRClickDlg::Select()
{
    // The template argument picks the name: 0 for the seat and 1 for the bed, as FindEntries
    // offers them.
    constexpr std::string_view behaviors[] = { "MenuSeating", "MenuSleeping" };
    DECSYS::NEntity* const entity = piece->GetEntity();
    DECSYS::NActor* const actor = House().GetDecorations().GetActor();
    if (!entity || !actor || !entity->SetCurrentBehavior(behaviors[place]))
        return;
    // Open was given the piece as non-const, so casting the const away is allowed. The property is
    // set before Evaluate, so that the behavior finds the choice made.
    const_cast<NDecoration*>(piece)->properties.Set<DECSYS::NPropertyMenuSelected>(true);
    entity->GetCurrentBehavior()->Evaluate(*actor);
}

void CFHouseObjRClickDlg::Appraise()
{
    const SofumKind* const kind = KindOf(*piece);
    if (auto* const dialog = pclClient->GetOrOpenDialog<cltFHouseGoodEyeDlg>())
    {
        // The kind can't be null here: entries exist only for a piece whose item, and so whose
        // kind, was found.
        dialog->SetGoodEyePiece(House().GetSofumNumber(*piece), kind->item);
        dialog->Show();
    }
}

void CFHouseObjRClickDlg::Move()
{
    if (auto* const design = pclClient->GetOrOpenDialog<CFHouseHoldDesignDlg>())
    {
        design->StartMove(const_cast<NDecoration&>(*piece));
        // Noted only when the design window could be had and the move has begun.
        NoteOwnDoing(53);
    }
}

void CFHouseObjRClickDlg::MoveCover()
{
    // Covers are laid anew through the preview window, other pieces through the design window in
    // Move.
    if (auto* const preview = pclClient->GetOrOpenDialog<CFHousePreviewDlg>())
        preview->RelocateDecoration(const_cast<NDecoration&>(*piece));
}

void CFHouseObjRClickDlg::PutAway()
{
    constexpr int16_t kSound = 139;
    // A piece with things in its chest stays where it is, and the player gets a notice instead.
    if (!House().IsChestEmpty(House().GetSofumNumber(*piece)))
        return Tell(NotifyText(1954));
    // Read before the piece is destroyed, since OnPiecePutAway needs the class when the piece is
    // gone.
    const ItemClass itemClass = ItemOf(*piece)->GetClass();
    House().GetDecorations().DestroyDecoration(piece); // the house's record follows
    NoteOwnDoing(54);
    pclClient->QueueEffectSound(kSound);
    // Only a design window that already exists is told; none is opened for this.
    if (auto* const design = pclClient->GetDialog<CFHouseHoldDesignDlg>())
        design->OnPiecePutAway(itemClass);
}

// Destroys the piece without the chest check, the sound and the note that PutAway has.
void CFHouseObjRClickDlg::Remove() { House().GetDecorations().DestroyDecoration(piece); }

void CFHouseObjRClickDlg::Buy() { pclClient->GetHousingSlots().BuyShowFurniture(*piece); }

void CFHouseObjRClickDlg::TakeGift()
{
    constexpr int32_t kWithered = 850;
    const SofumRecord* const record = House().FindSofum(House().GetSofumNumber(*piece));
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!record || !self)
        return;
    // A worn piece gives nothing: the player gets a notice and no request goes out.
    if (cltHousingManagerClient::IsWorn(*record))
        return Tell(NotifyText(kWithered));
    Send(HouseGiftRequest{ .person = self->GetPersonId().value, .sofum = record->number, .code = record->code });
}
