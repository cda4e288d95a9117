using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// One of the flying minions around the boss of the Peripherals. It shoots from its place, changes places, and in the end dives at units.
/// </summary>
public sealed partial class EnemyPeripheralBossMinionController : Component, Poolable
{
    private enum Task { Fight, ChangePlaces, AwaitSacrifice, WindUp, Dive }

    // The initial speed in world units per second.
    public float swapFormationInitialSpeed = 500;
    public float sacrificeInitialSpeed;

    public EnemyPeripheralBossMinionModel model = null!;
    public EnemyPeripheralCrawlerSpawn spawnAction = null!;
    public IdleBehaviour idle = null!;

    /// <summary>Shows where the minion will crash.</summary>
    public Template? warningTemplate;

    [NameOf("sound")] public string sacrificeSoundName = "";

    [Setting("sacrifice?.damage?")] private readonly Damage damage = new();
    private readonly Action<EnemyPeripheralBossMinionMovement> swapCompleted, sacrificeCompleted;

    private TargetableBehaviour targetable = null!;
    private HealthBehaviour health = null!;
    private EnemyPeripheralBossMinionMovement movement = null!;
    private ActionsBehaviour? actions;
    private IAudiable sacrificeSound = null!;
    private ProjectileWarningDecal? warning;
    private Task task;

    public EnemyPeripheralBossMinionController() => (swapCompleted, sacrificeCompleted) = (_ => EndSwap(), _ => Burst());

    /// <summary>Starts its arrival.</summary>
    public void Spawn() => spawnAction.Spawn();

    public void Explode()
    {
        if (actions != null) actions.StopRunningAction();
        health.ForceKill();
    }

    /// <summary>From now on, nothing can stop it. Minions that haven't landed yet are spared.</summary>
    public void PrepareForSacrifice()
    {
        if (!Object.ActiveInScene) return;
        EndSwap();
        if (task == Task.Fight) task = Task.AwaitSacrifice;
        health.LifebarVisible = false;
        targetable.CanBeTarget = targetable.CanAttack = false;
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        health.Invulnerable = true;
        movement.initialSpeed = sacrificeInitialSpeed;
    }

    /// <summary>After this many seconds, it dives at the destination and explodes.</summary>
    public void Sacrifice(Vector3 destination, float windUp)
    {
        if (!Object.ActiveInScene || task >= Task.WindUp) return;
        if (actions != null) actions.StopRunningAction();
        PrepareForSacrifice();
        task = Task.WindUp;
        Work.Start(this, Dive(destination, windUp));
    }

    /// <summary>On its way, it can't shoot or receive modifiers. Minions that are about to be sacrificed stay where they are.</summary>
    public void SwapFormation(Vector3 destination)
    {
        EndSwap();
        if (task != Task.Fight) return;
        if (actions != null) actions.StopRunningAction();
        task = Task.ChangePlaces;
        targetable.CanAttack = false;
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        targetable.CanReceiveModifier = false;
        movement.initialSpeed = swapFormationInitialSpeed;
        movement.MoveTo(destination with { Z = movement.GetPosition3d().Z }, swapCompleted);
    }

    public Vector3 GetPosition3d() => movement.GetPosition3d();

    public void OnSpawned() => model.Idle();

    public void OnPooled()
    {
        EndSwap();
        task = Task.Fight;
        HideWarning();
        health.LifebarVisible = true;
        health.Invulnerable = false;
        targetable.CanBeTarget = targetable.CanAttack = true;
        idle.Enabled = true;
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        health = Get<HealthBehaviour>()!;
        movement = Get<EnemyPeripheralBossMinionMovement>()!;
        actions = Get<ActionsBehaviour>();
        sacrificeSound = new AudioHandlerSoundGroup(sacrificeSoundName);
    }

    // Something may have stopped it on its way, so it only checks whether it is still moving.
    protected override void OnPhysicsStep()
    {
        if (movement.IsMoving) return;
        if (task == Task.ChangePlaces) EndSwap();
        else if (task == Task.Dive) Burst();
    }

    private void EndSwap()
    {
        if (task != Task.ChangePlaces) return;
        task = Task.Fight;
        targetable.CanAttack = true;
        targetable.CanReceiveModifier = true;
    }

    private IEnumerator<Wait> Dive(Vector3 destination, float windUp)
    {
        idle.Enabled = false;
        model.PreSacrifice();
        ShowWarning(destination);
        sacrificeSound.Play(Transform);
        if (windUp > 0) yield return Wait.Seconds(windUp);
        movement.MoveTo(destination, sacrificeCompleted);
        task = Task.Dive;
    }

    private void ShowWarning(Vector3 place)
    {
        var sign = warningTemplate == null ? null : PoolManager.Spawn(warningTemplate);
        if (sign == null) return;
        warning = sign.Get<ProjectileWarningDecal>()!;
        warning.ShowWarning(place.X, place.Y);
    }

    private void HideWarning()
    {
        if (warning != null) warning.HideWarning();
        warning = null;
    }

    private void Burst()
    {
        if (task != Task.Dive) return;
        task = Task.AwaitSacrifice; // nothing else can follow
        HideWarning();
        Utils.DoDamage(Object, GetPosition3d(), new DamageParameter { damage = damage, targetPlayersFlags = targetable.targetPlayersFlags });
        Explode();
    }
}
