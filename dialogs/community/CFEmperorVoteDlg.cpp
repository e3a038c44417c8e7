/*
 * Shows how far an election has come and who stands in it, with the candidates arriving one page
 * at a time. SetPhase has to come before SetElectionInfo, which chooses its texts by the stored
 * phase and does not run again when the phase changes. SetCandidates replaces the rows and drops
 * the choice. A click on a row opens CFCandidateDlg with that candidate, and the button for
 * standing opens the same dialog as a form.
 */
#include "dialogs/community/CFEmperorVoteDlg.h"

#include "base/NamedText.h"
#include "dialogs/community/CFCandidateDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/PackedTime.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFEmperorVoteDlg::Layout() const
{
    using D = CFEmperorVoteDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(10770, u"statictext_title", kNoMouse),
        Bind<&D::stand>(10771, u"button_add_candidate", kHidden, Click<&D::Stand>),
        Bind<&D::notes>(10772, u"statictext_note0%d", From(1), kNoMouse),
        Bind<&D::frames>(10809, u"imagestatic_page_0%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Choose>),
        Bind<&D::nations>(10776, u"statictext_candidate_note1_0%d", From(0), kNoMouse),
        Bind<&D::chiefs>(10786, u"statictext_candidate_note2_0%d", From(0), kNoMouse),
        Bind<&D::pledges>(10796, u"statictext_candidate_note3_0%d", From(0), kNoMouse),
        PageText<&D::pager>(10806, u"statictext_page"),
        PageButton<&D::pager, -1, &D::AskForPage>(10807, u"button_pageprev"),
        PageButton<&D::pager, +1, &D::AskForPage>(10808, u"button_pagenext"),
        On<&D::Hide>(kCloseButton), // it keeps how far the election is
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEmperorVoteDlg/DLG_FEmperorVoteDlg.ddf",
        .dialog = u"dialog_EmperorVoteDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEmperorVoteDlg, CFEmperorVoteDlg::kId, Made::KeepsNews);

void CFEmperorVoteDlg::OnCreate()
{
    SetPosition(60, 170);
    SetCandidates({});
}

// --- How far it is ---

void CFEmperorVoteDlg::SetPhase(ElectionPhase newPhase) { phase = newPhase; }

void CFEmperorVoteDlg::SetElectionInfo(const ElectionInfo& info)
{
    // A negative deposit leaves the title, the notes and the button as they were.
    if (info.deposit < 0)
        return;
    const PackedTime end{ info.end };
    // Fills year, month and day into a format in that order, so each text given to it needs three
    // number fields.
    const auto until = [&](const char16_t* format)
    { return Words(format).WithValues(end.Year(), end.Month(), end.Day()); };
    std::u16string texts[4];
    // Lines that a phase does not set stay empty and so wipe what an earlier phase wrote: the
    // campaign leaves texts[2] empty, voting leaves texts[3]. Any other phase clears all four.
    switch (phase)
    {
        case ElectionPhase::Registration:
            texts[0] = Words(u"황제를 선출하기 위한 후보자 등록을 받고 있습니다.").Get();
            texts[1] = Words(u"등록 조건 : 국왕").Get();
            texts[2] = Words(u"기탁금 : %s 골드").WithValues(GroupedNumber(info.deposit));
            texts[3] = until(u"접수 기간 : %d년 %d월 %d일 까지");
            stand->SetText(Words(u"후보자 등록 신청").Get());
            break;
        case ElectionPhase::Campaign:
            texts[0] = Words(u"황제를 선출하기 위한 홍보 기간 입니다.").Get();
            texts[1] = Words(u"홍보 방법 : 자유").Get();
            texts[3] = until(u"홍보 기간 : %d년 %d월 %d일 까지");
            break;
        case ElectionPhase::Voting:
            texts[0] = Words(u"황제를 선출하기 후보자 투표를 받고 있습니다.").Get();
            texts[1] = Words(u"투표 조건 : %d레벨 이상").WithValues(info.votingLevel);
            texts[2] = until(u"투표 기간 : %d년 %d월 %d일 까지");
            break;
        default: break;
    }
    title->SetText(Words(u"황제 선출").Get());
    for (size_t i = 0; i < std::size(texts); i++)
        notes[i]->SetText(texts[i]);
    // Runs for every phase, so the button vanishes again once registration is over.
    stand->SetVisible(phase == ElectionPhase::Registration);
}

// --- Who stands for it ---

void CFEmperorVoteDlg::SetCandidates(const CandidatePage& newPage)
{
    // Pages are counted from 1 in the message and from 0 in the pager, so page 1 arrives as 0. If
    // the pager turns the page down, rows and choice stay untouched.
    if (!pager.Arrived(newPage.page - 1, newPage.pages))
        return;
    page = newPage;
    // The choice is a row number, which would point to someone else on the new page, so it is
    // unmarked and reset.
    MarkRow(chosen, false);
    chosen = -1;
    for (int32_t row = 0; row < kRows; row++)
    {
        const EmperorCandidate& each = page.candidates[row];
        // A person number of 0 or less means an empty row, which keeps its labels without values.
        const bool isThere = each.person > 0;
        nations[row]->SetText(isThere ? Words(u"국가명 : %s(Lv. %d)").WithValues(each.nationName, each.nationLevel)
                                      : std::u16string(Words(u"국가명 : ").Get()));
        chiefs[row]->SetText(isThere ? Words(u"국왕명 : %s(Lv. %d)").WithValues(each.name, each.level)
                                     : std::u16string(Words(u"국왕명 : ").Get()));
        pledges[row]->SetText(
            isThere ? Words(u"공약 : %s").WithValues(each.title) : std::u16string(Words(u"공약 : ").Get()));
        MarkRow(row, false);
    }
}

// The texture holds two pictures, one above the other: the marked one spans 0 to 36 in height, the
// plain one 36 to 72. A negative row is ignored, so callers may pass chosen while it is -1.
void CFEmperorVoteDlg::MarkRow(int32_t row, bool on)
{
    constexpr int32_t width = 363, height = 36;
    if (row >= 0)
        frames[row]->SetTextureRect({ 0, on ? 0 : height, width, on ? height : 2 * height });
}

void CFEmperorVoteDlg::Choose(int32_t row)
{
    if (page.candidates[row].person <= 0)
        return;
    // The old row has to be unmarked before chosen is overwritten, or its number would be lost and
    // two rows would look chosen.
    MarkRow(chosen, false);
    MarkRow(chosen = row, true);
    if (auto* const candidate = pclClient->GetOrOpenDialog<CFCandidateDlg>())
        candidate->ShowCandidate(page.candidates[row], phase);
}

// The request names a direction and the present page, not the wanted one. At pager index 2, a
// wanted 1 sends the request for former candidates with 3. Nothing changes on screen until
// SetCandidates is called.
void CFEmperorVoteDlg::AskForPage(int32_t wanted)
{
    Send(wanted < pager.GetPage() ? kRequestFormerCandidates : kRequestNextCandidates, pager.GetPage() + 1);
}

void CFEmperorVoteDlg::Stand()
{
    constexpr CharFlag king = cltCharStatus::Chief | cltCharStatus::SecondChief;
    const cltCharClient* const self = FindOwnChar();
    // A missing own character gets the same refusal as one without the status.
    if (!self || !self->GetStatus().Test(king))
        return Tell(Words(u"국왕이 아니다!!!"));
    if (auto* const form = pclClient->GetOrOpenDialog<CFCandidateDlg>())
        form->ShowRegistration();
}
