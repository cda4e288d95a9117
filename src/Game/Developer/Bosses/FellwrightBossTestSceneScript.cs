using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// A duel with the boss of the Fellwright, who obeys. Left throws a bomb, right sends claws, Space charges the blast; E wakes him and puts him
/// to sleep, D kills him, L loses.
/// </summary>
internal sealed class FellwrightBossTestSceneScript : Component
{
    private const string NoEnemies = "NO_ENEMIES";
    private const float SearchRadius = 150, PlayerPoints = 5, WayToBoss = 0.5f, VictoryDelay = 4.5f;

    public FellwrightBossControllerScript bossController = null!;

    /// <summary>Without one the duel isn't shown.</summary>
    public Template? bossFightViewTemplate;

    private BossFightViewFirstVersion? bossFightView;

    public HealthBehaviour PlayerHealth { get; private set; } = null!; // from the start on

    protected override void OnStart()
    {
        GenericLogic.ResetGameState();
        PlayerHealth = Object.Add<HealthBehaviour>();
        PlayerHealth.canBeHeal = false;
        PlayerHealth.initHealth = PlayerHealth.currentHealth = PlayerPoints;
        bossController.Init();
        ShowDuel();
        new ConfiguratorEngineMessage(bossController.Object, true).Configure(ConfigurationFactory.createConfigurationFromJSON(FellwrightBossDocument.Settings));
        bossController.EventDeath.Add(OnBossDeath);
        bossController.EventBatteryBlastStarted.Add(_ => SetShield(up: false));
        bossController.EventDamage.Add(_ => SetShield(up: true));
        bossController.EventHitPlayer.Add(_ =>
        {
            PlayerHealth.currentHealth--;
            SetShield(up: true);
        });
    }

    protected override void OnFrame()
    {
        if (Input.Released(Key.Mouse0)) bossController.AttackSpawnBomb(TrialField.Pointer, SearchRadius, NoEnemies);
        if (Input.Released(Key.Mouse1)) bossController.AttackDreadclaw(TrialField.Pointer, SearchRadius);
        if (Input.Released(Key.Space)) bossController.AttackBatteryBlast();
        if (Input.Released(Key.D))
        {
            bossController.Object.SetActive(true);
            bossController.Death();
        }
        if (Input.Released(Key.E))
        {
            if (bossController.IsDisabled) bossController.EnableBoss();
            else bossController.DisableBoss();
        }
        if (Input.Released(Key.L)) GenericLogic.Defeat();
    }

    private void ShowDuel()
    {
        var canvas = UniqueGameObjects.GetGameCanvas();
        if (bossFightViewTemplate == null || canvas == null) return;
        var view = bossFightViewTemplate.Instantiate();
        view.Transform.SetParent(canvas.Transform, false);
        bossFightView = view.Get<BossFightViewFirstVersion>()!;
        bossFightView.Init(PlayerHealth, bossController);
        bossFightView.Show();
    }

    private void SetShield(bool up)
    {
        if (!Exists(bossFightView)) return;
        if (up) bossFightView.ShieldUp();
        else bossFightView.ShieldDown();
    }

    private void OnBossDeath(FellwrightBossControllerScript boss)
    {
        if (Exists(bossFightView)) bossFightView.Hide();
        UniqueGameObjects.GetScrollManager()!.CenterOn(boss.Transform.Position.ToVector2(), WayToBoss, block: true);
        GenericLogic.Victory(VictoryDelay, stopMovingUnits: true);
    }
}
