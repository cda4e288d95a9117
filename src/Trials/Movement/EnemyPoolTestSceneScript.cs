/*
 * Binds four keys to the two spawners of the scene, each with a kind of enemy and a path. Every
 * press goes through Spawn, which finds the spawner by its name, so objects with these names have
 * to be in the scene.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Two spawners take enemies from the pools and send them to a zone or along the lane.</summary>
internal sealed class EnemyPoolTestSceneScript : Component
{
    [NameOf("unit")] private const string Vilerunner = "EnemyFellwrightVilerunner", Fellplague = "EnemyFellwrightFellplague";
    [NameOf("object")] private const string First = "Spawner1", Second = "Spawner2", Zone = "TestPatrolZone";

    private const int NoPath = -1, Lane = 0;

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "a vilerunner guards the zone", static () => Spawn(First, Vilerunner, NoPath));
        keys.Released(Key.Alpha2, "a fellplague goes along the lane", static () => Spawn(First, Fellplague, Lane));
        keys.Released(Key.Alpha3, "a fellplague guards the zone", static () => Spawn(Second, Fellplague, NoPath));
        keys.Released(Key.Alpha4, "a fellplague goes along the lane", static () => Spawn(Second, Fellplague, Lane));
    }

    private static void Spawn(string spawner, string unit, int path)
    {
        var enemy = TrialField.Bring(SceneObject.Find(spawner)!.Get<Spawner>()!, unit, path);
        // Bring may give no enemy, and then there is nothing to set up. An enemy with a path, such
        // as Lane, needs no zone either. Only NoPath leads on to the zone, and a unit without the
        // patrol behaviour is left as it is.
        if (enemy == null || path != NoPath) return;
        enemy.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZoneId(Zone);
    }
}
