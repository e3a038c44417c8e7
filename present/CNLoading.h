// The picture and tip that cover the screen while a map loads.
#pragma once

#include "present/CNScreenTexture.h"

#include <array>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

class CNLoading
{
public:
    CNLoading();

    // Shows the picture at once and returns; the main loop draws it on until Hide. Test IsShown first.
    void ShowLoadingScreen(int32_t frames);
    void ShowHousingLoadingScreen(int32_t frames);
    void Draw(bool standalone);      // true: with a frame of its own
    void EndWhenLoaded(bool loaded); // once a frame; the picture stays for another second
    void Hide();
    void GiveBackMemoryLater(); // once a frame while hidden
    bool IsShown() const { return shown; }
    void RequestPreserve() { preserve = true; }
    bool TakePreserveRequest() { return std::exchange(preserve, false); }

    // The pictures of the first group whose limit the level does not pass, else of the last.
    const std::vector<std::string>* FindGroup(int32_t level) const;

private:
    struct Group
    {
        int32_t levelLimit = 0;
        std::vector<std::string> names;
    };

    void ReadTables();
    std::string ChooseFiles() const; // with %d for the tile's number
    bool Show(const std::string& files, const std::vector<int32_t>& tips);

    std::array<CNScreenTexture, 4> tiles;
    std::vector<Group> groups;
    std::vector<std::string> housingNames;
    std::vector<int32_t> tips, housingTips; // game-tip texts
    int32_t tip = 0;
    uint32_t loadedAt = 0; // client clock; 0 while something loads
    uint32_t grownAt = 0;  // 0 when nothing more is to be given back
    uint64_t programs = 0; // that had been compiled by the last picture
    bool shown = false, preserve = false;
};
