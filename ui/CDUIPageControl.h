// A dialog that hosts up to 15 others and shows one of them at a time.
#pragma once

#include "core/WindowId.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIPageControl : public CDialogInterface
{
public:
    static constexpr int32_t kPages = 15;

    bool AddPage(int32_t index, WindowId dialogId, CDUIDialog* linked = nullptr);
    void SetPageOffset(int32_t x, int32_t y) { pageOffset = { x, y }; }
    int32_t GetCurrentPageIndex() const;
    virtual void SelectPage(int32_t index);
    void ClosePages();
    void Close();
    void Show() override;
    void Hide() override;

private:
    CDialogInterface* CreatePage(WindowId id);
    void ShowOpenPages(bool on);

    std::array<WindowId, kPages> pageIds;
    int32_t pageCount = 0;
    WindowId currentPageId;
    Point pageOffset;
    CDUIDialog* linkedDialog = nullptr;
};
