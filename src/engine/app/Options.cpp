/*
 * Turns the arguments into an Options value in one pass from left to right. An option with a value
 * fetches it through a lambda that moves the loop's own index on, so the value isn't read as an
 * option itself. If an option is repeated, the last one counts. Unknown options and bad numbers
 * throw std::invalid_argument, whose text App::Run prints above the usage.
 */
#include "app/Options.h"

#include <charconv>
#include <stdexcept>
#include <string_view>

namespace
{
// The whole text serves just the message: for --size, text is one half and whole is both.
template <class T>
T Number(std::string_view text, std::string_view option, std::string_view whole)
{
    T value{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // Refuses leftovers, as in "12x", and values of 100000 or more. The negated comparisons also
    // refuse nan, which from_chars can read into a double and which would slip past value < 0.
    if (error != std::errc() || end != text.data() + text.size() || !(value >= 0) || !(value < 100000))
        throw std::invalid_argument(std::string(option) + " can't be \"" + std::string(whole) + "\"");
    return value;
}

template <class T>
T Number(std::string_view text, std::string_view option)
{
    return Number<T>(text, option, text);
}
}

const char* Options::Usage()
{
    return R"(Options:
    --open NAME        go straight to a popup, scene or level: UIStore, MapHos1, Level8
    --size WxH         size of the window (1280x720)
    --data FOLDER      keep the player's files there
    --shot FILE        write a picture and end; needs no display and plays a new game unless --data is given
    --after SECONDS    game time until the picture (2)
    --bench FRAMES     measure that many frames and end; --after says when to begin
    --check            check all content and end
While it runs, F5 reads tables and templates anew and F3 shows frame times.
)";
}

Options Options::Read(std::span<char* const> arguments)
{
    Options options;
    for (std::size_t i = 0; i < arguments.size(); ++i)
    {
        const std::string_view option = arguments[i];
        const auto value = [&]() -> std::string_view
        {
            if (++i == arguments.size())
                throw std::invalid_argument(std::string(option) + " needs a value");
            return arguments[i];
        };
        // In this chain --bench 0 becomes 1, since App::Run takes 0 to mean no measurement.
        if (option == "--open")
            options.open = value();
        else if (option == "--shot")
            options.shot = value();
        else if (option == "--data")
            options.data = value();
        else if (option == "--after")
            options.after = Number<double>(value(), option);
        else if (option == "--bench")
            options.bench = std::max(1, Number<int>(value(), option));
        else if (option == "--size")
        {
            const std::string_view size = value();
            // "1280x720" splits at 4. Without an x the whole text is the width and the height is
            // empty, which Number refuses; the caps keep substr from starting past the end.
            const auto x = std::min(size.find('x'), size.size());
            options.width = Number<int>(size.substr(0, x), option, size);
            options.height = Number<int>(size.substr(std::min(x + 1, size.size())), option, size);
            if (options.width == 0 || options.height == 0)
                throw std::invalid_argument("a window can't be empty");
        }
        else if (option == "--check")
            options.check = true;
        else if (option == "--help")
            options.help = true;
        else
            throw std::invalid_argument("unknown option " + std::string(option));
    }
    return options;
}
