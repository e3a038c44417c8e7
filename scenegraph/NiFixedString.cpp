/*
 * Keeps one counted entry for each distinct non-empty text in a pool shared by the whole program,
 * so that equal strings hold the same pointer. A string made from text takes the pool's lock,
 * looks the text up, and raises the count of the entry it finds or adds a new one. Copies raise
 * the count without the lock. A string that goes away lowers it, and the last holder takes the
 * lock to remove and free the entry.
 */
#include "scenegraph/NiFixedString.h"

#include <atomic>
#include <cstdint>
#include <cstring>
#include <mutex>
#include <new>
#include <unordered_set>

// The characters follow in the same piece of memory.
struct NiFixedString::Entry
{
    // Counts the strings that hold the entry; the pool's own pointer is not counted.
    std::atomic<uint32_t> refCount;
    uint32_t length;

    char* Text() { return reinterpret_cast<char*>(this + 1); }
    std::string_view View() { return { Text(), length }; }
};

struct NiFixedString::Pool
{
    // Hash and Equal take texts as well as entries, so find can look for a string_view before any
    // entry exists for it.
    struct Hash
    {
        using is_transparent = void;
        size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
        size_t operator()(Entry* entry) const { return (*this)(entry->View()); }
    };
    struct Equal
    {
        using is_transparent = void;
        static std::string_view View(std::string_view text) { return text; }
        static std::string_view View(Entry* entry) { return entry->View(); }
        template <class A, class B>
        bool operator()(const A& a, const B& b) const
        {
            return View(a) == View(b);
        }
    };

    std::mutex lock;
    std::unordered_set<Entry*, Hash, Equal> entries;

    // Names live in static objects too, whose end may come after any other.
    static Pool& Get()
    {
        static Pool* pool = new Pool;
        return *pool;
    }
};

NiFixedString::NiFixedString(std::string_view text)
{
    if (text.empty())
        return;
    Pool& pool = Pool::Get();
    std::lock_guard guard(pool.lock);
    if (const auto found = pool.entries.find(text); found != pool.entries.end())
    {
        entry = *found;
        entry->refCount.fetch_add(1, std::memory_order_relaxed);
        return;
    }
    // The extra byte is for the closing zero that CStr relies on; length leaves it out. "abc"
    // takes sizeof(Entry) + 4 bytes.
    entry = new (::operator new(sizeof(Entry) + text.size() + 1)) Entry{ 1, uint32_t(text.size()) };
    std::memcpy(entry->Text(), text.data(), text.size());
    entry->Text()[text.size()] = 0;
    pool.entries.insert(entry);
}

NiFixedString::NiFixedString(const NiFixedString& other) : entry(other.entry)
{
    if (entry)
        entry->refCount.fetch_add(1, std::memory_order_relaxed);
}

NiFixedString::~NiFixedString()
{
    if (!entry)
        return;
    // The last reference is given back under the lock alone, or another thread could find the dying entry.
    uint32_t count = entry->refCount.load(std::memory_order_relaxed);
    // A failed exchange loads the count anew, so a count that drops from 2 to 1 meanwhile ends the
    // loop and goes on to the locked path.
    while (count > 1)
        if (entry->refCount.compare_exchange_weak(count, count - 1, std::memory_order_release))
            return;
    Pool& pool = Pool::Get();
    std::lock_guard guard(pool.lock);
    // Another thread may have found the entry and raised its count before the lock was taken, so
    // it is freed only if this step really takes it from 1 to 0.
    if (entry->refCount.fetch_sub(1, std::memory_order_acq_rel) == 1)
    {
        // The pool hashes the entry's text to find it, so it must be erased while its memory is
        // still there.
        pool.entries.erase(entry);
        ::operator delete(entry);
    }
}

const char* NiFixedString::CStr() const { return entry ? entry->Text() : ""; }

std::string_view NiFixedString::View() const { return entry ? entry->View() : std::string_view(); }

bool NiFixedString::EqualsNoCase(std::string_view text) const
{
    const auto small = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    const std::string_view own = View();
    if (own.size() != text.size())
        return false;
    for (size_t i = 0; i < own.size(); i++)
        if (small(own[i]) != small(text[i]))
            return false;
    return true;
}
