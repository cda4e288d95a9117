using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The last stage on Tessera: a complaint to Clerk Zero, in person. His own classes control the fight. This one clears the field between
/// his phases and raises the story's events when each of them ends. The story brings him in, and ends the stage when he is dead.
/// </summary>
public sealed class TriggerLogicStage14 : TriggerLogicCampaign
{
    // Seconds.
    private const float OthersFallWithin = 1, SecondSoundDelay = 0.6f, EyeExplosionDelay = 9.9f;

    /// <summary>Switched off until he arrives.</summary>
    public EnemyPeripheralBossController bossController = null!;

    /// <summary>The panel with his health bar.</summary>
    public Template bossView = null!;

    /// <summary>The speech bubble for what he says during the pauses.</summary>
    public Template bossBubble = null!;

    /// <summary>Raised at the beginning and end of both pauses.</summary>
    public TriggerEvent bossTransitionStart = null!, bossTransitionEnd = null!;

    /// <summary>Raised when the last act begins.</summary>
    public TriggerEvent lastActStart = null!;

    /// <summary>Raised at the beginning and end of his death.</summary>
    public TriggerEvent? bossDeathStart, bossDeathEnd;

    /// <summary>One in the north, and one that was in his files. Each is there until somebody takes it.</summary>
    public SceneObject[] commandPoints = [];

    /// <summary>One of each pair.</summary>
    public SceneObject[] towerSites = [];

    [NameOf("sound")] public string deathPhase1SoundName = "", deathPhase2SoundName = "";
    [NameOf("sound")] public string deathSoundName = "PeripheralBossDeathSound", eyeExplosionSoundName = "PeripheralBossEyeExplosionSound";

    private const float HalfBeaten = 0.5f;

    private static readonly ShakeCameraParameters shakeParameters = new() { time = 1.5f, magnitude = 20 };

    private readonly List<Spawner> theSpawners = [];
    private PeripheralBossFightView fightView = null!;
    private EnemyPeripheralBossAI clerk = null!;
    private ClerkZeroAdvice advice = null!;
    private IAudiable deathPhase1Sound = null!, deathPhase2Sound = null!, deathSound = null!, eyeExplosionSound = null!;

    /// <summary>Strong armies would beat him when he first lands. Then nobody would see his three beams, which are the end of the battle.</summary>
    private bool HasToLeave => clerk.ThirdState is { IsInChargeStation: true, Cycle: 0 } && bossController.health.GetFactor() < HalfBeaten;

    // Operations that the story calls.
    /// <summary>It gets a flag, although it isn't a goal, or nobody would find it.</summary>
    public void TellOfCommandPoint(int which)
    {
        if (commandPoints[which] is not { Exists: true, ActiveInScene: true } point) return;
        MissionsManager.ShowObjectiveIndicator(point, null, MissionsManager.IndicatorType.Normal);
        advice.TellOfCommandPoint(point, isLast: which == commandPoints.Length - 1);
    }

    public void TellOfTowerSites(int which) => advice.TellOfTowerSites(towerSites[which]);

    public void ShowBossNotification() => NotificationsManager!.ShowNotification("peripheral_boss");

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat2Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat2Peripherals");

    /// <summary>Until the film ends, because nobody can help a tower that is attacked meanwhile.</summary>
    public void CeaseFire() => Work.Start(this, CinematicTruce.LastUntilFilmEnds(this));

    public void Shake()
    {
        shakeParameters.Shake(bossController.mainPositionReference.Transform.Position);
    }

    /// <summary>When off, his panel stays as it is while the rest of the HUD is hidden and shown.</summary>
    public void SetBossViewAnimationEnabled(bool enable) => fightView.SetHudAnimationEnabled(enable);

    public void OnEyeExplosionEvent() => eyeExplosionSound.Play();

    protected override void Init()
    {
        base.Init();
        SceneObject.FindAll(theSpawners);
        clerk = bossController.GetInChildren<EnemyPeripheralBossAI>(includeInactive: true)!;
        clerk.EventFirstStateCompleted.Add(ai => Work.Start(this, FirstTransition(ai)));
        clerk.EventSecondStateCompleted.Add(ai => Work.Start(this, SecondTransition(ai)));
        clerk.EventThirdStateCompleted.Add(ai => Work.Start(this, ThirdTransition(ai)));
        advice = new ClerkZeroAdvice(clerk);
        fightView = bossController.JoinHud(bossView, bossBubble);
        fightView.Get<HudAnimationScript>()!.Hide(0);
        SetBossViewAnimationEnabled(false); // until he is there
        (deathPhase1Sound, deathPhase2Sound) = (new AudioHandlerSoundGroup(deathPhase1SoundName), new AudioHandlerSoundGroup(deathPhase2SoundName));
        (deathSound, eyeExplosionSound) = (new AudioHandlerSoundGroup(deathSoundName), new AudioHandlerSoundGroup(eyeExplosionSoundName));
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        var hasToLeave = HasToLeave;
        advice.Watch(hasToLeave);
        if (hasToLeave) clerk.ThirdState.LoadBeams();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_14_NORMAL_MODE,
            new AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty.Normal));
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_14_IMPOSSIBLE_MODE,
            new AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty.Impossible));
    }

    protected override void InitialCinematic() { }

    /// <summary>From now on he is alone, because the factories have stopped.</summary>
    private IEnumerator<Wait> FirstTransition(EnemyPeripheralBossAI clerk)
    {
        deathPhase1Sound.Play(Transform);
        GenericLogic.StopAllSpawners();
        var parts = bossController.GetMultipleTargets();
        var others = world!.GetPlayerUnits(Players.PLAYER_1).FindAll(enemy => !parts.Contains(enemy));
        Work.Start(this, GenericLogic.KillTeamUnitsInSequence(others, 0, OthersFallWithin));
        foreach (var spawner in theSpawners)
            if (spawner != null) spawner.Enabled = false;
        bossTransitionStart.RaiseTriggerEvent();
        yield return Wait.While(() => clerk.IsCinematic);
        bossTransitionEnd.RaiseTriggerEvent();
    }

    private IEnumerator<Wait> SecondTransition(EnemyPeripheralBossAI clerk)
    {
        Work.Call(this, SecondSoundDelay, () => deathPhase2Sound.Play(Transform));
        bossTransitionStart.RaiseTriggerEvent();
        yield return Wait.While(() => clerk.IsCinematic);
        PlayHighCombatMusic();
        bossTransitionEnd.RaiseTriggerEvent();
        lastActStart.RaiseTriggerEvent();
    }

    private IEnumerator<Wait> ThirdTransition(EnemyPeripheralBossAI clerk)
    {
        if (!SecureVictory()) yield break; // the stage was already lost
        deathSound.Play(Transform);
        Work.Call(this, EyeExplosionDelay, OnEyeExplosionEvent);
        if (bossDeathStart != null) bossDeathStart.RaiseTriggerEvent();
        yield return Wait.While(() => clerk.IsCinematic);
        if (bossDeathEnd != null) bossDeathEnd.RaiseTriggerEvent();
    }
}
