namespace Quellmarch.Developer;

/// <summary>
/// Switches all components of the game off, and later switches the same ones on again. Components of the engine and the developer tools
/// continue to run.
/// </summary>
internal sealed class UpdateSwitch(SceneObject tools)
{
    private static readonly string engine = typeof(Component).Namespace!;

    private readonly List<Component> updateComponents = [];

    public bool IsOn => updateComponents.Count == 0;

    public void Toggle()
    {
        if (!IsOn)
        {
            foreach (var component in updateComponents)
                if (component != null) component.Enabled = true;
            updateComponents.Clear();
            return;
        }
        SceneObject.FindAll(updateComponents);
        updateComponents.RemoveAll(component => !component.Enabled || IsSpared(component));
        foreach (var component in updateComponents) component.Enabled = false;
    }

    private bool IsSpared(Component component)
    {
        if (component.GetType().Namespace!.StartsWith(engine, StringComparison.Ordinal)) return true;
        for (var at = component.Transform; !ReferenceEquals(at, null); at = at.Parent)
            if (ReferenceEquals(at.Object, tools)) return true;
        return false;
    }
}
