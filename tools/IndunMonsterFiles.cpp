/*
 * Turns two binary files, one for each dungeon and one pool of sets, into vectors and back. A file
 * is handled as one struct of fixed size: Read copies the bytes into it, a Load takes the part
 * that is in use, and a Save fills a new one for Write. Counts are clamped when they come in but
 * not when they go out, so the vectors must stay within kSets and kPlaces. The pool must be loaded
 * before it is saved, since Load keeps its reserved bytes and notes a form it cannot read.
 */
#include "tools/IndunMonsterFiles.h"

#include "core/Format.h"
#include "game/common/Language.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <cstring>
#include <memory>

static constexpr char16_t kPool[] = u"Indun/IndunMonPool.dat";
static constexpr uint16_t kVersion = 2;

namespace
{
    struct FileHead
    {
        uint16_t version = kVersion, unused2 = 0;
        int32_t count = 0, size = 0;
        uint8_t reserved[20] = {};
    };
    struct FileDungeon
    {
        FileHead head;
        IndunMonsterSet sets[IndunDungeon::kSets];
        int16_t setCount = 0, unused190034 = 0;
        int32_t kept = 0;
        int16_t placeCount = 0;
        IndunMonsterPlace places[IndunDungeon::kPlaces];
        int16_t unused192042 = 0;
        int32_t unique = 0;
    };
    // The struct is the file byte for byte, so padding counts too. 32 + 50 * 3800 puts setCount at
    // 190032, the places run from 190042 to 192042, and two unused bytes bring unique to 192044.
    static_assert(sizeof(FileDungeon) == 192'048);

    struct FilePool
    {
        FileHead head;
        int16_t unused32 = 0, setCount = 0;
        IndunMonsterSet sets[IndunMonsterPool::kSets];
    };
    static_assert(sizeof(FilePool) == 1'140'036);

    struct OldSet // without what they wear
    {
        int32_t kinds[IndunMonsterSet::kSlots];
        uint16_t levels[IndunMonsterSet::kSlots];
        IndunItemSlot drops[IndunMonsterSet::kSlots];
        uint8_t major, count, unused[2];
    };
    struct OldPool
    {
        FileHead head;
        int16_t unused32, setCount;
        OldSet sets[IndunMonsterPool::kSets];
    };
    static_assert(sizeof(OldPool) == 87'636);
}

bool IndunMonsterSet::operator==(const IndunMonsterSet& other) const
{
    // 36 + 18 + 234 + 3510 + 2 bytes make up the 3800. A new member that brings padding would let
    // equal sets compare as different.
    return std::memcmp(this, &other, sizeof *this) == 0; // it has no gaps
}

template <class File>
static std::unique_ptr<File> Read(const std::optional<std::string>& bytes, size_t least = sizeof(File))
{
    if (!bytes || bytes->size() < least)
        return nullptr;
    // The new struct starts with its defaults, so what a shorter file lacks keeps them; bytes
    // beyond the struct are ignored.
    auto file = std::make_unique<File>();
    std::memcpy(static_cast<void*>(file.get()), bytes->data(), std::min(bytes->size(), sizeof(File)));
    return file;
}

template <class File>
static bool Write(std::u16string_view path, const File& file)
{
    return platform::WriteFile(path, { reinterpret_cast<const char*>(&file), sizeof file });
}

// The one that the game reads: an edition's own stands before the common one.
static std::u16string PathOf(const std::u16string& name)
{
    const std::u16string common = Format(u"Indun/%s.dat", name), own = LanguagePath(common.c_str());
    return platform::FileExists(own) ? own : common;
}

bool IndunDungeon::Load(const std::u16string& name)
{
    *this = {};
    const auto file = Read<FileDungeon>(platform::ReadFile(PathOf(name)));
    if (!file)
        return false;
    // The count comes from the file: 60 is taken as 50 and -1 as 0, which keeps the range inside
    // the array.
    sets.assign(file->sets, file->sets + std::clamp<int32_t>(file->setCount, 0, kSets));
    places.assign(file->places, file->places + std::clamp<int32_t>(file->placeCount, 0, kPlaces));
    unique = file->unique;
    kept = file->kept;
    return true;
}

bool IndunDungeon::Save(const std::u16string& name) const
{
    // No file counts as size 0, so a new dungeon can be written. The limit is the one by which
    // Load refuses a file.
    const int64_t there = platform::FileSize(PathOf(name)).value_or(0);
    if (there > 0 && there < int64_t(sizeof(FileDungeon)))
        return false; // of another form: it has not been read
    const auto file = std::make_unique<FileDungeon>();
    // Here the head counts the places, while in the pool it counts the sets.
    file->head.count = int32_t(places.size());
    file->head.size = sizeof *file;
    std::ranges::copy(sets, file->sets);
    std::ranges::copy(places, file->places);
    file->setCount = int16_t(sets.size());
    file->placeCount = int16_t(places.size());
    file->kept = kept;
    file->unique = unique;
    return Write(PathOf(name), *file);
}

bool IndunMonsterPool::Load()
{
    sets.clear();
    const std::optional<std::string> bytes = platform::ReadFile(kPool);
    const auto head = Read<FileHead>(bytes);
    // A file that is missing or shorter than a head is not foreign: the pool is then empty and may
    // be saved.
    isForeign = head && head->version != 1 && head->version != kVersion;
    if (head)
        std::ranges::copy(head->reserved, reserved);
    if (isForeign && head->version > kVersion)
    {
        platform::ShowPrompt(u"cltDevIndunMonster::LoadMonPool", u"Error Version > 2!!");
        return false;
    }
    // Both forms need just a whole head to be read, as the pool may end early.
    if (const auto file = head && head->version == kVersion ? Read<FilePool>(bytes, sizeof *head) : nullptr)
        sets.assign(file->sets, file->sets + std::clamp<int32_t>(file->setCount, 0, kSets));
    if (const auto old = head && head->version == 1 ? Read<OldPool>(bytes, sizeof *head) : nullptr)
        for (int32_t i = 0; i < std::clamp<int32_t>(old->setCount, 0, kSets); i++)
        {
            const OldSet& from = old->sets[i];
            // What they wear keeps its defaults, for version 1 has nothing to fill it with.
            IndunMonsterSet& set = sets.emplace_back();
            std::ranges::copy(from.kinds, set.kinds);
            std::ranges::copy(from.levels, set.levels);
            std::ranges::copy(from.drops, set.drops);
            set.major = from.major;
            set.count = from.count;
        }
    return true;
}

bool IndunMonsterPool::Save() const
{
    const auto file = std::make_unique<FilePool>();
    file->head.count = int32_t(sets.size());
    file->head.size = sizeof *file;
    std::ranges::copy(reserved, file->head.reserved);
    file->setCount = int16_t(sets.size());
    std::ranges::copy(sets, file->sets);
    // A foreign file is refused before Write can touch it. The head keeps version 2, so a pool
    // read as version 1 goes out in the newer form.
    if (!isForeign && Write(kPool, *file))
        return true;
    platform::ShowPrompt(u"cltDevIndunMonster::SaveMonPool", u"Fail To Save Monster Pool File!");
    return false;
}
