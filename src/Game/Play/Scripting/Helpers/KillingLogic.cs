using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Scripting;

/// <summary>Kills units for a stage, or removes them: all of a player's, or those around a place.</summary>
public static class KillingLogic
{
    private const float CertainDeath = 99999;

    extension(GenericLogic)
    {
        // In seconds.
        public static float killUnitsDefaultDelay => 0.1f;
        public static float killUnitsDefaultDuration => 2;

        public static void KillAllLeftoverEnemies() =>
            KillPlayerUnits(Players.PLAYER_1, GenericLogic.killUnitsDefaultDelay, GenericLogic.killUnitsDefaultDuration);

        public static void KillEverything()
        {
            KillAllLeftoverEnemies();
            KillPlayerUnits(Players.PLAYER_0, GenericLogic.killUnitsDefaultDelay, GenericLogic.killUnitsDefaultDuration);
        }

        /// <summary>
        /// The player's units die one after the other within the given time, after a delay. With both at 0, all of them die immediately.
        /// </summary>
        public static void KillPlayerUnits(string player, float minDelay = 0, float maxDelay = 0)
        {
            var world = UniqueGameObjects.GetWorld()!;
            Work.Start(world, KillTeamUnitsInSequence(world.GetPlayerUnits(player), minDelay, minDelay + maxDelay));
        }

        /// <summary>Includes all units that are there when the delay is over. They die in no particular order.</summary>
        public static IEnumerator<Wait> KillTeamUnitsInSequence(List<TargetableBehaviour> teamUnits, float delay, float time)
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            var victims = CollectLiving(teamUnits);
            var atOnce = time > 0 ? Math.Max(1, (int)MathF.Round(victims.Count / (time * Utils.FRAMES_PER_SECOND))) : victims.Count;
            while (victims.Count > 0)
            {
                for (var i = 0; i < atOnce && victims.Count > 0; i++)
                {
                    var victim = victims.DFRandomItem()!;
                    if (victim != null) victim.ForceKill();
                    victims.Remove(victim!);
                }
                yield return Wait.Physics; // 30 times a second, whatever the frame rate
            }
        }

        public static void KillNearbyUnits(string targetTeam, Vector2 myPosition, float range)
        {
            foreach (var unit in FindNearbyUnits(targetTeam, myPosition, range))
                if (unit.health != null) unit.health.ForceKill();
        }

        /// <summary>Kills with a hit that nothing can weaken, with all the usual consequences. Returns the number of kills.</summary>
        public static int InstakillNearbyUnits(List<string> targetTeams, Vector2 myPosition, float range, float depth = float.MaxValue)
        {
            var killed = 0;
            Damage? damage = null;
            foreach (var team in targetTeams)
                foreach (var unit in FindNearbyUnits(team, myPosition, range))
                {
                    if (unit.health == null || !unit.health.IsAlive()) continue;
                    if (MathF.Abs(unit.Transform.Position.Y - myPosition.Y) > depth) continue;
                    damage ??= new Damage { minDamage = CertainDeath, maxDamage = CertainDeath, instakill = true };
                    Utils.DoDamage(null, unit.Transform.Position,
                        new DamageParameter { damage = damage, target = unit, targetPlayers = [team], disableAnimation = true });
                    if (!unit.health.IsAlive()) killed++;
                }
            return killed;
        }

        /// <summary>The units disappear, and no one is notified.</summary>
        public static void DisableNearbyUnits(List<string> targetTeams, Vector2 myPosition, float range)
        {
            foreach (var team in targetTeams)
                foreach (var unit in FindNearbyUnits(team, myPosition, range))
                    if (unit.IsActiveAndEnabled) unit.Object.SetActive(false);
        }

        /// <inheritdoc cref="DisableNearbyUnits"/>
        public static void DisableAllEnemies()
        {
            foreach (var enemy in CollectLiving(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))) enemy.Object.SetActive(false);
        }
    }

    internal static List<HealthBehaviour> CollectLiving(List<TargetableBehaviour> units) =>
        [.. units.Where(static unit => unit != null && unit.health != null && unit.health.IsAlive()).Select(static unit => unit.health!)];

    // A separate list, because units that die are removed from the world's list. Traps call this again and again, so no list is created if no
    // one is there.
    private static IReadOnlyList<TargetableBehaviour> FindNearbyUnits(string team, Vector2 place, float range)
    {
        List<TargetableBehaviour>? near = null;
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetQuadTree(team).Enumerator(Utils.BoundsFromRange(place, range)))
            if (Utils.IsInRange(place, unit.Transform.Position.ToVector2(), range)) (near ??= []).Add(unit);
        return near ?? (IReadOnlyList<TargetableBehaviour>)Array.Empty<TargetableBehaviour>();
    }
}
