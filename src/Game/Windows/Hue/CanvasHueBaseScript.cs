using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>Colors all that carries a <see cref="CanvasHueModifiableScript"/> below it, so that one set of pictures serves several looks.</summary>
public abstract class CanvasHueBaseScript : Component
{
    /// <summary>Copied for the pictures; itself it stays as it is.</summary>
    public Material hueMaterial = new("Hue", Effect.Hue);

    public abstract void Register(CanvasHueModifiableScript element);

    public abstract void Unregister(CanvasHueModifiableScript element);
}
