/*
 * Holds three pages as child dialogs, the own nation, the list of nations and the relations, and
 * shows one at a time through SelectPage. What arrives for a page is handed on to the child
 * concerned. A nation whose name is not usable locks the whole window: AskForName disables the
 * buttons and opens the question for a name, and Refresh unlocks them once the name will do. The
 * buttons' enabled state is itself the memory of that lock.
 */
#include "dialogs/community/CFNationBaseDlg.h"

#include "dialogs/community/CFNatioalWareHouseDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/community/NationPages.h"
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "present/cltScreenEffect.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

// Wars can be switched off apart from the rest of the dialog. OnCreate then hides the tab, and
// SelectPage refuses the page as well.
static bool AreWarsOff() { return IsSwitchedOff(LIMIT_NATIONFIGHT); }

const DialogLayout& CFNationBaseDlg::Layout() const
{
    using D = CFNationBaseDlg;
    static constexpr const char16_t* pages[] = { u"mynation", u"nationlist", u"nationrelationship" };
    static constexpr const char16_t* frames[] = { u"1", u"2", u"3", u"4" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5482, u"imagestatic_nationbase0%s", Each(frames), kNoMouse),
        Unnamed<CDUIStatic>(5486, u"statictext_title"),
        Unnamed<CDUIEditBox>(5487, u"editbox_explain"),
        Unnamed<CDUIButton>(5488, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::tabs>(5489, u"button_%s", Each(pages), Click<&D::SelectPage>),
        Bind<&D::warehouse>(5492, u"button_nationwarehouse", Click<&D::OpenWarehouse>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationBase.ddf",
        .dialog = u"dialog_nationbase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFNationBaseDlg, CFNationBaseDlg::kId, SwitchedBy{ LIMIT_NATIONINFO });

void CFNationBaseDlg::OnCreate()
{
    SetPosition(50, 150);
    // The children have to exist before SelectPage and Action, which use them unchecked.
    mine = CreateChild<CFMyNationDlg>();
    mine->SetWindow(this);
    all = CreateChild<CFNationListDlg>();
    relations = CreateChild<CFNationRelationshipDlg>();
    pclClient->GetScreenEffect().SetNpcTalkMode(true, KindIndexHash::FindIndex(u"KIND_CAESAR"));
    const bool hasNation = bool(OwnNation().id);
    warehouse->SetEnabled(hasNation);
    tabs[kRelations]->SetEnabled(hasNation);
    tabs[kRelations]->SetVisible(!AreWarsOff());
    SelectPage(kMine);
    // Comes after SelectPage, which shows the own nation's page; AskForName hides that page again.
    if (hasNation && !IsNameUsable(OwnNation().name))
        AskForName();
}

void CFNationBaseDlg::AskForName()
{
    constexpr int32_t needsName = 1489;
    if (auto* const question = pclClient->GetOrOpenDialog<CFChangeNameDlg>())
    {
        // Without a guild the question gets 0 as its id.
        question->Open(CFChangeNameDlg::kNation, FindOwnGuild() ? FindOwnGuild()->GetId().value : 0);
        question->SetPosition(GetX(), GetY() + 50);
    }
    Tell(NotifyText(needsName));
    // Refresh enables these again as soon as the name is usable.
    for (CDUIButton* const button : { tabs[kMine], tabs[kAll], tabs[kRelations], warehouse })
        button->SetEnabled(false);
    mine->Hide();
}

void CFNationBaseDlg::SelectPage(int32_t wanted)
{
    if (wanted == kRelations && AreWarsOff())
        return;
    SelectButton(tabs, wanted);
    // Indexed by Page, so the order must be that of the enum, as must that of the tabs in Layout.
    CDialogInterface* const pages[] = { mine, all, relations };
    for (CDialogInterface* const page : pages)
        page->Hide();
    pages[wanted]->Show();
}

void CFNationBaseDlg::Action()
{
    all->Action();
    relations->Action();
}

void CFNationBaseDlg::Refresh()
{
    // Must be read before the loops below change the button, or the step from unnamed to named
    // would go unnoticed.
    const bool wasNamed = tabs[kMine]->GetEnabled();
    // Who has no nation needs no name for it, so the first two tabs stay open to him.
    const bool isNamed = !OwnNation().id || IsNameUsable(OwnNation().name);
    if (mine->IsVisible())
        mine->Refresh();
    for (CDUIButton* const button : { tabs[kMine], tabs[kAll] })
        button->SetEnabled(isNamed);
    // These two also need a nation, not just the absence of a naming problem.
    for (CDUIButton* const button : { tabs[kRelations], warehouse })
        button->SetEnabled(isNamed && OwnNation().id);
    const bool hasLeft = relations->IsVisible() && !OwnNation().id;
    // Returns to the own page after the lock has ended, since AskForName hid it, and when the
    // player lost his nation while looking at its relations. Otherwise the page he chose stays.
    if ((isNamed && !wasNamed) || hasLeft)
        SelectPage(kMine);
    RefreshDialog<CFNationOneNationInfoDlg>();
}

void CFNationBaseDlg::RefreshRelations()
{
    // A hidden page is left alone; SelectPage calls Show() on it when it is chosen.
    if (relations->IsVisible())
        relations->Show();
}

void CFNationBaseDlg::SetNationListPage(const NationPage& page) { all->SetPage(page); }
void CFNationBaseDlg::SetRelations(const NationRelations& news) { relations->SetRelations(news); }

void CFNationBaseDlg::OpenWarehouse()
{
    if (auto* const store = pclClient->GetOrOpenDialog<CFNatioalWareHouseDlg>())
    {
        // The nation is set before the window is shown; false marks it as the player's own, so its
        // chief may take things back.
        store->SetOwner(OwnNation().id, false);
        store->Show();
    }
}

void CFNationBaseDlg::OpenHelp() { ShowGameHelper(57); }

void CFNationBaseDlg::OpenInstead(WindowId dialog)
{
    CloseNpcTalkDialog();
    ShowDialog(dialog);
}

// The window about a single nation belongs to this one, which also refreshes it, and must not stay
// behind.
void CFNationBaseDlg::OnDestroy() { pclClient->CloseDialog(CFNationOneNationInfoDlg::kId); }
