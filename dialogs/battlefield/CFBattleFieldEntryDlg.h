// Before a battlefield: who of the squad goes along, how far each walks, sees and strikes, and what the field asks for.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "dialogs/battlefield/SquadEntryDlg.h"
#include "net/records/BattleField.h"

#include <vector>

// The base class brings the squad's rows with their ticks and the selected row. This class adds
// the range grid, the room's texts and countdowns, and the request itself, and answers the base's
// questions about who and how many may go.
class CFBattleFieldEntryDlg : public SquadEntryDlg
{
public:
    static constexpr WindowId kId{ 629 };

    void ShowEntry(int32_t way); // 0: as the player applies for himself
    void SetRoomInfo(const BFApplyInfo& info);
    void Action() override;

private:
    static constexpr int32_t kSkills = 5;
    // Only labels that DrawRange compares. They are not the numbers of the squares' pictures,
    // which DrawRange chooses itself.
    enum Range : int32_t
    {
        kView = -1,
        kAttack = 0,
        kMove = 2,
        kSkill = 3,
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Leave();
    int32_t GetMaxMercenaries() const override;
    bool MayGoAlong(const cltSolInfo& member) const override;
    bool MayChooseSide() const;
    void OnSelected() override;
    void ShowSkillRange(int32_t skill);
    void ShowAttackRange() { DrawRange(kAttack, 0); }
    void ShowViewRange() { DrawRange(kView, 0); }
    void ShowMoveRange() { DrawRange(kMove, 0); }
    void Apply();
    void ShowHelp();

    void RefreshSkills();
    void DrawRange(int32_t range, int32_t skill);

    CDUIStatic* title = nullptr;
    CDUIImageStatic* map = nullptr;
    CDUICheckBox* otherSide = nullptr;
    CDUIButton *skills[kSkills] = {}, *attackButton = nullptr, *viewButton = nullptr, *moveButton = nullptr;
    CDUIColorStatic *timer = nullptr, *roomInfo = nullptr, *mission = nullptr;
    // Row by row, 24 columns by 20 rows; the number must change together with kColumns and
    // kCentre.
    std::array<CDUIImageStatic*, 480> cells;
    int32_t way = 0;
    // Started by SetRoomInfo and read by Action.
    FieldCountdown apply, battle;
};
