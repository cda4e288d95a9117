using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The last stage on Tessera: a complaint to Clerk Zero, in person. The fight is his own; this clears the field between his acts and tells
/// the story when each of them ends. The story calls him, and ends the stage when he has fallen.
/// </summary>
public sealed class TriggerLogicStage14 : TriggerLogicCampaign
{
    // Seconds.
    private const float OthersFallWithin = 1, SecondSoundDelay = 0.6f, EyeExplosionDelay = 9.9f;

    /// <summary>Switched off until he comes.</summary>
    public EnemyPeripheralBossController bossController = null!;

    /// <summary>The panel with his health.</summary>
    public Template bossView = null!;

    /// <summary>For what he says in the pauses.</summary>
    public Template bossBubble = null!;

    /// <summary>Around each of the two pauses.</summary>
    public TriggerEvent bossTransitionStart = null!, bossTransitionEnd = null!;

    /// <summary>Around his fall.</summary>
    public TriggerEvent? bossDeathStart, bossDeathEnd;

    [NameOf("sound")] public string deathPhase1SoundName = "", deathPhase2SoundName = "";
    [NameOf("sound")] public string deathSoundName = "PeripheralBossDeathSound", eyeExplosionSoundName = "PeripheralBossEyeExplosionSound";

    private static readonly ShakeCameraParameters shakeParameters = new() { time = 1.5f, magnitude = 20 };

    private readonly List<Spawner> theSpawners = [];
    private PeripheralBossFightView fightView = null!; // these from the start on
    private IAudiable deathPhase1Sound = null!, deathPhase2Sound = null!, deathSound = null!, eyeExplosionSound = null!;

    // What the story calls.
    public void ShowBossNotification() => NotificationsManager!.ShowNotification("clerk_zero");

    public void Shake()
    {
        if (UniqueGameObjects.GetScrollManager() is var camera && camera != null)
            camera.ShakeCamera(shakeParameters, bossController.mainPositionReference.Transform.Position);
    }

    /// <summary>Off, his panel stays as it is while the rest of the screen hides and shows.</summary>
    public void SetBossViewAnimationEnabled(bool enable) => fightView.SetHudAnimationEnabled(enable);

    /// <summary>Then nobody wants to hear the whole talk again.</summary>
    public bool IsSecondTry() => GameSceneScript.GetInstance().IsRestart;

    public void OnEyeExplosionEvent() => eyeExplosionSound.Play();

    protected override void Init()
    {
        base.Init();
        SceneObject.FindAll(theSpawners);
        var clerk = bossController.GetInChildren<EnemyPeripheralBossAI>(includeInactive: true)!;
        clerk.EventFirstStateCompleted.Add(ai => Work.Start(this, FirstTransition(ai)));
        clerk.EventSecondStateCompleted.Add(ai => Work.Start(this, SecondTransition(ai)));
        clerk.EventThirdStateCompleted.Add(ai => Work.Start(this, ThirdTransition(ai)));
        fightView = bossController.JoinHud(bossView, bossBubble);
        fightView.Get<HudAnimationScript>()!.Hide(0);
        SetBossViewAnimationEnabled(false); // until he is there
        (deathPhase1Sound, deathPhase2Sound) = (new AudioHandlerSoundGroup(deathPhase1SoundName), new AudioHandlerSoundGroup(deathPhase2SoundName));
        (deathSound, eyeExplosionSound) = (new AudioHandlerSoundGroup(deathSoundName), new AudioHandlerSoundGroup(eyeExplosionSoundName));
        if (SceneObject.FindFirst<NotificationsViewScript>() is var banners && banners != null) banners.TurnOffNotifications();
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

    /// <summary>From now on he is alone: no factory works any more.</summary>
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
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat2Peripherals");
        bossTransitionEnd.RaiseTriggerEvent();
    }

    private IEnumerator<Wait> ThirdTransition(EnemyPeripheralBossAI clerk)
    {
        if (!SecureVictory()) yield break; // he fell too late
        deathSound.Play(Transform);
        Work.Call(this, EyeExplosionDelay, OnEyeExplosionEvent);
        if (bossDeathStart != null) bossDeathStart.RaiseTriggerEvent();
        yield return Wait.While(() => clerk.IsCinematic);
        if (bossDeathEnd != null) bossDeathEnd.RaiseTriggerEvent();
    }
}
