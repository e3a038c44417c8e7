/*
 * Lists a page of guild posts, shows the chosen one in full, and lets the player whisper to its
 * writer or ask for details of the guild. The pager requests pages through AskForPage, and SetPage
 * stores what arrives in `board`, then refills the list and the text. Each row carries its guild's
 * id, by which GetChosen finds the post in `board`, so list and board must be changed together.
 */
#include "dialogs/community/CFGuildBoardDlg.h"

#include "dialogs/community/PostText.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

// Each guild has one post there. Its writer may have left, and written for the next one.
static constexpr int32_t kGuildColumn = 1;

const DialogLayout& CFGuildBoardDlg::Layout() const
{
    using D = CFGuildBoardDlg;
    static constexpr ListColumn columns[] = { { 30, kLineCentre, InterfaceText(565) },
        { 150, kLineCentre, texts::Guild }, { 160, kLineLeft, texts::About } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3523, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(3524, u"statictext_subtitle"),
        Bind<&D::list>(3525, u"listbox_record", Columns(columns), Change<&D::ShowPost>),
        PageButton<&D::pager, -1, &D::AskForPage>(3526, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(3527, u"button_next"),
        PageText<&D::pager>(3528, u"statictext_page"),
        Bind<&D::readBack>(3529, u"imagestatic_ReadBack", kNoMouse),
        Unnamed<CDUIStatic>(3530, u"statictext_label_writer"),
        Bind<&D::writer>(3531, u"statictext_writer"),
        RenewButton<&D::pager>(3532, u"button_refresh"),
        Bind<&D::chat>(3533, u"button_chat", Click<&D::Whisper>),
        Bind<&D::detail>(3534, u"button_detailinfo", Click<&D::AskForDetail>),
        Bind<&D::content>(3535, u"editbox_content"),
        Bind<&D::guidance>(3536, u"editbox_guidance"),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildBoard/DLG_GuildBoard.ddf", .dialog = u"dialog_GuildBoard", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFGuildBoardDlg, CFGuildBoardDlg::kId);

void CFGuildBoardDlg::OnCreate()
{
    constexpr Rect toRead{ 0, 98, 362, 194 }; // above it is one to write on
    readBack->SetTextureRect(toRead);
    list->SetTextColor(0xFFD7AAED);
    list->ShowHeader(true);
    for (CDUIEditBox* const box : { content, guidance })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // With no row chosen yet, this empties the texts and disables both buttons until a page
    // arrives.
    ShowPost();
    pager.Ask(0);
}

static std::u16string Shortened(std::u16string text)
{
    constexpr size_t max = 13;
    // Line breaks are dropped, not replaced by spaces: "ab" and "cd" on two lines become "abcd".
    std::erase_if(text, [](char16_t unit) { return unit == u'\r' || unit == u'\n'; });
    // Bad words are filtered before the cut; afterwards, half a word at the end could slip past
    // the filter.
    text = WithEmoticons(WithoutBadWords(text));
    return text.size() > max ? CutText(text, max) + u".." : text;
}

void CFGuildBoardDlg::SetPage(const GuildBoardPage& newPage)
{
    constexpr int32_t max = 30;
    // The record counts pages from 1 and the pager from 0, and at most 30 are offered: page 3 of
    // 40 goes in as page 2 of 30. A page that the pager turns down leaves board and list
    // untouched.
    if (!pager.Arrived(newPage.page - 1, std::min<int32_t>(newPage.pages, max)))
        return;
    board = newPage;
    FillList();
    ShowPost();
}

void CFGuildBoardDlg::FillList()
{
    const ListRefill refill(*list, kGuildColumn);
    for (int32_t i = 0; i < GuildBoardPage::kPosts; i++)
    {
        const GuildBoardPost& post = board.posts[i];
        // A slot without a guild is empty and gets no row, so row numbers in the list can differ
        // from positions in `board`.
        if (!post.guild)
            continue;
        CDUIListBoxItem row;
        // Numbers run on over the pages: with twenty posts a page, i = 4 on page 2, counted from
        // 0, is 2 * 20 + 4 + 1 = 45.
        row.columns[0] = { .text = Format(u"%d", pager.GetPage() * GuildBoardPage::kPosts + i + 1),
            .userValue = post.writer };
        row.columns[kGuildColumn] = { .text = std::u16string(post.guildName), .userValue = post.guild.value };
        row.columns[2].text = Shortened(std::u16string(post.text));
        row.SetColumnEmoticons(2, true);
        list->AddItem(row);
    }
}

// Points into `board`, so the result holds only until SetPage stores the next page. Null means
// that no row is chosen or that its guild has no post there.
const GuildBoardPost* CFGuildBoardDlg::GetChosen() const
{
    const int32_t row = list->GetSelectedIndex();
    const auto* const found =
        row < 0 ? std::end(board.posts)
                : std::ranges::find(board.posts, GuildId{ int32_t(list->GetItemUserValue(row, kGuildColumn)) },
                      &GuildBoardPost::guild);
    return found == std::end(board.posts) ? nullptr : found;
}

void CFGuildBoardDlg::ShowPost()
{
    const GuildBoardPost* const post = GetChosen();
    // Whispering needs a known own person, and one who is not the writer.
    chat->SetEnabled(post && FindOwnPerson() && FindOwnPerson()->GetPersonId().value != post->writer);
    detail->SetEnabled(post);
    // Both texts are set in either case, so an earlier post does not linger when the choice is
    // gone.
    content->SetText(post ? WithoutBadWords(std::u16string(post->text)) : u"");
    writer->SetText(post ? InterfaceText(1123).WithValues(post->guildName, post->writerName) : u"");
}

void CFGuildBoardDlg::Whisper()
{
    if (const GuildBoardPost* const post = GetChosen())
        pclClient->RequestSecretChat(PersonId{ post->writer }, std::u16string(post->writerName).c_str());
}

void CFGuildBoardDlg::AskForDetail()
{
    if (const GuildBoardPost* const post = GetChosen())
        Send(GuildDetailRequest{ post->guild });
}

void CFGuildBoardDlg::Leave()
{
    // The menu, if there is one, is told that the board's button is off; the dialog closes either
    // way.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kGuildBoardButton, false);
    CloseDialog();
}
