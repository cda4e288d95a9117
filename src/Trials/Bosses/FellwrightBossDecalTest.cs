using Quellmarch.Bosses;

namespace Quellmarch.Developer;

/// <summary>Creates craters at the pointer.</summary>
internal sealed class FellwrightBossDecalTest : Component
{
    public Template bossDecalTemplate = null!;

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "a deep crater at the pointer", () => Explode(FellwrightBossDecalDamage.High));
        keys.Released(Key.Alpha2, "a lesser one", () => Explode(FellwrightBossDecalDamage.Medium));
        keys.Released(Key.Alpha3, "a shallow one", () => Explode(FellwrightBossDecalDamage.Low));
    }

    private void Explode(FellwrightBossDecalDamage level)
    {
        var place = TrialField.Pointer;
        var crater = PoolManager.Spawn(bossDecalTemplate);
        if (crater != null) crater.Get<FellwrightBossDecal>()!.Explode(place.X, place.Y, level);
    }
}
