/*
 * Answers the sequence table's interface without a table: nothing is parsed or looked up, and the
 * parameters have no names because they are not read. Each method passes its qualified name to
 * NOT_BUILT and returns the result.
 */
#include "core/NotBuilt.h"
#include "engine/world/N3DCAnimDataFile.h"

bool N3DCAnimDataFile::Load(const char*) { return NOT_BUILT("N3DCAnimDataFile::Load"); }
// The result of NOT_BUILT has to convert to a span here, and to bool, float, a pointer and
// std::string elsewhere.
std::span<const int32_t> N3DCAnimDataFile::GetSequences(const char*)
{
    return NOT_BUILT("N3DCAnimDataFile::GetSequences");
}
const int32_t* N3DCAnimDataFile::FindSequence(const char*, int32_t)
{
    return NOT_BUILT("N3DCAnimDataFile::FindSequence");
}
float N3DCAnimDataFile::GetSequenceA(const char*, int32_t) { return NOT_BUILT("N3DCAnimDataFile::GetSequenceA"); }
float N3DCAnimDataFile::GetSequenceB(const char*, int32_t) { return NOT_BUILT("N3DCAnimDataFile::GetSequenceB"); }
float N3DCAnimDataFile::GetSequenceC(const char*, int32_t) { return NOT_BUILT("N3DCAnimDataFile::GetSequenceC"); }
float N3DCAnimDataFile::GetSequenceKey(const char*, int32_t, const char*)
{
    return NOT_BUILT("N3DCAnimDataFile::GetSequenceKey");
}
std::string N3DCAnimDataFile::GetSequencePair(const char*, int32_t, const char*)
{
    return NOT_BUILT("N3DCAnimDataFile::GetSequencePair");
}
std::string N3DCAnimDataFile::GetModelSetting(const char*, const char*)
{
    return NOT_BUILT("N3DCAnimDataFile::GetModelSetting");
}
