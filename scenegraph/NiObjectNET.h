// An object with a name, named extra data and time controllers: all scene objects and properties.
#pragma once

#include "scenegraph/NiExtraData.h"

#include <span>

class NiTimeController;

class NiObjectNET : public NiObject
{
    NI_ABSTRACT(NiObjectNET, NiObject);

public:
    ~NiObjectNET() override;

    const NiFixedString& GetName() const { return name; }
    void SetName(const NiFixedString& value) { name = value; }

    // --- Extra data: false, and nothing changes, when the name is taken ---
    bool AddExtraData(NiExtraData* data); // under its own name
    bool AddExtraData(const NiFixedString& key, NiExtraData* data);
    NiExtraData* GetExtraData(const NiFixedString& key) const
    {
        for (const auto& entry : extraData)
            if (entry.key == key)
                return entry.data;
        return nullptr;
    }
    template <class T>
    T* GetExtraData(const NiFixedString& key) const // null also for data of another kind
    {
        return NiCast<T>(GetExtraData(key));
    }
    bool RemoveExtraData(const NiFixedString& key);

    struct ExtraDataEntry
    {
        NiFixedString key;
        NiPointer<NiExtraData> data;
    };

    // --- Controllers: a chain; the first runs first ---
    NiTimeController* GetControllers() const { return controllers; }
    void PrependController(NiTimeController* controller); // NiTimeController::SetTarget does it
    void RemoveController(NiTimeController* controller);
    template <class T>
    T* GetController() const;

    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    NiObjectNET() = default;
    NiObjectNET(const NiObjectNET&) = default;
    void CloneParts(NiCloningProcess&) override;
    void UpdateControllers(float time);

private:
    NiFixedString name;
    std::vector<ExtraDataEntry> extraData;
    NiPointer<NiTimeController> controllers;
};

#include "scenegraph/NiTimeController.h"

template <class T>
T* NiObjectNET::GetController() const
{
    for (NiTimeController* controller = controllers; controller; controller = controller->GetNext())
        if (T* found = NiCast<T>(controller))
            return found;
    return nullptr;
}
