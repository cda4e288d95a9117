using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Where one kind of squad shows what it is good for: it stands here, and its enemies come again and again.</summary>
internal sealed class DrillGround : Component
{
    private const float Damage = 0.4f; // what is left of it

    public SquadType squad;

    /// <summary>Where its enemies come from, seen from the squad.</summary>
    public Vector2 burrow = new(300, 0);
    public float spread = 60;

    /// <summary>All of them at a time.</summary>
    public List<Template> enemies = [];

    /// <summary>Seconds from the last one's death to the next ones.</summary>
    public float pause = 4;

    /// <summary>Something of the player's that is hurt whenever they come.</summary>
    public HealthBehaviour? damaged;

    private readonly Accumulator next = new();
    private readonly List<PoolableGameObjectStructReference> sent = [];
    private PoolableStructReference<SquadBehaviour> standing;

    /// <summary>Null while nobody is left. It may have been swapped into another kind.</summary>
    public SquadBehaviour? Squad => standing.Reference;

    public List<SceneObject> Members => Squad is { Exists: true } squad
        ? [.. squad.squadSlots.Where(static slot => slot.unit != null).Select(static slot => slot.unit!)] : [];

    /// <summary>Of its members in the settings: "army_marine".</summary>
    public string MemberKey => Player.squadsData!.GetSquadTemplate(squad)!.unit!.Get<GameSettingsConfigurationScript>()!.ConfigurationKey;

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    public void Dismiss()
    {
        if (Squad is { Exists: true } squad) squad.DismissSquad(playSound: false);
        standing.Reference = null;
    }

    /// <summary>In place of whoever stands there: with the settings of this moment.</summary>
    public void Deploy()
    {
        Dismiss();
        var squad = Player.SpawnSquad(this.squad, Transform.Position.ToVector2());
        Follow(squad!);
    }

    public void SendEnemies()
    {
        next.Deplete();
        sent.Clear();
        if (damaged != null && damaged.IsAlive()) damaged.SetFactor(Damage);
        foreach (var kind in enemies)
        {
            var enemy = PoolManager.Spawn(kind);
            if (enemy == null) return;
            enemy.Transform.Place(Transform.Position + new Vector3(burrow + new Vector2(Rng.Range(-spread, spread), Rng.Range(-spread, spread)), 0));
            sent.Add(new PoolableGameObjectStructReference(enemy));
            var patrol = enemy.Get<PatrolZoneAIActionBehaviour>();
            if (patrol == null) continue;
            patrol.SetPatrolZone(Get<PatrolZoneBehaviourBase>()!);
            patrol.DisableHoldPosition();
            patrol.Enabled = true;
        }
    }

    protected override void OnStart()
    {
        next.total = pause;
        Deploy();
        SendEnemies();
    }

    protected override void OnPhysicsStep()
    {
        if (Squad == null) Deploy();
        if (enemies.Count == 0 || sent.Exists(static enemy => enemy.Reference is { } unit && unit.GetHealthComponent()!.IsAlive())) return;
        next.Increase(Time.Delta);
        if (next.IsFull()) SendEnemies();
    }

    private void Follow(SquadBehaviour squad)
    {
        standing = new PoolableStructReference<SquadBehaviour>(squad);
        squad.EventSquadSwapCompleted.Add((_, successor) => Follow(successor));
    }
}
