using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Powers, a bomb, warnings, a dish and a region, each with its own key.</summary>
internal sealed partial class TemplateSceneTestScript : BaseTestSceneScript, PowerLogicObserver
{
    private const float PowerTime = 5; // seconds

    [NameOf("object")] private const string Region = "DamageRegion";

    public PowerTowerBaseScript powerTower = null!;

    /// <summary>Has a <see cref="PowerInstance"/>.</summary>
    public Template powerTemplate = null!;
    public List<string> targetTeams = [];
    public Damage damage = new();
    public Template testPowerLogic = null!;
    public MechaFlamewalkerHandBombBehaviour flamewalker = null!;
    public Template? warningDecalTemplate;
    public ArmyStructureSatcomScript satcom = null!;

    /// <summary>Seconds until the first and the last unit die.</summary>
    public float minKillTime, maxKillTime = 5;

    public void OnInstanceDestroyed(PowerLogicScript powerLogic) => Log.Info("tower destroyed", this);

    protected override void OnStart()
    {
        base.OnStart();
        if (TrialField.Bring(powerTemplate, Transform.Position.ToVector2()) is { Exists: true } power) power.Get<PowerInstance>()!.Init();
        PrepareBomb();
        powerTower.Init();

        Keys.Released(Key.Alpha1, "whoever is in the region is hurt", HurtRegion);
        Keys.Released(Key.Alpha2, "a power falls from orbit", InvokePower);
        Keys.Released(Key.Alpha3, "the flamewalker throws bombs", () => flamewalker.SetEnabled(true));
        Keys.Released(Key.Alpha4, "a warning", Warn);
        Keys.Released(Key.Alpha5, "no more warnings", EndWarnings);
        Keys.Released(Key.Alpha6, "everybody dies", KillAll);
        Keys.Released(Key.Alpha7, "the dish breaks", BreakSatcom);
        Keys.Released(Key.Alpha8, "it is repaired, and sends", RepairSatcom);
    }

    protected override void AddTo(DebugPanelScript panel) => panel.AddButton("Power tower", _ => Work.Start(this, StartPowerTowerTest()));

    private static void EndWarnings()
    {
        var warnings = new List<ProjectileWarningDecal>();
        SceneObject.FindAll(warnings);
        foreach (var warning in warnings) warning.HideWarning();
    }

    /// <summary>The tower falls, and is called home a moment later.</summary>
    private IEnumerator<Wait> StartPowerTowerTest()
    {
        yield return Wait.Seconds(3);
        var blow = new DamageData(null, 10_000, DamageType.True, RangeType.Area);
        if (powerTower.Get<HealthBehaviour>() is { } health) health.doDamage(blow);
        yield return Wait.Seconds(0.8f);
        if (powerTower != null) powerTower.RemoveFromBattle();
    }

    private void HurtRegion()
    {
        var region = SceneObject.Find(Region)!.Get<RegionTrigger>()!;
        damage.areaDamageRange = region.range;
        Utils.DoDamage(null, region.Transform.Position, new DamageParameter { damage = damage, targetPlayers = targetTeams, bleed = true });
    }

    private void InvokePower()
    {
        var launched = TrialField.Bring(testPowerLogic, TrialField.Pointer);
        if (launched == null) return;
        var logic = launched.Get<ObjectLauncherPowerLogicScript>()!;
        logic.SetDuration(PowerTime);
        logic.Init(TrialField.Pointer, this);
    }

    private void Warn()
    {
        var warning = warningDecalTemplate == null ? null : PoolManager.Spawn(warningDecalTemplate);
        if (warning != null) warning.Get<ProjectileWarningDecal>()!.ShowWarning(TrialField.Pointer.X, TrialField.Pointer.Y);
    }

    private void KillAll()
    {
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, minKillTime, maxKillTime);
        GenericLogic.KillPlayerUnits(Players.PLAYER_0, minKillTime, maxKillTime);
    }

    private void BreakSatcom()
    {
        satcom.SetBroken();
        satcom.StopUploading();
    }

    private void RepairSatcom()
    {
        satcom.Repair();
        satcom.MakeSignal();
    }
}
