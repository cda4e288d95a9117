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
    private readonly Dictionary<string, float> wounds = []; // of the Rarozira, by what made them
    private int position, deaths;
    private double begin;

    protected KarstArena Arena => (KarstArena)TriggerLogic.Current!;
    protected RaadBossPositionScript Place => Arena.places.Positions[Arena.places.CurrentPosition - 1];

    protected override IEnumerator<Wait> Play()
    {
        Arena.Rarozira!.health!.EventDamageReceived.Add((_, hit) =>
        {
            var source = hit.Source is var o && o != null ? o.Name : "something";
            wounds[source] = wounds.GetValueOrDefault(source) + hit.damage;
        });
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
        Notes.Add($"  she was hurt by {string.Join(", ", wounds.Select(static wound => $"{wound.Key} {wound.Value:0}"))}");
        wounds.Clear();
    }
}

/// <summary>Breaks the charges, each squad another one, and keeps the Rarozira behind them until the portal opens.</summary>
internal sealed class KarstWinner : KarstPlayer
{
    private static readonly Vector2 Watch = new(0, -170), Rear = new(0, -400), BelowCharge = new(0, -60);

    public override bool Wins => true;

    protected override void Fight()
    {
        var isOpen = Place.raadBoss.portalRaroziraRegion.ActiveSelf;
        var portal = Place.portal.Transform.Position.ToVector2();
        var charges = FindCharges();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            if (squad is RaroziraSquadBehaviour)
            {
                Send(squad, isOpen ? portal : portal + Rear);
                continue;
            }
            if (charges.Count == 0)
            {
                if (!isOpen) Send(squad, portal + Watch);
                continue;
            }
            var nearest = charges.MinBy(charge => Vector2.Distance(charge, squad.rallyPoint));
            Send(squad, nearest + BelowCharge);
            if (charges.Count > 1) charges.Remove(nearest);
        }
    }

    private static List<Vector2> FindCharges()
    {
        var charges = new List<RaadBossPowerBaseScript>();
        SceneObject.FindAll(charges);
        charges.RemoveAll(static charge => charge.Get<TargetableBehaviour>() is var target && (target == null || !target.IsTargetable()));
        return charges.ConvertAll(static charge => charge.Transform.Position.ToVector2());
    }

    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        if (squad.IsSelectable() && Vector2.Distance(squad.rallyPoint, place) > 1) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Leaves everybody where he came in.</summary>
internal sealed class KarstOnlooker : KarstPlayer
{
    public override bool Wins => false;

    protected override void Fight() { }
}
