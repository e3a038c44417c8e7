#pragma once

#include <vector>

class NiRenderObject;

// What a culling process found, in scene order. Plain pointers: nothing of the scene may be released until it is drawn.
class NiVisibleArray
{
public:
    size_t GetCount() const { return objects.size(); }
    NiRenderObject& GetAt(size_t index) const { return *objects[index]; }
    void Add(NiRenderObject& object) { objects.push_back(&object); }
    void RemoveAll() { objects.clear(); }
    bool IsEmpty() const { return objects.empty(); }
    auto begin() const { return objects.begin(); }
    auto end() const { return objects.end(); }

private:
    std::vector<NiRenderObject*> objects;
};
