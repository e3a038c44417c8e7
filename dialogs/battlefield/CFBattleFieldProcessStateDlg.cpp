/*
 * Shows the running upgrade, production and trap, each in a slot with a picture, a digit for the
 * turns left and a cancel button. The three Start functions open a slot, CountDown lowers the
 * digits and Finish marks the end. Action clears a finished slot after a while and plays its
 * banner and sounds. All of them share the jobs array, indexed by Kind, where a slot is active,
 * finished with an end time, or empty.
 */
#include "dialogs/battlefield/CFBattleFieldProcessStateDlg.h"

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFBattleFieldProcessStateDlg::Layout() const
{
    using D = CFBattleFieldProcessStateDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::upgradeBack>(10530, u"imagestatic_upgradebg", kNoMouse),
        Bind<&D::upgradeIcon>(10532, u"imagestatic_upgradeimg"),
        Bind<&D::upgradeCancel>(10538, u"button_upgradecancel", Click<&D::StopUpgrade>),
        Bind<&D::upgradeTurns>(10539, u"imagestatic_upgradeturnnumber", kNoMouse),
        Bind<&D::makeBack>(10550, u"imagestatic_makebg", kNoMouse),
        Bind<&D::makeIcon>(10552, u"imagestatic_makeimg"),
        Bind<&D::makeCancel>(10558, u"button_makecancel", Click<&D::StopMaking>),
        Bind<&D::makeTurns>(10559, u"imagestatic_maketurnnumber", kNoMouse),
        Bind<&D::trapBack>(10570, u"imagestatic_trapbg", kNoMouse),
        Bind<&D::trapIcon>(10572, u"imagestatic_trapimg"),
        Bind<&D::trapCancel>(10578, u"button_trapcancel", Click<&D::StopTrap>),
        Bind<&D::trapTurns>(10579, u"imagestatic_trapturnnumber", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/BattleField/BattleFieldProcessStateDlg/DLG_BFProcessState.ddf",
        .dialog = u"dialog_bfprocessstate",
        .controls = controls,
        .actionMs = 200,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldProcessStateDlg, CFBattleFieldProcessStateDlg::kId);

void CFBattleFieldProcessStateDlg::OnCreate()
{
    // Gathers the bound controls by kind, so the shared functions can treat the slots alike. It
    // has to happen before ClearSlot, which uses these pointers.
    jobs[kUpgrade] = { upgradeBack, upgradeIcon, upgradeTurns, upgradeCancel };
    jobs[kMaking] = { makeBack, makeIcon, makeTurns, makeCancel };
    jobs[kTrap] = { trapBack, trapIcon, trapTurns, trapCancel };
    for (const Kind kind : { kUpgrade, kMaking, kTrap })
        ClearSlot(kind);
}

void CFBattleFieldProcessStateDlg::ShowTurns(const Job& job) const
{
    constexpr int32_t kWidth = 24, kHeight = 30;
    // The picture is a row of ten digits, each 24 wide: 7 turns cut out 168 to 192. There is room
    // for one digit only, so 12 turns show as 9 until the count drops below that.
    const int32_t digit = std::clamp(job.turns, 0, 9);
    job.number->SetTextureRect({ kWidth * digit, 0, kWidth * (digit + 1), kHeight });
}

bool CFBattleFieldProcessStateDlg::Start(Kind kind, int32_t turns)
{
    Job& job = jobs[size_t(kind)];
    // A slot that is already busy keeps its job and its turns, and the caller learns from false
    // that it must not change the picture either.
    if (std::exchange(job.active, true))
        return false;
    job.turns = turns;
    // A job may start while the last one still stands there finished. Without this, Action would
    // clear the slot in the middle of the new job.
    job.ended = 0;
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ job.back, job.icon, job.number, job.cancel })
        control->SetVisible(true);
    ShowTurns(job);
    Show();
    return true;
}

void CFBattleFieldProcessStateDlg::StartUpgrade(const BFUpgrade& upgrade)
{
    if (Start(kUpgrade, upgrade.column19))
        SetUpgradeKindIconWithText(upgradeIcon, upgrade.column22, upgrade.column23, DescribeUpgrade(upgrade).c_str());
}

void CFBattleFieldProcessStateDlg::StartProduction(const BFProduct& product)
{
    constexpr int32_t kPortraitMode = 5;
    if (!Start(kMaking, product.column4))
        return;
    SetCharPortraitSmall(kPortraitMode, makeIcon, product.charKind);
    makeIcon->SetToolTipText(DescribeProduct(product));
}

void CFBattleFieldProcessStateDlg::StartTrap(const BFObjectInfo& kind)
{
    constexpr int32_t kCell = 40, kNet = 9, kFire = 10;
    // The flags are tested before Start, so an object that is no trap never opens the slot.
    if (!(kind.flags & (bf::NetTrap | bf::FireTrap)) || !Start(kTrap, kind.column24))
        return;
    // An object with both flags counts as a net. The rows are 40 high, so the net's picture lies
    // at 360 to 400 and the fire's at 400 to 440.
    const int32_t row = kind.flags & bf::NetTrap ? kNet : kFire;
    const cltItemInfo* const item = FindItemInfo({ kind.buildItem });
    trapIcon->SetTexture(u"NGImg/DUI/BFCommandSubMenu_40X40.TGA");
    trapIcon->SetTextureRect({ 0, row * kCell, kCell, (row + 1) * kCell });
    // Without an item record, the object's own name serves as the tooltip.
    trapIcon->SetToolTipText(item ? item->GetName() : kind.name.c_str());
}

// Reaching zero does not end a job: the slot stays active at 0 until Finish or ClearSlot is
// called.
void CFBattleFieldProcessStateDlg::CountDown()
{
    for (Job& job : jobs)
        if (job.active && job.turns > 0)
        {
            job.turns--;
            ShowTurns(job);
        }
}

void CFBattleFieldProcessStateDlg::Finish(Kind kind)
{
    Job& job = jobs[size_t(kind)];
    // A second call, or one for an empty slot, does nothing, so the end time is set once for each
    // job.
    if (!std::exchange(job.active, false))
        return;
    job.turns = 0;
    ShowTurns(job);
    // Zero means "not finished" in this field, so an end at clock 0 is stored as 1. The controls
    // stay visible until Action clears them.
    job.ended = std::max(pclLogic->GetClock(), 1u);
}

void CFBattleFieldProcessStateDlg::ClearSlot(Kind kind)
{
    Job& job = jobs[size_t(kind)];
    job.active = false;
    job.turns = 0;
    job.ended = 0;
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ job.back, job.icon, job.number, job.cancel })
        control->SetVisible(false);
}

void CFBattleFieldProcessStateDlg::Action()
{
    constexpr uint32_t kShown = 5000;
    constexpr int32_t kSound = 122;
    // The entries stand in the order of Kind, which is used as their index. A sound of 0 means
    // that only the common one is played.
    constexpr struct
    {
        const char16_t* words;
        int32_t sound;
    } kEnds[] = { { u"TEXTANI_BF_UPGRADEENDTEXT", 4727 }, { u"TEXTANI_BF_MAKEENDTEXT", 4730 },
        { u"TEXTANI_BF_TRAPENDTEXT", 0 } };
    for (const Kind kind : { kUpgrade, kMaking, kTrap })
    {
        const uint32_t ended = jobs[size_t(kind)].ended;
        // A job that ended at 20000 is still shown at 25000 and goes at the first tick after that.
        if (!ended || pclLogic->GetClock() - ended <= kShown)
            continue;
        // Clearing comes before the banner checks, so the slot empties even if the banner is
        // unknown or already playing. In that case the sounds are left out too.
        ClearSlot(kind);
        cltTextAniManager& banners = pclClient->GetTextAni();
        const int32_t words = cltTextAniManager::GetAniIndex(kEnds[kind].words);
        if (words < 0 || banners.IsPlaying(words))
            continue;
        banners.PlayAni(words, true);
        pclClient->QueueEffectSound(kSound);
        if (kEnds[kind].sound)
            pclClient->QueueEffectSound(int16_t(kEnds[kind].sound));
    }
}

// Asks before stopping a job and sends the request only on a yes. The slot itself is not changed
// here.
void CFBattleFieldProcessStateDlg::AskToStop(Kind kind)
{
    enum ObjectAction
    {
        kStopMaking = 4,
        kStopUpgrade = 7,
    };
    if (!jobs[size_t(kind)].active)
        return;
    const auto enable = [this](bool on)
    {
        for (const Job& job : jobs)
            job.cancel->SetEnabled(on);
    };
    // All three cancel buttons rest while the question is open, so no second one can be asked from
    // them. Both answers must enable them again, or they would stay dead.
    enable(false);
    Ask(
        kind == kUpgrade ? MessageBoxText(1094) : InterfaceText(kind == kMaking ? 3995 : 4035),
        MessageBoxText(kind == kUpgrade  ? 1087
                       : kind == kMaking ? 1088
                                         : 1091),
        [enable, kind]
        {
            enable(true);
            cltBattleFieldRoomInfoClient& room = FieldRoom();
            // Traps have a request of their own, while the other two share StopWork and differ in
            // the action number, 7 for an upgrade and 4 for production.
            if (kind == kTrap)
                room.RequestCancelMaking();
            else
                room.StopWork(kind == kUpgrade ? kStopUpgrade : kStopMaking);
        },
        [enable] { enable(true); });
}
