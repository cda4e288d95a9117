using Quellmarch.Combat;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Brings guests here and removes them again: a dropped gun, or units for a structure to shoot at.</summary>
internal sealed class TrialGuests : Component
{
    public Template piece = null!;

    /// <summary>One position for each, relative to this object.</summary>
    public List<Vector2> places = [Vector2.Zero];

    private readonly List<PoolableGameObjectStructReference> guests = [];

    private IEnumerable<SceneObject> Present => guests.Select(static guest => guest.Reference).OfType<SceneObject>().Where(static o => o.ActiveSelf);

    /// <summary>Does nothing while there are still guests.</summary>
    public void Send()
    {
        if (Present.Any()) return;
        guests.Clear();
        foreach (var place in places)
        {
            var o = PoolManager.Spawn(piece);
            if (o == null) return;
            o.Transform.Place(Transform.Position + place.ToVector3());
            o.Get<PowerInstance>()?.Init();
            guests.Add(new PoolableGameObjectStructReference { Reference = o });
        }
    }

    public void Leave()
    {
        foreach (var o in Present.ToList())
            if (o.Get<PowerInstance>() is { } dropped) dropped.RemoveFromBattle();
            else PoolManager.ReturnToPoolOrDestroy(o);
    }

    /// <summary>Gives a gun legs, and moves it slightly to one side.</summary>
    public void Walk(int way)
    {
        foreach (var o in Present)
        {
            o.Get<PowerDropgunScript>()!.MovementEnabled = true;
            o.GetInChildren<ChangeRallyPointBehaviour>()!.ChangeRallyPoint(o.Transform.Position.ToVector2() + new Vector2(way, 0), showFeedback: true);
        }
    }
}
