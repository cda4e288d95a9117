using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Fires a salvo from the air, one missile after the other.</summary>
public sealed class PeripheralOverseerMissileAttackScript : MissileSalvoAttackBehaviour
{
    private const float FlashTurn = 40;

    /// <summary>For each tube, where its missiles climb first, relative to the tube. The third value is a height.</summary>
    public Vector3[] initialDestinationOffsets = [];

    public ReloadAttackBehaviour reload = null!;

    private readonly Accumulator missileCooldown = new() { total = 0.1f };
    private IdleBehaviour? idle;
    private bool isFiring;

    public PeripheralOverseerMissileAttackScript() : base(ModifierIdentifiers.PeripheralOverseerDistributeTargets) { }

    protected override ReloadAttackBehaviour? ReloadAction => reload;

    /// <summary>There is no usual flash, because this one has to be turned in the missile's direction.</summary>
    protected override Template? LaunchFlash => null;

    /// <summary>Starts a salvo.</summary>
    public override bool Fire()
    {
        fireCount++;
        isFiring = true;
        missileCooldown.Reset();
        sprite.FlipX = attackTarget.GetTargetPosition().X < GetPosition().X;
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        isFiring = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        idle = Get<IdleBehaviour>();
    }

    protected override void OnPhysicsStep()
    {
        if (!isFiring) return;
        missileCooldown.Increase(Time.Delta);
        if (!isActive || !missileCooldown.IsFull()) return;
        missileCooldown.Reset();
        var tube = currentOffset;
        if (FireMissile() && missileFireTemplate != null) ShowFlash(missileFireTemplate, missileOffsets[tube], GetClimb(tube));
    }

    protected override Vector3 GetClimb(int tube) => initialDestinationOffsets[tube];

    /// <summary>He hovers while he shoots.</summary>
    protected override void UpdateAnimation()
    {
        if (idle != null) idle.PlayIdleAnimation();
    }

    private void ShowFlash(Template template, Vector3 tube, Vector3 climb)
    {
        var flash = PoolManager.Spawn(template);
        if (flash == null) return;
        float side = sprite.FlipX ? -1 : 1, ahead = climb.X < 0 ? -1 : 1;
        flash.Transform.Place(Transform.Position with { Z = 0 } + new Vector3(side * tube.X, tube.Y + tube.Z, 0));
        flash.Transform.LocalAngle = new Vector2(side * climb.X, climb.Y).Angle() + side * ahead * FlashTurn;
    }
}
