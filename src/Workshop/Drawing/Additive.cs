using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// How light gets onto a sprite. Sheets are premultiplied: a pixel adds its colour to the ground and hides as much of it as
/// its alpha says. Light has more colour than alpha, so it brightens what is behind it, at its place among the other sprites
/// and without a material of its own. It keeps a part of its alpha: on snow, pure light could not be seen.
/// </summary>
public static class Additive
{
    private const string Cover = "0.6";

    /// <summary>For the paint of everything that shines. Shared by all threads.</summary>
    public static SKBlender Blender { get; } = Make();

    private static SKBlender Make()
    {
        using var effect = SKRuntimeEffect.CreateBlender(
            $"half4 main(half4 light, half4 under) {{ half a = light.a * {Cover}; return half4(light.rgb, a) + under * (1 - a); }}", out var errors);
        if (effect is null)
            throw new InvalidOperationException($"The blender for light can't be made: {errors}");
        using var builder = new SKRuntimeBlenderBuilder(effect);
        return builder.Build();
    }
}
