/*
 * Lets the player look through what a master teaches and ask for the next levels. OpenForNpc
 * settles the kind of master and fills the skill list; choosing a row leads through ShowSkill to
 * ShowProgress, which shows experience and, for crafts, the items to come. AskToLearn works out
 * the level within reach and the fee, and after a yes Learn sends the request. Nearly every step
 * branches on isLifeSkill, because crafts and life arts take their names, progress and experience
 * tables from different places. The methods share kind, skill and taughtLevel, which must be set
 * before anything is shown.
 */
#include "dialogs/quest/CFChatHeroNPCDlg.h"

#include "dialogs/world/NpcTalk.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/item/cltItemTypeInfo.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/Teaching.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

static constexpr int32_t kCraftTable = 100;

const DialogLayout& CFChatHeroNPCDlg::Layout() const
{
    using D = CFChatHeroNPCDlg;
    // One column is shown, though FillSkills also stores a value at index 1 of each row.
    static constexpr ListColumn skillColumns[] = { { 78, kLineLeft, InterfaceText(900) } };
    static constexpr ListColumn itemColumns[] = { { 175 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3606, u"imagestatic_titleBack"),
        Unnamed<CDUIImageStatic>(3607, u"imagestatic_nameBack"),
        Unnamed<CDUIImageStatic>(3608, u"imagestatic_chatBack"),
        Unnamed<CDUIImageStatic>(3609, u"imagestatic_infoBack"),
        Unnamed<CDUIImageStatic>(3610, u"imagestatic_skillBack", kDisabled),
        Unnamed<CDUIImageStatic>(3611, u"imagestatic_editBack1"),
        Bind<&D::plainBack>(3612, u"imagestatic_editBack2"),
        Unnamed<CDUIImageStatic>(3613, u"imagestatic_editBack3"),
        Unnamed<CDUIImageStatic>(3614, u"imagestatic_listBack", kDisabled),
        Bind<&D::itemsBack>(3615, u"imagestatic_newitem", kHidden),
        Unnamed<CDUIStatic>(3590, u"statictext_title", DT_CENTER),
        Unnamed<CDUIStatic>(3592, u"statictext_myinfo"),
        Unnamed<CDUIStatic>(3594, u"statictext_leveltext", DT_VCENTER),
        Bind<&D::expTitle>(3595, u"statictext_exptext", DT_VCENTER),
        Bind<&D::needTitle>(3596, u"statictext_curexptext"),
        Bind<&D::npcName>(3597, u"statictext_titleinfo"),
        Bind<&D::explain>(3598, u"statictext_explain"),
        Bind<&D::levelText>(3599, u"statictext_skilllevel"),
        Bind<&D::need>(3600, u"statictext_skillexp"),
        Bind<&D::exp>(3601, u"statictext_curSkillexp"),
        Bind<&D::learn>(3603, u"button_getskill", InterfaceText(11), Click<&D::AskToLearn>),
        Bind<&D::skills>(3604, u"listbox_makeskill", Columns(skillColumns), Change<&D::ChooseSkill>),
        Bind<&D::newItems>(3605, u"listbox_newitem", Columns(itemColumns), kHidden),
        CloseButton(u"button_close", Click<&D::CloseNpcTalkDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ChatHeroNPC/DLG_ChatHeroNPC.ddf",
        .dialog = u"dialog_ChatHeroNPC",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .follows = Follows::Things,
        .until = Moment::Talk | Moment::TopDungeon,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFChatHeroNPCDlg, CFChatHeroNPCDlg::kId);

void CFChatHeroNPCDlg::OnCreate()
{
    constexpr Color blue = 0xFF3DBCF2;
    skills->ShowHeader(true);
    skills->SetTextColor(blue);
    SetSelectionBar(*skills, { u"DUI\\Common\\Common_SelectListBox_128X18_00_000_.TGA", { 0, 0, 128, 18 } });
    newItems->EnableItemToolTips(true);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
}

// Kind and isLifeSkill are set before FillSkills, since the names of the skills depend on them. An
// unknown kind, or a master with nothing to teach, closes the talk instead of showing an empty
// window.
void CFChatHeroNPCDlg::OpenForNpc(int32_t newKind)
{
    const cltKindInfo* const info = FindKindInfo(newKind);
    kind = newKind;
    isLifeSkill = info && info->HasAtbFlag(KindFlag::LIFESKILLNPC);
    if (!info || !FillSkills(info->GetCraftList(isLifeSkill)))
        return CloseNpcTalkDialog();
    OpenNpcTalk(kId);
    ShowSkill();
    Show();
}

// --- Which skill ---

const char16_t* CFChatHeroNPCDlg::GetSkillName(int32_t which) const
{
    return isLifeSkill ? cltSkillManager::GetMakeSkillGroupName(which)
                       : cltSkillManager::GetMakeSkillName(uint8_t(which));
}

// Returns false when no row could be made. Otherwise the first row is selected, and skill and
// taughtLevel are taken from it.
bool CFChatHeroNPCDlg::FillSkills(const KindCraftList& taught)
{
    skills->RemoveAllItems();
    // Entries of 0 and those without a name are left out, so a row's place in the list can differ
    // from i. That is why skill and limit travel in the row itself.
    for (int32_t i = 0; i < taught.GetCount(); i++)
        if (const char16_t* const name = taught.GetEntry(i) ? GetSkillName(taught.GetEntry(i)) : nullptr)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, name, taught.GetEntry(i));
            // A hidden value: the highest level this master teaches, or 0 for no limit.
            // ChooseSkill reads it back from the same index.
            row.SetUserValue(1, taught.GetLimit(i));
            skills->AddItem(row);
        }
    skills->SetVisible(skills->GetCount() > 0);
    if (!skills->GetCount())
        return false;
    skills->SetSelectedIndex(0);
    skill = int32_t(skills->GetItemUserValue(0, 0));
    taughtLevel = int32_t(skills->GetItemUserValue(0, 1));
    return true;
}

void CFChatHeroNPCDlg::ChooseSkill()
{
    const CDUIListBoxItem* const row = skills->GetSelectedItem();
    // Choosing the same skill again changes nothing, which also spares the item list from being
    // emptied and started afresh.
    if (!row || row->columns[0].userValue == skill)
        return;
    skill = int32_t(row->columns[0].userValue);
    taughtLevel = int32_t(row->columns[1].userValue);
    ShowSkill();
}

void CFChatHeroNPCDlg::ShowSkill()
{
    npcName->SetText(FindKindName(kind));
    const int32_t words = isLifeSkill ? cltSkillManager::GetMakeSkillGroupValue(skill)
                                      : cltSkillManager::GetMakeSkillValue(uint8_t(skill));
    std::u16string text = GetText_TextmgrNPC(words);
    if (taughtLevel)
        text += u"\r\n\r\n<C06>" + NotifyText(415).WithValues(taughtLevel) + u"</C>";
    explain->SetText(text);
    newItems->RemoveAllItems(); // those of another craft begin at the top
    ShowProgress();
}

// --- How far the player is ---

const SkillLevel* CFChatHeroNPCDlg::FindProgress() const
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    return !person ? nullptr : isLifeSkill ? person->GetLifeSkill(skill) : person->GetMakeSkill(skill);
}

// The level is the one to be reached, so callers pass the present level plus one. A life art gives
// 0 if the master's kind can't be found.
int64_t CFChatHeroNPCDlg::GetNeed(int32_t level) const
{
    if (!isLifeSkill)
        return GetLevelUpExp(kCraftTable, level);
    const cltKindInfo* const info = FindKindInfo(kind); // his first art says which table counts
    return info ? GetLifeArtExp(info->GetCraftList(1).GetEntry(0), level) : 0;
}

int32_t CFChatHeroNPCDlg::GetHighestLevel() const
{
    constexpr int32_t highestCraft = 180, highestArt = 100;
    // Crafts stop at the server's maximum or at 180, whichever is lower: a maximum of 120 gives
    // 120, one of 200 gives 180. Life arts ignore that maximum.
    return isLifeSkill ? highestArt : std::min(pclClient->GetMaxLevel(), highestCraft);
}

void CFChatHeroNPCDlg::ShowProgress()
{
    const SkillLevel* const progress = FindProgress();
    // Without a record of the skill, the controls stay as they were.
    if (!progress)
        return;
    itemsBack->SetVisible(!isLifeSkill);
    newItems->SetVisible(!isLifeSkill);
    plainBack->SetVisible(isLifeSkill);
    expTitle->SetText(GetText_Interface(isLifeSkill ? 9 : 6787));
    needTitle->SetText(GetText_Interface(isLifeSkill ? 5850 : 6786));
    levelText->SetText(u" " + texts::LevelOf.WithValues(progress->level));
    const std::u16string has = GroupedNumber(progress->exp), needs = GroupedNumber(GetNeed(progress->level + 1));
    // A craft shows both numbers in one text and leaves need blank; a life art shows them in two
    // separate fields.
    exp->SetText(isLifeSkill ? has : has + u" / " + needs);
    need->SetText(isLifeSkill ? needs : std::u16string());
    if (!isLifeSkill)
        FillNewItems(progress->level);
    // With a limit of 50 the button works at level 49 and is disabled at 50. Without a limit it
    // stays enabled, and AskToLearn checks the rest.
    learn->SetEnabled(!taughtLevel || progress->level < taughtLevel);
}

// What the experience already allows to learn, and at least the next things.
void CFChatHeroNPCDlg::FillNewItems(int32_t level)
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    std::vector<const cltItemInfo*> found;
    for (int32_t unique = 1; unique < cltItemManagerClient::kUniques; unique++)
    {
        const cltItemInfo* const info = items.GetItemInfo({ unique });
        const cltItemTypeInfo* const type = info ? items.GetItemType(info->GetClass()) : nullptr;
        // Keeps the items of this craft that lie above the present level. The type is tested
        // first, since it is null for an unused number.
        if (type && type->HasFlag(cltItemTypeInfo::Craftable) && info->GetCraftSkill() == skill &&
            info->GetCraftSkillLevel() > level && info->IsCraftPriced())
            found.push_back(info);
    }
    // The loop below needs rising levels: it takes found[0] as the lowest and stops at the first
    // item too high. Being stable, the sort keeps items of one level in the order of their
    // numbers.
    std::ranges::stable_sort(found, {}, &cltItemInfo::GetCraftSkillLevel);
    int32_t reach = level;
    // The whole experience is held against each level's need, and nothing is used up on the way.
    // At level 10, with enough for 11 and 12 but not for 13, reach becomes 12.
    while (reach < GetHighestLevel() && FindProgress()->exp >= GetNeed(reach + 1))
        reach++;
    const ListRefill refill(*newItems);
    for (const cltItemInfo* const info : found)
    {
        const int32_t needed = info->GetCraftSkillLevel();
        // With reach 12 and items at 11, 12 and 15, the first two are listed. If the items begin
        // at 15, all those of level 15 are listed although out of reach, and those of 20 are not.
        // So the list is empty only when nothing lies above the present level.
        if (needed > reach && needed != found[0]->GetCraftSkillLevel())
            break;
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%s[Lv %d]", info->GetName(), needed));
        row.SetColumnLongText(0, DescribeMaterials(info->GetUnique()).c_str());
        newItems->AddItem(row);
    }
}

// Gives one piece of text per material, with what the player has and what is needed. It stays
// empty if the item or the player can't be found.
std::u16string CFChatHeroNPCDlg::DescribeMaterials(int32_t unique) const
{
    const cltItemInfo* const info = FindItemInfo({ unique });
    cltPersonInfoChild* const person = FindOwnPerson();
    std::u16string text;
    for (int32_t i = 0, material, count; info && person && i < cltItemInfo::kMaterials; i++)
    {
        // Empty material slots are passed over, and so are materials without an item record, whose
        // name is needed below.
        if (!info->GetMaterial(i, &material, &count) || !FindItemInfo({ material }))
            continue;
        int32_t has = 0;
        // Adds up what all places of the squad carry, not just the player's own character. A place
        // without an inventory counts as nothing.
        for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
            if (const cltPItemInfo* const items = person->GetSol(place)->GetItemInfo())
                has += items->CountItems(material);
        // One text serves for enough and another for too few; having exactly the needed count is
        // enough.
        text += InterfaceText(has >= count ? 464 : 419)
                    .With(u"itemname", FindItemInfo({ material })->GetName(), u"havenum", Format(u"%d", has).c_str(),
                        u"neednum", Format(u"%d", count).c_str());
    }
    return text;
}

// --- Learning ---

static int64_t FeeOfLeaving(int32_t level)
{
    // The price rises steeply at 100: leaving level 99 costs 307'000, leaving level 100 costs
    // 1'000'000. Level 0 costs 10'000.
    return level < 100 ? int64_t(level) * 3'000 + 10'000 : int64_t(level) * 150'000 - 14'000'000;
}

// Whose question it was: by the time of the answer another master may be spoken to.
struct Lesson
{
    int32_t skill, level; // that he has
    int32_t teacher;
    bool isLifeSkill;
};

// Runs after the player has said yes, so it looks up the character afresh and takes everything
// else from the lesson, not from the dialog.
static void Learn(const Lesson& lesson)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // This is the level of the character, not of the skill. A life art at level 10 takes a
    // character of level 11; for crafts the skill manager names the level.
    const int32_t needed = lesson.isLifeSkill ? lesson.level + 1 : cltSkillManager::GetSkillGradeBonus(lesson.level);
    if (self->GetLevel() < needed)
        CDialogInterface::Tell(NotifyText(1459).With(u"$Level", needed));
    else if (lesson.isLifeSkill)
        CDialogInterface::Send(LifeSkillRequest{ .skill = uint8_t(lesson.skill), .teacher = lesson.teacher });
    else
        CDialogInterface::Send(MakeSkillRequest{ .skill = uint8_t(lesson.skill), .teacher = lesson.teacher });
}

void CFChatHeroNPCDlg::AskToLearn()
{
    constexpr int16_t refused = 3;
    const SkillLevel* const progress = FindProgress();
    const int32_t highest = GetHighestLevel();
    if (!progress || highest < 1)
        return;
    const int32_t level = progress->level;
    if (level >= highest)
        return Tell(InterfaceText(4566));
    // The player is told how much is missing: with 700 of 1'000 he reads 300.
    if (progress->exp < GetNeed(level + 1))
    {
        pclClient->QueueEffectSound(refused);
        return Tell(NotifyText(19).With(u"$8exp", GetNeed(level + 1) - progress->exp));
    }
    int64_t fee = FeeOfLeaving(level);
    int32_t next = level + 1;
    for (; next - 1 < highest && progress->exp >= GetNeed(next); next++)
        fee += FeeOfLeaving(next);
    // The loop ends one past the last level the experience covers. With enough for 12 but not for
    // 13 it leaves next at 13, so 12 is offered.
    const int32_t reached = std::min(next - 1, highest);
    // The lesson is copied into the answer's function, so choosing another skill meanwhile doesn't
    // change what was agreed to. A skill still at level 0 gets a question of its own.
    Ask(InterfaceText(11),
        MessageBoxText(level ? 34 : 33)
            .With(u"skillname", GetSkillName(skill), u"$level", reached, u"$fee", fee)
            .c_str(),
        [lesson = Lesson{ skill, level, kind, isLifeSkill }] { Learn(lesson); });
}
