// A look into another player's shop: to buy there, or to sell to him.
#pragma once

#include "core/WhoIds.h"
#include "game/char/PersonalShopInfo.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFPersonalShopDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 43 };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void Action() override;
    void OnInventoryPick() override;

    void Visit(CharId newKeeper, const PersonalShopInfo& newShop);
    bool IsVisiting(CharId who) const { return IsMeantVisible() && keeper == who; }
    void LoadShop(const PersonalShopInfo& newShop); // one that is closed closes the window
    int32_t GetOwnerId() const { return shop.owner; }

private:
    void OnCreate() override;
    void FillList();
    void ShowItem(const cltItem& item);
    int32_t GetSlot() const; // -1 none
    void SelectWare();
    void ChangeCount();
    void Agree();
    void ShowPrice();

    CDUIStatic *itemName, *bagPlace;
    CDUIButton* agree;
    CDUIColorStatic* banner;
    CDUIEditBox* count;
    CDUIListBox* wares;
    CDUIListView* icon;
    CFSolInven* bag = nullptr;
    PersonalShopInfo shop;
    CharId keeper; // a closed shop names no owner any more
    struct Shown   // things that stack have no serial number
    {
        int32_t slot = -1;
        int16_t unique = 0;
        uint64_t serial = 0;
        bool operator==(const Shown&) const = default;
    } shown;
};
