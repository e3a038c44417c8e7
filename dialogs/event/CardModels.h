// Cards on a table, and what else lies in the places that a dialog has for it, and moves. Without the model the
// pictures of the places are all one sees.
#pragma once

#include "scenegraph/NiActorManager.h"

#include <vector>

class CDUIControl;
class CDUIDialog;

class CardModels
{
public:
    enum Motion : int32_t // sequences of a card
    {
        kLies,
        kLifted, // under the mouse
        kTurned,
        kTurnedLast,
        kChosen,
    };

    ~CardModels();
    void Load(CDUIDialog& owner, int32_t count, const char* model = "NGImg\\ITEM_CARD.kfm", float size = 2.9f);
    void Place(int32_t card, const CDUIControl& where);
    void Play(int32_t card, int32_t sequence);
    void LayAll();
    uint32_t GetLength(Motion motion) const; // ms
    void SetFace(int32_t card, const char16_t* texture);
    void Show(int32_t card, bool on);
    void Update();

private:
    NiActorManager* Find(int32_t card) const;

    CDUIDialog* dialog = nullptr;
    float scale = 1;
    std::vector<NiPointer<NiActorManager>> cards;
};
