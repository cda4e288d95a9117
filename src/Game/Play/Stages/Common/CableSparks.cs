using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Makes sparks run along cables. Each child is a cable, and the cable's children are the points where the spark is visible.</summary>
public sealed class CableSparks : Component
{
    /// <summary>The clip of the spark at each point.</summary>
    [NameOf("clip")] public string clip = "army_cannon_cable_shock";
    [NameOf("sound")] public string soundName = "";

    /// <summary>Seconds from one cable to the next, and from one point to the next.</summary>
    public float cableDelay = 0.1f, pointDelay = 0.4f;

    private IAudiable sound = null!;

    public void Play()
    {
        for (var i = 0; i < Transform.ChildCount; i++) PlayElectricityPath(Transform.Child(i), i * cableDelay);
    }

    public void PlayElectricityPath(Transform cable, float delay)
    {
        for (var k = 0; k < cable.ChildCount; k++) Work.Call(this, delay + k * pointDelay, SpawnElectricity, cable.Child(k));
    }

    protected override void OnCreate() => sound = new AudioHandlerSoundGroup(soundName);

    private void SpawnElectricity(Transform point)
    {
        var spark = ParticleSystem.Instance.Spawn();
        if (spark == null) return;
        if (spark.layerScript != null) spark.layerScript.SetLayer(Layer.LayerName.Bullets);
        spark.SetPosition3d(point.Position);
        spark.PlayAnimation(clip, randomStartTime: false);
        sound.Play(point);
    }
}
