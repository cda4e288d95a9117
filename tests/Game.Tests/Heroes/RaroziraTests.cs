namespace Quellmarch.Game.Tests.Heroes;

public sealed class RaroziraTests
{
    private static readonly RaadBossPortalPositionData portal = new(new Vector2(500, 300), 80, new Vector2(470, 280));

    [Theory]
    [InlineData(560, 350, true)] // 78.1 away
    [InlineData(560, 360, false)] // 84.9
    public void An_order_into_an_open_portal_leads_to_its_entry(float x, float y, bool leadsIn)
    {
        var order = new Vector2(x, y);
        var goal = leadsIn ? portal.EntryPoint : order;
        var squad = new SceneObject("Rarozira").Add<RaroziraSquadBehaviour>();
        squad.ConfigurePortal(portal);
        Assert.Equal(order, squad.GetPosition(order));
        squad.ActivatePortal();
        squad.MoveFormation(order, showFeedback: false);
        Assert.Equal(goal, squad.rallyPoint);
        squad.MoveFormation(order, showFeedback: false, forStop: true); // she stays where she is
        Assert.Equal(order, squad.rallyPoint);
        squad.DeactivatePortal();
        Assert.Equal(order, squad.GetPosition(order));
    }
}
