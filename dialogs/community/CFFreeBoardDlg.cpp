/*
 * Shows the public board page by page and lets the player read, write, change and delete posts. A
 * page is asked for through the pager and comes back in SetPage, which fills the posts; FillList
 * turns them into rows and ShowPost shows the chosen one. SetWriting switches the same window
 * between reading and writing. Write opens the box for typing, AskToPost puts the question, and
 * Post checks the length and sends the text.
 */
#include "dialogs/community/CFFreeBoardDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFFreeBoardViewDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/PostText.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/cltPostOfficeStore.h"
#include "present/cltWordFilter.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

// Width of the text column, which FillList also uses as the limit when it shortens a text.
static constexpr int32_t kTextWidth = 180;

const DialogLayout& CFFreeBoardDlg::Layout() const
{
    using D = CFFreeBoardDlg;
    static constexpr ListColumn columns[] = { { 30, kLineCentre, InterfaceText(565) },
        { kTextWidth, kLineLeft, texts::About }, { 150, kLineCentre, texts::Name } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3542, u"statictext_title", DT_LEFT),
        Bind<&D::list>(
            3543, u"listbox_record", Columns(columns), kBar350, Change<&D::ShowPost>, DoubleClick<&D::OpenPost>),
        PageButton<&D::pager, -1, &D::AskForPage>(3545, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(3546, u"button_next"),
        Bind<&D::guidance>(3549, u"editbox_guidance", InterfaceText(3074)),
        Bind<&D::readBack>(3562, u"imagestatic_ReadBack", kNoMouse),
        Unnamed<CDUIImageStatic>(3563, u"imagestatic_WriteBack", kNoMouse),
        Unnamed<CDUIStatic>(3560, u"statictext_label_items"),
        Unnamed<CDUIStatic>(3561, u"statictext_label_writer"),
        Bind<&D::writer>(3550, u"statictext_writer"),
        PageText<&D::pager>(3551, u"statictext_page"),
        Bind<&D::post>(3552, u"button_Ok", Click<&D::AskToPost>),
        Bind<&D::mail>(3553, u"button_message", Click<&D::SendMail>),
        Bind<&D::chat>(3554, u"button_chat", Click<&D::Whisper>),
        Bind<&D::remove>(3555, u"button_deleteitem", Click<&D::AskToDelete>),
        Bind<&D::removeAsMaster>(3556, u"button_gmdelete", Click<&D::AskToRemove>),
        Bind<&D::write>(3557, u"button_edititem", InterfaceText(656), Click<&D::Write>),
        Bind<&D::content>(3558, u"statictext_content", eTextAlign(DT_LEFT | DT_WORDBREAK)),
        Bind<&D::typed>(3559, u"editbox_content"),
        Bind<&D::emoticons>(3564, u"button_aniemoticon", Click<&D::ToggleEmoticons>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FreeBoard/DLG_FreeBoard.ddf", .dialog = u"dialog_FreeBoard", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFFreeBoardDlg, CFFreeBoardDlg::kId, SwitchedBy{ LIMIT_FREEBOARD });

void CFFreeBoardDlg::OnCreate()
{
    constexpr int32_t longest = 254;
    list->SetTextColor(0xFFD7AAED);
    list->ShowHeader(true);
    typed->SetMode(CDUIEditBox::kMultiLine, true);
    typed->SetMaxLength(longest);
    const cltCharClient* const self = FindOwnChar();
    removeAsMaster->SetVisible(IsGameMaster(self));
    // Must come before ShowPost, which skips text and writer while the typing box is visible.
    SetWriting(false);
    FillList();
    ShowPost();
    pager.Ask(0);
}

// --- Pages ---

void CFFreeBoardDlg::SetPage(const BoardPage& newPage)
{
    constexpr int32_t max = 10;
    // The record counts pages from 1, the pager from 0, which matches the + 1 in AskForPage. At
    // most 10 pages are offered, so 12 would be cut to 10. When the pager does not take the page,
    // the posts shown stay.
    if (!pager.Arrived(newPage.page - 1, std::min(Pager::CountPages(newPage.count, BoardPage::kPosts), max)))
        return;
    std::ranges::copy(newPage.posts, posts.begin());
    FillList();
    ShowPost();
}

const BoardPost* CFFreeBoardDlg::FindOwn() const
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const auto own = person ? std::ranges::find(posts, person->GetPersonId(), &BoardPost::personId) : posts.end();
    // An id of 0 or less marks an empty slot, so a match on such an id does not count as a post of
    // his own.
    return own == posts.end() || own->personId.value <= 0 ? nullptr : &*own;
}

void CFFreeBoardDlg::FillList()
{
    const ListRefill refill(*list, 2);
    for (int32_t i = 0; i < BoardPage::kPosts; i++)
    {
        const BoardPost& shown = posts[size_t(i)];
        if (shown.personId.value <= 0)
            continue;
        const bool isOwn = &shown == FindOwn();
        std::u16string text = WithEmoticons(WithoutBadWords(std::u16string(shown.text)));
        if (isOwn)
            list->MakeBoldElement();
        constexpr int32_t plain = 0, bold = 4, margin = 5;
        const CDUIElement* const element = list->GetElement(isOwn ? bold : plain);
        const std::u16string whole = text;
        int32_t room = kTextWidth; // what fits is shown whole
        // The first test allows 180, so a text 178 wide stays whole. One of 182 loses characters
        // from the end, is given dots and must then fit into 175. Each round cuts the whole text
        // anew, since cutting the last result would eat into the dots. Without an element nothing
        // is shortened.
        for (size_t length = whole.size(); element && length > 0 && GetTextWidth(text.c_str(), *element) > room;)
        {
            text = CutText(whole, --length) + u"...";
            room = kTextWidth - margin;
        }
        CDUIListBoxItem row;
        // Empty slots are skipped but still counted: with the second slot empty, the first page
        // shows 1 and then 3.
        row.columns[0].text = Format(u"%d", pager.GetPage() * BoardPage::kPosts + i + 1);
        row.columns[1].text = text;
        // The person id is kept here for GetChosen, which reads column 2.
        row.columns[2] = { .text = std::u16string(shown.writer), .userValue = shown.personId.value };
        row.SetColumnEmoticons(1, true);
        for (const int32_t column : { 0, 1 })
            row.SetColumnKind(column, isOwn);
        list->AddItem(row);
    }
    write->SetText(InterfaceText(FindOwn() ? 636 : 656).Get());
}

// --- Reading ---

const BoardPost* CFFreeBoardDlg::GetChosen() const
{
    const int32_t row = list->GetSelectedIndex();
    // The row number is no index into posts, because FillList leaves out empty slots; the person
    // id leads back to the post. Without a selection the result is null.
    const auto found =
        row < 0 ? posts.end()
                : std::ranges::find(posts, PersonId{ int32_t(list->GetItemUserValue(row, 2)) }, &BoardPost::personId);
    return found == posts.end() ? nullptr : &*found;
}

// Deleting is enabled for his own post, chat and mail for somebody else's, and none of them
// without a selection. This part runs during writing too, before the early return.
void CFFreeBoardDlg::ShowPost()
{
    const BoardPost* const chosen = GetChosen();
    const bool own = chosen && chosen == FindOwn();
    remove->SetEnabled(own);
    removeAsMaster->SetEnabled(chosen);
    chat->SetEnabled(chosen && !own);
    mail->SetEnabled(chosen && !own);
    if (typed->GetVisible())
        return; // the player goes on writing
    content->SetText(chosen ? WithoutBadWords(std::u16string(chosen->text)) : u"");
    writer->SetText(chosen ? std::u16string(chosen->writer) : u"");
}

void CFFreeBoardDlg::OpenPost()
{
    const BoardPost* const chosen = GetChosen();
    if (auto* const view = chosen ? pclClient->GetOrOpenDialog<CFFreeBoardViewDlg>() : nullptr)
        view->Open(chosen == FindOwn() ? CFFreeBoardViewDlg::kChanges : CFFreeBoardViewDlg::kReads, *chosen);
}

void CFFreeBoardDlg::SendMail()
{
    const BoardPost* const chosen = GetChosen();
    auto* const office = chosen ? pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>() : nullptr;
    if (!office)
        return;
    office->Show();
    office->OpenForName(std::u16string(chosen->writer).c_str(), kHomeNotTold);
}

void CFFreeBoardDlg::Whisper()
{
    if (const BoardPost* const chosen = GetChosen(); chosen && chosen != FindOwn())
        pclClient->RequestSecretChat(chosen->personId, std::u16string(chosen->writer).c_str());
}

// --- Writing ---

void CFFreeBoardDlg::SetWriting(bool on)
{
    constexpr int32_t width = 362, readTop = 98, bottom = 194;
    post->SetVisible(on);
    typed->SetVisible(on);
    emoticons->SetVisible(on);
    chat->SetVisible(!on);
    mail->SetVisible(!on);
    content->SetVisible(!on);
    // Both backgrounds lie in one texture: rows 0 to 97 for writing, 98 to 194 for reading.
    readBack->SetTextureRect({ 0, on ? 0 : readTop, width, on ? readTop - 1 : bottom });
}

// Needs level 20 and 1000 in money; nothing is taken here. At level 19 the caller's text is told
// with 20, at level 20 with 999 money it is text 564 with 1000. Without a person the answer is
// false and nothing is told.
bool CFFreeBoardDlg::MayWrite(TextId tooYoung)
{
    constexpr int32_t minLevel = 20, price = 1000;
    constexpr int16_t refused = 3, poor = 169;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const bool isOldEnough = person && person->GetMaster().GetLevel() >= minLevel;
    if (isOldEnough && person->GetMoney() >= price)
        return true;
    if (person)
    {
        pclClient->QueueEffectSound(isOldEnough ? poor : refused);
        Tell(isOldEnough ? NotifyText(564).WithValues(price) : tooYoung.WithValues(minLevel));
    }
    return false;
}

void CFFreeBoardDlg::Write()
{
    constexpr int32_t newPost = 658, change = 668;
    if (!MayWrite(NotifyText(1763)))
        return;
    const BoardPost* const own = FindOwn();
    // After a text that was too short the box still holds it, so it is not overwritten and the
    // player can go on.
    if (!tooShort)
        typed->SetText(own ? std::u16string(own->text) : u"");
    post->SetText(InterfaceText(own && !tooShort ? change : newPost).Get());
    // The person is not null here, since MayWrite has just returned true.
    writer->SetText(FindOwnPerson()->GetName());
    SetWriting(true);
    RequestFocus(typed);
}

void CFFreeBoardDlg::AskToPost()
{
    // The words are copied now, so later changes in the box do not reach Post.
    Ask(InterfaceText(75), MessageBoxText(FindOwn() ? 28 : 27),
        [this, words = std::u16string(typed->GetText())] { Post(words); });
    SetWriting(false); // whatever he answers
    // Works only after SetWriting(false): with the box still visible, ShowPost would return before
    // it brings back the chosen post and its writer.
    ShowPost();
}

void CFFreeBoardDlg::Post(const std::u16string& words)
{
    constexpr int32_t min = 10;
    constexpr int16_t refused = 3;
    // 9 characters are refused and 10 are sent. Write reads this flag, and the next call here sets
    // it anew.
    tooShort = int32_t(words.size()) < min;
    if (tooShort)
    {
        pclClient->QueueEffectSound(refused);
        return Tell(NotifyText(1756).WithValues(min));
    }
    BoardPostRequest request;
    request.text = words;
    Send(request);
}

// The parameter hides the button of the same name. The request is filled before the question is
// put, so another choice in the list does not change whom it concerns.
void CFFreeBoardDlg::ConfirmDeletion(const BoardPost& post, bool byGameMaster)
{
    AskToSend(InterfaceText(3), MessageBoxText(29).Get(),
        BoardDeleteRequest{ .personId = post.personId, .byGameMaster = byGameMaster });
}

void CFFreeBoardDlg::AskToDelete()
{
    if (const BoardPost* const chosen = GetChosen(); chosen && chosen == FindOwn())
        ConfirmDeletion(*chosen, false);
}

void CFFreeBoardDlg::AskToRemove()
{
    if (const BoardPost* const chosen = GetChosen())
        ConfirmDeletion(*chosen, true);
}

void CFFreeBoardDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }

void CFFreeBoardDlg::InsertEmoticon(const char16_t* code)
{
    // Codes are dropped unless the player is writing.
    if (typed->GetVisible())
        Append(*typed, code);
}
