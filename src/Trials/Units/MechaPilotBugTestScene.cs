
namespace Quellmarch.Developer;

/// <summary>Pilots who call their mechas while more and more enemies come. It never ends.</summary>
internal sealed class MechaPilotBugTestScene : BaseTestSceneScript
{
    /// <summary>Seconds from one enemy to the next.</summary>
    public float spawnTime = 0.6f;
    public Template? enemyTemplate;
    public SceneObject spawnObject = null!;

    private readonly Accumulator next = new();

    /// <summary>Replaces the usual beginning of such scenes: this one needs neither a panel nor sounds.</summary>
    protected override void OnStart()
    {
        next.total = spawnTime;
        TrialPilots.CallMechas();
    }

    protected override void OnFrame() => next.CallOnFull(Time.Delta, Spawn);

    private void Spawn()
    {
        if (enemyTemplate != null) enemyTemplate.Instantiate().Transform.Place(spawnObject.Transform.Position);
    }
}
