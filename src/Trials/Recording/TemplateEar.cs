namespace Quellmarch.Developer;

/// <summary>
/// Notes the templates of everything that is in the scene and switched on at the end of a frame. Copies that only wait in a pool don't
/// count.
/// </summary>
public sealed class TemplateEar : FirstTimeEar
{
    private readonly HashSet<IReadOnlyList<string>> known = new(ReferenceEqualityComparer.Instance); // all copies share their list
    private readonly List<SceneObject> fresh = [];

    public override string Kind => "template";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        fresh.Clear();
        Template.SwitchedOn.Add(Remember);
    }

    public override void Listen()
    {
        foreach (var o in fresh)
            if (o.ActiveInScene && known.Add(o.MadeFrom!))
                foreach (var template in o.MadeFrom!) NoteFirst(template);
        fresh.Clear();
    }

    public override void End(string path) => Template.SwitchedOn.Remove(Remember);

    private void Remember(SceneObject o)
    {
        if (!known.Contains(o.MadeFrom!)) fresh.Add(o);
    }
}
