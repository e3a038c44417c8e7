// Brings the files that a "lite" installation lacks while the game already runs. A worker downloads and unpacks them in
// the order of the server's list; what the program looks for meanwhile comes first, and whoever needs it waits. What is
// installed is written down, so that the next start goes on from there.
//
// Nothing unchecked is used. The list is signed ("0.lst.sig", with the key of the installation) and names each packed
// file's SHA-256 in its seventh column. Files go to the player's folder alone. A line "<tab>number<tab>17" gives the
// list a number: none is taken that is lower than the last one's.
#pragma once

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <map>
#include <mutex>
#include <set>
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
    void Stop();                           // what is under way is broken off
    bool IsReady() const { return ready; } // nothing is missing
    int32_t GetProgressPercent() const;

    bool IsListed(std::u16string_view path) { return FindEntry(path) != nullptr; }
    Status RequestFile(std::u16string_view path, Mode mode);
    // The listed files below the path's folder, if the path is one; a filter is a part of their names.
    std::vector<std::u16string> CollectFolderFiles(std::u16string_view path, std::u16string_view filter = {}) const;

private:
    struct Entry
    {
        std::u16string target, packed;
        std::string name, sha256; // on the server
        int64_t size = 0;
        bool downloaded = false; // the worker's own
        bool installed = false;  // this and the next two under the lock
        int32_t tries = 0;
        uint32_t triedAt = 0;
    };

    bool FetchList();
    void ParseList(std::string_view text);
    Entry* FindEntry(std::u16string_view path);
    Status Request(Entry& entry, Mode mode);

    void Work(const std::stop_token& stop);
    bool HandleAll(const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&));
    void ServeRequests(const std::stop_token& stop);
    bool Download(Entry& entry, const std::stop_token& stop);
    bool Install(Entry& entry, const std::stop_token& stop);
    static bool Unpack(const Entry& entry);

    void ReadLog(std::u16string_view path);
    void NoteInstalled(const std::u16string& target);
    void WriteLog();
    static void FetchFile(const std::u16string& path); // platform::FileFetcher

    std::string server;
    std::map<std::u16string, Entry> entries; // by target; only their values change once the worker runs
    std::vector<Entry*> order;
    std::set<std::u16string> installed; // those of former lists too
    int32_t unwritten = 0;
    uint32_t writtenAt = 0;

    std::atomic<bool> ready = true;
    std::atomic<int32_t> stepsDone = 0; // two for each file
    std::mutex lock;
    std::condition_variable_any changed;
    std::deque<Entry*> requests;
    std::jthread worker;
};

// One for the program; null unless its installation is lite.
NPatch* GetPatcher();
NPatch& CreatePatcher();
void DestroyPatcher();

// A listed file and its neighbours in the folder: are they there? True when nothing is patched.
bool RequestPatchFiles(std::u16string_view path, std::u16string_view filter, NPatch::Mode mode);

// At the program's begin and end: what "PatchInfo\Patch.ini" asks for. False, after a box: the game cannot run.
bool StartPatch(int32_t serviceArea, std::u16string_view address);
void FinishPatch(int32_t serviceArea);
