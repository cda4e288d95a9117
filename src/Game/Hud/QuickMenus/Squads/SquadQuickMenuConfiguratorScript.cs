using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The menu of army squads: the kinds of their family, the way home and a halt.</summary>
public sealed class SquadQuickMenuConfiguratorScript : QuickMenuConfiguratorScript
{
    // Each by family: ARMY, MECHA, PSY.
    private static readonly string[][] squadTypesByType =
    [
        ["ArmyMarine", "ArmySniper", "ArmyGunner"],
        ["MechaFlamewalker", "MechaShellstorm", "MechaBrawler"],
        ["MasterGuardian", "MasterDiplomat", "MasterChanneller"],
    ];

    private static readonly string[][] textsByType =
    [
        ["ARMY_MARINE", "ARMY_SNIPER", "ARMY_GUNNER"],
        ["MECHA_FLAMETHROWER", "MECHA_SHELLSTORM", "MECHA_BRAWLER"],
        ["MASTER_GUARDIAN", "MASTER_DIPLOMAT", "MASTER_CHANNELLER"],
    ];

    private static readonly string[][] iconsByType =
    [
        ["quickmenu_units_icons_0001", "quickmenu_units_icons_0002", "quickmenu_units_icons_0003"],
        ["quickmenu_units_icons_0004", "quickmenu_units_icons_0005", "quickmenu_units_icons_0006"],
        ["quickmenu_units_icons_0007", "quickmenu_units_icons_0009", "quickmenu_units_icons_0008"],
    ];

    private static readonly string[] backgroundsByType = ["quickmenu_deploy_0034", "quickmenu_deploy_0009", "quickmenu_deploy_0021"];

    private readonly List<QuickMenuSquadSwapScript> swapScripts = []; // these from its creation on
    private readonly List<QuickMenuSquadActionBehaviour> orders = [];
    private FollowObjectScript followSquadScript = null!;

    public QuickMenuSquadSwapScript GetCurrentSquadSwapScript(SquadBehaviour squad) => swapScripts.First(swap => swap.advancedSquadType == squad.squadType);

    public QuickMenuSquadSwapScript GetFirstSquadSwapScript(SquadBehaviour squad) => swapScripts.First(swap => swap.advancedSquadType != squad.squadType);

    public QuickMenuSquadSwapScript GetSecondSquadSwapScript(SquadBehaviour squad) => swapScripts.Last(swap => swap.advancedSquadType != squad.squadType);

    public override void ConfigureSquad(SquadBehaviour squad)
    {
        Transform.Place(squad.Transform.Position);
        followSquadScript.target = squad.Object;
        var family = (int)squad.squadFamily;
        for (var i = 0; i < swapScripts.Count; i++)
        {
            var swap = swapScripts[i];
            swap.isDisabled = squad.squadFamily == SquadFamily.NONE;
            if (swap.isDisabled) continue;
            (swap.advancedSquadType, swap.mainSprite, swap.backgroundSprite) = (squadTypesByType[family][i], iconsByType[family][i], backgroundsByType[family]);
            swap.tooltipKey = textsByType[family][i];
            swap.ConfigureSquad(squad);
        }
        foreach (var order in orders) order.squad = squad;
        ConfigureQuickMenuDistribution1(squad);
    }

    // Four ways to lay the kinds out. In the last two the squad's own one is left out.
    public void ConfigureQuickMenuDistribution0(SquadBehaviour squad) => PlaceAll(new(-56, 69), new(0, 37), new(56, 69));
    public void ConfigureQuickMenuDistribution1(SquadBehaviour squad) => PlaceAll(new(-56, 69), new(0, 100), new(56, 69));
    public void ConfigureQuickMenuDistribution2(SquadBehaviour squad) => PlaceOthers(squad, 56, 48);
    public void ConfigureQuickMenuDistribution3(SquadBehaviour squad) => PlaceOthers(squad, 80, 40);

    protected override void OnCreate()
    {
        Object.GetAll(swapScripts);
        Object.GetAll(orders);
        followSquadScript = Object.AddComponentIfNotExist<FollowObjectScript>();
    }

    private void PlaceAll(params ReadOnlySpan<Vector2> places)
    {
        for (var i = 0; i < swapScripts.Count; i++)
        {
            swapScripts[i].SetAvailable(true);
            swapScripts[i].SetCustomButtonPosition(places[i].X, places[i].Y);
        }
    }

    private void PlaceOthers(SquadBehaviour squad, float x, float y)
    {
        foreach (var swap in swapScripts) swap.SetAvailable(swap.advancedSquadType != squad.squadType);
        GetFirstSquadSwapScript(squad).SetCustomButtonPosition(-x, y);
        GetSecondSquadSwapScript(squad).SetCustomButtonPosition(x, y);
    }
}
