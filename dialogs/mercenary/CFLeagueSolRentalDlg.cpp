/*
 * Hosts three child windows behind two tabs: the rental page on the first, the learning page with
 * the bag on the second. OnCreate builds them and turns the NPC talk mode on, and OnDestroy turns
 * it off again. SetNpc fills the rental list for the given kind and brings the window up on the
 * first tab.
 */
#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFLearnSkillDlg.h"
#include "dialogs/mercenary/CFSolRentalDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFLeagueSolRentalDlg::Layout() const
{
    using D = CFLeagueSolRentalDlg;
    static constexpr const char16_t* tabNames[] = { u"solrental", u"learnskill" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7026, u"statictext_title"),
        Bind<&D::tabs>(7027, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Unnamed<CDUIButton>(7029, u"button_help", Click<&D::ShowHelp>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/LeagueSolRentalDlg/DLG_LeagueSolRental.ddf",
        .dialog = u"dialog_leaguesolrental",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFLeagueSolRentalDlg, CFLeagueSolRentalDlg::kId);

void CFLeagueSolRentalDlg::OnCreate()
{
    constexpr int32_t kBelowTabs = 50;
    SetPosition(30, 81);
    rental = CreateChild<CFSolRentalDlg>();
    learning = CreateChild<CFLearnSkillDlg>();
    // The pages move before SetBag, which works out the bag's position from where the learning
    // page stands by then.
    for (CDialogInterface* const page : std::initializer_list<CDialogInterface*>{ rental, learning })
        page->MoveBy(0, kBelowTabs);
    bag = CreateChild<CFSolInven>();
    learning->SetBag(*bag);
    // Needs all three children, since SelectTab dereferences each of them.
    SelectTab(0);
    SetNpcTalk(true);
}

void CFLeagueSolRentalDlg::OnDestroy()
{
    constexpr int32_t kBroken = 1512;
    // The notice comes only if the character is in battle as the window goes; the talk mode ends
    // either way.
    if (const cltCharClient* const self = FindOwnChar(); self && self->IsInBattle())
        Tell(NotifyText(kBroken));
    SetNpcTalk(false);
}

void CFLeagueSolRentalDlg::SetNpcTalk(bool on)
{
    cltScreenEffect& effect = pclClient->GetScreenEffect();
    if (on)
        effect.CloseNpcTalkDialogs(kId);
    effect.SetNpcTalkMode(on);
}

void CFLeagueSolRentalDlg::EnableTabs(bool on)
{
    for (CDUIButton* const button : tabs)
        button->SetEnabled(on);
}

void CFLeagueSolRentalDlg::SelectTab(int32_t tab)
{
    SelectButton(tabs, tab);
    if (tab == 0)
        rental->SetVisible(true);
    else
        rental->Hide(); // and shows nobody when he comes back
    learning->SetVisible(tab == 1);
    bag->SetVisible(tab == 1);
}

void CFLeagueSolRentalDlg::SetNpc(int32_t kind)
{
    // For this one kind the learning tab is hidden. SelectTab(0) below also leaves its page, in
    // case it was open for an earlier NPC.
    tabs[1]->SetVisible(kind != KindIndexHash::FindIndex("KIND_GRPROXIMO"));
    rental->FillList(kind);
    SetVisible(true);
    SelectTab(0);
}

void CFLeagueSolRentalDlg::ShowHelp()
{
    constexpr int32_t kTopic = 144;
    ShowGameHelper(kTopic);
}
