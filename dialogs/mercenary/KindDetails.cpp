/*
 * Works out what windows show about a kind of character, such as stats, skills, attack and
 * pictures, and fills controls that the caller passes in. A skill without a record is treated as
 * the normal attack, so its text and its area picture come from the kind's attack type. No state
 * is kept here between calls.
 */
#include "dialogs/mercenary/KindDetails.h"

#include "base/CDeltavalue.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogForm.h"
#include "ui/UiHost.h"

#include <set>

std::array<int32_t, 6> GetKindStats(const cltKindInfo& kind)
{
    enum Stat : int32_t
    {
        kStrength,
        kDexterity,
        kVitality,
        kWits,
    };
    constexpr int32_t magicBase = 200;
    // The order of the result is not that of the enum: strength, wits, dexterity, vitality, then
    // the two defences. Magic defence is returned with its base, so a column value of 15 becomes
    // 215.
    return { kind.GetStat(kStrength), kind.GetStat(kWits), kind.GetStat(kDexterity), kind.GetStat(kVitality),
        kind.GetColumn(cltKindInfo::AC), kind.GetColumn(cltKindInfo::MagicDef) + magicBase };
}

uint64_t GetHeroClasses()
{
    uint64_t all = 0;
    // The masks are joined with OR, so a kind can be tested against all these classes at once.
    for (const char16_t* const name : { u"CLS_HEROSWD", u"CLS_HEROSPR", u"CLS_HEROAXE", u"CLS_HEROBOW", u"CLS_HEROGUN",
             u"CLS_HEROCAN", u"CLS_HEROSTF", u"CLS_GUITARIST", u"CLS_POWERSAW", u"CLS_KESTROSWD", u"CLS_KESTROSTF",
             u"CLS_KESTROWHIP", u"CLS_SUPERHEROFBOW" })
        all |= GetClassMaskByName(name);
    return all;
}

KindSkills FindKindSkills(const cltKindInfo& kind)
{
    constexpr ItemFlag forHeroes = ItemFlag::MasterMagic;
    const bool isHero = kind.HasVariantAtbFlag(GetHeroClasses(), 0);
    // Sets, because several books may teach the same skill; they also leave the result sorted by
    // skill id.
    std::set<SkillId> plain{ kAttackSkill }, special;
    if (const SkillId own = FindSkillOfMagic(kind.GetMagic(0)))
        plain.insert(own);
    // Walks the whole item table from slot 1 on every call, so callers do better to keep the
    // result than to ask repeatedly.
    for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots; slot++)
    {
        const cltItemInfo* const info = pclClient->GetItemManager().GetItemInfoAt(slot);
        const SkillId skill = info && info->GetClass() == ItemClass::Book ? info->GetTaughtSkill() : SkillId();
        // A book without a class restriction suits every kind. Otherwise one of its two class
        // masks has to match, each tested against the flags of the same index.
        const bool isAllowed =
            skill && (!info->HasClassRestriction() || kind.HasVariantAtbFlag(info->GetClassMask(0), 0) ||
                         kind.HasVariantAtbFlag(info->GetClassMask(1), 1));
        // A flagged book counts as special for heroes alone; for another kind that may use it, the
        // skill goes with the plain ones.
        if (isAllowed)
            (info->HasFlag(forHeroes) && isHero ? special : plain).insert(skill);
    }
    return { { plain.begin(), plain.end() }, { special.begin(), special.end() } };
}

std::u16string DescribeAttack(const cltKindInfo& kind)
{
    const AttackTypeInfo* const attack = pclClient->GetAttackTypeInfoManager().GetAttackTypeInfo(kind.GetAttackType());
    const char16_t* const type = GetAttackTypeName(kind.GetAttackClass(), 0);
    const char16_t* const area = attack ? GetAttackGridName(attack->grid) : nullptr;
    return Format(u"%s %s\r\n", type ? type : u"", area ? area : u"") +
           InterfaceText(414).With(u"$minpower", int32_t(kind.GetMinPower()), u"$maxpower", int32_t(kind.GetMaxPower()),
               u"$incpower", int32_t(kind.GetIncPower()));
}

static std::u16string DescribeSkill(const cltKindInfo& kind, SkillId skill, bool isSpecial)
{
    const SkillRecord* const record = pclClient->GetSkillManager().GetSkill(skill);
    if (!record)
        return Format(u"<C06>%s</C>\r\n", texts::Attack.Get()) + DescribeAttack(kind);
    const std::u16string text =
        InterfaceText(6272).With(u"skillname", record->name, u"skilldesc", GetSkillNameText(*record));
    // The longer description is added for special skills that have one; the rest get name and
    // short text.
    return isSpecial && record->descText > 0 ? text + u"\r\n" + GetSkillDescText(*record) : text;
}

void ShowSkills(std::span<CDUIButton* const> buttons, const std::vector<SkillId>& skills)
{
    for (size_t i = 0; i < buttons.size(); i++)
    {
        // Buttons beyond the last skill get an empty one, which clears what an earlier kind left
        // there. Skills beyond the last button are not shown.
        SetSkillButtonIcon(buttons[i], i < skills.size() ? skills[i] : SkillId());
        buttons[i]->SetToolTipText(u""); // a note says more
    }
}

void ShowSkills(std::span<CDUIButton* const> buttons, const std::vector<SkillId>& skills, const cltKindInfo& kind)
{
    // Has to come first, as it empties the tooltips that the loop then fills.
    ShowSkills(buttons, skills);
    for (size_t i = 0; i < std::min(buttons.size(), skills.size()); i++)
        buttons[i]->SetToolTipText(DescribeSkill(kind, skills[i], false));
}

// Two columns of pictures; the second one begins a pixel further on.
void ShowSkillArea(CDUIImageStatic& picture, const cltKindInfo& kind, SkillId skill)
{
    constexpr int32_t attackSheet = 3, lastEnemy = 14, ownSheets = 2; // whom it helps has other pictures
    constexpr int32_t width = 256, height = 86;
    const SkillRecord* const record = pclClient->GetSkillManager().GetSkill(skill);
    const MagicAttribute* const magic =
        record ? pclClient->GetMagicManager().GetAttribute(record->GetMagic(), kind.GetGradeInfo().grade) : nullptr;
    const AttackTypeInfo* const attack =
        record ? nullptr : pclClient->GetAttackTypeInfoManager().GetAttackTypeInfo(kind.GetAttackType());
    int32_t sheet = 0, cell = 0;
    // Without attack data or a picture for the grid, the control keeps what it showed before.
    if ((!magic && !attack) || !GetAttackGridPicture(magic ? magic->grid : attack->grid, sheet, cell))
        return;
    if (!magic)
        sheet = attackSheet;
    else if (magic->target >= 1 && magic->target <= lastEnemy)
        sheet += ownSheets;
    // Cells run left to right, two in a row. Cell 3 is in the second column and second row: left
    // 257, top 86.
    const int32_t left = cell % 2 ? width + 1 : 0, top = cell / 2 * height;
    picture.SetTexture(Format(u"DUI/Image/solinfo_256x86_attackarea_0%d.tga", sheet).c_str());
    picture.SetTextureRect({ left, top, left + width, top + height });
}

void SkillNote::Show(const cltKindInfo& kind, SkillId skill, bool isSpecial) const
{
    constexpr int32_t aside = 50, border = 15;
    const CDUIDialog& dialog = *text->GetDialog();
    const Point cursor = dialog.GetResourceManager()->GetCursorPos();
    const Size screen = ui::ScreenSize();
    Point at{ cursor.x + aside, cursor.y };
    // If the note would pass the right edge it goes to the left of the cursor, without the gap. On
    // a screen 1024 wide, with a frame of 300 and the cursor at 800, 850 + 300 is too much and the
    // note starts at 500.
    if (at.x + frame->GetWidth() > screen.width)
        at.x = cursor.x - frame->GetWidth();
    if (at.y + frame->GetHeight() > screen.height)
        at.y = cursor.y - frame->GetHeight();
    // The cursor is in screen coordinates but controls are placed relative to their dialog.
    at = { at.x - dialog.GetX(), at.y - dialog.GetY() };
    text->SetText(DescribeSkill(kind, skill, isSpecial));
    ShowSkillArea(*area, kind, skill);
    text->SetLocation(at.x, at.y);
    area->SetLocation(at.x, at.y + text->GetHeight());
    frame->SetLocation(at.x - border, at.y - border);
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ frame, text, area })
        part->SetVisible(true);
}

void SkillNote::Hide() const
{
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ frame, text, area })
        part->SetVisible(false);
}

void ShowKindPortrait(CDUIImageStatic& picture, int32_t kind, bool isDark)
{
    constexpr int32_t red = 4, colours = 3, milliseconds = 300;
    constexpr double dark = -0.7;
    // Clears the keys of an earlier call, so a picture darkened before becomes normal again when
    // isDark is false.
    picture.ResetBehavior();
    SetCharPortrait(&picture, kind, true);
    for (int32_t channel = red; channel < red + colours && isDark; channel++)
        picture.AddBehaviorKey(channel, milliseconds, dark, CDeltavalue::Linear);
}

const SolNotifyImage* FindKindPicture(const cltKindInfo& kind)
{
    return pclClient->GetSolNotify().FindImageForKind(&kind);
}

const SolNotifyImage* ShowKindPicture(CDUIImageStatic& picture, const cltKindInfo& kind)
{
    const SolNotifyImage* const image = FindKindPicture(kind);
    // The null result tells the caller that the ordinary portrait was used.
    if (!image)
        SetCharPortrait(&picture, kind.GetKind(), true);
    else
    {
        picture.SetTexture(image->path.c_str());
        // Takes a piece as large as the control from the top left corner of the texture, so the
        // image is not scaled.
        picture.SetTextureRect({ 0, 0, picture.GetWidth(), picture.GetHeight() });
    }
    return image;
}
