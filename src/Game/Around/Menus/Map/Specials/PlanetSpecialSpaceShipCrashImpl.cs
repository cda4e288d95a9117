namespace Quellmarch.Menus;

/// <summary>A crash landing that shakes the whole planet.</summary>
public sealed class PlanetSpecialSpaceShipCrashImpl : PlanetSpecialExoskeletonInAndLoopImpl
{
    private const float UntilImpact = 0.5f, ShakeSeconds = 1.2f, Strength = 50;
    private const int Vibrations = 35;

    private Vector3 shift; // how far this has moved the planet
    private int vibration;

    protected override IEnumerator<Wait> Steps()
    {
        Work.Call(this, UntilImpact, () =>
        {
            var planet = Transform;
            while (planet.Parent != null) planet = planet.Parent;
            Tween.Value(planet.Object, 0, 1, ShakeSeconds, part => Shake(planet, part)).OnComplete(() => MoveBy(planet, Vector3.Zero));
        });
        return base.Steps();
    }

    private void Shake(Transform planet, float part)
    {
        var now = (int)(part * Vibrations);
        if (now == vibration) return;
        vibration = now;
        var reach = (1 - part) * Strength;
        MoveBy(planet, new(Rng.Range(-reach, reach), Rng.Range(-reach, reach), 0));
    }

    /// <summary>Changes the position relatively, because others can move the planet too.</summary>
    private void MoveBy(Transform planet, Vector3 next)
    {
        planet.LocalPosition += next - shift;
        shift = next;
    }
}
