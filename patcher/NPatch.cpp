#include "patcher/NPatch.h"

#include "base/Hashes.h"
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
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <charconv>
#include <memory>

static constexpr char16_t kDownloads[] = u"Downloaded Patches\\", kList[] = u"Downloaded Patches\\0.lst";
static constexpr char16_t kOwnLog[] = u"Log Files\\NPatch_installed.log";
static constexpr char16_t kLauncherLog[] = u"Log Files\\NPatch_Launcher_installed.log";
static constexpr uint32_t kRetryPause = 30'000;                // milliseconds
static constexpr auto kLongestWait = std::chrono::seconds(60); // of the main thread, for one file

// As the list's entries are found; empty for a path that leads out of the game's folder.
static std::u16string KeyOf(std::u16string_view path)
{
    return LowerCase(platform::FullPath(path).value_or(std::u16string()));
}

// The first cells of a file's lines.
static std::vector<std::u16string> ReadNames(std::u16string_view path)
{
    platform::TextFile file(path, platform::TextMode::Read);
    std::vector<std::u16string> names;
    for (std::u16string line; file.ReadLine(line);)
        if (const std::u16string_view name = Left(line, line.find(u'\t')); !name.empty())
            names.emplace_back(name);
    return names;
}

// --- Beginning and end -----------------------------------------------------------------------------------------------

bool NPatch::Start(std::string_view address)
{
    server = address;
    if (server.empty())
        for (const std::u16string& test : ReadNames(u"PatchInfo\\TestURL.txt"))
            server = ToUtf8(test);
    if (server.empty())
        return false;
    ReadLog(kLauncherLog);
    ReadLog(kOwnLog);
    if (!FetchList())
        return false;
    ready = false;
    platform::SetFileFetcher(&FetchFile);
    worker = std::jthread([this](const std::stop_token& stop) { Work(stop); });
    return true;
}

void NPatch::Stop()
{
    platform::SetFileFetcher(nullptr);
    worker.request_stop();
    changed.notify_all();
    if (worker.joinable())
        worker.join();
    entries.clear();
    order.clear();
    requests.clear();
    installed.clear();
}

int32_t NPatch::GetProgressPercent() const
{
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

bool NPatch::FetchList()
{
    const auto refuse = [](std::u16string_view why)
    {
        platform::ShowPrompt(u"경고", why);
        return false;
    };
    // The key comes with the installation: no download can replace it.
    std::string key;
    if (!platform::FindInstalledPath(u"PatchInfo\\PatchKey.txt").empty() &&
        platform::FindUserPath(u"PatchInfo\\PatchKey.txt").empty())
        key = platform::ReadFile(u"PatchInfo\\PatchKey.txt").value_or("").substr(0, 64);
    const platform::HttpAnswer list = platform::HttpGet(server + "/0/0.lst");
    const platform::HttpAnswer signature = platform::HttpGet(server + "/0/0.lst.sig");
    if (!list.IsOk())
        return refuse(u"0.lst 파일이 존재하지 않습니다. 확인바랍니다.");
    if (!signature.IsOk() || !IsSignedBy(key, list.body, signature.body))
        return refuse(u"0.lst 파일의 서명이 올바르지 않습니다.");
    // An old list is well signed, too, and would bring old faults back.
    constexpr std::u16string_view kNumber = u"PatchListNumber";
    const int64_t number = NumberOf(list.body);
    if (number < ParseInteger(platform::SettingText(platform::kProgramSettings, kNumber).value_or(u"0")))
        return refuse(u"0.lst 파일이 이전 것보다 오래되었습니다.");
    if (number > 0)
        platform::SetSetting(platform::kProgramSettings, kNumber, Format(u"%d", number));
    platform::MakeFolders(kDownloads);
    platform::WriteFile(kList, list.body);
    ParseList(list.body);
    return true;
}

void NPatch::ParseList(std::string_view text)
{
    enum Column
    {
        Name,
        Target,
        PackedSize,
        Sha256 = 6,
        Columns
    };
    const std::u16string whole = platform::FromCodePage(text), downloads = KeyOf(kDownloads);
    for (const std::u16string_view line : Split(whole, u"\r\n"))
    {
        const std::vector<std::u16string_view> cells = Split(line, u"\t");
        if (cells.size() < Columns || cells[Name].empty() || cells[Target].empty() || cells[PackedSize].empty())
            continue;
        Entry entry;
        entry.target = KeyOf(cells[Target]);
        entry.packed = KeyOf(kDownloads + std::u16string(cells[Name]));
        if (entry.target.empty() || !entry.packed.starts_with(downloads + u"\\"))
        {
            LogWarning("patch: \"%s\" is no place for a file", line);
            continue;
        }
        entry.name = platform::ToCodePage(cells[Name]);
        entry.sha256 = ToUtf8(LowerCase(cells[Sha256]));
        entry.size = ParseInteger(cells[PackedSize]);
        entry.downloaded = platform::FileSize(entry.packed) == entry.size;
        entry.installed = installed.contains(entry.target);
        const auto [place, isNew] = entries.try_emplace(entry.target, entry);
        if (!isNew)
            continue;
        order.push_back(&place->second);
        stepsDone += entry.installed ? 2 : entry.downloaded;
    }
}

// --- The worker ------------------------------------------------------------------------------------------------------

static thread_local bool isWorker = false; // it looks for its own files

void NPatch::Work(const std::stop_token& stop)
{
    isWorker = true;
    while (!stop.stop_requested())
    {
        HandleAll(stop, &NPatch::Download);
        if (HandleAll(stop, &NPatch::Install))
        {
            WriteLog();
            platform::SetFileFetcher(nullptr);
            ready = true;
            return;
        }
        std::unique_lock guard(lock);
        changed.wait_for(guard, stop, std::chrono::milliseconds(kRetryPause), [this] { return !requests.empty(); });
    }
    WriteLog();
}

bool NPatch::HandleAll(const std::stop_token& stop, bool (NPatch::*step)(Entry&, const std::stop_token&))
{
    bool all = true;
    for (Entry* const entry : order)
    {
        ServeRequests(stop);
        if (stop.stop_requested())
            return false;
        all &= (this->*step)(*entry, stop);
    }
    return all;
}

void NPatch::ServeRequests(const std::stop_token& stop)
{
    std::unique_lock guard(lock);
    while (!requests.empty() && !stop.stop_requested())
    {
        Entry& entry = *requests.front();
        requests.pop_front();
        guard.unlock();
        Install(entry, stop);
        guard.lock();
        entry.tries++;
        entry.triedAt = platform::Clock::Milliseconds();
        changed.notify_all();
    }
}

static std::string AddressOf(std::string_view name)
{
    std::string address = "/0";
    std::string path(name);
    std::ranges::replace(path, '\\', '/');
    for (size_t at = 0; at <= path.size();)
    {
        const size_t end = std::min(path.find('/', at), path.size());
        address += "/" + platform::EscapeUrl(std::string_view(path).substr(at, end - at));
        at = end + 1;
    }
    return address;
}

bool NPatch::Download(Entry& entry, const std::stop_token& stop)
{
    if (entry.downloaded || entry.installed)
        return true;
    // Neither a slow server nor one that sends without end holds the worker up or fills the disk.
    constexpr int64_t slowest = 20; // bytes a millisecond
    const int64_t limit = 60'000 + entry.size / slowest;
    const uint32_t start = platform::Clock::Milliseconds();
    platform::MakeFolders(entry.packed.substr(0, entry.packed.rfind(u'\\')));
    const platform::HttpAnswer answer = platform::HttpDownload(server + AddressOf(entry.name), entry.packed,
        [&](int64_t done, int64_t)
        { return !stop.stop_requested() && done <= entry.size && platform::Clock::Milliseconds() - start < limit; });
    entry.downloaded = answer.IsOk() && platform::FileSize(entry.packed) == entry.size;
    if (answer.IsOk() && !entry.downloaded)
        platform::DeleteFile(entry.packed);
    stepsDone += entry.downloaded;
    return entry.downloaded;
}

bool NPatch::Unpack(const Entry& entry)
{
    const std::optional<std::string> bytes = platform::ReadFile(entry.packed);
    if (!bytes || Sha256Hex(*bytes) != entry.sha256)
        return false;
    std::unique_ptr<NFileCompressor> decoder;
    if (entry.packed.ends_with(u".lzma"))
        decoder = std::make_unique<NLzmaFileCompressor>();
    else if (entry.packed.ends_with(u".nzp"))
        decoder = std::make_unique<NZlibFileCompressor>();
    const std::u16string unpacked = entry.target + u".back"; // the old file stays until the new one is whole
    return decoder && decoder->DecompressFile(entry.packed, unpacked) && platform::ReplaceFile(unpacked, entry.target);
}

bool NPatch::Install(Entry& entry, const std::stop_token& stop)
{
    constexpr int32_t attempts = 2; // a damaged file comes once more
    for (int32_t i = 0; !entry.installed && i < attempts && Download(entry, stop); i++)
    {
        if (Unpack(entry))
        {
            {
                const std::lock_guard guard(lock);
                entry.installed = true;
            }
            stepsDone++;
            changed.notify_all();
            NoteInstalled(entry.target);
            break;
        }
        LogWarning("patch: \"%s\" is damaged", entry.name);
        platform::DeleteFile(entry.packed);
        entry.downloaded = false;
        stepsDone--;
    }
    return entry.installed;
}

// --- What is installed -----------------------------------------------------------------------------------------------

void NPatch::ReadLog(std::u16string_view path)
{
    for (const std::u16string& name : ReadNames(path))
        if (const std::u16string target = KeyOf(name); !target.empty())
            installed.insert(target);
}

void NPatch::NoteInstalled(const std::u16string& target)
{
    constexpr int32_t max = 416;     // that a crash may forget
    constexpr uint32_t pause = 2000; // milliseconds
    installed.insert(target);
    if (++unwritten >= max || platform::Clock::Milliseconds() - writtenAt >= pause)
        WriteLog();
}

void NPatch::WriteLog()
{
    std::string text;
    for (const std::u16string& target : installed)
        text += platform::ToCodePage(target) + "\r\n";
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
    if (entry.installed || ready)
        return kThere;
    const int32_t before = entry.tries;
    const bool justFailed = before > 0 && platform::Clock::Milliseconds() - entry.triedAt < kRetryPause;
    if (!justFailed && std::ranges::find(requests, &entry) == requests.end())
    {
        requests.push_back(&entry);
        changed.notify_all();
    }
    if (mode != kWait)
        return kPending;
    if (!justFailed)
        changed.wait_for(
            guard, worker.get_stop_token(), kLongestWait, [&] { return entry.installed || entry.tries != before; });
    return kThere;
}

void NPatch::FetchFile(const std::u16string& path)
{
    NPatch* const self = isWorker ? nullptr : GetPatcher();
    if (Entry* const entry = self ? self->FindEntry(path) : nullptr)
        self->Request(*entry, kWait);
}

NPatch::Status NPatch::RequestFile(std::u16string_view path, Mode mode)
{
    if (Entry* const entry = FindEntry(path))
        return Request(*entry, mode);
    return platform::FileExists(path) ? kThere : kFailed;
}

std::vector<std::u16string> NPatch::CollectFolderFiles(std::u16string_view path, std::u16string_view filter) const
{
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
