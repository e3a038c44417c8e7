/*
 * Shows the player's letters as a list in pages, with the text of one of them, and carries out the
 * action that a letter may bring. The letters live in the client's letter box; the dialog itself
 * remembers the page, the number of the letter shown and its action. ShowPage fills the rows and
 * ends in Read, which shows a letter, marks it as read and has its action filled in. Act later
 * works from that stored action, so it concerns the letter last read.
 */
#include "dialogs/community/CFLetterDlg.h"

#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/LetterBox.h"
#include "ui/CDUIButton.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

static constexpr Color kRead = 0xFFBB721C, kUnread = 0xFFFDD000;

static constexpr int32_t kOfShop = 5; // an action that only the server allows

const DialogLayout& CFLetterDlg::Layout() const
{
    using D = CFLetterDlg;
    static constexpr ListColumn columns[] = { { 285 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(709, u"statictext_title", kNoMouse),
        Bind<&D::text>(710, u"statictext_NLetter"),
        Bind<&D::number>(711, u"statictext_letternum", kLineCentre),
        Unnamed<CDUIButton>(712, u"button_NLetter1", Click<&D::Back>),
        Unnamed<CDUIButton>(713, u"button_NLetter2", Click<&D::Forward>),
        Bind<&D::action>(715, u"button_ExpandButton", Click<&D::Act>, kHidden),
        Bind<&D::list>(716, u"listbox_letterlist", Columns(columns), kLetterBar, Change<&D::Choose>),
        Bind<&D::pageText>(720, u"statictext_pagecount", kLineCentre),
        CloseButton(u"button_LetterClose", Click<&D::CloseWindow>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Letter/DLG_Letter.ddf", .dialog = u"dialog_Letter", .controls = controls, .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFLetterDlg, CFLetterDlg::kId);

void CFLetterDlg::Show()
{
    CDialogInterface::Show();
    ShowPage(0);
}

void CFLetterDlg::Reset()
{
    pclClient->GetLetters() = {};
    // Page 0 is accepted even with no letters, so this also clears the old text and action and
    // sets the counter to (0/0).
    ShowPage(0);
}

// The one of a letter that tells of the furniture shop.
void CFLetterDlg::SetActionEnabled(bool on)
{
    if (shownAction.kind == kOfShop)
        action->SetEnabled(on);
}

// Turns a row of the current page into a position in the letter box: with 10 rows a page, row 2 of
// page 1 is position 12. Null for a row outside the page or past the last letter, which is what
// ends the loop in ShowPage.
KeptLetter* CFLetterDlg::GetLetter(int32_t row) const
{
    return row >= 0 && row < kPageRows ? pclClient->GetLetters().Find(page * kPageRows + row) : nullptr;
}

// The first unread letter opens; without one, the letter that he reads stays.
void CFLetterDlg::ShowPage(int32_t newPage)
{
    // Rounds up, and counts one page even for an empty box: with 10 rows a page, 21 letters make 3
    // pages. A page before the first or after the last is ignored, and the view stays as it is.
    const int32_t pages = std::max((pclClient->GetLetters().GetCount() + kPageRows - 1) / kPageRows, 1);
    if (newPage < 0 || newPage >= pages)
        return;
    page = newPage;
    pageText->SetText(Format(u"%d/%d", page + 1, pages));
    // Row 0 is the fallback when the page has no unread letter and does not hold the one shown
    // before.
    int32_t firstUnread = -1, shownRow = 0;
    list->RemoveAllItems();
    for (int32_t row = 0; const KeptLetter* const letter = GetLetter(row); row++)
    {
        CDUIListBoxItem item;
        item.SetColumnText(0, letter->letter.GetTitle().c_str());
        item.SetColor(letter->isRead ? kRead : kUnread);
        item.SetColumnKind(0, !letter->isRead);
        list->AddItem(item);
        if (!letter->isRead && firstUnread < 0)
            firstUnread = row;
        if (letter->number == shown)
            shownRow = row;
    }
    Read(firstUnread >= 0 ? firstUnread : shownRow);
}

void CFLetterDlg::Read(int32_t row)
{
    KeptLetter* const letter = GetLetter(row);
    // Cleared before the check for a missing letter, so that the action of the previous letter
    // cannot stay behind an empty view.
    shownAction = { .button = action };
    action->SetVisible(false);
    text->ClearText();
    number->SetText(Format(u"(%d/%d)", letter ? page * kPageRows + row + 1 : 0, pclClient->GetLetters().GetCount()));
    if (!letter)
        return;
    // GetText receives the action with its button to fill in for this letter. The button was
    // hidden above, and nothing else in Read shows it again.
    const std::u16string words = letter->letter.GetText(&shownAction);
    text->SetText(Format(u"%s\r\n%s", letter->letter.GetTitle(), words));
    letter->isRead = true; // its row stands out until he clicks it, or the list is filled anew
    // The letter's own number is kept rather than its row, so ShowPage can find it again after
    // rows have shifted.
    shown = letter->number;
    list->SetSelectedIndex(row);
}

void CFLetterDlg::Choose()
{
    const int32_t row = list->GetSelectedIndex();
    Read(row);
    if (CDUIListBoxItem* const item = list->GetItem(row))
    {
        item->SetColor(kRead);
        item->SetColumnKind(0, false);
    }
    // A click on the row enables the letter's action again. The shop's is left out, since
    // SetActionEnabled decides about that one.
    if (action->GetVisible() && shownAction.kind != kOfShop)
        action->SetEnabled(true);
}

void CFLetterDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kLettersButton, false); // which stays: the letters can be read again
    Hide();
}

void CFLetterDlg::Act()
{
    enum Action : int32_t // as cltLetterUnit gives them
    {
        kPost = 1,
        kGame = 2,
        kChat = 3,
        kOptions = 4,
        kRecommendations = 7,
        kBingo = 9,
        kTeacher = 10,
    };
    const cltCharClient* const self = FindOwnChar();
    switch (shownAction.kind)
    {
        case kPost:
            // On a map with that flag the player gets a notice and the post office stays closed.
            if (self && self->IsOnMapWithFlag())
                Tell(texts::NotFromHere);
            else if (auto* const post = pclClient->GetDialog<CFPostOfficeBaseDlg>(true))
                post->SelectPage(CFPostOfficeBaseDlg::kReceived);
            return;
        case kGame:
            if (auto* const game = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
                game->SelectPage(shownAction.value);
            return;
        case kChat: pclClient->RequestSecretChat(CharId{ shownAction.value }); return;
        case kOptions:
            // Works as a switch: options already on view are hidden, otherwise they are shown with
            // a sound.
            if (auto* const options = pclClient->GetOrOpenDialog<CFConfigDlg>(); options && options->IsVisible())
                options->Hide();
            else if (options)
            {
                constexpr int16_t opened = 35;
                options->Show();
                pclClient->QueueEffectSound(opened);
            }
            return;
        case kRecommendations: ShowDialog(CFRecommendSystemDlg::kId); return;
        case kBingo:
            // With the board already on view, pressing again sends no second request.
            if (!IsDialogShown(CFDiaryMissionBoardDlg::kId))
                AskForMissionBoard();
            return;
        case kTeacher:
            // Goes only to a kind that exists and does not have the MOVE flag; for others the
            // button has no effect.
            if (const cltKindInfo* const kind = FindKindInfo(shownAction.value);
                kind && !kind->HasAtbFlag(KindFlag::MOVE))
                GoAndTalkToKind(shownAction.value);
            return;
        default: return;
    }
}
