using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class PocketMoneyTests : SceneTest
{
    [Fact]
    public void Only_an_order_breaks_the_last_jar_also_in_the_next_battle()
    {
        for (var battle = 0; battle < 2; battle++)
        {
            Play("Mode03");
            GameLoop.RunSeconds(1);
            var squad = UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad.squadType == "ArmyGunner")!;
            var (fifth, last) = (Find("Western jar"), Find("Northern jar"));
            foreach (var name in (string[])["Southern jar", "Eastern jar", "Left jar", "Right jar"]) Break(Find(name));
            StandBeside(fifth, squad);
            Assert.True(WaitFor(10, () => !fifth.IsAlive()));
            StandBeside(last, squad);
            GameLoop.RunSeconds(5);
            Assert.Equal(1, last.health!.GetFactor());
            squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(last);
            Assert.True(WaitFor(10, () => !last.IsAlive()));
        }
    }

    [Fact]
    public void The_hints_at_the_start_can_be_read_one_after_the_other()
    {
        Play("Mode03");
        var told = new HashSet<string>();
        for (var i = 0; i < 10; i++)
        {
            GameLoop.RunSeconds(1);
            List<ContextPopupTextScript> hints = [];
            SceneObject.FindAll(hints);
            hints.RemoveAll(static hint => !hint.IsShowing);
            Assert.True(hints.Count < 2);
            told.UnionWith(hints.Select(static hint => hint.description.GetText().Text));
        }
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void Nobody_promises_a_new_squad_that_cant_be_paid()
    {
        Play("Mode03");
        GameLoop.RunSeconds(6);
        foreach (var slot in UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad.squadType == "ArmySniper")!.squadSlots.ToArray())
            slot.unit!.Get<HealthBehaviour>()!.Kill();
        var banner = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;
        Assert.True(WaitFor(20, () => banner.titleText.Text == "Snipers lost"));
        Assert.Equal("The command points are free again.", banner.descriptionText.Text);
    }

    private static TargetableBehaviour Find(string name) => SceneObject.Find(name)!.Get<TargetableBehaviour>()!;

    private static void Break(TargetableBehaviour unit) => unit.health!.doDamage(new DamageData { damage = 1_000_000 });

    /// <summary>With nobody else to shoot at.</summary>
    private static void StandBeside(TargetableBehaviour jar, SquadBehaviour squad)
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (enemy.targetType == TargetType.Unit) Break(enemy);
        squad.ForceRelocate(jar.GetPosition() - new Vector2(0, 120));
    }
}
