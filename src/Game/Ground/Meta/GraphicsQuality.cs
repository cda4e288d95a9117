namespace Quellmarch.Meta;

public enum GraphicsQuality
{
    Low = 0,
    Medium = 1,
    High = 2,
}
