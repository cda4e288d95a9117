using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Notes how long Karst is fought at each of his places.</summary>
internal abstract class KarstPlayer : StagePlayer
{
    private int position, deaths;
    private double begin;

    protected KarstArena Arena => (KarstArena)TriggerLogic.Current!;
    protected RaadBossPositionScript Place => Arena.places.Positions[Arena.places.CurrentPosition - 1];

    protected override IEnumerator<Wait> Play()
    {
        foreach (var place in Arena.places.Positions) place.raadBoss.EventBossDeath.Add(() => deaths++);
        while (true)
        {
            if (Arena.places.CurrentPosition > 0) Fight();
            yield return Wait.Seconds(0.5f); // a look around
        }
    }

    protected abstract void Fight();

    protected override void OnPhysicsStep()
    {
        var current = GenericLogic.IsGameFinished ? 0 : Arena.places.CurrentPosition;
        if (current == position) return;
        if (position > 0) Note();
        (position, begin, deaths) = (current, Time.Now, 0);
    }

    private void Note()
    {
        var health = Arena.Rarozira is var rarozira && rarozira != null ? rarozira.health!.GetFactor() : 0;
        Notes.Add($"Place {position} took {TimeSpan.FromSeconds(Time.Now - begin):mm\\:ss}, he fell {deaths} times, the Rarozira has {health:P0} left");
    }
}

/// <summary>Breaks one charge after the other, and has the Rarozira near when the portal opens. Nobody walks where the ground warns.</summary>
internal sealed class KarstWinner : KarstPlayer
{
    private static readonly Vector2 Watch = new(0, -190), BelowCharge = new(0, -70);

    private readonly KarstDangers dangers = new();

    public override bool Wins => true;

    protected override void Fight()
    {
        var isOpen = Place.raadBoss.portalRaroziraRegion.ActiveSelf;
        var portal = Place.portal.Transform.Position.ToVector2();
        var charges = FindCharges();
        dangers.Look();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            if (squad is RaroziraSquadBehaviour) Send(squad, isOpen ? portal : portal + Watch);
            else if (charges.Count > 0) Send(squad, charges.MinBy(charge => Vector2.Distance(charge, squad.rallyPoint)) + BelowCharge);
            else if (!isOpen) Send(squad, portal + Watch);
        }
    }

    /// <summary>Some are attacked only by order.</summary>
    private List<Vector2> FindCharges()
    {
        var charges = new List<RaadBossPowerBaseScript>();
        SceneObject.FindAll(charges);
        charges.RemoveAll(static charge => charge.Get<TargetableBehaviour>() is var target && (target == null || !target.IsTargetable()));
        foreach (var charge in charges)
            if (charge.Get<TargetableBehaviour>()! is { isAutotargetable: false } target && !Player.IsManualTarget(target)) Player.ToggleManualTarget(target);
        return charges.ConvertAll(static charge => charge.Transform.Position.ToVector2());
    }

    private void Send(SquadBehaviour squad, Vector2 place)
    {
        if (!squad.IsSelectable()) return;
        place = dangers.FindSafe(squad.Transform.Position.ToVector2(), place);
        if (Vector2.Distance(squad.rallyPoint, place) > 1) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Leaves everybody where he came in.</summary>
internal sealed class KarstOnlooker : KarstPlayer
{
    public override bool Wins => false;

    protected override void Fight() { }
}
