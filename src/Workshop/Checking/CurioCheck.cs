using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Stages;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds curios that are hidden so well in a stage that nobody can reach them, and captains
/// who wear the same hat, because each hat counts once.
/// </summary>
internal sealed class CurioCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<WormBehaviour>(static (worm, review) => CheckPlace(review, PlaceOf(worm) - worm.destinationOffset, "the place where he waits"));
        rules.Add<WoundedSoldierScript>(static (soldier, review) => CheckPlace(review, PlaceOf(soldier), "his place"));
        rules.Add<GemStoneDecoScript>(static (gem, review) => CheckPlace(review, PlaceOf(gem), "its place"));
        rules.Add<BeamedCaptainBehaviour>(static (captain, review) =>
        {
            if (review.IsScene && new StageParts(review.Trees).All<BeamedCaptainBehaviour>().First(other => other.type == captain.type) != captain)
                review.Report($"another captain is a {captain.type} too", "_type");
        });
    }

    private static void CheckPlace(ContentReview review, Vector2 place, string what)
    {
        if (review.IsScene && GroundPlanReader.Read(review.Trees)?.Plan is { } plan && !plan.IsWalkable(place))
            review.Report(FormattableString.Invariant($"{what}, [{place.X}, {place.Y}], lies off the walkable ground"));
    }

    private static Vector2 PlaceOf(Component curio) => curio.Transform.Position.ToVector2();
}
