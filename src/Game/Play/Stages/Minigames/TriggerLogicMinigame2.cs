using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Two reactors, at least one of which must survive until the attack from all sides is beaten.</summary>
public sealed class TriggerLogicMinigame2 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Reactor1 = "ArmyReactorMinigames", Reactor2 = "ArmyReactorMinigames2";
    [NameOf("object")] private const string Zone0 = "Checkpoint0", Zone1 = "Checkpoint1";
    [NameOf("wave")] private const string Attack = "TimeTriggerGeneral";
    [NameOf("text")] private const string Asleep = "MINIGAME_2_ASLEEP", AllAwake = "MINIGAME_2_ALL_AWAKE";

    private const float DefeatDelay = 0.5f; // seconds

    private SceneObject reactor1 = null!, reactor2 = null!;
    private bool reactor1Destroyed, reactor2Destroyed;

    protected override void Init()
    {
        base.Init();
        (reactor1, reactor2) = (SceneObject.Find(Reactor1)!, SceneObject.Find(Reactor2)!);
        CreateDefeatConditionAlert(reactor1.Get<HealthBehaviour>()!);
        CreateDefeatConditionAlert(reactor2.Get<HealthBehaviour>()!);
        player!.PlayWithAllTowerSpecials = true;
        PatrolZonesManager.GetInstance().SetPatrolZones([Zone0, Zone1]);
        ShowAll();
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        CountAttackers(0, Attack);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_LAST_STAND, new AchievementLogicKillEnemies());
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_2_BOTH_REACTORS,
            new AchievementLogicCompleteWithoutDeaths([reactor1.Get<HealthBehaviour>()!, reactor2.Get<HealthBehaviour>()!]));
    }

    [TriggerEventHandler("TimeTrigger00")]
    public void OnFirstStone(TriggerEvent awake) => StageHint.Show(this, Asleep);

    [TriggerEventHandler("Last stones")]
    public void OnLastStones(TriggerEvent awake) => StageHint.Show(this, AllAwake);

    [TriggerEventHandler("DeathTriggerReactor1")]
    public void OnReactor1Destroyed(TriggerEvent destroyed)
    {
        reactor1Destroyed = true;
        if (reactor2Destroyed) Lose(reactor1);
    }

    [TriggerEventHandler("DeathTriggerReactor2")]
    public void OnReactor2Destroyed(TriggerEvent destroyed)
    {
        reactor2Destroyed = true;
        if (reactor1Destroyed) Lose(reactor2);
    }

    /// <summary>Also kills the enemies that were boulders and woke up.</summary>
    [TriggerEventHandler("Attack beaten")]
    public void OnAttackBeaten(TriggerEvent beaten)
    {
        if (GenericLogic.IsGameFinished) return; // the explosion of the last reactor has killed them
        primaryMission.MarkObjectiveDone(0);
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.Victory();
    }

    private static void Lose(SceneObject last) => GenericLogic.Defeat(last.Transform.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
}
