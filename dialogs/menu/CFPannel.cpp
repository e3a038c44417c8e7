/*
 * Runs the card of one squad place; the place is the window id less the first id, so one class
 * serves the whole row. Clicks go through the shared squad selection and then branch by whether
 * the player is on a battlefield, in battle or neither, and whether the member has fallen. Action
 * brings the card up to date: it rearranges it only when kind, usability, selection or short key
 * differ from what was last shown, but renews values, marks and icons on each full pass. The
 * member is looked up again for each use, so callers must expect null.
 */
#include "dialogs/menu/CFPannel.h"

#include "dialogs/battle/CFReviveRightClickDlg.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/mercenary/CFHeroNextGradeDlg.h"
#include "dialogs/mercenary/CFSelectSol.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"
#include "present/cltItemRequestQueue.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

static constexpr int32_t kWholeRow = -1; // the dialogs that follow the selection, for no place in particular

const DialogLayout& CFPannel::Layout() const
{
    using D = CFPannel;
    constexpr auto click = When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ClickLeft>;
    constexpr auto rightClick = When<EVENT_DUI_IMAGESTATIC_RBUTTONUP, &D::ClickRight>;
    constexpr auto gradeUp = When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::OpenGradeUp>;
    constexpr auto repair = When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::OpenRepair>;
    constexpr auto change = When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ExplainClassChange>;
    static constexpr ControlBinding controls[] = {
        Bind<&D::frame>(2183, u"imagestatic_select", click, rightClick),
        Bind<&D::portrait>(2185, u"imagestatic_portrait", kNoMouse),
        Bind<&D::active>(2205, u"imagestatic_bgactive", kHidden),
        Bind<&D::back>(2187, u"imagestatic_solgagebg", click, rightClick),
        Bind<&D::number>(2186, u"imagestatic_solnum", kNoMouse),
        Bind<&D::gauges>(2188, u"statictext_solgage%d", From(1)),
        Bind<&D::level>(2191, u"statictext_leveltext", kNoMouse),
        Bind<&D::life>(2192, u"statictext_solhpnum", kLineLeft, kNoMouse),
        Bind<&D::mana>(2193, u"statictext_solmpnum", kLineLeft, kNoMouse),
        Bind<&D::dangerMark>(2200, u"statictext_danger", kHidden | kNoMouse),
        Bind<&D::gradeIcon>(2194, u"imagestatic_statusgrade", kHidden, gradeUp),
        Bind<&D::repairIcon>(2195, u"imagestatic_statusrepair", kHidden, repair),
        Bind<&D::bulletIcon>(2196, u"imagestatic_statusbullet", kHidden),
        Bind<&D::changeIcon>(2197, u"imagestatic_statuschange", kHidden, change),
        Bind<&D::transportIcon>(2198, u"imagestatic_statustransportship", kHidden),
        Bind<&D::semiAutoIcon>(2199, u"imagestatic_statussemiauto", kHidden),
        Bind<&D::autoMove>(2201, u"imagestatic_automove", kHidden | kNoMouse),
        Bind<&D::rebirthBack>(2202, u"imagestatic_rebirthbg", kHidden | kNoMouse),
        Bind<&D::rebirthTurn>(2203, u"imagestatic_rebirthturn", kHidden | kNoMouse),
        Bind<&D::bonusIcon>(2204, u"imagestatic_onesolbonusexp", kHidden),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PannelSmall/DLG_PannelSmall.ddf",
        .dialog = u"dialog_PannelSmall",
        .controls = controls,
        .actionMs = kOnDemand,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFPannel, { CFPannel::kId, CFPannel::kLastId }, Made::WithFirstNews);

void CFPannel::OnCreate()
{
    constexpr int32_t step = 41, heroWider = 43, margin = 5, aboveBar = 55;
    frame->SetOptionFlag(OBJ_OPTION_FOCUS_OFF, true);
    const int32_t place = GetPlace();
    // The mark of a hero's next grade lies where a mercenary has that of his change of class.
    CDUIImageStatic* const marked = place ? changeIcon : gradeIcon;
    // The picture for the mark starts two icon heights down the sheet; with icons 16 high that is
    // at 32.
    const int32_t top = 2 * gradeIcon->GetHeight();
    marked->SetTextureRect(
        { gradeIcon->GetTextureRect().left, top, gradeIcon->GetTextureRect().right, top + number->GetHeight() });
    // Place 0 is shifted by the margin alone, 5. Place 2 is shifted by 2 * 41 + 43 + 5 = 130,
    // where 43 makes room for the wider card of the hero.
    SetPosition(
        GetX() + place * step + (place ? heroWider : 0) + margin, ui::ScreenSize().height - GetHeight() - aboveBar);
    Arrange();
}

// Action calls this on each full pass, so it does no more than set the visibility and leaves out
// the base class.
void CFPannel::Show() { SetVisible(true); }

void CFPannel::Hide()
{
    // A hidden card must not keep its danger state or its moving portrait, so both end with it.
    inDanger = false;
    ShowPortraitModel(false);
    SetVisible(false);
}

cltSolInfo* CFPannel::FindMember() const { return pclClient->GetPersonInfoManager().GetSolInfo(kOwnSlot, GetPlace()); }

// --- Clicks ---

bool CFPannel::IsSelected() const { return pclClient->GetSquadSelection().GetSelected() == GetPlace(); }

bool CFPannel::Select() { return pclClient->GetSquadSelection().Select(uint8_t(GetPlace())); }

void CFPannel::ClickLeft()
{
    pclClient->SetDialogVisible(CFReviveRightClickDlg::kId, false);
    // True only if this click changed the selection. For a member already selected, Select is not
    // called at all.
    const bool isNew = !IsSelected() && Select();
    const cltCharClient* const self = FindOwnChar();
    const cltSolInfo* const member = FindMember();
    if (!self || !member)
        return;
    // Outside battle and battlefield a left click only selects; the dialogs that follow the
    // selection are refreshed by a right click there.
    if ((self->IsInBattle() || IsOnBattlefield()) && isNew)
        pclClient->GetSquadSelection().RefreshDialogs(kWholeRow);
    if (IsOnBattlefield())
        return ClickOnField(isNew);
    // During a battle a click on a fallen member selects him but uses no item.
    if (!self->IsInBattle() && member->GetLife() < 1)
        TryRevive();
}

void CFPannel::ClickRight()
{
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltSolInfo* const member = FindMember();
    if (!self || !person || !member)
        return;
    // The menu for reviving needs a living hero and a fallen member. In battle a notice takes its
    // place, and in both cases the selection stays as it was.
    if (!IsOnBattlefield() && person->GetMaster().GetLife() > 0 && member->GetLife() < 1)
    {
        if (self->IsInBattle())
            return Tell(NotifyText(1383), kLineGold);
        Send(GAMEMSG_REQUEST_ACTIONUSERESERVEITEM, int32_t(0));
        if (auto* const menu = pclClient->GetOrOpenDialog<CFReviveRightClickDlg>())
            menu->OpenAt(GetX() + GetWidth(), GetY(), GetPlace());
        return;
    }
    // Select stands first, so the member is selected even if one of the other conditions then
    // holds back the refresh. The own place is passed here, unlike in ClickLeft.
    if (Select() && !IsInDAVBattle() && !pclClient->GetDUIManager().IsHeld(Holds::Squad))
        pclClient->GetSquadSelection().RefreshDialogs(GetPlace());
}

void CFPannel::OpenGradeUp()
{
    const cltCharClient* const self = FindOwnChar();
    // Comes before the checks, so a click on the icon selects the member even where the dialog may
    // not open.
    Select();
    if (!self || self->IsInBattle() ||
        pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoWarpOrParty))
        return;
    // Place 0 is the hero, who has a dialog of his own; the one for mercenaries has to be told the
    // place and the mode.
    if (GetPlace() == 0)
    {
        ShowDialog<CFHeroNextGradeDlg>();
    }
    else if (auto* const mercenary = pclClient->GetOrOpenDialog<CFSolGradeFireDlg>())
        mercenary->SetMode(GetPlace(), CFSolGradeFireDlg::kPromotion);
}

void CFPannel::OpenRepair()
{
    Select();
    ShowDialog(CFEnchantnRepair::kId);
}

// The first item that revives is used; what is wrong with those that he has is said.
void CFPannel::TryRevive()
{
    constexpr int32_t revivesOne = 26, revivesSeveral = 65;
    constexpr int32_t reasons[] = { 1375, 1376, 1378 }, none = 1374;
    cltPersonInfoChild* const person = FindOwnPerson();
    const PickedMember whom = PickedMember::InSquad(GetPlace());
    // An item for one member is preferred; one for several is looked for only if there is none.
    // The location decides the kind of request, since use from the quick bar is a separate one.
    if (const PickedItem item = BagSearch::FindUsable(revivesOne))
        return pclClient->GetItemRequests().Push(
            { .kind = item.Where().IsIn(ItemLocation::QuickBar) ? ItemRequest::kQuickUse : ItemRequest::kUse,
                .thing = item,
                .whom = whom });
    if (const PickedItem item = BagSearch::FindUsable(revivesSeveral))
    {
        constexpr int32_t forNobody = 485;
        constexpr int16_t opened = 35;
        auto* const choice = pclClient->GetOrOpenDialog<CFSelectSol>();
        // Open refuses when there is nobody to choose; the notice then replaces the sound and the
        // dialog.
        if (!choice || !choice->Open(item))
            return Tell(NotifyText(forNobody), kLineGold);
        pclClient->QueueEffectSound(opened);
        return choice->Activate(true);
    }
    int32_t text = none;
    // Runs backwards so that the first reason in the list wins: with marks 0 and 2 set, text
    // becomes 1378 and then 1375. Without a mark or a person it stays at 1374.
    for (size_t i = std::size(reasons); person && i-- > 0;)
        if (person->GetRefusalMarks()[i])
            text = reasons[i];
    Tell(NotifyText(text), kLineGold);
}

// --- Each frame: the squad's manager calls it ---

void CFPannel::Action()
{
    constexpr int32_t kinds = 8000;
    cltSolInfo* const member = pclClient->IsInGame() && FindOwnChar() ? FindMember() : nullptr;
    if (!member || !member->HasCharItem())
        return;
    const int32_t kind = member->GetKind();
    const cltBFCharClient* const fighter = FindFighter();
    // Only kinds from 1 to 7999 are shown. On a battlefield a member without a fighter there has
    // no card.
    if (kind < 1 || kind >= kinds || (IsOnBattlefield() && !fighter))
        return Hide();
    // On a battlefield the fighter's own state decides, elsewhere the life of the squad member; in
    // both cases his period must be active.
    const bool usable = (fighter ? !fighter->IsDead() : member->GetLife() > 0) && member->IsPeriodActive();
    // The sign carries usability, so kind 12 becomes -12 when he falls and one comparison notices
    // either change. This relies on kind being at least 1, as tested above; shownKind starts at 0,
    // so the first pass always arranges the card.
    const int32_t look = usable ? kind : -kind;
    const int32_t key = pclClient->FindShortKeyOfSlot(GetPlace());
    if (look != shownKind || IsSelected() != large || key != shownKey)
    {
        // The three fields are set before Arrange, so that layout code which reads large finds the
        // new size.
        shownKey = key;
        shownKind = look;
        large = IsSelected();
        Arrange();
        // The call for league heroes takes no usable flag; for them only SetEnabled below passes
        // that state on.
        IsLeagueHeroKind(kind) ? SetHeroPortraitLarge(portrait, kind) // they have a sheet of their own
                               : SetCharPortrait(portrait, kind, usable);
        portrait->SetEnabled(usable);
    }
    Show();
    ShowValues(*member);
    ShowBattlefieldMarks(fighter);
    ShowIcons(*member);
    // The moving portrait needs a living fighter; in all other cases the flat picture remains.
    ShowPortraitModel(usable && fighter);
}
