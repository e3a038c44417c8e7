/*
 * Presents one candidate for emperor in a window that serves as read-only view, registration form
 * and pledge editor. ShowCandidate and ShowRegistration fill the stored candidate first; ShowHead
 * then hides the bound buttons and writes the record into the controls, and the caller reveals
 * what its mode needs. Register, Change and Vote send their requests with the person from that
 * stored record, while the title and pledge come from the edit boxes.
 */
#include "dialogs/community/CFCandidateDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NationMessages.h"
#include "game/community/NationTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"

const DialogLayout& CFCandidateDlg::Layout() const
{
    using D = CFCandidateDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(10819, u"statictext_title", Words(u"황제 선출"), kNoMouse),
        Unnamed<CDUIStatic>(10820, u"statictext_note01", Words(u"후보자 정보"), kNoMouse),
        Bind<&D::nation>(10821, u"statictext_note02", kNoMouse),
        Bind<&D::chief>(10822, u"statictext_note03", kNoMouse),
        Unnamed<CDUIStatic>(10823, u"statictext_note04", Words(u"공약"), kNoMouse),
        Unnamed<CDUIStatic>(10824, u"statictext_note05", Words(u"제목 : ")),
        Unnamed<CDUIStatic>(10825, u"statictext_note06", Words(u"내용 : ")),
        Bind<&D::title>(10826, u"editbox_name"),
        Bind<&D::pledge>(10827, u"editbox_explan"),
        Bind<&D::create>(10828, u"button_create", Words(u"후보자 등록"), kHidden, Click<&D::Register>),
        Bind<&D::whisper>(10829, u"button_hideword", Words(u"귓말하기"), kHidden, Click<&D::Whisper>),
        Bind<&D::vote>(10830, u"button_add", Words(u"투표하기"), kHidden, Click<&D::Vote>),
        Bind<&D::change>(10831, u"button_change", Words(u"공약 변경/수정"), kHidden, Click<&D::BeginChange>),
        Unnamed<CDUIButton>(10832, u"button_delete", Words(u"후보자 등록 취소"), kHidden), // no server knows it
        Bind<&D::changeOk>(10833, u"button_changeok", Words(u"공약 수정"), kHidden, Click<&D::Change>),
        Bind<&D::changeCancel>(
            10834, u"button_changecancel", Words(u"공약 수정 취소"), kHidden, Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEmperorVoteDlg/DLG_FEmperorVoteCandidateAdd.ddf",
        .dialog = u"dialog_addcandidateDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCandidateDlg, CFCandidateDlg::kId);

void CFCandidateDlg::OnCreate()
{
    SetPosition(500, 200);
    title->SetMaxLength(EmperorCandidate::kTitle - 1);
    pledge->SetMaxLength(EmperorCandidate::kPledge - 1);
    pledge->SetMode(CDUIEditBox::kMultiLine, true);
}

void CFCandidateDlg::HideButtons()
{
    // One window changes between modes, so buttons of the former mode must go before new ones are
    // shown.
    for (CDUIButton* const button : { create, whisper, vote, change, changeOk, changeCancel })
        button->SetVisible(false);
}

void CFCandidateDlg::SetEditable(bool on)
{
    for (CDUIEditBox* const box : { title, pledge })
        box->SetMode(CDUIEditBox::kReadOnly, !on);
}

// Reads the candidate member, so that has to be set before the call. It also hides the buttons, so
// visibility is chosen afterwards.
void CFCandidateDlg::ShowHead()
{
    HideButtons();
    nation->SetText(Words(u"국가명 : %s(Lv. %d)").WithValues(candidate.nationName, candidate.nationLevel));
    chief->SetText(Words(u"국왕명 : %s(lv. %d)").WithValues(candidate.name, candidate.level));
    title->SetText(candidate.title);
    pledge->SetText(candidate.pledge);
}

void CFCandidateDlg::ShowCandidate(const EmperorCandidate& newCandidate, ElectionPhase phase)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    candidate = newCandidate;
    ShowHead();
    SetEditable(false);
    // When the player's own person is not found, the candidate counts as somebody else and can be
    // whispered to.
    const bool isOwn = self && self->GetPersonId().value == candidate.person;
    whisper->SetVisible(!isOwn);
    // The pledge can be changed only by its owner and only in phases ordered before Campaign. In
    // the Voting phase the owner therefore sees the vote button but not this one.
    change->SetVisible(isOwn && phase < ElectionPhase::Campaign);
    vote->SetVisible(phase == ElectionPhase::Voting);
    Show();
}

// --- Standing for it ---

void CFCandidateDlg::ShowRegistration()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    const MyNationInfo& own = pclClient->GetNationTable().GetOwn();
    // Assigning a whole new record also empties the title and pledge, so the form does not open
    // with the texts of a candidate viewed earlier.
    candidate = {
        .person = self->GetPersonId().value, .level = self->GetLevel(), .nation = own.id, .nationLevel = own.level
    };
    candidate.name = self->GetName();
    candidate.nationName = own.name;
    ShowHead();
    SetEditable(true);
    create->SetVisible(true);
    Show();
}

void CFCandidateDlg::Register()
{
    constexpr size_t shortest = 4;
    const std::u16string heading = title->GetText(), words = pledge->GetText();
    if (candidate.person < 1 || !candidate.nation)
        return;
    // The title is tested first: with three characters there and two in the pledge, only the
    // title's message appears. The window stays open with the texts as typed.
    if (heading.size() < shortest || words.size() < shortest)
        return Tell(
            Words(heading.size() < shortest ? u"제목을 4글자 이상 적어주세요." : u"내용을 4글자 이상 적어주세요."),
            kLineWhite);
    candidate.title = heading;
    candidate.pledge = words;
    // The registration goes out before the list request, so that the list is asked for after the
    // new entry.
    Send(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_ADD, candidate);
    Send(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST, int32_t(0)); // with him among them
    CloseDialog();
}

void CFCandidateDlg::BeginChange()
{
    // The boxes already hold the texts written by ShowHead, so editing starts from the present
    // pledge. Cancelling closes the window, and the next ShowCandidate overwrites what was typed.
    HideButtons();
    SetEditable(true);
    changeOk->SetVisible(true);
    changeCancel->SetVisible(true);
}

void CFCandidateDlg::Change()
{
    const std::u16string heading = title->GetText(), words = pledge->GetText();
    // A text that begins with a line break stops the request without a message.
    if (heading.starts_with(u'\n') || words.starts_with(u'\n'))
        return;
    PledgeChange request{ .person = candidate.person };
    request.title = heading;
    request.pledge = words;
    Send(request);
    Send(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST, int32_t(0));
}

// --- Everybody else ---

void CFCandidateDlg::Whisper()
{
    // The temporary string lives until the end of this statement, so the pointer is valid only
    // during the call.
    pclClient->RequestSecretChat(PersonId{ candidate.person }, std::u16string(candidate.name).c_str());
}

void CFCandidateDlg::Vote() { Send(kRequestVote, candidate.person); }
