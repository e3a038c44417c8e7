// Talk with a mercenary who lives in the player's house: how he is, what he wishes for, and whether he comes along.
#pragma once

#include "dialogs/housing/HouseMenuTree.h"
#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUIColorStatic;
struct HouseSolHall;
struct HouseWish;

class CFHouseSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 588 };
    enum Entry : uint32_t // what the server's answers lead to
    {
        kLacksGift = 0x00010000,
        kTookGift = 0x00020000,
    };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void OnDestroy() override { Hide(); }

    void OpenFor(int32_t newHall);
    int32_t GetHall() const { return resident.GetPlace(); }
    void RunMenuEntry(uint32_t id, int64_t exp, int32_t bonus);
    void RefreshName();

private:
    const HouseSolHall* Find() const;
    const HouseWish* FindWish() const; // null: he has none
    void Choose(int32_t answer);
    void ChooseEntry(const HouseMenuEntry& entry, int64_t exp, int32_t bonus);
    void ShowMenu(uint32_t id, int64_t exp, int32_t bonus);
    std::u16string SayFor(const HouseMenuEntry& menu, int64_t exp, int32_t bonus) const;
    void Give();
    void Rename();

    CDUIColorStatic *name, *talk;
    std::array<CDUIButton*, 6> answers;
    std::vector<HouseMenuEntry> shown;
    PickedMember resident;
};
