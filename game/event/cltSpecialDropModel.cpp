/*
 * Puts a glow on a character and, over it, a model that stands for the kind of drop or for the
 * item itself. The marks are read from two sections of one table at construction. Show plays the
 * glow first and then the mark, and Play applies the scale, turn and offset that the table gave.
 */
#include "game/event/cltSpecialDropModel.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "engine/char3d/NCharEffectManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/common/Language.h"
#include "game/world/cltEffectManager.h"

#include <numbers>

cltSpecialDropModel::cltSpecialDropModel()
{
    const std::u16string path = LanguagePath(u"Effect/SpecialDropModel.ndt");
    std::u16string key;
    int32_t kind;
    Mark mark;
    ReadSection(
        path, nullptr, u"Effect",
        [&]
        {
            // Each row replaces the one before, so the last row of the section is the glow.
            glow = mark;
            glow.effect = GetEffectIndex(key.c_str());
        },
        key, mark.scale, mark.offset.x, mark.offset.y, mark.offset.z);
    ReadSection(
        path, nullptr, u"Model",
        [&]
        {
            const int32_t effect = GetEffectIndex(key.c_str());
            // A row whose effect is not known is left out, and Show then plays the glow alone for
            // that kind.
            if (effect < 0)
                return;
            Mark& added = marks[kind] = mark;
            added.effect = effect;
            // Degrees become radians with the sign turned: 90 in the table is stored as about
            // -1.57.
            added.angle *= -std::numbers::pi_v<float> / 180; // the table counts clockwise
        },
        kind, key, mark.scale, mark.offset.x, mark.offset.y, mark.offset.z, mark.axis.x, mark.axis.y, mark.axis.z,
        mark.angle);
}

void cltSpecialDropModel::Play(Char3DKey character, const Mark& mark)
{
    // The settings below belong to the effect just started, so they come after it and are skipped
    // when it does not start.
    if (!pclLogic->GetEffectManager().PlayEffect(character, mark.effect, true))
        return;
    NCharManager& models = *FiguresOf(character);
    if (mark.scale != 0)
        models.SetIndicatorScale(character, mark.effect, mark.scale);
    if (mark.angle != 0)
        models.SetIndicatorRotation(character, mark.effect, mark.angle, mark.axis);
    if (mark.offset != NiPoint3())
        models.SetIndicatorPosition(character, mark.effect, mark.offset);
}

void cltSpecialDropModel::Show(Char3DKey character, int32_t kind, int32_t item)
{
    const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetTypeRecordOfItem(item);
    // An item with this flag uses mark 0, whatever kind the caller gave.
    const bool showsItself = type && type->HasFlag(cltItemTypeInfo::FirstEquipSlot);
    const auto mark = marks.find(showsItself ? 0 : kind);
    Play(character, glow);
    if (mark == marks.end())
        return;
    // All characters share the one effect, so its model is replaced only when the item differs
    // from the one loaded last. This has to come before Play, so that the effect starts with the
    // new model.
    if (showsItself && item != shownItem)
        LoadItemModel(mark->second, item);
    Play(character, mark->second);
}

// In the place of the model that the effect had.
void cltSpecialDropModel::LoadItemModel(const Mark& mark, int32_t item)
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    const char16_t* const model =
        items.GetShortTextIfFlag(item, cltItemTypeInfo::PartModel | cltItemTypeInfo::AttachedModel);
    if (!model)
        return;
    const std::u16string path =
        Format(u".\\NChar3D\\Item\\%s\\%s.nif", items.GetTypeRecordOfItem(item)->GetCode(), model);
    // The effect keeps its index and only its model changes, so the mark in the map stays valid.
    pclLogic->GetEffectManager().ReplaceModel(mark.effect, ToUtf8(path));
    shownItem = item;
}
