/*
 * Turns fatal signals and uncaught exceptions into one call of the crash handler, and writes the
 * report that the handler asks for. SetCrashHandler prepares what a broken process could no longer
 * get: the build id, the bounds of the main stack and a separate stack for signals. An uncaught
 * exception goes through OnTerminate, which notes its type and text and aborts, so it arrives in
 * OnSignal like a fault. OnSignal calls the handler once and then lets the signal take its default
 * course.
 */
#include "platform/Crash.h"

#include <dlfcn.h>
#include <execinfo.h>
#include <fcntl.h>
#include <link.h>
#include <pthread.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <span>
#include <string>
#include <typeinfo>

namespace platform
{
    namespace
    {
        std::atomic<CrashHandler> crashHandler;
        // Stays empty unless OnTerminate filled it, which is how CodeOf tells an uncaught
        // exception from a plain abort.
        char unhandledException[512];
        char buildId[64] = "unknown"; // tells which program the offsets belong to
        alignas(16) char signalStack[64 << 10];
        uintptr_t mainStackEnd = 0; // its lowest address

        // Text without memory from the heap, which may be what broke.
        class SafeText
        {
        public:
            explicit SafeText(int file) : file(file) {}
            ~SafeText() { Flush(); }

            // Text longer than the buffer goes out in pieces, with a write whenever 1024 bytes are
            // full.
            SafeText& operator<<(std::string_view text)
            {
                while (!text.empty())
                {
                    const size_t count = std::min(text.size(), sizeof(buffer) - used);
                    std::memcpy(buffer + used, text.data(), count);
                    used += count;
                    text.remove_prefix(count);
                    if (used == sizeof(buffer))
                        Flush();
                }
                return *this;
            }
            // Digits are set from the last to the first. 255 becomes 0xff, and 0 still gets one
            // digit because the loop tests at its end.
            SafeText& operator<<(uintptr_t number)
            {
                char digits[18];
                char* at = std::end(digits);
                do
                    *--at = "0123456789abcdef"[number & 15];
                while (number >>= 4);
                return *this << "0x" << std::string_view(at, std::end(digits));
            }
            // Goes on after a partial or interrupted write. Another failure drops what is buffered
            // and is remembered until HasFailed is asked.
            void Flush()
            {
                for (size_t done = 0; done < used;)
                {
                    const ssize_t count = write(file, buffer + done, used - done);
                    if (count < 0 && errno == EINTR)
                        continue;
                    failed |= count <= 0;
                    if (count <= 0)
                        break;
                    done += size_t(count);
                }
                // Also after a failure: with a full buffer, operator<< would find no room and loop
                // forever.
                used = 0;
            }
            bool HasFailed() const { return failed; }

        private:
            int file;
            size_t used = 0;
            bool failed = false;
            char buffer[1024];
        };

        // The table is searched from the top, so the entry with reason 0 has to follow the
        // particular ones of its signal.
        uint32_t CodeOf(const siginfo_t& info)
        {
            static constexpr struct
            {
                int signal, reason; // 0: any
                uint32_t code;
            } codes[] = {
                { SIGFPE, FPE_INTDIV, 0xC0000094 },
                { SIGFPE, FPE_INTOVF, 0xC0000095 },
                { SIGFPE, FPE_FLTDIV, 0xC000008E },
                { SIGFPE, FPE_FLTOVF, 0xC0000091 },
                { SIGFPE, FPE_FLTUND, 0xC0000093 },
                { SIGFPE, FPE_FLTRES, 0xC000008F },
                { SIGFPE, FPE_FLTSUB, 0xC000008C },
                { SIGFPE, 0, 0xC0000090 },
                { SIGBUS, BUS_ADRALN, 0x80000002 },
                { SIGBUS, 0, 0xC0000006 },
                { SIGILL, 0, 0xC000001D },
                { SIGTRAP, 0, 0x80000003 },
                { SIGABRT, 0, 0xC0000025 },
            };
            constexpr uintptr_t margin = 64 << 10;
            if (info.si_signo == SIGABRT && unhandledException[0])
                return 0xE06D7363;
            // One unsigned comparison covers 64 KiB on both sides of the stack's end. An address 8
            // bytes below it gives 0x10000 - 8, which is less than 0x20000; one further down wraps
            // to a huge number and fails.
            if (info.si_signo == SIGSEGV &&
                reinterpret_cast<uintptr_t>(info.si_addr) - mainStackEnd + margin < 2 * margin)
                return 0xC00000FD;
            for (const auto& entry : codes)
            {
                if (entry.signal == info.si_signo && (!entry.reason || entry.reason == info.si_code))
                    return entry.code;
            }
            return 0xC0000005;
        }

        void OnSignal(int signal, siginfo_t* info, void*)
        {
            static std::atomic_flag entered;
            if (!entered.test_and_set())
            {
                if (const CrashHandler handler = crashHandler)
                    handler({ CodeOf(*info), signal, reinterpret_cast<uintptr_t>(info->si_addr), unhandledException });
                // The default action must be back before the signal is raised, or this function
                // would be entered again and wait in the loop below for good.
                std::signal(signal, SIG_DFL);
                raise(signal); // delivered when this function returns
                return;
            }
            for (;;) // the first thread to fault ends the program
                pause();
        }

        [[noreturn]] void OnTerminate()
        {
            std::string_view type = "terminate", text;
            try
            {
                // Throwing the exception again is the way to learn its type. With none in flight,
                // nothing is thrown and the text stays "terminate".
                if (const std::exception_ptr exception = std::current_exception())
                    std::rethrow_exception(exception);
            }
            catch (const std::exception& exception)
            {
                type = typeid(exception).name();
                text = exception.what();
                // The type gets at most 128 of the 512 bytes. With ": " and at most 381 bytes of
                // text that makes 511, so the last byte remains the closing zero.
                const size_t length = std::min(type.size(), sizeof(unhandledException) / 4);
                std::memcpy(unhandledException, type.data(), length);
                std::memcpy(unhandledException + length, ": ", 2);
                std::memcpy(unhandledException + length + 2, text.data(),
                    std::min(text.size(), sizeof(unhandledException) - length - 3));
                // Raises SIGABRT, so the text must be complete by now.
                std::abort();
            }
            catch (...)
            {
                type = "an exception of another type";
            }
            std::memcpy(unhandledException, type.data(), type.size());
            std::abort();
        }

        // The note that the linker puts into the program.
        int FindBuildId(dl_phdr_info* info, size_t, void*)
        {
            for (const ElfW(Phdr) & header : std::span(info->dlpi_phdr, info->dlpi_phnum))
            {
                const auto* at = reinterpret_cast<const char*>(info->dlpi_addr + header.p_vaddr);
                const char* end = at + header.p_memsz;
                while (header.p_type == PT_NOTE && at + sizeof(ElfW(Nhdr)) <= end)
                {
                    ElfW(Nhdr) note;
                    std::memcpy(&note, at, sizeof(note));
                    // Name and content are each padded to 4 bytes: a name of 5 bytes takes up 8.
                    const char* id = at + sizeof(note) + (note.n_namesz + 3) / 4 * 4;
                    if (note.n_type == NT_GNU_BUILD_ID)
                    {
                        char* out = buildId;
                        // At most 31 bytes, which are 62 digits and leave room for the closing
                        // zero in 64.
                        for (size_t i = 0; i < std::min<size_t>(note.n_descsz, 31); ++i)
                        {
                            *out++ = "0123456789abcdef"[uint8_t(id[i]) >> 4];
                            *out++ = "0123456789abcdef"[id[i] & 15];
                        }
                        *out = 0;
                        return 1;
                    }
                    at = id + (note.n_descsz + 3) / 4 * 4;
                }
            }
            return 1; // the program itself comes first; the libraries do not matter
        }

        // Writes up to 64 frames, the innermost first, as file name and offset. The offset is
        // counted from where the file was loaded, so it is the same in each run although the
        // addresses differ.
        void WriteStack(SafeText& out)
        {
            void* frames[64];
            const int count = backtrace(frames, std::size(frames));
            for (void* frame : std::span(frames, size_t(count)))
            {
                Dl_info place;
                // An address that belongs to no loaded file is written as it is.
                if (!dladdr(frame, &place) || !place.dli_fname)
                {
                    out << reinterpret_cast<uintptr_t>(frame) << "\n";
                    continue;
                }
                const std::string_view file = place.dli_fname;
                out << file.substr(file.rfind('/') + 1) << "+"
                    << reinterpret_cast<uintptr_t>(frame) - reinterpret_cast<uintptr_t>(place.dli_fbase);
                if (place.dli_sname)
                    out << " " << place.dli_sname;
                out << "\n";
            }
        }
    }

    // Belongs on the main thread: the stack bounds and the signal stack set here are those of the
    // calling thread.
    void SetCrashHandler(CrashHandler handler)
    {
        crashHandler = handler;
        void* frame;
        backtrace(&frame, 1); // its first call loads a library: not in a crash
        dl_iterate_phdr(FindBuildId, nullptr);

        pthread_attr_t attributes;
        if (pthread_getattr_np(pthread_self(), &attributes) == 0)
        {
            void* end = nullptr;
            size_t size = 0;
            pthread_attr_getstack(&attributes, &end, &size);
            pthread_attr_destroy(&attributes);
            mainStackEnd = reinterpret_cast<uintptr_t>(end);
        }

        const stack_t stack = { signalStack, 0, sizeof(signalStack) }; // also after an overflow of the main thread's
        sigaltstack(&stack, nullptr);
        struct sigaction action = {};
        action.sa_sigaction = OnSignal;
        // SA_SIGINFO brings the address and reason that CodeOf reads. SA_ONSTACK switches to
        // signalStack, without which an overflowed stack would have no room for the handler.
        action.sa_flags = SA_SIGINFO | SA_ONSTACK;
        for (const int signal : { SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGTRAP, SIGABRT })
            sigaction(signal, &action, nullptr);
        std::set_terminate(OnTerminate);
    }

    bool WriteCrashReport(const char* realPath, std::string_view text, const Crash& crash)
    {
        unlink(realPath); // never through a link, nor into a file that others may read
        // O_EXCL makes the call fail if something has taken the name since the unlink.
        const int file = open(realPath, O_WRONLY | O_CREAT | O_EXCL | O_NOFOLLOW | O_CLOEXEC, 0600);
        if (file < 0)
            return false;
        bool written;
        {
            SafeText out(file);
            out << text << "\nSignal " << uintptr_t(crash.signal) << ", code " << uintptr_t(crash.code) << ", address "
                << crash.address << "\n";
            if (*crash.exception)
                out << "Exception: " << crash.exception << "\n";
            out << "Build " << buildId << "; names and lines: addr2line -Cfpie <file> <offset>\n\n";
            WriteStack(out);
            // Flushed by hand, since a failure in the destructor would come too late for
            // HasFailed.
            out.Flush();
            written = !out.HasFailed();
        }
        // close stands first so that the file is closed even when writing failed, and its own
        // error counts too.
        return close(file) == 0 && written;
    }
}
