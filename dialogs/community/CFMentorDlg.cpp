/*
 * Runs three windows: a board of masters or pupils, the rewards of a pair that has found each
 * other, and the question put to somebody who is invited. The first two read the player's person
 * record and the mentor manager anew on each Refresh, and their buttons send requests without
 * touching the lists, so a change shows only once Refresh runs again. The level limit in
 * IsPupilLevel decides on which side the player stands in both. The third keeps who invited until
 * the player answers, then sends the answer and hides.
 */
#include "dialogs/community/CFMentorDlg.h"

#include "dialogs/community/CFMentorInviteDlg.h"
#include "dialogs/menu/PopUpMenu.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "net/records/Mentoring.h"
#include "net/records/PersonRequests.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/DialogPlaces.h"
#include "ui/DropDownLooks.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

static constexpr Color kListColour = 0xFFD7ABEC;

// Level 159 is still a pupil's and 160 a master's. The kind first shown on the board, the button
// for asking and the choice of reward list all go by this one limit.
bool IsPupilLevel(int32_t level)
{
    constexpr int32_t minOfMentors = 160;
    return level < minOfMentors;
}

// --- The lists ---

const DialogLayout& CFMentorDlg::Layout() const
{
    using D = CFMentorDlg;
    static constexpr ListColumn columns[] = { { 250, kLineLeft, texts::GuildName },
        { 108, kLineCentre, texts::Level } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17505, u"statictext_mentor_title"),
        Unnamed<CDUIStatic>(17506, u"statictext_mentorusers"),
        Unnamed<CDUIStatic>(17507, u"colorstatic_desc", DT_WORDBREAK),
        Bind<&D::ask>(17508, u"button_request", Click<&D::AskOne>),
        Bind<&D::offer>(17509, u"button_register", Click<&D::OfferSelf>),
        Unnamed<CDUIButton>(17510, u"button_whisper", Click<&D::Whisper>),
        Bind<&D::list>(17511, u"listbox_users", Columns(columns), kBar275, Change<&D::UpdateButtons>),
        Bind<&D::kinds>(17512, u"combobox_usertype", Change<&D::Refresh>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Mentor/DLG_MentoWindow.ddf",
        .dialog = u"dialog_mentor",
        .controls = controls,
        .reopen = Reopen::Closes,
        .follows = Follows::Level };
    return layout;
}
REGISTER_DIALOG(CFMentorDlg, CFMentorDlg::kId, SwitchedBy{ LIMIT_MENTOR });

void CFMentorDlg::OnCreate()
{
    // The kinds must be filled and one of them selected before the Refresh at the end, which gives
    // up when no kind is selected.
    ScalePosition(*this);
    const cltPersonInfoChild* const self = FindOwnPerson();
    list->ShowHeader(true);
    list->SetTextColor(kListColour);
    MakeRowsTall({ kinds });
    kinds->AddTextItem(GetText_Interface(7201), cltMentorManager::kMasters);
    kinds->AddTextItem(GetText_Interface(7202), cltMentorManager::kPupils);
    // The bool serves as the index, so it relies on the order of the two lines above: false is 0,
    // the masters, and true is 1, the pupils. A player without a person record gets 0.
    kinds->SetSelectedIndex(self && IsPupilLevel(self->GetLevel()));
    Refresh();
}

void CFMentorDlg::Refresh()
{
    constexpr int32_t max = 100;
    // With no kind selected the rows stay as they are and the buttons are not looked at again.
    const CDUIComboBoxItem* const kind = kinds->GetSelectedItem();
    if (!kind)
        return;
    {
        // The inner braces end the refill before UpdateButtons asks the list for its selected row.
        const ListRefill refill(*list);
        for (const auto& [id, member] : pclClient->GetMentorManager().ListMembers(int32_t(kind->data)))
        {
            // Whoever comes after the hundredth in the manager's order is left out.
            if (list->GetCount() == max)
                break;
            CDUIListBoxItem row;
            row.SetColor(kListColour);
            // The person's id travels as the user value of column 0; AskOne and Whisper read it
            // back from there, so both must change together with this line.
            row.SetColumnTextAndValue(0, member.name, id);
            row.SetColumnText(1, Format(u"%d", member.level));
            list->AddItem(row);
        }
    }
    UpdateButtons();
}

// A master looks for pupils, and the other way round.
void CFMentorDlg::UpdateButtons()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const CDUIComboBoxItem* const kind = kinds->GetSelectedItem();
    if (!self || !kind)
        return;
    // At level 100 the wanted kind is kMasters, so asking is possible only while the masters are
    // listed and one of them is selected. With the pupils listed the button stays disabled.
    const int32_t wanted = IsPupilLevel(self->GetLevel()) ? cltMentorManager::kMasters : cltMentorManager::kPupils;
    // The same flag picks the request in OfferSelf, so the words on the button and what it sends
    // agree.
    offer->SetText(GetText_Interface(self->GetMentor().isListed ? 7206 : 7205));
    ask->SetEnabled(list->GetSelectedItem() && kind->data == wanted);
}

void CFMentorDlg::AskOne()
{
    // Person and row are looked up at the click, since either may be gone by then; without them
    // nothing is sent.
    cltPersonInfoChild* const self = FindOwnPerson();
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (!self || !row)
        return;
    // Only somebody who is on the board himself and has no partner yet may ask. Anybody else gets
    // a notice instead of the request being sent.
    if (!self->GetMentor().isListed || self->GetMentor().partner)
        return Tell(NotifyText(3708));
    Send(MentoringRequest{ .personId = { int32_t(row->columns[0].userValue) } });
}

void CFMentorDlg::OfferSelf()
{
    // One button both enters the player on the board and takes him off it, by the flag as it
    // stands at the click.
    if (cltPersonInfoChild* const self = FindOwnPerson())
        Send(self->GetMentor().isListed ? kRequestMentorUnregister : kRequestMentorRegister);
}

void CFMentorDlg::Whisper()
{
    // The kind of the row does not matter here: one may also whisper to players of one's own kind.
    if (const CDUIListBoxItem* const row = list->GetSelectedItem())
        pclClient->RequestSecretChat(PersonId{ int32_t(row->columns[0].userValue) }, row->columns[0].text.c_str());
}

// --- The pair ---

const DialogLayout& CFMentorRewardDlg::Layout() const
{
    using D = CFMentorRewardDlg;
    static constexpr ListColumn columns[] = { { 50, kLineCentre, InterfaceText(565) },
        { 208, kLineLeft, InterfaceText(3128) }, { 100, kLineCentre, InterfaceText(7213) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17513, u"statictext_mentor_title"),
        Unnamed<CDUIStatic>(17514, u"statictext_mentordesc", DT_WORDBREAK),
        Unnamed<CDUIStatic>(17515, u"statictext_rewarditems"),
        Unnamed<CDUIStatic>(17516, u"statictext_mentor_type"),
        Bind<&D::partner>(17517, u"statictext_user_name"),
        Unnamed<CDUIButton>(17518, u"button_delete", Click<&D::Part>),
        Unnamed<CDUIButton>(17519, u"button_whisper", Click<&D::Whisper>),
        Unnamed<CDUIButton>(17520, u"button_party", Click<&D::Invite>),
        Bind<&D::rewards>(17521, u"listbox_rewards", Columns(columns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Mentor/DLG_MentoRewardWindow.ddf",
        .dialog = u"dialog_mentorreward",
        .controls = controls,
        .reopen = Reopen::Closes,
        .follows = Follows::Level };
    return layout;
}
REGISTER_DIALOG(CFMentorRewardDlg, CFMentorRewardDlg::kId, SwitchedBy{ LIMIT_MENTOR });

void CFMentorRewardDlg::OnCreate()
{
    constexpr int32_t headerHeight = 20;
    ScalePosition(*this);
    rewards->ShowHeader(true);
    rewards->SetHeaderHeight(headerHeight);
    rewards->SetTextColor(kListColour);
    Refresh();
}

// First what is still to be earned, then what they have.
void CFMentorRewardDlg::Refresh()
{
    constexpr Color underWay = 0xFF26D239, received = 0xFFF51F1F;
    cltPersonInfoChild* const self = FindOwnPerson();
    // Without a partner the window keeps whatever it showed before.
    if (!self || !self->GetMentor().partner)
        return;
    const MentorRecord& pair = self->GetMentor();
    partner->SetText(pair.name);
    rewards->RemoveAllItems();
    std::vector<CDUIListBoxItem> done;
    int32_t place = 0, sum = 0;
    // The amounts are steps that add up, not totals. With a progress of 50 and amounts of 30, 40
    // and 20, the first is earned (50 of 30), the second is under way (50 - 30 = 20, shown as
    // 20/40) and the third has 50 - 70 = -20, shown as 0/20.
    for (const auto& [reached, reward] : pclClient->GetMentorManager().ListRewards(
             IsPupilLevel(self->GetLevel()) ? cltMentorManager::kPupils : cltMentorManager::kMasters))
    {
        const int32_t progress = pair.progress - sum;
        const cltItemInfo* const item = FindItemInfo({ reward.values[0] });
        // Added only after progress was taken, so that each reward is measured against the sum of
        // those before it.
        sum += reward.amount;
        place++;
        CDUIListBoxItem row;
        // An unknown item still gets its row, so the numbering and the sums stay whole.
        row.SetColumnText(1, item ? item->GetName() : u"NULL");
        if (progress >= reward.amount)
        {
            // As long as no amount is negative, the earned rewards are the first ones in the
            // manager's order, so this number equals place. In the example above the open rows 2
            // and 3 stand first and the earned row 1 below them.
            row.SetColumnText(0, Format(u"%d", int32_t(done.size()) + 1));
            row.SetColumnText(2, GetText_Interface(7304));
            row.SetColor(received);
            done.push_back(row);
            continue;
        }
        row.SetColumnText(0, Format(u"%d", place));
        // A reward whose turn has not come has a negative progress, which is shown as 0.
        row.SetColumnText(2, Format(u"%d/%d", std::max(progress, 0), reward.amount));
        row.SetColor(progress > 0 ? underWay : kListColour);
        rewards->AddItem(row);
    }
    // Held back until now so that they end up below the open ones.
    for (const CDUIListBoxItem& row : done)
        rewards->AddItem(row);
}

void CFMentorRewardDlg::Part()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // This only asks for the parting; the record and the window stay as they are here.
    if (self && self->GetMentor().partner)
        Send(kRequestMentorPart);
}

void CFMentorRewardDlg::Whisper()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // The temporary string gives the call a terminated text. It lives until the end of this
    // statement, so the pointer must not be used any longer than that.
    if (self && self->GetMentor().partner)
        pclClient->RequestSecretChat(self->GetMentor().partner, std::u16string(self->GetMentor().name).c_str());
}

void CFMentorRewardDlg::Invite()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Without a person record this is an empty CharId. IsPlayer has to turn that down, because
    // self is null then and is used below.
    const CharId character = self ? self->GetMentor().partnerChar : CharId();
    if (cltCharManager::IsPlayer(character))
        InviteToParty(character, self->GetMentor().partner);
}

// --- The invitation ---

const DialogLayout& CFMentorInviteDlg::Layout() const
{
    using D = CFMentorInviteDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17522, u"statictext_title", kLineCentre),
        Bind<&D::question>(17523, u"editbox_Mentor_Invite"),
        Unnamed<CDUIButton>(17524, u"button_Accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(17525, u"button_Cancel", Click<&D::Refuse>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Mentor/DLG_MentorInvite.ddf",
        .dialog = u"dialog_Mentor_Invite",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFMentorInviteDlg, CFMentorInviteDlg::kId, SwitchedBy{ LIMIT_MENTOR });

void CFMentorInviteDlg::OnCreate()
{
    InvitationDlg::OnCreate();
    // The box serves as a label of several lines: the question can be read but not edited.
    question->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
}

void CFMentorInviteDlg::ShowInvitation(const MentorInvitation& invitation)
{
    // Kept for Answer, which has nothing else to tell whom it is for. A later invitation replaces
    // it, so the answer goes to the last one shown.
    inviter = invitation.personId;
    question->SetText(MessageBoxText(1559).With(u"leader", invitation.name));
    Show();
}

void CFMentorInviteDlg::Answer(bool yes)
{
    // Accept and Refuse both end here, so a refusal is sent as well and not just dropped.
    Send(MentorInvitationAnswer{ .accepted = yes, .inviter = inviter });
    Hide();
}
