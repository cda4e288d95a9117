using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Keeps the background of a bar at its full length.</summary>
public sealed class HealthBarSpriteScaleLerperBehaviour : SpriteScaleLerperBehaviour
{
    public Sprite backgroundSprite = null!;

    public override void SetProgress(float fraction)
    {
        base.SetProgress(fraction);
        backgroundSprite.Scale = oneScale;
    }
}
