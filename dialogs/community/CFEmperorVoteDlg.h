// The election of the emperor: how far it is, and who stands for it.
#pragma once

#include "net/records/Election.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

// Declares the election window, which keeps the phase, the last accepted candidate page and the
// chosen row, so that later clicks can use them.
class CDUIStatic;

class CFEmperorVoteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 655 };

    const DialogLayout& Layout() const override;

    void SetPhase(ElectionPhase newPhase);
    void SetElectionInfo(const ElectionInfo& info);
    void SetCandidates(const CandidatePage& newPage);

private:
    static constexpr int32_t kRows = EmperorCandidate::kPage;

    void OnCreate() override;
    void Choose(int32_t row);
    void MarkRow(int32_t row, bool on);
    void AskForPage(int32_t wanted);
    void Stand();

    CDUIStatic *title, *notes[4];
    ServedPager pager;
    // One row index serves these arrays, frames and page.candidates alike.
    CDUIStatic *nations[kRows], *chiefs[kRows], *pledges[kRows];
    CDUIImageStatic* frames[kRows];
    CDUIButton* stand;

    ElectionPhase phase = ElectionPhase::None;
    CandidatePage page;
    // A row of the present page, or -1 for none; SetCandidates resets it.
    int32_t chosen = -1;
};
