using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>The actual results of an attack: its hits, and the time from the last shot of a magazine to the first of the next.</summary>
internal sealed class ShotRecord
{
    private readonly SceneObject shooter;
    private double lastShot = -1;
    private bool reloaded;
    private double reloadSum;
    private int reloads;

    public ShotRecord(SceneObject shooter, IEnumerable<TargetableBehaviour> targets)
    {
        this.shooter = shooter;
        var attack = shooter.Get<RangeAttackBehaviour>()!;
        attack.RaiseFireEvent.Add((_, _) => OnShot());
        shooter.Get<ReloadAttackBehaviour>()!.EventAttackReloaded.Add(_ => reloaded = true);
        foreach (var target in targets) target.health!.EventDamageReceived.Add((_, damage) => OnBlow(damage));
    }

    public int Blows { get; private set; }
    public float Least { get; private set; } = float.PositiveInfinity;
    public float Most { get; private set; }

    /// <summary>The average in seconds; 0 until the first reload.</summary>
    public float Reload => reloads == 0 ? 0 : (float)(reloadSum / reloads);

    private void OnShot()
    {
        if (reloaded && lastShot >= 0)
        {
            reloadSum += Time.Now - lastShot;
            reloads++;
        }
        (reloaded, lastShot) = (false, Time.Now);
    }

    private void OnBlow(DamageData damage)
    {
        if (damage.Source != shooter) return;
        Blows++;
        (Least, Most) = (Math.Min(Least, damage.damage), Math.Max(Most, damage.damage));
    }
}
