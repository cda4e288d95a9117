using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>The content of an egg.</summary>
public enum SpawnerType
{
    Enemy = 0,
    Marine = 1,
    Guardian = 2,
    /// <summary>Selected at random when the egg breaks.</summary>
    Random = 3,
    None = 4,
}

/// <summary>Contains a prisoner or an enemy until it is destroyed.</summary>
public sealed class EggSpawnerScript : Component
{
    public SpriteAnimator animationController = null!;
    [NameOf("clip")] public string idleAnimation = "fellwright_lab_extension_idle";
    public SpawnerType spawnerType = SpawnerType.Marine;
    public Template? enemyTemplate;

    [Carries(typeof(RescueGameObjectScript))] public Template? marineTemplate;

    /// <summary>Shine through the shell: one for eggs with a guardian, the other for all others.</summary>
    public SceneObject? guardianLight, otherLight;

    /// <summary>The offset from the egg to the place where its content appears.</summary>
    public Vector3 offset = new(0, -15, 0);

    private PatrolZoneBehaviourBase? defeatConditionPatrolZone;

    /// <summary>Passes the content of the egg.</summary>
    public Event<SpawnerType> EggDeathEvent { get; } = new();

    /// <summary>The patrol zone around what the army has to protect; null if there is nothing to protect.</summary>
    public PatrolZoneBehaviourBase? GetDefeatCondition()
    {
        if (defeatConditionPatrolZone != null) return defeatConditionPatrolZone;
        var world = UniqueGameObjects.GetWorld();
        var player = world == null ? null : world.GetPlayerController(Players.PLAYER_0);
        if (player != null) defeatConditionPatrolZone = player.GetPriorityZone();
        return defeatConditionPatrolZone;
    }

    protected override void OnCreate() => Get<HealthBehaviour>()!.EventDeath.Add(HandleDeath);

    protected override void OnEnable()
    {
        var clip = SpriteCache.Instance.GetAnimation(idleAnimation);
        animationController.PlayFromFrame(clip, Rng.Range(0, clip.Frames.Length - 1));
        if (guardianLight != null) guardianLight.SetActive(spawnerType == SpawnerType.Guardian);
        if (otherLight != null) otherLight.SetActive(spawnerType != SpawnerType.Guardian);
    }

    private static SpawnerType Draw() => Rng.Range(0, 10) switch
    {
        < 3 => SpawnerType.Enemy,
        < 8 => SpawnerType.Marine,
        _ => SpawnerType.None,
    };

    private void HandleDeath(HealthBehaviour dead)
    {
        var content = spawnerType == SpawnerType.Random ? Draw() : spawnerType;
        var place = Transform.Position with { Z = 0 } + offset;
        if (content == SpawnerType.Guardian) ReleaseGuardian(place.ToVector2());
        if (content == SpawnerType.Enemy) ReleaseEnemy(place);
        if (content == SpawnerType.Marine) ReleaseMarine(place);
        EggDeathEvent.Raise(content);
    }

    private void ReleaseEnemy(Vector3 place)
    {
        var enemy = enemyTemplate == null ? null : PoolManager.Spawn(enemyTemplate);
        if (enemy == null) return;
        enemy.Transform.Place(place);
        enemy.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZone(GetDefeatCondition());
    }

    private void ReleaseMarine(Vector3 place)
    {
        var marine = marineTemplate == null ? null : PoolManager.Spawn(marineTemplate);
        if (marine == null) return;
        marine.Transform.Place(place);
        marine.Get<RescueGameObjectScript>()!.Init();
    }

    private static void ReleaseGuardian(Vector2 place)
    {
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.SpawnSquad(SquadType.MASTER_GUARDIAN, place);
    }
}
