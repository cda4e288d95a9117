using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The mecha's stomp. Its area is a real circle, and survivors are stunned.</summary>
public sealed class HeroMechaStompBlastScript : BlastScript
{
    private const string Stun = "HeroMechaStompBlastStun";
    private const float StartScale = 0.5f;
    private const float FadeTime = 0.3f, FadesEarly = 0.1f;

    private readonly Action<BaseStunModifier> stunConfigurator;

    public HeroMechaStompBlastScript() => stunConfigurator = stun => stun.Configure(modifierEffectFrefab, modifierDuration);

    public override void StartBlast(Vector3 position)
    {
        var ring = SpawnRing(position);
        var (size, time) = GetGrowth(ring);
        ring.Scale = new Vector3(StartScale, StartScale, 1);
        ring.Alpha = 1;
        Tween.Scale(ring.Object, new Vector3(size, size, 1), time).On(ring).Ease(Easing.SineOut);
        StrikeSoon();
        Tween.Alpha(ring.Object, 0, FadeTime).Delay(Math.Max(0, time - FadesEarly)).OnComplete(PoolManager.ReturnToPoolOrDestroy, ring.Object);
    }

    public override void AddModifier(TargetableBehaviour target) => ModifierUtils.AddModifier(target.modifiers, Stun, stunConfigurator);
}
