using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Counts shots and blows.</summary>
internal sealed class ShotCounter : AttackCounter
{
    private ReloadAttackBehaviour reload = null!;
    private RangeAttackBehaviour attack = null!;
    private float busy;

    public override ActionBehaviour Attack => attack;

    // The reload time contains one shot of the magazine.
    public override float Meant =>
        60 * attack.bulletsToFire / (Math.Max(reload.RateOfFire, attack.AttackDuration) + (attack.bulletsToFire - 1) * attack.AttackDuration);

    public override float Possible => 60 * uses / Math.Max(time - busy, Time.Delta);

    public void Watch(ReloadAttackBehaviour newReload)
    {
        (reload, attack) = (newReload, (RangeAttackBehaviour)newReload.reloadable!);
        attack.RaiseFireEvent.Add((_, _) => uses++);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (Exists(attack.actions) && attack.actions.RunningAction is { Exists: true } other && other != attack && other != reload
            && (other is GenericAbilityBase || other.GetPriority() < attack.GetPriority())) busy += Time.Delta;
    }
}
