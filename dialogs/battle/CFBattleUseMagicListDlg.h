// The magics that were used in the battle that is watched; the newest stands first.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <deque>

class CDUIImageStatic;

class CFBattleUseMagicListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 507 };
    static constexpr int32_t kRows = 6;

    const DialogLayout& Layout() const override;
    void AddUsedMagic(CharId character, int32_t magic);

private:
    // Keeps the user beside the magic, so that ShowPage can look up the side each time it draws.
    struct UsedMagic
    {
        CharId character;
        int32_t magic = 0;
    };

    // Starts unfolded; going through Fold also sets the size, the skin and the rows.
    void OnCreate() override { Fold(false); }
    void ToggleFolded() { Fold(!folded); }
    void Fold(bool on);
    void ShowPage();

    // New entries go in at the front while ShowPage reads by index; a deque does both cheaply.
    std::deque<UsedMagic> magics;
    std::array<CDUIImageStatic*, kRows> icons{};
    std::array<CDUIStatic*, kRows> names{};
    CDUIImageStatic *back = nullptr, *pageBack = nullptr;
    Pager pager;
    bool folded = false;
};
