// The loot of battles, twelve kinds at most: the player takes all, or stakes one of them.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIListView;
class CDUIStatic;

class CFBootyItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 647 };
    // The arrays of controls below and the id ranges in Layout depend on this number.
    static constexpr int32_t kEntries = 12;

    void SetBootyEntry(int32_t index, int32_t unique, int32_t count);
    bool HasBootyItem(int32_t unique) const;
    void ResetBooty();
    void EnableBootyButtons(bool on);

    void Show() override;
    void Hide() override;
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    // A unique of 0 marks an empty slot.
    struct Entry
    {
        int32_t unique = 0, count = 0;
    };

    void RefreshList();
    void Select(int32_t index);
    void TakeAll();
    void StartLotto();
    void StopLotto();
    void ShowPrice();

    std::array<Entry, kEntries> entries;
    // Index into entries, or -1 when nothing is chosen; test it before indexing.
    int32_t selected = -1;
    bool running = false;
    // Clock reading in milliseconds from StartLotto; it has a meaning only while running is true.
    uint32_t started = 0;
    // Width of the gauge as laid out, kept because Action keeps changing the control's own width.
    int32_t fullWidth = 0;

    CDUIImageStatic* gauge = nullptr;
    CDUIImageStatic* pictures[kEntries] = {};
    CDUIListView* icons[kEntries] = {};
    CDUIStatic* texts[kEntries] = {};
    CDUIButton* getAll = nullptr;
    CDUIButton* lotto = nullptr;
    CDUIButton* cancel = nullptr;
    CDUIButton* price = nullptr;
};
