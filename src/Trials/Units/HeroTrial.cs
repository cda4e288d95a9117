
namespace Quellmarch.Developer;

/// <summary>A hero among units that can't die. His powers can be recharged at any time.</summary>
internal abstract class HeroTrial : BaseTestSceneScript
{
    public string heroKey = "";

    /// <summary>New units appear at this object or at one of its children.</summary>
    public SceneObject unitRef = null!;
    public Template[] possibleUnits = [];

    protected override void OnStart()
    {
        base.OnStart();
        TrialHeroes.Lead(heroKey);
        LastingUnits.Strengthen();
        Keys.Released(Key.Alpha1, "somebody comes", Bring);
        Keys.Released(Key.Alpha2, "all powers are ready", TrialHeroes.Recharge);
    }

    private void Bring()
    {
        if (possibleUnits.Length == 0) return;
        var places = unitRef.Transform;
        var place = places.ChildCount == 0 ? places : places.Child(Rng.Range(0, places.ChildCount));
        possibleUnits[Rng.Range(0, possibleUnits.Length)].Instantiate().Transform.Place(place.Position);
    }
}
