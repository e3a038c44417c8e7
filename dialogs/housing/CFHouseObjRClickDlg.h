// The menu of a piece of furniture.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUIStatic;
namespace DECSYS
{
    class NDecoration;
}

class CFHouseObjRClickDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 557 };

    const DialogLayout& Layout() const override;
    void Action() override; // closes by itself after a while
    // Hides the menu instead of showing it if the piece offers nothing.
    void Open(DECSYS::NDecoration& newPiece, Point at);

private:
    struct Entry
    {
        // Number of the interface text on the button.
        int32_t text;
        // Called on the dialog itself, by Choose, after the piece was found still alive.
        void (CFHouseObjRClickDlg::*run)();
    };

    std::vector<Entry> FindEntries() const;
    void Choose(int32_t index);
    void OpenIt();
    template <int32_t place>
    void Select();
    void Appraise();
    void Move();
    void MoveCover();
    void PutAway();
    void Remove();
    void Buy();
    void TakeGift();

    CDUIStatic* itemName;
    std::array<CDUIButton*, 3> buttons;
    // In button order, so a button's index is also the entry's. They outlast Hide, which Choose
    // counts on.
    std::vector<Entry> entries;
    const DECSYS::NDecoration* piece = nullptr; // while it is there
    // The client's clock at the last Open; Action measures from it.
    uint32_t openedAt = 0;
};
