namespace Quellmarch.Foundation;

/// <summary>The reload timer of an attack. Unlike an <see cref="Accumulator"/>, it uses an excess only once.</summary>
public sealed class Cooldown
{
    public float cooldown;
    public float reload;
    private float remnant;

    public void Update(float dt)
    {
        if (reload >= cooldown) return;
        reload += dt;
        if (reload <= cooldown) return;
        remnant = reload - cooldown;
        reload = cooldown;
    }

    /// <summary>Compares exactly: a timer that was reset to more than its cycle isn't ready until the next reset.</summary>
    public bool IsReady() => reload == cooldown;

    public bool IsEmpty() => cooldown > 0 && reload / cooldown == 0;

    public void Reset()
    {
        reload = Math.Min(remnant, cooldown);
        remnant = 0;
    }

    public void Reset(float value) => reload = value;

    public void Complete() => reload = cooldown;

    public float GetAlpha() => cooldown > 0 ? reload / cooldown : 1;

    public int GetPercentage() => cooldown > 0 ? (int)MathF.Round(reload / cooldown * 100) : 100;
}
