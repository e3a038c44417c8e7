/*
 * Loads the prize boards of the packages and the settings of their animation when constructed, and
 * answers lookups by package and cell. Apart from that it holds item notices back for a while:
 * QueueNotice stamps each with the client clock, and ShowDueNotice has to be called repeatedly to
 * let them out one by one.
 */
#include "game/item/cltPackageSetManager.h"

#include "base/ReadTable.h"
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"
#include "game/cltClient.h"
#include "game/common/Language.h"

#include <algorithm>
#include <utility>

cltPackageSetManager::cltPackageSetManager()
{
    LoadPackages();
    LoadAniInfo();
}

// "3x3" to "11x11"; 0: no board
static int32_t CellsOf(std::u16string_view grid)
{
    // Only square boards written exactly so are known: "5x5" gives 25, while "5x6" or "12x12"
    // gives 0.
    for (int32_t side = 3; side <= 11; ++side)
        if (grid == Format(u"%dx%d", side, side))
            return side * side;
    return 0;
}

void cltPackageSetManager::LoadPackages()
{
    std::u16string grid, packageName, prizeName;
    int32_t package, further;
    Prize prize;
    const auto add = [&]
    {
        if (package < 0 || prize.unique < 0 || prize.cell < 0 || prize.count < 1)
            return;
        const int32_t cells = CellsOf(grid);
        // The first valid row of a package fixes its number of cells; the grid in later rows is
        // ignored. That first prize is added in any case, further ones only up to the number of
        // cells, so a 3x3 board keeps 9 prizes and drops a tenth.
        const auto [found, isNew] = packages.try_emplace(package, Package{ .cells = cells });
        if (isNew || int32_t(found->second.prizes.size()) < cells)
            found->second.prizes.push_back(prize);
    };
    // The callback takes the columns from these same local variables, so their order here must
    // follow the columns of the table.
    ReadFirstSection(LanguagePath(u"PackageSET.ndt"), nullptr, add, grid, package, packageName, prize.unique, prizeName,
        prize.cell, prize.count, further);
}

bool cltPackageSetManager::LoadAniInfo()
{
    return ReadFirstSection(
        LanguagePath(u"PackageSETAniInfo.ndt"), nullptr, [] {}, maxLights, slowing);
}

const cltPackageSetManager::Package* cltPackageSetManager::Find(int32_t package) const
{
    const auto found = packages.find(package);
    return found == packages.end() ? nullptr : &found->second;
}

// 0 stands both for an unknown package and for one without a board.
int32_t cltPackageSetManager::GetCellCount(int32_t package) const { return Find(package) ? Find(package)->cells : 0; }

const cltPackageSetManager::Prize* cltPackageSetManager::FindPrize(int32_t package, int32_t cell) const
{
    const Package* const found = Find(package);
    if (!found)
        return nullptr;
    const auto prize = std::ranges::find(found->prizes, cell, &Prize::cell);
    return prize == found->prizes.end() ? nullptr : &*prize;
}

void cltPackageSetManager::QueueNotice(const cltItem* item, const char16_t* name, int32_t value)
{
    constexpr uint32_t delay = 6000;
    // A null item becomes an empty one and a null name an empty text, so the notice owns its data
    // and does not depend on the caller's pointers.
    notices.push_back({ item ? *item : cltItem(), name ? name : u"", value, { pclClient->GetClock(), delay } });
}

void cltPackageSetManager::ShowDueNotice()
{
    const auto due =
        std::ranges::find_if(notices, [](const Notice& notice) { return notice.due.HasCome(pclClient->GetClock()); });
    if (due == notices.end())
        return;
    // Copied before the erase, which destroys the element that due points to. At most one notice
    // is shown per call, the first in the queue that is due.
    const Notice notice = *due;
    notices.erase(due);
    ShowItemGainNotice(notice.item, notice.name.c_str(), { notice.value });
}
