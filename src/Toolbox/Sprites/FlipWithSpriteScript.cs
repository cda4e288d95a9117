using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Makes its own sprite face the same direction as a different one.</summary>
[Requires(typeof(Sprite))]
public sealed class FlipWithSpriteScript : Component
{
    public Sprite referenceSprite = null!;

    private Sprite mySprite = null!;

    protected override void OnCreate() => mySprite = Get<Sprite>()!;

    protected override void OnLateFrame() => mySprite.FlipX = referenceSprite.FlipX;
}
