/*
 * Fetches a list of files from a patch server, then downloads, unpacks and logs them while the
 * game already runs. Start reads the logs and the list and starts two threads: one goes through
 * the whole list until nothing is left, the other serves files that the game asks for through the
 * platform's file source. Both pass through Handle, which gives an entry to one thread at a time.
 * The lock guards the flags and the request queue, and changed wakes whoever waits for either.
 * Entries stay in place from Start to Stop, since order and requests point at them.
 */
#include "patcher/NPatch.h"

#include "base/Directories.h"
#include "base/Hashes.h"
#include "base/NDataReader.h"
#include "base/NLzmaFileCompressor.h"
#include "base/NZlibFileCompressor.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/Clock.h"
#include "platform/CodePage.h"
#include "platform/Http.h"
#include "platform/MissingFile.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "platform/TextFile.h"
#include "platform/Turn.h"

#include <algorithm>
#include <charconv>
#include <memory>

static constexpr char16_t kDownloads[] = u"Downloaded Patches\\", kList[] = u"Downloaded Patches\\0.lst";
static constexpr char16_t kKey[] = u"PatchInfo\\PatchKey.txt";
static constexpr char16_t kOwnLog[] = u"Log Files\\NPatch_installed.log";
static constexpr char16_t kLauncherLog[] = u"Log Files\\NPatch_Launcher_installed.log";
// Both the worker's rest between two rounds and the time for which Request does not ask again for
// a file that has just failed.
static constexpr uint32_t kRetryPause = 30'000; // milliseconds
static constexpr size_t kSmallFile = 1 << 20;

// As the list's entries are found; empty for a path that leads out of the game's folder.
static std::u16string KeyOf(std::u16string_view path)
{
    // Lower case makes different spellings of a path one key, and callers take the empty string
    // for a refusal.
    return LowerCase(platform::FullPath(path).value_or(std::u16string()));
}

// For who tries a server out: the last line counts, and remarks do not.
static std::string ReadTestAddress()
{
    std::string address;
    NDataReader table;
    if (table.Load(u"PatchInfo\\TestURL.txt"))
        for (std::u16string_view cell; !table.IsEnd(); table.NextLine())
            if (table.ReadRow(cell))
                address = ToUtf8(TrimBlanks(cell));
    return address;
}

// --- Beginning and end -----------------------------------------------------------------------------------------------

bool NPatch::Start(std::string_view address)
{
    server = address.empty() ? ReadTestAddress() : std::string(address);
    if (server.empty())
        return false;
    // Both logs must be read before the list, because ParseList marks an entry as installed by
    // looking into them.
    installed.Read(kLauncherLog);
    installed.Read(kOwnLog);
    if (!FetchList())
        return false;
    ready = false;
    mainThread = std::this_thread::get_id();
    static constexpr platform::FileSource source = { &FetchFile, &IsFileToCome, &ListFolder };
    // Set before the worker starts: Work takes the source away once everything is in, and setting
    // it later could bring it back after that.
    platform::SetFileSource(&source);
    worker = std::jthread([this](const std::stop_token& stop) { Work(stop); });
    requestWorker = std::jthread([this](const std::stop_token& stop) { ServeRequests(stop); });
    return true;
}

void NPatch::Stop()
{
    // No new questions come in from here on. Then the threads are told to stop and woken, and must
    // be joined before the containers are cleared, because they still hold pointers to entries.
    // After a refused Start they are not joinable, and only the clearing remains.
    platform::SetFileSource(nullptr);
    for (std::jthread* const thread : { &worker, &requestWorker })
        thread->request_stop();
    changed.notify_all();
    for (std::jthread* const thread : { &worker, &requestWorker })
        if (thread->joinable())
            thread->join();
    entries.clear();
    order.clear();
    requests.clear();
    installed.files.clear();
}

int32_t NPatch::GetProgressPercent() const
{
    // A file is worth two steps, one for the download and one for the installation. With 10 files,
    // 4 installed and 1 more downloaded, that is 9 * 100 / 20 = 45. An empty list counts as
    // complete and avoids a division by zero.
    return order.empty() ? 100 : int32_t(int64_t(stepsDone) * 100 / (2 * int64_t(order.size())));
}

// --- The list --------------------------------------------------------------------------------------------------------

// "<tab>number<tab>17": since its first cell is empty, the line is nobody's file. 0: the list has none.
static int64_t NumberOf(std::string_view list)
{
    constexpr std::u16string_view mark = u"\tnumber\t";
    const std::u16string whole = platform::FromCodePage(list);
    for (const std::u16string_view line : Split(whole, u"\r\n"))
        if (line.starts_with(mark))
            return ParseInteger(line.substr(mark.size()));
    return 0;
}

// Each check refuses with a prompt before ParseList fills anything: the list must arrive, and with
// a key it must also be well signed and not older than the last one. Start goes on only after
// true.
bool NPatch::FetchList()
{
    const auto refuse = [](std::u16string_view why)
    {
        platform::ShowPrompt(u"경고", why);
        return false;
    };
    // The key comes with the installation: no download can replace it.
    std::string key;
    // The installed key alone decides whether lists must be signed. If there is a copy among the
    // user's files too, key stays empty and is not read at all. This has to come before the first
    // request, since Safety() depends on isSigned.
    isSigned = !platform::FindInstalledPath(kKey).empty();
    if (isSigned && platform::FindUserPath(kKey).empty())
        key = platform::ReadFile(kKey).value_or("").substr(0, 64);
    const platform::HttpAnswer list = platform::HttpGet(server + "/0/0.lst", std::chrono::seconds(15), Safety());
    if (!list.IsOk())
    {
        LogError("patch: no list from %s: %d %s", server, list.status, list.error);
        return refuse(u"0.lst 파일이 존재하지 않습니다. 확인바랍니다.");
    }
    if (!isSigned)
        LogWarning("patch: the list is not signed, so it brings data alone");
    else if (const platform::HttpAnswer signature = platform::HttpGet(server + "/0/0.lst.sig");
             !signature.IsOk() || !IsSignedBy(key, list.body, signature.body))
        return refuse(u"0.lst 파일의 서명이 올바르지 않습니다.");
    // An old list is well signed, too, and would bring old faults back. Each edition counts its own.
    const std::u16string counter =
        Format(u"PatchListNumber-%d-%.8s", platform::EditionNumber(u"ServiceArea").value_or(0), Sha256Hex(key));
    const int64_t number = isSigned ? NumberOf(list.body) : 0;
    // An equal number passes, so the same list can be read at each start: after 17, another 17 is
    // accepted and 16 is refused. A signed list without a number counts as 0 and passes only while
    // no higher number is stored.
    if (isSigned && number < ParseInteger(platform::SettingText(platform::kProgramSettings, counter).value_or(u"0")))
        return refuse(u"0.lst 파일이 이전 것보다 오래되었습니다.");
    ParseList(list.body);
    if (order.empty()) // half an installation must not pass for whole
        return refuse(u"0.lst 파일이 존재하지 않습니다. 확인바랍니다.");
    // Stored only now, so that a list which was refused or brought no entries does not raise the
    // number.
    if (number > 0)
        platform::SetSetting(platform::kProgramSettings, counter, Format(u"%d", number));
    platform::MakeFolders(kDownloads);
    platform::WriteFile(kList, list.body);
    return true;
}

platform::HttpSafety NPatch::Safety() const
{
    return isSigned ? platform::HttpSafety::Encrypted : platform::HttpSafety::Any;
}

// What an unsigned list may bring: data, below the folders of the data.
static bool IsData(std::u16string_view target)
{
    constexpr std::u16string_view programs[] = { u".exe", u".dll", u".so", u".com", u".bat", u".cmd", u".sh", u".ocx",
        u".py", u".nut", u".seed" };
    // The key of "x" less one character is as long as the game's folder with its backslash, so the
    // rest is the path inside it: "data\a.txt" for "c:\game\data\a.txt". The minimum keeps substr
    // from throwing when the target is shorter.
    const std::u16string_view inside = target.substr(std::min(target.size(), KeyOf(u"x").size() - 1));
    // A file directly in the game's folder has no backslash left and is refused, whatever its
    // ending.
    return ContainsText(inside, u"\\") &&
           std::ranges::none_of(programs, [&](std::u16string_view ending) { return target.ends_with(ending); });
}

void NPatch::ParseList(std::string_view text)
{
    // Plain and Signed are no columns but the number of cells that a line needs: 3 without a
    // signature, and 7 with one, so that the hash in cell 6 exists.
    enum Column
    {
        Name,
        Target,
        PackedSize,
        Plain,
        Sha256 = 6,
        Signed
    };
    const std::u16string whole = platform::FromCodePage(text), downloads = KeyOf(kDownloads);
    const std::u16string patchInfo = KeyOf(u"PatchInfo\\");
    for (const std::u16string_view line : Split(whole, u"\r\n"))
    {
        const std::vector<std::u16string_view> cells = Split(line, u"\t");
        if (cells.size() < size_t(isSigned ? Signed : Plain) || cells[Name].empty() || cells[Target].empty() ||
            cells[PackedSize].empty())
            continue;
        Entry entry;
        entry.target = KeyOf(cells[Target]);
        entry.packed = KeyOf(kDownloads + std::u16string(cells[Name]));
        if (entry.target.starts_with(patchInfo)) // the installation's own
            continue;
        // The name is checked as well as the target: with "..\" in it, the packed file could
        // otherwise land outside the folder of downloads.
        if (entry.target.empty() || !entry.packed.starts_with(downloads + u"\\") ||
            (!isSigned && !IsData(entry.target)))
        {
            LogWarning("patch: \"%s\" is no place for a file", line);
            continue;
        }
        entry.name = platform::ToCodePage(cells[Name]);
        if (isSigned)
            entry.sha256 = ToUtf8(LowerCase(cells[Sha256]));
        entry.size = ParseInteger(cells[PackedSize]);
        // Only an exact size counts, so a download that broke off or belongs to another list is
        // fetched anew.
        entry.downloaded = platform::FileSize(entry.packed) == entry.size;
        entry.installed = installed.files.contains(entry.target) || installed.HasOfLauncher(cells[Target]);
        // Of several lines for one target the first wins; the others must neither enter order nor
        // add steps, or the percentage would be wrong.
        const auto [place, isNew] = entries.try_emplace(entry.target, entry);
        if (!isNew)
            continue;
        order.push_back(&place->second);
        // Work of earlier runs counts at once: 2 for an installed file, 1 for one that is only
        // downloaded, otherwise 0.
        stepsDone += entry.installed ? 2 : entry.downloaded;
    }
}

// --- The worker ------------------------------------------------------------------------------------------------------

static thread_local bool isWorker = false; // it looks for its own files

// A round first downloads all it can and then installs. Files given up count as done, so they do
// not keep ready from being set; after other failures the next round follows a pause.
void NPatch::Work(const std::stop_token& stop)
{
    isWorker = true;
    while (!stop.stop_requested())
    {
        HandleAll(stop, &NPatch::Download);
        if (HandleAll(stop, &NPatch::Install))
        {
            WriteLog();
            platform::SetFileSource(nullptr);
            {
                // Set under the lock, so that a thread which has just checked ready and is about
                // to wait cannot miss the notification.
                const std::lock_guard guard(lock);
                ready = true;
            }
            changed.notify_all();
            return;
        }
        std::unique_lock guard(lock);
        // The condition is never true, so notifications about other files do not cut the pause
        // short; a stop does.
        changed.wait_for(guard, stop, std::chrono::milliseconds(kRetryPause), [] { return false; });
    }
    WriteLog();
}

// What is wanted at once has a connection of its own: the worker may have hours to go.
void NPatch::ServeRequests(const std::stop_token& stop)
{
    isWorker = true;
    std::unique_lock guard(lock);
    while (changed.wait(guard, stop, [this] { return !requests.empty() || ready; }) && !ready)
    {
        Entry& entry = *requests.front();
        // Handle takes the lock itself, and a download may last long.
        guard.unlock();
        Handle(entry, stop, &NPatch::Install);
        guard.lock();
        // Erased by its pointer, not as the first: while the lock was open, Request may have put
        // another entry in front.
        std::erase(requests, &entry);
        // Raised after a failure, too: this is how those who wait in Request learn that an attempt
        // is over.
        entry.tries++;
        entry.triedAt = platform::Clock::Milliseconds();
        changed.notify_all();
    }
}

bool NPatch::HandleAll(const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&))
{
    bool all = true;
    for (Entry* const entry : order)
    {
        if (stop.stop_requested())
            return false;
        // A failure does not end the round: if the second of three files fails, the third still
        // has its turn, and the result is false.
        all &= Handle(*entry, stop, step);
    }
    return all;
}

// Each file is in one worker's hands at a time. True: there is nothing left to do for it.
bool NPatch::Handle(Entry& entry, const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&))
{
    std::unique_lock guard(lock);
    if (!changed.wait(guard, stop, [&] { return !entry.isInHand; }))
        return false;
    // Looked at after the wait, because the other thread may have finished this very file
    // meanwhile.
    if (entry.installed || entry.isGivenUp)
        return true;
    // The flag keeps the other thread away while the lock is open for the long step.
    entry.isInHand = true;
    guard.unlock();
    bool done = false;
    // If the turn is not ours, done stays false and the file is tried again later.
    if (const platform::Turn turn(entry.target, stop); turn.IsOurs()) // another running game may bring it, too
        done = (this->*step)(entry, stop);
    guard.lock();
    entry.isInHand = false;
    changed.notify_all();
    return done || entry.isGivenUp;
}

// Takes the lock itself, so callers must not hold it. The two steps count the file as finished;
// its own steps must stand at 0 before, which is why Install takes the download's step back first.
void NPatch::GiveUp(Entry& entry, const char* why)
{
    LogWarning("patch: \"%s\" %s", entry.name, why);
    const std::lock_guard guard(lock);
    entry.isGivenUp = true;
    stepsDone += 2;
}

static std::string AddressOf(std::string_view name)
{
    std::string address = "/0";
    std::string path(name);
    std::ranges::replace(path, '\\', '/');
    // The parts between the slashes are escaped one by one, so that the slashes themselves stay.
    // Without a further slash, end is the length of the path, and the next start lies beyond it,
    // which ends the loop.
    for (size_t at = 0; at <= path.size();)
    {
        const size_t end = std::min(path.find('/', at), path.size());
        address += "/" + platform::EscapeUrl(std::string_view(path).substr(at, end - at));
        at = end + 1;
    }
    return address;
}

// What could not be written may have found no room: then not even as much as it has packed.
static bool HasRoomFor(const std::u16string& path, int64_t packedSize)
{
    constexpr int64_t least = 1 << 20, most = 64 << 20;
    // Writes zeros as a trial: 200 KB are raised to 1 MiB, 300 MB cut to 64 MiB. The path is
    // deleted afterwards in either case, so it must name a file that nobody needs.
    const bool hasRoom = platform::WriteFile(path, std::string(size_t(std::clamp(packedSize, least, most)), '\0'));
    platform::DeleteFile(path);
    return hasRoom;
}

bool NPatch::Download(Entry& entry, const std::stop_token& stop)
{
    if (!entry.downloaded && platform::FileSize(entry.packed) == entry.size) // by another running game
    {
        entry.downloaded = true;
        stepsDone++;
    }
    if (entry.downloaded)
        return true;
    // Neither a slow server nor one that sends without end holds the worker up or fills the disk.
    constexpr int64_t slowest = 20;               // bytes a millisecond
    constexpr int64_t largest = int64_t(2) << 30; // of a file whose size nobody vouches for
    // A signed file of 20,000,000 bytes may take 60,000 + 1,000,000 milliseconds, nearly 18
    // minutes. Without a signature the listed size is not relied on, and the limit follows from 2
    // GiB.
    const int64_t size = isSigned ? entry.size : largest, limit = 60'000 + size / slowest;
    const uint32_t start = platform::Clock::Milliseconds();
    platform::MakeFolders(entry.packed.substr(0, entry.packed.rfind(u'\\')));
    const platform::HttpAnswer answer = platform::HttpDownload(
        server + AddressOf(entry.name), entry.packed,
        [&](int64_t done, int64_t)
        { return !stop.stop_requested() && done <= size && platform::Clock::Milliseconds() - start < limit; },
        Safety());
    // A signed list vouches for the size, so a file of another length does not count as downloaded
    // and is deleted below.
    entry.downloaded = answer.IsOk() && (!isSigned || platform::FileSize(entry.packed) == entry.size);
    constexpr int refused = 400, failed = 500; // what fails for once may come later
    // An answer from 400 to 499 ends the attempts for good, while 500 and above, or no connection,
    // leave the entry for the next round.
    if (answer.status >= refused && answer.status < failed)
        GiveUp(entry, "is not on the server");
    else if (!answer.IsOk() && !stop.stop_requested())
    {
        LogWarning("patch: \"%s\" did not come: %d %s", entry.name, answer.status, answer.error);
        if (answer.isUnwritten && !HasRoomFor(entry.packed + u".part", entry.size))
            TellNoRoom();
    }
    if (answer.IsOk() && !entry.downloaded)
        platform::DeleteFile(entry.packed);
    stepsDone += entry.downloaded;
    return entry.downloaded;
}

// With a signed list the packed bytes must match the listed hash, or the result is Damaged
// whatever a decoder could make of them. A name with neither ending gets no decoder and fails as
// well.
NPatch::Unpacked NPatch::Unpack(const Entry& entry) const
{
    const std::optional<std::string> bytes = platform::ReadFile(entry.packed);
    if (!bytes || (isSigned && Sha256Hex(*bytes) != entry.sha256))
        return Unpacked::Damaged;
    std::unique_ptr<NFileCompressor> decoder;
    if (entry.packed.ends_with(u".lzma"))
        decoder = std::make_unique<NLzmaFileCompressor>();
    else if (entry.packed.ends_with(u".nzp"))
        decoder = std::make_unique<NZlibFileCompressor>();
    const std::u16string unpacked = entry.target + u".back"; // the old file stays until the new one is whole
    if (decoder && decoder->DecompressFile(entry.packed, unpacked) && platform::ReplaceFile(unpacked, entry.target))
        return Unpacked::Good;
    // A failed decoder does not say why, so a trial write tells a full disk from a bad file; it
    // also removes what was half unpacked.
    return HasRoomFor(unpacked, int64_t(bytes->size())) ? Unpacked::Damaged : Unpacked::NoRoom;
}

void NPatch::TellNoRoom()
{
    // Every retry on a full disk comes here again, and the flag keeps the prompt from returning
    // with it.
    if (!std::exchange(isNoRoomTold, true))
        platform::ShowPrompt(u"Warning", u"The disk is full. The game needs more room for its files.");
}

bool NPatch::Install(Entry& entry, const std::stop_token& stop)
{
    constexpr int32_t attempts = 2; // a damaged file comes once more
    // Download returns at once when the file is already there. For a file damaged twice its steps
    // go 1, 0, 1, 0, and GiveUp then makes them 2.
    for (int32_t i = 0; i < attempts && Download(entry, stop); i++)
    {
        const Unpacked result = Unpack(entry);
        if (result == Unpacked::Good)
        {
            // Noted before installed is set, so that whoever is let go by that flag already finds
            // the hash. It takes the lock itself and must stay outside the guard.
            NoteInstalled(entry.target);
            const std::lock_guard guard(lock);
            entry.installed = true;
            stepsDone++;
            platform::broughtFiles++;
            return true;
        }
        if (result == Unpacked::NoRoom) // the download stays, for when there is some
        {
            TellNoRoom();
            return false;
        }
        LogWarning("patch: \"%s\" is damaged", entry.name);
        platform::DeleteFile(entry.packed);
        entry.downloaded = false;
        stepsDone--;
        if (i + 1 == attempts)
            GiveUp(entry, "cannot be unpacked");
    }
    return false;
}

// --- What is installed -----------------------------------------------------------------------------------------------

// A file of our own log has its hash in the second cell.
void NPatch::Installed::Read(std::u16string_view log)
{
    platform::TextFile file(log, platform::TextMode::Read);
    for (std::u16string line; file.ReadLine(line);)
    {
        const std::vector<std::u16string_view> cells = Split(line, u"\t");
        if (cells.empty() || cells[0].empty())
            continue;
        const std::u16string target = KeyOf(cells[0]);
        // A path outside this game's folder has no key. It is kept in lower case for
        // HasOfLauncher, which compares endings.
        if (target.empty())
        {
            launcherPaths.push_back(LowerCase(cells[0]));
            continue;
        }
        // A later line without a hash leaves the one that an earlier line brought.
        std::string& hash = files[target];
        if (cells.size() > 1)
            hash = ToUtf8(cells[1]);
    }
}

bool NPatch::Installed::HasOfLauncher(std::u16string_view target) const
{
    // The backslash in front makes whole folder names match: "data\a.txt" fits "d:\old\data\a.txt"
    // but not "d:\old\mydata\a.txt".
    std::u16string ending = u"\\" + LowerCase(target);
    std::ranges::replace(ending, u'/', u'\\');
    return std::ranges::any_of(launcherPaths, [&](const std::u16string& path) { return path.ends_with(ending); });
}

std::string NPatch::Installed::HashOf(const std::u16string& target) const
{
    const auto found = files.find(target);
    return found == files.end() ? std::string() : found->second;
}

static std::string HashOfFile(std::u16string_view path)
{
    const auto bytes = platform::ReadFile(path, kSmallFile);
    // Without bytes the hash is empty, which IsGenuineFile takes for not genuine.
    return bytes ? Sha256Hex(*bytes) : std::string();
}

void NPatch::NoteInstalled(const std::u16string& target)
{
    constexpr int32_t max = 416;     // that a crash may forget
    constexpr uint32_t pause = 2000; // milliseconds
    const std::string hash = isSigned ? HashOfFile(target) : std::string();
    std::unique_lock guard(lock);
    installed.files[target] = hash;
    // The whole log is rewritten each time, so files that come quickly are gathered: it is due
    // after 416 of them or 2 seconds after the last writing. What a crash loses is installed
    // again.
    const bool isDue = ++unwritten >= max || platform::Clock::Milliseconds() - writtenAt >= pause;
    // WriteLog takes the lock itself.
    guard.unlock();
    if (isDue)
        WriteLog();
}

std::string NPatch::HashOfInstalled(const std::u16string& target)
{
    const std::lock_guard guard(lock);
    return installed.HashOf(target);
}

void ForgetPatches()
{
    platform::TextFile log(kOwnLog, platform::TextMode::Read);
    // Deletes what our own log names, up to the first tab of a line; files known only from the
    // launcher's log stay.
    for (std::u16string line; log.ReadLine(line);)
        if (const std::u16string target = KeyOf(Left(line, line.find(u'\t'))); !target.empty())
            platform::DeleteFile(target);
    log.Close();
    platform::DeleteFile(kOwnLog);
    if (platform::FindInstalledPath(kKey).empty()) // nobody could tell an old download from a new one of the same size
        DeleteDirectoryTreeW(kDownloads);
}

bool IsGenuineFile(std::u16string_view path)
{
    // Without a copy among the user's files there is nothing that could differ from the
    // installation. Otherwise the copy must match the logged hash, and a patch from an unsigned
    // list has none, so it does not pass.
    if (platform::FindUserPath(path).empty())
        return true;
    const std::string hash = HashOfFile(path);
    if (NPatch* const patcher = GetPatcher())
        return !hash.empty() && patcher->HashOfInstalled(KeyOf(path)) == hash;
    NPatch::Installed former; // all patches are in, so none runs
    former.Read(kOwnLog);
    return !hash.empty() && former.HashOf(KeyOf(path)) == hash;
}

void NPatch::WriteLog()
{
    // The log is read, merged and written as a whole, so another running game must not write in
    // between, or its entries would be lost.
    const platform::Turn turn(kOwnLog);
    Installed others; // what other running games have brought
    others.Read(kOwnLog);
    const std::lock_guard guard(lock);
    for (const auto& [target, hash] : others.files)
        if (!platform::FindUserPath(target).empty())
            installed.files.try_emplace(target, hash);
    std::string text;
    for (const auto& [target, hash] : installed.files)
        text += platform::ToCodePage(target) + (hash.empty() ? "" : "\t" + hash) + "\r\n";
    platform::MakeFolders(u"Log Files");
    platform::WriteFile(kOwnLog, text);
    writtenAt = platform::Clock::Milliseconds();
    unwritten = 0;
}

// --- Requests --------------------------------------------------------------------------------------------------------

NPatch::Entry* NPatch::FindEntry(std::u16string_view path)
{
    const auto found = entries.find(KeyOf(path));
    return found == entries.end() ? nullptr : &found->second;
}

NPatch::Status NPatch::Request(Entry& entry, Mode mode)
{
    std::unique_lock guard(lock);
    // kThere means that waiting is of no use, not that the file exists: it is also the answer for
    // a file given up.
    if (entry.installed || entry.isGivenUp || ready)
        return kThere;
    const int32_t before = entry.tries;
    const bool justFailed = before > 0 && platform::Clock::Milliseconds() - entry.triedAt < kRetryPause;
    // With A and B queued, kWait for B gives B, A, and kBehind for C then gives B, A, C. An entry
    // that is queued already is moved for kWait alone.
    if (const auto asked = std::ranges::find(requests, &entry);
        !justFailed && (asked == requests.end() || mode == kWait))
    {
        if (asked != requests.end())
            requests.erase(asked);
        // What somebody waits for comes before what is only fetched behind his back.
        requests.insert(mode == kWait ? requests.begin() : requests.end(), &entry);
        changed.notify_all();
    }
    if (mode != kWait)
        return kPending;
    // Its last attempt failed less than 30 seconds ago, so the caller goes on without the file at
    // once.
    if (justFailed)
        return kThere;
    // One finished attempt is enough, even a failed one; otherwise a missing server would hold the
    // caller for ever.
    const auto isDone = [&] { return entry.installed || entry.isGivenUp || entry.tries != before || ready; };
    if (std::this_thread::get_id() != mainThread)
    {
        changed.wait(guard, worker.get_stop_token(), isDone); // a loader has time
        return kThere;
    }
    const auto start = std::chrono::steady_clock::now();
    // On the main thread all waits share one allowance. If 10 seconds were left and 4 passed in
    // vain, the next file may take 6; waits that bring their file cost nothing. The minimum keeps
    // it from falling below zero.
    changed.wait_for(guard, worker.get_stop_token(), patience, isDone);
    // Who has waited that long for nothing goes on without the file, and reads that the game is still loading.
    if (!entry.installed)
        patience -= std::min(
            patience, std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::steady_clock::now() - start));
    return kThere;
}

void NPatch::FetchFile(const std::u16string& path)
{
    // The workers open files as well; one that asked for a file here would wait for itself.
    NPatch* const self = isWorker ? nullptr : GetPatcher();
    if (Entry* const entry = self ? self->FindEntry(path) : nullptr)
        self->Request(*entry, kWait);
}

bool NPatch::IsFileToCome(const std::u16string& path, bool isWanted)
{
    NPatch* const self = GetPatcher();
    Entry* const entry = self ? self->FindEntry(path) : nullptr;
    // A wanted file is queued behind the others without waiting; otherwise the question changes
    // nothing and only looks at the flags.
    if (!entry || isWanted)
        return entry && self->Request(*entry, kBehind) == kPending;
    const std::lock_guard guard(self->lock);
    return !entry->installed && !entry->isGivenUp && !self->ready;
}

std::vector<std::u16string> NPatch::ListFolder(const std::u16string& folder)
{
    std::vector<std::u16string> names;
    const NPatch* const self = GetPatcher();
    if (!self)
        return names;
    // The backslash keeps "data2" out when "data" is asked for. Since the keys are sorted, all
    // entries of the folder follow one another from here.
    const std::u16string begin = KeyOf(folder) + u'\\';
    for (auto entry = self->entries.lower_bound(begin); entry != self->entries.end() && entry->first.starts_with(begin);
         ++entry)
        if (entry->first.find(u'\\', begin.size()) == std::u16string::npos)
            names.push_back(entry->first.substr(begin.size()));
    return names;
}

NPatch::Status NPatch::RequestFile(std::u16string_view path, Mode mode)
{
    if (Entry* const entry = FindEntry(path))
        return Request(*entry, mode);
    // A file that is not in the list cannot be fetched, so it is either on the disk already or
    // fails.
    return platform::FileExists(path) ? kThere : kFailed;
}

std::vector<std::u16string> NPatch::CollectFolderFiles(std::u16string_view path, std::u16string_view filter) const
{
    // Gives the wanted file and those beside or below it whose path contains the filter; nothing
    // if the list does not have the file itself. A filter with a backslash is tied to the folder:
    // for "maps\a" in "data\", the path must go on with "data\maps\a".
    const std::u16string wanted = KeyOf(path), part = LowerCase(filter);
    const std::u16string folder = wanted.substr(0, wanted.rfind(u'\\') + 1);
    std::vector<std::u16string> files;
    if (!entries.contains(wanted))
        return files;
    for (auto entry = entries.lower_bound(folder); entry != entries.end() && entry->first.starts_with(folder); ++entry)
        if (entry->first == wanted || ContainsText(entry->first, ContainsText(part, u"\\") ? folder + part : part))
            files.push_back(entry->first);
    return files;
}
