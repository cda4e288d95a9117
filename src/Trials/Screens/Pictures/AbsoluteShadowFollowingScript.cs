namespace Quellmarch.Developer;

/// <summary>Stays below a flying object: it follows sideways, but never up.</summary>
internal sealed class AbsoluteShadowFollowingScript : Component
{
    [Authored] private Transform xTransform = null!;

    protected override void OnLateFrame() => Transform.Position = Transform.Position with { X = xTransform.Position.X };
}
