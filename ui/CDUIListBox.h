// The list of rows and columns, with header, sorting, single or multiple selection, icons, and tool tips of cells.
#pragma once

#include "ui/CDUIListBoxItem.h"
#include "ui/CDUIScrollBar.h"

// Owns its rows one by one on the heap: a pointer from GetItem stays good while other rows are
// added, removed or sorted, and ends with its own row. With single selection the index selected
// counts; with multiple selection the flags in the rows do.
class CDUIListBox : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_LISTBOX;
    explicit CDUIListBox(CDUIDialog* dialog);
    ~CDUIListBox() override;

    // Rows
    int32_t AddItem(const CDUIListBoxItem& item); // the new count
    // Raises the selection event after each removal, even if another row was selected; a row out
    // of range does nothing.
    void RemoveItem(int32_t row);
    // Returns 0 and raises no event, unlike RemoveItem.
    int32_t RemoveAllItems(); // selection and scrolling start anew
    void DeleteAllItems();    // for refills: the selected row stays
    CDUIListBoxItem* GetItem(int32_t row);
    const CDUIListBoxItem* GetItem(int32_t row) const;
    const char16_t* GetItemText(int32_t row, int32_t column) const;
    int64_t GetItemUserValue(int32_t row, int32_t column) const;
    int32_t GetCount() const { return int32_t(items.size()); }
    // A negative renumberColumn leaves the texts alone; otherwise that column gets the new row
    // numbers.
    void SortByText(int32_t column, bool ascending, bool numeric, int32_t renumberColumn = -1);
    void SortByValue(int32_t column, bool ascending);

    // Selection
    int32_t GetSelectedIndex() const { return selected; }
    int32_t GetMouseOverIndex() const { return mouseOverRow; } // -1 none
    int32_t GetNextSelectedIndex(int32_t previous = -1) const;
    // With multiple selection and the default argument this is the topmost marked row; null if
    // there is none.
    CDUIListBoxItem* GetSelectedItem(int32_t previous = -1) { return GetItem(GetNextSelectedIndex(previous)); }
    void SetSelectedIndex(int32_t row);
    // Clears the marks in the rows and the index, without an event.
    void ClearSelection();
    // SetSelectedIndex is silent, so callers that want handlers to run call this after it.
    void SelectionChanged() { Raise(EVENT_DUI_LISTBOX_SELECTION); } // as if the player had clicked
    // Leaves marks already set in the rows; only the way the selection is read changes.
    void SetMultiSelect(bool on) { multiSelect = on; }
    void SetRightButtonSelect(bool on) { rightButtonSelect = on; }
    bool SetScrollPos(int32_t row);
    int32_t GetScrollPos() const { return scrollBar.GetPosition(); }
    CDUIScrollBar& GetScrollBar() { return scrollBar; }

    // Columns and header
    bool SetColumn(int32_t column, int32_t width, int32_t format, const char16_t* title = nullptr); // below 0 keeps it
    int32_t GetColumnWidth(int32_t column) const;
    void SetColumnTitle(int32_t column, const char16_t* title);
    void ShowHeader(bool on);
    // Does nothing if a header exists; use SetHeaderHeight and SetHeaderFormat to change it.
    void CreateHeader(int32_t height, uint32_t format);
    void FreeHeader();
    void SetHeaderHeight(int32_t height);
    void SetHeaderColor(Color color);
    void SetHeaderFormat(uint32_t format);
    void SetHeaderColumnFormat(int32_t column, uint32_t format);

    // Look
    void SetSelectionTexture(const char16_t* path);
    void MakeBoldElement();
    // AddItem turns this on by itself for rows with long texts, so switching it off holds only
    // until the next such row.
    void EnableItemToolTips(bool on) { itemToolTips = on; }
    void SetLinkedListBox(CDUIListBox* other); // its highlight is as wide as both
    int32_t GetItemHeight() const { return itemHeight; }
    void SetItemHeight(int32_t pixels);
    int32_t GetRowSpacing() const { return rowSpacing; }
    void SetRowSpacing(int32_t pixels);
    void SetGrid(bool on, Color color = 0xFFFFFFFF);
    void SetHighlight(bool selection, bool mouseOver);
    void SetDrawBackgrounds(bool on) { drawBackgrounds = on; }
    // The border shrinks the selection on all four sides; the margin shrinks only the text, on the
    // left and right.
    void SetInsets(int32_t border, int32_t margin, int32_t cell);

    void SetTextColor(Color color) override; // rows and header
    void SetTextColorRGB(int32_t red, int32_t green, int32_t blue, int32_t alpha = -1) override;
    void SetTextPrintOption(uint32_t format) override; // of all columns
    uint32_t GetTextPrintOption() const override;
    int32_t OnInit() override;
    void UpdateRects() override;
    void Render(float elapsed, int32_t order) override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleKeyboard(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    bool CanHaveFocus() const override;

private:
    // Indexes into elements, so the order matters: kRow must stay 0, since the header and the bold
    // element are copied from elements[0].
    enum Element : int32_t
    {
        kRow,
        kSelection,
        kMouseOver,
        kIcon,
        kBold,
        kHeader,
        kEvenRow,
    };
    // Only declared here; code that creates or deletes a header must include its definition.
    struct Header;
    template <class T>
    using PerColumn = std::array<T, CDUIListBoxItem::kColumns>;

    // Input
    int32_t RowAt(int32_t y) const;
    bool IsRowVisible(int32_t row) const;
    bool HandleMove(Point point);
    bool Press(const UiMessage& message, Point point);
    void DragTo(int32_t row);
    void SelectByClick(int32_t row, bool shift, bool control);
    bool Release(const UiMessage& message, Point point);
    void ItemsChanged();

    // Drawing
    bool LooksSelected(int32_t row) const;
    void DrawSelection(Rect rect, float elapsed, int32_t order);
    void DrawRow(int32_t row, Rect rect, Point cursor, float elapsed, int32_t order);
    void DrawCell(const CDUIListBoxItem::Column& cell, int32_t column, Rect rect, int32_t order);
    void ShowCellToolTip(const CDUIListBoxItem::Column& cell);
    void DrawGrid(Rect rect);
    void DrawHeader(float elapsed, int32_t order);

    std::vector<std::unique_ptr<CDUIListBoxItem>> items;
    std::unique_ptr<Header> header;
    CDUIScrollBar scrollBar;
    CDUIListBox* linkedListBox = nullptr;
    SkinPieces selectionSkin;
    // textRect is selectionRect less the margin on the left and right; both are set by UpdateRects
    // and lie below a shown header.
    Rect textRect, selectionRect;
    PerColumn<int32_t> columnWidth{};
    PerColumn<uint32_t> columnFormat;
    int32_t scrollBarWidth = 14;
    int32_t border = 0, margin = 0, cellInset = 2;
    int32_t rowSpacing = 0, itemHeight = 0;
    // The first is -1 for none and may outlast its row after DeleteAllItems; the second is the row
    // last chosen through SetSelectedIndex, and RemoveAllItems sets it back to 0.
    int32_t selected = -1, selStart = 0, mouseOverRow = -1;
    // The column last passed to SetColumn, not the highest one so far.
    int32_t lastColumn = 0;
    int32_t highlightLeft = 0, highlightRight = 0;
    Color gridColor = 0xFFFFFFFF;
    // Derived from the row count and the text height by ItemsChanged and UpdateRects, so setting
    // it by hand does not last.
    bool scrollBarShown = false;
    bool multiSelect = false;
    bool dragging = false;
    bool showGrid = false;
    bool highlightSelection = true;
    bool highlightMouseOver = true;
    bool drawBackgrounds = false;
    bool itemToolTips = false;
    bool rightButtonSelect = false;
};
