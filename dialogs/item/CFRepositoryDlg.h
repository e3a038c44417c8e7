// The player's storage, beside his bag: pages of ninety slots, each with its own rent.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"

#include <array>

class CDUIButton;
class CDUIColorStatic;
class CDUIImageStatic;
class CFSolEquipItemPopupDlg;

class CFRepositoryDlg : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 847 };
    // Page numbers run from 0 to 5 and index the tabs directly.
    static constexpr int32_t kPages = 6;

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    void ShowItemMenu(const PickedItem& thing) override;
    void OnDestroy() override;

    void Close();
    // Static, since the marks are kept with the stored page: callers need no open dialog.
    static void SetTalismanMark(int32_t slot);
    static void ClearTalismanMark(int32_t slot);

private:
    void OnCreate() override;
    void CloseAll();
    void SelectPage(int32_t page);
    void Rent();
    void PayWithMoney();
    // Off while the money question is open, on again after either answer.
    void EnableTabs(bool on);
    void Sort();
    void ReportLostTalismans();

    // Made as a child in OnCreate; null until then.
    CFSolEquipItemPopupDlg* itemMenu = nullptr;
    // Filled through the bindings in Layout, which must have happened before OnCreate sets their
    // texts.
    std::array<CDUIButton*, kPages> tabs;
    CDUIListView* items;
    CDUIButton *rent, *sort;
    CDUIColorStatic* timeLeft;
    CDUIImageStatic *lock, *lastPageFrame;
};
