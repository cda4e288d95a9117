namespace Quellmarch.Engine.Interface;

/// <summary>The colors of a widget's body.</summary>
public enum Tone
{
    Blue,
    Green,
    Red,
    Gold,
    Violet,
    Grey,
}
