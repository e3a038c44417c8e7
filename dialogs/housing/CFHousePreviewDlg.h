// Tries any furniture and any cover in the player's house before he buys it. Nothing of it stays.
#pragma once

#include "dialogs/housing/FurniturePlacer.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIComboBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
struct SofumKind;

class CFHousePreviewDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 594 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override { FillPage(); }
    // Passes the current mouse position to the placer on each call.
    void Action() override { placer.Follow(GetMouse()); }
    void OnDestroy() override;

    void OnWorldClick(Point mouse); // in the house
    // Compares addresses, not contents: an equal copy of the piece in the placer does not count as
    // being placed. While the placer's piece is null the answer is false.
    bool IsPlacing(const DECSYS::NDecoration& piece) const { return placer.GetPiece() == &piece; }
    void RelocateDecoration(DECSYS::NDecoration& piece);

private:
    // One size for names, slots and icons, so a single row index serves all three.
    static constexpr int32_t kRows = 11;

    static Point GetMouse();
    void SelectCategory(int32_t index);
    void SelectSubKind();
    void FillSubKinds();
    void FillPage();
    void SelectRow(int32_t row);
    void ShowRowChosen(int32_t chosen); // -1: none
    void EndPreview();
    void Leave();

    CDUIButton* categories[4];
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIImageStatic*, kRows> slots;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic* subKindBack;
    CDUIComboBox* subKinds;
    Pager pager;
    int32_t category = 0, subKind = 0; // 0: any
    // Raw pointers that the list does not own: clearing it frees no kind, and the kinds must
    // outlive their entries here.
    std::vector<const SofumKind*> offered;
    FurniturePlacer placer;
};
