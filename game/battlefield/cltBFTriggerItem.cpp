/*
 * Makes, edits, loads and saves the conditions and actions of triggers, whose values lie in one
 * raw block of bytes per item. Two tables give for each type the size of that block and where each
 * parameter sits in it. CreateItem picks the table entry and fills in start values; the getters
 * and setters then look up a parameter in that entry and copy bytes at its offset. Read and Write
 * move the same block from and to the file unchanged, so offsets and widths in the tables are also
 * the file format. After loading, Prepare puts the running values back to their start.
 */
#include "game/battlefield/cltBFTriggerItem.h"

#include "game/char/cltKindInfoSet.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>
#include <cstring>

namespace
{
    // The order matters: SizeOf uses the value as an index into its list of sizes.
    enum class Width : uint8_t
    {
        Byte,
        Short,
        Int,
        Name,     // 32 characters
        LongName, // 128
    };

    // Ties a parameter to its place in the data block. The offset counts bytes from the start of
    // the block, and the width decides whether the number or the text methods may touch it.
    struct Field
    {
        BFTriggerParameter parameter;
        uint16_t offset;
        Width width;
        int32_t start = 0; // its value in a new item, or when the file is read: kParamCounter
    };

    // These helpers only shorten the tables. The offset is taken as int and narrowed to 16 bits,
    // which is ample for blocks of a few hundred bytes.
    constexpr Field Int(BFTriggerParameter parameter, int offset, int32_t start = 0)
    {
        return { parameter, uint16_t(offset), Width::Int, start };
    }
    constexpr Field Byte(BFTriggerParameter parameter, int offset, int32_t start = 0)
    {
        return { parameter, uint16_t(offset), Width::Byte, start };
    }
    constexpr Field Name(BFTriggerParameter parameter, int offset)
    {
        return { parameter, uint16_t(offset), Width::Name };
    }
    // A counter is filed under kParamCounter so that Prepare can find it without knowing the type.
    // Find returns the first match, so a layout can have just one that is put back.
    constexpr Field CountsFrom(int offset, int32_t start, Width width = Width::Int)
    {
        return { kParamCounter, uint16_t(offset), width, start };
    }
}

// The shape of one type of condition or action. Items point to their entry in the static tables,
// and CreateItem compares these addresses to tell whether two items are of the same sort, so
// entries must not be copied or moved at run time.
struct cltBFTriggerItem::Layout
{
    int32_t type;
    // May be larger than the fields need: condition 7 has 12 bytes, but its fields end at 8. Such
    // bytes have no parameter, yet are still read and written with the rest.
    uint16_t size; // of the data
    // Action 56 uses all 14 entries, so a longer layout needs a larger array.
    Field fields[14] = {};

    const Field* Find(BFTriggerParameter parameter) const
    {
        // Asking for kParamNone gives null whatever the entries hold, so unused entries at the end
        // cannot be taken for a field.
        for (const Field& field : fields)
            if (field.parameter == parameter && parameter != kParamNone)
                return &field;
        return nullptr;
    }
};

using Layout = cltBFTriggerItem::Layout;

// Types that need more than their table entry says. The numbers must agree with the first column
// of the tables below.
static constexpr int32_t kObjectKills = 24, kMonsterKill2 = 26, kObjectCount = 33, kActionGroup = 57;

// A name takes 64 bytes, so in condition 2 it fills 0 to 63, the three numbers follow at 64, 68
// and 72, and the block ends at 76. Fields start at multiples of their element size, which leaves
// gaps: in condition 24 the name runs from 2 to 65 and the next number starts at 68. Entries are
// found by type and not by position, so type 14 may be absent; creating it gives null.
static constexpr Layout kConditions[] = {
    { 1, 0 },
    { 2, 76, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64), Int(kParamCount, 68), Int(kParamKills, 72) } },
    { 3, 8, { Int(kParamArea, 0), Byte(kParamAlly, 4) } },
    { 4, 0 },
    { 5, 68, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64) } },
    { 6, 0 },
    { 7, 12, { Int(kParamItem, 0), Int(kParamCount, 4) } },
    { 8, 0 },
    { 9, 4, { Int(kParamCount, 0) } },
    { 10, 76, { Name(kParamCharKind, 0), Int(kParamCount, 68) } },
    { 11, 80, { Int(kParamArea, 0), Byte(kParamAlly, 4), Name(kParamCharKind, 6) } },
    { 12, 0 },
    { 13, 0 },
    { 15, 72, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64), Int(kParamHp, 68) } },
    { 16, 72, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64), Int(kParamMp, 68) } },
    { 17, 0 },
    { 18, 0 },
    { 19, 8, { Int(kParamCount, 0), CountsFrom(4, 1) } },
    { 20, 4, { Int(kParamTime, 0) } },
    { 21, 0 },
    { 22, 0 },
    { 23, 0 },
    { 24, 120, { Byte(kParamAlly, 0), Name(kParamObjKind, 2), Int(kParamKindIndex, 68), Int(kParamCount, 72) } },
    { 25, 0 },
    { 26, 76, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64), Int(kParamCount, 68), Int(kParamKills, 72) } },
    { 27, 68, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64) } },
    { 28, 8, { Int(kParamTime, 0) } },
    { 29, 148, { Name(kParamCharKind, 0), Int(kParamRange, 68), Byte(kParamAlly, 72), Name(kParamCharKind2, 74) } },
    { 30, 80, { Name(kParamCharKind, 0), Int(kParamKindIndex, 64), Int(kParamHp, 68), Byte(kParamMode, 72) } },
    { 31, 84,
        { Byte(kParamAlly, 0), Name(kParamObjKind, 2), Int(kParamKindIndex, 68), Int(kParamHp, 72),
            Byte(kParamMode, 76) } },
    { 32, 152,
        { Name(kParamCharKind, 0), Int(kParamRange, 68), Int(kParamRange2, 72), Byte(kParamAlly, 76),
            Name(kParamCharKind2, 78) } },
    { 33, 124, { Byte(kParamAlly, 0), Name(kParamObjKind, 2), Int(kParamKindIndex, 68), Int(kParamCount, 72) } },
    { 34, 12, { Int(kParamCount, 0), CountsFrom(4, 1), Int(kParamEvent, 8) } },
    { 35, 12, { Int(kParamCount, 0), Byte(kParamAlly, 4), CountsFrom(8, 1) } },
};

// Types are counted separately from those of the conditions, so the same number means something
// else here. A third argument is the value in a new item: action 13 begins with 2000 and 1500.
// Action 57 lists only the field at 112, because the pairs at the start of its block are reached
// through GetActionPair and SetActionPair.
static constexpr Layout kActions[] = {
    { 1, 0 },
    { 2, 0 },
    { 3, 0 },
    { 4, 0 },
    { 5, 4, { Int(kParamEvent, 0) } },
    { 6, 4, { Int(kParamEvent, 0) } },
    { 7, 4, { Byte(kParamAlly1, 0), Byte(kParamAlly2, 1) } },
    { 8, 16, { Int(kParamText, 0), Byte(kParamMode, 4), Int(kParamTime, 8) } },
    { 9, 88, { Int(kParamText, 0), Byte(kParamPlace, 4), Int(kParamTime, 8), Name(kParamCharKind, 12) } },
    { 10, 8, { Int(kParamTime, 0) } },
    { 11, 4, { Int(kParamArea, 0) } },
    { 12, 4, { Int(kParamArea, 0) } },
    { 13, 12, { Int(kParamArea, 0), Int(kParamTime, 4, 2000), Int(kParamActionTime, 8, 1500) } },
    { 14, 80, { Name(kParamCharKind, 0), Int(kParamTime, 72, 2000), Int(kParamActionTime, 76, 1500) } },
    { 15, 80, { Name(kParamCharKind, 0), Int(kParamTime, 72, 2000), Int(kParamActionTime, 76, 1500) } },
    { 16, 68, { Int(kParamSound, 0), Name(kParamSoundName, 4) } },
    { 17, 84,
        { Name(kParamCharKind, 0), Int(kParamX, 72), Int(kParamY, 76), Byte(kParamMode, 80),
            CountsFrom(81, 0, Width::Byte) } },
    { 18, 100,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamArea, 76), Int(kParamCount, 80), Int(kParamItem, 88),
            Byte(kParamItemRank, 92), Int(kParamHorizon, 96) } },
    { 19, 104,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamArea, 76), Int(kParamCount, 80), Int(kParamItem, 92),
            Byte(kParamItemRank, 96), Int(kParamHorizon, 100) } },
    { 20, 4, { Int(kParamItem, 0) } },
    { 21, 72, { Name(kParamCharKind, 0) } },
    { 22, 8, { Int(kParamItem, 0), Int(kParamCount, 4) } },
    { 23, 72, { Name(kParamCharKind, 0) } },
    { 24, 80, { Name(kParamCharKind, 0), Int(kParamHp, 72), Byte(kParamMode, 76) } },
    { 25, 80, { Name(kParamCharKind, 0), Int(kParamMp, 72), Byte(kParamMode, 76) } },
    { 26, 8, { Int(kParamTime, 0), Byte(kParamMode, 4) } },
    { 27, 20,
        { Int(kParamArea, 0), Int(kParamHorizon, 4), Int(kParamVertical, 8), Int(kParamTime, 12),
            Int(kParamActionTime, 16) } },
    { 28, 20,
        { Int(kParamArea, 0), Int(kParamHorizon, 4), Int(kParamVertical, 8), Int(kParamTime, 12),
            Int(kParamActionTime, 16) } },
    { 29, 76, { Name(kParamObjKind, 0), Int(kParamHp, 68), Byte(kParamAlly, 72) } },
    { 30, 160,
        { Int(kParamText, 0), Byte(kParamPlace, 4), Int(kParamTime, 8), Name(kParamCharKind, 12),
            Name(kParamCharKind2, 84), Byte(kParamMode, 152) } },
    { 31, 4, { Byte(kParamTurn, 0), Byte(kParamMode, 1) } },
    { 32, 4, { Byte(kParamTurn, 0), Byte(kParamMode, 1) } },
    { 33, 12, { Int(kParamArea, 0), Int(kParamPercent, 4), Byte(kParamMode, 8) } },
    { 34, 8, { Int(kParamArea, 0), Int(kParamPercent, 4) } },
    { 35, 72, { Name(kParamObjKind, 0), Byte(kParamAlly, 68) } },
    { 36, 72, { Name(kParamObjKind, 0), Byte(kParamAlly, 68) } },
    { 37, 68, { Name(kParamCharKind, 0) } },
    { 38, 8, { Int(kParamArea, 0), Byte(kParamMode, 4) } },
    { 39, 72, { Name(kParamCharKind, 0), Byte(kParamMode, 68) } },
    { 40, 4, { Int(kParamTime, 0) } },
    { 41, 4, { Byte(kParamSkip, 0) } },
    { 42, 4, { Byte(kParamSkip, 0) } },
    { 43, 80, { Name(kParamCharKind, 0), Int(kParamHp, 72), Byte(kParamMode, 76) } },
    { 44, 76, { Name(kParamObjKind, 0), Int(kParamHp, 68), Byte(kParamAlly, 72), Byte(kParamMode, 73) } },
    { 45, 8, { Int(kParamEvent, 0), Byte(kParamEventEnable, 4) } },
    { 46, 280,
        { Name(kParamObjKind, 0), Byte(kParamMode, 68), Byte(kParamAlly, 69), Name(kParamObjKind2, 70),
            Name(kParamObjKind3, 140), Name(kParamObjKind4, 208), Int(kParamRange, 276) } },
    { 47, 164,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamCount, 76), Name(kParamCharKind2, 84),
            Int(kParamRange, 152), Int(kParamHorizon, 156), Byte(kParamMode, 160) } },
    { 48, 168,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamCount, 76), Name(kParamCharKind2, 84),
            Int(kParamRange, 152), Int(kParamHorizon, 156), Byte(kParamMode, 160) } },
    { 49, 80, { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Byte(kParamMode, 76) } },
    { 50, 80, { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Byte(kParamMode, 76) } },
    { 51, 80, { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamHp, 72), Byte(kParamMode, 76) } },
    { 52, 84,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamArea, 72), Int(kParamArea2, 76),
            Int(kParamArea3, 80) } },
    { 53, 268, { Int(kParamArea, 0), { kParamEffect, 4, Width::LongName }, Byte(kParamMode, 264) } },
    { 54, 84,
        { Int(kParamArea, 0), Name(kParamMagic, 4), Int(kParamGrade, 72), Int(kParamSkillLevel, 76),
            Byte(kParamAlly, 80), Byte(kParamMode, 81) } },
    { 55, 8, { Byte(kParamAlly, 0), Int(kParamArea, 4) } },
    { 56, 384,
        { Byte(kParamAlly, 0), Name(kParamCharKind, 2), Int(kParamCount, 72), Name(kParamCharKind2, 76),
            Int(kParamCount2, 144), Name(kParamCharKind3, 148), Int(kParamCount3, 216), Int(kParamArea, 220),
            Int(kParamArea2, 224), Int(kParamArea3, 228), Int(kParamArea4, 232), Int(kParamArea5, 236),
            Int(kParamArea6, 240), Int(kParamArea7, 244) } },
    { 57, 120, { Int(kParamActionRange, 112) } },
    { 58, 8, { Int(kParamHp, 0), Byte(kParamMode, 4), Byte(kParamAlly, 5) } },
    { 59, 4, { Int(kParamEvent, 0) } },
};

// What only newer tools know keeps its place among the others, and all that its file says of it.
static constexpr Layout kUnknown{ 0, 0 };

// Numbers of which none is set: -1 each.
struct EmptyList
{
    // The offset is in bytes, but numbers counts values of 4 bytes each.
    int32_t kind, type, offset, numbers;
};
// Each list has to fit into the block of its type: 80 + 10 * 4 is just the 120 bytes of condition
// 24, and 84 + 10 * 4 the 124 of condition 33. The kind is needed as well, since there are also
// actions 24 and 33.
static constexpr EmptyList kEmptyLists[] = {
    { kTriggerActions, kActionGroup, 0, 2 * cltBFTriggerItem::kActionPairs },
    { kTriggerConditions, kObjectKills, 80, 10 },
    { kTriggerConditions, kObjectCount, 84, 10 },
};

// --- Making ----------------------------------------------------------------------------------------------------------

std::unique_ptr<cltBFTriggerItem> CreateItem(int32_t kind, int32_t type, const cltBFTriggerItem* source)
{
    // Whatever is not kTriggerActions is looked up among the conditions. The span is local, but
    // the entry it leads to is static, so the item may keep its address.
    const std::span<const Layout> layouts = kind == kTriggerActions ? std::span<const Layout>(kActions) : kConditions;
    const auto layout = std::ranges::find(layouts, type, &Layout::type);
    if (layout == layouts.end())
        return nullptr;
    auto item = std::make_unique<cltBFTriggerItem>();
    // The source counts only if it has the very same layout; with another type, or none, a fresh
    // item is made and the source is ignored without an error.
    if (source && source->layout == &*layout)
        *item = *source;
    else
    {
        item->layout = &*layout;
        item->base.type = type;
        // The order matters: zeros first, then the lists of -1, then the start values of single
        // fields. Each step writes over the one before.
        item->data.assign(layout->size, std::byte());
        for (const EmptyList& list : kEmptyLists)
            if (list.kind == kind && list.type == type)
                std::fill_n(item->data.begin() + list.offset, list.numbers * 4, std::byte(0xFF));
        if (kind == kTriggerConditions && type == kMonsterKill2)
            item->base.extra = 0xFF;
        for (const Field& field : layout->fields)
            if (field.start)
                std::memcpy(item->data.data() + field.offset, &field.start, field.width == Width::Byte ? 1 : 4);
    }
    return item;
}

// With no fields, its setters return false and its getters give their defaults. The data is empty
// until Read sizes it from the file.
std::unique_ptr<cltBFTriggerItem> CreateUnknownItem(int32_t type)
{
    auto item = std::make_unique<cltBFTriggerItem>();
    item->layout = &kUnknown;
    item->base.type = type;
    return item;
}

std::unique_ptr<cltBFTriggerItem> CreateBFTrigger(int32_t type, const cltBFTriggerItem* source)
{
    return CreateItem(kTriggerConditions, type, source);
}

std::unique_ptr<cltBFTriggerItem> CreateBFTriggerAction(int32_t type, const cltBFTriggerItem* source)
{
    return CreateItem(kTriggerActions, type, source);
}

// --- Parameters ------------------------------------------------------------------------------------------------------

static bool IsText(Width width) { return width == Width::Name || width == Width::LongName; }
// In bytes, in the order of Width. Names are UTF-16, so 32 characters take 64 bytes and 128 take
// 256.
static size_t SizeOf(Width width)
{
    constexpr size_t kSizes[] = { 1, 2, 4, 64, 256 };
    return kSizes[size_t(width)];
}

// A parameter that the type lacks, or that is a text, gives -1, or kNoAlly for the three ally
// parameters. A stored -1 looks the same as a missing number.
int32_t cltBFTriggerItem::GetNumber(BFTriggerParameter parameter) const
{
    constexpr int32_t kNoAlly = 8;
    const Field* const field = layout->Find(parameter);
    if (!field || IsText(field->width))
        return parameter == kParamAlly || parameter == kParamAlly1 || parameter == kParamAlly2 ? kNoAlly : -1;
    // Must start at zero, because a narrow field fills only the low bytes on a little-endian
    // machine. A byte therefore reads as 0 to 255: a stored 0xFF gives 255, not -1.
    int32_t value = 0;
    std::memcpy(&value, data.data() + field->offset, SizeOf(field->width));
    return value;
}

bool cltBFTriggerItem::SetNumber(BFTriggerParameter parameter, int32_t value)
{
    const Field* const field = layout->Find(parameter);
    if (!field || IsText(field->width))
        return false;
    // A narrow field keeps only the low bytes and reports no loss: 300 written to a byte field
    // reads back as 44.
    std::memcpy(data.data() + field->offset, &value, SizeOf(field->width));
    return true;
}

std::u16string cltBFTriggerItem::GetText(BFTriggerParameter parameter) const
{
    const Field* const field = layout->Find(parameter);
    if (!field || !IsText(field->width))
        return {};
    std::u16string text(SizeOf(field->width) / sizeof(char16_t), u'\0');
    std::memcpy(text.data(), data.data() + field->offset, SizeOf(field->width));
    // Without a zero in the field, find returns npos and substr takes the full width.
    return text.substr(0, text.find(u'\0'));
}

bool cltBFTriggerItem::SetText(BFTriggerParameter parameter, std::u16string_view text)
{
    const Field* const field = layout->Find(parameter);
    if (!field || !IsText(field->width))
        return false;
    std::byte* const place = data.data() + field->offset;
    // The last character stays free for the closing zero. In a name a text of 40 characters has 80
    // bytes, but the limit is 64 - 2 = 62, so 31 characters are kept.
    const size_t length = std::min(text.size() * sizeof(char16_t), SizeOf(field->width) - sizeof(char16_t));
    // The whole field is cleared first, so no rest of a longer earlier text stays behind the new
    // one and gets into the file.
    std::fill_n(place, SizeOf(field->width), std::byte());
    std::memcpy(place, text.data(), length);
    return true;
}

// --- In the file -----------------------------------------------------------------------------------------------------

// A block says how long it is: older tools knew fewer fields, newer ones may know more.
static bool TakeBlock(std::span<const std::byte>& bytes, std::span<std::byte> out)
{
    uint32_t size = 0;
    if (bytes.size() < sizeof size)
        return false;
    std::memcpy(&size, bytes.data(), sizeof size);
    // From here on the length is consumed even if the block turns out to be cut short, so after a
    // false the caller cannot simply try again at the same place.
    bytes = bytes.subspan(sizeof size);
    if (bytes.size() < size)
        return false;
    // Copies what both sides have. If out has 80 bytes and the block 76, the last 4 keep the
    // values they had; if the block has 84, the last 4 are dropped.
    std::ranges::copy(bytes.first(std::min<size_t>(size, out.size())), out.begin());
    // Moves on by the stored size and not by what was copied, so the next block is found even when
    // this one was longer than expected.
    bytes = bytes.subspan(size);
    return true;
}

bool cltBFTriggerItem::Read(std::span<const std::byte>& bytes)
{
    // The type in front of the blocks must have been read already, as it was needed to create the
    // item. The base block holds a type too and would overwrite it; keeping the old one makes sure
    // that type and layout still belong together.
    const int32_t type = base.type;
    if (!TakeBlock(bytes, std::as_writable_bytes(std::span(&base, 1))))
        return false;
    base.type = type;
    // An unknown item has no size of its own, so the length is peeked at, without moving on, and
    // the data made large enough to keep the whole block. A length beyond the remaining bytes is
    // capped here and then refused by TakeBlock.
    if (uint32_t size = 0; layout == &kUnknown && bytes.size() >= sizeof size)
    {
        std::memcpy(&size, bytes.data(), sizeof size);
        data.resize(std::min<size_t>(size, bytes.size()));
    }
    if (!TakeBlock(bytes, data))
        return false;
    // Has to follow the data block, since it writes over values just loaded and reads the name
    // from there.
    Prepare();
    return true;
}

void cltBFTriggerItem::Prepare()
{
    // A counter saved in mid-course does not carry over: condition 19 begins at 1 again, whatever
    // the file held.
    if (const Field* const counter = layout->Find(kParamCounter))
        std::memcpy(data.data() + counter->offset, &counter->start, SizeOf(counter->width));
    // The type alone is not enough, since there is an action 26 too; that one has no kParamKills.
    // Condition 2 has the same fields but is left as loaded.
    if (layout->Find(kParamKills) && base.type == kMonsterKill2)
    {
        // The index is looked up anew from the name, so the number in the file does not matter.
        // This needs the kinds in pclLogic to be loaded beforehand. An index of 0 or less leaves
        // the condition not started.
        const int32_t kind = pclLogic->GetKindInfoSet().FindKindIndexByWideCode(GetText(kParamCharKind).c_str());
        SetNumber(kParamKills, 0);
        SetNumber(kParamKindIndex, kind);
        base.started = kind > 0;
    }
}

void cltBFTriggerItem::Write(std::vector<std::byte>& bytes) const
{
    const auto put = [&](const void* source, size_t size)
    {
        const auto* const first = static_cast<const std::byte*>(source);
        bytes.insert(bytes.end(), first, first + size);
    };
    // The sizes go in front of their blocks as 32-bit numbers, which is what TakeBlock expects.
    const uint32_t baseSize = sizeof base, dataSize = uint32_t(data.size());
    // The type comes first, outside the blocks, so that a reader can create the right item before
    // calling Read, which starts at the size of base.
    put(&base.type, sizeof base.type);
    put(&baseSize, sizeof baseSize);
    // The base goes out as it lies in memory, so changing its members changes the file format.
    put(&base, sizeof base);
    put(&dataSize, sizeof dataSize);
    put(data.data(), data.size());
}

// --- Groups of actions -----------------------------------------------------------------------------------------------

cltBFTriggerItem::ActionPair cltBFTriggerItem::GetActionPair(int32_t i) const
{
    // For another type or an index out of range, the pair is returned as it was constructed.
    ActionPair pair;
    if (GetType() == kActionGroup && i >= 0 && i < kActionPairs)
        std::memcpy(&pair, data.data() + size_t(i) * sizeof pair, sizeof pair);
    return pair;
}

bool cltBFTriggerItem::SetActionPair(int32_t i, ActionPair pair)
{
    // Nothing is written unless the item is a group and the index is in range; past the last pair
    // come bytes with other uses, such as the range at 112.
    const bool fits = GetType() == kActionGroup && i >= 0 && i < kActionPairs;
    if (fits)
        std::memcpy(data.data() + size_t(i) * sizeof pair, &pair, sizeof pair);
    return fits;
}
