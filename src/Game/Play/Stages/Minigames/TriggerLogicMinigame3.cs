using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>A line that fewer than six enemies may cross. Each one that does is beamed away and costs a life.</summary>
public sealed class TriggerLogicMinigame3 : TriggerLogicMinigame
{
    private const int NUMBER_OF_ENEMIES_REACHED = 6;

    [NameOf("wave")] private const string Attack = "TimeTriggerMinigameStart";
    [NameOf("text")] private const string Flags = "MINIGAME_3_FLAGS", Spitterbugs = "MINIGAME_3_SPITTERBUGS", LastRush = "MINIGAME_3_LAST_RUSH",
        OutOfReach = "MINIGAME_3_OUT_OF_REACH";

    private const float VictoryDelay = 1, DefeatDelay = 4, TeleportDelay = 0.1f, LookAgain = 0.5f; // seconds

    /// <summary>Its health bar shows how much of the line is left.</summary>
    public HealthBehaviour? health;

    public Template? minigameHudTemplate;

    private int enemiesReachedRegion;
    private Minigame3SkullHud? _hudScript;
    private bool defeated;
    private HudAlertViewScript? alertView;

    /// <summary>Only creates it once.</summary>
    public void CreateHud()
    {
        if (_hudScript != null || minigameHudTemplate is not { } template || UniqueGameObjects.GetGameHud() is not { } hud) return;
        var lives = template.Instantiate();
        hud.AddElement(lives);
        lives.Transform.SiblingIndex = 0; // below everything else on the HUD
        _hudScript = lives.Get<Minigame3SkullHud>()!;
        _hudScript.Init(NUMBER_OF_ENEMIES_REACHED);
        var panel = lives.Get<HudAnimationScript>()!;
        panel.Hide(animate: false);
        panel.Show();
    }

    public void ExplainFlags() => StageHint.Show(this, Flags);

    public void ExplainSpitterbugs() => StageHint.Show(this, Spitterbugs);

    /// <summary>The marks would hide those who run there, and the guns.</summary>
    public void UnmarkExits()
    {
        var marks = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(marks);
        foreach (var mark in marks) mark.Hide();
    }

    public void AnnounceLastRush() => StageHint.Show(this, LastRush);

    [TriggerEventHandler("RegionTriggerDefeatCondition")]
    public void OnEnemyReachDefeatCondition(TriggerEvent reached)
    {
        var trigger = reached.GetCurrentTrigger();
        var enemy = trigger == null ? null : trigger.GetActivatorObject();
        if (defeated || enemy == null) return;
        if (_hudScript != null) _hudScript.ConsumeLife();
        enemiesReachedRegion++;
        if (health != null) health.SetFactor(1 - (float)enemiesReachedRegion / NUMBER_OF_ENEMIES_REACHED);
        BeamAway(enemy);
        if (enemiesReachedRegion >= NUMBER_OF_ENEMIES_REACHED)
        {
            defeated = true;
            GenericLogic.Defeat(DefeatDelay);
        }
        if (alertView != null) alertView.PlayAlertAnimation();
    }

    [TriggerEventHandler("Attack beaten")]
    public void OnAttackBeaten(TriggerEvent beaten)
    {
        if (defeated) return;
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.Victory(VictoryDelay, stopMovingUnits: true);
    }

    protected override void Init()
    {
        base.Init();
        ShowAll();
        Work.Start(this, ExplainReach());
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        CountAttackers(0, Attack);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        defeated = false;
        if (alertView == null) alertView = UniqueGameObjects.GetHudAlertView();
    }

    private IEnumerator<Wait> ExplainReach()
    {
        while (!IsHeroOutranged()) yield return Wait.Seconds(LookAgain);
        StageHint.Show(this, OutOfReach);
    }

    /// <summary>True while the hero stands still and is shot from where his own gun doesn't reach.</summary>
    private bool IsHeroOutranged()
    {
        if (player!.GetMainHeroSquad() is not { Exists: true } squad || squad.IsMoving() || squad.GetHeroUnit() is not { Exists: true } hero) return false;
        var (place, reach) = (hero.Transform.Position.ToVector2(), squad.GetEffectiveRange());
        return world!.GetPlayerUnits(Players.PLAYER_1).Exists(enemy => enemy.Get<RangeAttack>() is { IsActive: true } attack
            && attack.GetAttackTarget().GetTarget() is { } target && target.Object == hero && !Utils.IsInRange(place, enemy.GetPosition(), reach));
    }

    /// <summary>Stops the enemy and beams it away. When it comes out of the pool again, it can move as before.</summary>
    private void BeamAway(SceneObject enemy)
    {
        enemy.Get<MovementBehaviour>()?.CanMove = false;
        var teleport = world!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(Remove);
        teleport.EventTeleportEffectCompleted.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(enemy, TeleportDelay);
    }

    /// <summary>Removes the enemy without counting it as a kill.</summary>
    private static void Remove(TeleportEffectScript teleport)
    {
        if (teleport.GetEffectTarget() is not { Exists: true } enemy) return;
        if (enemy.Get<HealthBehaviour>() is { } health)
        {
            health.DisableDeathAnimation();
            health.ForceKill();
        }
        enemy.SetActive(false);
    }
}
