#version 330
// view: scale in x, y and shift in z, w from the draw list's units to the picture (-1 to 1).
uniform vec4 view;

layout(location = 0) in vec2 place;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 kind;

out vec2 uv;
out vec4 tint;
flat out int slot;
flat out int effect;

void main()
{
    uv = corner;
    tint = color;
    slot = int(kind.x + 0.5);
    effect = int(kind.y + 0.5);
    gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
}
