using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>Sends snowballs down a slope. They leap over the gaps in their path.</summary>
public sealed class BorealisSnowballController : Component
{
    private const float DistanceBetweenNodes = 10, DistanceBetweenLanes = 15;

    /// <summary>The clip for the snowballs. Empty for their own clip.</summary>
    [NameOf("clip")] public string ballAnimation = "";

    [Authored] private BezierPath _pathBezier = null!;
    [Authored] private Template _snowballTemplate = null!;

    /// <summary>In the order in which the path passes them.</summary>
    [Authored] private List<BorealisSnowballFallArea> _fallAreas = [];

    private Path _path = null!;

    public IReadOnlyList<BorealisSnowballFallArea> FallAreas => _fallAreas;

    public void SendSnowball()
    {
        var snowball = PoolManager.Spawn(_snowballTemplate);
        if (snowball != null) SendSnowballInstance(snowball.Get<BorealisSnowball>()!);
    }

    public void SendSnowballInstance(BorealisSnowball snowball)
    {
        snowball.StartRolling(_path, _fallAreas);
        if (ballAnimation.Length > 0) snowball.UpdateBallDirection(ballAnimation);
    }

    /// <summary>Creates the path for the snowballs.</summary>
    public Path BuildPath() => new(PathProcessor.GenerateSubpathsFromBezierPath(_pathBezier, DistanceBetweenNodes, DistanceBetweenLanes, subpathsLevels: 0));

    protected override void OnStart() => _path = BuildPath();
}
