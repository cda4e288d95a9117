using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Bleeds continuously, even without a hit.</summary>
public sealed class ForcedBleedBehaviour : BleedBehaviour
{
    public bool forceBleed;

    private readonly DamageData fixedDamageData = new() { damage = 1 };

    protected override void OnStart() { }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (forceBleed && spawnBloodCooldown.IsFull()) Hit(fixedDamageData);
    }
}
