/*
 * Lists the mercenaries an officer lends, shows the chosen one with his price and figure, and
 * sends the request once the player has agreed. FillList stores the number of the offer in its
 * line, and GetChoice turns the selected line back into the offer for ShowOffer and AskRental.
 * CanRent runs after the player's answer, with the values of that moment. While the question is
 * open the controls are locked.
 */
#include "dialogs/mercenary/CFSolRentalDlg.h"

#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"
#include "game/battle/cltLeagueSolList.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/event/cltEventCharManager.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <utility>

const DialogLayout& CFSolRentalDlg::Layout() const
{
    using D = CFSolRentalDlg;
    static constexpr ListColumn columns[] = { { 260, DT_VCENTER, InterfaceText(956) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7030, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(7031, u"imagestatic_bg2", kNoMouse),
        Bind<&D::text>(7032, u"colorstatic_explain"),
        Bind<&D::offers>(7033, u"listbox_sollist", Columns(columns), HeaderColour{ 0xFFD7ABEC }, Change<&D::ShowOffer>),
        Bind<&D::figure>(7034, u"imagestatic_solview", kNoMouse),
        Bind<&D::offerText>(7035, u"colorstatic_solinfo"),
        Bind<&D::rent>(7036, u"button_solrental", Click<&D::AskRental>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/LeagueSolRentalDlg/DLG_SolRental.ddf",
        .dialog = u"dialog_solrental",
        .controls = controls,
    };
    return layout;
}

void CFSolRentalDlg::OnCreate() { offers->ShowHeader(true); }

// The figure and shownKind must be reset together. If the kind were kept, choosing the same
// mercenary again would count as no change and leave the view empty.
void CFSolRentalDlg::Hide()
{
    view.Clear();
    shownKind = 0;
    offers->ClearSelection();
    offerText->ClearText();
    SetVisible(false);
}

// Gives 0 if the event character or its kind is unknown, or if the kind lacks the SOL flag;
// FillList leaves such offers out.
static int32_t KindOf(const SolRentalOffer& offer)
{
    const EventCharRecord* const lent = pclClient->GetEventCharTable().GetEventChar(offer.eventChar);
    const cltKindInfo* const kind = lent ? FindKindInfo(lent->slots[0].kind) : nullptr;
    return kind && kind->HasAtbFlag(KindFlag::SOL) ? kind->GetKind() : 0;
}

void CFSolRentalDlg::FillList(int32_t npcKind)
{
    constexpr int32_t kLine = 2726, kNeedsService = 5358, kOtherOfficer = 6893, kOtherQuestion = 1513,
                      kUsualQuestion = 835;
    const bool isOther = npcKind == KindIndexHash::FindIndex("KIND_GRPROXIMO");
    // The layout's text has to be saved before the first SetText replaces it, so that it can come
    // back for another officer.
    if (usualText.empty())
        usualText = text->GetText();
    text->SetText(isOther ? InterfaceText(kOtherOfficer).Get() : usualText.c_str());
    question = isOther ? kOtherQuestion : kUsualQuestion;
    offers->RemoveAllItems();
    for (int32_t i = 0; i < cltLeagueSolList::kOffers; i++)
    {
        const SolRentalOffer* const offer = pclClient->GetLeagueSolRental().GetEntry(i);
        const int32_t kind = offer ? KindOf(*offer) : 0;
        // An npcKind of 0 or less turns the filter off and lists the offers of all officers.
        if (!kind || (npcKind > 0 && pclClient->GetKindInfoSet().FindKindIndexByWideCode(
                                         std::u16string(offer->npc).c_str()) != npcKind))
            continue;
        std::u16string name = InterfaceText(kLine).With(u"name", FindKindName(kind), u"$term", offer->term);
        if (offer->needsService > 0)
            name += std::u16string(u" ") + InterfaceText(kNeedsService).Get();
        CDUIListBoxItem line;
        // Keeps the offer's place in the table, not the row. If offers 0 and 1 are left out, the
        // first row carries 2.
        line.SetColumnTextAndValue(0, name, i);
        offers->AddItem(line);
    }
}

// He comes with all his promotions, but for those that make an expert of him.
static int32_t GrownKind(int32_t kind)
{
    constexpr int32_t grades = 12;
    const auto isExpert = [](const cltKindInfo& info) {
        return info.GetGradeInfo().grade > 0 &&
               (IsOfClass(&info, u"CLS_AXEEXPERT") || IsOfClass(&info, u"CLS_BOWEXPERT"));
    };
    // Follows the first promotion from grade to grade and stops before an expert: if the third
    // step would make one, the second kind is returned. The limit of twelve also ends a chain that
    // leads back to itself.
    for (int32_t i = 0; i < grades; i++)
    {
        const cltKindInfo* const now = FindKindInfo(kind);
        const cltKindInfo* const next = now ? FindKindInfo(now->GetGradeInfo().next[0]) : nullptr;
        if (!next || isExpert(*next))
            break;
        kind = next->GetKind();
    }
    return kind;
}

// Null without a selected line, so callers have to check it.
const SolRentalOffer* CFSolRentalDlg::GetChoice() const
{
    const CDUIListBoxItem* const line = offers->GetSelectedItem();
    return line ? pclClient->GetLeagueSolRental().GetEntry(int32_t(line->columns[0].userValue)) : nullptr;
}

void CFSolRentalDlg::ShowOffer()
{
    constexpr int32_t kForMoney = 2044, kForPoints = 2631, kForItems = 6894;
    const SolRentalOffer* const offer = GetChoice();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!offer || !self)
        return;
    // Prices depend on the player's level, so the text must use the same level as CanRent.
    const int32_t level = self->GetLevel();
    const auto describe = [&](int32_t form, const auto&... price)
    { return InterfaceText(form).With(price..., u"$level", offer->masterLevel, u"$rentaltime", offer->term); };
    const cltItemInfo* const item = FindItemInfo({ offer->item });
    // Money goes before battle points and points before items. An offer with several prices is
    // described by the first one, and CanRent checks in the same order.
    if (offer->money > 0)
        offerText->SetText(describe(kForMoney, u"$8money", offer->GetMoneyPrice(level), u"money1",
            GroupedNumber(offer->GetMoneyPrice(level)).c_str()));
    else if (offer->battlePoints > 0)
        offerText->SetText(describe(kForPoints, u"$battlepoint", offer->GetPointPrice(level)));
    else if (item)
        offerText->SetText(describe(kForItems, u"itemname", item->GetName(), u"$itemnum", offer->itemCount));
    const int32_t shown = GrownKind(KindOf(*offer));
    // Two offers may lend the same mercenary for different terms. Going from one to the other
    // changes the text but neither reloads the figure nor repeats his sound.
    if (std::exchange(shownKind, shown) == shown)
        return;
    view.Show(*figure, shown, nullptr, kShowAll);
    if (const cltKindInfo* const kind = FindKindInfo(shown))
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
}

bool CFSolRentalDlg::CanRent(const SolRentalOffer& offer) const
{
    constexpr int32_t kTooLow = 412, kTooPoor = 942, kTooFewPoints = 1161, kNoItem = 154, kNoService = 2980;
    constexpr int32_t kGlobal = 0, kSquadIsFull = 34, kRefused = 169;
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltItemInfo* const item = FindItemInfo({ offer.item });
    if (!self)
        return false;
    // Gives back false, so that a check can tell the player and fail in one statement. The first
    // failed check ends the method, so he reads one reason at a time.
    const auto refuse = [](const auto& text)
    {
        Tell(text);
        return false;
    };
    const int32_t level = self->GetLevel();
    // Comes before the price, and a place below 1 means that the squad has no room.
    if (pclClient->GetPersonInfoManager().FindFreeSquadPlace(kOwnSlot) < 1)
        return refuse(TextId{ .table = kGlobal, .id = kSquadIsFull });
    if (level < offer.masterLevel)
        return refuse(NotifyText(kTooLow));
    if (offer.money > 0 && self->GetMoney() < offer.GetMoneyPrice(level))
    {
        pclClient->QueueEffectSound(kRefused);
        return refuse(NotifyText(kTooPoor));
    }
    if (offer.money <= 0 && offer.battlePoints > 0 && self->GetBattleRank().points < offer.GetPointPrice(level))
        return refuse(NotifyText(kTooFewPoints));
    if (offer.money <= 0 && offer.battlePoints <= 0 && item &&
        self->CountMasterItems(int16_t(offer.item), 0) < offer.itemCount)
        return refuse(NotifyText(kNoItem).With(u"itemname", item->GetName()));
    // The last condition tells its reason only if the offer needs the service and the player has
    // none; refuse then supplies the false.
    return offer.needsService <= 0 || self->GetBuffSubKind() > 0 || refuse(NotifyText(kNoService));
}

void CFSolRentalDlg::EnableControls(bool on)
{
    // The tabs are locked as well if the parent is the league's office; under another parent just
    // this page's controls are.
    if (auto* const window = dynamic_cast<CFLeagueSolRentalDlg*>(GetParent()))
        window->EnableTabs(on);
    offers->SetEnabled(on);
    rent->SetEnabled(on);
}

void CFSolRentalDlg::AskRental()
{
    constexpr int32_t kTitle = 955;
    const SolRentalOffer* const wanted = GetChoice();
    if (!wanted)
        return;
    const std::u16string text =
        std::u16string(FindKindName(KindOf(*wanted))) + u"\r\n" + MessageBoxText(question).Get();
    EnableControls(false);
    // The number is captured instead of the pointer, and the offer is looked up again when the
    // answer comes. Level, money and squad may have changed by then, so CanRent belongs here and
    // not before the question. Both answers must enable the controls again, or the page would stay
    // locked.
    Ask(
        InterfaceText(kTitle), text.c_str(),
        [this, number = int32_t(offers->GetSelectedItem()->columns[0].userValue)]
        {
            EnableControls(true);
            const SolRentalOffer* const offer = pclClient->GetLeagueSolRental().GetEntry(number);
            if (offer && CanRent(*offer))
                Send(SolRentalRequest{ .offer = number });
        },
        [this] { EnableControls(true); });
}
