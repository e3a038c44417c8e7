/*
 * Keeps a doodad's description and its model in step: the setters write the description first and
 * touch the model only when there is one, so that changes made without a model show once
 * ApplyPlace runs on the next one.
 */
#include "engine/scene/NDoodadInstObject.h"

#include "core/Format.h"
#include "engine/world/GridUnits.h"
#include "scenegraph/NiNode.h"

#include <cmath>
#include <cstdlib>

void NDoodadInstObject::ReleaseModel()
{
    if (model && model->GetParent())
        model->GetParent()->DetachChild(model);
    model = nullptr;
    // Opens the claim again, so that the next block to load can supply a model.
    claimed = false;
}

void NDoodadInstObject::SetPosition(const NiPoint3& position)
{
    desc.x = position.x;
    desc.y = position.y;
    desc.z = position.z;
    if (model)
        model->SetTranslate(position);
}

void NDoodadInstObject::SetRotation(float x, float y, float z)
{
    desc.rotation[0] = x;
    desc.rotation[1] = y;
    desc.rotation[2] = z;
    ApplyPlace();
}

void NDoodadInstObject::SetScale(float scale)
{
    desc.scale = scale;
    if (model)
        model->SetScale(std::abs(scale) * kModelScale);
}

void NDoodadInstObject::ApplyPlace()
{
    if (model)
        desc.ApplyTo(*model);
}

// The angles turn clockwise, seen against the axis.
void DoodadDesc::ApplyTo(NiAVObject& model) const
{
    model.SetTranslate(x, y, z);
    model.SetRotate(
        NiMatrix3::RotationX(-rotation[0]) * NiMatrix3::RotationY(-rotation[1]) * NiMatrix3::RotationZ(-rotation[2]));
    model.SetScale(std::abs(scale) * kModelScale); // below 0 it would be inside out
}

NiExDooadInstID::NiExDooadInstID(uint32_t id, int32_t owner)
    : NiIntegerExtraData(int32_t(id)), owner(owner), text(Format("##%02d_%u", owner, id))
{
}

int32_t ParseInstanceCode(const char* nodeName)
{
    const std::string_view name = nodeName;
    // For "##11_100230017" end is 4 and mark is 0, so atoi starts behind the mark and stops at the
    // underscore: 11. A mark behind the first underscore does not count.
    const size_t end = name.find('_'), mark = name.substr(0, end).find("##");
    return end == name.npos || mark == name.npos ? 0 : std::atoi(nodeName + mark + 2);
}
