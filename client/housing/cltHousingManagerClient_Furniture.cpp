// The furniture of the house: its records, and the pieces that stand for them in the scene.
#include "core/Log.h"
#include "core/Utf.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHousePreviewDlg.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/housing/HouseNecessities.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationPanel.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "present/cltTextMotion.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>

using namespace DECSYS;

enum FurnitureClass : int32_t
{
    kFurnitureClass = 62,
    kCoverClass = 64,
    kFixtureClass = 66,
};
static constexpr int32_t kChestKind = 3;

// --- Records ---------------------------------------------------------------------------------------------------------

SofumRecord* cltHousingManagerClient::FindSofum(int32_t number)
{
    const std::span<SofumRecord> pieces = GetPieces();
    const auto found = number < 0 ? pieces.end() : std::ranges::find(pieces, number, &SofumRecord::number);
    return found == pieces.end() ? nullptr : &*found;
}

// Here the number is also the index; one outside the store is dropped silently.
void cltHousingManagerClient::SetSofum(int32_t number, const SofumRecord& record)
{
    if (number >= 0 && number < kSofumRecords)
        sofums[size_t(number)] = record;
}

void cltHousingManagerClient::SetSofumPage(int32_t page, std::span<const SofumRecord> records)
{
    // Page 1 begins at kSofumPage. Records beyond one page are cut off, and a shorter list leaves
    // the rest of the page as it was.
    if (page == 0 || page == 1)
        std::copy_n(records.begin(), std::min<size_t>(records.size(), kSofumPage), sofums.begin() + page * kSofumPage);
}

void cltHousingManagerClient::UpdateSofum(const SofumRecord& record)
{
    for (SofumRecord& known : sofums)
        if (known.number == record.number && known.code == record.code)
            known = record;
}

const SofumKind* cltHousingManagerClient::GetKind(const SofumRecord& record)
{
    // A code of 0 marks an empty record, while number 0 is a valid piece.
    const bool isThere = record.number >= 0 && record.code > 0;
    return isThere ? pclLogic->GetHousingSofumInfo().FindListEntryById(record.code) : nullptr;
}

const cltItemInfo* cltHousingManagerClient::GetItem(const SofumRecord& record)
{
    const SofumKind* const kind = GetKind(record);
    return kind ? FindItemInfo(kind->item) : nullptr;
}

// A record without a start or without hours has no term and does not wear out; neither does
// anything while the date is unknown.
bool cltHousingManagerClient::IsWorn(const SofumRecord& record)
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    return now && record.period.start > 0 && record.period.hours > 0 && IsHourPeriodOver(*now, record.period);
}

static bool IsChest(const cltItemInfo& item)
{
    return item.GetClass() == ItemClass::HouseFurniture && item.GetSubtype() == kChestKind;
}

int32_t cltHousingManagerClient::CountPlacedChests() const
{
    return int32_t(std::ranges::count_if(sofums,
        [](const SofumRecord& record)
        {
            const cltItemInfo* const item = GetItem(record);
            return record.isPlaced && item && IsChest(*item);
        }));
}

int32_t cltHousingManagerClient::CountCrafted() const
{
    return int32_t(std::ranges::count_if(sofums,
        [](const SofumRecord& record)
        {
            const cltItemInfo* const item = GetItem(record);
            return record.isPlaced && item && item->GetClassValue(kCraftValue) > 0;
        }));
}

// Counts what the furniture limit applies to, whether placed or stored; wallpaper on the wall and
// HouseMyHome items are left out. The sum is capped as it grows, so with a limit of 50 a store of
// 53 reports 50.
int32_t cltHousingManagerClient::CountFurniture() const
{
    int32_t count = 0;
    for (const SofumRecord& record : sofums)
    {
        const cltItemInfo* const item = GetItem(record);
        const bool counts = item && record.number > 0 && item->GetClass() != ItemClass::HouseMyHome &&
                            !(record.isPlaced && item->GetClass() == ItemClass::HouseWallpaper);
        count = std::min<int32_t>(count + counts, info.furnitureLimit);
    }
    return count;
}

int32_t cltHousingManagerClient::SumSofumScore() const
{
    int32_t sum = 0;
    for (const SofumRecord& record : sofums)
        if (record.number >= 0 && record.isPlaced)
            sum += record.score & 0xFF;
    return sum;
}

int32_t cltHousingManagerClient::CountUsedChestSlots() const
{
    // The house may have fewer slots than the array, so what lies beyond its capacity is not
    // counted.
    const std::span slots(info.chest, std::min<size_t>(info.capacity, kHouseChestSlots));
    return int32_t(std::ranges::count_if(
        slots, [](const HouseChestSlot& slot) { return slot.item.unique > 0 && slot.chest > 0; }));
}

// Unlike the count above, this goes through the whole array, whatever the capacity.
bool cltHousingManagerClient::IsChestEmpty(int32_t sofum) const
{
    return std::ranges::none_of(
        info.chest, [=](const HouseChestSlot& slot) { return slot.chest == sofum && slot.item.unique > 0; });
}

// A piece whose number was taken has another one now, by which what stands on it has been noted.
void cltHousingManagerClient::NoteNumbers()
{
    // Pieces that hang nowhere, or whose record is not placed, are left as they are. The rest get
    // the current id and the key of their surface, by which PlaceDecoration finds it again.
    for (const auto& piece : GetDecorations().GetDecorations())
        if (SofumRecord* const record = piece->GetSpace() ? FindSofum(GetSofumNumber(*piece)) : nullptr;
            record && record->isPlaced)
        {
            record->instance = int32_t(piece->GetUniqueId());
            record->space = ToUtf16(piece->GetSpace()->GetKeyName());
        }
}

// Sends the whole layout, one message a page, each with the facilities as well. The dialogs are
// closed and the numbers noted first, so that the copies hold the final state.
void cltHousingManagerClient::SaveSofumLayout(uint8_t flag)
{
    constexpr WindowId kDesign[] = { CFHouseHoldDesignDlg::kId, CFPopupFurnitureRotateDlg::kId,
        CFHouseObjRClickDlg::kId, CFHousePreviewDlg::kId };
    for (const WindowId dialog : kDesign)
        pclClient->CloseDialog(dialog);
    pclClient->SetPlacingKind(0);
    NoteNumbers();
    const cltPersonInfoChild* const self = FindOwnPerson();
    for (int32_t page = 0; page < kSofumRecords / kSofumPage; page++)
    {
        HouseLayoutRequest request{ .page = page };
        std::copy_n(sofums.begin() + page * kSofumPage, kSofumPage, request.body.records);
        std::ranges::copy(info.facilities, request.body.facilities);
        // If the own person cannot be found, 0 is sent in place of his number.
        request.body.values[0] = self ? self->GetPersonId().value : 0;
        request.body.values[1] = info.serial;
        request.body.flag = flag;
        pclClient->SendMsg(cltMsg(HouseLayoutRequest::kType, request));
    }
}

// The second half comes last, and ends the furnishing.
void cltHousingManagerClient::OnLayout(const HouseLayout& layout)
{
    SetSofumPage(layout.page, layout.body.records);
    if (layout.page < 1)
        return;
    std::ranges::copy(layout.body.facilities, info.facilities);
    SetEditMode({});
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Other flags carry no popularity, and the values shown before remain.
    if (layout.body.flag == 1)
        std::ranges::copy(layout.body.values, info.popularity);
    if (layout.body.flag == 1 && self && self->GetPersonId().value == layout.owner)
        ShowLine(InterfaceText(4399).WithValues(layout.body.values[1], layout.body.values[0]));
}

// --- Pieces ----------------------------------------------------------------------------------------------------------

int32_t cltHousingManagerClient::GetSofumNumber(const NDecoration& decoration) const
{
    // The number travels with the piece as a property. One that was never numbered gives -1, which
    // the searches here treat as not found.
    const auto* const number = decoration.properties.Find<NPropertyCountID>();
    return number ? number->value : -1;
}

NDecoration* cltHousingManagerClient::FindSofumDecoration(int32_t number) const
{
    if (decorations && number >= 0)
        for (const auto& decoration : decorations->GetDecorations())
            if (GetSofumNumber(*decoration) == number)
                return decoration.get();
    return nullptr;
}

// The look of a facility is tried first, then the usual one of its kind, so a garden without a
// look for its level still appears. The piece is made but stands nowhere yet: the caller has to
// place or destroy it. Null means neither look could be made.
NDecoration* cltHousingManagerClient::CreateSofumDecoration(const SofumRecord& record)
{
    const SofumKind* const kind = GetKind(record);
    NDecoration* made = nullptr;
    for (const int32_t look : { GetFacilityDecoration(record), kind ? kind->decoration : 0 })
        if (!made && look > 0)
            made = GetDecorations().CreateDecoration(look, uint32_t(record.instance));
    if (made)
        made->properties.Set<NPropertyCountID>(int32_t(record.number));
    return made;
}

// Gives 0 for a piece that is no facility; CreateSofumDecoration then turns to the kind's own
// look.
int32_t cltHousingManagerClient::GetFacilityDecoration(const SofumRecord& record) const
{
    const int32_t facility = FindFacilityOf(record.number);
    return facility >= 0 && facility < kHouseFacilities
               ? pclClient->GetHousingFacilityManager().GetFacilityTextId(info.facilities[facility].level, record.code)
               : 0;
}

// Placing needs the placement editor, so it is switched on for the moment and the running one is
// set again whether this succeeds or not. On failure the piece still exists and remains the
// caller's to destroy.
bool cltHousingManagerClient::PlaceOnCell(NDecoration& decoration, Point cell)
{
    const NWorldManager* const world = GetDecorations().GetWorld();
    if (!world)
        return false;
    const NiPoint3 place = world->GetPath().GetPathCellCenter(CellKey(cell.x, cell.y));
    GetDecorations().SetEditor(EditorKind::Placement);
    // The second step is skipped when the first finds no surface.
    const bool stands = GetDecorations().GetPlacement().PlaceOnPickedSpace(decoration, place.x, place.y) &&
                        GetDecorations().GetPlacement().Drop(decoration);
    GetDecorations().SetEditor(EditorKind::Running);
    return stands;
}

// What the server puts before the house now and then.
void cltHousingManagerClient::PlaceCellDecoration()
{
    NDecoration* const piece =
        info.cellDecoration > 0 ? GetDecorations().CreateDecoration(info.cellDecoration) : nullptr;
    if (piece && !PlaceOnCell(*piece, { info.cellX, info.cellY }))
        GetDecorations().DestroyDecoration(piece);
}

// A garden or a workshop has grown, come or gone.
void cltHousingManagerClient::ReplaceFacility(const HouseFacilityChange& change)
{
    SofumRecord* const record = FindSofum(change.sofum.number);
    if (change.index < 0 || change.index >= kHouseFacilities)
        return;
    // Must be worked out before the next line, since the look depends on the level in
    // info.facilities; afterwards the old one could no longer be compared.
    const int32_t before = record ? GetFacilityDecoration(*record) : 0;
    info.facilities[change.index] = change.facility;
    SetSofum(change.sofum.number, change.sofum);
    NDecoration* const old = FindSofumDecoration(change.sofum.number);
    const bool isThere = change.facility.slot >= 0 && change.facility.slot < kHouseFacilities;
    // The records above are already updated, so a house still loading will come up right. If the
    // piece exists and its look is the same, it stays, and nothing flickers or loses its place.
    if (!isInside || isLoading || (isThere && old && before == GetFacilityDecoration(change.sofum)))
        return;
    isFurnishing = true;
    GetDecorations().DestroyDecoration(old);
    NDecoration* const piece = isThere ? CreateSofumDecoration(change.sofum) : nullptr;
    // The cell from the message is tried first, then the place in the record; a piece that fits
    // neither is removed again.
    if (piece && !PlaceOnCell(*piece, { change.x, change.y }) && !PlaceDecoration(*piece, change.sofum))
        GetDecorations().DestroyDecoration(piece);
    isFurnishing = false;
}

// Covers are laid on a surface, field pieces go to a cell, and the rest hang on a surface with
// position and rotation. False means the piece found no place; it is not destroyed here, so that
// FurnishHouse can try again.
bool cltHousingManagerClient::PlaceDecoration(NDecoration& decoration, const SofumRecord& record)
{
    const std::string name = ToUtf8(record.space);
    NDecorationSystem& system = GetDecorations();
    // The record normally holds the key that NotePlace wrote; a plain name is accepted as the
    // second choice.
    NDecorationSpace* space = system.FindSpace(name);
    space = space ? space : system.FindSpaceByName(name);
    if (auto* const panel = dynamic_cast<NDecorationPanel*>(&decoration))
    {
        if (!space || !panel->ApplyPanel(*space))
            return false;
        if (IsWorn(record))
            Tint(panel->GetNode(), system.GetColor(ColorState::LowDurability));
        // Remembers covers laid from the records, so that OnDecorationDeleted can tell them from
        // those the player has tried on since.
        if (isFurnishing)
            laidCovers.push_back(record.number);
        return true;
    }
    auto* const item = dynamic_cast<NDecorationItem*>(&decoration);
    if (!item)
        return false;
    // For field pieces the first two numbers are cells and not world coordinates: 12 and 34 mean
    // cell 12, 34. NotePlace writes them the same way.
    if (record.placement == SofumRecord::kOnField)
        return PlaceOnCell(*item, { int32_t(record.position[0]), int32_t(record.position[1]) });
    if (!space || !item->AttachToSpace(*space))
        return false;
    item->SetRotation(record.rotation); // first: it is fitted as it hangs
    item->Invoke("Fitting");
    item->SetPosition({ record.position[0], record.position[1], record.position[2] });
    const bool worn = IsWorn(record);
    // Kept as a property because Highlight has to know later which colour to give back.
    item->properties.Set<NPropertyLowDurability>(worn);
    if (worn)
        Tint(item->GetNode(), system.GetColor(ColorState::LowDurability));
    else
        RestoreTint(item->GetNode());
    return true;
}

// What stands on other pieces finds its place once those are there.
void cltHousingManagerClient::FurnishHouse()
{
    isFurnishing = true;
    NDecorationSystem& system = GetDecorations();
    ShowEditScene(info.editMode);
    Highlight(nullptr);
    supperStages.Clear();
    laidCovers.clear();
    // Taken from the back and asked anew each time, since destroying a piece changes the list
    // being walked.
    while (!system.GetDecorations().empty())
        system.DestroyDecoration(system.GetDecorations().back().get());
    std::vector<const SofumRecord*> waiting;
    for (const SofumRecord& record : GetPieces())
        if (record.isPlaced && GetKind(record))
            waiting.push_back(&record);
    // Goes round until a pass places nothing. If a vase is listed before its table, the first pass
    // sets the table and the second the vase. Every useful pass shortens the list, so the loop
    // ends even when some pieces never fit.
    for (bool progress = true; progress && !waiting.empty();)
        progress = std::erase_if(waiting,
            [&](const SofumRecord* record)
            {
                NDecoration* const piece = CreateSofumDecoration(*record);
                if (piece && PlaceDecoration(*piece, *record))
                    return true;
                // The failed piece is removed and made afresh in the next pass, so none is left in
                // the scene without a place.
                system.DestroyDecoration(piece);
                return false;
            });
    for (const SofumRecord* const record : waiting)
    {
        LogWarning("piece %d of the house finds no place on %s", record->number, record->space);
        // The pointers are to const records, so the index is taken from the distance to the first
        // one. The piece goes back into the store and is not tried at the next furnishing.
        GetPieces()[size_t(record - GetPieces().data())].isPlaced = 0;
    }
    if (!IsShowHouse())
        PlaceCellDecoration();
    system.SetEditor(EditorKind::Running);
    isFurnishing = false;
    // The waiting pointers still refer to the records here; nothing in between may resize or
    // replace them.
    ReportLostFurniture(waiting);
    ShowSupperNotice();
    ShowFrame();
    // The old marks belonged to pieces that are gone, so this has to wait until the new ones
    // stand.
    marks.ShowAgain();
}

// Who comes while a supper is on sees how much is left of it.
void cltHousingManagerClient::ShowSupperNotice()
{
    auto* const notice = info.supperOn ? pclClient->GetOrOpenDialog<CFHouseSupperNoticeDlg>() : nullptr;
    if (notice && notice->IsVisible())
        supperStages.Play(info.supper); // the tables have been made anew
    else if (notice)
        notice->StartSupperNotice(info.supper, uint32_t(info.supperNotice), uint32_t(info.supperNotice2));
}

void cltHousingManagerClient::ReportLostFurniture(const std::vector<const SofumRecord*>& lost) const
{
    struct Report
    {
        int32_t owner = 0, count = 0;
        int32_t numbers[kSofumRecords] = {};
        int32_t codes[kSofumRecords] = {};
    };
    constexpr uint16_t kReport = 3334;
    // Guests stay silent, so the loss is reported once, by the owner.
    if (lost.empty() || !IsOwnedByPlayer() || info.startSwitch == 1)
        return;
    Report report{ info.owner, int32_t(lost.size()) };
    // Unused places hold -1, as 0 would be a real number; the codes beside them stay 0.
    std::ranges::fill(report.numbers, -1);
    for (size_t i = 0; i < lost.size(); i++)
    {
        // The position in sofums is sent, so the pointers must lead into that array.
        report.numbers[i] = int32_t(lost[i] - sofums.data());
        report.codes[i] = lost[i]->code;
    }
    pclClient->SendMsg(cltMsg(kReport, report));
}

static int8_t PlacementOf(SpaceKind kind)
{
    switch (kind)
    {
        case SpaceKind::Floor:
        case SpaceKind::Table: return SofumRecord::kStands;
        case SpaceKind::Curtain:
        case SpaceKind::Wall: return SofumRecord::kHangs;
        case SpaceKind::Field: return SofumRecord::kOnField;
        case SpaceKind::Wallpaper: return SofumRecord::kWallpaper;
        case SpaceKind::Tile: return SofumRecord::kTile;
        default: return SofumRecord::kNowhere;
    }
}

// Where and how it stands.
static void NotePlace(SofumRecord& record, const NDecoration& decoration, const NWorldManager* world)
{
    record.instance = int32_t(decoration.GetUniqueId());
    record.placement = PlacementOf(decoration.GetSpec().GetSpaceKind());
    record.isPlaced = 1;
    if (const auto* const item = dynamic_cast<const NDecorationItem*>(&decoration))
    {
        const NiPoint3& place = item->GetPosition();
        std::ranges::copy(std::initializer_list<float>{ place.x, place.y, place.z }, record.position);
        record.rotation = item->GetRotation();
        // Replaces x and y with the cell of the node in the world, the form PlaceDecoration
        // expects for the field; the third number keeps the height.
        if (world && record.placement == SofumRecord::kOnField)
        {
            const CellKey cell = world->GetPath().WorldToPathCell(item->GetNode()->GetWorldTranslate());
            record.position[0] = float(cell.x);
            record.position[1] = float(cell.y);
        }
    }
    record.space = ToUtf16(decoration.GetSpace()->GetKeyName());
}

// Writes the list of the show house anew from what stands in the scene. Pieces without a surface
// or a known kind are left out, and the others are numbered in order from 0, so the third one
// noted is number 2.
void cltHousingManagerClient::NoteWares()
{
    if (!IsShowHouse())
        return;
    const cltHousingSofumInfo& kinds = pclClient->GetHousingSofumInfo();
    wares.clear();
    for (const auto& piece : GetDecorations().GetDecorations())
        if (const SofumKind* const kind = piece->GetSpace() ? kinds.FindByDecoration(piece->GetSpec().id) : nullptr)
        {
            SofumRecord& record = wares.emplace_back();
            record.number = int16_t(wares.size() - 1);
            record.code = int16_t(kind->code);
            NotePlace(record, *piece, GetDecorations().GetWorld());
            // The piece takes the new number too, otherwise searches by number would lead to
            // another record.
            piece->properties.Set<NPropertyCountID>(int32_t(record.number));
        }
}

void cltHousingManagerClient::StoreDecorationPlacement(NDecoration& decoration)
{
    SofumRecord* const record = FindSofum(GetSofumNumber(decoration));
    if (!record || !decoration.GetSpace())
        return;
    NotePlace(*record, decoration, GetDecorations().GetWorld());
    // A chest gets its share of the capacity when first placed; one that has a score keeps it. The
    // chest already counts as placed in the sum, but with a score of 0 it adds nothing.
    if (const cltItemInfo* const item = GetItem(*record); item && IsChest(*item) && !record->score)
    {
        constexpr int32_t kPlaces = 14;
        const int32_t room = std::max(info.capacity - SumSofumScore(), 0), places = item->GetClassValue(kPlaces);
        // With a capacity of 60 and 50 given out, 10 are left: a chest for 15 gets 10. The notice
        // also comes when the room is used up exactly.
        record->score = uint16_t(std::min(places, room));
        if (room <= places)
        {
            CDialogInterface::Tell(NotifyText(1875));
            pclClient->QueueEffectSound(179);
        }
    }
    if (auto* const design = pclClient->GetDialog<CFHouseHoldDesignDlg>())
        design->OnPiecePlaced(record->number);
}

// Puts a piece back where its record says, undoing a move that was not stored. An item is taken
// off its surface first, even if no record is found for it.
bool cltHousingManagerClient::ReplaceDecoration(NDecoration& decoration)
{
    const SofumRecord* const record = FindSofum(GetSofumNumber(decoration));
    if (auto* const item = dynamic_cast<NDecorationItem*>(&decoration))
        item->DetachFromSpace();
    return record && PlaceDecoration(decoration, *record);
}

// What is taken off goes back into the store, but covers that were laid earlier are used up.
void cltHousingManagerClient::OnDecorationDeleted(NDecoration& decoration)
{
    // Outside furniture editing, deletions come from the program and not the player, and must
    // leave the records alone.
    if (isFurnishing || !info.editMode || editKind != HouseEditMode::kFurniture)
        return;
    SofumRecord* const record = FindSofum(GetSofumNumber(decoration));
    if (!record)
        return;
    const bool isCover = record->placement == SofumRecord::kWallpaper || record->placement == SofumRecord::kTile;
    // A cover in laidCovers loses everything but its number, which empties the record. One tried
    // on during this editing is just marked as not placed and can be used again.
    if (isCover && record->isPlaced && std::ranges::find(laidCovers, record->number) != laidCovers.end())
        *record = { .number = record->number };
    else
        record->isPlaced = 0;
}

void cltHousingManagerClient::Highlight(NDecoration* piece)
{
    if (piece == highlighted)
        return;
    // The piece may have been destroyed since it was lit, so the old pointer is checked against
    // the living ones before it is touched.
    if (NDecoration* const before = highlighted; before && GetDecorations().IsLiveDecoration(before))
    {
        const auto* const worn = before->properties.Find<NPropertyLowDurability>();
        const DecorationColor& color = GetDecorations().GetColor(ColorState::LowDurability);
        // A worn piece gets its warning colour back; simply restoring it would make it look new.
        if (worn && worn->value)
            before->Invoke("ChangeColor", { .color = color.color, .alpha = color.alpha });
        else
            before->Invoke("RestoreColor");
    }
    highlighted = piece;
    if (piece)
        piece->Invoke("Highlight");
}

bool cltHousingManagerClient::SetCursorForDecoration(int32_t x, int32_t y)
{
    constexpr int32_t kSeat = 25, kBed = 26, kSupper = 27;
    if (info.editMode || !isInside)
        return false;
    // The light follows the mouse over every piece, even one that offers nothing and so gets no
    // cursor.
    NDecoration* const piece = GetDecorations().GetCurrentEditor().PickDecorationAt(x, y, true);
    Highlight(piece);
    if (!piece || !piece->GetEntity())
        return false;
    const auto can = [&](std::string_view use) { return piece->GetEntity()->FindBehavior(use) != nullptr; };
    const auto* const cursor = piece->properties.Find<NPropertyCursorType>();
    // The first use that fits decides, so a seat that also has a dialog shows the seat. A piece
    // with a dialog takes its own cursor, or the usual one if it has none or a negative one;
    // without any use the result is -1 and the cursor is left to others.
    const int32_t kind = can("Seating") || can("MenuSeating")     ? kSeat
                         : can("Sleeping") || can("MenuSleeping") ? kBed
                         : can("SupperBuf")                       ? kSupper
                         : !can("Dialog") && !can("OnlyDialog")   ? -1
                         : cursor && int32_t(cursor->value) >= 0  ? int32_t(cursor->value)
                                                                  : int32_t(CursorType::Usual);
    if (kind >= 0)
        pclClient->SetCursorKind(kind);
    return kind >= 0;
}
