// Pieces of shader code by name, from which fragment materials put their programs together. In a file:
//
//     <fragments>
//       <attribute name="FinalColorBright" default="1.0"/>
//       <fragment name="AtMultplyFloat">
//         <in name="iV1" type="float" default="1.0"/> <in name="iV2" type="float"/> <out name="oV" type="float"/>
//         <code>oV = iV1 * iV2;</code>
//       </fragment>
//       <fragment name="Product" like="AtMultplyFloat"/>   the same under another name
//     </fragments>
//
// Types are float, float2 … float4, int4, float4x4, sampler and palette (the bones' rows); code is GLSL, whose
// line breaks get lost: no "//" in it. An attribute is a value that a mesh or the program gives by name, and what it is
// where neither does.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <string>
#include <unordered_map>
#include <vector>

class NiFragmentLibrary : public NiRefObject
{
public:
    struct Parameter
    {
        std::string name, type, defaultValue;
    };
    struct Fragment
    {
        std::string name, code;
        std::vector<Parameter> inputs, outputs;
    };

    // Never null: a file that is missing or broken gives an empty library, and a log line.
    static NiPointer<NiFragmentLibrary> Load(std::u16string_view path);
    bool Read(std::string_view xml);

    const Fragment* Find(const std::string& name) const; // null when there is none
    std::string GetAttributeDefault(const std::string& name) const;
    size_t GetCount() const { return fragments.size(); }

private:
    std::unordered_map<std::string, Fragment> fragments;
    std::unordered_map<std::string, std::string> attributes;
};
