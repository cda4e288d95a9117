using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Makes meteorites fall where the user clicks, after a delay.</summary>
internal sealed class MeteoriteTestSceneScript : Component
{
    public Template meteoTemplate = null!, smallMeteoTemplate = null!;

    /// <summary>Seconds from the click until it appears in the sky, and from there to the ground.</summary>
    public float delay = 1, fallTime = 0.4f;

    public void SendMeteorite(Template template, Vector2 place, string? name) => Work.Call(this, delay, () =>
    {
        var meteorite = TrialField.Bring(template, place);
        if (meteorite == null) return;
        var launcher = meteorite.Get<OrbitalObjectsLauncherController>()!;
        launcher.fallTime = fallTime;
        launcher.Init();
        if (!string.IsNullOrEmpty(name)) launcher.spawnedObjectName = name;
    });

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Mouse0, "a meteorite falls", () => SendMeteorite(meteoTemplate, TrialField.Pointer, null));
        keys.Released(Key.Mouse1, "a small one falls", () => SendMeteorite(smallMeteoTemplate, TrialField.Pointer, null));
    }
}
