using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Stages;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds ice that its thrower doesn't recognize, scenes in which natives have no numbers,
/// and harvesters who can't find their way home.
/// </summary>
internal sealed class NativeCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<GaarIceThrowerRangeAttack>(static (attack, review) =>
        {
            if (attack.projectileTemplate == null) return;
            const string name = ModifierIdentifiers.GaarIceThrowerStunModifier;
            var stun = attack.projectileTemplate.Get<ProjectileStunModifierScript>();
            if (stun == null || stun.modifierIdentifier != name)
                review.Report($"{attack.projectileTemplate.Name} doesn't stun by the name \"{name}\"", "projectileTemplate");
        });
        rules.Add<PlayerControllerBase>(static (player, review) =>
        {
            if (review.IsScene && player.race is PlayerRace.Gaar or PlayerRace.Fenrir && !HasRaad(review))
                review.Report("natives stand in the settings of the Raad, and no player of this scene is one", "race");
        });
        rules.Add<HarvestersScript>(static (harvesters, review) =>
        {
            if (review.IsScene) CheckWayHome(harvesters, review);
        });
    }

    /// <summary>A harvester who doesn't pass the yard isn't counted, and one who misses the door stands in front of it forever.</summary>
    private static void CheckWayHome(HarvestersScript harvesters, ContentReview review)
    {
        var scene = new StageParts(review.Trees);
        var house = scene.All<GaarHarvesterHouseStructure>().FirstOrDefault();
        var roads = scene.All<PathProcessorBehaviour>().SelectMany(static processor => processor.GetPathBeziers())
            .OrderBy(static road => road.Object.Name, StringComparer.Ordinal).ToList();
        if (house == null || harvesters.path < 0 || harvesters.path >= roads.Count)
            review.Report(house == null ? "no house of this scene takes them in" : $"there is no path {harvesters.path}", "path");
        else if (FindPlace(roads[harvesters.path], house.GetObjectivePoint(), house.findTargetRange) is not { } yard)
            review.Report($"path {harvesters.path} misses the yard of \"{house.Object.Name}\"", "path");
        else if (FindPlace(roads[harvesters.path], house.GetDestinationPoint(), house.findTargetRange) is not { } door || door < yard)
            review.Report($"path {harvesters.path} doesn't lead from the yard of \"{house.Object.Name}\" to its door", "path");
    }

    /// <summary>The first point of a road that is near a place.</summary>
    private static int? FindPlace(BezierPath road, Vector2 place, float range)
    {
        const int steps = 200;
        for (var step = 0; step <= steps; step++)
            if (Vector2.Distance(road.GetPathPosition((float)step / steps), place) < range) return step;
        return null;
    }

    private static bool HasRaad(ContentReview review) => review.Trees.Any(static tree =>
    {
        var players = new List<PlayerControllerBase>();
        tree.GetAllInChildren(players, includeInactive: true);
        return players.Exists(static player => player.race == PlayerRace.Raad);
    });
}
