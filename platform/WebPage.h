// The player's own browser. Only http and https addresses are opened, whatever a table or a server says.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    bool IsWebAddress(std::u16string_view address);
    bool IsSecureWebAddress(std::u16string_view address); // a key may stand in it
    bool OpenWebPage(std::u16string_view address);
    // For an address with a key in it: whoever uses the machine can read how a program was started, so the browser is
    // given a file that only the player can read, and that leads on.
    bool OpenSecretWebPage(std::u16string_view address);
    void ForgetSecretWebPage(); // at start: a crash has left that file

    // For tests: while one lives, pages are kept here and no browser starts.
    class RecordedWebPages
    {
    public:
        RecordedWebPages();
        ~RecordedWebPages();
        RecordedWebPages(const RecordedWebPages&) = delete;
        RecordedWebPages& operator=(const RecordedWebPages&) = delete;

        std::vector<std::u16string> opened;
        std::string given; // to the browser: the last one's address, or the file that leads there
    };
}
