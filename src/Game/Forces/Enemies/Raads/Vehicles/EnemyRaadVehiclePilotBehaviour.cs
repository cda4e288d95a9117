using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Looks for an empty vehicle of his own side, walks there and gets in.</summary>
[Setting("vehiclePilot?.abilityEnabled?", Into = "abilityEnabled")]
[Setting("vehiclePilot?.range?", Into = "range")]
public sealed partial class EnemyRaadVehiclePilotBehaviour : GenericAbilityBase, TargetSearcherValidator
{
    /// <summary>The distance from which he can beam himself in.</summary>
    public float distanceToPilot = 1;

    /// <summary>The vehicle that replaces the empty one when he is inside.</summary>
    public Template vehicleTemplate = null!;

    public EnemyRaadPilotModel? model;

    private readonly ClosestTargetSearcher targetSearcher = new();
    [Setting("vehiclePilot?")] private readonly TargetSearcherParams searcherParams = new();
    private readonly AttackTarget attackTarget = new();
    private readonly Untouchable untouchable = new();
    private NavMovementBehaviour? movement;
    private bool piloting;

    /// <summary>The component on the template of his vehicle.</summary>
    public EnemyRaadVehicleActiveBehaviour VehicleLooks => vehicleTemplate.Get<EnemyRaadVehicleActiveBehaviour>()!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public bool IsValidTarget(TargetableBehaviour target) => FindVehicle(target) is { Exists: true } vehicle && vehicle.CanBePilot;

    public override bool AbilityCondition()
    {
        attackTarget.LoseTarget();
        if (movement == null || !movement.CanMove) return false;
        attackTarget.SetTarget(targetSearcher.FindTarget(searcherParams, range, targetable!.GetPosition()));
        return attackTarget.HasTarget();
    }

    public override void OnStartRunning() => GoToVehicle();

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (piloting) return true;
        var vehicle = FindVehicle(attackTarget.GetTarget());
        if (vehicle == null || !vehicle.CanBePilot || !vehicle.Targetable.IsAlive() || !targetable!.CanAttack || !movement!.CanMove)
        {
            StopRunning();
            return false;
        }
        if (Utils.IsInRange(targetable.GetPosition(), vehicle.Targetable.GetPosition(), distanceToPilot)) vehicle.Drive(this);
        else if (!movement.Move() && !GoToVehicle())
        {
            StopRunning();
            return false;
        }
        return true;
    }

    public override void OnStopRunning()
    {
        var wasActive = isActive;
        base.OnStopRunning();
        if (wasActive && movement != null) movement.StandStill();
    }

    /// <summary>He starts to get in.</summary>
    public void OnPilotingStart()
    {
        untouchable.Begin(targetable!);
        if (movement != null) movement.Stop();
        piloting = true;
        if (model != null) model.PlayPilot();
    }

    public void OnPilotingEnd()
    {
        untouchable.End();
        piloting = false;
        StopRunning();
    }

    /// <summary>His vehicle was destroyed. He isn't on the field yet.</summary>
    public void OnEjectStart()
    {
        untouchable.Begin(targetable!, Get<ActionsBehaviour>());
        if (model != null) model.Hide();
    }

    public void OnEjectTeleportStart()
    {
        if (model == null) return;
        model.Show();
        model.PlayEject();
    }

    public void OnEjectCompleted()
    {
        untouchable.End();
        if (model != null) model.Show();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        piloting = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        searcherParams.validator = this;
        targetSearcher.Init();
        checkMovementCondition = false;
    }

    protected override void OnStart() => movement = targetable!.NavMovementBehaviour;

    /// <summary>Whatever he was doing ends here, so that his next life starts clean.</summary>
    protected override void OnDisable() => OnEjectCompleted();

    private static EnemyRaadVehicleInactiveBehaviour? FindVehicle(TargetableBehaviour? target) =>
        target == null ? null : target.Get<EnemyRaadVehicleInactiveBehaviour>();

    private bool GoToVehicle() => movement!.SetDestination(attackTarget.GetGroundTargetPosition().ToVector2());
}
