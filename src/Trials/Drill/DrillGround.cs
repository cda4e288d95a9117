using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A place where one kind of squad shows what it can do. Its enemies come again and again.</summary>
internal sealed class DrillGround : Component
{
    private const float Damage = 0.4f; // the share that is left

    public SquadType squad;

    /// <summary>Where the enemies come from, relative to the squad.</summary>
    public Vector2 burrow = new(300, 0);
    public float spread = 60;

    /// <summary>The enemies that come each time, all of them together.</summary>
    public List<Template> enemies = [];

    /// <summary>Seconds from the death of the last enemy to the next attack.</summary>
    public float pause = 4;

    /// <summary>One of the player's objects that is damaged at the beginning of each attack.</summary>
    public HealthBehaviour? damaged;

    private readonly Accumulator next = new();
    private readonly List<PoolableGameObjectStructReference> sent = [];
    private PoolableStructReference<SquadBehaviour> standing;

    /// <summary>Null if no one is left. The squad may have been changed into a different kind.</summary>
    public SquadBehaviour? Squad => standing.Reference;

    public List<SceneObject> Members => Squad is { Exists: true } squad
        ? [.. squad.squadSlots.Where(static slot => slot.unit != null).Select(static slot => slot.unit!)] : [];

    /// <summary>The key of its members in the settings, for example "army_marine".</summary>
    public string MemberKey => Player.squadsData!.GetSquadTemplate(squad)!.unit!.Get<GameSettingsConfigurationScript>()!.ConfigurationKey;

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    public void Dismiss()
    {
        if (Squad is { Exists: true } squad) squad.DismissSquad(playSound: false);
        standing.Reference = null;
    }

    /// <summary>Replaces the current squad. The new one uses the current settings.</summary>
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
