/*
 * Starts a single tween that takes the sprite from white to pure red in 15 seconds.
 */
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A sprite that slowly turns red.</summary>
internal sealed class TintTweenScript : Component
{
    private const float Seconds = 15;

    public Sprite sprite = null!;

    protected override void OnStart() => Tween.Tint(sprite.Object, new Color(1, 0, 0), Seconds).From(Color.White);
}
