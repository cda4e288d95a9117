using Quellmarch.Battlefield;

namespace Quellmarch.Heroes;

/// <summary>A circle in which most powers can't be cast.</summary>
public sealed class PowerBlockedRegionScript : Component, PowerBlockedRegion
{
    public float range = 100;

    private PowerBlockedRegionsContainer? container;

    public bool IsBlocked(Vector2 position) => IsActiveAndEnabled && Utils.IsInRange(Transform.Position.ToVector2(), position, range);

    protected override void OnCreate()
    {
        container = UniqueGameObjects.GetWorld() is { } world ? world.Get<PowerBlockedRegionsContainer>() : null;
        if (container != null) container.Add(this);
    }

    protected override void OnDestroy()
    {
        if (container != null) container.Remove(this);
    }
}
