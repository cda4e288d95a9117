using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

/// <summary>Fades all decorations of a planet together, because they share a material.</summary>
public sealed class PlanetDecosController : Component
{
    private const float AtOnce = 0.001f;

    public Material? decosMaterial;

    public void ShowDecos(float fadeInTime, float delay) => Fade(1, fadeInTime, delay);

    public void HideDecos(float fadeOutTime, float delay) => Fade(0, fadeOutTime, delay);

    public void SetDecosMaterialAlpha(float alpha)
    {
        if (decosMaterial != null) decosMaterial.Color = decosMaterial.Color.WithAlpha(alpha);
    }

    protected override void OnCreate() => SetDecosMaterialAlpha(1);

    // The material outlives the planet.
    protected override void OnDestroy() => SetDecosMaterialAlpha(1);

    private void Fade(float to, float time, float delay)
    {
        if (decosMaterial == null) return;
        if (MathF.Abs(time) < AtOnce) SetDecosMaterialAlpha(to);
        else Tween.Value(Object, decosMaterial.Color.A, to, time, SetDecosMaterialAlpha).Delay(delay);
    }
}
