// The player's storage: pages of ninety items, each rented for a time. Pages come from the server when they are first
// looked at.
#pragma once

#include "core/Lifetime.h"
#include "game/item/cltItem.h"

#include <array>
#include <cstdint>
#include <map>

struct RepositoryPage
{
    static constexpr int32_t kSlots = 90;

    HourPeriod period;
    std::array<cltItem, kSlots> items;
};

class cltPersonRepositoryManager
{
public:
    static constexpr int32_t kPages = 6;

    static cltPersonRepositoryManager& Get();

    RepositoryPage* Find(int32_t page);
    // A page that is there keeps its period.
    void Store(int32_t page, const RepositoryPage& received);
    void SetPeriod(int32_t page, const HourPeriod& period);

    int32_t GetCurrentPage() const { return currentPage; }
    void SetCurrentPage(int32_t page) { currentPage = page; }
    int32_t GetPageCount() const { return pageCount; }
    void SetPageCount(int32_t count) { pageCount = count; }
    bool GetTalismanFlag() const { return talismansChanged; }
    void SetTalismanFlag(bool on) { talismansChanged = on; }

    static int64_t GetFee(int32_t level); // of a page

private:
    std::map<int32_t, RepositoryPage> pages;
    int32_t currentPage = 0;
    int32_t pageCount = 2;
    bool talismansChanged = false;
    Lives ofHero{ LivesFor::Hero, *this };
};
