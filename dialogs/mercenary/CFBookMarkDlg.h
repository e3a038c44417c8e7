// The marks at the edge of the book of facts: they turn it to one of the collections, which have no buttons in the
// book.
#pragma once

#include "core/WindowIds.h"
#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CDUIStatic;

struct CollectionPage
{
    int32_t page;
    WindowId dialog;
    TextId name;
};
std::span<const CollectionPage> GetCollectionPages(); // of the book

class CFBookMarkDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kBookMarkWindow;

    const DialogLayout& Layout() const override;
    void ShowPage(int32_t page); // the book has turned to it

private:
    static constexpr int32_t kEntries = 10, kTabs = 6;

    void OnCreate() override;
    void SelectTab(int32_t tab);
    void OpenEntry(int32_t entry);
    void OpenPage(int32_t page);

    CDUIImageStatic* back;
    CDUIButton *entries[kEntries], *tabs[kTabs], *pages[kTabs];
    CDUIStatic* pageNames[kTabs];
    int32_t openTab = 0;
};
