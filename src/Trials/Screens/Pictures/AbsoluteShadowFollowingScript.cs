namespace Quellmarch.Developer;

/// <summary>Stays below a flying object: it follows sideways, but never up.</summary>
internal sealed class AbsoluteShadowFollowingScript : Component
{
    [Authored] private Transform XTransform = null!;

    protected override void OnLateFrame() => Transform.Position = Transform.Position with { X = XTransform.Position.X };
}
