// A hero who stands in the middle of the window, whatever its size.
#pragma once

#include <cstdint>
#include <initializer_list>

class CDUIControl;
class CDUIDialog;
struct cltCharAppearance;

void ShowDressingRoom(bool on); // dark pictures that cover the world behind him

// Round him: what belongs to the middle of the window's top, and to its two lower corners.
void PlaceAtTop(std::initializer_list<CDUIControl*> titles);
void PlaceInCorners(CDUIControl& left, CDUIControl& right);

class HeroStage
{
public:
    explicit HeroStage(CDUIDialog& dialog) : dialog(dialog) {}
    ~HeroStage() { Clear(); }
    HeroStage(const HeroStage&) = delete;
    HeroStage& operator=(const HeroStage&) = delete;

    // The same kind stays as it stands. Visibility: ShapeVisibility, 0 for all.
    void Show(int32_t kind, const cltCharAppearance& look, uint32_t visibility = 0);
    void Play(int32_t action);
    void Turn(float degrees);
    void Approach(float steps); // below 0: away. The nearer, the more one sees of the face
    bool IsNearest() const { return nearness >= 1; }
    bool IsFarthest() const { return nearness <= 0; }
    void Clear();

private:
    void PlaceCamera(float newNearness);

    CDUIDialog& dialog;
    int32_t view = -1, shownKind = 0;
    float nearness = 0; // 0 … 1
    bool isPlaced = false;
};
