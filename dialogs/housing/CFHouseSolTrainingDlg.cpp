/*
 * Shows what the training of a party takes, then plays a scene and presents the gains. SetNeeds
 * leads to Asks, where Commit sends the request and closes the window; ShowResult draws the
 * members anew and leads to Trains, and Action ends that when the time is up. The trainees are
 * read from CFHouseSolHuntDlg, whose party controls are off from OnCreate to OnDestroy.
 */
#include "dialogs/housing/CFHouseSolTrainingDlg.h"

#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "present/cltSoundInfoManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

// All but the first are numbers of interface texts. FindRefusal returns two of them, which leaves
// 0 free for no refusal.
static constexpr int32_t kMaxLevel = 200, kCannotTrain = 6294, kKnowsAll = 6295, kClose = 5404;

static constexpr struct TrainingScene
{
    const char16_t* model;
    uint32_t milliseconds;
    int16_t sound;
} kScenes[] = { { u"NGimg\\TRAINING_HELHOUND.nif", 8500, 4772 }, { u"NGimg\\TRAINING_RACOON.nif", 8000, 4771 } };

const DialogLayout& CFHouseSolTrainingDlg::Layout() const
{
    using D = CFHouseSolTrainingDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(7450, u"colorstatic_title"),
        Bind<&D::faces>(7451, u"imagestatic_face%d", From(0)),
        Bind<&D::names>(7460, u"colorstatic_solinfo%d", From(0)),
        Bind<&D::items>(7469, u"imagestatic_reqitem%d", From(0)),
        Bind<&D::counts>(7478, u"colorstatic_reqitemnum%d", From(0)),
        Bind<&D::itemNames>(7487, u"colorstatic_reqitemdesc%d", From(0)),
        Bind<&D::prices>(7496, u"colorstatic_reqmoney%d", From(0)),
        Bind<&D::gains>(7900, u"colorstatic_resultexp%d", From(0)),
        Bind<&D::start>(7909, u"button_startsoltraining", Click<&D::Commit>),
        Unnamed<CDUIButton>(7910, u"button_close", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolTrainingResult.ddf",
        .dialog = u"dialog_housesoltrainingresult",
        .controls = controls,
        .actionMs = 600,
        .hidden = true,
        .whole = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolTrainingDlg, CFHouseSolTrainingDlg::kId);

void CFHouseSolTrainingDlg::OnCreate()
{
    scenes.SetOwner(this);
    if (auto* const party = pclClient->GetDialog<CFHouseSolHuntDlg>())
        party->EnablePartyControls(false);
}

void CFHouseSolTrainingDlg::OnDestroy()
{
    // Closing in the middle of the scene has to stop its sound too, which EndScene does as long as
    // state is still Trains.
    EndScene();
    pclClient->CloseDialog(CFSolInvenAllDlg::kId);
    if (auto* const party = pclClient->GetDialog<CFHouseSolHuntDlg>())
        party->EnablePartyControls(true);
}

// --- What it shows ---------------------------------------------------------------------------------------------------

void CFHouseSolTrainingDlg::SetState(State newState)
{
    state = newState;
    const bool asks = state == State::Asks;
    title->SetText(InterfaceText(asks ? 6281 : 6285).Get());
    // The same condition as in Commit: the button offers the training just when a click would
    // request it, and otherwise reads as close.
    start->SetText(InterfaceText(asks && canTrain ? 6282 : kClose).Get());
    Show();
}

const SolRecord* CFHouseSolTrainingDlg::ShowMember(int32_t place)
{
    const auto at = size_t(place);
    const auto* const party = pclClient->GetDialog<CFHouseSolHuntDlg>();
    const SolRecord* const sol = party ? GetSolInfoOfSquad(party->GetMembers(), place) : nullptr;
    const bool isThere = sol && sol->kind > 0;
    // Everything of this place is hidden first, and callers show what they fill. So no price
    // remains beside a gain, and nothing of a former trainee in an empty place.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{
             faces[at], names[at], items[at], counts[at], itemNames[at], prices[at], gains[at] })
        part->SetVisible(false);
    if (!isThere)
        return nullptr;
    faces[at]->SetVisible(SetCharPortrait(faces[at], sol->kind, true));
    names[at]->SetText(Format(u"%s\nLv.%d", FindKindName(sol->kind), int32_t(sol->level)));
    names[at]->SetVisible(true);
    return sol;
}

// Why he has nothing to learn here; 0: he has.
static int32_t FindRefusal(const SolRecord& sol)
{
    const cltKindInfo* const kind = FindKindInfo(sol.kind);
    // The flag goes before the level: a CORPSSOL kind at level 200 gets kCannotTrain. For others
    // level 199 gives 0 and 200 gives kKnowsAll; an unknown kind is judged by level alone.
    return kind && kind->HasAtbFlag(KindFlag::CORPSSOL) ? kCannotTrain : sol.level >= kMaxLevel ? kKnowsAll : 0;
}

void CFHouseSolTrainingDlg::SetNeeds(std::span<const TrainingNeed> needs)
{
    if (state == State::Trains)
        return; // asked once more while they are at it
    canTrain = false;
    for (int32_t place = 0; place < kHouseTrainees; place++)
    {
        const auto at = size_t(place);
        const SolRecord* const sol = ShowMember(place);
        // If needs has fewer entries than there are places, the later trainees show face and name
        // without a price.
        if (!sol || at >= needs.size())
            continue;
        const TrainingNeed& need = needs[at];
        prices[at]->SetVisible(true);
        if (const int32_t refusal = FindRefusal(*sol))
        {
            // The reason takes the place of the price, and this trainee doesn't set canTrain.
            prices[at]->SetText(InterfaceText(refusal).Get());
            continue;
        }
        // One trainee who can learn is enough to offer the training for the party.
        canTrain = true;
        prices[at]->SetText(InterfaceText(6284).WithValues(need.price, need.minutes));
        const cltItemInfo* const item = FindItemInfo({ need.item });
        if (!item || need.count < 1)
            continue;
        items[at]->SetVisible(SetItemIcon(items[at], { need.item }));
        counts[at]->SetText(Format(u"%d", need.count));
        counts[at]->SetVisible(true);
        itemNames[at]->SetText(item->GetName());
        itemNames[at]->SetVisible(true);
    }
    // Comes last, because the text of the start button depends on canTrain.
    SetState(State::Asks);
}

void CFHouseSolTrainingDlg::ShowResult(const TrainingStart& result)
{
    const auto* const party = pclClient->GetDialog<CFHouseSolHuntDlg>();
    // A result for a party that is no longer the shown one would be set beside the wrong trainees.
    if (!party || party->GetParty().number != result.party)
        return CloseDialog();
    for (int32_t place = 0; place < kHouseTrainees; place++)
        if (const SolRecord* const sol = ShowMember(place))
        {
            const int32_t refusal = FindRefusal(*sol);
            const TrainingGain& gain = result.gains[place];
            gains[size_t(place)]->SetText(refusal ? std::u16string(InterfaceText(refusal).Get())
                                                  : InterfaceText(6286).WithValues(gain.exp, gain.bonus));
            gains[size_t(place)]->SetVisible(true);
        }

    scene = RandomBelow(int32_t(std::size(kScenes)));
    const TrainingScene& shown = kScenes[scene];
    // A model is loaded once and used again later. If loading fails, the scene is left out and the
    // window goes straight to Ended, with the gains already filled in.
    if (!scenes.HasModel(scene) && !scenes.LoadModel(scene, shown.model, 0.8f))
        return End();
    // The window is moved away, not hidden, and home is noted before the move. On a screen 1920
    // wide it moves by 2000, from x 300 to 2300.
    const int32_t away = std::max(2000, pclClient->GetScreenWidth()); // off any screen
    home = { GetX(), GetY() };
    pclClient->QueueEffectSound(shown.sound);
    end = { pclClient->GetClock(), shown.milliseconds };
    SetState(State::Trains);
    SetPosition(home.x + away, home.y);
    // The model's position is relative to the window, so this has to follow the move: 960 - 2300
    // gives -1340, which is the middle of the screen again.
    scenes.PlaceModel(scene, pclClient->GetScreenWidth() / 2 - GetX(), pclClient->GetScreenHeight() / 2 - GetY());
    scenes.ShowModel(scene);
}

void CFHouseSolTrainingDlg::EndScene()
{
    scenes.HideAll();
    // Has to run before state leaves Trains, or the sound would play on; hence Action calls it
    // ahead of End.
    if (state == State::Trains)
        pclClient->GetSoundInfo().StopEffectSound(kScenes[scene].sound);
}

void CFHouseSolTrainingDlg::Action()
{
    if (state != State::Trains || !end.HasCome(pclClient->GetClock()))
        return;
    EndScene();
    SetPosition(home.x, home.y);
    End();
}

void CFHouseSolTrainingDlg::End()
{
    SetState(State::Ended);
    Tell(NotifyText(3280), kLineGreen);
}

void CFHouseSolTrainingDlg::Commit()
{
    const auto* const party = pclClient->GetDialog<CFHouseSolHuntDlg>();
    if (state == State::Asks && canTrain && party)
        Send(TrainingStart::kRequest, int16_t(party->GetParty().number));
    CloseDialog();
}
