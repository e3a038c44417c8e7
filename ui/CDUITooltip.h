// The one tool tip of the whole interface: a plain text, or an item's description in up to three columns. The resource
// manager shows it for a control and draws it last; it goes when the pointer leaves the control.
#pragma once

#include "ui/CDUIDialog.h"
#include "ui/ItemToolTip.h"

class CDUITooltip
{
public:
    explicit CDUITooltip(CDUIDialogResourceManager& manager);
    ~CDUITooltip();

    void Show(const char16_t* text, CDUIControl* control, Color color);
    void ShowItem(const ItemToolTip& texts, CDUIControl* control, int32_t atlas, int32_t icon);
    void Clear() { owner = nullptr; }
    CDUIControl* GetOwner() const { return owner; }
    void Render(float elapsed);

private:
    static constexpr size_t kColumns = 3;
    static constexpr size_t kEntries = 7; // the title and six sections

    void Place(CDUIControl* control);
    void LayoutItem(const ItemToolTip& texts);
    bool IsOwnerUnderCursor() const;
    void SetFrame(int32_t atlas, int32_t icon);

    CDUIDialogResourceManager& manager;
    CDUIDialog dialog; // holds the texts, never in the list of dialogs
    CDUIColorStatic* plain = nullptr;
    std::array<CDUIColorStatic*, kEntries> entries{};
    std::array<int32_t, kColumns> columnHeights{};
    CDUIControl* owner = nullptr;
    std::u16string shownText;
    ItemToolTip shownItem;
    SkinPieces frame;
    Size size;
    Point origin;
};
