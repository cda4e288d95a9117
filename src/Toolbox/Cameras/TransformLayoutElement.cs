namespace Quellmarch.Toolbox;

/// <summary>Stores a position and an angle for each layout.</summary>
public sealed class TransformLayoutElement : Component, LayoutElement
{
    [Authored] private List<SavedLayout> savedLayouts = [];

    public void SaveLayout(string name)
    {
        savedLayouts.RemoveAll(layout => layout.name == name);
        savedLayouts.Add(new SavedLayout { name = name, localPosition = Transform.LocalPosition, localAngle = Transform.LocalAngle });
    }

    public void RestoreLayout(string name)
    {
        if (savedLayouts.Find(layout => layout.name == name) is not { } saved) return;
        Transform.LocalPosition = saved.localPosition;
        Transform.LocalAngle = saved.localAngle;
    }
}

public sealed class SavedLayout
{
    public string name = "";
    public Vector3 localPosition;

    /// <summary>In degrees.</summary>
    public float localAngle;
}
