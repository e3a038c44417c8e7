/*
 * Shows numbers and labels over fighters and removes them when their time is over. AddDamage and
 * AddNumberAt turn a value into units, each a board with its own start and duration, hung under
 * root. Action ages them by the frame clock and drops the expired ones, and Draw draws what is
 * left. The map lasts remembers the latest number of each character, so that the next one can
 * stand above it.
 */
#include "present/cltDamageManager.h"

#include "base/NProfiler.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/common/Language.h"
#include "present/FightPictures.h"
#include "present/NkBillUnit.h"
#include "scenegraph/NiBillboardNode.h"

#include <cstdlib>

static constexpr int32_t kFaceCamera = 2;
static constexpr float kDigitWidth = 0.06640625f; // of the picture
static constexpr const char *kNormal = ".\\NGImg\\DamageNumber.tga", *kCritical = ".\\NGImg\\DamageNumber_Critical.tga",
                            *kHeal = ".\\NGImg\\HealNumber.tga";

struct cltDamageManager::Unit
{
    NkBillUnit board;
    NiPoint3 place;
    float start = 0, seconds = 0;
    bool label = false;

    bool Update(float now) // false: its time is over
    {
        constexpr float kRise[] = { 0.25f, 0.375f }, kFadeFrom = 0.8f, kDigitScale = 2, kLabelScale = 1.5f;
        const float age = now - start;
        if (age >= seconds)
            return false;
        const float share = age / seconds;
        // A label's alpha is the time it has left: with 1.5 seconds it starts at 1.5 and drops
        // below 1 during the last second.
        if (label)
            board.SetAlpha(seconds - age);
        else
        {
            // Alpha stays at the duration for 0.8 of the time and then falls evenly: with 2
            // seconds it is 2 at 0.8, 1 at 0.9 and 0 at the end.
            board.SetAlpha(share > kFadeFrom ? seconds * (1 - share) * 5 : seconds);
            board.SetPosition(place + NiPoint3(0, 0, (1 - share) * kRise[0] + share * kRise[1]));
        }
        board.GetNode()->SetScale(label ? kLabelScale : kDigitScale);
        return true;
    }
};

static float Now() { return float(GetFrameClock().GetTime()); }

static NiPoint3 HeadOf(Char3DKey character)
{
    NiPoint3 head;
    if (NCharManager* const figures = FiguresOf(character))
        figures->GetCharNodePosition(character, "HEADDM1", head);
    return head;
}

cltDamageManager::cltDamageManager() : root(new NiNode) {}
cltDamageManager::~cltDamageManager() = default;

void cltDamageManager::AddLabel(const NiPoint3& head, bool critical, bool second)
{
    constexpr float kRows = 4, kSeconds = 1.5f, kAbove = 0.1375f;
    const std::string language = ToUtf8(GetLanguageFolder());
    // The picture has four rows. Critical takes the first even when second is set too; second
    // alone starts at 0.5 of the height.
    const int32_t row = critical ? 0 : second ? 2 : 1;
    auto unit = std::make_unique<Unit>();
    if (!unit->board.CreateRow(40, 12, 1, 1, 1 / kRows, kFaceCamera) ||
        !unit->board.SetTexture(FindPicture(Format("./LANG/%s/NGImg/CRITICAL_%s.tga", language, language).c_str())))
        return;
    unit->board.SetTextureOffset(0, float(row) / kRows);
    unit->board.SetPosition(head + NiPoint3(0, 0, kAbove));
    unit->start = Now();
    unit->seconds = kSeconds;
    unit->label = true;
    root->AttachChild(unit->board.GetNode(), true);
    units.push_back(std::move(unit));
}

void cltDamageManager::AddDigits(
    int32_t value, NiPoint3 place, const char* picture, bool critical, float start, float seconds)
{
    // The value must not be negative, because each character is taken as a digit below.
    const std::string digits = Format("%d", value);
    auto unit = std::make_unique<Unit>();
    if (seconds <= 0 ||
        !unit->board.CreateRow(
            critical ? 10.f : 7.f, critical ? 15.f : 10.f, int32_t(digits.size()), kDigitWidth, 1, kFaceCamera) ||
        !unit->board.SetTexture(FindPicture(picture)))
        return;
    // The digit 3 starts at 3 * 0.06640625 = 0.19921875 of the picture's width.
    for (size_t i = 0; i < digits.size(); i++)
        unit->board.SetCellTextureOffset(int32_t(i), float(digits[i] - '0') * kDigitWidth, 0);
    unit->place = place;
    unit->start = start;
    unit->seconds = seconds;
    // This first pass sets position, scale and alpha before the board joins the scene.
    unit->Update(start);
    root->AttachChild(unit->board.GetNode(), true);
    units.push_back(std::move(unit));
}

void cltDamageManager::AddDamage(
    int32_t value, Char3DKey character, bool critical, bool secondLabel, float seconds, int32_t, bool delayed)
{
    constexpr float kTogether = 0.9f, kStep = 0.35f, kDelay = 0.5f;
    const NiPoint3 head = HeadOf(character);
    // Zero shows only a label, a positive value its digits and any label asked for, a negative one
    // healing digits without a label.
    if (value == 0)
        return AddLabel(head, false, secondLabel);
    if (value > 0 && (critical || secondLabel))
        AddLabel(head, critical, secondLabel);

    // Numbers in quick succession stand over each other.
    const float start = Now() + (delayed ? kDelay : 0);
    Last& last = lasts[character.handle];
    NiPoint3 place = head;
    // The comparison is with the latest number, not the first: three numbers 0.5 seconds apart
    // stand 0, 0.35 and 0.7 above the first place, even if the head has moved since.
    if (start - last.start < kTogether)
        place = { last.place.x, last.place.y, last.place.z + kStep };
    last = { place, start };
    // INT32_MIN has no positive counterpart in 32 bits, so the largest value stands in for it.
    AddDigits(value == INT32_MIN ? INT32_MAX : std::abs(value), place,
        value < 0  ? kHeal
        : critical ? kCritical
                   : kNormal,
        critical && value > 0, start, seconds);
}

void cltDamageManager::AddNumberAt(int32_t value, float x, float y, float z, int32_t, int32_t, float seconds)
{
    if (value)
        AddDigits(value == INT32_MIN ? INT32_MAX : std::abs(value), { x, y, z }, value < 0 ? kHeal : kNormal, false,
            Now(), seconds);
}

void cltDamageManager::Action()
{
    PROFILE("cltDamageManager::Action");
    std::erase_if(units,
        [&](const std::unique_ptr<Unit>& unit)
        {
            if (unit->Update(Now()))
                return false;
            // The node leaves root before erasing destroys the unit and its board.
            root->DetachChild(unit->board.GetNode());
            return true;
        });
}

void cltDamageManager::Draw()
{
    PROFILE("cltDamageManager::Draw");
    // Action has moved and scaled the boards; this update carries the changes through the branch
    // before it is drawn.
    root->Update(Now());
    DrawInWorld(GetFightWorld(), root);
}
