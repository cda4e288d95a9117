using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>Calls down a beam from orbit at his own position.</summary>
public sealed class HeroMarineOrbitalStrikeBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>Seconds until the beam comes.</summary>
    public float orbitalStrikeDelay;

    [Carries(typeof(OrbitalStrikeBehaviour))] public Template orbitalStrikeTemplate = null!;

    public void SpawnOrbitalStrike(Vector2 position)
    {
        var strike = orbitalStrikeTemplate.Instantiate();
        strike.Transform.Place(position.ToVector3());
        strike.Get<OrbitalStrikeBehaviour>()!.startDelay = orbitalStrikeDelay;
    }

    protected override void StartPower() => SpawnOrbitalStrike(Transform.Position.ToVector2());
}
