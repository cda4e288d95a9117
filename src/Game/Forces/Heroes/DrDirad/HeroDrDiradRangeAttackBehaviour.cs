using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>One of his two attacks, with its own settings and its own reload time. His mood decides which one he uses.</summary>
public abstract class HeroDrDiradRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    public ReloadAttackBehaviour reload = null!;

    protected override ReloadAttackBehaviour? ReloadAction => reload;

    /// <summary>The name of the attack's block in his settings.</summary>
    protected abstract string Block { get; }

    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration(Block));
}

/// <summary>Quick splashes from his flask.</summary>
public sealed class HeroDrDiradHappyRangeAttackBehaviour : HeroDrDiradRangeAttackBehaviour
{
    protected override string Block => "attack_happy";
}

/// <summary>Heavy shots from his steel arm.</summary>
public sealed class HeroDrDiradSadRangeAttackBehaviour : HeroDrDiradRangeAttackBehaviour
{
    protected override string Block => "attack_sad";
}
