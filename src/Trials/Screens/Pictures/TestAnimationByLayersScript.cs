using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A clip whose sprite is large, red and the wrong way round: all of it must stay so from frame to frame.</summary>
internal sealed class TestAnimationByLayersScript : Component
{
    [NameOf("clip")] private const string Uploading = "army_structure_satcom_uploading";

    public SpriteAnimator animator = null!;
    public Sprite mySprite = null!;

    protected override void OnStart()
    {
        animator.Play(SpriteCache.Instance.GetAnimation(Uploading));
        (mySprite.Scale, mySprite.FlipX, mySprite.Color) = (new Vector3(2, 2, 1), true, new Color(1, 0, 0));
    }
}
