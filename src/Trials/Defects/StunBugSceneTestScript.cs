using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Stuns an enemy, whatever it is doing.</summary>
internal sealed class StunBugSceneTestScript : Component
{
    private const float Seconds = 3;

    public SceneObject enemy = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "the enemy is stunned for 3 seconds", Stun);

    private void Stun()
    {
        if (enemy != null) ModifierUtils.AddModifier<BaseStunModifier>(enemy, "STUN", static stun => stun.Configure(null, Seconds));
    }
}
