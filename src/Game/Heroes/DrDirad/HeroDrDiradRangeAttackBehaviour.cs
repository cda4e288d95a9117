using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>One of his two attacks, with its own numbers and its own time to reload. His mood decides which he uses.</summary>
public abstract class HeroDrDiradRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    public ReloadAttackBehaviour reload = null!;

    protected override ReloadAttackBehaviour? ReloadAction => reload;

    /// <summary>In his settings.</summary>
    protected abstract string Block { get; }

    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration(Block));
}

/// <summary>Quick splashes from his flask.</summary>
public class HeroDrDiradHappyRangeAttackBehaviour : HeroDrDiradRangeAttackBehaviour
{
    protected override string Block => "attack_happy";
}

/// <summary>Heavy shots from the steel arm.</summary>
public class HeroDrDiradSadRangeAttackBehaviour : HeroDrDiradRangeAttackBehaviour
{
    protected override string Block => "attack_sad";
}
