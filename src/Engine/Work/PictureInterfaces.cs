using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>Something that can be faded: sprites, texts, images, groups.</summary>
public interface IFadable : IEngineObject
{
    float Alpha { get; set; }
}

/// <summary>Something with a color over its picture: sprites, texts, images.</summary>
public interface ITinted : IFadable
{
    Color Tint { get; set; }

    float IFadable.Alpha
    {
        get => Tint.A;
        set => Tint = Tint with { A = value };
    }
}

/// <summary>A picture with its own scale, independent of its object's.</summary>
public interface IScaled : IEngineObject
{
    Vector3 Scale { get; set; }
}

/// <summary>A picture that can be mirrored without mirroring its object.</summary>
public interface IFlipped : IEngineObject
{
    bool FlipX { get; set; }
    bool FlipY { get; set; }
}

/// <summary>Positioned relative to an anchor instead of its parent's place: the rectangles of the interface.</summary>
public interface IAnchored : IEngineObject
{
    Vector2 AnchoredPosition { get; set; }
}
