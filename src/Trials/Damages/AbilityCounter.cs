using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Counts the uses of an ability.</summary>
internal sealed class AbilityCounter : AttackCounter
{
    private GenericAbilityBase ability = null!;
    private bool wasRunning;
    private float duration; // of all uses

    public override ActionBehaviour Attack => ability;

    // The cooldown begins when a use ends.
    public override float Meant => 60 / (ability.cooldown.total + duration / Math.Max(1, uses));

    public void Watch(GenericAbilityBase newAbility) => ability = newAbility;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        var isRunning = ability.IsRunning();
        if (isRunning) duration += Time.Delta;
        if (isRunning && !wasRunning) uses++;
        wasRunning = isRunning;
    }
}
