using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Throws a hand-shaped bomb, which then walks to its target by itself.</summary>
[Setting("handbomb?.enabled", false, Into = "abilityEnabled")]
[Setting("handbomb?.range", Into = "range.maxRange")]
[Setting("handbomb?.cooldown", Into = "cooldown")]
public sealed partial class MechaFlamewalkerHandBombBehaviour : GenericAnimatedAbilityBehaviour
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
