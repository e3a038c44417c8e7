/*
 * Manages an object's extra data, a list of keys without doubles, and its time controllers, a
 * linked chain that holds each next one by reference. The controllers point back at their target,
 * so attaching, removing, cloning and loading must all keep that link in step. Loading takes two
 * steps: Stream reads the references, and OnLoaded files and checks them once the objects are
 * there.
 */
#include "scenegraph/NiObjectNET.h"

#include "scenegraph/NiArchive.h"

#include <algorithm>

NiObjectNET::~NiObjectNET()
{
    // Controllers can outlive their target when others hold them.
    for (NiTimeController* controller = controllers; controller; controller = controller->next)
        if (controller->target == this)
            controller->target = nullptr;
}

bool NiObjectNET::AddExtraData(NiExtraData* data) { return data && AddExtraData(data->GetName(), data); }

bool NiObjectNET::AddExtraData(const NiFixedString& key, NiExtraData* data)
{
    if (!data || GetExtraData(key))
        return false;
    if (data->GetName().IsEmpty())
        data->SetName(key);
    extraData.push_back({ key, data });
    return true;
}

bool NiObjectNET::RemoveExtraData(const NiFixedString& key)
{
    return std::erase_if(extraData, [&](const ExtraDataEntry& entry) { return entry.key == key; }) > 0;
}

void NiObjectNET::PrependController(NiTimeController* controller)
{
    if (!controller)
        return;
    controller->next = controllers;
    controller->target = this;
    controllers = controller;
}

void NiObjectNET::RemoveController(NiTimeController* controller)
{
    for (NiPointer<NiTimeController>* link = &controllers; *link; link = &(*link)->next)
        if (link->Get() == controller)
        {
            // The chain may hold the last reference, and the controller's own fields are still
            // needed after its link is overwritten.
            const NiPointer<NiTimeController> removed = controller;
            *link = NiPointer<NiTimeController>(removed->next);
            removed->next = nullptr;
            removed->target = nullptr;
            return;
        }
}

void NiObjectNET::UpdateControllers(float time)
{
    // A controller may take itself off.
    for (NiPointer<NiTimeController> controller = controllers; controller;)
    {
        // Fetched before the update, because RemoveController clears the next link.
        const NiPointer<NiTimeController> next = controller->next;
        controller->Update(time);
        controller = next;
    }
}

void NiObjectNET::CloneParts(NiCloningProcess& cloning)
{
    for (ExtraDataEntry& entry : extraData)
        entry.data = cloning.Clone(entry.data);

    // The plain copy still shares the source's chain, which must stay whole. The clones are
    // therefore hung on a fresh chain, always at its end, to keep the order: A, B, C with B not
    // copyable becomes the clones of A and C.
    const NiPointer<NiTimeController> sources = std::exchange(controllers, nullptr);
    NiPointer<NiTimeController>* last = &controllers;
    for (const NiTimeController* source = sources; source; source = source->next)
    {
        const NiPointer<NiTimeController> clone = cloning.Clone(source);
        if (clone == source)
            continue; // a kind that cannot be copied stays with its own target
        clone->target = this;
        *last = clone;
        last = &clone->next;
    }
}

void NiObjectNET::Stream(NiArchive& io)
{
    io(name);
    std::vector<NiPointer<NiExtraData>> list;
    for (const ExtraDataEntry& entry : extraData)
        list.push_back(entry.data);
    io.RefList(list);
    if (io.IsReading())
    {
        // The keys stay empty until OnLoaded. They are not stored, so data that was added under a
        // key other than its name is found by its name after loading.
        extraData.clear();
        for (const auto& data : list)
            if (data)
                extraData.push_back({ {}, data }); // its name comes with its own block
    }
    io.Ref(controllers);
}

void NiObjectNET::OnLoaded()
{
    std::vector<ExtraDataEntry> loaded = std::exchange(extraData, {});
    // The first of several with the same name is kept; AddExtraData turns the later ones away.
    for (const ExtraDataEntry& entry : loaded)
        AddExtraData(entry.data);
    // Whatever the file says: the owner is the target, and one that is made for other kinds of objects is dropped.
    for (NiPointer<NiTimeController>* link = &controllers; *link;)
    {
        NiTimeController& controller = **link;
        // When one is dropped, link stays where it is and now holds the following controller,
        // which is tested next.
        if (controller.IsTargetKind(*this))
        {
            controller.target = this;
            link = &controller.next;
        }
        else
            *link = NiPointer<NiTimeController>(controller.next);
    }
}
