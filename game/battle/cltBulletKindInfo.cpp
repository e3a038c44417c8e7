/*
 * Fills the table of bullet kinds and loads the model of a kind when it is asked for.
 * LoadBulletIndex has to run first, because the rows of the table carry names that are turned into
 * numbers through that index. LoadBulletKinds then reads the table and lays the built-in rows over
 * it. LoadModel works from the speed, model file and material that these steps left in the kind,
 * and keeps the loaded model there for later calls.
 */
#include "game/battle/cltBulletKindInfo.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "game/PlayerNews.h"
#include "game/battle/cltSmokeManager.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/LineColour.h"
#include "game/common/cltNameIndexTable.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiRenderObject.h"

#include <algorithm>
#include <cmath>

// Made at the first call, so it does not depend on the order in which other static objects are set
// up.
static cltNameIndexTable& Names()
{
    static cltNameIndexTable names;
    return names;
}

void LoadBulletIndex()
{
    Names().LoadSection(Format(u"LANG/%s/Smoke/BulletIndex.ndt", GetLanguageFolder()).c_str(), u"BULLET_INDEX");
}

// No key and the word NULL, in capitals or not, both count as unknown.
static int32_t FindListedKind(const char16_t* key) // -1 unknown
{
    return !key || EqualNoCase(std::u16string_view(key), u"NULL") ? -1 : Names().FindIndex(key);
}

// An unknown name becomes kind 0, so the result is never negative but cannot be told from a true
// 0. LoadTable uses FindListedKind instead, as it must be able to skip such rows.
int32_t FindBulletKind(const char16_t* key) { return std::max(FindListedKind(key), 0); }

static void LoadTable(BulletKinds& kinds)
{
    std::u16string_view key;
    // One buffer for all rows: ReadSection puts the columns into it, and the function given to it
    // copies the whole into the table.
    cltBulletKindInfo row;
    char model[128], material[128];
    int32_t unused[5], flags, modelFlag;
    ReadSection(
        Format(u"LANG/%s/Smoke/BulletInfo.ndt", GetLanguageFolder()), nullptr, u"BULLET_INFO",
        [&]
        {
            // The key is a view, which need not end in a zero, so it is copied to a string before
            // it is passed on as a pointer.
            const int32_t kind = FindListedKind(std::u16string(key).c_str());
            if (kind < 0 || size_t(kind) >= kinds.size() || std::string_view(model).starts_with("NULL"))
                return;
            // The sign is dropped here because LoadModel loads nothing for a speed of 0 or less.
            row.speed = std::abs(row.speed);
            row.flags = uint32_t(flags);
            row.modelFile = model;
            // An empty material means that the model keeps its own look. Only the exact word NULL
            // counts here, while for the model above any name that begins with it skips the row.
            row.material = std::string_view(material) == "NULL" ? "" : material;
            kinds[size_t(kind)] = row;
        },
        key, row.speed, unused[0], unused[1], flags, unused[2], unused[3], row.endSmoke, model, modelFlag,
        row.fireSound, row.hitSound, row.course, row.scale, material);
}

namespace
{
    struct SmokeRow
    {
        int32_t event, anchor;
        const char16_t* smoke; // null: no such row
        uint32_t flags = 0;
        float scale = 1, time = 0;
        int32_t repeat = 0, parameter = 1;
    };
    struct KindRow
    {
        int32_t kind;
        const char* model;
        float speed;
        uint32_t flags;
        int32_t course;
        const char16_t* endSmoke;
        // Places not listed in a row are filled with zeros, so their smoke is null and
        // LoadBulletKinds passes over them.
        SmokeRow smokes[3];
    };
    constexpr int32_t kTarget = 1, kShooter = 2;

    // The values of a smoke follow the order of SmokeRow. For the first one of kind 31 this gives
    // event 3, anchor kTarget, flags 9, scale 0, time 0.3, repeat 3 and parameter 3. Kind 51 has
    // no model and speed 0, so LoadModel never tries to load one for it.
    constexpr KindRow kBuiltIn[] = {
        { 2, "NBullet\\Bullet_Gun1.nif", 80, 0x20, 2, nullptr, { { 7, kShooter, u"SMOKE_GUN_FIRESHOT" } } },
        { 51, "", 0, 0x420, 0, u"SMOKE_GUNBULLET_EMPTY", { { 7, kShooter, u"SMOKE_GUN_FIRESHOT" } } },
        { 50, "NBullet\\Bullet_StoneBolt1.nif", 80, 0x220, 2, u"SMOKE_STONEBOLT1_EMPTY",
            { { 7, kShooter, u"SMOKE_STONEBOLT1_FIRE", 1 }, { 10, kShooter, u"SMOKE_STONEBOLT1_FIRESHOT" } } },
        { 44, "NBullet\\Bullet_Thornspike2.nif", 80, 0x2C, 0, u"SMOKE_THORNSPIKE2_EMPTY",
            { { 7, kShooter, u"SMOKE_THORNSPIKE2_FIRE", 1 } } },
        { 35, "NBullet\\Bullet_Web.nif", 80, 0x20, 2, u"SMOKE_WEB_EMPTY",
            { { 7, kShooter, u"SMOKE_WEB_FIRE", 0x22 } } },
        { 36, "NBullet\\Bullet_Web.nif", 80, 0x20, 2, u"SMOKE_WEB2_EMPTY",
            { { 7, kShooter, u"SMOKE_WEB_FIRE", 0x22 } } },
        { 11, "NBullet\\Bullet_FrostAxe.nif", 80, 0x44, 2, u"SMOKE_FROSTAXE_HIT",
            { { 4, 3, u"SMOKE_FROSTAXE_GROUND", 8, 0, 0, 1 } } },
        { 17, "NBullet\\Bullet_PersonCannon.nif", 100, 0x30, 1, u"SMOKE_PERSONCANNON_HIT",
            { { 7, kShooter, u"SMOKE_CANNON_FIRESHOT" }, { 5, kTarget, u"SMOKE_PERSONCANNON_HIT_ON_GROUND", 8 } } },
        { 54, "NBullet\\Bullet_Sailva2.nif", 100, 0x10, 1, nullptr, { { 5, kTarget, u"SMOKE_SAILVA2_HIT", 8 } } },
        { 42, "NBullet\\Bullet_Flame.nif", 1.2f, 0x422, 0, u"SMOKE_FLAME_HIT",
            { { 1, kTarget, u"SMOKE_FLAME_GROUND", 0x10, 0, 1 }, { 2, kTarget, u"SMOKE_FLAME_GROUND", 0x10, 0, 1 },
                { 3, kTarget, u"SMOKE_FLAME_GROUND", 0x19, 0.3f, 1 } } },
        { 31, "NBullet\\Bullet_Lightning.nif", 1, 0x421, 0, u"SMOKE_LIGHTNING_HIT",
            { { 3, kTarget, u"SMOKE_LIGHTNING_GROUND", 9, 0, 0.3f, 3, 3 },
                { 5, kTarget, u"SMOKE_LIGHTNING_HIT_ON_GROUND", 9, 1, 0, 0, 3 } } },
    };
}

// The built-in rows come after the table and so win over it. A smoke whose number comes out
// negative is stored as 0.
void LoadBulletKinds(BulletKinds& kinds)
{
    const auto smoke = [](const char16_t* name) { return std::max(FindSmokeKind(name), 0); };
    LoadTable(kinds);
    for (const KindRow& row : kBuiltIn)
    {
        // The number is used as an index without a test; the highest in the list is 54, so the
        // table needs at least 55 entries. Fields not set below, such as the material, keep what
        // the table gave.
        cltBulletKindInfo& kind = kinds[size_t(row.kind)];
        kind.modelFile = row.model;
        kind.speed = row.speed;
        kind.flags = row.flags;
        kind.course = row.course;
        kind.endSmoke = smoke(row.endSmoke);
        kind.fireSound = kind.hitSound = 0;
        kind.scale = 0;
        // Emptied first, so that only the events listed in the row remain.
        kind.smokes = {};
        for (const SmokeRow& event : row.smokes)
            if (event.smoke)
                kind.smokes[size_t(event.event)] = { event.anchor, event.time, event.parameter, event.repeat,
                    event.scale, smoke(event.smoke), event.flags };
    }
}

// Loads at most once. A later call gives true at once if the model is there, and after a failure
// the mark in file stops both a new attempt and a second message.
bool cltBulletKindInfo::LoadModel()
{
    constexpr float kUnits = 0.8f;
    // One result serves every case: true for a model already loaded, false for a missing file, a
    // kind without speed or one without a model name.
    if (model || file.IsStillMissing() || speed <= 0 || modelFile.empty())
        return model != nullptr;
    model = LoadNif(modelFile.c_str());
    if (!model)
    {
        file.Set(true); // told once
        ShowLine(Format(u"No File : %s", ToUtf16(modelFile)));
        return false;
    }
    // The length is the distance between the two named nodes along y, divided by kUnits: 1.2 and
    // -0.4 give 1.6 / 0.8 = 2. If either node is missing, length stays as it was.
    if (NiAVObject* const front = model->GetObjectByName("front"), * const back = model->GetObjectByName("back");
        front && back)
        length = std::abs(front->GetTranslate().y - back->GetTranslate().y) / kUnits;
    // A material that is named but not found only brings up the message; the model is kept with
    // its own look and the call still gives true.
    if (NiMaterial* const look = material.empty() ? nullptr : FindOrCreateMaterial(material.c_str()))
        NiForEach(model.Get(),
            [&](NiAVObject& object)
            {
                if (NiRenderObject* const shown = NiCast<NiRenderObject>(&object))
                    shown->ApplyMaterial(look);
            });
    else if (!material.empty())
        ShowMessageBoxF(u"cltBulletKindInfo::LoadStream", u"No, Material Base Shader!");
    // The sound file has the model's name with another ending: Bullet_Web.nif leads to
    // Bullet_Web.ac.
    AttachSoundNif((modelFile.substr(0, modelFile.find_last_of('.')) + ".ac").c_str(), model);
    // Comes after the material is applied, so that the nodes take up the changed properties.
    model->UpdateProperties();
    model->UpdateEffects();
    return true;
}
