/*
 * Lets the player pick who of his squad goes to a battlefield, shows how far the selected one
 * reaches, and sends the application. ShowEntry opens the window and fills the rows and the room's
 * texts; Action then keeps the countdown going and closes the window once the player has a
 * battlefield index or no character. A selected row leads through OnSelected to the skill buttons
 * and the range grid. Apply collects the members and sends them by one of two requests, depending
 * on whether the player may choose his side. What the room asks for and allows is read from
 * FieldRoom() each time, while the map picture and mission text are set only in OnCreate.
 */
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/battle/CMagicMgr.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/Texts.h"
#include "net/records/ServerInfo.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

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
        Bind<&D::stage>(10069, u"imagestatic_charview2", kNoMouse),
        Unnamed<CDUIStatic>(10070, u"statictext_magic"),
        Bind<&D::skills>(10071, u"button_magicgrid", Click<&D::ShowSkillRange>),
        Bind<&D::attackButton>(10077, u"button_attackgrid", Tip{ ToolTipText(198) }, Click<&D::ShowAttackRange>),
        Bind<&D::viewButton>(10078, u"button_viewgrid", Tip{ ToolTipText(199) }, Click<&D::ShowViewRange>),
        Bind<&D::moveButton>(10079, u"button_movegrid", Tip{ ToolTipText(197) }, Click<&D::ShowMoveRange>),
        Bind<&D::cells>(10080, u"imagestatic_gridicon", kNoMouse), // all made from one, too
        Unnamed<CDUIStatic>(10522, u"statictext_mapninfo"),
        Bind<&D::map>(10523, u"imagestatic_map", kNoMouse),
        Bind<&D::timer>(10524, u"colorstatic_timer"),
        Bind<&D::roomInfo>(10525, u"colorstatic_roominfo"),
        Bind<&D::mission>(10526, u"colorstatic_missioninfo"),
        Unnamed<CDUIButton>(10527, u"button_entry", Click<&D::Apply>),
        Bind<&D::otherSide>(10528, u"checkbox_setally", kHidden),
        Unnamed<CDUIButton>(10529, u"button_help", Click<&D::ShowHelp>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/BattleFieldEntryDlg/DLG_BattleFieldEntry.ddf",
        .dialog = u"dialog_battlefieldentry",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .follows = Follows::Squad,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldEntryDlg, CFBattleFieldEntryDlg::kId);

// The range is drawn with small squares: 24 columns, 20 rows, and he stands in the middle.
static constexpr int32_t kColumns = 24;
// 24 by 20 squares have no exact middle: from here there are 12 columns to the left but 11 to the
// right, 10 rows above but 9 below. Wider ranges are cut off at the edges.
static constexpr Point kCentre{ 12, 10 };

void CFBattleFieldEntryDlg::OnCreate()
{
    // The five skill buttons are made from one layout entry and so start at the same place; button
    // 2, for example, is moved 106 to the right.
    constexpr int32_t kSkillStep = 53;
    SquadEntryDlg::OnCreate();
    for (int32_t skill = 0; skill < kSkills; skill++)
        skills[skill]->MoveBy(skill * kSkillStep, 0);
    // The squares also start on top of each other and are spread out row by row: square 50 goes
    // two widths right and two heights down. DrawRange relies on this same order.
    for (int32_t i = 0; i < int32_t(cells.size()); i++)
        cells[size_t(i)]->MoveBy(
            i % kColumns * cells[size_t(i)]->GetWidth(), i / kColumns * cells[size_t(i)]->GetHeight());
    const BFRoomDef& def = FieldRoom().GetRoomDef();
    map->SetTexture(Format(u"DUI/Interface/%sMainMapImage.tga", def.picture).c_str());
    // A room without a positive text number leaves the mission field as the layout made it.
    if (def.missionText > 0)
        mission->SetText(GetText_TBSMission(def.missionText));
}

void CFBattleFieldEntryDlg::ShowEntry(int32_t newWay)
{
    // Kept until Apply, which passes it on when the player has no side to choose.
    way = newWay;
    SetVisible(true);
    ShowSquad();
    // Without a status for the own team, the room's texts and both countdowns stay as they were.
    if (const auto status = FieldRoom().GetStatusNow(FieldRoom().GetOwnTeam()))
        SetRoomInfo(*status);
}

// Whoever opened the field for himself gives it up with the window.
void CFBattleFieldEntryDlg::Leave()
{
    constexpr int32_t kEnterAtOnce = 4;
    cltBattleFieldRoomInfoClient& field = FieldRoom();
    const cltCharClient* const own = FindOwnChar();
    // All three conditions are needed to give up the room: a character, no battlefield index yet,
    // and this kind of opening. Otherwise only the window closes and the room is kept.
    if (own && own->GetBattlefieldIndex() < 0 && field.GetRoomDef().openKind == kEnterAtOnce)
        field.LeaveRoom(); // closes this window, too
    else
        CloseDialog();
}

// A field that gives the player no side lets him choose one.
bool CFBattleFieldEntryDlg::MayChooseSide() const
{
    // Action asks this to show the check box and Apply to read it, so both follow the same rule.
    // Without a room there is no side to choose either.
    const cltBattleFieldRoomInfoClient& field = FieldRoom();
    return field.GetRoomId() >= 0 && field.GetOwnTeam() == bf::kNoTeam;
}

// The room decides by class who may be taken along; the squad rows themselves are kept by the base
// class.
bool CFBattleFieldEntryDlg::MayGoAlong(const cltSolInfo& member) const { return FieldRoom().IsOfClassAsked(member); }

void CFBattleFieldEntryDlg::ShowHelp() { ShowGameHelper(190); }

void CFBattleFieldEntryDlg::SetRoomInfo(const BFApplyInfo& info)
{
    title->SetText(GetFieldMapName());
    roomInfo->SetText(DescribeFieldRoom(info));
    // Only starts the two countdowns; their text appears when Action next runs.
    apply.Start(info.applyTime);
    battle.Start(info.battleTime);
}

void CFBattleFieldEntryDlg::Action()
{
    constexpr int32_t kApply = 2979, kBattle = 523;
    const cltCharClient* const own = FindOwnChar();
    // An index of 0 or more means that the player already belongs to a battlefield, so there is
    // nothing left to apply for.
    if (!own || own->GetBattlefieldIndex() >= 0)
        return CloseDialog();
    // The battle's countdown goes before the one for applying when both are running. When both
    // have run out, the last text stays.
    if (battle.GetLeft() > 0)
        timer->SetText(battle.GetText(InterfaceText(kBattle), true));
    else if (apply.GetLeft() > 0)
        timer->SetText(apply.GetText(InterfaceText(kApply), false));
    // Checked anew each time, since the room can give the player a side while the window is open.
    otherSide->SetVisible(MayChooseSide() && !pclClient->HasServerAttribute(kServerSeveralServers));
    RefreshRows();
}

int32_t CFBattleFieldEntryDlg::GetMaxMercenaries() const { return FieldRoom().GetRoomDef().mercenaries; }

void CFBattleFieldEntryDlg::OnSelected()
{
    // Each selection starts over with the walking range, whatever range was shown for the one
    // before.
    RefreshSkills();
    DrawRange(kMove, 0);
}

// --- How far he reaches ----------------------------------------------------------------------------------------------

void CFBattleFieldEntryDlg::RefreshSkills()
{
    // An empty row gives no member, and then all five buttons are hidden.
    const cltSolInfo* const sol = GetMember(GetSelectedRow());
    for (int32_t i = 0; i < kSkills; i++)
    {
        const SkillId skill = sol ? sol->GetSkill(i)->skill : ShortSkillId();
        // The icon is set only for a skill that exists; a button whose icon cannot be set is
        // hidden as well.
        skills[i]->SetVisible(skill && SetSkillButtonIcon(skills[i], skill));
    }
}

void CFBattleFieldEntryDlg::ShowSkillRange(int32_t skill) { DrawRange(kSkill, skill); }

// Marks the squares within reach of the selected member and the button the range belongs to. The
// skill number counts only for kSkill; the other callers pass 0. With no member selected the old
// drawing stays.
void CFBattleFieldEntryDlg::DrawRange(int32_t range, int32_t skill)
{
    const cltSolInfo* const sol = GetMember(GetSelectedRow());
    if (!sol)
        return;
    const cltKindInfo& kind = *sol->GetKindInfo();
    // kSkill falls through to the walking range here, but the block below always replaces it.
    int32_t radius = range == kView     ? kind.GetBfSightRange()
                     : range == kAttack ? kind.GetBfAttackRange()
                                        : kind.GetBfMoveRange();
    if (range == kSkill)
    {
        const SkillRecord* const record = FindSkillRecord(sol->GetSkill(skill)->skill);
        const cltBattleFieldRoomInfoClient& field = FieldRoom();
        // The reach of a skill depends on the member's grade and on the field's league, mode and
        // kind, so the same skill can reach differently from field to field.
        const MagicAttribute* const magic =
            record ? pclClient->GetMagicManager().GetAttribute(record->GetMagic(), sol->GetGrade(),
                         field.IsTeamLeague(), field.GetMode(), field.GetRoomKind())
                   : nullptr;
        // A skill without a record or attribute has radius 0, which marks nothing but his own
        // square.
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
        // Distance is counted in steps along rows and columns, so the range is a diamond. With
        // radius 3, a square 2 right and 1 down (distance 3) is coloured, and one 2 right and 2
        // down (distance 4) stays empty. His own square gets picture 1 whatever the radius.
        const int32_t distance = std::abs(x) + std::abs(y), look = distance == 0 ? 1 : distance <= radius ? colour : 0;
        constexpr int32_t kSquare = 7;
        // The pictures lie side by side, 7 wide: walking, picture 2, is cut from 14 to 21.
        cells[i]->SetTextureRect({ look * kSquare, 0, (look + 1) * kSquare, kSquare });
    }
}

// --- Going -----------------------------------------------------------------------------------------------------------

void CFBattleFieldEntryDlg::Apply()
{
    constexpr int32_t kSound = 114;
    const cltBattleFieldRoomInfoClient& field = FieldRoom();
    // The sound comes before the checks, so it is also queued for an application that is not sent.
    pclClient->QueueEffectSound(kSound);
    std::vector<PickedMember> members;
    // Row 0 always goes along and needs no tick; the other rows need both a member and a tick.
    for (int32_t row = 0; row < kRows; row++)
        if (const cltSolInfo* const sol = GetMember(row); sol && (row == 0 || IsTicked(row)))
        {
            // One member who cannot go stops the whole application; nobody is left out silently.
            if (!field.CanApplyWith(sol))
                return;
            members.push_back(PickedMember::InSquad(row));
        }
    // The check box gives the side as 0 or 1; otherwise the side is the one the room has given.
    const int32_t team = MayChooseSide() ? otherSide->IsChecked() : field.GetOwnTeam();
    // Comes after the loop because it needs the final number of members.
    if (!field.CanApply(int32_t(members.size()), team))
        return;
    // Only the first request carries the side. The second carries instead whether ShowEntry was
    // called with a way other than 0.
    if (MayChooseSide())
        pclClient->GetBattleField().ApplyTeamToRoom(team, members);
    else
        pclClient->GetBattleField().ApplyToRoom(members, way != 0);
}
