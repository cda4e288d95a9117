using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>The pilot who was thrown out of his ship. He no longer uncovers the map. His timeline calls the steps.</summary>
public sealed class HeroSpaceshipFlyingPilotController : Component
{
    private const float FadeSeconds = 0.3f;

    public Sprite pilotSprite = null!;
    public TargetableBehaviour pilotTargetable = null!;

    public void FadePilot() => Tween.Alpha(pilotSprite.Object, 0, FadeSeconds);

    public void ResetAlpha() => pilotSprite.Alpha = 1;

    public new void Destroy() => PoolManager.ReturnToPoolOrDestroy(Object);

    protected override void OnCreate() => pilotTargetable.visionRange = 0;
}
