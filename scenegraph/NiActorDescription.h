// The content of a .kfm file: an actor's model file and its sequences by id.
#pragma once

#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiRefObject.h"

#include <string>
#include <string_view>
#include <vector>

class NiActorDescription : public NiRefObject
{
public:
    struct Transition
    {
        int32_t target = 0;
        uint32_t type = 5; // 5: the default
        float duration = 0;
    };
    struct Sequence
    {
        int32_t id = 0;
        std::string file;   // .kf, relative to this file
        NiFixedString name; // of the sequence in it; empty: the file's base name
        int32_t index = -1; // older files number it instead
        std::vector<Transition> transitions;
    };

    std::string modelFile; // relative to this file
    std::string modelRoot; // may be empty
    float transitionDuration = 0.25f;
    std::vector<Sequence> sequences; // in file order

    const Sequence* Find(int32_t id) const;
    const Sequence* Find(std::string_view name) const; // letter case does not count
    float GetTransitionDuration(int32_t from, int32_t to) const;

    bool Load(std::u16string_view path);                   // false, with a log line, for a missing or strange file
    bool Read(std::string_view bytes, std::string& error); // an error says why; the content is as before then
    std::string Write() const;
    bool Save(std::u16string_view path) const;
};
