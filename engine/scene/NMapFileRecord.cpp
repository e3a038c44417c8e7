/*
 * Holds the blocks of a map as packed bytes, with a header and a table of where each block lies in
 * the file. Create and LoadAllBlocks set the header first, then SetSectionSizes derives the
 * section sizes from it, then MakeTable lays out the store; each step reads what the one before
 * has set. Editing goes through one shared set of sections: UnpackBlock fills them, the caller
 * changes them, PackBlock copies them back. Save writes the packed blocks, so changes that were
 * not packed are missing from the file.
 */
#include "engine/scene/NMapFileRecord.h"

#include "core/Utf.h"
#include "platform/Prompt.h"

#include <algorithm>

static constexpr int32_t kHeaderBytes = kMapPropertyCount * 4, kEntryBytes = NMapFile::kEntryFields * 4;

// Also sets the current block to -1, so that SetSection touches no table entry until a block is
// chosen.
void NMapFileRecord::FreeStore() { *this = {}; }

void NMapFileRecord::Create(MapType type, CellKey blockCounts, CellKey cellsPerBlock)
{
    FreeStore();
    header[kMapHeaderSize] = kHeaderBytes;
    header[kMapVersion] = NMapFile::kVersion;
    header[kMapType] = type;
    header[kMapBlocksX] = blockCounts.x;
    header[kMapBlocksY] = blockCounts.y;
    header[kMapCellsX] = cellsPerBlock.x;
    header[kMapCellsY] = cellsPerBlock.y;
    header[kMapDefaultLights] = 1;
    SetSectionSizes(false);
    MakeTable();
}

void NMapFileRecord::SetSectionSizes(bool pathAreas)
{
    const int32_t across = header[kMapCellsX], down = header[kMapCellsY];
    const int32_t corners = (across + 1) * (down + 1), cells = across * down;
    const bool blockMap = header[kMapType] == kBlockMap;
    // In the order of the section numbers. 32 by 32 cells have 33 * 33 = 1089 corners, so 4356
    // bytes of corner heights; the detail heights form a grid twice as fine, 65 * 65 * 4 = 16900
    // bytes. A size of 0 leaves the section empty, as several are in a whole map.
    const int32_t sizes[kMapSectionCount] = { blockMap ? corners * 4 : 0, blockMap ? corners * 12 : 0,
        blockMap ? corners * 16 : 0, cells * 8, blockMap || pathAreas ? cells * 8 : 0, blockMap ? cells * 20 : 0,
        (2 * across + 1) * (2 * down + 1) * 4 };
    for (int32_t section = 0; section < kMapSectionCount; section++)
        header[size_t(NMapFile::GetSizeProperty(section))] = sizes[section];
}

void NMapFileRecord::MakeTable()
{
    const int32_t count = header[kMapBlocksX] * header[kMapBlocksY];
    header[kMapTableOffset] = kHeaderBytes;
    header[kMapTableSize] = count * kEntryBytes;
    // The name stands between the table and the blocks, and only in a whole map.
    header[kMapNameOffset] = header[kMapType] == kWholeMap ? kHeaderBytes + count * kEntryBytes : 0;
    header[kMapNameSize] = header[kMapType] == kWholeMap ? int32_t(wholeMapBlock.size()) : 0;

    for (int32_t section = 0; section < kMapSectionCount; section++)
        sections[size_t(section)].assign(size_t(header[size_t(NMapFile::GetSizeProperty(section))]), std::byte(0));
    table.assign(size_t(count), {});
    blocks.assign(size_t(count), std::vector<std::byte>(GetBlockSize()));
    for (int32_t block = 0; block < count; block++)
    {
        table[size_t(block)][NMapFile::kEntryFlags] = -1;
        UpdateTableEntry(block);
    }
}

size_t NMapFileRecord::GetBlockSize() const
{
    size_t size = 0;
    for (const auto& section : sections)
        size += section.size();
    return size;
}

// The block's offset counts from the start of the file, those of its sections from the start of
// the block. The latter must follow the order in which PackBlock joins the sections: corner
// heights first, detail heights last.
void NMapFileRecord::UpdateTableEntry(int32_t block)
{
    auto& entry = table[size_t(block)];
    const int32_t size = int32_t(GetBlockSize());
    entry[NMapFile::kEntryOffset] = kHeaderBytes + header[kMapTableSize] + header[kMapNameSize] + block * size;
    entry[NMapFile::kEntrySize] = size;
    entry[NMapFile::kEntryCornerHeights] = 0;
    int32_t offset = int32_t(sections[kCornerHeights].size());
    for (int32_t section = kCornerNormals; section <= kCellRecords; section++)
    {
        entry[size_t(NMapFile::kEntryDetailHeights + section)] = offset;
        offset += int32_t(sections[size_t(section)].size());
    }
    entry[NMapFile::kEntryDetailHeights] = offset;
}

void NMapFileRecord::SetWholeMapModelName(std::string_view name)
{
    wholeMapBlock = {};
    // Takes at most 132 - 5 = 127 characters, so that byte 131 stays 0 and ends the name.
    std::copy_n(name.data(), std::min(name.size(), wholeMapBlock.size() - 5), &wholeMapBlock[4]);
}

int32_t NMapFileRecord::GetHeaderValue(int32_t id) const
{
    return id < 0 || id >= kMapPropertyCount ? -1 : header[size_t(id)];
}

bool NMapFileRecord::SetHeaderValue(int32_t id, int32_t value)
{
    if (id < 0 || id >= kMapPropertyCount)
        return false;
    header[size_t(id)] = value;
    return true;
}

bool NMapFileRecord::SetBlockEntry(int32_t field, int32_t value, int32_t block)
{
    if (field < 0 || field >= NMapFile::kEntryFields || block < 0 || block >= GetBlockCount())
        return false;
    table[size_t(block)][size_t(field)] = value;
    return true;
}

int32_t NMapFileRecord::GetBlockEntry(int32_t field, int32_t block) const
{
    return field < 0 || field >= NMapFile::kEntryFields || block < 0 || block >= GetBlockCount()
               ? -1
               : table[size_t(block)][size_t(field)];
}

// Overwrites the sections: changes to them that were not packed are lost.
bool NMapFileRecord::UnpackBlock(int32_t block)
{
    if (block < 0 || block >= GetBlockCount())
        return false;
    const std::byte* place = blocks[size_t(block)].data();
    for (auto& section : sections)
    {
        std::copy_n(place, section.size(), section.data());
        place += section.size();
    }
    current = block;
    return true;
}

// Writes to the block that is named, which need not be the current one, so one set of sections can
// fill several blocks.
bool NMapFileRecord::PackBlock(int32_t block)
{
    if (block < 0 || block >= GetBlockCount())
        return false;
    std::byte* place = blocks[size_t(block)].data();
    for (const auto& section : sections)
        place = std::copy(section.begin(), section.end(), place);
    return true;
}

std::byte* NMapFileRecord::GetSection(int32_t section, size_t minimumSize)
{
    if (section < 0 || section >= kMapSectionCount ||
        sections[size_t(section)].size() < std::max<size_t>(minimumSize, 1))
        return nullptr;
    return sections[size_t(section)].data();
}

bool NMapFileRecord::SetSection(int32_t section, const void* source, size_t size)
{
    std::byte* place = GetSection(section, size);
    if (!place)
        return false;
    std::memcpy(place, source, size);
    if (current >= 0)
        UpdateTableEntry(current);
    return true;
}

bool NMapFileRecord::LoadAllBlocks(const char* path)
{
    FreeStore();
    NMapFile file;
    if (!file.Open(path))
        return false;

    const int32_t version = file.GetVersion();
    header[kMapHeaderSize] = kHeaderBytes;
    // The record takes the current version whatever the file has; CopyBlock converts older blocks
    // to match.
    header[kMapVersion] = NMapFile::kVersion;
    // Properties from kMapTableOffset up to kMapFogMode are not taken over, because
    // SetSectionSizes and MakeTable compute the layout anew. A negative property is stored as 0.
    for (int32_t id = kMapType; id < kMapPropertyCount; id++)
        if (id < kMapTableOffset || id >= kMapFogMode)
            header[size_t(id)] = std::max(0, file.GetProperty(id));
    if (version < 115)
        header[kMapFogNear] = header[kMapFogFar] = 0;

    if (file.GetMapTypeValue() == kBlockMap && (header[kMapCellsX] < 32 || header[kMapCellsY] < 32))
        platform::ShowPrompt(u"ERROR", u"블럭 당 Cell사이즈가 32미만 입니다");
    // The question is only for a whole map without path areas; a block map gets that section in
    // any case.
    const bool hadAreas = file.GetBlockArraySize(kPathAreas) > 0;
    const bool areas =
        hadAreas || (file.GetMapTypeValue() == kWholeMap &&
                        platform::AskYesNo(u"경로지역(PathArea) 사용 여부",
                            u"이 통맵에서 경로지역(PathArea) 정보 설정을 사용하시겠습니까?\r\n\r\n"
                            u"(경로지역을 정보를 사용하면 맵파일의 크기가 경로지역 데이터만큼 늘어납니다.)\r\n"
                            u"(반드시, 이 통맵에 경로지역을 설정하여 사용할 경우에만 [예]를 선택하여 주십시오.)\r\n"));
    SetSectionSizes(areas);
    SetWholeMapModelName(file.GetWholeMapModelName());
    MakeTable();

    if (!file.Reopen())
        return false;
    for (int32_t block = 0; block < GetBlockCount(); block++)
    {
        if (!file.SelectBlock(block) || !CopyBlock(file, block))
        {
            FreeStore();
            return false;
        }
        // These two come from the file, as MakeTable has only put -1 in the flags. Offsets and
        // sizes stay as computed, since the new layout can differ from the file's.
        SetBlockEntry(NMapFile::kEntryTileSet, file.GetBlockEntryValue(NMapFile::kEntryTileSet, block), block);
        SetBlockEntry(NMapFile::kEntryFlags, file.GetBlockEntryValue(NMapFile::kEntryFlags, block), block);
    }
    return true;
}

// Older maps have smaller cell records, and heights in a unit half as large.
bool NMapFileRecord::CopyBlock(NMapFile& file, int32_t block)
{
    for (int32_t index = 0; index < kMapSectionCount; index++)
    {
        auto& section = sections[size_t(index)];
        // The sections still hold the previous block; where this one has less data or none, zeros
        // must remain.
        std::fill(section.begin(), section.end(), std::byte(0));
        const std::byte* source = file.GetBlockArray(index);
        if (!source)
            continue;
        const size_t size = file.GetBlockArraySize(index);
        // Each old record goes to the start of a new one, whose remaining bytes stay 0. Both sizes
        // bound the loop, so a short source ends it early.
        if (index == kCellRecords && file.GetVersion() < 116)
            for (size_t cell = 0; cell * sizeof(MapCellRecord) < section.size() && (cell + 1) * kOldMapCellSize <= size;
                 cell++)
                std::copy_n(source + cell * kOldMapCellSize, kOldMapCellSize, &section[cell * sizeof(MapCellRecord)]);
        else
            std::copy_n(source, std::min(size, section.size()), section.data());
    }

    if (file.GetVersion() <= 112)
    {
        // A stored 10 becomes 5. The value is copied out and back because bytes may not be read
        // through a float pointer.
        const auto halve = [](std::byte* place)
        {
            float height;
            std::memcpy(&height, place, sizeof(height));
            height /= 2;
            std::memcpy(place, &height, sizeof(height));
        };
        for (int32_t index : { kCornerHeights, kDetailHeights })
            for (size_t i = 0; i + 4 <= sections[size_t(index)].size(); i += 4)
                halve(&sections[size_t(index)][i]);
        for (size_t i = 0; i < sections[kCellRecords].size(); i += sizeof(MapCellRecord))
            halve(&sections[kCellRecords][i + offsetof(MapCellRecord, waterHeight)]);
    }
    current = block;
    return PackBlock(block);
}

bool NMapFileRecord::Save(const char* path) const
{
    // Header, table, name, blocks: the order that the offsets from MakeTable and UpdateTableEntry
    // rely on. In a block map the name has size 0 and adds nothing.
    std::string bytes;
    const auto append = [&](const void* data, size_t size) { bytes.append(static_cast<const char*>(data), size); };
    append(header.data(), kHeaderBytes);
    for (const auto& entry : table)
        append(entry.data(), kEntryBytes);
    append(wholeMapBlock.data(), size_t(header[kMapNameSize]));
    for (const auto& block : blocks)
        append(block.data(), block.size());
    return platform::WriteFile(ToUtf16(path), bytes);
}
