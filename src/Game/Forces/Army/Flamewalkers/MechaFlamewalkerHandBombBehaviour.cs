using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Throws a hand-shaped bomb, which then walks to its target by itself.</summary>
public class MechaFlamewalkerHandBombBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    /// <summary>The hand in flight.</summary>
    public Template fakeBombTemplate = null!;

    /// <summary>Relative to a mecha that faces right; the hand flies to this point.</summary>
    public Vector3 fakeHandOffset;

    public Sprite sprite = null!;

    private readonly AbilityAim aim = new();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => aim.Find(range);

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        Release();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("handbomb", null) is not { } block) return;
        abilityEnabled = block.GetBool("enabled", false);
        range.maxRange = block.GetFloat("range");
        cooldown.total = block.GetFloat("cooldown");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }

    private void Release()
    {
        var hand = MechaParts.Release(fakeBombTemplate, targetable!, fakeHandOffset.ToVector2(), sprite);
        if (hand == null) return;
        var flight = hand.Get<MechaFlamewalkerFakeHandBombBehaviour>()!;
        flight.sprite.FlipX = !sprite.FlipX;
        flight.Init(aim.Target);
    }
}
