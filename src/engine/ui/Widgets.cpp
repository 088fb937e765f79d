#include "ui/Widgets.h"

#include "core/World.h"
#include "ui/AspectFit.h"
#include "ui/ContentFit.h"
#include "ui/GridLayout.h"
#include "ui/LayoutItem.h"
#include "ui/LineLayout.h"

void RegisterWidgets()
{
    ComponentTypes::Add<AspectFit>("AspectFit");
    ComponentTypes::Add<ContentFit>("ContentFit");
    ComponentTypes::Add<GridLayout>("GridLayout");
    ComponentTypes::Add<LayoutItem>("LayoutItem");
    ComponentTypes::Add<RowLayout>("RowLayout");
    ComponentTypes::Add<ColumnLayout>("ColumnLayout");

    Place::settleLayout = &Layout::SettleAll;
    World::AddStep(Phase::Layout, &Layout::SettleAll);
}
