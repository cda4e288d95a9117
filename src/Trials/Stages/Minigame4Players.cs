using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Stays with each group until it is home, drops the gun in front of the nearest enemy, and moves on immediately.</summary>
[PlaysStage("Minigame4", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame4Winner : StagePlayer
{
    private const float Near = 300, VeryNear = 150, InTheWay = 0.4f;
    private const int Many = 3;

    private static readonly string[] groups = ["Group1", "Group2", "Group2", "Group3", "Group3"]; // indexed by goal

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var group in groups.Distinct()) Watch(SceneObject.Find(group)!);
        while (true)
        {
            var group = PlaceOf(groups[Math.Clamp(Goal, 0, groups.Length - 1)]);
            var enemies = FindEnemies(group, Near);
            var nearest = enemies.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), group));
            if (nearest != null) ThrowGun(Vector2.Lerp(group, nearest.GetPosition(), InTheWay));
            if (enemies.Count(enemy => Vector2.Distance(enemy.GetPosition(), group) < VeryNear) >= Many) UseHeroPowers();
            CallHero(group + new Vector2(0, -60));
            SendAll(group + new Vector2(0, -60), 40);
            yield return Wait.Seconds(0.5f);
        }
    }

    private void Watch(SceneObject group)
    {
        var soldiers = new List<HealthBehaviour>();
        group.GetAllInChildren(soldiers);
        soldiers.ForEach(soldier => soldier.EventDeath.Add(dead => Notes.Add($"{StoryRecord.Clock} {group.Name} lost {dead.Object.Name}")));
    }
}

/// <summary>Has seen how the first group defended itself, and looks for the last one while the second is being attacked.</summary>
[PlaysStage("Minigame4", GameDifficulty.Normal)]
internal sealed class Minigame4Scout : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            SendAll(PlaceOf(Goal < 2 ? "Group2" : "Group3"), 100);
            CallHero(PlaceOf("Group1"));
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Fights every stone on the way instead of passing it, and lands again if that kills the hero. The next group is still there then.</summary>
[PlaysStage("Minigame4", GameDifficulty.Normal, Order = 1)]
internal sealed class Minigame4Stroller : StagePlayer
{
    private const float Near = 80, Sight = 200;

    private static readonly string[] groups = ["Group1", "Group2", "Group2", "Group3", "Group3"]; // indexed by goal

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf(groups[Math.Max(Goal - 1, 0)])); // the place ahead is still dark
            AttackMove(PlaceOf(groups[Math.Clamp(Goal, 0, groups.Length - 1)]), Near);
            foreach (var squad in Squads)
                if (FindEnemies(squad.Transform.Position.ToVector2(), Sight) is [var enemy, ..]) ThrowGun(enemy.GetPosition());
            yield return Wait.Seconds(1);
        }
    }
}
