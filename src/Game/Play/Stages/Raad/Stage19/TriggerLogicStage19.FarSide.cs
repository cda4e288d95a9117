using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The last fight. Its noise wakes the whale, who ends it when the clock has run out.
public sealed partial class TriggerLogicStage19
{
    [NameOf("object")] private const string Whale = "Whale", Totems = "Behind the totems", Floe = "Far floe";
    [NameOf("pack")] private const string More = "Troopers";
    [NameOf("text")] private const string NobodyThere = "STAGE_19_EMPTY_SHORE", TooFew = "STAGE_19_TOO_FEW";

    private const int Usual = 3; // squads, with the hero
    private const float MoreCome = 10; // seconds before the end
    private const float WaveBegins = 1.2f, WaveStep = 0.07f;

    /// <summary>It only runs while somebody holds the shore.</summary>
    public TimeTrigger lastOfThem = null!;

    public Region shore = null!;

    private bool HasHolder => world!.GetPlayerUnits(Players.PLAYER_0).Exists(unit =>
        unit.Get<ArmyUnitScript>() != null && unit.IsAlive() && Utils.IsInRange(unit.GetPosition(), shore.Transform.Position.ToVector2(), shore.range));

    /// <summary>Some players have taken the shortest way, past all the squads.</summary>
    public void WarnOfFewSquads()
    {
        var squads = world!.GetSquads().Count(static squad => squad.IsLoss()); // without the hero, his pet and those whom powers call
        if (squads <= 1) StageHint.Show(this, TooFew);
    }

    public void BeginLastFight() => Work.Start(this, HoldShore());

    /// <summary>The whale breaks his ice. Nobody fights on, and his wave takes all enemies away, the nearest first.</summary>
    public void EndHunt()
    {
        if (!SecureVictory()) return;
        Work.Start(this, CinematicTruce.LastUntilFilmEnds(this));
        Work.Start(this, WashAway(SceneObject.Find(Whale)!.Transform.Position.ToVector2()));
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    private IEnumerator<Wait> HoldShore()
    {
        var (isTold, haveMoreCome) = (false, false);
        while (!HasWon)
        {
            lastOfThem.Enabled = HasHolder;
            if (!lastOfThem.Enabled && !isTold)
            {
                isTold = true;
                StageHint.Show(this, NobodyThere);
            }
            if (!haveMoreCome && lastOfThem.cooldown.total - lastOfThem.cooldown.current < MoreCome)
            {
                haveMoreCome = true;
                SceneObject.Find(Whale)!.Get<ExoSkeletonAnimator>()!.Play("Strain");
                for (var squads = world!.GetSquads().Count; squads > Usual; squads--)
                    SendPatrol(Totems, new SendPackParameter { pack = More, patrolId = Floe });
            }
            yield return Wait.Seconds(0.2f);
        }
    }

    private IEnumerator<Wait> WashAway(Vector2 whale)
    {
        yield return Wait.Seconds(WaveBegins);
        while (true)
        {
            var nearest = world!.GetPlayerUnits(Players.PLAYER_1).Where(static enemy => enemy.IsAlive() && enemy.Get<BorealisIceBlockController>() == null)
                .MinBy(enemy => Vector2.DistanceSquared(enemy.GetPosition(), whale));
            if (nearest != null) nearest.health!.ForceKill();
            yield return Wait.Seconds(WaveStep);
        }
    }
}
