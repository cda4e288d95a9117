using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// Vestral gets up and says no, and all machines hear it. The stage is won as soon as the first lamp lights, and nothing that happens after
/// that counts. Anything that a scene doesn't have is left out.
/// </summary>
public sealed class EndCinematicController : Component
{
    public const int Lamps = 4;

    private const int LampsAtOnce = Lamps / 2;

    // Seconds after the beginning of the film.
    private const float MoreLamps = 0.5f, TentaclesRise = 1.5f, BallsRest = 2.5f;

    // Seconds after he starts to move.
    private const float Levitates = 0.3f, Flashes = 3.2f, Strikes = 5.2f, AllFall = 5.32f, Won = 8;

    private const float FloorFade = 1.2f, BallsFade = 0.6f, OutcomeDelay = 0.1f;

    /// <summary>The tentacles that rise for him.</summary>
    public List<PeripheralTentacleMonsterModel?> tentacles = [];

    /// <summary>The tentacles that have lived here until now.</summary>
    public List<HealthBehaviour?> tentaclesToKill = [];

    /// <summary>Shown when the new tentacles strike.</summary>
    public List<SceneObject?> tentacleHits = [];

    public NamedAnimationPlayer? monkAnimation;

    /// <summary>Vestral sitting, and Vestral getting up.</summary>
    public SceneObject? monkFloating, monkFinal;

    /// <summary>The balls that circle around him.</summary>
    public SceneObject? balls;

    public SceneObject? glow;
    public SceneObject? floorIlluminated;

    /// <summary>Four lamps, which light up in pairs.</summary>
    public List<NamedAnimationPlayer?> lampsAnimations = [];

    [NameOf("sound")] public string lightSoundName = "", robotSoundName = "", robotFlashSoundName = "", robotLevitateSoundName = "";

    private RotationScript? ballsRotation;
    private IAudiable lightSound = null!, robotSound = null!, robotFlashSound = null!, robotLevitateSound = null!;
    private bool waitingForBallsPosition, isPlaying;

    /// <summary>Someone is about to wake him.</summary>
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
        if (balls != null)
        {
            balls.Transform.LocalAngle = MathF.IEEERemainder(balls.Transform.LocalAngle, 360); // they have turned for minutes
            Tween.Rotate(balls, 0, BallsFade).OnComplete(PlayMonkEnd);
        }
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

    /// <summary>Tentacles that only belong to a film have no controller.</summary>
    private static void PutToRest(SceneObject tentacle)
    {
        if (tentacle.Get<PeripheralTentacleMonsterController>() is { } controller)
        {
            controller.Deactivate();
            controller.Enabled = false;
        }
        tentacle.Get<PeripheralTentacleRangeAttack>()?.Enabled = false;
    }

    private static void Show(SceneObject? part, bool shown)
    {
        if (part != null) part.SetActive(shown);
    }
}
