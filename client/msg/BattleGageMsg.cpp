// The skills that fire from a full battle gauge: learned, chosen, given back.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/battle/CFBattleGageSkillDlg.h"
#include "dialogs/battle/CFBattleGageSkillNotifyDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"

// Applies the server's answers about gauge skills to the player's own person and tells him the
// outcome. The learn and choose handlers share the eight-byte answer below, while giving back has
// a layout of its own. Each handler first makes sure that the body and the own person are there,
// then changes the slots, and only then refreshes windows and prints lines, since these show what
// the slots hold.
struct GageSkillAnswer
{
    uint16_t skill = 0;
    uint8_t place = 0, unused = 0;
    int32_t result = 0;
};

// A skill without a name in the manager's table is passed over in silence, so no line with a gap
// in it appears.
static void TellSkill(int32_t text, int32_t skill)
{
    if (const std::u16string name = pclClient->GetBattleGageSkillManager().GetSkillName(skill); !name.empty())
        ShowLine(NotifyText(text).With(u"SkillName", name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEGAGESKILL_GAGEINFO)
{
    const auto points = msg.Body<int32_t>();
    if (cltCharClient* const own = FindOwnChar(); own && points)
        own->GetBattleGage().current = *points;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEGAGESKILL_LEARN)
{
    constexpr int32_t kLearned = 1, kFailedText = 3082, kLearnedText = 3077;
    const auto answer = msg.Body<GageSkillAnswer>();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!answer || !person)
        return;
    if (answer->result != kLearned)
        return ShowLine(NotifyText(kFailedText), kLineRed);
    // The order matters: an id that the table lacks must not reach the person's slots. If
    // LearnSkill declines, the handler ends without a line or a window.
    if (!GetBattleGageSkillManager().FindEntry(answer->skill) || !person->GetGageSkills().LearnSkill(answer->skill, 1))
        return;
    RefreshDialog(CFBattleGageSkillDlg::kId);
    TellSkill(kLearnedText, answer->skill);
    if (auto* const dialog = GetOrOpenDialog<CFBattleGageSkillNotifyDlg>())
    {
        // Explains the active skill, which need not be the one just learned.
        dialog->SetExplain(person->GetGageSkills().GetActive().id);
        dialog->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEGAGESKILL_ACTIVE)
{
    constexpr int32_t kChosen = 1, kChanged = 2, kChosenText = 3078, kClearedText = 3093;
    const auto answer = msg.Body<GageSkillAnswer>();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!answer || !person)
        return;
    // Results 1 and 2 both count as success. They differ only in that 1 also closes the skill
    // window.
    if (answer->result != kChosen && answer->result != kChanged)
        return ShowLine(Words(u"필살기 스킬 적용 실패"));

    cltBattleGageSlots& slots = person->GetGageSkills();
    // Skill 0 means that the place is emptied: the slot is deactivated and another text is shown.
    if (answer->skill > 0)
    {
        slots.ActivateSkill(answer->place, answer->skill);
        TellSkill(kChosenText, answer->skill);
        if (IsDialogShown(CFBattleGageSkillDlg::kId) && answer->result == kChosen)
            SetDialogVisible(CFBattleGageSkillDlg::kId, false);
    }
    else
    {
        slots.Deactivate(answer->place);
        ShowLine(NotifyText(kClearedText));
    }
    // Asked again because the branch above may have just hidden the window; after result 2 it is
    // still open and has to show the new choice.
    if (IsDialogShown(CFBattleGageSkillDlg::kId))
        RefreshDialog(CFBattleGageSkillDlg::kId);
    // Must follow the change of the slots, as HasSkill decides whether the gauge is seen.
    if (CDialogInterface* const gage = GetOrOpenDialog(CFBattleGageDlg::kId))
        slots.HasSkill() ? gage->Show() : gage->Hide();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEGAGESKILL_CANCEL)
{
    struct Cancelled
    {
        uint16_t skill = 0, unused = 0;
        int32_t item = 0;
        int32_t result = 0;
    };
    constexpr int32_t kRefused = -1, kCancelledText = 3072, kRefusedText = 3073;
    const auto answer = msg.Body<Cancelled>();
    cltPersonInfoChild* const person = FindOwnPerson();
    // 1 and above is done, -1 is refused; 0 or -2, for instance, ends here.
    if (!answer || !person || (answer->result < 1 && answer->result != kRefused))
        return;
    const bool cancelled = answer->result >= 1;
    const BattleGageSkill* const skill = GetBattleGageSkillManager().FindEntry(answer->skill);
    // Only a refusal needs the table entry, for its price. A skill that is given back is forgotten
    // even if the table does not know it.
    if (!cancelled && !skill)
        return;
    if (cancelled)
    {
        cltBattleGageSlots& slots = person->GetGageSkills();
        slots.ForgetSkill(answer->skill);
        if (slots.GetActive().id == answer->skill) // then the gauge has nothing to fire
            slots.Deactivate(0);
        RefreshDialog(CFBattleGageSkillDlg::kId);
    }
    if (cancelled)
        ShowLine(NotifyText(kCancelledText).With(u"ItemName", ItemName({ answer->item })));
    else
        ShowLine(
            NotifyText(kRefusedText).With(u"ItemName", ItemName({ skill->price })), kLineRed); // what it would cost
}
