#include "figure/RegisterFigures.h"

#include "figure/Figure.h"
#include "scene/Resources.h"

void RegisterFigures()
{
    ComponentTypes::Add<Figure>("Figure");
    ProvideResources(ResourceKind::Figure, &FigureData::Exists);
}
