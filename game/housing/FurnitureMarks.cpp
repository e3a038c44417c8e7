/*
 * Goes over the placed furniture and tints or restores each piece by one of two tests: whether it
 * is worn, or whether it is absent from the list of pieces that can still be praised. Both passes
 * set the same property and colour, so on standing and hanging pieces the later one replaces the
 * marks of the earlier.
 */
#include "game/housing/FurnitureMarks.h"

#include "game/cltClient.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"

#include <algorithm>
#include <iterator>

static constexpr uint16_t kRequestGoodEyeList = 3332;

template <class Test>
static void Mark(Test isMarked, bool withCovers)
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    DECSYS::NDecorationSystem& system = house.GetDecorations();
    for (const auto& piece : system.GetDecorations())
    {
        const SofumRecord* const record = house.FindSofum(house.GetSofumNumber(*piece));
        const bool isCover =
            record && (record->placement == SofumRecord::kWallpaper || record->placement == SofumRecord::kTile);
        // Covers take part only if the caller wants them; whatever is skipped here keeps its
        // present look.
        if (!record ||
            !(isCover ? withCovers
                      : record->placement == SofumRecord::kStands || record->placement == SofumRecord::kHangs))
            continue;
        const bool marked = isMarked(*record);
        piece->properties.Set<DECSYS::NPropertyLowDurability>(marked);
        if (marked)
            DECSYS::Tint(piece->GetNode(), system.GetColor(DECSYS::ColorState::LowDurability));
        else
            DECSYS::RestoreTint(piece->GetNode());
    }
}

void FurnitureMarks::SetGoodEyeActive(bool on)
{
    isActive = on;
    if (!on)
        MarkDurability();
    // Asked for when switching off as well, but SetGoodEyeList then only stores the numbers.
    RequestGoodEyeList();
}

void FurnitureMarks::RequestGoodEyeList() const
{
    constexpr uint8_t kMarksOnly = 1;
    pclClient->SendMsg(cltMsg(kRequestGoodEyeList, sizeof kMarksOnly, &kMarksOnly));
}

void FurnitureMarks::SetGoodEyeList(std::span<const int16_t> numbers)
{
    praisable.clear();
    // 0 stands for an empty place: { 12, 0, 7 } is kept as { 12, 7 }.
    std::ranges::copy_if(numbers, std::back_inserter(praisable), [](int16_t number) { return number > 0; });
    ShowAgain();
}

void FurnitureMarks::ShowAgain()
{
    // An empty list marks all standing and hanging pieces that have a record.
    if (isActive)
        Mark([this](const SofumRecord& record)
            { return std::ranges::find(praisable, record.number) == praisable.end(); },
            false);
}

void FurnitureMarks::ResetMarks()
{
    isActive = false;
    praisable.clear();
    MarkDurability();
}

void FurnitureMarks::MarkDurability() { Mark(cltHousingManagerClient::IsWorn, true); }
