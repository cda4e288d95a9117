using Quellmarch.Engine.Sprites;

namespace Quellmarch.Menus;

/// <summary>A picture that circles the planet.</summary>
public sealed class PlanetSpecialFloatingSpriteImpl : PlanetSpecialFloatingObjectImpl
{
    public Sprite spriteRenderer = null!;
    public float fadeTime = 2; // seconds

    private int fade;

    public override void FadeIn()
    {
        base.FadeIn();
        Fade(0, 1);
    }

    public override void FadeOut()
    {
        base.FadeOut();
        Fade(1, 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetAlpha(0);
    }

    private void Fade(float from, float to)
    {
        Work.Cancel(fade);
        fade = Tween.Value(Object, from, to, fadeTime, SetAlpha);
    }

    private void SetAlpha(float alpha) => spriteRenderer.Color = spriteRenderer.Color with { A = (byte)(alpha * 255) };
}
