/*
 * Keeps dialog places as pixels in memory and as shares of the screen on disk. Get loads them
 * once; Bind ties a named place to a window id, by which SetValue and StorePosition then find it.
 * Save first takes the positions of open dialogs, then writes two files in which equal line
 * numbers belong together.
 */
#include "present/DlgPosStore.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "platform/File.h"
#include "present/ScreenSpace.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <cstdio>
#include <sstream>

static constexpr std::u16string_view kNamesFile = u"Config/DlgPosName.dat", kPlacesFile = u"Config/DlgPos.dat";

// The first call loads the files and turns shares into pixels at once, so the screen size must be
// known by then.
DlgPosStore& DlgPosStore::Get()
{
    static DlgPosStore store = []
    {
        DlgPosStore loaded;
        loaded.Load();
        return loaded;
    }();
    return store;
}

// Two files: line by line the names, and the places as shares of the screen.
void DlgPosStore::Load()
{
    static constexpr const char* kNames[] = { "dialog_setting", "dialog_NotifyGetItem", "dialog_NotifyMsg",
        "dialog_RareItem", "dialog_GetPackItem", "dialog_GetPackSelect", "dialog_BattleCharMenu", "dialog_CelebrateMsg",
        "dialog_Chat" };
    places.clear();
    for (const char* const name : kNames)
        places.push_back({ .name = name });
    std::istringstream names(platform::ReadFile(kNamesFile).value_or("")),
        lines(platform::ReadFile(kPlacesFile).value_or(""));
    const Size screen = GetScreenSize();
    // Both files advance together, so an unknown name still uses up its place line and later pairs
    // stay aligned.
    for (std::string name, line; std::getline(names, name) && std::getline(lines, line);)
    {
        const auto place = std::ranges::find(places, name.substr(0, name.find_first_of(" \r")), &Place::name);
        float x = 0, y = 0;
        int32_t value = 0;
        // The third number is optional: "0.5, 0.25" fills two fields, which on a 1024 by 768
        // screen gives 512 and 192 with value 0.
        if (place == places.end() || std::sscanf(line.c_str(), "%f, %f, %d", &x, &y, &value) < 2)
            continue;
        place->x = x * float(screen.width);
        place->y = y * float(screen.height);
        place->value = value;
    }
}

DlgPosStore::Place* DlgPosStore::Find(WindowId dialogId)
{
    const auto found = std::ranges::find(places, dialogId, &Place::dialogId);
    // Save takes an empty id as not bound, so an empty id must find no place here.
    return !dialogId || found == places.end() ? nullptr : &*found;
}

int32_t DlgPosStore::Bind(WindowId dialogId, const char* name)
{
    // The first binding holds: an id that is already bound gets its stored value back, whatever
    // name comes with it.
    if (const Place* const known = Find(dialogId))
        return known->value;
    const auto place = std::ranges::find(places, name, &Place::name);
    if (!dialogId || place == places.end())
        return 0;
    place->dialogId = dialogId;
    return place->value;
}

void DlgPosStore::SetValue(WindowId dialogId, int32_t value)
{
    if (Place* const place = Find(dialogId))
        place->value = value;
}

void DlgPosStore::StorePosition(WindowId dialogId, float x, float y, float width, float height)
{
    constexpr float kMargin = 10;
    Place* const place = Find(dialogId);
    if (!place)
        return;
    const Size screen = GetScreenSize();
    // Only the top left corner is tested: with screen width 1024 and dialog width 200, x 1100
    // becomes 824, while 1000 stays.
    place->x = x < 0 ? kMargin : x > float(screen.width) ? float(screen.width) - width : x;
    place->y = y < 0 ? kMargin : y > float(screen.height) ? float(screen.height) - height : y;
}

void DlgPosStore::Save()
{
    std::string names, lines;
    const Size screen = GetScreenSize();
    for (const Place& place : places)
    {
        // A place loaded with x of zero or more is written back even if its dialog was not bound
        // in this run.
        if (!place.dialogId && place.x < 0 && place.value <= 0)
            continue;
        // StorePosition changes the very element that place refers to, so the shares below come
        // from the fresh position.
        if (const CDialogInterface* const dialog = pclClient->GetDialog(place.dialogId))
            StorePosition(place.dialogId, float(dialog->GetX()), float(dialog->GetY()), float(dialog->GetWidth()),
                float(dialog->GetHeight()));
        names += place.name + "\n";
        const float x = screen.width > 0 ? place.x / float(screen.width) : 0,
                    y = screen.height > 0 ? place.y / float(screen.height) : 0;
        lines += place.value > 0 ? Format("%f, %f, %d\n", double(x), double(y), place.value)
                                 : Format("%f, %f\n", double(x), double(y));
    }
    platform::MakeFolders(u"Config");
    platform::WriteFile(kNamesFile, names);
    platform::WriteFile(kPlacesFile, lines);
}
