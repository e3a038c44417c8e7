// Emoticons (table 0) over a character's head, and gestures (table 1): sitting, searching, working, fishing.
#pragma once

#include "core/WhoIds.h"
#include "engine/Char3DKey.h"
#include "scenegraph/NiPoint3.h"

#include <array>
#include <cstdint>
#include <string>

class cltCharClient;
class cltCharCommon;
class cltPersonInfoChild;

class cltEmoManager
{
public:
    static constexpr int32_t kEntries = 32;
    enum Table : int32_t
    {
        kEmoticons = 0,
        kGestures = 1,
    };
    struct Range
    {
        int32_t from = 0, to = 0;
    };

    cltEmoManager(); // reads the tables

    const char16_t* GetName(int32_t table, int32_t id) const; // null when there is none, as all others answer 0
    int32_t GetValue(int32_t table, int32_t id) const;
    Range GetRange(int32_t table, int32_t id) const;
    int32_t GetOption1(int32_t table, int32_t id) const { return GetOption(table, id, 0); }
    int32_t GetOption2(int32_t table, int32_t id) const { return GetOption(table, id, 1); }
    int32_t GetOption3(int32_t table, int32_t id) const { return GetOption(table, id, 2); }
    int32_t FindAnimationByCategory(int32_t category) const; // -1
    bool IsOwned(cltPersonInfoChild* person, int32_t table, int32_t id) const;

    void Request(CharSlot slot, int32_t table, int32_t id, bool on);         // asks the server
    void ToggleState(cltCharClient& character, int32_t gesture);             // … though the gesture has a dialog
    static void RequestState(cltCharCommon& character, int32_t state);       // a gesture's category; 0: none any more
    void Play(cltCharClient* character, int32_t table, int32_t id, bool on); // once it has agreed
    void ShowOver(const Char3DKey& figure, int32_t emoticon, bool on);       // in the world that is shown

private:
    enum Processing : uint8_t
    {
        kState = 0, // lasts until the next gesture
        kSearch = 1,
        kDialog = 2,
        kNoProcessing = 255,
    };
    struct Entry
    {
        bool isKnown = false;
        std::u16string name;
        int32_t value = 0;
        int32_t values[2] = {};
        uint8_t options[3] = { 255, 255, 0 };
        int32_t sound = -1;
        // Gestures
        int32_t category = 0;
        int32_t startIcon = -1, stopIcon = -1;
        uint8_t processing = kNoProcessing;
        // Emoticons
        uint32_t flags = 0;
        std::string model, file;
        NiPoint3 offset;
        bool isLoaded = false;
    };

    const Entry* Find(int32_t table, int32_t id) const;
    int32_t GetOption(int32_t table, int32_t id, int32_t option) const;
    void LoadAnimations();
    void LoadEmoticons();
    void ToggleState(cltCharClient& character, const Entry& gesture);
    void Search(cltCharClient& character, const Entry& gesture);

    std::array<std::array<Entry, kEntries>, 2> entries;
    uint32_t lastSearch = 0;
};
