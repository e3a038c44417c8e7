/*
 * Runs a book page on which the player picks a weapon family or the heroes, then a type, then one
 * of the kinds it can become, and sees that kind described. Each choice refills the list after it:
 * the family fills types, the type fills kinds through the successors in the grade table, and both
 * FillSuccessors and ChooseKind store the chosen kind and call Draw. ShowKind enters the same path
 * from outside with a kind number. Draw shows the attack first; the skill buttons then replace
 * that text and area through Explain.
 */
#include "dialogs/mercenary/CFSolInfoDlg.h"

#include "dialogs/mercenary/KindDetails.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/PaperText.h"

#include <cstring>
#include <set>

// Stored as row data beside the weapon types, so it has to be a value that no WeaponType has.
static constexpr int32_t kHeroes = -1; // the heroes' row among the families

const DialogLayout& CFSolInfoDlg::Layout() const
{
    using D = CFSolInfoDlg;
    static constexpr ListColumn typeColumns[] = { { 100 } };
    static constexpr ListColumn kindColumns[] = { { 170 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4063, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(4064, u"imagestatic_rightbg", kNoMouse),
        Bind<&D::title>(4065, u"statictext_title", kLineLeft),
        Unnamed<CDUIImageStatic>(4125, u"imagestatic_wpntypelistbg", kNoMouse),
        Bind<&D::families>(4124, u"combobox_wpntypelist", Change<&D::ChooseFamily>),
        Bind<&D::types>(4066, u"listbox_soltype", Columns(typeColumns), Change<&D::ChooseType>),
        Bind<&D::kinds>(4067, u"listbox_sol", Columns(kindColumns), Change<&D::ChooseKind>),
        Unnamed<CDUIButton>(4068, u"button_leftturn", Click<&D::TurnLeft>),
        Unnamed<CDUIButton>(4069, u"button_rightturn", Click<&D::TurnRight>),
        Unnamed<CDUIButton>(4070, u"button_zoomin", kHidden),
        Unnamed<CDUIButton>(4071, u"button_zoomout", kHidden),
        Bind<&D::name>(4072, u"statictext_solname", kLineLeft),
        Bind<&D::needs>(4073, u"statictext_grade"),
        Bind<&D::explanation>(4074, u"editbox_solexplain"),
        Bind<&D::skillTitle>(4075, u"statictext_skilltitle", kLineLeft),
        Bind<&D::area>(4034, u"imagestatic_desc", kNoMouse),
        Bind<&D::figure>(4035, u"statictext_anibg", kNoMouse),
        Bind<&D::skillText>(4039, u"editbox_explain"),
        Bind<&D::gauges>(4056, u"statictext_gage%d", From(1), kHidden, kNoMouse),
        Bind<&D::statNames>(4076, u"statictext_ability%d", From(1), kLineRight),
        Bind<&D::stats>(4083, u"statictext_abilitynum%d", From(1), kLineLeft),
        Bind<&D::skillButtons>(4100, u"button_skill%d", From(0), kHidden, Click<&D::ShowSkill>),
        Bind<&D::specialButtons>(4112, u"button_specialskill%d", From(0), kHidden, Click<&D::ShowSpecialSkill>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolInfo/DLG_SolInfo.ddf",
        .dialog = u"dialog_SolInfo",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolInfoDlg, 228);

void CFSolInfoDlg::OnCreate()
{
    constexpr int32_t outlined = 2;
    constexpr Color brown = 0x3CA99877, blue = 0x3C8E9DE0, red = 0x3CEFB29B;
    for (CDUIListBox* const list : { types, kinds })
        SetSelectionBar(*list, kBar304);
    for (int32_t stat = 0; stat < kStats; stat++)
        for (CDUIStatic* const text : { statNames[stat], stats[stat] })
            OutlineOnPaper(text);
    title->SetTextEffect(outlined, brown);
    explanation->SetTextEffect(outlined, brown);
    skillText->SetTextEffect(outlined, brown);
    name->SetTextEffect(outlined, blue);
    skillTitle->SetTextEffect(outlined, blue);
    needs->SetTextEffect(outlined, red);
    for (CDUIEditBox* const text : { explanation, skillText })
        text->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    FillFamilies();
}

void CFSolInfoDlg::Show()
{
    // Has to come before Draw, which returns at once while the window is not visible.
    CDialogInterface::Show();
    Draw();
}

void CFSolInfoDlg::Hide()
{
    view.Clear();
    CDialogInterface::Hide();
}

// An index without kind data leaves the page as it is, since ShowKind returns early.
void CFSolInfoDlg::Reset() { ShowKind(KindIndexHash::FindIndex("KIND_HEROMSWD2")); }

// --- Who there is ----------------------------------------------------------------------------------------------------

struct KindNumbers
{
    int32_t first, last;
};
// Both ends belong to a range. The order here is also the order of the rows among the types.
static constexpr KindNumbers kMercenaries[] = { { 51, 200 }, { 1901, 2000 }, { 3001, 3100 }, { 3501, 3800 },
    { 5500, 6000 } };
static constexpr KindNumbers kHeroKinds[] = { { 1, 50 }, { 2301, 2340 } };

static bool IsInBook(const cltKindInfo* info) { return info && info->IsAvailable() && info->HasAtbFlag(KindFlag::SOL); }

// The book lists each mercenary by his first grade; the experts, who are made of others, by theirs.
static bool IsFirstOfHisKind(const cltKindInfo& info)
{
    static constexpr struct
    {
        const char16_t* name;
        int32_t grade;
    } experts[] = { { u"CLS_AXEEXPERT", 4 }, { u"CLS_BOWEXPERT", 4 }, { u"CLS1_WHITEARTHUR", 7 },
        { u"CLS1_BLACKARTHUR", 7 } };
    const int32_t grade = info.GetGradeInfo().grade;
    // An expert class is listed at its own grade: CLS_AXEEXPERT at grade 4 but not at 5.
    // Everything else is listed only at grade 0 or below, which also lets in an expert class of
    // such a grade, since the loop passes it by.
    for (const auto& expert : experts)
        if (grade > 0 && IsOfClass(&info, expert.name))
            return grade == expert.grade;
    return grade <= 0;
}

// Walks the ranges upward and leaves out kinds flagged USERCHAR. Both FillFamilies and
// FillMercenaries go through it, so a weapon is offered as a family only if at least one mercenary
// will be listed under it.
template <class Visit>
static void ForEachMercenary(Visit visit)
{
    for (const KindNumbers& range : kMercenaries)
        for (int32_t kind = range.first; kind <= range.last; kind++)
            if (const cltKindInfo* const info = FindKindInfo(kind);
                IsInBook(info) && !info->HasAtbFlag(KindFlag::USERCHAR) && IsFirstOfHisKind(*info))
                visit(*info);
}

static const char16_t* WeaponName(WeaponType weapon)
{
    return pclClient->GetAttackTypeInfoManager().GetWpnTypeName(weapon);
}

void CFSolInfoDlg::FillFamilies()
{
    // The set keeps each weapon once and in ascending order of its value, which becomes the order
    // of the rows.
    std::set<WeaponType> weapons;
    ForEachMercenary([&](const cltKindInfo& info) { weapons.insert(info.GetWeaponType()); });
    families->RemoveAllItems();
    families->AddTextItem(TextMgrText(1).Get(), kHeroes);
    for (const WeaponType weapon : weapons)
        if (const char16_t* const weaponName = WeaponName(weapon))
            families->AddTextItem(Format(u"%s %s", weaponName, InterfaceText(762).Get()), int64_t(weapon));
}

void CFSolInfoDlg::ChooseFamily()
{
    const CDUIComboBoxItem* const chosen = families->GetSelectedItem();
    if (chosen && chosen->data == kHeroes)
        FillHeroes();
    else if (chosen)
        FillMercenaries(WeaponType(chosen->data));
}

static CDUIListBoxItem RowOf(const char16_t* text, int32_t kind)
{
    constexpr Color ink = 0xFF623E1C;
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, text, kind);
    row.SetColor(ink);
    return row;
}

// A hero's class stands for all his grades.
static std::u16string GetHeroClass(const cltKindInfo& info)
{
    return GetClassName(info.GetSelectedValue64(), info.GetClassVariant());
}

void CFSolInfoDlg::FillHeroes()
{
    // Bits of the classes still without a row. The first fitting kind of a class adds the row and
    // clears its bits, so further grades are skipped: from 0110, a kind with 0010 leaves 0100. A
    // kind whose class has no name clears nothing, so a later one can still stand for the class.
    uint64_t missing = GetHeroClasses();
    showsHeroes = true;
    types->RemoveAllItems();
    kinds->RemoveAllItems();
    for (const KindNumbers& range : kHeroKinds)
        for (int32_t each = range.first; each <= range.last; each++)
        {
            const cltKindInfo* const info = FindKindInfo(each);
            if (!info || !info->IsAvailable() || !info->HasAtbFlag(KindFlag::HERO))
                continue;
            const std::u16string text = info->HasVariantAtbFlag(missing, 0) ? GetHeroClass(*info) : std::u16string();
            if (text.empty())
                continue;
            missing &= ~info->GetSelectedValue64();
            types->AddItem(RowOf(text.c_str(), each));
        }
}

void CFSolInfoDlg::FillMercenaries(WeaponType weapon)
{
    showsHeroes = false;
    types->RemoveAllItems();
    kinds->RemoveAllItems();
    ForEachMercenary(
        [&](const cltKindInfo& info)
        {
            if (info.GetWeaponType() == weapon)
                types->AddItem(RowOf(FindKindName(info.GetKind()), info.GetKind()));
        });
}

void CFSolInfoDlg::ChooseType()
{
    if (const CDUIListBoxItem* const chosen = types->GetSelectedItem())
        FillSuccessors(int32_t(chosen->columns[0].userValue));
}

void CFSolInfoDlg::FillSuccessors(int32_t first)
{
    kinds->RemoveAllItems();
    const cltKindInfo* const info = FindKindInfo(first);
    if (!info)
        return;
    const std::u16string ofHero = showsHeroes ? GetHeroClass(*info) : std::u16string();
    // A hero's row bears the class name, or his kind's name if the class has none; the successors
    // added below bear kind names.
    kinds->AddItem(RowOf(ofHero.empty() ? FindKindName(first) : ofHero.c_str(), first));
    AddSuccessors(*info, 0);
    kinds->SetSelectedIndex(0);
    kind = first;
    Draw();
}

// Goes depth first: if A leads to B and C, and B to D, the rows are B, D, C. Depths 0 to 11 add
// rows, so a loop in the table ends after twelve levels. A kind reached by two ways is listed
// twice.
void CFSolInfoDlg::AddSuccessors(const cltKindInfo& from, int32_t depth)
{
    constexpr int32_t grades = 12; // a table that leads back to its beginning would never end
    for (const int32_t next : from.GetGradeInfo().next)
        if (const cltKindInfo* const info = FindKindInfo(next); info && info->IsAvailable() && depth < grades)
        {
            kinds->AddItem(RowOf(FindKindName(next), next));
            AddSuccessors(*info, depth + 1);
        }
}

void CFSolInfoDlg::ChooseKind()
{
    const CDUIListBoxItem* const chosen = kinds->GetSelectedItem();
    // Choosing the shown kind again changes nothing, which spares a second drawing and its sound.
    if (!chosen || kind == int32_t(chosen->columns[0].userValue))
        return;
    kind = int32_t(chosen->columns[0].userValue);
    Draw();
}

void CFSolInfoDlg::ShowKind(int32_t newKind)
{
    const cltKindInfo* const info = FindKindInfo(newKind);
    if (!info)
        return;
    // Heroes are told by their kind number and all others by weapon, to match the row data that
    // FillFamilies stored.
    const int32_t family = IsHeroKindIndex(newKind) ? kHeroes : int32_t(info->GetWeaponType());
    for (int32_t i = 0; i < families->GetCount(); i++)
        if (families->GetItem(i)->data == family)
            families->SetSelectedIndex(i);
    // Fills types itself rather than relying on the selection above to do it, and sets
    // showsHeroes, which FillSuccessors reads next, so this must come before that call.
    if (family == kHeroes)
        FillHeroes();
    else
        FillMercenaries(info->GetWeaponType());
    // Starts the list at newKind itself, so the grades before it do not appear in kinds.
    FillSuccessors(newKind);
}

// --- One of them -----------------------------------------------------------------------------------------------------

// What he looks like without anything on.
static cltCharAppearance PlainLook(const cltKindInfo& info)
{
    // The whip is tested first, so a defending kind with a whip gets the whip's look.
    if (info.GetWeaponType() == WeaponType::Whip)
        return { .hair = 6, .skin = 3 };
    if (info.IsDefence())
        return { .hair = 7, .skin = 4 };
    return {};
}

void CFSolInfoDlg::Draw()
{
    constexpr int32_t fullGauge = 64, maxStat = 1000, lookedUp = 32;
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!IsVisible() || !IsInBook(info))
        return;
    // Puts the attack in place of a skill explained for the kind shown before.
    ShowAttack(*info);
    const KindSkills known = FindKindSkills(*info);
    // Kept as members because a later click on a button arrives only with its place.
    skills = known.plain;
    specialSkills = known.special;
    ShowSkills(skillButtons, skills, *info);
    ShowSkills(specialButtons, specialSkills, *info);

    const std::array<int32_t, kStats> values = GetKindStats(*info);
    for (size_t i = 0; i < values.size(); i++)
    {
        // Clamping first keeps the gauge within 64: 500 gives 32, while 1500 counts as 1000 and
        // gives 64. The number beside it is not clamped.
        gauges[i]->SetWidth(std::clamp(values[i], 0, maxStat) * fullGauge / maxStat);
        gauges[i]->SetVisible(values[i] > 0);
        stats[i]->SetText(Format(u"%d", values[i]));
    }

    name->SetText(InterfaceText(911).WithValues(FindKindName(kind)));
    const GradeInfo& grade = info->GetGradeInfo();
    // values[0] is the item's number and values[1] how many are needed. Only the first successor
    // is named, even if the kind has several.
    const cltItemInfo* const item = FindItemInfo({ grade.values[0] });
    needs->SetText(info->HasNextGrade() ? InterfaceText(914).With(u"solname", FindKindName(grade.next[0]),
                                              u"$needlevel", int32_t(grade.heroLevel), u"needitem",
                                              item ? item->GetName() : u"", u"neednum", grade.values[1])
                                        : std::u16string());
    const char16_t* const text = pclClient->GetKindInfoSet().GetUniqueExplain(kind);
    explanation->SetText(text ? text : u"");
    const cltCharAppearance look = PlainLook(*info);
    view.Show(*figure, kind, &look, kShowAll);

    pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
    if (cltCharClient* const self = FindOwnChar())
    {
        // The command carries the kind at the start of its body; memcpy puts it there without any
        // demand on the body's type or alignment.
        CharCommand command{ .type = lookedUp, .size = 8 };
        std::memcpy(command.body, &kind, sizeof kind);
        self->QueueCommand(command);
    }
}

void CFSolInfoDlg::TurnLeft() { view.Turn(-30); }
void CFSolInfoDlg::TurnRight() { view.Turn(30); }

void CFSolInfoDlg::ShowAttack(const cltKindInfo& info)
{
    SetTaggedText(*skillText, Format(u"<C05>%s</C>\r\n%s", texts::Attack.Get(), DescribeAttack(info)));
    ShowSkillArea(*area, info, kAttackSkill);
}

void CFSolInfoDlg::ShowSkill(int32_t place)
{
    // A place past the end turns into an empty SkillId, for which Explain looks up no record.
    Explain(place < int32_t(skills.size()) ? skills[size_t(place)] : SkillId());
}

void CFSolInfoDlg::ShowSpecialSkill(int32_t place)
{
    Explain(place < int32_t(specialSkills.size()) ? specialSkills[size_t(place)] : SkillId(), true);
}

void CFSolInfoDlg::Explain(SkillId skill, bool isSpecial)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    const SkillRecord* const record = skill ? FindSkillRecord(skill) : nullptr;
    // Comes before the check of the record, so the plain attack is shown even if it has none.
    if (info && skill == kAttackSkill)
        return ShowAttack(*info);
    if (!info || !record)
        return;
    std::u16string words = InterfaceText(913).With(u"skillname", record->name, u"skilldesc", GetSkillNameText(*record));
    // Only special skills get the second paragraph, and only if a description text is set.
    if (isSpecial && record->descText > 0)
        words += u"\r\n" + std::u16string(GetSkillDescText(*record));
    SetTaggedText(*skillText, words);
    ShowSkillArea(*area, *info, skill);
}
