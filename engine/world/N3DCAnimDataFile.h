// Facts of the characters' sequences that the game needs without their models: lengths, speeds, event times. Names are
// compared without regard to letter case.
#pragma once

#include <cstdint>
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class N3DCAnimDataFile
{
public:
    struct Sequence
    {
        int32_t id = 0;
        float a = 0, b = 1, c = 0; // length in seconds, speed factor, and a third
        std::map<std::string, float, std::less<>> keys;
        std::map<std::string, std::string, std::less<>> pairs;
    };

    bool Load(const char* path); // false, with a log line, for a missing or broken file
    bool Read(std::string_view bytes, std::string& error);

    std::span<const Sequence> GetSequences(std::string_view model) const;
    const Sequence* FindSequence(std::string_view model, int32_t id) const; // null: absent

    // Without the sequence: 0, a speed factor of 1, no text.
    float GetSequenceA(std::string_view model, int32_t id) const;
    float GetSequenceB(std::string_view model, int32_t id) const;
    float GetSequenceC(std::string_view model, int32_t id) const;
    float GetSequenceKey(std::string_view model, int32_t id, std::string_view event) const;       // seconds
    const char* GetSequencePair(std::string_view model, int32_t id, std::string_view name) const; // null: absent
    const char* GetModelSetting(std::string_view model, std::string_view name) const;             // null: absent

private:
    struct Model
    {
        std::vector<Sequence> sequences;
        std::map<std::string, std::string, std::less<>> settings;
    };
    const Model* FindModel(std::string_view name) const;

    std::map<std::string, Model, std::less<>> models;
};
