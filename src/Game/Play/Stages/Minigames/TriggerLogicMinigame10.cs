using Quellmarch.Battlefield;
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
/// A hero and a walking turret are the whole army. The turret lands after him and stays permanently, and the player can't drop others.
/// </summary>
public sealed class TriggerLogicMinigame10 : TriggerLogicMinigame
{
    private const string Turret = "power_structure_minitower";
    [NameOf("text")] private const string Cover = "MINIGAME_10_COVER", Armor = "MINIGAME_10_ARMOR";
    [NameOf("text")] private const string Ship = "MINIGAME_10_SHIP", TurretLost = "MINIGAME_10_TURRET_LOST";

    // Seconds from the start.
    private const float TurretFalls = 1, TurretStands = 2, CanBeLost = 3;

    /// <summary>Where the turret lands.</summary>
    public SceneObject turretStartPosition = null!;

    /// <summary>The turret's health is shown from the first second, because no one can repair it.</summary>
    public HealthBarConfiguration turretBar = new();

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    public void ExplainCover()
    {
        StageHint.Show(this, Cover);
        StageHint.Show(this, Armor); // when the first line has been read
    }

    public void TellOfShip() => StageHint.Show(this, Ship);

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
        Work.Call(this, TurretStands, WatchTurret);
        Work.Call(this, CanBeLost, () => customDefeatConditions.Add(new AllUnitLostDefeatCondition()));
    }

    /// <summary>Uses this stage's settings, which make the turret walk and never leave.</summary>
    private void SpawnTurret()
    {
        var template = UniqueGameObjects.GetPowersUI()!.GetConfiguration().GetConfiguration(Turret)!.powerTemplate;
        var place = turretStartPosition.Transform.Position.ToVector2();
        new PowerControllerBase(Turret, template, GetStageGameSettings().GetConfiguration(Turret)).InvokeSpecial(place);
        turretStartPosition.SetActive(false);
    }

    /// <summary>Only units have a ring when they are selected, and a gun that stays where it fell doesn't need one.</summary>
    private static void GiveRing(SceneObject turret)
    {
        var unit = turret.AddComponentIfNotExist<UnitScript>();
        foreach (var slot in turret.Get<SquadMemberBehaviour>()!.squad!.squadSlots) slot.unitScript = unit;
    }

    /// <summary>The hero does, if he is still there.</summary>
    private void MissTurret()
    {
        var squad = player!.GetMainHeroSquad();
        if (squad != null && squad.GetHeroUnit() is { Exists: true } hero && hero.Get<HealthBehaviour>()!.IsAlive()) StageHint.Show(this, TurretLost);
    }

    /// <summary>Any damage to the turret costs the player the award.</summary>
    private void WatchTurret()
    {
        var turret = SceneObject.FindFirst<PowerDropgunScript>();
        if (turret == null)
        {
            Log.Error("The turret hasn't landed", this);
            return;
        }
        turret.Get<HealthBarOwnerScript>()!.Configure(turretBar);
        GiveRing(turret.Object);
        var health = turret.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(health);
        health.EventDeath.Add(_ => MissTurret());
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_10_UNHURT_TURRET, new AchievementLogicNoDamage(health));
    }
}
