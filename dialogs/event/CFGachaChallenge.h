// A voucher is good for three draws; the player keeps one of the three things.
#pragma once

#include "core/WindowIds.h"
#include "game/item/cltItem.h"
#include "net/records/GachaChallenge.h"
#include "ui/CDialogInterface.h"

#include <array>

class CFGachaChallenge : public CDialogInterface
{
public:
    static constexpr WindowId kId = kGachaChallengeWindow;
    static constexpr int32_t kDraws = 3;

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override { ShowSource(); }

    void BeginWith(int32_t kind); // another voucher does not end the draws that are paid for
    void SetSourceItem(int32_t kind);
    void ResetChallenge();
    void StartRoulette(const GachaDraw& draw);
    void RestoreChallenge(const GachaState& state);

private:
    void OnCreate() override;
    void AskToDraw();
    void Draw();
    void Take(int32_t slot);
    void Leave();
    bool HasSource() const; // else the player is told
    void ShowSource();
    void ShowState(); // buttons, and how many draws are left
    void ShowWon(int32_t slot);
    void ShowCandidate();

    CDUIButton *draw, *exit;
    std::array<CDUIButton*, kDraws> takes;
    CDUIListView* sourceView;
    std::array<CDUIListView*, kDraws> views;
    std::array<CDUIColorStatic*, kDraws> names;
    CDUIColorStatic* drawsLeft;

    int32_t source = 0;
    std::array<cltItem, kDraws> won;
    int32_t done = 0, restored = 0; // of an earlier visit, which may be taken at once
    GachaDraw current;
    int32_t candidates = 0, candidate = 0;
    uint32_t start = 0;
    bool turning = false;
};
