using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Units;

/// <summary>Lets a unit flash when it is hit. Under continuous fire it only flashes at intervals, and uses no time in between.</summary>
public class StruckFlashBehaviour : Component, Poolable
{
    private const float LitSeconds = 0.07f, SmallestHit = 0.001f;

    private static readonly Dictionary<float, Material> lights = [];

    /// <summary>The minimum time between two flashes, because large areas of the screen must not flicker.</summary>
    public float restSeconds = 0.3f;

    /// <summary>The brightness factor; a value below 1 makes the unit darker.</summary>
    public float brightness = 2.6f;

    /// <summary>The parts that flash, whichever of them are visible. The default is the child "Model".</summary>
    public List<SceneObject> models = [];

    private readonly List<Sprite> body = [];
    private Material lit = null!; // set in OnStart
    private HealthBehaviour? health;
    private float age;

    public void OnSpawned() { }

    public void OnPooled() => Darken();

    protected override void OnStart()
    {
        lit = LightOf(brightness);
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
        if (Enabled || damage.damage < SmallestHit) return;
        foreach (var part in body)
            if (part.Material == null) part.Material = lit; // a part with a special material keeps it
        age = 0;
        Enabled = true;
    }

    private void Darken()
    {
        foreach (var part in body)
            if (part.Material == lit) part.Material = null;
    }

    /// <summary>Makes colors brighter and paler but keeps black, so that the shadow and the outline don't change their shape.</summary>
    private static Material LightOf(float brightness)
    {
        if (lights.TryGetValue(brightness, out var light)) return light;
        light = new Material("Struck", Effect.Hue);
        light.SetFloat("_Brightness", brightness);
        light.SetFloat("_Saturation", 0.45f);
        return lights[brightness] = light;
    }
}
