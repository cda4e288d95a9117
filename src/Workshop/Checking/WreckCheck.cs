using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds battles with machines whose wrecks nothing would find.</summary>
internal sealed class WreckCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<PlayerControllerBase>(static (player, review) =>
        {
            if (player.race == PlayerRace.Peripheroid) RequireManager(review, "race");
        });
        rules.Add<PeripheralUnitScript>(static (_, review) => RequireManager(review, ""));
    }

    private static void RequireManager(ContentReview review, string field)
    {
        if (review.IsScene && !review.Trees.Any(static tree => tree.GetInChildren<PeripheralsDeadBodiesManager>(includeInactive: true) != null))
            review.Report($"machines leave wrecks, so the object \"World\" needs a {nameof(PeripheralsDeadBodiesManager)}", field);
    }
}
