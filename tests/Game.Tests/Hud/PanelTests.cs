using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;

namespace Quellmarch.Game.Tests.Hud;

public sealed class PanelTests : HudTest
{
    [Fact]
    public void The_goals_fade_over_the_health_bar_of_something_damaged_below_them()
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList()) enemy.Object.Destroy(); // they would shoot
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!;
        var panel = goals.Get<FadesOverUnitsScript>()!.area;
        panel.Object.SetActive(true);
        var (group, area) = (goals.Get<CanvasGroup>()!, AreaOf(panel));
        var tower = Assets.LoadTemplate("structures/minigun_tower")!.Instantiate().Get<HealthBehaviour>()!;
        var barOffset = tower.Get<HealthBarOwnerScript>()!.lifebarOffset;
        var edge = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(area.Center.X, area.Y));
        tower.Transform.Place((edge - barOffset + new Vector2(0, 3)).ToVector3());
        GameLoop.RunSeconds(1.5);
        Assert.Equal(1, group.Alpha);
        tower.doDamage(new DamageData { damage = 50 });
        GameLoop.RunSeconds(1);
        Assert.True(group.Alpha < 1);
    }
}
