// The small registers of a person record: collections, talismans, monsters, maps, titles, special skills.
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <bit>

// Bits in an array of words

template <class Word, size_t N>
static bool TestBit(const Word (&words)[N], int32_t bit)
{
    constexpr int32_t size = sizeof(Word) * 8;
    // The range is tested first, so a bit of -1 from the lookups below simply reads as unset. In
    // 32-bit words, bit 70 is bit 6 of word 2.
    return bit >= 0 && bit < int32_t(N) * size && (words[bit / size] >> bit % size & 1);
}

// Returns whether the bit exists, not whether it changed; outside the array nothing is written.
template <class Word, size_t N>
static bool SetBit(Word (&words)[N], int32_t bit, bool on)
{
    constexpr int32_t size = sizeof(Word) * 8;
    if (bit < 0 || bit >= int32_t(N) * size)
        return false;
    // The 1 has the type of the word, because shifting a plain int by 32 or more is undefined for
    // 64-bit words.
    const Word mask = Word(1) << bit % size;
    Word& word = words[bit / size];
    word = on ? word | mask : word & ~mask;
    return true;
}

// cltDictionaryBook

static int32_t FindCountRow(int32_t book) // only these books count how many were given
{
    // Book 6 has row 0 and books 17 to 20 have rows 1 to 4; -1 stands for a book that only knows
    // yes or no.
    return book == 6 ? 0 : book >= 17 && book <= 20 ? book - 16 : -1;
}

// Quality 2 is tier 1, 3 is tier 2 and so on up to kTiers; a quality outside that range falls to
// tier 0.
int32_t cltDictionaryBook::TierOf(const cltItemInfo& info)
{
    const int32_t quality = info.GetQuality();
    return quality >= 2 && quality <= kTiers ? quality - 1 : 0;
}

bool cltDictionaryBook::IsRegistered(int32_t book, int32_t entry) const
{
    return book >= 0 && book < kBooks && TestBit(words[book], entry);
}

// A counter of 0 falls back on the bit, so an entry that is registered without a count still
// counts as 1. Books without counters give 0 or 1.
int32_t cltDictionaryBook::GetCount(int32_t book, int32_t entry) const
{
    const int32_t row = FindCountRow(book);
    if (row >= 0 && entry >= 0 && entry < kEntries && counts[row][entry])
        return counts[row][entry];
    return IsRegistered(book, entry);
}

// Replaces the bits of all 64 entries that share a word with this one, but the counter of this
// entry alone. Entry 70 lies in word 1, so entries 64 to 127 are rewritten.
void cltDictionaryBook::SetWord(int32_t book, uint32_t low, uint32_t high, int32_t entry, int32_t count)
{
    if (book < 0 || book >= kBooks || entry < 0 || entry >= kEntries)
        return;
    // The high half is widened before the shift; a 32-bit value cannot be shifted by 32.
    words[book][entry / 64] = uint64_t(high) << 32 | low;
    if (const int32_t row = FindCountRow(book); row >= 0)
        counts[row][entry] = uint16_t(std::clamp(count, 0, 10'000));
}

int32_t cltDictionaryBook::CountRegistered(int32_t book) const
{
    int32_t count = 0;
    // The book is tested in the loop condition, so an unknown one counts 0 without touching the
    // array.
    for (int32_t i = 0; book >= 0 && book < kBooks && i < kEntries / 64; i++)
        count += std::popcount(words[book][i]);
    return count;
}

// A counting book takes an entry until it has 10,000 of it, any other book only once. With
// squadCheck the item must also be found in the squad of that slot's person, and having no person
// is a refusal.
bool cltDictionaryBook::CanRegister(int32_t book, int32_t entry, int16_t unique, CharSlot slot, bool squadCheck) const
{
    if (book < 0 || book >= kBooks || entry < 0 || entry >= kEntries)
        return false;
    const bool counts = FindCountRow(book) >= 0;
    if (counts ? GetCount(book, entry) >= 10'000 : IsRegistered(book, entry))
        return false;
    // FindItemInSquad fills these two; only its answer matters here.
    uint8_t place;
    int16_t position;
    const cltPersonInfoChild* const person = FindPerson(slot);
    return !squadCheck || (person && person->FindItemInSquad(unique, place, position));
}

// cltSolTalismanSlots

void cltSolTalismanSlots::Reset() { std::fill_n(&entries[0][0], kMembers * kSlots, kEmpty); }

// kOutside tells a place that does not exist from an empty one; SetEntry and FindFreeInRow build
// on that difference.
int16_t cltSolTalismanSlots::GetEntry(int32_t place, int32_t column) const
{
    return place >= 0 && place < kMembers && column >= 0 && column < kSlots ? entries[place][column] : kOutside;
}

// Both kinds have 90 positions, but the carried ones start at 15, behind the first fifteen.
static bool IsTalismanPlace(int32_t kind, int32_t position)
{
    return (kind == cltSolTalismanSlots::Carried && position >= 15 && position <= 104) ||
           (kind == cltSolTalismanSlots::Storage && position >= 0 && position <= 89);
}

bool cltSolTalismanSlots::SetEntry(int32_t place, int32_t column, int16_t value)
{
    // The upper byte of a value is its kind and the lower its position. kEmpty skips that test, so
    // a column can be emptied.
    if (GetEntry(place, column) == kOutside || (value != kEmpty && !IsTalismanPlace(value >> 8, value & 255)))
        return false;
    entries[place][column] = value;
    return true;
}

// Packs kind and position into one number: 1 and 20 become 276, and 276 >> 8 and 276 & 255 give
// them back. The position is not checked here, and above 255 it would run into the kind.
int16_t cltSolTalismanSlots::MakeEntry(int32_t kind, int32_t position)
{
    return kind < 0 || kind > Storage ? kEmpty : int16_t(kind * 256 + position);
}

// 255 means a full row and also a place out of range, as that never reads as empty.
uint8_t cltSolTalismanSlots::FindFreeInRow(int32_t place) const
{
    for (int32_t column = 0; column < kSlots; column++)
        if (GetEntry(place, column) == kEmpty)
            return uint8_t(column);
    return 255;
}

bool cltSolTalismanSlots::HasStorageEntry() const
{
    return std::any_of(&entries[0][0], &entries[0][0] + kMembers * kSlots,
        [](int16_t entry) { return entry != kEmpty && entry >> 8 == Storage; });
}

// Follows a value to the item it points at now. Null comes back when the own person or character
// is absent, and when something other than a talisman lies there.
cltItem* cltSolTalismanSlots::FindItem(int16_t value)
{
    cltPersonInfoChild* const person = FindOwnPerson();
    if (value == kEmpty || !person || !FindOwnChar())
        return nullptr;
    cltItem* item = nullptr;
    if (value >> 8 == Carried && person->GetMaster().GetItemInfo())
        item = person->GetMaster().GetItemInfo()->GetRecord(value & 255);
    else if (value >> 8 == Storage && (value & 255) < RepositoryPage::kSlots)
        if (RepositoryPage* const page = cltPersonRepositoryManager::Get().Find(cltPersonRepositoryManager::kPages - 1))
            item = &page->items[size_t(value & 255)];
    return item && item->GetTypeIndex() == ItemClass::Talisman ? item : nullptr;
}

// Changes no slot: it puts client mark 1 on the item the value points at and returns 1, or 0 when
// there is none.
int32_t cltSolTalismanSlots::AddEntry(int16_t value) const
{
    cltItem* const item = FindItem(value);
    if (item)
        item->SetClientMark(1);
    return item != nullptr;
}

// The counterpart of AddEntry, with client mark 2; the slots stay as they are here too.
int32_t cltSolTalismanSlots::RemoveEntry(int16_t value) const
{
    cltItem* const item = FindItem(value);
    if (item)
        item->SetClientMark(2);
    return item != nullptr;
}

// cltMonsterBook

static int32_t FindBookBit(int32_t kind) // -1: not in the book
{
    const cltKindInfo* const info = FindKindInfo(kind);
    return info ? info->GetMonsterValue(0) : -1;
}

bool cltMonsterBook::Test(int32_t kind, int32_t list) const
{
    return list >= 0 && list < kLists && TestBit(words[list], FindBookBit(kind));
}

// A kind without a place in the book gives bit -1, which SetBit refuses, so the call does nothing.
void cltMonsterBook::Set(int32_t kind, int32_t list, bool on)
{
    if (list >= 0 && list < kLists)
        SetBit(words[list], FindBookBit(kind), on);
}

// Counts lists without a gap from the first: with lists 0 and 2 set but not 1, the grade is 0. -1
// means that list 0 is not set.
int32_t cltMonsterBook::GetGrade(int32_t kind) const
{
    int32_t grade = -1;
    while (grade + 1 < kLists && Test(kind, grade + 1))
        grade++;
    return grade;
}

// Every list of every monster weighs the same, so a monster entered in half of the lists counts as
// half known.
float cltMonsterBook::GetCompletion() const
{
    int32_t known = 0, all = 0;
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        // Monsters without a bit are left out of the total; they could never be entered, and 100
        // percent would be out of reach.
        if (!info || !info->HasAtbFlag(KindFlag::MONSTER) || info->GetMonsterValue(0) < 0)
            continue;
        all += kLists;
        for (int32_t list = 0; list < kLists; list++)
            known += Test(kind, list);
    }
    return all ? 100.f * float(known) / float(all) : 0;
}

const char16_t* cltMonsterBook::GetListTitle(int32_t list)
{
    // One text for each list, so kLists must not grow beyond this array.
    static constexpr int32_t texts[] = { 82, 83, 84, 981 };
    return list >= 0 && list < kLists ? GetText_MessageBox(texts[list]) : nullptr;
}

// cltMapMarks

static int32_t FindMarkBit(int32_t map) { return pclLogic->GetMapManager().GetMapMarkBit(map); }

bool cltMapMarks::Test(int32_t map) const { return TestBit(words, FindMarkBit(map)); }
// A map without a mark bit also fails Test, so the bit is checked first; otherwise such a map
// would stay to be found for good.
bool cltMapMarks::IsToBeFound(int32_t map) const { return FindMarkBit(map) >= 0 && !Test(map); }
void cltMapMarks::Set(int32_t map, bool on) { SetBit(words, FindMarkBit(map), on); }

// cltTitleInfo

bool cltTitleInfo::Test(const Bits& bits, int32_t bit) { return TestBit(bits, bit); }
bool cltTitleInfo::Set(Bits& bits, int32_t bit, bool on) { return SetBit(bits, bit, on); }
// The favorites are kept.
void cltTitleInfo::ClearTitles() { std::ranges::fill(titles, 0); }

// Returns -2 for an unknown bit, -1 when the favorites are full and 0 when done. Only then is word
// filled, with the whole changed word for the caller: bit 40 gives word 1.
int32_t cltTitleInfo::SetFavorite(int32_t bit, bool on, uint32_t& word)
{
    if (bit < 0 || bit >= kBits)
        return -2;
    // The limit holds for switching on only, so a full list can still be thinned out.
    if (on && CountFavorites() >= kMaxFavorites)
        return -1;
    Set(favorites, bit, on);
    word = favorites[bit / 32];
    return 0;
}

int32_t cltTitleInfo::CountFavorites() const
{
    int32_t count = 0;
    for (const uint32_t word : favorites)
        count += std::popcount(word);
    return count;
}

std::vector<int32_t> cltTitleInfo::ListFavorites() const
{
    std::vector<int32_t> list;
    for (int32_t bit = 0; bit < kBits; bit++)
        if (TestFavorite(bit))
            list.push_back(bit);
    return list;
}

// cltHeroSpecialization

uint8_t cltHeroSpecialization::GetLevel(int32_t id) const
{
    const auto entry = std::ranges::find(entries, id, &Entry::id);
    // Id 0 marks a free entry, and the search would find one; the test keeps it from counting as a
    // skill.
    return id <= 0 || entry == std::end(entries) ? uint8_t(0) : entry->level;
}

// Raises a known skill, or else takes the first free entry, whose level must be 0 for the new
// skill to start at 1. When neither exists, no point is spent.
bool cltHeroSpecialization::Learn(int32_t id)
{
    auto entry = std::ranges::find(entries, id, &Entry::id);
    if (entry == std::end(entries))
        entry = std::ranges::find(entries, 0, &Entry::id);
    if (entry == std::end(entries))
        return false;
    entry->id = int16_t(id);
    entry->level++;
    points = int16_t(std::max(points - 1, 0));
    return true;
}
