using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>
/// Colors everything below it that has a <see cref="CanvasHueModifiableScript"/>, so that one set of pictures can be used for several
/// color schemes.
/// </summary>
public abstract class CanvasHueBaseScript : Component
{
    /// <summary>The pictures use copies; this material itself isn't changed.</summary>
    public Material hueMaterial = new("Hue", Effect.Hue);

    public abstract void Register(CanvasHueModifiableScript element);

    public abstract void Unregister(CanvasHueModifiableScript element);
}
