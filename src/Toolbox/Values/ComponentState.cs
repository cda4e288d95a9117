namespace Quellmarch.Toolbox;

/// <summary>Enables or disables a component, and can undo the last switch.</summary>
public sealed class ComponentState
{
    private bool previousValue;

    /// <summary>Has to be set before use.</summary>
    public Component Component { get; set; } = null!;

    public void SetEnabled(bool enabled)
    {
        previousValue = Component.Enabled;
        Component.Enabled = enabled;
    }

    public void RestoreValue() => Component.Enabled = previousValue;
}
