using Quellmarch.Developer;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

public sealed class RoomForPanelsTests : SceneTest
{
    private static readonly string[] always = ["HeroPortrait", "HudInapps", "ResourcesView", "ObjectivesView"];

    public static TheoryData<string> Stages => [.. StagePlayers.Stages];

    [Theory]
    [MemberData(nameof(Stages))]
    public void The_view_can_be_moved_so_that_no_panel_covers_what_the_player_captures_or_attacks(string stage)
    {
        Play(stage);
        GameLoop.RunSeconds(2);
        if (TriggerLogic.Current is TriggerLogicCampaign director)
            director.MissionsManager.GetMainMission().DefeatCondition = ""; // it is below the goals only for some seconds
        var hud = UniqueGameObjects.GetGameHud()!;
        hud.Show(); // in case there is a film
        GameLoop.RunSeconds(6); // until the goals are listed
        var panels = new List<RectTransform>();
        HudPanels.CollectPanels(hud.Object, panels);
        var covered = panels.FindAll(IsAlwaysThere).ConvertAll(HudPanels.GetScreenArea);
        Assert.Empty(FindThings().Where(thing => covered.Exists(panel => panel.Overlaps(Show(thing.Area)))).Select(static thing => thing.Name));
    }

    private static bool IsAlwaysThere(RectTransform panel)
    {
        for (var o = panel.Transform; o != null; o = o.Parent)
            if (always.Contains(o.Object.Name)) return true;
        return false;
    }

    /// <summary>Centers the view on the area, as far as possible, and returns where it is on the screen.</summary>
    private static Rect Show(Bounds area)
    {
        var view = UniqueGameObjects.GetScrollManager()!;
        view.ChangeCameraPosition(area.Center.ToVector2());
        return Rect.Between(view.theCamera!.WorldToScreen(area.Min.ToVector2()), view.theCamera.WorldToScreen(area.Max.ToVector2())).Grown(-2);
    }

    private static IEnumerable<(string Name, Bounds Area)> FindThings()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var areas = new List<CapturableScript>();
        SceneObject.FindAll(areas);
        var units = new List<TargetableBehaviour>();
        world.CollectAllUnits(units);
        var things = areas.Select(static area => (area.Object.Name, Utils.BoundsFromRange(area.Transform.Position.ToVector2(), area.range)))
            .Concat(units.Where(static unit => unit.targetType == TargetType.Structure)
                .Select(static unit => (unit.Object.Name, TargetableBehaviour.TargetableToBounds(unit))));
        var ground = world.GetWorldBounds();
        return things.Where(thing => ground.Contains(thing.Item2.Center with { Z = ground.Center.Z })).ToList();
    }
}
