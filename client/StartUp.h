// What happens before there is a window: the command line, the launch string of the portal, the mode file, and what old
// versions have left behind.
#pragma once

#include "game/LaunchInfo.h"

#include <optional>
#include <span>
#include <string>
#include <string_view>

enum AccountProvider : uint8_t
{
    kProviderOwn = 0, // the maker's accounts
    kProviderVokk = 1,
    kProviderMosku = 2,
    kProviderTulvane = 3,
    kProviderChina = 76,
    kProviderObrenta = 78,
    kProviderTovu = 122,
    kProviderTaiwan = 129,
};

// Web address, launch string and automatic server entry from the program's arguments.
LaunchInfo ReadArguments(std::span<const std::u16string> arguments);

// The account provider that the edition and the launch string's suffix stand for.
void FindAccountProvider(LaunchInfo& launch, int32_t serviceArea);

// A Windows language number: what servers know the player's system by, and what an edition is made for.
uint16_t GetSystemLanguageId(int32_t serviceArea);
bool IsSystemSupported(int32_t serviceArea);

// Settles the launch string and cleans up. False, after a box that says why, when the program must end.
bool PrepareStart(LaunchInfo& launch, int32_t serviceArea);

struct GameMode // "GameMode.txt"
{
    enum Mode : int32_t
    {
        kTool = 1,
        kClient = 2,
    };

    int32_t mode = kClient;
    int32_t second = 0;
    int32_t serverMode = 0;
    int32_t keepServerInfo = 0;
};
std::optional<GameMode> ReadGameModeFile(); // nothing, after a box, unless it asks for the client
bool WriteGameModeFile(int32_t mode, int32_t second);
