using Quellmarch.Battlefield;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>A squad that a stage gives to the player.</summary>
public record struct SpawnUnitConfiguration(SquadType type, Vector2 position)
{
    /// <summary>Where the squad goes. If it isn't set, the squad stays where it arrives.</summary>
    public Vector2? rallyPoint;
    public bool teleportAnimation;
}

/// <summary>Gives squads to the player, and finds those near a place. If the player doesn't have the kind of squad, none comes.</summary>
public static class SquadLogic
{
    extension(GenericLogic)
    {
        public static SquadBehaviour? AddSquadRangers(Vector2 position, Vector2 rallyPoint) => SpawnSquad(position, rallyPoint, 0, doTeleportAnimation: true);

        /// <summary>The squad is given by its index in the player's list.</summary>
        public static SquadBehaviour? SpawnSquad(Vector2 position, Vector2 rallyPoint, int squadTemplateIndex, bool doTeleportAnimation) =>
            Spawn(static (squads, index) => squads.GetSquadFromIndex(index), squadTemplateIndex, position, rallyPoint, doTeleportAnimation);

        /// <summary>The squad is given by the name of its template.</summary>
        public static SquadBehaviour? SpawnSquad(string squad, Vector2 position, Vector2 rallyPoint, bool doTeleportAnimation) => Spawn(
            static (squads, name) => squads.SquadsTemplates.Find(template => template?.Name == name) is { } found ? found.Get<SquadBehaviour>() : null,
            squad, position, rallyPoint, doTeleportAnimation);

        public static SquadBehaviour? SpawnSquad(SpawnUnitConfiguration squad) => Spawn(
            static (squads, type) => squads.GetSquadTemplate(type), squad.type, squad.position, squad.rallyPoint ?? squad.position, squad.teleportAnimation);

        public static SquadBehaviour? SpawnSquad(Vector2 position, SquadType type, bool doTeleportAnim) =>
            SpawnSquad(new SpawnUnitConfiguration(type, position) { teleportAnimation = doTeleportAnim });

        /// <summary>Creates the squad at the position of an object.</summary>
        public static SquadBehaviour? SpawnSquad(string positionReference, SquadType type)
        {
            var place = SceneObject.Find(positionReference);
            if (place != null) return SpawnSquad(place.Transform.Position.ToVector2(), type, doTeleportAnim: false);
            Log.Error($"No squad can come to \"{positionReference}\", which isn't there");
            return null;
        }

        public static void AddCommandPoints(int commandPoints)
        {
            if (GenericLogic.MainPlayer is { Exists: true } player) player.AddCommandPoints(commandPoints);
        }

        /// <summary>Frees one of the command points in use.</summary>
        public static void GiveCommandPoint()
        {
            if (GenericLogic.MainPlayer is { Exists: true } player) player.RestoreSlots(1);
        }

        /// <summary>The hero's squad isn't included.</summary>
        public static SquadBehaviour? GetNearbySquadBehaviour(string targetTeam, Vector2 myPosition, float range) =>
            GetNearbySquadBehaviours(targetTeam, myPosition, range).FirstOrDefault();

        /// <inheritdoc cref="GetNearbySquadBehaviour"/>
        public static List<SquadBehaviour> GetNearbySquadBehaviours(string targetTeam, Vector2 myPosition, float range)
        {
            var squads = new List<SquadBehaviour>();
            foreach (var target in UniqueGameObjects.GetWorld()!.GetQuadTree(targetTeam).Enumerator(Utils.BoundsFromRange(myPosition, range)))
                if (target.Get<SquadBehaviour>() is { } squad && squad.squadFamily != SquadFamily.HERO) squads.Add(squad);
            return squads;
        }

        /// <summary>The first structure in range that deploys squads; null if there is none.</summary>
        public static SceneObject? GetNearbyDeployZone(string team, Vector2 position, float range)
        {
            foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(team))
                if (unit.Enabled && unit.Get<UnitDeployerScript>() != null && Utils.IsInRange(position, unit.Transform.Position.ToVector2(), range))
                    return unit.Object;
            return null;
        }

        public static bool HasSnipersDeployed() =>
            UniqueGameObjects.GetWorld()!.GetSquads().Exists(static squad => squad.squadType == "ArmySniper"
                && squad.targetable != null && squad.targetable.playerName == Players.PLAYER_0);
    }

    private static SquadBehaviour? Spawn<T>(Func<SpecializationSquadsDataScript, T, SquadBehaviour?> find, T which,
        Vector2 position, Vector2 rallyPoint, bool teleport)
    {
        var player = GenericLogic.MainPlayer;
        if (player == null || player.squadsData is not { Exists: true } squads) return null;
        if (find(squads, which) is { Exists: true } kind && player.GetSquadTemplate(kind.squadType) is { } template)
            return player.SpawnSquad(position, template, rallyPoint, teleport, unitTemplate: null, showFeedback: true);
        Log.Error($"The player has no squad {which}", player);
        return null;
    }
}
