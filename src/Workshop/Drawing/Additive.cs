using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// How light is drawn on a sprite. Sheets are premultiplied: a pixel adds its color to the ground, and its alpha says how much of
/// the ground it hides. Light has more color than alpha, so it brightens whatever is behind it, at its place among the other
/// sprites and without a separate material. It keeps some of its alpha, because pure light would be invisible on snow.
/// </summary>
public static class Additive
{
    private const string Cover = "0.6";

    /// <summary>For the paint of everything that shines. All threads share it.</summary>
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
