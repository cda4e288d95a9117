using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Workshop.Checking;

/// <summary>Compares Old Grumble's document with the stages in which he fights: his places, and the units that fly along in his bombs.</summary>
internal sealed class GrumbleCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) =>
        rules.Add<TriggerLogicFellwrightBoss>((director, review) => Check(director, review, content.Folder, CheckedContent.HasUnit));

    private static void Check(TriggerLogicFellwrightBoss director, ContentReview review, string folder, Func<string, bool> hasUnit)
    {
        FellwrightBossConfiguration document;
        var file = $"settings/{FellwrightBossDocument.Configuration}.json";
        try { document = FellwrightBossDocument.Parse(file, File.ReadAllBytes(System.IO.Path.Combine(folder, file))); }
        catch (InvalidDataException mistake)
        {
            review.Report(mistake.Message);
            return;
        }
        var places = document.locationConfigurations;
        if (places.Length != director.bossLocations.Count) review.Report($"{file} has {places.Length} places", "bossLocations");
        foreach (var passengers in places.SelectMany(static place => place.hiddenStateConfigurations.SelectMany(static stay => stay.bombsWithEnemies)
            .Concat(place.attackingStateConfigurations.SelectMany(static stay => stay.bombsWithEnemies))))
        {
            if (!hasUnit(passengers.enemyName)) review.Report($"there is no \"{passengers.enemyName}\", who flies along in {file}");
            if (passengers.sendToPatrolZone.Length > 0 && !HasZone(review, passengers.sendToPatrolZone))
                review.Report($"there is no zone \"{passengers.sendToPatrolZone}\", to which {file} sends enemies");
        }
    }

    private static bool HasZone(ContentReview review, string name)
    {
        var zones = new List<PatrolZoneBehaviourBase>();
        foreach (var tree in review.Trees) tree.GetAllInChildren(zones, includeInactive: true);
        return zones.Exists(zone => zone.Object.Name == name);
    }
}
