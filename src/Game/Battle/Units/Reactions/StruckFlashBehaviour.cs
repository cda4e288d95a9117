using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Units;

/// <summary>
/// Lets a unit flash when it is hit. Under continuous fire it only flashes at intervals, and uses no time in between; large ones then only
/// shimmer, so that their picture stays readable.
/// </summary>
public sealed class StruckFlashBehaviour : Component, Poolable
{
    private const float LitSeconds = 0.07f, SmallestHit = 0.001f, Pale = 0.45f;
    private const float PauseSeconds = 1.5f, ShimmerStrength = 0.25f; // without a hit, until the next one causes a whole flash; share of a flash

    private static readonly Dictionary<(float, float), Material> lights = [];

    /// <summary>The minimum time between two flashes, because large areas of the screen must not flicker.</summary>
    public float restSeconds = 0.3f;

    /// <summary>The brightness factor; a value below 1 makes the unit darker.</summary>
    public float brightness = 2.6f;

    /// <summary>The parts that flash, whichever of them are visible. The default is the child "Model".</summary>
    public List<SceneObject> models = [];

    /// <summary>The material of the parts between two flashes.</summary>
    [NotAuthored] public Material? unlit;

    private readonly List<Sprite> body = [];
    private Material flash = null!, shimmer = null!; // set in OnStart
    private Material? lit; // the current one
    private HealthBehaviour? health;
    private double lastHit = double.NegativeInfinity;
    private float age;

    public void OnPooled()
    {
        Darken();
        lastHit = double.NegativeInfinity;
    }

    /// <summary>Ends the current flash.</summary>
    public void Darken()
    {
        if (lit == null) return;
        foreach (var part in body)
            if (part.Material == lit) part.Material = unlit;
        lit = null;
    }

    protected override void OnStart()
    {
        flash = LightOf(brightness, Pale);
        shimmer = LightOf(1 + (brightness - 1) * ShimmerStrength, 1 + (Pale - 1) * ShimmerStrength);
        if (models.Count == 0 && Object.Child("Model") is { } model) models.Add(model);
        foreach (var part in models) part.GetAllInChildren(body, includeInactive: true);
        health = Get<HealthBehaviour>();
        if (body.Count > 0 && health != null) health.EventDamageReceived.Add(Flash);
        Enabled = false;
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDamageReceived.Remove(Flash);
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        if (age >= LitSeconds) Darken();
        if (age >= restSeconds) Enabled = false;
    }

    private void Flash(HealthBehaviour struck, DamageData damage)
    {
        if (damage.damage < SmallestHit) return;
        var isSteady = Time.Now - lastHit < PauseSeconds;
        lastHit = Time.Now;
        if (Enabled) return;
        lit = isSteady && IsLarge(struck.Targetable) ? shimmer : flash;
        foreach (var part in body)
            if (part.Material == unlit) part.Material = lit; // a part with a special material keeps it
        age = 0;
        Enabled = true;
    }

    private static bool IsLarge(TargetableBehaviour? unit) => unit != null && (unit.targetType == TargetType.Structure || unit.unitSize == UnitSize.Huge);

    /// <summary>Makes colors brighter and paler but keeps black, so that the shadow and the outline don't change their shape.</summary>
    private static Material LightOf(float brightness, float saturation)
    {
        if (lights.TryGetValue((brightness, saturation), out var light)) return light;
        light = new Material("Struck", Effect.Hue);
        light.SetFloat("_Brightness", brightness);
        light.SetFloat("_Saturation", saturation);
        return lights[(brightness, saturation)] = light;
    }
}
