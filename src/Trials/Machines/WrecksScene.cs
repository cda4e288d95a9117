using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Developer;

/// <summary>Sends machines from the right and soldiers from the left, shows a wreck of each size, and does to wrecks what machines do.</summary>
internal sealed class WrecksScene : BaseTestSceneScript
{
    private const float Half = 90; // from the center to each side
    private const float Gap = 55;

    private static readonly UnitSize[] sizes = [UnitSize.Tiny, UnitSize.Small, UnitSize.Medium, UnitSize.Big, UnitSize.Huge];

    public Template wreck = null!;

    /// <summary>They come together.</summary>
    public List<Template> soldiers = [];
    public List<Template> machines = [];

    private readonly List<PeripheralDeadBodyScript> bodies = [];

    protected override void OnStart()
    {
        base.OnStart();
        for (var i = 0; i < sizes.Length; i++)
        {
            var body = Bring(wreck, new Vector2((i - 2) * 105, -175));
            if (body != null) body.Get<PeripheralDeadBodyScript>()!.Configure(sizes[i], 0);
        }
        Send(soldiers, -Half);
        Send(machines, Half);
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("Soldiers", _ => Send(soldiers, -Half));
        foreach (var machine in machines) panel.AddButton(machine.Name, _ => Bring(machine, new Vector2(Half, 0)));
        panel.AddButton("Charge wrecks", _ => ForAll(static body => body.Charge()));
        panel.AddButton("Wake wrecks", _ => ForAll(body => body.ReviveTo(Object, machines[0])));
        panel.AddButton("Clear wrecks", _ => ForAll(static body => body.DestroyDeadBody()));
    }

    private void Send(List<Template> units, float x)
    {
        for (var i = 0; i < units.Count; i++) Bring(units[i], new Vector2(x, (i - (units.Count - 1) / 2f) * Gap));
    }

    private SceneObject? Bring(Template template, Vector2 from)
    {
        var o = PoolManager.Spawn(template);
        if (o != null) o.Transform.Place(Transform.Position + from.ToVector3());
        return o;
    }

    private void ForAll(Action<PeripheralDeadBodyScript> act)
    {
        bodies.Clear();
        UniqueGameObjects.GetWorld()!.Get<PeripheralsDeadBodiesManager>()!.CollectDeadBodiesInRange(Transform.Position.ToVector2(), 1000, bodies);
        bodies.ForEach(act);
    }
}
