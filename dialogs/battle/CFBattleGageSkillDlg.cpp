/*
 * Lets the player choose the active gauge skill on one tab and look through or cancel the learned
 * ones on the other. ShowTab lays out the shared controls and then fills the chosen tab from the
 * person's slots, limited to skills that the skill manager knows. Choices and cancellations go to
 * the server as requests, and nothing here changes the slots themselves. Outside a fight is the
 * only time when the dialog opens or sends a choice.
 */
#include "dialogs/battle/CFBattleGageSkillDlg.h"

#include "dialogs/battle/CFBattleGageDlg.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DropDownLooks.h"

// The first stands in the list for no active skill, the second under a place on the learn page
// that holds none.
static constexpr const char16_t *kNotChosen = u"미설정", *kNotLearned = u"미등록";

const DialogLayout& CFBattleGageSkillDlg::Layout() const
{
    using D = CFBattleGageSkillDlg;
    // The order gives the tab numbers: 0 is the active skill and 1 the learned ones, as ShowTab
    // expects.
    static constexpr const char16_t* tabNames[] = { u"active", u"learn" };
    static constexpr const char16_t* backs[] = { u"title", u"menu", u"box" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14414, u"imagestatic_%sback", Each{ backs }, kNoMouse),
        Unnamed<CDUIStatic>(14409, u"statictext_title"),
        Bind<&D::tabs>(14410, u"button_tab_%s", Each{ tabNames }, Click<&D::ShowTab>),
        Unnamed<CDUIButton>(14412, u"button_ok", Click<&D::SendActiveSkill>),
        Unnamed<CDUIButton>(14413, u"button_cancel", Click<&D::CloseDialog>),
        PageButton<&D::pager, -1, &D::FillLearnPage>(14452, u"button_prevpage"),
        PageButton<&D::pager, +1, &D::FillLearnPage>(14453, u"button_nextpage"),
        PageText<&D::pager>(14454, u"statictext_page"),
        Bind<&D::frames>(14448, u"imagestatic_skillslot%d", From{ 1 }, kNoMouse),
        Bind<&D::learned>(14432, u"button_learnskill%d", From{ 1 }),
        Bind<&D::levelUp>(14436, u"button_skilllevelup%d", From{ 1 }, kDisabled),
        Bind<&D::cancel>(14440, u"button_skillcancel%d", From{ 1 }, Click<&D::AskCancelSkill>),
        Bind<&D::names>(14444, u"statictext_skillname%d", From{ 1 }),
        Bind<&D::comboFrame>(14417, u"imagestatic_comboback1", kNoMouse),
        Bind<&D::active>(14420, u"button_activeskill1"),
        Bind<&D::caption>(14426, u"statictext_slot1"),
        Bind<&D::shortcut>(14429, u"imagestatic_shortcut1", kNoMouse),
        Bind<&D::choice>(14423, u"combobox_activeskill1", Change<&D::ShowChoice>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGageSkill/DLG_BattleGageSkill.ddf",
        .dialog = u"dialog_battlegageskill",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleGageSkillDlg, CFBattleGageSkillDlg::kId);

// Since asking also puts up a message, callers test it last; a click that fails for another reason
// stays silent.
static bool IsBusy() // where nothing can be changed; he has been told so
{
    constexpr int32_t notInBattle = 121;
    const cltCharClient* const self = FindOwnChar();
    const bool busy = !self || self->IsInBattle();
    if (busy)
        CDialogInterface::Tell(NotifyText(notInBattle));
    return busy;
}

// Null as long as there is no own person. ListLearned uses the result untested, so its callers
// must check it first.
static const cltBattleGageSlots* FindSlots() { return FindOwnPerson() ? &FindOwnPerson()->GetGageSkills() : nullptr; }

static std::vector<cltBattleGageSlots::Skill> ListLearned()
{
    std::vector<cltBattleGageSlots::Skill> learned;
    // Skills without an entry in the manager are left out, so they take no place in the list or on
    // the pages.
    for (const cltBattleGageSlots::Skill& skill : FindSlots()->GetLearned())
        if (pclClient->GetBattleGageSkillManager().FindEntry(skill.id))
            learned.push_back(skill);
    return learned;
}

static std::u16string NameOf(int32_t skill) { return pclClient->GetBattleGageSkillManager().GetSkillName(skill); }

void CFBattleGageSkillDlg::OnCreate()
{
    comboFrame->SetLocation(choice->GetX() - 4, choice->GetY() - 2);
    shortcut->SetLocation(active->GetX() + 3, active->GetY() + 25);
    MakeRowsTall({ choice });
    UseNewDropDownArt({ choice });
    // Choosing a tab here gives the controls a consistent state before the dialog is first shown.
    ShowTab(0);
}

void CFBattleGageSkillDlg::Show()
{
    if (IsBusy())
        return;
    // The tab is filled before the dialog appears, so it does not open with old contents.
    Refresh();
    SetVisible(true);
}

// Going through ShowTab rebuilds the list as well, so a choice that was not sent gives way to the
// active skill if that is listed.
void CFBattleGageSkillDlg::Refresh() { ShowTab(shownTab); }

void CFBattleGageSkillDlg::ShowTab(int32_t tab)
{
    shownTab = tab;
    SelectButton(tabs, tab);
    const bool learns = tab == 1;
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ active, choice, comboFrame, caption, shortcut })
        control->SetVisible(!learns);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ pager.back, pager.on, pager.label })
        control->SetVisible(learns);
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        const CDUIButton& framed = learns ? *learned[slot] : *active;
        // The first frame serves both tabs: it surrounds the active skill on one and the first
        // learned skill on the other. The other frames are hidden on the active tab and get their
        // own places back on the learn tab.
        frames[slot]->SetLocation(framed.GetX() - 2, framed.GetY() - 1);
        frames[slot]->SetVisible(learns || slot == 0);
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ learned[slot], levelUp[slot], cancel[slot], names[slot] })
            control->SetVisible(learns);
    }
    // Filling has to come last. The loop above shows the level and cancel buttons of every slot,
    // and FillLearnPage then hides those of the empty ones.
    learns ? FillLearnPage() : FillActiveCombo();
}

void CFBattleGageSkillDlg::FillActiveCombo()
{
    const cltBattleGageSlots* const slots = FindSlots();
    if (!slots)
        return;
    choice->RemoveAllItems();
    // Its value 0 means no skill, the same number that GetChoice gives when nothing is selected.
    choice->AddTextItem(Words(kNotChosen).Get(), 0);
    for (const cltBattleGageSlots::Skill& skill : ListLearned())
    {
        // The result is the number of items after adding, so the new one has the index below it:
        // the first skill after the "not chosen" item gives 2 and is selected as 1.
        const int32_t count = choice->AddTextItem(NameOf(skill.id), skill.id);
        if (skill.id == slots->GetActive().id)
            choice->SetSelectedIndex(count - 1);
    }
    // The icon is brought in line with the rebuilt list here, without waiting for the player to
    // change the choice.
    ShowChoice();
}

int32_t CFBattleGageSkillDlg::GetChoice() const
{
    const CDUIComboBoxItem* const item = choice->GetSelectedItem();
    return item ? int32_t(item->data) : 0;
}

void CFBattleGageSkillDlg::ShowChoice() { ShowGaugeSkill(*active, GetChoice()); }

void CFBattleGageSkillDlg::FillLearnPage()
{
    if (!FindSlots())
        return;
    const std::vector<cltBattleGageSlots::Skill> skills = ListLearned();
    // If a page had 4 places, 4 learned skills would count as 5 and call for a second page.
    pager.SetCount(int32_t(skills.size()) + 1, kSlots); // there is always a free place to be seen
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        const size_t place = size_t(pager.First() + slot);
        // A place past the end of the list gets a default Skill, whose empty look is set by the id
        // tests below.
        const cltBattleGageSlots::Skill skill = place < skills.size() ? skills[place] : cltBattleGageSlots::Skill();
        ShowGaugeSkill(*learned[slot], skill.id);
        levelUp[slot]->SetVisible(skill.id > 0);
        cancel[slot]->SetVisible(skill.id > 0);
        // The button carries the skill's id, because the slot number alone says nothing once the
        // page has been turned. AskCancelSkill reads it back.
        cancel[slot]->SetUserValue(skill.id);
        names[slot]->SetText(skill.id > 0 ? Format(u"%s[Lv.%d]", NameOf(skill.id), int32_t(skill.level))
                                          : std::u16string(Words(kNotLearned).Get()));
    }
}

void CFBattleGageSkillDlg::SendActiveSkill()
{
    const cltBattleGageSlots* const slots = FindSlots();
    if (!slots || IsBusy())
        return;
    struct Request
    {
        int16_t skill, unused;
    };
    const int32_t skill = GetChoice();
    // An unchanged choice needs no request, so the dialog just closes.
    if (skill == slots->GetActive().id)
        return Hide();
    // "Not chosen" is sent too, as skill 0.
    Send(GAMEMSG_REQUEST_BATTLEGAGESKILL_ACTIVE, Request{ int16_t(skill), 0 }); // the answer hides it
}

void CFBattleGageSkillDlg::AskCancelSkill(int32_t slot)
{
    // The id comes from the button that FillLearnPage filled last; one without an entry ends the
    // matter without a message.
    const BattleGageSkill* const skill = pclClient->GetBattleGageSkillManager().FindEntry(cancel[slot]->GetUserValue());
    if (!skill || IsBusy())
        return;
    const cltItemInfo* const item = FindItemInfo({ skill->price });
    const std::u16string name = item ? item->GetName() : u"";
    Ask(InterfaceText(5636), InterfaceText(5637).With(u"ItemName", name, u"$Num", skill->priceCount).c_str(),
        [name, id = int16_t(skill->id), price = int16_t(skill->price), count = skill->priceCount]
        {
            constexpr int32_t all = 0;
            const cltPersonInfoChild* const person = FindOwnPerson();
            // The items are counted when the player agrees, since he may have spent some while the
            // question stood open. With a price of 5, having 4 brings the notice and having 5
            // sends the request.
            if (person && person->CountMasterItems(price, all) < count)
                return Tell(NotifyText(3073).With(u"ItemName", name));
            Send(GAMEMSG_REQUEST_BATTLEGAGESKILL_CANCEL, id);
        });
}
