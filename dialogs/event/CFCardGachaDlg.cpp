/*
 * Runs a card game paid for with tickets, as a chain of steps driven by the client clock. A pick
 * sends the draw request; SetDrawResult stores the answer, and StartReveal begins the turning,
 * which Action then carries on card by card. After the picked card a box asks the player what to
 * do, and the reply leads through OnRoundEnd or StartAnew to gathering and spreading the cards
 * again. step decides which input counts, since is the moment from which the waits are measured,
 * and a filled others means that a paid draw has not been fully shown yet.
 */
#include "dialogs/event/CFCardGachaDlg.h"

#include "core/Random.h"
#include "dialogs/event/CFCardGachaMsgBoxDlg.h"
#include "dialogs/login/OnTop.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/event/cltCardSystemManager.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

static constexpr int32_t kTicketKind = 229;
// The cards take kSlide to come together and as long again to spread; kPause is the wait before
// each card turns.
static constexpr uint32_t kSlide = 500, kPause = 700; // ms

const DialogLayout& CFCardGachaDlg::Layout() const
{
    using D = CFCardGachaDlg;
    // Each array of controls takes six ids in a row: places have 13855 to 13860, frames begin at
    // 13861. A change of kCards needs new ids here and as many controls in the layout file.
    static constexpr ControlBinding controls[] = {
        Bind<&D::places>(13855, u"imagestatic_Card%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Pick>,
            When<EVENT_DUI_IMAGESTATIC_MOUSEMOVE, &D::Lift>),
        Bind<&D::frames>(13861, u"imagestatic_SubCard%d", From(1), kHidden | kNoMouse),
        Bind<&D::icons>(13867, u"imagestatic_Item%d", From(1), kHidden | kNoMouse),
        Bind<&D::counts>(13873, u"colorstatic_ItemNum%d", From(1), kHidden | kNoMouse),
        Bind<&D::names>(13879, u"colorstatic_Item%dExplain", From(1), kHidden | kNoMouse),
        Bind<&D::title>(13885, u"statictext_title", kLineCentre),
        Bind<&D::subtitle>(13886, u"statictext_subtitle", kLineCentre),
        Bind<&D::ticketName>(13887, u"statictext_stampItemName", kLineCentre),
        Bind<&D::stamp>(13889, u"imagestatic_Stamp", kNoMouse),
        Bind<&D::ticketCount>(13890, u"colorstatic_StampItemNum", kNoMouse),
        Bind<&D::left>(13891, u"button_left", Click<&D::PreviousTicket>),
        Bind<&D::right>(13892, u"button_right", Click<&D::NextTicket>),
        Unnamed<CDUIButton>(13893, u"button_itemMall", Click<&D::OpenMall>),
        Bind<&D::close>(kCloseButton, u"button_close", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CardGachaDlg/DLG_CardGacha.ddf",
        .dialog = u"dialog_CardGacha",
        .controls = controls,
        .actionMs = 1,
        .hidden = true,
        .holds = Holds::Things | Holds::Squad };
    return layout;
}
REGISTER_DIALOG(CFCardGachaDlg, CFCardGachaDlg::kId);

CFCardGachaDlg::~CFCardGachaDlg() = default;

void CFCardGachaDlg::OnCreate()
{
    CentreOnScreen();
    // The models must be loaded before PlaceCards, which places and shows each of them.
    models.Load(*this, kCards);
    PlaceCards(1);
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A ticket that is already selected stays. Otherwise a turn by 0 selects the first one in the
    // bag, or some known kind if the bag has none.
    if (self && !ticket)
        TurnToTicket(0);
    SetTitle(HasTicket() ? 5397 : 5398);
}

void CFCardGachaDlg::Show()
{
    // Showing starts the timer for Action and Hide stops it. Hiding does not move since, so a wait
    // may already be over at the first Action after the window comes back.
    SetAction(true, 1);
    CDialogInterface::Show();
}

void CFCardGachaDlg::Hide()
{
    SetAction(false);
    CDialogInterface::Hide();
}

void CFCardGachaDlg::OnDestroy()
{
    // Whatever the step, the server is told that the player does not go on. Gains still held back
    // are told below, because the last card that would release them may never turn.
    GoOn(false);
    pclClient->CloseDialog(CFCardGachaMsgBoxDlg::kId);
    gain.Tell();
    CDialogInterface::OnDestroy();
}

void CFCardGachaDlg::Leave()
{
    // From the request until the cards are spread again the button does nothing, so a paid draw
    // cannot be left half way with it.
    if (step == Step::Choose)
        CloseDialog();
}

void CFCardGachaDlg::SetTitle(int32_t text) { title->SetText(InterfaceText(text).Get()); }

void CFCardGachaDlg::SetStep(Step newStep)
{
    // Step and time change together, since Action measures each wait from the start of the step.
    step = newStep;
    since = pclClient->GetClock();
}

// --- Tickets ---------------------------------------------------------------------------------------------------------

void CFCardGachaDlg::OpenMall() { pclClient->OpenItemMallPage(); }

// For who has none: what a ticket is called.
static int32_t FindAnyTicket()
{
    // Ids are tried in rising order, so the lowest ticket id wins; ids without an item are passed
    // over. The counter is wider than int16_t, so it can go past INT16_MAX and end the loop.
    for (int32_t unique = 1; unique <= INT16_MAX; unique++)
        if (const cltItemInfo* const info = FindItemInfo({ unique }); info && info->GetKind() == kTicketKind)
            return unique;
    return 0;
}

// Lists ticket ids in the order of the bag, from slot 15 on. Two stacks of one kind give two
// entries, so the arrows stop at that kind twice. Without an own person the list is empty.
static std::vector<int32_t> FindTickets()
{
    constexpr int32_t firstCarried = 15;
    std::vector<int32_t> tickets;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    for (int32_t slot = firstCarried; bag && slot < bag->GetCount(); ++slot)
        if (const cltItemInfo* const info = FindItemInfo(*bag->GetRecord(slot)))
            if (info->GetKind() == kTicketKind)
                tickets.push_back(bag->GetRecord(slot)->unique);
    return tickets;
}

// Looks for the selected ticket only; another kind in the bag does not count.
bool CFCardGachaDlg::HasTicket() const { return bool(BagSearch::Find(ticket)); }

void CFCardGachaDlg::TurnToTicket(int32_t by)
{
    const std::vector<int32_t> tickets = FindTickets();
    if (step != Step::Choose)
        return;
    // With no ticket left, the last kind stays selected so that its name and count can still be
    // shown. This also keeps an empty list away from the clamp, whose upper bound would be -1.
    if (tickets.empty())
        return SelectTicket(ticket ? ticket : FindAnyTicket());
    // The arrows stop at both ends: with three tickets, index 2 and +1 stay at 2. An index left
    // over from a longer list is pulled back in the same way.
    ticketIndex = std::clamp(ticketIndex + by, 0, int32_t(tickets.size()) - 1);
    SelectTicket(tickets[size_t(ticketIndex)]);
}

void CFCardGachaDlg::SelectTicket(int32_t kind)
{
    ticket = kind;
    // A ticket without a background name keeps the picture that is there.
    if (const char16_t* const back = pclClient->GetCardImageInfo().GetBackgroundName(kind); back && *back)
        SetBackgroundTexture(Format(u"DUI/Image/%s_BG_888x558.tga", back).c_str());
    // -1 only redraws. A positive kind could lead from RefreshTicket back to here.
    RefreshTicket(-1);
}

void CFCardGachaDlg::RefreshTicket(int32_t kind)
{
    // Another kind may take over only before the first round and while no draw runs; at other
    // times the call just redraws the selected ticket.
    if (kind > 0 && kind != ticket && round == 0 && step == Step::Choose)
        return SelectTicket(kind);
    const cltItemInfo* const info = FindItemInfo({ ticket });
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!info || !self)
        return;
    ticketName->SetText(info->GetName());
    ticketCount->SetText(Format(u"%d", self->CountMasterItems(int16_t(ticket), 0)));
    if (const int32_t number = pclClient->GetCardImageInfo().GetStampNumber(ticket))
    {
        constexpr int32_t width = 98, height = 96;
        // others is filled from the draw's answer until the picked card is shown, and for that
        // time the stamp counts as used. The texture holds two pictures side by side: x 0 to 98
        // unstamped, 98 to 196 stamped.
        const bool isStamped = !others.empty();
        stamp->SetTexture(Format(u"DUI/Image/CardGacha_Stamp%d_98x96.tga", number).c_str());
        stamp->SetTextureRect({ isStamped * width, 0, (isStamped + 1) * width, height });
    }
    else
        SetItemIcon(stamp, { ticket });
}

void CFCardGachaDlg::ShowTicketArrows(bool on)
{
    left->SetVisible(on);
    right->SetVisible(on);
}

// --- A draw ----------------------------------------------------------------------------------------------------------

void CFCardGachaDlg::Lift(int32_t card)
{
    if (step != Step::Choose)
        return;
    // Puts down the card lifted before, so that only the one under the mouse is raised.
    models.LayAll();
    models.Play(card, CardModels::kLifted);
}

void CFCardGachaDlg::Pick(int32_t card)
{
    // Later rounds have fewer cards, so an index that was good in the first round can be too high
    // now.
    if (step != Step::Choose || card >= CardCount())
        return;
    picked = card;
    RequestDraw();
}

void CFCardGachaDlg::RequestDraw()
{
    if (!HasTicket())
    {
        const cltItemInfo* const info = FindItemInfo({ ticket });
        // Without a ticket nothing is sent: the pick is taken back and a series of automatic draws
        // ends here.
        picked = -1;
        draws = 0;
        return Tell(NotifyText(2115).With(u"item", info ? info->GetName() : u""));
    }
    // Kept for an answer that comes after the timeout, when the player is free to select another
    // ticket.
    paidWith = ticket;
    Send(GAMEMSG_REQUEST_CARDGACHA_PROCESS, ticket);
    SetStep(Step::Asked);
    close->SetVisible(false);
}

void CFCardGachaDlg::SendUseTicket() const
{
    // Called when the draw's answer is there and not with the request, so a draw that gets no
    // answer does not use up a ticket here. If the bag no longer has one, nothing is sent.
    if (const PickedItem found = BagSearch::Find(ticket))
        Send(GAMEMSG_REQUEST_USEITEM, MakeUse(found));
}

// The other cards hold the decoys, and what could still be won in later rounds.
void CFCardGachaDlg::SetDrawResult(const CardGameRound& answer)
{
    result = answer;
    others.clear();
    const auto add = [&](const int32_t* items, const int32_t* itemCounts, const int32_t* levels, const uint8_t* rare,
                         int32_t i) {
        others.push_back({ items[i], itemCounts[i], levels[i], rare[i] != 0 });
    };
    // The decoys go in first, one for each round; the next loop fills up until there is one
    // content for each card not picked.
    for (int32_t i = 0; i < kRounds; ++i)
        add(answer.decoys, answer.decoyCounts, answer.decoyLevels, answer.decoyIsRare, i);
    // In round 0 five contents are needed, so the prizes of rounds 1 and 2 join the three decoys.
    // In round 1 the prize of round 2 is added, and in round 2 the decoys are enough.
    for (int32_t i = 1; int32_t(others.size()) < CardCount() - 1; ++i)
        add(answer.won, answer.wonCounts, answer.wonLevels, answer.wonIsRare, (round + i) % kRounds);
    // Shuffles from the end: each entry changes places with a random one at or before it.
    // Otherwise the decoys would lie on the first cards every time.
    for (size_t i = others.size(); i > 1; --i)
        std::swap(others[i - 1], others[size_t(RandomBelow(int32_t(i)))]);
    // The timeout returns to Choose but leaves picked as it was, while a finished spread sets it
    // to -1. That is how a late answer is told from one without a pick.
    if (step == Step::Asked || (step == Step::Choose && picked >= 0)) // also a late one: its ticket goes now
    {
        // SendUseTicket and StartReveal go by the selected ticket, so the paid one must be
        // selected before them.
        if (ticket != paidWith) // the player has turned to another meanwhile
            SelectTicket(paidWith);
        SetStep(Step::Asked);
        close->SetVisible(false);
    }
    SetTitle(5399);
    ShowTicketArrows(false);
    SendUseTicket();
    RefreshTicket(-1);
}

void CFCardGachaDlg::StartReveal()
{
    constexpr int16_t dealt = 64;
    constexpr int32_t faces = 6;
    // Needs both the pick and the contents, so SetDrawResult has to come first; a call at another
    // time does nothing.
    if (step != Step::Asked || picked < 0 || others.empty())
        return;
    const char16_t* const face = pclClient->GetCardImageInfo().GetTextureName(ticket);
    // The face is one of six pictures at random, numbered 1 to 6, and says nothing about the
    // content. Without a texture name the faces stay as they are.
    for (int32_t card = 0; face && card < CardCount(); ++card)
        models.SetFace(card, Format(u"NGImg\\%s_%d.dds", face, RandomBelow(faces) + 1).c_str());
    next = 0;
    SetStep(Step::Turn);
    pclClient->QueueEffectSound(dealt);
    models.Play(picked, CardModels::kChosen);
}

static Color ColourOfQuality(int32_t quality) // the table has the red in the lowest byte
{
    constexpr uint32_t opaque = 0xFF000000, green = 0xFF00, lowest = 0xFF;
    const uint32_t colour = pclClient->GetItemManager().GetQualityColor(quality);
    // Swaps the lowest and third bytes, keeps green and makes the colour opaque: 0x00123456
    // becomes 0xFF563412.
    return opaque | (colour & lowest) << 16 | (colour & green) | (colour >> 16 & lowest);
}

void CFCardGachaDlg::ShowContent(int32_t card, const Content& content)
{
    const auto at = size_t(card);
    if (const cltItemInfo* const info = FindItemInfo({ content.unique }))
    {
        // The flag serves as the quality number: 0 for ordinary, 1 for rare.
        names[at]->SetTextColor(ColourOfQuality(content.isRare));
        names[at]->SetText(
            content.level > 0 ? Format(u"+%d %s", content.level, info->GetName()) : std::u16string(info->GetName()),
            kLineCentre);
        SetItemIcon(icons[at], { content.unique });
        counts[at]->SetText(Format(u"%d", content.count));
    }
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ frames[at], icons[at], counts[at], names[at] })
        part->SetVisible(true);
}

void CFCardGachaDlg::HideContents()
{
    for (size_t i = 0; i < kCards; ++i)
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ frames[i], icons[i], counts[i], names[i] })
            part->SetVisible(false);
}

// Turns one card per call, with the picked one last. Action calls it once kPause has passed since
// the card before.
void CFCardGachaDlg::TurnNext()
{
    constexpr int16_t turn = 65, lastTurn = 66;
    since = pclClient->GetClock();
    // Steps over the picked card: with card 2 picked, next runs 0, 1, 3, 4, 5.
    next += next == picked;
    if (step == Step::Turn && next < CardCount())
    {
        models.Play(next, CardModels::kTurned);
        // others has no entry for the picked card, so cards behind it look one place lower: with
        // card 2 picked, card 3 shows others[2].
        ShowContent(next, others[size_t(next - (next > picked))]);
        pclClient->QueueEffectSound(turn);
        ++next;
        return;
    }
    // Uses up one more pause, so the picked card comes after a longer wait than the rest.
    if (step == Step::Turn)
        return SetStep(Step::TurnLast);
    models.Play(picked, CardModels::kTurnedLast);
    ShowContent(
        picked, { result.won[round], result.wonCounts[round], result.wonLevels[round], result.wonIsRare[round] != 0 });
    pclClient->QueueEffectSound(lastTurn);
    // Must come before RefreshTicket, which draws the stamp as unused once others is empty.
    others.clear();
    SetStep(Step::Shown);
    RefreshTicket(-1);
    // Held until now, since these lines would give the prize away before its card turns.
    gain.Tell();
    // Stays last: without a box it calls StartAnew, whose step SetStep(Step::Shown) would
    // otherwise overwrite.
    OpenResultBox();
}

void CFCardGachaDlg::OpenResultBox()
{
    using Box = CFCardGachaMsgBoxDlg;
    const Box::Kind kind = result.roundsLeft < 1 ? Box::kLastRound : HasTicket() ? Box::kGoOn : Box::kNoTicket;
    const cltItemInfo *const won = FindItemInfo({ result.won[round] }), *const paid = FindItemInfo({ ticket });
    // If an item is unknown or the box cannot be had, nobody could answer, so the game starts over
    // at once.
    auto* const box = won && paid ? pclClient->GetOrOpenDialog<Box>() : nullptr;
    if (!box)
        return StartAnew();
    const int32_t level = result.wonLevels[round];
    const std::u16string name = level ? Format(u"+%d %s", level, won->GetName()) : won->GetName();
    // Centred across the window, with the lower edge at half its height: at y 100, with heights
    // 558 and 200, the top is 100 + 279 - 200 = 179. It never goes above the screen.
    box->SetPosition(
        GetX() + (GetWidth() - box->GetWidth()) / 2, std::max(GetY() + GetHeight() / 2 - box->GetHeight(), 0));
    box->SetMessage(InterfaceText(kind == Box::kLastRound ? 5403
                                  : kind == Box::kGoOn    ? 5400
                                                          : 5405)
                        .With(u"item", name.c_str(), u"$num", result.wonCounts[round], u"item2", paid->GetName()),
        kind);
}

// --- From round to round ---------------------------------------------------------------------------------------------

void CFCardGachaDlg::GoOn(bool on) const { Send(GAMEMSG_REQUEST_CARDGACHA_RETRY, uint8_t(on)); }

void CFCardGachaDlg::OnRoundEnd(int32_t answer)
{
    constexpr int32_t isOver = 3;
    // 3 ends the game; any other answer is taken as the number of rounds left.
    if (answer == isOver)
        return StartAnew();
    result.roundsLeft = answer;
    StartNextRound();
}

void CFCardGachaDlg::StartAnew()
{
    // Only a flag, because the cards still have to come together with the count and spacing of the
    // old round. Action sets round to 0 after that.
    isAnew = true;
    ShowTicketArrows(true);
    StartNextRound();
}

void CFCardGachaDlg::StartNextRound()
{
    draws = 0; // somebody has answered
    HideContents();
    models.LayAll();
    SetStep(Step::Gather);
    SetTitle(HasTicket() ? 5397 : 5398);
}

void CFCardGachaDlg::PlaceCards(float spread)
{
    constexpr struct
    {
        int32_t left, spacing;
    } rounds[] = { { 49, 133 }, { 72, 155 }, { 89, 195 } };
    constexpr int32_t top = 110, frameTop = 297, iconTop = 298, nameTop = 356, iconLeft = 42, nameLeft = 7;
    for (int32_t i = 0; i < kCards; ++i)
    {
        const auto at = size_t(i);
        // At spread 0 all cards lie at the left place, at 1 they are fully apart. In round 1, card
        // 2 at 0.5 is at 72 + 310 * 0.5 = 227.
        const int32_t x = rounds[round].left + int32_t(float(rounds[round].spacing * i) * spread);
        places[at]->SetVisible(i < CardCount());
        places[at]->SetLocation(x, top);
        frames[at]->SetLocation(x, frameTop);
        icons[at]->SetLocation(x + iconLeft, iconTop);
        counts[at]->SetLocation(x + iconLeft, iconTop);
        names[at]->SetLocation(x + nameLeft, nameTop);
        models.Place(i, *places[at]);
        models.Show(i, i < CardCount());
    }
}

void CFCardGachaDlg::StartAutoDraw(int32_t count)
{
    if (step != Step::Choose)
        return;
    draws = count;
    Pick(0);
}

// At each result the next card is drawn at once; nobody has to answer.
void CFCardGachaDlg::DrawNext()
{
    // Goes from the shown result straight to the next request: the cards are not gathered, and the
    // round stays the same.
    HideContents();
    models.LayAll();
    picked = 0;
    RequestDraw();
}

void CFCardGachaDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    // Unsigned subtraction gives the right span even when the clock has wrapped round.
    const uint32_t elapsed = pclClient->GetClock() - since;
    if (self && self->IsInBattle())
        return CloseDialog();
    models.Update();
    constexpr uint32_t patience = 7000;
    if (step == Step::Asked && elapsed > patience) // refused, or the answer is lost
    {
        draws = 0;
        // Without contents StartReveal refuses to run, and RefreshTicket below draws the stamp as
        // unused again.
        others.clear();
        SetStep(Step::Choose);
        close->SetVisible(true);
        RefreshTicket(-1);
        ShowTicketArrows(round == 0);
        SetTitle(HasTicket() ? 5397 : 5398);
        return Tell(NotifyText(1396));
    }
    if ((step == Step::Turn || step == Step::TurnLast) && elapsed > kPause)
        return TurnNext();
    // While the box is open the wait starts afresh each time, so patience counts only from its
    // closing. If no answer follows by then, the game starts over.
    if (step == Step::Shown && pclClient->GetDialog(CFCardGachaMsgBoxDlg::kId))
    {
        since = pclClient->GetClock(); // the player thinks about it
        KeepOnTop(*this, CFCardGachaMsgBoxDlg::kId);
    }
    else if (step == Step::Shown && elapsed > patience)
    {
        Tell(NotifyText(1396));
        return StartAnew();
    }
    // The first draw counts too: with draws at 3, the results bring it to 2, 1 and 0, and the
    // first two of them start another draw.
    if (step == Step::Shown && draws > 0 && --draws > 0)
        return DrawNext();
    if (step == Step::Gather)
    {
        // The slide waits until the cards have turned back. If that takes 400 ms, slid is 0 at 300
        // and 250 at 650, which gives a spread of 0.5. The min keeps the unsigned difference from
        // going below zero.
        const uint32_t turned = models.GetLength(CardModels::kLies), slid = elapsed - std::min(elapsed, turned);
        PlaceCards(std::max(1 - float(slid) / kSlide, 0.f));
        if (slid < kSlide)
            return;
        // The round changes while all cards lie on one spot, so the new count and spacing cause no
        // jump. After the last round it goes back to 0.
        round = std::exchange(isAnew, false) ? 0 : (round + 1) % kRounds;
        SetStep(Step::Spread);
    }
    else if (step == Step::Spread)
    {
        PlaceCards(std::min(float(elapsed) / kSlide, 1.f));
        if (elapsed < kSlide)
            return;
        // From here on an answer to the old draw no longer passes as a late one.
        picked = -1;
        SetStep(Step::Choose);
        close->SetVisible(true);
        RefreshTicket(-1);
    }
}

// --- The box at a round's end ----------------------------------------------------------------------------------------

const DialogLayout& CFCardGachaMsgBoxDlg::Layout() const
{
    using D = CFCardGachaMsgBoxDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13894, u"statictext_title", DT_CENTER | DT_VCENTER, kNoMouse),
        Bind<&D::message>(13895, u"editbox_message", DT_CENTER | DT_VCENTER),
        Bind<&D::ok>(13896, u"button_OK", Click<&D::Accept>),
        Bind<&D::cancel>(13897, u"button_Cancel", Click<&D::Refuse>),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CardGachaMsgBoxDlg/DLG_CardGachaMsgBoxDlg.ddf",
        .dialog = u"dialog_MsgBox",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFCardGachaMsgBoxDlg, CFCardGachaMsgBoxDlg::kId);

void CFCardGachaMsgBoxDlg::SetMessage(const std::u16string& text, Kind newKind)
{
    constexpr int16_t opened = 34;
    const auto* const cards = pclClient->GetDialog<CFCardGachaDlg>();
    kind = newKind;
    message->SetText(text);
    // 5396 is for the cases without a ticket, in which Accept also opens the mall page.
    ok->SetText(InterfaceText(kind == kGoOn                                       ? 5401
                              : kind == kLastRound && cards && cards->HasTicket() ? 2130
                                                                                  : 5396)
                    .Get());
    cancel->SetText(InterfaceText(kind == kLastRound ? 2131 : 5402).Get());
    pclClient->QueueEffectSound(opened);
    Activate(true);
}

void CFCardGachaMsgBoxDlg::Accept()
{
    auto* const cards = pclClient->GetDialog<CFCardGachaDlg>();
    // Opening the mall does not replace the answer: the game still starts anew or asks for the
    // next round.
    if (cards && !cards->HasTicket())
        pclClient->OpenItemMallPage();
    if (cards)
        kind == kLastRound ? cards->StartAnew() : cards->GoOn(true);
    CloseDialog();
}

void CFCardGachaMsgBoxDlg::Refuse()
{
    auto* const cards = pclClient->GetDialog<CFCardGachaDlg>();
    // After the last round there is nothing to refuse, so the card window closes. Before that the
    // server is told, and the window stays for its answer.
    if (cards && kind == kLastRound)
        cards->CloseDialog();
    else if (cards)
        cards->GoOn(false);
    CloseDialog();
}

// The cross ends the whole game.
void CFCardGachaMsgBoxDlg::Leave()
{
    const auto* const cards = pclClient->GetDialog<CFCardGachaDlg>();
    if (cards && kind == kLastRound && !cards->HasTicket())
        pclClient->OpenItemMallPage();
    // Closes the card window directly, without its own Leave, which would do nothing while a
    // result is shown.
    pclClient->CloseDialog(CFCardGachaDlg::kId);
    CloseDialog();
}
