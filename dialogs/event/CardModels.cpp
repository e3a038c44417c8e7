/*
 * Loads copies of one animated model, attaches them to a dialog and then places, animates,
 * repaints or hides them by index. Load has to come first, as it stores the dialog and the scale
 * that the other methods use. Find gives null for an index without a card, and the methods that
 * take an index then do nothing, so a dialog works even if no model could be loaded. Animations
 * advance only when Update is called.
 */
#include "dialogs/event/CardModels.h"

#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

// Takes the cards out of the dialog before their pointers are released, so the dialog must still
// exist at this point.
CardModels::~CardModels()
{
    for (const auto& card : cards)
        if (dialog && card->GetRoot())
            dialog->Detach3DObject(card->GetRoot());
}

void CardModels::Load(CDUIDialog& owner, int32_t count, const char* model, float size)
{
    dialog = &owner;
    scale = size;
    for (int32_t i = 0; i < count; ++i)
    {
        NiPointer<NiActorManager> card = LoadActorManager(model);
        // The first failure ends the loading and keeps the cards already made. Only cards with a
        // root are stored, and the methods below rely on that without checking.
        if (!card || !card->GetRoot())
            return;
        card->GetRoot()->SetScale(size);
        // Carries the new scale into the world transforms before the dialog gets the model.
        card->GetRoot()->Update(0);
        owner.Attach3DObject(card->GetRoot());
        cards.push_back(card);
    }
}

NiActorManager* CardModels::Find(int32_t card) const
{
    return card >= 0 && card < int32_t(cards.size()) ? cards[size_t(card)].Get() : nullptr;
}

void CardModels::Place(int32_t card, const CDUIControl& where)
{
    // Aims at the middle of the control: one at x 100 with a width of 60 puts the card at 130.
    if (NiActorManager* const actor = Find(card))
        dialog->SetNodePosition(
            actor->GetRoot(), where.GetX() + where.GetWidth() / 2, where.GetY() + where.GetHeight() / 2);
}

void CardModels::Play(int32_t card, int32_t sequence)
{
    if (NiActorManager* const actor = Find(card))
        actor->SetTargetAnimation(sequence);
}

void CardModels::LayAll()
{
    for (const auto& card : cards)
        card->SetTargetAnimation(kLies);
}

uint32_t CardModels::GetLength(Motion motion) const
{
    // The first card speaks for all, as they share one model. Its length in seconds becomes
    // milliseconds, 1.5 giving 1500; without cards the result is 0.
    NiActorManager* const actor = Find(0);
    return actor ? uint32_t(actor->GetSequenceLength(motion) * 1000) : 0;
}

void CardModels::SetFace(int32_t card, const char16_t* texture)
{
    NiActorManager* const actor = Find(card);
    if (!actor)
        return;
    const NiPointer<NiSourceTexture> face = NiSourceTexture::Create(texture);
    NiForEach(actor->GetRoot(),
        [&](NiAVObject& object)
        {
            auto* const mesh = NiCast<NiMesh>(&object);
            auto* const texturing = mesh ? mesh->GetProperty<NiTexturingProperty>() : nullptr;
            // Only meshes with # in their name take the new face; the rest of the card keeps its
            // own textures.
            if (texturing && mesh->GetName().Contains("#"))
                texturing->SetTexture(NiTexturingProperty::Base, face.Get());
        });
}

void CardModels::Show(int32_t card, bool on)
{
    // A hidden card stays attached with a scale of 0, and showing it brings back the size given to
    // Load.
    if (NiActorManager* const actor = Find(card))
        actor->GetRoot()->SetScale(on ? scale : 0);
}

void CardModels::Update()
{
    // One time for all the cards keeps them in step. The actor moves first, and the root then
    // passes the new pose down its nodes.
    const float now = GetFrameClock().GetTime();
    for (const auto& card : cards)
    {
        card->Update(now);
        card->GetRoot()->Update(now);
    }
}
