#include "ui/Widgets.h"

#include "core/World.h"
#include "scene/Resources.h"
#include "text/Languages.h"
#include "ui/AspectFit.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"
#include "ui/ContentFit.h"
#include "ui/Decision.h"
#include "ui/GridLayout.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/LayoutItem.h"
#include "ui/LineLayout.h"
#include "ui/ListView.h"
#include "ui/Mask.h"
#include "ui/ScrollView.h"
#include "ui/Shine.h"
#include "ui/Slider.h"
#include "ui/Styles.h"
#include "ui/TapArea.h"
#include "ui/TextInput.h"
#include "ui/Toggle.h"
#include "ui/TouchRouter.h"

void RegisterWidgets()
{
    ComponentTypes::Add<AspectFit>("AspectFit");
    ComponentTypes::Add<Button>("Button");
    ComponentTypes::Add<Canvas>("Canvas");
    ComponentTypes::Add<CanvasGroup>("CanvasGroup");
    ComponentTypes::Add<ColumnLayout>("ColumnLayout");
    ComponentTypes::Add<ContentFit>("ContentFit");
    ComponentTypes::Add<Decision>("Decision");
    ComponentTypes::Add<GridLayout>("GridLayout");
    ComponentTypes::Add<Image>("Image");
    ComponentTypes::Add<Label>("Label");
    ComponentTypes::Add<LayoutItem>("LayoutItem");
    ComponentTypes::Add<ListView>("ListView");
    ComponentTypes::Add<Mask>("Mask");
    ComponentTypes::Add<ProgressBar>("ProgressBar");
    ComponentTypes::Add<RowLayout>("RowLayout");
    ComponentTypes::Add<ScrollView>("ScrollView");
    ComponentTypes::Add<Shine>("Shine");
    ComponentTypes::Add<Slider>("Slider");
    ComponentTypes::Add<TapArea>("TapArea");
    ComponentTypes::Add<TextInput>("TextInput");
    ComponentTypes::Add<Toggle>("Toggle");
    ComponentTypes::Add<ToggleGroup>("ToggleGroup");
    ProvideResources(ResourceKind::Style, &Styles::Exists);

    static const auto listener = GameObject::MakeApart("labels");
    Languages::WhenChanged(Ref<Entity>(listener.get()), &Label::RefreshAll);

    Place::settleLayout = &Layout::SettleAll;
    World::AddStep(Phase::Input, &TouchRouter::Step);
    World::AddStep(Phase::Layout, &Canvas::FitAll);
    World::AddStep(Phase::Layout, &Layout::SettleAll);
    World::AddStep(Phase::Layout, &Decision::LookAtAll);
}
