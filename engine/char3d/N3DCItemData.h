// What a character carries: a weapon, a shield, a tool; "Item\Sword" is an actor or a plain model. "Item\Sword_Sub" is
// its optional second piece, such as a scabbard.
#pragma once

#include "engine/char3d/N3DCObject.h"
#include "scenegraph/NiActorManager.h"

#include <array>
#include <unordered_map>

class N3DCItemInstance;

class N3DCItemData : public N3DCObject
{
public:
    static constexpr size_t kPieces = 2;
    static constexpr int32_t kDefaultSequence = 100033;

    NiPointer<N3DCItemInstance> CreateInstance(); // null while it is not loaded

protected:
    LoadState Do_Load(const char* path) override;

private:
    friend class N3DCItemInstance;
    struct Piece
    {
        NiPointer<NiAVObject> model;
        NiPointer<NiActorManager> actor; // null: it does not move
    };
    bool LoadPiece(const std::string& path, Piece& piece) const;
    bool IsSequenceToCome(const NiActorManager& actor, int32_t id, bool isWanted) const; // its file is on its way

    std::string folder;
    std::array<Piece, kPieces> pieces;
};

class N3DCItemInstance : public NiRefObject
{
public:
    explicit N3DCItemInstance(N3DCItemData& data);

    const N3DCItemData& GetData() const { return *data; }
    NiAVObject* GetModel(size_t piece) const { return pieces[piece].model; }     // null: there is none
    NiActorManager* GetActor(size_t piece) const { return pieces[piece].actor; } // null: it does not move
    void SetTargetAnimation(int32_t sequence, float factor); // what it does not know becomes the default one
    void UpdateActors(float time);
    void SetTrailsEmitting(bool on); // the ribbons that its markers leave in the air

private:
    const NiPointer<N3DCItemData> data;
    std::array<N3DCItemData::Piece, N3DCItemData::kPieces> pieces;
    std::unordered_map<int32_t, float> rates[N3DCItemData::kPieces];
};
