using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Keeps what lies behind a bar at the bar's full length.</summary>
public class HealthBarSpriteScaleLerperBehaviour : SpriteScaleLerperBehaviour
{
    public Sprite backgroundSprite = null!;

    public override void SetProgress(float fraction)
    {
        base.SetProgress(fraction);
        backgroundSprite.Scale = oneScale;
    }
}
