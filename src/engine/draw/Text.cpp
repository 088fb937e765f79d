/*
 * Sets text into lines of placed letters. Each paragraph is shaped into pieces, with other fonts
 * stepping in where one lacks a sign, then line ends are chosen among the pieces and the lines
 * added to one layout, which is aligned at the end. Fitting repeats this at whole sizes until the
 * text fills its box, and may then narrow centred lines so that the last isn't too short.
 */
#include "draw/Text.h"

#include "draw/Font.h"
#include "text/LineBreaks.h"
#include "text/Utf.h"

#include <algorithm>

namespace
{
// One line of the text as it was written, before it is broken.
struct Piece
{
    SetLetter letter;
    int font;
    char32_t character;
};

// Signs that only change the one before them, and others that nobody sees.
bool Joins(char32_t c)
{
    return c == 0x200d || (c >= 0xfe00 && c <= 0xfe0f) || (c >= 0x300 && c <= 0x36f) || (c >= 0x1f3fb && c <= 0x1f3ff);
}

// Good for one Run, which gives its layout away. Pieces hold one paragraph at a time, while the
// layout grows over all of them.
class Setter
{
public:
    Setter(const Lettering& style, std::string_view text, float width)
        : style(style), text(text), width(width), font(Fonts::Index(style.font.name))
    {
    }

    TextLayout Run(TextAlign align)
    {
        if (font < 0)
            return {};
        std::size_t begin = 0;
        while (true)
        {
            // A line feed at the very end still opens an empty paragraph, so "a\n" has two lines
            // and an empty text has one.
            const std::size_t end = std::min(text.find('\n', begin), text.size());
            SetParagraph(static_cast<int>(begin), static_cast<int>(end));
            if (end == text.size())
                break;
            begin = end + 1;
        }
        Align(align);
        return std::move(layout);
    }

private:
    void SetParagraph(int begin, int end)
    {
        Shape(begin, end);
        std::vector<std::size_t> ends = LineEnds(false);
        // Phrases are only tried for a paragraph that has to be broken anyway.
        if (ends.size() > 1)
            if (auto phrases = LineEnds(true); phrases.size() <= ends.size())
                ends = std::move(phrases);
        std::size_t first = 0;
        for (const std::size_t last : ends)
        {
            AddLine(first, last, begin, end);
            // Spaces at a break belong to neither line.
            first = AfterSpaces(last);
        }
    }

    std::size_t AfterSpaces(std::size_t piece) const
    {
        while (piece < pieces.size() && IsSpace(pieces[piece].character))
            ++piece;
        return piece;
    }

    // By phrase, lines rather end with one. That is kept where it needs no more lines.
    std::vector<std::size_t> LineEnds(bool byPhrase)
    {
        std::vector<std::size_t> ends;
        // Runs at least once, so that a paragraph without pieces still gets its line.
        for (std::size_t first = 0; ends.empty() || first < pieces.size(); first = AfterSpaces(ends.back()))
            ends.push_back(LineEnd(first, byPhrase));
        return ends;
    }

    // Cuts the text where another font has to step in.
    void Shape(int begin, int end)
    {
        pieces.clear();
        std::string_view rest = text.substr(0, static_cast<std::size_t>(end));
        rest.remove_prefix(static_cast<std::size_t>(begin));
        int from = begin, now = font;
        while (!rest.empty())
        {
            // The byte where this character begins, taken before it is removed from the rest.
            const int at = end - static_cast<int>(rest.size());
            const char32_t character = Utf::TakeFirst(rest);
            // Joining signs and spaces stay with the font in use, so that they don't tear a run
            // apart. Others go back to the text's own font as soon as it has them.
            const int wanted = Joins(character) || IsSpace(character) ? now
                               : Fonts::At(font).Has(character)       ? font
                               : Fonts::At(now).Has(character)        ? now
                                                               : Fonts::InPlaceOf(font, text.substr(at, end - at));
            // With "ab", a three-byte sign from another font and "c", the runs are 0 to 2, 2 to 5
            // and 5 to 6. No run is made where the very first sign needs another font.
            if (wanted != now && at > from)
                ShapeRun(std::exchange(from, at), at, now);
            now = wanted;
        }
        if (end > from)
            ShapeRun(from, end, now);
    }

    void ShapeRun(int begin, int end, int with)
    {
        letters.clear();
        Fonts::At(with).Set(text, begin, end, letters);
        for (const SetLetter& letter : letters)
        {
            std::string_view rest = text.substr(static_cast<std::size_t>(letter.index));
            // The index counts bytes in the whole text, not in the run, so the character can be
            // read back from there.
            pieces.push_back({letter, with, Utf::TakeFirst(rest)});
            // Once one is found, it holds for the later paragraphs too.
            isJapanese = isJapanese || IsHiragana(pieces.back().character);
        }
    }

    // The end of the line that starts there: the last one that still fits, or else in the middle of a word.
    std::size_t LineEnd(std::size_t first, bool byPhrase)
    {
        if (width <= 0)
            return pieces.size();
        // A Japanese line rather ends before a new word, if that leaves no more of it empty.
        constexpr float kMostEmpty = 0.65f, kMostLetters = 9;
        // How full a line must be before an early break counts. At width 400 and size 20 that is
        // 400 - min(260, 180) = 220; at width 200 it is 200 - min(130, 180) = 70.
        const float least = width - std::min(width * kMostEmpty, style.size * kMostLetters);
        float used = 0;
        std::size_t possible = first, good = first, phrase = first;
        for (std::size_t i = first; i < pieces.size(); ++i)
        {
            const char32_t c = pieces[i].character;
            const LineBreak here = i == first   ? LineBreak::None
                                   : IsSpace(c) ? LineBreak::Good
                                                : BreakBetween(pieces[i - 1].character, c);
            // A break lies before piece i, and the width used so far doesn't include that piece
            // yet.
            if (here != LineBreak::None)
                possible = i;
            if (here >= LineBreak::Good && used > least)
                good = i;
            if (here == LineBreak::Phrase && used > least)
                phrase = i;
            used += pieces[i].letter.advance * style.size;
            // Spaces may hang over the edge; only a visible letter ends the line.
            if (used > width + 0.01f && !IsSpace(c))
            {
                // No break was possible before the edge, so a word is cut. Fit then takes a
                // smaller size.
                layout.broken |= possible == first;
                if (byPhrase && phrase > first)
                    return phrase;
                if (isJapanese && good > first)
                    return good;
                // At least one piece is taken even if it alone is too wide, or LineEnds would
                // never come to an end.
                return possible > first ? possible : std::max(i, first + 1);
            }
        }
        return pieces.size();
    }

    void AddLine(std::size_t first, std::size_t last, int paragraphBegin, int paragraphEnd)
    {
        const Font& own = Fonts::At(font);
        const int number = static_cast<int>(layout.lines.size());
        // Measured from the top of the text, with y pointing up: at size 20 and an ascent of 0.8
        // the first line lies at -16.
        const float base =
            -style.size * (own.Ascent() + static_cast<float>(number) * Font::kHeight * style.lineSpacing);
        float x = 0, seen = 0;
        for (std::size_t i = first; i < last; ++i)
        {
            const Piece& piece = pieces[i];
            const Vec2 at = Vec2{x, base} + piece.letter.offset * style.size;
            layout.letters.push_back({piece.letter.glyph, piece.font, at, number, piece.letter.index});
            x += piece.letter.advance * style.size;
            if (!IsSpace(piece.character))
                seen = x; // spaces at the end of a line take no room
        }
        // An empty line has no piece to ask, so it takes the paragraph's bounds.
        const int begin = first < pieces.size() ? pieces[first].letter.index : paragraphBegin;
        const int end = last < pieces.size() ? pieces[last].letter.index : paragraphEnd;
        // Text that is never broken keeps the width of its last spaces.
        const bool alone = last == pieces.size() && width <= 0;
        layout.lines.push_back({0, base, alone ? x : seen, begin, end});
    }

    void Align(TextAlign align)
    {
        const float part = align == TextAlign::Left ? 0 : align == TextAlign::Right ? 1 : 0.5f;
        // Lines are aligned to the widest one, not to the width asked for. Beside a line of 100,
        // one of 60 starts at 20 in the middle and at 40 on the right.
        for (const auto& line : layout.lines)
            layout.size.x = std::max(layout.size.x, line.width);
        for (auto& line : layout.lines)
            line.left = (layout.size.x - line.width) * part;
        for (auto& letter : layout.letters)
            letter.at.x += layout.lines[static_cast<std::size_t>(letter.line)].left;
        // Line spacing counts only between lines, so a single line is as high as its font. Run
        // always leaves at least one line here.
        const float further = static_cast<float>(layout.lines.size() - 1) * Font::kHeight * style.lineSpacing;
        layout.size.y = style.size * (Font::kHeight + further);
    }

    const Lettering& style;
    std::string_view text;
    float width;
    int font;
    bool isJapanese = false;
    std::vector<Piece> pieces;
    std::vector<SetLetter> letters;
    TextLayout layout;
};

// A short word alone in the last line looks lost below a full one: the lines become shorter, but no more of them.
void Balance(TextLayout& layout, const Lettering& style, std::string_view text)
{
    constexpr float kStep = 0.92f, kShort = 0.5f;
    const auto isLost = [](const TextLayout& set) { return set.lines.back().width < set.size.x * kShort; };
    // Comes before the first use of isLost, which needs a last line.
    if (layout.lines.size() < 2 || text.find('\n') != std::string_view::npos)
        return;
    // Lines of 300 and 60 are tried at 276, then at about 254, until the last is at least half as
    // wide as the widest. When a try cuts a word or needs another line, the layout before it
    // stays.
    for (float width = layout.size.x * kStep; isLost(layout); width *= kStep)
    {
        TextLayout tried = Text::Layout(style, text, width, TextAlign::Middle);
        if (tried.broken || tried.lines.size() > layout.lines.size())
            return;
        tried.scale = layout.scale;
        layout = std::move(tried);
    }
}
}

// A width of 0 or less means that only line feeds end a line.
TextLayout Text::Layout(const Lettering& style, std::string_view text, float width, TextAlign align)
{
    return Setter(style, text, width).Run(align);
}

TextLayout Text::Fit(const Lettering& style, std::string_view text, Vec2 box, float smallest, TextAlign align,
                     bool wrap)
{
    const float width = wrap ? box.x : 0;
    const auto at = [&](int size)
    {
        Lettering smaller = style;
        smaller.size = static_cast<float>(size);
        TextLayout layout = Layout(smaller, text, width, align);
        layout.scale = smaller.size / style.size;
        return layout;
    };
    const auto fits = [&](const TextLayout& layout)
    { return layout.size.x <= box.x + 0.5f && layout.size.y <= box.y + 0.5f && !layout.broken; };

    const auto balanced = [&](TextLayout layout)
    {
        // Balancing sets the text again, so it needs the size that was chosen rather than the one
        // asked for.
        Lettering used = style;
        used.size *= layout.scale;
        if (align == TextAlign::Middle)
            Balance(layout, used, text);
        return layout;
    };

    TextLayout best = Layout(style, text, width, align);
    if (fits(best) || style.size <= smallest)
        return balanced(std::move(best));
    // Whole sizes only, so that few letters have to be drawn.
    int low = std::max(1, static_cast<int>(smallest)), high = static_cast<int>(std::ceil(style.size)) - 1;
    // Taken even if it doesn't fit, as there is nothing smaller to try.
    best = at(low);
    while (low < high)
    {
        // Rounded up, since with 8 and 9 left, a middle of 8 would never move on. From 10 to 19 it
        // first tries 15, then goes on with 15 to 19 or 10 to 14.
        const int middle = (low + high + 1) / 2;
        TextLayout tried = at(middle);
        if (fits(tried))
        {
            best = std::move(tried);
            low = middle;
        }
        else
            high = middle - 1;
    }
    return balanced(std::move(best));
}
