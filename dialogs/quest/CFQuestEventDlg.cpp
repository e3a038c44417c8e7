/*
 * Shows the talk with a villager in one of six states and sends the player's answer. ShowEvent
 * picks the text and buttons from the state and keeps kind, event and village. Persuade sends the
 * kept event; AnswerItem does too, then calls ShowEvent again with the state that follows. The
 * numeric order of the states matters, since it indexes the texts and is compared with kGift.
 */
#include "dialogs/quest/CFQuestEventDlg.h"

#include "core/Format.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/town/cltVillageManager.h"
#include "net/records/VillageNpc.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFQuestEventDlg::Layout() const
{
    using D = CFQuestEventDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3686, u"statictext_title", DT_LEFT),
        Bind<&D::name>(3688, u"editbox_title"),
        Bind<&D::explain>(3689, u"editbox_explain"),
        Bind<&D::more>(3690, u"editbox_explain2"),
        Bind<&D::persuade>(3694, u"button_kindaction", kHidden, Click<&D::Persuade>),
        Bind<&D::take>(3695, u"button_getitem", kHidden, Click<&D::TakeItem>),
        Bind<&D::refuse>(3696, u"button_cancelitem", kHidden, Click<&D::RefuseItem>),
        On<&D::CloseEvent>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestEvent/DLG_QuestEventDlg.ddf",
        .dialog = u"dialog_questeventdlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Talk | Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFQuestEventDlg, CFQuestEventDlg::kId);

void CFQuestEventDlg::OnCreate()
{
    PlaceAsTalk(*this);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
}

// An event below 1 only hides the buttons. Without a guild, or with a negative state, the text is
// kNoGuild and no button shows.
void CFQuestEventDlg::ShowEvent(int32_t newKind, int32_t newEvent, int32_t state, int32_t newVillage, int32_t amount)
{
    enum State
    {
        kLives,
        kOurs,
        kOthers,
        kGift,
        kTaken,
        kRefused,
    };
    // Indexed by State, so both must keep the same order: kGift is 3 and gives text 176.
    static constexpr int32_t texts[] = { 177, 179, 178, 176, 205, 256 }; // in the TextmgrNPC table
    constexpr int32_t kNoGuild = 180, kHeading = 962, kMore = 412, kAmount = 413;

    for (CDUIButton* const button : { persuade, take, refuse })
        button->SetVisible(false);
    if (newEvent < 1)
        return;
    event = newEvent;
    title->SetText(GetText_Interface(kHeading));
    more->ClearText();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const bool counts = person && person->HasGuild() && state >= 0;
    if (counts && state >= int32_t(std::size(texts)))
        return;
    std::u16string text = GetText_TextmgrNPC(counts ? texts[state] : kNoGuild);
    // Only this text gets the village name put into it.
    if (counts && state == kLives)
        text = Format(text, pclClient->GetVillageManager().GetVillageName(newVillage));
    persuade->SetVisible(counts && (state == kLives || state == kOthers));
    for (CDUIButton* const button : { take, refuse })
    {
        // From kGift on both buttons are visible, but only kGift itself enables them: in state 4,
        // kTaken, they stay in sight and cannot be pressed again.
        button->SetVisible(counts && state >= kGift);
        button->SetEnabled(state == kGift);
    }

    kind = newKind;
    village = newVillage;
    OpenNpcTalk(kId);
    explain->SetText(text);
    std::u16string line = FindKindName(kind);
    if (amount > 0)
        line += u" " + InterfaceText(kAmount).WithValues(amount);
    name->SetText(line);
    if (HasText(kMore, 8))
        more->SetText(GetText_Interface(kMore));
    Show();
}

void CFQuestEventDlg::CloseEvent()
{
    Hide();
    CloseNpcTalkDialog();
}

void CFQuestEventDlg::Persuade() { Send(VillageNpcPersuade{ .event = int16_t(event) }); }

// Shows the outcome at once, without waiting for a reply. Its two constants must match kTaken and
// kRefused in ShowEvent's State; the amount of 0 leaves the kind's name without a number.
void CFQuestEventDlg::AnswerItem(bool taken)
{
    constexpr int32_t kTaken = 4, kRefused = 5;
    Send(VillageNpcItemAnswer{ .take = taken, .unused = 0, .event = int16_t(event) });
    ShowEvent(kind, event, taken ? kTaken : kRefused, village, 0);
}
