using System.Numerics;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds Raad who could board a vehicle but have none, boarding sequences that lack some of their waits, and places where no
/// vehicle can park.
/// </summary>
internal sealed class RaadVehicleCheck : IComponentCheck
{
    private const float Room = EnemyRaadGyrodromeVehiclesSearcher.Room;

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<RaadUnitScript>((unit, review) =>
        {
            var key = unit.Get<GameSettingsConfigurationScript>() is { } entry ? entry.configurationKey : "";
            if (content.Settings.Find(key + ".vehiclePilot") is { } pilots && pilots.GetBool("abilityEnabled", true) && unit.Get<EnemyRaadVehiclePilotBehaviour>() == null)
                review.Report($"his settings let him board vehicles, but he has no {nameof(EnemyRaadVehiclePilotBehaviour)} that says which is his");
        });
        rules.Add<EnemyRaadVehiclePilotBehaviour>(static (pilot, review) =>
        {
            if (pilot.vehicleTemplate != null && pilot.vehicleTemplate.Get<EnemyRaadVehicleActiveBehaviour>() == null)
                review.Report($"{pilot.vehicleTemplate.Name} has no {nameof(EnemyRaadVehicleActiveBehaviour)}", "vehicleTemplate");
        });
        rules.Add<EnemyRaadPilotVehicleEffectController>(static (boarding, review) =>
        {
            foreach (var (field, delays) in (ReadOnlySpan<(string, float[])>)[("pilotDelays", boarding.pilotDelays), ("ejectDelays", boarding.ejectDelays)])
                if (delays.Length != EnemyRaadPilotVehicleEffectController.StepCount)
                    review.Report($"needs {EnemyRaadPilotVehicleEffectController.StepCount} waits, has {delays.Length}", field);
        });
        rules.Add<EnemyRaadGyrodromeStructure>(CheckParking);
    }

    private static void CheckParking(EnemyRaadGyrodromeStructure gyrodrome, ContentReview review)
    {
        if (gyrodrome.spawnPositions.Count == 0) review.Report("needs a place where its vehicles can park", "spawnPositions");
        var plan = review.IsScene ? GroundPlanReader.Read(review.Trees)?.Plan : null;
        for (var i = 0; i < gyrodrome.spawnPositions.Count; i++)
        {
            var (spot, field) = (gyrodrome.spawnPositions[i], $"spawnPositions[{i}]");
            var near = gyrodrome.spawnPositions.Take(i).FirstOrDefault(other => Vector2.Distance(PlaceOf(other), PlaceOf(spot)) < Room);
            if (near != null) review.Report($"\"{spot.Name}\" lies too near to \"{near.Name}\": vehicles need {Room} units", field);
            if (plan?.IsWalkable(PlaceOf(spot)) == false) review.Report($"\"{spot.Name}\" lies off the walkable ground", field);
        }
    }

    private static Vector2 PlaceOf(SceneObject spot) => new(spot.Transform.Position.X, spot.Transform.Position.Y);
}
