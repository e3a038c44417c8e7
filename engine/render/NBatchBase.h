// Draws what a culling process found in an order of its own, so that geometry with like materials and textures comes
// together. Geometry says by its extra data "?BatchKey" where it belongs; what has no key, or is just now see-through,
// goes the usual way.
//
// The owner's class says which key counts: class NDoodadGroup : public NTBatch<NDoodadGroupKey>.
#pragma once

#include "base/NProfiler.h"
#include "scenegraph/NiExtraData.h"
#include "scenegraph/NiRenderObject.h"
#include "scenegraph/NiRenderer.h"

#include <map>

class NBatchBase : public NiRefObject
{
public:
    class SearchKey : public NiExtraData
    {
        NI_ABSTRACT(SearchKey, NiExtraData);

    public:
        SearchKey() { SetName(GetKeyName()); }
        uint32_t batchable = 1;
    };
    static const NiFixedString& GetKeyName(); // "?BatchKey"

    virtual void DoRender(NiVisibleArray& visible);

protected:
    virtual void ClearOldData() = 0;
    virtual void AddToBatch(const SearchKey& key, NiRenderObject& geometry) = 0;
    virtual void GroupRendering(NiRenderer& renderer) = 0;
    virtual SearchKey* GetSearchKey(NiRenderObject& geometry) = 0; // null: not in a batch now

private:
    NiVisibleArray unbatched;
};

// Keys order by operator<, field by field; Key::kSection names the profile section.
template <class Key>
class NTBatch : public NBatchBase
{
public:
    class SearchKeyImpl : public SearchKey
    {
        NI_OBJECT(SearchKeyImpl, SearchKey);

    public:
        SearchKeyImpl() = default;
        explicit SearchKeyImpl(const Key& key) : key(key) {}
        Key key;
    };

protected:
    void ClearOldData() override { batch.clear(); }
    void AddToBatch(const SearchKey& key, NiRenderObject& geometry) override
    {
        batch.emplace(static_cast<const SearchKeyImpl&>(key).key, &geometry);
    }
    void GroupRendering(NiRenderer& renderer) override
    {
        PROFILE(Key::kSection);
        ordered.clear();
        for (const auto& [key, geometry] : batch)
            ordered.push_back(geometry);
        renderer.DrawInOrder(ordered);
    }

private:
    std::multimap<Key, NiRenderObject*> batch; // equal keys stay in the order of their coming
    std::vector<NiRenderObject*> ordered;
};
