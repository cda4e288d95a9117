using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>Whoever is struck lights up for a moment. Under steady fire he does so now and then, and costs nothing in between.</summary>
public class StruckFlashBehaviour : Component, Poolable
{
    private const float LitSeconds = 0.07f, SmallestHit = 0.001f;

    private static readonly Dictionary<float, Material> lights = [];

    /// <summary>From one flash to the next. What fills much of the screen may not flicker.</summary>
    public float restSeconds = 0.3f;

    /// <summary>How much brighter he gets; below 1 he goes dark.</summary>
    public float brightness = 2.6f;

    /// <summary>What lights up of him, whichever of it is shown. Without any, his child "Model".</summary>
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
            if (part.Material == null) part.Material = lit; // who looks otherwise for a reason keeps his looks
        age = 0;
        Enabled = true;
    }

    private void Darken()
    {
        foreach (var part in body)
            if (part.Material == lit) part.Material = null;
    }

    /// <summary>Brighter and paler, while black stays black: the shadow and the outline keep their shape.</summary>
    private static Material LightOf(float brightness)
    {
        if (lights.TryGetValue(brightness, out var light)) return light;
        light = new Material("Struck", Effect.Hue);
        light.SetFloat("_Brightness", brightness);
        light.SetFloat("_Saturation", 0.45f);
        return lights[brightness] = light;
    }
}
