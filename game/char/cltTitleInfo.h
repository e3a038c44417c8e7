#pragma once

#include <cstdint>
#include <vector>

// A person's titles: those that items gave, the one that is shown, and the favourites.
class cltTitleInfo
{
public:
    static constexpr int32_t kBits = 448, kMaxFavorites = 20;

    bool TestItemTitle(int32_t bit) const { return Test(itemTitles, bit); }
    void SetItemTitle(int32_t bit, bool on) { Set(itemTitles, bit, on); }
    bool TestTitle(int32_t bit) const { return Test(titles, bit); }
    void SetTitle(int32_t bit, bool on) { Set(titles, bit, on); }
    void ClearTitles();
    bool TestFavorite(int32_t bit) const { return Test(favorites, bit); }
    int32_t SetFavorite(int32_t bit, bool on, uint32_t& word); // 0, -1 full, -2 no such title
    int32_t CountFavorites() const;
    std::vector<int32_t> ListFavorites() const;
    void Reset() { *this = cltTitleInfo(); }

private:
    using Bits = uint32_t[kBits / 32];
    static bool Test(const Bits& bits, int32_t bit);
    static bool Set(Bits& bits, int32_t bit, bool on);

    Bits itemTitles = {}, titles = {}, favorites = {};
};
