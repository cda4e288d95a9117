using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds places that nobody can enter, paths that lead far out of the world or over rocks, and ground with a look that its planet doesn't
/// have.
/// </summary>
internal sealed class PlaceCheck : IComponentCheck
{
    private const float Beside = 1500; // how far outside enemies may come from, in world units

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<Region>(static (region, review) =>
        {
            if (region.range <= 0) review.Report("nobody can come into a place without a size", "range");
        });
        rules.Add<GroundPicture>(static (ground, review) =>
        {
            var looks = Looks.Names.Where(name => name.Planet == ground.planet).Select(static name => name.Look).ToList();
            if (!looks.Contains(ground.look)) review.Report($"{ground.planet} has no look \"{ground.look}\", but {string.Join(", ", looks)}", "look");
        });
        rules.Add<GroundPicture>(static (ground, review) =>
        {
            if (!review.IsScene || new StageParts(review.Trees).Director == null) return; // trials may do anything
            foreach (var fault in new LaneWalk(review.Trees, ground.area).FindFaults()) review.Report(fault);
        });
        rules.Add<BezierPath>(static (path, review) =>
        {
            if (!review.IsScene || new StageParts(review.Trees).All<GroundPicture>().FirstOrDefault() is not { } ground) return;
            var (centre, reach) = (ground.area.Center, ground.area.Size / 2 + new Vector2(Beside));
            for (var i = 0; i < path.points.Count; i++)
            {
                var way = path.Transform.Position.ToVector2() + path.points[i].position - centre;
                if (MathF.Abs(way.X) > reach.X || MathF.Abs(way.Y) > reach.Y) review.Report("this lies far beside the ground", $"points[{i}]");
            }
        });
    }
}
