// The skills that were cast in a match of the league, the newest page first.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <deque>

class CDUIColorStatic;

class CFLOABattleUseMagicListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 899 };
    // Sets both the length of the control arrays and the page size given to the pager.
    static constexpr int32_t kRows = 6;

    const DialogLayout& Layout() const override;
    void AddUsedMagic(CharId charId, int32_t kind, int32_t magic);

private:
    struct UsedMagic
    {
        CharId charId;
        // The kind gives the portrait and its tip; the magic is turned into a skill only when the
        // row is drawn.
        int32_t kind = 0, magic = 0;
    };

    void OnCreate() override;
    void ToggleFolded() { Fold(!folded); }
    void Fold(bool on);
    void ShowPage();
    void ShowRow(size_t row, const UsedMagic& used);

    // Newest first. A deque takes new entries at the front without moving the others.
    std::deque<UsedMagic> magics;
    std::array<CDUIImageStatic*, kRows> icons{}, portraits{};
    std::array<CDUIColorStatic*, kRows> names{};
    CDUIImageStatic *back = nullptr, *pageBack = nullptr;
    Pager pager;
    bool folded = false;
};
