/*
 * Carries out the named operations on a decoration: move, turn, scale, show and tint. A caller
 * gets an entry from FindMethod and calls its invoke with one MethodArguments, of which a function
 * reads just the fields it needs. All but ShowSpace act only on an NDecorationItem, found by a
 * cast. Those that write to a node's transform themselves finish with UpdatePlaced, since a local
 * change reaches the world values only through an update.
 */
#include "game/housing/NMethod.h"

#include "game/housing/DecorationTint.h"
#include "game/housing/ModelBox.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSystem.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numbers>

namespace DECSYS
{
    static NDecorationItem* AsItem(NDecoration& decoration) { return dynamic_cast<NDecorationItem*>(&decoration); }

    // A space given in the arguments comes before the decoration's own. The result can still be
    // null, so callers test it.
    static NDecorationSpace* SpaceOf(const NDecoration& decoration, const MethodArguments& arguments)
    {
        return arguments.space ? arguments.space : decoration.GetSpace();
    }

    static NiPoint3 WorldExtent(NiAVObject& root)
    {
        const ModelBox box = MeasureModel(root);
        return box.IsEmpty() ? NiPoint3() : box.high - box.low;
    }

    // As long as the surface on which it stands.
    static bool Fit(NDecoration& decoration, const MethodArguments& arguments)
    {
        NDecorationItem* const item = AsItem(decoration);
        NDecorationSpace* const space = SpaceOf(decoration, arguments);
        if (!item || !space)
            return false;
        // Moves the item back by its connector's offset before the two sizes are measured.
        item->SetPosition(-item->GetConnector()->GetTranslate(), space);
        const NiPoint3 room = WorldExtent(space->GetSource()), size = WorldExtent(*item->GetNode());
        // The longest side of the surface picks the axis, and on a tie the earlier one stays. The
        // scale is uniform, so the other sides follow: room 4 and size 2 on that axis double the
        // whole piece.
        int axis = 0;
        for (int other = 1; other < 3; other++)
            axis = room[other] > room[axis] ? other : axis;
        // The division needs a size above zero; a model without extent on this axis keeps its
        // scale.
        if (size[axis] > 0)
            item->GetNode()->SetScale(item->GetNode()->GetScale() * room[axis] / size[axis]);
        UpdatePlaced(*item->GetNode());
        return true;
    }

    static bool Rotate(NDecoration& decoration, const MethodArguments& arguments)
    {
        // The space is handed on as given, null included; SpaceOf is not asked here.
        if (NDecorationItem* const item = AsItem(decoration))
            item->SetRotation(arguments.angle, arguments.space);
        return true;
    }

    static bool Reverse(NDecoration& decoration, const MethodArguments&)
    {
        NDecorationItem* const item = AsItem(decoration);
        if (!item)
            return false;
        NiNode& model = *item->GetConnector();
        // The half turn is multiplied on the right, so it goes about each part's own Z axis, and a
        // second call turns the part back. Empty child slots give null and are passed over.
        for (size_t i = 0; i < model.GetChildCount(); i++)
            if (NiAVObject* const part = model.GetAt(i))
                part->SetRotate(part->GetRotate() * NiMatrix3::RotationZ(std::numbers::pi_v<float>));
        UpdatePlaced(model);
        return true;
    }

    static bool CenterAlign(NDecoration& decoration, const MethodArguments& arguments)
    {
        NDecorationItem* const item = AsItem(decoration);
        NDecorationSpace* const space = SpaceOf(decoration, arguments);
        if (!item || !space)
            return false;
        // The connector's offset is taken through the node's rotation and scale and then
        // cancelled. An offset of (1, 0, 0) under a half turn about Z and scale 2 becomes (-2, 0,
        // 0), so the item goes to (2, 0, 0).
        const NiPoint3 middle = item->GetNode()->GetRotate() * item->GetConnector()->GetTranslate();
        return item->SetPosition(-middle * item->GetNode()->GetScale(), space);
    }

    static bool ShowSpace(NDecoration& decoration, const MethodArguments& arguments)
    {
        if (NDecorationSpace* const space = SpaceOf(decoration, arguments))
            space->GetSource().SetCulled(!arguments.visible);
        // The pointer turns into a bool: true when there was a space to show or hide.
        return SpaceOf(decoration, arguments);
    }

    static bool AutoScale(NDecoration& decoration, const MethodArguments&)
    {
        if (NDecorationItem* const item = AsItem(decoration))
            item->KeepOwnSize();
        return AsItem(decoration);
    }

    static bool ZeroConnector(NDecoration& decoration, const MethodArguments&)
    {
        NDecorationItem* const item = AsItem(decoration);
        if (!item)
            return false;
        item->GetConnector()->SetTranslate(0, 0, 0);
        UpdatePlaced(*item->GetConnector());
        return true;
    }

    static bool ChangeColor(NDecoration& decoration, const MethodArguments& arguments)
    {
        if (AsItem(decoration))
            Tint(decoration.GetNode(), { arguments.color, arguments.alpha });
        return AsItem(decoration);
    }

    static bool Highlight(NDecoration& decoration, const MethodArguments&)
    {
        if (AsItem(decoration))
            Tint(decoration.GetNode(), decoration.GetSystem().GetColor(ColorState::Highlight));
        return AsItem(decoration);
    }

    static bool RestoreColor(NDecoration& decoration, const MethodArguments&)
    {
        if (AsItem(decoration))
            RestoreTint(decoration.GetNode());
        return AsItem(decoration);
    }

    // A new method can be found only once it has a row here. Names are matched exactly, case
    // included.
    static constexpr NMethod kMethods[] = { { "Fitting", Fit }, { "Rotation", Rotate }, { "Reverse", Reverse },
        { "CenterAlign", CenterAlign }, { "VisibleSpace", ShowSpace }, { "AutoScale", AutoScale },
        { "ZeroConnector", ZeroConnector }, { "Highlight", Highlight }, { "ChangeColor", ChangeColor },
        { "RestoreColor", RestoreColor } };

    // The pointer leads into the static table, so it stays valid and is not the caller's to
    // delete.
    const NMethod* FindMethod(std::string_view shortName)
    {
        const auto found = std::ranges::find(kMethods, shortName, &NMethod::name);
        return found == std::end(kMethods) ? nullptr : found;
    }
}
