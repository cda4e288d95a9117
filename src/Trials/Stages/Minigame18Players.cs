using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Leads three mechas from spring to spring.</summary>
internal abstract class Minigame18Player : StagePlayer
{
    protected static readonly string[] Springs = ["WarmPlace1", "WarmPlace2", "WarmPlace3"];
}

/// <summary>One mecha stays at the spring, whatever comes. The others attack the throwers, and avoid the warriors.</summary>
[PlaysStage("Minigame18", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame18Winner : Minigame18Player
{
    private const float Sight = 520, Reach = 100;
    private const string Thrower = "EnemyGaarIcethrower";

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var spring in Springs)
        {
            var place = PlaceOf(spring);
            var bather = Squads.MaxBy(static squad => HealthOf([squad]));
            while (SceneObject.Find(spring) != null)
            {
                var enemy = FindEnemies(place, Sight).Where(static enemy => enemy.Object.Name == Thrower)
                    .MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));
                foreach (var squad in Squads)
                {
                    var post = enemy == null || squad == bather ? place : enemy.GetPosition();
                    var isHeldUp = !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), post) > Reach;
                    if (isHeldUp || Vector2.Distance(squad.rallyPoint, post) > 40) squad.ChangeSquadPosition(post, showFeedback: false);
                }
                yield return Wait.Seconds(1);
            }
        }
    }
}

/// <summary>Stays at the first spring with all mechas, whatever is thrown at them.</summary>
[PlaysStage("Minigame18", GameDifficulty.Normal)]
internal sealed class Minigame18Bather : Minigame18Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var spring in Springs)
            while (SceneObject.Find(spring) != null)
            {
                SendAll(PlaceOf(spring));
                yield return Wait.Seconds(1);
            }
    }
}
