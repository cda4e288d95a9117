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
    private const float LitSeconds = 0.07f, RestSeconds = 0.3f, SmallestHit = 0.001f;

    private static readonly Material lit = MakeLit();

    private Sprite? body;
    private HealthBehaviour? health;
    private float age;

    public void OnSpawned() { }

    public void OnPooled() => Darken();

    protected override void OnStart()
    {
        var model = Object.Child("Model");
        body = model == null ? null : model.Get<Sprite>();
        health = Get<HealthBehaviour>();
        if (body != null && health != null) health.EventDamageReceived.Add(Flash);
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
        if (age >= RestSeconds) Enabled = false;
    }

    private void Flash(HealthBehaviour struck, DamageData damage)
    {
        if (Enabled || damage.damage < SmallestHit || body!.Material != null) return;
        body.Material = lit;
        age = 0;
        Enabled = true;
    }

    private void Darken()
    {
        if (body != null && body.Material == lit) body.Material = null;
    }

    /// <summary>Brighter and paler, while black stays black: the shadow and the outline keep their shape.</summary>
    private static Material MakeLit()
    {
        var material = new Material("Struck", Effect.Hue);
        material.SetFloat("_Brightness", 2.6f);
        material.SetFloat("_Saturation", 0.45f);
        return material;
    }
}
