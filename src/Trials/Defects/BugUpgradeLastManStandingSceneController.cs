using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>More and more squads whose last member can't be hurt for a while, and attacks that hit all of them. It never ends.</summary>
internal sealed class BugUpgradeLastManStandingSceneController : BaseTestSceneScript
{
    private const float Around = 250, Arrival = 0.1f;

    /// <summary>Seconds.</summary>
    public float delayBetweenSquads = 1.5f, delayDamageArea = 1.5f;

    public Damage areaDamageAttack = new();
    public List<string> targetTeams = [Players.PLAYER_0, Players.PLAYER_1];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var soldier in (string[])["army_marine", "army_sniper", "army_gunner"])
            GameSettings.currentGameSettings.SetValue($"{soldier}.upgradeLastStand.enabled", true);
        Work.Start(this, BringSquads());
        Work.Start(this, Strike());
    }

    private IEnumerator<Wait> BringSquads()
    {
        var units = new List<UnitScript>();
        yield return Wait.Frame;
        while (true)
        {
            var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, Rng.InUnitCircle() * Around)
            {
                rallyPoint = Rng.InUnitCircle() * Around,
                teleportAnimation = true,
            })!;
            yield return Wait.Seconds(Arrival);
            units.Clear();
            squad.CollectUnits(units);
            foreach (var unit in units) GetReady(unit.Get<ArmyLastManStandingUpgradeScript>()!);
            yield return Wait.Seconds(delayBetweenSquads - Arrival);
        }
    }

    private static void GetReady(ArmyLastManStandingUpgradeScript lastStand)
    {
        lastStand.ActivationCooldown.Fill();
        lastStand.FirstTimeActivationCooldown.Fill();
    }

    private IEnumerator<Wait> Strike()
    {
        yield return Wait.Frame;
        while (true)
        {
            Utils.DoDamage(null, default, new DamageParameter { targetPlayers = targetTeams, damage = areaDamageAttack, bleed = true });
            yield return Wait.Seconds(delayDamageArea);
        }
    }
}
