/*
 * Draws a picture at its object's place, looking it up again only when the name has changed.
 */
#include "draw/Sprite.h"

#include "core/GameObject.h"
#include "core/Log.h"
#include "draw/DrawList.h"

void Sprite::Draw(DrawList& list)
{
    if (!(sprite == found))
    {
        // Kept even if nothing is found, so that a missing name isn't searched for in each frame.
        found = sprite;
        picture = Pictures::Find(sprite.name);
        if (!picture && sprite)
            Log::Once(LogLevel::Warning, "no picture is called \"" + sprite.name + "\"");
    }
    if (!picture)
        return;
    const Affine& at = Object()->World();
    list.Add(*picture, flip ? at * Affine{-1, 0, 0, 1, 0, 0} : at, tint);
}
