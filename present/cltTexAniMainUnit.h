// One animated picture over the screen: a small scene from a file, seen by the camera that stands in it. There are
// three kinds; cltTextAniManager makes them from its table.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

struct TexAniInfo
{
    std::string path;  // without its ending
    int32_t sound = 0; // of one that fills the screen; 0: its own
    bool loops = false;
};

class cltTexAniMainUnit
{
public:
    explicit cltTexAniMainUnit(TexAniInfo info) : info(std::move(info)) {}
    virtual ~cltTexAniMainUnit() = default;

    virtual void Start(bool on) = 0; // files load at the first start
    bool IsPlaying() const { return playing; }
    virtual void Update(float time) = 0;                                   // draws one frame, or finds that it is over
    virtual void SetTexture(const char* /*node*/, const char* /*file*/) {} // of the meshes whose names contain the text

    // Of one that fills the screen: it shows its first frame over the game's view, until it runs.
    virtual void CaptureBackground() {}
    virtual void Run() {}

protected:
    const TexAniInfo info;
    bool playing = false;
};

enum class TexAniKind : int32_t
{
    FullScreen = 1,
    Actor = 2,
    Scene = 3,
};
std::unique_ptr<cltTexAniMainUnit> MakeTexAniUnit(TexAniKind kind, TexAniInfo info); // null for another kind
