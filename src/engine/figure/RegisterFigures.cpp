#include "figure/RegisterFigures.h"

#include "figure/Figure.h"
#include "figure/FigureGrip.h"
#include "scene/Resources.h"

void RegisterFigures()
{
    ComponentTypes::Add<Figure>("Figure");
    ComponentTypes::Add<FigureGrip>("FigureGrip");
    ProvideResources(ResourceKind::Figure, &FigureData::Exists);
}
