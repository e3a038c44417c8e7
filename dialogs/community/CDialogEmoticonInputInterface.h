// A dialog into whose text emoticons can be picked.
#pragma once

class CDialogEmoticonInputInterface
{
public:
    virtual void InsertEmoticon(const char16_t* code) = 0;

protected:
    ~CDialogEmoticonInputInterface(); // the emoticons close with it
};
