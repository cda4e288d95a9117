using System.Globalization;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Weapons that fire all the time, each with the next kind of projectile, and one that only fires on request.</summary>
internal sealed class PerformanceParticleSpawnerScript : BaseTestSceneScript
{
    private const float RateStep = 0.1f, FarthestOut = 0.75f;
    private const int ParticlesStep = 10;

    public Template[] projectileTemplates = [];
    public Template weaponTemplate = null!;
    public PerformanceWeaponScript testWeapon = null!;

    /// <summary>Seconds from one shot to the next.</summary>
    public float fireRate = 1;

    private readonly List<PerformanceWeaponScript> weaponInstances = [];
    private int currentWeapon; // the next kind of projectile

    public void AddWeapon()
    {
        var camera = UniqueGameObjects.GetWorldCamera()!;
        var half = camera.Extents.Size / 2 * FarthestOut;
        var offset = new Vector2(Rng.Range(-half.X, 0), Rng.Range(-half.Y, half.Y));
        var weapon = weaponTemplate.Instantiate().Get<PerformanceWeaponScript>()!;
        weapon.projectileTemplate = TakeNextProjectile();
        weapon.fireCooldown.total = fireRate;
        weapon.Transform.Place((camera.Transform.Position.ToVector2() + offset).ToVector3());
        weaponInstances.Add(weapon);
    }

    public void RemoveWeapon()
    {
        if (weaponInstances.Count == 0) return;
        weaponInstances[^1].Object.Destroy();
        weaponInstances.RemoveAt(weaponInstances.Count - 1);
    }

    /// <summary>Sets the number of weapons that fire.</summary>
    public void SetWeapons(int count)
    {
        while (weaponInstances.Count < count) AddWeapon();
        while (weaponInstances.Count > count) RemoveWeapon();
    }

    protected override void OnStart()
    {
        base.OnStart();
        SceneObject.FindAll(weaponInstances);
        FogUtils.ClearMainPlayerFog();
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        testWeapon.projectileTemplate = projectileTemplates[currentWeapon];
        Keys.Released(Key.Alpha1, "the test weapon takes the next kind of shot", () => testWeapon.projectileTemplate = TakeNextProjectile());
        Keys.Released(Key.Alpha2, "it fires now", () => testWeapon.Fire());
        Keys.Released(Key.Mouse1, "it aims there", () => testWeapon.ChangeTarget(TrialField.Pointer));
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        ShowCounters(panel);
        panel.AddButton("Weapons+", _ => AddWeapon());
        panel.AddButton("Weapons-", _ => RemoveWeapon(), button => button.SetEnabled(weaponInstances.Count > 0));
        panel.AddButton("Rate+", _ => SetRate(fireRate - RateStep));
        panel.AddButton("Rate-", _ => SetRate(fireRate + RateStep));
        panel.AddPanelLabel("weapons: {0}", label => label.Write(weaponInstances.Count));
        panel.AddPanelLabel("fire rate: {0:0.0}", label =>
        {
            label.Text.Text = string.Format(CultureInfo.InvariantCulture, label.Format, fireRate);
            return true;
        });
        // The number of active particles is already on every battle's panel.
        panel.AddPanelLabel("max particles: {0}", static label => label.Write(ParticleSystem.Instance.MaxParticlesCount));
        panel.AddButton("Particles+", static _ => ParticleSystem.Instance.IncreaseParticles(ParticlesStep));
        panel.AddButton("Particles-", static _ => ParticleSystem.Instance.DecreaseParticles(ParticlesStep));
    }

    private Template TakeNextProjectile()
    {
        var projectile = projectileTemplates[currentWeapon];
        currentWeapon = (currentWeapon + 1) % projectileTemplates.Length;
        return projectile;
    }

    private void SetRate(float rate)
    {
        fireRate = rate < RateStep / 2 ? RateStep : rate;
        foreach (var weapon in weaponInstances) weapon.fireCooldown.total = fireRate;
    }
}
