using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>A line that six may not cross. Whoever does is beamed away, and takes a life along.</summary>
public sealed class TriggerLogicMinigame3 : TriggerLogicMinigame
{
    private const int NUMBER_OF_ENEMIES_REACHED = 6;

    private const float VictoryDelay = 1, DefeatDelay = 4, TeleportDelay = 0.1f; // seconds

    /// <summary>Its bar shows how much of the line is left.</summary>
    public HealthBehaviour? health;

    public Template? minigameHudTemplate;

    private int enemiesReachedRegion;
    private Minigame3SkullHud? _hudScript;
    private bool defeated;
    private HudAlertViewScript? alertView;

    /// <summary>Once.</summary>
    public void CreateHud()
    {
        if (_hudScript != null || minigameHudTemplate is not { } template || UniqueGameObjects.GetGameHud() is var hud && hud == null) return;
        var lives = template.Instantiate();
        hud.AddElement(lives);
        lives.Transform.SiblingIndex = 0; // below all else
        _hudScript = lives.Get<Minigame3SkullHud>()!;
        _hudScript.Init(NUMBER_OF_ENEMIES_REACHED);
        var panel = lives.Get<HudAnimationScript>()!;
        panel.Hide(animate: false);
        panel.Show();
    }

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
        primaryMission.MarkObjectiveDone(0);
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.Victory(VictoryDelay, stopMovingUnits: true);
    }

    protected override void Init()
    {
        base.Init();
        ShowAll();
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        defeated = false;
        if (alertView == null) alertView = UniqueGameObjects.GetHudAlertView();
    }

    /// <summary>He stops where he is. His next life finds him as he was.</summary>
    private void BeamAway(SceneObject enemy)
    {
        if (enemy.Get<MovementBehaviour>() is var movement && movement != null) movement.CanMove = false;
        var teleport = world!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(Remove);
        teleport.EventTeleportEffectCompleted.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(enemy, TeleportDelay);
    }

    /// <summary>Nobody gets a medal for him.</summary>
    private static void Remove(TeleportEffectScript teleport)
    {
        if (teleport.GetEffectTarget() is var enemy && enemy == null) return;
        if (enemy.Get<HealthBehaviour>() is var health && health != null)
        {
            health.DisableDeathAnimation();
            health.ForceKill();
        }
        enemy.SetActive(false);
    }
}
