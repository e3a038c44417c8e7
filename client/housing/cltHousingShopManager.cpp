/*
 * Takes the player into a furniture show house, keeps the table of its pieces, and lets him try
 * floor panels or look for a piece on the market. EnterShop sets the client's furniture shop mode,
 * which WriteShopFile requires and ResetShop clears. LoadShopTable and WriteShopFile share one
 * table file, so their columns must stay in the same order. PreviewTilePanel and BuyShowFurniture
 * both begin with a decoration's spec id and find the item that belongs to it.
 */
#include "game/housing/cltHousingShopManager.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "dialogs/housing/CFFunitureMenuDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/housing/NDecorationPanel.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "platform/File.h"
#include "ui/CDialogInterface.h"

static constexpr const char16_t* kTable = u"housing\\FunitureShopInfo.ndt";

bool cltHousingShopManager::EnterShop(Mode mode)
{
    constexpr uint16_t kRequest = 3357;
    constexpr int32_t kShopHouse = -1000;
    const cltCharClient* const self = FindCharacter(kOwnSlot);
    // Nobody enters from a battle or a battle room, nor with both house flags set. The test comes
    // first, so a refusal leaves the shop mode as it was.
    if (!self || self->IsInBattle() || self->GetBattleRoomIndex() >= 0 || self->AreBothHouseFlagsSet())
        return false;
    // Set on each entry, so coming in by another mode also clears a flag left from an earlier
    // decorator visit.
    pclClient->SetFurnitureShopMode(mode == kDecorator);
    return pclClient->SendMsg(cltMsg(kRequest, sizeof kShopHouse, &kShopHouse));
}

void cltHousingShopManager::ResetShop()
{
    pclClient->SetFurnitureShopMode(false);
    pclClient->CloseDialog(CFFunitureMenuDlg::kId);
}

std::vector<SofumRecord> cltHousingShopManager::LoadShopTable() const
{
    std::vector<SofumRecord> records;
    // These locals are bound to the columns in the call below; the lambda copies them into a
    // record for each row.
    int32_t code = 0, instance = 0, placement = 0;
    float place[4] = {};
    char16_t space[32] = {};
    ReadSection(
        kTable, nullptr, u"FunitureList",
        [&]
        {
            SofumRecord& record = records.emplace_back();
            // The record is already in the list, hence the minus one: the first row gets number 0,
            // the third number 2.
            record.number = int16_t(records.size() - 1);
            record.code = int16_t(code);
            record.instance = instance;
            record.placement = int8_t(placement);
            std::copy_n(place, 3, record.position);
            // The fourth of the placing numbers is the rotation; the first three are the position.
            record.rotation = place[3];
            record.isPlaced = 1;
            record.space = space;
        },
        code, instance, placement, place[0], place[1], place[2], place[3], space);
    return records;
}

bool cltHousingShopManager::WriteShopFile(std::span<const SofumRecord> records) const
{
    std::u16string lines = u"[FunitureList]\r\n//SofumUnique BindingID SofumType x y z SpaceName\r\n";
    size_t written = 0;
    for (const SofumRecord& record : records)
    {
        // Pieces that are not placed, or have no item, are left out and don't count as written.
        const cltItemInfo* const item = record.isPlaced ? cltHousingManagerClient::GetItem(record) : nullptr;
        if (!item)
            continue;
        const auto [x, y, z] = record.position;
        // The columns follow the order LoadShopTable reads them in. The item name stands behind a
        // comment mark, for human readers only.
        lines += Format(u"%d\t%d\t%d\t%f\t%f\t%f\t%f\t%s\t//%s\r\n", record.code, record.instance, record.placement, x,
            y, z, record.rotation, record.space, item->GetName());
        written++;
    }
    // Stops before the disk is touched, so an empty list leaves the table as it is.
    if (!written || !pclClient->IsFurnitureShopMode())
        return false;
    // What the file already holds is kept and the new section goes behind it. A missing file
    // starts with the UTF-16 little-endian byte order mark.
    std::string bytes = platform::ReadFile(kTable).value_or("\xFF\xFE");
    bytes.append(reinterpret_cast<const char*>(lines.data()), lines.size() * sizeof(char16_t));
    return platform::MakeFolders(u"housing") && platform::WriteFile(kTable, bytes);
}

bool cltHousingShopManager::PreviewTilePanel(const DECSYS::NDecoration& sample) const
{
    constexpr int16_t kPutDown = 137;
    constexpr CellKey kFloors[] = { { 102, 43 }, { 143, 43 } };
    const SofumKind* const kind = pclClient->GetHousingSofumInfo().FindByDecoration(sample.GetSpec().id);
    const cltItemInfo* const item = kind ? FindItemInfo(kind->item) : nullptr;
    DECSYS::NDecorationSystem& system = pclClient->GetHousingManager().GetDecorations();
    // Checked before the editor is switched, so a refusal needs no undoing.
    if (!item || item->GetClass() != ItemClass::HouseWallpaper || !system.GetWorld())
        return false;
    // Painting needs this editor, and the method must reach its end to put the Running one back;
    // the loop therefore skips floors with continue and never returns.
    system.SetEditor(DECSYS::EditorKind::Paint);
    DECSYS::NEditorPaint& paint = system.GetPaint();
    paint.SetPaintKind(DECSYS::SpaceKind::Tile);
    bool isLaid = false;
    for (const CellKey floor : kFloors)
    {
        const NiPoint3 place = system.GetWorld()->GetPath().GetPathCellCenter(floor);
        if (!paint.HoverAtWorldPoint(place.x, place.y, false))
            continue;
        // Compares the addresses of the specs, so two panels are alike only if they share one spec
        // object.
        if (paint.GetCurrentPanel() && &paint.GetCurrentPanel()->GetSpec() == &sample.GetSpec())
            continue; // they lie there already, and one walks on them
        isLaid = true;
        DECSYS::NDecoration* const tiles = system.CreateDecoration(kind->decoration);
        // A decoration that could not be applied is destroyed again, or it would stay in the
        // system without a place.
        if (tiles && !paint.ApplyCurrent(*tiles))
            system.DestroyDecoration(tiles);
        paint.ClearHover();
    }
    // Also clears the hover left by a floor that was skipped because its panel matched.
    paint.ClearHover();
    // Played once, even when both floors change.
    if (isLaid)
        pclClient->QueueEffectSound(kPutDown);
    system.SetEditor(DECSYS::EditorKind::Running);
    return isLaid;
}

// The market sells it.
void cltHousingShopManager::BuyShowFurniture(const DECSYS::NDecoration& piece) const
{
    const SofumKind* const kind = pclClient->GetHousingSofumInfo().FindByDecoration(piece.GetSpec().id);
    // The hero's admission is tested before the dialog is fetched, so a refusal opens no market.
    if (!kind || !CFMarketDlg::AdmitsHero())
        return;
    constexpr Point kBesideRoom = { 385, 80 };
    if (auto* const market = pclClient->GetOrOpenDialog<CFMarketDlg>())
    {
        market->SetPosition(kBesideRoom.x, kBesideRoom.y);
        // Variant and unique number both go into the search, so it looks for this very version of
        // the piece.
        market->Search(kind->item.unique, kind->item.variant);
    }
}
