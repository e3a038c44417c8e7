// The marks at the edge of the book of facts: they turn it to one of the collections, which have no buttons in the
// book.
#pragma once

#include "ui/CDialogInterface.h"

struct CollectionPage
{
    int32_t page, dialog;
    TextId name;
};
std::span<const CollectionPage> GetCollectionPages(); // of the book

class CFBookMarkDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 524;

    const DialogLayout& Layout() const override;
    void ShowPage(int32_t page); // the book has turned to it

private:
    static constexpr int32_t kEntries = 10;

    void OnCreate() override;
    void OpenEntry(int32_t entry);

    CDUIButton* entries[kEntries];
};
