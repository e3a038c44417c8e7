// Who takes the screen for a while gives it back: the windows that went stay away as long as this lives.
//
//     away = dialogs.Conceal(Away::InFights); // … away = {};
#pragma once

#include <memory>

struct ConcealedWindows;

class [[nodiscard]] Concealment
{
public:
    Concealment() = default;

private:
    friend class cltDUIManager;
    struct Reveal
    {
        void operator()(ConcealedWindows* windows) const;
    };
    explicit Concealment(ConcealedWindows* windows) : windows(windows) {}

    std::unique_ptr<ConcealedWindows, Reveal> windows;
};
