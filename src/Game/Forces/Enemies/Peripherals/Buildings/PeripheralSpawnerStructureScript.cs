using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Meta;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The place where the machines come from. They are beamed to positions around it, and the floor glows while it is open.</summary>
public sealed class PeripheralSpawnerStructureScript : SpawnerStructureScript, Stuneable
{
    private const int DeathsForAchievement = 3;
    private const float GlowTime = 1;
    private const float TeleportDelay = 0.8f;

    /// <summary>If a machine would arrive inside a rock, it can be moved this far, in game units.</summary>
    private const float Leeway = 150;

    /// <summary>In degrees. The units are distributed over these ranges in turn.</summary>
    private static readonly Range[] rangeCuadrants = [new(0, 90), new(180, 270), new(90, 180), new(270, 360)];

    /// <summary>Pictures on the ground around it.</summary>
    public List<Template> floorEffects = [];

    public float minDistanceToSpawn = 50, maxDistanceToSpawn = 50;
    public Color teleportEffectColor = new(114, 72, 34);

    private readonly List<SceneObject> glows = []; // only while it is open
    private HealthBehaviour? health;
    private IAchievement? deathAchievement;
    private int rangeCuadrantsIndex;
    private int deathCount; // counts all of its lives, because others can rebuild it

    public override void Open()
    {
        base.Open();
        if (!IsOpen || glows.Count > 0) return;
        foreach (var effect in floorEffects)
        {
            var glow = PoolManager.Spawn(effect);
            if (glow == null) continue;
            glow.Transform.Place(Transform.Position);
            Tween.Alpha(glow, 1, GlowTime).From(0);
            glows.Add(glow);
        }
    }

    public override void Spawn(SceneObject unit)
    {
        var offset = Utils.RandomizePositionInCircle(new Range(minDistanceToSpawn, maxDistanceToSpawn), rangeCuadrants[rangeCuadrantsIndex]);
        rangeCuadrantsIndex = (rangeCuadrantsIndex + 1) % rangeCuadrants.Length;
        var place = NavMesh2dUtils.AdjustsPositionToWorld(
            Transform.Position.ToVector2() + offset, NavMesh2dUtils.ConvertDistanceTo3d(Leeway), NavMeshAreaMasks.Walkable);
        unit.Transform.Place(place.ToVector3());
        if (!IsSeenAtWork) return;
        BeamIn(unit);
        ShowArrival(unit);
    }

    public void Stun() => animator.Pause();

    public void RemoveStun() => animator.Resume();

    protected override void PlayClose()
    {
        base.PlayClose();
        if (IsOpen) return;
        foreach (var glow in glows)
        {
            Work.Cancel(glow);
            Tween.Alpha(glow, 0, GlowTime).OnComplete(PoolManager.ReturnToPoolOrDestroy, glow);
        }
        glows.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        deathAchievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_SAME_PERIPHERAL_SPAWNER);
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDisable()
    {
        foreach (var glow in glows)
            if (glow != null) PoolManager.ReturnToPoolOrDestroy(glow);
        glows.Clear();
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void BeamIn(SceneObject unit)
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController == null) return;
        unit.SetActive(false);
        var teleport = world.EffectsController.CreateTeleport();
        teleport.SetRaysEnabled(false);
        teleport.EffectColor = teleportEffectColor;
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(unit, TeleportDelay, withEffect: true);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (++deathCount >= DeathsForAchievement) deathAchievement?.CountDeath(dead);
    }
}
