namespace Quellmarch.Developer;

/// <summary>Creates an object at a random place around the center of the world.</summary>
internal sealed class TestFogofWarCreateRandomScript : Component
{
    private const int HalfWidth = 800, HalfHeight = 600;

    public Template unitObjectTemplate = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Mouse0, "another one, anywhere", () =>
        unitObjectTemplate.Instantiate().Transform.Place(new Vector3(Rng.Range(-HalfWidth, HalfWidth), Rng.Range(-HalfHeight, HalfHeight), 0)));
}
