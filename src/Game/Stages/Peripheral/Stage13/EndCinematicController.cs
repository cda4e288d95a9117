using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// Vestral gets up and says no, and all machines hear it. From the first lamp on the stage is won: nothing that happens meanwhile counts. What a
/// scene lacks is left out.
/// </summary>
public sealed class EndCinematicController : Component
{
    public const int Lamps = 4;

    private const int LampsAtOnce = Lamps / 2;

    // Seconds from the film's beginning.
    private const float MoreLamps = 0.5f, TentaclesRise = 1.5f, BallsRest = 2.5f;

    // Seconds from the moment in which he moves.
    private const float Levitates = 0.3f, Flashes = 3.2f, Strikes = 5.2f, AllFall = 5.32f, Won = 8;

    private const float FloorFade = 1.2f, BallsFade = 0.6f, OutcomeDelay = 0.1f;

    /// <summary>Those that rise for him.</summary>
    public List<PeripheralTentacleMonsterModel?> tentacles = [];

    /// <summary>Those that have lived here until now.</summary>
    public List<HealthBehaviour?> tentaclesToKill = [];

    /// <summary>Shown when the new ones strike.</summary>
    public List<SceneObject?> tentacleHits = [];

    public NamedAnimationPlayer? monkAnimation;

    /// <summary>He as he has sat, and as he gets up.</summary>
    public SceneObject? monkFloating, monkFinal;

    /// <summary>They turn around him.</summary>
    public SceneObject? balls;

    public SceneObject? glow;
    public SceneObject? floorIlluminated;

    /// <summary>Four, which go on two by two.</summary>
    public List<NamedAnimationPlayer?> lampsAnimations = [];

    [NameOf("sound")] public string lightSoundName = "", robotSoundName = "", robotFlashSoundName = "", robotLevitateSoundName = "";

    private RotationScript? ballsRotation; // these from the start on
    private IAudiable lightSound = null!, robotSound = null!, robotFlashSound = null!, robotLevitateSound = null!;
    private bool waitingForBallsPosition, isPlaying;

    /// <summary>Somebody is about to wake him.</summary>
    public void StartConquering() => FadeInFloor();

    public void FadeInSecondFloor() => FadeInFloor();

    public void StartEndSequence()
    {
        if (isPlaying || GenericLogic.IsGameFinished) return;
        isPlaying = true;
        if (TriggerLogic.Current is TriggerLogicCampaign director) director.SecureVictory();
        KillOldTentacles();
        TurnLampsOn(0);
        Work.Call(this, MoreLamps, () => TurnLampsOn(LampsAtOnce));
        Work.Call(this, TentaclesRise, ShowTentacles);
        Work.Call(this, BallsRest, WaitForBallsPosition);
    }

    protected override void OnStart()
    {
        Show(monkFinal, false);
        Show(floorIlluminated, false);
        if (balls != null) ballsRotation = balls.Get<RotationScript>();
        foreach (var lamp in lampsAnimations) Show(lamp == null ? null : lamp.Object, false);
        lightSound = new AudioHandlerSoundGroup(lightSoundName);
        robotSound = new AudioHandlerSoundGroup(robotSoundName);
        robotFlashSound = new AudioHandlerSoundGroup(robotFlashSoundName);
        robotLevitateSound = new AudioHandlerSoundGroup(robotLevitateSoundName);
    }

    protected override void OnLateFrame()
    {
        if (!waitingForBallsPosition) return;
        waitingForBallsPosition = false;
        if (ballsRotation != null) ballsRotation.Enabled = false;
        if (balls != null) Tween.Rotate(balls, 0, BallsFade).OnComplete(PlayMonkEnd);
        else PlayMonkEnd();
    }

    private void FadeInFloor()
    {
        if (floorIlluminated == null) return;
        floorIlluminated.SetActive(true);
        Work.Cancel(floorIlluminated);
        Tween.Alpha(floorIlluminated, 1, FloorFade).From(0);
    }

    private void KillOldTentacles()
    {
        foreach (var health in tentaclesToKill)
        {
            if (health == null) continue;
            health.ForceKill();
            PutToRest(health.Object);
        }
    }

    private void TurnLampsOn(int first)
    {
        foreach (var lamp in lampsAnimations.Skip(first).Take(LampsAtOnce))
        {
            if (lamp == null) continue;
            lamp.Object.SetActive(true);
            lamp.PlayAnimation();
        }
        lightSound.Play(Transform);
    }

    private void ShowTentacles()
    {
        foreach (var tentacle in tentacles)
            if (tentacle != null) tentacle.ShowTentacle();
    }

    private void WaitForBallsPosition() => waitingForBallsPosition = true;

    private void PlayMonkEnd()
    {
        Show(glow, false);
        Show(balls, false);
        Show(monkFinal, true);
        Show(monkFloating, false);
        if (monkAnimation != null) monkAnimation.PlayAnimation();
        robotSound.Play(Transform);
        Work.Call(this, Levitates, () => robotLevitateSound.Play(Transform));
        Work.Call(this, Flashes, () => robotFlashSound.Play(Transform));
        Work.Call(this, Strikes, () => tentacleHits.ForEach(static hit => Show(hit, true)));
        Work.Call(this, AllFall, () =>
        {
            KillNewTentacles();
            GenericLogic.KillPlayerUnits(Players.PLAYER_1);
        });
        Work.Call(this, Won, static () => GenericLogic.Victory(OutcomeDelay, stopMovingUnits: true));
    }

    private void KillNewTentacles()
    {
        foreach (var tentacle in tentacles)
        {
            if (tentacle == null) continue;
            tentacle.HideTentacle();
            PutToRest(tentacle.Object);
        }
    }

    /// <summary>Those of a film have nothing that could be put to rest.</summary>
    private static void PutToRest(SceneObject tentacle)
    {
        if (tentacle.Get<PeripheralTentacleMonsterController>() is var controller && controller != null)
        {
            controller.Deactivate();
            controller.Enabled = false;
        }
        if (tentacle.Get<PeripheralTentacleRangeAttack>() is var attack && attack != null) attack.Enabled = false;
    }

    private static void Show(SceneObject? part, bool shown)
    {
        if (part != null) part.SetActive(shown);
    }
}
