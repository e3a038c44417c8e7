// A figure that stands in a dialog, in the place of one of its controls.
#pragma once

#include <cstdint>

class CDUIControl;
class CDUIDialog;
struct cltCharAppearance;

class CharacterView
{
public:
    explicit CharacterView(CDUIDialog& dialog) : dialog(dialog) {}
    ~CharacterView() { Clear(); }
    CharacterView(const CharacterView&) = delete;
    CharacterView& operator=(const CharacterView&) = delete;

    // The same kind keeps its motion and how it was turned. Visibility: ShapeVisibility.
    void Show(
        const CDUIControl& place, int32_t kind, const cltCharAppearance* look, uint32_t visibility, float turn = -30);
    void Turn(float degrees);
    void Shade(bool on);       // he stands in little light
    void Play(int32_t action); // once
    void Clear();
    bool IsShown() const { return slot >= 0; }

private:
    CDUIDialog& dialog;
    int32_t slot = -1;
    int32_t shownKind = 0;
};
