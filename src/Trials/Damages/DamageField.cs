using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A wide plain for many fights at the same time, so far from each other that none disturbs another one.</summary>
internal sealed class DamageField
{
    private const int Columns = 10;
    private const int OrderEvery = 5; // seconds

    private static readonly Vector2 apart = new(1000, 900); // game units

    private readonly List<Action> orders = [];
    private readonly ArmyPlayerController player;
    private int lanes; // in use

    /// <param name="withSpecials">All upgrades are bought, and the towers have their specials.</param>
    public DamageField(int lanes, bool withSpecials) : this(lanes, () => new DrillUpgrades().SwitchAll(withSpecials)) =>
        player.PlayWithAllTowerSpecials = withSpecials;

    /// <param name="equip">Makes the settings, with the player's upgrades.</param>
    public DamageField(int lanes, Action equip)
    {
        GameLoop.Reset(1);
        Scenes.Load(TestScenes.Empty);
        GameLoop.Run(1);
        var size = new Vector2(Columns, (lanes + Columns - 1) / Columns) * apart;
        var world = new SceneObject("World");
        world.Add<BareGround>().size = size;
        world.Add<World>();
        var ground = Template.Build("Ground", static o => o.Add<GroundArea>()).Instantiate().Get<GroundArea>()!;
        ground.Points = [new(0, 0), new(size.X, 0), size, new(0, size.Y)];
        Assets.LoadTemplate("developer/damage_field")!.Instantiate();
        equip();
        GameLoop.Run(2);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        LiftLimits();
    }

    /// <summary>The middle of a lane that nobody uses yet.</summary>
    public Vector2 OpenLane()
    {
        var place = new Vector2(lanes % Columns + 0.5f, lanes / Columns + 0.5f) * apart;
        lanes++;
        return place;
    }

    /// <summary>Brings the attacker to a lane of its own.</summary>
    public (Attacker.Arrival Arrival, Vector2 Place) Bring(Attacker attacker)
    {
        var place = OpenLane();
        var arrival = attacker.Bring(player, place);
        if (arrival.Order != null) orders.Add(arrival.Order);
        return (arrival, place);
    }

    public SquadBehaviour Deploy(SquadKind squad, Vector2 place) => player.SpawnSquad(squad.Type, place)!;

    public float GetPrice(SquadKind squad) =>
        player.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>().First(deploy => deploy.SquadType == squad.Name).EnergyCost;

    public void Run(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            GameLoop.RunSeconds(1);
            if (second % OrderEvery == 0) orders.ForEach(static order => order());
        }
    }

    /// <summary>The fights would have to share these.</summary>
    private void LiftLimits()
    {
        PlayerSpawnControlImpl.MaxPerformanceCostPerPlayer = player.currentMaxPerformance = float.MaxValue;
        GameSettings.currentGameSettings.SetValue("master_diplomat.towerSpecial.maxTowersInWorld", int.MaxValue);
    }
}
