using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Lets something come here and leave again: a dropped gun, or people for a structure to shoot at.</summary>
internal sealed class TrialGuests : Component
{
    public Template piece = null!;

    /// <summary>From here, one for each.</summary>
    public List<Vector2> places = [Vector2.Zero];

    private readonly List<PoolableGameObjectStructReference> guests = [];

    private IEnumerable<SceneObject> Present => guests.Select(static guest => guest.Reference).OfType<SceneObject>().Where(static o => o.ActiveSelf);

    /// <summary>Nobody comes while somebody is here.</summary>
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

    /// <summary>A gun gets legs, and goes a little to this side or that.</summary>
    public void Walk(int way)
    {
        foreach (var o in Present)
        {
            o.Get<PowerDropgunScript>()!.MovementEnabled = true;
            o.GetInChildren<ChangeRallyPointBehaviour>()!.ChangeRallyPoint(o.Transform.Position.ToVector2() + new Vector2(way, 0), showFeedback: true);
        }
    }
}
