using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A row of flames from the floor.</summary>
public sealed class PeripheralTrapFireScript : PeripheralTrapScript
{
    public Sprite glow = null!;

    /// <summary>The parent object of the flames.</summary>
    public SceneObject fireContainer = null!;
    public MultipleExplosionScript topFire = null!;

    [NameOf("clip"), EndAwaited] public string fireStart = "peripherals_special_trap_fire_string_start", fireEnd = "peripherals_special_trap_fire_string_end";
    [NameOf("clip")] public string fireLoop = "peripherals_special_trap_fire_string_loop";
    [NameOf("sound")] public string soundName = "";
    public float glowFadeTime = 0.3f;

    private readonly List<SpriteAnimator> fires = [];
    private IAudiable sound = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        fireContainer.GetAllInChildren(fires, includeInactive: true);
        if (fires.Count > 0) fires[0].Completed.Add(HandleClipCompleted);
        glow.Object.SetActive(false);
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void Idle()
    {
        base.Idle();
        ShowFires(false);
        topFire.StopSpawn();
    }

    protected override void ActivateTrap()
    {
        base.ActivateTrap();
        ShowFires(true);
        Play(fireStart);
        sound.Play(Transform);
        topFire.StartSpawn();
        glow.Object.SetActive(true);
        Work.Cancel(glow.Object);
        Tween.Alpha(glow.Object, 1, glowFadeTime).From(0);
    }

    protected override void OnActivationCompleted()
    {
        base.OnActivationCompleted();
        Play(fireLoop);
    }

    protected override void DeactivateTrap()
    {
        base.DeactivateTrap();
        Play(fireEnd);
        topFire.StopSpawn();
        Work.Cancel(glow.Object);
        Tween.Alpha(glow.Object, 0, glowFadeTime).From(1).OnComplete(static light => light.SetActive(false), glow.Object);
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == fireStart) OnActivationCompleted();
        else if (clip.Name == fireEnd) Idle();
    }

    private void ShowFires(bool shown)
    {
        foreach (var fire in fires) fire.Object.SetActive(shown);
    }

    private void Play(string name)
    {
        var clip = SpriteCache.Instance.GetAnimation(name);
        foreach (var fire in fires) fire.PlayFromFrame(clip, 0);
    }
}
