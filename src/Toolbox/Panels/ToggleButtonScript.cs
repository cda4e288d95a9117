using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A switch with two pictures that changes with each click.</summary>
[Requires(typeof(Button))]
public sealed class ToggleButtonScript : Component
{
    public Image imageOn = null!, imageOff = null!;
    public bool isOn;

    public Event<bool> EventToggled { get; } = new();

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(Toggle);

    protected override void OnLateFrame() => (imageOn.Enabled, imageOff.Enabled) = (isOn, !isOn);

    private void Toggle()
    {
        isOn = !isOn;
        EventToggled.Raise(isOn);
    }
}
