#pragma once

#include <memory>
#include <string>
#include <string_view>

// One sound as it was packed, from assets/sounds/NAME.ogg. It is unpacked only while it plays.
class Sound
{
public:
    // nullptr when there is none, which is logged once. Each file is read once.
    static std::shared_ptr<const Sound> Find(std::string_view name);
    static bool Exists(std::string_view name);

    explicit Sound(std::string packed);

    float Length() const { return length; } // in seconds, known without a device
    const std::string& Packed() const { return packed; }

private:
    std::string packed;
    float length = 0;
};
