using Quellmarch.Engine.Interface;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A switch that only reports what happens to it.</summary>
internal sealed class SwitchDebugTest : SwitchableScript
{
    public Image bg = null!;
    public Label text = null!;

    private static readonly Color on = Color.FromHex(0x00FF00), off = Color.FromHex(0xFF0000), turning = Color.FromHex(0xFFEB04);

    protected override void OnLateFrame() => bg.Color = bg.Color.WithAlpha(turningFactor > 0 ? turningFactor : 1);

    protected override void OnTurnedOn() => Show("Turned on", on);

    protected override void OnTurnedOff() => Show("Turned off", off);

    protected override void OnTurningOnStart() => Show("Turning on", turning);

    protected override void OnTurningOffStart() => Show("Turning off", turning);

    private void Show(string words, Color color) => (text.Text, bg.Color) = (words, color);
}
