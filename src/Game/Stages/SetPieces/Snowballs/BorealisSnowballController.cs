using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>Sends snowballs down a slope. Over whatever gap its path leads, they have to leap.</summary>
public sealed class BorealisSnowballController : Component
{
    private const float DistanceBetweenNodes = 10, DistanceBetweenLanes = 15;

    /// <summary>Played by the balls; empty for the clip that they have.</summary>
    [NameOf("clip")] public string ballAnimation = "";

    [Authored] private BezierPath _pathBezier = null!;
    [Authored] private Template _snowballTemplate = null!;

    /// <summary>In the order in which the path leads past them.</summary>
    [Authored] private List<BorealisSnowballFallArea> _fallAreas = [];

    private Path _path = null!; // from the start on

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

    /// <summary>Where its balls roll.</summary>
    public Path BuildPath() => new(PathProcessor.GenerateSubpathsFromBezierPath(_pathBezier, DistanceBetweenNodes, DistanceBetweenLanes, subpathsLevels: 0));

    protected override void OnStart() => _path = BuildPath();
}
