/*
 * Shows a level pass as pages of seven reward cards and sends the player's requests to open the
 * pass or collect from it. SetPass rebuilds the reward list from the client's step rows and a mask
 * of taken rewards, and RefreshCards draws the current page from that list. One button serves both
 * purposes: the pass state of the player's own character decides whether Press asks to use a
 * ticket or requests the rewards. Neither request marks anything as taken here; that changes only
 * with the next SetPass.
 */
#include "dialogs/event/CFLevelPassSystemDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/event/cltLevelPassSystemDataManager.h"
#include "game/item/BagSearch.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/LevelPass.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/MsgBoxInfo.h"

#include <algorithm>
#include <utility>

// ShowButton counts each state other than these two as open, so a state of 0 is an open pass.
static constexpr int64_t kUnknown = -2, kNotOpen = -1;

const DialogLayout& CFLevelPassSystemDlg::Layout() const
{
    using D = CFLevelPassSystemDlg;
    static constexpr const char16_t* decorations[] = { u"back", u"listback", u"hade" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(18162, u"imagestatic_%s", Each{ decorations }, kNoMouse),
        Unnamed<CDUIImageStatic>(18181, u"imagestatic_cardBack_%d", Numbers{ 0, kCards }, kNoMouse),
        Bind<&D::blanks>(18189, u"imagestatic_cardnone_%d", From(0), kNoMouse),
        Bind<&D::items>(18197, u"listview_rewardItem_%d", From(0)),
        Bind<&D::covers>(18173, u"imagestatic_cardFront_%d", From(0), kNoMouse | kHidden),
        Bind<&D::marks>(18165, u"imagestatic_check_%d", From(0), kNoMouse | kHidden),
        PageButton<&D::pager, -1, &D::RefreshCards>(18205, u"button_prev"),
        PageButton<&D::pager, +1, &D::RefreshCards>(18206, u"button_next"),
        Bind<&D::button>(18207, u"button_getitem", Click<&D::Press>),
        Unnamed<CDUIButton>(18208, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIStatic>(18209, u"statictext_title", kLineCentre),
        PageText<&D::pager>(18210, u"statictext_page"),
        Bind<&D::levels>(18211, u"statictext_Level_%d", From(0), kLineCentre),
        Bind<&D::numbers>(18219, u"statictext_listnum_%d", From(0)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PassSystemDlg/DLG_LevelPassSystem.ddf",
        .dialog = u"dialog_LevelPassSystemDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .follows = Follows::Level };
    return layout;
}
REGISTER_DIALOG(CFLevelPassSystemDlg, CFLevelPassSystemDlg::kId);

void CFLevelPassSystemDlg::OnCreate()
{
    // With no rewards yet, each card gets a null reward and is drawn as a blank until SetPass
    // brings a list.
    pager.SetCount(0, kCards);
    RefreshCards();
}

void CFLevelPassSystemDlg::ShowHelp() { ShowGameHelper(429); }

// --- The rewards -----------------------------------------------------------------------------------------------------

void CFLevelPassSystemDlg::SetPass(int32_t newContext, int32_t newPass, int32_t taken)
{
    // The mask is a signed 32-bit number, so only bits 0 to 30 are read and a negative mask means
    // that nothing is taken. A mask of 5 (binary 101) marks rewards 0 and 2.
    constexpr int32_t max = 60, bits = 31;
    context = newContext;
    // The exchange stores the new pass and returns the old one in a single step. The result is
    // true only when the same pass arrives again while the window is visible, and then the player
    // keeps his page; otherwise the list starts at page 0.
    const bool isRead = std::exchange(pass, newPass) == newPass && IsVisible();
    rewards.clear();
    for (int32_t i = 0; i < max; i++)
    {
        // The first missing row ends the list, so the steps of a pass must be numbered from 0
        // without a gap.
        const LevelPassStep* const step = pclClient->GetLevelPass().GetStepRow(pass, i);
        if (!step)
            break;
        rewards.push_back({ step->item, step->count, step->level, taken >= 0 && i < bits && (taken >> i & 1) });
    }
    pager.SetCount(int32_t(rewards.size()), kCards);
    if (!isRead)
        pager.SetPage(0);
}

void CFLevelPassSystemDlg::RefreshCards()
{
    for (int32_t card = 0; card < kCards; card++)
    {
        // The last page may be only partly filled. With ten rewards and a first index of 7, cards
        // 0 to 2 show rewards 7 to 9 and the other four get null.
        const size_t index = size_t(pager.First() + card);
        FillCard(card, index < rewards.size() ? &rewards[index] : nullptr);
    }
    ShowButton();
}

// A null reward draws an empty card. Each control is set on every call, because the same seven
// cards are used again for the next page.
void CFLevelPassSystemDlg::FillCard(int32_t card, const Reward* reward)
{
    constexpr Color plain = 0xFFFFFFFF, tooEarly = 0xC8646464;
    const size_t at = size_t(card);
    const cltCharClient* const self = FindOwnChar();
    // While the player's own character cannot be found, no reward counts as too early.
    const bool isEarly = reward && self && self->GetLevel() < reward->level;
    blanks[at]->SetVisible(!reward);
    marks[at]->SetVisible(reward && reward->isTaken);
    // The cover lies over taken and too early rewards alike; the check mark tells the first case
    // and the grey text the second.
    covers[at]->SetVisible(reward && (reward->isTaken || isEarly));
    // This comes before the return for empty cards, or the item of the former page would stay on a
    // card that is now blank.
    items[at]->RemoveAllItems();
    levels[at]->SetText(reward ? Format(u"Lv.%d", reward->level) : std::u16string());
    numbers[at]->SetText(reward ? Format(u"%d", pager.First() + card + 1) : std::u16string());
    for (CDUIStatic* const text : { levels[at], numbers[at] })
        text->SetTextColor(isEarly ? tooEarly : plain);
    if (!reward)
        return;
    SetItemKindInfoToListView(
        items[at], { reward->unique }, cltItem::kPlainGrade, std::clamp(reward->count, 0, cltItem::kMaxCount));
    // The list was emptied above, so the shade can only be set once the item has been put back.
    if (reward->isTaken || isEarly)
        items[at]->SetItemState(0, itemstate::kShaded);
}

void CFLevelPassSystemDlg::ShowButton()
{
    constexpr int32_t open = 7447, take = 1101;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    const int64_t state = self->GetPassState(pass);
    const bool isOpen = state != kUnknown && state != kNotOpen;
    button->SetCaptionText(InterfaceText(isOpen ? take : open).Get());
    // A pass that is not open keeps the button enabled. An open one needs at least one untaken
    // reward within the character's level: at level 30, with a taken reward for 20 and an untaken
    // one for 40, the button is disabled.
    button->SetEnabled(!isOpen || std::ranges::any_of(rewards, [&](const Reward& reward)
                                      { return !reward.isTaken && self->GetLevel() >= reward.level; }));
}

// --- The ticket, and what it opens -----------------------------------------------------------------------------------

void CFLevelPassSystemDlg::Press()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    if (self->GetPassState(pass) == kNotOpen)
        return AskToOpen();
    // The request names the context and the pass but no single reward.
    Send(GAMEMSG_REQUEST_PASSSYSTEM_REWARDITEM, PassQuestion{ context, pass });
}

// Searches the bag behind the worn slots and returns the first item that has the right use kind
// and whose pass entry names the wanted pass. Without a bag the loop does not run and the answer
// is 0.
int32_t CFLevelPassSystemDlg::FindTicket(int32_t ofPass) const
{
    constexpr int32_t opensPass = 452; // use kind
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    for (int32_t slot = cltPItemInfo::kWornSlots; bag && slot < bag->GetCount(); slot++)
    {
        const int32_t unique = bag->GetRecord(slot)->unique;
        const cltItemInfo* const info = unique > 0 ? FindItemInfo({ unique }) : nullptr;
        const LevelPassItem* const ticket = pclClient->GetLevelPass().GetItem(unique);
        if (info && info->GetKind() == opensPass && ticket && ticket->pass == ofPass)
            return unique;
    }
    return 0;
}

// Without a ticket the player gets a notice and no question.
void CFLevelPassSystemDlg::AskToOpen()
{
    constexpr int32_t title = 7804, text = 7805, noTicket = 3759;
    const int32_t ticket = FindTicket(pass);
    if (!ticket)
        return Tell(NotifyText(noTicket));
    MsgBoxInfo question;
    question.Set(this, InterfaceText(title).Get(), InterfaceText(text).Get(), MsgBoxInfo::kYesNo, 0, -1, 0,
        InterfaceText(5248).Get());
    question.itemKind = ticket;
    question.itemCount = 1;
    // Context, pass and ticket are copied into the answer's handler, so a SetPass that arrives
    // while the question is open cannot change what the player agreed to.
    Ask(question, [this, asked = PassTicket{ context, pass, ticket }] { OpenWith(asked); });
}

void CFLevelPassSystemDlg::OpenWith(const PassTicket& asked)
{
    constexpr int32_t noTicket = 3759;
    // The bag is searched again, because the ticket may have gone between the question and the
    // answer.
    if (BagSearch::Find(asked.ticket))
        Send(GAMEMSG_REQUEST_PASSSYSTEM_REGISTER, asked);
    else
        Tell(NotifyText(noTicket));
}
