// Changes one strengthened piece of equipment for another: a townsman's service.
#pragma once

#include "game/item/ItemEntry.h"
#include "ui/CDialogInterface.h"

class CFSolInven;
class CDUIColorStatic;

class CFChangeEquipDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 530;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void Reset() override;
    void OnInventoryPick() override;
    void OnDestroy() override;

    void SetResultItem(int32_t unique);

private:
    void OnCreate() override;
    bool FindMaterial();
    void Refuse(TextId why);
    void AskForExchange();
    void SendExchange(const ItemEntry& piece, const ItemEntry& paid);
    int32_t GetStep() const { return given.item.grade - cltItem::kPlainGrade; }

    CDUIStatic *givenName, *materialName, *bagPlace;
    CDUIColorStatic* explanation;
    CDUIButton* exchange;
    CDUIListView* icon;
    CFSolInven* bag = nullptr;
    ItemEntry given, material; // the material's count is what it takes
    bool awaitsResult = false; // for the last pick
    int32_t result = -1;
};
