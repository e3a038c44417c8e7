#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"

#include "client/cltClient.h"
#include "client/present/ShapeRequest.h"
#include "dialogs/world/CFGameHelperDlg.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CMagicMgr.h"
#include "game/common/ClassTypes.h"
#include "game/common/SkillRecord.h"
#include "game/common/Texts.h"
#include "net/MsgRecords.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/PictureGrid.h"

#include <algorithm>

const DialogLayout& CFBattleFieldEntryDlg::Layout() const
{
    using D = CFBattleFieldEntryDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10000, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(10001, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIImageStatic>(10002, u"imagestatic_bg3", kNoMouse),
        Unnamed<CDUIImageStatic>(10003, u"imagestatic_bg4", kNoMouse),
        Bind<&D::title>(10005, u"statictext_title", kLineCentre),
        Bind<&D::count>(10006, u"statictext_charlist"),
        Bind<&D::rowFaces>(10007, u"imagestatic_charbg", kNoMouse), // each of the nine rows is made from one
        Bind<&D::rowButtons>(10017, u"button_char", Click<&D::SelectRow>),
        Bind<&D::portraits>(10027, u"imagestatic_portrait", kNoMouse),
        Bind<&D::names>(10037, u"colorstatic_charname", kNoMouse),
        Bind<&D::ticks>(10047, u"checkbox_apply", kNoMouse),
        Bind<&D::tickButtons>(10057, u"button_apply", Click<&D::ToggleRow>),
        Unnamed<CDUIStatic>(10067, u"statictext_charinfo"),
        Bind<&D::figure>(10068, u"imagestatic_charview1", kNoMouse),
        Unnamed<CDUIImageStatic>(10069, u"imagestatic_charview2", kNoMouse),
        Unnamed<CDUIStatic>(10070, u"statictext_magic"),
        Bind<&D::skills>(10071, u"button_magicgrid", Click<&D::ShowSkillRange>),
        Bind<&D::attackButton>(10077, u"button_attackgrid", Tip{ ToolTipText(198) }, Click<&D::ShowAttackRange>),
        Bind<&D::viewButton>(10078, u"button_viewgrid", Tip{ ToolTipText(199) }, Click<&D::ShowViewRange>),
        Bind<&D::moveButton>(10079, u"button_movegrid", Tip{ ToolTipText(197) }, Click<&D::ShowMoveRange>),
        Unnamed<CDUIStatic>(10522, u"statictext_mapninfo"),
        Bind<&D::map>(10523, u"imagestatic_map", kNoMouse),
        Bind<&D::timer>(10524, u"colorstatic_timer"),
        Bind<&D::roomInfo>(10525, u"colorstatic_roominfo"),
        Bind<&D::mission>(10526, u"colorstatic_missioninfo"),
        Unnamed<CDUIButton>(10527, u"button_entry", Click<&D::Apply>),
        Unnamed<CDUICheckBox>(10528, u"checkbox_setally", kHidden),
        Unnamed<CDUIButton>(10529, u"button_help", Click<&D::ShowHelp>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/BattleFieldEntryDlg/DLG_BattleFieldEntry.ddf",
        .dialog = u"dialog_battlefieldentry",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldEntryDlg, 629);

// The range is drawn with small squares: 24 columns, 20 rows, and he stands in the middle.
static constexpr int32_t kColumns = 24, kLines = 20, kCell = 7;
static constexpr Point kCentre{ 12, 10 };

void CFBattleFieldEntryDlg::OnCreate()
{
    constexpr int32_t kFirstCell = 10080, kSkillStep = 53;
    constexpr Point kGrid{ 262, 300 };
    for (int32_t row = 0; row < kRows; row++)
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
                 rowFaces[row], rowButtons[row], portraits[row], names[row], ticks[row], tickButtons[row] })
            control->MoveBy(0, row * rowFaces[0]->GetHeight());
    for (int32_t skill = 0; skill < kSkills; skill++)
        skills[skill]->MoveBy(skill * kSkillStep, 0);
    cells = AddPictures(*this, { .id = kFirstCell,
                                   .count = kColumns * kLines,
                                   .columns = kColumns,
                                   .start = kGrid,
                                   .step = { kCell, kCell },
                                   .size = { kCell, kCell },
                                   .picture = u"DUI/Image/BFEntryGrid_42X7.tga" });
    for (CDUIColorStatic* const text : { roomInfo, mission })
        text->SetWordWrap(true);
    const cltBattleFieldRoomInfoClient* const field = FindFieldRoom();
    if (!field)
        return;
    const BFRoomDef& def = field->GetRoomDef();
    map->SetTexture(Format(u"DUI/Interface/%sMainMapImage.tga", std::u16string(FieldText(def.picture))).c_str());
    if (def.missionText > 0)
        mission->SetText(GetText_TBSMission(def.missionText));
}

void CFBattleFieldEntryDlg::ShowEntry(int32_t newRoom)
{
    room = newRoom;
    SetVisible(true);
    shownKinds.fill(-1);
    RefreshRows();
    SelectRow(0);
    RefreshCount();
    if (const cltBattleFieldRoomInfoClient* const field = FindFieldRoom())
        if (const BFApplyInfo* const status = field->GetStatus(field->GetOwnTeam()))
            SetRoomInfo(*status);
}

void CFBattleFieldEntryDlg::Hide()
{
    SetVisible(false);
    view.Clear();
}

void CFBattleFieldEntryDlg::Leave() { CloseDialog(); }
void CFBattleFieldEntryDlg::ShowHelp() { ShowGameHelper(190); }

void CFBattleFieldEntryDlg::SetRoomInfo(const BFApplyInfo& info)
{
    title->SetText(GetFieldMapName());
    roomInfo->SetText(DescribeFieldRoom(info));
    apply.Start(info.applyTime);
    battle.Start(info.battleTime);
}

void CFBattleFieldEntryDlg::Action()
{
    constexpr int32_t kApply = 2979, kBattle = 523;
    const cltCharClient* const own = FindCharacter(1);
    if (!own || own->GetBattlefieldIndex() >= 0)
        return CloseDialog();
    if (battle.GetLeft() > 0)
        timer->SetText(battle.GetText(InterfaceText(kBattle), true));
    else if (apply.GetLeft() > 0)
        timer->SetText(apply.GetText(InterfaceText(kApply), false));
    RefreshRows();
}

// --- The squad -------------------------------------------------------------------------------------------------------

cltSolInfo* CFBattleFieldEntryDlg::GetMember(int32_t row) const
{
    cltPersonInfoChild* const person = FindPerson(1);
    cltSolInfo* const sol = person && row >= 0 && row < kRows ? person->GetSol(row) : nullptr;
    return sol && sol->IsUsed() && sol->GetKindInfo() ? sol : nullptr;
}

void CFBattleFieldEntryDlg::RefreshRows()
{
    constexpr Color kLiving = 0xFFFFFFFF, kFallen = 0xFF5A5A5A;
    constexpr int32_t kNameText = 4002, kRangesText = 268, kWidth = 219, kHeight = 59;
    for (int32_t row = 0; row < kRows; row++)
    {
        const cltSolInfo* const sol = GetMember(row);
        const bool living = sol && sol->GetLife() > 0;
        rowButtons[row]->SetEnabled(living);
        names[row]->SetTextColor(living ? kLiving : kFallen);
        const int32_t look = 2 * !ticks[row]->IsChecked() + (row == selected);
        rowFaces[row]->SetTextureRect({ 0, look * kHeight, kWidth, (look + 1) * kHeight });
        const int32_t kind = sol ? sol->GetKind() : 0;
        if (std::exchange(shownKinds[size_t(row)], kind) == kind)
            continue;
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ rowFaces[row], rowButtons[row], portraits[row], names[row] })
            control->SetVisible(sol);
        ticks[row]->SetVisible(sol && row > 0);
        tickButtons[row]->SetVisible(sol && row > 0);
        ticks[row]->SetChecked(row == 0);
        if (!sol)
            continue;
        const cltKindInfo& info = *sol->GetKindInfo();
        char16_t job[256] = {};
        GetClassName(info.GetSelectedValue64(), job, info.GetClassVariant());
        SetCharPortrait(portraits[row], kind, living);
        names[row]->SetText(InterfaceText(kNameText).With(u"name",
            *sol->GetName() ? sol->GetName() : FindKindName(kind), u"$level", int32_t(sol->GetLevel()), u"job", job));
        rowButtons[row]->SetToolTipText(ToolTipText(kRangesText)
                                            .With(u"$movedistance", info.GetBfMoveRange(), u"$attackdistance",
                                                info.GetBfAttackRange(), u"$viewdistance", info.GetBfSightRange()));
    }
}

void CFBattleFieldEntryDlg::SelectRow(int32_t row)
{
    constexpr int32_t kSound = 111;
    const cltSolInfo* const sol = GetMember(row);
    if (!sol)
        return;
    selected = row;
    const cltCharClient* const own = FindCharacter(1);
    cltCharAppearance look;
    const bool known = own && own->GetSolAppearance(look, row);
    view.Show(*figure, sol->GetKind(), known ? &look : nullptr, kShowAll);
    RefreshSkills();
    DrawRange(kMove, 0);
    RefreshRows();
    pclClient->QueueEffectSound(kSound);
}

void CFBattleFieldEntryDlg::ToggleRow(int32_t row)
{
    constexpr int32_t kTooMany = 1326;
    const cltBattleFieldRoomInfoClient* const field = FindFieldRoom();
    if (row < 1 || !GetMember(row) || !field)
        return;
    ticks[row]->SetChecked(!ticks[row]->IsChecked());
    const auto ticked =
        std::count_if(ticks + 1, ticks + kRows, [](const CDUICheckBox* tick) { return tick->IsChecked(); });
    if (ticked > field->GetRoomDef().mercenaries)
    {
        ticks[row]->SetChecked(false);
        Tell(NotifyText(kTooMany));
    }
    RefreshCount();
    SelectRow(row);
}

void CFBattleFieldEntryDlg::RefreshCount()
{
    constexpr int32_t kText = 4570;
    const cltBattleFieldRoomInfoClient* const field = FindFieldRoom();
    const auto ticked =
        std::count_if(ticks + 1, ticks + kRows, [](const CDUICheckBox* tick) { return tick->IsChecked(); });
    if (field && field->GetRoomDef().mercenaries > 0)
        count->SetText(InterfaceText(kText).With(
            u"$solnum", int32_t(ticked) + 1, u"$solmax", field->GetRoomDef().mercenaries + 1));
}

// --- How far he reaches ----------------------------------------------------------------------------------------------

void CFBattleFieldEntryDlg::RefreshSkills()
{
    const cltSolInfo* const sol = GetMember(selected);
    for (int32_t i = 0; i < kSkills; i++)
    {
        const int32_t skill = sol ? sol->GetSkill(i)->skill : 0;
        skills[i]->SetVisible(skill > 0 && SetSkillButtonIcon(skills[i], skill));
    }
}

void CFBattleFieldEntryDlg::ShowSkillRange(int32_t skill) { DrawRange(kSkill, skill); }

void CFBattleFieldEntryDlg::DrawRange(int32_t range, int32_t skill)
{
    const cltSolInfo* const sol = GetMember(selected);
    if (!sol)
        return;
    const cltKindInfo& kind = *sol->GetKindInfo();
    int32_t radius = range == kView     ? kind.GetBfSightRange()
                     : range == kAttack ? kind.GetBfAttackRange()
                                        : kind.GetBfMoveRange();
    if (range == kSkill)
    {
        const SkillRecord* const record = FindSkillRecord(sol->GetSkill(skill)->skill);
        const MagicAttribute* const magic =
            record ? pclClient->GetMagicManager()->GetAttribute(record->GetMagic(), sol->GetGrade()) : nullptr;
        radius = magic ? magic->GetFieldRange() : 0;
    }
    attackButton->SetSelected(range == kAttack);
    viewButton->SetSelected(range == kView);
    moveButton->SetSelected(range == kMove);
    for (int32_t i = 0; i < kSkills; i++)
        skills[i]->SetSelected(range == kSkill && i == skill);

    // The squares' picture: nothing, himself, walking, striking, seeing, casting.
    const int32_t colour = range == kMove ? 2 : range == kAttack ? 3 : range == kView ? 4 : 5;
    for (size_t i = 0; i < cells.size(); i++)
    {
        const int32_t x = int32_t(i) % kColumns - kCentre.x, y = int32_t(i) / kColumns - kCentre.y;
        const int32_t distance = std::abs(x) + std::abs(y), look = distance == 0 ? 1 : distance <= radius ? colour : 0;
        cells[i]->SetTextureRect({ look * kCell, 0, (look + 1) * kCell, kCell });
    }
}

// --- Going -----------------------------------------------------------------------------------------------------------

void CFBattleFieldEntryDlg::Apply()
{
    constexpr int32_t kSound = 114;
    const cltBattleFieldRoomInfoClient* const field = FindFieldRoom();
    pclClient->QueueEffectSound(kSound);
    std::vector<uint8_t> places;
    for (int32_t row = 0; row < kRows; row++)
        if (const cltSolInfo* const sol = GetMember(row); sol && (row == 0 || ticks[row]->IsChecked()))
        {
            if (sol->GetLife() < 1)
                return Tell(NotifyText(1305));
            places.push_back(uint8_t(row));
        }
    if (field && field->CanApply(int32_t(places.size())))
        pclClient->GetBattleField()->ApplyToRoom(places, room != 0);
}
