using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>A shadow with the size of its owner.</summary>
public sealed class ShadowScript : Component, Poolable
{
    /// <summary>One value for each unit size.</summary>
    [NameOf("sprite")] public string[] shadowSprites =
        ["units_shadow_0003", "units_shadow_0003", "units_shadow_0005", "units_shadow_0007", "units_shadow_0001"];

    private Sprite? sprite;

    public void Configure(UnitSize unitSize) =>
        sprite!.SetSprite(SpriteCache.Instance.GetSprite(shadowSprites[(int)(unitSize == UnitSize.Undefined ? UnitSize.Tiny : unitSize)]));

    public void OnSpawned() => Configure(UnitSize.Small);

    public void OnPooled() => sprite!.SetScale(1);

    protected override void OnCreate() => sprite = Get<Sprite>();
}
