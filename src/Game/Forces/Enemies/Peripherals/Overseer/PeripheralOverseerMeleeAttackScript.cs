using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Throws himself down in front of a target, and leaves a mark on the ground.</summary>
public sealed class PeripheralOverseerMeleeAttackScript : RangeAttackBehaviour
{
    public Sprite sprite = null!;
    public ParticleConfigurationAsset attackDecalConfig = null!;
    public ReloadAttackBehaviour customReload = null!;

    protected override ReloadAttackBehaviour? ReloadAction => customReload;

    public override bool Fire()
    {
        OverseerEffects.Show(this, sprite, attackDecalConfig);
        return base.Fire();
    }

    /// <summary>His other numbers are for his missiles.</summary>
    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration("meleeAttack"));
}
