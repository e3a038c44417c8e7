// What the player just got: it stays for some seconds.
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListView;

class CFNotifyGetItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 8 };
    struct Entries // an item, the one that is used up for it, material
    {
        ItemEntry items[3];
        bool areTalismans = false; // two of them become a better one
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Hide() override;

    void StandBesideEvent(bool on); // which the player watches; else at its usual place
    void ShowNotice(
        const cltItem& newItem, int64_t money, const Entries* newEntries = nullptr); // those to enchant next

private:
    void OnCreate() override;
    void OpenItemInfo();
    void Enchant();

    CDUIListView* icon;
    CDUIColorStatic* text;
    CDUIButton *more, *enchant;
    Point usualPlace;
    cltItem item;
    PickedItem enchanted; // wherever he puts it meanwhile
    bool isTalisman = false;
    int32_t seconds = 0;
};
