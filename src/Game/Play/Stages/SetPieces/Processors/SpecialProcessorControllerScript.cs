using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// Someone at a computer beside a locked processor. He fidgets, and his thoughts appear in balloons. Once he has hacked it, a wave of light
/// runs out from the processor, and every enemy on the map collapses.
/// </summary>
[ClipEvents(nameof(processorActivatedAnimationName))]
public sealed class SpecialProcessorControllerScript : Component
{
    private const string FinalBalloonState = "HackerFinalBaloonIdleAnimation";
    private const float GlowHeight = 40, SparkInterval = 0.1f, OverlayFade = 0.5f;
    private const int ShortestPause = 3, LongestPause = 5; // seconds between two gestures

    public SpriteAnimator processorAnimator = null!, hackerAnimator = null!, hackerPCAnimator = null!;

    /// <summary>The text inside the balloon.</summary>
    public SpriteAnimator hackerTextAnimator = null!;
    public SceneObject hackerBalloonObject = null!, hackerFinalBalloonObject = null!;
    public StateAnimator lastBaloonAnimator = null!;

    /// <summary>The codes that run over the processor once it is open, and the light that fades from it.</summary>
    public SceneObject specialCodesObject = null!, processorFadingOverLayer = null!;

    /// <summary>The wave begins at this object's local position.</summary>
    public SceneObject specialProcessorObject = null!;

    /// <summary>Stays after the wave is gone.</summary>
    public SceneObject staticGlow = null!;
    public ProjectileParticleConfiguration glowExpansionEffect = new();

    /// <summary>Seconds for which a balloon is shown, and then for which none is.</summary>
    public float balloonDuration = 4;

    [NameOf("sound")] public string soundSparkSoundName = "", soundHackedName = "", soundShockwaveSoundName = "";

    /// <summary>Played while he is typing.</summary>
    [NameOf("sound")] public string soundTypingSoundName = "";

    [NameOf("clip"), EndAwaited] public string processorActivatedAnimationName = "stage_12_cinematic_processor_activated";
    [NameOf("clip")] public string processorIdleAnimationName = "stage_12_cinematic_processor_Idle";
    [NameOf("clip")] public string hackerDoneAnimationName = "stage_12_cinematic_hacker_hackerDone", pcDoneAnimationName = "stage_12_cinematic_hacker_pc_done";
    [NameOf("clip")] public string balloonAnimationName1 = "stage_12_cinematic_processor_speech_baloon_1";
    [NameOf("clip")] public string balloonAnimationName2 = "stage_12_cinematic_processor_speech_baloon_2";
    [NameOf("clip")] public string balloonAnimationName3 = "stage_12_cinematic_processor_speech_baloon_3";
    [NameOf("clip")] public string balloonAnimationName4 = "stage_12_cinematic_processor_speech_baloon_4";
    [NameOf("clip")] public string hackerAnimationLoopName = "stage_12_cinematic_hacker_hackerLoop";
    [NameOf("clip"), EndAwaited] public string hackerAnimationThinking1Name = "stage_12_cinematic_hacker_hackerThinking1";
    [NameOf("clip"), EndAwaited] public string hackerAnimationThinking2Name = "stage_12_cinematic_hacker_hackerThinking2";
    [NameOf("clip"), EndAwaited] public string hackerAnimationRageName = "stage_12_cinematic_hacker_hackerRage";

    private Clip[] balloonClips = [], hackerClips = [];
    private IAudiable soundSpark = null!, soundHacked = null!, soundShockwave = null!;
    private IAudiable? soundTyping;
    private int activatedSparkSoundsTweenId = -1;
    private bool isHacked;

    /// <summary>Raised when the processor is open and the wave is over.</summary>
    public Event EventHacked { get; } = new();

    public void StartBalloon() => RandomizeBalloon();

    public void StartHacker() => RandomizeHacker();

    /// <summary>He has hacked the processor. Only works once.</summary>
    public void PlayHacked()
    {
        if (isHacked) return;
        isHacked = true;
        Work.Cancel(Object);
        hackerFinalBalloonObject.SetActive(true);
        hackerBalloonObject.SetActive(false);
        soundTyping?.Stop();
        soundHacked.Play(Transform);
        Play(hackerAnimator, hackerDoneAnimationName);
        Play(processorAnimator, processorActivatedAnimationName);
        Play(hackerPCAnimator, pcDoneAnimationName);
        Crackle();
        processorAnimator.Completed.Add(OnProcessorAnimationComplete);
    }

    protected override void OnStart()
    {
        soundSpark = new AudioHandlerSoundGroup(soundSparkSoundName);
        soundHacked = new AudioHandlerSoundGroup(soundHackedName);
        soundShockwave = new AudioHandlerSoundGroup(soundShockwaveSoundName);
        soundTyping = new AudioHandlerSoundGroup(soundTypingSoundName);
        balloonClips = Find(balloonAnimationName1, balloonAnimationName2, balloonAnimationName3, balloonAnimationName4);
        hackerClips = Find(hackerAnimationThinking1Name, hackerAnimationThinking2Name, hackerAnimationRageName);
        foreach (var later in (ReadOnlySpan<SceneObject>)[specialCodesObject, processorFadingOverLayer, hackerBalloonObject, hackerFinalBalloonObject])
            later.SetActive(false);
        hackerAnimator.Completed.Add(OnHackerAnimationComplete);
        processorAnimator.FrameEvent.Add(OnProcessorAnimationEvent);
        RandomizeBalloon();
        RandomizeHacker();
    }

    protected override void OnDisable() => soundTyping?.Stop();

    private static Clip[] Find(params string[] names) => [.. names.Select(SpriteCache.Instance.GetAnimation)];

    private static void Play(SpriteAnimator animator, string name) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(name), 0);

    private void RandomizeBalloon()
    {
        hackerBalloonObject.SetActive(true);
        hackerTextAnimator.PlayFromFrame(balloonClips[Rng.Range(0, balloonClips.Length)], 0);
        Work.Call(Object, balloonDuration, () =>
        {
            hackerBalloonObject.SetActive(false);
            Work.Call(Object, balloonDuration, RandomizeBalloon);
        });
    }

    private void RandomizeHacker()
    {
        soundTyping?.Play(hackerAnimator.Transform);
        Work.Call(Object, Rng.Range(ShortestPause, LongestPause + 1), () =>
        {
            soundTyping?.Stop();
            hackerAnimator.PlayFromFrame(hackerClips[Rng.Range(0, hackerClips.Length)], 0);
        });
    }

    private void OnHackerAnimationComplete(SpriteAnimator from, Clip clip)
    {
        if (!hackerClips.Contains(clip)) return;
        Play(hackerAnimator, hackerAnimationLoopName);
        RandomizeHacker();
    }

    private void Crackle() => activatedSparkSoundsTweenId = Work.Call(Object, SparkInterval, () =>
    {
        soundSpark.Play(processorAnimator.Transform);
        Crackle();
    });

    private void OnProcessorAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Name == processorIdleAnimationName) soundSpark.Play(processorAnimator.Transform);
        if (clip.Name != processorActivatedAnimationName) return;
        SpawnExpandingGlow();
        GenericLogic.KillAllLeftoverEnemies();
        lastBaloonAnimator.Play(FinalBalloonState);
        Work.Cancel(activatedSparkSoundsTweenId);
    }

    private void SpawnExpandingGlow()
    {
        var place = specialProcessorObject.Transform.LocalPosition;
        ParticleSystem.Instance.Spawn(Object, new Vector3(place.X, place.Y + GlowHeight, 0), Vector3.UnitX, glowExpansionEffect, 1);
        staticGlow.SetActive(true);
        soundShockwave.Play(processorAnimator.Transform);
    }

    private void OnProcessorAnimationComplete(SpriteAnimator from, Clip clip)
    {
        if (clip.Name != processorActivatedAnimationName) return;
        processorAnimator.Completed.Remove(OnProcessorAnimationComplete);
        OnHacked();
    }

    private void OnHacked()
    {
        specialCodesObject.SetActive(true);
        processorFadingOverLayer.SetActive(true);
        Tween.Alpha(processorFadingOverLayer, 0, OverlayFade);
        EventHacked.Raise();
    }
}
