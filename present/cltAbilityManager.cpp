/*
 * Shows gains and losses as a word and digits that rise above a figure's head and fade within
 * three seconds. AddAbility builds a unit and hangs it under a common root; Action, once a frame,
 * moves each unit and removes those whose time is over; Draw then renders the root. The units
 * stand in order of arrival, and Action relies on that to stack several numbers over the same
 * figure.
 */
#include "present/cltAbilityManager.h"

#include "base/NProfiler.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "present/FightPictures.h"
#include "present/NkBillUnit.h"
#include "present/cltBattleCharManager.h"
#include "scenegraph/NiBillboardNode.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    constexpr int32_t kFaceCamera = 2, kOnlyALabel = 23;
    constexpr float kSeconds = 3, kRows = 24, kCells = 12, kCellPixels = 12;
    constexpr float kCell = 1 / kCells; // of the picture: plus, minus, then the digits

    enum class Look : uint8_t
    {
        Neutral,
        Red,
        Blue,
    };
    constexpr const char* kDigits[] = { ".\\NGImg\\EXPCOUNTER.tga", ".\\NGImg\\AbilityNumRed.tga",
        ".\\NGImg\\AbilityNumBlue.tga" };

    struct Row
    {
        Look look = Look::Neutral;
        int8_t label = 0;
        bool shown = true; // the word before the digits
        bool sign = true;
    };
    // Indexed by type, so the order is fixed. Types 14 and 15 are red and blue digits without a
    // word, and type 16 uses the word of type 2 again without a sign.
    constexpr Row kRowOf[cltAbilityManager::kTypes] = { { .label = 0 }, { .label = 1 }, { .label = 2 }, { .label = 3 },
        { .label = 4 }, { .label = 5 }, { .label = 6 }, { .label = 7 }, { .label = 8 }, { .label = 22 }, { .label = 9 },
        { .label = 10 }, { .label = 11 }, { .label = 12 }, { Look::Red, 13, false }, { Look::Blue, 13, false },
        { .label = 2, .sign = false }, { .label = 14 }, { .label = 15 }, { .label = 16 }, { .label = 17 },
        { .label = 18 }, { .label = 19, .sign = false }, { .label = 20 }, { .label = 23 } };

    float Now() { return float(GetFrameClock().GetTime()); }

    // Outside a battlefield only those who stand in the battle have numbers.
    bool IsShown(int32_t figure)
    {
        const cltCharClient* const own = FindOwnChar();
        const cltBattleCharManager& figures = pclClient->GetBattleChars();
        return pclClient->IsInBattleField() || (own && own->GetFreeDisplay()) || figures.IsActive({ figure });
    }
}

// One number in the air. The digits hang on the label's node, so moving the label moves both.
// Create must have succeeded before Update, as it makes the nodes.
struct cltAbilityManager::Unit
{
    bool Create(const Row& row, int32_t type, int64_t value)
    {
        const std::string language = ToUtf8(GetLanguageFolder());
        const std::string text = Format("%d", value < 0 ? -value : value);
        // The sign takes a cell of its own when the row has one: -125 needs 4 cells.
        const int32_t cells = int32_t(text.size()) + row.sign;
        // In pixels, and given to both rows so that word and digits shift together. For 4 cells
        // with a word it is (18 + 12 + 20) / 2 = 25; without the word, 15.
        const float half = (float(cells - 1) * kCellPixels / 2 + kCellPixels + (row.shown ? 20 : 0)) / 2;
        const float first = !row.shown ? 0 : row.sign ? 20.5f : 26.5f;
        if (!label.CreateRowOffset(40, kCellPixels, 1, half, 1, 1 / kRows, kFaceCamera) ||
            !label.SetTexture(FindPicture(Format("./LANG/%s/NGImg/AbilityUnit_%s.tga", language, language).c_str())) ||
            !digits.CreateRowFrom(first, kCellPixels, kCellPixels, cells, half, kCell, 1, kFaceCamera) ||
            !digits.SetTexture(FindPicture(kDigits[size_t(row.look)])))
            return false;
        // The words lie one below the other in a picture of 24 rows, so word 6 begins at 6 / 24 =
        // 0.25.
        label.SetTextureOffset(0, float(row.label) / kRows);
        // The sign is always cell 0: column 0 of the picture is the plus, column 1 the minus.
        if (row.sign)
            digits.SetCellTextureOffset(0, value < 0 ? kCell : 0, 0);
        // Digits start at column 2, after the two signs: a 7 is column 9, so its offset is 9 / 12
        // = 0.75. Adding the sign flag skips cell 0 where the sign stands.
        for (size_t i = 0; i < text.size(); i++)
            digits.SetCellTextureOffset(int32_t(i) + row.sign, float(text[i] - '0' + 2) * kCell, 0);
        // For the type that is only a label the digits are built but stay outside the scene, so
        // they are never drawn.
        if (type != kOnlyALabel)
            label.GetNode()->AttachChild(digits.GetNode());
        return true;
    }

    bool Update(int32_t newer) // how many have come for the same figure since; false: its time is over
    {
        constexpr float kAbove = 10, kRisePerFrame = 0.0075f;
        const float left = kSeconds - (Now() - start);
        // Visibility is asked again each frame, so a number goes early when its figure leaves the
        // battle.
        if (left <= 0 || !IsShown(figure))
            return false;
        // The seconds left serve as the alpha: 3 at the start, below 1 only in the last second.
        label.SetAlpha(left);
        digits.SetAlpha(left);
        // A step per call, not per second: 60 calls a second for 3 seconds lift it by 1.35 units.
        rise += kRisePerFrame;
        if (NCharManager* const figures = FiguresOf(character))
            figures->GetCharNodePosition(character, "HEADDM1", head);
        // Each newer number pushes this one up by a row: with two newer ones it stands (24 + 10) *
        // 0.025 = 0.85 units above the head, plus its rise.
        const float above = (float(newer) * kCellPixels + kAbove) * NkBillUnit::kWorldPerPixel;
        label.SetPosition(head + NiPoint3{ 0, 0, above + rise });
        return true;
    }

    NkBillUnit label, digits;
    Char3DKey character;
    // The index in the battle, which decides visibility; the key above finds the head.
    int32_t figure = 0;
    float start = 0, rise = 0;
    NiPoint3 head; // stays where he fell when he is gone
};

cltAbilityManager::cltAbilityManager() : root(new NiNode) {}
cltAbilityManager::~cltAbilityManager() = default;

void cltAbilityManager::AddAbility(int32_t type, int64_t value, Char3DKey character, int32_t battleIndex, float)
{
    // The type is checked before it indexes kRowOf. A value of 0 shows nothing, except for the
    // type that has no digits.
    if (type < 0 || type >= kTypes || (type != kOnlyALabel && value == 0) || !IsShown(battleIndex))
        return;
    auto unit = std::make_unique<Unit>();
    // The lowest 64-bit number has no positive counterpart, so it is raised by one before Create
    // negates it.
    if (!unit->Create(kRowOf[type], type, std::max(value, -INT64_MAX)))
        return;
    unit->character = character;
    unit->figure = battleIndex;
    unit->start = Now();
    root->AttachChild(unit->label.GetNode(), true);
    units.push_back(std::move(unit));
}

void cltAbilityManager::Action()
{
    PROFILE("cltAbilityManager::Action");
    for (auto unit = units.begin(); unit != units.end();)
    {
        const Char3DKey character = (*unit)->character;
        // Everything behind a unit came later, so counting from the next one gives its place in
        // the stack: of three for one figure, the oldest gets 2 and the newest 0.
        if ((*unit)->Update(int32_t(std::count_if(
                unit + 1, units.end(), [&](const auto& other) { return other->character == character; }))))
            unit++;
        else
        {
            // The root keeps a reference of its own, so erasing the unit alone would leave its
            // picture in the scene.
            root->DetachChild((*unit)->label.GetNode());
            unit = units.erase(unit);
        }
    }
}

void cltAbilityManager::Draw()
{
    PROFILE("cltAbilityManager::Draw");
    // Carries the positions that Action has set into the world transforms, which drawing uses.
    root->Update(Now());
    DrawInWorld(GetFightWorld(), root);
}
