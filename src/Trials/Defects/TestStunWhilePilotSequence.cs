using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Stuns everyone again and again, including pilots who are getting into their mechas.</summary>
internal sealed class TestStunWhilePilotSequence : Component
{
    public Template effectTemplate = null!;
    public Accumulator cooldown = new();

    /// <summary>Seconds.</summary>
    public float stunDuration = 0.3f;

    protected override void OnStart()
    {
        TrialPilots.CallMechas();
        TrialKeys.Of(this).Released(Key.Alpha1, "everybody is stunned", StunAll);
    }

    protected override void OnPhysicsStep() => cooldown.CallOnFull(Time.Delta, StunAll);

    private void StunAll()
    {
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits())
            ModifierUtils.AddModifier<BaseStunModifier>(unit.modifiers, "stun", stun => stun.Configure(effectTemplate, stunDuration));
    }
}
