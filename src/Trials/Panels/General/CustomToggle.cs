using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>A switch that raises an event when it changes.</summary>
internal sealed class CustomToggle
{
    private readonly Toggle toggle;

    public CustomToggle(Toggle toggle, bool value, Action<bool> onChangedCallback)
    {
        this.toggle = toggle;
        toggle.IsOn = value;
        toggle.Changed.Add(onChangedCallback);
    }

    /// <summary>Doesn't raise the event.</summary>
    public void Show(bool value) => toggle.IsOn = value;
}
