/*
 * Finds mistakes in content by reading it: problems are reported to Problems along the way, and
 * Gather returns them as a list. CheckAll takes one set of files through clips, templates and
 * scenes, and looks into each finished tree for players and figures. CheckContent runs it for the
 * shipped folder and then for each pack.
 */
#include "app/ContentCheck.h"

#include "figure/Figure.h"
#include "scene/ClipPlayer.h"
#include "scene/ClipReader.h"
#include "scene/Pack.h"
#include "scene/Problems.h"
#include "scene/Templates.h"
#include "scene/TreeBuilder.h"

#include <set>

namespace
{
void CheckPlayers(const GameObject& root)
{
    for (const auto& player : root.GetAllBelow<ClipPlayer>(true))
    {
        // A copy, so that adding the three single clips leaves the player's own list alone.
        auto names = player->clips;
        names.insert(names.end(), {player->clip, player->on, player->off});
        for (const auto& name : names)
            if (Clips::Exists(name.name))
                for (const auto& problem : player->Check(*Clips::Find(name.name)))
                    Problems::Report(problem);
    }
}

// Nothing is seen of a figure without its drawings, and a machine is little else.
void CheckFigures(const std::string& file, const GameObject& root)
{
    // Exists is asked first, as the result of Find is dereferenced; a figure of an unknown kind is
    // passed over here.
    for (const auto& figure : root.GetAllBelow<Figure>(true))
        for (const std::string& skin : figure->skins)
            if (const std::string& kind = figure->figure.name;
                FigureData::Exists(kind) && !FigureBody::Has(*FigureData::Find(kind), skin))
                Problems::Report(file + ": " + figure->Object()->Path() + ": art/atlases.xml packs no drawing " +
                                 FigureData::Find(kind)->pictures + skin);
}

void CheckAll(const ContentFiles& files, TemplateShelf shelf)
{
    for (const auto& file : files.Under("clips"))
    {
        // A file that can't be read goes on as empty text.
        const XmlFile xml(file, files.Read(file).value_or(""));
        // The result isn't used; the clip is read for the problems that this brings up.
        ReadClip(file, xml);
    }
    for (const auto& name : shelf.Names())
        if (const auto model = shelf.Find(name))
        {
            CheckPlayers(*model);
            CheckFigures("prefabs/" + name + ".xml", *model);
        }
    for (const auto& file : files.Under("scenes"))
    {
        const XmlFile xml(file, files.Read(file).value_or(""));
        for (const auto& root : TreeBuilder(xml, shelf).Finish())
        {
            CheckPlayers(*root);
            CheckFigures(file, *root);
        }
    }
}

// What a template has wrong shows again wherever it is used.
std::vector<std::string> Once(std::vector<std::string> problems)
{
    std::set<std::string> said;
    // insert tells whether the text is new, so the first of equal reports stays in its place: A,
    // B, A becomes A, B.
    std::erase_if(problems, [&](const std::string& problem) { return !said.insert(problem).second; });
    return problems;
}
}

// Each with a new shelf, as what was read before is no longer reported.
std::vector<std::string> CheckContent(const std::vector<std::shared_ptr<Pack>>& packs)
{
    // Nothing is read yet; the work is wrapped up so that Gather can run it and catch the reports.
    const auto check = [&]
    {
        CheckAll(FolderFiles::Shipped(), TemplateShelf(FolderFiles::Shipped()));
        for (const auto& pack : packs)
            CheckAll(*pack, TemplateShelf(*pack, pack->Prefix(), &Templates::Shelf()));
    };
    return Once(Problems::Gather(check));
}
