using System.Numerics;
using Quellmarch.Engine.Content;
using Quellmarch.Stages;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds snowballs that would roll over water, land in it, or never jump again because their path passes a fall area too early.</summary>
internal sealed class SnowballCheck : IComponentCheck
{
    private const float Step = 5; // how far a ball moves in one step

    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<BorealisSnowballController>(Check);

    private static void Check(BorealisSnowballController slope, ContentReview review)
    {
        if (!review.IsScene || slope.FallAreas.Any(static area => area == null)) return;
        var path = slope.BuildPath().GetSubpath(0).Points;
        var plan = GroundPlanReader.Read(review.Trees)?.Plan;
        var node = 0;
        foreach (var area in slope.FallAreas)
        {
            var name = $"\"{area.Object.Name}\"";
            var edge = FindEdge(path, area, node);
            if (edge < 0)
            {
                review.Report(FindEdge(path, area, 0) < 0 ? $"its path doesn't lead past {name}" : $"its path leads past {name} before its turn", "fallAreas");
                return;
            }
            if (node > 0 && plan != null && path.Skip(node).Take(edge - node).Any(place => !plan.IsWalkable(place)))
                review.Report($"it leaves the ground before {name}", "fallAreas");
            if (plan != null && !plan.IsWalkable(area.Landing)) review.Report($"by {name} it lands off the walkable ground", "fallAreas");
            node = Enumerable.Range(0, path.Count).MinBy(i => Vector2.DistanceSquared(path[i], area.Landing)); // it continues from there
        }
    }

    private static int FindEdge(IReadOnlyList<Vector2> path, BorealisSnowballFallArea area, int from)
    {
        for (var i = from; i < path.Count; i++)
            if (Vector2.Distance(path[i], area.Edge) < area.range + Step) return i;
        return -1;
    }
}
