/*
 * Registers the figure components, has closed packs forget their figures, and lets resource checks
 * ask FigureData::Exists.
 */
#include "figure/RegisterFigures.h"

#include "figure/Figure.h"
#include "figure/FigureGrip.h"
#include "scene/Pack.h"
#include "scene/Resources.h"

void RegisterFigures()
{
    ComponentTypes::Add<Figure>("Figure");
    ComponentTypes::Add<FigureGrip>("FigureGrip");
    Pack::WhenClosed(&FigureData::Forget);
    ProvideResources(ResourceKind::Figure, &FigureData::Exists);
}
