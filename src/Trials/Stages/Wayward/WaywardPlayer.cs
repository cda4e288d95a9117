using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Ignores what the story asks for, and does whatever there is to do on the map in an order of their own. Nobody of theirs can fall, so if the
/// battle doesn't end, it is because of its story.
/// </summary>
internal abstract class WaywardPlayer : StagePlayer
{
    private const float Strength = 4; // as many times the usual damage, which saves time
    private const float Near = 90, Pause = 0.5f;
    private const int Patience = 90, Rest = 12; // numbers of pauses, on the way and there

    private readonly HashSet<Component> tried = [];
    private Vector2 home;

    public override bool Wins => false;

    /// <summary>Some battles are lost if nobody is where they are needed.</summary>
    public override bool IsExpected(bool? won) => won switch
    {
        true => true,
        false => WaywardLosses.GetReason(Scenes.ActiveName) != null,
        null => false,
    };

    /// <summary>Chooses what comes next, by its distance from the place where they began.</summary>
    protected abstract Errand? Choose(IEnumerable<Errand> errands, Func<Errand, float> distance);

    protected override IEnumerator<Wait> Play()
    {
        World.GetPlayerController(Players.PLAYER_1)!.DifficultyDamageReduction *= Strength;
        home = FindLanding();
        while (true)
        {
            Live();
            var next = Choose(Errand.FindAll(Player).Where(errand => !tried.Contains(errand.Thing)), FromHome);
            if (next == null)
            {
                tried.Clear();
                next = Choose(Errand.FindEnemies(Player), FromHome);
            }
            if (next != null)
            {
                tried.Add(next.Thing);
                yield return Do(Run(next));
            }
            yield return Wait.Seconds(Pause);
        }
    }

    private float FromHome(Errand errand) => Vector2.Distance(errand.Place, home);

    /// <summary>They give up when they get no farther.</summary>
    private IEnumerator<Wait> Run(Errand errand)
    {
        Notes.Add($"{StoryRecord.Clock} goes to {errand.Thing.Object.Name}");
        var least = 1f;
        for (int way = 0, rest = 0; way < Patience && rest < Rest && errand.IsOpen; way++)
        {
            Live();
            SendAll(errand.Place, Near);
            errand.Act();
            yield return Wait.Seconds(Pause);
            if (errand.IsOpen && errand.Left() < least) (least, way, rest) = (errand.Left(), 0, 0);
            else if (!Squads.Exists(static squad => squad.IsMoving())) rest++;
        }
    }

    /// <summary>Nobody falls, and whoever can be paid comes.</summary>
    private void Live()
    {
        foreach (var unit in World.GetPlayerUnits(Players.PLAYER_0))
            if (unit.health != null) unit.health.SetInvulnerable(true);
        var landing = FindLanding();
        if (UniqueGameObjects.GetMainHeroPortrait() != null) CallHero(landing);
        foreach (var squad in Player.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>()) Deploy(squad.SquadType, landing);
    }

    /// <summary>At their base, or beside somebody. At first there may be neither, but the camera looks where something can begin.</summary>
    private Vector2 FindLanding()
    {
        var units = World.GetPlayerUnits(Players.PLAYER_0);
        var unit = units.Find(static unit => unit.IsAlive() && unit.Get<UnitDeployerScript>() != null);
        if (unit == null) unit = units.Find(static unit => unit.IsAlive());
        return unit == null ? UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2() : unit.GetPosition() + new Vector2(0, -60);
    }
}

/// <summary>Begins with what is farthest away.</summary>
internal sealed class FarthestFirst : WaywardPlayer
{
    protected override Errand? Choose(IEnumerable<Errand> errands, Func<Errand, float> distance) => errands.MaxBy(distance);
}

/// <summary>Does everything in the order of nearness.</summary>
internal sealed class NearestFirst : WaywardPlayer
{
    protected override Errand? Choose(IEnumerable<Errand> errands, Func<Errand, float> distance) => errands.MinBy(distance);
}
