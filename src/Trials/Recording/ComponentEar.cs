namespace Quellmarch.Developer;

/// <summary>Notes the classes of all components that are created.</summary>
public sealed class ComponentEar : FirstTimeEar
{
    private readonly HashSet<Type> known = [];

    public override string Kind => "component";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        SceneObject.ComponentCreated.Add(Remember);
    }

    public override void End(string path) => SceneObject.ComponentCreated.Remove(Remember);

    private void Remember(Component made)
    {
        if (known.Add(made.GetType())) NoteFirst(made.GetType().Name);
    }
}
