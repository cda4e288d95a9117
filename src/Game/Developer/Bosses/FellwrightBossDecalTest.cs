using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>A crater at the pointer: a deep one (1), a lesser (2) and a shallow one (3).</summary>
internal sealed class FellwrightBossDecalTest : Component
{
    public Template bossDecalTemplate = null!;

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) Explode(FellwrightBossDecalDamage.High);
        if (Input.Released(Key.Alpha2)) Explode(FellwrightBossDecalDamage.Medium);
        if (Input.Released(Key.Alpha3)) Explode(FellwrightBossDecalDamage.Low);
    }

    private void Explode(FellwrightBossDecalDamage level)
    {
        var place = TrialField.Pointer;
        var crater = PoolManager.Spawn(bossDecalTemplate);
        if (crater != null) crater.Get<FellwrightBossDecal>()!.Explode(place.X, place.Y, level);
    }
}
