/*
 * Describes one mercenary or hero in words: name, statistics, state, bonuses and skills, with
 * buttons for what can be done with him. Show takes the place selected in the squad, and
 * SetSolSlot looks up whoever stands there and hands him to ShowSolInfo, which computes his values
 * in a cltParametaBox and sets the texts and buttons. Action repeats this for the current place
 * while the window is open. The statistics depend on the hero kind in his record, which selects a
 * text and the list of values that fill it.
 */
#include "dialogs/mercenary/CFSolInfoState.h"

#include "base/NDate.h"
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"
#include "dialogs/mercenary/SolTexts.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/DateTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

#include <vector>

const DialogLayout& CFSolInfoState::Layout() const
{
    using D = CFSolInfoState;
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(4991, u"editbox_name", DT_LEFT, kNoMouse),
        Bind<&D::explanation>(4992, u"editbox_explain", DT_LEFT),
        Bind<&D::skills>(4993, u"editbox_skillinfo", DT_LEFT),
        Bind<&D::rename>(4994, u"button_changename", Click<&D::Rename>),
        Bind<&D::dismiss>(4995, u"button_fire", Click<&D::OpenDismissal>),
        Bind<&D::grade>(4996, u"button_grade", Click<&D::OpenGrade>),
        Bind<&D::rental>(4997, u"button_solrentaltimeextension", kHidden, Click<&D::AskForRental>),
        Bind<&D::specialization>(4998, u"button_herospecialization", Click<&D::ToggleSpecialization>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SolInfoState/DLG_SolInfoState.ddf",
        .dialog = u"dialog_SolInfoState",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFSolInfoState, CFSolInfoState::kId);

// The base class Show is not called: the window is made visible at the end of ShowSolInfo, so a
// place with nobody in it opens nothing.
void CFSolInfoState::Show() { SetSolSlot(pclClient->GetSquadSelection().GetSelected()); }

void CFSolInfoState::SetSolSlot(int32_t newPlace)
{
    // Kept even if nobody is found there, in which case the old texts stay.
    place = newPlace;
    if (cltSolInfo* const member = FindMemberOrTrainee(place))
        ShowSolInfo(*member);
}

void CFSolInfoState::Action()
{
    // A negative place is not refreshed, though SetSolSlot accepts one and shows whomever the
    // lookup gives for it.
    if (IsVisible() && place >= 0)
        SetSolSlot(place);
}

// --- In words --------------------------------------------------------------------------------------------------------

namespace
{
    // What matters to one who fights so, in the order of the text's places.
    enum Value : uint8_t
    {
        // Must stay first with the value zero: the places of a values array that are not given
        // become kEnd, which DescribeStatistics skips.
        kEnd,
        kDefence,
        kMagicDefence,
        kDeathblow,
        kHit,
        kSeriesHit,
        kActivePower,
        kAddedMove,
        kMagicLevel,
        kHeroAttack,
        kHeroDefence,
        kHeroMagicDefence,
        kHeroDeathblow,
        kHeroHit,
        kHitWithHero,
        kHeroSeriesHit,
        kSeriesHitWithHero,
    };
    struct StatisticsText
    {
        int32_t text = 0; // 0: none
        Value values[9] = {};
    };
    constexpr StatisticsText kOrdinary{ 495, { kDefence, kMagicDefence, kDeathblow } };
    constexpr StatisticsText kMagical{ 5740, { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit, kMagicLevel } };

    // The rules run from narrow to wide: an unknown hero kind gets the ordinary text, Kestro kinds
    // and super hero bows have their own choices, and the table by weapon comes last. The result
    // refers to static data, so it stays valid after the return. A form with text 0 means that no
    // statistics are shown.
    const StatisticsText& FindText(int32_t heroKind)
    {
        static constexpr StatisticsText none,
            twoSwords{ 5411, { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit, kActivePower, kAddedMove } },
            staff{ 5412, { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit, kMagicLevel } },
            whip{ 5740,
                { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHitWithHero, kHeroSeriesHit, kMagicLevel } };
        static constexpr StatisticsText byWeapon[] = { none,
            { 4830, { kDefence, kHeroDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit } },
            { 4921, { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit } },
            { 4932, { kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit } },
            { 5031, { kDefence, kMagicDefence, kDeathblow, kHeroDeathblow, kHitWithHero, kHeroHit, kSeriesHitWithHero,
                        kHeroSeriesHit } },
            { 4919, { kDefence, kMagicDefence, kDeathblow, kHeroDeathblow, kHit, kSeriesHit } },
            { 4918, { kHeroAttack, kDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit } },
            { 4920, { kDefence, kMagicDefence, kDeathblow, kHitWithHero, kHeroHit, kSeriesHit } },
            { 4922, { kDefence, kMagicDefence, kHeroMagicDefence, kDeathblow, kHit, kSeriesHit } },
            { 4923, { kHeroAttack, kDefence, kHeroDefence, kMagicDefence, kDeathblow, kHit, kSeriesHit } } };
        const cltKindInfo* const kind = FindKindInfo(heroKind);
        if (!kind)
            return kOrdinary;
        using enum WeaponType;
        const WeaponType weapon = kind->GetWeaponType();
        if (IsKestroKind(heroKind))
            return weapon == Sword ? twoSwords : weapon == Staff ? staff : weapon == Whip ? whip : none;
        if (IsSuperHeroBowKind(heroKind))
            return weapon == Bow ? kMagical : none;
        if (weapon == Whip || weapon == HeroBow)
            return kMagical;
        // The weapon's value is the row number, so the rows must follow the order of WeaponType.
        // Values above Saw take Saw's row; without the limit they could read past the table.
        return weapon == Knuckles ? none : byWeapon[size_t(std::min(weapon, Saw))];
    }

    int32_t ReadValue(Value value, const cltSolInfo& member, const cltParametaBox& box)
    {
        constexpr int32_t shownMore = 200;
        // Binds by position, so these names depend on the order of the fields in heroBuffPower.
        const auto& [power, move, magicLevel] = member.GetRecord().heroBuffPower;
        switch (value)
        {
            case kDefence: return box.defence;
            // Shown 200 higher than the stored base: 50 becomes 250.
            case kMagicDefence: return box.magicDefenceBase + shownMore;
            case kDeathblow: return box.critical;
            case kHit: return GetHitRate(member, box);
            case kSeriesHit: return box.seriesHit;
            case kActivePower: return power;
            case kAddedMove: return move;
            case kMagicLevel: return magicLevel;
            case kHeroAttack: return box.heroBonus.attack;
            case kHeroDefence: return box.heroBonus.defence;
            case kHeroMagicDefence: return box.heroBonus.magicDefence;
            case kHeroDeathblow: return box.heroBonus.critical;
            case kHeroHit: return box.bonusA;
            case kHitWithHero: return GetHitRate(member, box) + box.bonusA;
            case kHeroSeriesHit: return box.bonusB;
            case kSeriesHitWithHero: return box.seriesHit + box.bonusB;
            default: return 0;
        }
    }

    // The values are passed by position, so their order must agree with the places in each text.
    // The ordinary form gets ten common values and then its own three, thirteen in all; text 4921
    // gets one more common value in fifth place and five of its own, sixteen in all.
    std::u16string DescribeStatistics(const cltSolInfo& member, const cltParametaBox& box)
    {
        constexpr int32_t ofMages = 4921; // its text also has what the hero adds to the wits
        const StatisticsText& form = FindText(member.GetRecord().heroKind);
        if (!form.text)
            return u"\r\n";
        std::vector<FormatArg> values{ box.str, box.GetSolBonusD(), box.intelligence, box.GetSolBonusB() };
        if (form.text == ofMages)
            values.push_back(box.heroBonus.intelligence);
        for (const int32_t value :
            { box.dex, box.GetSolBonusC(), box.vit, box.GetSolBonusA(), box.GetMinAttack(), box.GetMaxAttack() })
            values.push_back(value);
        for (const Value value : form.values)
            if (value != kEnd)
                values.push_back(ReadValue(value, member, box));
        return FormatArgs(std::u16string_view(InterfaceText(form.text).Get()), values) + u"\r\n";
    }

    // Experience, points and dates.
    std::u16string DescribeState(cltSolInfo& member, const cltParametaBox& box, bool isHero, bool ofSquad)
    {
        constexpr int32_t statsALevel = 5, mostLearned = 60;
        const SolRecord& record = member.GetRecord();
        const cltKindInfo* const heroKind = FindKindInfo(record.heroKind);
        const bool isRented = IsRented(member), hasLife = heroKind && heroKind->GetWeaponType() == WeaponType::Axe;
        // A hero outside the squad gets 5268 and one inside 5271 or 5269, depending on the axe;
        // the rental is looked at only for those who are not heroes.
        const int32_t text = isHero     ? (!ofSquad     ? 5268
                                              : hasLife ? 5271
                                                        : 5269)
                             : isRented ? (hasLife ? 5272 : 5270)
                                        : (hasLife ? 5273 : 5268);
        // Each allotted point counts as five: points of 2 and 3 give 10 + 15 = 25, against a
        // maximum of (10 - 1) * 5 = 45 at level 10.
        int32_t given = 0;
        for (const uint8_t points : record.allotted)
            given += statsALevel * points;
        // The current time may be absent; then the remaining rental stays empty and the age is 0.
        // The age is the difference of the years alone, so someone born in December is 1 in the
        // January that follows.
        const PackedTime* const now = pclClient->GetCurDateTime();
        char16_t birthday[64] = {}, left[128] = {};
        FormatDateText(record.birthday, birthday, std::size(birthday));
        if (isRented && now)
            FormatDurationText(*now, PeriodUntil(*now, record.period), left, std::size(left));
        return InterfaceText(text).With(u"$level", member.GetLevel(), u"$maxlevel", pclClient->GetMaxLevel(),
            u"$8curexp", member.GetExp(), u"$8nextexp", box.GetNextLevelExp(), u"$life", member.GetLife(), u"$maxlife",
            box.maxLife, u"$bonuslife", box.heroBonus.life, u"$mana", member.GetMana(), u"$maxmana", box.maxMana,
            u"$battlepower", isHero && !ofSquad ? 0 : member.GetBattlePower(), u"$skillpoint", member.GetSkillPoints(),
            u"$addskillpoint", mostLearned - record.learnedPoints, u"$bonuspoint", record.bonusPoints, u"$sumaddstatus",
            given, u"$maxaddstatus", (member.GetLevel() - 1) * statsALevel, u"date", left, u"birthday", birthday,
            u"$age", now ? int32_t(now->Year()) - int32_t(record.birthday.Year()) : 0, u"$recommend", 0, u"$mento", 0);
    }

    std::u16string DescribeSkills(const cltSolInfo& member)
    {
        constexpr int32_t heading = 535;
        std::u16string text = InterfaceText(heading).Get();
        const cltSkillManager& all = pclClient->GetSkillManager();
        // Slots with level 0 and skills without a record are passed over. The maximum is raised to
        // the learned level where that is higher: level 7 with a maximum of 5 reads 7 / 7.
        for (const SolSkillSlot& slot : member.GetRecord().skills)
            if (const SkillRecord* const skill = slot.level > 0 ? all.GetSkill(slot.skill) : nullptr)
                text += Format(u"<C02>%s (Lv.%d / %d)</C>\r\n", skill->name, int32_t(slot.level),
                    std::max<int32_t>(all.GetMaxSkillLevel(slot.skill, member.GetGrade()), slot.level));
        return text;
    }
}

std::u16string CFSolInfoState::DescribeName(const cltSolInfo& member) const
{
    constexpr int32_t ofHero = 497, ofOthers = 539;
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A place in the player's squad has its name from GetSolName; otherwise the member's own name
    // counts, and the kind's name stands in when that is empty.
    const char16_t* const who = self && place >= 0 && place < cltPersonInfo::kSquad ? self->GetSolName(place)
                                : *member.GetName()                                 ? member.GetName()
                                                                                    : FindKindName(member.GetKind());
    if (member.GetKindInfo()->HasAtbFlag(KindFlag::USERCHAR))
        return InterfaceText(ofHero).With(u"solname", who, u"$level", member.GetLevel(), u"$solnum",
            persons.CountSquadMembers(kOwnSlot), u"$solmax", persons.GetSquadSize(kOwnSlot));
    // Grades count from 0 in the data but from 1 in the text, hence the added one.
    return InterfaceText(ofOthers).With(
        u"solname", who, u"$level", member.GetLevel(), u"$grade", int32_t(member.GetGrade()) + 1);
}

void CFSolInfoState::ShowSolInfo(cltSolInfo& member)
{
    const cltKindInfo* const kind = member.GetKindInfo();
    // The helpers below dereference the kind without asking again, so this check must come first.
    if (!kind)
        return;
    // Set and Action come before the texts, which read their numbers from the box.
    cltParametaBox box;
    box.Set(&member);
    box.Action();
    name->SetText(DescribeName(member));
    explanation->SetText(DescribeStatistics(member, box) +
                         DescribeState(member, box, kind->HasAtbFlag(KindFlag::USERCHAR), place >= 0) +
                         MakeBonusText(member.GetRecord()));
    skills->SetText(DescribeSkills(member));
    ShowButtons(member);
    SetVisible(true);
}

void CFSolInfoState::ShowButtons(const cltSolInfo& member)
{
    constexpr int32_t lastPlainGrade = 5, top = 397;
    const cltKindInfo& kind = *member.GetKindInfo();
    const bool isHero = kind.HasAtbFlag(KindFlag::USERCHAR), isRented = IsRented(member);
    for (CDUIButton* const button : { rename, dismiss, grade })
        button->SetVisible(!isHero && place >= 0);
    // Offered from grade 6 on, and only to heroes.
    specialization->SetVisible(isHero && kind.GetGradeInfo().grade > lastPlainGrade);
    rental->SetVisible(isRented);
    // With the rental button shown, both buttons move 31 to the left, from 47 to 16 and from 112
    // to 81, so the distance of 65 between them stays.
    dismiss->SetLocation(isRented ? 16 : 47, top);
    grade->SetLocation(isRented ? 81 : 112, top);
}

// --- What can be done with him ---------------------------------------------------------------------------------------

void CFSolInfoState::AskForRental()
{
    // Does nothing without an own character or during a battle.
    if (const cltCharClient* const self = FindOwnChar(); self && !self->IsInBattle())
        AskForMoreTime(place);
}

void CFSolInfoState::ToggleSpecialization() { ToggleBeside(*this, CFHeroSpecializationDlg::kId); }
