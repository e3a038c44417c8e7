// One player repairs something for another, who pays: both see this window, each his side of it.
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/ItemSearchResult.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFSkillMasterRepair : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 129 };
    enum Place : int32_t
    {
        kItem,
        kMaterial,
        kPlaces,
    };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void Action() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SetMasterInfo(int32_t level, const char16_t* name);
    const cltItem& SetEntry(const ItemEntry& entry, Place place, int64_t newPrice); // the server has let it pass
    void SetItem(const cltItem& item, Place place, int64_t newPrice);               // the other side sees it now
    bool HasItem() const { return !parts[kItem].item.IsEmpty(); }
    void ResetRepair();
    void OnAsked();  // the customer waits for the master's word
    void OnAgreed(); // the master gave it: the customer's client orders the repair
    void SetUnderWay(bool on) { underWay = on; }

private:
    void OnCreate() override;
    void ClearPlaces();
    void ClearPlace(Place place);
    void TakeMaterialOut();
    void ShowMastersSide();
    void ShowTexts();
    int32_t Check(const ItemEntry& entry, ItemEntry& material) const; // 0, or why not
    bool Offer(const ItemEntry& entry, bool quietly);
    void AddChosen();
    void PickNext();
    void Agree();
    void StartAnew();
    void Cancel();
    void ShowHelp();
    bool IsFilled() const { return HasItem() && !parts[kMaterial].item.IsEmpty(); }

    std::array<CDUIListView*, kPlaces> icons;
    CDUIStatic *masterName, *itemName, *materialName, *skillName, *priceText, *bagPlace;
    CDUIImageStatic *lowerBack, *lowerBack2, *asked;
    CDUIButton *anew, *pick, *agree, *add;
    CFSolInven* bag = nullptr;
    std::array<ItemEntry, kPlaces> parts;
    std::array<PickedItem, kPlaces> things; // the same, of the customer
    int64_t price = -1;
    ItemSearchResult lastPicked;
    bool underWay = false;
};
