using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The menu of army squads: the kinds in their family, the way home and a button to stop.</summary>
public sealed class SquadQuickMenuConfiguratorScript : QuickMenuConfiguratorScript
{
    private static readonly string[] backgroundsByType = ["quickmenu_deploy_0034", "quickmenu_deploy_0009", "quickmenu_deploy_0021"]; // ARMY, MECHA, PSY

    private readonly List<QuickMenuSquadSwapScript> swapScripts = [];
    private readonly List<QuickMenuSquadActionBehaviour> orders = [];
    private FollowObjectScript followSquadScript = null!;

    public QuickMenuSquadSwapScript GetCurrentSquadSwapScript(SquadBehaviour squad) => swapScripts.First(swap => swap.advancedSquadType == squad.squadType);

    public QuickMenuSquadSwapScript GetFirstSquadSwapScript(SquadBehaviour squad) => swapScripts.First(swap => swap.advancedSquadType != squad.squadType);

    public QuickMenuSquadSwapScript GetSecondSquadSwapScript(SquadBehaviour squad) => swapScripts.Last(swap => swap.advancedSquadType != squad.squadType);

    public override void ConfigureSquad(SquadBehaviour squad)
    {
        Transform.Place(squad.Transform.Position);
        followSquadScript.target = squad.Object;
        var kinds = SquadKind.Of(squad.squadFamily);
        for (var i = 0; i < swapScripts.Count; i++)
        {
            var swap = swapScripts[i];
            swap.isDisabled = i >= kinds.Length;
            if (swap.isDisabled) continue;
            (swap.advancedSquadType, swap.tooltipKey, swap.mainSprite) = (kinds[i].Name, kinds[i].Text, kinds[i].Icon);
            swap.backgroundSprite = backgroundsByType[(int)squad.squadFamily];
            swap.ConfigureSquad(squad);
        }
        foreach (var order in orders) order.squad = squad;
        ConfigureQuickMenuDistribution1(squad);
    }

    // Four ways to arrange the kinds. The last two leave out the squad's own kind.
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
