// The drop-down list: a face with the selected text, and a list that opens below it.
#pragma once

#include "ui/CDUIButton.h"
#include "ui/CDUIScrollBar.h"

struct CDUIComboBoxItem
{
    std::u16string text; // at most 127 characters
    Color color = 0xFFFFFFFF;
    int64_t data = 0;

    void Reset() { *this = {}; }
};

class CDUIComboBox : public CDUIButton
{
public:
    static constexpr int32_t kType = DUI_TYPE_COMBOBOX;
    explicit CDUIComboBox(CDUIDialog* dialog);

    int32_t AddItem(const CDUIComboBoxItem& item); // the new count; the first item becomes the selection
    int32_t AddTextItem(const char16_t* text, int64_t data);
    int32_t AddTextItem(std::u16string_view text, int64_t data)
    {
        return AddTextItem(std::u16string(text).c_str(), data);
    }
    void RemoveAllItems();
    int32_t GetCount() const { return int32_t(items.size()); }
    CDUIComboBoxItem* GetItem(int32_t index);
    const char16_t* GetItemText(int32_t index) const; // null outside
    int32_t FindItem(const char16_t* text, int32_t start = 0) const;
    int32_t FindItemOf(int64_t data) const; // several may have one text

    CDUIComboBoxItem* GetSelectedItem() { return GetItem(selected); }
    int32_t GetSelectedIndex() const { return selected; }
    void SetSelectedIndex(int32_t index); // no event; -1 clears
    bool SelectItem(int32_t index);       // as by the user
    bool SelectItemByText(const char16_t* text);

    virtual void SetDisabledTextColor(Color color);
    virtual void SetAllTextColors(Color color);
    int32_t GetItemHeight() const { return itemHeight; }
    void SetItemHeight(int32_t pixels);
    void SetDropHeight(int32_t pixels);
    void SetArrow(const char16_t* path, Size part); // the picture's left top corner
    void SetDropOffset(int32_t x, int32_t y);
    void SetOpenEvent(bool on) { openEvent = on; }
    void SetDrawn(bool on) { drawn = on; }
    bool IsOpened() const { return opened; }
    void RenderOnTop(float elapsed); // the open list, over all that its dialog drew

    void SetTextColor(Color color) override;
    void SetTextPrintOption(uint32_t format) override;
    int32_t OnInit() override;
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool ContainsPoint(int32_t x, int32_t y) const override; // the open list too
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void OnFocusOut() override;
    void OnHotkey() override;

private:
    enum Element : int32_t
    {
        kFace,
        kArrow,
        kList,
        kFocusedRow,
    };

    bool PressFace();
    bool PressOutside(Point point);
    int32_t RowAt(Point point) const; // -1: none
    Rect RowRect(int32_t index) const;
    void Close();
    void Choose(int32_t index);
    void DrawList(float elapsed, int32_t order);

    std::vector<CDUIComboBoxItem> items;
    int32_t selected = -1, focused = -1;
    CDUIScrollBar scrollBar;
    int32_t scrollBarWidth = 14;
    int32_t dropHeight = 100, itemHeight = 14;
    Point dropOffset;
    Rect arrowRect, dropRect, listTextRect;
    SkinPieces listSkin, selectionSkin;
    bool opened = false;
    bool drawn = true;
    bool scrollShown = false;
    bool openEvent = false;
};
