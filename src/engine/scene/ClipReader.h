#pragma once

#include "scene/Clip.h"
#include "scene/XmlFile.h"

//     <Clip length="0.5" loop="false">
//         <Track field="window.scale">
//             <Key time="0" value="0.6"/>
//             <Key time="0.3" value="1" curve="OutBack"/>
//         </Track>
//         <Event time="0.5" call="AnimationFinishTrigger"/>
//     </Clip>
//
// Without a length the last key or event ends it.
Clip ReadClip(std::string name, const XmlFile& file);
