// A piece that the player carries under the mouse: furniture until it stands somewhere, covers until they are laid.
#pragma once

#include "core/Geometry.h"

namespace DECSYS
{
    class NDecoration;
}

class FurniturePlacer
{
public:
    enum class Outcome
    {
        Nothing,
        Failed, // it cannot be there
        Stands, // and may yet be turned
        Laid,
    };

    void Begin(DECSYS::NDecoration& newPiece, bool stoodBefore);
    void Follow(Point mouse); // once in a while, so that it shows where it would be
    Outcome Click(Point mouse);
    void Confirm(); // it stays where it stands
    void Cancel();  // a new piece vanishes; one that stood in the house goes back

    bool IsCarrying() const { return piece && !isStanding; }
    DECSYS::NDecoration* GetPiece() const; // null: none, or it is gone
    bool StoodBefore() const { return stoodBefore; }

private:
    const DECSYS::NDecoration* piece = nullptr;
    bool stoodBefore = false, isStanding = false;
};
