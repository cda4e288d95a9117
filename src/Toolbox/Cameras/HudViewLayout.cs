namespace Quellmarch.Toolbox;

/// <summary>Moves everything below it into one of its layouts.</summary>
public sealed class HudViewLayout : Component
{
    [Authored] private string layoutName = "";

    /// <summary>Restores the layout.</summary>
    public void ConfigureLayout()
    {
        foreach (var element in FindElements()) element.RestoreLayout(layoutName);
    }

    /// <summary>Stores the present state as the layout.</summary>
    public void CopyFromCurrentState()
    {
        foreach (var element in FindElements()) element.SaveLayout(layoutName);
    }

    /// <summary>The path to the child without the root, such as "Panel/Button/". For the root itself, and without a parent, only the name.</summary>
    public static string GetChildName(Transform root, Transform child)
    {
        if (child == root || child.Parent == null) return child.Object.Name;
        var path = "";
        for (var t = child; t != null && t != root; t = t.Parent) path = $"{t.Object.Name}/{path}";
        return path;
    }

    private List<LayoutElement> FindElements()
    {
        var elements = new List<LayoutElement>();
        Object.GetAllInChildren(elements, includeInactive: true);
        return elements;
    }
}
