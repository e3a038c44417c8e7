/*
 * Shows one corps out of a ring of ids, with its level, skill and members, and the details of one
 * chosen member. OnCreate fills the ring; Turn and SelectCorps move current through it, and
 * Refresh redraws everything that depends on it. CollectMembers merges the kinds of the corps with
 * the mercenaries the player has, ShowMembers keeps that list, and Choose and Note read from it by
 * place. While the window is visible, Action repeats the cheap parts every 100 ms, so gains show
 * without a reopening.
 */
#include "dialogs/corps/CFCorpsInfo.h"

#include "base/CDeltavalue.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/CCorpsPersonInfoClient.h"
#include "game/community/cltCorpsManager.h"
#include "net/GameRequest.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFCorpsInfo::Layout() const
{
    using D = CFCorpsInfo;
    static constexpr const char16_t* frames[] = { u"TitleBg", u"MycorpsTitleBg", u"CorpsTextBg", u"CorpsInfoBox",
        u"SolList", u"SolInfoBox", u"SolStatBox", u"SolSkillInfoBox" };
    static constexpr const char16_t* places[] = { u"01", u"02", u"03", u"04", u"05", u"06", u"07", u"08", u"09", u"10",
        u"11", u"12" };
    static constexpr const char16_t* stats[] = { u"1", u"2", u"3", u"4", u"5", u"6" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10, u"imagestatic_%s", Each{ frames }, kNoMouse),
        Bind<&D::picture>(15617, u"imagestatic_SelectedCorps", kNoMouse),
        Bind<&D::emblem>(30, u"imagestatic_CorpsMark", kNoMouse),
        Bind<&D::portraits>(
            15637, u"imagestatic_SolList%s", Each{ places }, When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Choose>),
        Bind<&D::frame>(15636, u"imagestatic_SolSelectedBox", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(15650, u"imagestatic_SolStat%sGage", Each{ stats }, kNoMouse),
        Bind<&D::gauges>(15657, u"imagestatic_SolStat%sGageBar", Each{ stats }, kNoMouse),
        Unnamed<CDUIStatic>(15613, u"statictext_Title", InterfaceText(6197), kLineCentre),
        Bind<&D::name>(15614, u"statictext_CorpsName", kLineCentre),
        Unnamed<CDUIButton>(15618, u"button_Prev", Click<&D::ShowPrevious>),
        Unnamed<CDUIButton>(15619, u"button_Next", Click<&D::ShowNext>),
        Bind<&D::select>(15620, u"button_MyCorpsSelect", InterfaceText(6203), Click<&D::AskToSelect>),
        Unnamed<CDUIButton>(15621, u"button_Help", Click<&D::ShowHelp>),
        On<&D::Hide>(kCloseButton),
        Bind<&D::skills>(15671, u"button_Solskill%d", From(1), When<EVENT_DUI_BUTTON_MOUSEOVER, &D::NoteSkill>,
            When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideNote>),
        Bind<&D::specialSkills>(15683, u"button_SolSpecialskill%d", From(1),
            When<EVENT_DUI_BUTTON_MOUSEOVER, &D::NoteSpecialSkill>, When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideNote>),
        Unnamed<CDUIStatic>(15625, u"statictext_MycorpsSolInfo"),
        Unnamed<CDUIStatic>(15626, u"statictext_SolStatName"),
        Unnamed<CDUIStatic>(15627, u"statictext_SolSkillName"),
        Unnamed<CDUIStatic>(15628, u"statictext_Solstat%sName", Each{ stats }, kLineRight),
        Bind<&D::progress>(15622, u"colorstatic_CorpsInfo"),
        Bind<&D::description>(15623, u"colorstatic_SolExplain"),
        Bind<&D::noteFrame>(15668, u"imagestatic_SkillInfoBox", kNoMouse | kHidden),
        Bind<&D::noteText>(15624, u"colorstatic_SkillInfo", kNoMouse | kHidden),
        Bind<&D::noteArea>(15667, u"imagestatic_SkillInfo", kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Corps/CorpsInfo.ddf",
        .dialog = u"dialog_MyCorpsInfo",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCorpsInfo, CFCorpsInfo::kId);

void CFCorpsInfo::OnCreate()
{
    const auto& manager = pclClient->GetCorpsManager();
    cltPersonInfoChild* const self = FindOwnPerson();
    // Without an own person the list of corps stays empty, and Refresh, Action, Turn and
    // AskToSelect each test for that before they index it.
    if (!self)
        return;
    CentreOnScreen();
    manager.CollectCorpsIds(corps);
    // Has to follow CollectCorpsIds, since SelectCorps looks the id up in that list.
    SelectCorps(self->GetCorpsInfo().GetSelectedCorps());
    manager.RequestCorpsRefresh();
    Refresh();
}

void CFCorpsInfo::SelectCorps(int32_t id)
{
    // An id that is not in the list leaves current where it was, so the index stays valid. Nothing
    // is redrawn here; that is up to the caller.
    if (const auto found = std::ranges::find(corps, id); found != corps.end())
        current = size_t(found - corps.begin());
}

void CFCorpsInfo::Turn(int32_t steps)
{
    // The size is added before the step, so that one step back from the first wraps to the last:
    // with 5 corps, current 0 and steps -1, the unsigned sum comes to 4, and 4 % 5 is 4. This
    // holds for steps no further back than the size. An empty list gives 0 instead of a division
    // by zero.
    current = corps.empty() ? 0 : (current + corps.size() + size_t(steps)) % corps.size();
    Refresh();
}

void CFCorpsInfo::ShowHelp() { ShowGameHelper(410); }

// --- What it shows ---------------------------------------------------------------------------------------------------

// Those of the corps; one of a later grade counts, too.
std::vector<CFCorpsInfo::Member> CFCorpsInfo::CollectMembers() const
{
    // Reads corps[current] unchecked, so callers must have made sure that the list is not empty.
    const cltCorpsManager& manager = pclClient->GetCorpsManager();
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    std::vector<int32_t> kinds;
    manager.CollectCorpsKinds(corps[current], kinds);
    std::vector<Member> all;
    // Everybody starts as not owned, and kinds beyond the twelve portraits are dropped.
    for (size_t i = 0; i < kinds.size() && i < kPlaces; i++)
        all.push_back({ kinds[i], false });
    const auto mark = [&](const cltSolInfo* sol)
    {
        // Empty and unused places in the squad or hall give no kind and are passed over.
        const cltKindInfo* const kind = sol && sol->IsUsed() ? sol->GetKindInfo() : nullptr;
        if (!kind || manager.GetCorpsOfKind(sol->GetKind()) != corps[current])
            return;
        // A member matches by the same kind or by an equal GetSelectedValue64. Zero is ruled out
        // there, or all kinds without such a value would count as one and the same.
        const auto isOfClass = [&](const Member& member)
        {
            const cltKindInfo* const other = FindKindInfo(member.kind);
            return member.kind == sol->GetKind() || (other && other->GetSelectedValue64() != 0 &&
                                                        other->GetSelectedValue64() == kind->GetSelectedValue64());
        };
        // The entry takes on the kind the player really has, so the portrait and the details are
        // those of his own mercenary. If several match one entry, the last one marked stays: the
        // hall is gone through after the squad and so wins over it.
        if (const auto place = std::ranges::find_if(all, isOfClass); place != all.end())
            *place = { sol->GetKind(), true };
    };
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        mark(persons.GetSolInfo(kOwnSlot, place));
    for (int32_t place = 0; place < cltPersonInfoManager::kCorpsHallPlaces; place++)
        mark(persons.GetSecondTableEntry(kOwnSlot, place));
    return all;
}

// Needs a corps in the list and an own person, neither of which it tests. Refresh and Action,
// through which it is reached, both return early without them.
std::u16string CFCorpsInfo::DescribeProgress() const
{
    const cltCorpsManager& manager = pclClient->GetCorpsManager();
    CCorpsPersonInfoClient& own = FindOwnPerson()->GetCorpsInfo();
    // Comes before the reads below: GetActiveSkill is asked by slot alone, not by corps, so the
    // skills must have been worked out for the corps shown.
    manager.RecomputeCorpsSkills(kOwnSlot, corps[current]);
    const CorpsSlot& slot = own.GetSlot(corps[current]);
    std::u16string text =
        InterfaceText(6198).With(u"$Level", slot.level, u"$8CurExp", slot.exp, u"$8NextExp", slot.nextExp);
    const char16_t* const levels = InterfaceText(5766).Get();
    const CorpsActiveSkill* const active = own.GetActiveSkill(0);
    const CorpsSkill* const earned = active ? manager.FindSkillByMagic(active->magic) : nullptr;
    const CorpsSkill* const first = manager.FindFirstSkillOfCorps(corps[current]);
    const auto skillName = [](int32_t magic)
    { return pclClient->GetSkillManager().GetSkillName(FindSkillOfMagic(magic)); };
    // The grade counts from zero, so grade 0 is written as level 1. Without an earned skill the
    // first one of the corps is named in another colour, at level 1; if the corps has none, the
    // line is left out.
    if (earned)
        text += Format(
            u"\n%s<C02>%s %d%s</C>", InterfaceText(6287).Get(), skillName(earned->magic), active->grade + 1, levels);
    else if (first)
        text += Format(u"\n%s<C26>%s 1%s</C>", InterfaceText(6287).Get(), skillName(first->magic), levels);
    return text;
}

void CFCorpsInfo::Refresh()
{
    constexpr int32_t seesCorps = 354;
    if (corps.empty() || !FindOwnPerson())
        return;
    const cltCorpsManager& manager = pclClient->GetCorpsManager();
    CCorpsPersonInfoClient& own = FindOwnPerson()->GetCorpsInfo();
    // The corps that is selected already cannot be selected again.
    select->SetEnabled(own.GetSelectedCorps() != corps[current]);
    manager.SetCorpsPicture(picture, corps[current], false);
    manager.SetCorpsEmblem(emblem, corps[current], own.GetSlot(corps[current]).level);
    name->SetText(InterfaceText(manager.GetCorpsValue1(corps[current])).Get());
    // Must come before Choose, which takes the member from the list that is filled here.
    ShowMembers();
    Choose(0);
    // Tells the quests that this corps has been looked at; it is sent on each refresh, so also on
    // each turn of the page.
    if (cltCharClient* const self = FindOwnChar())
        self->ReportQuestCondition(seesCorps, corps[current], 0);
}

void CFCorpsInfo::Show()
{
    // A second Show on an open window would otherwise run Refresh, and its Choose(0) would throw
    // the player back to the first member.
    if (IsVisible())
        return;
    CDialogInterface::Show();
    Refresh();
}

// The player's corps grow while he looks on.
void CFCorpsInfo::Action()
{
    if (!IsVisible() || corps.empty() || !FindOwnPerson())
        return;
    // The portraits are redrawn only when a kind or an ownership differs from what is shown. The
    // emblem and the progress text below are set on every tick, because level and experience can
    // change while the members stay the same.
    if (CollectMembers() != members)
        ShowMembers();
    pclClient->GetCorpsManager().SetCorpsEmblem(
        emblem, corps[current], FindOwnPerson()->GetCorpsInfo().GetSlot(corps[current]).level);
    progress->SetText(DescribeProgress());
}

void CFCorpsInfo::ShowMembers()
{
    progress->SetText(DescribeProgress());
    members = CollectMembers();
    // Runs over all portraits and not just the members, so that places left over from a larger
    // corps are hidden.
    for (size_t place = 0; place < portraits.size(); place++)
    {
        portraits[place]->SetVisible(place < members.size());
        if (place < members.size())
            ShowKindPortrait(*portraits[place], members[place].kind, !members[place].isOwned);
    }
}

void CFCorpsInfo::Choose(int32_t place)
{
    constexpr int32_t full = 1000, gaugeWidth = 79, border = 4, alpha = 7;
    constexpr uint32_t fadeMs = 300;
    // The cast turns a negative place into a huge one, so a single comparison covers both ends of
    // the range.
    const cltKindInfo* const kind =
        size_t(place) < members.size() ? FindKindInfo(members[size_t(place)].kind) : nullptr;
    frame->SetVisible(kind);
    if (!kind)
        return;
    frame->SetLocation(portraits[size_t(place)]->GetX() - border, portraits[size_t(place)]->GetY() - border);
    frame->ResetBehavior();
    frame->AddBehaviorKey(alpha, 0, -1, CDeltavalue::Linear);
    frame->AddBehaviorKey(alpha, fadeMs, 0, CDeltavalue::Linear);
    const auto stats = GetKindStats(*kind);
    // Multiplies before it divides, as whole numbers would lose the fraction: 500 gives 500 * 79 /
    // 1000 = 39 pixels. A stat of 1200 is held at 1000 and fills the bar with 79; a negative one
    // gives 0.
    for (size_t i = 0; i < stats.size(); i++)
        gauges[i]->SetWidth(std::clamp(stats[i], 0, full) * gaugeWidth / full);
    // Kept beyond this call, because Note looks up the skill under the mouse in it.
    known = FindKindSkills(*kind);
    ShowSkills(skills, known.plain);
    ShowSkills(specialSkills, known.special);
    description->SetText(NpcText(pclClient->GetCorpsManager().GetValueC(kind->GetKind())).Get());
    // Set only for a valid member, so a click that finds nobody leaves the former choice in place
    // for Note.
    chosen = place;
}

void CFCorpsInfo::Note(bool isSpecial, int32_t place) const
{
    const std::vector<SkillId>& row = isSpecial ? known.special : known.plain;
    const cltKindInfo* const kind =
        size_t(chosen) < members.size() ? FindKindInfo(members[size_t(chosen)].kind) : nullptr;
    // There are eleven buttons in each row but often fewer skills, so a place past the end of the
    // row shows nothing.
    if (kind && size_t(place) < row.size())
        SkillNote{ noteFrame, noteText, noteArea }.Show(*kind, row[size_t(place)], isSpecial);
}

void CFCorpsInfo::HideNote() { SkillNote{ noteFrame, noteText, noteArea }.Hide(); }

void CFCorpsInfo::AskToSelect()
{
    if (corps.empty())
        return;
    const int32_t id = corps[current];
    cltPersonInfoChild* const self = FindOwnPerson();
    // The price follows from the level of the very corps that is asked about; id is taken once, so
    // price and request speak of the same one.
    const int64_t price = self ? GetCorpsSelectPrice(self->GetCorpsInfo().GetSlot(id).level) : 0;
    AskToSend(InterfaceText(6203), MessageBoxText(1440).With(u"$MONEY", GroupedNumber(price)),
        GAMEMSG_REQUEST_CORPS_MAINSELECT, id);
}
