/*
 * Serves a supper on the tables of the house and runs its three animations. Play clears the former
 * supper, puts a stand with a dish on up to five tables and starts the music. Update takes each
 * stage from appearing to standing to going, and clears them all as soon as one has finished
 * going. Clear destroys the stands.
 */
#include "game/housing/SupperStages.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "game/cltClient.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltSupperChangeTable.h"
#include "game/item/cltItemInfo.h"

#include <algorithm>

using namespace DECSYS;

static bool IsSupperTable(const SofumRecord& record)
{
    constexpr int32_t kSupperTable = 9;
    // The item is looked up for placed records only; the others get null and fail the test below.
    const cltItemInfo* const item = record.isPlaced ? cltHousingManagerClient::GetItem(record) : nullptr;
    return item && item->GetClass() == ItemClass::HouseFurniture && item->GetSubtype() == kSupperTable &&
           !cltHousingManagerClient::IsWorn(record);
}

void SupperStages::Play(int32_t supper)
{
    constexpr int32_t kStand = 7473, kTune = 495;
    constexpr size_t kMost = 5;
    const SupperChange* const change = pclClient->GetSupperChange().FindSupperChange(supper);
    if (!change)
        return;
    Clear();
    NDecorationSystem& system = House().GetDecorations();
    for (const SofumRecord& record : House().GetSofums())
    {
        const NDecoration* const table = IsSupperTable(record) ? House().FindSofumDecoration(record.number) : nullptr;
        // Tables without a node are passed over, and so are all that come after the fifth dish.
        if (!table || !table->GetNode() || stages.size() == kMost)
            continue;
        const NiPoint3 place = table->GetNode()->GetWorldTranslate();
        const NiPointer<NiActorManager> dish =
            LoadActorManager(Format("NModel\\PersonalHouse\\Event\\%s.kfm", ToUtf8(change->animation)).c_str());
        auto* const stand = dish ? dynamic_cast<NDecorationItem*>(system.CreateDecoration(kStand)) : nullptr;
        if (!stand)
            return;
        stand->GetConnector()->AttachChild(dish->GetRoot());
        dish->SetTargetAnimation(kAppears);
        // Placing and dropping run under the placement editor, and Running is set again whether
        // they succeed or not. Drop is tried only when a space was found.
        system.SetEditor(EditorKind::Placement);
        const bool stands =
            system.GetPlacement().PlaceOnPickedSpace(*stand, place.x, place.y) && system.GetPlacement().Drop(*stand);
        system.SetEditor(EditorKind::Running);
        if (stands)
            stages.push_back({ .stand = stand, .dish = dish, .since = pclLogic->GetClock() });
        else
            system.DestroyDecoration(stand);
    }
    // No music when not a single dish could be put down.
    if (!stages.empty())
        pclClient->PlayBackgroundMusic(-1, kTune);
}

void SupperStages::Update()
{
    constexpr uint32_t kAppearing = 3000, kGoing = 1500;
    // Two clocks are in use: this one times the stages, the frame clock drives the animations.
    const uint32_t now = pclLogic->GetClock();
    const auto time = float(GetFrameClock().GetTime());
    bool isOver = false;
    for (Stage& stage : stages)
    {
        const auto play = [&](Sequence next)
        {
            stage.sequence = next;
            stage.since = now;
            stage.dish->SetTargetAnimation(next);
        };
        // Unsigned subtraction stays right when the clock wraps. A dish that began at 1000 may
        // stand from 4001 on. The end of the supper is looked at only while a dish stands, so one
        // still appearing finishes that first.
        if (stage.sequence == kAppears && now - stage.since > kAppearing)
            play(kStands);
        else if (stage.sequence == kStands && !House().GetInfo().supperOn)
            play(kGoes);
        isOver |= stage.sequence == kGoes && now - stage.since > kGoing;
        stage.dish->Update(time);
        stage.dish->GetRoot()->Update(time);
    }
    // Clearing waits until the loop is done, as it empties the vector that is being walked.
    if (isOver)
        Clear();
}

void SupperStages::Clear()
{
    // The list is already empty when the first stand is destroyed.
    for (const Stage& stage : std::exchange(stages, {}))
        House().GetDecorations().DestroyDecoration(stage.stand);
}
