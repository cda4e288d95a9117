using System.Numerics;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Stages;
using Quellmarch.Units;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds bridges that lead nowhere or lack pictures, doors without a spawner, barriers without beams, traps without fire,
/// sanctuaries without light, and rails with nothing on them.
/// </summary>
internal sealed class MachineBuildingCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<PeripheralBridgeModel>(static (model, review) =>
        {
            foreach (var type in Enum.GetValues<BridgeType>())
                if (model.GetTiles(type).Length != model.spriteTiles.Length)
                    review.Report($"{type}: {model.GetTiles(type).Length} pictures for {model.spriteTiles.Length} sprites", "spriteTiles");
        });
        rules.Add<PeripheralBridgeScript>(CheckEnds);
        rules.Add<PeripheralDoorScript>(static (door, review) =>
        {
            if (door.GetInChildren<Spawner>(includeInactive: true) == null) review.Report($"needs a {nameof(Spawner)}, on itself or a child", "");
        });
        rules.Add<PeripheralBarrierNodeScript>(CheckBeams);
        rules.Add<PeripheralTrapFireScript>(static (trap, review) =>
        {
            if (trap.fireContainer != null && trap.fireContainer.GetInChildren<SpriteAnimator>(includeInactive: true) == null)
                review.Report("there is no fire in it", "fireContainer");
        });
        rules.Add<RailObjectSpawnerScript>(CheckRail);
        rules.Add<EndCinematicController>(static (film, review) =>
        {
            if (film.lampsAnimations.Count(static lamp => lamp != null) < EndCinematicController.Lamps)
                review.Report($"the film lights {EndCinematicController.Lamps} lamps", "lampsAnimations");
        });
    }

    private static void CheckRail(RailObjectSpawnerScript rail, ContentReview review)
    {
        if (rail.randomObjectType && rail.possibleObjects.Count == 0) review.Report("there is nothing to send", "possibleObjects");
        if (rail.pathBezier == null || rail.railObjectTemplate == null) return; // already reported
        var nodes = rail.pathBezier.NumberOfCurves == 0 ? 0 : RailObjectSpawnerScript.CreatePath(rail.pathBezier).GetSubpath(0).Points.Count;
        var rider = rail.railObjectTemplate.Get<FollowRailBehaviour>();
        if (rider == null) review.Report($"needs a {nameof(FollowRailBehaviour)}", "railObjectTemplate");
        else if (nodes <= rider.stepsAfterFade) review.Report($"with {nodes} nodes, whatever comes fades in and out at once", "pathBezier");
    }

    private static void CheckBeams(PeripheralBarrierNodeScript post, ContentReview review)
    {
        if (BeamsOf(post) is not { } beams)
        {
            review.Report($"needs a {nameof(PeripheralBarrierNodeModelScript)}", "");
            return;
        }
        if (beams == 0) review.Report("no beam ends at it", "");
        if (post.connectedNode != null && BeamsOf(post.connectedNode) is { } others && others != beams)
            review.Report($"it has {beams} beams, and the post at their other end {others}", "connectedNode");
    }

    private static int? BeamsOf(PeripheralBarrierNodeScript post)
    {
        var model = post.GetInChildren<PeripheralBarrierNodeModelScript>(includeInactive: true);
        return model == null ? null : model.laserOffsets.Length;
    }

    private static void CheckEnds(PeripheralBridgeScript bridge, ContentReview review)
    {
        if (!review.IsScene || GroundPlanReader.Read(review.Trees)?.Plan is not { } plan) return;
        var place = new Vector2(bridge.Transform.Position.X, bridge.Transform.Position.Y);
        var (from, to) = bridge.GetEnds();
        if (!plan.IsWalkable(place + from)) review.Report("it begins off the walkable ground", "");
        if (!plan.IsWalkable(place + to)) review.Report($"after {bridge.stepsCount} steps it ends off the walkable ground", "stepsCount");
        if (plan.IsWalkable(place + (from + to) / 2)) review.Report("one can walk there without it", "");
    }
}
