#include "scene/Templates.h"

#include "scene/Clip.h"
#include "scene/Pack.h"

TemplateShelf& Templates::Shelf()
{
    static TemplateShelf shelf(FolderFiles::Shipped());
    return shelf;
}

Ref<GameObject> Templates::Find(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    return pack ? pack->Shelf().Find(inner) : Shelf().Find(name);
}

bool Templates::Exists(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    return pack ? pack->Shelf().HasOwn(inner) : Shelf().HasOwn(name);
}

Ref<GameObject> Templates::Create(std::string_view name, Ref<GameObject> parent)
{
    const auto model = Find(name);
    return model ? model->Copy(parent) : Ref<GameObject>();
}

void Templates::Reload()
{
    FolderFiles::Shipped().Search();
    Shelf().Forget();
    Clips::Reload();
}
