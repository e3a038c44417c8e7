// Changes one strengthened piece of equipment for another: a townsman's service.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CFSolInven;
class CDUIColorStatic;

class CFChangeEquipDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 530 };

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
    int32_t GetStep() const { return given.grade - cltItem::kPlainGrade; }

    CDUIStatic *givenName, *materialName, *bagPlace;
    CDUIColorStatic* explanation;
    CDUIButton* exchange;
    CDUIListView* icon;
    CFSolInven* bag = nullptr;
    PickedItem piece, stones;
    cltItem given, material; // the same; the material's count is what it takes
    bool isAsked = false;    // the server, about what lies there
    int32_t result = -1;
};
