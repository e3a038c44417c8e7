// Facts of the characters' sequences that the game needs without their models: lengths, speeds, event times.
#pragma once

#include <cstdint>
#include <span>
#include <string>

class N3DCAnimDataFile
{
public:
    bool Load(const char* path);
    std::span<const int32_t> GetSequences(const char* model);
    const int32_t* FindSequence(const char* model, int32_t id); // null: absent
    float GetSequenceA(const char* model, int32_t id);          // length in seconds
    float GetSequenceB(const char* model, int32_t id);          // speed factor
    float GetSequenceC(const char* model, int32_t id);
    float GetSequenceKey(const char* model, int32_t id, const char* event); // seconds
    std::string GetSequencePair(const char* model, int32_t id, const char* name);
    std::string GetModelSetting(const char* model, const char* name);
};
