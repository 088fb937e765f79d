/*
 * Builds a grid of machines when it is created, then lets them all act in step. Each kind gets a
 * stretch of columns, one for each rank, and each machine a covering sheet. The time passed picks
 * the turn: one for each play, and a last one in which the sheets show.
 */
#include "gallery/MachineGallery.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"

namespace
{
// The columns kept for each kind; a sixth rank would stand where the next kind begins.
constexpr int kMostRanks = 5;
}

void MachineGallery::OnCreate()
{
    SetOut("devices", machines);
    SetOut("counters", counters);
    Play(0);
}

void MachineGallery::SetOut(const std::string& figure, const std::vector<std::string>& skins)
{
    for (const std::string& skin : skins)
    {
        int rank = 1;
        // Ranks are found by trying: "name", "name-2", "name-3" and so on, until the figure has no
        // such skin.
        while (SetOut(figure, rank == 1 ? skin : skin + "-" + std::to_string(rank), rank))
            ++rank;
        ++kinds;
    }
}

bool MachineGallery::SetOut(const std::string& figure, const std::string& skin, int rank)
{
    const auto machine = GameObject::Create(skin, Object());
    const auto look = machine->Add<Figure>();
    look->figure = FigureName(figure);
    // Only a figure can tell whether it has the skin, so the object is made first and taken away
    // again when it hasn't.
    if (!look->Skin(skin))
    {
        machine->Destroy();
        return false;
    }
    // With 3 kinds in a row, the fifth kind (kinds is 4) at rank 2 stands in column 1 * 5 + 1 = 6
    // of row 1. kindsInRow must not be 0.
    const auto column = static_cast<float>(kinds % kindsInRow * kMostRanks + rank - 1);
    const auto row = static_cast<float>(kinds / kindsInRow);
    machine->LocalPosition(first + Vec2(cell.x * column, cell.y * row));
    figures.push_back(look);

    sheets.push_back(GameObject::Create("sheet", machine, false));
    const auto cover = sheets.back()->Add<Sprite>();
    cover->Show(sheet);
    cover->order = 1;
    return true;
}

void MachineGallery::OnFrame()
{
    passed += Clocks::FrameTime();
    // With two plays of 3 seconds, second 7 is turn 2, the sheets, and second 9 is turn 0 again.
    const auto turn = static_cast<std::size_t>(passed / seconds) % (plays.size() + 1);
    // Playing on each frame would start the movement over and over.
    if (turn != shown)
        Play(turn);
}

void MachineGallery::Play(std::size_t turn)
{
    shown = turn;
    for (const auto& cover : sheets)
        cover->Active(turn == plays.size());
    if (turn < plays.size())
        for (const auto& machine : figures)
            if (machine->Has(plays[turn]))
                machine->Play(plays[turn]);
}
