using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A clip on a sprite that is large, red and mirrored. All of this must stay the same in every frame.</summary>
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
