using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// A hero and a walking turret are the whole army. The turret lands after him and stays permanently. The player can't drop others, but each
/// barrier that falls repairs it, and the first two bring a new one if it is lost.
/// </summary>
public sealed class TriggerLogicMinigame10 : TriggerLogicMinigame
{
    private const string Turret = "power_structure_minitower";
    [NameOf("text")] private const string Cover = "MINIGAME_10_COVER", Armor = "MINIGAME_10_ARMOR";
    [NameOf("text")] private const string Ship = "MINIGAME_10_SHIP";
    [NameOf("text")] private const string TurretLost = "MINIGAME_10_TURRET_LOST", TurretLostForGood = "MINIGAME_10_TURRET_LOST_FOR_GOOD";
    [NameOf("text")] private const string TurretRenewed = "MINIGAME_10_TURRET_RENEWED";

    // Seconds from the start.
    private const float TurretFalls = 1, CanBeLost = 3;
    private const float Arrival = 1; // seconds until a turret stands
    private const int Renewals = 2; // barriers that bring a new one

    private static readonly Vector2 besideConsole = new(-60, 0);

    /// <summary>Where the turret lands.</summary>
    public SceneObject turretStartPosition = null!;

    /// <summary>The turret's health is shown from the first second, because it is only repaired when a barrier falls.</summary>
    public HealthBarConfiguration turretBar = new();

    private HealthBehaviour? turretHealth;
    private int renewed; // times

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    public void ExplainCover()
    {
        StageHint.Show(this, Cover);
        StageHint.Show(this, Armor); // when the first line has been read
    }

    public void TellOfShip() => StageHint.Show(this, Ship);

    /// <summary>A sniper who sleeps doesn't look for targets.</summary>
    public void WakeSniper([NameOf("object")] string sniper)
    {
        if (SceneObject.Find(sniper) is not { } found || found.Get<PeripheralSupressorInstallerScript>() is not { } installer) return; // he has already fallen
        installer.Enabled = true;
        found.Get<ActionsBehaviour>()!.ReloadActions();
    }

    /// <summary>Repairs the turret, or drops a new one beside that console.</summary>
    public void RenewTurret([NameOf("object")] string console)
    {
        renewed++;
        if (turretHealth == null || turretHealth.IsAlive())
        {
            RepairTurret();
            return;
        }
        DropTurret(SceneObject.Find(console)!.Transform.Position.ToVector2() + besideConsole);
        StageHint.Show(this, TurretRenewed);
    }

    public void RepairTurret()
    {
        if (turretHealth == null || !turretHealth.IsAlive() || turretHealth.IsFull()) return;
        turretHealth.SetToMax();
        StageHint.Show(this, TurretRenewed);
    }

    protected override void Init()
    {
        base.Init();
        UniqueGameObjects.GetPowersUI()?.SetDropgunEnabled(false);
        UniqueGameObjects.GetMainHeroPortrait()?.DisableRecallPermanently(); // he would land behind the barriers
    }

    /// <summary>The mission can't be lost before both have landed.</summary>
    protected override void AddDefeatConditions() => AllowSendingHome(false);

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        Work.Call(this, TurretFalls, SpawnTurret);
        Work.Call(this, CanBeLost, () => customDefeatConditions.Add(new AllUnitLostDefeatCondition()));
    }

    private void SpawnTurret()
    {
        DropTurret(turretStartPosition.Transform.Position.ToVector2());
        turretStartPosition.SetActive(false);
    }

    /// <summary>Uses this stage's settings, which make the turret walk and never leave.</summary>
    private void DropTurret(Vector2 place)
    {
        var template = UniqueGameObjects.GetPowersUI()!.GetConfiguration().GetConfiguration(Turret)!.powerTemplate;
        new PowerControllerBase(Turret, template, GetStageGameSettings().GetConfiguration(Turret)).InvokeSpecial(place);
        Work.Call(this, Arrival, WatchTurret);
    }

    /// <summary>Only units have a ring when they are selected, and a gun that stays where it fell doesn't need one.</summary>
    private static void GiveRing(SceneObject turret)
    {
        var unit = turret.AddComponentIfNotExist<UnitScript>();
        foreach (var slot in turret.Get<SquadMemberBehaviour>()!.squad!.squadSlots) slot.unitScript = unit;
    }

    /// <summary>The hero does, if he is still there.</summary>
    private void MissTurret(HealthBehaviour turret)
    {
        turret.EventDeath.Remove(MissTurret); // the next one may be the same object
        var squad = player!.GetMainHeroSquad();
        if (squad != null && squad.GetHeroUnit() is { Exists: true } hero && hero.Get<HealthBehaviour>()!.IsAlive())
            StageHint.Show(this, renewed < Renewals ? TurretLost : TurretLostForGood);
    }

    /// <summary>Any damage to the first turret costs the player the award.</summary>
    private void WatchTurret()
    {
        var turret = SceneObject.FindFirst<PowerDropgunScript>();
        if (turret == null)
        {
            Log.Error("The turret hasn't landed", this);
            return;
        }
        turret.Get<HealthBarOwnerScript>()!.Configure(turretBar);
        player!.landsNear = turret.Object; // its light reaches behind the barriers, and nobody gets back from there
        GiveRing(turret.Object);
        var health = turret.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(health);
        health.EventDeath.Add(MissTurret);
        if (turretHealth == null)
            AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_10_UNHURT_TURRET, new AchievementLogicNoDamage(health));
        turretHealth = health;
    }
}
