// The craftsman's bench: a tool opens it, the player chooses what he makes and lays the materials there, and they are
// packed into a kit.
#pragma once

#include "dialogs/item/CraftMaterials.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "game/item/PickedItem.h"
#include "game/item/UseItemRecord.h"

class CDUIComboBox;
class CDUIColorStatic;
class CDUIEditBox;
class CDUIStatic;
class CFSolInven;

class CFProductKitDlg : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 249 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;

    void SetCraftTool(const PickedItem& newTool);
    void StartPackProgress();

private:
    enum Step : uint8_t
    {
        kChoosing,
        kLaying, // materials
        kPacking,
        kPacked, // until the server has taken the materials
    };

    void OnCreate() override;
    void SetStep(Step newStep);
    void FillProducts();
    void ChooseProduct();
    void ApplyCount();
    void EndChoice();
    void ChooseAgain();
    bool IsBeyondTool() const;
    void TakeNext();
    void Tell(const CraftMaterials::Trouble& trouble);
    void ShowPlaces();
    void ShowText();
    int32_t CountFitting() const;
    bool HasSkill() const;
    bool HasMaterials(); // says when not
    void Pack();
    void UseTool();
    void StopPacking() { SetStep(kLaying); }

    CDUIComboBox *types, *products;
    CDUIEditBox* count;
    CDUIColorStatic* text;
    CDUIListView* places;
    CDUIStatic *bagPlace, *gaugeBack, *gauge, *packing;
    CDUIButton *fill, *choose, *pack, *again, *stop;
    CFSolInven* bag = nullptr;
    CraftMaterials materials;
    PickedItem tool;
    int32_t levelCap = 1;
    uint32_t packStart = 0;
    int32_t carried = 0; // the place whose material he carries
    Step step = kChoosing;
};
