#version 330
// Every colour here is premultiplied. One batch mixes up to eight textures and all effects.
#ifndef EFFECT
#define SLOT slot
#define EFFECT effect
#endif
uniform sampler2D textures[8];
uniform vec4 adjustment; // hue (1 is the whole circle), brightness, contrast, saturation

in vec2 uv;
in vec4 tint;
flat in int slot;
flat in int effect;

out vec4 result;

const vec3 luminance = vec3(0.299, 0.587, 0.114);

vec4 picture()
{
    // A sampler's number must be a constant.
    switch (SLOT)
    {
        case 0: return texture(textures[0], uv);
        case 1: return texture(textures[1], uv);
        case 2: return texture(textures[2], uv);
        case 3: return texture(textures[3], uv);
        case 4: return texture(textures[4], uv);
        case 5: return texture(textures[5], uv);
        case 6: return texture(textures[6], uv);
        default: return texture(textures[7], uv);
    }
}

vec4 adjusted(vec4 texel)
{
    if (texel.a <= 0.0) return texel;
    vec3 color = texel.rgb / texel.a;

    // Turns the colour about the grey axis.
    float angle = adjustment.x * 6.2831853;
    vec3 axis = vec3(0.57735027);
    color = color * cos(angle) + cross(axis, color) * sin(angle) + axis * dot(axis, color) * (1.0 - cos(angle));

    color = mix(vec3(dot(color, luminance)), color, adjustment.w);
    color = (color - 0.5) * adjustment.z + 0.5;
    return vec4(clamp(color * adjustment.y, 0.0, 1.0) * texel.a, texel.a);
}

// 0 for shadows, 1 for what throws them.
float body(float alpha)
{
    return smoothstep(0.45, 0.75, alpha);
}

// How much of a colour is blue; 0 for greys, for the ink line and for every other hue.
float blue(vec4 texel)
{
    return clamp((texel.b - texel.g) * 12.0 - texel.a * 1.2, 0.0, texel.a);
}

vec4 pale(vec4 texel)
{
    return min(texel + vec4(0.31, 0.27, 0.16, 0.0) * blue(texel), texel.a);
}

vec4 deep(vec4 texel)
{
    return texel * (1.0 - vec4(0.55, 0.55, 0.42, 0.0) * blue(texel));
}

void main()
{
    vec4 texel = picture();
    switch (EFFECT)
    {
        case 0: result = texel * tint; break;
        case 1: result = vec4(vec3(dot(texel.rgb, luminance)), texel.a) * tint; break;
        case 2: result = tint * body(texel.a); break;
        case 3: result = adjusted(texel) * tint; break;
        case 5: result = texel * body(texel.a) * tint; break;
        case 6: result = pale(texel) * tint; break;
        case 7: result = deep(texel) * tint; break;
        case 8: result = pale(texel) * body(texel.a) * tint; break;
        case 9: result = deep(texel) * body(texel.a) * tint; break;
        default: result = tint * (1.0 - texel.r) * (1.0 - texel.g); break;
    }
}
