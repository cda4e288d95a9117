using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Darkens a round button like a clock, again and again.</summary>
internal sealed class CooldownShade : Component
{
    private const float Seconds = 4;

    private Image shade = null!;

    protected override void OnStart()
    {
        shade = Widgets.Image(this, Skin.Shade, 0, 0, 0, 0);
        shade.Rect.Stretch();
        (shade.Kind, shade.FillDirection, shade.TakesPointer) = (ImageKind.Filled, FillDirection.CounterClockwise, false);
    }

    protected override void OnFrame() => shade.FillAmount = 1 - (float)(Time.Now % Seconds) / Seconds;
}
