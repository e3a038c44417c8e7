// The player takes one thing out of a pack.
#pragma once

#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIImageStatic;
class CDUIListView;
class cltMsg;

class CFGetPackSelectDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 235 };

    const DialogLayout& Layout() const override;
    void Start(const cltMsg& msg);

private:
    // Both the length of a page and the size of the three control arrays, so a row number below it
    // fits them all.
    static constexpr int32_t kRows = 10;

    void OnCreate() override { KeepOnScreen(); }
    void ShowPage();
    void FitWindow(int32_t rows);
    void Choose(int32_t row);
    void TakeRow(int32_t row);
    void Explain(int32_t row);
    // Take and Leave send the same message and differ only in the closed flag.
    void Take() { SendChoice(false); }
    void Leave() { SendChoice(true); }
    void SendChoice(bool closed);

    CDUIStatic* packName;
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic *head, *body, *tail;
    CDUIButton* take;
    Pager pager;
    // chosen is an index into offers, with -1 for none. Subtract the page's first offer to get its
    // row.
    int32_t pack = 0, chosen = -1;
    std::vector<cltItem> offers;
};
