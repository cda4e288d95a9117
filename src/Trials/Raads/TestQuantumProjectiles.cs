using Quellmarch.Enemies;

namespace Quellmarch.Developer;

/// <summary>A key makes all orbs that are still flying fizzle out.</summary>
internal sealed class TestQuantumProjectiles : Component
{
    public Key disableProjectilesKey = Key.Alpha1;

    private readonly List<EnemyRaadQuantumProjectileController> orbs = [];

    protected override void OnStart() => TrialKeys.Of(this).Released(disableProjectilesKey, "all orbs on their way fizzle out", Disable);

    private void Disable()
    {
        orbs.Clear();
        SceneObject.FindAll(orbs);
        foreach (var orb in orbs) orb.Disable();
    }
}
