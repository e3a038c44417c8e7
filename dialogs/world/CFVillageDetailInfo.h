// All villages: by name, or ranked by what the server knows of them; the way to each, and five favourites.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <string>
#include <vector>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIListBox;
class cltMsg;
struct VillageRanking;

// The state turns on two pairs: category is what the player chose and shown what Action last dealt
// with, while focused points to whichever of the two village lists travel uses.
class CFVillageDetailInfo : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 25 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowVillageDetailInfo(const cltMsg& msg);
    void ShowVillageDetailInfo2(const cltMsg& msg);

private:
    static constexpr size_t kFavorites = 5;
    // A village with its value, taken from the same index of the ranking so that sorting keeps
    // them together.
    struct Entry
    {
        int32_t village, value;
    };

    void OnCreate() override;
    void ChooseCategory();
    void ChooseVillage() { focused = villages; }
    void ChooseFavorite() { focused = favoriteList; }
    void SortAnew();
    void ShowNames();
    void ShowRanking(const VillageRanking& ranking);
    std::u16string DescribeValue(int32_t category, int32_t rank, const Entry& entry, const char16_t* name) const;
    void AddRow(CDUIListBox& list, int32_t village, const std::u16string& text, Color color);

    void AddFavorite();
    void RemoveFavorite();
    void ReadFavorites();
    void FavoritesChanged();

    void AskToWarp() { AskToGo(true); }
    void AskToWalk() { AskToGo(false); }
    void AskToGo(bool warps);

    // OnCreate must set focused, since AskToGo uses it without a test for null.
    CDUIListBox *categories, *villages, *favoriteList, *focused = nullptr;
    CDUIColorStatic* explanation;
    CDUICheckBox* sorted;
    // New ones take the first free slot; when none is free, the front one gives way.
    std::array<int32_t, kFavorites> favorites{}; // 0: free
    int32_t category = 1, shown = 0;
};
