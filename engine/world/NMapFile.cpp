/*
 * Reads a map in two stages. Open takes in the header, the table of blocks and, for a map made of
 * one model, that model's name, then closes the file; Reopen opens it again so that SelectBlock
 * can bring one block at a time into a shared buffer. The arrays of a block are found there by
 * offsets from the table and sizes from the header, so they can be had only while a block is
 * selected. Changed values stay in memory and are not written to the file.
 */
#include "engine/world/NMapFile.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"

#include <algorithm>

static constexpr int32_t kMaxBlocksPerSide = 256, kMaxCellsPerSide = 64;

// Empties the header and the table too, so that after a refusal GetProperty answers -1 and no
// block counts as present.
bool NMapFile::Fail(const char* reason)
{
    LogError("%s: %s", path, reason);
    header.clear();
    table.clear();
    nameBlock.clear();
    Close();
    return false;
}

bool NMapFile::Open(const char* mapPath)
{
    Close();
    // A block map reads no name, so one left by an earlier map would otherwise survive.
    nameBlock.clear();
    path = platform::StoredText(mapPath);
    if (!file.Open(ToUtf16(path), platform::OpenMode::Read))
        return Fail("the map cannot be opened");
    if (!ReadHeader() || !ReadTable())
        return false;

    if (GetMapTypeValue() == kWholeMap)
    {
        // A negative size becomes 0 and gives an empty name. ReadTable has left the file where the
        // name begins.
        const int32_t size = std::clamp(GetProperty(kMapNameSize), 0, 4096);
        nameBlock.resize(size_t(size));
        if (file.Read(nameBlock.data(), nameBlock.size()) != size)
            return Fail("the map ends within the name of its model");
    }
    file.Close();
    return true;
}

bool NMapFile::ReadHeader()
{
    int32_t start[2]; // its size and the version
    if (file.Read(start, sizeof(start)) != sizeof(start))
        return Fail("no map: the header is missing");
    const int32_t size = start[0], version = start[1];
    if (version < kOldestVersion || version > kVersion)
        return Fail("a map of an unknown version");
    // Version 108 ends with the first light, at number 36; 109 adds the map's width and height,
    // which makes 39; 112 puts the ten values of a second light before them, which makes 49. A
    // longer header is accepted.
    const int32_t fields = version >= 112 ? kMapPropertyCount : version >= 109 ? 39 : 37;
    if (size < fields * 4 || size > 4096)
        return Fail("the map's header has a wrong size");

    header.resize(size_t(size) / 4);
    header[0] = size;
    header[1] = version;
    // The first two values are in hand already. The seek skips the odd bytes of a size that four
    // does not divide: 198 gives 49 values, or 196 bytes, and the table still starts at 198.
    const int64_t rest = int64_t(header.size() - 2) * 4;
    if (file.Read(&header[2], size_t(rest)) != rest || !file.Seek(size))
        return Fail("the map ends within its header");

    const auto inside = [](int32_t value, int32_t max) { return value >= 1 && value <= max; };
    // Four times the cells along a side must fit a signed 16-bit number: 255 blocks of 32 cells
    // give 32,640 and pass, 256 give 32,768 and fail. The limits on the factors are tested first
    // and keep these products small.
    if (!inside(GetProperty(kMapBlocksX), kMaxBlocksPerSide) || !inside(GetProperty(kMapBlocksY), kMaxBlocksPerSide) ||
        !inside(GetProperty(kMapCellsX), kMaxCellsPerSide) || !inside(GetProperty(kMapCellsY), kMaxCellsPerSide) ||
        GetProperty(kMapBlocksX) * GetProperty(kMapCellsX) * 4 > INT16_MAX ||
        GetProperty(kMapBlocksY) * GetProperty(kMapCellsY) * 4 > INT16_MAX)
        return Fail("the map has an impossible number of blocks or cells");
    return true;
}

bool NMapFile::ReadTable()
{
    const int32_t blocks = GetProperty(kMapBlocksX) * GetProperty(kMapBlocksY);
    const int32_t stored = GetVersion() >= 114 ? kEntryFields : kEntryFields - 1;
    if (GetProperty(kMapTableSize) < blocks * stored * 4)
        return Fail("the map's table of blocks is too short");

    table.resize(size_t(blocks) * kEntryFields);
    for (int32_t block = 0; block < blocks; block++)
    {
        int32_t* entry = &table[size_t(block) * kEntryFields];
        // Set before the read: up to version 113 an entry is stored without its flags, the last
        // field, and keeps this 1; later versions overwrite it.
        entry[kEntryFlags] = 1;
        if (file.Read(entry, size_t(stored) * 4) != stored * 4)
            return Fail("the map ends within its table of blocks");
    }
    // The table may be longer than its entries, so what follows is found by its stated size and
    // not by where the reading stopped.
    return file.Seek(header[0] + int64_t(GetProperty(kMapTableSize)));
}

// Needs the path and the table that Open left behind. Both stay as they are, changed entries
// included, but no block is selected afterwards.
bool NMapFile::Reopen()
{
    Close();
    return !path.empty() && !table.empty() && file.Open(ToUtf16(path), platform::OpenMode::Read);
}

void NMapFile::Close()
{
    file.Close();
    selected = -1;
}

// The selection is dropped first and set last, so after a failure the arrays are null and not half
// read. The buffer is used again for each block: a pointer from GetBlockArray must not be kept
// beyond the next call.
bool NMapFile::SelectBlock(int32_t block)
{
    selected = -1;
    if (!file.IsOpen() || !IsBlockPresent(block))
        return false;
    const int32_t offset = GetBlockEntryValue(kEntryOffset, block), size = GetBlockEntryValue(kEntrySize, block);
    if (offset < 0 || size < 0 || size_t(size) > kMaxBlockSize)
    {
        LogError("%s: block %d has an impossible place or size", path, block);
        return false;
    }
    data.resize(size_t(size));
    if (!file.Seek(offset) || file.Read(data.data(), data.size()) != size)
    {
        LogError("%s: the map ends within block %d", path, block);
        return false;
    }
    selected = block;
    return true;
}

// Turns a property's number into its place in this version's header. In version 110 the width, 47,
// lies at 37, while the numbers 37 to 46 give -1; in version 108 the width and height give -1 as
// well.
int32_t NMapFile::GetIndex(int32_t id) const
{
    if (header.size() < 2 || id < 0 || id >= kMapPropertyCount)
        return -1;
    const int32_t version = header[1];
    if (version >= 112 || id < kMapLight1)
        return id;
    if (version >= 109 && id >= kMapWidth)
        return id - 10; // the second light is not stored
    return -1;
}

int32_t NMapFile::GetProperty(int32_t id) const
{
    const int32_t index = GetIndex(id);
    return index < 0 ? -1 : header[size_t(index)];
}

bool NMapFile::SetProperty(int32_t id, int32_t value)
{
    const int32_t index = GetIndex(id);
    if (index < 0)
        return false;
    header[size_t(index)] = value;
    return true;
}

float NMapFile::GetFogDistance(int32_t id) const { return GetVersion() <= 114 ? 0 : float(GetProperty(id)) / 100; }

// Uses the lowest byte of each value: 128 becomes about 0.502. An unknown value, -1, would come
// out as 1, full strength, so GetLightSet tests its values beforehand.
NiColor NMapFile::GetColor(int32_t firstId) const
{
    const auto part = [&](int32_t id) { return float(GetProperty(id) & 0xFF) / 255; };
    return { part(firstId), part(firstId + 1), part(firstId + 2) };
}

bool NMapFile::GetLightSet(int32_t light, MapLight& out) const
{
    if (light < 0 || light > 1)
        return false;
    const int32_t first = light ? kMapLight1 : kMapLight0;
    // One negative value among the ten refuses the whole set and leaves the result untouched.
    for (int32_t id = first; id < first + 10; id++)
        if (GetProperty(id) < 0)
            return false;
    out = { GetColor(first), GetColor(first + 3), GetColor(first + 6), float(GetProperty(first + 9)) / 100 };
    return true;
}

// Where the width or height is not stored or is below 1, the number of blocks serves as the size.
CellKey NMapFile::GetMapSize() const
{
    const int32_t width = GetProperty(kMapWidth), height = GetProperty(kMapHeight);
    return width < 1 || height < 1 ? GetBlockCounts() : CellKey(width, height);
}

std::string NMapFile::GetWholeMapModelName() const
{
    if (nameBlock.size() <= 4)
        return {};
    // The text starts after four bytes and need not end with a zero, so the search for its end is
    // bounded by the block.
    const char* name = nameBlock.data() + 4;
    return platform::StoredText({ name, strnlen(name, nameBlock.size() - 4) });
}

// Arrays 0 and 6, the two kinds of heights, come first, at 7 and 8; arrays 1 to 5 follow at 9 to
// 13. GetArrayOffset keeps the same order in the table, at the fields 2, 3 and 4 to 8.
int32_t NMapFile::GetSizeProperty(int32_t array)
{
    return array == kCornerHeights ? 7 : array == kDetailHeights ? 8 : 8 + array;
}

int32_t NMapFile::GetArrayOffset(int32_t array) const
{
    const int32_t field = array == kCornerHeights   ? kEntryCornerHeights
                          : array == kDetailHeights ? int32_t(kEntryDetailHeights)
                                                    : kEntryDetailHeights + array;
    return GetBlockEntryValue(field, selected);
}

size_t NMapFile::GetBlockArraySize(int32_t array) const
{
    return array < 0 || array >= kMapSectionCount ? 0 : size_t(std::max(0, GetProperty(GetSizeProperty(array))));
}

const std::byte* NMapFile::GetBlockArray(int32_t array) const
{
    const size_t size = GetBlockArraySize(array);
    if (selected < 0 || size == 0)
        return nullptr;
    const int32_t offset = GetArrayOffset(array);
    // The offset is tested first, so that the subtraction cannot wrap. In 1000 bytes of data an
    // array of 300 is accepted at offset 700 and refused at 701.
    if (offset < 0 || size_t(offset) > data.size() || size > data.size() - size_t(offset))
    {
        LogError("%s: array %d of block %d lies outside its data", path, array, selected);
        return nullptr;
    }
    return data.data() + offset;
}

// The source must hold GetBlockArraySize bytes. Selecting a block again reads over what was put
// here.
bool NMapFile::PutBlockArray(int32_t array, const void* source)
{
    const std::byte* place = GetBlockArray(array);
    if (!place)
        return false;
    std::memcpy(data.data() + (place - data.data()), source, GetBlockArraySize(array));
    return true;
}

int32_t NMapFile::GetBlockEntryValue(int32_t field, int32_t block) const
{
    return field < 0 || field >= kEntryFields || !IsBlockPresent(block)
               ? -1
               : table[size_t(block) * kEntryFields + size_t(field)];
}

bool NMapFile::SetBlockEntryValue(int32_t field, int32_t block, int32_t value)
{
    if (field < 0 || field >= kEntryFields || !IsBlockPresent(block))
        return false;
    table[size_t(block) * kEntryFields + size_t(field)] = value;
    return true;
}
