// Brings the files that a "lite" installation lacks while the game already runs. A worker downloads and unpacks them in
// the order of the server's list; a second one what the program looks for meanwhile, and whoever needs it waits. What
// is installed is written down, so that the next start goes on from there.
//
// The installation decides how safe that is. With a "PatchInfo\\PatchKey.txt" nothing unchecked is used: the list is
// signed ("0.lst.sig") and names each packed file's SHA-256 in its seventh column. Without one the list has three to
// six columns, and brings data alone: no program, no script, nothing beside the program or below "PatchInfo". Files go
// to the player's folder alone. A line "<tab>number<tab>17" gives the list a number: none is taken that is lower than
// the last one's.
#pragma once

#include "platform/Http.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <map>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

class NPatch
{
public:
    enum Status : int32_t
    {
        kThere = 1, // or it could not be had: who opens it will see
        kPending = 2,
        kFailed = 3, // no such file anywhere
    };
    enum Mode : int32_t
    {
        kWait = 0,
        kBehind = 1,
    };

    NPatch() = default;
    ~NPatch() { Stop(); }
    NPatch(const NPatch&) = delete;
    NPatch& operator=(const NPatch&) = delete;

    // Asks the server for its list; without an address, that of "PatchInfo\TestURL.txt". False: nothing is patched.
    bool Start(std::string_view address);
    // How long the main thread, which calls this, waits for all files together from now on.
    void SetPatience(std::chrono::milliseconds longest = std::chrono::minutes(1)) { patience = longest; }
    void Stop();                           // what is under way is broken off
    bool IsReady() const { return ready; } // nothing is missing
    int32_t GetProgressPercent() const;

    Status RequestFile(std::u16string_view path, Mode mode);
    // The listed files below the path's folder, if the path is one; a filter is a part of their names.
    std::vector<std::u16string> CollectFolderFiles(std::u16string_view path, std::u16string_view filter = {}) const;

private:
    struct Entry
    {
        std::u16string target, packed;
        std::string name, sha256; // on the server
        int64_t size = 0;
        bool downloaded = false; // of the worker that has it in hand
        bool isInHand = false;   // this and the next four under the lock
        bool installed = false;
        bool isGivenUp = false; // no such file on the server, or none that can be unpacked
        int32_t tries = 0;
        uint32_t triedAt = 0;
    };

    bool FetchList();
    void ParseList(std::string_view text);
    Entry* FindEntry(std::u16string_view path);
    Status Request(Entry& entry, Mode mode);

    void Work(const std::stop_token& stop);
    void ServeRequests(const std::stop_token& stop);
    bool HandleAll(const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&));
    bool Handle(Entry& entry, const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&));
    void GiveUp(Entry& entry, const char* why);
    void TellNoRoom();
    bool Download(Entry& entry, const std::stop_token& stop);
    bool Install(Entry& entry, const std::stop_token& stop);
    enum class Unpacked
    {
        Good,
        Damaged,
        NoRoom,
    };
    Unpacked Unpack(const Entry& entry) const;

    platform::HttpSafety Safety() const;
    void NoteInstalled(const std::u16string& target);
    std::string HashOfInstalled(const std::u16string& target);
    void WriteLog();
    static void FetchFile(const std::u16string& path); // these three for platform::FileSource
    static bool IsFileToCome(const std::u16string& path, bool isWanted);
    static std::vector<std::u16string> ListFolder(const std::u16string& folder);

    struct Installed // what logs tell
    {
        void Read(std::u16string_view log);                   // besides what it knows already
        bool HasOfLauncher(std::u16string_view target) const; // as the list names it
        std::string HashOf(const std::u16string& target) const;

        std::map<std::u16string, std::string> files; // with their SHA-256 if they are small; those of former lists too
        std::vector<std::u16string> launcherPaths;   // as it wrote them, with the folder that it knows the game by
    };

    std::string server;
    std::map<std::u16string, Entry> entries; // by target; only their values change once the worker runs
    std::vector<Entry*> order;
    Installed installed;
    bool isSigned = false, isNoRoomTold = false;
    int32_t unwritten = 0;
    uint32_t writtenAt = 0;

    std::atomic<bool> ready = true;
    std::atomic<int32_t> stepsDone = 0; // two for each file
    std::mutex lock;
    std::condition_variable_any changed;
    std::deque<Entry*> requests;
    std::thread::id mainThread;
    std::chrono::milliseconds patience = std::chrono::minutes(1);
    std::jthread worker, requestWorker;

    friend bool IsGenuineFile(std::u16string_view path);
};

// One for the program; null unless its installation is lite.
NPatch* GetPatcher();
NPatch& CreatePatcher();
void DestroyPatcher();

// A listed file and its neighbours in the folder: are they there? True when nothing is patched.
bool RequestPatchFiles(std::u16string_view path, std::u16string_view filter, NPatch::Mode mode);

// From the installation, or as a signed patch has brought it: nobody else has laid it into the player's folder. For
// small files, on which much depends.
bool IsGenuineFile(std::u16string_view path);

void ForgetPatches(); // what they have brought gives way to a new installation

// So does the player's copy of "PatchInfo\Patch.ini". Comes before anybody asks there which version is installed.
void GiveWayToUpdate(int32_t serviceArea);

// At the program's begin and end: what "PatchInfo\Patch.ini" asks for. False, after a box: the game cannot run.
bool StartPatch(int32_t serviceArea, std::u16string_view address);
void FinishPatch(int32_t serviceArea);
