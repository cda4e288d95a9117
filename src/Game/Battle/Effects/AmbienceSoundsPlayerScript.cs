using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Effects;

/// <summary>Plays occasional sounds from random places on the map, and a growl when enemies set out.</summary>
public sealed class AmbienceSoundsPlayerScript : Component
{
    private const int MapEdge = 800;
    private const float FarthestWildlife = 1.2f; // from the center of the view to its edge is 1

    [NameOf("sound")] public string ambienceSoundName = "";
    [NameOf("sound")] public string ambienceGrowlSoundName = "";

    /// <summary>Who lives here. Heard from afar while an ambience that loops, such as wind, is playing already.</summary>
    [NameOf("sound")] public string wildlifeSoundName = "";

    // Seconds between two sounds.
    public float minRandomTime = 10;
    public float maxRandomTime = 20;

    private readonly Accumulator cooldown = new() { total = 1 };
    private readonly Accumulator cooldownGrowl = new() { total = 30 };
    private IAudiable ambienceSound = new NullAudiable();
    private IAudiable ambienceGrowlSound = new NullAudiable();
    private readonly AudioHandlerSoundGroup wildlifeSound = new();

    /// <summary>Called by patrol zones when their guards set out.</summary>
    public void OnEnemiesSent() => PlayAmbienceGrowl();

    /// <summary>Plays at the position of the last sound, at most once in 30 seconds.</summary>
    public void PlayAmbienceGrowl()
    {
        if (!cooldownGrowl.IsFull()) return;
        ambienceGrowlSound.Play(Transform);
        cooldownGrowl.Reset();
    }

    protected override void OnStart()
    {
        ambienceSound = new AudioHandlerSoundGroup(ambienceSoundName);
        ambienceGrowlSound = new AudioHandlerSoundGroup(ambienceGrowlSoundName);
        wildlifeSound.SetSoundName(wildlifeSoundName);
        cooldown.total = Rng.Range(minRandomTime, maxRandomTime);
        var zones = new List<EnemiesPatrolZoneBehaviour>();
        SceneObject.FindAll(zones);
        foreach (var zone in zones) zone.EventEnemiesSent.Add(OnEnemiesSent);
    }

    protected override void OnLateFrame()
    {
        cooldown.Increase(Time.Delta);
        cooldownGrowl.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        cooldown.total = Rng.Range(minRandomTime, maxRandomTime);
        cooldown.Reset();
        Transform.Position = new Vector3(Rng.Range(-MapEdge, MapEdge), Rng.Range(-MapEdge, MapEdge), 0);
        if (ambienceSound.IsPlaying()) wildlifeSound.Play(KeepAudible(Transform.Position.ToVector2()));
        else ambienceSound.Play(Transform);
    }

    private static Vector2 KeepAudible(Vector2 place)
    {
        var farthest = SoundMixer.Reach * FarthestWildlife;
        return Vector2.Clamp(place, SoundMixer.Listener - farthest, SoundMixer.Listener + farthest);
    }
}
