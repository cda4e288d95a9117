using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Controls;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>A duel with the boss of the Fellwright, who follows the tester's commands.</summary>
internal sealed class FellwrightBossTestSceneScript : Component
{
    private const string NoEnemies = "NO_ENEMIES";
    private const float SearchRadius = 150, PlayerPoints = 5, WayToBoss = 0.5f, VictoryDelay = 4.5f;

    public FellwrightBossControllerScript bossController = null!;

    /// <summary>If it isn't set, the duel isn't shown on the HUD.</summary>
    public Template? bossFightViewTemplate;

    private BossFightViewFirstVersion? bossFightView;

    public HealthBehaviour PlayerHealth { get; private set; } = null!;

    protected override void OnStart()
    {
        PlayerHealth = Object.Add<HealthBehaviour>();
        PlayerHealth.canBeHeal = false;
        PlayerHealth.initHealth = PlayerHealth.currentHealth = PlayerPoints;
        bossController.Init();
        ShowDuel();
        new ConfiguratorEngineMessage(bossController.Object, _includeChildren: true)
            .Configure(ConfigurationFactory.createConfigurationFromJSON(FellwrightBossDocument.Settings));
        bossController.EventDeath.Add(OnBossDeath);
        bossController.EventBatteryBlastStarted.Add(_ => SetShield(up: false));
        bossController.EventDamage.Add(_ => SetShield(up: true));
        bossController.EventHitPlayer.Add(_ =>
        {
            PlayerHealth.currentHealth--;
            SetShield(up: true);
        });
        DeclareKeys(TrialKeys.Of(this));
    }

    private void DeclareKeys(TrialKeys keys)
    {
        keys.Released(Key.E, "he wakes, and only then does the rest; or he falls asleep", () =>
        {
            if (bossController.IsDisabled) bossController.EnableBoss();
            else bossController.DisableBoss();
        });
        keys.Released(Key.Mouse0, "he throws a bomb there", () => bossController.AttackSpawnBomb(TrialField.Pointer, SearchRadius, NoEnemies));
        keys.Released(Key.Mouse1, "he sends claws there", () => bossController.AttackDreadclaw(TrialField.Pointer, SearchRadius));
        keys.Released(Key.Space, "he charges his blast: only then can he be hurt", () => bossController.AttackBatteryBlast());
        keys.Released(Key.D, "he dies", () =>
        {
            bossController.Object.SetActive(true);
            bossController.Death();
        });
        keys.Released(Key.L, "the battle is lost", () => GenericLogic.Defeat());
    }

    private void ShowDuel()
    {
        var canvas = UniqueGameObjects.GetGameCanvas();
        if (bossFightViewTemplate == null || canvas == null) return;
        var view = bossFightViewTemplate.Instantiate();
        view.Transform.SetParent(canvas.Transform, keepWorld: false);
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
