using Quellmarch.Hud;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A crowd on the ground. Again and again, one of its units gets a new destination.</summary>
internal sealed class PerformancePhysicsTestScript : BaseTestSceneScript
{
    private const int Spread = 500;

    public Template[] unitTemplates = [];
    public int spawnCount;

    /// <summary>With a length of 0, one unit starts in each frame.</summary>
    public Accumulator randomMoveCooldown = new();

    private readonly List<SceneObject> units = [];

    /// <summary>Replaces the current units.</summary>
    public void Bring(int count)
    {
        units.ForEach(static unit => PoolManager.ReturnToPoolOrDestroy(unit));
        units.Clear();
        for (var i = 0; i < count; i++)
            if (TrialField.Bring(unitTemplates[Rng.Range(0, unitTemplates.Length)], DrawPlace()) is { Exists: true } unit) units.Add(unit);
    }

    /// <summary>Gives all units a new destination at the same time.</summary>
    public void SendAll() => units.ForEach(Send);

    protected override void OnStart()
    {
        base.OnStart();
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        FogUtils.ToggleFogTexture();
        Bring(spawnCount);
    }

    protected override void OnFrame()
    {
        randomMoveCooldown.Increase(Time.Delta);
        if (!randomMoveCooldown.IsFull() || units.Count == 0) return;
        randomMoveCooldown.Reset();
        Send(units[Rng.Range(0, units.Count)]);
    }

    private static void Send(SceneObject unit) =>
        unit.WithComponentDo<ChangeRallyPointBehaviourBase>(static order => order.ChangeRallyPoint(DrawPlace(), showFeedback: false));

    private static Vector2 DrawPlace() => new(Rng.Range(-Spread, Spread), Rng.Range(-Spread, Spread));
}
