/*
 * Reads the table of battlefield rooms, loads and saves the objects placed on a field, and
 * converts between map cells and pixels of a ground picture. A room record carries the map and the
 * file numbers; the object file number leads through GetPath to Load and Save, which work on one
 * header followed by raw object records. BattlefieldPlan remembers the picture and the map size
 * set by Show, and both conversions depend on these two, so Show has to come first.
 */
#include "tools/BattlefieldPlan.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "engine/world/NMapFile.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Image.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <cstring>

std::vector<BattlefieldRoom> LoadBattlefieldRooms()
{
    std::vector<BattlefieldRoom> rooms;
    std::u16string_view cells[57];
    // Columns count from 1 as in the table, the array from 0: number(57) reads cells[56], the last
    // one there is.
    const auto number = [&](int32_t column) { return int32_t(ParseInteger(cells[column - 1])); };
    ReadTable(
        Format(u"Serverinfo/%s/BattleField/BattleFieldRoomInfo.ndt", GetLanguageFolder()), nullptr,
        [&] { rooms.push_back({ .map = number(3), .triggerFile = number(34), .objectFile = number(57) }); }, cells);
    return rooms;
}

// --- What stands there -----------------------------------------------------------------------------------------------

namespace
{
    struct FileHead
    {
        static constexpr int32_t kSize = 36;

        int32_t size = kSize;
        SysTime saved;
        int32_t sizeAgain = kSize;
        int32_t number = 0, sides = 8, count = 0;
    };
    // Load and Save copy the header as raw bytes, so its layout is the file format, and a changed
    // field would shift the records behind it.
    static_assert(sizeof(FileHead) == FileHead::kSize);
}

std::u16string BFPlacedObject::GetName() const { return std::u16string(name); }

std::u16string BFObjectFile::GetPath(int32_t number) { return Format(u"NBattleField/ObjectData/%d.BFO", number); }

bool BFObjectFile::Load(std::u16string_view path)
{
    // Cleared before the file is tried, so a failed load leaves no objects; number changes only
    // once a whole header has been read.
    objects.clear();
    const std::optional<std::string> bytes = platform::ReadFile(path);
    FileHead head;
    if (!bytes || bytes->size() < sizeof head)
        return false;
    std::memcpy(&head, bytes->data(), sizeof head);
    number = head.number;
    // The header's count is not taken at its word: a negative one becomes 0, a large one is cut to
    // the whole records present. With 300 bytes behind the header, 300 / 144 gives 2, even if
    // count says 5.
    const size_t there = (bytes->size() - sizeof head) / sizeof(BFPlacedObject);
    objects.resize(std::min(there, size_t(std::max(head.count, 0))));
    std::memcpy(
        static_cast<void*>(objects.data()), bytes->data() + sizeof head, objects.size() * sizeof(BFPlacedObject));
    return true;
}

// The common ones first, then side by side.
bool BFObjectFile::Save(std::u16string_view path) const
{
    std::vector<BFPlacedObject> sorted = objects;
    // kCommon is -1 and so sorts before sides 0 to 7. The stable sort keeps the order within a
    // side, from which the places follow: sides -1, -1, 0, 0, 0 get places 0, 1, 0, 1, 2. Only the
    // copy is renumbered, not objects.
    std::ranges::stable_sort(sorted, {}, &BFPlacedObject::side);
    for (size_t i = 0; i < sorted.size(); i++)
        sorted[i].place = i && sorted[i].side == sorted[i - 1].side ? uint16_t(sorted[i - 1].place + 1) : 0;
    const FileHead head{ .saved = platform::Clock::LocalTime(), .number = number, .count = int32_t(sorted.size()) };
    std::string bytes(reinterpret_cast<const char*>(&head), sizeof head);
    bytes.append(reinterpret_cast<const char*>(sorted.data()), sorted.size() * sizeof(BFPlacedObject));
    return platform::WriteFile(path, bytes);
}

// --- The ground ------------------------------------------------------------------------------------------------------

bool BattlefieldPlan::Show(CDUIImageStatic& newPicture, int32_t map)
{
    // Kept as a plain pointer and used by later calls, so the control must outlive its use here.
    picture = &newPicture;
    const char* const name = GetMapTypeName(pclLogic->GetMapManager().GetMapType(map));
    NMapFile file;
    if (!name || !file.Open(Format("nmap\\%s\\%s.Map", name, name).c_str()))
        return false;
    const CellKey blocks = file.GetMapSize(), ofBlock = file.GetCellsPerBlock();
    // The size in cells is blocks times cells per block, at least 1 each way because ToDialog
    // divides by it.
    cells = { std::max(blocks.x * ofBlock.x, 1), std::max(blocks.y * ofBlock.y, 1) };
    const std::u16string ground = ToUtf16(Format("NMap\\%s\\%s.dds", name, name));
    picture->SetTexture(ground.c_str());
    if (const platform::ImageInfo info = platform::ReadImageInfo(ground); info.width > 0)
        picture->SetTextureRect({ 0, 0, info.width, info.height });
    return true;
}

// Takes the dialog's and the picture's corner off the cursor position, then scales pixels to
// cells, multiplying first to keep precision: 100 pixels into a picture 512 wide showing 256 cells
// is cell 50. A cursor outside the picture gives the nearest edge cell.
Point BattlefieldPlan::GetCellUnderMouse() const
{
    if (!picture)
        return {};
    const CDUIDialog& dialog = *picture->GetDialog();
    const Point at = dialog.GetResourceManager()->GetCursorPos();
    const Rect box = picture->GetBoundingBox();
    return { std::clamp((at.x - dialog.GetX() - box.left) * cells.width / std::max(box.Width(), 1), 0, cells.width - 1),
        std::clamp((at.y - dialog.GetY() - box.top) * cells.height / std::max(box.Height(), 1), 0, cells.height - 1) };
}

Rect BattlefieldPlan::ToDialog(Rect area) const
{
    const Rect box = picture ? picture->GetBoundingBox() : Rect();
    const auto x = [&](int32_t cell) { return box.left + cell * box.Width() / cells.width; };
    const auto y = [&](int32_t cell) { return box.top + cell * box.Height() / cells.height; };
    // An area is at least 2 pixels each way, or small ones would vanish. With 1000 cells on 400
    // pixels, cells 10 to 12 both land on 4, and the right edge becomes 6.
    return { x(area.left), y(area.top), std::max(x(area.right), x(area.left) + 2),
        std::max(y(area.bottom), y(area.top) + 2) };
}
