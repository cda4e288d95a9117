namespace Quellmarch.Combat;

/// <summary>
/// Reduces the range of an attack by a random amount, so that a crowd doesn't stop in a single line. It has to come after the attack
/// in the list of components.
/// </summary>
public sealed class RandomRangeScript : Component, Poolable
{
    public float minRandom;
    public float maxRandom;

    private bool applied;
    private float whole, shortened;

    /// <summary>The settings have just set the range for this life.</summary>
    public void OnSpawned() => Shorten();

    public void OnPooled() => applied = false;

    protected override void OnEnable()
    {
        if (!applied) Shorten();
    }

    private void Shorten()
    {
        var attack = Get<RangeAttack>();
        if (Exists(attack))
        {
            // Without settings, the range still has the value from the last time.
            if (attack.Range.maxRange != shortened) whole = attack.Range.maxRange;
            shortened = attack.Range.maxRange = whole - Rng.Range(minRandom, maxRandom);
        }
        applied = true;
    }
}
