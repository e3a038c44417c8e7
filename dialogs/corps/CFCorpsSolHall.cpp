/*
 * Shows the hall one page of thirty places at a time and turns clicks into requests to the server.
 * A click on an open place only sets the selection; the buttons then act on that place, and
 * putting in also needs the member picked in the squad panel. The handlers change none of the
 * stored data themselves: they send a command, and the places are redrawn when Refresh runs.
 * Places are counted within the shown page, so they pass through IndexOf before they reach the
 * stored table or a request.
 */
#include "dialogs/corps/CFCorpsSolHall.h"

#include "base/CDeltavalue.h"
#include "dialogs/corps/CFCorpsSolComposeBase.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/Corps.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFCorpsSolHall::Layout() const
{
    using D = CFCorpsSolHall;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15602, u"imagestatic_TitleBg", kNoMouse),
        Unnamed<CDUIColorStatic>(15603, u"colorstatic_TitleText", InterfaceText(6126), kLineCentre, kNoMouse),
        Bind<&D::frames>(15537, u"imagestatic_solbg%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Select>),
        Bind<&D::portraits>(15506, u"imagestatic_sol%d", From(1), kNoMouse),
        Bind<&D::levels>(15568, u"colorstatic_Sol%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::mark>(15505, u"imagestatic_solSelect", kNoMouse | kHidden),
        PageButton<&D::pager, -1, &D::TurnPage>(15599, u"button_prev"),
        PageButton<&D::pager, +1, &D::TurnPage>(15600, u"button_next"),
        Unnamed<CDUIColorStatic>(15601, u"colorstatic_pageInfo", kLineCentre),
        Bind<&D::putIn>(15604, u"button_addsol", Click<&D::PutIn>),
        Bind<&D::takeBack>(15605, u"button_pullsol", InterfaceText(6129), Click<&D::TakeBack>),
        Bind<&D::home>(15606, u"button_gomyhome", InterfaceText(6130), Click<&D::GoHome>),
        Bind<&D::upgrade>(15607, u"button_upgradeslot", InterfaceText(6132), Click<&D::BuyLevel>),
        Bind<&D::details>(15608, u"button_solinfo", InterfaceText(6131), Click<&D::ShowDetails>),
        Bind<&D::growth>(15609, u"button_opengrowth", InterfaceText(6134), Click<&D::OpenGrowth>),
        Unnamed<CDUIButton>(15612, u"button_help", Click<&D::ShowHelp>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/CorpsSolHall.ddf",
        .dialog = u"dialog_CorpsSolHall",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_NONE };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolHall, CFCorpsSolHall::kId);

// Gives 0 when there is no own character, so Refresh can compare the level without a check of its
// own.
static int32_t HallLevel() { return FindOwnChar() ? FindOwnChar()->GetHallLevel() : 0; }

// Wraps a command and its value into one HallRequest. The methods must call it as ::Ask, because a
// plain Ask inside the class finds the inherited question box first.
template <class T>
static void Ask(int32_t command, T value)
{
    CDialogInterface::Send(HallRequest<T>{ .command = command, .value = std::move(value) });
}

void CFCorpsSolHall::OnCreate()
{
    // The label is bound without a member, so the pager gets it by its id.
    pager.label = FindControl(15601);
    // 30 places on 4 pages make 120 entries whatever the hall level is. Pages beyond the level can
    // still be turned to; their places are drawn as closed.
    pager.SetCount(kPlaces * kPages, kPlaces);
    CentreOnScreen();
    // Refresh draws at once from what the client holds now and does not wait for what this request
    // brings.
    pclClient->GetCorpsManager().RequestCorpsRefresh();
    Refresh();
}

void CFCorpsSolHall::ShowHelp() { ShowGameHelper(411); }
void CFCorpsSolHall::OpenGrowth() { pclClient->GetOrOpenDialog<CFCorpsSolComposeBase>(); }

// --- Places ----------------------------------------------------------------------------------------------------------

const cltStoredSolInfo* CFCorpsSolHall::FindStored(int32_t place) const
{
    // A negative place must not reach IndexOf: with 30 as the first index of the page, -1 would
    // become 29 and find somebody on the page before. An entry that exists but is not in use
    // counts as nobody, like a missing one.
    const auto& persons = pclClient->GetPersonInfoManager();
    const cltStoredSolInfo* const stored = place >= 0 ? persons.GetSecondTableEntry(kOwnSlot, IndexOf(place)) : nullptr;
    return stored && stored->IsUsed() ? stored : nullptr;
}

// Unlike FindStored this does not guard against -1, so callers pass a real place of the page, from
// 0 to 29.
bool CFCorpsSolHall::IsOpenPlace(int32_t place) const
{
    return pclClient->GetPersonInfoManager().IsSecondEntryBelowLimit(kOwnSlot, IndexOf(place));
}

// Draws one place from scratch. The frame tells open from closed; portrait and level appear only
// if somebody waits there.
void CFCorpsSolHall::ShowPlace(int32_t place)
{
    const size_t at = size_t(place);
    const cltStoredSolInfo* const stored = FindStored(place);
    frames[at]->SetTexture(
        IsOpenPlace(place) ? u"dui/image/image_80x95_YS_02.tga" : u"dui/image/image_80x95_YS_02_1.tga");
    portraits[at]->SetVisible(stored);
    levels[at]->SetVisible(stored);
    // The same frame serves a different index after a page turn, so an empty place has to drop the
    // tip of whoever was shown before.
    if (!stored)
        return frames[at]->SetToolTipText(u"");
    // Indexed by the number of the corps: 0 takes text 503, 1 takes 504 and 2 takes 502.
    static constexpr int32_t corpsTexts[] = { 503, 504, 502 };
    const cltCorpsManager& corps = pclClient->GetCorpsManager();
    const int32_t kind = stored->GetKind(), own = corps.GetCorpsOfKind(kind);
    SetCharPortrait(portraits[at], kind, true);
    levels[at]->SetText(Format(u"Lv%d", int32_t(stored->GetLevel())));
    if (own >= 0 && own < kCorps)
        frames[at]->SetToolTipText(
            ToolTipText(501).With(u"SolName", FindKindName(kind), u"Corps", ToolTipText(corpsTexts[own]).Get(),
                u"$CurrentLevel", int32_t(stored->GetLevel()), u"$MaxLevel", corps.GetLevelCap(kind)));
}

void CFCorpsSolHall::TurnPage()
{
    // The selection counts within the page. If it were kept, place 4 would silently change from
    // index 4 to index 34 when the second page opens.
    selected = -1;
    Refresh();
}

// Redraws the whole page but keeps the selection, so ShowButtons looks up again who stands there
// now.
void CFCorpsSolHall::Refresh()
{
    for (int32_t place = 0; place < kPlaces; place++)
        ShowPlace(place);
    // With a highest key of 5, levels 0 to 4 leave the button enabled and level 5 disables it, as
    // no further row is left to buy.
    upgrade->SetEnabled(HallLevel() < pclClient->GetCorpsManager().GetMaxHallKey());
    ShowButtons();
}

// Derives the state of the buttons from the selection, its occupant and whether the player fights.
// It has to run after each change of the selection. With -1, FindStored gives null, so the place
// counts as not taken.
void CFCorpsSolHall::ShowButtons()
{
    constexpr int32_t exchange = 6128, put = 6127;
    const cltCharClient* const self = FindOwnChar();
    const bool isFree = self && !self->IsInBattle(), isTaken = FindStored(selected);
    mark->SetVisible(selected >= 0);
    // The check keeps -1 from being cast to a huge index into the frames.
    if (selected >= 0)
        mark->SetLocation(frames[size_t(selected)]->GetX() - 1, frames[size_t(selected)]->GetY() - 4);
    // One button does both jobs: on a taken place it offers an exchange, and PutIn picks the
    // command by the same occupant.
    putIn->SetText(InterfaceText(isTaken ? exchange : put).Get());
    putIn->SetEnabled(isFree && selected >= 0);
    for (CDUIButton* const button : { takeBack, home })
        button->SetEnabled(isFree && isTaken);
    details->SetEnabled(isTaken);
    growth->SetEnabled(isFree);
}

// A click on a closed place is ignored and leaves the former selection standing.
void CFCorpsSolHall::Select(int32_t place)
{
    if (!IsOpenPlace(place))
        return;
    constexpr int32_t alpha = 7, milliseconds = 500;
    selected = place;
    ShowButtons();
    // Two linear keys 500 milliseconds apart blend the mark in anew on each click. The reset comes
    // first so that keys of an earlier click do not pile up.
    mark->ResetBehavior();
    mark->AddBehaviorKey(alpha, 0, -1, CDeltavalue::Linear);
    mark->AddBehaviorKey(alpha, milliseconds, 0, CDeltavalue::Linear);
}

// --- In and out ------------------------------------------------------------------------------------------------------

void CFCorpsSolHall::PutIn()
{
    constexpr int32_t kNotTheHero = 169, kNobody = 170, kFallen = 171, kNoPlace = 172, kNotHis = 3176, kNotThere = 1338,
                      kNotOfTheCorps = 3228, kPeriodIsOver = 1191, kNotInBattle = 1194;
    KZPannelManager& squad = pclClient->GetSquadSelection();
    const int32_t member = squad.GetSelected();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltCharClient* const self = FindOwnChar();
    const cltSolInfo* const sol = person ? person->GetSol(member) : nullptr;
    const cltStoredSolInfo* const stored = FindStored(selected);
    // Without an own character, or with a pick beyond 8, nothing happens and no notice appears.
    if (!self || member > 8)
        return;
    // The first entry that applies decides the notice, so the order is part of the behaviour: a
    // picked hero is told 169 even if he also fights. All conditions are evaluated while the table
    // is built, before any is looked at, so each entry must guard against a null sol or stored
    // itself.
    const struct
    {
        bool applies;
        int32_t notice;
    } refusals[] = { { member == 0, kNotTheHero }, { !sol || !sol->IsUsed(), kNobody },
        { sol && IsLent(*sol), kNotHis },
        { self->IsInBattle() && ((sol && sol->IsSlot(1)) || (stored && stored->IsSlot(1))), kNotInBattle },
        { self->GetBattlefieldIndex() >= 0, kNotThere }, { sol && sol->GetLife() <= 0, kFallen },
        { selected < 0, kNoPlace },
        { sol && sol->IsUsed() && !sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL), kNotOfTheCorps },
        { sol && !sol->IsPeriodActive(), kPeriodIsOver } };
    for (const auto& refusal : refusals)
        if (refusal.applies)
            return Tell(NotifyText(refusal.notice));
    ::Ask(stored ? CorpsHallCommand::kExchange : CorpsHallCommand::kPutIn,
        CorpsHallMove{ PickedMember::InSquad(member), PickedInHall() });
    // Member 0 is the hero, so another click is refused with 169 until somebody is picked again.
    squad.Select(0);
    // Cleared only after the request is built, because PickedInHall reads the selection.
    selected = -1;
    ShowButtons();
}

void CFCorpsSolHall::TakeBack()
{
    constexpr int32_t kNoPlace = 178, kNobody = 170, kSquadIsFull = 179, kNotThere = 1338;
    const cltCharClient* const self = FindOwnChar();
    // Runs before the checks, so the equipment window closes even if the request is then refused.
    pclClient->CloseDialog(CFSolHallEquipInven::kId);
    if (!self || self->IsInBattle())
        return;
    // The first condition that holds gives the notice, and 0 means no refusal. The squad counts as
    // full once it has reached kSquad.
    if (const int32_t refusal = selected < 0                                             ? kNoPlace
                                : self->GetBattlefieldIndex() >= 0                       ? kNotThere
                                : !FindStored(selected)                                  ? kNobody
                                : FindOwnPerson()->CountSquad() >= cltPersonInfo::kSquad ? kSquadIsFull
                                                                                         : 0)
        return Tell(NotifyText(refusal));
    ::Ask(CorpsHallCommand::kTakeBack, HallPlace32(PickedInHall()));
    selected = -1;
    ShowButtons();
}

// Needs a house owned by the player. The selection stays as it is, unlike after PutIn and
// TakeBack.
void CFCorpsSolHall::GoHome()
{
    constexpr int32_t kNotHere = 1681;
    if (!House().IsOwnedByPlayer())
        Tell(NotifyText(kNotHere));
    else if (FindStored(selected))
        ::Ask(CorpsHallCommand::kGoHome, HallPlace32(PickedInHall()));
}

// Without a selection the notice is 177; a selected place where nobody waits gives 180. It works
// in battle too, since it only asks for information.
void CFCorpsSolHall::ShowDetails()
{
    constexpr int32_t kNoPlace = 177, kNobody = 180;
    if (FindStored(selected))
        ::Ask(CorpsHallCommand::kDetails, HallPlace32(PickedInHall()));
    else
        Tell(NotifyText(selected < 0 ? kNoPlace : kNobody), kLineWhite);
}

void CFCorpsSolHall::BuyLevel()
{
    constexpr int32_t tooPoor = 3611, gold = 1;
    const cltCharClient* const self = FindOwnChar();
    const CorpsHallRow* const next = self ? pclClient->GetCorpsManager().GetHallRow(HallLevel() + 1) : nullptr;
    if (!self || !next || self->GetMoney() < next->cost)
        return Tell(NotifyText(tooPoor));
    // The level is captured when the question opens, so the answer requests the level whose price
    // was shown, even if the hall has changed meanwhile. A hall at level 2 sends 3.
    if (next->values[1] == gold)
        CDialogInterface::Ask(InterfaceText(6126), InterfaceText(6135).With(u"$8gold", next->cost).c_str(),
            [level = HallLevel() + 1]
            { Send(GAMEMSG_REQUEST_CORPS_SOLHALL_UPGRADE, CorpsHallUpgrade{ .level = level }); });
}
