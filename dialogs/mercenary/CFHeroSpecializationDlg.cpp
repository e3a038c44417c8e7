/*
 * Shows the special skills that belong to the hero's weapon and sends the requests to raise one or
 * to reset them all. CodeAt turns a place on the page into a code, and that code is the key to the
 * skill's entry, to the hero's level in it and to the check whether it can be raised. Clicks
 * change no level or point here: they ask, then send, and Refresh draws the page anew from the
 * data of the own person.
 */
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"

#include "core/Format.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

static constexpr int32_t kHighest = 10;      // level of a skill
static constexpr int32_t kHighestHero = 200; // who can learn one
static constexpr uint16_t kRequestSkillUp = 4493, kRequestReset = 4495;

const DialogLayout& CFHeroSpecializationDlg::Layout() const
{
    using D = CFHeroSpecializationDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::reset>(13408, u"button_init", Click<&D::AskReset>),
        Bind<&D::skills>(13409, u"button_skill%d", From(1), Click<&D::AskSkill>),
        Bind<&D::points>(13427, u"statictext_skillpoint"),
        Bind<&D::levels>(13428, u"statictext_skilllevel%d", From(1)),
        Bind<&D::covers>(13446, u"imagestatic_enable%d", From(1), kNoMouse),
        Unnamed<CDUIStatic>(13464, u"statictext_title", DT_CENTER),
        Unnamed<CDUIStatic>(13465, u"statictext_level130"),
        Unnamed<CDUIStatic>(13466, u"statictext_level140"),
        Unnamed<CDUIStatic>(13467, u"statictext_level150"),
        Unnamed<CDUIStatic>(13468, u"statictext_level160"),
        Unnamed<CDUIStatic>(13469, u"statictext_level170"),
        Unnamed<CDUIStatic>(13470, u"statictext_level180"),
        Bind<&D::selection>(13471, u"imagestatic_select", kNoMouse | kHidden),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13472, u"button_help", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HeroSpecialization/DLG_HeroSpecialization.ddf",
        .dialog = u"dialog_herospecialization",
        .controls = controls,
        .follows = Follows::Level,
    };
    return layout;
}
REGISTER_DIALOG(CFHeroSpecializationDlg, CFHeroSpecializationDlg::kId);

void CFHeroSpecializationDlg::OnCreate()
{
    constexpr int32_t kInside = 15;
    // The numbers are placed from the buttons' own positions, so they follow wherever the layout
    // file puts the skills.
    for (int32_t i = 0; i < kSkills; i++)
        levels[i]->SetLocation(skills[i]->GetX() + kInside, skills[i]->GetY() + kInside);
    Refresh();
}

void CFHeroSpecializationDlg::Show()
{
    SetVisible(true);
    Refresh();
}

void CFHeroSpecializationDlg::ShowHelp()
{
    constexpr int32_t kTopic = 309;
    ShowGameHelper(kTopic);
}

// --- The skills ------------------------------------------------------------------------------------------------------

// Each kind of weapon has its own, and so has the great hero's bow.
static int32_t CodeAt(int32_t place)
{
    constexpr int32_t kWeapon = 1000, kGreatBow = 13'000;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltKindInfo* const kind = self ? self->GetMaster().GetKindInfo() : nullptr;
    if (!kind)
        return -1;
    // The thousands tell the weapon and the rest the place: weapon type 3 at place 4 gives 3004,
    // the great bow at the same place 13004. Without an own person the code is -1.
    return (IsSuperHeroBowKind(kind->GetKind()) ? kGreatBow : int32_t(kind->GetWeaponType()) * kWeapon) + place;
}

// In values, 0 is the text of the name, 1 the description, 2 the effect with its numbers, and 3
// and 4 choose the icon.
static TextId NameOf(const HeroSpecialization& skill) { return { .table = 4, .id = skill.values[0] }; }

static std::u16string Describe(const HeroSpecialization& skill, int32_t level)
{
    constexpr int32_t kLevel = 5127, kNow = 5128, kNext = 5129;
    constexpr const char16_t* kGap = u"\n\n\r";
    // The effects depend on the category of the master, so this must be called only when there is
    // an own person; Refresh sees to that.
    const auto& effects = skill.effects[pclClient->GetHeroSpecialization().GetCategory(&FindOwnPerson()->GetMaster())];
    const auto valuesAt = [&](int32_t at)
    {
        float values[4];
        for (size_t i = 0; i < std::size(values); i++)
            values[i] = float(effects[i] * at) / float(std::max(skill.maxPoints, 1));
        return TextId{ .table = 4, .id = skill.values[2] }.With(
                   u"$*Value1", values[0], u"$*Value2", values[1], u"$*Value3", values[2], u"$*Value4", values[3]) +
               kGap;
    };
    std::u16string text = std::u16string(NameOf(skill).Get()) + u" " +
                          InterfaceText(kLevel).With(u"$SkillLevel", level) + kGap +
                          TextId{ .table = 4, .id = skill.values[1] }.Get() + kGap;
    // Level 0 tells only what comes next, level 10 only what is there now, and the levels between
    // tell both.
    if (level > 0)
        text += InterfaceText(kNow).Get() + (kGap + valuesAt(level));
    if (level < kHighest)
        text += InterfaceText(kNext).Get() + (kGap + valuesAt(level + 1));
    return text;
}

void CFHeroSpecializationDlg::Refresh()
{
    constexpr int32_t kPoints = 5111;
    cltPersonInfoChild* const self = FindOwnPerson();
    // The frame around a clicked skill lasts only until the next refresh.
    selection->SetVisible(false);
    for (int32_t i = 0; self && i < kSkills; i++)
        ShowSkill(i);
    points->SetText(InterfaceText(kPoints).With(u"$Point", self ? int32_t(self->GetHeroSpecs().points) : 0));
}

void CFHeroSpecializationDlg::ShowSkill(int32_t place)
{
    const int32_t code = CodeAt(place);
    const HeroSpecialization* const skill = pclClient->GetHeroSpecialization().FindByCode(code);
    const int32_t level = FindOwnPerson()->GetHeroSpecLevel(code);
    const bool isOut = skill && skill->level <= kHighestHero; // others are only announced
    levels[place]->SetVisible(isOut);
    levels[place]->SetText(Format(u"%d", level));
    // The cover lies only on skills not yet begun that the check refuses. One at level 1 or more
    // stays uncovered, even if it cannot be raised now.
    covers[place]->SetVisible(isOut && level == 0 && FindOwnPerson()->CheckHeroSpec(code) != 0);
    skills[place]->SetVisible(skill != nullptr);
    // An announced skill shows its button with only name and description in the tip; its level,
    // its effects and the cover are left out.
    if (skill && !isOut)
        skills[place]->SetToolTipText(
            std::u16string(NameOf(*skill).Get()) + u"\n\n\r" + TextId{ .table = 4, .id = skill->values[1] }.Get());
    if (isOut)
        SetHeroSkillIconWithText(skills[place], skill->values[3], skill->values[4], Describe(*skill, level).c_str());
}

void CFHeroSpecializationDlg::AskSkill(int32_t place)
{
    constexpr int32_t kTitle = 1229, kQuestion = 1230, kOutside = 5;
    constexpr int32_t kRowIsFull = 2926, kTooFewBelow = 2927, kNotYet = 2925;
    const int32_t code = CodeAt(place);
    const HeroSpecialization* const skill = pclClient->GetHeroSpecialization().FindByCode(code);
    if (!skill)
        return;
    const int32_t reason = FindOwnPerson()->CheckHeroSpec(code);
    if (reason != 0)
    {
        // Reasons from -4 to -2 share one notice, while -5 and -6 have their own. Another reason,
        // such as -1, gives 0, and the click ends without a word.
        if (const int32_t notice = reason == -6                   ? kRowIsFull
                                   : reason == -5                 ? kTooFewBelow
                                   : reason <= -2 && reason >= -4 ? kNotYet
                                                                  : 0)
            Tell(NotifyText(notice));
        return;
    }
    selection->SetLocation(skills[place]->GetX() - kOutside, skills[place]->GetY() - kOutside);
    selection->SetVisible(true);
    Ask(MessageBoxText(kTitle), MessageBoxText(kQuestion).With(u"Name", NameOf(*skill).Get()).c_str(),
        [code]
        {
            // Checked again at the answer, since the hero's points or level may have changed while
            // the question was open.
            if (FindOwnPerson()->CheckHeroSpec(code) == 0)
                Send(kRequestSkillUp, code);
        });
    // The box is looked up after Ask, which brings it up, and moved 50 to the left of the skill
    // and 200 above it. The top is held at 0: a dialog at 60 with a skill at 90 would give -50.
    constexpr Point kAbove{ -50, -200 };
    if (auto* const question = pclClient->GetDialog<CFMsgBoxDlg>())
        question->SetPosition(
            GetX() + skills[place]->GetX() + kAbove.x, std::max(GetY() + skills[place]->GetY() + kAbove.y, 0));
}

// --- Anew ------------------------------------------------------------------------------------------------------------

static constexpr int32_t kResetStones = 20;

void CFHeroSpecializationDlg::AskReset()
{
    constexpr int32_t kTitle = 1231, kQuestion = 1232;
    cltPersonInfoChild* const self = FindOwnPerson();
    // With no skill learned there is nothing to reset, and the question is not asked.
    if (self && std::ranges::any_of(self->GetHeroSpecs().entries, [](const auto& entry) { return entry.level > 0; }))
        Ask(MessageBoxText(kTitle), MessageBoxText(kQuestion).With(u"$Num", kResetStones).c_str(),
            [this] { SendReset(); });
}

void CFHeroSpecializationDlg::SendReset()
{
    constexpr int32_t kTooFew = 1400, kNotInBattle = 3711;
    const cltCharClient* const self = FindOwnChar();
    // Tested at the answer and not before the question, so stones spent or a battle begun
    // meanwhile still count. The stones come first: with 19 of them in battle he hears only that
    // they are too few, with 20 he hears of the battle. A missing own character gets the first
    // notice too, and the test for it must stay ahead of the count.
    if (!self || FindOwnPerson()->CountMasterItems(CKZStoneUseManager::kStone, 0) < kResetStones)
        Tell(NotifyText(kTooFew));
    else if (self->IsInBattle())
        Tell(NotifyText(kNotInBattle));
    else
        Send(kRequestReset, int32_t(0));
}
